#include "events/activity/LayerActivity.h"

#include <algorithm>
#include <bit>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerGesture.h"
#include "app/utils/DLColorUtil.h"
#include "app/utils/DLStringHelper.h"
#include "app/utils/uiText.h"
#include "app/widgets/medals.h"
#include "app/widgets/putIcon.h"
#include "content/MgrIcon.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/OpenBoxLayer.h"
#include "events/shop/MgrVip.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/LayerGuiMain.h"
#include "net/MessageNotice.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrPVPBoss.h"

namespace {

constexpr char claimed[] = "notification_activity_ui";
constexpr int perPage = 10;

bool isRunning() { return g->_dataPlayer->getActivityId() >= 1; }
int ownPoints() { return g->_dataPlayer->getActivityPoint(); }

bool isRewardActive(const InfoActivityScoreReward& reward, em_Activity_Reward flag) {
	return isRunning() && ownPoints() >= reward.points && !(g->_mgrActivity->getActRewardFlag() & flag);
}

void showPiece(Layout& box, const ActRewardObj& piece) {
	const InfoItem* type = piece.icon < 0 ? g->_mgrItem->queryItemTypeById(piece.id) : nullptr;
	const int icon = type ? type->icon : piece.icon;
	if (icon >= 0) box.ui<Image>("Image_Icon").load(g->_mgrIcon->findById(icon));
	box.ui<TextBox>("Label_Num").set(std::to_string(piece.count));
	box.pos = {};
}

// Why this would be lost, as a string; 0: there is room for it.
int whyFull(const ActRewardObj& piece) {
	constexpr int gold = 2, actionPoints = 3, energy = 5, actionFull = 12005, energyFull = 28018;
	const DataResources& has = g->_dataPlayer->getDataResource();
	if (piece.type == actionPoints && has.action >= has.getMaxAction()) return actionFull;
	const bool storeFull = has.energy >= g->_mgrPVPBoss->getMaxEnergyStorage();
	return (piece.type == gold || piece.type == energy) && storeFull ? energyFull : 0;
}

// Between two activities the ranking of the last one is paid.
int rankingType() {
	const MgrActivity& activities = *g->_mgrActivity;
	const InfoActivity* paid = activities.getCurrentActivity();
	if (paid && !isRunning()) paid = activities.getActivityInfo(paid->id - 1);
	return paid ? paid->rankingType : 1;
}

}  // namespace

void LayerActivity::openCurrent() {
	constexpr int noneRuns = 1001;
	if (!g->_mgrActivity->getCurrentActivity()) return LayerTip::OpenDialog(noneRuns);
	openScreen(ID);
}

void LayerActivity::onEnter() {
	constexpr int touchSound = 3001;
	LayerBase::onEnter();
	_root = addLayout("UI_ActivityRanking.json");
	_root->pos = {0, -93};  // below the hub's banner
	_popup = &_root->ui<Layout>("Panel_ActivityRewardPopup");
	_root->ui<TextBox>("Label_RedHint").colour = _root->ui<TextBox>("Label_RankingHint").colour = colour::yellow;
	_root->ui<TextBox>("Label_Desc").colour = DLColorUtil::GREEN;

	_root->ui<Button>("Panel_Button>Button_Close").onClick([] {
		g->_mgrSound->playEffect(touchSound);
		closeScreen(ID);
	});
	_root->ui<Button>("Button_Pagination_Equipment").onClick([this] {
		_rankingWanted = false;
		changeToPage(about, true);
	});
	_root->ui<Button>("Button_Pagination_Resources").onClick([this] { askForRanking(0); });
	_root->ui<Layout>("Panel_Button_Left").onClick([this] { turn(-1); });
	_root->ui<Layout>("Panel_Button_Right").onClick([this] { turn(1); });
	_root->ui<Button>("Button_Cancel").onClick([this] { requestOwnPage(); });
	_popup->ui<Button>("Button_Close").onClick([this] { _popup->visible = false; });
	for (int i = 0; i < MAX_REWARD_NUM; ++i)
		_root->ui<Layout>(format("Panel_Icon_Blue_%d>Panel_Click", {i})).onClick([this, i] { touchReward(i); });
	LayerGesture::create(
	    &_root->ui<Layout>("Panel_Ranking"),
	    [this](GestureDirection direction) {
		    if (direction == GestureLeft || direction == GestureRight) turn(direction == GestureLeft ? 1 : -1);
	    },
	    {615, 870}, 21, 50, false);
	notice::observe(this, claimed, &LayerActivity::handleNotification);
	notice::observe(this, "N_PlayerDataRefresh", [this](Object*) {
		if (_page == about) doRefresh();
	});
	changeToPage(about, true);
}

void LayerActivity::onExit() {
	notice::forget(this);
	LayerBase::onExit();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->CallNewGuideStep();
}

void LayerActivity::onReturn() {
	if (_page == ranking) askForRanking(g->_mgrActivity->getCurPage());
}

// ---- the pages

