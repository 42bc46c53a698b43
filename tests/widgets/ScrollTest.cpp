#include <cmath>

#include "WidgetsTest.h"

class ScrollTest : public WidgetsTest {
protected:
	// A vertical list at (100, 100), 200 x 300, with rows of 100.
	List* putList(int rows, Node* parent = nullptr) {
		List* list = put<List>(parent ? parent : root, "list", {100, 100, 200, 300});
		for (int i = 0; i < rows; ++i) list->insert(put(nullptr, "row" + std::to_string(i), {0, 0, 200, 100}));
		stage.step();
		return list;
	}
	Pages* putPages(int count) {
		Pages* pages = put<Pages>(root, "pages", {0, 0, 400, 600});
		for (int i = 0; i < count; ++i) pages->insert(put(nullptr, "page" + std::to_string(i), {}));
		pages->onTurned([this](Pages* view) {
			note("turned" + std::to_string(view->current()) + (view->changedByTouch() ? "touch" : "code"));
		});
		return pages;
	}
	static float top(const List* list, int row) {  // of a row, from the list's upper edge
		const Widget* item = list->item(row);
		return list->toWindow({0, list->size().height}).y - item->toWindow({0, item->size().height}).y;
	}
};

TEST_F(ScrollTest, ListTakesOverAfterTenPointsAlongItsDirection) {
	List* list = putList(5);
	probe.drag({150, 350}, {150, 358}, 2);
	EXPECT_EQ(takeHeard(), "row0:began row0:moved row0:moved row0:ended");
	stage.step(untilNextTouch);
	probe.drag({150, 350}, {180, 350}, 2);
	EXPECT_EQ(takeHeard(), "row0:began row0:moved row0:moved row0:ended");
	EXPECT_EQ(top(list, 0), 0);

	probe.touch(TouchEventType::began, {150, 150});
	EXPECT_TRUE(list->pressed());
	probe.touch(TouchEventType::moved, {150, 165});
	probe.touch(TouchEventType::moved, {150, 185});
	EXPECT_EQ(takeHeard(), "row2:began row2:cancelled");
	EXPECT_EQ(top(list, 0), -35);
	stage.step(30);  // the finger rests
	probe.touch(TouchEventType::ended, {150, 185});
	stage.step(10);
	EXPECT_FALSE(list->pressed());
	EXPECT_FALSE(list->coasting());
	EXPECT_EQ(top(list, 0), -35);
	EXPECT_EQ(heard, "");
}

TEST_F(ScrollTest, ASecondTouchStillScrolls) {
	List* list = putList(5);
	probe.tap({150, 150});
	probe.drag({150, 150}, {150, 185}, 2);
	EXPECT_EQ(heard, "row2:began row2:ended");
	EXPECT_LT(top(list, 0), -10);
}

TEST_F(ScrollTest, FlickedListCoastsToItsEnd) {
	List* list = putList(5);
	probe.drag({150, 120}, {150, 220}, 4);
	EXPECT_TRUE(list->coasting());
	stage.step(120);
	EXPECT_FALSE(list->coasting());
	EXPECT_EQ(list->percent().y, 100);
}

TEST_F(ScrollTest, FirstDirectionDecidesBetweenListAndPages) {
	Pages* pages = putPages(2);
	List* list = List::create({400, 600});
	for (int i = 0; i < 9; ++i) list->insert(put(nullptr, "row", {0, 0, 400, 100}));
	pages->insert(list, 0);
	stage.step();

	probe.touch(TouchEventType::began, {300, 300});
	probe.touch(TouchEventType::moved, {302, 340});
	EXPECT_TRUE(pages->getCurrentVertical());
	probe.touch(TouchEventType::moved, {100, 340});
	probe.touch(TouchEventType::ended, {100, 340});
	stage.step(120);
	EXPECT_EQ(pages->current(), 0);
	EXPECT_GT(list->percent().y, 0);

	const float before = list->percent().y;
	probe.drag({300, 300}, {100, 340}, 4);
	stage.step(30);
	EXPECT_EQ(pages->current(), 1);
	EXPECT_EQ(list->percent().y, before);
}

