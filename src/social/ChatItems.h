// A line of the chat as its screen shows it: who says what, and when. A friend's call for help is answered by a touch.
#pragma once

#include "engine/Engine.h"
#include "net/messages/ChatRecords.h"

class ChatItems : public Layout {
public:
	static ChatItems* CreateChatItem(const Layout& pattern, const MSG_CHAT_MESSAGE&, bool isMySelf);

	bool getisMySelf() const { return _mySelf; }
	int getsrcUid() const { return static_cast<int>(_line.sender); }
	std::string getsrcName() const;

	static std::string getTime(int seconds);  // a server's time, as the player reads it

private:
	void initChatItem(const Layout& pattern);
	void showSender(Layout& row);
	void showText(TextBox&);
	std::string words() const;
	bool callsForHelp() const;
	void help();

	MSG_CHAT_MESSAGE _line;
	bool _mySelf = false;
};
