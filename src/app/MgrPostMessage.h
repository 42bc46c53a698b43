// Keeps the notices that bring the player back when the game is long closed, in a file from which the app's Java side
// takes them.
#pragma once

#include <map>
#include <string>

enum PushMessageType : int { PushActionFull = 0 };  // all action points are back

class MgrPostMessage {
public:
	static constexpr char ms_pushFilePath[] = "dustlence_notify_file.txt";  // in the writable folder

	void addNotify(PushMessageType, long long seconds, const char* text);  // instead of an earlier one of its kind

private:
	void _saveFile() const;

	struct PushMessage {
		int time;  // in seconds from when it was added
		std::string text;
	};
	std::map<PushMessageType, PushMessage> _messages;
};
