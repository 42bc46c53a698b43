// Tasks and achievements, a list for each of four tabs. MgrTask opens the screen when a list has come and fills it with
// each further one. Rows can be claimed; some lead out of the game, which finishes them.
#pragma once

#include "app/frame/LayerBase.h"
#include "app/utils/ToggleButtonGroupUtils.h"
#include "events/tasks/LayerTaskInfo.h"
#include "events/tasks/LayerTaskInviteFriend.h"

struct DataTaskInfo;
struct InfoTaskMission;

class LayerTask : public ScreenOf<LayerTask, TypeLayerTask> {
public:
	void onEnter() override;
	void onExit() override;
	void onReturn() override;

	bool expects(int list) const { return _list < 0 || _list == list; }
	void fillTaskList(int list);  // what MgrTask has
	void updateTaskHintNum();     // how much can be claimed behind each tab

	// After a claim: asks for the same list again.
	void refresh() { updateTaskGetReward(_list); }
	void updateTaskGetReward(int list);
	void updateAchievementGetReward();

	// The player has rated or liked the game, or invited somebody: the server now counts that task as finished.
	void refreshTaskListByMarkStarReq() { refreshAfter(_rating); }
	void refreshTaskListByInviteFriendReq() { refreshAfter(_invitation); }

private:
	void onTouchTabButtonHandler(int list);
	void updateTabState(int list);
	void ask(int list);
	void addRow(const DataTaskInfo&);
	void onButtonClose();
	static void onTouchFetchTaskButton(int list, int taskId);
	void onTouchForwardTaskButton(const InfoTaskMission&);
	void refreshAfter(int& task);

	Layout* _root = nullptr;
	List* _rows = nullptr;
	ToggleButtonGroupUtils _tabs;
	LayerTaskInfo _details;
	LayerTaskInviteFriend _invite;
	int _list = -1;                    // that is shown, or asked for
	int _rating = 0, _invitation = 0;  // tasks that wait for an answer; 0: none
};
