/*
 * Checks particle effects loaded from files by stepping the stage and then drawing them into a
 * painter that only takes notes. The positions of the grains show whether an effect is alive,
 * ended or begun anew, and where its grains lie as seen from its node.
 */
#include <fstream>

#include "StageTest.h"
#include "engine/stage/Painter.h"

namespace {

struct Grain {
	Vec2 at;
	RGBA tint;
	bool operator==(const Grain&) const = default;
};

// Hears where each grain is drawn.
struct GrainPainter : Painter {
	std::vector<Grain> grains;
	// The shift of the matrix is the place of the grain. The other drawing calls are left empty
	// because grains come through here.
	void picture(const Art&, const Matrix& at, RGBA tint, bool) override { grains.push_back({{at.tx, at.ty}, tint}); }
	void picture(const Art&, Rect, RGBA, bool) override {}
	void piece(const Art&, std::span<const Vec2>, std::span<const Vec2>, RGBA, bool) override {}
	void polygon(std::span<const Vec2>, RGBA) override {}
	void clip(std::span<const Vec2>) override {}
	void unclip() override {}
};

struct ParticlesTest : StageTest {
	static std::vector<Grain> seen(Particles* particles) {
		GrainPainter painter;
		particles->draw(painter);
		return painter.grains;
	}
};

}  // namespace

TEST_F(ParticlesTest, ABurstEndsAndGoesUnlessItIsHeld) {
	const Ptr<Particles> burst = Particles::file("Paticle/Spark_lvlup.plist");
	ASSERT_TRUE(burst);
	// Makes the burst leave its parent at its end. The Ptr above keeps it alive, so it can be
	// added once more.
	burst->removeWhenDone = true;
	scene->add(burst);
	stage.step(20);
	const std::vector<Grain> first = seen(burst);
	EXPECT_GT(first.size(), 20u);
	stage.step(120);
	EXPECT_FALSE(burst->parent());

	scene->add(burst);  // it begins anew, with the same grains
	stage.step(20);
	EXPECT_FALSE(seen(burst).empty());
}

TEST_F(ParticlesTest, ATrailStaysBehindItsNode) {
	Particles* trail = Particles::file("Paticle/trail_blue.plist");
	ASSERT_TRUE(trail);
	scene->add(trail);
	stage.step(10);
	const float before = seen(trail).front().at.x;
	trail->pos.x += 100;
	stage.step();
	// Grains are drawn relative to their node. One that stays where it was therefore shows up 100
	// further back; the tolerance leaves room for its own motion in that frame.
	EXPECT_NEAR(seen(trail).front().at.x, before - 100, 5);
}

TEST_F(ParticlesTest, AMissingFileGivesNone) { EXPECT_FALSE(Particles::file("Paticle/none.plist")); }
