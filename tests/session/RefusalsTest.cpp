// What each refusal of a login leads to.
#include "Session.h"
#include "app/dialogs/LayerMessageBoxSingle.h"
#include "login/LayerNetmsg.h"

namespace {

struct Refusal {
	std::uint16_t request;
	std::uint32_t result;
	int state;
	ReTryType offer;
};

class Refusals : public SessionTest, public testing::WithParamInterface<Refusal> {};

TEST_P(Refusals, offerTheFittingWayOn) {
	const auto [request, result, state, offer] = GetParam();
	server.refuse(request, result);
	// With 10052 the hub must be reached although the refusal is already set; only the return
	// after the dropped line meets it.
	if (request == 10052) {
		ASSERT_TRUE(enterHub());
		server.drop();
	} else {
		start();
	}

	ASSERT_TRUE(until([] { return g->_mgrLogin->getLayerNetmsgUI(); }, 20));
	EXPECT_EQ(g->_mgrLogin->getLoginState(), state);
	EXPECT_EQ(g->_mgrLogin->getLayerNetmsgUI()->retryType, offer);
	EXPECT_FALSE(g->_reconnectWanted);
	// Only 10001 with result 1 wipes the stored key and id. Result 1000 for 10003 leads to the
	// same state 12 and guest offer, but keeps both.
	const bool forgotten = request == 10001 && result == 1;
	EXPECT_EQ(g->_mgrLogin->account.getSignedKey().empty(), forgotten);
	EXPECT_EQ(g->_mgrLogin->account.getQorID().empty(), forgotten);
}

INSTANTIATE_TEST_SUITE_P(All, Refusals,
                         testing::Values(Refusal{10001, 1, 12, ReTryGuest}, Refusal{10001, 2, 7, ReTryLogin},
                                         Refusal{10001, 3, 8, ReTryLogin}, Refusal{10001, 4, 10, ReTryLogin},
                                         Refusal{10001, 5, 13, ReTryLogin}, Refusal{10001, 6, 17, ReTryLogin},
                                         Refusal{10003, 5, 9, ReTryLogin}, Refusal{10003, 1000, 12, ReTryGuest},
                                         Refusal{10052, 1000, 12, ReTryGuest}, Refusal{10052, 3022, 11, ReTryRestart}),
                         [](const auto& test) {
	                         // Gives names such as 10052_3022. Google Test wants them unique, so a
	                         // pair of request and result may stand in the list only once.
	                         return std::to_string(test.param.request) + "_" + std::to_string(test.param.result);
                         });

TEST_F(SessionTest, anUnavailableAccountEndsTheGame) {
	server.refuse(10003, 1030);
	start();
	const auto box = [] { return findScreen<LayerMessageBoxSingle>(); };
	ASSERT_TRUE(until(box, 20));
	EXPECT_TRUE(box()->endsGame);
	EXPECT_EQ(g->_mgrLogin->getLoginState(), LoginUnavailable);
}

// The game server says no and then nothing more: the player still learns of the refusal.
TEST_F(SessionTest, aRefusalCountsThoughTheConnectionStays) {
	server.beSilent(10003);
	start();
	ASSERT_TRUE(until([&] { return asked(10003); }, 15));
	server.send(Reply(10004, 16).put<std::uint32_t>(12, 5).bytes());
	ASSERT_TRUE(until([] { return g->_mgrLogin->getLayerNetmsgUI(); }, 40));
	EXPECT_EQ(g->_mgrLogin->getLayerNetmsgUI()->retryType, ReTryLogin);
}

}  // namespace
