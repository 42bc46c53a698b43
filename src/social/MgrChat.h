// Chat. So far it only keeps what the hub shows in passing: the server's notices and lines of the world's channel.
#pragma once

#include <deque>
#include <string>
#include <vector>

struct MSG_CHAT_MESSAGE;

class MgrChat {
public:
	bool init();
	bool getkeyOpenPrint() const { return _print; }  // lines of the world's channel fly over the hub
	void setkeyOpenPrint(bool print) { _print = print; }

	void addChatMsg(const MSG_CHAT_MESSAGE&);
	static std::string getModelStr(const MSG_CHAT_MESSAGE&);  // of a notice; empty when it names what doesn't exist
	static std::vector<std::string> getFormatModelChat(std::string list);  // its parts, up to the first empty one

	// The oldest first. The hub takes them off.
	std::deque<std::string> notices, worldLines;

private:
	void showPopUp(const MSG_CHAT_MESSAGE&) const;

	bool _print = true;
};
