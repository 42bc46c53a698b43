// The player's four plane groups, and the requests that put other equipment into them.
#pragma once

#include <array>
#include <cstdint>
#include <deque>

#include "player/FighterPlaneObject.h"

class FighterPlaneForceManager {
public:
	// ---- the groups, from 1 to 4
	FighterPlaneObject* getFighterPlane(EQUIP_USED_GROUP);  // null for other numbers
	FighterPlaneObject* getCurPlane() { return getFighterPlane(GetCurrentGroup()); }
	EQUIP_USED_GROUP GetCurrentGroup();
	void SetCurrentGroup(EQUIP_USED_GROUP);  // remembered, and flown in the next fight, only when it is complete

	void Save(const FighterPlaneForce (&records)[4]);
	void Save();  // all items have come or gone

	// ---- in a fight; null when there is none
	FighterPlaneObject* getFighterPlaneLifeState(bool dead);  // the first one
	FighterPlaneObject* getFighterPlaneRand(bool dead);       // any complete one, while some live and some are dead

	// ---- equipping. One request is under way at a time, others wait for its answer.
	void ReqUseEquip(int itemId);  // into the group that is the current one now
	void OnRespUseEquip(const MsgHead* answer);
	void ReqClear(bool notify);  // forgets those that wait; `notify`: further answers post "N_UseEquip"
	void connectionLost();       // forgets all: the answer to the one under way never comes

private:
	struct Request {
		int itemId = 0;  // 0: none
		EQUIP_USED_GROUP group = GroupNone;
	};
	void sendNext();
	void equip(Item&, FighterPlaneObject&);

	std::array<FighterPlaneObject, 4> _groups{FighterPlaneObject(Group1), FighterPlaneObject(Group2),
	                                          FighterPlaneObject(Group3), FighterPlaneObject(Group4)};
	EQUIP_USED_GROUP _current = GroupNone;  // none: not read from the settings yet
	std::deque<Request> _waiting;
	Request _underWay;
	bool _notify = false;
};
