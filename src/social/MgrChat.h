// The chat: keeps the newest lines of each channel, which its screen shows, and what the hub tells of them in passing.
#pragma once

#include <cstddef>
#include <deque>
#include <map>
#include <string>
#include <vector>

#include "net/messages/ChatRecords.h"

class MgrChat {
public:
	using Lines = std::deque<MSG_CHAT_MESSAGE>;  // the oldest first
	static constexpr std::size_t mostLines = 20;

	bool init();
	void forget();                                   // another player has logged in
	bool getkeyOpenPrint() const { return _print; }  // lines of the world's channel fly over the hub
	void setkeyOpenPrint(bool print) { _print = print; }

	void addChatMsg(const MSG_CHAT_MESSAGE&);
	const Lines* getChatMsgByType(int channel) const;  // null: there is no such channel

	// ---- requests
	void ReqChatChannel(ChatType);  // whose lines come again
	void tell(MSG_REQ_CHAT::Other);
	// False: it was too fast after the last one, and hasn't gone out.
	bool sendChatMessage(int channel, int targetId, const std::string& targetName, const std::string& text);
	void ReqChatHelpByFriend(int kind, const std::string& text, int targetId, int senderId);  // answers a call for help

	// ---- texts
	static std::string getModelStr(const MSG_CHAT_MESSAGE&);  // of a notice; empty when it names what doesn't exist
	static std::vector<std::string> getFormatModelChat(const std::string& list);  // up to the first empty part
	static std::string getItemColor(int star);

	// The oldest first. The hub takes them off. Over the open chat no lines come, since old ones are sent again there; news
	// wait until it is left.
	std::deque<std::string> notices, worldLines;

private:
	void showPopUp(const MSG_CHAT_MESSAGE&) const;
	void tellHub(const MSG_CHAT_MESSAGE&);

	std::map<int, Lines> _lines;  // by channel
	bool _print = true;
};
