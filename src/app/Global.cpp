#include "app/Global.h"

#include <algorithm>
#include <iterator>

#include "app/BuildSettings.h"
#include "app/MgrJNI.h"
#include "app/MgrPostMessage.h"
#include "app/dialogs/LayerMessageBoxSingle.h"
#include "app/frame/MgrActiveView.h"
#include "app/frame/MgrLayer.h"
#include "app/utils/logAt.h"
#include "app/widgets/IconCreator.h"
#include "content/CheckVersion.h"
#include "content/DbMgrSqlite.h"
#include "content/MgrAnimation.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "content/MgrLook.h"
#include "content/MgrMap.h"
#include "content/MgrSetting.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/activity/MgrActivity.h"
#include "events/board/MgrFlyChess.h"
#include "events/lottery/MgrLotto.h"
#include "events/shop/MgrShop.h"
#include "events/shop/MgrVip.h"
#include "events/tasks/MgrActiveReward.h"
#include "events/tasks/MgrTask.h"
#include "fight/DamageFormulas.h"
#include "fight/MgrBonus.h"
#include "fight/MgrEffect.h"
#include "fight/NodePool.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "hangar/MgrAltas.h"
#include "heroes/MgrGod.h"
#include "heroes/MgrPlayerInfo.h"
#include "heroes/MgrTalent.h"
#include "hub/city/MgrBuilds.h"
#include "hub/endless/MgrUnlimit.h"
#include "hub/guide/MgrPlot.h"
#include "hub/guide/NewGuideManager.h"
#include "hub/stages/MgrTollgate.h"
#include "login/MgrHttpProxy.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "player/DataGameInfo.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrBattlePVP.h"
#include "pvp/MgrBossBuild.h"
#include "pvp/MgrPVPBoss.h"
#include "social/MgrChat.h"
#include "social/MgrFriends.h"
#include "social/MgrMail.h"
#include "social/MgrUnion.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/skills/MgrSkill.h"
#include "weapons/status/MgrBuffer.h"

Global* g = nullptr;

namespace {

// One manager's turn in a phase of start-up, and the line by which the log names its failure.
template <class M>
bool ready(std::unique_ptr<M>& manager, const char* phase, int line) {
	if (manager->init()) return true;
	logAt("IF_NOT", phase, line);
	return false;
}

template <class... M>
void create(std::unique_ptr<M>&... managers) {
	((managers = std::make_unique<M>()), ...);
}

template <class... M>
void destroy(std::unique_ptr<M>&... managers) {
	(managers.reset(), ...);
}

InfoVersion newestVersion() {
	CheckVersion version;
	if (g->_dbMgr) g->_dbMgr->query(CheckVersion::sql, &version);
	return version;
}

// The countdown to a reconnection stands still while the login is under way, refused or over.
bool countsReconnect(LoginState state) {
	constexpr LoginState still[] = {LoginDone,        LoginRefused2,      LoginRefused3,
	                                LoginGsRefused,   LoginReturnRefused, LoginKeyRejected,
	                                LoginUnavailable, LoginRefused6,      LoginNoServer};
	return std::find(std::begin(still), std::end(still), state) == std::end(still);
}

}  // namespace

bool isValidVersion() { return newestVersion().id >= 1; }

Global::Global() {
	g = this;
	notice::open();
	// The dispatch of messages before all who register with it.
	create(_mgrNetMsg, _mgrMsgProcess, _mgrConst, _mgrString, _mgrIcon, _mgrAnimation, _mgrSound, _mgrLook, _mgrMap,
	       _damageFormulas, _mgrLayer, _mgrActiveView, _mgrTollgate, _mgrPlot, _mgrBullet, _mgrPlane, _mgrEnemy,
	       _mgrEffect, _mgrBonus, _mgrHttpProxy, _mgrLogin, _mgrItem, _mgrMail, _mgrShop, _mgrUnlimit, _mgrTask,
	       _mgrBattle, _mgrBattlePVP, _dataGameInfo, _dataPlayer, _mgrFriends, _mgrAltas, _mgrLotto, _mgrActiveReward,
	       _mgrPlayerInfo, _mgrSetting, _mgrPostMessage, _mgrVip, _mgrJNI, _newGuideManager, _mgrBossBuild, _mgrPVPBoss,
	       _mgrGod, _mgrSkill, _mgrBuffer, _mgrActivity, _mgrChat, _mgrUnion, _mgrFlyChess, _mgrBuilds, _mgrTalent,
	       _nodePool);
}

Global::~Global() {
	exit();
	g = nullptr;
}

int Global::init() {
	constexpr char phase[] = "init";
	logAt("Enter", phase, 379);
	const bool done = openContent() && ready(_mgrConst, phase, 399) && ready(_mgrSetting, phase, 400) &&
	                  ready(_mgrString, phase, 401) && ready(_mgrPVPBoss, phase, 403) && ready(_mgrGod, phase, 404) &&
	                  ready(_mgrBossBuild, phase, 405) && ready(_mgrBattlePVP, phase, 406) &&
	                  ready(_mgrSkill, phase, 407) && ready(_mgrActivity, phase, 409) &&
	                  ready(_mgrBuffer, phase, 412) && ready(_newGuideManager, phase, 414) &&
	                  ready(_mgrChat, phase, 415) && ready(_mgrUnion, phase, 416) && ready(_mgrFlyChess, phase, 417);
	logAt("Leave", phase, 450);
	return done;
}

