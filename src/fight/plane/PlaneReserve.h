// The player's plane groups during a fight: what each had left when it went down, who can still fly, and who comes next.
#pragma once

#include <map>
#include <vector>

#include "weapons/status/BufferHandle.h"

class FighterPlaneObject;

struct PlaneDataCache {
	int hp = 0, maxHp = 0;
	std::vector<BufferData> buffers;  // status effects
};

class PlaneReserve {
public:
	// ---- a change of planes: the old group goes down, its plane is replaced, the new group comes up
	void cachePlane(int group);
	void initCachePlane(int group);

	// ---- what a waiting group has left; who was shot down has nothing
	const PlaneDataCache* getPlaneChangeCacheData(int group) const;  // null for one that hasn't flown yet
	void addPlaneChangeCacheData(int group, const PlaneDataCache& data) { _waiting[group] = data; }
	void removePlaneCacheDataById(int group) { _waiting.erase(group); }
	void setPlaneChangeCacheBlood(int group, int hp, int maxHp);
	void addPlaneCacheBuff(int group, const BufferData&);
	bool removePlaneAllCacheDeBuffer(int group, int removeType);  // false when there was none

	// ---- who can fly
	void setPlaneDeadBySuiteId(int group);
	void relivePlaneCacheData();  // any one that was shot down
	void reliveAllPlaneCacheData();
	int findLivingGroup(int except = 0) const;  // the first one; 0 when all are dead
	bool isPlaneAllDead(int except = 0) const { return !findLivingGroup(except); }

	// ---- who comes next
	FighterPlaneObject* getNextPlaneComeUp(bool bySkill);  // the player's choice, or any; null for none
	void changeNextPlaneBySuiteId(int group);
	bool changeNextPlaneBySkill();  // false when there is no other

protected:
	void resetReserve();

private:
	std::map<int, PlaneDataCache> _waiting;  // by group
};