TEST_F(ScrollTest, GuideHoldsScrollingViewsStill) {
	List* list = putList(5);
	guide.runs = true;
	guide.allowed = "row2";
	probe.drag({150, 150}, {150, 190}, 4);
	EXPECT_EQ(heard, "row2:began row2:ended");
	EXPECT_EQ(top(list, 0), 0);
}

TEST_F(ScrollTest, ListHearsOfATouchBeforeTheTouchedChild) {
	List* list = putList(3);
	list->onEvent([this](List* view, List::Ev event) {
		note((event == List::selectStart ? "start" : "end") + std::to_string(view->selected()));
	});
	EXPECT_EQ(list->selected(), -1);
	EXPECT_EQ(list->selectedItem(), nullptr);
	put(list->item(1), "child", {0, 0, 50, 50});
	probe.tap({110, 210});
	EXPECT_EQ(takeHeard(), "start1 child:began end1 child:ended");

	list->item(2)->touchEnabled = false;
	probe.tap({150, 150});
	EXPECT_EQ(takeHeard(), "start2 list:began end2 list:ended");

	probe.drag({180, 250}, {50, 250}, 1);  // lifted outside
	EXPECT_EQ(takeHeard(), "start1 row1:began row1:moved row1:cancelled");

	list->clear();
	stage.step();
	EXPECT_EQ(list->selected(), 1);
	EXPECT_EQ(list->selectedItem(), nullptr);
	probe.tap({150, 250});
	EXPECT_EQ(heard, "list:began list:ended");
}

TEST_F(ScrollTest, EachFingerSelectsTheRowItTouches) {
	List* list = putList(3);
	list->onEvent([this](List* view, List::Ev event) {
		note((event == List::selectStart ? "start" : "end") + std::to_string(view->selected()));
	});
	TouchRouter& touches = stage.touches();
	touches.touch(TouchEventType::began, {150, 350}, 1);
	touches.touch(TouchEventType::began, {150, 250}, 2);
	touches.touch(TouchEventType::ended, {150, 350}, 1);
	touches.touch(TouchEventType::ended, {150, 250}, 2);
	EXPECT_EQ(heard, "start0 row0:began start1 row1:began end0 row0:ended end1 row1:ended");
}

TEST_F(ScrollTest, ListEventMayRemoveTheTouchedRow) {
	List* list = putList(3);
	list->onEvent([](List* view, List::Ev event) {
		if (event == List::selectEnd) view->erase(view->selected());
	});
	probe.tap({150, 350});
	EXPECT_EQ(heard, "row0:began");
	EXPECT_EQ(list->count(), 2);
}

TEST_F(ScrollTest, RowsAreLaidOutOnceAfterAChange) {
	List* list = putList(0);
	list->spacing = 10;
	Widget* rows[4];
	for (int i = 0; i < 4; ++i) {
		rows[i] = put(nullptr, std::to_string(i), {0, 0, 200, 100});
		rows[i]->anchor = {0.5f, 0.5f};
	}
	for (int i : {1, 3}) list->insert(rows[i]);
	list->insert(rows[0], 0);
	list->insert(rows[2], 2);
	rows[1]->visible = false;

	float seen = -1;
	scene->after(0.001f, [&] { seen = top(list, 3); });
	stage.step();
	EXPECT_EQ(seen, 330) << "a timer of the next pass finds the rows in their places";
	EXPECT_EQ(list->innerSize().height, 430);

	rows[2]->pos.x += 1000;
	stage.step(5);
	EXPECT_EQ(rows[2]->pos.x, 1100) << "no new layout without a change";
	rows[2]->run(act::moveBy(1, {-1000, 0}));
	stage.step(30);
	list->insert(put(nullptr, "late", {0, 0, 200, 100}));
	stage.step(31);
	EXPECT_NEAR(rows[2]->pos.x, 100, 0.1) << "a change does not disturb a row that slides in";

	rows[0]->setSize({200, 50});
	list->refresh();
	EXPECT_EQ(top(list, 1), 60);
	list->setSize({200, 150});
	EXPECT_EQ(top(list, 1), 60) << "the upper edge stays";
	rows[1]->removeFromParent();
	EXPECT_EQ(list->count(), 4);
	EXPECT_EQ(list->indexOf(rows[2]), 1);
	EXPECT_EQ(list->item(4), nullptr);
	stage.step(2);
	EXPECT_EQ(top(list, 1), 60) << "a row that left by itself leaves no gap";
}

