// Activities that run for a while. So far it only knows when the player has risen in their ranking.
#pragma once

#include <optional>

#include "net/messages/ActivityRecords.h"

struct InfoActivity;

class MgrActivity {
public:
	bool init();
	const InfoActivity* getCurrentActivity() const { return nullptr; }  // null: none runs
	bool checkRewardNotify(int /*points*/) const { return false; }      // a reward of the current one waits
	void setCurrentActivityId(int) {}
	void setActRewardFlag(int) {}  // which rewards of the current activity were taken

	// ---- the player's place in the ranking
	void setRnakChangeNotify(const MSG_RESP_RANKCHANGENOTIFY&);
	bool isRankChangePending() const { return _rankPending; }  // it hasn't been shown yet
	const MSG_RESP_RANKCHANGENOTIFY& showRankChange();         // it is shown now

private:
	MSG_RESP_RANKCHANGENOTIFY _rank{};
	bool _rankPending = false;
};
