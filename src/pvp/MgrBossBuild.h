// The planets that the player's bosses guard, what they produce, and the engineers at work. Its clock counts all of that down,
// and tells the fleet's screens of each second.
#pragma once

#include <map>
#include <vector>

#include "engine/Engine.h"
#include "net/messages/BossRecords.h"

struct BaseAmount {
	int id = 0;
	int name = 0;               // a string id
	float base_production = 0;  // energy a second
};

// A planet.
struct DataBossBuild {
	int id = 0;
	int boss = 0;              // 0: none guards it
	std::int64_t seconds = 0;  // left of its cycle of production
};

struct DataBossQueue {  // an engineer at work
	int id = 0;
	std::int64_t seconds = 0;
};

class MgrBossBuild : public Object {
public:
	~MgrBossBuild() override;
	bool init();
	void clear();  // another player has logged in
	void sendRequestBossBuild();

	const std::vector<DataBossBuild>& builds() const { return _builds; }
	const std::vector<DataBossQueue>& queues() const { return _queues; }
	void addBossBuild(const BossBuild&);
	void addBossQueueData(const BossQueue&);
	void cleanQueueList() { _queues.clear(); }
	void removeQueueById(int id);

	// Null when there is none; until the server's next message or the next second.
	const DataBossQueue* getBossQueueById(int id) const;
	const DataBossBuild* getBossBuildByBuildId(int id) const;
	const DataBossBuild* getBossBuildByBossId(int bossId) const;
	const BaseAmount* getBaseAmountDataByBuildID(int id) const;

	int getBuildProduction(int buildId) const;  // energy since its cycle began
	int getTotalProductivity() const;           // energy an hour, of all planets together

	void toggleSchedule(bool on);

private:
	float rateOf(const DataBossBuild&, const BaseAmount&) const;  // energy a second
	void onTimerTick();

	std::map<int, BaseAmount> _amounts;
	std::vector<DataBossBuild> _builds;
	std::vector<DataBossQueue> _queues;
	bool _runs = false;
};
