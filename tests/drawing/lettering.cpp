#include "Drawn.h"

namespace {

struct Text : testing::Test {
	Text() {
		files::open(CONTENT_PACK, "");
		line = of("x").size().height;
	}
	static Lettering of(std::string text, float points = 20, Size box = {}) {
		Lettering letters;
		letters.text = std::move(text);
		letters.points = points;
		letters.box = box;
		return letters;
	}
	float line = 0;  // its height
};

}  // namespace

TEST_F(Text, sizeIsKnownAtOnce) {
	EXPECT_GT(line, 20);
	EXPECT_EQ(of("").size(), Size{});
	EXPECT_EQ(of("a\nb\r\nc").size().height, 3 * line);
	EXPECT_EQ(of("\na\n").size().height, 3 * line);
	EXPECT_EQ(of("中文").size().width, 40);
	EXPECT_GT(of("abc", 40).size().width, 1.8f * of("abc").size().width);
	EXPECT_EQ(of("abc", 20, {300, 200}).size(), (Size{300, 200}));
	Lettering changing = of("1");
	const float narrow = changing.size().width;
	changing.text = "1000";
	EXPECT_GT(changing.size().width, 3 * narrow);
}

TEST_F(Text, wrapsBetweenWordsAndChineseLetters) {
	const struct {
		const char* text;
		int lines;
	} cases[] = {
	    {"中文中文中", 1},  // 100 wide: five fit
	    {"中文中文中文", 2},
	    {"中文中文中。", 2},  // the full stop takes its letter along
	    {"word word word word word", 3},
	    {"中文中文中\r\n文", 2},      // no line of its own between the two breaks
	    {"WWWWWWWWWWWWWWWWWWWW", 4},  // no place to break: broken anyway
	};
	for (const auto& each : cases) EXPECT_EQ(of(each.text, 20, {100, 0}).size().height, each.lines * line) << each.text;
}

TEST_F(Text, leavesNoChineseLetterAloneAtItsEnd) {
	EXPECT_EQ(of("中文中文中文中文中文。", 20, {200, 0}).lines().width, 140);  // 7 letters, then 4
	EXPECT_EQ(of("中文中文中。中文中文中。", 20, {200, 0}).lines().width, 120);
	EXPECT_EQ(of("中文中文中文中文中文中文。", 20, {200, 0}).lines().width, 200);  // 10, then 2
}

TEST_F(Text, takesAnyBytes) {
	const std::string cut = std::string("中文").substr(0, 4);  // ends inside a letter, as while a text is being typed
	EXPECT_EQ(of(cut).text, cut);
	EXPECT_EQ(of(cut).size().width, 20);
	EXPECT_EQ(of("\xff\xc0\x80\xed\xa0\x80\xf5z").size(), of("z").size());
	EXPECT_GT(of(std::string(200000, 'x'), 20, {100, 0}).size().height, 1000 * line);
	EXPECT_GT(of("a😀b").size().width, of("ab").size().width);
}

TEST_F(Text, centredLinesLeaveNoWordAlone) {
	Lettering text = of("word word word word", 20, {of("word word word").size().width, 0});
	const float longest = text.lines().width;
	text.align = Lettering::middle;  // two words in each line, not three and one
	EXPECT_LT(text.lines().width, 0.75f * longest);
	EXPECT_EQ(text.lines().height, 2 * line);
	text.text = "WWWWWWWW a";  // no word is cut for it
	text.box.width = of("WWWWWWWW").size().width;
	EXPECT_EQ(text.lines().width, text.box.width);
	EXPECT_EQ(text.lines().height, 2 * line);
}