void LayerActivity::changeToPage(Page page, bool refresh) {
	if (page == _page) return;
	_page = page;
	doButtonStyle();
	_root->ui<Layout>("Panel_Activity").visible = page == about;
	for (const char* ofRanking : {"Panel_Ranking", "Panel_PageViewButtons"})
		_root->ui<Layout>(ofRanking).visible = page != about;
	if (refresh) doRefresh();
}

void LayerActivity::doButtonStyle() {
	_root->ui<Button>("Button_Pagination_Equipment").look(_page == about ? Button::highlighted : Button::normal);
	_root->ui<Button>("Button_Pagination_Resources").look(_page == about ? Button::normal : Button::highlighted);
}

void LayerActivity::doRefresh() {
	if (_page == ranking) return showRanking();
	if (const InfoActivity* activity = g->_mgrActivity->getCurrentActivity()) showActivity(*activity);
}

void LayerActivity::askForRanking(int page) {
	_rankingWanted = true;
	MgrActivity::reqActRanking(page);
}

void LayerActivity::rankingCame() {
	if (!_rankingWanted) return;
	changeToPage(ranking, false);
	doRefresh();
}

void LayerActivity::turn(int pages) {
	const int count = g->_mgrActivity->getTotalPage(), page = g->_mgrActivity->getCurPage() + pages;
	askForRanking(page < 0 ? std::max(count - 1, 0) : page >= count ? 0 : page);
}

void LayerActivity::requestOwnPage() {
	const ActivityRank& own = g->_mgrActivity->getMyRank();
	if (own.playerId != 0 && own.rank >= 1) askForRanking((own.rank - 1) / perPage);
}

// ---- what it is about

void LayerActivity::showActivity(const InfoActivity& activity) {
	constexpr int time = 27102;
	constexpr char lineBreak[] = "\\r\\n";  // as the content writes it
	const auto date = [](std::uint32_t seconds) {
		return DLStringHelper::timestampToFormatString(seconds, "%Y.%m.%d %H:%M");
	};
	_root->ui<TextBox>("Label_ActName").set(text(activity.name));
	_root->ui<TextBox>("Label_ActTime")
	    .set(format("%s: %s - %s", {text(time), date(activity.start), date(activity.end)}));
	_root->ui<TextBox>("Label_Desc").set(DLStringHelper::replaceStr(text(activity.description), lineBreak, "\r\n"));
	_root->ui<TextBox>("Panel_Value_1_0>Label_Value").set(std::to_string(ownPoints()));
	for (int i = 0; i < MAX_REWARD_NUM; ++i) showReward(activity, i);
}

void LayerActivity::showReward(const InfoActivity& activity, int reward) {
	constexpr int glowTag = 999;
	auto& slot = _root->ui<Layout>(format("Panel_Icon_Blue_%d", {reward}));
	const bool available = g->_mgrActivity->checkRewardAvailable(reward, ownPoints());
	auto& points = slot.ui<TextBox>("Label_Value_0");
	points.set(std::to_string(activity.rewards[reward].points));
	auto& icon = slot.ui<Image>("Image_Icon");
	icon.load(g->_mgrIcon->findById(activity.icons[reward]));
	icon.tint = points.colour = available ? colour::white : colour::grey;
	slot.ui<Layout>("Panel_Claimed").visible = isRunning() && g->_mgrActivity->getActRewardFlag() & rewardFlag(reward);

	slot.removeTag(glowTag);
	Skeleton* glow = available ? Skeleton::create("U02_EquipUpgrade_1") : nullptr;
	if (!glow) return;
	glow->setScale(0.57f);
	glow->pos = icon.bounds().middle();
	slot.add(glow, glowTag, glowTag);
	glow->playIndex(0);
}

void LayerActivity::touchReward(int reward) {
	const InfoActivity* activity = g->_mgrActivity->getCurrentActivity();
	if (!activity) return;
	const em_Activity_Reward flag = rewardFlag(reward);
	if (isRewardActive(activity->rewards[reward], flag)) return MgrActivity::reqReward(flag);
	toggleRewardPopup(&activity->rewards[reward], flag);
}

// ---- its ranking

void LayerActivity::showRanking() {
	constexpr int running = 27101, over = 27159;
	const MgrActivity& activities = *g->_mgrActivity;
	_root->ui<List>("ListView_Ranking").clear();
	_root->ui<TextBox>("Label_PageNumber")
	    .set(format("%d/%d", {activities.getCurPage() + 1, std::max(1, activities.getTotalPage())}));
	for (const ActivityRank& player : activities.getActivityRankData()) addRow(player);
	showOwnRank();
	_root->ui<TextBox>("Label_RankingHint").set(text(isRunning() ? running : over));
}

