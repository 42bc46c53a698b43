#include "app/dialogs/LayerNotifyUI.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "app/Global.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "events/tasks/MgrTask.h"
#include "hangar/itemIcon.h"

namespace {

constexpr int taskFinished = 18033, purple = 3;
constexpr float raisedWithoutName = 15;
constexpr int overFight = 120;  // enemies come from behind it: only fights tell something without a name
constexpr char nameLine[] = "Label_TaskName", valueLine[] = "Label_TaskValue";
constexpr const char* starSlots[] = {"Image_Star1", "Image_Star2", "Image_Star3"};

// The last two digits of an achievement's id.
int starsOf(int taskId) { return taskId >= 50000 && taskId <= 59999 ? taskId % 100 : 0; }

Widget* putCopy(const Widget& original, Node& into) {
	Widget* copy = original.clone();
	copy->anchor = copy->pos = {0, 0};
	into.add(copy);
	return copy;
}

}  // namespace

void LayerNotifyUI::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Tip_2.json");
	_toast = &_root->ui<Layout>("Panel_Tip2");
	_valuePlace = _toast->ui<TextBox>(valueLine).pos;
}

void LayerNotifyUI::onExit() {
	seen();
	LayerBase::onExit();
}

void LayerNotifyUI::onShow(int icon, const std::string& name, const std::string& value, int frame) {
	fill(name, value);
	fillTaskIcon(frame ? frame : purple, icon);
	_queued = false;
	onShow();
}

void LayerNotifyUI::fillTaskInfo(int taskId) {
	const InfoTaskMission task = g->_mgrTask->findInfoTaskMissionByTaskID(taskId);
	fill(text(task.name), text(taskFinished));
	fillTaskIcon(task.star, task.icon);
	fillTaskVipIcon(task);
	fillTaskStar(task);
	_queued = true;
}

void LayerNotifyUI::onShow() {
	_root->play("Tip2_Show", [this] { finish(); });
}

void LayerNotifyUI::fill(const std::string& name, const std::string& value) {
	_toast->ui<TextBox>(nameLine).set(name);
	auto& line = _toast->ui<TextBox>(valueLine);
	line.set(value);
	line.pos = _valuePlace;
	if (name.empty()) line.pos.y += raisedWithoutName;
	_toast->ui<Layout>("Panel_Ground").opacity = name.empty() ? overFight : 255;

	for (const char* panel : {"Panel_Icon", "Panel_VIPIcon"}) _toast->ui<Layout>(panel).removeAll();
	for (const char* slot : starSlots) {
		auto& star = _toast->ui<Image>(slot);
		star.removeAll();
		star.visible = false;
	}
}

void LayerNotifyUI::fillTaskIcon(int frame, int icon) {
	const char* name = frameOf(frame);
	if (!name) return;
	Widget* box = putCopy(_root->ui<Layout>(name), _toast->ui<Layout>("Panel_Icon"));
	box->ui<Image>("Image_Icon").load(g->_mgrIcon->findById(icon));
	for (const char* mark : {"Image_Lock", "Image_IconShadows"}) box->ui<Image>(mark).visible = false;
}

void LayerNotifyUI::fillTaskVipIcon(const InfoTaskMission& task) {
	if (task.vip < 1) return;
	putCopy(_root->ui<Image>("Image_VIPIcon_" + std::to_string(task.vip)), _toast->ui<Layout>("Panel_VIPIcon"));
}

void LayerNotifyUI::fillTaskStar(const InfoTaskMission& task) {
	const int stars = std::min<int>(starsOf(task.id), std::size(starSlots));
	for (int i = 0; i < stars; ++i) {
		auto& slot = _toast->ui<Image>(starSlots[i]);
		slot.visible = true;
		putCopy(_root->ui<Image>("Image_Star_B"), slot);
	}
}

void LayerNotifyUI::seen() {
	if (std::exchange(_queued, false)) g->_mgrTask->popNotifyUIStack();
}

void LayerNotifyUI::finish() {
	visible = false;
	seen();
	g->_mgrTask->refreshTaskStack();  // fills it with the next task, or closes it
}
