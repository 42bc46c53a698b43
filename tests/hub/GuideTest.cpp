// The new player's guide: which touches pass, and how it goes on, sleeps and wakes.
#include "../GameTest.h"
#include "app/scenes/SceneBase.h"
#include "hub/guide/LayerNewGuide.h"
#include "hub/guide/NewGuideManager.h"

namespace {

constexpr char script[] = R"(<guide>
	<node nodeID="1" nextNode="2" type="Normal">
		<step stepID="1" nextStepID="2" viewID="TypeLayerGuiMain" bSwallAndDoNext="1"/>
		<step stepID="2" nextStepID="3" viewID="TypeLayerGuiMain" controlName="right"/>
		<step stepID="3" nextStepID="4" viewID="TypeLayerBackpack" bSwallAndDoNext="2"/>
		<step stepID="4" nextStepID="5" viewID="TypeLayerGuiMain" controlName="left" requireCheck="friend,1"/>
		<step stepID="5" nextStepID="0" viewID="TypeLayerGuiMain" controlName="left" MsgID="10205"/>
	</node>
	<node nodeID="2" nextNode="0" type="Intercept">
		<step stepID="1" nextStepID="0" viewID="TypeLayerTollgate" controlName="left"/>
	</node>
	<node nodeID="7"><step stepID="1" nextStepID="0" viewID="TypeLayerGuiMain" controlName="nowhere"/></node>
	<node nodeID="8"><step stepID="1" nextStepID="1" requireCheck="friend,1"/></node>
	<node nodeID="9" nextNode="2"><step stepID="1" nextStepID="0" viewID="TypeLayerGuiMain" controlName="left" MsgID="10501"/></node>
	<node nodeID="102" nextNode="2"><step stepID="1" nextStepID="0" viewID="TypeLayerGuiMain" controlName="left"/></node>
	<node nodeID="103" nextNode="2">
		<step stepID="1" nextStepID="2" viewID="TypeLayerBackpack" controlName="left" MsgID="10572"/>
		<step stepID="2" nextStepID="0" viewID="TypeLayerBackpack" controlName="right"/>
	</node>
</guide>)";

// A screen with two buttons, of which the first also stands there hidden.
template <TypeLayer type>
LayerBase* create() {
	struct TestScreen : LayerBase {
		TestScreen() : LayerBase(type) {}
		void onEnter() override {
			LayerBase::onEnter();
			Layout* root = Layout::create(SIZE_DESIGN_RESOURCE);
			root->anchor = {0.5f, 0.5f};
			add(root);
			for (const auto& [name, x] : {std::pair("left", -500.f), {"left", 100.f}, {"right", 400.f}}) {
				Button* button = Button::create();
				button->name = name;
				button->visible = x > 0;
				button->setSize({100, 100});
				button->pos = {x, 100};
				root->add(button);
			}
		}
	};
	return make<TestScreen>();
}

const ScreenTable screens = {{TypeLayerGuiMain, create<TypeLayerGuiMain>},
                             {TypeLayerTollgate, create<TypeLayerTollgate>},
                             {TypeLayerBackpack, create<TypeLayerBackpack>},
                             {TypeLayerNewGuide, []() -> LayerBase* { return LayerNewGuide::create(); }}};

struct GuideScene : SceneWithScreens {
	GuideScene() : SceneWithScreens(screens) {}
};

struct ScriptFolder {
	ScriptFolder() { own.write("NewGuide.xml", script); }
	const TestFolder own;
};

struct GuideOfPlayers : ScriptFolder, GameTest {
	GuideOfPlayers() : GameTest(own.path) {
		run(make<GuideScene>());
		guide.init();
		openScreen(TypeLayerGuiMain);
	}
	// The names of the buttons that were really clicked.
	std::string tap(const std::string& name, TypeLayer in = TypeLayerGuiMain) {
		std::string clicked;
		Node* screen = findScreen(in);
		Vec2 place;
		for (const Ptr<Node>& child : screen->children()[0]->children()) {
			auto* button = dynamic_cast<Button*>(child.get());
			button->onClick([&clicked, button] { clicked = button->name; });
			if (button->visible && button->name == name) place = button->toWindow(button->box().middle());
		}
		probe.tap(place);
		stage->step(untilNextTouch);
		return clicked;
	}
	void tell(GuideNotifyType type, int value = 0) { NOTIFICATION_NEWGUIDEMGR::Notify(type, nullptr, value, true); }
	static GuideState state() { return NewGuideManager::getNewGuideState(); }
	static bool hasPicture() { return findScreen(TypeLayerNewGuide); }

