// A test that needs the game: the registry and a stepped stage, with a writable folder of its own.
#pragma once

#include "StageTest.h"
#include "app/Global.h"

class GameTest : public testing::Test {
protected:
	explicit GameTest(std::string content = CONTENT_PACK) {
		eng::Setup setup;
		setup.headless = true;
		setup.content = std::move(content);
		setup.writable = folder.path;
		global = std::make_unique<Global>();
		stage = std::make_unique<Stage>(setup);
	}
	~GameTest() override {
		stage->finish();
		stage.reset();
		global.reset();
	}

	// Puts a scene on the stage and lets it enter.
	void run(SceneRoot* scene) {
		stage->begin(std::make_unique<QuietApp>());
		stage->push(scene);
		stage->step();
	}

	const TestFolder folder;
	Probe probe;
	std::unique_ptr<Global> global;
	std::unique_ptr<Stage> stage;
};
