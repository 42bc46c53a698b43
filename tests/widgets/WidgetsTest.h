// A stage without a window whose scene holds one panel as large as the window: places in it are window coordinates.
#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>

#include "engine/Engine.h"
#include "engine/input/TouchRouter.h"
#include "engine/stage/Probe.h"

struct QuietApp : App {
	bool launched() override { return true; }
};

struct TestGuide : Guide {
	bool runs = false;
	std::string allowed;  // the name of the one widget that may be touched
	std::vector<std::string> clicks;
	bool running() override { return runs; }
	bool mayTouch(Widget* widget) override { return widget->name == allowed; }
	void clicked(Widget* widget) override { clicks.push_back(widget->name); }
};

class WidgetsTest : public testing::Test {
protected:
	WidgetsTest() {
		stage.begin(std::make_unique<QuietApp>());
		scene = make<SceneRoot>();
		stage.push(scene);
		stage.step();
		root = Layout::create({640, 1136});
		root->pos = {-320, -568};
		scene->add(root);
	}
	~WidgetsTest() override {
		stage.finish();
		std::filesystem::remove_all(folder);
	}

	// A touchable widget that notes what it hears as "name:event".
	template <class T = Layout>
	T* put(Node* parent, const std::string& name, Rect place) {
		T* widget = make<T>();
		widget->name = name;
		widget->touchEnabled = true;
		widget->anchor = {0, 0};
		widget->pos = {place.x, place.y};
		widget->setSize({place.width, place.height});
		listen(widget);
		if (parent) parent->add(widget);
		return widget;
	}
	void listen(Widget* widget) {
		widget->onTouch([this](Object* sender, TouchEventType type) {
			static const char* const names[] = {"began", "moved", "ended", "cancelled"};
			note(dynamic_cast<Widget*>(sender)->name + ":" + names[static_cast<int>(type)]);
		});
	}
	void note(const std::string& what) { heard += (heard.empty() ? "" : " ") + what; }
	std::string takeHeard() { return std::exchange(heard, {}); }

	const std::string folder = testing::TempDir() + "widgets-" + std::to_string(getpid()) + "/";
	std::string heard;
	TestGuide guide;
	Probe probe;
	Stage stage{eng::Setup{.headless = true, .content = CONTENT_PACK, .writable = folder, .guide = &guide}};
	SceneRoot* scene;
	Layout* root;
};
