// Unions: their lists, members, news and settings, and the galaxies they fight over. Gaps are bytes that nobody reads.
// Pages count from 0. Where a result is also an error code, MgrUnion::popNotes() knows its text.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/RankToClient.h"

#pragma pack(push, 1)

// ---- the list of unions

struct MSG_REQ_ALLYRANK : Message<MSG_REQ_ALLYRANK, 10903> {
	enum Kind : std::uint8_t { all = 0, friends = 1, enemies = 2, requests = 3, search = 5 };
	Kind kind = all;
	std::int32_t value = 0;  // the page, or the union searched for
};
static_assert(sizeof(MSG_REQ_ALLYRANK) == 17);

struct AllyRank {
	// What the union is to the player's own one, by which its row offers something.
	enum Mode : std::uint16_t { any = 0, friendly = 1, atWar = 2, plain = 3, asksForFriendship = 4, marked = 5 };
	std::int32_t unionId;
	std::int32_t leastForce;  // of who joins; 0: any
	std::uint8_t gap1[2];
	Mode mode;
	std::int32_t warSeconds;  // since it was declared
	std::int8_t emblem;       // a head
	std::uint8_t gap2;
	std::uint8_t members, mostMembers;
	char name[32];
	std::int32_t rating;
};
static_assert(sizeof(AllyRank) == 56);

struct MSG_RESP_ALLYRANK : Message<MSG_RESP_ALLYRANK, 10953> {
	MSG_REQ_ALLYRANK::Kind kind;
	std::uint16_t pages;
	std::uint8_t gap[4];
	std::int16_t page;
	std::int8_t count;
	AllyRank unions[10];  // a search that finds none has one with the id 0
};
static_assert(sizeof(MSG_RESP_ALLYRANK) == 582);

// ---- one union

struct MSG_REQ_ALLY_INFO : Message<MSG_REQ_ALLY_INFO, 10914> {
	explicit MSG_REQ_ALLY_INFO(int unionId) : unionId(unionId) {}
	std::int32_t unionId;
};
static_assert(sizeof(MSG_REQ_ALLY_INFO) == 16);

struct MSG_RESP_ALLY_INFO : Message<MSG_RESP_ALLY_INFO, 10964> {
	enum Setting : std::int32_t { takesEverybody = 1, wantsForce = 4 };
	std::int32_t unionId;  // below 0: an error code
	std::uint8_t gap1;
	std::int32_t level, experience;
	char name[32], chief[32];
	std::int32_t members, mostMembers;
	std::int32_t galaxies;
	std::int32_t settings;
	std::uint8_t gap2[4];
	std::uint8_t position;    // the player's in it
	std::int32_t leastForce;  // of who joins
	std::int32_t energy;
	std::uint8_t emblem;  // a head
	char declaration[200];
	char notice[201];
};
static_assert(sizeof(MSG_RESP_ALLY_INFO) == 520);

struct MSG_REQ_ALLY_CHANGENAME : Message<MSG_REQ_ALLY_CHANGENAME, 10901> {
	enum Kind : std::uint8_t { unionName = 0, declaration = 1, notice = 2 };
	Kind kind = unionName;
	char text[150] = {};  // without a zero when it is full
};
static_assert(sizeof(MSG_REQ_ALLY_CHANGENAME) == 163);

struct MSG_RESP_ALLY_CHANGENAME : Message<MSG_RESP_ALLY_CHANGENAME, 10951> {
	std::int32_t result;
};
static_assert(sizeof(MSG_RESP_ALLY_CHANGENAME) == 16);

struct MSG_REQ_ALLY_CHANGESETTING : Message<MSG_REQ_ALLY_CHANGESETTING, 10902> {
	explicit MSG_REQ_ALLY_CHANGESETTING(int settings) : settings(settings) {}
	std::int32_t settings;
};
static_assert(sizeof(MSG_REQ_ALLY_CHANGESETTING) == 16);

struct MSG_RESP_ALLY_CHANGESETTING : Message<MSG_RESP_ALLY_CHANGESETTING, 10952> {
	std::int32_t result;  // below 0: an error code
};
static_assert(sizeof(MSG_RESP_ALLY_CHANGESETTING) == 16);

inline constexpr std::uint16_t MSG_REQ_ALLY_CREATE = 10905, MSG_REQ_ALLY_DEL = 10906;  // heads only

