// The player's friends. So far it only has its place.
#pragma once

#include <vector>

struct DataStageFriendInfo {};  // how far a friend has come

class MgrFriends {
public:
	const std::vector<DataStageFriendInfo>* getStageFriendInfo(int /*section*/) const { return nullptr; }  // null: none
};
