#include "events/MgrActivity.h"

#include <algorithm>
#include <iterator>

#include "app/Global.h"
#include "content/readTable.h"
#include "hub/LayerGuiMain.h"
#include "net/MessageNotice.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/RankRecords.h"
#include "player/DataPlayer.h"
#include "social/LayerRank.h"

namespace {

void rankCame(const MSG_RESP_RANK& answer) {
	if (answer.honour) {
		g->_dataPlayer->ChangeHonor(answer.honour);
		if (auto* hub = findScreen<LayerGuiMain>()) hub->updatePlayerInfo();
	}
	auto* ranking = findScreen<LayerRank>();
	if (!ranking) return;
	ranking->showPage(answer);
	MgrMsgProcess::tellGuide(answer);
}

}  // namespace

bool MgrActivity::init() {
	_rank.oldRank = _rank.newRank = MSG_RESP_RANKCHANGENOTIFY::unranked;
	g->_mgrMsgProcess->handle<MSG_RESP_RANKCHANGENOTIFY>(
	    [](const auto& notice) { g->_mgrActivity->setRnakChangeNotify(notice); });
	g->_mgrMsgProcess->handle(rankCame);
	g->_mgrMsgProcess->handle<MSG_RESP_ACTIVITYREWARD>(
	    [](const auto& answer) { tellScreens("notification_activity_ui", answer); });
	readTable("SELECT `id`, `rank`, `honor_rate` FROM `rank_world`", [this](int id, IdbEnumerator& row) {
		WorldRankHonor part{id};
		readColumns(row, 1, part.rank, part.honorRate);
		_worldRanks.emplace(part.rank, part);
	});
	return true;
}

const WorldRankHonor* MgrActivity::getWorldRankHornorInfo(int rank) const {
	constexpr int lastOnes[] = {1, 5, 10, 50, 100, 500, 1000};
	const int* last = std::ranges::lower_bound(lastOnes, rank);
	return findRow(_worldRanks, rank < 1 || last == std::end(lastOnes) ? 0 : *last);
}

void MgrActivity::setRnakChangeNotify(const MSG_RESP_RANKCHANGENOTIFY& notice) {
	_rank = notice;
	_rankPending = true;
}

const MSG_RESP_RANKCHANGENOTIFY& MgrActivity::showRankChange() {
	_rankPending = false;
	return _rank;
}