	NewGuideManager& guide = *g->_newGuideManager;
};

TEST_F(GuideOfPlayers, letsOnlyItsWidgetBeTouched) {
	EXPECT_EQ(tap("left"), "left") << "it hasn't begun";
	tell(GuideResume, 1);
	EXPECT_TRUE(hasPicture());
	EXPECT_EQ(tap("left"), "") << "any touch ends the first step, and does nothing else";
	EXPECT_EQ(tap("left"), "");
	EXPECT_EQ(tap("right"), "right");

	EXPECT_EQ(state(), GuideIdle) << "another screen has the word";
	EXPECT_FALSE(hasPicture());
	EXPECT_EQ(tap("left"), "left");
	openScreen(TypeLayerBackpack);
	closeScreen(TypeLayerBackpack);
	stage->step(2);

	EXPECT_EQ(state(), GuideShowing) << "a step for those who have friends was passed over";
	EXPECT_EQ(tap("left"), "left");
	EXPECT_EQ(state(), GuideShowing) << "this step waits for the server";
	tell(GuideMessage, 10203);
	EXPECT_EQ(state(), GuideShowing);
	tell(GuideMessage, 10205);
	EXPECT_EQ(state(), GuideAsleep);
	EXPECT_FALSE(hasPicture());

	openScreen(TypeLayerTollgate);
	EXPECT_EQ(state(), GuideShowing);
	EXPECT_TRUE(hasPicture());
}

TEST_F(GuideOfPlayers, endsInsteadOfHangingOn) {
	tell(GuideResume, 7);
	EXPECT_EQ(tap("left"), "");
	EXPECT_EQ(state(), GuideShowing) << "the widget may still come";
	stage->step(200);
	tap("left");
	EXPECT_EQ(state(), GuideIdle);
	EXPECT_EQ(tap("left"), "left");

	tell(GuideResume, 8);  // a circle
	EXPECT_EQ(state(), GuideOver);
	tell(GuideResume, 1);
	EXPECT_EQ(state(), GuideOver);
	guide.forget();
	tell(GuideResume, 1);
	EXPECT_EQ(state(), GuideShowing) << "this is another player";
	tell(GuideSkip);
	EXPECT_EQ(state(), GuideAsleep);
}

TEST_F(GuideOfPlayers, locksNobodyIn) {
	tell(GuideResume, 9);
	openScreen(TypeLayerBackpack);
	EXPECT_EQ(tap("right", TypeLayerBackpack), "right") << "what covers the widget can be answered";
	closeScreen(TypeLayerBackpack);
	stage->step(2);

	EXPECT_EQ(tap("left"), "left");
	EXPECT_EQ(tap("right"), "") << "the server's answer may still come";
	stage->step(200);
	tap("right");
	EXPECT_EQ(tap("right"), "right");
	tell(GuideMessage, 10501);
	EXPECT_EQ(state(), GuideAsleep) << "late, but it came";
}

TEST_F(GuideOfPlayers, givesALessonThatWasAskedFor) {
	tell(GuideResume, 0);
	tell(GuideTrigger, 102);
	EXPECT_EQ(state(), GuideAsleep) << "first there is a notice";
	guide.startLesson(113);
	EXPECT_EQ(state(), GuideAsleep) << "who has no union needs no lesson about it";
	guide.startLesson(102);
	EXPECT_EQ(state(), GuideShowing);
	EXPECT_EQ(tap("left"), "left");
	EXPECT_EQ(state(), GuideAsleep);

	guide.startLesson(103);
	openScreen(TypeLayerBackpack);
	tell(GuideMessage, 10572);
	EXPECT_TRUE(guide.findTargetNode()) << "the lesson goes on where it was";
}

}  // namespace
