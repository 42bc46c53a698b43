// A test that needs the game: the registry and a stepped stage, with a writable folder of its own.
#pragma once

#include "StageTest.h"
#include "app/Global.h"
#include "hub/guide/GuidedTouches.h"
#include "java/Channel.h"

// The game without its start-up.
struct HearingApp : QuietApp {
	void frameBegins() override { java::deliverAnswers(); }
};

class GameTest : public testing::Test {
protected:
	explicit GameTest(std::string content = CONTENT_PACK) {
		eng::Setup setup;
		setup.headless = true;
		setup.content = std::move(content);
		setup.writable = folder.path;
		setup.guide = &touches;
		java::onSent([this](int id, const Table& data) { toJava.emplace_back(id, data); });
		global = std::make_unique<Global>();
		stage = std::make_unique<Stage>(setup);
	}
	~GameTest() override {
		stage->finish();
		stage.reset();
		global.reset();
		java::onSent({});
	}

	// Puts a scene on the stage and lets it enter.
	void run(SceneRoot* scene) {
		stage->begin(std::make_unique<HearingApp>());
		stage->push(scene);
		stage->step();
	}

	const TestFolder folder;
	GuidedTouches touches;
	Probe probe;
	std::vector<std::pair<int, Table>> toJava;  // what the game has told the Java side
	std::unique_ptr<Global> global;
	std::unique_ptr<Stage> stage;
};
