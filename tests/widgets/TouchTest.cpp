#include "WidgetsTest.h"

using TouchTest = WidgetsTest;

TEST_F(TouchTest, FrontMostWidgetTakesTheTouch) {
	struct Case {
		const char* what;
		std::function<void(Widget* back, Widget* front)> arrange;
		const char* taker;
	};
	const Case cases[] = {
	    {"the later sibling", [](Widget*, Widget*) {}, "front"},
	    {"a higher z", [](Widget* back, Widget*) { back->z = 1; }, "back"},
	    {"a global z before everything", [](Widget* back, Widget*) { back->globalZ = 1; }, "back"},
	    {"hidden", [](Widget*, Widget* front) { front->visible = false; }, "back"},
	    {"transparent", [](Widget*, Widget* front) { front->opacity = 0; }, "front"},
	    {"touch off", [](Widget*, Widget* front) { front->touchEnabled = false; }, "back"},
	    {"disabled", [](Widget*, Widget* front) { front->enabled = false; }, "back"},
	    {"moved away", [](Widget*, Widget* front) { front->pos.x = 300; }, "back"},
	    {"flat", [](Widget*, Widget* front) { front->scaleX = 0; }, "back"},
	    {"mirrored about its edge", [](Widget*, Widget* front) { front->scaleX = -1; }, "back"},
	};
	for (const Case& test : cases) {
		SCOPED_TRACE(test.what);
		Widget* back = put(root, "back", {100, 100, 100, 100});
		Widget* front = put(root, "front", {100, 100, 100, 100});
		test.arrange(back, front);
		EXPECT_EQ(stage.touches().target({150, 150}), root->child(test.taker));
		probe.tap({150, 150});
		EXPECT_EQ(takeHeard(), std::string(test.taker) + ":began " + test.taker + ":ended");
		root->removeAll();
		stage.step(untilNextTouch);
	}
}

TEST_F(TouchTest, ADoubleTouchIsMeantForWhatWasThereAtFirst) {
	put(root, "below", {100, 100, 100, 100});
	Widget* dialog = put(root, "dialog", {100, 100, 100, 100});
	probe.tap({150, 150});
	probe.tap({155, 150});
	EXPECT_EQ(takeHeard(), "dialog:began dialog:ended");
	dialog->removeFromParent();
	probe.tap({155, 150});
	EXPECT_EQ(takeHeard(), "");
	probe.tap({190, 150});
	EXPECT_EQ(takeHeard(), "below:began below:ended") << "another place";
	stage.step(untilNextTouch);
	probe.tap({190, 150});
	EXPECT_EQ(takeHeard(), "below:began below:ended") << "later";
	stage.touches().mayRepeat = [](const Widget&) { return true; };
	probe.tap({190, 150});
	EXPECT_EQ(takeHeard(), "") << "an arrow that wasn't touched at first";
	stage.step(untilNextTouch);
	probe.tap({190, 150});
	probe.tap({190, 150});
	EXPECT_EQ(takeHeard(), "below:began below:ended below:began below:ended") << "an arrow";
}

TEST_F(TouchTest, ATouchThatOnlyMetAShieldWasNone) {
	put(root, "below", {100, 100, 100, 100});
	Layout* shield = Layout::create({640, 1136});
	shield->touchEnabled = true;
	root->add(shield);
	probe.tap({150, 150});
	shield->removeFromParent();
	probe.tap({150, 150});
	EXPECT_EQ(heard, "below:began below:ended");
}

TEST_F(TouchTest, ATouchThatSlipsCountsWhereItIsLiftedInside) {
	put(root, "a", {100, 100, 100, 100});
	probe.drag({150, 150}, {185, 150}, 1);
	probe.tap({185, 150});
	EXPECT_EQ(takeHeard(), "a:began a:moved a:ended");
	stage.step(untilNextTouch);
	probe.drag({190, 150}, {205, 150}, 1);
	probe.tap({190, 150});
	EXPECT_EQ(heard, "a:began a:moved a:cancelled a:began a:ended");
}

TEST_F(TouchTest, ChildrenComeFirstAndKeepTheirOwnSwitch) {
	Widget* panel = put(root, "panel", {100, 100, 200, 200});
	put(panel, "child", {50, 50, 50, 50});
	Widget* behind = put(panel, "behind", {0, 0, 200, 200});
	behind->z = -1;
	panel->touchEnabled = false;
	probe.tap({175, 175});
	panel->touchEnabled = true;
	probe.tap({290, 290});
	EXPECT_EQ(heard, "child:began child:ended panel:began panel:ended");
}

