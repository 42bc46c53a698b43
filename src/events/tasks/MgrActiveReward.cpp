#include "events/tasks/MgrActiveReward.h"

#include <iterator>

#include "app/Global.h"
#include "content/readTable.h"
#include "events/tasks/LayerActiveReward.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"

bool MgrActiveReward::init() {
	g->_mgrMsgProcess->handle<MSG_RESP_ACTIVEREWARD>([](const auto& answer) {
		g->_mgrActiveReward->take(answer);
		if (!answer.last) g->_mgrMsgProcess->await(MSG_RESP_ACTIVEREWARD::ID);
		auto* screen = findScreen<LayerActiveReward>();
		if (screen && answer.last) screen->onRespActiveReward();
	});
	readTable("SELECT `id`,`explain`,`type`,`v_int1`,`v_int2`,`v_int3`,`name` FROM `mission`",
	          [this](int id, IdbEnumerator& columns) {
		          ActiveTaskData& row = _taskTable[id] = {};
		          row.id = id;
		          readColumns(columns, 1, row.explain, row.type, row.v_int1, row.v_int2, row.v_int3, row.name);
	          });
	readTable("SELECT `id`,`explain`,`score`,`reward` FROM `vitality`", [this](int id, IdbEnumerator& columns) {
		ActiveProgressData& row = _stepTable[id] = {};
		row.id = id;
		readColumns(columns, 1, row.explain, row.score, row.reward);
	});
	return true;
}

ActiveTaskData MgrActiveReward::getActiveTaskDataById(int id) const {
	const ActiveTaskData* row = findRow(_taskTable, id);
	return row ? *row : ActiveTaskData{};
}

ActiveProgressData MgrActiveReward::getActiveProgressDataById(int id) const {
	const ActiveProgressData* row = findRow(_stepTable, id);
	return row ? *row : ActiveProgressData{};
}

void MgrActiveReward::forget() {
	_complete = false;
	_steps.clear();
	_tasks.clear();
}

// Each message of an answer brings more tasks, and the same steps again.
void MgrActiveReward::take(const MSG_RESP_ACTIVEREWARD& answer) {
	if (_complete) forget();
	_complete = answer.last;
	if (_steps.empty())
		for (const Temp_ActiveReward& step : arrived(answer, answer.steps, std::ssize(answer.steps)))
			_steps.push_back(step);
	constexpr int mostTimes = 10'000;
	for (Temp_ActiveReward task : arrived(answer, answer.tasks, answer.count)) {
		task.value = bounded(task.value, mostTimes);
		_tasks.push_back(task);
	}
}

int MgrActiveReward::getVitality() const {
	int points = 0;
	for (const Temp_ActiveReward& task : _tasks) points += task.value * getActiveTaskDataById(task.id).v_int3;
	return points;
}

void MgrActiveReward::updateTopRewardItem(int id, int status) {
	for (Temp_ActiveReward& step : _steps) {
		if (step.id != id) continue;
		step.value = status;
		return;
	}
}
