#include "engine/system/Settings.h"

namespace eng::settings {

void open(const std::string&) {}
int getInt(std::string_view, int otherwise) { return otherwise; }
bool getBool(std::string_view, bool otherwise) { return otherwise; }
std::string getText(std::string_view) { return {}; }
void setInt(std::string_view, int) {}
void setBool(std::string_view, bool) {}
void setText(std::string_view, std::string_view) {}
void flush() {}

}  // namespace eng::settings
