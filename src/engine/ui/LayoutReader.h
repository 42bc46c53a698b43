// Builds the widgets of one layout file. What a file leaves out or says wrongly keeps its usual value.
#pragma once

#include <rapidjson/document.h>

#include "engine/ui/Layout.h"

namespace eng {

class LayoutReader {
public:
	// Null when the text is no layout.
	static Layout* read(std::string_view json);

private:
	using Json = rapidjson::Value;

	static Widget* widget(const Json&, int depth);
	static void common(Widget&, const Json&);
	static void children(Widget&, const Json&, int depth);
	static void animation(Layout& root, const Json&);
};

}  // namespace eng
