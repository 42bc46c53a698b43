#include "pvp/LayerPVPPlanetBase.h"

#include "app/Global.h"
#include "app/dialogs/LayerMessageBox.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "app/overlays/LayerGesture.h"
#include "app/utils/DLArmatureHelper.h"
#include "app/utils/DLStringHelper.h"
#include "app/widgets/showBadge.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "heroes/MgrTalent.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/MgrBuilds.h"
#include "hub/guide/NewGuideManager.h"
#include "net/MgrNetMsg.h"
#include "player/DataPlayer.h"
#include "pvp/LayerPVPBossInfo.h"
#include "pvp/MgrBossBuild.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/MgrPVPBossView.h"
#include "pvp/fleetNews.h"
#include "social/MgrMail.h"

namespace {

constexpr const char* skeletonFiles[] = {"Ani_PlanetRing",
                                         "Animation_PlanetBase_Dots",
                                         "Ani_UIPlanetBase_Lock",
                                         "Ani_UIPlanetBase_Airport",
                                         "Ani_HudEnergyBlueLine",
                                         "Ani_HoeBtn",
                                         "Ani_SpannerBtn",
                                         "Base_Stone1",
                                         "Base_Stone2"};

int energy() { return g->_dataPlayer->getDataResource().energy; }
bool storeIsFull() { return energy() >= g->_mgrPVPBoss->getMaxEnergyStorage(); }

}  // namespace

void LayerPVPPlanetBase::onEnter() {
	LayerBase::onEnter();
	for (const char* file : skeletonFiles) DLArmatureHelper::registerArmature(file, 1);
	_root = addLayout("UI_PlanetBase.json");
	_root->pos = {0, -93};  // below the hub's banner
	bindButtons();
	addRing();
	addPlanets();
	notice::observe(this, fleetSecond, [this](Object*) { onTimer(); });
	refreshEnergyAndStorage();
	refreshChips();
	onRefreshPVPEmail();

	// The ring comes in with a turn from the second planet back to the first.
	turn(-1);
	_index = 1;
	_root->play("Start");
	_root->play("StarBlink");
	g->_mgrBossBuild->sendRequestBossBuild();
}

void LayerPVPPlanetBase::onExit() {
	notice::forget(this);
	for (const char* file : skeletonFiles) DLArmatureHelper::unregisterArmature(file);
	LayerBase::onExit();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->doShowGuiMainByLayer();
}

void LayerPVPPlanetBase::bindButtons() {
	constexpr int energyIcon = 113;
	const auto bind = [this](const char* widget, auto act) { _root->ui<Widget>(widget).onClick(act); };
	bind("Button_Gather", [] { g->_mgrMail->postMailList(MailRaid, 0); });
	bind("Button_Return", [] { MgrPVPBossView::getInstance()->popView(ID); });
	bind("Button_Rob", [] {
		if (NewGuideManager::CanOpenModel(TypeLayerEnemyPlanetBase, true)) g->_mgrBuilds->ReqBaseEnergy();
	});
	bind("Button_StarCraft", [this] { openBoss(); });
	bind("PanelBottom>Button_Left", [this] { turn(-1); });
	bind("PanelBottom>Button_Right", [this] { turn(1); });
	bind("Panel_Btn_Energy", [this] { gatherEnergy(); });
	bind("Panel_BtnRepair>Panel_Click", [this] { offerRepair(); });

	_root->ui<Image>("Panel_Energy>Image_EnergyIcon").load(g->_mgrIcon->findById(energyIcon));
	auto& explanation = _root->ui<Layout>("Panel_EnergyDesc");
	bind("Panel_Energy>Panel_Click", [&explanation] { explanation.visible = true; });
	bind("Panel_EnergyDesc>Button_Close", [&explanation] { explanation.visible = false; });

	bind("Panel_Click", [this] { touchPlanet(); });  // the nearest of this name
	for (const char* chips : {"Panel_Chip0", "Panel_Chip1"}) bind(chips, [this] { collectChips(); });

	LayerGesture::create(
	    _root,
	    [this](GestureDirection way) {
		    if (way == GestureRight) turn(1);
		    if (way == GestureLeft) turn(-1);
	    },
	    {625, 850}, 5, 120, false);
}

