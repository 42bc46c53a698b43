// What the game remembers from run to run, by key. Holds the login key: only its owner may read the file.
#pragma once

#include <string>
#include <string_view>

namespace eng::settings {

void open(const std::string& file);  // the stage does it
int getInt(std::string_view key, int otherwise = 0);
bool getBool(std::string_view key, bool otherwise = false);
std::string getText(std::string_view key);
void setInt(std::string_view key, int);
void setBool(std::string_view key, bool);
void setText(std::string_view key, std::string_view);
void flush();

}  // namespace eng::settings
