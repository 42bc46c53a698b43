// What the servers tell about a player: resources and counters, owned items, plane groups with their gods. Gaps are
// bytes that the game doesn't read.
#pragma once

#include "net/MsgHead.h"

#pragma pack(push, 1)

// An owned item.
struct Props {
	std::int8_t resType;
	std::uint8_t gap1[3];
	std::uint32_t typeId;  // of the table item_type
	std::int32_t count;
	std::uint32_t id;
	std::uint32_t usedBy;  // plane group 1 to 4; 0 none
	std::int8_t lock;      // above 0: locked by the player
	std::uint8_t gap2;
	std::uint16_t level;
	std::int32_t exp;  // since the last level
	std::uint8_t gap3[8];
};
static_assert(sizeof(Props) == 36);

struct God {
	std::uint32_t id;  // type x 10000 + star x 100 + grade; 0: none
	std::uint32_t level;
	std::uint8_t extraGrade;
	std::uint8_t chipCredit;  // chips that the next grade costs less
	std::uint8_t gap[2];
	std::uint32_t garrisonGroup;  // 1 to 4; 0 none
};
static_assert(sizeof(God) == 16);

// Chips of a god or a boss.
struct ChipInfo {
	std::int32_t id;  // item type
	std::int32_t count;
};
static_assert(sizeof(ChipInfo) == 8);

// A plane group and the god stationed in it.
struct FighterPlaneForce {
	std::uint32_t group;  // 1 to 4
	std::int32_t forceValue;
	std::int32_t godPercent;  // how much of the god's values counts
	std::uint8_t gap[4];
	God god;
};
static_assert(sizeof(FighterPlaneForce) == 32);

// A card of the lottery that works for a while.
struct CardEffect {
	std::uint32_t cardId;
	std::uint8_t gap[12];
	std::int64_t secondsLeft;
};
static_assert(sizeof(CardEffect) == 24);

// The answer that completes the login: the player's whole state.
struct MSG_RESP_LOGIN_USERINFO : MsgHead {
	std::uint8_t gap1[4];
	std::uint32_t playerId;
	std::uint8_t gap2[4];
	std::int8_t vipLevel;
	std::uint8_t gap3[3];
	std::uint32_t pvpEnergy;
	std::uint8_t gap4[20];
	std::uint64_t qorId;  // the account at the maker's service
	std::uint64_t channelId;
	std::int8_t channel;
	std::uint8_t gap5;
	std::int8_t headIcon;
	std::uint8_t gap6;
	char name[88];
	std::uint32_t forces;
	std::uint16_t additional;
	std::uint8_t gap7[14];
	std::uint32_t action;
	std::uint32_t actionAge;  // seconds since the last action point came back; 0 when none is due
	std::uint8_t gap8[4];
	std::uint32_t vipRewardBits;
	std::uint16_t actionGot;
	std::uint8_t gap9[2];
	std::int8_t buyActionNum;
	std::uint8_t gap10[3];
	std::uint16_t backPackMax;
	std::uint8_t gap11[2];
	std::uint32_t pvpBattleAttackNum;
	std::uint8_t gap12[6];
	std::int16_t guideStep;
	std::uint8_t gap13[20];
	std::uint16_t pvpBattleToken;
	std::uint8_t gap14;
	std::uint8_t pvpBossQueue;
	std::uint32_t lotteryTimes[3];
	std::uint8_t gap15[20];
	std::uint32_t bossChips;
	std::uint8_t gap16[8];
	std::uint32_t sweepCards;
	std::uint8_t gap17[4];
	std::uint32_t honor;
	std::uint8_t gap18[16];
	std::uint32_t soundOn;  // not 0: the player hears everything from the next start on
	std::uint32_t diamond;
	std::uint32_t rechargeTotal;
	std::uint32_t gold;
	std::uint32_t energy;
	std::uint8_t gap19[12];
	FighterPlaneForce groups[4];
	char authToken[24];
};
static_assert(sizeof(MSG_RESP_LOGIN_USERINFO) == 500);

// Comes after every change of the player's resources.
struct MSG_RESP_REFRESHPLAYER : MsgHead {
	std::int8_t headIcon;
	std::uint32_t diamond;
	std::uint32_t vipLevel;
	std::uint32_t rechargeTotal;
	std::uint32_t gold;
	std::uint32_t energy;
	std::uint32_t unionId;
	std::uint32_t honor;
	std::uint32_t activityId;
	std::uint32_t activityPoint;
	std::uint32_t forces;
	std::uint16_t additional;
	std::uint32_t action;
	std::uint32_t actionTime;  // seconds until the next action point
	std::uint32_t assGold;
	std::uint32_t vipRewardBits;
	std::uint16_t actionGot;
	std::uint8_t gap1[2];
	std::int8_t buyActionNum;
	std::uint8_t gap2[3];
	std::uint16_t backPackMax;
	std::uint8_t gap3[2];
	std::uint32_t pvpBattleAttackNum;
	std::uint8_t gap4[6];
	std::int16_t guideStep;
	std::uint8_t gap5[20];
	std::uint16_t pvpBattleToken;
	std::uint8_t gap6;
	std::uint8_t pvpBossQueue;
	std::uint32_t lotteryTimes[3];
	std::uint8_t gap7[20];
	std::uint32_t bossChips;
	std::uint8_t gap8[4];
	std::uint32_t activityRewards;  // flags, for `activityId`
	std::uint32_t sweepCards;
	std::uint32_t otherActivityId;  // when `activityId` is 0
	std::uint8_t gap9[6];
	std::uint16_t pvpHealth;
	std::uint8_t gap10[12];
	FighterPlaneForce groups[4];
	std::int32_t cardEffectCount;
	CardEffect cardEffects[10];
};
static_assert(sizeof(MSG_RESP_REFRESHPLAYER) == 563);

// The player has finished tasks: as many ids of 32 bits follow.
struct MSG_RESP_NOTIFYMAINTASK : MsgHead {
	std::uint32_t count;
};
static_assert(sizeof(MSG_RESP_NOTIFYMAINTASK) == 16);

// Asks to put an item into a plane group.
struct MSG_REQUEST_USE_EQUIP : MsgHead {
	MSG_REQUEST_USE_EQUIP(std::uint32_t itemId, std::uint32_t group)
	    : MsgHead{sizeof(MSG_REQUEST_USE_EQUIP), 10571}, itemId(itemId), group(group) {}
	std::uint32_t itemId;
	std::uint32_t group;
};
static_assert(sizeof(MSG_REQUEST_USE_EQUIP) == 20);

struct MSG_RESP_USE_EQUIP : MsgHead {
	std::uint32_t result;  // 0: done
};
static_assert(sizeof(MSG_RESP_USE_EQUIP) == 16);

#pragma pack(pop)
