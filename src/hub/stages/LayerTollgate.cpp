#include "hub/stages/LayerTollgate.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerPOPNotes.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/WaitingTodoObj.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/shop/MgrShop.h"
#include "hangar/LayerCabin.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/MgrBuilds.h"
#include "hub/stages/LayerTollgateBossORGod.h"
#include "hub/stages/StageFriends.h"
#include "net/messages/PaidAction.h"
#include "player/DataPlayer.h"
#include "pvp/MgrPVPBossView.h"

namespace {

constexpr char shop[] = "Panel_goumaisaodangka", sweepResult[] = "Panel_saodangwancheng";
constexpr int openingSound = 3032, sweepCardIcon = 9105;

constexpr struct {
	const char* panel;
	const char* icon;
	int offer;  // the constant that tells how many cards
} cardOffers[] = {{"Panel_Buy_1_0", "Image_IconBox10_0>Image_Icon", 1411},
                  {"Panel_Buy_1_0_1", "Image_IconBox10_0_1>Image_Icon", 1412}};

void mark(Widget& tab, bool chosen) {
	constexpr RGBA bright{117, 230, 250};
	constexpr float larger = 1.2f;
	tab.ownColour() = chosen ? bright : RGBA{};
	tab.setScale(chosen ? larger : 1);
}

void openHangar() {
	if (auto* hangar = openScreen<LayerCabin>()) hangar->initEnter(2);
}

void openPlanets() {
	if (!MgrPVPBossView::mayOpenPlanets()) return;
	if (auto* map = findScreen<LayerTollgate>()) map->doReturnMain();
	MgrPVPBossView::getInstance()->pushView(TypeLayerPVPPlanetBase);
}

}  // namespace

void LayerTollgate::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_PVE.json", 1000);
	_chart.init(_root->ui<Layout>("Panel_PVE_Tollgate"), [this](int number) { doTollgate(number); });
	_card.init(*_root);
	_advice.init(*_root);
	_result.init(*_root);
	bindButtons();
	_modeButtonX = _root->ui<Button>("Button_Normal_PVE").pos.x;
	if (g->_mgrTollgate->getTypeCurTollgate() == StagesPVP) g->_mgrTollgate->setTypeCurTollgate(StagesNormal);
	markMode(0);
}

void LayerTollgate::bindButtons() {
	_root->ui<Button>("Button_PVE_Returns").onClick([this] { doReturnMain(); });
	_root->ui<Button>("Button_Normal_PVE").onClick([this] {
		if (g->_mgrTollgate->getTypeCurTollgate() != StagesNormal) EnterNormalMode();
	});
	_root->ui<Button>("Button_Hero_PVE").onClick([this] {
		if (g->_mgrTollgate->getTypeCurTollgate() != StagesHero) EnterHeroMode();
	});
	_root->ui<Button>("Button_PVE_Cabin").onClick(openHangar);
	_root->ui<Button>("Button_PVE_Boss").onClick(openPlanets);

	auto& offers = _root->ui<Layout>(shop);
	offers.ui<Button>("Button_Close").onClick([this] { showBuySweepCard(false); });
	for (const auto& [panel, icon, offer] : cardOffers) {
		auto& box = offers.ui<Layout>(panel);
		box.ui<Image>(icon).load(g->_mgrIcon->findById(sweepCardIcon));
		box.ui<TextBox>("Label_Value").set(std::to_string(g->_mgrConst->integer(offer, 0)));
		box.ui<Button>("Button_Buy_0").onClick([id = offer] { g->_mgrShop->buy(PaidAction::sweepCards, id); });
	}
}

// ---- showing and hiding

void LayerTollgate::open() {
	_next = ShowStages;
	WaitingTodoObj::Init(
	    WAIT_STAGES,
	    [] {
		    if (auto* map = findScreen<LayerTollgate>()) map->doShow(true);
	    },
	    WaitingTodoFirst);
	if (g->_mgrTollgate->hasRecords()) {
		WaitingTodoObj::DoSomething(WAIT_STAGES, WaitingTodoFirst);
	} else {
		g->_mgrTollgate->sendRequestStage();
	}
}

void LayerTollgate::doShow(bool show) {
	_card.onHide();
	_advice.onHide();
	_result.hide();
	visible = show;
	if (!show) return _chart.finishPath();
	LayerPOPNotes::CloseNotes();
	g->_mgrSound->playEffect(openingSound);
	_root->play("PVETollgate_Show");
	updatePlayerForces();
	if (_next == ShowResult && g->_mgrTollgate->getRecvCombatSettleFlag()) {
		showResult();
	} else {
		showStages();
	}
}

void LayerTollgate::doReturnMain() {
	doShow(false);
	g->_mgrTollgate->resetAssistantData();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->doShowGuiMainByLayer();
	g->_mgrBuilds->showRise();
}

void LayerTollgate::goBack() {
	if (_sellsCards) return showBuySweepCard(false);
	if (isShown(sweepResult)) return closeRushResult();
	if (isShown("Panel_CombatSettle") || isShown("Panel_CombatSettle_Lost")) return doCombatSettleContinue();
	if (isShown("Panel_Tollgate_StrengthWeak")) return _advice.onHide();
	if (_card.getshowTollgateInfo()) return _card.onHide();
	doReturnMain();
}

