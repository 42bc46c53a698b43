#include "events/activity/MgrActivity.h"

#include <algorithm>
#include <iterator>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "content/MgrSetting.h"
#include "content/MgrString.h"
#include "content/readTable.h"
#include "events/activity/LayerActivity.h"
#include "events/tasks/MgrTask.h"
#include "hub/LayerGuiMain.h"
#include "net/MessageNotice.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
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

void activityRankingCame(const MSG_RESP_ACTIVITYRANK& answer) {
	g->_mgrActivity->setActivityRankData(answer);
	if (auto* screen = findScreen<LayerActivity>()) screen->rankingCame();
}

}  // namespace

bool MgrActivity::init() {
	_rank.oldRank = _rank.newRank = MSG_RESP_RANKCHANGENOTIFY::unranked;
	g->_mgrMsgProcess->handle<MSG_RESP_RANKCHANGENOTIFY>(
	    [](const auto& notice) { g->_mgrActivity->setRnakChangeNotify(notice); });
	g->_mgrMsgProcess->handle(rankCame);
	g->_mgrMsgProcess->handle(activityRankingCame);
	g->_mgrMsgProcess->handle<MSG_RESP_ACTIVITYREWARD>(
	    [](const auto& answer) { tellScreens("notification_activity_ui", answer); });
	readActivities();
	readTable("SELECT `id`, `type`, `Reward`, `icon` FROM `ranking_reward`", [this](int id, IdbEnumerator& row) {
		InfoRankingReward reward{id};
		readColumns(row, 1, reward.type, reward.reward, reward.icon);
		_rankingRewards.emplace(RankingRewardKey(reward.type, id), reward);
	});
	readTable("SELECT `id`, `rank`, `honor_rate` FROM `rank_world`", [this](int id, IdbEnumerator& row) {
		WorldRankHonor part{id};
		readColumns(row, 1, part.rank, part.honorRate);
		_worldRanks.emplace(part.rank, part);
	});
	return true;
}

void MgrActivity::forget() {
	_lastNotified = -1;
	_rankPending = false;
}

void MgrActivity::readActivities() {
	constexpr int period = 3, texts = 5, rewards = 8, ranking = 24, icons = 27;  // columns
	readTable("SELECT * FROM 'activity'", [this](int id, IdbEnumerator& row) {
		InfoActivity activity{id};
		int start = 0, end = 0;
		readColumns(row, period, start, end);
		activity.start = static_cast<std::uint32_t>(start);  // so that dates after January 2038 count, too
		activity.end = static_cast<std::uint32_t>(end);
		readColumns(row, texts, activity.name, activity.description);
		readColumns(row, ranking, activity.rankingType);
		for (int i = 0; i < MAX_REWARD_NUM; ++i) {
			readColumns(row, rewards + 2 * i, activity.rewards[i].points, activity.rewards[i].reward);
			readColumns(row, icons + i, activity.icons[i]);
		}
		_activities.emplace(id, std::move(activity));
	});
}

// ---- the current one

void MgrActivity::setCurrentActivityId(int id) {
	if (const InfoActivity* activity = getActivityInfo(id)) _current = activity;
}

bool MgrActivity::checkRewardAvailable(int reward, int points) const {
	return _current && !(_claimed & rewardFlag(reward)) && _current->rewards[reward].points <= points;
}

bool MgrActivity::checkRewardNotify(int points) {
	constexpr int cup = 9317, title = 27164, waits = 27165;
	bool found = false;
	for (int i = 0; _current && i < MAX_REWARD_NUM; ++i) {
		if (_claimed & rewardFlag(i)) continue;
		if (_current->rewards[i].points > points) break;
		found = true;
		if (i <= _lastNotified) continue;
		_lastNotified = i;
		LayerTip::NotifyTaskFinished(cup, text(title), text(waits));
	}
	return found;
}

void MgrActivity::reqReward(em_Activity_Reward reward) {
	LayerBusy::ask(MSG_REQ_ACTIVITYREWARD(reward), MSG_RESP_ACTIVITYREWARD::ID);
}

// ---- its ranking

void MgrActivity::reqActRanking(int page) {
	g->_mgrNetMsg->sendAlways(MSG_REQ_ACTIVITYRANK(static_cast<std::int16_t>(page)));
}

void MgrActivity::setActivityRankData(const MSG_RESP_ACTIVITYRANK& answer) {
	_pages = answer.pages;
	_page = answer.page;
	_own = answer.own;
	const auto ranks = arrived(answer, answer.ranks, answer.count);
	_ranking.assign(ranks.begin(), ranks.end());
}

std::string MgrActivity::getActRankTitle(int rank) {
	constexpr int english = 2;
	constexpr const char* endings[] = {"th", "st", "nd", "rd"};
	const std::string number = std::to_string(rank);
	if (g->_mgrSetting->getLanguageId() != english) return number;
	const int digit = rank % 10;
	return number + endings[digit < 1 || digit > 3 || rank == 10 + digit ? 0 : digit];
}

// ---- content

const InfoActivity* MgrActivity::getActivityInfo(int id) const { return findRow(_activities, id); }

const InfoRankingReward* MgrActivity::getRankRewardByIdx(const RankingRewardKey& key) const {
	const auto found = _rankingRewards.find(key);
	return found == _rankingRewards.end() ? nullptr : &found->second;
}

int MgrActivity::getRewardIdxBySeqId(int rank) {
	constexpr int lastOnes[] = {1, 2, 3, 10, 50, 100, 200, 500, 2000};
	const int* last = std::ranges::lower_bound(lastOnes, rank);
	return rank < 1 || last == std::end(lastOnes) ? -1 : static_cast<int>(last - lastOnes) + 1;
}

ActRewardObj MgrActivity::getRewardObjByCfgStr(const std::string& record) {
	constexpr int anyEquipment = 14;
	const std::vector<TaskReward> pieces = MgrTask::splitTaskReward(record);
	if (pieces.empty()) return {};
	const auto [type, id, count] = pieces.front();
	const bool resource = (type >= 1 && type <= 5) || type == 30 || type == 31;
	const bool item = type >= 6 && type <= 13;
	return {id, type, resource ? id : item ? -1 : type == anyEquipment ? id / 100 + 2100 : 0, count};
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
