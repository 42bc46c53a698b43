#include "engine/core/Witness.h"

#include <set>

#include "engine/core/Log.h"

namespace eng {
namespace {

std::function<void(Seen, const std::string&)> heard;

}  // namespace

void seen(Seen kind, std::string_view what) {
	if (heard) heard(kind, std::string(what));
}

void missing(const std::string& kind, const std::string& what) {
	seen(Seen::missing, what);
	static std::set<std::string> logged;
	if (logged.insert(what).second) log("No %s here: %s", kind.c_str(), what.c_str());
}

void onSeen(std::function<void(Seen, const std::string&)> listener) { heard = std::move(listener); }

void messageBox(std::string_view text, std::string_view title) {
	log("%.*s: %.*s", static_cast<int>(title.size()), title.data(), static_cast<int>(text.size()), text.data());
	seen(Seen::box, text);
}

}  // namespace eng
