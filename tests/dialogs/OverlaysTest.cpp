/*
 * Checks two layers that lie over a scene and handle touches: one swallows them for a while, the
 * other reads gestures and lets them pass.
 */
#include "Dialogs.h"
#include "app/overlays/LayerGesture.h"

namespace {

TEST_F(DialogsTest, WaitingKeepsTouchesAwayForTwoSeconds) {
	Button* below = Button::create("UI/UI_Login_Logo.png");
	int clicks = 0;
	below->onClick([&] { ++clicks; });
	stage->running()->add(below);
	const Vec2 middle{320, 568};

	openScreen(TypeLayerConnect);
	stage->step(60);
	openScreen(TypeLayerConnect);  // a second request doesn't prolong it
	probe.tap(middle);
	EXPECT_EQ(clicks, 0);
	// 125 frames have now passed since the first request but just 65 since the second, so a wait
	// that had been started anew would still be open here.
	stage->step(65);
	EXPECT_FALSE(findScreen(TypeLayerConnect));
	probe.tap(middle);
	EXPECT_EQ(clicks, 1);
}

TEST_F(DialogsTest, SwipesAreToldFromTapsAndReachWhatLiesBelow) {
	Layout* page = Layout::create({640, 1136});
	page->anchor = {0.5f, 0.5f};
	Button* below = Button::create("UI/UI_Login_Logo.png");
	below->pos = {300, 400};
	int clicks = 0;
	below->onClick([&] { ++clicks; });
	page->add(below);
	stage->running()->add(page);
	std::string told;
	LayerGesture::create(
	    page, [&](GestureDirection way) { told += std::to_string(way); }, {500, 400}, 70, 300, false);

	// A sideways stroke has to be longer than 100: 101 to the right gives "2", 100 gives "0". A
	// shift of 9 and 9 is still a tap, "3", and a stroke begun at x 20 reports nothing. A double
	// report would show as two digits.
	const struct {
		Vec2 from, to;
		const char* expected;
	} strokes[] = {
	    {{200, 400}, {301, 400}, "2"}, {{200, 400}, {300, 400}, "0"}, {{400, 400}, {299, 410}, "1"},
	    {{300, 400}, {309, 409}, "3"}, {{300, 400}, {305, 450}, "0"}, {{20, 400}, {300, 400}, ""},
	};
	for (const auto& stroke : strokes) {
		told.clear();
		probe.drag(stroke.from, stroke.to);
		EXPECT_EQ(told, stroke.expected) << stroke.from.x << " to " << stroke.to.x;
	}
	// Strokes may have clicked the button too, so the count starts anew, and the pause keeps the
	// tap apart from the last stroke.
	clicks = 0;
	stage->step(untilNextTouch);
	probe.tap({300, 400});
	EXPECT_EQ(clicks, 1);
}

}  // namespace
