// The home city as the server knows it: its level, which opens functions of the game, its damage and repairs, and the
// pirates who raid it. The city's screen shows what is here.
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "net/messages/CityRecords.h"

class InnerBuilding;

enum InnerBuldingTypeID : int {
	BuildingHall = 1,
	BuildingArmory = 2,
	BuildingTemple = 3,
	BuildingStar = 4,  // the planet base
	BuildingLeaderboard = 5,
	BuildingAlliance = 6,
	BuildingAuction = 7
};

// What the guide explains once, the first time that somebody says it.
enum Enum_NewStepHint : int {
	HintCanAdvance = 1,  // a piece of equipment
	HintNotices = 2,
	HintDonation = 4,
	HintBossSkills = 8,
	HintCity = 16,
	HintNothingToAdvance = 32,
	HintFreeDraw = 64,
	HintTalents = 128,
	HintUnion = 256,
	HintGalaxies = 512,
	HintAuction = 1024
};

enum PirateState : int { PiratesComing = 0, PiratesAttack = 1, PiratesBeaten = 2, PiratesGone = 3 };

// The pirates' raid, as far as their boss has been worn down.
struct RESP_PIRATE {
	int raid = 0, robot = 0;  // its number, and who comes: a row of the table robot
	std::int64_t endsAt = 0;  // in seconds since 1970
	int hp = 0, maxHp = 0;
	int state = PiratesComing;
	std::vector<PirateBattleDetailInfo> helpers;
};

struct RobotDataInfo {
	int name = 0;              // a string id
	std::string boss, reward;  // the content's lists
};

// A building's repair. Each news of the city tells how long it still takes; the whole counts from the first one on.
struct BuildingRepair {
	int whole = 0;            // seconds
	std::int64_t endsAt = 0;  // in wallSeconds()
	int left() const;
};

class MgrBuilds {
public:
	bool init();
	void forget();  // another player has logged in

	// ---- the city
	const MSG_RESP_CITYINFO& getbuildMsgInfo() const { return _city; }
	BuildingRepair repairOf(int building) const;
	void onRespCityInfo(const MSG_RESP_CITYINFO&);
	void showRise();  // to new levels, unless something covers the hub, which asks again each second

	// For energy; or players of the world chat are asked to do it.
	void ReqRepairInnerCity();
	void ReqRepairDepot();
	void ReqRepairBase(int bossId);
	void ReqRepairInnerCityByFriend();
	void ReqRepairDepotByFriend();
	void ReqRepairBaseByFriend();
	void RespRepair(int kind);  // done: of PaidAction

	void ReqBaseEnergy();  // what the planet base has gathered
	void ReqBaseBossUpLevel(int bossId);
	void ReqEngineerHelp(int number);  // players of the world chat are asked to speed him up

	// ---- the buildings that stand on the city's screen now
	void addBuilds(InnerBuilding*);
	void removeBuilds(InnerBuilding*);
	InnerBuilding* getBuildsById(int id) const;  // null: it isn't there

	// ---- pirates
	void RespPirate(const MSG_RESP_PIRATE&);
	void clearPirateInfo() { pirates = {}; }
	void ReqPirateHelp(const std::string& text);
	const RobotDataInfo* getRobotInfoById(int id) const;  // null: unknown
	RESP_PIRATE pirates;

	// ---- the guide's hints
	void CheckNewGuideStep(Enum_NewStepHint);
	void CheckNewGuideStep();  // those that wait for the hub

	static std::string getRewardNameByTypeId(int type, bool nameWanted);  // of a resource, else the path of its picture

private:
	void askForHelp(int kind, const std::string& text, int tip);
	void askForRepair(int kind, int building);

	MSG_RESP_CITYINFO _city = MSG_RESP_CITYINFO();
	std::map<int, BuildingRepair> _repairs;
	std::vector<int> _risen;  // levels that the player hasn't been told of
	int _hints = 0;           // that were given
	std::map<int, InnerBuilding*> _buildings;
	std::map<int, RobotDataInfo> _robots;
};
