// The part of MgrLogin that logs in.
#include "login/MgrLogin.h"

#include <cstdlib>
#include <utility>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/scenes/LayerLoadRes.h"
#include "app/scenes/SceneFight.h"
#include "net/Encrypt.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/LoginRecords.h"
#include "net/messages/PlayerRecords.h"

namespace {

constexpr int loggedIn = 341841;
constexpr int serverAsked = 1005, serverAccepted = 1006, gameServerAsked = 1007, gameServerAccepted = 1008;
// Counted anew from each call of awaitAnswer(), so it limits the silence between two parts of an
// answer, not the whole login.
constexpr int patience = 30'000;  // milliseconds

struct Refusal {
	std::uint32_t result;
	LoginState state;
};
constexpr Refusal byLoginServer[] = {
    {1, LoginKeyRejected}, {2, LoginRefused2}, {3, LoginRefused3}, {4, LoginRefused4}, {6, LoginRefused6}};
constexpr Refusal byGameServer[] = {{5, LoginGsRefused}, {1000, LoginKeyRejected}, {1030, LoginUnavailable}};

// The callers pass the present state as otherwise, so an unlisted result changes nothing. Result 5
// from the login server, for example, leaves LoginAsked, for which the player is offered another
// login.
template <std::size_t count>
LoginState stateAfter(const Refusal (&refusals)[count], std::uint32_t result, LoginState otherwise) {
	for (const Refusal& refusal : refusals) {
		if (refusal.result == result) return refusal.state;
	}
	return otherwise;
}

}  // namespace

void MgrLogin::loginBegin() {
	if (account.getLoginKey().empty()) {
		log(" ============= LoginBegin: LoginKey is Empty");
		setIsFirstRegister(true);
		initSessionData();
	} else {
		log(" ============= LoginBegin: LoginKey is  not  Empty");
		postLoginServerRequest(_loginServerIp, _loginServerPort);
	}
}

// The guest's account arrives in MgrHttpProxy::onFetchQorResponse(), which goes on to the login
// server and commits the account. The device code and start time saved here are read later by the
// trace reports.
void MgrLogin::initSessionData() {
	std::string device;
	identifier::uniqueDeviceIdentifier(device);
	loginByGuest();
	_loginState = LoginGuestAsked;
	account.saveDeviceCode(device);
	account.saveGameStartTime(std::to_string(wallSeconds()));
}

void MgrLogin::postLoginServerRequest(const std::string& address, int addressPort) {
	// Set before connecting, so that a failure from here on is judged as one of this login and not
	// by an older state.
	_loginState = LoginAsked;
	g->_reconnectWanted = false;
	postTraceLog(serverAsked);
	// Test servers, and the server of a client that is newer than the live ones, are named by the content.
	_onTestServer = g->getCurLocation() != 0 || _versionCompared == 2;
	// On a test server both parameters are ignored, even if they are empty.
	const std::string ip = _onTestServer ? g->_serverIp : address;
	const int port = _onTestServer ? g->_serverPort : addressPort;
	log(_onTestServer ? "TEST____OUTPUT: == LoginServerRequest ip = %s, port = %u"
	                  : "OUTPUT: == LoginServerRequest ip = %s, port = %u",
	    ip.c_str(), port);

	if (!g->_mgrNetMsg->connectLs(ip, port)) {
		log("login service is fault!!");
		_loginState = LoginNoServer;
		g->_mgrNetMsg->closeSocket();
		if (ip.empty() || port <= 0)
			sendErrorToNetWork(CONNECT_FAILED);  // nothing was tried, so nobody else reports it
		return;
	}
	log("MgrLogin::postLoginServerRequest ip = %s, port = %u", ip.c_str(), port);
	// A new login takes the place of a return: finishReConnect() ignores a late answer once this
	// state is 0.
	setReState(0);
	MSG_LOGIN_LS login;
	login.qorId = std::atoll(account.getQorID().c_str());
	fillText(login.signedKey, account.getSignedKey());
	login.channel = static_cast<std::uint8_t>(account.ChannelId());
	g->_mgrNetMsg->sendMsg(login);
	awaitAnswer();
}

