/*
 * Checks how texts get into widgets: by tag from the string table, in a colour that can be read,
 * and cut to fit one line. The first test fills a small database of its own and starts the setting
 * and string managers on it. The last one measures with the font of the real content pack, so its
 * results depend on that font.
 */
#include <cmath>

#include "../ContentTest.h"
#include "app/utils/DLColorUtil.h"
#include "app/utils/uiText.h"
#include "content/MgrSetting.h"
#include "content/MgrString.h"

namespace {

using UiTextTest = ContentTest;

template <class T>
T* put(Node* parent, int tag, const char* text) {
	T* widget = make<T>();
	widget->tag = tag;
	if constexpr (std::is_same_v<T, Button>)
		widget->title(text);
	else
		widget->set(text);
	parent->add(widget, 0, tag);
	return widget;
}

TEST_F(UiTextTest, ALayoutTakesItsTextsFromTheTags) {
	open(
	    "CREATE TABLE language (id INTEGER, string_type TEXT, file_path, icon, dis);"
	    "INSERT INTO language VALUES (2, 'eng', NULL, NULL, NULL);"
	    "CREATE TABLE string (id INTEGER, eng TEXT); INSERT INTO string VALUES (7, 'Seven');");
	g->_mgrSetting->init();
	g->_mgrString->init();

	const Ptr<Layout> root = Layout::create();
	const TextBox* text = put<TextBox>(root, 7, "old");
	const TextBox* untagged = put<TextBox>(root, 0, "old");
	const Input* field = put<Input>(root, 0, "old");
	Button* button = put<Button>(root, 7, "old");
	const TextBox* inButton = put<TextBox>(button, 7, "old");
	const Button* plainButton = put<Button>(root, -1, "old");
	// Tag 7 is looked up as string 7, also inside a button, while 0 and -1 keep their texts. The
	// input field ends up empty, and a null root is passed over.
	uiGlobalReplace(root);
	uiGlobalReplace(nullptr);

	EXPECT_EQ(text->text(), "Seven");
	EXPECT_EQ(untagged->text(), "old");
	EXPECT_EQ(field->text(), "");
	EXPECT_EQ(button->title(), "Seven");
	EXPECT_EQ(inButton->text(), "Seven");
	EXPECT_EQ(plainButton->title(), "old");
	releaseWaiting();
}

// Relative luminance as WCAG uses it: each channel is made linear and then weighted, green most.
// White gives 1.
double luminance(RGBA colour) {
	const auto light = [](int part) { return std::pow((part / 255.0 + 0.055) / 1.055, 2.4); };
	return 0.2126 * light(colour.r) + 0.7152 * light(colour.g) + 0.0722 * light(colour.b);
}

TEST_F(UiTextTest, TextsInAnyColourCanBeRead) {
	constexpr RGBA panel{13, 35, 71};  // the brightest place of the game's panels
	const Ptr<TextBox> text = TextBox::create("1000", 20);
	for (const RGBA colour : {DLColorUtil::RED, DLColorUtil::ORANGE, DLColorUtil::PURPLE, DLColorUtil::BLUE,
	                          DLColorUtil::GREEN, DLColorUtil::WHITE}) {
		colourText(*text, colour);
		// A text without a ground of its own is measured against the panel. The larger value goes
		// on top, so dark on light counts like light on dark; 4.5 is the WCAG limit for normal
		// text.
		const double ink = luminance(text->colour), ground = luminance(text->ground.a ? text->ground : panel);
		EXPECT_GE((std::max(ink, ground) + 0.05) / (std::min(ink, ground) + 0.05), 4.5)
		    << int{colour.r} << ", " << int{colour.g} << ", " << int{colour.b};
	}
}

TEST_F(UiTextTest, ALongNameStaysOnItsLine) {
	files::open(CONTENT_PACK, "");  // for its font
	const Ptr<TextBox> name = TextBox::create("", 20, {100, 30});
	setInLine(*name, "Ada");
	EXPECT_EQ(name->text(), "Ada");
	setInLine(*name, "WWWWWWWWWW");
	EXPECT_EQ(name->text(), "WWWW...");
	// Each of these signs has three bytes in UTF-8, so the cut must fall between characters and
	// not between bytes.
	setInLine(*name, "一二三四五六七八九十");
	EXPECT_EQ(name->text(), "一二三四...");
	setInLine(*name, "\x80\x80");  // no text at all
	EXPECT_EQ(name->text(), "\x80\x80");
}

}  // namespace
