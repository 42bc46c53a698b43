#include "net/link/RouterPort.h"

#include <algorithm>
#include <cstring>

namespace wirlon {
namespace {

bool fits(const MsgHead& message) { return message.usMsgSize >= sizeof(MsgHead) && message.usMsgSize < 65530; }

}  // namespace

MsgPtr copyMsg(const MsgHead& message) {
	void* block = ::operator new(message.usMsgSize);
	std::memcpy(block, &message, message.usMsgSize);
	return MsgPtr(static_cast<MsgHead*>(block));
}

int RouterPort::getMsgAmount() {
	const std::lock_guard lock(_lock);
	return static_cast<int>(_messages.size());
}

void RouterPort::pushMsg(const MsgHead& message) {
	if (!fits(message)) return;
	const std::lock_guard lock(_lock);
	_messages.push_back(copyMsg(message));
}

void RouterPort::pushFrontMsg(MsgPtr message) {
	if (!message || !fits(*message)) return;
	const std::lock_guard lock(_lock);
	_messages.push_front(std::move(message));
}

MsgPtr RouterPort::takeMsg() {
	const std::lock_guard lock(_lock);
	if (_messages.empty()) return nullptr;
	MsgPtr message = std::move(_messages.front());
	_messages.pop_front();
	return message;
}

bool RouterPort::checkMsgExist(const MsgHead& message) {
	const std::lock_guard lock(_lock);
	return std::any_of(_messages.begin(), _messages.end(), [&](const MsgPtr& waiting) {
		return waiting->usMsgSize == message.usMsgSize && waiting->usMsgType == message.usMsgType;
	});
}

void RouterPort::insertMsgToPrepareQueue(MsgPtr message) {
	if (!message || !fits(*message)) return;
	const std::lock_guard lock(_lock);
	if (_prepared) message->unSeqId = _prepared->unSeqId;
	_prepared = std::move(message);
}

MsgPtr RouterPort::takePrepareMsg() {
	const std::lock_guard lock(_lock);
	return std::move(_prepared);
}

IRouterPort* MsgRouter::acquirePort(int port) {
	auto& found = _ports[port];
	if (!found) found = std::make_unique<RouterPort>(port);
	return found.get();
}

}  // namespace wirlon
