// The day's vitality: what is worth how many points, which steps they reach, and how far the player has come. The
// vitality screen asks for it and shows it.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "net/messages/TaskRecords.h"

struct ActiveTaskData {
	int id = 0;
	std::string explain;
	int type = 0;
	int v_int1 = 0, v_int2 = 0,
	    v_int3 = 0;  // the second is the progress to reach, the third what each step of it is worth
	int name = 0;    // string id
};

struct ActiveProgressData {
	int id = 0;
	int score = 0;
	std::string explain;
	std::string reward;  // "kind,id,count", each followed by "|"
};

class MgrActiveReward {
public:
	bool init();
	ActiveTaskData getActiveTaskDataById(int id) const;  // an empty one when missing
	ActiveProgressData getActiveProgressDataById(int id) const;

	void forget();  // before the server is asked again
	int getVitality() const;
	const std::vector<Temp_ActiveReward>& getSteps() const { return _steps; }
	const std::vector<Temp_ActiveReward>& getTasks() const { return _tasks; }
	void updateTopRewardItem(int step, int status);

private:
	void take(const MSG_RESP_ACTIVEREWARD&);

	std::map<int, ActiveTaskData> _taskTable;
	std::map<int, ActiveProgressData> _stepTable;
	std::vector<Temp_ActiveReward> _steps, _tasks;
	bool _complete = false;  // the last message of an answer has come; another answer begins anew
};
