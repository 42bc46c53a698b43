#include "fight/enemy/DataEnemyWalker.h"

#include <algorithm>
#include <set>

#include "app/Global.h"
#include "fight/enemy/MgrEnemy.h"

const InfoEnemyAction* DataEnemyWalker::findAction(int id) const { return g->_mgrEnemy->queryEnemyBossActionById(id); }

bool DataEnemyWalker::init() {
	DataEnemy::init();
	std::set<int> seen;
	for (auto* step = findAction(row.id_enemy_action); step && seen.insert(step->id).second;
	     step = findAction(step->id_next))
		_chain.push_back(step);
	if (!_chain.empty() && fires()) addBullet(_chain.front()->id_bullet_group);
	return true;
}

void DataEnemyWalker::doAction() {
	DataEnemy::doAction();
	if (_chain.empty()) return;
	figure()->onMovement(
	    [this](Skeleton*, int kind, const std::string& movement) { onAnimationEvent(kind, movement); });
	processAction(current());
}

void DataEnemyWalker::processAction(const InfoEnemyAction& step) {
	if (const char* name = nameInLog()) log("%s action id ==================== %d", name, step.id);
	_node->stopActions();
	_plays = step.plays;
	if (_plays < 1) return;
	play();
	if (step.moveTo) _node->run(act::moveTo(step.moveTime, *step.moveTo));
	if (!fires()) return;
	_fireDue = step.bullet_group_delay > 0;
	if (_fireDue)
		_fireDelay.isTime(0, step.bullet_group_delay);
	else if (step.id_bullet_group >= 1)
		addBullet(step.id_bullet_group);
}

void DataEnemyWalker::play() { figure()->play(current().action, -1, current().loop); }

void DataEnemyWalker::onAnimationEvent(int kind, const std::string&) {
	if (kind == Skeleton::started || _rest > 0) return;
	if (kind == Skeleton::complete && --_plays > 0) {
		_node->pos = getActionBonePos();
		return play();
	}
	_rest = current().delay;
	if (_rest <= 0) next();
}

void DataEnemyWalker::next() { _at + 1 < _chain.size() ? goTo(_at + 1) : onChainEnd(); }

void DataEnemyWalker::goTo(std::size_t place) {
	_at = place;
	_node->pos = getActionBonePos();
	processAction(current());
}

void DataEnemyWalker::onChainEnd() {
	const auto back = std::ranges::find(_chain, current().id_next, &InfoEnemyAction::id);
	if (back != _chain.end()) goTo(back - _chain.begin());
}

void DataEnemyWalker::act(float dt) {
	if (_fireDue && _fireDelay.isTime(dt)) {
		_fireDue = false;
		if (current().id_bullet_group >= 1) addBullet(current().id_bullet_group);
	}
	if (_rest > 0 && (_rest -= dt) <= 0) next();
}
