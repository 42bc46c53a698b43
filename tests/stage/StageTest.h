// A stage without a window, with one empty scene on it; gone after each test.
#pragma once

#include <gtest/gtest.h>

#include <unistd.h>

#include <filesystem>

#include "engine/Engine.h"
#include "engine/stage/Probe.h"

struct QuietApp : App {
	bool launched() override { return true; }
};

class StageTest : public testing::Test {
protected:
	StageTest() {
		stage.begin(std::make_unique<QuietApp>());
		scene = make<SceneRoot>();
		stage.push(scene);
		// A pushed scene enters only with the next step; after this one the tests find it running.
		stage.step();
	}
	~StageTest() override {
		// The stage is finished before its folder is deleted.
		stage.finish();
		std::filesystem::remove_all(folder);
	}

	Node* addNode(Node* parent = nullptr) {
		Node* node = make<Node>();
		(parent ? parent : scene)->add(node);
		return node;
	}

	// The process number keeps tests running side by side apart. Declared before the stage, which
	// is built with it.
	const std::string folder = testing::TempDir() + "stage-" + std::to_string(getpid()) + "/";
	Probe probe;
	Stage stage{eng::Setup{.headless = true, .content = CONTENT_PACK, .writable = folder, .guide = nullptr}};
	SceneRoot* scene;
};
