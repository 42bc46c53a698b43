// Opens the maker's support chat as a web page, signed in as this player.
#pragma once

#include <string>

// `topic` is a page below the chat's own: "/payment", or empty. Nothing happens without a login key.
void openSupportPage(const std::string& topic = "");
