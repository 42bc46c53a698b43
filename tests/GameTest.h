// A test that needs the game: the registry and a stepped stage, with a writable folder of its own.
#pragma once

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <memory>
#include <string>

#include "app/Global.h"
#include "engine/stage/Probe.h"

// An app that starts with whatever the test puts on the stage.
struct QuietApp : App {
	bool launched() override { return true; }
};

class GameTest : public testing::Test {
protected:
	explicit GameTest(std::string content = CONTENT_PACK) : _folder(newFolder()) {
		eng::Setup setup;
		setup.headless = true;
		setup.content = std::move(content);
		setup.writable = _folder;
		global = std::make_unique<Global>();
		stage = std::make_unique<Stage>(setup);
	}
	~GameTest() override {
		stage->finish();
		stage.reset();
		global.reset();
		std::filesystem::remove_all(_folder);
	}

	// Puts a scene on the stage and lets it enter.
	void run(SceneRoot* scene) {
		stage->begin(std::make_unique<QuietApp>());
		stage->push(scene);
		stage->step();
	}

	Probe probe;
	std::unique_ptr<Global> global;
	std::unique_ptr<Stage> stage;

private:
	static std::string newFolder() {
		std::string folder = testing::TempDir() + "dustlance-XXXXXX";
		return std::string(mkdtemp(folder.data())) + "/";
	}
	const std::string _folder;
};
