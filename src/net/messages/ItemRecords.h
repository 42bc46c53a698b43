// The player's items: the backpack, its changes, and what can be done with it. Results: 0 is success, others are mostly
// string ids. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/Props.h"

#pragma pack(push, 1)

// A page of the backpack; they come after the login.
struct MSG_RESP_OPENBACK : Message<MSG_RESP_OPENBACK, 10101> {
	std::uint8_t gap;
	std::uint32_t count;
	std::uint8_t last;  // not 0: no more pages follow
	Props items[6];
};
static_assert(sizeof(MSG_RESP_OPENBACK) == 234);

struct PropsChange {
	enum Operation : std::uint8_t { add = 0, remove = 1, modify = 2 };
	Operation operation;
	std::uint8_t gap[3];
	Props item;
};
static_assert(sizeof(PropsChange) == 40);

// Comes after every change of items, and is as long as its changes.
struct MSG_RESP_REFRESHPROPS : Message<MSG_RESP_REFRESHPROPS, 10575> {
	enum Cause : std::uint32_t { upgrade = 1, advance = 2 };
	std::int32_t count;
	std::uint32_t cause;
	PropsChange changes[153];
};
static_assert(sizeof(MSG_RESP_REFRESHPROPS) == 20 + 153 * 40);

enum UsePropOperation : std::uint8_t { LockProp = 0, SellProps = 1, ExtendBackpack = 2, UnlockProp = 4 };

// As long as its items.
struct MSG_REQUEST_USEPROP : Message<MSG_REQUEST_USEPROP, 10104> {
	static constexpr int MOST = 255;
	UsePropOperation operation;
	std::uint8_t count;
	Packed<std::uint32_t> items[MOST];  // ids
};
static_assert(sizeof(MSG_REQUEST_USEPROP) == 14 + 4 * MSG_REQUEST_USEPROP::MOST);

struct MSG_RESP_USEPROP : Message<MSG_RESP_USEPROP, 10105> {
	std::uint32_t result;
	UsePropOperation operation;
};
static_assert(sizeof(MSG_RESP_USEPROP) == 17);

// Asks to put an item into a plane group.
struct MSG_REQUEST_USE_EQUIP : Message<MSG_REQUEST_USE_EQUIP, 10571> {
	MSG_REQUEST_USE_EQUIP(std::uint32_t itemId, std::uint32_t group) : itemId(itemId), group(group) {}
	std::uint32_t itemId;
	std::uint32_t group;
};
static_assert(sizeof(MSG_REQUEST_USE_EQUIP) == 20);

struct MSG_RESP_USE_EQUIP : Message<MSG_RESP_USE_EQUIP, 10572> {
	std::uint32_t result;  // 0: done
};
static_assert(sizeof(MSG_RESP_USE_EQUIP) == 16);

// Feeds materials to an equipment.
struct MSG_REQUEST_EQUIPMENT_UP : Message<MSG_REQUEST_EQUIPMENT_UP, 10500> {
	std::uint8_t kind = 1;
	std::uint32_t itemId = 0;
	std::uint8_t materialCount = 0;
	Packed<std::uint32_t> materials[5] = {};
};
static_assert(sizeof(MSG_REQUEST_EQUIPMENT_UP) == 38);

struct MSG_RESP_EQUIPMENT_UP : Message<MSG_RESP_EQUIPMENT_UP, 10501> {
	std::uint32_t result;
	std::uint8_t kind;  // 1 upgraded
	std::uint8_t gap[10];
};
static_assert(sizeof(MSG_RESP_EQUIPMENT_UP) == 27);

// Asked for with a head only. A page of the types that the player has ever owned, as long as it is.
inline constexpr std::uint16_t MSG_REQ_ATLAS = 10469;
struct MSG_RESP_ATLAS : Message<MSG_RESP_ATLAS, 10470> {
	std::int32_t count;
	std::uint8_t last;  // not 0: no more pages follow
	Packed<std::uint32_t> types[50];
};
static_assert(sizeof(MSG_RESP_ATLAS) == 217);

#pragma pack(pop)
