// The endless mode: its rankings, helpers and goods, a run and the chests at its end. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/Props.h"

#pragma pack(push, 1)

// ---- the ranking of all times

struct Rank {
	std::int16_t place;
	std::uint8_t gap1[23];
	std::int8_t head;
	std::uint8_t gap2;
	char name[33];
	std::uint32_t playerId;
	std::uint8_t vip;
	std::uint8_t gap3[3];
	std::uint32_t plane;  // its look
	std::int32_t best, lastWeek;
	std::uint8_t gap4[56];
};
static_assert(sizeof(Rank) == 136);

struct MSG_REQ_UNLIMIT_RANK : Message<MSG_REQ_UNLIMIT_RANK, 10505> {
	explicit MSG_REQ_UNLIMIT_RANK(int page) : page(static_cast<std::uint16_t>(page)) {}
	std::uint16_t page;  // from 0
};
static_assert(sizeof(MSG_REQ_UNLIMIT_RANK) == 14);

struct MSG_RESP_UNLIMIT_RANK : Message<MSG_RESP_UNLIMIT_RANK, 10506> {
	std::int16_t pages, page;
	std::int8_t count;
	Rank ranks[10];
};
static_assert(sizeof(MSG_RESP_UNLIMIT_RANK) == 1377);

// ---- last week's ranking

struct SimpleUs {
	std::uint8_t gap1[8];
	std::int32_t value;
	std::uint8_t gap2[4];
	std::int32_t place;
	std::uint8_t gap3[21];
	std::int8_t head;
	char name[32];
	std::uint8_t gap4[6];
};
static_assert(sizeof(SimpleUs) == 80);

struct MSG_RESP_WEEKRANK_INFO : Message<MSG_RESP_WEEKRANK_INFO, 10577> {
	static constexpr std::int32_t unranked = 99;
	std::int32_t place;   // the player's
	std::int32_t reward;  // in gold, until he takes it
	std::int32_t count;
	SimpleUs ranks[10];
};
static_assert(sizeof(MSG_RESP_WEEKRANK_INFO) == 824);

struct MSG_REQ_WEEKRANK_REWARD : Message<MSG_REQ_WEEKRANK_REWARD, 10578> {
	std::uint32_t gap = 0;
};
static_assert(sizeof(MSG_REQ_WEEKRANK_REWARD) == 16);

struct MSG_RESP_WEEKRANK_REWARD : Message<MSG_RESP_WEEKRANK_REWARD, 10579> {
	std::uint8_t gap[8];
};
static_assert(sizeof(MSG_RESP_WEEKRANK_REWARD) == 20);

// ---- before a run

// Somebody who flies along for gold.
struct EndlessHelper {
	std::uint32_t gap1;
	std::int32_t head;
	std::uint8_t gap2;
	char name[32];
	std::uint8_t gap3[3];
	std::int32_t playerId;
	std::uint8_t gap4[80];
	std::uint32_t scoreBonus;
	std::uint16_t price;
	std::uint8_t gap5[2];
};
static_assert(sizeof(EndlessHelper) == 136);

struct MSG_REQ_UNLIMIT_HELPER : Message<MSG_REQ_UNLIMIT_HELPER, 10507> {
	explicit MSG_REQ_UNLIMIT_HELPER(int page) : page(static_cast<std::uint16_t>(page)) {}
	std::uint16_t page;  // from 0
	std::uint8_t gap[17] = {};
};
static_assert(sizeof(MSG_REQ_UNLIMIT_HELPER) == 31);

struct MSG_RESP_UNLIMIT_HELPER : Message<MSG_RESP_UNLIMIT_HELPER, 10508> {
	std::int16_t pages, page;
	std::int8_t count;
	EndlessHelper helpers[10];
};
static_assert(sizeof(MSG_RESP_UNLIMIT_HELPER) == 1377);

inline constexpr std::uint16_t MSG_REQ_UNLIMIT_PROPS = 10509;  // a head only

// The goods that the player has bought for his next run.
struct MSG_RESP_UNLIMIT_PROPS : Message<MSG_RESP_UNLIMIT_PROPS, 10560> {
	std::int8_t count;
	Props props[5];
};
static_assert(sizeof(MSG_RESP_UNLIMIT_PROPS) == 193);

