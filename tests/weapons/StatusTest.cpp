// Status effects in a running fight: when they act, what they change, what remains of it and what keeps them away.
#include "QuietFight.h"
#include "fight/DamageFormulas.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/skills/MgrSkill.h"
#include "weapons/status/MgrBuffer.h"

namespace {

// Each test starts with an empty buff_type table. add() writes a row and returns its id, and
// toPlane() and toEnemy() put the effect on a fighter, where it acts while play() runs.
class StatusTest : public QuietFight {
protected:
	StatusTest() { sql("DELETE FROM buff_type"); }

	struct Row {
		int State_type;
		// Time is in seconds. Repeat 2 sets no limit, so effects of a kind can lie on a fighter
		// side by side.
		int Time = 9, num_type = 1, num = 0;
		int time_interval = 0, scope = 0, Remove_type = 0, repeat = 2, Repeat_num = 0;
	};
	static int add(const Row& row) {
		// Grows through all tests of the run, so no id comes twice, although the table is emptied
		// for each.
		static int last = 0;
		sql(
		    format("INSERT INTO buff_type (id, State_type, Time, num_type, num, time_interval, scope, Remove_type, "
		           "`repeat`, Repeat_num) VALUES (%d, %d, %d, %d, %d, %d, %d, %d, %d, %d)",
		           {++last, row.State_type, row.Time, row.num_type, row.num, row.time_interval, row.scope,
		            row.Remove_type, row.repeat, row.Repeat_num}));
		g->_mgrSkill->init();
		return last;
	}
	// 500 is the damage of the hit that brings the effect; num_type 2 reckons from it.
	void toPlane(int id) const { g->_mgrBuffer->createBuffer(id, {0, 0, 0, 500}, {CampPlayer, 2, plane->id, 0}); }
	void toEnemy(int id) const { g->_mgrBuffer->createBuffer(id, {0, 0, 0, 500}, {CampEnemy, 1, enemy->id, 0}); }
	void toPlane(const Row& row) const { toPlane(add(row)); }
	void toEnemy(const Row& row) const { toEnemy(add(row)); }
};

TEST_F(StatusTest, ActsAgainAndAgainUntilItsTimeIsOver) {
	toPlane({.State_type = BuffBlood1, .Time = 5, .num = -100, .time_interval = 2});
	std::string seen;
	// Half a second off, so that no look falls on a beat. The effect acts at 2 and 4 seconds and
	// ends at 5; the looks at 1.5, 2.5 and 4.5 find 1000, 900 and 800.
	play(0.5f);
	for (int second = 0; second < 7; ++second) {
		play(1);
		seen += std::to_string(plane->hp) + " ";
	}
	EXPECT_EQ(seen, "1000 900 900 800 800 800 800 ");
	EXPECT_FALSE(plane->getBufferByStateType(BuffBlood1));
}

TEST_F(StatusTest, TakesAnAmountOrAPart) {
	// Each case goes on from the one before. After 900, 400 thousandths of 500 take 200 from both.
	// Half of its most, 1000, takes the plane from 700 to 200; half of what it has takes the enemy
	// to 350. A gain stops at 1000, and num_type 9 does nothing.
	const struct {
		int type, num, ofPlane, ofEnemy;
	} cases[] = {{1, -100, 900, 900},  // an amount
	             {2, -400, 700, 700},  // of the hit, which was 500
	             {3, -500, 200, 350},  // of the plane's most, and of what the enemy has
	             {1, 200, 400, 550},  {1, 9999, 1000, 1000}, {9, -500, 1000, 1000}};
	for (const auto& each : cases) {
		const Row row{.State_type = BuffEndBlood1, .Time = 0, .num_type = each.type, .num = each.num};
		toPlane(row);
		toEnemy(row);
		play(0.05f);
		EXPECT_EQ(std::pair(plane->hp, enemy->hp), std::pair(each.ofPlane, each.ofEnemy)) << each.type;
	}
	const int energy = g->_mgrPlane->getPowerEnergy();
	toPlane({.State_type = BuffEndBlood1, .Time = 0, .num = -600});
	play(0.05f);
	EXPECT_GE(g->_mgrPlane->getPowerEnergy(), energy + 3) << "who is hurt gets energy";
}

TEST_F(StatusTest, MostHitPointsAreAsBeforeInTheEnd) {
	const auto hp = [](const IhasHP& fighter) { return std::pair(fighter.hp, fighter.maxHp); };
	// Together they raise 1000 to 1700. After 1.5 seconds the shorter has gone with its 200, after
	// 3.5 the longer with its 500.
	const Row longer{.State_type = BuffHp, .Time = 3, .num = 500},
	    shorter{.State_type = BuffHp2, .Time = 1, .num = 200};
	for (const Row& row : {longer, shorter}) {
		toPlane(row);
		toEnemy(row);
	}
	play(0.5f);
	EXPECT_EQ(hp(*plane), std::pair(1700, 1700));
	EXPECT_EQ(hp(*enemy), std::pair(1700, 1700));
	play(1);
	EXPECT_EQ(hp(*plane), std::pair(1500, 1500)) << "the first to end takes back its own share";
	play(2);
	EXPECT_EQ(hp(*plane), std::pair(1000, 1000));
	EXPECT_EQ(hp(*enemy), std::pair(1000, 1000));

	toPlane(longer);
	play(0.5f);
	// What waits is kept without the raise, but with the effect. That raises it anew when the
	// plane comes back; a stored 1500 would become 2000.
	g->_mgrPlane->cachePlane(Group1);
	const PlaneDataCache* waits = g->_mgrPlane->getPlaneChangeCacheData(Group1);
	EXPECT_EQ(std::pair(waits->hp, waits->maxHp), std::pair(1000, 1000));
	EXPECT_EQ(waits->buffers.size(), 1u);
	g->_mgrPlane->initCachePlane(Group1);
	play(0.5f);
	EXPECT_EQ(hp(*plane), std::pair(1500, 1500));
}

TEST_F(StatusTest, SlowsTheEnemiesShots) {
	const InfoBulletWave& rain = *g->_mgrBullet->findInfoBulletWaveById(2003);
	const InfoBullet& row = *g->_mgrBullet->findInfoBulletById(rain.bulletIds[0]);
	const auto speed = [&] {  // per cent of its row's
		DataBullet* shot = g->_mgrBullet->createChildBullet(enemy->shooter(), row, rain, {-250, 300});
		shot->appear(*findScreen(TypeLayerBulletEnemy));
		const float from = shot->getNode()->pos.y;
		play(0.5f);
		// The way of half a second, doubled for a whole one and times 100 for per cent, is where
		// the 200 comes from.
		return std::lround((from - shot->getNode()->pos.y) * 200 / static_cast<float>(row.speed));
	};
	const auto isSeen = [] { return findScreen(TypeLayerBuffer)->child(52014) != nullptr; };
	const Row half{.State_type = BuffBulletSpeed, .Time = 5, .num = 500};
	EXPECT_EQ(speed(), 100);
	toPlane(half);
	play(0.1f);
	EXPECT_EQ(speed(), 50);
	EXPECT_TRUE(isSeen());
	// 200 thousandths make 20 per cent and not 10, so the two effects aren't multiplied.
	toEnemy({.State_type = BuffBulletSpeed, .Time = 1, .num = 200});
	play(0.1f);
	EXPECT_EQ(speed(), 20);
	play(1);
	EXPECT_EQ(speed(), 50) << "the other one goes on";
	plane->onHurt(5000);
	play(0.1f);
	EXPECT_EQ(speed(), 100) << "it should end with the plane";
	EXPECT_FALSE(isSeen());
}

TEST_F(StatusTest, KeepsOthersAway) {
	// 1 means that one of the two is gone or never came. Mostly the newcomer is refused, but
	// BuffUnImprison ends the BuffImprison it finds. BuffUnBlood looks at the sign of num: -50 is
	// refused and 50 let in. BuffInvincible refuses the one with Remove_type 1 and admits the one
	// with 0.
	const struct {
		Row has, comes;
		int left;  // of both
	} cases[] = {
	    {{.State_type = BuffInvincible}, {.State_type = BuffChaos, .Remove_type = 1}, 1},
	    {{.State_type = BuffInvincible}, {.State_type = BuffCure, .Remove_type = 0}, 2},
	    {{.State_type = BuffUnImprison}, {.State_type = BuffImprison}, 1},
	    {{.State_type = BuffUnImprison}, {.State_type = BuffChaos}, 2},
	    {{.State_type = BuffUnBlood}, {.State_type = BuffBlood3, .num = -50}, 1},
	    {{.State_type = BuffUnBlood}, {.State_type = BuffBlood3, .num = 50}, 2},
	    {{.State_type = BuffUnDefence}, {.State_type = BuffDefence2, .num = -50}, 1},
	    {{.State_type = BuffImprison}, {.State_type = BuffUnImprison}, 1},  // it ends the one that is there
	    {{.State_type = BuffDefence}, {.State_type = BuffUnDefence}, 1},
	    {{.State_type = BuffCure}, {.State_type = 54}, 1},  // there is no such kind
	};
	for (const auto& each : cases) {
		plane->DestoryAllBuffer();
		toPlane(each.has);
		toPlane(each.comes);
		EXPECT_EQ(plane->getBufferDatas().size(), each.left) << each.has.State_type << " " << each.comes.State_type;
	}
}

TEST_F(StatusTest, ComesSoManyTimes) {
	// Five copies are tried. Repeat 0 allows one, whatever Repeat_num says, 1 allows Repeat_num of
	// them, and 2 all five.
	const struct {
		int repeat, Repeat_num;
		std::size_t most;
	} cases[] = {{0, 9, 1}, {1, 3, 3}, {2, 0, 5}};
	for (const auto& each : cases) {
		plane->DestoryAllBuffer();
		const int id = add({.State_type = BuffHurt, .Time = 1, .repeat = each.repeat, .Repeat_num = each.Repeat_num});
		for (int time = 0; time < 5; ++time) toPlane(id);
		EXPECT_EQ(plane->getBufferDatas().size(), each.most);
		// Those that have ended no longer count against the limit.
		play(1.1f);
		toPlane(id);
		EXPECT_EQ(plane->getBufferDatas().size(), 1u);
	}
}

TEST_F(StatusTest, BurstsAndHurtsWhoIsNear) {
	const float distance = (enemy->world.middle() - plane->position()).length();
	// Makes a new enemy, since the last one is gone after its burst, and gives it an effect that
	// gets to the plane with a reach of 9 and just misses it with -9.
	const auto burst = [&](int kind, float reach) {  // what it costs the plane, and the enemy's score
		const int hp = plane->hp, score = g->_dataPlayer->score;
		enemy = g->_mgrEnemy->createEnemy(1);
		const int id = enemy->id;
		toEnemy({.State_type = kind, .Time = 1, .num = -300, .scope = static_cast<int>(distance + reach)});
		play(1.2f);
		EXPECT_FALSE(g->_mgrEnemy->findDataEnemy(id));
		return std::pair(hp - plane->hp, g->_dataPlayer->score - score);
	};
	EXPECT_EQ(burst(BuffBurst1, 9), std::pair(300, 70));
	EXPECT_EQ(burst(BuffBurst1, -9), std::pair(0, 70));
	EXPECT_EQ(burst(BuffLastBlow, 9), std::pair(300, 0));

	enemy = g->_mgrEnemy->createEnemy(1);
	toPlane({.State_type = BuffBurst1, .Time = 1, .num = -300, .scope = 600});
	play(1.2f);
	EXPECT_EQ(enemy->hp, 700);
	EXPECT_TRUE(plane->isDead());
}

TEST_F(StatusTest, ChangesWhatAHitDoes) {
	const InfoBulletWave& wave = *g->_mgrBullet->findInfoBulletWaveById(101);
	const InfoBullet& row = *g->_mgrBullet->findInfoBulletById(wave.bulletIds[0]);
	DataBullet* shot = g->_mgrBullet->createBullet(plane->weapon1st.shooter(CampPlayer), row, wave, {}, true);
	const auto damage = [&] { return g->_damageFormulas->getDamage(*shot, enemy->row, false, enemy->id); };
	const int before = damage();
	// Per cent of the damage without effects. 1000 thousandths more make 200. As much defence as
	// the damage before halves it. A sure critical hit doubles it, and enough toughness takes that
	// away again.
	const struct {
		Row ofPlane, ofEnemy;
		int percent;
	} cases[] = {{{.State_type = BuffHurt, .num_type = 3, .num = 1000}, {.State_type = BuffHurt2}, 200},
	             {{.State_type = BuffDefence}, {.State_type = BuffDefence2, .num = before}, 50},
	             {{.State_type = BuffCrit2, .num = 1000000000}, {.State_type = BuffToughness}, 200},
	             {{.State_type = BuffCrit, .num = 9999}, {.State_type = BuffToughness2, .num = 99999}, 100}};
	for (const auto& each : cases) {
		plane->DestoryAllBuffer();
		enemy->DestoryAllBuffer();
		toPlane(each.ofPlane);
		toEnemy(each.ofEnemy);
		EXPECT_NEAR(damage(), before * each.percent / 100, 1) << each.ofPlane.State_type;
	}
	plane->DestoryAllBuffer();
	// 1 + 1 + 2 = 4 times the damage; multiplied, they would make 2 * 3 = 6.
	for (const int more : {1000, 2000}) toPlane({.State_type = BuffHurt, .num_type = 3, .num = more});
	EXPECT_NEAR(damage(), before * 4, 1) << "those of a kind add up";
}

TEST_F(StatusTest, LetsLastLongerWhatThePlaneHas) {
	const auto lasting = [&] {
		return std::string(plane->isShieldOn() ? "shield " : "") + (plane->isElectromagneticOn() ? "electric " : "") +
		       (plane->isSuper() ? "super" : "");
	};
	plane->doBonusShield(2, 0);
	plane->doBonusElectromagnetic(2, 0);
	plane->doSuper(true, 2);
	// All three would end after 2 seconds. Super gets 2 more and ends at 4, between the looks at
	// 3.5 and 4.5. The shield's effect lasts longer and acts each second, so the shield outlives
	// both. The first two effects lie on the enemy, yet work for the plane.
	toEnemy({.State_type = BuffShieldTime, .num = 3, .time_interval = 1});
	toEnemy({.State_type = BuffElectronicTime, .Time = 2, .num = 1, .time_interval = 1});
	toPlane({.State_type = BuffSuperTime, .num = 2});
	play(2.5f);
	EXPECT_EQ(lasting(), "shield electric super");
	play(1);
	EXPECT_EQ(lasting(), "shield super");
	play(1);
	EXPECT_EQ(lasting(), "shield ");
}

TEST_F(StatusTest, MayEndOthersAndItselfWhileItActs) {
	// An effect that removes all effects, itself included, while the plane is going through them.
	// It still reads its fighter afterwards, so the plane mustn't free it before Excute() returns.
	// The nine additions make the list grow under the loop.
	struct Ends : BufferItem {
		explicit Ends(BufferHandle& fighter) : fighter(fighter) {}
		void Excute(float) override {
			fighter.DestoryAllBuffer();
			for (int i = 0; i < 9; ++i) fighter.addBuffer(std::make_unique<BufferItem>());
		}
		BufferHandle& fighter;
	};
	toPlane({.State_type = BuffHurt});
	plane->addBuffer(std::make_unique<Ends>(*plane));
	toPlane({.State_type = BuffCrit});
	plane->onExcuteBuffers(0);
	EXPECT_FALSE(plane->getBufferByStateType(BuffHurt));
	EXPECT_FALSE(plane->getBufferByStateType(BuffCrit));
	EXPECT_EQ(plane->getBufferDatas().size(), 9u);
}

TEST_F(StatusTest, ChangesHowThePlaneMovesAndWhoFires) {
	// The plane starts each case at x = 0, so its place tells the way: 100 follows the finger,
	// -100 goes against it, and -400 thousandths of speed leave 60.
	const struct {
		Row row;
		int way;  // when the finger moves by 100
		bool fires, isFiredAt;
	} cases[] = {
	    {{.State_type = BuffCure}, 100, true, true},
	    {{.State_type = BuffImprison}, 0, true, true},
	    {{.State_type = BuffChaos}, -100, true, true},
	    {{.State_type = BuffSpeed, .num_type = 3, .num = -400}, 60, true, true},
	    {{.State_type = BuffStopFire}, 100, false, true},
	    {{.State_type = BuffStopEnemyFire}, 100, true, false},
	};
	enemy->addBullet(2003);
	for (const auto& each : cases) {
		plane->DestoryAllBuffer();
		plane->getNode()->pos = {0, -300};
		toPlane(each.row);
		play(0.1f);
		// Shots fired before the effect took hold would spoil the count.
		g->_mgrBullet->resetBullet();
		plane->doBullet(BulletNormal);
		probe.drag({300, 500}, {400, 500});
		play(1.2f);
		EXPECT_EQ(std::lround(plane->position().x), each.way) << each.row.State_type;
		EXPECT_EQ(!g->_mgrBullet->getLiveBullets(false).empty(), each.fires) << each.row.State_type;
		EXPECT_EQ(!g->_mgrBullet->getLiveBullets(true).empty(), each.isFiredAt) << each.row.State_type;
	}
}

}  // namespace
