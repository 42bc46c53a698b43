#include "events/tasks/LayerActiveReward.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrIcon.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/tasks/MgrActiveReward.h"
#include "events/tasks/MgrTask.h"
#include "fightui/LayerPlaneAvatar.h"
#include "hangar/itemIcon.h"
#include "hub/LayerGuiMain.h"
#include "hub/endless/MgrUnlimit.h"
#include "hub/guide/NewGuideManager.h"
#include "net/MgrMsgProcess.h"
#include "player/MgrItem.h"
#include "pvp/MgrPVPBossView.h"

namespace {

constexpr int badges = 5, pointsOfBadge = 20, tasksOfPage = 10;

std::string badgeName(const char* pattern, int badge) { return format(pattern, {pointsOfBadge * (badge + 1)}); }

// Null for what can't be shown.
Layout* iconOf(Layout& templates, const TaskReward& reward) {
	const char* frame = frameOf(0);
	int icon = reward.id;
	if (reward.isItem()) {
		const InfoItem* type = g->_mgrItem->queryItemTypeById(reward.id);
		frame = type ? frameOf(type->star) : nullptr;
		if (!frame) return nullptr;
		icon = type->icon;
	} else if (!reward.isResource() && !reward.isAnyEquipment()) {
		return nullptr;
	}
	auto* box = templates.ui<Layout>(frame).clone<Layout>();
	box->anchor = {};
	box->ui<Image>("Image_Icon").load(g->_mgrIcon->findById(icon));
	auto& count = box->ui<TextBox>("Label_Value");
	count.set(std::to_string(reward.count));
	if (reward.isResource()) count.colour = {255, 255, 0};
	return box;
}

}  // namespace

void LayerActiveReward::onEnter() {
	constexpr int touchSound = 3001;
	LayerBase::onEnter();
	_root = addLayout("UI_Vitality.json", 100);
	_root->pos = {0, -93};  // below the hub's banner
	_info = &_root->ui<Layout>("Panel_BottomFrame>Panel_Information");
	_pages = &_root->ui<Pages>("PageView_Backpack");
	const auto click = [this](const std::string& button, std::function<void()> does) {
		_root->ui<Button>(button).onClick([does = std::move(does)] {
			g->_mgrSound->playEffect(touchSound);
			does();
		});
	};
	click("Button_Close", [] { closeScreen(ID); });
	click("Button_Draw", [this] { claim(); });
	click("Button_Left", [this] { turn(-1); });
	click("Button_Right", [this] { turn(1); });
	for (int i = 0; i < badges; ++i)
		for (const char* button : {"Button_Badge_%d", "Button_Badge_%d_0"})
			click(badgeName(button, i), [this, i] { showTopRewardItem(i); });
	visible = false;
	RequestActiveReward();
	updateOn(true);
}

void LayerActiveReward::onExit() {
	LayerBase::onExit();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->CallNewGuideStep();
}

void LayerActiveReward::RequestActiveReward() {
	g->_mgrActiveReward->forget();
	g->_mgrNetMsg->sendAlways(MSG_REQ_TASK(MgrTask::vitality));
	g->_mgrMsgProcess->await(MSG_RESP_ACTIVEREWARD::ID);
}

// Without an answer it is shown all the same, or it would stay open and nobody could close it.
void LayerActiveReward::update(float dt) {
	LayerBase::update(dt);
	if (!visible && !g->_mgrMsgProcess->awaits({MSG_RESP_ACTIVEREWARD::ID})) onRespActiveReward();
}

void LayerActiveReward::onRespActiveReward() {
	updateTopRewardBox();
	updatePageView();
	visible = true;
}

void LayerActiveReward::onRespGetActiveReward(int step) {
	constexpr int received = 12023;
	LayerTip::OpenDialog(received);
	g->_mgrActiveReward->updateTopRewardItem(step, TaskRecord::claimed);
	updateTopRewardBox();
}

// ---- the chests