struct MSG_RESP_ALLY_CREATE : Message<MSG_RESP_ALLY_CREATE, 10955> {
	std::int32_t result;  // the new union's id, or an error code below 1
};
static_assert(sizeof(MSG_RESP_ALLY_CREATE) == 16);

struct MSG_RESP_ALLY_DEL : Message<MSG_RESP_ALLY_DEL, 10956> {
	std::int32_t result;
};
static_assert(sizeof(MSG_RESP_ALLY_DEL) == 16);

// ---- members, and who wants to be one

struct MSG_REQ_ALLY_MRANK : Message<MSG_REQ_ALLY_MRANK, 10904> {
	std::int32_t unionId = 0;
	std::uint16_t page = 0;
};
static_assert(sizeof(MSG_REQ_ALLY_MRANK) == 18);

struct AllyMemberRank {
	std::int32_t playerId;
	std::int8_t head;
	char name[33];
	std::uint8_t position;  // 0 leads, 3 is a plain member
	std::uint8_t gap1;
	std::int32_t credit;
	std::uint8_t gap2[4];
	std::int32_t lastOnline;  // as the server's clock has it
	std::uint8_t gap3[12];
	std::int32_t force;
	std::uint8_t gap4[4];
};
static_assert(sizeof(AllyMemberRank) == 72);

struct MSG_RESP_ALLY_MRANK : Message<MSG_RESP_ALLY_MRANK, 10954> {
	std::uint16_t pages;
	std::uint8_t gap1[4];
	std::int16_t page;
	std::uint8_t gap2[2];
	std::int8_t count;
	AllyMemberRank members[50];
};
static_assert(sizeof(MSG_RESP_ALLY_MRANK) == 23 + 50 * 72);

struct MSG_REQ_ALLY_MREQ : Message<MSG_REQ_ALLY_MREQ, 10910> {
	explicit MSG_REQ_ALLY_MREQ(int page) : page(static_cast<std::uint16_t>(page)) {}
	std::uint16_t page;
};
static_assert(sizeof(MSG_REQ_ALLY_MREQ) == 14);

struct MSG_RESP_ALLY_MREQ : Message<MSG_RESP_ALLY_MREQ, 10960> {
	std::uint16_t pages;
	std::int16_t page;
	std::int8_t count;
	RankToClient players[50];
};
static_assert(sizeof(MSG_RESP_ALLY_MREQ) == 17 + 50 * 64);

struct MSG_REQ_ALLYMEMBER_OPER : Message<MSG_REQ_ALLYMEMBER_OPER, 10907> {
	enum Operation : std::int32_t { apply = 0, accept = 1, remove = 4, handOver = 5 };
	std::int32_t playerId = 0;  // who does it
	std::int32_t target = 0;    // to whom
	Operation operation = apply;
	std::int32_t unionId = 0;
};
static_assert(sizeof(MSG_REQ_ALLYMEMBER_OPER) == 28);

struct MSG_RESP_ALLYMEMBER_OPER : Message<MSG_RESP_ALLYMEMBER_OPER, 10957> {
	std::uint8_t gap[4];
	MSG_REQ_ALLYMEMBER_OPER::Operation operation;
	std::int32_t unionId;  // 0 while an application waits, -1 for who has left
	std::int32_t result;
};
static_assert(sizeof(MSG_RESP_ALLYMEMBER_OPER) == 28);

// ---- between unions

struct MSG_REQ_ALLYUNION_OPER : Message<MSG_REQ_ALLYUNION_OPER, 10908> {
	enum Operation : std::int32_t { ask = 0, agree = 1, refuse = 2, declareWar = 3 };  // refuse also ends a friendship
	std::int32_t playerId = 0;
	Operation operation = ask;
	std::int32_t ownUnion = 0, targetUnion = 0;
};
static_assert(sizeof(MSG_REQ_ALLYUNION_OPER) == 28);

struct MSG_RESP_ALLYUNION_OPER : Message<MSG_RESP_ALLYUNION_OPER, 10958> {
	std::uint8_t gap[4];
	MSG_REQ_ALLYUNION_OPER::Operation operation;
	std::int32_t result;
};
static_assert(sizeof(MSG_RESP_ALLYUNION_OPER) == 24);

// ---- news

struct MSG_REQ_ALLY_NEWS : Message<MSG_REQ_ALLY_NEWS, 10909> {
	explicit MSG_REQ_ALLY_NEWS(int page) : page(static_cast<std::uint16_t>(page)) {}
	std::uint16_t page;
};
static_assert(sizeof(MSG_REQ_ALLY_NEWS) == 14);

