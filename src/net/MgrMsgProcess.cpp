#include "net/MgrMsgProcess.h"

#include <algorithm>
#include <stdexcept>
#include <string>
#include <utility>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/frame/MgrLayer.h"
#include "hub/guide/NewGuideManager.h"
#include "login/MgrLogin.h"
#include "net/MsgReader.h"

MgrMsgProcess::MgrMsgProcess() { g->_mgrNetMsg->regesitServer(this); }

void MgrMsgProcess::handle(std::uint16_t id, Handler handler) {
	if (!_handlers.emplace(id, std::move(handler)).second)
		throw std::logic_error("message " + std::to_string(id) + " has a handler already");
}

void MgrMsgProcess::prosssMsg(const MsgHead* message) {
	if (!message) return;
	const std::uint16_t id = message->usMsgType;
	log("prosssMsg: usMsgType=%d, usMsgSize=%d, unSeqId=%d", id, message->usMsgSize, message->unSeqId);

	_awaited.erase(id);
	if (const auto found = _handlers.find(id); found != _handlers.end()) {
		found->second(*PaddedMsg(*message));
	} else if (_unknown.insert(id).second) {
		log("MgrLogin::prosssMsg erro type = %u", id);
	}
	if (!std::exchange(_keeps, false)) closeConnect();
}

bool MgrMsgProcess::mayAsk(std::uint16_t answer) const { return g->_mgrLogin->mayBuy() && !awaits({answer}); }

bool MgrMsgProcess::askOnce(const MsgHead& request, std::uint16_t answer) {
	if (!mayAsk(answer) || !g->_mgrNetMsg->sendMsg(request)) return false;
	await(answer);
	return true;
}

bool MgrMsgProcess::askOnce(const wirlon::NetMsg& request, std::uint16_t answer) {
	if (!mayAsk(answer)) return false;
	g->_mgrNetMsg->sendMsg(request);
	await(answer);
	return true;
}

void MgrMsgProcess::await(std::uint16_t answer, bool on) {
	constexpr int longestAnswer = 10'000;  // milliseconds
	if (on)
		_awaited[answer] = steadyMillis() + longestAnswer;
	else
		_awaited.erase(answer);
}

bool MgrMsgProcess::awaits(std::initializer_list<std::uint16_t> answers) const {
	return std::ranges::any_of(answers, [this](std::uint16_t answer) {
		const auto found = _awaited.find(answer);
		return found != _awaited.end() && steadyMillis() < found->second;
	});
}

void MgrMsgProcess::tellReturn() {
	_awaited.clear();
	for (const auto& free : _returns) free();
	g->_mgrLayer->tellReturn();
}

void MgrMsgProcess::closeConnect() { closeScreen(TypeLayerConnect); }

void MgrMsgProcess::tellGuide(const MsgHead& message) {
	if (NewGuideManager::getNewGuideState() == GuideOver) return;
	NOTIFICATION_NEWGUIDEMGR::Notify(GuideMessage, nullptr, message.usMsgType, false);
}
