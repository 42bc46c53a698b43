// Players' profiles as the server sends them, and what the profile card makes of them.
#include <algorithm>

#include "PlayerTest.h"
#include "heroes/LayerPlayerInfo.h"
#include "heroes/MgrPlayerInfo.h"
#include "net/MsgReader.h"

namespace {

struct Profiles : PlayerTest {
	const DataPlayerInfo& hear(const MSG_RESP_LOOKUSERINFO& answer) {
		profiles.processRespFindPlayerInfo(answer);
		return profiles.getPlayerInfo();
	}
	MgrPlayerInfo& profiles = *g->_mgrPlayerInfo;
};

TEST_F(Profiles, takeAsManyRowsAsHaveArrived) {
	MSG_RESP_LOOKUSERINFO answer{};
	answer.equipmentCount = answer.bossCount = answer.godCount = 4'000'000'000;
	answer.equipment[2].resType = ResPilot;
	EXPECT_EQ(hear(answer).equipment.size(), 15u);
	EXPECT_EQ(hear(answer).bosses.size(), 5u);
	EXPECT_EQ(hear(answer).gods.size(), 4u);

	endAfter(answer, answer.equipment, 6);
	EXPECT_EQ(hear(answer).equipment.size(), 5u);
	EXPECT_TRUE(hear(answer).bosses.empty());

	answer.result = 27500;
	answer.playerId = 9;
	EXPECT_EQ(hear(answer).userId, 0) << "a refusal leaves what was found before";
}

TEST(StageNumber, followsFromTheCodeOfTheBestStage) {
	for (const auto& [code, number] : {std::pair(0, 0), {9999, 0}, {10011, 1}, {20021, 10}, {20030, 10}, {20035, 11}})
		EXPECT_EQ(normalStageNumber(code), number) << code;
	for (const auto& [code, number] : {std::pair(0, 0), {700990, 0}, {701011, 1}, {702040, 11}})
		EXPECT_EQ(heroStageNumber(code), number) << code;
}

TEST_F(Profiles, sortTheBetterFirstAndTheUnknownLast) {
	std::vector<Props> parts;
	for (const int type : {999999, 301001, 601001, 888888, 301002, 302001})
		parts.push_back(props(parts.size() + 1, type));
	std::ranges::sort(parts, struct_cmp_by_types);
	std::vector<std::uint32_t> types;
	for (const Props& part : parts) types.push_back(part.typeId);
	types.resize(4);
	EXPECT_EQ(types, (std::vector<std::uint32_t>{301002, 601001, 302001, 301001}));
}

}  // namespace
