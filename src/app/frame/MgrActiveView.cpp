#include "app/frame/MgrActiveView.h"

#include <algorithm>

#include "app/Global.h"
#include "app/frame/MgrLayer.h"
#include "app/scenes/SceneFight.h"
#include "fightui/LayerStop.h"
#include "hub/guide/NewGuideManager.h"
#include "hub/stages/LayerTollgate.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "player/DataPlayer.h"
#include "pvp/MgrPVPBossView.h"

namespace {

void askToQuit() {
	const MsgHead head{sizeof(MsgHead), MSG_CLIENT_QUIT};
	g->_mgrNetMsg->sendMsgToOwner(head);
}

bool fightLoads() {
	const auto* fight = dynamic_cast<SceneFight*>(Stage::get()->running());
	return (fight && fight->loadStep() < 13) || findScreen(TypeLayerFightResLoader);
}

}  // namespace

int MgrActiveView::init() {
	g->_mgrMsgProcess->handle(MSG_CLIENT_PAUSE, [](const MsgHead&) { openScreen(TypeLayerStop); });
	g->_mgrMsgProcess->handle(MSG_CLIENT_QUIT, [](const MsgHead&) { openScreen(TypeLayerGameEnd); });
	return 1;
}

int MgrActiveView::front() const {
	constexpr int passing[] = {TypeLayerPOPNotes, TypeLayerHelpPlot, TypeLayerNotifyUI, TypeLayerNotice,
	                           TypeLayerNewGuide, TypeLayerConnect,  TypeLayerTip,      TypeLayerUpgradeEffect};
	for (auto id = _active.rbegin(); id != _active.rend(); ++id)
		if (std::ranges::count(passing, *id) == 0 && findScreen(*id)) return *id;
	const LayerBase* map = findScreen(TypeLayerTollgate);
	return map && map->visible ? TypeLayerTollgate : TypeLayerGuiMain;
}

void AskedFrom::here() { _front = g->_mgrActiveView->front(); }
bool AskedFrom::isLeft() const { return g->_mgrActiveView->front() != _front; }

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
	auto* pause = findScreen<LayerStop>();
	if (pause && !pause->visible && !g->_mgrLayer->fightIsHeld()) pause->setShow(true);
}

void MgrActiveView::backInHub() {
	if (fightLoads()) {
		log("%s", "====================== Fighting loading Resource view");
		return;
	}
	const LayerBase* result = findScreen(TypeLayerUnlimitResult);
	if (result && !result->visible) return;              // it is awaited, and would be lost
	const auto& fleet = *MgrPVPBossView::getInstance();  // what lies above its windows closes, they themselves don't
	if (fleet.hasWindowOpened() && (_active.empty() || fleet.isWindow(*_active.rbegin()))) return askToQuit();
	auto* map = findScreen<LayerTollgate>();
	if (_active.empty() && map && map->visible) return map->goBack();
	if (_active.empty()) {
		log("====================== enter close current view _activeLayer.size() %d", 0);
		return askToQuit();
	}

	// A talk lies above the screen that it is about, whatever their ids.
	const auto height = [](int id) {
		const LayerBase* screen = findScreen(id);
		return screen ? screen->z : id;
	};
	const int highest = *std::ranges::max_element(_active, {}, height);
	log("============= close view id : %d", highest);
	if (findScreen(highest)) {
		closeScreen(highest);
	} else {
		_active.erase(highest);
		askToQuit();
	}
}
