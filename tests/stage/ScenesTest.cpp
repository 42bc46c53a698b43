#include "StageTest.h"

namespace {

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
	EXPECT_EQ(stage.running()->name, "a");
	stage.step();
	EXPECT_EQ(events, (Events{"a enters", "a exits", "a destroyed", "b enters"}));
}

TEST_F(ScenesTest, OnlyTheTopSceneEntersWhenSeveralAreCalledInAFrame) {
	stage.push(make<NamedScene>("hidden"));
	stage.push(make<NamedScene>("first"));
	stage.step();
	stage.pop();
	stage.push(make<NamedScene>("second"));
	stage.step();
	stage.finish();
	EXPECT_EQ(events, (Events{"first enters", "first exits", "first destroyed", "second enters", "second exits",
	                          "second destroyed", "hidden destroyed"}));
}
