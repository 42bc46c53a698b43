#include "fight/enemy/DataEnemy.h"

#include <algorithm>

#include "app/Global.h"
#include "app/utils/ContourUtils.h"
#include "app/utils/getRand.h"
#include "app/utils/logAt.h"
#include "app/utils/uiText.h"
#include "content/MgrAnimation.h"
#include "content/MgrSound.h"
#include "fight/MgrBonus.h"
#include "fight/MgrEffect.h"
#include "fight/NodePool.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/DataEnemyBoss.h"
#include "fight/enemy/EnemyKinds.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerGuiFight.h"
#include "player/DataPlayer.h"
#include "pvp/MgrBattlePVP.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/skills/MgrSkill.h"
#include "weapons/status/MgrBuffer.h"

namespace {

constexpr RGBA hurtColour{222, 147, 147};
constexpr float blinkSeconds = 0.1f;  // and as long until the next one: under steady fire it flickers
constexpr float nearDistance = 300;
constexpr int nearMark = 35014;  // an animation
constexpr int TAG_NEAR_MARK = 12345;

template <class Kind>
std::unique_ptr<DataEnemy> build(const InfoEnemy& row) {
	return std::make_unique<Kind>(row);
}

}  // namespace

std::unique_ptr<DataEnemy> DataEnemy::create(const InfoEnemy& row) {
	static constexpr std::unique_ptr<DataEnemy> (*kinds[])(const InfoEnemy&) = {
	    nullptr,  // by TypeEnemy
	    build<DataEnemyNormal>,
	    build<DataEnemyBoss>,
	    build<DataEnemyRandom>,
	    build<DataEnemyMeteorite>,
	    build<DataEnemyTowerCannon>,
	    build<DataEnemyAircraft>,
	    build<DataEnemyFire>,
	    build<DataEnemyCloud>,
	    build<DataEnemyFireStone>,
	    build<DataEnemyRandom>,
	    build<DataEnemyTowerCannonOne>,
	    build<DataEnemyFodder>,
	    build<DataEnemyArmouredFodder>,
	    build<DataEnemyStealth>,
	    build<DataEnemyShield>,
	};
	if (row.id_enemy_type == EnemyNone) return nullptr;
	auto enemy = kinds[row.id_enemy_type](row);
	return enemy->init() ? std::move(enemy) : nullptr;
}

DataEnemy::DataEnemy(const InfoEnemy& row) : IhasImpactZone(CampEnemy), IhasHP(row.hp), row(row) {}

bool DataEnemy::init() {
	hp = maxHp = row.hp + row.hp_growth * g->_mgrBattlePVP->getFightingBoss().level;
	setHpOrigin(hp);
	triggers.setSkillOwnerData({id, CampEnemy});
	for (const std::string& skill : uiGlobalStringSplit(row.skill, "|")) addDataSkillTirgger(std::atoi(skill.c_str()));
	return true;
}

// ---- its figure

Node* DataEnemy::getNode() {
	if (_node || released) return _node;
	const std::string& name = g->_mgrAnimation->findById(row.id_animation);
	if (name.empty()) {
		logAt("IF_NOT", "getNode", 130);
		return nullptr;
	}
	_node = g->_nodePool->getObject(PooledSkeleton, name, is(EnemyBoss) ? 1 : 5);
	if (!_node) return nullptr;
	_nodeKind = SkeletonNode;
	_resource = name;
	ContourUtils::calcContourRect(local, skeletons::contour(name));
	dress();
	return _node;
}

void DataEnemy::addBloodBar(Vec2 place, float turn) {
	_bar = g->_mgrEnemy->createBloodBar();
	if (!_bar) return;
	_barPlace = _bar->pos = place;
	_bar->rotation = turn;
	_node->add(_bar);
}

void DataEnemy::setBloodPercent() {
	if (!_bar) return;
	_bar->ui<LoadingBar>("BarFg").setPercent(static_cast<float>(hpPercent()));
	_bar->visible = true;
}

void DataEnemy::setBox(Size size) {
	const Size whole = _node->size();
	local = {(whole.width - size.width) / 2 - whole.width * _node->anchor.x,
	         (whole.height - size.height) / 2 - whole.height * _node->anchor.y, size.width, size.height};
}

Vec2 DataEnemy::carried() const {
	const Skeleton* skeleton = figure();
	return skeleton ? skeleton->bone(_resource).value_or(Vec2{}) : Vec2{};
}

Vec2 DataEnemy::getActionBonePos() const {
	if (!figure()) return _node ? _node->pos : Vec2{};
	return _node->toParent() * carried();
}

void DataEnemy::calcImpactZone() {
	IhasImpactZone::calcImpactZone();
	const Vec2 way = getActionBonePos() - _node->pos;
	world.x += way.x;
	world.y += way.y;
	outline = Polygon(world.corners());
	if (_bar) _bar->pos = carried() + _barPlace;
}

// ---- its life

void DataEnemy::doAction() { initBuffer(); }

void DataEnemy::initBuffer() {
	if (const InfoBuffType* type = g->_mgrSkill->getInfoBuffType(row.mybuff))
		g->_mgrBuffer->createBuffer(type->id, {1, 2, 0, 0}, {2, 1, id, 0});
}

