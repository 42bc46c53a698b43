#include "weapons/status/BufferItem.h"

#include <utility>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "fight/DamageFormulas.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "fight/plane/createSkeleton.h"

// ---- its life

void BufferItem::Excute(float dt) {
	if (over) return;
	if (_elapsed >= static_cast<float>(data.Time)) {
		runOut();
		return OnOver();
	}
	if (!std::exchange(_started, true)) {
		_node = createNode();
		Node* layer = findScreen(TypeLayerEffect);
		if (layer && _node) layer->add(_node);
		begin();
	}
	if (data.time_interval >= 1 && _sinceTick >= static_cast<float>(data.time_interval)) {
		ExcuteBuffer();
		_sinceTick = 0;
	}
	ExcuteBufferEffect();
	_sinceTick += dt;
	_elapsed += dt;
}

void BufferItem::OnOver() {
	if (std::exchange(over, true)) return;
	if (_node) _node->removeFromParent();
	_node = nullptr;
	if (_started) undo();
}

// ---- its picture

Node* BufferItem::createNode() const {
	Skeleton* skeleton = createEffectSkeleton(data.efficiency);
	if (skeleton) skeleton->playIndex(0);
	return skeleton;
}

void BufferItem::ExcuteBufferEffect() {
	if (!_node) return;
	if (const DataPlane* on = plane()) _node->pos = on->position();
	if (const DataEnemy* on = enemy()) {
		if (on->is(EnemyBoss)) _node->setScale(2);
		_node->pos = on->world.middle();
	}
}

// ---- what it does

DataPlane* BufferItem::plane() const { return data.target.camp == CampPlayer ? g->_mgrPlane->getDataPlane() : nullptr; }

DataEnemy* BufferItem::enemy() const {
	return data.target.camp == CampEnemy ? g->_mgrEnemy->findDataEnemy(data.target.id) : nullptr;
}

void BufferItem::hurt(DataEnemy& enemy, float damage) {
	enemy.setHurtValue(damage);
	if (damage > 0) g->_mgrPlane->settotalHitEnemyValue(g->_mgrPlane->gettotalHitEnemyValue() + damage);
}

void BufferItem::ExcuteBuffer() {
	DataEnemy* enemy = this->enemy();
	if (enemy && enemy->hp >= 1) hurt(*enemy, -amount(enemy->hp) * g->_damageFormulas->getSkillFactor(enemy->row));

	DataPlane* plane = this->plane();
	if (!plane || plane->hp < 1) return;
	const float change = amount(plane->maxHp);
	plane->addHp(static_cast<int>(change), false);
	const int energy = static_cast<int>(-change / g->_mgrPlane->getOnHurtConstValue());
	if (energy > 0) g->_mgrPlane->setPowerEnergy(0, energy);
}
