#include "events/MgrTask.h"

#include "app/Global.h"
#include "app/dialogs/LayerNotifyUI.h"
#include "content/readTable.h"
#include "hub/NewGuideManager.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/TaskRecords.h"
#include "player/DataPlayer.h"

namespace {

void announced(const MSG_RESP_NOTIFYMAINTASK& message) { g->_mgrTask->processTaskNotifyInMainUI(message); }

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
	g->_mgrMsgProcess->handle(announced);
	return true;
}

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
