#include "events/tasks/LayerTask.h"

#include <algorithm>
#include <iterator>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/widgets/showBadge.h"
#include "app/widgets/slideRows.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "events/tasks/ItemDailyTask.h"
#include "events/tasks/MgrTask.h"
#include "hub/LayerGuiMain.h"
#include "java/Channel.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

constexpr struct {
	const char* button;
	MgrTask::List list;
	const char* hint;
	int hintNumber;  // which of the player's it shows
} tabs[] = {{"Button_Daily", MgrTask::daily, "Image_Hint1", 1},
            {"Button_Achievement", MgrTask::achievements, "Image_Hint2", 2},
            {"Button_Activity", MgrTask::event, "Image_Hint3", 3},
            {"Button_Task", MgrTask::main, "Image_Hint4", 5}};

enum Room { roomForAll, full, roomForSome };

// Action points are the only reward that may not fit.
Room roomFor(const std::string& reward) {
	constexpr int actionPoints = 3;
	const DataResources& has = g->_dataPlayer->getDataResource();
	for (const TaskReward& piece : MgrTask::splitTaskReward(reward)) {
		if (piece.kind != actionPoints) continue;
		if (has.action >= has.getMaxAction()) return full;
		if (has.action + piece.count > has.getMaxAction()) return roomForSome;
	}
	return roomForAll;
}

}  // namespace

void LayerTask::onEnter() {
	constexpr int newEveryDay = 7001;
	LayerBase::onEnter();
	_root = addLayout("UI_Task.json", 1000);
	_root->pos = {0, -93};  // below the hub's banner
	_rows = &_root->ui<List>("Panel_BottomFrame>PageView_Backpack>Panel_Backpack>ListView_Backpack");
	_root->ui<TextBox>("Label_Zero").set(text(newEveryDay));
	auto& buttons = _root->ui<Layout>("Panel_BottomFrame>Panel_Button");
	for (const auto& tab : tabs) {
		auto& button = buttons.ui<Button>(tab.button);
		button.onClick([this, list = tab.list] { onTouchTabButtonHandler(list); });
		_tabs.addToggleButton(&button);
	}
	buttons.ui<Button>("Button_Close").onClick([this] { onButtonClose(); });
	updateTabState(MgrTask::daily);
	_details.init(*_root);
	_invite.init(*_root);
	updateTaskHintNum();
}

void LayerTask::onExit() {
	LayerBase::onExit();
	g->_mgrTask->clearDataTaskVec();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->CallNewGuideStep();
}

void LayerTask::onReturn() {
	if (_list != MgrTask::none) ask(_list);
}

// ---- tabs

void LayerTask::onTouchTabButtonHandler(int list) {
	if (list != _list) ask(list);
	updateTabState(list);
}

void LayerTask::ask(int list) {
	_list = list;
	if (list == MgrTask::achievements)
		g->_mgrTask->postAchievementRequest();
	else
		g->_mgrTask->postTaskRequest(list);
}

void LayerTask::updateTabState(int list) {
	if (list == MgrTask::vitality) list = MgrTask::event;
	for (const auto& tab : tabs)
		if (tab.list == list) _tabs.setSelect(&_root->ui<Button>(tab.button));
	_root->ui<TextBox>("Label_Zero").visible = list == MgrTask::daily;
}

void LayerTask::updateTaskHintNum() {
	for (const auto& tab : tabs) showBadge(_root->ui<Image>(tab.hint), g->_dataPlayer->notifyHints[tab.hintNumber]);
}

void LayerTask::updateTaskGetReward(int list) {
	ask(list);
	updateTaskHintNum();
}

void LayerTask::updateAchievementGetReward() { ask(MgrTask::achievements); }

void LayerTask::refreshAfter(int& task) {
	if (task < 1) return;
	task = 0;
	refresh();
}

// ---- the list

void LayerTask::fillTaskList(int list) {
	_list = list;
	_rows->clear();
	for (const DataTaskInfo& task : g->_mgrTask->getDataTask()) addRow(task);
	updateTaskHintNum();
	updateTabState(list);
	slideIn(*_rows, 0.05f);
}

void LayerTask::addRow(const DataTaskInfo& task) {
	const InfoTaskMission mission = MgrTask::findInfoTaskMissionByTaskID(task.id);
	auto& templates = _root->ui<Layout>("Panel_Templates");
	auto* row = templates.ui<Layout>("Panel_Information").clone<Layout>();
	fillDataTaskItem(*row, templates, task, mission, _list == MgrTask::achievements);
	row->ui<Widget>("Panel_Value").onClick([this, id = task.id] { _details.fillTaskInfo(id); });
	row->ui<Button>("Button_Draw").onClick([list = _list, id = task.id] { onTouchFetchTaskButton(list, id); });
	row->ui<Button>("Button_Go").onClick([this, mission] { onTouchForwardTaskButton(mission); });
	_rows->insert(row);
}

// Nobody waits for the last rows: the screen goes before.
void LayerTask::onButtonClose() {
	constexpr int seen = 7;
	addShield(10000);
	g->_mgrTask->clearDataTaskVec();
	after(slideOutFromBelow(*_rows, seen), [] { closeScreen(ID); });
}

// ---- what a row leads to

void LayerTask::onTouchFetchTaskButton(int list, int taskId) {
	constexpr int noRoom = 12005, littleRoom = 12006;
	if (list == MgrTask::achievements) return g->_mgrTask->postFetchAchievementReward(taskId);
	switch (roomFor(MgrTask::findInfoTaskMissionByTaskID(taskId).reward)) {
		case roomForAll: return g->_mgrTask->postFetchTaskReward(taskId);
		case full: return LayerTip::OpenDialog(noRoom);
		case roomForSome:
			return LayerTip::OpenConfirmDialog(
			    text(littleRoom), [taskId] { g->_mgrTask->postFetchTaskReward(taskId); }, {}, false);
	}
}

void LayerTask::onTouchForwardTaskButton(const InfoTaskMission& mission) {
	constexpr int pageToLike = 9019;
	switch (mission.type) {
		case TaskRate:
			_rating = mission.id;
			openPlatformURL(g->_mgrLogin->account.getStringData("MessageUrl"));
			return MgrTask::postMarkGameStar();
		case TaskInvite: _invitation = mission.id; return _invite.onShow();
		case TaskLike:
			_rating = mission.id;
			if (const InfoConst* page = g->_mgrConst->findById(pageToLike)) openPlatformURL(page->v_text);
			return MgrTask::postLike();
		default: return;
	}
}
