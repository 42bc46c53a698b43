// The player's friends. So far only how far they have come in the campaign.
#pragma once

#include <map>
#include <string>
#include <vector>

struct MSG_RESP_GETSTAGEFRIENDINFO;

struct DataStageFriendInfo {
	int id = 0;
	int vip = 0;
	int head = 0;  // by which MgrPlayerInfo knows the picture
	std::string name;
};

class MgrFriends {
public:
	MgrFriends();

	// The friends whose highest stage this is, of the campaign or of the hero stages.
	const std::vector<DataStageFriendInfo>& friendsAt(int sectionId) const;
	void addStageFriendInfo(const MSG_RESP_GETSTAGEFRIENDINFO&);

private:
	std::map<int, std::vector<DataStageFriendInfo>> _atStage;  // by section id
	bool _listEnds = true;                                     // the next page begins a new one
};
