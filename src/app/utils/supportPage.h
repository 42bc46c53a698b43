// Opens pages of the maker's support site, signed in as this player. His login key goes to that site only.
#pragma once

#include <string>

// The support chat. `topic` is a page below its own: "/payment", or empty. Nothing happens without a login key.
void openSupportPage(const std::string& topic = "");
void openForum();
void openServicePage();
