// The part of MgrLogin that deals with accounts of other platforms, and changes the player.
#include "app/BuildSettings.h"
#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "events/LayerSetting.h"
#include "fight/battle/MgrBattle.h"
#include "hub/guide/NewGuideManager.h"
#include "login/MgrLogin.h"
#include "net/MgrNetMsg.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

constexpr int bindAccount = 341849, logInFromOutside = 341856;
constexpr char keepSeconds[] = "2592000";  // thirty days

const char* nameOf(eQorPlatformType platform) { return platform == PLATFORM_FACEBOOK ? "Facebook" : "GooglePlus"; }

}  // namespace

void MgrLogin::qor_guest_bind_3rd(const std::string& loginKey, const std::string& platformToken,
                                  eQorPlatformType platform) {
	SendMessageToJava(bindAccount, {{"url", ACCOUNT_BIND_URL},
	                                {"m_game_id", GAME_ID},
	                                {"s_type", nameOf(platform)},
	                                {"access_key", loginKey},
	                                {"3rd_access_key", platformToken}});
}

void MgrLogin::qor_3rd_login(const std::string& platformId, const std::string& platformKey, eQorPlatformType platform) {
	SendMessageToJava(logInFromOutside, {{"url", ACCOUNT_LOGIN_URL},
	                                     {"platform_id", platformId},
	                                     {"platform_key", platformKey},
	                                     {"s_type", nameOf(platform)},
	                                     {"m_game_id", GAME_ID},
	                                     {"keep_time", keepSeconds}});
}

void MgrLogin::noteBound() {
	account.setLoginType(LoginByDevice);
	account.saveAccountIsBind(1);
	if (auto* settings = findScreen<LayerSetting>()) settings->initBindAccount(-1);
}

void MgrLogin::changePlayer() {
	_loginState = LoginAccountKept;
	g->_mgrNetMsg->closeSocket();  // else the server goes on telling about the old player
	g->_mgrItem->clear();
	g->_mgrBattle->clearAll();
	g->_dataPlayer->forget();
	NewGuideManager::unsetLoginDoing(LoginPopUpsShown);
	restart();
	_resultLost = false;
}