TEST_F(ScrollTest, ChildrenOfARowFollowAChangedWidthAndMoveFreelyElse) {
	Layout* box = put(root, "box", {0, 0, 400, 50});
	box->row(true);
	TextBox* name = TextBox::create("", 20, {80, 20});
	box->add(name);
	Widget* icon = put(box, "icon", {0, 0, 40, 40});
	stage.step();
	EXPECT_EQ(icon->pos, Vec2(80, 0));
	icon->run(act::moveBy(0.1f, {0, 30}));
	stage.step(10);
	EXPECT_EQ(icon->pos, Vec2(80, 30));
	name->setSize({100, 20});
	stage.step(2);
	EXPECT_EQ(icon->pos, Vec2(100, 0));
}

TEST_F(ScrollTest, HorizontalListRunsFromLeftToRight) {
	List* list = putList(4);
	list->horizontal = true;
	list->refresh();
	EXPECT_EQ(list->item(1)->toWindow({0, 0}).x, 300);
	probe.drag({250, 250}, {150, 250}, 4);
	EXPECT_LT(list->inner()->pos.x, 0);
}

TEST_F(ScrollTest, PercentagesAreHeldToTheContent) {
	Scroll* scroll = put<Scroll>(root, "scroll", {0, 0, 200, 300});
	scroll->scrollsX = true;
	scroll->innerSize({600, 700});
	EXPECT_EQ(scroll->percent(), Vec2(0, 0)) << "the upper left corner comes first";
	struct Case {
		Vec2 percent, place;
	};
	const Case cases[] = {
	    {{0, 0}, {0, -400}},   {{100, 100}, {-400, 0}}, {{25, 75}, {-100, -100}},
	    {{-20, 1000}, {0, 0}}, {{NAN, NAN}, {0, -400}}, {{INFINITY, -INFINITY}, {-400, -400}},
	};
	for (const float seconds : {0.f, 0.1f})
		for (const Case& test : cases) {
			scroll->scrollTo(test.percent, seconds);
			EXPECT_EQ(scroll->coasting(), seconds > 0);
			stage.step(seconds > 0 ? 8 : 0);
			EXPECT_EQ(scroll->inner()->pos, test.place);
			EXPECT_FALSE(scroll->coasting());
		}
}

TEST_F(ScrollTest, ZoomIsHeldToItsLimits) {
	Scroll* scroll = put<Scroll>(root, "scroll", {0, 0, 200, 300});
	scroll->innerSize({400, 600});
	scroll->zoom(2, {100, 150});
	EXPECT_EQ(scroll->inner()->scaleX, 1);
	scroll->maxZoom = 1.5f;
	const Vec2 before = scroll->inner()->toNode({100, 150});
	scroll->zoom(2, {100, 150});
	EXPECT_EQ(scroll->inner()->scaleX, 1.5f);
	EXPECT_EQ(scroll->inner()->toNode({100, 150}), before);
}

TEST_F(ScrollTest, ScrollingToTheEndCountsRowsJustAdded) {
	List* list = putList(5);
	list->insert(put(nullptr, "new", {0, 0, 200, 100}));
	list->scrollTo({0, 100}, 0.1f);
	stage.step(3);
	list->insert(put(nullptr, "newer", {0, 0, 200, 100}));
	stage.step(6);
	EXPECT_EQ(top(list, 6), 200);
}

TEST_F(ScrollTest, TurnedComesAfterTheTurnAndNeverForJumps) {
	Pages* pages = putPages(4);
	pages->scrollTo(2);
	EXPECT_EQ(pages->current(), 2);
	stage.step(11);
	EXPECT_EQ(takeHeard(), "");
	stage.step(3);
	EXPECT_EQ(takeHeard(), "turned2code");
	EXPECT_EQ(pages->page(2)->pos.x, 0);

	pages->scrollTo(2);
	pages->scrollTo(9);
	pages->scrollTo(-1);
	pages->jumpTo(3);
	pages->jumpTo(9);
	EXPECT_EQ(pages->current(), 3);
	pages->scrollTo(0);
	pages->jumpTo(1);  // ends the turn
	stage.step(30);
	EXPECT_EQ(takeHeard(), "");

	pages->eraseLast();
	pages->insert(put(nullptr, "page", {}), 0);
	pages->clear();
	EXPECT_EQ(pages->page(0), nullptr);
	pages->insert(put(nullptr, "page", {}));
	stage.step(30);
	EXPECT_EQ(pages->current(), 0);
	EXPECT_EQ(takeHeard(), "");
}

