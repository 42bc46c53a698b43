/*
 * Copies widgets with clone() and compares each copy with its source: first a small tree, then the
 * containers, then single widgets. A copy keeps looks, names, tags and content, but has no parent,
 * no user data and no handlers. So a test adds it to root where it has to be laid out or touched.
 * The last test copies nothing and checks the range of the loading bar.
 */
#include "WidgetsTest.h"

using CloneTest = WidgetsTest;

TEST_F(CloneTest, DeepCopyWithoutParentHandlersAndUserData) {
	Layout* panel = put(root, "panel", {10, 20, 300, 200});
	panel->tag = 7;
	panel->z = 3;
	panel->opacity = 100;
	panel->clipping = true;
	panel->userData = 5;
	Button* button = put<Button>(panel, "button", {10, 10, 100, 50});
	button->tag = -4;
	button->title("Go");
	button->look(Button::dimmed);
	button->visible = false;
	TextBox* text = TextBox::create("Hello", 30);
	text->name = "text";
	text->colour = colour::red;
	button->add(text);

	const Ptr<Layout> twin = panel->clone<Layout>();
	EXPECT_EQ(twin->parent(), nullptr);
	EXPECT_EQ(twin->userData, 0);
	EXPECT_EQ(twin->size(), panel->size());
	EXPECT_EQ(twin->name, "panel");
	EXPECT_EQ(twin->tag, 7);
	EXPECT_EQ(twin->z, 3);
	EXPECT_EQ(twin->opacity, 100);
	EXPECT_EQ(twin->pos, panel->pos);
	EXPECT_TRUE(twin->clipping);
	const auto& copy = twin->ui<Button>("button");
	EXPECT_EQ(copy.title(), "Go");
	EXPECT_EQ(copy.look(), Button::dimmed);
	EXPECT_EQ(copy.tag, -4);
	EXPECT_FALSE(copy.visible);
	EXPECT_EQ(twin->ui<TextBox>("button>text").text(), "Hello");
	EXPECT_EQ(twin->ui<TextBox>("button>text").colour, colour::red);

	// With the source gone a tap can only reach the copy. (15, 215) lies inside the panel, which
	// spans (10, 20) to (310, 220), but outside the button.
	root->removeAll();
	root->add(twin);
	probe.tap({15, 215});
	EXPECT_EQ(heard, "");
}

TEST_F(CloneTest, ListsScrollViewsAndPagesBringTheirContent) {
	List* list = put<List>(root, "list", {0, 0, 200, 300});
	for (const char* name : {"b", "c"}) list->insert(put(nullptr, name, {0, 0, 200, 200}));
	// At 0 it goes in front, so the order is a, b, c.
	list->insert(put(nullptr, "a", {0, 0, 200, 200}), 0);
	List* listCopy = list->clone<List>();
	root->add(listCopy);
	// Lets the copy lay out its items before their places are compared.
	stage.step();
	ASSERT_EQ(listCopy->count(), 3);
	EXPECT_EQ(listCopy->item(0)->name, "a");
	EXPECT_EQ(listCopy->item(2)->pos, list->item(2)->pos);

	Scroll* scroll = put<Scroll>(root, "scroll", {0, 0, 200, 300});
	scroll->innerSize({200, 900});
	put(scroll->inner(), "inside", {0, 0, 10, 10});
	scroll->scrollTo({0, 50});
	const auto* scrollCopy = scroll->clone<Scroll>();
	EXPECT_NE(scrollCopy->find("inside"), nullptr);
	EXPECT_EQ(scrollCopy->percent(), Vec2(0, 50));

	Pages* pages = put<Pages>(root, "pages", {0, 0, 200, 300});
	// Copies go in, since the list and the scroll view still have root as their parent.
	pages->insert(list->clone());
	pages->insert(scroll->clone());
	const auto* pagesCopy = pages->clone<Pages>();
	ASSERT_EQ(pagesCopy->count(), 2);
	EXPECT_EQ(dynamic_cast<List*>(pagesCopy->page(0))->count(), 3);
}

TEST_F(CloneTest, SmallWidgetsKeepWhatTheyShow) {
	LoadingBar* bar = make<LoadingBar>();
	bar->setPercent(33.5f);
	EXPECT_EQ(bar->clone<LoadingBar>()->percent(), 33.5f);
	Input* input = make<Input>();
	input->placeholder = "name";
	input->set("Ada");
	input->maxChars = 5;
	const auto* inputCopy = input->clone<Input>();
	EXPECT_EQ(inputCopy->placeholder, "name");
	EXPECT_EQ(inputCopy->text(), "Ada");
	EXPECT_EQ(inputCopy->maxChars, 5);
	TickBox* tick = make<TickBox>();
	tick->selected = true;
	EXPECT_TRUE(tick->clone<TickBox>()->selected);
	Image* image = Image::create("no such picture.png");
	image->setSize({30, 40});
	image->load("");
	EXPECT_EQ(image->clone<Image>()->size(), Size(30, 40));
}

TEST_F(CloneTest, LoadingBarHoldsItsPercentage) {
	LoadingBar* bar = make<LoadingBar>();
	// NAN compares false with every number, so a clamp by comparisons alone could let it through;
	// it has to become 0.
	for (const auto& [given, kept] : {std::pair(-5.f, 0.f), {12.25f, 12.25f}, {101.f, 100.f}, {NAN, 0.f}}) {
		bar->setPercent(given);
		EXPECT_EQ(bar->percent(), kept);
	}
}
