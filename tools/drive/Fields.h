// The fields of a message as scripts write them, in pairs: "size 17" is its whole length, "u8@16 1" a number at an offset
// from the start of the head, "text@20 Ada" a text there. The types are u8 i8 u16 u32 i32 i64 text.
#pragma once

#include <string>

#include "Words.h"

// Both take the message's id first: 10021 size 17 u8@16 1
std::string messageOf(const Words&);  // what isn't named is zero; without a size it is a head alone
bool fits(const std::string& message, const Words&);
