// The room in which others fly the endless mode at the same time: what the server has told last about it. A run without a
// room has none of it.
#pragma once

#include <optional>

#include "engine/Engine.h"
#include "net/messages/RoomRecords.h"

// Payloads of "NotificationRoomStatus", "NotificationRoomReward", "NotificationRoomRank" and "NotificationRoomSettle", which
// are posted before the record is kept: whoever hears of one still finds the record before it in the room.
// "NotificationRoomStart" has none.
template <class Record>
struct RoomNotice : Object {
	explicit RoomNotice(const Record& record) : record(record) {}
	Record record;
};
using NOTIFICATION_ROOM_STATUS_STRUCT = RoomNotice<MSG_SYNC_Room_Status>;
using NOTIFICATION_ROOM_REWARD_STRUCT = RoomNotice<MSG_SYNC_Room_Reward>;
using NOTIFICATION_ROOM_RANK_STRUCT = RoomNotice<MSG_SYNC_Room_Rank>;
using NOTIFICATION_ROOM_SETTLE_STRUCT = RoomNotice<MSG_SYNC_Room_Settle>;

class EndlessRoom {
public:
	// The player is in the room.
	bool getRoomReady() const { return _ready; }
	void setRoomReady(bool ready) { _ready = ready; }

	const std::optional<MSG_SYNC_Room_Status>& getRoomStatusInfo() const { return _status; }
	const std::optional<MSG_SYNC_Room_Reward>& getRoomRewardInfo() const { return _reward; }
	const std::optional<MSG_SYNC_Room_Rank>& getRoomRankInfo() const { return _rank; }
	const std::optional<MSG_SYNC_Room_Settle>& getRoomSettleInfo() const { return _settle; }
	void setRoomStatusInfo(const MSG_SYNC_Room_Status& status) { _status = status; }
	void setRoomRewardInfo(const MSG_SYNC_Room_Reward& reward) { _reward = reward; }
	void setRoomRankInfo(const MSG_SYNC_Room_Rank& rank) { _rank = rank; }
	void setRoomSettleInfo(const MSG_SYNC_Room_Settle& settle) { _settle = settle; }

private:
	bool _ready = false;
	std::optional<MSG_SYNC_Room_Status> _status;
	std::optional<MSG_SYNC_Room_Reward> _reward;
	std::optional<MSG_SYNC_Room_Rank> _rank;
	std::optional<MSG_SYNC_Room_Settle> _settle;
};
