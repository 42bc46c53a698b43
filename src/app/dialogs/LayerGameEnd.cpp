#include "app/dialogs/LayerGameEnd.h"

#include "app/Global.h"
#include "app/MgrPostMessage.h"
#include "content/MgrString.h"
#include "java/Channel.h"
#include "player/DataPlayer.h"

namespace {

constexpr int quitQuestion = 18035, actionIsFull = 18011;
constexpr int notifyLater = 3355989;  // the Java side takes it up with the file of MgrPostMessage

void callBackWhenActionIsFull() {
	const DataPlayer& player = *g->_dataPlayer;
	if (player.isFullTime()) return;
	log("push GCM service start");
	const int left = player.getActionFullLeftTime();
	g->_mgrPostMessage->addNotify(PushActionFull, left, text(actionIsFull).c_str());
	SendMessageToJava(notifyLater,
	                  {{"left", std::to_string(left)}, {"one", std::to_string(DataPlayer::getOneActionBackTime())}});
	log("push GCM service end");
}

}  // namespace

void LayerGameEnd::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_MessageConfirm.json");
	_root->ui<TextBox>("Label_Confirm").set(text(quitQuestion));
	_root->ui<Button>("Panel_Button>Button_Confirm").onClick([this] { answer(true); });
	for (const char* button : {"Panel_Button>Button_Cancel", "Panel_Button>Button_Close"})
		_root->ui<Button>(button).onClick([this] { answer(false); });
	_root->play("MessageConfirm_Show");
}

void LayerGameEnd::answer(bool quits) {
	_root->play("MessageConfirm_Hide", [this, quits] { quits ? quit() : closeScreen(id()); });
}

void LayerGameEnd::quit() {
	log("LayerGameEnd::onPlayAnimationDone");
	log("push GCM begin");
	callBackWhenActionIsFull();
	Stage::get()->end();
}