void LayerActiveReward::updateTopRewardBox() {
	_selected = -1;
	const int vitality = g->_mgrActiveReward->getVitality();
	_root->ui<LoadingBar>("ProgressBar_Vitality").setPercent(std::min(vitality, 100));
	_root->ui<TextBox>("Label_TodayVitalityValue").set(std::to_string(vitality));

	const auto& steps = g->_mgrActiveReward->getSteps();
	int firstOpen = -1, lastClaimed = -1, claimed = 0;
	for (int i = 0; i < std::min<int>(badges, steps.size()); ++i) {
		const int status = steps[i].value;
		_info->ui<Button>(badgeName("Button_Badge_%d_0", i)).visible = status != TaskRecord::underWay;
		if (status == TaskRecord::finished && firstOpen < 0) firstOpen = i;
		if (status != TaskRecord::claimed) continue;
		lastClaimed = i;
		++claimed;
	}
	_info->ui<Button>("Button_Draw").visible = firstOpen >= 0;
	showTopRewardItem(claimed == badges ? badges - 1
	                  : firstOpen >= 0  ? firstOpen
	                                    : std::min(lastClaimed + 1, badges - 1));
}

void LayerActiveReward::showTopRewardItem(int badge) {
	constexpr int notReached = 12016, reached = 12017;
	const auto& steps = g->_mgrActiveReward->getSteps();
	if (badge >= static_cast<int>(steps.size())) return;
	_selected = badge;
	for (int i = 0; i < badges; ++i) _info->ui<Image>(badgeName("Image_Effect_%d", i)).visible = i == badge;
	_root->play("Vitality_Stand");

	const int status = steps[badge].value;
	_info->ui<TextBox>("Label_ToBeContinued").set(text(status == TaskRecord::underWay ? notReached : reached));
	_info->ui<Button>("Button_Draw").visible = status == TaskRecord::finished;
	showRewards(g->_mgrActiveReward->getActiveProgressDataById(steps[badge].id).reward);
}

void LayerActiveReward::showRewards(const std::string& reward) {
	constexpr float step = 70, bottom = 5, room = 175;
	const std::string closed = reward.substr(0, reward.rfind('|') + 1);  // only what a "|" ends counts
	const std::vector<TaskReward> pieces = MgrTask::splitTaskReward(closed);
	if (pieces.empty()) return;
	auto& place = _info->ui<Layout>("Panel_Icon_1");
	place.removeAll();
	place.setScale(std::min(1.f, room / (step * static_cast<float>(pieces.size()))));
	for (std::size_t i = 0; i < pieces.size(); ++i) {
		Layout* icon = iconOf(_root->ui<Layout>("Panel_BottomFrame>Panel_Templates"), pieces[i]);
		if (!icon) continue;
		icon->pos = {step * static_cast<float>(i), bottom};
		if (pieces.size() > 1) icon->setScale(0.8f);  // or each would cover the next one's edge
		place.add(icon, 100);
	}
}

void LayerActiveReward::claim() {
	const auto& steps = g->_mgrActiveReward->getSteps();
	const auto open = [&](int i) { return i < std::ssize(steps) && steps[i].value == TaskRecord::finished; };
	int chosen = _selected;
	if (chosen < 0)
		while (++chosen < std::ssize(steps) && !open(chosen)) {}
	if (open(chosen)) g->_mgrTask->postFetchTaskReward(steps[chosen].id);
}

// ---- the tasks

void LayerActiveReward::updatePageView() {
	const auto& tasks = g->_mgrActiveReward->getTasks();
	auto& row = _root->ui<Layout>("Panel_BottomFrame>Panel_Information_1");
	_pages->clear();
	for (std::size_t i = 0; i < tasks.size(); ++i) {
		if (i % tasksOfPage == 0) {
			List* page = List::create(_pages->size());
			page->name = "LIST_VIEW";
			page->spacing = 8;
			_pages->insert(page);
		}
		auto* copy = row.clone<Layout>();
		copy->visible = true;
		initListItem(*copy, tasks[i]);
		dynamic_cast<List*>(_pages->page(_pages->count() - 1))->insert(copy);
	}
	_pages->jumpTo(0);
	for (const char* button : {"Button_Left", "Button_Right"}) _root->ui<Button>(button).visible = _pages->count() > 1;
	setPageNumber(1);
}

