#include "app/dialogs/LayerDebugDialogue.h"

#include "app/Global.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "net/messages/ChatRecords.h"

void LayerDebugDialogue::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_DebugDialogue.json");
	_root->ui<Button>("Button_OK").onClick([this] { pressOk(); });
	_root->ui<Button>("Button_Close").onClick([this] { pressClose(); });
	_input = &_root->ui<Input>("Label_Input");
	_input->focus(true);
	_root->play("Animation0", [this] { _hasComeIn = true; });
}

void LayerDebugDialogue::pressOk() {
	if (_input->text().empty() && !_lastSent.empty()) return _input->set(_lastSent);
	_lastSent = _input->text();
	MSG_CHAT_MESSAGE line;
	fillText(line.text, _lastSent);
	g->_mgrNetMsg->sendMsg(line);
	_input->set("");
}

void LayerDebugDialogue::pressClose() {
	if (_hasComeIn) closeAfter(_root, "Animation1");
}
