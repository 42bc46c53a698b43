#include "fight/plane/PlaneReserve.h"

#include <algorithm>
#include <initializer_list>

#include "app/Global.h"
#include "content/readTable.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/FightPlaneChange.h"
#include "fightui/LayerGuiFight.h"
#include "player/DataPlayer.h"
#include "weapons/skills/MgrSkill.h"
#include "weapons/status/MgrBuffer.h"

namespace {

FighterPlaneObject* groupOf(int number) {
	return g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(static_cast<EQUIP_USED_GROUP>(number));
}

void post(const char* name, int group) {
	NOTIFICATION_FIGHT_PLANE_STATUE payload(group);
	notice::post(name, &payload);
}

void show(int group, int hp, int maxHp) {
	if (auto* hud = findScreen<LayerGuiFight>()) hud->updatePlaneChangeItem(group, hp, maxHp);
}

void revive(FighterPlaneObject& group) {
	group.setisDead(false);
	show(group.getGroupId(), group.fullHp(), group.fullHp());
}

}  // namespace

// ---- a change of planes

void PlaneReserve::cachePlane(int group) {
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!plane) return;
	post("NotificationOnFightComeDown", group);
	if (plane->isDown()) return setPlaneDeadBySuiteId(group);

	// What its effects have added to its hit points goes with them, and comes again when they do.
	std::vector<BufferData> effects = plane->getBufferDatas();
	const int hp = plane->hp, most = plane->maxHp;
	plane->DestoryAllBuffer();
	_waiting[group] = {std::max(1, hp - (most - plane->maxHp)), plane->maxHp, std::move(effects)};
}

void PlaneReserve::initCachePlane(int group) {
	post("NotificationOnFightPlaneComeUp", group);
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	const auto cached = _waiting.extract(group);
	if (!plane || !cached) return;
	plane->hp = cached.mapped().hp;
	plane->maxHp = cached.mapped().maxHp;
	g->_dataPlayer->setHp(plane->hp, plane->maxHp);
	for (const BufferData& effect : cached.mapped().buffers) g->_mgrBuffer->createBuffer(effect);
}

// ---- what a waiting group has left

const PlaneDataCache* PlaneReserve::getPlaneChangeCacheData(int group) const { return findRow(_waiting, group); }

void PlaneReserve::setPlaneChangeCacheBlood(int group, int hp, int maxHp) {
	const auto waiting = _waiting.find(group);
	if (waiting == _waiting.end()) return;
	waiting->second.hp = hp;
	waiting->second.maxHp = maxHp;
	show(group, hp, maxHp);
}

void PlaneReserve::addPlaneCacheBuff(int group, const BufferData& effect) {
	const InfoBuffType* row = g->_mgrSkill->getInfoBuffType(effect.id);
	const FighterPlaneObject* owner = groupOf(group);
	if (!row || (owner && owner->getisDead())) return;
	const auto [waiting, isNew] = _waiting.try_emplace(group);
	PlaneDataCache& data = waiting->second;
	if (isNew) {
		const DataPlane* plane = group == g->_mgrPlane->group ? g->_mgrPlane->getDataPlane() : nullptr;
		data.maxHp = plane ? plane->maxHp : owner ? owner->fullHp() : 0;
		data.hp = plane ? plane->hp : data.maxHp;
	}
	data.buffers.push_back({*row, effect.source, effect.target});
}

bool PlaneReserve::removePlaneAllCacheDeBuffer(int group, int removeType) {
	const auto waiting = _waiting.find(group);
	return waiting != _waiting.end() && std::erase_if(waiting->second.buffers, [removeType](const BufferData& effect) {
		                                    return effect.Remove_type == removeType;
	                                    }) > 0;
}

void PlaneReserve::resetReserve() {
	_waiting.clear();
	reliveAllPlaneCacheData();
}

// ---- who can fly

void PlaneReserve::setPlaneDeadBySuiteId(int group) {
	_waiting.erase(group);
	if (FighterPlaneObject* dead = groupOf(group)) dead->setisDead(true);
	show(group, 0, 1);
}

void PlaneReserve::relivePlaneCacheData() {
	FighterPlaneObject& flies = *groupOf(g->_mgrPlane->group);  // or is just falling, and would be lost all the same
	const bool falls = flies.getisDead();
	flies.setisDead(false);
	FighterPlaneObject* dead = g->_dataPlayer->getFighterPlaneForceManager().getFighterPlaneRand(true);
	flies.setisDead(falls);
	if (dead) revive(*dead);
}

void PlaneReserve::reliveAllPlaneCacheData() {
	for (int number = Group1; number <= Group4; ++number)
		if (FighterPlaneObject* group = groupOf(number); group->getisDead()) revive(*group);
}

int PlaneReserve::findLivingGroup(int except) const {
	for (int number = Group1; number <= Group4; ++number) {
		const FighterPlaneObject* group = groupOf(number);
		if (number != except && group->IsIntegral() && !group->getisDead()) return number;
	}
	return 0;
}

// ---- who comes next

FighterPlaneObject* PlaneReserve::getNextPlaneComeUp(bool bySkill) {
	FighterPlaneObject* next =
	    groupOf(bySkill ? findLivingGroup(g->_mgrPlane->group) : FightPlaneChange::_selectPlaneId);
	if (next) _waiting.try_emplace(next->getGroupId(), PlaneDataCache{next->fullHp(), next->fullHp(), {}});
	return next;
}

void PlaneReserve::changeNextPlaneBySuiteId(int group) {
	if (auto* hud = findScreen<LayerGuiFight>()) hud->changeNextPlane(group);
}

bool PlaneReserve::changeNextPlaneBySkill() {
	const int next = findLivingGroup(g->_mgrPlane->group);
	if (next) changeNextPlaneBySuiteId(next);
	return next;
}
