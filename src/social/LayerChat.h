// The chat screen: one channel at a time, and what can be done with who says something there. MgrChat keeps the lines.
#pragma once

#include <string>

#include "app/frame/LayerBase.h"
#include "app/utils/ToggleButtonGroupUtils.h"
#include "net/messages/ChatRecords.h"

class ChatItems;

class LayerChat : public ScreenOf<LayerChat, TypeLayerChat> {
public:
	void addChat(int channel);  // its newest line has just come
	bool shows(int channel) const { return channel == _channel; }

	void onEnter() override;
	void onExit() override;
	void onReturn() override { enterChannel(static_cast<ChatType>(_channel)); }

private:
	// ---- channels
	void enterChannel(ChatType);
	void showChatChannel(ChatType);
	void insertLine(const MSG_CHAT_MESSAGE&);
	void ChatPrintStatue(bool on, bool quiet);

	// ---- the player says something
	void textInputEvent(Input::Ev);
	void send();
	void countTime();
	std::string prefix() const;  // of a private line, as the input shows it
	std::string words() const;   // what he has written, without it

	// ---- the menu beside a line
	void onHeadTouchEvent(Object* item);
	Node* createMenu();
	Button* addMenuButton(Node& menu, const char* name, int title, void (LayerChat::*act)());
	void hideMenu();
	void talkInPrivate();
	void askForFriendship();
	void showProfile();
	void onChatHelpEvent();

	Layout *_root = nullptr, *_room = nullptr;
	List* _list = nullptr;
	Input* _input = nullptr;
	Ptr<Node> _menu;  // null before it is used
	ToggleButtonGroupUtils _channels;
	int _channel = 0;    // a ChatType; 0: none yet
	int _partnerId = 0;  // whose head was touched last: private lines go to him
	std::string _partnerName;
	int _secondsLeft = 0;  // until the next line may be sent
	bool _restoresPrefix = false;
};
