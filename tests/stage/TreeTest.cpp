/*
 * Checks the tree of nodes: entering and leaving, lifetime, drawing order, searching and the
 * conversion of positions. Nodes that keep a diary write + on entering, - on leaving and ~ on
 * destruction, and the tests compare the whole text. A removed node leaves at once but is
 * destroyed only in a later step, so it can be added elsewhere until then.
 */
#include "StageTest.h"

namespace {

// Writes down when it enters, exits and goes.
struct Diarist : Node {
	bool init(std::string title, std::string* book) {
		name = std::move(title);
		diary = book;
		return true;
	}
	~Diarist() override { *diary += "~" + name; }
	void onEnter() override {
		// The children enter inside this call, so they stand in the diary before their parent.
		Node::onEnter();
		*diary += "+" + name;
		if (atEnter) atEnter();
	}
	void onExit() override {
		Node::onExit();
		*diary += "-" + name;
		if (atExit) atExit();
	}
	std::string* diary = nullptr;
	std::function<void()> atEnter, atExit;
};

struct TreeTest : StageTest {
	~TreeTest() override { stage.finish(); }  // while there is still a diary for those who go then
	Diarist* diarist(const char* name) { return make<Diarist>(name, &diary); }
	std::string diary;
};

}  // namespace

TEST_F(TreeTest, NodesEnterBeforeAddReturnsEachOnce) {
	Diarist* screen = diarist("s");
	screen->add(diarist("a"));
	screen->atEnter = [&] { screen->add(diarist("b")); };
	scene->add(screen);
	// "b" is added while "s" is already entering and is entered right there, not a second time
	// afterwards.
	EXPECT_EQ(diary, "+a+s+b");
	diary.clear();
	stage.step();
	screen->removeFromParent();
	stage.step();
	// Leaving goes from the children up, while destruction starts with the parent, which then lets
	// go of its children.
	EXPECT_EQ(diary, "-a-b-s~s~a~b");
}

TEST_F(TreeTest, ARemovedNodeCanBeAddedElsewhereInTheSameFrame) {
	Node *first = addNode(), *second = addNode();
	Diarist* icon = diarist("i");
	first->add(icon);
	stage.step();
	first->removeAll();
	// The plain pointer still holds good because no step has passed since the removal. The new
	// parent then keeps the node alive.
	second->add(icon);
	stage.step();
	EXPECT_EQ(diary, "+i-i+i");
	icon->removeFromParent();
	stage.step();
	EXPECT_EQ(diary, "+i-i+i-i~i");
}

TEST_F(TreeTest, WhatALeavingSceneOpensIsNotEntered) {
	Diarist* screen = diarist("s");
	// The scene is itself on its way out here, so the new node never enters and is only destroyed
	// with it.
	screen->atExit = [&] { scene->add(diarist("n")); };
	scene->add(screen);
	stage.step();
	stage.replace(make<SceneRoot>());
	stage.step();
	EXPECT_EQ(diary, "+s-s~s~n");
}

TEST_F(TreeTest, ANodeMayFindAnotherPlaceOnItsWayOut) {
	Node *first = addNode(), *second = addNode();
	for (Node* goal : {second, first}) {  // another parent, and the same one again
		Diarist* node = diarist("n");
		node->atExit = [=, moved = false]() mutable {
			// Only the first exit looks for a new place. Without the flag the second removal below
			// would bring the node back again.
			if (!std::exchange(moved, true)) goal->add(node);
		};
		first->add(node);
		node->removeFromParent();
		EXPECT_EQ(node->parent(), goal);
		EXPECT_TRUE(node->running());
		node->removeFromParent();
		EXPECT_FALSE(node->running());
	}
	// There is no ~ because no step has run since the removals.
	EXPECT_EQ(diary, "+n-n+n-n+n-n+n-n");
}

TEST_F(TreeTest, ChildrenAreDrawnByZThenInOrderOfAdding) {
	// The z decides first, so "a" leads and "d" ends. "b" and "c" share 0 and keep the order in
	// which they were added.
	for (const auto& [name, z] : {std::pair{"b", 0}, {"d", 5}, {"a", -1}, {"c", 0}}) {
		Node* child = make<Node>();
		child->name = name;
		scene->add(child, z);
	}
	const auto order = [&] {
		std::string names;
		for (const Node* child : scene->drawingOrder()) names += child->name;
		return names;
	};
	EXPECT_EQ(order(), "abcd");
	// Setting the field is enough; the next call of drawingOrder() takes it into account.
	scene->child("b")->z = 9;
	EXPECT_EQ(order(), "acdb");
}

