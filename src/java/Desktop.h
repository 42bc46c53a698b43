// Stands in for the app's Java side on a desktop: answers the version check, opens web pages in the browser, and only
// notes in the log what neither it nor its account service knows.
#pragma once

#include <functional>
#include <string>

#include "java/AccountService.h"
#include "java/Channel.h"

class Desktop : public eng::JavaSide {
public:
	explicit Desktop(const std::string& folder);  // where it remembers the device's id; ends with the separator

	// ---- what the version check answers
	void loginServer(const std::string& ip, int port) { _ip = ip, _port = port; }
	eng::Table update;      // "ForceVersion", "isMaintain" and so on
	std::string noticeUrl;  // of the page with news
	enum { answers, hasNoNews, isSilent } versionCheck = answers;

	AccountService accounts;
	std::function<void(const std::string& url)> openPage;  // the browser, unless replaced

	void receive(int id, const eng::Table&) override;
	bool deviceId(std::string& out) override;

private:
	void checkVersion();
	void browse(const eng::Table&);

	std::string _ip, _device;
	int _port = 0;
};
