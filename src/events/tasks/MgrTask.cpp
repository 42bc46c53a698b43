#include "events/tasks/MgrTask.h"

#include <algorithm>
#include <cstdlib>
#include <tuple>
#include <utility>

#include "app/Global.h"
#include "app/dialogs/LayerNotifyUI.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "content/DB_BaseItem.h"
#include "content/readTable.h"
#include "events/tasks/LayerActiveReward.h"
#include "events/tasks/LayerTask.h"
#include "hub/LayerGuiMain.h"
#include "hub/guide/NewGuideManager.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "net/messages/PlayerEvent.h"
#include "player/DataPlayer.h"

namespace {

void invited(const MSG_RESP_INVITE_US& answer) {
	auto* tasks = findScreen<LayerTask>();
	if (tasks && answer.result == MSG_RESP_INVITE_US::accepted) tasks->refreshTaskListByInviteFriendReq();
	LayerTip::OpenDialog(static_cast<int>(answer.result));
}

// It comes with a login, also with a later one of the same run.
void signedIn(const MSG_RESP_CLAIM_CHECKIN_REWARD& message) {
	g->_dataPlayer->signInDay = message.day;
	if (message.day >= 1) NewGuideManager::unsetLoginDoing(LoginPopUpsShown);
}

// Claimed ones first, then those that can be claimed, then those under way; within them the highest ids.
bool struct_cmp_by_task_type(const DataTaskInfo& a, const DataTaskInfo& b) {
	return std::tie(a.status, a.id) > std::tie(b.status, b.id);
}

// What an answer gave where the content only says "any equipment".
template <class Answer>
std::vector<rewardObj> assemblyRandomEquip(const Answer& answer) {
	std::vector<rewardObj> rewards;
	for (const Props& item : arrived(answer, answer.rewards, answer.count))
		rewards.push_back(rewardObj::of(item.resType, static_cast<int>(item.typeId), item.count));
	return rewards;
}

}  // namespace

InfoTaskMission MgrTask::findInfoTaskMissionByTaskID(int id) {
	InfoTaskMission task;
	const std::string sql =
	    "SELECT `id`,`type`,`v_int1`,`v_int2`,`v_int3`,`v_string1`,`vip`,`card`,`icon`,`name`,`dis`,`reward`,"
	    "`time_start`,`time_end`,`daily`,`register_time`,`time_dis`,`star` FROM `mission` WHERE `id`='" +
	    std::to_string(id) + "'";
	readTable("DBReaderMissionSection", sql, [&task](int id, IdbEnumerator& row) {
		if (task.id) return;
		task.id = id;
		readColumns(row, 1, task.type, task.v_int1, task.v_int2, task.v_int3, task.v_string1, task.vip, task.card,
		            task.icon, task.name, task.dis, task.reward, task.time_start, task.time_end, task.daily,
		            task.register_time, task.time_dis, task.star);
	});
	return task;
}

bool MgrTask::init() {
	MgrMsgProcess& server = *g->_mgrMsgProcess;
	server.handle<MSG_RESP_TASK>([](const auto& part) {
		g->_mgrTask->processRespTask(part);
		MgrMsgProcess::tellGuide(part);
	});
	server.handle<MSG_RESP_ACHIEVELIST>([](const auto& part) { g->_mgrTask->processRespAchieveList(part); });
	server.handle<MSG_RESP_NOTIFYMAINTASK>([](const auto& news) { g->_mgrTask->processTaskNotifyInMainUI(news); });
	server.handle<MSG_RESP_GET_TASKREWARD>([](const auto& answer) {
		proceeRespTaskReward(answer);
		MgrMsgProcess::tellGuide(answer);
	});
	server.handle(processRespAchieveReard);
	server.handle(invited);
	server.handle(signedIn);
	return true;
}

std::vector<TaskReward> MgrTask::splitTaskReward(const std::string& text) {
	std::vector<TaskReward> rewards;
	for (const std::string& piece : DB_BaseItem::split(text, "|")) {
		if (piece.empty()) continue;
		std::vector<std::string> numbers = DB_BaseItem::split(piece, ",");
		numbers.resize(3);
		const auto number = [&](int i) { return std::atoi(numbers[i].c_str()); };
		rewards.push_back({number(0), number(1), number(2)});
	}
	return rewards;
}

// ---- requests

void MgrTask::postTaskRequest(int list) {
	eng::log("MgrTask::postTaskRequest=============");
	g->_mgrNetMsg->sendAlways(MSG_REQ_TASK(list));
	listAsked();
}

void MgrTask::postAchievementRequest() {
	g->_mgrNetMsg->sendAlways(MSG_REQ_ACHIEVELIST());
	listAsked();
}

void MgrTask::listAsked() {
	clearDataTaskVec();
	_screenAsked = findScreen<LayerTask>();
}

// The next reward may follow as soon as this one has come.
void MgrTask::postFetchTaskReward(int taskId) {
	g->_mgrNetMsg->sendAlways(MSG_REQ_GET_TASKREWARD(taskId));
	LayerBusy::await(MSG_RESP_GET_TASKREWARD::ID);
}

