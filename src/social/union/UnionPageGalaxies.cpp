#include "social/union/UnionPageGalaxies.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/DLStringHelper.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "hub/city/MgrBuilds.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "pvp/MgrBattlePVP.h"
#include "social/MgrUnion.h"
#include "social/union/LayerUnionMain.h"

namespace {

int yieldPerHour(const GlaxyData& galaxy, const GlaxyUpgradeData& level) {
	constexpr double secondsOfHour = 3600, perMille = 1000;
	return static_cast<int>(galaxy.production * secondsOfHour * (level.bonus / perMille + 1));
}

int distanceTo(const GlaxyData* galaxy) {
	constexpr int divisor = 1247;
	const int most = g->_mgrConst->integer(divisor, 0);
	return galaxy && most > 0 ? (g->_dataPlayer->getunionId() + galaxy->coordinates) % most + 1 : 0;
}

void askForWar(int unionId, const std::string& name) {
	constexpr int question = 27210;
	LayerTip::OpenConfirmDialog(format(text(question), {name}),
	                            [unionId] {
		                            const DataPlayer& player = *g->_dataPlayer;
		                            g->_mgrUnion->ReqUnionOperator(static_cast<int>(player.playerId),
		                                                           player.getunionId(), unionId,
		                                                           MSG_REQ_ALLYUNION_OPER::declareWar);
	                            },
	                            {});
}

}  // namespace

UnionPageGalaxies::UnionPageGalaxies(LayerUnionMain& screen)
    : UnionPage(screen, "Panel_1_UnionWar"),
      _list(_panel.ui<Pages>("PageView_ListBox"), [this](int) { reload(); }),
      _menu(screen) {}

void UnionPageGalaxies::reload() { g->_mgrUnion->ReqGlaxyList(_list.kind(), _list.page()); }

// ---- the list

void UnionPageGalaxies::showGlaxy(const MSG_RESP_KINGDOMRANK& answer) {
	if (!isWanted()) return;
	light(UnionWar);
	show();
	_screen.initBottomButton();
	_menu.hide();
	_target = answer.target;
	List* rows = _list.open(answer.kind, answer.pages, answer.page);
	auto& number = _panel.ui<TextBox>("Label_Number");
	number.visible = answer.pages != 0;
	number.set(_list.number());
	if (!rows) return;
	tellIfEmpty(answer.count);
	const KingdomRank* open = nullptr;  // since before
	for (const KingdomRank& galaxy : arrived(answer, answer.galaxies, answer.count)) {
		auto* row = _panel.ui<Layout>("Panel_List").clone<Layout>();
		row->tag = galaxy.galaxyId;
		initGlaxyItem(*row, galaxy);
		row->onTouch([this, galaxy, row](Object*, TouchEventType type) {
			_menu.hide();
			if (type != TouchEventType::ended) return;
			touched(galaxy);
			scrollToEnd(*_list.current(), *row);
		});
		rows->insert(row);
		if (galaxy.galaxyId == _unfolded) open = &galaxy;
	}
	if (open) touched(*open);
}

