#include "events/MgrLotto.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "events/LayerFlyChess.h"
#include "events/LayerLotto.h"
#include "heroes/LayerCardShow.h"
#include "hub/NewGuideManager.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "net/messages/DrawRecords.h"
#include "net/messages/PlayerEvent.h"

namespace {

void drawn(const MSG_RESP_OPENBOX& answer) {
	constexpr std::uint32_t backpackFull = 3007, notEnoughDiamonds = 3015;
	switch (answer.result) {
		case 0: break;
		case notEnoughDiamonds: return LayerTip::OpenConfirmBuyDialog();
		case backpackFull:
			LayerTip::OpenConfirmExtendPack();
			if (NewGuideManager::getNewGuideState() != GuideShowing)
				g->_mgrNetMsg->sendMsg(PlayerEvent(PlayerEvent::guideLeft));
			return;
		default: return LayerTip::OpenDialog(static_cast<int>(answer.result));
	}
	if (answer.count < 1) return;
	if (auto* lottery = findScreen<LayerLotto>()) lottery->onRespLottoBy(answer);
	if (auto* board = findScreen<LayerFlyChess>()) board->onRespOpenBox(answer);
	if (auto* cards = findScreen<LayerCardShow>()) cards->onRespOpenBox(answer);
}

}  // namespace

bool MgrLotto::init() {
	g->_mgrMsgProcess->handle(drawn);
	return true;
}
