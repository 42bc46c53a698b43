// Looks up players' profiles, which the profile card shows, and knows the pictures that players choose as their heads.
#pragma once

#include <array>
#include <map>
#include <string>
#include <vector>

#include "app/frame/MgrActiveView.h"
#include "net/messages/ProfileRecords.h"

// A head that a player can choose.
struct PlayerHeadIcon {
	int id = 0;  // the head index, by which the server knows it
	int icon = 0;
};

struct DataPlayerInfo {
	int userId = 0;
	std::string name;
	int head = 0;
	int vip = 0;
	int force = 0;
	std::array<int, 4> groupForces{};      // of the plane groups 1 to 4
	int bestStage = 0, bestHeroStage = 0;  // section id x 10, and 1 more when passed; 0: none
	std::vector<Props> equipment;
	std::vector<MSG_REP_LOOKUSERINFO_BOSS> bosses;
	std::vector<MSG_REP_LOOKUSERINFO_GOD> gods;
	bool hasVoice = false;  // he has recorded a message

	bool isOwn() const;  // the local player's
};

class MgrPlayerInfo {
public:
	MgrPlayerInfo();

	void postFindPlayerInfo(int userId);  // the answer opens the profile card, unless the player has gone elsewhere
	void processRespFindPlayerInfo(const MSG_RESP_LOOKUSERINFO&);
	const DataPlayerInfo& getPlayerInfo() const { return _info; }  // the last one found
	void keepsGreeting() { _info.hasVoice = true; }                // the player has recorded his

	int getPlayerHeadIconID(int head);  // 0 for an unknown one
	const std::map<int, PlayerHeadIcon>& getAllPlayerIconList();

	// His place in the ranking from which he was looked up, for the card; -1: none. A ranking says it after the request.
	int shownRank = -1;

private:
	DataPlayerInfo _info;
	AskedFrom _asked;
	std::map<int, PlayerHeadIcon> _heads;  // read when they are first asked for
};
