/*
 * Keeps two deques under one lock: the messages that wait, and beside them the prepared ones for a
 * reconnection. Sizes are checked on the way in, so what compares or copies a held message later
 * can rely on them. Taking a message hands its block to the caller.
 */
#include "net/link/RouterPort.h"

#include <algorithm>
#include <cstring>

#include "net/messages/RaidRecords.h"

namespace wirlon {
namespace {

bool fits(const MsgHead& message) { return message.usMsgSize >= sizeof(MsgHead) && message.usMsgSize < 65530; }
bool isOfRaid(const MsgHead& message) {
	return message.usMsgType == MSG_REQ_SYNC_PVP_BATTLE::ID || message.usMsgType == MSG_REQ_QUIT_PVP::ID;
}

// The same message but for its number, which changes with each sending.
bool saysTheSame(const MsgHead& one, const MsgHead& other) {
	// Equal sizes come first, so that memcmp() stays inside both blocks.
	return one.usMsgSize == other.usMsgSize && one.usMsgType == other.usMsgType &&
	       std::memcmp(&one + 1, &other + 1, one.usMsgSize - sizeof(MsgHead)) == 0;
}

}  // namespace

// Reads usMsgSize bytes from the head's address, so the head must be the start of the whole
// record; the caller has checked the size.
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
	// Before the clearing, which may destroy the message that the number comes from.
	if (!_prepared.empty()) message->unSeqId = _prepared.front()->unSeqId;
	// What is held stays only if it and the newcomer are both of a raid, so the front one speaks
	// for all. Two different MSG_REQ_SYNC_PVP_BATTLE and a MSG_REQ_QUIT_PVP make three; a
	// MSG_REQ_QUIT_STAGE then replaces them.
	if (!isOfRaid(*message) || (!_prepared.empty() && !isOfRaid(*_prepared.front()))) _prepared.clear();
	if (std::ranges::none_of(_prepared, [&](const MsgPtr& held) { return saysTheSame(*held, *message); }))
		_prepared.push_back(std::move(message));
}

MsgPtr RouterPort::takePrepareMsg() {
	const std::lock_guard lock(_lock);
	if (_prepared.empty()) return nullptr;
	MsgPtr message = std::move(_prepared.front());
	_prepared.pop_front();
	return message;
}

IRouterPort* MsgRouter::acquirePort(int port) {
	auto& found = _ports[port];
	if (!found) found = std::make_unique<RouterPort>(port);
	return found.get();
}

}  // namespace wirlon
