// Logins without a server or with a wrong key, and connections that break.
#include <chrono>

#include "../net/Peer.h"
#include "Session.h"
#include "app/BuildSettings.h"
#include "fight/battle/MgrBattle.h"
#include "login/LayerNetmsg.h"
#include "net/MgrNetMsg.h"
#include "net/messages/LoginRecords.h"
#include "player/DataPlayer.h"

namespace {

bool asksThePlayer() { return g->_mgrLogin->getLayerNetmsgUI(); }

TEST_F(SessionTest, aForgedKeyIsForgotten) {
	settings::setText("signedkey", "forged");
	settings::setText("qorID", "1001");
	settings::setText("time", "99999999999");
	start();
	ASSERT_TRUE(until(asksThePlayer, 10));
	EXPECT_EQ(settings::getText("signedkey") + settings::getText("qorID"), "");
}

TEST_F(SessionTest, anAbsentServerIsReported) {
	server.down();
	start();
	EXPECT_TRUE(until(asksThePlayer, 10));
}

TEST_F(SessionTest, soIsAnAbsentGameServer) {
	server.beSilent(10001);
	start();
	ASSERT_TRUE(until([&] { return asked(10001); }, 15));
	server.send(Reply(10002, 88).put(28, 1).text(32, 32, "127.0.0.1").bytes());
	ASSERT_TRUE(until(asksThePlayer, 10));
	EXPECT_EQ(g->_mgrLogin->getLayerNetmsgUI()->retryType, ReTryRestart);
	EXPECT_EQ(g->_mgrLogin->getLoginState(), LoginNoServer);
}

TEST_F(SessionTest, soIsAnUnknownOne) {
	desktop.loginServer("", 0);
	start();
	EXPECT_TRUE(until(asksThePlayer, 10));
}

// Until the backpack has come whole, the game knows too little to go on after a loss.
class CutLogins : public SessionTest, public testing::WithParamInterface<int> {};
TEST_P(CutLogins, beginAnew) {
	const std::string parts[] = {Reply(10004, 16).bytes(), bytesOf(server.player.state()), Reply(10101, 234).bytes()};
	server.beSilent(10003);
	start();
	ASSERT_TRUE(until([&] { return asked(10003); }, 15));
	for (int part = 0; part < GetParam(); ++part) server.send(parts[part]);
	stage->step(30);
	server.drop();
	ASSERT_TRUE(until(asksThePlayer, 10));
	EXPECT_EQ(g->_mgrLogin->getLayerNetmsgUI()->retryType, ReTryRestart);
	EXPECT_FALSE(asked(10052));
}
INSTANTIATE_TEST_SUITE_P(AfterParts, CutLogins, testing::Range(0, 4));

TEST_F(SessionTest, aSilentServerIsTriedAgain) {
	ASSERT_TRUE(enterHub());
	server.beSilent(10052);
	server.drop();
	stage->step(10 * 60);
	EXPECT_NE(g->_mgrLogin->getReState(), 0);
	server.up();
	EXPECT_TRUE(until([] { return g->_mgrLogin->getReState() == 0; }, 40));
	EXPECT_FALSE(asksThePlayer());
}

class Returns : public SessionTest {
protected:
	Returns() { EXPECT_TRUE(enterHub()); }
	void lose() {
		server.drop();
		ASSERT_TRUE(until([] { return g->_mgrLogin->getReState() != 0; }, 1));
	}
	void comeBack() {
		ASSERT_TRUE(until([] { return g->_mgrLogin->getReState() == 0; }, 5));
		server.requests.clear();
	}
};

// The server counts it only now, also when the first return ended as soon as it was accepted.
TEST_F(Returns, bringTheResultOfAFight) {
	constexpr int purchase = 10561;  // needs no signature
	for (const int returns : {1, 2}) {
		lose();
		g->_mgrNetMsg->ask(purchase);
		comeBack();
		if (returns == 2) {
			lose();
			comeBack();
		}
		EXPECT_TRUE(until([&] { return asked(purchase); }, 1)) << returns;
	}
}

// Neither a request whose answer is lost nor the return itself may hold up the next request.
TEST_F(Returns, letItemsBeEquippedAtOnce) {
	FighterPlaneForceManager& groups = g->_dataPlayer->getFighterPlaneForceManager();
	lose();
	groups.ReqUseEquip(6);
	comeBack();
	groups.ReqUseEquip(5);
	EXPECT_TRUE(until([&] { return groups.getFighterPlane(Group1)->getComponentId(EquipFighter) == 302001; }, 1));
}

constexpr int page = 10360;

template <TypeLayer id>
struct Asking : ScreenOf<Asking<id>, id> {
	void onReturn() override {
		++returns;
		g->_mgrNetMsg->ask(page);
	}
	int returns = 0;
};

// A screen asks for its page anew, though it has just done so in vain. One that closes hears nothing.
TEST_F(Returns, areToldToOpenScreens) {
	auto* open = Asking<TypeLayerPilot>::create();
	auto* closing = Asking<TypeLayerPilotDorm>::create();
	Stage::get()->running()->add(open);
	Stage::get()->running()->add(closing);
	closing->closeAfter(60);
	lose();
	ASSERT_TRUE(until([] { return g->_reconnectWanted; }, 1));
	g->_mgrNetMsg->ask(page);
	comeBack();
	EXPECT_TRUE(until([&] { return asked(page); }, 1));
	EXPECT_EQ(open->returns, 1);
	EXPECT_EQ(closing->returns, 0);
}

// The game stands still while it waits for a connection.
TEST_F(Returns, areShortWhenNobodyAnswers) {
	Peer busy(0);  // takes one connection, and leaves the next without an answer
	MSG_RESP_LOGIN_LS gameServer{};
	gameServer.port = busy.port;
	fillText(gameServer.ip, "127.0.0.1");
	g->_mgrLogin->resp_MSG_LOGIN_SERVER(gameServer);
	const auto begin = std::chrono::steady_clock::now();
	EXPECT_FALSE(g->_mgrLogin->reConnectGs());
	EXPECT_LT(std::chrono::steady_clock::now() - begin, std::chrono::seconds(5));
}

// As after a change of account or language while the connection is lost.
TEST_F(SessionTest, aNewLoginTakesThePlaceOfTheReturn) {
	ASSERT_TRUE(enterHub());
	server.down();
	server.drop();
	ASSERT_TRUE(until([] { return g->_reconnectWanted; }, 5));
	server.up();
	server.beSilent(10001);
	server.requests.clear();
	g->switchSceneLogin();
	ASSERT_TRUE(until([&] { return asked(10001); }, 15));
	server.requests.clear();
	stage->step(5 * 60);
	EXPECT_FALSE(asked(10052));
}

// Neither the login, a return, a signature nor a page with news may write down what opens the account.
TEST_F(SessionTest, noLogHoldsASecret) {
	server.player.loginKey = "key-of-this-account";
	settings::setText("signedkey", server.player.loginKey);
	settings::setText("qorID", "1001");
	settings::setText("time", "99999999999");
	ASSERT_TRUE(enterHub());
	server.drop();
	ASSERT_TRUE(until([] { return g->_mgrLogin->getReState() != 0; }, 1));
	ASSERT_TRUE(until([] { return g->_mgrLogin->getReState() == 0; }, 5));
	g->_mgrLogin->generateMD5("653-11" + g->_mgrLogin->getAuthToken(), RESULT_SALT);
	g->_mgrLogin->popNoticeUrl("https://example.com/?key=%s");
	stage->step(60);

	const Player& player = server.player;
	for (const std::string& secret : {player.loginKey, player.sessionKey, player.authToken, std::string(RESULT_SALT)}) {
		for (const std::string& line : probe.log) EXPECT_EQ(line.find(secret), line.npos) << line;
	}
}

// A player in a fight is asked later than one in the hub; each change of place starts the count anew.
TEST_F(SessionTest, attemptsDependOnThePlace) {
	ASSERT_TRUE(enterHub());
	server.down();
	server.drop();
	constexpr int campaign = 101;
	const struct {
		SceneKind scene;
		int battle, attempts;
	} places[] = {{InFight, TollgateEndless, 400}, {InFight, campaign, 200}, {InHub, campaign, 30}};
	for (const auto& [scene, battle, attempts] : places) {
		g->_dataPlayer->setSceneKind(scene);
		g->_mgrBattle->setTypeBattle(battle);
		g->_mgrLogin->setLoginState(LoginLost);
		for (int failed = 1; failed < attempts; ++failed) {
			g->_mgrLogin->onHandlerNetState();
			ASSERT_TRUE(g->_reconnectWanted) << failed;
		}
		if (scene == InHub) g->_mgrLogin->onHandlerNetState();  // the others were left in time
	}
	EXPECT_FALSE(g->_reconnectWanted);
	EXPECT_TRUE(asksThePlayer());
}

}  // namespace
