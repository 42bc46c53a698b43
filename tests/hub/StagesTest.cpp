// The campaign's stages as the content lists them, and how far the player has come in them.
#include "../ContentTest.h"
#include "hub/stages/MgrTollgate.h"
#include "net/MsgReader.h"
#include "net/messages/StageRecords.h"

namespace {

constexpr char content[] = R"(
	CREATE TABLE tollgate_chapter (id INTEGER, id_tollgate_type INTEGER, name INTEGER, brief INTEGER);
	INSERT INTO tollgate_chapter VALUES (2, 100, 0, 0), (1, 100, 0, 0), (3, 200, 0, 0), (4, 400, 0, 0), (5, 500, 0, 0),
		(6, 600, 0, 0);
	CREATE TABLE tollgate_section (id INTEGER, id_tollgate_chapter INTEGER, id_tollgate INTEGER, name INTEGER, brief INTEGER,
		type INTEGER, boss_icon INTEGER, power INTEGER, physical INTEGER, times INTEGER, reward_icon1 INTEGER,
		reward_icon2 INTEGER, reward_icon3 INTEGER, reward_icon4 INTEGER, money INTEGER, reward1 INTEGER, reward2 INTEGER,
		reward3 INTEGER, reward4 INTEGER, pre_battle INTEGER, item_num INTEGER, activation INTEGER, activation_god INTEGER,
		assistant INTEGER);
	INSERT INTO tollgate_section (id, id_tollgate_chapter, id_tollgate, type, power, pre_battle, activation, assistant) VALUES
		(10000, 2, 3, 103, 300, 0, 1001, 0), (1001, 1, 1, 101, 100, 0, 0, 0), (1002, 1, 2, 102, 200, 0, 0, 7),
		(69998, 3, 1, 200, 100, 0, 0, 0), (69999, 3, 2, 200, 100, 0, 0, 0), (300, 4, 1, 101, 0, 0, 0, 0),
		(70001, 5, 1, 500, 0, 1002, 0, 0), (80000, 6, 1, 600, 0, 0, 0, 0);
	CREATE TABLE tollgate_data (id INTEGER, `when` REAL, who INTEGER, what INTEGER, id_tollgate_section INTEGER);
	INSERT INTO tollgate_data VALUES (1, 0.5, 100, 102, 1001), (2, 0.0, 905, 0, 1001), (3, 1.0, 905, 0, 69998),
		(4, 1.0, 905, 0, 69999);
	CREATE TABLE tollgate_endless (id INTEGER, tollgate_section_id TEXT);
	INSERT INTO tollgate_endless VALUES (20, '69999'), (21, '1001');
	CREATE TABLE assistant (id INTEGER, god TEXT, plane TEXT, word INTEGER, might INTEGER);
	INSERT INTO assistant VALUES (7, '10101,1|', '301001,5|', 9, 500);
)";

struct Stages : ContentTest {
	Stages() {
		open(content);
		EXPECT_TRUE(stages.init());
	}
	// A page of the server's records; `arrived` of them are really there.
	void page(std::vector<StageRecord> records, bool last, int announced = -1) {
		MSG_RESP_STAGE page{};
		std::copy(records.begin(), records.end(), page.stages);
		page.count = static_cast<std::int8_t>(announced < 0 ? records.size() : announced);
		page.last = last;
		endAfter(page, page.stages, records.size());
		stages.initTollgateData(page);
	}
	static StageRecord passed(std::uint32_t id, std::int8_t stars) { return {id, stars, 0, 999, 1, 2, {}}; }
	static StageRecord fresh(std::uint32_t id) { return {id, 0, 0, 999, 0, 2, {}}; }
	DataTollgate& at(int id) { return *stages.FindTollgateBySid(id); }

	MgrTollgate& stages = *g->_mgrTollgate;
};

TEST_F(Stages, areFoundInTheListOfTheirMode) {
	for (const int id : {1001, 10000, 69999, 70001, 80000}) {
		ASSERT_TRUE(stages.FindTollgateBySid(id)) << id;
		EXPECT_EQ(at(id).section.id, id);
	}
	for (const int id : {0, 300, 10001, 60000, 70000, 90000}) EXPECT_FALSE(stages.FindTollgateBySid(id)) << id;

	for (const auto& [mode, id] : {std::pair(StagesNormal, 1001), {StagesHero, 70001}, {StagesPVP, 80000}}) {
		stages.setTypeCurTollgate(mode);
		EXPECT_EQ(stages.FindTollgateByTid(1), &at(id));
	}
	EXPECT_EQ(stages.getSidOfHeroPre(), 1002);
}

