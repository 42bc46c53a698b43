// The packed skeletons: every one that the tables or the code name is there, and its movements end or go on as the
// game needs it. A screen would wait for ever otherwise.
#include <algorithm>
#include <map>
#include <set>
#include <sstream>

#include "GameTest.h"
#include "app/BuildSettings.h"
#include "content/DbMgrSqlite.h"
#include "content/readTable.h"

namespace {

// A movement's name, the events that it sends, and "." when it ends or "~" when it goes on: "Click!Open."
// In what is expected, "#" stands for any name and "*" for any event.
const struct {
	// One word stands for one movement, in the order of their indexes in the file. Spaces part the
	// words, so a movement whose name holds a space cannot be listed here. Movements beyond the
	// last word are not looked at, and a pattern without words only checks that the skeleton
	// opens.
	const char *movements, *skeletons;
} named[] = {
    {"Animation1.", "Ani_EnemyBase_Planets"},
    {"Start~", "Ani_HoeBtn Ani_PlanetRing Ani_SpannerBtn Animation_PlanetBase_Dots"},
    {"Close. Open.", "Ani_HudEnergyBlueLine"},
    {"start~", "Ani_PVPRadar"},
    {"Animation1~", "Ani_UIPlanetBase_Airport Ani_UIPlanetBase_Lock Ani_UIPlanetBase_Sword"},
    {"",
     "U01_Particle_Shield U01_Physical_Shield U02_Button_MainUI_DrawButton U02_Button_MainUI_VIPButton "
     "U02_LandingSign_Box UI_Arrow"},
    {"End. Stand~", "Base_Stone1 Base_Stone2 U02_ProgressBarA"},
    {"Begin!Callback.", "Battle_Sfx_Lightning_Begin"},
    {"End!Callback.", "Battle_Sfx_Lightning_End"},
    {"Stand!Callback.", "Battle_Sfx_Lightning_Stand"},
    {"#.", "Fight_Sfx_Power_Begin Fight_Sfx_Power_End U02_Panel_Stop"},
    {"Stand~",
     "H16_Bullet H16_Bullet_S Turret_B_shoot Turret_C_shoot Turret_D_shoot U01_ChestS U01_Warning U01_light_Shield "
     "U02_CombatSettle_Star U02_Image_Gold U02_ProgressBarB U02_RewardChest U02_UI_LastweekEndless "
     "UI_Ludo_Map_FightLight UI_Voice_Action2 UI_button_kuaijie_side"},
    {"Click!*. Stand~", "Icon_RewardChestS Icon_RewardChestSS"},
    {"#~",
     "U01_Boss_Seclet U02_Icon_Diamond_S U02_Logo_LG U02_StartSG UI_Dps_Super buff_addblood buff_hunluan buff_huo "
     "buff_jingu buff_man"},
    {"Stand-Upgrade!LevelComplete. Stand-Advance!LevelComplete. Stand-StarUp.", "U01_Sfx_Success"},
    {"Click. Stand~", "U02_AssemblyAdvanced U02_EquipUpgrade_2 U02_PVE_Points_B U02_PVE_Points_R U02_PVE_Points_Y"},
    {"Stard. Stand~ End.", "U02_Busy"},
    {"Stand~ Click.", "U02_EquipUpgrade_1"},
    {"Ready. #~", "U02_GameGuide"},
    {"Close. Open. Stand~", "U02_OpenChestB"},
    {"Ready~ Speak~", "U02_Pic_Pilot_02"},
    {"Click.", "U02_UI_Endless"},
    {"Click. End. Stand~", "U02_expedition_Down U02_expedition_UP"},
    {"Stand.",
     "UI_Boss_Dead UI_Ludo_Fight_Beat UI_Ludo_Fight_Dead UI_Train_Sfx_Boom UI_Train_Sfx_Buff UI_Train_Sfx_Clear "
     "UI_Train_Time UI_Train_Win UI_button_kuaijie_no"},
    {"Stand!Card_Show!Txt_Show.", "UI_God_Skill_B"},
    {"#. #. #. #. #. #.", "UI_Ludo_Dice"},
    {"Fly_Begin~ Fly_Super~ Stand~", "UI_Ludo_Fight_Blue UI_Ludo_Fight_Green UI_Ludo_Fight_Red UI_Ludo_Fight_Yellow"},
    {"Bad~ Click. Closed~ Lock~ Stand~ Super~",
     "UI_MainUI_Alliance UI_MainUI_Armory UI_MainUI_Auction UI_MainUI_Hall UI_MainUI_Leaderboard UI_MainUI_Star "
     "UI_MainUI_Temple"},
    {"#~ End.", "UI_Pirate_Fight"},
    {"Begin. End. Stand.", "UI_Train_Begin UI_Train_Fight_Come UI_Train_Fight_Go UI_Train_Fight_Stand"},
    {"Begin. Stand~", "UI_Train_BoxLight"},
    {"Up~", "UI_Voice_Action1"},
    {"Attack. Stand.", "Bullet_Column"},
    {"Begin. End. Stand~", "Bullet_Ray UI_button_kuaijie_mid"},
};

// Opens skeletons by name on a running scene and plays them. expectMovements() turns what played()
// heard into the notation of the table above and compares the two; family() feeds such checks with
// names from the content database.
class SampleSkeletonsTest : public GameTest {
protected:
	SampleSkeletonsTest() {
		// A scene has to run first, since open() adds each skeleton to it and only what is on the
		// stage gets played.
		run(make<SceneRoot>());
		g->_dbMgr = createDbMgrSqlite(FILE_DB, files::writable().c_str(), CONTENT_PASSWORD);
	}

