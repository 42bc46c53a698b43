// The player's plane in a fight and all around it: the tables of planes, who flies, what happens when it touches an
// enemy, and a friend's plane that comes to help. The energy for skills and the groups that wait have headers of their
// own.
#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "fight/plane/DataPlane.h"
#include "fight/plane/PlaneEnergy.h"
#include "fight/plane/PlaneReserve.h"
#include "net/messages/Props.h"

// The god of a friend who helps, as the server sends it.
struct FriendGod {
	std::uint32_t gap1 = 0;
	std::uint32_t id = 0;  // 0 for none
	std::uint32_t gap2[3] = {};
};
static_assert(sizeof(FriendGod) == 20);

class MgrPlane : public PlaneTables, public PlaneEnergy, public PlaneReserve {
public:
	MgrPlane();
	~MgrPlane();
	bool init();

	// ---- planes. Who wants one again in a later frame asks again.
	// Builds the plane of a group, which flies from now on; -1: of the group that the player chose, or else the first
	// complete one. Null, and no plane flies, when the group or the content lacks a part.
	DataPlane* createPlane(int group);
	DataPlane* createAtlasPlane(int wingTypeId);  // the current group's with other wings, for a hangar screen
	DataPlane* getDataPlane() const { return _fight.plane.get(); }  // null when none flies
	DataPlane* findDataPlane(int id) const;                         // null unless it is this one that flies
	void releasePlane();
	void resetPlane();  // after a fight, and after previews

	// ---- each frame
	void onUpdateBegin(float dt);
	void onUpdateEnd(float dt);  // while the planes may fire
	void calcImpactZone();

	// ---- a friend's plane
	void setFriendEquData(const Props& part) { _friendEquipment.push_back(part); }
	bool getIsHasFriendPlane() const { return !_friendEquipment.empty(); }
	DataPlane* createFriendPlane();  // it follows whoever flies; null when it lacks a part
	DataPlane* getFriendDataPlane() const { return _fight.friendPlane.get(); }
	FriendGod& getFriendGodInfo() { return _friendGod; }
	void addFriendGodSkillToCurPlane();
	Skeleton* getfriendPlaneAvatar(int weaponTypeId, int wingTypeId) const;  // for screens; null when it lacks a part

	// ---- the part that the endless mode lends
	Item* getRandItem() const { return _randItem.get(); }  // null for none
	void destoryEquItem();                                 // it, and what the friend has lent

	int group = 1;        // the plane group that flies
	int reliveCount = 0;  // lives bought in this fight

	// ---- values that other rooms keep here
	int getCabinFirstPlaneID() const { return _cabinFirstPlaneId; }
	void setCabinFirstPlaneID(int id) { _cabinFirstPlaneId = id; }
	float gettotalHitEnemyValue() const { return _fight.totalHit; }  // damage done
	void settotalHitEnemyValue(float damage) { _fight.totalHit = damage; }
	int getallPlaneBloodPrecent() const { return _allBlood; }  // what all groups have left, per cent
	void setallPlaneBloodPrecent(int percent) { _allBlood = percent; }

private:
	void equip(PlaneEquipment&, const Item*) const;  // in its place, instead of what was there
	PlaneEquipment equipmentOf(const FighterPlaneObject&) const;
	std::unique_ptr<Item> createRandItem() const;

	void doImpact();
	void showHPLowWarning();
	void doNearEnemyPlayEffect();

	struct Fight {
		std::unique_ptr<DataPlane> plane, friendPlane;
		float totalHit = 0;
	} _fight;
	std::unique_ptr<Item> _randItem;
	std::vector<Props> _friendEquipment;
	FriendGod _friendGod;
	int _cabinFirstPlaneId = 1, _allBlood = 0;
};
