#include "pvp/LayerEnemyPlanetBase.h"

#include <algorithm>

#include "app/Global.h"
#include "app/overlays/LayerBusy.h"
#include "app/utils/DLArmatureHelper.h"
#include "app/widgets/putIcon.h"
#include "content/MgrAnimation.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "hangar/itemIcon.h"
#include "heroes/MgrPlayerInfo.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "net/messages/MailRecords.h"
#include "net/messages/VoiceRecords.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/LayerPVPBossDetail.h"
#include "pvp/MgrBattlePVP.h"
#include "pvp/MgrPVPBossView.h"
#include "social/MgrMail.h"

namespace {

constexpr int baseCount = 5, chipsOfPage = 5;
constexpr int tokenIcon = 151, energyIcon = 113;
constexpr char strip[] = "PanelBottom>Panel_BottomFrame>Panel_Image>Panel_BossSpirit";

// The own planets show some of them, too.
constexpr std::pair<const char*, int> skeletonFiles[] = {{"Ani_PlanetRing", 1},         {"Ani_EnemyBase_Planets", 1},
                                                         {"Ani_HudEnergyBlueLine", 1},  {"Ani_UIPlanetBase_Airport", 1},
                                                         {"Ani_UIPlanetBase_Sword", 1}, {"Ani_PVPRadar", 2},
                                                         {"U01_Boss_Seclet", 1}};

std::string numbered(const char* name, int number) { return name + std::to_string(number); }

}  // namespace

void LayerEnemyPlanetBase::onEnter() {
	LayerBase::onEnter();
	for (const auto& [name, sheets] : skeletonFiles) DLArmatureHelper::registerArmature(name, sheets);
	_root = addLayout("UI_EnemyPlanetBase.json");
	_root->pos = {0, -93};
	bindButtons();

	Ptr<Skeleton> ring;
	play(ring, "Ani_PlanetRing", _root->ui<Layout>("PanelMiddle>Panel_PlanetRing"), {440, 880}, "Start", -1, nullptr);
	_root->play("StarBlink");
	auto& top = _root->ui<Layout>("PanelTop");
	putIcon(tokenIcon, top.ui<Image>("Image_EnergyIcon"));
	auto& energy = _root->ui<Layout>("Panel_Hud_EnemyName>Panel_Energy_Time");
	if (Picture* icon = Picture::file(g->_mgrIcon->findById(energyIcon))) {
		icon->setScale(0.4f);
		icon->pos = {-20, 10};
		energy.add(icon);
	}
	renderEBossNames(false);
	doRefresh();
	visible = false;
}

void LayerEnemyPlanetBase::onExit() {
	LayerBase::onExit();
	for (const auto& [name, sheets] : skeletonFiles) DLArmatureHelper::unregisterArmature(name);
}

void LayerEnemyPlanetBase::bindButtons() {
	auto& buttons = _root->ui<Layout>("PanelBottom>Panel_BottomFrame>Panel_HUD_Bottom");
	buttons.ui<Button>("Button_Left").visible = buttons.ui<Button>("Button_Right").visible = false;
	buttons.ui<Button>("Button_Gather").onClick([] { g->_mgrMail->postMailList(MailRaid, 0); });
	buttons.ui<Button>("Button_Return").onClick([] {
		MgrPVPBossView::getInstance()->popView(ID);
		closeScreen(ID);  // no stack knows it any more when a fight didn't start
	});
	buttons.ui<Button>("Button_Rob").onClick([this] {
		if (_known) g->_mgrBattlePVP->sendRequestJoinPVP(RaidPlayer, 0, false);
	});
	buttons.ui<Button>("Button_StarCraft").onClick([this] { attack(); });
	_root->ui<Layout>("Panel_Click").onClick([this] {
		if (!_busy) attack();
	});
	_root->ui<Layout>("PanelTop>Panel_Visa").onClick([this] {
		if (!_busy) openScreen(TypeLayerPVPBattleTokenDesc);
	});
	for (int i = 0; i < baseCount; ++i)
		_root->ui<Layout>(numbered("Panel_Base_", i)).onClick([this, i] { showBoss(i); });
	_root->ui<Pages>("PageView_Icon").onTurned([this](Pages* pages) {
		initClipItemPage(pages->current());
		setSelectedChipEffect(pages->current(), 0);
	});
}

void LayerEnemyPlanetBase::doRefresh() {
	constexpr int tokens = 29004, most = 1402;
	_root->ui<TextBox>("PanelTop>Label_Num")
	    .set(format(text(tokens), {g->_dataPlayer->getpvpBattleToken(), g->_mgrConst->integer(most, 0)}));
}

void LayerEnemyPlanetBase::setPvpJoinData(const MsgHead& answer) {
	_enemy = static_cast<const MSG_RESP_JOIN_PVP&>(answer);
	_known = true;
	doRefresh();
	visible = true;
	showAniRadar();
	g->_mgrNetMsg->sendMsg(MSG_REQ_GREETING(static_cast<std::uint32_t>(_enemy.playerId)));
	doRefreshBossChip();
}

