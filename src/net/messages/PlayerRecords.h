// What the servers tell about the player: resources, counters and plane groups. Gaps are bytes that the game doesn't
// read.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/God.h"
#include "player/Tech_Effect.h"

#pragma pack(push, 1)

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
struct MSG_RESP_LOGIN_USERINFO : Message<MSG_RESP_LOGIN_USERINFO, 10005> {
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
struct MSG_RESP_REFRESHPLAYER : Message<MSG_RESP_REFRESHPLAYER, 10020> {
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

// How much news waits behind the hub's buttons.
struct MSG_SYS_NOTIFY : Message<MSG_SYS_NOTIFY, 10302> {
	std::int8_t friends, mail, raids, chat;
	std::int8_t tasks, hints[3], vitality, lastHint;  // tasks and vitality are hints, too
};
static_assert(sizeof(MSG_SYS_NOTIFY) == 22);

// The player's effects, by which many amounts and limits grow.
struct MSG_RESP_TECHEFFECT : Message<MSG_RESP_TECHEFFECT, 10751> {
	Tech_Effect effects;
};
static_assert(sizeof(MSG_RESP_TECHEFFECT) == 102);

#pragma pack(pop)