void LayerActivity::addRow(const ActivityRank& player) {
	auto* row = _root->ui<Layout>("Panel_Unit").clone<Layout>();
	row->pos = {};
	_root->ui<List>("ListView_Ranking").insert(row);
	const int rank = player.rank, medal = medalIcon(rank);
	row->ui<TextBox>("Label_Name").set(fieldText(player.name));
	row->ui<TextBox>("Label_Point").set(std::to_string(player.points));
	row->ui<TextBox>("Label_RankNo").set(medal ? "" : std::to_string(rank));
	putIcon(medal, row->ui<Layout>("Panel_Badge"));
	row->ui<Image>("Image_Player").load(g->_mgrIcon->findById(g->_mgrPlayerInfo->getPlayerHeadIconID(player.head)));
	putIcon(g->_mgrVip->queryInfoVipItem(player.vip).badge_icon, row->ui<Layout>("Panel_Vip"));

	auto& mark = row->ui<Image>("Image_HL");
	const bool own = player.playerId == static_cast<int>(g->_dataPlayer->playerId);
	mark.visible = own;
	row->touchEnabled = true;
	row->onTouch([&mark, own](Object*, TouchEventType type) { mark.visible = own || type == TouchEventType::began; });

	const RankingRewardKey key{rankingType(), MgrActivity::getRewardIdxBySeqId(rank)};
	const InfoRankingReward* reward = g->_mgrActivity->getRankRewardByIdx(key);
	auto& place = row->ui<Layout>("Panel_Reward");
	place.visible = reward;
	if (!reward) return;
	auto* box = _root->ui<Layout>("Panel_Icon_Reward").clone<Layout>();
	showPiece(*box, MgrActivity::getRewardObjByCfgStr(reward->reward));
	place.add(box);
	place.touchEnabled = true;
	place.onClick([this, key, rank] { toggleRewardPopup(g->_mgrActivity->getRankRewardByIdx(key), rank); });
}

void LayerActivity::showOwnRank() {
	const ActivityRank& own = g->_mgrActivity->getMyRank();
	const bool known = own.playerId != 0, out = known && own.rank < 1;
	auto& rank = _root->ui<TextBox>("Label_MyRank");
	rank.set(known ? std::to_string(own.rank) : "-");
	rank.visible = _root->ui<TextBox>("Label_143").visible = !out;
	_root->ui<TextBox>("Label_OutOfRanking").visible = out;
}

// ---- what a reward holds

void LayerActivity::toggleRewardPopup(const InfoActivityScoreReward* reward, em_Activity_Reward flag) {
	constexpr int forPoints = 27106;
	_popup->visible = reward;
	if (!reward) return;
	const int warning = fillPopup(format(text(forPoints), {reward->points}), reward->reward);
	const bool reached = isRunning() && ownPoints() >= reward->points;
	const bool wasClaimed = g->_mgrActivity->getActRewardFlag() & flag;
	_popup->ui<TextBox>("Label_Hint").visible = reached && wasClaimed;
	auto& button = _popup->ui<Button>("Button_Claim");
	button.visible = reached && !wasClaimed;
	button.onClick([this, warning, flag] { claim(warning, flag); });
}

void LayerActivity::toggleRewardPopup(const InfoRankingReward* reward, int rank) {
	constexpr int forRank = 27103;
	_popup->visible = reward;
	if (!reward) return;
	fillPopup(format(text(forRank), {MgrActivity::getActRankTitle(rank)}), reward->reward);
	_popup->ui<TextBox>("Label_Hint").visible = _popup->ui<Button>("Button_Claim").visible = false;
}

int LayerActivity::fillPopup(const std::string& title, const std::string& rewards) {
	constexpr int left = 161, width = 360, ofPiece = 90;
	int warning = 0;
	_popup->ui<TextBox>("Label_Title").set(title);
	auto& list = _popup->ui<List>("ListView_Reward");
	list.clear();
	for (const std::string& record : uiGlobalStringSplit(rewards, "|")) {
		const ActRewardObj piece = MgrActivity::getRewardObjByCfgStr(record);
		if (piece.count < 1) continue;
		auto* box = _root->ui<Layout>("Panel_Icon_Reward").clone<Layout>();
		showPiece(*box, piece);
		list.insert(box);
		if (const int full = whyFull(piece)) warning = full;
	}
	if (const int count = list.count()) list.pos.x = left + std::max(0, width - ofPiece * count) / 2;
	return warning;
}

void LayerActivity::claim(int warning, em_Activity_Reward flag) {
	if (warning) return LayerTip::OpenDialog(warning);
	if (g->_mgrActivity->checkRewardAvailable(std::countr_zero(static_cast<unsigned>(flag)), ownPoints()))
		MgrActivity::reqReward(flag);
	_popup->visible = false;
}

void LayerActivity::handleNotification(Object* payload) {
	constexpr int backpackFull = 3007;
	const auto* answer = recordOf<MSG_RESP_ACTIVITYREWARD>(payload);
	if (!answer) return;
	const int result = answer->result;
	if (result == 0)
		OpenBoxLayer::show(*this, *_root, arrived(*answer, answer->rewards, answer->count));
	else if (result == backpackFull)
		LayerTip::OpenConfirmExtendPack();
	else
		LayerTip::OpenDialog(result);
	_popup->visible = false;
	doRefresh();
}
