/*
 * Checks that the content pack has the pictures which the code asks for by name. One table lists
 * single pictures by folder, the other sheets with some of their frames; both keep the names as
 * text, split at white space by a string stream. The fixture opens the pack before each test and
 * purges the pictures after it, so that no test finds what another has loaded.
 */
#include <gtest/gtest.h>

#include <sstream>

#include "engine/stage/Art.h"
#include "engine/system/Files.h"

using namespace eng;

namespace {

// What the game's code opens by a fixed name, without ".png".
const std::pair<std::string, const char*> named[] = {
    {"Animation/", R"(
		canxuehuangjing combo combo0 combo1 combo2 combo3 combo4 combo5 combo6 combo7 combo8 combo9 jiansuhuanjing)"},
    {"Icon/", R"(
		Icon_A04Fighters Icon_VipPrivilege8 icon_100 icon_101 icon_107 icon_111 icon_112 icon_113 icon_116 icon_151
		icon_200 icon_201 icon_202 icon_401 icon_402 icon_403 icon_404 icon_405 icon_406 icon_407 icon_901 icon_902
		icon_2003 icon_2100 icon_7000 icon_7001 icon_7002 icon_9101 icon_9102 icon_9105 icon_9106 icon_9107 icon_9317
		icon_9323 icon_50000 icon_510021 icon_510022 icon_510023)"},
    {"UI/", R"(
		Game_success God_Bg_Blue_01 God_Bg_Yellow_01 God_Box_Green God_Box_Yellow.png God_Box_Zise.png Icon_Ash
		Icon_Fight_Power Icon_Fight_Power1 MainUI_Bg MainUI_HelpButton MainUI_HelpButton1 Pic_Pilot_heidi3
		Shared_01Close Shared_01Close1 Shared_01Help Shared_01Help1 Shared_Button_2L UI_Backpack_ListBox
		UI_Backpack_ListBox2 UI_Backpack_Properties1 UI_Backpack_Properties2 UI_Backpack_Properties3 UI_Backpack_Star
		UI_Backpack_Star1 UI_Cabin_IconBox22 UI_CombatSettle_Bg UI_Endless_Patr12 UI_Fight_Ring_014 UI_Friends_ListBox
		UI_Friends_ListBox_Light UI_GeneralInfo_Bar115 UI_HandBook_Box UI_HandBook_Box1 UI_HandBook_Part1
		UI_HandBook_Part1_1 UI_Icon_Diamond_S UI_Icon_Energy_S UI_Icon_Gold_S UI_Icon_Gold_SS UI_Icon_Honor_S
		UI_Icon_Mobility UI_Lead_Box UI_Lead_Buttom UI_Lead_Buttom1 UI_Lead_Part1 UI_Login_Bg UI_Login_Logo
		UI_MainUI_Button_Enter UI_MainUI_Button_Help UI_MainUI_Button_Mining UI_MainUI_Button_Repair
		UI_MainUI_Hints_Icon1 UI_MainUI_Hints_Icon2 UI_MainUI_Hints_Icon3 UI_MainUI_Icon_Armory UI_MainUI_Icon_Armory1
		UI_MainUI_Icon_Hall UI_MainUI_Icon_Hall1 UI_MainUI_Icon_Star UI_MainUI_Icon_Star1 UI_Obtain_Boss UI_Obtain_God
		UI_PVE_ConTri_A UI_Pirate_Icon_001 UI_Pirate_Icon_002 UI_Pirate_Icon_003 UI_Pirate_Icon_Bg UI_Pirate_Icon_Blood
		UI_Pirvate_Line UI_PlanetBase_Planet1 UI_PlanetBase_Planet2 UI_PlanetBase_Planet3 UI_PlanetBase_Planet4
		UI_PlanetBase_Planet5 UI_RankingUp_Patr4 UI_RankingUp_Patr5 UI_Shared_Button_Agree1 UI_Shared_Button_PitchOn
		UI_Shared_Button_S UI_Shared_Button_S1 UI_Shared_PhotoFrame UI_Train_Pannel_01 UI_Union_Button_Get2
		UI_Union_ListBox UI_Union_ListBox3 UI_Union_ListBox4 UI_Union_ListBox5 UI_Vitality_3Badge1 UI_Vitality_Badge1
		UI_souhushen2 box_clarity box_clarity_a)"},
};

// The names in frames are parted by spaces. A list that goes on in a second literal needs the
// space at the end of the first, or two names would melt into one.
struct Sheet {
	const char *plist, *texture, *frames;
} const sheets[] = {
    {"Animation/fightControlBtns.plist", "Animation/fightControlBtns.png",
     "UI_button_kuaijie_icon1.png UI_button_kuaijie_icon2.png UI_button_kuaijie_icon3.png UI_button_kuaijie_icon4.png "
     "UI_button_kuaijie_icon5.png UI_button_kuaijie_icon6.png"},
    {"UI/UpgradeEffect.plist", "UI/UpgradeEffect.pvr.ccz",
     "Game_Wing.png Game_light2.png Game_shield_1.png Game_sword1.png"},
    {"UI/planeChange.plist", "UI/planeChange.pvr.ccz", "002.png 0022.png"},
    {"Animation/bulletPvr.plist", "Animation/bulletPvr.pvr.ccz", "Bullet_Plane.png Bullet_Enemy.png"},
};

struct ContentPicturesTest : testing::Test {
	ContentPicturesTest() { files::open(CONTENT_PACK, ""); }
	~ContentPicturesTest() override { pictures::purge(); }
};

}  // namespace

TEST_F(ContentPicturesTest, EveryPictureThatCodeNamesIsThere) {
	for (const auto& [folder, names] : named) {
		std::istringstream words(names);
		// Extraction skips the line breaks and tabs of the raw strings. "combo0" under
		// "Animation/" is looked for as "Animation/combo0.png"; a name listed with its ending gets
		// a second one, as in "UI/God_Box_Yellow.png.png". EXPECT lets the loop go on, so one run
		// tells of all that are missing.
		for (std::string name; words >> name;) EXPECT_TRUE(pictures::file(folder + name + ".png")) << folder << name;
	}
}

TEST_F(ContentPicturesTest, EverySheetHasItsFramesUntilItIsDropped) {
	for (const Sheet& sheet : sheets) {
		// Without the sheet each of its frames would fail as well, so the test ends here.
		ASSERT_TRUE(pictures::loadSheet(sheet.plist, sheet.texture));
		std::istringstream words(sheet.frames);
		for (std::string name; words >> name;) {
			// A frame is found by its bare name, with no word of its sheet. As each sheet is
			// dropped before the next is loaded, a name can't be answered by an earlier one.
			const Art frame = pictures::frame(name);
			// Must stop the test, since the next line looks into the frame.
			ASSERT_TRUE(frame) << name;
			EXPECT_GT(frame->size.width, 10) << name;
		}
		pictures::dropSheet(sheet.plist);
	}
	// This frame belongs to UI/planeChange.plist, which the loop has loaded and dropped.
	EXPECT_FALSE(pictures::frame("002.png"));
}
