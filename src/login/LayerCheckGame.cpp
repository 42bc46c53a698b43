#include "login/LayerCheckGame.h"

#include "app/Global.h"
#include "app/utils/WaitingTodoObj.h"
#include "fight/battle/MgrBattle.h"
#include "hub/stages/MgrTollgate.h"
#include "login/MgrLogin.h"
#include "player/MgrItem.h"

namespace {

constexpr char timer[] = "timeOut";
constexpr int patience = 7;  // seconds

}  // namespace

void LayerCheckGame::onEnter() {
	LayerBase::onEnter();
	if (Picture* background = Picture::file("UI/UI_Login_Bg.png")) {
		background->scaleX = SIZE_DESIGN_RESOURCE.width / background->size().width;
		background->scaleY = SIZE_DESIGN_RESOURCE.height / background->size().height;
		add(background);
	}
	if (Image* logo = Image::create("UI/UI_Login_Logo.png")) {
		logo->pos = {0, 345};
		add(logo, 1000);
	}
	updateOn(true);
}

// The game starts anew from here, perhaps with another account.
void LayerCheckGame::onExit() {
	LayerBase::onExit();
	g->_mgrItem->clear();
	g->_mgrBattle->clearAll();
	WaitingTodoObj::forget(WAIT_SETTLEMENT);
	g->_mgrLogin->dropMessages();
}

void LayerCheckGame::update(float dt) {
	updateOn(false);
	LayerBase::update(dt);
	g->_mgrLogin->checkAppVersion();
}

void LayerCheckGame::startSchedule() {
	_seconds = 0;
	every(timer, 1, [this](float) { checkTimeOut(); });
}

void LayerCheckGame::delSchedule() { stopTimer(timer); }

void LayerCheckGame::checkTimeOut() {
	log("LayerCheckGame::checkTimeOut========%d", _seconds);
	if (++_seconds < patience) return;
	_seconds = 0;
	const int step = g->_mgrLogin->checkStep();
	log("LayerCheckGame::CheckGameStep========%d", step);
	if (step == 1) {
		log("LayerCheckGame::STEP_CHECK_VERSION_A2");
		delSchedule();
		g->_mgrLogin->checkAppVersionB();
	} else if (step == 2) {
		log("LayerCheckGame::STEP_CHECK_READ_CACHE");
		delSchedule();
		g->_mgrLogin->readAppVersionByCache();
	}
}