void UnionPageGalaxies::initGlaxyItem(Layout& row, const KingdomRank& galaxy) {
	constexpr int anHour = 27463;
	const GlaxyData* place = g->_mgrUnion->getDataByGlaxyId(galaxy.galaxyId);
	const GlaxyUpgradeData* level = g->_mgrUnion->getGlaxyUpgradeByLevel(galaxy.level);
	if (place) {
		row.ui<Image>("Image_Icon").load(g->_mgrIcon->findById(place->icon));
		row.ui<TextBox>("Label_Name").set(text(place->name));
		row.ui<Image>("Image_82").load(MgrBuilds::getRewardNameByTypeId(place->item_type, false));
	}
	if (place && level) row.ui<TextBox>("Label_People").set(format(text(anHour), {yieldPerHour(*place, *level)}));
	row.ui<TextBox>("Label_LVValue").set(std::to_string(galaxy.level));
	row.ui<Widget>("Label_Time").visible = row.ui<Widget>("Label_BeforWar").visible = false;
	if (_target > 0 && _target == galaxy.galaxyId) row.ui<Image>("Image_Bg").load("UI/UI_Union_ListBox4.png");

	const int id = galaxy.galaxyId;
	row.ui<Button>("Button_Manage").onClick([this, galaxy, &row] { _menu.pop(galaxy, row); });
	row.ui<Button>("Button_Reward").onClick([id] {
		g->_mgrUnion->ReqGlaxyOperator(MSG_REQ_KINGDOM_OPER::collect, id);
	});
	row.ui<Button>("Button_Mark").onClick([id] { g->_mgrUnion->ReqGlaxyMarkTarget(id); });
	row.ui<Button>("Button_Attack").onClick([this, id] { attack(id); });
	row.ui<Button>("Button_AskWar")
	    .onClick([holder = static_cast<int>(galaxy.holder), name = fieldText(galaxy.holderName)] {
		    askForWar(holder, name);
	    });
	offer(row, galaxy);
}

// What the player may do depends on who holds the galaxy, and on what he is in his union.
void UnionPageGalaxies::offer(Layout& row, const KingdomRank& galaxy) {
	constexpr int leader = 0, officer = 2;
	const int position = g->_dataPlayer->getunionPosition();
	const bool ours = galaxy.holder != 0 && galaxy.state == KingdomRank::ours;
	const bool open = !ours && (galaxy.holder == 0 || galaxy.state == KingdomRank::open);
	const bool others = !ours && !open && galaxy.holder >= 1 && galaxy.state == KingdomRank::others;
	if (!ours && !open && !others) return;

	const auto showIf = [&row](bool shown, const char* button) { row.ui<Button>(button).visible = shown; };
	showIf(ours && position >= leader && position <= officer, "Button_Manage");
	showIf(ours, "Button_Reward");
	showIf(!ours && position == leader && _target != galaxy.galaxyId, "Button_Mark");
	showIf(open, "Button_Attack");
	showIf(others && position == leader, "Button_AskWar");
	if (open) countDown(row, galaxy.warSeconds);
}

// Before the first attack both sides prepare. The list is asked for again when that ends.
void UnionPageGalaxies::countDown(Layout& row, int warSeconds) {
	constexpr int preparation = 1258, end = 1236;
	const InfoConst* prepared = g->_mgrConst->findById(preparation);
	if (!warSeconds || !prepared || !g->_mgrConst->findById(end) || warSeconds >= prepared->v_integer) return;
	row.ui<Button>("Button_Mark").visible = row.ui<Button>("Button_Attack").visible = false;
	row.ui<TextBox>("Label_BeforWar").visible = true;
	auto& time = row.ui<TextBox>("Label_Time");
	time.visible = true;
	time.set("");
	time.tag = prepared->v_integer - warSeconds;
	time.every("countdown", 1, [this, &time](float) {
		if (_screen.getcurrentMainBtnStatue() != UnionWar) return;
		if (time.tag > 1) return time.set(DLStringHelper::getTimeHMSBySeconds(--time.tag));
		time.stopTimer("countdown");
		time.set(DLStringHelper::getTimeHMSBySeconds(0));
		reload();
	});
}

// ---- the open row

Layout* UnionPageGalaxies::rowOf(int galaxyId) const {
	const List* rows = _list.current();
	for (int i = 0; rows && i < rows->count(); ++i)
		if (rows->item(i)->tag == galaxyId) return dynamic_cast<Layout*>(rows->item(i));
	return nullptr;
}

