// The way out of the game, and what is left behind for the device to show later.
#include "Dialogs.h"
#include "app/MgrPostMessage.h"
#include "player/DataPlayer.h"

namespace {

class LeavingTest : public DialogsTest {
protected:
	// Everything but the action points stays zero. The question is opened after the update, and 20
	// frames let it appear before a test taps it.
	void playerHas(unsigned action) {
		MSG_RESP_REFRESHPLAYER player{};
		player.action = action;
		g->_dataPlayer->UpdataPlayerInfoByServer(player);
		openScreen(TypeLayerGameEnd);
		stage->step(20);
	}
};

TEST_F(LeavingTest, NothingIsLeftBehindWithFullActionPoints) {
	playerHas(100);
	tap(TypeLayerGameEnd, "Panel_Button>Button_Confirm");
	stage->step(20);
	EXPECT_TRUE(stage->ended());
	EXPECT_TRUE(toJava.empty());
	EXPECT_FALSE(std::filesystem::exists(folder.path + MgrPostMessage::ms_pushFilePath));
}

// Both buttons are tapped with no frame between them. The confirmation therefore mustn't end the
// game on the spot, or the cancel that follows would come too late.
TEST_F(LeavingTest, TheLastAnswerCounts) {
	playerHas(80);
	tap(TypeLayerGameEnd, "Panel_Button>Button_Confirm");
	tap(TypeLayerGameEnd, "Panel_Button>Button_Cancel");
	stage->step(20);
	EXPECT_FALSE(stage->ended());
	EXPECT_FALSE(findScreen(TypeLayerGameEnd));
}

// Two notices of one kind leave one line, kind, seconds and text: the 900 of the first is gone.
// The text comes last and may hold an "&" itself.
TEST_F(LeavingTest, ANoticeTakesThePlaceOfTheLastOne) {
	MgrPostMessage notices;
	notices.addNotify(PushActionFull, 900, "Full");
	notices.addNotify(PushActionFull, 600, "Full & ready");
	std::ifstream file(folder.path + "dustlence_notify_file.txt");
	EXPECT_EQ(std::string(std::istreambuf_iterator<char>(file), {}), "0&600&Full & ready\n");
}

}  // namespace