// ---- a run

struct MSG_REQ_JOIN_UNLIMIT : Message<MSG_REQ_JOIN_UNLIMIT, 10563> {
	explicit MSG_REQ_JOIN_UNLIMIT(std::uint32_t helperId) : helperId(helperId) {}
	std::uint32_t helperId;  // 0: nobody
};
static_assert(sizeof(MSG_REQ_JOIN_UNLIMIT) == 16);

struct MSG_RESP_JOIN_UNLIMIT : Message<MSG_RESP_JOIN_UNLIMIT, 10564> {
	std::uint32_t result;
	std::uint32_t battleId;
	float attributeBonus, otherBonus, scoreBonus;  // per cent
	std::int32_t fightForce;                       // the player's, in this battle
	Packed<std::uint32_t> usedItems[6];            // item types; 0: none
	std::uint8_t gap1;
	Packed<std::uint32_t> sections[20];  // the first stages; 0: none
	std::int8_t dropBoxes[20];           // above 0: this stage's boss carries a chest
	std::int32_t helperId;
	std::int32_t bossForce;
	std::uint8_t gap2[33];
	std::int8_t helperHead;
	std::uint8_t gap3[38];
	std::uint32_t equipmentCount;
	Props equipment[16];  // the helper's
	std::uint32_t godCount;
	std::uint32_t godGap, godId, godGaps[3];  // his god
	std::uint8_t gap4[60];
};
static_assert(sizeof(MSG_RESP_JOIN_UNLIMIT) == 905);

// How far a run has come, or how it has ended. As long as its scores.
template <std::uint16_t id>
struct RunReport : Message<RunReport<id>, id> {
	static constexpr int MOST = 1520;
	std::uint32_t battleId = 0;
	std::uint16_t seconds = 0;
	std::int8_t waves = 0;  // one more than have begun
	std::int8_t dropBoxes = 0;
	std::int32_t bombs = 0;  // used
	char signature[33] = {};
	std::int8_t scoreCount = 0;              // its low byte
	Packed<std::int32_t> scores[MOST] = {};  // gained from stage to stage
};
using MSG_REQ_QUIT_UNLIMIT = RunReport<10565>;
using MSG_REQ_Room_Rank = RunReport<10805>;
static_assert(sizeof(MSG_REQ_QUIT_UNLIMIT) == 58 + 4 * MSG_REQ_QUIT_UNLIMIT::MOST);

struct MSG_RESP_QUIT_UNLIMIT : Message<MSG_RESP_QUIT_UNLIMIT, 10566> {
	std::uint32_t result;
	std::uint32_t highestScore;
	std::uint16_t scoreMultiplier;  // per cent
	std::uint32_t totalScore;
	std::uint16_t baseGold, friendBonusGold;
	std::int32_t helperId;  // below 1: nobody flew along
	std::int32_t helperForce;
	std::uint8_t gap1[33];
	std::int8_t helperHead;
	char helperName[38];
	std::uint32_t rankUp;       // 1: the player has risen
	SimpleUs newRank, oldRank;  // his
	std::int8_t rewardCount;
	Packed<std::uint32_t> rewards[9];  // items that he owns by now
	std::int32_t paidChests;           // that he may still buy
	std::uint32_t displayCount;
	Packed<std::uint32_t> display[9];  // item types in the other chests
};
static_assert(sizeof(MSG_RESP_QUIT_UNLIMIT) == 355);

struct MSG_REQ_UNLIMIT_OPENBOX : Message<MSG_REQ_UNLIMIT_OPENBOX, 10603> {
	explicit MSG_REQ_UNLIMIT_OPENBOX(std::uint32_t battleId) : battleId(battleId) {}
	std::uint32_t battleId;
};
static_assert(sizeof(MSG_REQ_UNLIMIT_OPENBOX) == 16);

struct MSG_RESP_UNLIMIT_OPENBOX : Message<MSG_RESP_UNLIMIT_OPENBOX, 10604> {
	std::uint32_t result;
	std::int32_t paidChests;  // that he may still buy
	std::uint32_t itemId;
};
static_assert(sizeof(MSG_RESP_UNLIMIT_OPENBOX) == 24);

#pragma pack(pop)