void LayerActiveReward::initListItem(Layout& row, const Temp_ActiveReward& task) {
	constexpr int done = 12002, go = 12018;
	constexpr float beside = 100;
	const ActiveTaskData data = g->_mgrActiveReward->getActiveTaskDataById(task.id);
	const bool finished = task.value >= data.v_int2;
	auto& values = row.ui<Layout>("Panel_Value");
	values.ui<TextBox>("Label_TaskValue").set(text(data.name));
	values.ui<TextBox>("Label_TaskSchedule").set(format("%d/%d", {task.value, data.v_int2}));
	values.ui<TextBox>("Label_RewardValue").set(std::to_string(data.v_int3));
	row.ui<LoadingBar>("Image_TaskScheduleBox>ProgressBar_TaskSchedule")
	    .setPercent(finished ? 100 : task.value * 100.f / static_cast<float>(data.v_int2));

	auto& doneLabel = values.ui<TextBox>("Label_Finished");
	doneLabel.set(text(done));
	doneLabel.visible = finished;
	auto& goLabel = values.ui<TextBox>("Label_Go");
	goLabel.set(text(go));
	goLabel.visible = values.ui<Image>("Image_GoPic").visible = !finished;
	if (finished) return;
	Button* button = Button::create("UI/Shared_01Close.png");  // unseen, on the arrow
	button->name = "Button_Go";
	button->opacity = 1;
	button->anchor = {0, 0.5f};
	button->pos = goLabel.pos + Vec2{beside, 0};
	button->onClick([kind = data.type] { onGoToButtonEvent(kind); });
	row.add(button, 100);
}

void LayerActiveReward::turn(int step) {
	const int count = _pages->count();
	if (!count) return;
	const int page = (_pages->current() + step + count) % count;
	_pages->scrollTo(page);
	setPageNumber(page + 1);
}

void LayerActiveReward::setPageNumber(int page) {
	_root->ui<TextBox>("Label_PageNumber").set(format("%d/%d", {page, _pages->count()}));
}

void LayerActiveReward::onGoToButtonEvent(int kind) {
	enum {
		endless = 100,
		stage = 101,
		boss = 102,
		raid = 104,
		draw = 106,
		dice = 107,
		upgrade = 109,
		gift = 111,
		endlessGoods = 126
	};
	closeScreen(ID);
	const auto mayFlyEndless = [] { return NewGuideManager::CanOpenModel(TypeLayerUnlimit, true); };
	switch (kind) {
		case endless:
			if (mayFlyEndless()) g->_mgrUnlimit->postWeekRank();
			return;
		case stage:
		case boss:
			if (auto* avatar = findScreen<LayerPlaneAvatar>()) avatar->doHide();
			if (auto* hub = findScreen<LayerGuiMain>()) hub->doShowTollgate();
			return;
		case raid:
			if (auto* hub = findScreen<LayerGuiMain>(); hub && MgrPVPBossView::mayOpenPlanets())
				hub->doHideGuiMain2PVPBase();
			return;
		case draw: return openScreen(TypeLayerLotto);
		case dice:
			if (NewGuideManager::CanOpenModel(TypeLayerFlyChess, true)) openScreen(TypeLayerFlyChess);
			return;
		case upgrade: return openScreen(TypeLayerEquipUpgrade);
		case gift: return openScreen(TypeLayerFriends);
		case endlessGoods:
			if (mayFlyEndless()) g->_mgrUnlimit->postUnlimitShop();
			return;
		default: return;
	}
}
