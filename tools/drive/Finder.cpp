#include "Finder.h"

#include <algorithm>

#include "Words.h"
#include "app/frame/LayerBase.h"

namespace {

void collect(const Node& root, const std::string& name, std::vector<Node*>& found) {
	for (const auto& child : root.children()) {
		if (child->name == name) found.push_back(child);
		collect(*child, name, found);
	}
}

// "ListView_1[2]" -> "ListView_1" and 2; -1 without an index.
int takeIndex(std::string& step) {
	const auto open = step.rfind('[');
	if (open == std::string::npos || step.back() != ']') return -1;
	const int index = numberOf<int>(step.substr(open + 1, step.size() - open - 2));
	step.resize(open);
	return index;
}

Node* row(Node* of, int index) {
	if (const auto* list = dynamic_cast<List*>(of)) return list->item(index);
	if (const auto* pages = dynamic_cast<Pages*>(of)) return pages->page(index);
	const auto& children = of->children();
	return index < static_cast<int>(children.size()) ? children[index].get() : nullptr;
}

// One name below one node: a direct child first, then the only one that fits, then the only one that is shown.
Node* step(const Node& root, const std::string& name) {
	if (Node* direct = root.child(name)) return direct;
	std::vector<Node*> found;
	collect(root, name, found);
	if (found.size() > 1) std::erase_if(found, [](const Node* node) { return !node->shown(); });
	if (found.size() > 1)
		throw std::runtime_error(std::to_string(found.size()) + " widgets are called \"" + name + "\"; say which");
	return found.empty() ? nullptr : found.front();
}

Node* rootOf(std::string& path) {
	const auto slash = path.find('/');
	if (slash == std::string::npos || path.find_first_not_of("0123456789") != slash) return Stage::get()->running();
	const int id = numberOf<int>(path.substr(0, slash));
	path.erase(0, slash + 1);
	Node* screen = findScreen(id);
	if (!screen) throw std::runtime_error("screen " + std::to_string(id) + " isn't open");
	return screen;
}

}  // namespace

Node* findWidget(const std::string& name) {
	std::string path = name;
	if (!Stage::get() || Stage::get()->ended()) throw std::runtime_error("the game has ended");
	Node* at = rootOf(path);
	if (!at) throw std::runtime_error("no scene runs");
	for (std::size_t begin = 0; begin <= path.size();) {
		const auto end = std::min(path.find('>', begin), path.size());
		std::string part = path.substr(begin, end - begin);
		std::vector<int> indexes;  // the last one first
		for (int index = takeIndex(part); index >= 0; index = takeIndex(part)) indexes.push_back(index);
		at = step(*at, part);
		for (; at && !indexes.empty(); indexes.pop_back()) at = row(at, indexes.back());
		if (!at) throw std::runtime_error("there is no \"" + path.substr(0, end) + "\"");
		begin = end + 1;
	}
	return at;
}

Vec2 middleOf(const Node& node) { return node.toWindow(node.box().middle()); }

std::string describe(const Node* node) {
	if (!node) return "nothing";
	std::string path = node->name.empty() ? "a widget without a name" : "\"" + node->name + "\"";
	for (const Node* up = node; up; up = up->parent()) {
		if (const auto* screen = dynamic_cast<const LayerBase*>(up))
			return path + " of screen " + std::to_string(screen->id());
	}
	return path;
}
