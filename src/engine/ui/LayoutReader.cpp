#include "engine/ui/Layout.h"

namespace eng {

Layout* Layout::load(std::string_view) { return nullptr; }

}  // namespace eng
