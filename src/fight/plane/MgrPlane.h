// The player's plane in a fight and all around it: the tables of planes, the making and changing of planes, what happens
// when it touches an enemy, and a friend's plane that comes to help.
#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "fight/plane/DataPlane.h"
#include "fight/plane/PlaneEnergy.h"
#include "fight/plane/PlaneReserve.h"
#include "net/messages/Props.h"

class DataEnemy;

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

	// ---- planes. Who wants one again in another frame asks again.
	// Builds the plane of a group, which flies from now on; -1: the one chosen in the hangar, or else the first that is
	// complete. Null, and no plane flies, when the group lacks a part.
	DataPlane* createPlane(int group);
	DataPlane* createAtlasPlane(int wingTypeId);  // the current group's, with other wings, for a hangar screen
	DataPlane* getDataPlane() const { return _plane.get(); }  // null outside fights
	DataPlane* findDataPlane(int id) const;                   // null unless it is the one that flies
	void releasePlane(bool withWings);
	void resetPlane();  // after a fight, and after previews

	// ---- each frame
	void onUpdateBegin(float dt);
	void onUpdateEnd(float dt);  // while the planes may fire
	void calcImpactZone();

	// ---- a friend's plane
	void setFriendEquData(const Props& item) { _friendEquipment.push_back(item); }
	bool getIsHasFriendPlane() const { return _hasFriend; }
	void setIsHasFriendPlane(bool has) { _hasFriend = has; }
	DataPlane* createFriendPlane();  // it follows whoever flies; null when it lacks a part
	DataPlane* getFriendDataPlane() const { return _friendPlane.get(); }
	void releaseTmpPlane();
	FriendGod& getFriendGodInfo() { return _friendGod; }
	void addFriendGodSkillToCurPlane();
	Skeleton* getfriendPlaneAvatar(int weaponTypeId, int wingTypeId);  // for screens; null when one is missing

	// ---- the part that the endless mode lends
	Item* getRandItem() const { return _randItem.get(); }  // null for none
	void destoryEquItem();                                 // it, and what the friend has lent

	int group = 1;  // the plane group that flies

	// ---- values that other rooms keep here
	int getCabinFirstPlaneID() const { return _cabinFirstPlaneId; }
	void setCabinFirstPlaneID(int id) { _cabinFirstPlaneId = id; }
	int getReliveCount() const { return _reliveCount; }  // lives bought in this fight
	void setReliveCount(int count) { _reliveCount = count; }
	float gettotalHitEnemyValue() const { return _totalHit; }  // damage done in this fight
	void settotalHitEnemyValue(float damage) { _totalHit = damage; }
	int getallPlaneBloodPrecent() const { return _allBlood; }  // what all groups have left, per cent
	void setallPlaneBloodPrecent(int percent) { _allBlood = percent; }

private:
	std::unique_ptr<DataPlane> _plane, _friendPlane;
	std::unique_ptr<Item> _randItem;
	std::vector<Props> _friendEquipment;
	bool _hasFriend = false;
	FriendGod _friendGod;
	int _cabinFirstPlaneId = 1;
	int _reliveCount = 0, _allBlood = 0;
	float _totalHit = 0;
};
