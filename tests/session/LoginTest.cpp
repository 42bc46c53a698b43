// What a login makes of the server's answers.
#include <SDL_mixer.h>

#include "Session.h"
#include "app/scenes/SceneGuiMain.h"
#include "net/messages/LoginRecords.h"
#include "player/DataPlayer.h"

namespace {

using LoginTest = SessionTest;

TEST_F(LoginTest, takesNoPlayerWithoutItsMark) {
	ASSERT_TRUE(enterHub());
	++server.player.gold;
	MSG_RESP_LOGIN_USERINFO player = server.player.state();
	player.unParam = 0;
	server.send(player);
	stage->step(30);
	EXPECT_EQ(g->_dataPlayer->getDataResource().gold, server.player.gold - 1);
}

// A long backpack on a slow line: whoever still sends is not given up.
TEST_F(LoginTest, lastsAsLongAsItsDataArrive) {
	server.beSilent(10003);
	start();
	ASSERT_TRUE(until([&] { return asked(10003); }, 15));
	const auto late = [&](const std::string& part) {
		stage->step(20 * 60);
		ASSERT_FALSE(g->_mgrLogin->getLayerNetmsgUI());
		server.send(part);
	};
	late(Reply(10004, 16).bytes());
	late(bytesOf(server.player.state()));
	late(Reply(10101, 234).bytes());
	late(Reply(10101, 234).bytes());
	late(Reply(10101, 234).put<std::uint8_t>(17, 1).bytes());
	EXPECT_TRUE(until([] { return findScreen(TypeLayerGuiMain); }, 15));
}

// The answer to a return that the login has replaced must not end the login's patience.
TEST_F(LoginTest, isGivenUpWhateverComesLate) {
	ASSERT_TRUE(enterHub());
	server.beSilent(10001);
	server.requests.clear();
	g->switchSceneLogin();
	ASSERT_TRUE(until([&] { return asked(10001); }, 15));
	server.send(MSG_RESP_RELOGIN{});
	EXPECT_TRUE(until([] { return g->_mgrLogin->getLayerNetmsgUI(); }, 40));
}

// Its loop would go on for ever, with nobody left who knows its handle.
TEST_F(LoginTest, takesTheLoadingSoundWithIt) {
	ASSERT_TRUE(enterHub());
	audio::open();
	g->switchSceneLogin();
	stage->step(2);
	ASSERT_TRUE(findScreen(TypeLayerLoadRes));
	EXPECT_EQ(Mix_Playing(-1), 1);
	g->_mgrLogin->restart();
	stage->step(2);
	EXPECT_EQ(Mix_Playing(-1), 0);
	audio::close();
}

TEST_F(LoginTest, isNotRepeatedByAHubThatFollowsIt) {
	ASSERT_TRUE(enterHub());
	server.requests.clear();
	ASSERT_EQ(SceneGuiMain::switchAction, SwitchLoggedIn);
	stage->replace(g->getScene(SceneKindGuiMain));
	stage->step();
	ASSERT_FALSE(findScreen(TypeLayerGuiMain));
	EXPECT_TRUE(until([] { return findScreen(TypeLayerGuiMain); }, 5));
	EXPECT_FALSE(asked(10001));
}

}  // namespace
