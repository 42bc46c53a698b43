// The room of an endless run on the fight's display: its clock, the reward that waits for the first, who comes and goes, and
// what he casts on the player. It also tells the server how the player's score grows.
#pragma once

#include <string>

#include "app/utils/IntervalTimer.h"
#include "fight/battle/EndlessRoom.h"
#include "fightui/RoomRankShow.h"

class RoomPanel : public Node {
public:
	void take(Layout& display);  // once the layout stands

	void onEnter() override;
	void onExit() override;
	void update(float dt) override;

private:
	template <class Record>
	void hear(const char* notification, void (RoomPanel::*came)(const Record&));
	void NotifyRoomStatus(const MSG_SYNC_Room_Status&);
	void NotifyRoomReward(const MSG_SYNC_Room_Reward&);
	void NotifyRoomRank(const MSG_SYNC_Room_Rank&);
	void NotifyRoomStart();
	void doRoomSettle(const MSG_SYNC_Room_Settle&);

	void postScore();
	void replay();
	void doRoomRank(const MSG_SYNC_Room_Rank&, bool replay);
	void showEnterRoomTips();
	void setRoomTime(int seconds);
	void setSeconds(int seconds);
	void warnOfEnd();

	// ---- a room-mate
	void doRoomStatus(const MSG_SYNC_Room_Status&);
	void visit(const MSG_SYNC_Room_Status&, const Ptr<Skeleton>& box);
	void setRoomStatusPlayerHead(const MSG_SYNC_Room_Status&);
	static void doTrainFightSkill(const MSG_SYNC_Room_Status&, const Skeleton& visitor);
	void showRoomStatusTips(const MSG_SYNC_Room_Status&);

	// ---- the reward
	void doRoomReward(const MSG_SYNC_Room_Reward&, bool replay);
	void playReward();
	void scatter(Vec2 from);
	void showRoomDiamondTips(const MSG_SYNC_Room_Reward&);

	Layout* _display = nullptr;
	Layout *_reward = nullptr, *_head = nullptr;
	Image* _icon = nullptr;  // falls in when the reward grows
	RoomRankShow _rank;
	bool _open = false;  // until the room is settled
	int _seconds = 0;    // until it closes
	int _posted = 0;     // the score that the server knows
	IntervalTimer _second{1}, _report{5};
};

// Texts of the room appear as toasts.
void showRoomText(const std::string&);
