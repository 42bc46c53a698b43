// The player's boss fleet as the server tells of it: one boss of each type, its might, repair and production.
#include "../GameTest.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"
#include "pvp/MgrBossBuild.h"
#include "pvp/MgrPVPBoss.h"

namespace {

struct Fleet : GameTest {
	Fleet() { EXPECT_TRUE(g->init()); }
	static Boss boss(int id, int level, int damage = 0) {
		Boss boss;
		boss.id = id;
		boss.level = level;
		boss.damage = damage;
		return boss;
	}
	// Bound before the constructor's body runs init(), so the manager must exist by then and
	// init() must not replace it.
	MgrPVPBoss& fleet = *g->_mgrPVPBoss;
	template <class Record>
	static void hear(const Record& record) {
		// Goes straight to the handler of messages, without a connection.
		g->_mgrMsgProcess->prosssMsg(&record);
	}
};

TEST_F(Fleet, hasOneBossOfEachType) {
	fleet.addBossData(boss(1001, 5));
	fleet.addBossData(boss(1002, 11));
	fleet.addBossData(boss(9001, 1));
	ASSERT_EQ(fleet.bosses().size(), 1u) << "the second one takes the first one's place, and nobody knows the third";
	EXPECT_FALSE(fleet.getBossById(1001));
	// The search goes by type: asking for 1001 finds 1002, which shares its type, while
	// getBossById wants the exact id.
	EXPECT_EQ(fleet.isContain(1001)->boss.id, 1002);
	EXPECT_EQ(fleet.getUnAvailableBossTypeList(), (std::vector{2, 3}));
}

TEST_F(Fleet, losesMightWithItsDamageAndRegainsItByTheHour) {
	Boss damaged = boss(1001, 1, 25);
	damaged.repairSeconds = 7200;
	fleet.addBossData(damaged);
	const int full = fleet.getMightFullByDataPVPBoss(fleet.isContain(1001));
	// With a full might of 0 the comparisons below would hold whatever the damage did.
	ASSERT_GT(full, 0);
	EXPECT_EQ(fleet.getMightByDataPVPBoss(fleet.isContain(1001)), full * 75 / 100);
	// Two calls win back a single point of damage, from 75 to 76 of 100.
	fleet.repairGoesOn();
	fleet.repairGoesOn();
	EXPECT_EQ(fleet.getMightByDataPVPBoss(fleet.isContain(1001)), full * 76 / 100);
}

TEST_F(Fleet, countsEachCollectedChipForItsOwnKind) {
	MSG_RESP_BOSSCHIP collected{};
	collected.count = 9;  // more than there are
	const int chips[] = {160001, 160002, 160002};
	for (int i = 0; i < 3; ++i) collected.chips[i] = {chips[i]};
	// Cuts the record behind the third chip, so the announced 9 must not lead to reading six empty
	// ones. The repeated 160002 is counted twice, not stored over itself.
	endAfter(collected, collected.chips, 3);
	hear(collected);
	EXPECT_EQ(fleet.getChipById(160001)->count, 1);
	EXPECT_EQ(fleet.getChipById(160002)->count, 2);
}

TEST_F(Fleet, keepsEngineersUntilTheirWorkIsDone) {
	MSG_RESP_BOSSBUILD_LIST planets{};
	planets.buildCount = 1;
	planets.builds[0].id = 1;
	planets.builds[0].seconds = 2;
	planets.queueCount = 2;
	planets.queues[0] = {1, {}, 1};
	planets.queues[1] = {2, {}, 5};
	hear(planets);
	// At 60 steps a second this is 2.5 seconds: the queue with 1 second is over and goes, the one
	// with 5 stays. The planet's 2 seconds stop at 0 instead of going below, and the planet itself
	// remains.
	stage->step(150);
	EXPECT_EQ(g->_mgrBossBuild->queues().size(), 1u);
	EXPECT_EQ(g->_mgrBossBuild->getBossBuildByBuildId(1)->seconds, 0);
	// An empty list must not wipe what is known, so the remaining queue is still there.
	hear(MSG_RESP_BOSSBUILD_LIST{});
	EXPECT_EQ(g->_mgrBossBuild->queues().size(), 1u) << "no planets: nothing has changed";
}

}  // namespace