TEST_F(ScrollTest, SwipesTurnPages) {
	struct Case {
		const char* what;
		float way;
		int from, to;
	};
	const Case cases[] = {
	    {"next", -100, 0, 1},        {"too short", -60, 1, 1},   {"previous", 100, 1, 0},
	    {"at the start", 100, 0, 0}, {"at the end", -100, 2, 2},
	};
	Pages* pages = putPages(3);
	for (const Case& test : cases) {
		SCOPED_TRACE(test.what);
		pages->jumpTo(test.from);
		probe.drag({200, 300}, {200 + test.way, 300}, 5);
		stage.step(20);
		EXPECT_EQ(pages->current(), test.to);
		EXPECT_EQ(pages->page(test.to)->pos.x, 0);
		const bool turned = heard.find("turned" + std::to_string(test.to) + "touch") != std::string::npos;
		EXPECT_EQ(turned, test.from != test.to);
		takeHeard();
	}
	pages->touchEnabled = false;
	probe.drag({200, 300}, {50, 300}, 5);
	stage.step(20);
	EXPECT_EQ(pages->current(), 2);
}

TEST_F(ScrollTest, TurnedHandlerMayRebuildThePages) {
	Pages* pages = putPages(3);
	pages->onTurned([this](Pages* view) {
		note("turned");
		const Ptr<Widget> first = view->page(0);
		view->erase(0);
		view->insert(first);
		view->jumpTo(1);
	});
	pages->jumpTo(1);
	pages->scrollTo(2);
	stage.step(30);
	EXPECT_EQ(heard, "turned");
	EXPECT_EQ(pages->current(), 1);
	EXPECT_EQ(pages->page(2)->name, "page0");
	EXPECT_EQ(pages->page(1)->pos.x, 0);
}

TEST_F(ScrollTest, APageThatLeftByItselfLeavesNoGap) {
	Pages* pages = putPages(2);
	const Ptr<List> list = List::create({});
	pages->insert(list, 0);
	pages->scrollTo(2);  // the lists are held still
	list->removeFromParent();
	stage.step(20);
	EXPECT_EQ(pages->current(), 1);
	EXPECT_EQ(pages->page(1)->pos.x, 0);
	root->add(list);
	EXPECT_EQ(list->pull({{0, 0}, {0, 0}, {0, 50}}), 50) << "elsewhere it scrolls";
}

TEST_F(ScrollTest, ListsOnPagesRestWhileTheViewTurns) {
	Pages* pages = putPages(0);
	List* list = List::create({400, 600});
	pages->insert(list);
	pages->insert(List::create({}));
	for (int i = 0; i < 30; ++i) list->insert(put(nullptr, "row", {0, 0, 400, 100}));
	stage.step();
	const auto moves = [&] {
		const float before = list->percent().y;
		stage.step();
		return list->percent().y != before;
	};

	probe.drag({200, 200}, {200, 300}, 4);
	EXPECT_TRUE(pages->getCurrentVertical());
	EXPECT_TRUE(moves());
	pages->scrollTo(1);
	EXPECT_FALSE(moves()) << "a flicked list";
	stage.step(20);

	pages->jumpTo(0);
	probe.touch(TouchEventType::began, {200, 200});
	probe.touch(TouchEventType::moved, {200, 250});
	pages->scrollTo(1);
	const float before = list->percent().y;
	probe.touch(TouchEventType::moved, {200, 300});
	EXPECT_EQ(list->percent().y, before) << "a list under the finger";
	probe.touch(TouchEventType::ended, {200, 300});
	stage.step(20);

	pages->jumpTo(0);
	probe.drag({200, 200}, {170, 200}, 4);  // springs back
	stage.step(20);
	probe.drag({200, 200}, {200, 300}, 4);
	EXPECT_TRUE(moves()) << "afterwards";
}
