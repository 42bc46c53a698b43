#include "app/MgrPostMessage.h"

#include <fstream>

#include "engine/Engine.h"

void MgrPostMessage::addNotify(PushMessageType type, long long seconds, const char* text) {
	log("MgrPostMessage::addNotify=======%s", text);
	_messages[type] = {static_cast<int>(seconds), text};
	_saveFile();
}

void MgrPostMessage::_saveFile() const {
	std::ofstream file(files::writable() + ms_pushFilePath, std::ios::binary);
	for (const auto& [type, message] : _messages) file << type << '&' << message.time << '&' << message.text << '\n';
}
