// Unions: asks the server for all that their screen shows, hands its answers there, and knows the content of unions and
// galaxies. Of the player's own union only what his record has is kept, and of galaxies the last list.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "net/messages/UnionRecords.h"

struct GlaxyData {
	int id = 0;
	int name = 0;  // string id
	int icon = 0;
	int describe = 0;
	int coordinates = 0;   // for its distance
	int item_type = 0;     // what it yields, a resource, 1 to 5
	float production = 0;  // a second
};

struct GlaxyUpgradeData {
	int lv = 0;
	int Cost_energy = 0;  // energy of the union to leave this level
	int bonus = 0;        // more yield, per mille
	int endurance = 0;    // most durability
};

struct UnionDataInfo {
	int lv = 0;
	int exp = 0;  // to the next level
	int member = 0;
	std::string tech;      // in force: entries joined by "|", their fields by ","
	std::string inactive;  // the one that this level will bring
	int Starfields = 0;    // galaxies that it may hold
};

class MgrUnion {
public:
	bool init();
	void forget();  // of another player

	// ---- requests. What only shows something may be asked again at once; a double touch does all else once.
	void ReqUnionList(MSG_REQ_ALLYRANK::Kind, int value);
	void ReqUnionDetailInfo(int unionId);
	void ReqUnionMemberList(int unionId, int page);
	void ReqJoinUnionPageList(int page);
	void ReqUnionNews(int page);
	void ReqGlaxyList(int kind, int page);
	void ReqCreateUnion();
	void ReqUnionDel();
	void ReqUnionChangeName(MSG_REQ_ALLY_CHANGENAME::Kind, const std::string& text);
	void ReqMyUnionSetting(int settings);
	void ReqUnionMemberOperator(int actor, int target, MSG_REQ_ALLYMEMBER_OPER::Operation, int unionId);
	void ReqUnionOperator(int actor, int ownUnion, int targetUnion, MSG_REQ_ALLYUNION_OPER::Operation);
	void ReqUnionDonate(int resource, int option, int extra);
	void ReqGlaxyOperator(MSG_REQ_KINGDOM_OPER::Operation, int galaxyId);
	void ReqGlaxyMarkTarget(int galaxyId);

	// ---- content; null when missing
	const GlaxyData* getDataByGlaxyId(int id) const;
	const GlaxyUpgradeData* getGlaxyUpgradeByLevel(int level) const;
	const UnionDataInfo* getUnionTechDataByLevel(int level) const;
	int lastLevel() const;  // of unions; 0: there are none

	const KingdomRank* getGlaxyCachMsgData(int index) const;  // in the last list; gone with the next one

	// ---- texts
	// Appends the pieces between separators, up to the first empty one.
	static void getFormatTechInfo(const std::string& separator, const std::string& text,
	                              std::vector<std::string>& pieces);
	static void popNotes(int code);  // tells what went wrong

	// ---- who the player is in his union
	static bool isLeader();
	static bool mayManage();  // members and requests: the leader and his deputies
	// The union that he is in now, as the server says it; below 1: none. An open screen shows what that changes.
	static void belong(int unionId);
	static void leave();  // forgets the union that he has left

private:
	void respGlaxyList(const MSG_RESP_KINGDOMRANK&);

	std::map<int, GlaxyData> _galaxies;
	std::map<int, GlaxyUpgradeData> _galaxyLevels;
	std::map<int, UnionDataInfo> _levels;
	std::vector<KingdomRank> _lastGalaxies;
};