TEST_F(TreeTest, LookUpsFindTheNearestFirst) {
	Node *near = addNode(), *panel = addNode(), *deep = addNode(near), *inPanel = addNode(addNode(panel));
	deep->name = inPanel->name = "Button";
	panel->name = "Panel ";
	near->tag = panel->tag = -7;
	// Both buttons fit, but this one lies two levels down and the other three.
	EXPECT_EQ(scene->find("Button"), deep);
	// The > leads from one name to a node anywhere below it, here a grandchild. Names must match
	// exactly, which is why the space after "Panel" matters.
	EXPECT_EQ(scene->find("Panel >Button"), inPanel);
	EXPECT_EQ(scene->find("Panel>Button"), nullptr);
	// child() looks only at direct children, unlike find().
	EXPECT_EQ(scene->child("Button"), nullptr);
	EXPECT_EQ(scene->child(-7), near);
	EXPECT_EQ(scene->find<Layer>("Button"), nullptr);

	// No Layer has this name, yet ui() gives back something to write to. Each miss is noted in the
	// probe, and the plain node of that name stays as it was.
	scene->ui<Layer>("Button").visible = false;
	scene->ui<Layer>("Button").name = "of no account";
	EXPECT_EQ(probe.missing.size(), 2u);
	EXPECT_LE(probe.log.size(), 1u);
	EXPECT_TRUE(deep->visible);
}

TEST_F(TreeTest, PositionsCountFromTheParentsOrigin) {
	// The anchor is a share of the size: with 100 by 50 and 0.5 the origin lies at 10 - 50 = -40
	// and 20 - 25 = -5. In the last case the offset (-100, -50) is doubled and half a turn makes
	// it (200, 100).
	const struct {
		Vec2 pos, anchor, scale;
		float rotation;
		Vec2 point, inParent;
	} cases[] = {
	    {{10, 20}, {0.5f, 0.5f}, {1, 1}, 0, {0, 0}, {-40, -5}},
	    {{10, 20}, {0, 0}, {2, -1}, 0, {10, 10}, {30, 10}},
	    {{10, 20}, {0, 0}, {1, 1}, 90, {10, 0}, {10, 10}},  // clockwise
	    {{0, 0}, {1, 1}, {2, 2}, 180, {0, 0}, {200, 100}},
	};
	Node* node = addNode();
	node->setSize({100, 50});
	for (const auto& c : cases) {
		node->pos = c.pos;
		node->anchor = c.anchor;
		node->scaleX = c.scale.x;
		node->scaleY = c.scale.y;
		node->rotation = c.rotation;
		const Vec2 window = node->toWindow(c.point);
		// The scene's origin is the middle of the 640 by 1136 window, hence 320 and 568.
		EXPECT_NEAR(window.x, 320 + c.inParent.x, 0.01);
		EXPECT_NEAR(window.y, 568 + c.inParent.y, 0.01);
		EXPECT_NEAR((node->toNode(window) - c.point).length(), 0, 0.01);
	}
}

TEST_F(TreeTest, LayersStandOnTheirOriginUnlessToldToHonourTheirAnchor) {
	Layer* screen = make<Layer>();
	scene->add(screen);
	EXPECT_EQ(screen->toWindow(Vec2{}), (Vec2{320, 568}));
	EXPECT_EQ(screen->bounds(), (Rect{-320, -568, 640, 1136}));
	ColourLayer* shade = ColourLayer::create({0, 0, 0, 160}, stage.design());
	// Moves the layer's own origin by half its size, from the middle of the window to the corner
	// at 0, 0. What bounds() reports is the same either way.
	shade->honourAnchor = true;
	screen->add(shade);
	EXPECT_EQ(shade->toWindow(Vec2{}), Vec2{});
	EXPECT_EQ(shade->bounds(), (Rect{-320, -568, 640, 1136}));
}
