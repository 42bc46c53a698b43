/*
 * Builds addresses of the support site from one pattern and opens them. The login key is the first
 * value in each; what a page needs besides follows as further parameters.
 */
#include "app/utils/supportPage.h"

#include "app/BuildSettings.h"
#include "app/Global.h"
#include "app/utils/webAddress.h"
#include "java/Channel.h"
#include "login/AccountInfo.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

// A pattern, whose first value is the login key.
std::string pageOf(const std::string& area, const std::string& topic = "") {
	return std::string(SUPPORT_URL) + "/game/" + area + "/" + GAME_ID + topic + "?signed_key=%s";
}

}  // namespace

void openSupportPage(const std::string& topic) {
	const AccountInfo& account = g->_mgrLogin->account;
	if (account.getLoginKey().empty()) return;
	const std::string page = pageOf("livechat", topic);
	// Kept apart from the page, so that the log and the opened address can share it.
	const std::string player = webAddress("&uid=%s&username=%s&game_info=%s",
	                                      {account.getQorID(), g->_dataPlayer->getPlayerName(), g->getCurVersion()});
	// The log gets an empty value where the opened address has the login key.
	log("open_LC==========%s", (webAddress(page, {""}) + player).c_str());
	openPlatformURL(webAddress(page, {account.getLoginKey()}) + player);
}

void openForum() { openPlatformURL(webAddress(pageOf("forum"), {g->_mgrLogin->account.getLoginKey()})); }

void openServicePage() {
	// The values fill the pattern in order: key, device name, version.
	openPlatformURL(webAddress(pageOf("service") + "&mobile=1&dev_ver=%s&game_ver=%s&l=EN&login",
	                           {g->_mgrLogin->account.getLoginKey(), getDeviceNameStr(), getVersionStr()}));
}
