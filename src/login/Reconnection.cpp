// The part of MgrLogin that comes back after the connection was lost.
#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "fight/battle/MgrBattle.h"
#include "hub/guide/NewGuideManager.h"
#include "login/LayerNetmsg.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/LoginRecords.h"
#include "player/DataPlayer.h"
#include "pvp/MgrPVPBossView.h"

namespace {

constexpr int serverRefused = 1069, keyRejected = 1000;
constexpr int returnSeconds = 3;  // for a connection: the game stands still meanwhile, and soon tries again

// What the player is offered when the login has ended in one of these states. In any other the game comes back by
// itself.
constexpr struct {
	LoginState state;
	ReTryType offer;
	int text;
} offers[] = {
    {LoginRefused2, ReTryLogin, serverRefused},      {LoginRefused3, ReTryLogin, serverRefused},
    {LoginGsRefused, ReTryLogin, serverRefused},     {LoginRefused4, ReTryLogin, serverRefused},
    {LoginAsked, ReTryLogin, serverRefused},         {LoginRefused6, ReTryLogin, serverRefused},
    {LoginReturnRefused, ReTryRestart, textGivenUp}, {LoginNoServer, ReTryRestart, textGivenUp},
    {LoginKeyRejected, ReTryGuest, keyRejected},
};

// Where the player is when the connection breaks, and how many attempts are made there.
struct Place {
	int id, attempts;
};
Place place() {
	if (g->_dataPlayer->getSceneKind() != InFight) return {2, 30};
	return g->_mgrBattle->getTypeBattle() == TollgateEndless ? Place{0, 400} : Place{1, 200};
}

}  // namespace

void MgrLogin::setReState(int state) {
	_reState = state;
	g->_mgrNetMsg->setReconnecting(state != 0);
}

void MgrLogin::resetReConnectCount() {
	_reconnects = 0;
	_lossShown = false;
}

bool MgrLogin::mayBuy() const {
	if (_reState == 0) return true;
	LayerTip::OpenDialog(textReconnecting);
	return false;
}

void MgrLogin::sendErrorToNetWork(std::uint32_t code) { g->_mgrNetMsg->sendMsgToOwner(MSG_CONNECTERR(code)); }

void MgrLogin::onHandlerNetState() {
	log("MgrLogin::onHandlerNetState======%d", _loginState);
	_answerDue = 0;
	if (_loginState == LoginDone) return;  // the game server is being connected

	if (_loginState == LoginUnavailable) {
		g->_reconnectWanted = false;
		return startAccUnavailableError();
	}
	for (const auto& [state, offer, text] : offers) {
		if (state != _loginState) continue;
		g->_reconnectWanted = false;
		return startNetErrorUI(offer, text);
	}
	log("MgrLogin::onHandlerNetState default========");
	g->_mgrNetMsg->setOpenPrepareMsgModel(false);
	checkReConnectState();
}

void MgrLogin::checkReConnectState() {
	log("checkReConnectState===============%d", _reconnects);
	const Place here = place();
	if (here.id != 2 && !_lossShown) {
		LayerTip::OpenDialog(textReconnecting);
		_lossShown = true;
	}
	g->_reconnectWanted = true;
	if (here.id != _reconnectPlace) {
		_reconnectPlace = here.id;
		_reconnects = 0;
	}
	if (++_reconnects < here.attempts) return;
	g->_reconnectWanted = false;
	_reconnects = 0;
	startNetErrorUI(ReTryReconnect, textGivenUp);  // a restart would drop the result that is held
	log("====================== login faill ===========================");
}

bool MgrLogin::reConnectGs() {
	if (!g->_mgrNetMsg->connectGs(_gameServerIp, _gameServerPort, returnSeconds)) return false;
	g->_reconnectWanted = false;
	while (MgrPVPBossView::getInstance()->hasWindowOpened()) MgrPVPBossView::getInstance()->popView();

	MSG_RELOGIN login;
	login.playerId = g->_dataPlayer->playerId;
	std::copy(std::begin(_sessionKey), std::end(_sessionKey), login.authToken);
	g->_mgrNetMsg->sendMsg(login);
	awaitAnswer();
	return true;
}

void MgrLogin::finishReConnect(const MSG_RESP_RELOGIN& answer) {
	log("_MSG_RESP_RELOGIN code = %d", answer.result);
	if (_reState == 0) return;  // a new login has taken the return's place
	_answerDue = 0;
	g->_reconnectWanted = false;
	if (answer.result != 0) {
		if (answer.result == 1000) _loginState = LoginKeyRejected;
		if (answer.result == 1030) _loginState = LoginUnavailable;
		if (answer.result == 3022) _loginState = LoginReturnRefused;
		g->_mgrNetMsg->closeSocket();
		return sendErrorToNetWork(CONNECT_FAILED);
	}
	account.commit();
	setReState(0);
	_loginState = LoginDone;
	resetReConnectCount();
	g->_mgrNetMsg->setActiveSeqFlag(true, false);
	g->_mgrNetMsg->setSeqId(answer.sequence);
	g->_mgrNetMsg->setOpenPrepareMsgModel(true);
	g->_mgrMsgProcess->tellReturn();
	if (NewGuideManager::getNewGuideState() == GuideIdle)  // else it stands where it stood
		NOTIFICATION_NEWGUIDEMGR::Notify(GuideResume, nullptr, g->_dataPlayer->guideStep, true);
}
