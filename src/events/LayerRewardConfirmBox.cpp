#include "events/LayerRewardConfirmBox.h"

#include <utility>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "events/tasks/LayerTask.h"
#include "events/tasks/MgrTask.h"
#include "hangar/itemIcon.h"
#include "hub/LayerGuiMain.h"
#include "player/MgrItem.h"

namespace {

constexpr int fullRow = 5;  // more icons are drawn smaller

// Where each icon of a row stands, given the horizontal place of the row in its box.
std::vector<float> placesFor(int icons, float middle) {
	const int half = static_cast<int>(middle / 2), third = static_cast<int>(middle / 3);
	const int step = static_cast<int>(middle * 2 / 5);
	std::vector<int> places(icons);
	if (icons == 2) places = {90 - half, half - 90};
	if (icons == 3) places = {40 - half, 0, half - 40};
	if (icons == 4) places = {60 - 2 * step, 60 - step, step - 60, 2 * step - 60};
	for (int i = 0; icons >= fullRow && i < icons; ++i) places[i] = fullRow * third * i / icons - 2 * third;
	return {places.begin(), places.end()};
}

void updateTasks() {
	const int list = g->_mgrTask->getCurTaskType();
	eng::log("LayerTask,updateTaskGetReward=====%d", list);
	auto* tasks = findScreen<LayerTask>();
	if (!tasks) return;
	if (list == MgrTask::achievements)
		tasks->updateAchievementGetReward();
	else
		tasks->updateTaskGetReward(list);
}

}  // namespace

void LayerRewardConfirmBox::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_GetReward.json");
	_row = &_root->ui<Layout>("Panel_Button>Panel_Icon");
	_root->ui<Button>("Panel_Button>Button_Confirm").onClick([this] { closeNextTime(); });
}

void LayerRewardConfirmBox::onExit() {
	LayerBase::onExit();
	auto* hub = findScreen<LayerGuiMain>();  // its timers end with its scene
	if (!hub) return;
	if (_freshTask) updateTasks();
	if (_next.empty()) return;
	hub->after(0, [next = std::move(_next)] {
		for (const auto& [rewards, title, freshTask] : next) LayerTip::OpenRewardConfirmBox(rewards, title, freshTask);
	});
}

void LayerRewardConfirmBox::onShow(const std::vector<rewardObj>& rewards, const std::string& title, bool freshTask) {
	if (std::exchange(_filled, true)) return _next.push_back({rewards, title, freshTask});
	_freshTask = freshTask;
	if (!title.empty()) _root->ui<TextBox>("Panel_Button>Label_Confirm").set(title);
	std::vector<Layout*> icons;
	for (const rewardObj& reward : rewards) {
		Layout* icon = createIcon(reward);
		if (!icon) continue;
		_row->add(icon);
		icons.push_back(icon);
	}
	const int count = static_cast<int>(icons.size());
	const std::vector<float> places = placesFor(count, _row->pos.x);
	const float scale = count > fullRow ? static_cast<float>(fullRow) / static_cast<float>(count) : 1;
	for (int i = 0; i < count; ++i) {
		icons[i]->setScale(scale);
		icons[i]->pos = {places[i], icons[i]->size().height * (1 - scale) / 2};
	}
}

Layout* LayerRewardConfirmBox::createIcon(const rewardObj& reward) const {
	const char* frame = "Panel_Icon_Gold";
	if (!reward.resourceIcon()) {
		const InfoItem* type = g->_mgrItem->queryItemTypeById(reward.id);
		frame = type ? frameOf(type->star) : nullptr;
	}
	if (!frame) return nullptr;
	auto* box = _root->ui<Layout>("Panel_Templates").ui<Layout>(frame).clone<Layout>();
	box->ui<Image>("Image_Icon").load(reward.iconName());
	box->ui<TextBox>("Label_Value").set(std::to_string(reward.count));
	box->anchor = box->pos = {};
	return box;
}
