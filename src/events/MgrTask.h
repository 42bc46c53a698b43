// Tells the player in the hub which tasks are finished, one after the other and the newest first. The lists of tasks
// and their rewards are still to come.
#pragma once

#include <string>
#include <vector>

struct MSG_RESP_NOTIFYMAINTASK;

// A task, vitality task or achievement, as the content has it.
struct InfoTaskMission {
	int id = 0;
	int type = 0;
	int v_int1 = 0, v_int2 = 0, v_int3 = 0;  // the second is the progress to reach
	std::string v_string1;
	int vip = 0;  // level that it needs; 0: none
	int card = 0;
	int icon = 0;
	int name = 0, dis = 0;  // string ids
	std::string reward;     // "kind,id,count", each followed by "|"
	int time_start = 0, time_end = 0;
	int daily = 0;
	int register_time = 0;
	int time_dis = 0;  // string id
	int star = 0;      // the icon's frame: 0 white, 1 green, 2 blue, 3 purple, 4 orange
};

class MgrTask {
public:
	enum List { none = -1, main = 1, event, daily, vitality, achievements };

	bool init();
	int getCurTaskType() const { return none; }                  // the list that is shown
	void postTaskRequest(int /*list*/) {}                        // will show it
	static InfoTaskMission findInfoTaskMissionByTaskID(int id);  // an empty one when missing

	// ---- finished tasks that are still to be shown. In a fight, and while the new player's guide runs, they wait.
	void processTaskNotifyInMainUI(const MSG_RESP_NOTIFYMAINTASK&);
	void refreshTaskStack();  // shows the newest; after the last one the toast closes
	void popNotifyUI();
	void popNotifyUIStack();  // the newest has been shown

private:
	std::vector<int> _finished;
};
