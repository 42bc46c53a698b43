// The player's gods and chips, as the server's changes leave them.
#include "GameTest.h"
#include "heroes/MgrGod.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "net/messages/GodRecords.h"

namespace {

struct GodsTest : GameTest {
	GodsTest() {
		g->init();
		gods.InitStaticData();
	}
	// Sends the changes as one record. The record is cut by the true count first, and only then is
	// the count overwritten with the announced one, which may be larger.
	static void tell(const std::vector<GodChange>& changes, int announced) {
		MSG_RESP_REFRESHGOD message{};
		for (const GodChange& change : changes) message.changes[message.count++] = change;
		endAfter(message, message.changes, message.count);
		message.count = announced;
		g->_mgrMsgProcess->prosssMsg(&message);
	}
	static God god(std::uint32_t id, std::uint32_t level) { return {id, level, 0, 0, {}, 0}; }

	// Bound before the constructor's body calls g->init(), so the manager must exist by then and
	// init() must not replace it.
	MgrGod& gods = *g->_mgrGod;
};

TEST_F(GodsTest, FollowWhatTheServerTells) {
	tell({{GodChange::add, {}, god(30101, 10)}, {GodChange::add, {}, god(10101, 1)}}, 250);
	EXPECT_EQ(gods.getHeros().size(), 2u) << "as many as have arrived";
	// A new star comes as a removal of the old id and an addition of the new one in the same
	// message.
	tell({{GodChange::remove, {}, god(30101, 0)},
	      {GodChange::add, {}, god(30201, 10)},
	      {GodChange::modify, {}, god(10101, 2)}},
	     3);
	EXPECT_EQ(gods.getHero(30101), nullptr);
	ASSERT_TRUE(gods.getHeroLike(30101));
	// The exact id 30101 is gone, but the search for a like one finds 30201.
	EXPECT_EQ(gods.getHeroLike(30101)->id, 30201) << "the same one, with another star";
	EXPECT_EQ(gods.getHero(10101)->level, 2);
	gods.clear();
	EXPECT_EQ(gods.getHeroLike(10101), nullptr);
	// Clearing forgets the player's gods only; the static tables still answer.
	EXPECT_EQ(gods.getHeroStaticLike(30201)->id, 30101);
	// The chip that was asked for leads its group.
	EXPECT_EQ(gods.GetGroupChipList(5), (std::vector{5, 4, 6}));
}

}  // namespace
