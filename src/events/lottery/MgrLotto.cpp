#include "events/lottery/MgrLotto.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/readTable.h"
#include "events/board/LayerFlyChess.h"
#include "events/lottery/LayerLotto.h"
#include "heroes/LayerCardShow.h"
#include "hub/guide/NewGuideManager.h"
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
	g->_mgrMsgProcess->handle<MSG_RESP_OPENBOX>([](const auto& answer) {
		drawn(answer);
		MgrMsgProcess::tellGuide(answer);
	});
	readTable("SELECT `id`,`explain`,`type`,`level`,`itemid`,`item_num`,`equip_level` FROM `lottery`",
	          [this](int id, IdbEnumerator& columns) {
		          DataLottoInfo& row = _prizes.emplace_back();
		          row.id = id;
		          readColumns(columns, 1, row.explain, row.type, row.level, row.itemid, row.item_num, row.equip_level);
	          });
	readTable(
	    "SELECT `id`,`explain`,`type`,`level`,`probability`,`cost`,`atleast`,`gift`,`gift_num` FROM `lottery_type`",
	    [this](int id, IdbEnumerator& columns) {
		    const auto [at, isFirst] = _types.try_emplace(id);
		    if (!isFirst) return;
		    DataLottoTypeItem& row = at->second;
		    row.id = id;
		    readColumns(columns, 1, row.explain, row.type, row.level, row.probability, row.cost, row.atleast, row.gift,
		                row.gift_num);
	    });
	return true;
}

const DataLottoInfo* MgrLotto::getLottoByType(int type) const {
	const auto found = std::ranges::find(_prizes, type, &DataLottoInfo::type);
	return found == _prizes.end() ? nullptr : &*found;
}

DataLottoTypeItem MgrLotto::getLottoTypeByType(int type) const {
	for (const auto& [id, row] : _types)
		if (row.type == type) return row;
	return {};
}

std::string DataLottoTypeItem::price() const { return cost.substr(cost.find(',') + 1); }
