// The panel of the task screen that tells more about one task, with its rewards.
#pragma once

#include "engine/Engine.h"

struct TaskReward;

class LayerTaskInfo {
public:
	void init(Layout& root);
	void fillTaskInfo(int taskId);  // and shows it

private:
	void fillTaskReward(const std::string&, int frame);
	Layout* iconOf(const TaskReward&, int frame) const;  // null: there is none

	Layout *_root = nullptr, *_panel = nullptr;
};
