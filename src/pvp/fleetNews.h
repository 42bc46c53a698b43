// How the boss fleet's screens ask the server, and hear of what it has said and of each second that passes.
#pragma once

#include "net/MessageNotice.h"

inline constexpr char fleetNews[] = "_noti_pvpboss_boss_data";
inline constexpr char fleetSecond[] = "_noti_pvpboss_timer";

// For what costs something or leads elsewhere: the busy sign keeps a second touch away until the answer has come.
void askFleet(const MsgHead&);

inline void tellFleet(const MsgHead& message) { tellScreens(fleetNews, message); }
