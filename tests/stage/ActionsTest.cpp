#include "StageTest.h"

using ActionsTest = StageTest;

TEST_F(ActionsTest, MovesAddUp) {
	Node* node = addNode();
	node->run(act::moveBy(1, {60, 0}));
	node->run(act::moveBy(0.5f, {0, 30}));
	EXPECT_EQ(node->pos, Vec2{});
	stage.step(30);
	EXPECT_NEAR(node->pos.x, 30, 0.01);
	EXPECT_NEAR(node->pos.y, 30, 0.01);
	stage.step(30);
	EXPECT_NEAR(node->pos.x, 60, 0.01);
	EXPECT_FALSE(node->moving());
}
