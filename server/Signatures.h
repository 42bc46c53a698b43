// Results of fights count only when they are signed with the login's token and a salt that never travels.
#pragma once

#include <string>

#include "net/MsgHead.h"

// True also for requests that carry no signature.
bool isRightlySigned(const MsgHead& request, const std::string& authToken);
