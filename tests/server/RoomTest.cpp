// Others in the player's endless runs at the stand-in.
#include "ClientTest.h"
#include "net/messages/UnlimitRecords.h"

namespace {

struct RoomTest : ClientTest {
	RoomTest() { client.known = true; }

	// Diamonds that the first place of the next run's room brings; 0: there is none.
	int fly(bool lively) {
		const int before = player.diamond;
		player.action = 100;
		room.pass(client, lively);
		answer(client, MSG_REQ_JOIN_UNLIMIT(0));
		room.hearScore(client, 1000000);
		for (int second = 0; second < 200; ++second, ++now) room.pass(client, lively);
		++player.endlessRuns;
		return player.diamond - before;
	}
};

TEST_F(RoomTest, othersComeToEachSecondOrThirdRunWhereItIsLively) {
	std::vector<int> lively, quiet;
	for (int run = 0; run < 10; ++run) lively.push_back(fly(true));
	EXPECT_EQ(lively, (std::vector{0, 20, 0, 15, 0, 0, 15, 0, 25, 0}));
	for (int run = 0; run < 10; ++run) quiet.push_back(fly(false));
	EXPECT_EQ(quiet, std::vector(10, 0));
	room.order(3);
	EXPECT_EQ(fly(false), 25);
}

TEST_F(RoomTest, whoEndsHisRunBeforeIsPaidByMailIfNobodyOvertakesHim) {
	for (const int points : {1000000, 1000}) {
		room.order(1);
		answer(client, MSG_REQ_JOIN_UNLIMIT(0));
		room.hearScore(client, 500);
		MSG_REQ_QUIT_UNLIMIT end;
		end.battleId = player.joined.battle;
		end.scores[end.scoreCount++].number = points;
		answer(client, end);
		for (int second = 0; second < 200; ++second, ++now) room.pass(client, false);
	}
	ASSERT_EQ(player.mails.of(MailSystem).size(), 1u);
	EXPECT_EQ(player.mails.of(MailSystem)[0].attachments[0].count, 10);
}

}  // namespace