void MgrTask::postFetchAchievementReward(int id) {
	g->_mgrNetMsg->sendAlways(MSG_REQ_REWARDACHIEVE(id));
	LayerBusy::await(MSG_RESP_REWARDACHIEVE::ID);
}

void MgrTask::postMarkGameStar() { g->_mgrNetMsg->sendMsg(PlayerEvent(PlayerEvent::rated)); }
void MgrTask::postLike() { g->_mgrNetMsg->sendMsg(PlayerEvent(PlayerEvent::liked)); }
void MgrTask::postInviteFriendRequest(std::int64_t code) { g->_mgrNetMsg->sendMsg(MSG_REQ_INVITE_US(code)); }

// ---- the list

void MgrTask::clearDataTaskVec() {
	_tasks.clear();
	_list = none;
	_complete = false;
}

template <class Part>
void MgrTask::take(const Part& part, int list) {
	const auto* screen = findScreen<LayerTask>();
	if (screen && !screen->expects(list)) return;  // late: the player has gone on to another one
	if (_complete) clearDataTaskVec();             // nobody has asked for this one
	for (const TaskRecord& task : arrived(part, part.tasks, part.count))
		_tasks.push_back({task.id, task.progress, task.status, list == achievements});
	if (!part.last) return;
	_complete = true;
	_list = list;
	processMsg(list);
}

void MgrTask::processRespTask(const MSG_RESP_TASK& part) { take(part, part.list); }
void MgrTask::processRespAchieveList(const MSG_RESP_ACHIEVELIST& part) { take(part, achievements); }

void MgrTask::processMsg(int list) {
	std::ranges::sort(_tasks, struct_cmp_by_task_type);
	const bool screenAsked = std::exchange(_screenAsked, false);
	auto* screen = findScreen<LayerTask>();
	const auto* hub = findScreen<LayerGuiMain>();
	if (!screen && (screenAsked || !hub || !hub->stillWaits())) return;  // who asked has gone elsewhere meanwhile
	if (!screen) screen = openScreen<LayerTask>();
	if (screen) screen->fillTaskList(list);
}

// ---- rewards

void MgrTask::proceeRespTaskReward(const MSG_RESP_GET_TASKREWARD& answer) {
	if (answer.result != 0) return refused(answer.result);
	if (answer.list != vitality) return popRewardLayer(answer.id, assemblyRandomEquip(answer));
	if (auto* screen = findScreen<LayerActiveReward>()) screen->onRespGetActiveReward(answer.id);
}

void MgrTask::processRespAchieveReard(const MSG_RESP_REWARDACHIEVE& answer) {
	answer.result == 0 ? popRewardLayer(answer.id, assemblyRandomEquip(answer)) : refused(answer.result);
}

// Perhaps the day has ended since the list came.
void MgrTask::refused(std::uint32_t result) {
	constexpr std::uint32_t backpackFull = 3007;
	if (result == backpackFull) return LayerTip::OpenConfirmExtendPack();
	LayerTip::OpenDialog(static_cast<int>(result));
	if (auto* screen = findScreen<LayerTask>()) screen->refresh();
	if (auto* screen = findScreen<LayerActiveReward>()) screen->RequestActiveReward();
}

void MgrTask::popRewardLayer(int taskId, const std::vector<rewardObj>& anyEquipment) {
	std::vector<rewardObj> rewards;
	for (const TaskReward& reward : splitTaskReward(findInfoTaskMissionByTaskID(taskId).reward)) {
		if (reward.isAnyEquipment())
			rewards.insert(rewards.end(), anyEquipment.begin(), anyEquipment.end());
		else
			rewards.push_back({reward.isResource() ? reward.kind : reward.isItem() ? reward.id : 0, reward.count});
	}
	if (rewards.empty()) return eng::log("Task Reward List is empty");
	LayerTip::OpenRewardConfirmBox(rewards, "", true);
}

// ---- finished tasks

void MgrTask::processTaskNotifyInMainUI(const MSG_RESP_NOTIFYMAINTASK& message) {
	for (const std::int32_t id : arrived(message, message.ids, message.count)) _finished.push_back(id);
	refreshTaskStack();
}

void MgrTask::refreshTaskStack() {
	if (_finished.empty()) return closeScreen(TypeLayerNotifyUI);
	popNotifyUI();
}

void MgrTask::popNotifyUI() {
	if (NewGuideManager::getNewGuideState() == GuideShowing || g->_dataPlayer->getSceneKind() == InFight)
		return closeScreen(TypeLayerNotifyUI);
	if (_finished.empty()) return;
	auto* toast = openScreen<LayerNotifyUI>();
	if (!toast) return;
	toast->visible = true;
	toast->fillTaskInfo(_finished.back());
	toast->onShow();
}

void MgrTask::popNotifyUIStack() {
	if (!_finished.empty()) _finished.pop_back();
}
