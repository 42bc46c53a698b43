// Activities: weeks in which players collect points, claim a reward for each of eight thresholds, and are ranked. Also
// knows what a place in the world ranking earns.
#pragma once

#include <map>
#include <string>
#include <utility>
#include <vector>

#include "net/messages/ActivityRecords.h"

constexpr int MAX_REWARD_NUM = 8;

// The flags of the score rewards: one that is set was claimed.
enum em_Activity_Reward : int {};
constexpr em_Activity_Reward rewardFlag(int reward) { return static_cast<em_Activity_Reward>(1 << reward); }

struct InfoActivityScoreReward {
	int points = 0;
	std::string reward;
};

struct InfoActivity {
	int id = 0;
	std::uint32_t start = 0, end = 0;  // seconds since 1970
	int name = 0, description = 0;     // strings
	InfoActivityScoreReward rewards[MAX_REWARD_NUM] = {};
	int rankingType = 0;  // of the rewards for its ranking
	int icons[MAX_REWARD_NUM] = {};
};

struct InfoRankingReward {
	int id = 0;  // the part of the ranking, from getRewardIdxBySeqId()
	int type = 0;
	std::string reward = {};
	int icon = 0;
};
using RankingRewardKey = std::pair<int, int>;  // type and id

// What the players of a part of the world ranking earn.
struct WorldRankHonor {
	int id = 0;
	int rank = 0;  // the last one of this part
	float honorRate = 0;
};

// A piece of a reward text.
struct ActRewardObj {
	int id = 0, type = 0;
	int icon = 0;  // -1: that of the item type `id`
	int count = 0;
};

class MgrActivity {
public:
	bool init();
	void forget();  // what the old player was told, or was still to be told, when another account plays

	// ---- the one that runs, or that the server shows while none does
	const InfoActivity* getCurrentActivity() const { return _current; }  // null: none was shown yet
	void setCurrentActivityId(int id);                                   // an unknown one changes nothing
	int getActRewardFlag() const { return _claimed; }
	void setActRewardFlag(int flags) { _claimed = flags; }
	bool checkRewardAvailable(int reward, int points) const;  // it can be claimed
	// Whether any can be claimed. Tells the player of each that he has reached, once until the game ends.
	bool checkRewardNotify(int points);
	static void reqReward(em_Activity_Reward);

	// ---- its ranking. Pages begin at 0.
	static void reqActRanking(int page);
	void setActivityRankData(const MSG_RESP_ACTIVITYRANK&);
	int getTotalPage() const { return _pages; }
	int getCurPage() const { return _page; }  // that came last
	const ActivityRank& getMyRank() const { return _own; }
	const std::vector<ActivityRank>& getActivityRankData() const { return _ranking; }
	static std::string getActRankTitle(int rank);  // "2", and in English "2nd"

	// ---- content. Null: there is no such row.
	const InfoActivity* getActivityInfo(int id) const;
	const InfoRankingReward* getRankRewardByIdx(const RankingRewardKey&) const;
	static int getRewardIdxBySeqId(int rank);  // -1: too low for a reward
	static ActRewardObj getRewardObjByCfgStr(const std::string& record);
	const WorldRankHonor* getWorldRankHornorInfo(int rank) const;  // null beyond the last one that earns more

	// ---- the player's place in the ranking
	void setRnakChangeNotify(const MSG_RESP_RANKCHANGENOTIFY&);
	bool isRankChangePending() const { return _rankPending; }  // it hasn't been shown yet
	const MSG_RESP_RANKCHANGENOTIFY& showRankChange();         // it is shown now

private:
	void readActivities();

	std::map<int, InfoActivity> _activities;
	std::map<RankingRewardKey, InfoRankingReward> _rankingRewards;
	std::map<int, WorldRankHonor> _worldRanks;  // by rank
	const InfoActivity* _current = nullptr;
	int _claimed = 0;        // flags
	int _lastNotified = -1;  // the highest reward that the player was told of
	int _pages = 0, _page = 0;
	ActivityRank _own{};
	std::vector<ActivityRank> _ranking;  // the page
	MSG_RESP_RANKCHANGENOTIFY _rank{};
	bool _rankPending = false;
};
