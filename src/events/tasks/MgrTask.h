// Tasks and achievements:
//   postTaskRequest > the list comes in parts > the last one opens or fills the task screen
//   postFetchTaskReward > the reward box; confirming it asks for the list again
// Tasks that were finished meanwhile are told in the hub, one after the other and the newest first.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "net/messages/TaskRecords.h"
#include "player/rewardObj.h"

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

struct DataTaskInfo {
	int id = 0;
	int progress = 0;
	int status = 0;  // as in TaskRecord
	bool achievement = false;
};

// One reward of a task: a resource (1 to 5, 30 to 32), an item type (6 to 13, 15, 16) or any equipment (14).
struct TaskReward {
	int kind = 0;
	int id = 0;  // of a resource its icon
	int count = 0;

	bool isResource() const { return (kind >= 1 && kind <= 5) || (kind >= 30 && kind <= 32); }
	bool isItem() const { return (kind >= 6 && kind <= 13) || kind == 15 || kind == 16; }
	bool isAnyEquipment() const { return kind == 14; }
};

class MgrTask {
public:
	enum List { none = -1, main = 1, event, daily, vitality, achievements };

	bool init();
	void forget() { *this = {}; }                                // all of the old player, when another account plays
	static InfoTaskMission findInfoTaskMissionByTaskID(int id);  // an empty one when missing
	static std::vector<TaskReward> splitTaskReward(const std::string&);

	// ---- requests
	void postTaskRequest(int list);
	void switchTaskType(int list) { postTaskRequest(list); }
	void postAchievementRequest();
	void postFetchTaskReward(int taskId);  // or that of a vitality step
	void postFetchAchievementReward(int id);
	static void postMarkGameStar();
	static void postLike();
	static void postInviteFriendRequest(std::int64_t code);

	// ---- the list that came last
	const std::vector<DataTaskInfo>& getDataTask() const { return _tasks; }
	int getCurTaskType() const { return _list; }
	void clearDataTaskVec();

	// ---- finished tasks that are still to be shown. In a fight, and while the new player's guide runs, they wait.
	void processTaskNotifyInMainUI(const MSG_RESP_NOTIFYMAINTASK&);
	void refreshTaskStack();  // shows the newest; after the last one the toast closes
	void popNotifyUI();
	void popNotifyUIStack();  // the newest has been shown

	// ---- as the server says
	void processRespTask(const MSG_RESP_TASK&);
	void processRespAchieveList(const MSG_RESP_ACHIEVELIST&);
	static void proceeRespTaskReward(const MSG_RESP_GET_TASKREWARD&);
	static void processRespAchieveReard(const MSG_RESP_REWARDACHIEVE&);

private:
	template <class Part>
	void take(const Part&, int list);
	void processMsg(int list);
	void listAsked();
	// What the content says that the task pays. The server only knows what "any equipment" was.
	static void popRewardLayer(int taskId, const std::vector<rewardObj>& anyEquipment);
	static void refused(std::uint32_t result);  // a reward

	std::vector<DataTaskInfo> _tasks;
	int _list = none;
	bool _complete = false;     // its last part has come
	bool _screenAsked = false;  // for the list that comes next
	std::vector<int> _finished;
};
