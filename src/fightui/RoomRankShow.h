// Who is just before the player in the room's ranking. His panel changes in one of five ways, by what has happened; whoever
// is first has no panel, but a line of praise beside the reward.
#pragma once

#include <functional>

#include "engine/Engine.h"
#include "net/messages/RoomRecords.h"

class RoomRankShow {
public:
	void take(Layout& display);

	void doRoomRank(const MSG_SYNC_Room_Rank&, bool replay);
	static void showRoomRankTips(const MSG_SYNC_Room_Rank&);
	void hide();
	Layout& panel() const { return *_panel; }
	// The light, and again when it is lit; null when there is none.
	Skeleton* flash(Layout& on, std::function<void(Skeleton*)> opened);

private:
	void setRoomRankInfo();
	void settle();                    // ends the show that runs
	void showRoomRank1();             // somebody else at the same place
	void showRoomRank2();             // the player has passed him
	void showRoomRank3();             // somebody has passed the player
	void showRoomRank4(bool replay);  // first place taken
	void showRoomRank5();             // and lost
	void slideAside(Vec2 away, Vec2 back, float flashFor);
	void stampOut(std::function<void()> gone);
	void praise();

	MSG_SYNC_Room_Rank _latest{};  // what a show brings at its end, whatever began it
	bool _leaving = false;         // the panel still shows who was there before
	Layout *_panel = nullptr, *_reward = nullptr;
	TextBox* _praise = nullptr;
	Vec2 _place, _praisePlace;
	Ptr<Skeleton> _flash;              // on the panel
	Ptr<Skeleton> _crown, _lostCrown;  // on the reward while the player is first, and going out
};