void LayerPVPPlanetBase::addRing() {
	if (auto* ring = Skeleton::create("Ani_PlanetRing")) {
		ring->pos = {440, 880};
		_root->ui<Layout>("PanelMiddle>Panel_PlanetRing").add(ring);
		ring->play("Start", -1, 1);
	}
	if (auto* spanner = Skeleton::create("Ani_SpannerBtn")) {
		auto& button = _root->ui<Layout>("Panel_BtnRepair");
		spanner->pos = button.box().middle();
		button.add(spanner);
		spanner->play("Start", -1, 1);
	}
}

void LayerPVPPlanetBase::addPlanets() {
	auto& ring = _root->ui<Layout>("PanelMiddle>Panel_Bases");
	for (int i = 0; i < static_cast<int>(_planets.size()); ++i) {
		auto* planet = _root->ui<Layout>("PanelPlanet").clone<Layout>();
		planet->name = format("PlanetBase%d", {i});
		planet->anchor = {0.5f, 0.5f};
		planet->visible = planet->touchEnabled = false;
		planet->ui<Layout>("Panel_Circle").opacity = 0;
		planet->ui<Image>("Image_Planet").load(format("UI/UI_PlanetBase_Planet%d.png", {i + 1}));
		planet->ui<Image>("Image_TriangleSignal").visible = false;
		ring.add(planet);
		_planets[i] = planet;
	}
}

void LayerPVPPlanetBase::refreshBases() {
	if (_animating) return;
	_mode = idle;
	const bool opened = build() && !_root->ui<Layout>("Panel_Hud_CollectEnergy").visible;
	if (opened) {
		_animating = true;
		_mode = showing;
		showMainPlanetEnergy(showing);
	} else {
		showPlanetBoss();
	}
	onTimer();
}

const DataBossBuild* LayerPVPPlanetBase::build() const { return g->_mgrBossBuild->getBossBuildByBuildId(_index + 1); }

const DataPVPBoss* LayerPVPPlanetBase::getCurrentBossData() const {
	const DataBossBuild* front = build();
	return front && front->boss > 0 ? g->_mgrPVPBoss->getPVPBossData(front->boss, true) : nullptr;
}

// ---- touches

void LayerPVPPlanetBase::turn(int direction) {
	if (_animating) return;
	_direction = direction;
	_animating = true;
	_mode = hiding;
	showMainPlanetRing(hiding);
}

// The boss's screen takes this one's place.
void LayerPVPPlanetBase::openBoss() {
	const DataPVPBoss* boss = getCurrentBossData();
	const int id = boss ? boss->boss.id : 0;
	MgrPVPBossView::getInstance()->pushView(TypeLayerPVPBossInfo);
	auto* screen = findScreen<LayerPVPBossInfo>();
	if (!screen) return;
	id ? screen->renderCurrentBossById(id) : screen->doRefresh();
}

void LayerPVPPlanetBase::touchPlanet() {
	constexpr int opensAtLevel = 28016;
	if (build()) return openBoss();
	const PlayerLV* before = g->_mgrTalent->getPlayerUpgradeByBaseId(_index + 1);
	LayerTip::OpenDialog(format(text(opensAtLevel), {before ? before->id + 1 : 0}));
}

void LayerPVPPlanetBase::gatherEnergy() {
	constexpr int nothingGathered = 28017;
	if (storeIsFull()) return LayerTip::OpenDialog(nothingGathered);
	LayerBusy::ask(MSG_REQ_GATHERENEGAY(_index + 1), MSG_RESP_GATHERENEGAY::ID);
}

void LayerPVPPlanetBase::collectChips() {
	constexpr int full = 28018;
	constexpr std::uint16_t waitingChips = 10706;
	storeIsFull() ? LayerTip::OpenDialog(full) : g->_mgrNetMsg->ask(waitingChips);
}

