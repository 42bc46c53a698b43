#include "pvp/LayerPirate.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/DLStringHelper.h"
#include "content/DB_BaseItem.h"
#include "content/MgrAnimation.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/city/MgrBuilds.h"
#include "net/MsgReader.h"
#include "pvp/MgrBattlePVP.h"
#include "pvp/MgrPVPBoss.h"

namespace {

constexpr int stars = 6;
constexpr char countdown[] = "pirates";

int numberAt(const std::vector<std::string>& list, std::size_t i) {
	return i < list.size() ? std::atoi(list[i].c_str()) : 0;
}

// As the content says: "boss id", or "boss id,level,skill id,skill id,skill id,skill id".
Boss bossOf(const RobotDataInfo& pirate) {
	constexpr std::size_t whole = 6;
	const std::vector<std::string> list = DB_BaseItem::split(pirate.boss, ",");
	Boss boss;
	if (list.size() < whole) return boss;
	boss.id = numberAt(list, 0);
	boss.level = numberAt(list, 1);
	for (int i = 0; i < 4; ++i) boss.skills[i] = numberAt(list, 2 + i);
	return boss;
}

int percentLeft() {
	const RESP_PIRATE& raid = g->_mgrBuilds->pirates;
	return raid.maxHp < 1 ? 0 : static_cast<int>(100LL * raid.hp / raid.maxHp);
}

}  // namespace

void LayerPirate::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Pirate.json", 100);
	_root->pos = {0, -93};
	bindButtons();
	initUI();
}

void LayerPirate::bindButtons() {
	_root->ui<Button>("Panel_Title>Button_Close").onClick([] { closeScreen(ID); });
	_root->ui<Button>("Panel_Button_Atk>Button_Help").onClick(doBattleBoss);
	_root->ui<Button>("Panel_Button_Help>Button_Help").onClick(askForHelp);
	_root->ui<Button>("Panel_Fight>Button_Help").onClick([this] { toggleRules(); });
	_root->ui<Button>("Panel_Help>Panel_Button>Button_Close").onClick([this] { toggleRules(); });
}

void LayerPirate::toggleRules() {
	constexpr int rules = 27440;
	auto& panel = _root->ui<Layout>("Panel_Help");
	panel.ui<TextBox>("Label_Help2").set(DLStringHelper::replaceStr(text(rules), "\\r\\n", "\r\n"));
	panel.visible = !panel.visible;
}

void LayerPirate::doBattleBoss() {
	g->_mgrBattlePVP->sendRequestJoinPVP(RaidPirates, g->_mgrBuilds->pirates.raid, false);
	closeScreen(ID);
}

void LayerPirate::askForHelp() {
	constexpr int attempts = 1375, noneLeft = 28277;
	const RESP_PIRATE& raid = g->_mgrBuilds->pirates;
	const int bought = g->_mgrBattlePVP->getPVPBattleTimeLimitData(RaidPirates);
	if (bought >= 0)
		return LayerTip::OpenDialog(format(text(noneLeft), {g->_mgrConst->integer(attempts, 0) - bought, bought}));
	g->_mgrBuilds->ReqPirateHelp(format("%d,%d,%d", {raid.raid, raid.robot, percentLeft()}));
}

// ---- the raid

void LayerPirate::initUI() {
	const RESP_PIRATE& raid = g->_mgrBuilds->pirates;
	if (const RobotDataInfo* pirate = g->_mgrBuilds->getRobotInfoById(raid.robot)) showPirate(*pirate);
	initListView();
}

