// The toast that comes in at the top, stays for a moment and goes: a finished task, a reward that was reached, or what a
// skill does in a fight. Touches go through it.
#pragma once

#include <string>

#include "app/frame/LayerBase.h"

struct InfoTaskMission;

class LayerNotifyUI : public ScreenOf<LayerNotifyUI, TypeLayerNotifyUI> {
public:
	void onEnter() override;
	void onExit() override;

	// Shows free texts, of which one may be empty. The icon's frame: 0 and 3 purple, 1 green, 2 blue, 4 orange.
	void onShow(int icon, const std::string& name, const std::string& value, int frame);

	// For the queue of MgrTask: fills in its newest task, then shows it. The end of the show asks for the next one.
	void fillTaskInfo(int taskId);
	void onShow();

private:
	void fill(const std::string& name, const std::string& value);  // and takes off what was shown before
	void fillTaskIcon(int frame, int icon);
	void fillTaskVipIcon(const InfoTaskMission&);
	void fillTaskStar(const InfoTaskMission&);
	void seen();  // what it shows doesn't come again
	void finish();

	Layout *_root = nullptr, *_toast = nullptr;
	Vec2 _valuePlace;      // of the second line, below a name
	bool _queued = false;  // shows a task of the queue
};