void LayerEnemyPlanetBase::attack() {
	if (!_known) return;
	const int chip = _chosen < 0 ? 0 : _chips[_chosen].id;
	LayerBusy::ask(MSG_REQ_PVP_BATTLE(RaidPlayer, chip), MSG_RESP_PVP_BATTLE::ID);
}

// ---- whose it is

void LayerEnemyPlanetBase::play(Ptr<Skeleton>& figure, const char* name, Node& place, Vec2 at, const char* movement,
                                int until, void (LayerEnemyPlanetBase::*next)()) {
	constexpr int above = 200;
	if (!figure && (figure = Skeleton::create(name))) {
		figure->pos = at;
		place.add(figure, above);
	}
	if (!figure) {
		if (next) (this->*next)();
		return;
	}
	figure->visible = true;
	figure->onMovement([this, until, next](Skeleton* played, int kind, const std::string&) {
		if (!next || kind != until) return;
		played->onMovement({});
		(this->*next)();
	});
	figure->play(movement);
}

void LayerEnemyPlanetBase::toggleUIFrame(bool on) {
	constexpr float seconds = 0.3f;
	_busy = true;
	for (const char* panel : {"PanelPlanet", "Panel_Hud_Boss"}) {
		auto& part = _root->ui<Layout>(panel);
		part.stopActions();
		part.run(act::fadeTo(seconds, on ? 255 : 0));
	}
}

void LayerEnemyPlanetBase::showAniRadar() {
	auto& profile = _root->ui<Layout>("Panel_Hud_EnemyName");
	profile.ui<Layout>("Panel_Player").visible = false;
	for (const char* label : {"Panel_Energy_Num", "Panel_Energy_Time"}) profile.ui<Layout>(label).visible = false;
	for (int i = 0; i < baseCount; ++i) _root->ui<Layout>(numbered("Panel_Base_", i)).visible = false;
	for (const Ptr<Skeleton>& figure : {_line, _bases, _sword}) {
		if (!figure) continue;
		figure->visible = false;
		figure->onMovement({});  // what the last search began doesn't go on
		figure->stop();
	}
	toggleUIFrame(false);
	renderEBossNames(false);
	play(_radar, "Ani_PVPRadar", *this, {}, "start", Skeleton::loopComplete,
	     &LayerEnemyPlanetBase::showAniEnemyProfile);
}

void LayerEnemyPlanetBase::showAniEnemyProfile() {
	if (_radar) {
		_radar->stop();
		_radar->visible = false;
	}
	_root->ui<Layout>(strip).visible = true;
	auto& profile = _root->ui<Layout>("Panel_Hud_EnemyName");
	const std::pair<const char*, std::string> labels[] = {{"Panel_Energy_Num", g->_mgrBattlePVP->enemyName()},
	                                                      {"Panel_Energy_Time", std::to_string(_enemy.energy)}};
	for (const auto& [panel, text] : labels) {
		auto& box = profile.ui<Layout>(panel);
		box.visible = true;
		box.ui<TextBox>("Label_Num").set(text);
	}
	toggleUIFrame(true);
	play(_line, "Ani_HudEnergyBlueLine", _root->ui<Layout>("Panel_LineBase"), {320, 950}, "Open", Skeleton::complete,
	     &LayerEnemyPlanetBase::showEnemyBases);
}

void LayerEnemyPlanetBase::showEnemyBases() {
	auto& player = _root->ui<Layout>("Panel_Hud_EnemyName>Panel_Player");
	auto& head = player.ui<Layout>("Panel_PlayerIcon");
	putIcon(g->_mgrPlayerInfo->getPlayerHeadIconID(_enemy.head), head);
	head.touchEnabled = true;
	head.onClick([this] { onShowEnemy(); });
	player.visible = true;
	renderEBossNames(true);
	play(_bases, "Ani_EnemyBase_Planets", _root->ui<Layout>("Panel_EBase"), {}, "Animation1", Skeleton::complete,
	     &LayerEnemyPlanetBase::basesShown);
}

void LayerEnemyPlanetBase::basesShown() {
	for (int i = 0; i < baseCount; ++i) fillBase(i);
	play(_sword, "Ani_UIPlanetBase_Sword", _root->ui<Layout>("PanelPlanet"), {120, 120}, "Animation1", -1, nullptr);
	_busy = false;
}

void LayerEnemyPlanetBase::onShowEnemy() {
	if (!_enemy.noProfile) g->_mgrPlayerInfo->postFindPlayerInfo(_enemy.playerId);
}

// ---- his bosses

const BattleFieldBossInfo* LayerEnemyPlanetBase::bossOf(int base) const {
	const auto planets = arrived(_enemy, _enemy.bosses, _enemy.bossCount);
	if (base >= static_cast<int>(planets.size())) return nullptr;
	const BattleFieldBossInfo& planet = planets[base];
	const bool guarded = planet.bossId >= 1 && planet.bossId == planet.boss.id;
	return guarded && g->_mgrPVPBoss->getPVPBossInfoById(planet.bossId) ? &planet : nullptr;
}

