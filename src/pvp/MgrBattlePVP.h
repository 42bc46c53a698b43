// A raid on another player's planet, on the way from the search to its result:
//
//   10420 > 10421 whom it is against: his planet shows, or the fight follows at once
//   10422 > 10423 the fight, a stage for each of his bosses
//           10424 what happens in it, signed, as the server must know it even when the raid breaks off
//   10425 > 10426 what it has brought
//
// The answers come in by RaidAnswers.cpp.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "net/messages/RaidRecords.h"

class DataTollgate;

// Whom a raid is against, as it was joined.
enum RaidKind : int { RaidPlayer = 0, RaidForFriend = 1, RaidChallenge = 2, RaidUnionWar = 3, RaidPirates = 4 };

// What the server hears of a fight.
enum SYNCPVPBATTLEMSGTYPE : int { RaidGroupLost = 0, RaidBossBeaten = 1, RaidBossHalfBeaten = 2 };

// A boss as a fight needs to know him.
struct RaidedBoss {
	int id = 0;
	int level = 0;
	int might = 0, fullMight = 0;  // as it is, and with all its hit points
	std::vector<int> skills;
};

class MgrBattlePVP {
public:
	bool init();
	void forget();  // another player has logged in

	// ---- joining
	// A quiet one offers no further attempt when none is left. Not sent while the armoury is too damaged: then it is false.
	bool sendRequestJoinPVP(int kind, int target, bool quiet);
	int joinKind = RaidPlayer;  // of the last one that was sent
	bool isQuiet() const { return _quiet; }

	void joined(const MSG_RESP_JOIN_PVP&);
	const std::string& enemyName() const { return _enemyName; }
	int getPlaneGroup(int n) const;  // the n-th that takes part, from 1; -1: there is none
	void addPVPBattleTimeLimitData(int kind, int bought) { _bought[kind] = bought; }
	int getPVPBattleTimeLimitData(int kind) const;  // attempts bought for this kind of raid; -1: unknown

	// ---- the fight
	void processRespPVPBattle(const MSG_RESP_PVP_BATTLE&);
	void doFight();                               // once the loading screen has loaded it
	int getLastTime() const { return _seconds; }  // for each boss; 0: no limit
	void setLastTime(int seconds) { _seconds = seconds; }
	const std::vector<RaidedBoss>& bosses() const { return _bosses; }  // in the order of the fight
	int getBattleBossIDByIndex(int i) const;                           // 0: there is none
	const RaidedBoss& getFightingBoss() const;                         // all zeros outside raids
	bool noPlaneLeft = false;                                          // the raid is lost
	void sendReqSyncPVPBattle(int bossId, SYNCPVPBATTLEMSGTYPE, int value, int group);

	// ---- its end
	void sendRequestQuitPVP();
	void clearDataBattleBossInfo();  // the enemy and his bosses
	void over(const MSG_RESP_QUIT_PVP&);
	void showResult();  // of a raid that has ended, as soon as the hub stands

private:
	bool mayRaid() const;
	void addDataBattleBossInfo(const BattleFieldBossInfo&);
	void addDataPlane(const stMsg_Join_PVP_AttackInfo&);
	void addStage(const Boss&);

	bool _quiet = true;
	std::string _enemyName;
	std::map<int, Boss> _defenders;  // by the planets that they guard
	std::vector<int> _groups;        // that take part
	std::map<int, int> _bought;

	int _battleId = 0, _seconds = 0;
	std::vector<RaidedBoss> _bosses;  // in the order of the fight
	std::vector<DataTollgate*> _stages;
	std::optional<MSG_RESP_QUIT_PVP> _result;  // that nobody has seen yet
};
