#include "hub/city/MgrBuilds.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "content/MgrString.h"
#include "content/readTable.h"
#include "events/shop/MgrShop.h"
#include "fight/enemy/MgrEnemy.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/InnerBuilding.h"
#include "hub/city/LayerGuiMainNew.h"
#include "hub/city/LayerUpgradeEffect.h"
#include "hub/guide/NewGuideManager.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/BossRecords.h"
#include "net/messages/ChatRecords.h"
#include "net/messages/PaidAction.h"
#include "player/DataPlayer.h"
#include "pvp/LayerPirate.h"
#include "pvp/MgrBattlePVP.h"
#include "pvp/MgrPVPBoss.h"

namespace {

constexpr int repairWanted = 28268, repairAskedFor = 28265, pirateHelpAskedFor = 27451;

void cityCame(const MSG_RESP_CITYINFO& city) { g->_mgrBuilds->onRespCityInfo(city); }
void piratesCame(const MSG_RESP_PIRATE& raid) { g->_mgrBuilds->RespPirate(raid); }

}  // namespace

bool MgrBuilds::init() {
	g->_mgrMsgProcess->handle(cityCame);
	g->_mgrMsgProcess->handle(piratesCame);
	_robots.clear();
	readTable("SELECT `id`,`name_string`,`head_icon`,`points`,`energy`,`boss1`,`reward_participation` FROM `robot`",
	          [this](int id, IdbEnumerator& row) {
		          RobotDataInfo& robot = _robots[id];
		          readColumns(row, 1, robot.name);
		          readColumns(row, 5, robot.boss, robot.reward);
	          });
	return true;
}

void MgrBuilds::forget() {
	_city = MSG_RESP_CITYINFO();
	_repairs.clear();
	_risen.clear();
	_hints = 0;
	clearPirateInfo();
}

// ---- the city

int BuildingRepair::left() const { return static_cast<int>(std::max<std::int64_t>(endsAt - wallSeconds(), 0)); }

BuildingRepair MgrBuilds::repairOf(int building) const {
	const auto found = _repairs.find(building);
	return found == _repairs.end() ? BuildingRepair() : found->second;
}

void MgrBuilds::onRespCityInfo(const MSG_RESP_CITYINFO& city) {
	_city = city;
	const struct {
		int building;
		std::uint32_t seconds;
	} told[] = {{BuildingHall, city.hallRepair}, {BuildingArmory, city.armoryRepair}, {BuildingStar, city.starRepair}};
	for (const auto& [building, seconds] : told) {
		const BuildingRepair before = repairOf(building);
		const int left = bounded(seconds), running = before.left() > 0 ? before.whole : 0;
		_repairs[building] = {std::max(left, running), wallSeconds() + left};
	}
	if (auto* screen = findScreen<LayerGuiMainNew>()) screen->doRefurbishCity();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->setPlayerAttribe();
	if (city.levelBefore < city.levelShown) _risen.push_back(city.levelShown);
	showRise();
	if (city.news & 1) CheckNewGuideStep(HintTalents);
}

void MgrBuilds::showRise() {
	const auto* hub = findScreen<LayerGuiMain>();
	if (_risen.empty() || !hub || !hub->isInFront()) return;
	auto* show = openScreen<LayerUpgradeEffect>();
	if (!show) return;
	for (const int level : std::exchange(_risen, {})) show->createTitle(level);
}

void MgrBuilds::ReqRepairInnerCity() { g->_mgrShop->buy(PaidAction::repairHall); }
void MgrBuilds::ReqRepairDepot() { g->_mgrShop->buy(PaidAction::repairArmory); }
void MgrBuilds::ReqRepairBase(int bossId) { g->_mgrShop->buy(PaidAction::repairStar, bossId); }

void MgrBuilds::RespRepair(int kind) {
	const int repaired = kind == PaidAction::repairHall     ? BuildingHall
	                     : kind == PaidAction::repairArmory ? BuildingArmory
	                     : kind == PaidAction::repairStar   ? BuildingStar
	                                                        : 0;
	if (InnerBuilding* building = getBuildsById(repaired)) building->doSupper();
}

void MgrBuilds::ReqRepairInnerCityByFriend() { askForRepair(101, 28251); }
void MgrBuilds::ReqRepairDepotByFriend() { askForRepair(102, 28253); }
void MgrBuilds::ReqRepairBaseByFriend() { askForRepair(103, 28250); }
void MgrBuilds::ReqPirateHelp(const std::string& text) { askForHelp(105, text, pirateHelpAskedFor); }

void MgrBuilds::ReqEngineerHelp(int number) { askForHelp(104, std::to_string(number), repairAskedFor); }

void MgrBuilds::askForRepair(int kind, int building) {
	const MgrString& texts = *g->_mgrString;
	askForHelp(kind, format(texts.findById(repairWanted), {texts.findById(building)}), repairAskedFor);
}

