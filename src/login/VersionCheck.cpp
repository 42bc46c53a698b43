// The part of MgrLogin that decides, before any login, whether this client may play.
#include <cstdlib>
#include <vector>

#include "app/Global.h"
#include "app/scenes/SceneGuiMain.h"
#include "app/utils/uiText.h"
#include "java/Channel.h"
#include "login/ClientUpdate.h"
#include "login/LayerCheckGame.h"
#include "login/LayerNetmsg.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

constexpr int requestVersion = 341843, noConfiguration = 1000;

// "1.2.3" -> 1, 2, 3. What follows a number above 65535 doesn't count, nor does that number.
std::vector<long> ParseVersionNumbers(const std::string& version) {
	std::vector<long> numbers;
	if (version.empty()) return numbers;
	for (const std::string& piece : uiGlobalStringSplit(version, ".")) {
		// A piece without digits counts as 0, so "1.x.3" gives 1, 0, 3. "1.70000.3" gives just 1,
		// and the shorter list then matters to CompareVersion().
		const long number = std::strtol(piece.c_str(), nullptr, 10);
		if (number < 0 || number > 65535) break;
		numbers.push_back(number);
	}
	return numbers;
}

}  // namespace

int MgrLogin::CompareVersion(const std::string& current, const std::string& other) {
	const std::vector<long> mine = ParseVersionNumbers(current), theirs = ParseVersionNumbers(other);
	// The number of parts is compared first: "2.0" against "1.0.0" gives 0. Lists of equal length
	// are compared from the left as numbers, so "1.10.0" against "1.9.0" gives 2. Two empty
	// versions are equal.
	_versionCompared = mine.size() != theirs.size() || mine < theirs ? 0 : mine == theirs ? 1 : 2;
	return _versionCompared;
}

void MgrLogin::checkAppVersion() {
	log("%s", "MgrLogin::checkAppVersion() to java ========================================================");
	askForVersion(1);
}

void MgrLogin::checkAppVersionB() { askForVersion(2); }

void MgrLogin::askForVersion(int step) {
	_checkStep = step;
	// The schedule starts before the request goes out, so that an answer finds it running and can
	// stop it.
	if (LayerCheckGame* screen = getLayerCheckGameUI()) screen->startSchedule();
	SendMessageToJava(requestVersion);
}

void MgrLogin::readAppVersionByCache() {
	_checkStep = 3;
	const int maintain = account.getIsMaintain();
	log("MgrLogin::readAppVersionByCache=======%d", maintain);
	// With -1 there is no configuration to go by. The player is asked, and the schedule stops so
	// that the screen doesn't act meanwhile.
	if (maintain == -1) {
		log("MgrLogin::readAppVersionByCache Failure=======%d", maintain);
		startNetErrorUI(ReTryVersion, noConfiguration);
		if (LayerCheckGame* screen = getLayerCheckGameUI()) screen->delSchedule();
		return;
	}
	const ClientUpdate update = ClientUpdate::read(account);
	// Server and notice page are restored first, because followUpdate() may enter the game at
	// once.
	setLoginServer(update.serverAddr, update.serverPort);
	g->_dataPlayer->gameNotice.url = update.noticeUrl;
	followUpdate(update, update.url, update.message);
}

void MgrLogin::setLoginServer(const std::string& ip, int port) {
	_loginServerIp = ip;
	_loginServerPort = port;
}

void MgrLogin::followUpdate(const ClientUpdate& update, const std::string& maintainPage, const std::string& newsText) {
	// A late answer finds the game under way, or a notice that waits for the player.
	if (!getLayerCheckGameUI() || findScreen(TypeLayerNotice)) return;
	removeNetErrorUI();  // it has taken so long that a failure was told, which would cover what follows

	// The order is the priority: a forced update hides maintenance, and maintenance hides an
	// optional update. The comparison is also remembered, and postLoginServerRequest() picks the
	// server by it.
	if (CompareVersion(g->getCurVersion(), update.forceVersion) == 0) {
		log("UPDATE_FORCE_UPDATE");
		return popLayerForceUpdateNotice(update.content);
	}
	log("MgrLogin::MAINTAIN_TYPE=======%d=======", update.isMaintain);
	if (update.isMaintain != 0) return popLayerMaintainNotice(maintainPage);

	// Reached by a client that may play, so a forced update or maintenance leaves the saved
	// version as it was.
	account.saveVersion(update.version);
	log("MgrLogin::update_type%d=======", update.isUpdate);
	// With 1 the notice is shown and the game isn't entered from here; 0 alone goes on to the hub.
	if (update.isUpdate == 1) popLayerCanUpdateNotice(newsText);
	if (update.isUpdate != 0) return;
	log("MgrLogin::enter game=======");
	SceneGuiMain::setSwitchSceneAction(SwitchLogin);
}
