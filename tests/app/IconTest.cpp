/*
 * Checks the item icons that IconCreator builds from a picture, a quality, a badge number and a
 * count. icon() fills in the arguments that stay the same, and shown() turns the result into one
 * string, so that a table of cases can be compared with plain texts. The last test ends one game
 * and starts another, to see that no layout is carried over.
 */
#include "GameTest.h"
#include "app/widgets/IconCreator.h"

namespace {

class IconTest : public GameTest {
protected:
	static Ptr<Layout> icon(int quality, int addOn, int count, bool locked = false, bool shadow = false) {
		return IconCreator::create("Icon/icon_fighter.png", 0, quality, addOn, count, locked, 84, shadow);
	}
	// Hidden widgets are left out and each name brings a space with it, so a badge of 2 with a
	// count of -1 gives "Panel_Rarity Image_IconShadows " and no number.
	static std::string shown(const Layout& icon) {
		std::string names;
		for (const char* name : {"Panel_Rarity", "Image_IconShadows", "Image_Lock"})
			if (icon.ui<Widget>(name).visible) names += std::string(name) + " ";
		return names + icon.ui<TextBox>("Label_Num").text();
	}
};

TEST_F(IconTest, ShowsWhatTheItemHas) {
	const struct {
		int addOn, count;
		bool locked, shadow;
		const char* shown;
	} cases[] = {
	    {0, -1, false, false, ""},
	    {0, 0, false, false, "Image_IconShadows 0"},
	    {0, -1, false, true, "Image_IconShadows "},
	    {2, -1, false, false, "Panel_Rarity Image_IconShadows "},
	    {-1, 12, true, false, "Image_IconShadows Image_Lock 12"},
	};
	for (const auto& test : cases)
		EXPECT_EQ(shown(*icon(0, test.addOn, test.count, test.locked, test.shadow)), test.shown);
	EXPECT_EQ(icon(0, 0, 0)->ui<Image>("Image_Icon").path(), "Icon/icon_fighter.png");
}

// Quality counts from 0 but the frames from 1, so 4 gives Panel_Icon_5. Values outside take the
// nearest frame: -1 the first, 7 the last.
TEST_F(IconTest, QualityAndBadgeAreHeldToWhatThereIs) {
	for (const auto& [quality, frame] :
	     {std::pair(-1, "Panel_Icon_1"), {0, "Panel_Icon_1"}, {4, "Panel_Icon_5"}, {7, "Panel_Icon_5"}})
		EXPECT_EQ(icon(quality, 0, 0)->name, frame);
	for (const auto& [addOn, badge] :
	     {std::pair(1, "Image_Properties1"), {3, "Image_Properties3"}, {9, "Image_Properties3"}}) {
		const auto made = icon(0, addOn, 0);
		ASSERT_EQ(made->ui<Layout>("Panel_Rarity").children().size(), 1u);
		EXPECT_EQ(made->ui<Layout>("Panel_Rarity").children()[0]->name, badge);
	}
	const Ptr<Layout> none = IconCreator::create("", 0, 0, 0, 0, false, 7, false);
	EXPECT_TRUE(none) << "an empty one where there is no icon of the size";
}

// The second run reads its own content, and caches that were emptied don't matter.
TEST_F(IconTest, TemplatesLiveAsLongAsTheGame) {
	EXPECT_EQ(shown(*icon(0, 0, 5)), "Image_IconShadows 5");
	purgeCaches();
	EXPECT_EQ(shown(*icon(0, 0, 6)), "Image_IconShadows 6");
	stage->finish();
	stage.reset();
	global.reset();
	global = std::make_unique<Global>();
	eng::Setup setup;
	setup.headless = true;
	setup.content = folder.path;  // where no layout lies
	setup.writable = folder.path;
	stage = std::make_unique<Stage>(setup);
	// Children here could only come from a layout kept from the first game.
	EXPECT_TRUE(icon(0, 0, 0)->children().empty());
}

}  // namespace
