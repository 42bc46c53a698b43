#include "login/LayerNetmsg.h"

#include "app/Global.h"
#include "app/frame/MgrLayer.h"
#include "content/MgrString.h"
#include "fightui/LayerStop.h"
#include "login/MgrLogin.h"

void LayerNetmsg::onEnter() {
	LayerBase::onEnter();
	addShield();  // also while the box is hidden
	_hold.take();
	_root = addLayout("UI_NetMsg.json");
	_root->ui<Button>("Panel_Button>Button_Ok").onClick([this] { pressOk(); });
	_root->ui<Button>("Panel_Button>Button_Cancel").onClick([this] { onMenuClose(this); });
	closeScreen(TypeLayerNotice);
}

void LayerNetmsg::doShowText(int stringId) {
	_root->ui<Layout>("Panel_Button").visible = true;
	TextBox& label = _root->ui<TextBox>("Panel_Button>Label_Confirm");
	label.set(text(stringId ? stringId : label.tag));
}

void LayerNetmsg::pressOk() {
	_root->visible = false;
	if (retryType == ReTryReconnect && g->_mgrLogin->getReState() == 0) return leave();
	after(0.5f, [this] { tryAgain(); });
}

void LayerNetmsg::leave() {
	closeNextTime();
	auto* pause = _hold.on() && !g->_mgrLayer->fightIsHeld() ? findScreen<LayerStop>() : nullptr;
	if (pause) pause->setShow(true);
}

void LayerNetmsg::tryAgain() {
	if (retryType == ReTryReconnect && g->_mgrLogin->getReState() != 0) {
		_root->visible = true;
		doShowText(textReconnecting);
		g->_mgrLogin->reConnectGs();
		return;
	}
	leave();
	switch (retryType) {
		case ReTryVersion: return g->_mgrLogin->checkAppVersion();
		case ReTryRestart: return g->_mgrLogin->restart();
		case ReTryLogin:
		case ReTryGuest: g->_mgrLogin->dropMessages(); return g->_mgrLogin->loginBegin();
		case ReTryReconnect: return;
	}
}
