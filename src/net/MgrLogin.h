// Logs in to the login server and the game server, and comes back after a loss. So far it only has its place.
#pragma once

#include <string>

class MgrLogin {
public:
	int getLoginState() const { return 0; }
	void loginBegin() {}
	void postTraceLog(int /*step*/) {}
	void popNoticeUrl(const std::string& /*pattern*/) {}
	bool reConnectGs() { return false; }
};
