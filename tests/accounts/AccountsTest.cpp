/*
 * Tests the account that the device keeps, and how the game reacts to messages from the Java side.
 * A test plays that side with java::deliver() and a message's number, then looks at the account,
 * at the stage or at toJava, which holds what the game has sent back. Waiting is done in frames,
 * 60 to the second.
 */
#include "GameTest.h"
#include "java/Channel.h"
#include "login/MgrLogin.h"
#include "net/messages/LoginRecords.h"

namespace {

class AccountsTest : public GameTest {
protected:
	AccountsTest() {
		run(make<SceneRoot>());
		g->init();
	}
	// Bound after GameTest has made the Global but before the body above calls init(), so
	// _mgrLogin has to exist by then.
	AccountInfo& account = g->_mgrLogin->account;
};

TEST_F(AccountsTest, LoginKeyCountsForThirtyDays) {
	EXPECT_EQ(account.getLoginKey(), "");
	account.saveLoginKey("key");
	account.commit();
	EXPECT_EQ(account.getLoginKey(), "key");
	// 30 days of 86400 seconds.
	EXPECT_EQ(settings::getText("time"), std::to_string(wallSeconds() + 2592000));

	// Further ahead than a new key's 2592000 seconds; commit() must not shorten it.
	const std::string later = std::to_string(wallSeconds() + 3000000);
	account.saveData("time", later);
	account.commit();
	EXPECT_EQ(settings::getText("time"), later) << "the clock is behind for once";

	// A time that is reached counts as over: getLoginKey() gives nothing, while getSignedKey()
	// still has the key, which the login below makes valid again.
	account.saveData("time", std::to_string(wallSeconds()));
	EXPECT_EQ(account.getLoginKey(), "");
	EXPECT_EQ(account.getSignedKey(), "key");

	g->_mgrLogin->resp_MSG_LOGIN({});
	EXPECT_EQ(account.getLoginKey(), "key") << "each login renews its time";
}

TEST_F(AccountsTest, KeepsTheGuestAccountThatItGets) {
	g->_mgrLogin->setIsFirstRegister(true);
	Table answer{{"login", "yes"}, {"acckey", "key"}, {"qorid", "77"}, {"isBind", "no"}, {"channelId", "3"}};
	java::deliver(341846, answer);
	EXPECT_EQ(account.getLoginKey(), "key");
	EXPECT_EQ(account.getQorID(), "77");
	// The answer's channelId of 3 is not taken over.
	EXPECT_EQ(account.ChannelId(), 1);
	const std::pair<int, Table> registration(393248, {{"qorId", "77"}});
	EXPECT_EQ(std::count(toJava.begin(), toJava.end(), registration), 1);

	java::deliver(341846, answer);  // once only
	EXPECT_EQ(std::count(toJava.begin(), toJava.end(), registration), 1);
}

TEST_F(AccountsTest, RefusedGuestAsksAgainButRaisesNoStorm) {
	java::deliver(341846, {{"login", "no"}});
	EXPECT_EQ(toJava.size(), 1U) << "the first time at once";
	// The number is the total so far. After each further refusal nothing is sent for 50 frames,
	// and the next request is out by frame 65, so about one second lies between them.
	for (const std::size_t requests : {2, 3}) {
		java::deliver(341846, {});
		stage->step(50);
		EXPECT_EQ(toJava.size(), requests - 1);
		stage->step(15);
		EXPECT_EQ(toJava.size(), requests);
	}
}

TEST_F(AccountsTest, HearsTheJavaSide) {
	java::deliver(393219, {});
	EXPECT_EQ(toJava, (std::vector<std::pair<int, Table>>{{393219, {{"target", "0"}}}}));
	java::deliver(53687648, {{"fbid", "abc"}});
	EXPECT_EQ(account.getStringData("ChannelID"), "abc");
	// The huge length must not lead to any reading or reserving of memory.
	for (const int id : {393220, 53687649, 5}) java::deliver(id, {{"len", "1000000000"}});  // nobody wants them
	java::deliver(345921, {});
	stage->step();
	EXPECT_TRUE(stage->ended());
}

// Only pages and the store; the rest could be anything that the desktop runs.
TEST_F(AccountsTest, OpensPagesOnly) {
	// A refused address shows by the absence of any message to the Java side.
	for (const char* url : {"file:///etc/passwd", "-a Calculator", "javascript:alert(1)", ""}) openPlatformURL(url);
	EXPECT_TRUE(toJava.empty());
	openPlatformURL("market://details?id=1");
	EXPECT_EQ(toJava.size(), 1U);
}

}  // namespace
