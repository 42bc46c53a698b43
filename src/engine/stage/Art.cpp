#include "engine/stage/Art.h"

namespace eng::pictures {

Art file(std::string_view) { return nullptr; }
Art frame(std::string_view) { return nullptr; }
bool loadSheet(std::string_view, std::string_view) { return false; }
void dropSheet(std::string_view) {}
void dropFrame(std::string_view) {}
void dropUnused() {}
void purge() {}

}  // namespace eng::pictures
