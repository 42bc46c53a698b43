// How the boss fleet's screens hear of what the server has said about it, and of each second that passes.
#pragma once

#include "engine/Engine.h"
#include "net/MsgHead.h"

inline constexpr char fleetNews[] = "_noti_pvpboss_boss_data";
inline constexpr char fleetSecond[] = "_noti_pvpboss_timer";

struct NOTIFICATION_MSGDATA : Object {
	NOTIFICATION_MSGDATA(int id, const MsgHead* message) : id(id), message(message) {}
	int id;                  // of the message
	const MsgHead* message;  // null where its id says it all; what didn't arrive reads as zero
};

struct NOTIFICATION_TIMER_TICK : Object {
	int seconds = 1;
};

inline void tellFleet(int id, const MsgHead* message = nullptr) {
	NOTIFICATION_MSGDATA news(id, message);
	notice::post(fleetNews, &news);
}
inline void tellFleet(const MsgHead& message) { tellFleet(message.usMsgType, &message); }
