// Activities that run for a while, and what places in rankings are worth. So far it only knows when the player has risen in
// an activity's ranking, and what a place in the world earns.
#pragma once

#include <map>

#include "net/messages/ActivityRecords.h"

struct InfoActivity;

// What the players of a part of the world ranking earn.
struct WorldRankHonor {
	int id = 0;
	int rank = 0;  // the last one of this part
	float honorRate = 0;
};

class MgrActivity {
public:
	bool init();
	const InfoActivity* getCurrentActivity() const { return nullptr; }  // null: none runs
	bool checkRewardNotify(int /*points*/) const { return false; }      // a reward of the current one waits
	void setCurrentActivityId(int) {}
	void setActRewardFlag(int) {}  // which rewards of the current activity were taken

	const WorldRankHonor* getWorldRankHornorInfo(int rank) const;  // null beyond the last one that earns more

	// ---- the player's place in the ranking
	void setRnakChangeNotify(const MSG_RESP_RANKCHANGENOTIFY&);
	bool isRankChangePending() const { return _rankPending; }  // it hasn't been shown yet
	const MSG_RESP_RANKCHANGENOTIFY& showRankChange();         // it is shown now

private:
	std::map<int, WorldRankHonor> _worldRanks;  // by rank
	MSG_RESP_RANKCHANGENOTIFY _rank{};
	bool _rankPending = false;
};
