#include "net/MgrMsgProcess.h"

#include <algorithm>
#include <cstring>
#include <utility>
#include <vector>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "hub/NewGuideManager.h"
#include "net/messages/messages.h"

namespace {

constexpr std::size_t RECORD_MAX = 6144;

std::vector<char> padded(const MsgHead& message) {
	std::vector<char> bytes(std::max<std::size_t>(message.usMsgSize, RECORD_MAX));
	std::memcpy(bytes.data(), &message, message.usMsgSize);
	return bytes;
}

}  // namespace

MgrMsgProcess::MgrMsgProcess() {
	g->_mgrNetMsg->regesitServer(this);
	registerOwnMessages(*this);
	registerLoginMessages(*this);
	registerPlayerMessages(*this);
	registerItemMessages(*this);
}

void MgrMsgProcess::handle(std::uint16_t id, Handler handler) { _handlers[id] = std::move(handler); }

void MgrMsgProcess::prosssMsg(const MsgHead* message) {
	if (!message) return;
	const std::uint16_t id = message->usMsgType;
	log("prosssMsg: usMsgType=%d, usMsgSize=%d, unSeqId=%d", id, message->usMsgSize, message->unSeqId);

	if (const auto found = _handlers.find(id); found != _handlers.end()) {
		const std::vector<char> bytes = padded(*message);
		found->second(reinterpret_cast<const MsgHead&>(*bytes.data()));
	} else if (_unknown.insert(id).second) {
		log("MgrLogin::prosssMsg erro type = %u", id);
	}
	if (!std::exchange(_keeps, false)) closeConnect();
}

void MgrMsgProcess::closeConnect() { closeScreen(TypeLayerConnect); }

void MgrMsgProcess::tellGuide(const MsgHead& message) {
	if (NewGuideManager::getNewGuideState() == GuideOver) return;
	NOTIFICATION_NEWGUIDEMGR::Notify(GuideMessage, nullptr, message.usMsgType, false);
}