bool Global::openContent() {
	seedRandom(static_cast<std::uint32_t>(wallSeconds()));
	const std::string folder = files::writable();
	log("Global::init: %s", folder.c_str());
	_dbMgr = createDbMgrSqlite(FILE_DB, folder.c_str(), CONTENT_PASSWORD);
	if (!_dbMgr) {
		logAt("IF_NOT", "init", 392);
		return false;
	}
	if (!isValidVersion()) {
		logAt("IF_NOT", "init", 394);
		return false;
	}
	initServerInfo();
	return true;
}

int Global::initPart() {
	if (_partInited) return 1;
	_partInited = true;
	constexpr char phase[] = "initPart";
	logAt("Enter", phase, 463);
	const bool done = ready(_mgrNetMsg, phase, 465) && ready(_mgrIcon, phase, 467) &&
	                  ready(_mgrAnimation, phase, 468) && ready(_mgrSound, phase, 469) && ready(_mgrLook, phase, 470) &&
	                  ready(_mgrMap, phase, 471) && ready(_damageFormulas, phase, 472) &&
	                  ready(_mgrLayer, phase, 474) && ready(_mgrActiveView, phase, 475) &&
	                  ready(_mgrTollgate, phase, 477) && ready(_mgrPlot, phase, 478) && ready(_mgrItem, phase, 479) &&
	                  ready(_mgrBullet, phase, 481) && ready(_mgrBattle, phase, 482) && ready(_mgrPlane, phase, 483) &&
	                  ready(_mgrEnemy, phase, 484) && ready(_mgrEffect, phase, 485) && ready(_mgrBonus, phase, 486) &&
	                  ready(_mgrMail, phase, 487) && ready(_mgrShop, phase, 488) && ready(_mgrUnlimit, phase, 489) &&
	                  ready(_mgrLotto, phase, 490) && ready(_mgrTask, phase, 491) &&
	                  ready(_mgrActiveReward, phase, 492) && ready(_dataGameInfo, phase, 494) &&
	                  ready(_dataPlayer, phase, 495) && ready(_mgrBuilds, phase, 496) && ready(_mgrTalent, phase, 497);
	if (done) {
		Stage::get()->perFrame([this](float dt) { loopApp(dt); });
	} else {
		LayerMessageBoxSingle::endGameWith(text(1001));  // the login could only wait
	}
	logAt("Leave", phase, 501);
	return done;
}

void Global::exit() {
	if (Stage* stage = Stage::get()) stage->perFrame({});
	destroy(_dataPlayer, _mgrNetMsg, _mgrHttpProxy, _mgrLogin, _mgrMsgProcess, _mgrItem, _dataGameInfo, _mgrBonus,
	        _mgrEffect, _mgrEnemy, _mgrPlane, _mgrBullet, _mgrTollgate, _mgrPlot, _mgrLayer, _mgrActiveView, _mgrTask,
	        _mgrFriends, _mgrLotto, _mgrActiveReward, _damageFormulas, _mgrMap, _mgrLook, _mgrIcon, _mgrSound,
	        _mgrAnimation, _mgrConst, _mgrString, _mgrMail, _mgrShop, _mgrUnlimit, _mgrPlayerInfo, _mgrSetting, _mgrVip,
	        _mgrJNI, _newGuideManager, _mgrPostMessage, _mgrAltas, _mgrBossBuild, _mgrPVPBoss, _mgrBattlePVP, _mgrSkill,
	        _mgrBuffer, _mgrActivity, _mgrFlyChess, _mgrChat, _mgrUnion, _mgrBuilds, _mgrTalent, _nodePool, _mgrBattle,
	        _mgrGod);
	IconCreator::dropTemplates();
	_dbMgr.reset();
	notice::close();
}

void Global::loopApp(float) {
	if (!_mgrNetMsg) return;
	_mgrNetMsg->loop();
	if (!_mgrLogin) return;
	_mgrLogin->checkAnswer();
	if (!countsReconnect(_mgrLogin->getLoginState())) return;
	if (--_reconnectCountdown != 0) return;

	_reconnectCountdown = reconnectFrames();
	if (!_reconnectWanted) return;
	log("Global::loopApp");
	_mgrLogin->reConnectGs();
}

int Global::reconnectFrames() const {
	const DataPlane* plane = _mgrPlane->getDataPlane();
	if (!plane) return 120;
	if (plane->hp <= 0) return 60;
	return _dataPlayer->getSceneKind() == InFight ? 180 : 120;
}

void Global::initServerInfo() {
	_serverIp = getCurIP();
	_serverPort = getCurPort();
}

std::string Global::getCurIP() const { return newestVersion().IP; }
int Global::getCurPort() const { return newestVersion().Port; }
std::string Global::getCurVersion() const { return newestVersion().ver; }
int Global::getCurLanguage() const { return newestVersion().lan; }
int Global::getCurLocation() const { return newestVersion().location; }
