#include "heroes/MgrPlayerInfo.h"

#include <algorithm>
#include <cstring>
#include <iterator>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/readTable.h"
#include "heroes/LayerPlayerInfo.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "player/ItemTables.h"

namespace {

void found(const MSG_RESP_LOOKUSERINFO& answer) { g->_mgrPlayerInfo->processRespFindPlayerInfo(answer); }

template <class Row, std::size_t most>
std::vector<Row> rowsOf(const MsgHead& answer, const Row (&list)[most], std::uint32_t count) {
	const auto rows = arrived(answer, list, count);
	return {rows.begin(), rows.end()};
}

}  // namespace

bool DataPlayerInfo::isOwn() const { return userId == static_cast<int>(g->_dataPlayer->playerId); }

MgrPlayerInfo::MgrPlayerInfo() { g->_mgrMsgProcess->handle(found); }

void MgrPlayerInfo::postFindPlayerInfo(int userId) {
	shownRank = -1;
	_asked.here();
	g->_mgrNetMsg->sendMsg(MSG_REQ_LOOKUSERINFO(userId));
}

void MgrPlayerInfo::processRespFindPlayerInfo(const MSG_RESP_LOOKUSERINFO& answer) {
	if (answer.result) return LayerTip::OpenDialog(static_cast<int>(answer.result));

	_info.userId = static_cast<int>(answer.playerId);
	_info.name = fieldText(answer.name);
	_info.head = answer.head;
	_info.vip = answer.vip;
	_info.force = answer.force;
	std::memcpy(_info.groupForces.data(), answer.groupForces, sizeof answer.groupForces);
	_info.bestStage = answer.bestStage;
	_info.bestHeroStage = answer.bestHeroStage;
	_info.equipment = rowsOf(answer, answer.equipment, answer.equipmentCount);
	std::erase_if(_info.equipment, [](const Props& item) { return item.resType == ResPilot; });
	_info.bosses = rowsOf(answer, answer.bosses, answer.bossCount);
	_info.gods = rowsOf(answer, answer.gods, answer.godCount);
	_info.hasVoice = answer.voice & 1;

	auto* card = _asked.isLeft() ? findScreen<LayerPlayerInfo>() : openScreen<LayerPlayerInfo>();
	if (!card) return;
	card->fillPlayerInfoDetail();
	card->onShowAction();
}

int MgrPlayerInfo::getPlayerHeadIconID(int head) {
	const PlayerHeadIcon* found = findRow(getAllPlayerIconList(), head);
	return found ? found->icon : 0;
}

const std::map<int, PlayerHeadIcon>& MgrPlayerInfo::getAllPlayerIconList() {
	if (_heads.empty()) {
		readTable("SELECT `id`,`icon` FROM `head`", [this](int id, IdbEnumerator& row) {
			_heads[id].id = id;
			readColumns(row, 1, _heads[id].icon);
		});
	}
	return _heads;
}
