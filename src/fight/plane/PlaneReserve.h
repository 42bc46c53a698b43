// The player's other plane groups during a fight: what each had left when it went down, and who comes up next.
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

	// ---- what a waiting group has; those who fell have nothing
	const PlaneDataCache* getPlaneChangeCacheData(int group) const;  // null for none
	void addPlaneChangeCacheData(int group, const PlaneDataCache& data) { _cache[group] = data; }
	void removePlaneCacheDataById(int group) { _cache.erase(group); }
	void setPlaneChangeCacheBlood(int group, int hp, int maxHp);
	void addPlaneCacheBuff(int group, const BufferData&);
	bool removePlaneAllCacheDeBuffer(int group, int removeType);  // true when there was one

	// ---- who lives
	void setPlaneDeadBySuiteId(int group);
	void relivePlaneCacheData();  // any of the fallen
	void reliveAllPlaneCacheData();
	FighterPlaneObject* isPlaneAllDead(int exceptGroup) const;  // the first that can still fly; null: all are dead

	// ---- who comes next
	FighterPlaneObject* getNextPlaneComeUp(bool bySkill);
	void changeNextPlaneBySuiteId(int group);
	bool changeNextPlaneBySkill();

protected:
	void forgetReserve() { _cache.clear(); }

private:
	std::map<int, PlaneDataCache> _cache;  // by group
};
