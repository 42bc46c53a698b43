// Shots: how they fly, whom they hit and when they go.
#include <cmath>
#include <list>

#include "GameTest.h"
#include "app/frame/LayerBase.h"
#include "content/DbMgrSqlite.h"
#include "content/MgrLook.h"
#include "equipPlane.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/status/MgrBuffer.h"

namespace {

constexpr float FRAME = 1 / 60.0f;

// Sets up a fight without its scenes: a running scene with one field, the player's plane at (0,
// -300) and the managers in g, which the tests drive by hand. fire() puts shots into the field,
// play() lets time pass, and count() tells how many shots of a side are left.
class BulletsTest : public GameTest {
protected:
	BulletsTest() {
		run(make<SceneRoot>());
		EXPECT_TRUE(g->init());
		g->initPart();
		g->_dataPlayer->setSceneKind(InFight);
		pictures::loadSheet("Animation/bulletPvr.plist", "Animation/bulletPvr.pvr.ccz");
		field = make<Field>();
		stage->running()->add(field);
		equipPlane();
		plane = g->_mgrPlane->createPlane(1);
		field->add(plane->getNode());
		plane->getNode()->pos = {0, -300};
	}
	~BulletsTest() override {
		// The managers outlive the test, so they are emptied here, while rows and waves, from
		// which the shots were made, still exist.
		g->_mgrBullet->resetBullet();
		g->_mgrEnemy->resetEnemy();
		g->_mgrPlane->resetPlane();
	}

	struct Field : LayerBase {
		Field() : LayerBase(TypeLayerBulletPlane) {}
	};

	// Time passes in whole frames: play(0.45f) is 27 of them, play(FRAME) one. The bullets are
	// updated before the stage moves its nodes.
	void play(float seconds) {
		for (int frame = 0; frame < std::lround(seconds * 60); ++frame) {
			g->_mgrBullet->onUpdateBegin(FRAME);
			g->_mgrBullet->onUpdateEnd(FRAME);
			stage->step();
		}
	}

	// What a test wants to differ from a plain shot, which flies straight down at 400 points a
	// second. Index 0 of both arrays stays unused, so {0, 30, 150} sets the values 1 and 2.
	struct Line {
		TypeBullet kind = StraightBullet;
		float angle = -90;
		int speed = 400;
		std::array<int, 7> v_integer{};  // from 1 on
		std::array<float, 7> v_float{};
		Vec2 offset = {};
	};
	// A shot that leaves from here, whoever fires it.
	DataBullet* fire(TypeCamp camp, const Line& line, Vec2 from, int owner = 1) {
		static const InfoLook look{.id_animation = 12001};
		// A list, because its elements stay where they are when more are added, and earlier shots
		// may still refer to theirs.
		InfoBullet& row = rows.emplace_back();
		row.speed = line.speed;
		row.angle_open_fire = line.angle;
		row.offset = line.offset;
		InfoBulletWave& wave = waves.emplace_back();
		wave.id_bullet_type = line.kind;
		wave.v_integer = line.v_integer;
		wave.v_float = line.v_float;
		wave.look = &look;
		wave.create_type = 1;
		DataBullet* shot = g->_mgrBullet->createChildBullet({camp, owner, 1, 1, &enemyRow}, row, wave, from);
		EXPECT_TRUE(shot);
		shot->appear(*field);
		return shot;
	}
	// Takes the first enemy of this type with an id above 100000; the content must have one, or
	// the search wouldn't end. The middle of its impact zone, not its node, is brought to place,
	// so the zone is worked out once to measure the distance and again after the move. With a
	// million points it outlives the shots unless a test lowers them.
	static DataEnemy* enemyOf(TypeEnemy type, Vec2 place) {
		int id = 100000;
		const InfoEnemy* row = nullptr;
		while (!row || row->id_enemy_type != type) row = g->_mgrEnemy->findInfoEnemy(++id);
		DataEnemy* enemy = g->_mgrEnemy->createEnemy(id, place);
		enemy->calcImpactZone();
		enemy->getNode()->pos += place - enemy->world.middle();  // its movement may begin elsewhere
		enemy->calcImpactZone();
		enemy->hp = enemy->maxHp = 1'000'000;
		return enemy;
	}
	static std::size_t count(bool hostile) { return g->_mgrBullet->getLiveBullets(hostile).size(); }

