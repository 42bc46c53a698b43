#include "events/shop/LayerVip.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/widgets/putIcon.h"
#include "content/MgrString.h"
#include "events/shop/MgrVip.h"
#include "events/shop/offerShop.h"
#include "hub/LayerGuiMain.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/VipRecords.h"
#include "player/DataPlayer.h"

namespace {

constexpr char progress[] = "Panel_Information_1>Panel_Info", rewards[] = "Panel_Information_2>Panel_Info";
constexpr int slots = 3;

bool rewardWaits(int level) { return g->_dataPlayer->vipRewardBits >> (level - 1) & 1; }

}  // namespace

void LayerVip::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_VIP.json");
	_root->pos = {0, -93};  // below the hub's banner
	_iconHeight = _root->ui<Layout>("Panel_VIPIcon").pos.y;
	const auto turn = [this](int to) {
		const int highest = g->_mgrVip->getVipMaxLevel();
		onShow(to < 1 ? highest : to > highest ? 1 : to);
	};
	_root->ui<Button>("Button_Close").onClick([this] { onHide(); });
	_root->ui<Layout>("Panel_Button_Left").onClick([this, turn] { turn(_level - 1); });
	_root->ui<Layout>("Panel_Button_Right").onClick([this, turn] { turn(_level + 1); });
	_root->ui<Button>("Button_Draw").onClick([this] { claim(); });
	_root->ui<Button>("Button_Recharging").onClick([] { openShop(ShopDiamonds); });
	notice::observe(this, "N_PlayerDataRefresh", [this](Object*) { showState(); });
	showWaiting();
}

void LayerVip::onExit() {
	notice::forget(this);
	LayerBase::onExit();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->CallNewGuideStep();
}

void LayerVip::showWaiting() {
	for (int level = 1; level <= g->_mgrVip->getVipMaxLevel(); ++level)
		if (rewardWaits(level)) return onShow(level);
	onShow(std::max(1, g->_dataPlayer->vipLevel));
}

void LayerVip::onShow(int level) {
	const InfoVipItem info = g->_mgrVip->queryInfoVipItem(level);
	if (info.id == 0) return;
	_level = level;
	animate();
	putIcon(info.icon, _root->ui<Layout>("Panel_VIPIcon"));
	showRewards(info.prize);
	showState();
	showPowers(info.power);
}

void LayerVip::showState() {
	showProgress();
	const bool mayDraw = _level > g->_dataPlayer->vipLevel || rewardWaits(_level);
	auto& panel = _root->ui<Layout>(rewards);
	auto& draw = panel.ui<Button>("Button_Draw");
	draw.visible = mayDraw;
	draw.look(rewardWaits(_level) ? Button::normal : Button::dimmed);  // the server says why it gives nothing
	panel.ui<TextBox>("Label_Drawed").visible = !mayDraw;
}

void LayerVip::showRewards(const std::string& prize) {
	_rewards.clear();
	auto& panel = _root->ui<Layout>(rewards);
	for (int i = 1; i <= slots; ++i) panel.ui<Layout>(format("Panel_Icon_%d", {i})).removeAll();
	for (const InfoVipPrizeItem& entry : MgrVip::parsePrize(prize)) {
		if (_rewards.size() == slots) return;
		const rewardObj reward = rewardObj::of(entry.kind, entry.item_id, entry.count);
		_rewards.push_back(reward);
		auto* box = _root->ui<Layout>("Panel_Templates>Panel_Icon_Gold").clone<Layout>();
		box->pos = {};
		if (const std::string icon = reward.iconName(); !icon.empty()) box->ui<Image>("Image_Icon").load(icon);
		box->ui<TextBox>("Label_Value").set(std::to_string(reward.count));
		panel.ui<Layout>(format("Panel_Icon_%d", {static_cast<int>(_rewards.size())})).add(box);
	}
}

void LayerVip::showProgress() {
	const int own = g->_dataPlayer->vipLevel;
	const bool atTop = own >= g->_mgrVip->getVipMaxLevel();
	auto& panel = _root->ui<Layout>(progress);
	panel.visible = !atTop;
	_root->ui<TextBox>("Label_FullLevel").visible = atTop;
	if (atTop) return;
	const InfoVipItem next = g->_mgrVip->queryInfoVipItem(own + 1);
	const int missing = next.need_points - static_cast<int>(g->_dataPlayer->rechargeTotal);
	panel.ui<TextBox>("Label_RechargingValue").set(std::to_string(missing));
	panel.ui<TextBox>("Label_LvValue").set(text(next.name_id));
}

void LayerVip::showPowers(const std::string& power) {
	auto& list = _root->ui<List>("ListView_Info");
	list.clear();
	for (const InfoVipPowerItem& entry : MgrVip::parsePower(power)) {
		auto* row = _root->ui<Layout>("Panel_Templates>Panel_Part").clone<Layout>();
		row->pos = {};
		putIcon(entry.icon, row->ui<Layout>("Panel_Icon"));
		row->ui<TextBox>("Label_Explain").set(format(text(entry.text_id), {entry.value}));
		list.insert(row);
	}
}

void LayerVip::animate() {
	constexpr float fadeSeconds = 0.6f, fallSeconds = 0.4f, height = 200;
	constexpr int full = 255, firstLevel = 155;  // how bright the frame behind the icon gets
	const auto appear = [](Node& node, int opacity) {
		node.stopActions();
		node.opacity = 0;
		node.run(act::fadeTo(fadeSeconds, opacity));
	};
	appear(_root->ui<Image>("Image_BottomFrame"), _level == 1 ? firstLevel : full);
	appear(_root->ui<Layout>("Panel_Information_VIP"), full);
	appear(_root->ui<Layout>(rewards), full);
	appear(_root->ui<List>("ListView_Info"), full);
	auto& icon = _root->ui<Layout>("Panel_VIPIcon");
	icon.stopActions();
	icon.pos.y = _iconHeight + height;
	icon.run(act::ease(act::Ease::in, act::moveTo(fallSeconds, {icon.pos.x, _iconHeight}), 0.05f));
}

void LayerVip::claim() {
	const MSG_REQ_VIP_REWARD request(static_cast<std::uint32_t>(_level));
	if (g->_mgrMsgProcess->askOnce(request, MSG_RESP_VIP_REWARD::ID)) _claimed = _rewards;
}

// Who has opened the screen anew meanwhile finds the page of the same level.
void LayerVip::showRewardConfirmBox(int level) {
	_level = level;
	LayerTip::OpenRewardConfirmBox(_claimed.empty() ? _rewards : _claimed, "", false);
}
