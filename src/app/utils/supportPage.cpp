#include "app/utils/supportPage.h"

#include "app/BuildSettings.h"
#include "app/Global.h"
#include "app/utils/webAddress.h"
#include "java/Channel.h"
#include "login/AccountInfo.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

void openSupportPage(const std::string& topic) {
	const AccountInfo& account = g->_mgrLogin->account;
	if (account.getLoginKey().empty()) return;
	const std::string page = std::string(SUPPORT_URL) + "/game/livechat/" + GAME_ID + topic + "?signed_key=%s";
	const std::string player = webAddress("&uid=%s&username=%s&game_info=%s",
	                                      {account.getQorID(), g->_dataPlayer->getPlayerName(), g->getCurVersion()});
	log("open_LC==========%s", (webAddress(page, {""}) + player).c_str());
	openPlatformURL(webAddress(page, {account.getLoginKey()}) + player);
}
