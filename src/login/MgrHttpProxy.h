// Takes the answers of the maker's account and configuration services, which the Java side asks.
#pragma once

#include <string>
#include <vector>

#include "java/Channel.h"

class MgrHttpProxy {
public:
	void onCheckVersionResponse(const std::string& json);
	void onFetchQorResponse(eng::Table&);    // a guest account
	void onThirdBindResponse(eng::Table&);   // whether the account is bound to one of another platform
	void onThirdLoginResponse(eng::Table&);  // the account that belongs to one of another platform

private:
	struct sLoginServer {
		std::string ip;
		int port;
	};
	void DynamicLoginServer();  // chooses one
	void askAgain();

	std::vector<sLoginServer> _loginServers;  // of all answers so far
	int _refusals = 0;                        // of guest accounts, one after the other
};
