// The road into the game: checks the version, keeps the account, logs in at the login server and the game server, and
// comes back after a loss.
#pragma once

#include <algorithm>
#include <cstdint>
#include <ctime>
#include <iterator>
#include <string>

#include "java/Channel.h"
#include "login/AccountInfo.h"

class LayerCheckGame;
class LayerNetmsg;
struct ClientUpdate;
struct MSG_RESP_LOGIN;
struct MSG_RESP_LOGIN_LS;
struct MSG_RESP_LOGIN_USERINFO;
struct MSG_RESP_RELOGIN;
enum ReTryType : int;

// Other platforms, as the account services number them.
enum eQorPlatformType : int { PLATFORM_FACEBOOK = 0, PLATFORM_GOOGLE = 3 };

// How far the login has come, or why it went no further.
enum LoginState : int {
	LoginNone = 0,
	LoginDone = 1,  // also while the game server answers
	LoginLost = 2,  // it was done, and the connection broke
	LoginGuestAsked = 3,
	LoginAccountKept = 4,
	LoginRefused2 = 7,  // by the login server, with this result
	LoginRefused3 = 8,
	LoginGsRefused = 9,
	LoginRefused4 = 10,
	LoginReturnRefused = 11,
	LoginKeyRejected = 12,
	LoginAsked = 13,  // the login server
	LoginUnavailable = 15,
	LoginRefused6 = 17,
	LoginNoServer = 18,
};

class MgrLogin {
public:
	MgrLogin();  // hears the servers: LoginAnswers.cpp

	AccountInfo account;

	// ---- the version, before any login: VersionCheck.cpp
	void checkAppVersion();   // asks the Java side; without an answer the check screen asks again ...
	void checkAppVersionB();  // ... and then reads what the last answer said
	void readAppVersionByCache();
	// Shows what keeps the player from playing, or enters the game.
	void followUpdate(const ClientUpdate&, const std::string& maintainPage, const std::string& newsText);
	int checkStep() const { return _checkStep; }  // 1 asked, 2 asked again, 3 the last answer read
	// 0 this client is older, or the versions have different numbers of parts; 1 equal; 2 newer, and then it logs in to
	// the server of the content.
	int CompareVersion(const std::string& current, const std::string& other);
	void setLoginServer(const std::string& ip, int port);
	const std::string& loginServerIp() const { return _loginServerIp; }
	int loginServerPort() const { return _loginServerPort; }

	// ---- notices and the network-error box: LoginScreens.cpp
	void popLayerForceUpdateNotice(const std::string& text);
	void popLayerCanUpdateNotice(const std::string& text);
	void popLayerMaintainNotice(const std::string& urlPattern);
	void popNoticeUrl(const std::string& pattern);  // a page, as a screen of the hub
	void startNetErrorUI(ReTryType, int stringId);  // takes the place of the one that stands
	void removeNetErrorUI();
	void startAccUnavailableError();              // whose only way on is out
	LayerNetmsg* getLayerNetmsgUI() const;        // null: there is none
	LayerCheckGame* getLayerCheckGameUI() const;  // null: another scene runs
	void goToLoadResScene();                      // the hub, which logs in
	void restart();                               // the game, from the version check on

	// ---- a new login: what the old one had still to say isn't sent, and the result of a fight may be among it
	void dropMessages();
	bool isResultLost() const { return _resultLost; }  // and the player hasn't heard of it
	void tellResultLost();                             // also where its answer doesn't come

	// ---- reports of how far a login came: TraceLog.cpp
	void postTraceLog(std::int64_t step);
	std::string getTime(std::time_t) const;  // local, "2026-01-31 18:30:00"
	bool isNewbie(const long& now) const;    // a thousand days long

	// ---- the login: first at the login server, then at the game server that it names
	void loginBegin();  // with the account kept, or a new guest's
	void initSessionData();
	void loginByGuest() { SendMessageToJava(341845); }  // MgrHttpProxy takes the answer
	void postLoginServerRequest(const std::string& ip, int port);
	void resp_MSG_LOGIN_SERVER(const MSG_RESP_LOGIN_LS&);
	void postGameServerRequest(std::int64_t accountId, const std::string& sessionKey);
	void resp_MSG_LOGIN(const MSG_RESP_LOGIN&);
	void resp_MSG_LOGIN_USERINFO(const MSG_RESP_LOGIN_USERINFO&);
	void keepWaiting();                                    // a part of the answer has come, more follow
	void finishLogin();                                    // the backpack has come, as the last part of the answer
	bool awaitsAnswer() const { return _answerDue != 0; }  // a login or a return is under way
	void checkAnswer();                                    // each frame: a server that stays silent is given up
	LoginState getLoginState() const { return _loginState; }
	void setLoginState(LoginState state) { _loginState = state; }
	bool onTestServer() const { return _onTestServer; }
	bool getIsFirstRegister() const { return _isFirstRegister; }
	void setIsFirstRegister(bool first) { _isFirstRegister = first; }

	// ---- accounts of other platforms: ExternalAccounts.cpp. MgrHttpProxy takes the answers
	void qor_guest_bind_3rd(const std::string& loginKey, const std::string& platformToken, eQorPlatformType);
	void qor_3rd_login(const std::string& platformId, const std::string& platformKey, eQorPlatformType);
	void noteBound();     // the account that plays
	void changePlayer();  // restarts with the account that has been kept, and leaves nothing of the old player

	// ---- results of fights count only with a signature
	void setAuthToken(const char (&token)[24]) { std::copy(std::begin(token), std::end(token), _sessionKey); }
	std::string getAuthToken() const;
	std::string generateMD5(const std::string& fields, const std::string& salt) const;

	// ---- after a loss: Reconnection.cpp
	int getReState() const { return _reState; }  // 0: connected
	void setReState(int);
	bool mayBuy() const;       // false: the connection is lost, and the player has just been told so
	void onHandlerNetState();  // comes back by itself, or asks the player what to do
	bool reConnectGs();
	void resetReConnectCount();
	void finishReConnect(const MSG_RESP_RELOGIN&);
	void sendErrorToNetWork(std::uint32_t code);  // as if the connection had broken

private:
	void askForVersion(int step);
	void awaitAnswer();
	void checkReConnectState();

	int _checkStep = 0;
	int _versionCompared = 1;  // what CompareVersion() last said
	std::string _loginServerIp;
	int _loginServerPort = 0;
	LoginState _loginState = LoginNone;
	bool _onTestServer = false;     // since the latest login
	bool _isFirstRegister = false;  // a guest account is being made

	std::string _gameServerIp;
	int _gameServerPort = 0;
	char _sessionKey[24] = {};    // to the game server; once logged in, the token that signs results
	std::int64_t _answerDue = 0;  // in steadyMillis(); 0: no answer is awaited

	int _reState = 0;
	int _reconnectPlace = 2;  // where the attempts began: 0 an endless fight, 1 another one, 2 outside
	int _reconnects = 0;      // failed ones, there
	bool _lossShown = false;  // in this fight
	bool _resultLost = false;
};