TEST_F(TouchTest, TurnedAndClippedWidgetsAreHitWhereTheyAreSeen) {
	Layout* panel = put(root, "panel", {100, 100, 100, 100});
	panel->touchEnabled = false;
	panel->clipping = true;
	panel->rotation = 90;  // clockwise about its lower left corner: now below y = 100
	put(panel, "child", {0, 0, 300, 20});
	const auto hit = [this](Vec2 point) { return stage.touches().target(point) != nullptr; };
	EXPECT_TRUE(hit({110, 50}));
	EXPECT_FALSE(hit({150, 110}));
	EXPECT_FALSE(hit({110, -50})) << "cut away by the panel";
	panel->clipping = false;
	EXPECT_TRUE(hit({110, -50}));
}

TEST_F(TouchTest, LiftedOutsideIsCancelledButMovesGoOn) {
	put(root, "a", {100, 100, 100, 100});
	put(root, "b", {300, 100, 100, 100});
	probe.drag({150, 150}, {350, 150}, 2);
	EXPECT_EQ(heard, "a:began a:moved a:moved a:cancelled");
}

struct TestLayer : Layer {
	std::function<void(const char*)> note;
	bool claims = true;
	bool onTouchBegan(Touch*, Event*) override { return note("began"), claims; }
	void onTouchMoved(Touch*, Event*) override { note("moved"); }
	void onTouchEnded(Touch*, Event*) override { note("ended"); }
};

TEST_F(TouchTest, ASecondTouchMayStillSwipeOverALayer) {
	TestLayer* layer = make<TestLayer>();
	layer->note = [this](const char* what) { note(what); };
	layer->touch(true);
	scene->add(layer);
	probe.tap({150, 150});
	probe.tap({150, 150});
	EXPECT_EQ(takeHeard(), "began ended");
	probe.drag({150, 150}, {250, 150}, 1);
	EXPECT_EQ(heard, "began moved ended");
}

TEST_F(TouchTest, LayersClaimWithAndWithoutSwallowing) {
	struct Case {
		bool on, visible, claims, swallows;
		const char* heard;
	};
	const Case cases[] = {
	    {true, true, true, true, "began ended"},
	    {true, true, true, false, "began button:began ended button:ended"},
	    {true, true, false, true, "began button:began button:ended"},
	    {true, false, true, true, "button:began button:ended"},
	    {false, true, true, true, "button:began button:ended"},
	};
	put(root, "button", {100, 100, 100, 100});
	TestLayer* layer = make<TestLayer>();
	layer->note = [this](const char* what) { note(what); };
	scene->add(layer, 10);
	for (const Case& test : cases) {
		layer->touch(test.on, test.swallows);
		layer->visible = test.visible;
		layer->claims = test.claims;
		probe.tap({150, 150});
		EXPECT_EQ(takeHeard(), test.heard);
		stage.step(untilNextTouch);
	}
}

TEST_F(TouchTest, WhoIsSwitchedOffOrGoneHearsNothingMore) {
	TestLayer* layer = make<TestLayer>();
	layer->note = [this](const char* what) { note(what); };
	layer->touch(true, false);
	scene->add(layer, 10);
	Widget* button = put(root, "button", {100, 100, 100, 100});
	probe.touch(TouchEventType::began, {150, 150});
	takeHeard();
	layer->touch(false);
	button->removeFromParent();
	probe.touch(TouchEventType::moved, {151, 150});
	probe.touch(TouchEventType::ended, {151, 150});
	EXPECT_EQ(heard, "");
}

TEST_F(TouchTest, ASecondFingerReachesNothingBehindATouchedWidget) {
	put(root, "behind", {0, 0, 640, 1136});
	put(root, "front", {100, 100, 100, 100});
	put(root, "other", {300, 100, 100, 100});
	TouchRouter& touches = stage.touches();
	touches.touch(TouchEventType::began, {150, 150}, 1);
	touches.touch(TouchEventType::began, {160, 150}, 2);
	touches.touch(TouchEventType::began, {350, 150}, 3);
	touches.touch(TouchEventType::ended, {160, 150}, 2);
	touches.touch(TouchEventType::ended, {350, 150}, 3);
	touches.touch(TouchEventType::ended, {150, 150}, 1);
	EXPECT_EQ(heard, "front:began other:began other:ended front:ended");
}

TEST_F(TouchTest, SwipeAreaHearsAlongWithTheButtonBelow) {
	put(root, "button", {100, 100, 100, 100});
	Widget* area = put(root, "area", {0, 0, 600, 600});
	area->touchEnabled = false;
	area->passTouches(true);
	probe.tap({150, 150});
	EXPECT_EQ(takeHeard(), "area:began button:began area:ended button:ended");
	area->passTouches(false);
	stage.step(untilNextTouch);
	probe.tap({150, 150});
	EXPECT_EQ(heard, "button:began button:ended");
}

