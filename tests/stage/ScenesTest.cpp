/*
 * Checks the stack of scenes and what pausing, freezing and ending the stage do. Scenes and apps
 * write their entering, leaving and destruction into one shared list, and the tests compare its
 * order. A change of scene is only noted when called and takes place in the next step, so several
 * calls within a frame act as one.
 */
#include "StageTest.h"

namespace {

// Lies outside the fixture because destructors still write to it while a stage is being taken
// down.
std::vector<std::string> events;

struct NamedScene : SceneRoot {
	bool init(std::string title) {
		name = std::move(title);
		return SceneRoot::init();
	}
	~NamedScene() override { events.push_back(name + " destroyed"); }
	void onEnter() override {
		SceneRoot::onEnter();
		events.push_back(name + " enters");
	}
	void onExit() override {
		SceneRoot::onExit();
		events.push_back(name + " exits");
	}
};

struct ScenesTest : StageTest {
	ScenesTest() { events.clear(); }
	using Events = std::vector<std::string>;
};

}  // namespace

TEST_F(ScenesTest, TheOldSceneIsGoneBeforeTheNewOneEnters) {
	stage.replace(make<NamedScene>("a"));
	stage.step();
	stage.replace(make<NamedScene>("b"));
	// The replacement has been asked for but not made, so the old scene still runs.
	EXPECT_EQ(stage.running()->name, "a");
	stage.step();
	EXPECT_EQ(events, (Events{"a enters", "a exits", "a destroyed", "b enters"}));
}

TEST_F(ScenesTest, OnlyTheTopSceneEntersWhenSeveralAreCalledInAFrame) {
	// Covered in the same frame, so it never enters and never exits. It is merely destroyed when
	// the stage finishes.
	stage.push(make<NamedScene>("hidden"));
	stage.push(make<NamedScene>("first"));
	stage.step();
	// The pop and the push count together: "hidden" does not enter in between.
	stage.pop();
	stage.push(make<NamedScene>("second"));
	stage.step();
	stage.finish();
	EXPECT_EQ(events, (Events{"first enters", "first exits", "first destroyed", "second enters", "second exits",
	                          "second destroyed", "hidden destroyed"}));
}

TEST_F(ScenesTest, ThePerFrameHookRunsOnWhilePausedAndNotWhileFrozen) {
	int hooks = 0, passes = 0, besides = 0;
	Object side;
	stage.perFrame([&](float) { ++hooks; });
	stage.ticker().eachFrame(&side, [&](float) { ++passes; });
	// Due every 0.05 seconds, which is three frames. Neither pause nor freeze holds it up, so 18
	// frames bring 6 calls.
	stage.beside(&side, 0.05, [&] { ++besides; });
	const auto before = wallMillis();
	stage.step(6);
	stage.pause(true);
	stage.step(6);
	stage.freeze(true);
	stage.step(6);
	// Six frames running and six paused; the frozen ones do not count. The ticker got only the
	// first six.
	EXPECT_EQ(hooks, 12);
	EXPECT_EQ(passes, 6);
	EXPECT_EQ(besides, 6);
	// The clock follows the frames too: 18 of them at 1/60 second are 300 milliseconds.
	EXPECT_EQ(wallMillis() - before, 300);
	stage.stopBeside(&side);
	stage.ticker().stop(&side);
}

TEST_F(ScenesTest, TheAppGoesAfterItsScenes) {
	struct LastApp : App {
		explicit LastApp(bool starts) : starts(starts) {}
		~LastApp() override { events.push_back("app destroyed"); }
		bool launched() override {
			// Pushed before the answer is given. If the app then refuses to start, this scene is
			// destroyed without entering, still ahead of the app.
			Stage::get()->push(make<NamedScene>("a"));
			return starts;
		}
		const bool starts;
	};
	stage.finish();
	for (const bool starts : {true, false}) {
		events.clear();
		Stage again{eng::Setup{.headless = true, .content = CONTENT_PACK, .writable = folder.path, .guide = nullptr}};
		EXPECT_EQ(again.begin(std::make_unique<LastApp>(starts)), starts);
		again.perFrame([&](float) { again.end(); });
		again.step(5);
		EXPECT_TRUE(again.ended());
		EXPECT_EQ(events, starts ? (Events{"a enters", "a exits", "a destroyed", "app destroyed"})
		                         : (Events{"a destroyed", "app destroyed"}));
	}
}
