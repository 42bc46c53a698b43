// The network thread's passes, stepped: each runs when the test says so.
#include "net/link/NetServer.h"

#include "Peer.h"
#include "engine/stage/Stage.h"

using namespace wirlon;

namespace {

struct NetServerTest : testing::Test {
	void SetUp() override {
		ASSERT_TRUE(server.init());
		connect();
	}
	void connect() {
		ASSERT_TRUE(server.connect("127.0.0.1", peer.port, 5));
		peer.accept();
	}
	void pass() { stage.step(3); }  // 50 ms of game time
	void send(std::uint16_t id) { toSend.pushMsg(headOf(message(id))); }

	// What the peer has received since the last call, as "id:number".
	std::string arrived() {
		std::string all;
		for (std::string bytes; !(bytes = peer.receive(50)).empty();) {
			all += std::to_string(headOf(bytes).usMsgType) + ":" + std::to_string(headOf(bytes).unSeqId) + " ";
		}
		return all;
	}
	// What the game would hear, by id.
	std::string heard() {
		std::string all;
		while (const MsgPtr message = received.takeMsg()) all += std::to_string(message->usMsgType) + " ";
		return all;
	}

	eng::Stage stage{eng::Setup{.headless = true, .content = {}, .writable = {}, .guide = nullptr}};
	Peer peer;
	RouterPort received{1}, toSend{2};
	NetServer server{received, toSend};
};

TEST_F(NetServerTest, numbersWhatItSends) {
	send(10001);
	send(10301);
	EXPECT_EQ(arrived(), "");
	pass();
	EXPECT_EQ(arrived(), "10001:1 10301:2 ");
	server.setSeqId(500);
	send(10021);
	pass();
	server.setActiveSeqFlag(true, true);
	send(10021);
	pass();
	EXPECT_EQ(arrived(), "10021:501 10021:1 ");
}

TEST_F(NetServerTest, beatsAfterThirtySecondsOfSilence) {
	server.setActiveSeqFlag(true, true);
	stage.step(30 * 60);
	EXPECT_EQ(arrived(), "");
	stage.step(2 * 60);
	EXPECT_EQ(arrived(), "9999:1 ");
	server.setActiveSeqFlag(false, false);
	stage.step(40 * 60);
	EXPECT_EQ(arrived(), "");
}

TEST_F(NetServerTest, hearsNoServerUnderTheGamesOwnIds) {
	std::string headless = message(10005).substr(0, 11);
	headless[0] = 11;
	for (const std::uint16_t id : {1, 2, 3, 4, 5, 0, 6}) peer.send(message(id, 16));
	peer.send(headless + message(10020));
	pass();
	EXPECT_EQ(heard(), "0 6 10020 ");
}

// The one byte of a frame of size 1 must not be completed with the last frame's bytes.
TEST_F(NetServerTest, hearsNoFrameWithoutAHead) {
	peer.send(message(10005, 280) + "\x01" + message(10020, 256));
	pass();
	EXPECT_EQ(heard(), "10005 10020 ");
}

TEST_F(NetServerTest, reportsALossAfterTheLastMessages) {
	peer.send(message(10004, 16));
	peer.drop();
	pass();
	EXPECT_EQ(heard(), "10004 ");

	// In the pass that finds the loss: a request to reconnect is pointless now, the rest waits for a new connection.
	send(10052);
	send(10209);
	pass();
	const MsgPtr loss = received.takeMsg();
	ASSERT_TRUE(loss);
	EXPECT_EQ(loss->usMsgType, MSG_CLIENT_CONNECTERR);
	EXPECT_EQ(loss->unParam, server.connection());
	connect();
	pass();
	EXPECT_EQ(arrived().substr(0, 6), "10209:");
}

TEST_F(NetServerTest, sendsTheLastResultAgainAfterAReconnection) {
	send(10208);
	pass();
	server.setReconnecting(true);
	for (const int id : {10209, 10052, 10565}) send(id);
	pass();
	server.setReconnecting(false);
	server.setSeqId(500);
	send(10021);  // has waited since before the return
	server.setOpenPrepareMsgModel(true);
	send(10022);
	pass();
	EXPECT_EQ(arrived(), "10208:1 10209:2 10052:3 10565:4 10565:501 10022:502 ");

	for (const int id : {10021, 10209, 10022}) send(id);
	server.setOpenPrepareMsgModel(true);
	pass();
	EXPECT_EQ(arrived(), "10209:503 ");
}

// The line may have died before the result arrived, or before the answer did.
TEST_F(NetServerTest, keepsTheEndOfAFightUntilItIsAnswered) {
	const auto comeBack = [this] {
		server.setOpenPrepareMsgModel(true);
		pass();
		return arrived();
	};
	send(10209);
	pass();
	EXPECT_EQ(arrived(), "10209:1 ");
	EXPECT_EQ(comeBack(), "10209:2 ");
	EXPECT_EQ(comeBack(), "10209:3 ");
	server.clearPrepareSendMsg();
	EXPECT_EQ(comeBack(), "");
}

TEST_F(NetServerTest, closesWithTheNextPass) {
	server.waitClose();
	pass();
	send(10021);
	pass();
	EXPECT_EQ(arrived(), "");
	EXPECT_EQ(heard(), "");
	server.waitClose();  // while there is none to close
	connect();
	pass();
	EXPECT_EQ(arrived(), "10021:1 ");
}

}  // namespace
