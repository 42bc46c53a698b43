// The stage map. It stands in the hub, which creates it when it is first needed, and hides and shows it.
//
//   a stage is touched > its card: LayerTollgateConfirm > attack > perhaps advice: LayerPowerStrength > the fight
//   the server has settled the fight > its result: LayerTollgateCombatSettle > continue > what the victory has
//   unlocked (LayerTollgateBossORGod) and which friends are here (LayerPassTollgate) > the map: StageChart
#pragma once

#include "app/frame/LayerBase.h"
#include "hub/stages/LayerPowerStrength.h"
#include "hub/stages/LayerTollgateCombatSettle.h"
#include "hub/stages/LayerTollgateConfirm.h"
#include "hub/stages/MgrTollgate.h"
#include "hub/stages/StageChart.h"

// What the map shows when it is shown next.
enum TypeShowPanel : int { ShowResult = 0, ShowStages = 1 };

class LayerTollgate : public ScreenOf<LayerTollgate, TypeLayerTollgate> {
public:
	void open();          // with the stages of the current mode, as soon as they are known
	void doShow(bool);    // at once
	void doReturnMain();  // to the hub
	void goBack();        // the back key: closes what lies on the map, or returns to the hub
	void setshowPanelType(TypeShowPanel next) { _next = next; }

	// ---- the modes
	void EnterNormalMode() { enterMode(StagesNormal); }
	void EnterHeroMode();

	// ---- a stage, by its number in the current mode
	void doTollgate(int number);       // opens its card
	void doTollgateDelay(int number);  // a second later
	void scrollByChapterID(int number) { _chart.scrollTo(number, 1); }

	void showPowerStrength(const DataTollgate& stage) { _advice.show(stage); }
	void doCombatSettleContinue();  // what follows the result of a fight, step by step
	void closeRushResult();         // the sweep's; its stage can be swept again

	// ---- what the server has sold
	void showBuySweepCard(bool);
	void refreshSweepCardNum() { _card.refreshSweepCardNum(); }
	void goTimeLimitExtendFun() { _card.doRefLimitTimeExtendFun(); }
	void updatePlayerForces();  // and whatever else the open card asks for

	void onEnter() override;

private:
	void bindButtons();
	void buildTabs();
	void enterMode(TypeCurTollgate);
	void markMode(float seconds);
	void showResult();
	void showStages();
	bool isShown(const char* panel) const { return _root->ui<Widget>(panel).visible; }

	Layout* _root = nullptr;
	StageChart _chart;
	LayerTollgateConfirm _card;
	LayerPowerStrength _advice;
	LayerTollgateCombatSettle _result;
	TypeShowPanel _next = ShowStages;
	int _toldOfResult = 0;  // steps of doCombatSettleContinue() that are over
	float _modeButtonX = 0;
	bool _sellsCards = false;
};
