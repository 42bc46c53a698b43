// The game's side of the network, with its real thread and real connections.
#include "net/MgrNetMsg.h"

#include <thread>
#include <vector>

#include "Peer.h"
#include "app/frame/LayerBase.h"
#include "net/messages/MsgRequestUseProp.h"

namespace {

// Copies as many bytes as the head's size field tells, so that a test can compare whole messages
// after the call has returned.
struct Ears : wirlon::IServer {
	void prosssMsg(const MsgHead* message) override {
		heard.emplace_back(reinterpret_cast<const char*>(message), message->usMsgSize);
	}
	std::vector<std::string> heard;
};

// Time stands still until a test adds to the seconds, so everything sent in between falls into the
// same moment. The seconds are atomic because a second thread runs beside the test.
struct SetClock : Clock {
	std::int64_t wallMicros() override { return seconds * 1'000'000; }
	std::int64_t steadyMicros() override { return seconds * 1'000'000; }
	std::atomic<std::int64_t> seconds = 1000;
};

struct MgrNetMsgTest : testing::Test {
	void SetUp() override {
		notice::open();
		net.regesitServer(&ears);
		ASSERT_TRUE(net.init());
	}
	void TearDown() override { notice::close(); }

	void connect() {
		ASSERT_TRUE(net.connectGs("127.0.0.1", peer.port));
		peer.accept();
	}
	// The next message that the game hears, within two seconds.
	std::string hear() {
		// Two hundred turns of 10 ms make the two seconds. Messages reach the ears only while
		// net.loop() runs here, in the test's own thread.
		for (int i = 0; i < 200 && ears.heard.empty(); ++i) {
			std::this_thread::sleep_for(std::chrono::milliseconds(10));
			net.loop();
		}
		if (ears.heard.empty()) return {};
		// One turn of the loop may bring several messages. Only the oldest is taken, and the
		// others wait for the next call.
		const std::string first = ears.heard.front();
		ears.heard.erase(ears.heard.begin());
		return first;
	}
	// The ids of so many messages that reach the peer.
	std::vector<int> arrived(int count) {
		std::vector<int> ids;
		while (count-- > 0) ids.push_back(headOf(peer.receive()).usMsgType);
		return ids;
	}

	// Members are destroyed in reverse order, so net goes first and the ears that it was given
	// outlive it.
	Peer peer;
	Ears ears;
	MgrNetMsg net;
};

TEST_F(MgrNetMsgTest, carriesMessagesBothWays) {
	connect();
	net.sendMsg(headOf(message(10301, 228)));
	// The message was handed over with number 0 and arrives with 1: the connection numbers it on
	// the way out.
	EXPECT_EQ(peer.receive(), message(10301, 228, 1));
	peer.send(message(10302, 22) + message(10005, 500));
	EXPECT_EQ(hear(), message(10302, 22));
	EXPECT_EQ(hear(), message(10005, 500));
	// This one comes back to the game's own ears, unnumbered.
	net.sendMsgToOwner(headOf(message(MSG_CLIENT_QUIT)));
	EXPECT_EQ(hear(), message(MSG_CLIENT_QUIT));
}

TEST_F(MgrNetMsgTest, comesBackAfterADropAndARefusal) {
	connect();
	peer.drop();
	EXPECT_EQ(headOf(hear()).usMsgType, MSG_CLIENT_CONNECTERR);

	Peer closed;
	// Closes the listener but leaves the port number in place, so there is an address at which
	// nobody answers.
	closed.refuse();
	EXPECT_FALSE(net.connectGs("127.0.0.1", closed.port));
	// A refusal is told twice: by the result of connectGs and by a message that carries a code.
	const std::string refused = hear();
	ASSERT_EQ(refused.size(), sizeof(MSG_CONNECTERR));
	EXPECT_EQ(reinterpret_cast<const MSG_CONNECTERR*>(refused.data())->code, CONNECT_FAILED);

	connect();
	net.sendMsg(headOf(message(10052, 40)));
	EXPECT_EQ(headOf(peer.receive()).usMsgType, 10052);
}

// The login server's end must not disturb the game server's connection.
TEST_F(MgrNetMsgTest, ignoresTheLossOfAnEarlierConnection) {
	Peer login;
	login.refuse();
	EXPECT_FALSE(net.connectLs("127.0.0.1", login.port));
	connect();
	// If the failed login were still reported, that report would be heard before this message.
	peer.send(message(10004, 16));
	EXPECT_EQ(hear(), message(10004, 16));
}

// Connecting again and again while the thread works on the connection.
TEST_F(MgrNetMsgTest, connectsAnewAtAnyTime) {
	for (int i = 0; i < 50; ++i) {
		connect();
		peer.send(message(10020, 563));
		net.sendMsg(headOf(message(10300 + i)));
	}
	// Which round's message survives depends on timing, so it is only tested that one is heard.
	EXPECT_FALSE(hear().empty());
}

TEST_F(MgrNetMsgTest, dropsAHastyRepeat) {
	SetClock clock;
	useClock(&clock);
	connect();
	// Of these five, three go out: the second and the last 10021 directly repeat their predecessor
	// in the same second, while the one after 10301 does not. A second later 10021 passes again,
	// and the two sales, 10104, both pass, which makes six.
	for (const int id : {10021, 10021, 10301, 10021, 10021}) net.sendMsg(headOf(message(id)));
	++clock.seconds;
	net.sendMsg(headOf(message(10021)));
	const MsgRequestUseProp bound(SellProps, 5);
	net.sendMsg(bound);
	net.sendMsg(bound);
	EXPECT_EQ(arrived(6), (std::vector<int>{10021, 10301, 10021, 10021, 10104, 10104}));
	// The clock lives in this function, so it has to be taken out before the function ends.
	useClock(nullptr);
}

TEST_F(MgrNetMsgTest, dropsNoReturnAndNothingThatMayComeAgain) {
	SetClock clock;
	useClock(&clock);
	connect();
	for (int i = 0; i < 2; ++i) net.sendMsg(headOf(message(10052)));
	// Of the four 10700s from this line and the next, three arrive, each with a 9999 behind it.
	// With two 10052 and two 10424 that makes ten messages.
	for (int i = 0; i < 2; ++i) net.ask(10700);
	for (int i = 0; i < 2; ++i) net.sendAlways(headOf(message(10700)));
	for (int i = 0; i < 2; ++i) net.sendMsg(headOf(message(10424, 62)));  // reports of a raid
	EXPECT_EQ(arrived(10), (std::vector<int>{10052, 10052, 10700, 9999, 10700, 9999, 10700, 9999, 10424, 10424}));
	useClock(nullptr);
}

TEST_F(MgrNetMsgTest, opensTheWaitingOverlayForWhatIsAnswered) {
	Object observer;
	int opened = 0;
	// Counts only notices for the connecting screen, since the same notice may announce other
	// screens.
	notice::observe(&observer, "start_show_ui",
	                [&](Object* screen) { opened += static_cast<NOTIFICATION_UI*>(screen)->id == TypeLayerConnect; });
	// There is no connection in this test: the overlay follows from the sending call itself, not
	// from anything that arrives.
	for (const int id : {9999, 10001, 10003, 10424, 10831}) net.sendMsg(headOf(message(id)));
	EXPECT_EQ(opened, 0);
	for (const int id : {10021, 10052}) net.sendMsg(headOf(message(id)));
	EXPECT_EQ(opened, 2);
}

}  // namespace
