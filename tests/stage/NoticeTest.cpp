/*
 * Checks named notices, which go from post() straight to the handlers registered under that name.
 * Handlers run in order of registration and have finished when post() returns. The tests then
 * register, forget, post again and close from inside a handler, where the list changes while it is
 * being worked through.
 */
#include "StageTest.h"

namespace {

struct Answer : Object {
	bool given = false;
};

struct NoticeTest : StageTest {
	~NoticeTest() override {
		// The handlers hold a pointer to this fixture, so they must be gone before it is.
		for (Object* target : {&a, &b, &c}) notice::forget(target);
	}
	auto says(std::string text) {
		return [this, text](Object*) { heard += text; };
	}
	Object a, b, c;
	std::string heard;
};

struct ClosingScreen : Node {
	std::string title;
	void onEnter() override {
		Node::onEnter();
		notice::observe(this, "close", &ClosingScreen::close);
	}
	void close(Object*) {
		removeFromParent();
		title = "a screen may still use itself after it closed";
	}
};

}  // namespace

TEST_F(NoticeTest, HandlersRunInOrderBeforePostReturns) {
	notice::observe(&a, "ask", [](Object* payload) { static_cast<Answer*>(payload)->given = true; });
	notice::observe(&b, "ask", says("b"));
	// The same target and name once more: the first handler stays and this one is never heard.
	notice::observe(&b, "ask", says("a second time"));
	notice::observe(&b, "other", says("o"));
	Answer answer;
	notice::post("ask", &answer);
	notice::post("other");
	notice::post("nobody observes this");
	EXPECT_TRUE(answer.given);
	EXPECT_EQ(heard, "bo");
}

TEST_F(NoticeTest, ObserversComeAndGoDuringAPost) {
	notice::observe(&a, "x", [this](Object*) {
		heard += "a";
		notice::forget(&b);
		notice::observe(&c, "x", says("c"));
		// Lets only the first call post again; otherwise the handler would call itself without
		// end.
		if (heard.size() == 1) notice::post("x");
	});
	notice::observe(&b, "x", says("b"));
	notice::post("x");
	EXPECT_EQ(heard, "aac");  // the inner post already reaches c, the outer one doesn't
}

TEST_F(NoticeTest, AScreenMayCloseInItsOwnHandler) {
	scene->add(make<ClosingScreen>());
	stage.step();
	notice::post("close");
	// Comes in the same frame, after the screen has left, and must not reach it.
	notice::post("close");
	EXPECT_TRUE(scene->children().empty());
	stage.step();
	notice::post("close");  // nobody is there any more
}

TEST_F(NoticeTest, AfterTheEndEverythingIsHarmless) {
	notice::observe(&a, "x", [this](Object*) { notice::close(); });
	notice::observe(&b, "x", says("b"));
	notice::post("x");
	notice::observe(&b, "x", says("b"));
	notice::post("x");
	notice::forget(&b);
	EXPECT_EQ(heard, "");
	// The closed state does not belong to this fixture, so it is undone for the tests that follow.
	notice::open();
}
