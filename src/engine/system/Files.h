// The content that came with the game, and the folder that it may write to.
#pragma once

#include <string>
#include <string_view>

namespace eng::files {

void open(std::string content, std::string writable);  // folders; the stage does it
std::string writable();                                // ends with the separator
std::string full(std::string_view name);               // path of a file of the content: "UI/UI_Tip.json"
std::string read(std::string_view name);               // all bytes; empty when missing
bool exists(std::string_view name);

}  // namespace eng::files
