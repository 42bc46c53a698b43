// Warns whoever writes the content when a row names a file that isn't there; the game goes on.
#pragma once

#include <string>

// The text has a place for the id and one for the path.
void checkFileIsExist(const char* text, int id, const std::string& path);