void MgrLogin::resp_MSG_LOGIN_SERVER(const MSG_RESP_LOGIN_LS& answer) {
	const std::string ip = fieldText(answer.ip);
	const int port = static_cast<int>(answer.port);
	log("resp_MSG_LOGIN_SERVER ip = %s, port = %u, code = %u", ip.c_str(), port, answer.result);
	// Connecting to the game server must not run against the old deadline; postGameServerRequest()
	// sets a new one.
	_answerDue = 0;
	if (answer.result == 0) {
		// Set before the game server is connected, because onHandlerNetState() does nothing in
		// this state. An error reported during the change of servers thus starts no return.
		_loginState = LoginDone;
		postTraceLog(serverAccepted);
		showLoading(60);
		if (g->_mgrNetMsg->connectGs(ip, port)) {
			showLoading(63);
			postGameServerRequest(answer.accountId, fieldText(answer.sessionKey));
			setReState(0);
			// Address and port are kept for reConnectGs(), which goes back to the same game server
			// without asking the login server.
			_gameServerIp = ip;
			_gameServerPort = port;
			// The session key serves as token until resp_MSG_LOGIN_USERINFO() puts the player's
			// own in its place.
			setAuthToken(answer.sessionKey);
			return;
		}
		_loginState = LoginNoServer;
	} else {
		_loginState = stateAfter(byLoginServer, answer.result, _loginState);
	}
	// With the key emptied, the next loginBegin() asks for a guest account instead of sending the
	// rejected key again.
	if (_loginState == LoginKeyRejected) {
		account.saveLoginKey("");
		account.saveQorID("");
		account.commit();
	}
	if (_loginState == LoginNoServer || _loginState == LoginAsked)
		log("************************GameServer Disconnection*******************************");
	log("server code = %u", answer.result);
	g->_mgrNetMsg->closeSocket();
	// What the player is offered follows from _loginState, so it must have its final value by now.
	sendErrorToNetWork(CONNECT_FAILED);
}

void MgrLogin::postGameServerRequest(std::int64_t accountId, const std::string& sessionKey) {
	MSG_LOGIN login;
	login.accountId = accountId;
	fillText(login.sessionKey, sessionKey);
	login.language = static_cast<std::uint8_t>(g->getCurLanguage());
	g->_mgrNetMsg->sendMsg(login);
	awaitAnswer();
	postTraceLog(gameServerAsked);
}

void MgrLogin::resp_MSG_LOGIN(const MSG_RESP_LOGIN& answer) {
	log("MgrLogin::resp_MSG_LOGIN======:%d", answer.result);
	if (answer.result != 0) {
		// The deadline stays set and the connection open. If nothing else ends it, checkAnswer()
		// closes it when the time is up and reports the state chosen here.
		_loginState = stateAfter(byGameServer, answer.result, _loginState);
		return;
	}
	keepWaiting();
	postTraceLog(gameServerAccepted);
	account.commit();
	setReState(0);
	showLoading(70);
	_loginState = LoginDone;
	SendMessageToJava(loggedIn, {{"qorid", account.getQorID()},
	                             {"accessKey", account.getLoginKey()},
	                             {"loginType", std::to_string(account.getLoginType())},
	                             {"isBind", account.getAccountIsBind() ? "1" : "0"}});
}

void MgrLogin::resp_MSG_LOGIN_USERINFO(const MSG_RESP_LOGIN_USERINFO& player) {
	keepWaiting();
	setAuthToken(player.authToken);
	g->_mgrNetMsg->setActiveSeqFlag(true, true);
}

void MgrLogin::keepWaiting() {
	// A deadline of 0 stays 0: parts that arrive after the login was given up or finished don't
	// start a new wait.
	if (_answerDue) awaitAnswer();
}

// Whoever logs in anew where he is comes back to open screens.
void MgrLogin::finishLogin() {
	// Reads and clears the deadline in one step, so a backpack that comes without a login under
	// way tells nobody of a return.
	const bool wasAwaited = std::exchange(_answerDue, 0) != 0;
	if (wasAwaited && (findScreen(TypeLayerGuiMain) || SceneFight::running())) g->_mgrMsgProcess->tellReturn();
}

// ---- a server that doesn't answer

void MgrLogin::awaitAnswer() { _answerDue = steadyMillis() + patience; }

void MgrLogin::checkAnswer() {
	// A request sent at 100,000 is due at 130,000: at 129,999 this still returns, at 130,000 the
	// server is given up.
	if (_answerDue == 0 || steadyMillis() < _answerDue) return;
	log("The server doesn't answer");
	_answerDue = 0;
	const bool refused = _loginState != LoginAsked && _loginState != LoginDone;  // and left the connection open
	// A refusal keeps its own reason, and a return keeps its state, since LoginNoServer would
	// offer the player a restart instead of further attempts.
	if (_reState == 0 && !refused) _loginState = LoginNoServer;
	g->_mgrNetMsg->closeSocket();
	sendErrorToNetWork(CONNECT_FAILED);
}

// ---- signatures

std::string MgrLogin::getAuthToken() const { return fieldText(_sessionKey); }

std::string MgrLogin::generateMD5(const std::string& fields, const std::string& salt) const {
	std::string digest;
	// The salt goes behind the fields; whoever compares digests has to join them in the same
	// order.
	Encrypt().ASymEncryptStr(fields + salt, digest, 0);
	log("result data=======%s", digest.c_str());
	return digest;
}
