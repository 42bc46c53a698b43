#include "fightui/LayerCrash.h"

#include "app/Global.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerGuiFight.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/FightPurchases.h"

void LayerCrash::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Crash.json");
	_leftText = _root->ui<TextBox>("Label_CrashInfo").text();
	_root->ui<Button>("Button_Revive").onClick([this] { revive(); });
	_root->ui<Button>("Button_GiveUp").onClick([this] { giveUp(); });
	updateOn(true);
	onHide();
}

void LayerCrash::onShow() {
	_hold.take();
	if (auto* hud = findScreen<LayerGuiFight>()) hud->clearHandSkill();
	_root->ui<TextBox>("Label_CrashInfo").set(format(_leftText, {DataPlane::getBalanceCount()}));
	_root->ui<TextBox>("Label_ReviveValue").set(std::to_string(FightPurchases::revivalPrice()));
	visible = true;
	_root->play("Crash_Show");
}

void LayerCrash::onHide() {
	visible = false;
	_hold.drop();
}

void LayerCrash::rest(bool on) {
	for (const char* name : {"Button_Revive", "Button_GiveUp"}) {
		auto& button = _root->ui<Button>(name);
		button.enabled = !on;
		button.look(on ? Button::dimmed : Button::normal);
	}
}

void LayerCrash::update(float dt) {
	LayerBase::update(dt);
	if (visible) rest(g->_mgrMsgProcess->awaits({MSG_RESP_RELIVE::ID}));
}

void LayerCrash::revive() { g->_mgrBattle->purchases.buyRevival(); }

void LayerCrash::giveUp() {
	g->_mgrBattle->doState(BattleQuit);
	onHide();
}
