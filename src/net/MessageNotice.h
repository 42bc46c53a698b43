// How open screens hear of a message that no manager keeps.
#pragma once

#include <string_view>

#include "engine/Engine.h"
#include "net/MsgHead.h"

struct NOTIFICATION_WITH_DATA : Object {
	explicit NOTIFICATION_WITH_DATA(const MsgHead& message) : id(message.usMsgType), message(message) {}
	int id;
	const MsgHead& message;  // what didn't arrive reads as zero
};

// The payload of notifications that begin with "N_", and of the gods' own.
struct NOTIFICATION_COMMON_STRUCT : Object {
	NOTIFICATION_COMMON_STRUCT(const char* name, const MsgHead& message) : name(name), data(&message) {}
	const char* name;
	const MsgHead* data;
};

inline void tellScreens(std::string_view notification, const MsgHead& message) {
	NOTIFICATION_WITH_DATA news(message);
	notice::post(notification, &news);
}

// What a payload of either kind brings; null when it is something else.
inline const MsgHead* messageOf(const Object* payload) {
	if (const auto* news = dynamic_cast<const NOTIFICATION_WITH_DATA*>(payload)) return &news->message;
	const auto* news = dynamic_cast<const NOTIFICATION_COMMON_STRUCT*>(payload);
	return news ? news->data : nullptr;
}

// The same as its record: if (const auto* answer = recordOf<MSG_RESP_AUCTION_LIST>(payload)) ...
template <class Record>
const Record* recordOf(const Object* payload) {
	const MsgHead* message = messageOf(payload);
	return message && message->usMsgType == Record::ID ? static_cast<const Record*>(message) : nullptr;
}
