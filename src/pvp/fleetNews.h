// How the boss fleet's screens hear of what the server has said about it, and of each second that passes.
#pragma once

#include "net/MessageNotice.h"

inline constexpr char fleetNews[] = "_noti_pvpboss_boss_data";
inline constexpr char fleetSecond[] = "_noti_pvpboss_timer";

inline void tellFleet(const MsgHead& message) { tellScreens(fleetNews, message); }
