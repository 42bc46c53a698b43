#include "hub/LayerGuiMain.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "app/scenes/screens.h"
#include "app/utils/DLTimerHelper.h"
#include "app/utils/WaitingTodoObj.h"
#include "content/MgrIcon.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/MgrTask.h"
#include "fight/battle/MgrBattle.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/MgrTollgate.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

constexpr struct {
	const char* button;
	TypeLayer screen;
} menu[] = {
    {"Button_MainUI_FriendsButton", TypeLayerFriends},
    {"Button_MainUI_NewsButton", TypeLayerMail},
    {"Button__MainUI_TaskButton", TypeLayerTask},
    {"Button_MainUI_Vitality", TypeLayerActiveReward},
    {"Button_Button_MenuButton", TypeLayerSetting},
    {"Button__MainUI_DrawButton", TypeLayerActivity},
    {"Button_MainUI_DrawButton", TypeLayerLotto},
    {"Button_VIP", TypeLayerVip},
    {"Button_Chat", TypeLayerChat},
    {"Button_MainUI_BuyDiamond", TypeLayerRecharge},
};

// Their functions come with the campaign, the shop and the battle token.
constexpr const char* withoutFunction[] = {"Image_Hint_Start", "Button_FirstBuy", "Button_MainUI_BuyEnergy"};

}  // namespace

void LayerGuiMain::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_MainUI.json", 100);
	showButtons();
	updatePlayerInfo();
	g->_mgrTask->refreshTaskStack();  // tasks that were finished in a fight
	comeFromFight();
}

bool LayerGuiMain::showsStageMap() const {
	const Node* map = child(stageMapTag);
	return map && map->visible;
}

void LayerGuiMain::showButtons() {
	for (const auto& [name, screen] : menu) {
		Button& button = _root->ui<Button>(name);
		button.visible = hubScreens.count(screen) > 0;
		button.onClick([id = screen] { openScreen(id); });
	}
	_root->ui<Button>("Button_Start").onClick([this] { startNextStage(); });
	_root->ui<Button>("Button_MainUI_BuyEnergy_2").onClick(LayerTip::OpenConfirmBuyActionDialog);
	_root->ui<Widget>("Image_MainUI_PicFrame").onTouch([this](Object*, TouchEventType type) { pressHead(type); });
	for (const char* name : withoutFunction) _root->ui<Widget>(name).visible = false;
}

// Testers hold it down. The player's profile will answer a short touch.
void LayerGuiMain::pressHead(TouchEventType type) {
	DLTimerHelper* held = DLTimerHelper::getInstance(18);
	if (type == TouchEventType::began) held->startRecording(true);
	if (type != TouchEventType::ended) return;
	if (g->_mgrLogin->onTestServer() && held->getDurationInSecond() >= 3) openScreen(TypeLayerDebugDialogue);
	held->stopRecording();
}

void LayerGuiMain::updatePlayerInfo() {
	const DataPlayer& player = *g->_dataPlayer;
	const std::pair<const char*, std::string> texts[] = {
	    {"Label_MainUI_PlayerName", player.getPlayerName()}, {"Label_MainUI_Gold", player.getGold()},
	    {"Label_MainUI_Diamond", player.getDiamond()},       {"Label_MainUI_Energy", player.getEnergy()},
	    {"Label_MainUI_Honor", player.getHonor()},           {"Label_MainUI_BloodMob", player.getActionandMax()},
	};
	for (const auto& [label, text] : texts) _root->ui<TextBox>(label).set(text);
	_root->ui<LoadingBar>("ProgressBar_MainUI_BloodMob").setPercent(player.getActionPrecent());
	const int head = g->_mgrPlayerInfo->getPlayerHeadIconID(player.headIcon);
	_root->ui<Image>("Image_MainUI_Pic").load(g->_mgrIcon->findById(head));
}

// ---- the campaign. Until there is a stage map, the button leads straight into the next stage.

void LayerGuiMain::startNextStage() {
	constexpr int somethingWrong = 1001;
	MgrTollgate& stages = *g->_mgrTollgate;
	stages.setTypeCurTollgate(StagesNormal);
	const DataTollgate* next = stages.getNextTollgate();
	if (!next) {
		LayerTip::OpenDialog(somethingWrong);
		return stages.sendRequestStage();  // the records got lost
	}
	g->_mgrBattle->setBattleBossForce(next->section.power);
	stages.chooseAssistant(next->section.assistant);
	stages.reqJoinStage(next->section.id, false);
}

// The settlement comes from the server, before the hub stands or after.
void LayerGuiMain::comeFromFight() {
	const TypeBattleState state = g->_mgrBattle->getState();
	if (state != BattleQuit && state != BattlePlaneDown) return;
	if (g->_mgrTollgate->getTypeCurTollgate() == StagesPVP) return;
	g->_mgrBattle->clearAll();
	LayerBusy::show(!g->_mgrTollgate->getRecvCombatSettleFlag());
	WaitingTodoObj::DoSomething(WAIT_SETTLEMENT, WaitingTodoSecond);
}

void LayerGuiMain::doRecvMsgRespStage() {
	constexpr int goldText = 2009, upgradeText = 5002, wonSound = 3006, lostSound = 3007;
	MgrTollgate& stages = *g->_mgrTollgate;
	const DataCombatSettle settled = stages.getDataCombatSettle();
	stages.resetDataCombatSettle();
	if (settled.result != 0) return;  // the player has been told why
	g->_mgrSound->playEffect(settled.stars > 0 ? wonSound : lostSound);
	if (settled.stars < 1) return LayerTip::OpenDialog(upgradeText);
	std::string stars;
	for (int i = 0; i < settled.stars; ++i) stars += "★";
	LayerTip::OpenDialog(stars + " " + format(g->_mgrString->findById(goldText), {settled.gold}));
}
