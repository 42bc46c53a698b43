#include "app/scenes/SceneGuiMain.h"

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/frame/MgrActiveView.h"
#include "app/overlays/LayerBusy.h"
#include "app/overlays/LayerClickEffect.h"
#include "app/scenes/LayerLoadRes.h"
#include "app/utils/logAt.h"
#include "content/MgrSound.h"
#include "fight/battle/MgrBattle.h"
#include "hub/LayerGuiMain.h"
#include "hub/stages/MgrTollgate.h"
#include "login/MgrLogin.h"
#include "pvp/MgrPVPBossView.h"

SwithSceneAction SceneGuiMain::switchAction = SwitchNone;
bool SceneGuiMain::_isReConnectLS = true;

namespace {

constexpr int backdropTag = 99999, hubMusic = 100, buttonSound = 3001, openSound = 3002;
constexpr int lastLoadStep = 14;
constexpr char bulletSheet[] = "Animation/bulletPvr.plist", bulletTexture[] = "Animation/bulletPvr.pvr.ccz";

void hide(TypeLayer id) {
	if (Layer* layer = findScreen(id)) layer->visible = false;
}

}  // namespace

void postLoginStep(LoginStep step) {
	NOTIFICATION_LOGIN payload(step);
	notice::post("login_step_by_step", &payload);
}

void SceneGuiMain::setSwitchSceneAction(SwithSceneAction action) {
	switchAction = action;
	if (action == SwitchLogin || action == SwitchAfterFight) Stage::get()->replace(g->getScene(SceneKindGuiMain));
	if (action == SwitchLoggedIn) postLoginStep(LoadHub);
}

void SceneGuiMain::onEnter() {
	SceneWithScreens::onEnter();
	g->_mgrBattle->setSpecialState(1, 1);  // the planes on show may fire
	pictures::loadSheet(bulletSheet, bulletTexture);
	notice::observe(this, "login_step_by_step", &SceneGuiMain::doLoginStep);
	notice::observe(this, "playButtonSound", &SceneGuiMain::playButtonSound);

	if (LayerBase* busy = LayerBusy::create()) {
		busy->visible = false;
		add(busy, TypeLayerBusy);
	} else {
		logAt("IF_OK", "onEnter", 186);
	}
	const bool logsIn = switchAction == SwitchNone || switchAction == SwitchLogin;
	postLoginStep(logsIn ? ShowLoading : LoadHub);
}

void SceneGuiMain::onExit() {
	g->_mgrBattle->setSpecialState(1, 0);
	SceneWithScreens::onExit();
	MgrPVPBossView::getInstance()->resetViewStack();  // its windows have gone with the scene
	pictures::dropSheet(bulletSheet);
	pictures::dropUnused();
}

void SceneGuiMain::doLoginStep(Object* payload) {
	const auto* request = dynamic_cast<NOTIFICATION_LOGIN*>(payload);
	if (!request) return;
	switch (request->step) {
		case ShowLoading:
			if (LayerBase* loading = LayerLoadRes::create()) {
				add(loading, TypeLayerLoadRes);  // its entry posts the next step
			} else {
				logAt("IF_OK", "doLoginStep", 777);
			}
			showLoading(8);
			break;
		case LoadSounds:
			if (auto* loading = findScreen<LayerLoadRes>()) loading->doLoadRes();
			showLoading(24);
			break;
		case LogIn:
			showLoading(40);
			g->_mgrLogin->loginBegin();
			showLoading(50);
			break;
		case LoadHub: beginLoading(); break;
		case CloseLoading:
			closeScreen(TypeLayerLoadRes);
			hide(TypeLayerBusy);
			break;
	}
}

void SceneGuiMain::beginLoading() {
	_loading = true;
	if (Image* backdrop = Image::create("UI/MainUI_Bg.png")) add(backdrop, 0, backdropTag);
	g->_mgrSound->playBackgroundMusic(hubMusic);
}

void SceneGuiMain::update(float dt) {
	SceneWithScreens::update(dt);
	if (_loading && _loadStep <= lastLoadStep) {
		doLoad(dt);
	} else if (const auto* hub = findScreen<LayerGuiMain>(); hub && hub->visible) {
		removeTag(backdropTag);
	}
}

void SceneGuiMain::doLoad(float dt) {
	if (!_loadTimer.isTime(dt)) return;
	loadStep();
	++_loadStep;
}

void SceneGuiMain::loadStep() {
	if (_loadStep == 0) {
		_loadTimer = IntervalTimer(static_cast<float>(FPS));
		if (LayerBase* flash = LayerClickEffect::create()) {
			add(flash, TypeLayerClickEffect);
		} else {
			logAt("IF_OK", "doLoad", 710);
		}
		showLoading(80);
	} else if (_loadStep == 1) {
		showLoading(90);
		if (LayerBase* main = LayerGuiMain::create()) {
			add(main, TypeLayerGuiMain);
		} else {
			logAt("IF_OK", "doLoad", 720);
		}
		showLoading(95);
	} else if (_loadStep == lastLoadStep) {
		finishLoading();
	}
}

void SceneGuiMain::finishLoading() {
	if (_isReConnectLS) {
		showLoading(100);  // the full bar posts the last login step
		_isReConnectLS = false;
	} else {
		hide(TypeLayerLoadRes);
		const bool awaitsSettlement = switchAction == SwitchAfterFight && !g->_mgrTollgate->getRecvCombatSettleFlag();
		if (!awaitsSettlement) hide(TypeLayerBusy);
	}
	if (LayerBase* quit = findScreen(TypeLayerGameEnd)) quit->closeNextTime();
}

void SceneGuiMain::opened(TypeLayer id) {
	g->_mgrSound->playEffect(openSound);
	g->_mgrActiveView->setActiveLayer(id);
}

void SceneGuiMain::playButtonSound(Object*) { g->_mgrSound->playEffect(buttonSound); }
