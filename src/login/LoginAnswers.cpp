// The part of MgrLogin that hears the servers' answers, and of lost connections.
#include "app/Global.h"
#include "events/activity/MgrActivity.h"
#include "events/tasks/MgrTask.h"
#include "heroes/MgrGod.h"
#include "heroes/MgrTalent.h"
#include "hub/city/MgrBuilds.h"
#include "hub/guide/NewGuideManager.h"
#include "hub/stages/MgrTollgate.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/ChatRecords.h"
#include "net/messages/LoginRecords.h"
#include "net/messages/PlayerRecords.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrBattlePVP.h"
#include "pvp/MgrBossBuild.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/MgrPVPBossView.h"
#include "social/MgrChat.h"
#include "social/MgrFriends.h"
#include "social/MgrMail.h"
#include "social/MgrUnion.h"

namespace {

constexpr std::int64_t guideStarted = 1030, guideSteps = 1020;

void loginServerAnswered(const MSG_RESP_LOGIN_LS& answer) {
	g->_mgrLogin->resp_MSG_LOGIN_SERVER(answer);
	using Chat = MSG_REQ_CHAT;
	g->_mgrNetMsg->sendMsg(Chat(settings::getBool("ChatPrint", true) ? Chat::worldOverHub : Chat::noWorldOverHub));
}

void gameServerAnswered(const MSG_RESP_LOGIN& answer) { g->_mgrLogin->resp_MSG_LOGIN(answer); }

// Nobody tells the game of them unasked.
void askForFleet() {
	g->_mgrBossBuild->sendRequestBossBuild();
	g->_mgrPVPBoss->reqBossList();
}

void playerCame(const MSG_RESP_LOGIN_USERINFO& player) {
	if (player.unParam == 0) return;
	g->_mgrGod->InitStaticData();
	MgrPVPBossView::getInstance()->initMVC();
	g->_mgrGod->clear();
	if (player.playerId != g->_dataPlayer->playerId) {
		g->_mgrItem->clear();
		g->_mgrPVPBoss->clear();
		g->_mgrBattlePVP->forget();
		g->_mgrBossBuild->clear();
		g->_mgrTalent->forget();
		g->_mgrTollgate->forgetPlayer();
		g->_mgrBuilds->forget();
		g->_mgrUnion->forget();
		g->_newGuideManager->forget();
		g->_mgrMail->forget();
		g->_mgrFriends->forget();
		g->_mgrChat->forget();
		g->_mgrTask->forget();
		g->_mgrActivity->forget();
		g->_dataPlayer->resetVoiceData();
	}
	g->_mgrItem->backpackComes();
	g->_dataPlayer->initUserInfo(player);
	g->_mgrLogin->resp_MSG_LOGIN_USERINFO(player);
	askForFleet();
}

void cameBack(const MSG_RESP_RELOGIN& answer) { g->_mgrLogin->finishReConnect(answer); }

void guideTriggered(const MSG_RESP_GUIDE_STEP& step) {
	if (step.result != 0) return;
	g->_mgrLogin->postTraceLog(step.trigger ? guideSteps + step.trigger : guideStarted);
	NOTIFICATION_NEWGUIDEMGR::Notify(GuideTrigger, nullptr, static_cast<int>(step.trigger), false);
}

void connectionLost(const MSG_CONNECTERR&) {
	log("==============_MSG_CLIENT_CONNECTERR=====================");
	MgrLogin& login = *g->_mgrLogin;
	// Whose login was cut short isn't known well enough to come back.
	if (login.getLoginState() == LoginDone) login.setLoginState(login.awaitsAnswer() ? LoginNoServer : LoginLost);
	login.setReState(1);
	login.onHandlerNetState();
}

}  // namespace

MgrLogin::MgrLogin() {
	MgrMsgProcess& messages = *g->_mgrMsgProcess;
	messages.handle(loginServerAnswered);
	messages.handle(gameServerAnswered);
	messages.handle(playerCame);
	messages.handle(cameBack);
	messages.handle(guideTriggered);
	messages.handle(connectionLost);
	messages.onReturn(askForFleet);
	messages.handle(MSG_CLIENT_RELOGIN, [](const MsgHead&) { g->switchSceneLogin(); });
}
