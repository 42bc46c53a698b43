#include "fightui/LayerCrash.h"

#include "app/Global.h"
#include "app/overlays/LayerBusy.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerGuiFight.h"
#include "login/MgrLogin.h"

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
	rest(false);
	visible = true;
	_root->play("Crash_Show");
}

void LayerCrash::onHide() {
	visible = false;
	_hold.drop();
}

void LayerCrash::rest(bool on) {
	_answer.begin(on ? LayerBusy::forAnswer : 0);
	for (const char* name : {"Button_Revive", "Button_GiveUp"}) {
		auto& button = _root->ui<Button>(name);
		button.enabled = !on;
		button.look(on ? Button::dimmed : Button::normal);
	}
}

void LayerCrash::update(float dt) {
	LayerBase::update(dt);
	if (_answer.isOver(dt)) rest(false);
}

void LayerCrash::revive() {
	if (!g->_mgrLogin->mayBuy()) return;
	rest(true);
	g->_mgrBattle->purchases.buyRevival();
}

void LayerCrash::giveUp() {
	g->_mgrBattle->doState(BattleQuit);
	onHide();
}
