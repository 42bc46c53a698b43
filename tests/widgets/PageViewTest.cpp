/*
 * Drives a view of three pages with touches and frames and compares what it shows with what its
 * listener hears. A drag or scrollToPage() starts a movement over several steps, and the listener
 * is called when it ends; jumpToPage() moves at once and tells nobody. The index changes at the
 * start of a movement, not at its end. So the tests step the stage before they look at places or
 * at takeHeard().
 */
#include "WidgetsTest.h"
#include "app/widgets/DLPageView.h"

class PageViewTest : public WidgetsTest {
protected:
	// At (100, 100), 400 x 300: a fifth are 80 points.
	PageViewTest() : view(put<DLPageView>(root, "view", {100, 100, 400, 300})) {
		for (int i = 0; i < 3; ++i) view->addPage(page(std::to_string(i)));
		// Takes away the touch handler, so that only turns are noted.
		view->onTouch({});
		view->addEventListener(
		    [this](Object*, DLPageView::EventType) { note("turned" + std::to_string(view->getCurPageIndex())); });
		stage.step();
	}
	static Layout* page(const std::string& name) {
		Layout* page = Layout::create();
		page->name = name;
		return page;
	}
	std::string order() const {
		std::string names;
		for (const Ptr<Layout>& page : view->getPages()) names += page->name;
		return names;
	}

	DLPageView* view;
};

TEST_F(PageViewTest, AFifthOfTheWidthTurns) {
	const struct {
		const char* what;
		int from;
		float way, shift;
		int to;
	} cases[] = {
	    {"a fifth to the left", 0, -80, -80, 1},  {"a little less", 0, -79, -79, 0},
	    {"a fifth to the right", 2, 80, 80, 1},   {"a little less", 2, 79, 79, 2},
	    {"left at the last page", 2, -80, 0, 2},  {"right at the first page", 0, 200, 0, 0},
	    {"one page at a time", 0, -480, -480, 1},
	};
	for (const auto& test : cases) {
		SCOPED_TRACE(test.what);
		view->jumpToPage(test.from);
		// Near the edge that gives the drag room inside the view, which spans 100 to 500.
		const float start = test.way < 0 ? 490 : 110;
		probe.touch(TouchEventType::began, {start, 200});
		probe.touch(TouchEventType::moved, {start + test.way / 2, 250});
		probe.touch(TouchEventType::moved, {start + test.way, 250});
		EXPECT_EQ(view->getPage(test.from)->pos.x, test.shift);
		probe.touch(TouchEventType::ended, {start + test.way, 250});
		EXPECT_EQ(view->getCurPageIndex(), test.to);
		stage.step(13);
		EXPECT_EQ(view->getPage(test.to)->pos.x, 0);
		EXPECT_EQ(takeHeard(), "turned" + std::to_string(test.to));
	}
}

TEST_F(PageViewTest, ScrollTakesAFifthOfASecondHoweverFar) {
	for (const int to : {1, 0, 2}) {
		view->scrollToPage(to);
		EXPECT_EQ(view->getCurPageIndex(), to);
		stage.step(11);
		EXPECT_EQ(takeHeard(), "");
		EXPECT_NE(view->getPage(to)->pos.x, 0);
		stage.step(2);
		EXPECT_EQ(takeHeard(), "turned" + std::to_string(to));
	}
	// Neither page exists, so nothing happens; the scroll to 0 is cut short by the jump.
	view->scrollToPage(3);
	view->scrollToPage(-1);
	view->scrollToPage(0);
	stage.step(5);
	view->jumpToPage(1);
	stage.step(30);
	EXPECT_EQ(view->getCurPageIndex(), 1);
	EXPECT_EQ(view->getPage(1)->pos.x, 0);
	EXPECT_EQ(takeHeard(), "") << "a jump ends the scroll";
}

TEST_F(PageViewTest, TouchesStayWhereTheyBegin) {
	put(view->getPage(0), "button", {50, 50, 100, 100});
	// 100 points to the left would turn the page, but a drag that begins on the button stays with
	// it.
	probe.drag({200, 200}, {480, 200});
	probe.drag({200, 200}, {100, 200});
	stage.step(20);
	EXPECT_EQ(takeHeard().find("turned"), std::string::npos);
	EXPECT_EQ(view->getPage(0)->pos.x, 0);

	view->scrollToPage(1);
	stage.step(3);
	probe.tap({450, 150});
	stage.step(20);
	EXPECT_EQ(takeHeard(), "turned1") << "a tap leaves a scroll alone";
}

// As a carousel does: the page in the middle is the shown one again after each turn.
TEST_F(PageViewTest, ListenerMayExchangePages) {
	view->addEventListener([this](Object*, DLPageView::EventType) {
		// 012 becomes 12, then 123, and page 1 is the one just turned to, so the jump can't be
		// seen.
		if (view->getCurPageIndex() != 2) return;
		view->removePage(view->getPage(0));
		view->addPage(page("3"));
		view->jumpToPage(1);
	});
	view->jumpToPage(1);
	view->scrollToPage(2);
	stage.step(20);
	EXPECT_EQ(order(), "123");
	EXPECT_EQ(view->getCurPageIndex(), 1);
	EXPECT_EQ(view->getPage(1)->pos.x, 0);
	EXPECT_EQ(view->getPage(2)->pos.x, 400);
}

TEST_F(PageViewTest, PagesKeepTheirOrderAndTheViewsSize) {
	// a goes to 1, and b, beyond the end, goes last. -1, a page that is already there and nullptr
	// change nothing.
	view->insertPage(page("a"), 1);
	view->insertPage(page("b"), 99);
	view->insertPage(page("c"), -1);
	view->insertPage(view->getPage(0), 2);
	view->insertPage(nullptr, 0);
	EXPECT_EQ(order(), "0a12b");
	view->setSize({200, 100});
	stage.step();
	EXPECT_EQ(view->getPage(4)->size(), Size(200, 100));
	EXPECT_EQ(view->getPage(4)->pos.x, 800);

	// Starts at the last page, so that each removal has to lower the index until no page is left.
	// A drag over the empty view must leave the index fit for a new first page.
	view->jumpToPage(4);
	while (Layout* last = view->getPage(view->getCurPageIndex())) view->removePage(last);
	probe.drag({150, 150}, {250, 150});
	view->addPage(page("new"));
	EXPECT_EQ(view->getCurPageIndex(), 0);
	EXPECT_EQ(view->getPage(0)->pos.x, 0);
}
