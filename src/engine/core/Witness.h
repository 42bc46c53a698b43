// What tests and the script player want to hear of, beside the log: message boxes, sounds, missing things.
#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace eng {

enum class Seen { box, sound, missing };

void seen(Seen kind, std::string_view what);
void missing(const std::string& kind, const std::string& what);  // something of the content; logged the first time
void onSeen(std::function<void(Seen, const std::string& what)> listener);

// A warning for the developers: a log line, never a window in the player's way.
void messageBox(std::string_view text, std::string_view title);

}  // namespace eng
