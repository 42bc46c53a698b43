#include "net/link/NetServer.h"

#include <algorithm>
#include <iterator>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "net/messages/FightPurchases.h"
#include "net/messages/LoginRecords.h"
#include "net/messages/RaidRecords.h"
#include "net/messages/StageRecords.h"
#include "net/messages/UnlimitRecords.h"

namespace wirlon {
namespace {

constexpr int PASS_MS = 50;
constexpr int MAX_ACTIVE_PACK = 30;  // seconds

// Results of a fight, and what was paid for in it: the player would miss them.
bool isResult(std::uint16_t id) {
	constexpr std::uint16_t results[] = {10208,  // has no record
	                                     MSG_REQ_QUIT_STAGE::ID,
	                                     MSG_REQ_SYNC_PVP_BATTLE::ID,
	                                     MSG_REQ_QUIT_PVP::ID,
	                                     MSG_REQ_BUY_UNLIMIT_PROPS::ID,
	                                     MSG_REQ_QUIT_UNLIMIT::ID,
	                                     MSG_REQ_RELIVE::ID};
	return std::find(std::begin(results), std::end(results), id) != std::end(results);
}

// The end of a fight, for which the player is paid.
bool isEnd(std::uint16_t id) {
	return id == MSG_REQ_QUIT_STAGE::ID || id == MSG_REQ_QUIT_PVP::ID || id == MSG_REQ_QUIT_UNLIMIT::ID;
}

// It may be lost on a line that has died unnoticed, and so may what is reported of a raid.
bool isSettlement(std::uint16_t id) { return isEnd(id) || id == MSG_REQ_SYNC_PVP_BATTLE::ID; }

}  // namespace

bool NetServer::init() {
	_thread = base::Thread::createNew(this, false, PASS_MS);
	return _thread != nullptr;
}

bool NetServer::connect(const std::string& ip, int port, int seconds) {
	if (!_thread || ip.empty() || port <= 0) return false;
	_thread->suspend();
	bool connected;
	{
		const std::lock_guard lock(_pass);  // a pass may have begun before
		if (_client.getIsConnect()) disconnect();
		connected = _client.connect(ip, port, seconds);
		if (connected) _closeRequested = false;
	}
	_thread->resume();
	return connected;
}

void NetServer::disconnect() {
	setActiveSeqFlag(false, true);
	_client.closeSocket();
}

void NetServer::setActiveSeqFlag(bool on, bool reset) {
	if (reset) _sequence = 0;
	_lastActive = eng::wallSeconds();
	_active = on;
}

int NetServer::OnThreadProcess() {
	const std::lock_guard lock(_pass);
	if (!_client.getIsConnect()) return 0;
	if (_closeRequested.exchange(false)) {
		disconnect();
		return 0;
	}
	if (!_client.processNetMsg()) setActiveSeqFlag(false, false);
	processSendMsg();
	sendActiveMsg();
	return 0;
}

void NetServer::processSendMsg() {
	if (_resending.exchange(false)) processPrepareSendMsg();
	while (MsgPtr message = _toSend.takeMsg()) {
		const std::uint16_t id = message->usMsgType;
		if (isSettlement(id) || (_reconnecting && isResult(id))) _toSend.insertMsgToPrepareQueue(copyMsg(*message));
		if (sendMsg(*message) || message->usMsgType == MSG_RELOGIN::ID) continue;
		if (!_toSend.checkMsgExist(*message)) _toSend.pushFrontMsg(std::move(message));
		return;
	}
}

void NetServer::setOpenPrepareMsgModel(bool on) {
	if (on) dropOutdated();
	_resending = on;
}

// What has waited since before the return goes, but for a result. At once: the next pass would also drop what the game
// asks for as soon as it is back.
void NetServer::dropOutdated() {
	while (MsgPtr message = _toSend.takeMsg()) {
		if (isResult(message->usMsgType)) _toSend.insertMsgToPrepareQueue(std::move(message));
	}
}

void NetServer::processPrepareSendMsg() {
	std::vector<MsgPtr> kept;  // for the next return
	while (MsgPtr message = _toSend.takePrepareMsg()) {
		const bool sent = sendMsg(*message);
		if (sent) eng::log("wirlon::NetServer::processPrepareSendMsg====here");
		if (!sent || isSettlement(message->usMsgType)) kept.push_back(std::move(message));
	}
	for (MsgPtr& message : kept) _toSend.insertMsgToPrepareQueue(std::move(message));
}

void NetServer::sendActiveMsg() {
	if (!_active || eng::wallSeconds() - _lastActive <= MAX_ACTIVE_PACK) return;
	MsgHead heartbeat{sizeof(MsgHead), MSG_ACTIVE};
	sendMsg(heartbeat);
	_lastActive = eng::wallSeconds();
}

bool NetServer::sendMsg(MsgHead& message) {
	message.unSeqId = ++_sequence;
	if (_client.sendMsg(message)) return true;
	eng::log("NetServer::sendMsg erro!");
	return false;
}

void NetServer::clearSendMsg() {
	while (_toSend.takeMsg()) {}
}

bool NetServer::clearPrepareSendMsg() {
	bool hadEnd = false;
	while (const MsgPtr message = _toSend.takePrepareMsg()) hadEnd |= isEnd(message->usMsgType);
	return hadEnd;
}

}  // namespace wirlon