void LayerEnemyPlanetBase::fillBase(int base) {
	constexpr Vec2 middle{48, 48};
	auto& place = _root->ui<Layout>(numbered("Panel_Base_", base));
	place.visible = true;
	place.removeAll();
	const BattleFieldBossInfo* planet = bossOf(base);
	const InfoPVPBoss* boss = planet ? g->_mgrPVPBoss->getPVPBossInfoById(planet->bossId) : nullptr;
	Skeleton* figure = boss ? Skeleton::create(g->_mgrAnimation->findById(boss->animation))
	                        : Skeleton::create("Ani_UIPlanetBase_Airport");
	if (!figure) return;
	if (boss) figure->setScale(0.3f);
	figure->pos = middle;
	place.add(figure);
	figure->play(boss ? "Super_Stand2" : "Animation1", -1, 1);
}

void LayerEnemyPlanetBase::renderEBossNames(bool show) {
	const MgrPVPBoss& bosses = *g->_mgrPVPBoss;
	for (int i = 0; i < baseCount; ++i) {
		const BattleFieldBossInfo* planet = show ? bossOf(i) : nullptr;
		auto& label = _root->ui<Layout>(numbered("Panel_EBI_", i));
		label.visible = planet;
		if (!planet) continue;
		const DataPVPBoss boss{planet->boss, bosses.getPVPBossInfoById(planet->bossId)};
		label.ui<TextBox>("Label_EBossLvl").set(format("Lv. %d", {boss.boss.level}));
		label.ui<TextBox>("Label_EBossMight").set(format("Might:%d", {bosses.getMightByDataPVPBoss(&boss)}));
	}
}

void LayerEnemyPlanetBase::showBoss(int base) {
	const BattleFieldBossInfo* planet = _busy || !_known ? nullptr : bossOf(base);
	if (planet) LayerPVPBossDetail::showOther({planet->boss, g->_mgrPVPBoss->getPVPBossInfoById(planet->bossId)});
}

// ---- the chips

void LayerEnemyPlanetBase::doRefreshBossChip() {
	auto& panel = _root->ui<Layout>(strip);
	auto& pages = panel.ui<Pages>("PageView_Icon");
	pages.clear();
	panel.visible = false;  // until the search is over
	const auto own = arrived(_enemy, _enemy.chips, _enemy.chipCount);
	_chips.assign(own.begin(), own.end());
	if (_chips.empty())
		for (const auto& [id, type] : g->_mgrItem->queryItemInfoByType(ResGodChip)) _chips.push_back({id, 0});
	_chosen = _chips.empty() ? -1 : 0;

	const int pageCount = std::max(1, (static_cast<int>(_chips.size()) + chipsOfPage - 1) / chipsOfPage);
	for (int i = 0; i < pageCount; ++i) {
		auto* page = panel.ui<Layout>("Panel_IconBox").clone();
		page->pos = {};
		pages.insert(page);
	}
	pages.jumpTo(0);
	initClipItemPage(0);

	if (!_mark && (_mark = Skeleton::create("U01_Boss_Seclet"))) {
		constexpr int aboveAll = 10000;
		panel.add(_mark, aboveAll);
		_mark->playIndex(0, -1, 1);
	}
	if (_mark) _mark->pos = {55, 120};
	setSelectedChipEffect(0, 0);
}

void LayerEnemyPlanetBase::initClipItemPage(int number) {
	Widget* page = _root->ui<Pages>("PageView_Icon").page(number);
	for (int i = 0; page && i < chipsOfPage; ++i) {
		const std::size_t chip = number * chipsOfPage + i;
		auto& slot = page->ui<Layout>(numbered("Panel_Icon", i + 1));
		if (chip >= _chips.size() || _chips[chip].id < 1 || !slot.children().empty()) continue;
		Layout* icon = initBossChip(_chips[chip]);
		if (!icon) continue;
		icon->anchor = {0.5f, 0.5f};
		icon->pos = {70, 60};
		slot.add(icon);
		slot.onClick([this, number, i] { setSelectedChipEffect(number, i); });
	}
}

Layout* LayerEnemyPlanetBase::initBossChip(const ChipInfo& chip) {
	constexpr int purple = 3, orange = 4;
	const InfoItem* type = g->_mgrItem->queryItemTypeById(chip.id);
	Layout* icon = type ? itemFrame(_root->ui<Layout>("Panel_Templates"), type->star, type->icon) : nullptr;
	if (!icon) return nullptr;
	icon->ui<TextBox>("Label_Txt").set(std::to_string(chip.count));
	const int chance = _enemy.chipPercent / (type->star == purple ? 2 : type->star == orange ? 3 : 1);
	auto& percent = icon->ui<TextBox>("Label_Percent");
	percent.visible = chance >= 1;
	percent.set(std::to_string(chance) + "%");
	return icon;
}

void LayerEnemyPlanetBase::setSelectedChipEffect(int number, int slot) {
	const int chip = number * chipsOfPage + slot;
	Widget* page = _root->ui<Pages>("PageView_Icon").page(number);
	if (!page || chip >= static_cast<int>(_chips.size())) return;
	_chosen = chip;
	if (_mark) _mark->pos = page->ui<Layout>(numbered("Panel_Icon", slot + 1)).pos + Vec2{38, 113};
}
