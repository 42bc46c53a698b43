#include "events/MgrActivity.h"

#include "app/Global.h"
#include "net/MgrMsgProcess.h"

bool MgrActivity::init() {
	_rank.oldRank = _rank.newRank = MSG_RESP_RANKCHANGENOTIFY::unranked;
	g->_mgrMsgProcess->handle<MSG_RESP_RANKCHANGENOTIFY>(
	    [](const auto& notice) { g->_mgrActivity->setRnakChangeNotify(notice); });
	return true;
}

void MgrActivity::setRnakChangeNotify(const MSG_RESP_RANKCHANGENOTIFY& notice) {
	_rank = notice;
	_rankPending = true;
}

const MSG_RESP_RANKCHANGENOTIFY& MgrActivity::showRankChange() {
	_rankPending = false;
	return _rank;
}