void DataEnemy::onUpdate(float dt) {
	blink(dt);
	onExcuteBuffers(dt);
	if (!released) callEnemies(dt);
	if (!released) act(dt);
	if (!released) triggers.onUpdate(dt);
	if (!released) markNear(g->_mgrPlane->getDataPlane());
}

void DataEnemy::blink(float dt) {
	if (_blinks <= 0) return;
	const bool shown = _blinks > blinkSeconds;
	_blinks -= dt;
	if (shown && _blinks <= blinkSeconds) _node->tint = colour::white;
}

void DataEnemy::openFire(float dt, Node* shots, const DataPlane*) {
	IcanOpenFire::openFire(dt, shots, shooter());
	openFireBySkillCall(dt, shots, shooter());
}

void DataEnemy::addBullet(int groupId) {
	clearBullet();
	doBulletGroup(groupId);
}

void DataEnemy::callEnemyGroup(int type) {
	_sinceCall = 0;
	g->_mgrSkill->getInfoEnemyGroupByEnemyType(type, _called);
}

void DataEnemy::callEnemies(float dt) {
	_sinceCall += dt;
	std::erase_if(_called, [this](const auto& call) {
		const InfoEnemyGroup& group = *call.second;
		if (group.delay > _sinceCall) return false;
		if (!group.codes.empty())
			g->_mgrBattle->doTollgateDataEnemy(group.codes[getRangRandom(0, static_cast<int>(group.codes.size()) - 1)]);
		return true;
	});
}

bool DataEnemy::isMarkedNear() const {
	const Node* mark = _node->child(TAG_NEAR_MARK);
	return mark && mark->visible;
}

// While the player fires dragon shots, a mark shows which enemies they can reach.
void DataEnemy::markNear(const DataPlane* plane) {
	if (maxHp < 6 || !plane || !figure()) return;
	Node* mark = _node->child(TAG_NEAR_MARK);
	const bool near = g->_mgrBullet->getIsCurDragon() && (plane->position() - world.middle()).length() <= nearDistance;
	if (mark) mark->visible = near;
	if (!near) return;
	if (!mark) {
		Skeleton* made = Skeleton::create(g->_mgrAnimation->findById(nearMark));
		if (!made) return;
		if (made->size().width > 0) made->setScale(_node->size().width / made->size().width);
		made->playIndex(0);
		_node->add(made, 0, TAG_NEAR_MARK);
		mark = made;
	}
	mark->pos = carried();
}

// ---- hits and its end

void DataEnemy::onHurt(int damage) {
	IhasHP::onHurt(damage);
	if (damage > 0 && _node && _blinks <= 0) {
		_node->tint = hurtColour;
		_blinks = 2 * blinkSeconds;
	}
	setBloodPercent();
}

void DataEnemy::tellHit(int damage, int) {
	if (!g->_mgrPlane->getDataPlane()) return;
	MgrDataSkillTrigger& skills = DataPlane::_mgrDataSkillTrigger;
	skills.doTrigger(SkillConditionDamageDone, damage);
	if (hp >= 1) return;
	skills.doTrigger(SkillConditionKill, 1);
	if (auto* display = findScreen<LayerGuiFight>()) display->setComboNum(1);
	skills.doTrigger(SkillConditionKill2, 1);
	if (is(EnemyBoss)) skills.doTrigger(SkillConditionBossKilled, 1);
	if (is(EnemyNormal)) skills.doTrigger(SkillConditionNormalKilled, 1);
}

// A status effect heals up to the maximum.
void DataEnemy::setHurtValue(float value) { onHurt(std::max(static_cast<int>(value), hp - maxHp)); }

// A skill of the plane may make it worth more.
int DataEnemy::worth() const {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	const InfoSkill* more = plane ? g->_mgrSkill->getInfoSkill(plane->getIsScoreAdd()) : nullptr;
	const auto score = static_cast<float>(row.score);
	return !more ? row.score
	             : static_cast<int>(
	                   MgrSkill::getSkillNum(more->Num_type, score, score, static_cast<float>(more->num), true));
}

void DataEnemy::onDead() {
	if (released) return;
	const Vec2 centre = world.middle();
	g->_mgrSound->playEffect(row.id_sound_explosion);
	const BufferItem* blow = getBufferByStateType(BuffLastBlow);
	if (!blow || !blow->over) {
		g->_dataPlayer->addScore(worth());
		g->_mgrBonus->createBonuss(row.id_bonus_group, centre);
	}
	DestoryAllBuffer();
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (plane && plane->isSuper()) {
		g->_mgrEffect->createEffect(ID_DEFFECT_X2, centre);
		g->_mgrBullet->doClearEnemyBullets(id);
	}
	explode(centre);
}

void DataEnemy::explode(Vec2 centre) {
	g->_mgrEffect->createEffect(row.id_effect_explosion, centre);
	g->_mgrEnemy->releaseEnemy(this);
}

void DataEnemy::leave() {
	released = true;
	clearBullet();
	triggers.reset();
	DestoryAllBuffer();
	_bar = nullptr;
	if (!_node) return;
	g->_nodePool->returnObject(_resource, _node);
	_node->removeFromParent();  // what isn't of the pool
	_node = nullptr;
}
