// The player's name and what they can spend. Screens read the amounts, and answers of the server write them.
#pragma once

#include <string>

struct MSG_RESP_LOGIN_USERINFO;
struct MSG_RESP_REFRESHPLAYER;

inline constexpr int MAX_ACTION = 100;
inline constexpr int MAX_HONOR = 10000000;

class DataResources {
public:
	void init(const MSG_RESP_LOGIN_USERINFO&);
	void refresh(const MSG_RESP_REFRESHPLAYER&);

	int getMaxAction() const;
	int getGetAction() const;  // action points that friends can still give today
	int getAssGold() const { return assGold; }
	int getMaxAssGold() const;   // a day
	int changeHonor(int delta);  // the new honour, between 0 and MAX_HONOR
	void setName(const std::string& newName) { name = newName; }

	std::string name;
	int action = 0;      // points, spent on entering stages
	int actionTime = 0;  // of the next point, shown as a countdown
	int actionGot = 0;   // points from friends today
	int assGold = 0;     // gold for assisting others today
	int gold = 0;
	int diamond = 0;
	int honor = 0;
	int energy = 0;
};