	const InfoEnemy enemyRow;
	std::list<InfoBullet> rows;
	std::list<InfoBulletWave> waves;
	Field* field;
	DataPlane* plane;
};

TEST_F(BulletsTest, FlyTheirWays) {
	g->_mgrBullet->aim() = plane->position();
	constexpr float diagonal = 141.42f;  // along each axis, for 200 points
	// The places follow from speed and angle. In "three legs" each leg lasts 0.5 s, or 200 points:
	// straight down to (0, -200), then at 30 degrees by (173, 100) to (173, -100), then at 150
	// degrees back to (0, 0). "braking" covers its first 200 points in 0.5 s along a root: after
	// 0.25 s it has gone 200 * sqrt(0.5) = 141.
	const struct {
		const char* what;
		Line line;
		// An angle of -90 gives 0, one of 0 gives -90. The piercing shot is turned by its angle,
		// too, yet flies straight down.
		float turned;  // clockwise, from a picture that looks down
		std::vector<std::pair<float, Vec2>> places;
	} cases[] = {
	    {"one leg, whatever comes next", {.v_float = {0, 30, 150}}, 0, {{1, {0, -400}}}},
	    {"growing out of the gun", {.v_integer = {0, 1}}, 0, {{1, {0, -400}}}},
	    {"three legs", {.v_float = {0, 30, 150, 0.5f}}, 0, {{0.5f, {0, -200}}, {1, {173, -100}}, {1.5f, {0, 0}}}},
	    {"two legs", {.angle = 0, .v_float = {0, -90, 0, 0.25f}}, -90, {{0.25f, {100, 0}}, {1, {100, -300}}}},
	    {"aimed", {.v_integer = {0, 0, 0, 0, 1}, .offset = {50, 0}}, 0, {{0.5f, {50, -200}}}},
	    {"aimed past it", {.angle = -45, .v_integer = {0, 0, 0, 0, 1}}, -45, {{0.5f, {diagonal, -diagonal}}}},
	    {"at the plane",
	     {.kind = TargetBullet, .angle = 20, .offset = {300, 0}},
	     45,
	     {{0.5f, {300 - diagonal, -diagonal}}}},
	    {"missile",
	     {.kind = MissileBullet, .speed = 300, .offset = {0, -50}},
	     0,
	     {{0.25f, {0, -25}}, {1.5f, {0, -350}}}},
	    {"braking", {.kind = EaseOutBullet, .v_float = {0, 2, 200}}, 0, {{0.25f, {0, -141}}, {1, {0, -400}}}},
	    {"rushing", {.kind = EaseInBullet, .v_float = {0, 2, 200}}, 0, {{0.25f, {0, -50}}, {1, {0, -400}}}},
	    {"waiting", {.kind = DelayBullet, .v_float = {0, 1}}, 0, {{1, {0, 0}}, {1.5f, {0, -200}}}},
	    {"piercing", {.kind = PenetrateBullet, .angle = -70}, -20, {{1, {0, -400}}}},
	    {"returning", {.kind = BoomerangBullet, .v_float = {0, 0.5f}}, 0, {{0.5f, {0, -200}}, {0.9f, {0, -40}}}},
	    {"returning past its gun",
	     {.kind = BoomerangBullet, .v_integer = {0, 1}, .v_float = {0, 0.5f}},
	     0,
	     {{0.5f, {0, -200}}, {1.25f, {0, 100}}}},
	    {"jumping first",
	     {.kind = JumpBullet, .v_integer = {0, 50030, 1}, .v_float = {0, 0.5f}},
	     0,
	     {{0.5f, {50, 30}}}},
	    {"following the plane with its eyes", {.kind = DelayTargetBullet}, 0, {{2.3f, {0, 0}}, {2.8f, {200, 0}}}},
	    {"swinging", {.kind = SwingBullet, .v_integer = {0, 100}, .v_float = {0, 80, 1}}, 0, {{0.8f, {80, -320}}}},
	    {"looping",
	     {.kind = SpiralBullet, .speed = 100, .v_integer = {0, 1000}, .v_float = {0, 1, 100, 2000}, .offset = {0, 450}},
	     0,
	     {{3, {150, 450}}, {11, {200, 50}}, {11.3f, {230, 350}}}},
	};
	for (const auto& c : cases) {
		// Shots that aim need the plane here when they are made.
		plane->getNode()->pos = {0, -300};
		DataBullet* shot = fire(CampEnemy, c.line, {0, 0});
		EXPECT_NEAR(shot->getNode()->rotation, c.turned, 0.1f) << c.what;
		// Far to the right it can't be hit, and the shot that follows it must fly that way after
		// its wait.
		plane->getNode()->pos = {5000, 0};  // out of its way
		float now = 0;
		for (const auto& [time, place] : c.places) {
			// The times count from the shot, so only the difference to the last one is played.
			play(time - std::exchange(now, time));
			// Ends the test if the shot has gone, since the next lines still use it.
			ASSERT_EQ(count(true), 1u) << c.what;
			EXPECT_NEAR(shot->getNode()->pos.x, place.x, 1) << c.what << " after " << time;
			EXPECT_NEAR(shot->getNode()->pos.y, place.y, 1) << c.what << " after " << time;
		}
		play(3);
		EXPECT_EQ(count(true), 0u) << c.what << " should have left the field";
	}
	EXPECT_EQ(field->children().size(), 1u) << "only the plane should be left";
}

TEST_F(BulletsTest, FindTheirTargets) {
	DataEnemy* enemy = enemyOf(EnemyNormal, {150, 250});
	// Neither shot starts towards the enemy, so it can hit only by turning.
	for (const auto& [angle, from] : {std::pair(170.0f, Vec2{0, -200}), {0.0f, Vec2{250, -200}}}) {
		enemy->hp = enemy->maxHp;
		fire(CampPlayer, {.kind = TrackBullet, .angle = angle}, from);
		play(4);
		EXPECT_LT(enemy->hp, enemy->maxHp) << angle;
	}
	fire(CampPlayer, {.kind = TrackBullet, .angle = 90}, {50, 50});
	play(8);
	EXPECT_EQ(count(false), 0u) << "it can't turn tightly enough, and shouldn't circle for ever";
	for (const TypeBullet kind : {TrackBullet, EnemyTrackBullet}) {
		plane->hp = plane->maxHp;
		fire(CampEnemy, {.kind = kind, .angle = -30, .v_integer = {0, 4}, .v_float = {0, 10}}, {-200, 300});
		play(5);
		EXPECT_LT(plane->hp, plane->maxHp) << kind;
		EXPECT_EQ(count(true), 0u) << kind;
	}
}

// A laser hurts the first enemy above it once a second, and nobody behind him.
TEST_F(BulletsTest, BurnWhereTheyEnd) {
	g->_mgrBattle->setSpecialState(1, 1);
	DataEnemy *first = enemyOf(EnemyNormal, {0, 100}), *behind = enemyOf(EnemyNormal, {0, 350});
	fire(CampPlayer, {.kind = LaserBullet}, {0, -200});
	int hits = 0;
	for (int frame = 0, hp = first->hp; frame < 200; ++frame) {
		play(FRAME);
		// exchange stores the new points and returns the old, so a frame counts as a hit just when
		// points were lost.
		if (first->hp < std::exchange(hp, first->hp)) ++hits;
	}
	// 200 frames are 3.3 seconds.
	EXPECT_EQ(hits, 3);
	EXPECT_EQ(behind->hp, behind->maxHp);

	constexpr int jammed = 4;
	g->_mgrBuffer->createBuffer(jammed, {}, {CampPlayer, 0, plane->id, 0});
	ASSERT_TRUE(plane->getBufferByStateType(BuffStopFire));
	const int left = first->hp;
	// Long enough for more burns if the laser weren't jammed.
	play(3);
	EXPECT_EQ(first->hp, left);
}

// What flies through everybody hurts all whom it touches, each from time to time.
TEST_F(BulletsTest, HurtAllAtOnce) {
	DataEnemy *one = enemyOf(EnemyNormal, {0, 100}), *other = enemyOf(EnemyNormal, {0, 120});
	// At one point a second it practically stands still between the two.
	fire(CampPlayer, {.kind = PenetrateBullet, .angle = 90, .speed = 1}, {0, 110});
	play(FRAME);
	const int left = one->hp;
	EXPECT_LT(left, one->maxHp);
	EXPECT_EQ(other->hp, left);
	// No second hit after 0.3 s, but one within the next 0.15 s: the pause between hits on one
	// enemy lies between these.
	play(0.3f);
	EXPECT_EQ(one->hp, left);
	play(0.15f);
	EXPECT_LT(one->hp, left);
	EXPECT_LT(other->hp, left);
}

TEST_F(BulletsTest, BurstIntoSplinters) {
	constexpr int fiveSplinters = 12008;
	fire(CampEnemy, {.kind = ShrapnelBullet, .v_integer = {0, 200, fiveSplinters}}, {0, 300});
	// It bursts after 200 points, which take 0.5 s: at 0.45 s it is whole, at 0.55 s the splinters
	// are around (0, 100), 200 below the start.
	play(0.45f);
	EXPECT_EQ(count(true), 1u);
	play(0.1f);
	const auto splinters = g->_mgrBullet->getLiveBullets(true);
	ASSERT_EQ(splinters.size(), 5u);
	for (DataBullet* splinter : splinters) EXPECT_NEAR((splinter->getNode()->pos - Vec2{0, 100}).length(), 10, 10);
}

// Up to 260 shots fly at full speed; one more brings all to 60 of 100 points a second. The value
// set by hand replaces that factor: 0.4 gives 40, where both together would give 24.
TEST_F(BulletsTest, SlowDownInACrowd) {
	const auto speed = [this] {
		const Node* shot = g->_mgrBullet->getLiveBullets(true).front()->getNode();
		// A change of pace gets a moment to take effect before the measuring begins.
		play(0.1f);
		const float before = shot->pos.y;
		play(0.5f);
		return std::lround((before - shot->pos.y) / 0.5f);
	};
	for (int i = 0; i < 260; ++i) fire(CampEnemy, {.speed = 100}, {200, 500});
	EXPECT_EQ(speed(), 100);
	fire(CampEnemy, {.speed = 100}, {200, 500});
	EXPECT_EQ(speed(), 60);
	g->_mgrBullet->setBulletSpeedBuffOn(true);
	g->_mgrBullet->setBufferBulletSpeedValue(0.4f);
	EXPECT_EQ(speed(), 40);
	g->_mgrBullet->resetBullet();
	fire(CampEnemy, {.speed = 100}, {200, 500});
	EXPECT_EQ(speed(), 100) << "the next fight begins at full speed";
}

// ---- contacts

TEST_F(BulletsTest, StopEachOther) {
	enum { Plain, Wall, Brittle };
	// Plain shots pass each other. A wall stops a plain shot and stays, a brittle one goes without
	// stopping ours, and of two walls only the player's is left.
	const struct {
		int ours, theirs;
		std::size_t oursLeft, theirsLeft;
	} cases[] = {
	    {Plain, Plain, 1, 1}, {Plain, Wall, 0, 1}, {Plain, Brittle, 1, 0}, {Wall, Plain, 1, 0}, {Wall, Wall, 1, 0}};
	// Both shots start at one place, away from the plane, and hardly move, so a single frame
	// decides.
	for (const auto& c : cases) {
		fire(CampPlayer, {.speed = 1, .v_integer = {0, 0, 0, c.ours}}, {200, 0});
		fire(CampEnemy, {.speed = 1, .v_integer = {0, 0, 0, c.theirs}}, {200, 0});
		play(FRAME);
		EXPECT_EQ(count(false), c.oursLeft) << c.ours << " against " << c.theirs;
		EXPECT_EQ(count(true), c.theirsLeft) << c.ours << " against " << c.theirs;
		g->_mgrBullet->resetBullet();
	}
}

TEST_F(BulletsTest, HurtWhatCanBeHurt) {
	// A shot passes through EnemyFire and EnemyStealth; EnemyShield uses it up without being hurt.
	const struct {
		TypeEnemy type;
		bool hurt, stops;
	} cases[] = {
	    {EnemyFodder, true, true}, {EnemyFire, false, false}, {EnemyStealth, false, false}, {EnemyShield, false, true}};
	for (const auto& c : cases) {
		DataEnemy* enemy = enemyOf(c.type, {0, 200});
		const int hp = enemy->hp;
		fire(CampPlayer, {.speed = 1}, enemy->world.middle());
		play(FRAME);
		EXPECT_EQ(enemy->hp < hp, c.hurt) << c.type;
		EXPECT_EQ(count(false), c.stops ? 0u : 1u) << c.type;
		g->_mgrBullet->resetBullet();
		g->_mgrEnemy->resetEnemy();
	}
}

TEST_F(BulletsTest, SplashAndHeal) {
	DataEnemy *hit = enemyOf(EnemyFodder, {0, 200}), *near = enemyOf(EnemyFodder, {80, 200}),
	          *far = enemyOf(EnemyFodder, {300, 200});
	// The splash reaches the enemy 80 points away but not the one at 300. The one that is hit
	// loses the splash and twice as much again for the hit itself, hence three times; the
	// tolerance is for rounding.
	fire(CampPlayer, {.kind = SpurtingBullet, .v_integer = {0, 60}, .v_float = {0, 500}}, hit->world.middle());
	play(FRAME);
	const int whole = 1'000'000 - hit->hp, splash = 1'000'000 - near->hp;
	EXPECT_GT(splash, 0);
	EXPECT_NEAR(whole, 3 * splash, 3) << "whom it hits gets the splash, too";
	EXPECT_EQ(far->hp, 1'000'000);

	plane->hp = 100;
	fire(CampPlayer, {.kind = SuckbloodBullet, .v_integer = {0, 500}}, far->world.middle());
	play(FRAME);
	// The 500 gives back half the damage, and the plane can't get more than maxHp. far was still
	// whole before this shot, so all it has lost is from here.
	EXPECT_EQ(plane->hp, std::min(100 + (1'000'000 - far->hp) / 2, plane->maxHp));
}

TEST_F(BulletsTest, HurtThePlaneOncePerBlink) {
	const int hp = plane->hp;
	fire(CampEnemy, {.speed = 1}, plane->position());
	fire(CampEnemy, {.speed = 1}, plane->position());
	play(FRAME);
	EXPECT_LT(plane->hp, hp);
	EXPECT_EQ(count(true), 1u) << "while the plane blinks, shots pass";
}

// The end of a plane may take all shots with it, also the one that hits.
TEST_F(BulletsTest, MayAllGoDuringAHit) {
	// Empties the list of shots while a hit is still being worked on. Two shots are fired so that
	// another is there when the first one kills.
	notice::observe(field, "NotificationOnFightPlaneDead", [](Object*) { g->_mgrBullet->resetBullet(); });
	for (int i = 0; i < 2; ++i) fire(CampEnemy, {}, plane->position());
	plane->hp = 1;
	play(FRAME);
	notice::forget(field);
	EXPECT_TRUE(plane->isDead());
	EXPECT_EQ(count(true), 0);
}

TEST_F(BulletsTest, HurtOnlyWhileTheyAreBright) {
	const int hp = plane->hp;
	DataBullet* shot = fire(CampEnemy, {.speed = 1, .v_integer = {0, 0, 1}}, {300, 0});
	play(1);
	// Ends the flight, so that the shot stays on the plane through a dark and a bright time.
	shot->getNode()->stopActions();
	shot->getNode()->pos = plane->position();
	play(2);
	EXPECT_EQ(plane->hp, hp);
	play(2);
	EXPECT_LT(plane->hp, hp);
}

TEST_F(BulletsTest, AreStoppedByTheShield) {
	const int hp = plane->hp;
	plane->doBonusShield(5, 0);
	fire(CampEnemy, {.speed = 1}, plane->position());
	play(0.5f);
	EXPECT_EQ(plane->hp, hp);
	// The shield takes the damage away but not the shot, which is still there after half a second.
	EXPECT_EQ(count(true), 1u);
}

// In super mode an enemy takes its shots along, in the middle of the contacts.
TEST_F(BulletsTest, GoWithTheirEnemy) {
	DataEnemy* enemy = enemyOf(EnemyFodder, {0, 200});
	enemy->hp = 1;
	const int hp = plane->hp;
	plane->doSuper(true);
	fire(CampPlayer, {.speed = 1}, enemy->world.middle());
	// Fired in the name of this enemy: the owner's id ties the shot to it, and it must go before
	// it hurts the plane.
	fire(CampEnemy, {.speed = 1}, plane->position(), enemy->id);
	play(FRAME);
	EXPECT_EQ(count(true), 0u);
	EXPECT_EQ(plane->hp, hp);
}

TEST_F(BulletsTest, AreClearedAroundThePlane) {
	fire(CampEnemy, {.speed = 1}, {0, 0});
	fire(CampEnemy, {.speed = 1}, {0, 200});
	play(FRAME);
	g->_mgrBullet->setClearHostileByRange(350);
	// The first shot is 300 from the plane, the second 500. The near one is still counted, because
	// the clearing waits for the next frame.
	EXPECT_EQ(g->_mgrBullet->getEnemyBulletNumByDistanceToPlane(350), 1);
	play(FRAME);
	EXPECT_EQ(count(true), 1u);
	g->_mgrBullet->setIsClearHostileBullet(true);
	play(FRAME);
	EXPECT_EQ(count(true), 0u);
}

TEST_F(BulletsTest, CopeWithGapsInTheContent) {
	ASSERT_TRUE(g->_dbMgr->update("INSERT INTO bullet_wave (id, id_bullet_type) VALUES (9999, 1)"));
	ASSERT_TRUE(g->_dbMgr->update("INSERT INTO bullet_data (id, id_wave, speed) VALUES (999901, 9999, 0)"));
	// A manager of its own, set up after the rows were added, so that it reads them.
	MgrBullet bullets;
	bullets.init();
	const InfoBullet& row = *bullets.findInfoBulletById(999901);
	EXPECT_EQ(row.speed, 100) << "else it would never arrive";
	EXPECT_FALSE(bullets.createChildBullet({CampEnemy, 1}, row, *bullets.findInfoBulletWaveById(9999), {}))
	    << "nobody knows what it looks like";
	// This wave is in the content, but the shooter is given without an enemy's row, which fire()
	// always passes.
	EXPECT_FALSE(bullets.createBullet({CampEnemy, 1}, row, *bullets.findInfoBulletWaveById(2003), {}, true))
	    << "nobody fires it";
}

}  // namespace