	// Fails the test and returns null if there is no such skeleton. A box without width or height
	// fails too, but the skeleton is still returned. It stays on the scene until the caller
	// removes it.
	Skeleton* open(const std::string& name) {
		Skeleton* skeleton = Skeleton::create(name);
		EXPECT_NE(skeleton, nullptr) << name;
		if (!skeleton) return nullptr;
		EXPECT_GT(skeleton->size().width * skeleton->size().height, 0) << name;
		stage->running()->add(skeleton);
		return skeleton;
	}

	// Plays one round and tells what was heard of it.
	std::string played(Skeleton& skeleton, const std::function<void()>& play) {
		std::string events, movement;
		// The question mark stays if no end is told. The text then reads like "Stand?", matches no
		// pattern and fails the test.
		char end = '?';
		skeleton.onFrame([&](const BonePose&, const std::string& event, int, int) { events += "!" + event; });
		skeleton.onMovement([&](Skeleton*, int kind, const std::string& name) {
			movement = name;
			// A start only gives the name. A completed movement ends in "." and a finished round,
			// after which it goes on, in "~".
			if (kind != Skeleton::started) end = kind == Skeleton::complete ? '.' : '~';
		});
		play();
		// The limit of 1000 frames turns a movement that never ends into a failure instead of a
		// hang.
		for (int frame = 0; frame < 1000 && end == '?'; ++frame) stage->step();
		skeleton.onMovement({});
		return movement + events + end;
	}

	void expectMovements(const std::string& name, const std::string& movements) {
		Skeleton* skeleton = open(name);
		std::istringstream words(movements);
		std::string expected;
		// Stops at once when the skeleton is missing, as open() has already reported that. The
		// word at place i is held against the movement with index i, so the order of the words
		// matters.
		for (int i = 0; skeleton && words >> expected; ++i) {
			std::string heard = played(*skeleton, [&] { skeleton->playIndex(i); });
			// Keeps just the end mark: "Stand~" becomes "#~". Events are swallowed together with
			// the name, so "#." also fits a movement that sends some.
			if (expected[0] == '#') heard.replace(0, heard.size() - 1, "#");
			// For "Click!*." the star is at 6, so "Click!Open." has its characters 6 to 9 replaced
			// and matches. Several events in a row shrink to the one star. "Click." without an
			// event is too short to be changed and fails, as it should; the length check also
			// keeps the subtraction below from going under zero.
			if (const size_t any = expected.find('*'); any != expected.npos && heard.size() > any + 1)
				heard.replace(any, heard.size() - 1 - any, "*");
			EXPECT_EQ(heard, expected) << name;
		}
		if (skeleton) skeleton->removeFromParent();
	}

