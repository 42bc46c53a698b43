// The hub's main screen after a login.
#include "Session.h"

namespace {

class HubTest : public SessionTest {
protected:
	// Holds the player's head; true when that asks for the testers' input line.
	bool headAsksForDebugDialogue(int frames) {
		bool asked = false;
		Object listener;
		notice::observe(&listener, "start_show_ui", [&](Object* screen) {
			asked |= static_cast<NOTIFICATION_UI*>(screen)->id == TypeLayerDebugDialogue;
		});
		const Widget& head = findScreen(TypeLayerGuiMain)->ui<Widget>("Image_MainUI_PicFrame");
		const Vec2 at = head.toWindow(head.box().middle());
		probe.drag(at, at, frames);
		notice::forget(&listener);
		return asked;
	}
};

TEST_F(HubTest, HoldingTheHeadDoesNothingOnLiveServers) {
	ASSERT_TRUE(enterHub());
	stage->step(240);
	EXPECT_FALSE(headAsksForDebugDialogue(200));
}

TEST_F(HubTest, HoldingTheHeadOpensTheDebugDialogueOnTestServers) {
	desktop.update["ForceVersion"] = "0.9.0";  // a client newer than the live servers goes to a test server
	start();
	g->_serverPort = server.port();
	ASSERT_TRUE(until([] { return findScreen(TypeLayerGuiMain); }, 15));
	stage->step(240);
	EXPECT_TRUE(headAsksForDebugDialogue(200));
	EXPECT_FALSE(headAsksForDebugDialogue(60));  // only the profile, which then covers the head
}

}  // namespace
