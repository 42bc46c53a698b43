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

inline void tellScreens(std::string_view notification, const MsgHead& message) {
	NOTIFICATION_WITH_DATA news(message);
	notice::post(notification, &news);
}
