#include "fight/enemy/EnemyKinds.h"

#include <algorithm>

#include "app/Global.h"
#include "app/utils/ContourUtils.h"
#include "app/utils/logAt.h"
#include "content/MgrAnimation.h"
#include "content/MgrConst.h"
#include "content/MgrSound.h"
#include "fight/MgrEffect.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"

// ---- normal enemies

const InfoEnemyAction* DataEnemyNormal::findAction(int id) const { return g->_mgrEnemy->queryEnemyActionById(id); }

bool DataEnemyNormal::init() {
	DataEnemyWalker::init();
	if (!_chain.empty()) return true;
	logAt("IF_NOT", "doInfoEnemyAction", 199);
	log("infoEnemy: id=%d, idEnemyAction=%d", row.id, row.id_enemy_action);
	return false;
}

void DataEnemyNormal::dress() {
	if (is(EnemyNormal)) {
		const float scale = static_cast<float>(g->_mgrConst->integer(1414, 1000)) / 1000;
		_node->setScale(scale);
		local = {local.x * scale, local.y * scale, local.width * scale, local.height * scale};
	}
	addBloodBar({0, -_node->size().height / 2});
}

void DataEnemyNormal::onChainEnd() {
	if (current().action_stage != 4) return g->_mgrEnemy->releaseEnemy(this);
	const auto back = std::ranges::find(_chain, 2, &InfoEnemyAction::action_stage);
	if (back != _chain.end()) goTo(back - _chain.begin());
}

void DataEnemyRandom::doAction() {
	DataEnemyNormal::doAction();
	g->_mgrSound->playEffect(3031);
}

// ---- who hovers and fires

void DataEnemyFodder::dress() {
	addBloodBar({0, -38});
	setBox({100, 100});
}

void DataEnemyArmouredFodder::dress() {
	addBloodBar({0, -40});
	setBox({100, 100});
}

void DataEnemyStealth::dress() {
	addBloodBar({0, -30});
	setBox({100, 100});
}

void DataEnemyStealth::act(float dt) {
	DataEnemyWalker::act(dt);
	if (!released) setState();
}

// Seen whole while the plane's dragon shots reach it; else it comes and goes, faster while it can be seen well.
void DataEnemyStealth::setState() {
	constexpr int least = 16, half = 97, most = 178;
	int& opacity = _node->opacity;
	if (isMarkedNear()) {
		opacity = 255;
		return;
	}
	opacity += _fade > 0 && opacity > half ? _fade * opacity / half : _fade;
	if (opacity > least && opacity < most) return;
	opacity = std::clamp(opacity, least, most);
	_fade = opacity == least ? 5 : -5;
}

void DataEnemyShield::dress() {
	addBloodBar({0, -38});
	const InfoEffect* effect = g->_mgrEffect->findById(ID_DEFFECT_ARMOR);
	Skeleton* shield = effect ? Skeleton::create(g->_mgrAnimation->findById(effect->id_animation)) : nullptr;
	if (!shield) return;
	setBox({170, 170});
	shield->onMovement([](Skeleton* self, int kind, const std::string& movement) {
		if (kind != Skeleton::started && movement == "Begin") self->play(STR_STAND);
	});
	shield->play("Begin");
	_node->add(shield, 1000);
}

void DataEnemyTowerCannon::dress() {
	addBloodBar({-_node->size().width / 2, 0}, 90);
	setBox({100, 100});
}

void DataEnemyTowerCannon::doAction() {
	if (_node->pos.x < 0) _node->rotation = 180;
	DataEnemyWalker::doAction();
}

void DataEnemyTowerCannon::openFire(float dt, Node* shots, const DataPlane* plane) {
	if (plane) _node->rotation = GetAngles(world.middle(), plane->world.middle());
	DataEnemyWalker::openFire(dt, shots, plane);
}

void DataEnemyTowerCannonOne::dress() {
	addBloodBar({-_node->size().width / 2, 0}, 90);
	setBox({100, 100});
}

void DataEnemyTowerCannonOne::act(float dt) {
	if (_node->pos.x < 0) _node->rotation = 180;
	DataEnemyWalker::act(dt);
}

// ---- who fires nothing by itself

void DataEnemyAircraft::dress() { addBloodBar({0, -_node->size().height / 2}); }

void DataEnemyFireStone::processAction(const InfoEnemyAction& step) {
	if (step.moveTo) _node->rotation = GetAngles(_node->pos, *step.moveTo);
	DataEnemyAircraft::processAction(step);
}

void DataEnemyFire::dress() {
	const Size whole = _node->size();
	setBox({whole.width * 0.6f, whole.height * 0.6f});
}

Node* DataEnemyCloud::getNode() {
	if (_node || released) return _node;
	_nodeKind = SpriteNode;
	_node = Picture::file(DIR_ANIMATION + g->_mgrAnimation->findById(row.id_animation) + ".png");
	return _node;
}

void DataEnemyCloud::doAction() {
	DataEnemy::doAction();
	initBuffer();
	_node->setScale(0.5f);
	_node->opacity = 10;
	const auto swell = [](float scale, int opacity) {
		return act::all({act::scaleTo(1, scale), act::fadeTo(1, opacity)});
	};
	_node->run(act::forever(act::seq({swell(1, 255), swell(0.5f, 100)})));
}
