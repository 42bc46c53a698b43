#include "hub/LayerGuiMain.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "app/scenes/screens.h"
#include "app/utils/DLTimerHelper.h"
#include "app/utils/WaitingTodoObj.h"
#include "content/MgrIcon.h"
#include "events/MgrTask.h"
#include "fight/battle/MgrBattle.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/LayerTollgate.h"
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

constexpr int stageMapTag = 900;  // and its place above the rest of the layout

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
	const Node* map = _root ? _root->child(stageMapTag) : nullptr;
	return map && map->visible;
}

void LayerGuiMain::showButtons() {
	for (const auto& [name, screen] : menu) {
		Button& button = _root->ui<Button>(name);
		button.visible = hubScreens.count(screen) > 0;
		button.onClick([id = screen] { openScreen(id); });
	}
	_root->ui<Button>("Button_Start").onClick([this] { actionStartMenu(); });
	auto& campaign = _root->ui<Layout>("Button_MainUI_Interstellar>Panel_Click");
	campaign.name = "_buttonInterstellar";
	campaign.onClick([this] { doShowTollgate(); });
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

// ---- the campaign

// So far the menu leads only to the stage map.
void LayerGuiMain::actionStartMenu() {
	auto& campaign = _root->ui<Button>("Button_MainUI_Interstellar");
	campaign.visible = !campaign.visible;
}

LayerTollgate* LayerGuiMain::CheckLayerTollgate() {
	if (Node* map = _root->child(stageMapTag)) return dynamic_cast<LayerTollgate*>(map);
	LayerTollgate* map = LayerTollgate::create();
	map->visible = false;
	map->pos = _root->box().middle();
	_root->add(map, stageMapTag, stageMapTag);
	return map;
}

void LayerGuiMain::doShowTollgate() { CheckLayerTollgate()->open(); }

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
	LayerTollgate* map = CheckLayerTollgate();
	map->setshowPanelType(ShowResult);
	map->doShow(true);
}
