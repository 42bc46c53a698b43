#include "fight/enemy/MgrEnemy.h"

#include <algorithm>
#include <optional>
#include <utility>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "content/readTable.h"
#include "entities/deleteLater.h"
#include "fight/MgrEffect.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/DataEnemyBoss.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerGuiFight.h"

bool MgrEnemy::init() {
	_rows = readEnemies();
	_actions = readEnemyActions();
	_bossActions = readEnemyBossActions();
	return true;
}

const InfoEnemy* MgrEnemy::findInfoEnemy(int id) const { return findRow(_rows, id); }
const InfoEnemyAction* MgrEnemy::queryEnemyActionById(int id) const { return findRow(_actions, id); }
const InfoEnemyAction* MgrEnemy::queryEnemyBossActionById(int id) const { return findRow(_bossActions, id); }

// ---- coming and going

DataEnemy* MgrEnemy::createEnemy(int id) {
	const InfoEnemy* row = findInfoEnemy(id);
	return row ? createEnemy(id, row->offset) : nullptr;
}

DataEnemy* MgrEnemy::createEnemy(int id, Vec2 position, bool nextForm) {
	const InfoEnemy* row = findInfoEnemy(id);
	std::unique_ptr<DataEnemy> made = row ? DataEnemy::create(*row) : nullptr;
	if (auto* boss = dynamic_cast<DataEnemyBoss*>(made.get())) boss->nextForm = nextForm;
	Node* node = made ? made->getNode() : nullptr;
	if (!node) return nullptr;

	DataEnemy* enemy = _fight.live.emplace(made->id, std::move(made)).first->second.get();
	node->pos = position;
	enemy->calcImpactZone();
	if (Node* layer = findScreen(row->id_enemy_type == EnemyCloud ? TypeLayerBuffer : TypeLayerEnemy))
		layer->add(node, -1);
	enemy->doAction();
	return enemy;
}

void MgrEnemy::releaseEnemy(DataEnemy* enemy) {
	if (!enemy || enemy->released) return;
	enemy->leave();
	for (Enemies* all : {&_fight.live, &_fight.exploding})
		if (auto found = all->extract(enemy->id)) deleteLater(std::move(found.mapped()));
}

void MgrEnemy::resetEnemy() {
	for (const Enemies* all : {&_fight.live, &_fight.exploding})
		for (const auto& [id, enemy] : *all) enemy->leave();
	_fight = {};
}

void MgrEnemy::pushInfoEnemyRandom(const EnemyRandomInfo& missile) { _fight.announced.push_back(missile); }

void MgrEnemy::announceMissiles(float dt) {
	std::vector<EnemyRandomInfo> due;
	std::erase_if(_fight.announced, [&](EnemyRandomInfo& missile) {
		missile.delay -= dt;
		if (missile.delay > 0) return false;
		due.push_back(missile);
		return true;
	});
	const auto fall = [](int id, float x) { g->_mgrEnemy->createEnemy(id, {x, RECT_GAME.maxY()}); };
	for (const EnemyRandomInfo& missile : due) {
		const int warning = missile.moving ? ID_DEFFECT_MOVEENEMYRANDOM : ID_DEFFECT_ENEMYRANDOM;
		const InfoEffectExParam param{missile.id, missile.position.x};
		if (!g->_mgrEffect->createEffectByParam(warning, missile.position, param, fall)) fall(param.id, param.x);
	}
}

// ---- a boss's end

void MgrEnemy::setNextBossInfo(int id, bool dropsBox, Vec2 position) { _fight.nextBoss = {id, dropsBox, position}; }

void MgrEnemy::explodeBoss(DataEnemyBoss& boss, Vec2 centre) {
	_fight.exploding.insert(_fight.live.extract(boss.id));
	const auto over = [this, id = boss.id] {
		const auto found = _fight.exploding.find(id);
		if (found != _fight.exploding.end()) releaseEnemy(found->second.get());
		clearAllEnemy(true, EnemyNone);
		createNextBoss();
	};
	const int effect = boss.row.id_effect_explosion;
	if (!g->_mgrEffect->createEffect(effect < 1 ? 101 : effect, centre, over)) over();
}

void MgrEnemy::createNextBoss() {
	const auto next = std::exchange(_fight.nextBoss, {});
	DataEnemy* enemy = next.id ? createEnemy(next.id, next.position, true) : nullptr;
	if (auto* boss = dynamic_cast<DataEnemyBoss*>(enemy)) {
		boss->dropsBox |= next.dropsBox;
		return;
	}
	if (auto* display = findScreen<LayerGuiFight>()) display->setShowBarBoss(false);
	g->_mgrBattle->setOpenFire();
}

// ---- the steps of a frame

void MgrEnemy::onUpdateBegin(float dt) {
	for (DataEnemy* enemy : getLiveEnemies()) {
		if (enemy->released) continue;
		if (enemy->hp > 0)
			enemy->onUpdate(dt);
		else
			enemy->die();
	}
	announceMissiles(dt);
}

void MgrEnemy::onUpdateEnd(float dt) {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (plane && plane->hp >= 1 && plane->getBufferByStateType(BuffStopEnemyFire)) return;
	Node* shots = findScreen(TypeLayerBulletEnemy);
	for (DataEnemy* enemy : getLiveEnemies())
		if (!enemy->released && !enemy->revives && !enemy->getBufferByStateType(BuffStopFire))
			enemy->openFire(dt, shots, plane);
}

void MgrEnemy::calcImpactZone() {
	for (const auto& [id, enemy] : _fight.live) enemy->calcImpactZone();
}