void LayerPirate::showPirate(const RobotDataInfo& pirate) {
	const Boss boss = bossOf(pirate);
	const InfoPVPBoss* row = g->_mgrPVPBoss->getPVPBossInfoById(std::atoi(pirate.boss.c_str()));
	const DataPVPBoss data{boss, row};
	const int might = row ? g->_mgrPVPBoss->getMightFullByDataPVPBoss(&data) : 0;
	showStars(might);
	showReward(pirate.reward);
	showBoss(row ? row->animation : 0);

	auto& fight = _root->ui<Layout>("Panel_Fight");
	_root->ui<TextBox>("Panel_Title>Label_Name").set(text(pirate.name));
	fight.ui<LoadingBar>("ProgressBar_Blood").setPercent(static_cast<float>(percentLeft()));
	fight.ui<TextBox>("Label_HPValue").set(std::to_string(percentLeft()) + "%");
	fight.ui<TextBox>("Label_PowerValue").set(std::to_string(might));

	fight.ui<TextBox>("Label_Txt").visible = false;
	every(countdown, 1, [this](float) { countDown(); });
}

// Each star stands for 12000, a half one for half of it.
void LayerPirate::showStars(int might) {
	constexpr int halfStar = 6000;
	constexpr char picture[] = "UI/UI_Pirate_Icon_00%d.png";
	const int halves = (might + halfStar - 1) / halfStar;
	for (int star = 1; star <= stars; ++star)
		_root->ui<Image>(format("Panel_Title>Image_Icon%d", {star}))
		    .load(format(picture, {1 + std::clamp(halves - 2 * (star - 1), 0, 2)}));
}

void LayerPirate::showReward(const std::string& reward) {
	const std::vector<std::string> first = DB_BaseItem::split(reward.substr(0, reward.find('|')), ",");
	const int helpers = std::min<int>(static_cast<int>(g->_mgrBuilds->pirates.helpers.size()), 6);
	_root->ui<Image>("Panel_Fight>Image_Reward").load(MgrBuilds::getRewardNameByTypeId(numberAt(first, 0), false));
	_root->ui<TextBox>("Panel_Fight>Label_RewardValue")
	    .set(first.size() > 2 ? format("%s*%d", {first[2], helpers}) : "");
}

void LayerPirate::showBoss(int animation) {
	auto& place = _root->ui<Layout>("Panel_Fight>Panel_Boss");
	place.removeAll();
	Skeleton* boss = animation ? Skeleton::create(g->_mgrAnimation->findById(animation)) : nullptr;
	if (!boss) return;
	boss->setScale(0.55f);
	place.add(boss);
	boss->play("Stand1");
}

void LayerPirate::countDown() {
	auto& left = _root->ui<TextBox>("Panel_Fight>Label_Time");
	const auto seconds = static_cast<int>(g->_mgrBuilds->pirates.endsAt - wallSeconds());
	left.visible = seconds > 0;
	if (seconds > 0) return left.set(DLStringHelper::getTimeHMSBySeconds(seconds));
	stopTimer(countdown);
	_root->ui<TextBox>("Panel_Fight>Label_Txt").visible = g->_mgrBuilds->pirates.state == PiratesGone;
}

// ---- who has helped

void LayerPirate::initListView() {
	auto& list = _root->ui<List>("ListView_ListBox");
	list.clear();
	_root->ui<Widget>("Label_None").visible = g->_mgrBuilds->pirates.helpers.empty();
	for (const PirateBattleDetailInfo& helper : g->_mgrBuilds->pirates.helpers) {
		auto* row = _root->ui<Layout>("Panel_ListVaLue").clone<Layout>();
		initListViewItem(*row, helper);
		list.insert(row);
	}
}

void LayerPirate::initListViewItem(Layout& row, const PirateBattleDetailInfo& helper) {
	row.ui<Image>("Image_Icon").load(g->_mgrIcon->findById(g->_mgrPlayerInfo->getPlayerHeadIconID(helper.head)));
	row.ui<TextBox>("Label_PointValue").set(fieldText(helper.name));
	row.ui<TextBox>("Label_PointValue_0").set(std::to_string(helper.damage));
	row.ui<TextBox>("LabelCombatValue").set(std::to_string(helper.flights));
}