TEST_F(TouchTest, HandlersMayRemoveReplaceAndSwitchScenes) {
	for (const TouchEventType when : {TouchEventType::began, TouchEventType::moved, TouchEventType::ended}) {
		Widget* panel = put(root, "panel", {100, 100, 100, 100});
		Widget* button = put<Button>(panel, "button", {0, 0, 100, 100});
		int calls = 0;
		button->onTouch([this, panel, button, when, &calls](Object*, TouchEventType type) {
			if (type != when) return;
			const std::string captured(100, 'x');  // lives in the function that is replaced
			button->onTouch(TouchFn{});
			panel->removeFromParent();
			stage.replace(make<SceneRoot>());
			stage.push(scene);
			calls += captured.size() == 100;
		});
		probe.drag({150, 150}, {155, 150}, 1);
		EXPECT_EQ(calls, 1);
		stage.step(untilNextTouch);
	}
	put<Button>(root, "button", {100, 100, 100, 100})->onClick({});
	probe.tap({150, 150});
	EXPECT_EQ(heard, "") << "an empty handler clears the old one";
}

TEST_F(TouchTest, GuideAllowsOneWidget) {
	struct Case {
		bool runs;
		const char* allowed;
		const char* heard;
		std::vector<std::string> clicks;
	};
	const Case cases[] = {
	    {false, "", "button:began button:moved button:ended", {}},
	    {true, "button", "button:began button:ended", {"button"}},
	    {true, "other", "", {}},
	};
	put(root, "behind", {0, 0, 640, 1136});
	put(root, "button", {100, 100, 100, 100});
	for (const Case& test : cases) {
		guide.runs = test.runs;
		guide.allowed = test.allowed;
		guide.clicks.clear();
		probe.drag({150, 150}, {155, 150}, 1);
		EXPECT_EQ(takeHeard(), test.heard);
		EXPECT_EQ(guide.clicks, test.clicks);
		stage.step(untilNextTouch);
	}

	guide.allowed = "button";
	probe.touch(TouchEventType::began, {150, 150});
	guide.allowed = "";
	probe.touch(TouchEventType::ended, {150, 150});
	EXPECT_EQ(heard, "button:began");
}

TEST_F(TouchTest, ButtonSoundsOnceBeforeItsHandlerAndKeepsItsLook) {
	notice::observe(root, "playButtonSound", [this](Object*) { note("sound"); });
	Button* button = put<Button>(root, "button", {100, 100, 100, 100});
	button->look(Button::dimmed);
	button->onClick([this, button] {
		note(button->shownLook() == Button::dimmed ? "dimmed" : "pressed");
		button->look(Button::normal);
	});
	probe.touch(TouchEventType::began, {150, 150});
	EXPECT_EQ(button->shownLook(), Button::highlighted);
	EXPECT_EQ(button->look(), Button::dimmed);
	probe.touch(TouchEventType::moved, {250, 150});
	EXPECT_EQ(button->shownLook(), Button::dimmed);
	probe.touch(TouchEventType::ended, {150, 150});
	EXPECT_EQ(heard, "sound dimmed");
	EXPECT_EQ(button->shownLook(), Button::normal);
	notice::forget(root);
}

TEST_F(TouchTest, InputCountsCharactersAndTellsWhatWasTyped) {
	Input* input = put<Input>(root, "input", {100, 100, 300, 40});
	input->opacity = 1;
	input->maxChars = 4;
	input->onEvent([this](Input* field, Input::Ev event) {
		static const char* const names[] = {"attached", "detached", "inserted", "deleted"};
		note(names[event] + ("=" + field->text()));
	});
	probe.type("lost");
	probe.tap({150, 120});
	probe.type("星星");
	probe.type("abc");
	probe.type("d");
	stage.touches().deleteBackwards();
	input->set("星");
	stage.touches().deleteBackwards();
	stage.touches().deleteBackwards();
	probe.tap({150, 900});
	EXPECT_FALSE(input->focused());
	EXPECT_EQ(heard,
	          "input:began attached= input:ended inserted=星星 inserted=星星ab deleted=星星a deleted= detached=");
}

TEST_F(TouchTest, TickBoxTellsTouchesOnly) {
	TickBox* tick = put<TickBox>(root, "tick", {100, 100, 40, 40});
	tick->onChange([this](TickBox*, int event) { note(std::to_string(event)); });
	tick->selected = true;
	probe.tap({110, 110});
	stage.step(untilNextTouch);
	probe.tap({110, 110});
	EXPECT_EQ(heard, "tick:began 1 tick:ended tick:began 0 tick:ended");
	EXPECT_TRUE(tick->selected);
}
