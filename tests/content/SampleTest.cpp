// The packed sample content: what the game would stumble over later is found here.
#include "../ContentTest.h"
#include "app/BuildSettings.h"
#include "content/DB_TableList.h"
#include "content/readTable.h"

namespace {

// Puts the packed sample database in the place of the fixture's own, so that the tests check data
// rather than code. Most of them ask for the rows that break a rule and expect an empty answer;
// when one fails, the message shows the ids of the offending rows.
class SampleTest : public ContentTest {
protected:
	// The pack is opened into the same folder from which the database manager is then created,
	// with the password the content was built with.
	SampleTest() {
		files::open(CONTENT_PACK, folder.path);
		g->_dbMgr = createDbMgrSqlite(FILE_DB, folder.path.c_str(), CONTENT_PASSWORD);
	}
	// Collects the first column of the result, each id followed by a blank, as in "12 40 ".
	// readTable() skips rows whose first value is 0 or NULL, so a 0 in a column of references
	// means "none" and isn't reported as a missing row.
	static std::string list(const std::string& sql) {
		std::string ids;
		EXPECT_TRUE(readTable(sql, [&](int id, IdbEnumerator&) { ids += std::to_string(id) + " "; })) << sql;
		return ids;
	}
	// What a text is filled with, in its order: "ds" for "%d items of %s".
	static std::string valuesOf(const std::string& text) {
		std::string values;
		for (std::size_t at = 0; (at = text.find('%', at)) != std::string::npos;) {
			// Skips a width and the letter l, so that "%3d" and "%ld" both count as d.
			at = text.find_first_not_of("0123456789l", at + 1);
			// A percent sign at the very end has no letter after it, and at must not be used as an
			// index then.
			if (at == std::string::npos) break;
			if (text[at] == 'd' || text[at] == 's') values += text[at];
			// Steps over the second sign of "%%". Otherwise it would count as the start of a new
			// value, and "%%d" would wrongly give "d".
			if (text[at] == '%') ++at;
		}
		return values;
	}
};

TEST_F(SampleTest, RowsNameOnlyRowsThatExist) {
	// Each entry says that the values of some columns, parted by blanks, must be ids in the
	// target. The from and target parts are pasted into SQL, so either may be a SELECT in
	// parentheses; as a target it has to offer a column called id. Several entries run the other
	// way and find rows that nobody uses, such as a bullet_wave that no bullet_data names.
	// Division of ids is whole: 301001 / 100000 is 3, so that item needs a row in plane_weapon1st.
	// Item 601001 needs two in plane_wing, 6010011 and 6010012.
	const struct {
		const char *from, *columns, *target;
	} references[] = {
	    {"language", "icon", "icon"},
	    {"language", "dis", "string"},
	    {"look", "id_animation id_animation_fire", "animation"},
	    {"look", "id_effect_hit id_effect_explosion", "effect"},
	    {"look", "id_sound_open_fire id_sound_explosion id_sound_hit", "sound"},
	    {"map", "monster_sound boss_sound", "sound"},
	    {"effect", "id_animation", "animation"},
	    {"plane_weapon1st", "id_bullet_normal id_bullet_upgrade1 id_bullet_upgrade2 id_bullet_upgrade3 id_bullet_super",
	     "bullet_group"},
	    {"plane_weapon2nd", "id_bullet_normal id_bullet_upgrade1 id_bullet_upgrade2 id_bullet_upgrade3 id_bullet_super",
	     "bullet_group"},
	    {"plane_wing", "id_bullet_normal id_bullet_upgrade1 id_bullet_upgrade2 id_bullet_upgrade3 id_bullet_super",
	     "bullet_group"},
	    {"(SELECT id FROM item_type WHERE id / 100000 = 3)", "id", "plane_weapon1st"},
	    {"(SELECT id FROM item_type WHERE id / 100000 = 4)", "id", "plane_weapon2nd"},
	    {"(SELECT id FROM item_type WHERE id / 100000 = 5)", "id", "plane_armor"},
	    {"(SELECT 10 * id + 1 AS left, 10 * id + 2 AS right FROM item_type WHERE id / 100000 = 6)", "left right",
	     "plane_wing"},
	    {"item_type", "name dis type_dis rare_dis", "string"},
	    {"item_type", "icon", "icon"},
	    {"(SELECT skill FROM item_type WHERE skill <> 304)", "skill", "item_skill"},
	    {"item_skill", "name dis", "string"},
	    {"advance_require", "id advanced require_item1 require_item2", "item_type"},
	    {"enemy", "name", "string"},
	    {"enemy", "id_animation", "animation"},
	    {"enemy", "id_effect_explosion", "effect"},
	    {"enemy", "id_sound_explosion", "sound"},
	    {"enemy", "id_bonus_group", "bonus_group"},
	    {"boss_action", "id_next", "boss_action"},
	    {"boss_action", "id_bulletgroup", "bullet_group"},
	    {"boss_action", "id_boss_move", "boss_move"},
	    {"boss_action", "id_boss", "enemy"},
	    {"enemy_action", "id_next", "enemy_action"},
	    {"(SELECT `id bullet_group` AS bullets FROM enemy_action)", "bullets", "bullet_group"},
	    {"bonus_data", "id_animation", "animation"},
	    {"bonus_data", "id_sound", "sound"},
	    {"bonus_group", "id_bonus0 id_bonus1 id_bonus2 id_bonus3 id_bonus4 id_bonusA_0", "bonus_data"},
	    {"bullet_group", "id_wave0 id_wave1 id_wave2 id_wave3", "bullet_wave"},
	    {"bullet_data", "id_wave", "bullet_wave"},
	    {"bullet_wave", "id", "(SELECT id_wave AS id FROM bullet_data)"},
	    {"bullet_wave", "id", "(SELECT table_id AS id FROM look WHERE id_look_type = 1)"},
	    {"(SELECT v_integer2 AS splinters FROM bullet_wave WHERE id_bullet_type = 15)", "splinters", "bullet_wave"},
	    {"boss_skills", "name describe", "string"},
	    {"boss_skills", "icon", "icon"},
	    {"boss_skills", "bullet_group_id", "bullet_group"},
	    {"boss_skills", "Buff_id1 Buff_id2", "buff_type"},
	    {"boss_skills", "Card_effects", "god"},
	    {"(SELECT * FROM boss_skills WHERE State_type != 605)", "Skills_animation", "effect"},
	    {"(SELECT * FROM boss_skills WHERE State_type = 605)", "Skills_animation", "animation"},
	    {"(SELECT * FROM buff_type WHERE State_type != 6)", "efficiency", "effect"},
	    {"(SELECT * FROM buff_type WHERE State_type = 6)", "efficiency", "animation"},
	    {"bullet_wave", "buff", "buff_type"},
	    {"enemy", "buff mybuff", "buff_type"},
	    {"tollgate_chapter", "name brief", "string"},
	    {"tollgate_section", "name brief", "string"},
	    {"tollgate_section", "id_tollgate_chapter", "tollgate_chapter"},
	    {"tollgate_section", "boss_icon", "animation"},
	    {"tollgate_section", "reward_icon1 reward_icon2 reward_icon3 reward_icon4", "item_type"},
	    {"tollgate_section", "activation_god", "god"},
	    {"tollgate_section", "assistant", "assistant"},
	    {"(SELECT * FROM tollgate_data WHERE who = 100)", "what", "sound"},
	    {"(SELECT * FROM tollgate_data WHERE who = 102)", "what", "map"},
	    {"(SELECT * FROM tollgate_data WHERE who IN (300, 500, 820))", "what", "enemy"},
	    {"tollgate_section", "id", "(SELECT id_tollgate_section AS id FROM tollgate_data)"},
	    {"role", "name", "string"},
	    {"role", "icon", "icon"},
	    {"plot", "what", "string"},
	    {"plot", "id_role", "role"},
	    {"help", "text speaker_name", "string"},
	    {"help", "speaker_icon", "icon"},
	    {"god", "name describe hint", "string"},
	    {"god", "head_icon body_icon job_icon level_icon", "icon"},
	    {"god", "skill1 skill2 skill3 skill4", "boss_skills"},
	    {"player_tech", "name desc", "string"},
	    {"player_tech", "icon", "icon"},
	    {"head", "icon", "icon"},
	    {"boss", "name describe hint", "string"},
	    {"boss", "icon", "icon"},
	    {"boss", "animation", "animation"},
	    {"boss", "skill1 skill2 skill3 skill4", "boss_skills"},
	    {"boss", "section", "tollgate_section"},
	    {"boss_advanced", "next_id", "boss"},
	    {"boss_advanced", "chip", "item_type"},
	    {"Starfields", "name", "string"},
	    {"Starfields", "icon", "icon"},
	    {"activity", "name dis", "string"},
	    {"activity", "icon0 icon1 icon2 icon3 icon4 icon5 icon6 icon7", "icon"},
	    {"mission", "name dis time_dis", "string"},
	    {"mission", "icon", "icon"},
	    {"vip", "name", "string"},
	    {"vip", "icon badge_icon", "icon"},
	    {"shop", "itemtype", "item_type"},
	    {"random_buff", "dis", "string"},
	    {"lottery", "itemid", "item_type"},
	};
	// Adding a table to the content usually means adding its references above; this loop needs no
	// change for it.
	for (const auto& [from, columns, target] : references) {
		std::string column;
		// For language and dis the query becomes SELECT `dis` FROM language WHERE `dis` NOT IN
		// (SELECT id FROM string). The column is selected alone because list() reports the first
		// one. The backticks are needed for names that are also SQL words, such as desc and left.
		// A NULL isn't reported, since NOT IN is not true for it.
		for (std::istringstream names(columns); names >> column;)
			EXPECT_EQ(list("SELECT `" + column + "` FROM " + from + " WHERE `" + column + "` NOT IN (SELECT id FROM " +
			               target + ")"),
			          "")
			    << from << "." << column;
	}
}

// A sprite is looked for in the sheet, a skeleton in a file of its own.
TEST_F(SampleTest, ShotsAreMadeOfWhatTheyLookLike) {
	// Compares the create_type of each wave with the type of the animation its bullet look names.
	// The joins silently drop waves that have no such look or animation; those are found by
	// RowsNameOnlyRowsThatExist, so the two tests belong together.
	EXPECT_EQ(list("SELECT wave.id FROM bullet_wave wave JOIN look ON table_id = wave.id AND id_look_type = 1 "
	               "JOIN animation ON animation.id = id_animation WHERE create_type != animation.type"),
	          "");
}

TEST_F(SampleTest, EveryTextIsThereInBothLanguages) {
	// NULL and the empty text have to be asked for separately, because a comparison with NULL is
	// never true in SQL. The ids 9006 to 9010 are exempt; a new text that is meant to stay empty
	// needs an exception here too.
	EXPECT_EQ(list("SELECT id FROM string WHERE (eng IS NULL OR chs IS NULL OR eng = '' OR chs = '')"
	               " AND id NOT BETWEEN 9006 AND 9010"),
	          "");
}

// Values are put into a text by their position. If one language had "%d of %s" and the other "%s
// of %d", the lists would be "ds" and "sd", and a number would be taken for a text.
TEST_F(SampleTest, EveryTextTakesTheSameValuesInBothLanguages) {
	EXPECT_TRUE(readTable("SELECT id, eng, chs FROM string", [](int id, IdbEnumerator& row) {
		std::string english, chinese;
		// Column 0 is the id, so the texts start at 1. A missing text leaves its string empty,
		// which then has no values to compare.
		readColumns(row, 1, english, chinese);
		EXPECT_EQ(valuesOf(english), valuesOf(chinese)) << id;
	}));
}

// Spot checks against known rows. A column that is added, dropped or moved shifts the fields
// behind it, so the checks reach for fields far into a row: skills[3] is the fourth skill,
// refund[10] the eleventh refund and grade_refund[4] the fifth, as the indexes start at 0.
TEST_F(SampleTest, GodsAndItemsAreReadColumnByColumn) {
	const DB_TableList& tables = DB_TableList::getInstance();
	const DB_God_Item* god = tables.gods.FindItem(410504);
	// Ends the test when the row is missing, because the next lines read through the pointer.
	ASSERT_TRUE(god);
	EXPECT_EQ(god->skills[3], 10041401);
	EXPECT_EQ(god->toughness_growth, 1);
	EXPECT_EQ(god->rarity, 3);
	EXPECT_EQ(god->formulation, "301001,1|501001,1|401001,1|601001,1");
	EXPECT_EQ(tables.godLevels.FindItem(2)->refund[10], "4,0,20");
	EXPECT_EQ(tables.godReturns.FindItem(10102)->grade_refund[4], "13,5000001,4");
	EXPECT_EQ(tables.itemTypes.FindItem(120011)->v_real, 5);
	EXPECT_EQ(tables.itemTypes.FindItem(301001)->rare_dis, 101071);
}

}  // namespace