void UnionPageGalaxies::touched(const KingdomRank& galaxy) {
	Layout* row = rowOf(galaxy.galaxyId);
	if (!row) return;
	const bool marked = _target > 0 && _target == galaxy.galaxyId;
	if (row->ui<Widget>("Panel_Add").visible) return fold(galaxy.galaxyId, false, false);
	if (_unfolded != galaxy.galaxyId) fold(_unfolded, false, _target > 0 && _target == _unfolded);
	fold(galaxy.galaxyId, true, marked);
	initGlaxyDetail(*row, galaxy);
}

void UnionPageGalaxies::fold(int galaxyId, bool unfold, bool marked) {
	constexpr float lowerPart = 93;
	constexpr const char* pictures[2][2] = {{"UI/UI_Union_ListBox.png", "UI/UI_Union_ListBox4.png"},
	                                        {"UI/UI_Union_ListBox3.png", "UI/UI_Union_ListBox5.png"}};
	if (Layout* row = rowOf(galaxyId)) foldRow(*_list.current(), *row, unfold, pictures[unfold][marked], lowerPart);
	_unfolded = unfold ? galaxyId : 0;
}

void UnionPageGalaxies::initGlaxyDetail(Layout& row, const KingdomRank& galaxy) {
	constexpr int cost = 28272, noHolder = 27404, distance = 27299;
	const GlaxyUpgradeData* level = g->_mgrUnion->getGlaxyUpgradeByLevel(galaxy.level);
	const auto set = [&row](const char* label, const std::string& text) { row.ui<TextBox>(label).set(text); };
	set("Label_UpgradeValue", level && level->Cost_energy ? format(text(cost), {level->Cost_energy}) : "");
	if (level) set("Label_DurableValue", format("%d / %d", {static_cast<int>(galaxy.durability), level->endurance}));
	set("Label_BelongValue", galaxy.holder ? fieldText(galaxy.holderName) : text(noHolder));
	set("Label_DistanceValue", format(text(distance), {distanceTo(g->_mgrUnion->getDataByGlaxyId(galaxy.galaxyId))}));
}

// ---- what the player does

void UnionPageGalaxies::attack(int galaxyId) {
	constexpr int holdsEnough = 27490;
	const DataPlayer& player = *g->_dataPlayer;
	const UnionDataInfo* level = g->_mgrUnion->getUnionTechDataByLevel(player.getunionLevel());
	if (!level || level->Starfields <= player.getunionKingdom()) LayerTip::OpenDialog(holdsEnough);
	_attacked = galaxyId;
	g->_mgrBattlePVP->sendRequestJoinPVP(RaidUnionWar, galaxyId, false);
}

void UnionPageGalaxies::doGlaxyLimitTimeFun() {
	if (_attacked > 0) g->_mgrBattlePVP->sendRequestJoinPVP(RaidUnionWar, _attacked, false);
}

void UnionPageGalaxies::RespGLaxyOperator(const MSG_RESP_KINGDOM_OPER& answer) {
	constexpr int repaired = 27309;
	switch (answer.operation) {
		case MSG_REQ_KINGDOM_OPER::collect:
			return LayerTip::OpenRewardConfirmBox({{answer.rewardId, answer.result}}, "", false);
		case MSG_REQ_KINGDOM_OPER::repair: LayerTip::OpenDialog(repaired); return reload();
		case MSG_REQ_KINGDOM_OPER::upgrade: playSuccess(); return reload();
	}
}

void UnionPageGalaxies::playSuccess() {
	constexpr int movement = 2, aboveAll = 99999;
	constexpr float seconds = 0.8f;
	Skeleton* effect = Skeleton::create("U01_Sfx_Success");
	if (!effect) return;
	_screen.add(effect, aboveAll);
	effect->playIndex(movement);
	effect->run(act::seq({act::delay(seconds), act::removeSelf()}));
}

void UnionPageGalaxies::RespGlaxyChangeTaget(const MSG_RESP_ALLY_CHANGETARGET&) {
	constexpr int marked = 27405;
	LayerTip::OpenDialog(marked);
	reload();
}