void LayerTollgate::updatePlayerForces() {
	_root->ui<TextBox>("Label_MainUI_CombatData").set(g->_dataPlayer->getforces());
	_card.refresh();
}

// ---- the stages

void LayerTollgate::showStages() {
	_next = ShowStages;
	MgrTollgate& stages = *g->_mgrTollgate;
	buildTabs();
	if (!stages.getRecvCombatSettleFlag()) {
		_chart.build();
		const DataTollgate* next = stages.getNextTollgate();
		if (next) _chart.scrollTo(next->section.id_tollgate);
		return;
	}
	const int fought = stages.getCurTollgateId();
	const bool opensNext = stages.getCurPassState() == PassOpen && stages.getDataCombatSettle().stars > 0;
	_chart.build(opensNext ? fought + 1 : 0);
	_chart.scrollTo(fought);
	if (opensNext) _chart.lightPath(fought);
	stages.setRecvCombatSettleFlag(false);
	stages.resetDataCombatSettle();
}

// A tab for each chapter of the mode. It leads to the chapter's first stage.
void LayerTollgate::buildTabs() {
	const auto& stages = g->_mgrTollgate->getTollgates(g->_mgrTollgate->getTypeCurTollgate());
	auto& tabs = _root->ui<List>("ListView_Chapters");
	const Widget* last = nullptr;
	for (int i = 0; i < tabs.count(); ++i) {
		auto* tab = dynamic_cast<TextBox*>(tabs.item(i));
		const auto first = std::find_if(stages.begin(), stages.end(),
		                                [i](const auto& stage) { return stage->chapter.id % 100 == i + 1; });
		tab->visible = first != stages.end();
		mark(*tab, false);
		if (!tab->visible) continue;
		last = tab;
		tab->set(text((*first)->chapter.name));
		tab->onClick([this, &tabs, tab, number = (*first)->section.id_tollgate] {
			for (int other = 0; other < tabs.count(); ++other) mark(*tabs.item(other), false);
			mark(*tab, true);
			_chart.scrollTo(number, 1);
		});
	}
	tabs.refresh();
	const float end = last ? (last->toParent() * Vec2{last->box().maxX(), 0}).x : 0;
	tabs.innerSize({end, tabs.size().height});  // or one could swipe on to where the hidden ones stand
}

void LayerTollgate::doTollgate(int number) {
	const DataTollgate* stage = g->_mgrTollgate->FindTollgateByTid(number);
	if (!stage || _card.getshowTollgateInfo()) return;
	g->_mgrTollgate->chooseAssistant(stage->section.assistant);
	_card.show(number);
}

void LayerTollgate::doTollgateDelay(int number) {
	after(1, [this, number] { doTollgate(number); });
}

// ---- the modes

void LayerTollgate::EnterHeroMode() {
	const MgrTollgate& stages = *g->_mgrTollgate;
	const DataTollgate* opens = stages.FindTollgateBySid(stages.getSidOfHeroPre());
	if (!opens) return log("Error in getHeroPreTollgateID.");
	if (stages.getMaxSectionId(StagesNormal) >= opens->section.id) return enterMode(StagesHero);
	LayerTip::OpenDialog(format(text(11200), {opens->section.id_tollgate, stages.getMaxTollgateId(StagesNormal)}));
}

void LayerTollgate::enterMode(TypeCurTollgate mode) {
	g->_mgrTollgate->setTypeCurTollgate(mode);
	markMode(0.5f);
	open();
}

void LayerTollgate::markMode(float seconds) {
	constexpr float aside = 60;
	constexpr int sliding = 1;
	const bool hero = g->_mgrTollgate->getTypeCurTollgate() == StagesHero;
	for (const auto& [name, chosen] : {std::pair("Button_Normal_PVE", !hero), {"Button_Hero_PVE", hero}}) {
		auto& button = _root->ui<Button>(name);
		button.look(chosen ? Button::highlighted : Button::normal);
		button.stopTag(sliding);
		button.run(act::moveTo(seconds, {_modeButtonX + (chosen ? 0 : aside), button.pos.y}), sliding);
	}
}

// ---- the result of a fight

void LayerTollgate::showResult() {
	const DataCombatSettle result = g->_mgrTollgate->getDataCombatSettle();
	_toldOfResult = 0;
	if (result.isSweep || result.result != 0) showStages();  // and of a failure the player knows already
	if (result.result == 0) _result.show(result);
}

void LayerTollgate::doCombatSettleContinue() {
	const MgrTollgate& stages = *g->_mgrTollgate;
	const bool firstVictory = stages.getCurPassState() == PassOpen && stages.getDataCombatSettle().stars > 0;
	while (firstVictory && _toldOfResult < 2) {
		const int step = _toldOfResult++;
		if (step == 0 && LayerTollgateBossORGod::hasNews()) return openScreen(TypeLayerTollgateBossORGod);
		if (step == 1 && LayerPassTollgate::hasFriends()) return openScreen(TypeLayerPassTollgate);
	}
	_next = ShowStages;
	doShow(true);
}

void LayerTollgate::closeRushResult() {
	_result.hide();
	doTollgate(_card.stageNumber());
}

// ---- the shop of sweep cards

void LayerTollgate::showBuySweepCard(bool show) {
	_sellsCards = show;
	auto& offers = _root->ui<Layout>(shop);
	offers.stopActions();
	offers.run(act::moveTo(0.3f, {show ? 0.f : 640.f, 369}));
}
