// The player's tasks, achievements and vitality, and his daily sign-in. Gaps are bytes that nobody reads.
#pragma once

#include "net/MsgHead.h"
#include "net/messages/Props.h"

#pragma pack(push, 1)

// ---- the lists, which come in pages

struct TaskRecord {
	enum Status : std::int32_t { underWay = 0, finished = 1, claimed = 2 };

	std::int32_t id;
	std::int32_t progress;
	std::int32_t status;
};
static_assert(sizeof(TaskRecord) == 12);

struct MSG_REQ_TASK : Message<MSG_REQ_TASK, 10464> {
	explicit MSG_REQ_TASK(int list) : list(static_cast<std::uint8_t>(list)) {}
	std::uint8_t list;  // 1 main, 2 event, 3 daily; 4 asks for the vitality
};
static_assert(sizeof(MSG_REQ_TASK) == 13);

struct MSG_RESP_TASK : Message<MSG_RESP_TASK, 10465> {
	std::int8_t list;
	std::uint32_t count;
	std::uint8_t last;
	TaskRecord tasks[20];
};
static_assert(sizeof(MSG_RESP_TASK) == 258);

struct MSG_REQ_ACHIEVELIST : Message<MSG_REQ_ACHIEVELIST, 10023> {};

struct MSG_RESP_ACHIEVELIST : Message<MSG_RESP_ACHIEVELIST, 10024> {
	std::uint32_t count;
	std::uint8_t last;
	TaskRecord tasks[40];
};
static_assert(sizeof(MSG_RESP_ACHIEVELIST) == 497);

struct Temp_ActiveReward {
	std::int32_t id;
	std::int32_t value;  // of a step its status, as of a task; of a task how far the player has come
	std::int32_t gap;
};
static_assert(sizeof(Temp_ActiveReward) == 12);

struct MSG_RESP_ACTIVEREWARD : Message<MSG_RESP_ACTIVEREWARD, 10468> {
	std::uint32_t count;
	std::uint8_t last;
	Temp_ActiveReward steps[5];
	Temp_ActiveReward tasks[20];
};
static_assert(sizeof(MSG_RESP_ACTIVEREWARD) == 317);

// ---- their rewards

struct MSG_REQ_GET_TASKREWARD : Message<MSG_REQ_GET_TASKREWARD, 10466> {
	explicit MSG_REQ_GET_TASKREWARD(int id) : id(id) {}
	std::int32_t id;  // a task's, or a vitality step's
};
static_assert(sizeof(MSG_REQ_GET_TASKREWARD) == 16);

struct MSG_RESP_GET_TASKREWARD : Message<MSG_RESP_GET_TASKREWARD, 10467> {
	std::int32_t id;
	std::uint32_t list;
	std::uint32_t result;
	std::uint32_t count;
	Props rewards[10];  // the items
};
static_assert(sizeof(MSG_RESP_GET_TASKREWARD) == 388);

struct MSG_REQ_REWARDACHIEVE : Message<MSG_REQ_REWARDACHIEVE, 10025> {
	explicit MSG_REQ_REWARDACHIEVE(int id) : id(id) {}
	std::int32_t id;
};
static_assert(sizeof(MSG_REQ_REWARDACHIEVE) == 16);

struct MSG_RESP_REWARDACHIEVE : Message<MSG_RESP_REWARDACHIEVE, 10026> {
	std::uint32_t result;
	std::int32_t id;
	std::uint32_t count;
	Props rewards[10];
};
static_assert(sizeof(MSG_RESP_REWARDACHIEVE) == 384);

// The player has finished tasks. As long as its ids.
struct MSG_RESP_NOTIFYMAINTASK : Message<MSG_RESP_NOTIFYMAINTASK, 10602> {
	std::uint32_t count;
	Packed<std::int32_t> ids[1531];
};
static_assert(sizeof(MSG_RESP_NOTIFYMAINTASK) == 16 + 4 * 1531);

// ---- an invitation: the code is another player's id

struct MSG_REQ_INVITE_US : Message<MSG_REQ_INVITE_US, 10150> {
	explicit MSG_REQ_INVITE_US(std::int64_t code) : code(code) {}
	std::int64_t code;
};
static_assert(sizeof(MSG_REQ_INVITE_US) == 20);

struct MSG_RESP_INVITE_US : Message<MSG_RESP_INVITE_US, 10151> {
	static constexpr std::uint32_t accepted = 18024;
	std::uint32_t result;  // a text
};
static_assert(sizeof(MSG_RESP_INVITE_US) == 16);

// ---- the daily sign-in, which the server does by itself

struct MSG_RESP_CLAIM_CHECKIN_REWARD : Message<MSG_RESP_CLAIM_CHECKIN_REWARD, 10463> {
	std::uint32_t gap;
	std::int8_t day;  // 1 to 7
};
static_assert(sizeof(MSG_RESP_CLAIM_CHECKIN_REWARD) == 17);

#pragma pack(pop)
