// Opens web pages and mails in the player's own programs.
#pragma once

#include <string>

// By an argument list, never through a shell. Says nothing about the address, which may hold the login key.
void openAddress(const std::string& url);
