#include "player/FighterPlaneForceManager.h"

#include <utility>

#include "app/Global.h"
#include "fight/plane/MgrPlane.h"
#include "net/MessageNotice.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/ItemRecords.h"
#include "player/MgrItem.h"

FighterPlaneObject* FighterPlaneForceManager::getFighterPlane(EQUIP_USED_GROUP group) {
	return group >= Group1 && group <= Group4 ? &_groups[group - 1] : nullptr;
}

EQUIP_USED_GROUP FighterPlaneForceManager::GetCurrentGroup() {
	if (!_current) _current = static_cast<EQUIP_USED_GROUP>(settings::getInt("EquipUsedGroup"));
	if (!getFighterPlane(_current)) _current = Group1;
	return _current;
}

void FighterPlaneForceManager::SetCurrentGroup(EQUIP_USED_GROUP group) {
	const FighterPlaneObject* plane = getFighterPlane(group);
	if (!plane) return;
	_current = group;
	if (!plane->IsIntegral()) return;
	g->_mgrPlane->group = group;
	g->_mgrPlane->setCabinFirstPlaneID(group);
	settings::setInt("EquipUsedGroup", group);
}

void FighterPlaneForceManager::Save(const FighterPlaneForce (&records)[4]) {
	for (const FighterPlaneForce& record : records) {
		if (auto* plane = getFighterPlane(static_cast<EQUIP_USED_GROUP>(record.group))) plane->refresh(record);
	}
}

void FighterPlaneForceManager::Save() {
	for (FighterPlaneObject& plane : _groups) plane.refresh();
}

FighterPlaneObject* FighterPlaneForceManager::getFighterPlaneLifeState(bool dead) {
	for (FighterPlaneObject& plane : _groups) {
		if (plane.getisDead() == dead) return &plane;
	}
	return nullptr;
}

FighterPlaneObject* FighterPlaneForceManager::getFighterPlaneRand(bool dead) {
	if (!getFighterPlaneLifeState(false) || !getFighterPlaneLifeState(true)) return nullptr;
	std::vector<FighterPlaneObject*> fitting;
	for (FighterPlaneObject& plane : _groups) {
		if (plane.IsIntegral() && plane.getisDead() == dead) fitting.push_back(&plane);
	}
	return fitting.empty() ? nullptr : fitting[nextRandom() % fitting.size()];
}

void FighterPlaneForceManager::ReqUseEquip(int itemId) {
	_waiting.push_back({itemId, GetCurrentGroup()});
	if (!_underWay.itemId || !g->_mgrMsgProcess->awaits({MSG_RESP_USE_EQUIP::ID})) sendNext();
}

void FighterPlaneForceManager::sendNext() {
	if (_waiting.empty()) return;
	_underWay = _waiting.front();
	_waiting.pop_front();
	g->_mgrNetMsg->sendAlways(MSG_REQUEST_USE_EQUIP(_underWay.itemId, _underWay.group));
	g->_mgrMsgProcess->await(MSG_RESP_USE_EQUIP::ID);
}

void FighterPlaneForceManager::OnRespUseEquip(const MsgHead* answer) {
	const Request request = std::exchange(_underWay, {});
	const bool accepted = static_cast<const MSG_RESP_USE_EQUIP*>(answer)->result == 0;
	Item* item = g->_mgrItem->queryItemByID(request.itemId);
	if (!request.itemId || (accepted && !item)) {
		_waiting.clear();
		return;
	}
	if (accepted) equip(*item, *getFighterPlane(request.group));
	sendNext();
	if (accepted && _notify) {
		NOTIFICATION_COMMON_STRUCT payload("N_UseEquip", *answer);
		notice::post(payload.name, &payload);
	}
}

void FighterPlaneForceManager::equip(Item& item, FighterPlaneObject& plane) {
	Item* old = plane.getComponent(item.slot());
	FighterPlaneObject* left = getFighterPlane(static_cast<EQUIP_USED_GROUP>(item.getAttr(AttrUsed)));
	if (plane.setComponent(item.slot(), &item)) {
		if (old) g->_mgrItem->setUsed(old, GroupNone);
		g->_mgrItem->setUsed(&item, plane.getGroupId());
		if (left && left != &plane) left->refresh();
	} else if (old) {
		log("Error on Change Equip: %d up and %d down", item.id(), old->id());
	} else {
		log("Error on Change Equip: %d up and ori empty", item.id());
	}
}

void FighterPlaneForceManager::ReqClear(bool notify) {
	_waiting.clear();
	_notify = notify;
}

void FighterPlaneForceManager::connectionLost() {
	ReqClear(false);
	_underWay = {};
}
