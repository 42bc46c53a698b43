// Logs in to the login server and the game server, and comes back after a loss. So far it checks the version and keeps
// the account; the login itself only has its place.
#pragma once

#include <string>

#include "java/Channel.h"
#include "net/AccountInfo.h"

class LayerCheckGame;
class LayerNetmsg;
struct ClientUpdate;
enum ReTryType : int;

class MgrLogin {
public:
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
	LayerNetmsg* getLayerNetmsgUI() const;        // null: there is none
	LayerCheckGame* getLayerCheckGameUI() const;  // null: another scene runs
	void goToLoadResScene();

	// ---- reports of how far a login came: TraceLog.cpp
	void postTraceLog(int step);

	// ---- the login
	void loginBegin() {}
	void loginByGuest() { SendMessageToJava(341845); }  // MgrHttpProxy takes the answer
	void postLoginServerRequest(const std::string& /*ip*/, int /*port*/) {}
	int getLoginState() const { return _loginState; }
	void setLoginState(int state) { _loginState = state; }
	bool getIsFirstRegister() const { return _isFirstRegister; }
	void setIsFirstRegister(bool first) { _isFirstRegister = first; }

	// ---- after a loss
	int getReState() const { return 0; }  // 0: connected
	bool reConnectGs() { return false; }

private:
	void askForVersion(int step);

	int _checkStep = 0;
	int _versionCompared = 1;  // what CompareVersion() last said
	std::string _loginServerIp;
	int _loginServerPort = 0;
	int _loginState = 0;
	bool _isFirstRegister = false;  // a guest account is being made
};
