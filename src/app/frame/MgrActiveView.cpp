#include "app/frame/MgrActiveView.h"

#include "app/Global.h"
#include "app/frame/MgrLayer.h"
#include "app/scenes/SceneFight.h"
#include "fightui/LayerStop.h"
#include "hub/NewGuideManager.h"
#include "login/MgrLogin.h"
#include "net/MgrNetMsg.h"
#include "player/DataPlayer.h"
#include "pvp/MgrPVPBossView.h"

namespace {

// The dispatch of received messages answers it with the quit dialog.
void askToQuit() {
	MsgHead head{sizeof(MsgHead), 5};
	g->_mgrNetMsg->sendMsgToOwner(head);
}

bool fightLoads() {
	const auto* fight = dynamic_cast<SceneFight*>(Stage::get()->running());
	return (fight && fight->loadStep() < 13) || g->_mgrLayer->getLayer(TypeLayerFightResLoader);
}

}  // namespace

void MgrActiveView::closeCurrentView() {
	log("%s", "================ closeCurrentView =======================");
	const SceneKind kind = g->_dataPlayer->getSceneKind();
	if (kind == BeforeHub) return;
	if (g->_mgrLogin->getLayerNetmsgUI()) return;  // it covers all that could open or close, and has a way out itself
	if (NewGuideManager::getNewGuideState() == GuideShowing) {
		NOTIFICATION_NEWGUIDEMGR::Notify(GuideBackKey, nullptr, 0, false);
		return;
	}
	if (kind == InFight) {
		backInFight();
	} else {
		backInHub();
	}
}

void MgrActiveView::backInFight() {
	auto* pause = g->_mgrLayer->getLayer<LayerStop>(TypeLayerStop);
	if (pause && !pause->visible && !g->_mgrLayer->fightIsHeld()) pause->setShow(true);
}

void MgrActiveView::backInHub() {
	if (fightLoads()) {
		log("%s", "====================== Fighting loading Resource view");
		return;
	}
	if (MgrPVPBossView::getInstance()->hasWindowOpened()) return askToQuit();
	if (_active.empty()) {
		log("====================== enter close current view _activeLayer.size() %d", 0);
		return askToQuit();
	}

	const int highest = *_active.rbegin();
	log("============= close view id : %d", highest);
	if (g->_mgrLayer->getLayer(static_cast<TypeLayer>(highest))) {
		closeScreen(highest);
	} else {
		_active.erase(highest);
		askToQuit();
	}
}