void LayerPVPPlanetBase::offerRepair() {
	constexpr int question = 28015;
	const DataPVPBoss* boss = getCurrentBossData();
	if (!boss || boss->boss.damage < 1) return;
	auto* box = openScreen<LayerMessageBox>();
	if (!box) return;
	const auto repair = [id = boss->boss.id] {
		const DataPVPBoss* boss = g->_mgrPVPBoss->getBossById(id);
		if (!boss || boss->boss.damage < 1) return;  // it has healed meanwhile
		MgrPVPBossView::getInstance()->setBossDataDiff(MgrPVPBossView::repairAsked);
		g->_mgrBuilds->ReqRepairBase(id);
	};
	box->Init(format(text(question), {g->_mgrPVPBoss->getRepairCost(*boss)}), repair, {}, false);
}

// ---- each second

void LayerPVPPlanetBase::onTimer() {
	refreshEnergyAndStorage();
	refreshChips();
	if (!build()) return;
	refreshDamage();
	refreshProduction();
}

void LayerPVPPlanetBase::refreshEnergyAndStorage() {
	constexpr int perHour = 28021;
	const int most = g->_mgrPVPBoss->getMaxEnergyStorage();
	auto& total = _root->ui<TextBox>("Panel_Energy>Label_EngTotal");
	total.set(format("%s/%d", {g->_dataPlayer->getEnergy(), most}));
	total.colour = storeIsFull() ? colour::orange : energy() > 0.8 * most ? colour::green : colour::white;
	_root->ui<TextBox>("Panel_Energy>Label_EngPerHour")
	    .set(format(text(perHour), {g->_mgrBossBuild->getTotalProductivity()}));
}

void LayerPVPPlanetBase::refreshChips() {
	constexpr int chipsOf[] = {1, 4};  // from so many on each heap lies there
	for (int heap = 0; heap < 2; ++heap) {
		Skeleton*& stones = _stones[heap];
		const bool there = g->_dataPlayer->bossChips >= chipsOf[heap];
		if (there && !stones) {
			stones = Skeleton::create(format("Base_Stone%d", {heap + 1}));
			if (!stones) continue;
			stones->anchor = {0, 0};
			_root->ui<Layout>(format("Panel_Chip%d", {heap})).add(stones);
		}
		if (!stones) continue;
		const bool stands = stones->movement() == "Stand";
		if (there && !stands) stones->play("Stand", -1, 1);
		if (!there && stands) stones->play("End");
	}
}

void LayerPVPPlanetBase::refreshDamage() {
	constexpr int damaged = 28022;
	auto& panel = _root->ui<Layout>("Panel_Hud_BossDamaged");
	const DataPVPBoss* boss = getCurrentBossData();
	if (!boss) {
		_root->ui<Layout>("Panel_Hud_BossInfo").visible = false;
		planet().ui<Layout>("Panel_AniBase").tint = colour::white;
	}
	if (boss && boss->boss.damage >= 1) {
		panel.visible = true;
		if (!_animating) panel.opacity = 255;
		panel.ui<TextBox>("Label_RepairTime")
		    .set(DLStringHelper::getTimeHMSBySeconds(static_cast<int>(boss->boss.repairSeconds)));
		panel.ui<TextBox>("Label_Damage").set(format(text(damaged), {int{boss->boss.damage}}));
	} else if (panel.visible) {  // the repair is done
		panel.visible = false;
		flash(false);
		if (boss && !_animating) showBossInfo(*boss);
	}
}

void LayerPVPPlanetBase::refreshProduction() {
	const DataBossBuild& front = *build();
	const int produced = g->_mgrBossBuild->getBuildProduction(front.id);
	auto& amount = _root->ui<TextBox>("Panel_Energy_Num>Label_Num");
	amount.set(std::to_string(produced));
	amount.colour = front.seconds > 0 ? colour::white : colour::green;
	const bool runs = produced >= 1 || front.boss > 0;
	_root->ui<TextBox>("Panel_Energy_Time>Label_Num")
	    .set(runs ? DLStringHelper::getTimeHMSBySeconds(static_cast<int>(front.seconds)) : "");
}

void LayerPVPPlanetBase::onRefreshPVPEmail() {
	showBadge(_root->ui<Image>("Panel_Button_Gather>Image_Hint"), g->_dataPlayer->notifyNumbers[NotifyRaids]);
}
