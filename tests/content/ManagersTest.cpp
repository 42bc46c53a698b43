/*
 * Loads the content managers held by g from tiny tables and checks what they answer for present,
 * missing and odd rows. Most tests follow the same path: open() brings the tables, init() reads
 * them into the manager, and the lookups come after that. The network test talks to a local Peer
 * instead and compares bytes, and the sound tests listen to what is played. The button test runs
 * on the GameTest fixture, because it needs real frames.
 */
#include "../ContentTest.h"
#include "../GameTest.h"
#include "../net/Peer.h"
#include "content/DB_TableList.h"
#include "content/MgrConst.h"
#include "content/MgrLook.h"
#include "content/MgrMap.h"
#include "content/MgrSetting.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "net/MgrNetMsg.h"
#include "player/DataPlayer.h"

namespace {

using ManagersTest = ContentTest;

TEST_F(ManagersTest, ConstantsBringTheirDefaults) {
	open(
	    "CREATE TABLE const (id, v_integer, v_real, v_text);"
	    "INSERT INTO const VALUES (1, 5, 2.5, 'a,b'), (2, 3, 4, NULL);");
	const MgrConst& constants = *g->_mgrConst;
	EXPECT_TRUE(g->_mgrConst->init());
	EXPECT_EQ(constants.integer(1, 9), 5);
	EXPECT_EQ(constants.real(1, 9), 2.5f);
	EXPECT_EQ(constants.text(1, "x"), "a,b");
	// The default 9 stands in for a missing row, not for a value that can't be read: row 2 exists,
	// so the answer is 0.
	EXPECT_EQ(constants.real(2, 9), 0);  // stored as a whole number
	EXPECT_EQ(constants.integer(3, 9), 9);
	EXPECT_EQ(constants.real(3, 1.5f), 1.5f);
	EXPECT_EQ(constants.text(3, "x"), "x");
}

// The string_type of a language names the column of the string table that its texts come from:
// language 2 has 'eng' and so reads column eng. Text 2 has no Chinese version on purpose.
constexpr char languages[] =
    "CREATE TABLE version (id INTEGER, ver TEXT, lan INTEGER, location INTEGER, IP TEXT, Port INTEGER);"
    "INSERT INTO version VALUES (1, '0.9', 1, 0, '', 0), (2, '1.0', 2, 0, '127.0.0.1', 9);"
    "CREATE TABLE language (id INTEGER, string_type TEXT, file_path TEXT, icon INTEGER, dis INTEGER);"
    "INSERT INTO language VALUES (1, 'chs', '', 321, 1), (2, 'eng', '', 322, 2);"
    "CREATE TABLE string (id INTEGER, eng TEXT, chs TEXT);"
    "INSERT INTO string VALUES (1, 'Chinese', '中文'), (2, 'English', NULL);";

TEST_F(ManagersTest, TheLanguageFollowsTheContentAndThenThePlayer) {
	open(languages);
	MgrSetting& setting = *g->_mgrSetting;
	const MgrString& strings = *g->_mgrString;
	// The && fixes the order: the language is settled before the strings are loaded.
	EXPECT_TRUE(setting.init() && g->_mgrString->init());
	EXPECT_EQ(setting.getLanguageId(), 2);
	EXPECT_EQ(strings.findById(1), "Chinese");
	EXPECT_EQ(strings.findById(99), "");

	// Choosing the current language or one without a row returns false and leaves the stored
	// setting at 2.
	EXPECT_FALSE(setting.setLanguageId(2));
	EXPECT_FALSE(setting.setLanguageId(7));
	EXPECT_EQ(settings::getInt("language"), 2);
	EXPECT_TRUE(setting.setLanguageId(1));
	EXPECT_EQ(strings.findById(1), "中文");
	// A text missing in the chosen language comes back empty; the English one doesn't step in.
	EXPECT_EQ(strings.findById(2), "");

	settings::open(folder.path + "settings");  // whatever ended the game
	// A second manager that knows nothing but the settings and the content must find language 1,
	// so the choice has to be stored by the time setLanguageId() returns, not when the game
	// closes.
	MgrSetting afterRestart;
	afterRestart.init();
	EXPECT_EQ(afterRestart.getLanguageCol(), "chs");
	EXPECT_EQ(afterRestart.getLanguages().size(), 2u);
}

TEST_F(ManagersTest, AnUnknownLanguageGivesTheFirstOne) {
	open(languages);
	// No language row has id 5, as can happen when a stored choice meets other content.
	settings::setInt("language", 5);
	g->_mgrSetting->init();
	EXPECT_EQ(g->_mgrSetting->getLanguageId(), 1);
	EXPECT_EQ(g->_mgrSetting->getLanguageCol(), "chs");
}

TEST_F(ManagersTest, QuickActionsAreOnUntilThePlayerChooses) {
	// Three sources in rising order: without any constant the answer is on, constant 1330 with the
	// value 2 turns it off, and the player's own choice then wins over the constant.
	EXPECT_EQ(g->_mgrSetting->getFightControlValue(), FightControlOn);
	open("CREATE TABLE const (id, v_integer, v_real, v_text); INSERT INTO const VALUES (1330, 2, NULL, NULL);");
	g->_mgrConst->init();
	EXPECT_EQ(g->_mgrSetting->getFightControlValue(), FightControlOff);
	g->_mgrSetting->setFightControlValue(FightControlOn);
	EXPECT_EQ(g->_mgrSetting->getFightControlValue(), FightControlOn);
}

TEST_F(ManagersTest, RequestsCarryTheirTextCutToFit) {
	Peer server;
	ASSERT_TRUE(g->_mgrNetMsg->init() && g->_mgrNetMsg->connectGs("127.0.0.1", server.port));
	server.accept();

	g->_mgrSetting->postRename("一二三四五六七八九十百");
	const std::string rename = server.receive();
	// The head takes 12 bytes and the name field 32. Each of these characters needs 3 bytes in
	// UTF-8, so ten of them fill 30; the eleventh would be cut in half and is left out, and two
	// zero bytes fill the rest.
	EXPECT_EQ(rename.size(), 44u);
	EXPECT_EQ(headOf(rename).usMsgType, 10036);
	EXPECT_EQ(rename.substr(sizeof(MsgHead)), "一二三四五六七八九十" + std::string(2, '\0')) << "whole characters";

	g->_mgrSetting->postVipCard(std::string(80, 'n'));
	const std::string card = server.receive();
	// Here 12 + 64 = 76: the 80 letters are cut to 64, and the text may use the whole field, so a
	// reader can't count on a closing zero.
	EXPECT_EQ(card.size(), 76u);
	EXPECT_EQ(headOf(card).usMsgType, 10039);
	EXPECT_EQ(card.substr(sizeof(MsgHead)), std::string(64, 'n')) << "all bytes, without an end mark";
}

TEST_F(ManagersTest, LooksLieInThreeTables) {
	// Look types 1 and 3 go to the bullet and the plane table, so both rows with table_id 10 can
	// be found side by side. Types 0 and 4 belong to no table, which is why 11 is found nowhere.
	open(
	    "CREATE TABLE look (id INTEGER, table_id INTEGER, id_look_type INTEGER, id_animation INTEGER, "
	    "id_animation_fire,"
	    "id_effect_hit, id_effect_explosion, id_sound_open_fire, id_sound_explosion, id_sound_hit INTEGER);"
	    "INSERT INTO look (id, table_id, id_look_type, id_animation, id_sound_hit) VALUES"
	    "(1, 10, 1, 100, 7), (2, 10, 3, 300, 8), (3, 11, 0, 1, 1), (4, 11, 4, 1, 1);");
	EXPECT_TRUE(g->_mgrLook->init());
	EXPECT_EQ(g->_mgrLook->findById(10, LookBullet)->id_animation, 100);
	EXPECT_EQ(g->_mgrLook->findById(10, LookPlane)->id_sound_hit, 8);
	for (const TypeLookTable table : {LookBullet, LookOther, LookPlane})
		EXPECT_EQ(g->_mgrLook->findById(11, table), nullptr);
}

TEST_F(ManagersTest, OnlyEndlessMapsAreDrawn) {
	open(
	    "CREATE TABLE map (id, json TEXT, map_type, monster_sound, boss_sound);"
	    "INSERT INTO map VALUES (1, 'Belt', 1, 5, 6), (2, 'Void', 1, 5, 6);");
	EXPECT_TRUE(g->_mgrMap->init());
	EXPECT_TRUE(said("file : Map/Belt.json"));
	EXPECT_EQ(g->_mgrMap->findById(1), "Map/Belt.json");
	// Both maps have type 1, so there is nothing to draw from and the result is null.
	EXPECT_EQ(g->_mgrMap->randInfoMapByEndless(), nullptr);

	long row;
	g->_dbMgr->insert("INSERT INTO map VALUES (3, 'Deep', 2, 7, 8)", row);
	// The new row is seen after another init(), because the manager answers from what it has read.
	// Map 3 is the one map of type 2, so each of the five random draws must give its sound 7.
	g->_mgrMap->init();
	for (int i = 0; i < 5; ++i) EXPECT_EQ(g->_mgrMap->randInfoMapByEndless()->monster_sound, 7);
}

// An effect is dropped only in a fight, after the frame in which it played and before its time has passed.
TEST_F(ManagersTest, EffectsRestBetweenTwoPlays) {
	open(
	    "CREATE TABLE sound (id, id_sound_type, file TEXT, time REAL);"
	    "INSERT INTO sound VALUES (1, 2, 'hit.wav', 0.5), (2, 2, 'click.wav', 0), (3, 1, 'song.wav', 0);");
	for (const std::string file : {"hit.wav", "click.wav", "song.wav"}) folder.write("pack/Sound/" + file, "");
	std::vector<std::string> played;
	onSeen([&](Seen kind, const std::string& what) {
		if (kind == Seen::sound) played.push_back(what);
	});
	MgrSound& sounds = *g->_mgrSound;
	sounds.init();
	g->_dataPlayer->init();
	const auto plays = [&](int id) {
		played.clear();
		sounds.playEffect(id);
		return !played.empty();
	};
	// Two plays without an update between them belong to the same frame, and both are heard.
	EXPECT_TRUE(plays(1) && plays(1));
	// Sound 1 rests for 0.5 seconds. After 0.2 it is still dropped; another 0.4 makes 0.6, and it
	// plays again. Sound 2 has the time 0 and so needs no rest.
	sounds.update(0.2f);
	EXPECT_FALSE(plays(1));
	EXPECT_TRUE(plays(2));
	sounds.update(0.4f);
	EXPECT_TRUE(plays(1));
	sounds.update(0.2f);
	// Only 0.2 seconds have passed since the last play, so sound 1 would still rest; the reset
	// forgets that.
	sounds.resetDataTime();
	EXPECT_TRUE(plays(1));

	EXPECT_FALSE(plays(3));  // music
	EXPECT_FALSE(plays(9));
	// True means silence here: even sound 2, which needs no rest, is no longer heard.
	g->_dataPlayer->setStateEffect(true);
	EXPECT_FALSE(plays(2));
	// The hook refers to the local vector, so it has to be removed before the test ends.
	onSeen({});
}

// A button asks for its sound, and its handler often does so again.
TEST_F(GameTest, ButtonsSoundOnceAFrameAndAllElseAsOftenAsAsked) {
	ASSERT_TRUE(stage->begin(std::make_unique<HearingApp>()) && g->init() && g->_mgrSound->init());
	g->_dataPlayer->init();
	for (int frame = 0; frame < 2; ++frame) {
		stage->step();
		// Clearing after the step leaves just the sounds of this round in the list. The second
		// round shows that 3001, dropped when asked for again within a frame, is heard once more
		// in the next one.
		probe.sounds.clear();
		for (const int id : {3001, 3002, 3001, 3002}) g->_mgrSound->playEffect(id);
		EXPECT_EQ(probe.sounds, (std::vector<std::string>{"Sound/3001.wav", "Sound/3002.wav", "Sound/3002.wav"}));
	}
}

TEST_F(ManagersTest, WholeTablesKeepTheLastRowOfAnId) {
	open("CREATE TABLE god_group (groupId, godStr); INSERT INTO god_group VALUES (1, 'a'), (1, 'b'), (2, NULL);");
	// The constructor runs the query, so the table must exist before this line. Of the two rows
	// with id 1 the later one wins, and NULL becomes an empty text.
	const DB_TableContent<DB_God_GroupItem> groups("select groupId, godStr from god_group");
	EXPECT_EQ(groups.FindItem(1)->godStr, "b");
	EXPECT_EQ(groups.FindItem(2)->godStr, "");
	EXPECT_EQ(groups.FindItem(3), nullptr);
}

}  // namespace