	// Each skeleton of a family, and with it what else the query names.
	void family(const std::string& sql, const std::function<void(const std::string&, const std::string&)>& check) {
		int count = 0;
		EXPECT_TRUE(readTable(sql, [&](int, IdbEnumerator& row) {
			std::string name, more;
			// Column 0 is the id, which readTable hands over separately. A query therefore has to
			// give an id and then two texts.
			readColumns(row, 1, name, more);
			check(name, more);
			++count;
		})) << sql;
		// A query that finds no rows would otherwise pass without having checked anything.
		EXPECT_GT(count, 0) << sql;
	}
};

TEST_F(SampleSkeletonsTest, HaveTheMovementsThatScreensWaitFor) {
	for (const auto& [movements, skeletons] : named) {
		std::istringstream names(skeletons);
		for (std::string name; names >> name;) expectMovements(name, movements);
	}
}

TEST_F(SampleSkeletonsTest, ShowEveryPieceOfTheBoard) {
	for (const char* name : {"UI_Ludo_Map_Cannon_All", "UI_Ludo_Map_Hotel_All"}) {
		Skeleton* piece = open(name);
		EXPECT_EQ(played(*piece, [&] { piece->play("Stand_0"); }), "Stand_0~");
		for (int level = 1; level <= 5; ++level)
			for (const char* colour : {"Blue", "Green", "Red", "Yellow"}) {
				// For level 1 and Blue these are "Atk_1_Blue", "Stand_1_Blue" and "Up_0 to
				// 1_Blue". The last holds spaces, which is why the pieces are played by name and
				// not through expectMovements().
				const std::string moves[] = {format("Atk_%d_%s", {level, colour}),
				                             format("Stand_%d_%s", {level, colour}),
				                             format("Up_%d to %d_%s", {level - 1, level, colour})};
				for (const std::string& move : moves) {
					// Only the standing movements go on; attacks and upgrades have to end.
					const char end = move[0] == 'S' ? '~' : '.';
					EXPECT_EQ(played(*piece, [&] { piece->play(move); }), move + end);
				}
			}
	}
}

TEST_F(SampleSkeletonsTest, FillTheTables) {
	// Ten movements by index: standing, then for left, right and super the way there, the way back
	// and the pose held in between.
	const std::string hull =
	    "Stand~ Left. Left_Re. Left_Stand~ Right. Right_Re. Right_Stand~ Super. Super_Re. Super_Stand~";
	// Makes a check for family() that holds all its skeletons to one pattern.
	const auto all = [this](const std::string& movements) {
		return [this, movements](const std::string& name, const std::string&) { expectMovements(name, movements); };
	};
	// The empty third column is there only because family() reads two texts from a row.
	const std::string from = "SELECT a.id, a.export_json, '' FROM animation a WHERE a.type = 0 AND a.id IN ";
	family(from + "(SELECT id_animation FROM plane_weapon1st)", all(hull));
	family(from + "(SELECT id_animation FROM plane_wing)", all("Stand~ Super. Super_Re. Super_Stand~"));
	family(from + "(SELECT id_animation FROM bonus_data)", all("Stand~"));
	family(from + "(SELECT id_animation FROM look)", [this](const std::string& name, const std::string&) {
		Skeleton* bullet = open(name);
		// For bullets it is enough that "Stand" exists and has frames; whether it loops is left
		// open.
		EXPECT_GT(bullet->frames("Stand"), 0) << name;
	});
	family(from + "(SELECT animation FROM boss)", all("Begin. Stand1~ Super. Super_Stand1~ Super_Stand2~"));
	family(from + "(SELECT id_animation FROM effect)", [this](const std::string& name, const std::string&) {
		const std::string shield = "Begin. End. Stand~";
		const bool lasts = name.starts_with("buff_");  // plays its first movement, whatever its name
		// "buff_huo" has to go on with its first movement, Effect_3014 and Effect_3032 need the
		// three movements of a shield, and the rest are only opened here. The next check asks all
		// of them for a "Stand" with frames.
		expectMovements(name, lasts ? "#~" : name == "Effect_3014" || name == "Effect_3032" ? shield : "");
		EXPECT_GT(Skeleton::create(name)->frames("Stand"), 0) << name;
	});
	expectMovements("Effect_107", "Stand!Play.");
	expectMovements("Effect_111", "Stand!Play!Screen_Shake.");
	for (const char* name : {"Effect_101", "Effect_109", "Effect_3001", "Effect_3005", "Effect_3037"})
		expectMovements(name, "Stand.");
	// Also opens the animations that none of the queries above reaches.
	family("SELECT id, export_json, '' FROM animation WHERE type = 0",
	       [this](const std::string& name, const std::string&) { open(name); });
}

// Follows every enemy of the tables along its rows.
TEST_F(SampleSkeletonsTest, CarryEnemiesAndLetThemBeHit) {
	struct Row {
		// next is the id of the row that follows; an id without a row ends the chain. A toPlace
		// other than 0 means that the movement starts from place instead of from where the enemy
		// is.
		int next = 0, toPlace = 0;
		std::string movement;
		Vec2 place;
	};
	std::map<int, Row> flown, walked;  // normal enemies fly, the others walk
	const auto read = [](const char* sql, std::map<int, Row>& rows) {
		EXPECT_TRUE(readTable(sql, [&](int id, IdbEnumerator& from) {
			// The id becomes the key, so that the rows can be followed by their next ids in
			// whatever order the table gives them.
			Row& row = rows[id];
			readColumns(from, 1, row.next, row.movement, row.toPlace, row.place.x, row.place.y);
		}));
	};
	// The constants fill the columns that only boss actions have, so both tables can go through
	// the same reader.
	read("SELECT id, id_next, action, 0, 0.0, 0.0 FROM enemy_action", flown);
	// The left join keeps actions without a move of their own. Multiplying by 1.0 makes SQLite
	// return a real number even where the column holds an integer.
	read(
	    "SELECT a.id, id_next, action, m.id, 1.0 * x_position, 1.0 * y_position FROM boss_action a "
	    "LEFT JOIN boss_move m ON m.id = id_boss_move",
	    walked);
	// The field is 640 by 1136 with its origin in the middle, and its edges still count as inside.
	const auto onField = [](Vec2 at) { return std::abs(at.x) <= 320 && std::abs(at.y) <= 568; };

	int enemies = 0;
	EXPECT_TRUE(readTable(
	    "SELECT e.id, export_json, id_enemy_type, id_enemy_action, 1.0 * x_offset, 1.0 * y_offset FROM enemy e "
	    "JOIN animation a ON a.id = id_animation WHERE id_enemy_type != 8",
	    [&](int id, IdbEnumerator& from) {
		    std::string name;
		    int type = 0, first = 0;
		    Vec2 at;
		    readColumns(from, 1, name, type, first, at.x, at.y);
		    SCOPED_TRACE("enemy " + std::to_string(id) + ", " + name);
		    // An enemy needs an outline of at least three points, since fewer enclose no area that
		    // could be hit.
		    EXPECT_TRUE(skeletons::contour(name) && skeletons::contour(name)->size() >= 3);
		    // Types 3, 4 and 10 ignore the offset of their row and start from (0, 568). That point
		    // still counts as on the field, so the first frame of their flight has to carry them
		    // out of it.
		    const bool placed = type == 3 || type == 4 || type == 10, flies = type == 1 || placed;
		    if (placed) at = {0, 568};
		    Skeleton* enemy = open(name);
		    std::set<int> seen;
		    const std::map<int, Row>& rows = flies ? flown : walked;
		    // Ends at an id without a row or at one already seen. Rows that lead 5, 6, 5 are
		    // played as 5 and 6, and then the walk stops.
		    for (auto row = rows.find(first); row != rows.end() && seen.insert(row->first).second;
		         row = rows.find(row->second.next)) {
			    const auto& [next, toPlace, movement, place] = row->second;
			    SCOPED_TRACE(movement);
			    EXPECT_GT(enemy->frames(movement), 0);
			    enemy->play(movement);
			    // The bone that bears the skeleton's own name carries the enemy; without such a
			    // bone it does not move.
			    const Vec2 start = enemy->bone(name).value_or(Vec2{});
			    // The first movement may start away from the origin. A later one has to start at
			    // zero, because its offset is added to where the one before has ended.
			    EXPECT_TRUE(seen.size() == 1 || start == Vec2()) << "jumps there";
			    EXPECT_FALSE(seen.size() == 1 && flies && onField(at + start)) << "appears out of nothing";
			    enemy->pauseAt(enemy->frames(movement));
			    // Adds up the way: from (0, 600) a movement whose last frame is at (0, -300) leads
			    // to (0, 300), and the next one goes on from there.
			    at = (toPlace ? place : at) + enemy->bone(name).value_or(Vec2{});
			    // Walkers must be on the field after each movement, except type 7. Flyers may
			    // leave it, and have to be outside once their last movement is over.
			    EXPECT_TRUE(flies || type == 7 || onField(at)) << "never comes back";
		    }
		    // Nothing seen means that the enemy's first action has no row at all.
		    EXPECT_FALSE(seen.empty());
		    EXPECT_FALSE(flies && onField(at)) << "vanishes in sight";
		    enemy->removeFromParent();
		    ++enemies;
	    }));
	EXPECT_GT(enemies, 0);
}

// Whoever plays one again and again must not wander off.
TEST_F(SampleSkeletonsTest, BringEnemiesBackWhenAFlightLoops) {
	for (const char* name : {"Enemy_Normal", "B01Boss", "C02Boss", "D03Boss"})
		for (const char* flight : {"hover", "sway", "circle", "cross", "boss_sway", "boss_reach"}) {
			Skeleton* enemy = open(name);
			// Not each of these skeletons has all the flights; one without frames is passed over.
			if (enemy->frames(flight)) {
				enemy->play(flight);
				// The first and the last frame must both leave the bone at zero. A rest of 5
				// points would shift the enemy by 5 with each round. A missing bone fails as well,
				// since an empty optional equals no position.
				EXPECT_EQ(enemy->bone(name), Vec2()) << name << " " << flight;
				enemy->pauseAt(enemy->frames(flight));
				EXPECT_EQ(enemy->bone(name), Vec2()) << name << " " << flight;
			}
			enemy->removeFromParent();
		}
}

}  // namespace
