// The endless mode around its fights: the rankings, who may help, what a run has brought, and all that is asked of the
// server. The way through it:
//
//   postWeekRank > last week's ranking, once > helpers > goods > a run > the hub waits for its result > chests
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "app/frame/MgrActiveView.h"
#include "net/messages/UnlimitRecords.h"

class DataTollgate;

// What the last run has brought.
struct DataUnlimitResult {
	bool arrived = false;  // since its end was reported
	bool success = true;   // false: the server couldn't count the run
	int scoreMultiplier = 0, totalScore = 0, highestScore = 0;
	int baseGold = 0, friendBonusGold = 0, totalGold = 0;

	int assistPlayerId = 0;  // below 1: nobody flew along
	int assistForce = 0, assistHeadId = 0;
	std::string assistName;

	std::vector<int> rewardItemIds;     // in the chests that are free
	std::vector<int> displayItemTypes;  // in others
	int paidChests = 0;                 // that may still be bought

	bool rankUp = false;
	SimpleUs newRank{}, oldRank{};  // the player's
};

class MgrUnlimit {
public:
	bool init();

	// ---- requests. Pages begin at 0.
	void postWeekRank();        // the way in
	void postWeekRankReward();  // last week's
	void postRank(int page);
	void postUnlimitFirstStep();
	void postHelper(int page);
	void postUnlimitShop();
	// ---- those that cost something. False: it wasn't sent.
	bool postBuyUnlimitProps(int goods);  // a row of the shop
	bool postJoinUnlimitBattle();         // with the chosen helper
	bool postUnlimitOpenBox();            // one chest more, for diamonds

	// How a run goes, and that it has ended. The scores are those gained from stage to stage.
	void postUnlimitRoomRank(int seconds, int waves, int boxes, int bombs, const std::vector<int>& scores);
	void postQuitUnlimitBattle(int seconds, int waves, int boxes, int bombs, const std::vector<int>& scores);
	void doFight();  // once the loading screen has loaded the stages
	void bought(const Props&);

	// ---- what the server has said last
	const std::vector<Rank>& getDataRanks() const { return _ranks; }
	const std::vector<EndlessHelper>& getDataFriends() const { return _helpers; }
	int getCurPage() const { return _page; }  // of either, from 1
	int getTotalPage() const { return _pages; }
	const std::vector<SimpleUs>& getDataWeekRanks() const { return _weekRanks; }
	int getWeekRankReward() const { return _weekReward; }  // in gold; below 1: none waits
	int getWeekRankSeq() const { return _weekPlace; }      // the player's own place
	DataUnlimitResult result;

	// ---- the run
	std::uint32_t getBattleID() const { return _battle; }  // as the server numbers it
	int getHelperID() const { return _helper; }            // a player who flies along; 0: nobody
	void setHelperID(int id) { _helper = id; }
	int getHelperIconID() const { return _helperHead; }
	void setHelperIconID(int head) { _helperHead = head; }

private:
	void goodsCame(const MSG_RESP_UNLIMIT_PROPS&);
	void rankCame(const MSG_RESP_UNLIMIT_RANK&);
	void helpersCame(const MSG_RESP_UNLIMIT_HELPER&);
	void weekRankCame(const MSG_RESP_WEEKRANK_INFO&);
	void joined(const MSG_RESP_JOIN_UNLIMIT&);
	void resultCame(const MSG_RESP_QUIT_UNLIMIT&);

	std::vector<Rank> _ranks;
	std::vector<EndlessHelper> _helpers;
	int _page = 1, _pages = 1;
	std::vector<SimpleUs> _weekRanks;
	int _weekReward = 0, _weekPlace = 0;

	std::uint32_t _battle = 0;
	int _helper = 0, _helperHead = 0;
	AskedFrom _asked;
	std::vector<DataTollgate*> _stages;  // until the fight begins
};
