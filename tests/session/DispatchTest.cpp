// Messages of a server that nobody should trust.
#include <algorithm>
#include <random>
#include <stdexcept>

#include "Session.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/LoginRecords.h"
#include "player/DataPlayer.h"

namespace {

struct Messages : SessionTest {
	int logged(const std::string& line) { return std::count(probe.log.begin(), probe.log.end(), line); }
	int handled() {
		return std::count_if(probe.log.begin(), probe.log.end(),
		                     [](const std::string& line) { return line.starts_with("prosssMsg"); });
	}
	static bool waiting() { return findScreen(TypeLayerConnect); }
};

TEST_F(Messages, endTheWaitingEvenWhenUnknown) {
	ASSERT_TRUE(enterHub());
	for (const int id : {9999, 10999, 10999}) {
		openScreen(TypeLayerConnect);
		ASSERT_TRUE(waiting());
		server.send(Reply(id, 12).bytes());
		EXPECT_TRUE(until([] { return !waiting(); }, 1)) << id;
	}
	EXPECT_EQ(logged("MgrLogin::prosssMsg erro type = 9999"), 1);
	EXPECT_EQ(logged("MgrLogin::prosssMsg erro type = 10999"), 1);
}

TEST_F(Messages, leaveTheWaitingToAHandlerThatKeepsIt) {
	ASSERT_TRUE(enterHub() && until([] { return !waiting(); }, 1));
	g->_mgrMsgProcess->handle(10999, [](const MsgHead&) { g->_mgrMsgProcess->keepConnect(); });
	openScreen(TypeLayerConnect);
	server.send(Reply(10999, 12).bytes());
	EXPECT_FALSE(until([] { return !waiting(); }, 1));
	server.send(Reply(10998, 12).bytes());
	EXPECT_TRUE(until([] { return !waiting(); }, 1)) << "once only";
}

TEST_F(Messages, reachTheirHandlerPaddedWithZeros) {
	ASSERT_TRUE(enterHub());
	std::string heard;
	g->_mgrMsgProcess->handle(
	    10999, [&](const MsgHead& message) { heard.assign(reinterpret_cast<const char*>(&message), 6144); });
	server.send(Reply(10999, 14).put<std::uint16_t>(12, 0x4142).bytes());
	ASSERT_TRUE(until([&] { return !heard.empty(); }, 1));
	EXPECT_EQ(heard.substr(12, 2), "BA");
	EXPECT_EQ(heard.find_first_not_of('\0', 14), std::string::npos);
}

// All for which the game has a handler, but those that end a connection by what they say.
std::vector<int> knownIds() {
	std::vector<int> ids;
	for (int id = 10000; id < 11000; ++id) try {
			g->_mgrMsgProcess->handle(id, [](const MsgHead&) {});
		} catch (const std::logic_error&) {
			if (id != MSG_RESP_LOGIN_LS::ID && id != MSG_RESP_RELOGIN::ID) ids.push_back(id);
		}
	return ids;
}

// Ten thousand frames with right lengths and wrong contents, in pieces as the network may cut them.
TEST_F(Messages, mayHoldAnything) {
	ASSERT_TRUE(enterHub());
	for (int id = 9000; id < 11000; ++id) server.beSilent(id);  // no answer may come between the halves of a frame
	server.player.action = 100;
	const int before = handled();

	std::mt19937 random(1);
	const auto below = [&](int limit) { return static_cast<int>(random() % limit); };
	const std::string good[] = {bytesOf(server.player.state()), bytesOf(server.player.values())};
	const std::vector<int> ids = knownIds();
	ASSERT_GT(ids.size(), 100u);

	std::string stream;
	for (int i = 0; i < 10'000; ++i) {
		std::string frame = good[below(2)];
		if (below(2)) {
			frame.resize(12 + below(below(20) ? 700 : 16'000));
			std::generate(frame.begin() + 8, frame.end(), [&] { return below(3) ? below(4) : below(256); });
			reinterpret_cast<MsgHead&>(frame[0]).usMsgType = ids[below(std::size(ids))];
		} else {
			for (int change = below(20); change > 0; --change) frame[8 + below(frame.size() - 8)] = below(256);
			frame.resize(12 + below(frame.size() - 11));
		}
		reinterpret_cast<MsgHead&>(frame[0]).usMsgSize = frame.size();
		stream += frame;
	}
	for (std::size_t at = 0; at < stream.size();) {
		const std::size_t size = 1 + below(60'000);
		server.send(stream.substr(at, size));
		at += size;
		for (int frame = 0; frame < 3; ++frame) stage->step();
	}

	EXPECT_TRUE(until([&] { return handled() - before >= 10'000; }, 20)) << handled() - before;
	server.player.diamond = 123456;
	server.sendValues();
	EXPECT_TRUE(until([] { return g->_dataPlayer->getDiamondData() == 123456; }, 5));
}

}  // namespace
