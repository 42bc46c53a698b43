// What the game knows of the player's friends, of those who want to be some or could be, and of how far his friends have
// come in the campaign. The friends screen asks for the lists, and shows what has come.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "net/messages/FriendRecords.h"
#include "net/messages/Props.h"

struct DataFriendItem {
	int id = 0;  // his player id
	std::string name, unionName;
	int head = 0;  // by which MgrPlayerInfo knows the picture
	int vip = 0;
	int force = 0;
	int look = 0;                // of his plane
	int lastLogin = 0;           // days ago
	bool given = false;          // he has got the player's action points today
	StrangerRow::State state{};  // of a stranger's request
};

struct DataStageFriendInfo {
	int id = 0;
	int vip = 0;
	int head = 0;
	std::string name;
	int chapter = 0, heroChapter = 0;  // section ids; -1: none yet
};

class LayerFriendPlaneAvatar;

class MgrFriends {
public:
	using List = std::vector<DataFriendItem>;
	using StageFriends = std::vector<DataStageFriendInfo>;

	MgrFriends();
	void forget();  // another player has logged in

	// ---- the friends, those who have asked, and those whom he could ask
	const List& getFriends() const { return _friendList; }
	const List& getTempFriends() const { return _friendTempList; }
	const List& getRecFriends() const { return _friendRecList; }
	void cleanFriendList() { _friendList.clear(); }
	void cleanTempFrieldList() { _friendTempList.clear(); }
	void cleanFriendRecList() { _friendRecList.clear(); }

	void addFriend(const DataFriendItem&);  // unless he is there
	void addTempFriend(const DataFriendItem&);
	void addRecFriend(const DataFriendItem& one) { _friendRecList.push_back(one); }
	bool isContain(long long id, bool temp) const;         // temp: among those who have asked
	DataFriendItem getTempFriendByFriendId(int id) const;  // an empty one when he isn't there
	// False: he wasn't there.
	bool removeFriendByFriendID(int id);
	bool removeTempFriendByFriedID(int id);
	bool removeRecFriendByFriendID(int id);
	bool setFriendActionById(int id);  // he has got the player's action points
	void sortByAttackFriendRecList();  // the strongest first

	// As the server has counted them.
	int friendCount = 0, friendPlaces = 0, requestCount = 0;
	void placesBought();

	// ---- how far they have come
	void cleanStageFriendInfo();
	// Takes the highest stages as the server tells them, and makes chapters of them.
	void addStageFriendInfo(DataStageFriendInfo);
	const StageFriends* getStageFriendInfo(int chapter) const;      // null when nobody stands there
	const StageFriends* getHeroStageFriendInfo(int chapter) const;  // likewise
	const StageFriends& friendsAt(int sectionId) const;             // of either kind, or nobody

	// The plane that these parts make; null when they lack a fighter or a wingman.
	static LayerFriendPlaneAvatar* getFriendPlaneAvatar(const std::vector<Props>&);

private:
	void stagesCame(const MSG_RESP_GETSTAGEFRIENDINFO&);

	List _friendList, _friendTempList, _friendRecList;
	std::map<int, StageFriends> _stageFriendInfoMap, _heroStageFriendInfoMap;  // by chapter
	bool _sIsFirst = true;  // the next part of the stages begins a new list
};