struct MsgAllyNews {
	std::uint32_t kind;  // which text tells it
	std::uint8_t gap[136];
	char first[132], second[132], third[128];  // names
	std::int32_t galaxyId;
	std::int32_t value;
	std::int32_t flag;
	std::int32_t seconds;  // from now to when it happened: below 0
};
static_assert(sizeof(MsgAllyNews) == 548);

struct MSG_RESP_ALLY_NEWS : Message<MSG_RESP_ALLY_NEWS, 10959> {
	std::uint16_t pages;  // 0 is 1
	std::int16_t page;
	std::int8_t count;
	MsgAllyNews news[10];
};
static_assert(sizeof(MSG_RESP_ALLY_NEWS) == 17 + 10 * 548);

// ---- donations

struct MSG_REQ_ALLY_DONATE : Message<MSG_REQ_ALLY_DONATE, 10915> {
	std::int32_t resource = 0;  // 5: energy
	std::int32_t extra = 0;
	std::int32_t option = 0;  // 1 to 4, by size
	std::uint8_t gap = 0;
};
static_assert(sizeof(MSG_REQ_ALLY_DONATE) == 25);

struct MSG_RESP_ALLY_DONATE : Message<MSG_RESP_ALLY_DONATE, 10965> {
	enum Result : std::int32_t { donated = 0, noneLeft = 1039, refused = 1054 };
	Result result;
	std::uint8_t bought;  // extra donations today
};
static_assert(sizeof(MSG_RESP_ALLY_DONATE) == 17);

// ---- galaxies

struct MSG_REQ_KINGDOMRANK : Message<MSG_REQ_KINGDOMRANK, 10912> {
	enum Kind : std::uint8_t { all = 0, own = 1, atWar = 2 };
	Kind kind = all;
	std::uint16_t page = 0;
};
static_assert(sizeof(MSG_REQ_KINGDOMRANK) == 15);

struct KingdomRank {
	enum State : std::uint16_t { others = 0, open = 2, ours = 3 };
	std::int32_t galaxyId;
	std::uint8_t gap[4];
	std::int32_t holder;  // a union; 0: none
	State state;
	char holderName[34];
	std::int32_t level, durability;
	std::int32_t repairCost;  // in energy of the union
	std::int32_t warSeconds;  // since the war for it began; 0: there is none
};
static_assert(sizeof(KingdomRank) == 64);

struct MSG_RESP_KINGDOMRANK : Message<MSG_RESP_KINGDOMRANK, 10962> {
	std::int8_t kind;
	std::uint16_t pages;
	std::int16_t page;
	std::int8_t count;
	KingdomRank galaxies[10];
	std::uint8_t gap[2];
	std::int16_t target;  // the galaxy that the union has marked
};
static_assert(sizeof(MSG_RESP_KINGDOMRANK) == 662);

struct MSG_REQ_KINGDOM_OPER : Message<MSG_REQ_KINGDOM_OPER, 10911> {
	enum Operation : std::int32_t { upgrade = 0, repair = 1, collect = 2 };
	Operation operation = upgrade;
	std::int32_t galaxyId = 0;
};
static_assert(sizeof(MSG_REQ_KINGDOM_OPER) == 20);

struct MSG_RESP_KINGDOM_OPER : Message<MSG_RESP_KINGDOM_OPER, 10961> {
	std::uint8_t gap[4];
	MSG_REQ_KINGDOM_OPER::Operation operation;
	std::int32_t rewardId;
	std::int32_t result;  // below 0 an error code, else how much was collected
};
static_assert(sizeof(MSG_RESP_KINGDOM_OPER) == 28);

struct MSG_REQ_ALLY_CHANGETARGET : Message<MSG_REQ_ALLY_CHANGETARGET, 10913> {
	explicit MSG_REQ_ALLY_CHANGETARGET(int galaxyId) : galaxyId(galaxyId) {}
	std::int32_t galaxyId;
};
static_assert(sizeof(MSG_REQ_ALLY_CHANGETARGET) == 16);

struct MSG_RESP_ALLY_CHANGETARGET : Message<MSG_RESP_ALLY_CHANGETARGET, 10963> {
	std::int32_t result;  // an error code below 1
};
static_assert(sizeof(MSG_RESP_ALLY_CHANGETARGET) == 16);

#pragma pack(pop)
