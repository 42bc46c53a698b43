/*
 * Checks which screens a view stack asks to show and to close, and in what order. The stack posts
 * notices, the fixture writes them into one string, and the tests compare that string. Since
 * heard() also empties it, each check sees only what came after the last one.
 */
#include "GameTest.h"
#include "app/frame/DLViewStack.h"
#include "app/frame/LayerBase.h"

namespace {

constexpr TypeLayer A = TypeLayerPVPPlanetBase, B = TypeLayerPVPBossInfo, C = TypeLayerPVPBossList;

// Notes the posts as "+26" and "-26".
class ViewStackTest : public GameTest {
protected:
	ViewStackTest() {
		for (const auto& [name, sign] : {std::pair("start_show_ui", " +"), std::pair("finish_close_ui", " -")})
			notice::observe(&_ear, name, [this, sign = sign](Object* screen) {
				_heard += sign + std::to_string(static_cast<NOTIFICATION_UI*>(screen)->id);
			});
	}
	~ViewStackTest() override { notice::forget(&_ear); }
	std::string heard() { return std::exchange(_heard, {}); }

private:
	Object _ear;
	std::string _heard;
};

TEST_F(ViewStackTest, ExclusiveStackShowsTheViewBelowAgain) {
	const Ptr<DLViewStack> stack = DLViewStack::create(DLViewStackType::exclusive);
	// The second B is already on top and does nothing, but A may lie in the stack twice. The
	// fourth pop below finds it empty and posts nothing.
	for (const TypeLayer id : {A, B, B, A}) stack->pushView(id);
	EXPECT_EQ(heard(), " +22 -22 +26 -26 +22");
	EXPECT_EQ(stack->views(), (std::vector{A, B, A}));
	for (int i = 0; i < 4; ++i) stack->popView();
	EXPECT_EQ(heard(), " -22 +26 -26 +22 -22");
}

TEST_F(ViewStackTest, LayeredStackLeavesTheViewsBelowOpen) {
	const Ptr<DLViewStack> stack = DLViewStack::create(DLViewStackType::layered);
	for (const TypeLayer id : {A, B, C}) stack->pushView(id);
	stack->popView();
	EXPECT_EQ(heard(), " +22 +26 +27 -27");
	stack->reset();
	stack->popView();
	EXPECT_EQ(heard(), "");
}

TEST_F(ViewStackTest, CallbacksMayChangeTheStack) {
	const Ptr<DLViewStack> stack = DLViewStack::create(DLViewStackType::exclusive);
	stack->setOnPushViewCallback([&](TypeLayer id) {
		if (id == A) stack->pushView(B);
	});
	// The callback runs after B is closed but before A is shown again, so after the reset no "
	// +22" follows.
	stack->setOnPopViewCallback([&](TypeLayer) { stack->reset(); });
	stack->pushView(A);
	EXPECT_EQ(stack->views(), (std::vector{A, B}));
	stack->popView();
	EXPECT_EQ(heard(), " +22 -22 +26 -26");
}

}  // namespace
