#include "net/MgrMsgProcess.h"

#include <stdexcept>
#include <string>
#include <utility>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/frame/MgrLayer.h"
#include "app/overlays/LayerBusy.h"
#include "hub/guide/NewGuideManager.h"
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

	LayerBusy::hear(id);
	if (const auto found = _handlers.find(id); found != _handlers.end()) {
		found->second(*PaddedMsg(*message));
	} else if (_unknown.insert(id).second) {
		log("MgrLogin::prosssMsg erro type = %u", id);
	}
	if (!std::exchange(_keeps, false)) closeConnect();
}

void MgrMsgProcess::tellReturn() const {
	for (const auto& free : _returns) free();
	g->_mgrLayer->tellReturn();
}

void MgrMsgProcess::closeConnect() { closeScreen(TypeLayerConnect); }

void MgrMsgProcess::tellGuide(const MsgHead& message) {
	if (NewGuideManager::getNewGuideState() == GuideOver) return;
	NOTIFICATION_NEWGUIDEMGR::Notify(GuideMessage, nullptr, message.usMsgType, false);
}
