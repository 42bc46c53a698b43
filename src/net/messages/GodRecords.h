// The player's gods: what he asks for them, and what has become of them and of their chips.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/God.h"
#include "net/messages/Props.h"

#pragma pack(push, 1)

struct MSG_REQ_GOD : Message<MSG_REQ_GOD, 10756> {
	enum Operation : std::uint8_t { raiseLevel = 0, raiseGrade = 1, garrison = 2 };
	explicit MSG_REQ_GOD(Operation operation, int god, int group = 0) : operation(operation), god(god), group(group) {}
	Operation operation;
	std::uint32_t god;
	std::uint32_t group;  // a plane group, to garrison him there
};
static_assert(sizeof(MSG_REQ_GOD) == 21);

struct MSG_RESP_GOD : Message<MSG_RESP_GOD, 10757> {
	MSG_REQ_GOD::Operation operation;
	std::uint32_t result;
};
static_assert(sizeof(MSG_RESP_GOD) == 17);

struct MSG_REQ_GOD_STAR : Message<MSG_REQ_GOD_STAR, 10758> {
	explicit MSG_REQ_GOD_STAR(int god) : god(god) {}
	std::uint32_t god;
};
static_assert(sizeof(MSG_REQ_GOD_STAR) == 16);

struct MSG_RESP_GOD_STAR : Message<MSG_RESP_GOD_STAR, 10759> {
	std::uint32_t result;
};
static_assert(sizeof(MSG_RESP_GOD_STAR) == 16);

// Makes him as he was when he came, for a refund.
struct MSG_REQ_GOD_RETURN : Message<MSG_REQ_GOD_RETURN, 10760> {
	explicit MSG_REQ_GOD_RETURN(int god) : god(god) {}
	std::uint32_t god;
};
static_assert(sizeof(MSG_REQ_GOD_RETURN) == 16);

// As long as its items.
struct MSG_RESP_GOD_RETURN : Message<MSG_RESP_GOD_RETURN, 10761> {
	std::uint32_t result;
	std::uint32_t count;
	Props items[100];  // beside what the content's tables pay
};
static_assert(sizeof(MSG_RESP_GOD_RETURN) == 20 + 100 * 36);

// Comes after the login and after every change, and is as long as its changes. A god whose id changes goes, and comes.
struct GodChange {
	enum Operation : std::uint8_t { add = 0, remove = 1, modify = 2 };
	Operation operation;
	std::uint8_t gap[3];
	God god;
};
struct MSG_RESP_REFRESHGOD : Message<MSG_RESP_REFRESHGOD, 10765> {
	std::int32_t count;
	GodChange changes[300];
};
static_assert(sizeof(MSG_RESP_REFRESHGOD) == 16 + 300 * 20);

// The same for chips.
struct ChipChange {
	GodChange::Operation operation;
	std::uint8_t gap[3];
	ChipInfo chips;
};
struct MSG_RESP_REFRESHGODCHIP : Message<MSG_RESP_REFRESHGODCHIP, 10766> {
	std::int32_t count;
	ChipChange changes[300];
};
static_assert(sizeof(MSG_RESP_REFRESHGODCHIP) == 16 + 300 * 12);

#pragma pack(pop)
