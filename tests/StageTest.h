// Tests of the engine alone: a stage without a window, with one empty scene on it.
#pragma once

#include <gtest/gtest.h>

#include <memory>

#include "TestFolder.h"
#include "engine/Engine.h"
#include "engine/stage/Probe.h"

constexpr int untilNextTouch = 20;  // frames: after a tap, another one at the same place counts again

// An app that starts with whatever the test puts on the stage.
struct QuietApp : App {
	bool launched() override { return true; }
};

class StageTest : public testing::Test {
protected:
	explicit StageTest(Guide* guide = nullptr)
	    : stage(eng::Setup{.headless = true, .content = CONTENT_PACK, .writable = folder.path, .guide = guide}) {
		stage.begin(std::make_unique<QuietApp>());
		scene = make<SceneRoot>();
		stage.push(scene);
		stage.step();
	}
	~StageTest() override { stage.finish(); }

	Node* addNode(Node* parent = nullptr) {
		Node* node = make<Node>();
		(parent ? parent : scene)->add(node);
		return node;
	}

	const TestFolder folder;
	Probe probe;
	Stage stage;
	SceneRoot* scene;
};