TEST_F(Stages, takeTheRecordsWhenTheLastPageHasCome) {
	EXPECT_FALSE(stages.getNextTollgate());
	page({passed(1001, 2), passed(10000, 1)}, false);
	EXPECT_EQ(at(1001).passState, PassLocked);
	page({passed(1001, 9), fresh(1002), passed(70001, -1), fresh(4711)}, true, 100);
	EXPECT_EQ(at(1001).stars, 3) << "the later record counts, and nobody has nine stars";
	EXPECT_EQ(at(70001).stars, 0);
	EXPECT_EQ(at(1002).passState, PassOpen);
	EXPECT_EQ(stages.getNextTollgate(), &at(1002));
	EXPECT_EQ(stages.getMaxSectionId(StagesNormal), 10000);
	EXPECT_EQ(stages.getMaxTollgateId(StagesNormal), 3);
	EXPECT_TRUE(stages.userCanGoPlanetBase());

	page({}, true);
	EXPECT_EQ(at(1001).passState, PassLocked);
	EXPECT_EQ(at(70001).passState, PassLocked);
}

TEST_F(Stages, areNewToAnotherPlayer) {
	page({passed(1001, 2), passed(70001, 1)}, true);
	stages.forgetPlayer();
	EXPECT_EQ(at(1001).passState, PassLocked);
	for (const TypeCurTollgate mode : {StagesNormal, StagesHero}) EXPECT_EQ(stages.getMaxSectionId(mode), 0);
	EXPECT_FALSE(stages.hasRecords());
}

TEST_F(Stages, arePlayedOnlyWithAScript) {
	EXPECT_EQ(stages.setDataTollgateCur(&at(1001)), 1);
	ASSERT_EQ(at(1001).tollgateData.size(), 2u);
	const InfoTollgateData& first = at(1001).tollgateData.front();
	EXPECT_EQ(std::tuple(first.when, first.who, first.what), std::tuple(0.5f, 100, 102));
	EXPECT_EQ(stages.setDataTollgateCur(&at(1002)), 0);
	EXPECT_EQ(stages.setDataTollgateCur(nullptr), 0);
	EXPECT_EQ(stages.getCurTollgateData(), &at(1001));
}

TEST_F(Stages, ofTheEndlessModeNeverEnd) {
	stages.setEndLessDataTollgateCur({&at(1002), &at(69998)});
	EXPECT_EQ(stages.setEndlessDataTollgateCur(), &at(69998)) << "the other has no script";
	EXPECT_EQ(stages.setEndlessDataTollgateCur(), &at(69998));
	for (const unsigned power : {100, 150}) {  // half as much again with each
		stages.getCurTollgateData()->tollgateData.clear();
		EXPECT_EQ(stages.setEndlessDataTollgateCur(), &at(69999));
		EXPECT_EQ(at(69999).getPower(), power);
	}
}

TEST_F(Stages, bringTheirOwnHelper) {
	stages.chooseAssistant(at(1002).section.assistant);
	EXPECT_EQ(stages.getAssistantGodStr(), "10101,1|");
	stages.chooseAssistant(at(1001).section.assistant);
	EXPECT_EQ(stages.getAssistantPlaneEquip(), "");
}

TEST_F(Stages, readAHelpersParts) {
	const std::pair<const char*, std::vector<int>> lists[] = {{"1001,5|1002,3|", {1001, 5, 1002, 3}},
	                                                          {"1001,5|1002,3", {1001, 5}},
	                                                          {"1001,5||1002,3|", {1001, 5}},
	                                                          {"|1001,5|", {}},
	                                                          {"1001|", {1001, 0}},
	                                                          {"", {}}};
	for (const auto& [list, expected] : lists) {
		std::vector<int> found;
		for (const auto& [id, level] : MgrTollgate::formatAssistantItem(list)) found.insert(found.end(), {id, level});
		EXPECT_EQ(found, expected) << list;
	}
}

}  // namespace