// ---- who is there

std::vector<DataEnemy*> MgrEnemy::getLiveEnemies() const {
	std::vector<DataEnemy*> all;
	for (const auto& [id, enemy] : _fight.live) all.push_back(enemy.get());
	return all;
}

DataEnemy* MgrEnemy::findDataEnemy(int id) const {
	const auto found = _fight.live.find(id);
	return found == _fight.live.end() ? nullptr : found->second.get();
}

DataEnemy* MgrEnemy::findCurrentBoss() const {
	for (const Enemies* all : {&_fight.live, &_fight.exploding})
		for (const auto& [id, enemy] : *all)
			if (enemy->is(EnemyBoss)) return enemy.get();
	return nullptr;
}

template <class Ignored>
bool MgrEnemy::isEmptyBut(const Ignored& ignored) const {
	return _fight.exploding.empty() && std::ranges::all_of(_fight.live, [&](const auto& entry) {
		       return entry.second->isHazard() || ignored(entry.second->row.id_enemy_type);
	       });
}

bool MgrEnemy::isAllEnemyDead() const {
	return isEmptyBut([](TypeEnemy) { return false; });
}

bool MgrEnemy::isAllEnemyDeadExceptRandAndMeteo() const {
	return isEmptyBut([](TypeEnemy type) { return type == EnemyMissile || type == EnemyMeteorite; });
}

DataEnemy* MgrEnemy::doImpact(const Polygon& outline) const {
	for (const auto& [id, enemy] : _fight.live)
		if (!enemy->revives && enemy->isImpact(outline)) return enemy.get();
	return nullptr;
}

// ---- targets

// The oldest of those with the lowest rank; who has none is no target.
template <class Rank>
DataEnemy* MgrEnemy::best(const Rank& rank) const {
	DataEnemy* found = nullptr;
	float lowest = 0;
	for (const auto& [id, enemy] : _fight.live) {
		if (enemy->isHazard() || enemy->revives) continue;
		const std::optional<float> own = rank(*enemy);
		if (!own || (found && *own >= lowest)) continue;
		found = enemy.get();
		lowest = *own;
	}
	return found;
}

DataEnemy* MgrEnemy::calcNearestEnemy(Vec2 point, int excludedId, int minHp) const {
	return best([&](const DataEnemy& enemy) -> std::optional<float> {
		if (enemy.isRandomMissle() || enemy.id == excludedId || enemy.hp < minHp) return {};
		return (enemy.world.middle() - point).length();
	});
}

DataEnemy* MgrEnemy::calcNearestEnemyByTrack(Vec2 point) const {
	return best([&](const DataEnemy& enemy) -> std::optional<float> {
		if (enemy.isRandomMissle() || enemy.is(EnemyStealth)) return {};
		return (enemy.world.middle() - point).length();
	});
}

DataEnemy* MgrEnemy::calcFarestestEnemy(Vec2 point) const {
	return best([&](const DataEnemy& enemy) -> std::optional<float> {
		if (enemy.isRandomMissle()) return {};
		return -(enemy.world.middle() - point).length();
	});
}

DataEnemy* MgrEnemy::calcNearestEnemyInVerticalDirection(Vec2 point, bool upward, float halfWidth) const {
	return best([&](const DataEnemy& enemy) -> std::optional<float> {
		const bool covers = enemy.world.x <= point.x - halfWidth && enemy.world.maxX() >= point.x + halfWidth;
		const float ahead = (enemy.world.middle().y - point.y) * (upward ? 1 : -1);
		if (!covers || ahead < 0) return {};
		return ahead;
	});
}

// ---- many at once

void MgrEnemy::damageByBom(int damage) {
	for (DataEnemy* enemy : getLiveEnemies())
		if (!enemy->released && enemy->isImpact(RECT_GAME)) enemy->doHurt(damage, 0);
}

void MgrEnemy::clearAllEnemy(bool hurt, TypeEnemy spared) {
	for (DataEnemy* enemy : getLiveEnemies()) {
		if (enemy->released || enemy->is(spared) || !enemy->isImpact(RECT_GAME)) continue;
		if (hurt && !enemy->isHazard())
			enemy->doHurt(enemy->hp, 0);
		else
			releaseEnemy(enemy);
	}
}

void MgrEnemy::SkillclearEnemyByType(TypeEnemy type) {
	for (DataEnemy* enemy : getLiveEnemies()) {
		if (enemy->released || !enemy->is(type)) continue;
		enemy->doHurt(enemy->hp, 0);
		if (enemy->isHazard() && !enemy->released) enemy->DataEnemy::onHurt(enemy->hp);  // the next step ends it
	}
}

void MgrEnemy::disperseClouds() {
	for (DataEnemy* cloud : getLiveEnemies()) {
		if (!cloud->is(EnemyCloud)) continue;
		Node& node = *cloud->getNode();
		node.stopActions();
		node.run(act::seq({act::fadeTo(0.7f, 0), act::call([this, cloud] { releaseEnemy(cloud); })}));
	}
}

// ---- the bar of hit points

Node* MgrEnemy::createBloodBar() {
	if (!_bloodBarTemplate) {
		Layout* bar = Layout::load(std::string(DIR_ANIMATION) + "Enemy_Blood.json");
		if (!bar || !bar->find<LoadingBar>("BarFg")) return nullptr;
		bar->visible = false;
		bar->anchor = {0.5f, 0.5f};
		_bloodBarTemplate = bar;
	}
	return _bloodBarTemplate->clone();
}