void MgrBuilds::askForHelp(int kind, const std::string& text, int tip) {
	MSG_CHAT_MESSAGE line;
	line.sender = g->_dataPlayer->playerId;
	line.channel = 1;  // the world's
	line.kind = static_cast<std::uint16_t>(kind);
	fillText(line.text, text);
	g->_mgrNetMsg->sendMsg(line);
	LayerTip::OpenDialog(tip);
}

void MgrBuilds::ReqBaseEnergy() { LayerBusy::ask(MSG_REQ_GATHERENEGAY(0), MSG_RESP_GATHERENEGAY::ID); }
void MgrBuilds::ReqBaseBossUpLevel(int bossId) {
	if (LayerBusy::ask(RaiseBoss(bossId), MSG_RESP_BOSSUPLV::ID)) g->_mgrPVPBoss->raising = bossId;
}

// ---- the buildings

void MgrBuilds::addBuilds(InnerBuilding* building) { _buildings.emplace(building->id(), building); }

void MgrBuilds::removeBuilds(InnerBuilding* building) {
	std::erase_if(_buildings, [building](const auto& known) { return known.second == building; });
}

InnerBuilding* MgrBuilds::getBuildsById(int id) const {
	const auto found = _buildings.find(id);
	return found == _buildings.end() ? nullptr : found->second;
}

// ---- pirates

void MgrBuilds::RespPirate(const MSG_RESP_PIRATE& raid) {
	EnemyCacheInfoManager& bosses = g->_mgrEnemy->raidBosses;
	const int hp = static_cast<int>(raid.hp), maxHp = static_cast<int>(raid.maxHp);
	if (raid.state == PiratesComing) {
		bosses.InitEnemyBlood(RaidPirates, maxHp, hp);
	} else {
		bosses.lowerEnemyBlood(RaidPirates, hp);
	}
	// Whoever had no flight left against the last ones may fly again.
	if (static_cast<int>(raid.raid) != pirates.raid) g->_mgrBattlePVP->addPVPBattleTimeLimitData(RaidPirates, -1);
	const auto helpers = arrived(raid, raid.helpers, raid.count);
	pirates = {static_cast<int>(raid.raid),  static_cast<int>(raid.robot),    wallSeconds() + raid.seconds, hp, maxHp,
	           static_cast<int>(raid.state), {helpers.begin(), helpers.end()}};
	if (raid.state == PiratesGone) clearPirateInfo();
	if (auto* city = findScreen<LayerGuiMainNew>()) city->doRespPirate();
	if (auto* screen = findScreen<LayerPirate>()) screen->initUI();
}

const RobotDataInfo* MgrBuilds::getRobotInfoById(int id) const { return findRow(_robots, id); }

// ---- the guide's hints

void MgrBuilds::CheckNewGuideStep(Enum_NewStepHint hint) {
	constexpr struct {
		Enum_NewStepHint hint;
		int code;      // as the guide knows it; 0: it has nothing to say
		int building;  // that must be open; 0: none
	} hints[] = {
	    {HintCanAdvance, 119, 0},
	    {HintNotices, 111, 0},
	    {HintDonation, 116, 0},
	    {HintBossSkills, 115, 0},
	    {HintCity, 110, 0},
	    {HintNothingToAdvance, 117, 0},
	    {HintFreeDraw, 112, 0},
	    {HintTalents, 118, BuildingHall},
	    {HintUnion, 113, BuildingAlliance},
	    {HintGalaxies, 114, BuildingAlliance},
	    {HintAuction, 0, BuildingAuction},
	};
	for (const auto& [known, code, building] : hints) {
		if (known != hint || (_hints & hint)) continue;
		if (building && !NewGuideManager::CanOpenBuild(building, false)) return;
		_hints |= hint;
		if (code) NOTIFICATION_NEWGUIDEMGR::Notify(GuideTrigger, nullptr, code, false);
	}
}

void MgrBuilds::CheckNewGuideStep() {
	CheckNewGuideStep(HintAuction);
	CheckNewGuideStep(HintCity);
	if (g->_dataPlayer->getunionId() >= 1) CheckNewGuideStep(HintUnion);
}

// ---- resources

std::string MgrBuilds::getRewardNameByTypeId(int type, bool nameWanted) {
	constexpr struct {
		int name;
		const char* picture;
	} resources[] = {{2021, "UI/UI_Icon_Diamond_S.png"},
	                 {2020, "UI/UI_Icon_Gold_S.png"},
	                 {16000, "UI/UI_Icon_Mobility.png"},
	                 {2023, "UI/UI_Icon_Honor_S.png"},
	                 {2022, "UI/UI_Icon_Energy_S.png"}};
	if (type < 1 || type > static_cast<int>(std::size(resources))) return "";
	const auto& [name, picture] = resources[type - 1];
	return nameWanted ? text(name) : picture;
}
