// A stage without a window whose scene holds one panel as large as the window: places in it are window coordinates.
#pragma once

#include "StageTest.h"
#include "engine/input/TouchRouter.h"

struct TestGuide : Guide {
	bool runs = false;
	std::string allowed;  // the name of the one widget that may be touched
	std::vector<std::string> clicks;
	bool running() override { return runs; }
	bool mayTouch(Widget* widget) override { return widget->name == allowed; }
	void clicked(Widget* widget) override { clicks.push_back(widget->name); }
};

struct WithGuide {
	TestGuide guide;
};

class WidgetsTest : protected WithGuide, public StageTest {
protected:
	WidgetsTest() : StageTest(&guide) {
		root = Layout::create({640, 1136});
		root->pos = {-320, -568};
		scene->add(root);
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

	std::string heard;
	Layout* root;
};
