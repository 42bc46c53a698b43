/*
 * Turns the JSON text of a layout into a tree of widgets with its animations. read() parses the
 * text and calls widget() for the root, which looks up the maker of its kind, sets what the kinds
 * share and then builds the children by way of itself. Animations come last, since their tracks
 * look widgets up by path in the finished tree. Small helpers fetch single values, with fallbacks
 * for what doesn't fit.
 */
#include "engine/ui/LayoutReader.h"

#include <algorithm>
#include <cstdlib>
#include <map>

#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/system/Files.h"
#include "engine/ui/List.h"
#include "engine/ui/Pages.h"
#include "engine/ui/Widgets.h"

namespace eng {
namespace {

using namespace json;

constexpr int deepest = 50;            // widgets in widgets
constexpr double farthest = 100'000;   // points
constexpr double mostFrames = 36'000;  // ten minutes

float number(const Json& json, const char* key, double otherwise, double least = -farthest, double most = farthest) {
	return clamped(member(json, key), otherwise, least, most);
}

Vec2 pair(const Json& json, const char* key, Vec2 otherwise, double least = -farthest) {
	const Json& list = member(json, key);
	// Anything but two entries gives the whole fallback, not half a pair. The lower bound holds
	// for both numbers, which lets sizes ask for 0 or more.
	if (!list.IsArray() || list.Size() != 2) return otherwise;
	return {clamped(list[0], otherwise.x, least, farthest), clamped(list[1], otherwise.y, least, farthest)};
}

std::string_view picture(const Json& json, rapidjson::SizeType i = 0) {
	const Json& list = member(json, "pictures");
	return list.IsArray() && i < list.Size() ? text(list[i]) : std::string_view();
}

// "#rrggbb" or "#rrggbbaa"
RGBA colourOf(const Json& json, const char* key, RGBA otherwise) {
	const std::string hex(text(json, key));
	if ((hex.size() != 7 && hex.size() != 9) || hex[0] != '#') return otherwise;
	const auto part = [&hex](size_t at) {
		return static_cast<std::uint8_t>(std::strtoul(hex.substr(at, 2).c_str(), nullptr, 16));
	};
	// "#ff8000" gives 255, 128, 0 and full alpha; "#ff800080" has an alpha of 128.
	return {part(1), part(3), part(5), hex.size() == 9 ? part(7) : std::uint8_t{255}};
}

float font(const Json& json) { return number(json, "font", 24, 1, 200); }

// ---- what each kind has for itself

void panel(Layout& panel, const Json& json) {
	// The fallback is what the constructor set, so pages, which clip from the start, go on
	// clipping when the file says nothing.
	panel.clipping = yes(json, "clip", panel.clipping);
	panel.background(picture(json));
	panel.background(colourOf(json, "colour", {0, 0, 0, 0}));
}

Widget* makePanel(const Json& json) {
	Layout* made = make<Layout>();
	panel(*made, json);
	return made;
}

Widget* makeImage(const Json& json) { return Image::create(picture(json)); }

Widget* makeButton(const Json& json) {
	Button* button = Button::create(picture(json, 0), picture(json, 1), picture(json, 2));
	button->title(text(json, "text"));
	button->titlePoints = font(json);
	button->titleColour = colourOf(json, "colour", {});
	return button;
}

Widget* makeText(const Json& json) {
	TextBox* box = TextBox::create(text(json, "text"), font(json));
	const std::string_view align = text(json, "align");
	box->letters.align = align == "left" ? Lettering::left : align == "right" ? Lettering::right : Lettering::middle;
	box->letters.stand = Lettering::centre;
	box->colour = colourOf(json, "colour", {});
	const RGBA edge = colourOf(json, "outline", {0, 0, 0, 0});
	if (edge.a > 0) box->outline(edge, 2);
	return box;
}

Widget* makeInput(const Json& json) {
	Input* input = make<Input>();
	input->placeholder = text(json, "text");
	input->points = font(json);
	input->colour = colourOf(json, "colour", {});
	input->maxChars = static_cast<int>(number(json, "limit", 0, 0, 10'000));
	return input;
}

Widget* makeBar(const Json& json) {
	LoadingBar* bar = LoadingBar::create(picture(json));
	bar->setPercent(number(json, "percent", 100));
	bar->fromRight = text(json, "align") == "right";
	return bar;
}

Widget* makeTick(const Json& json) {
	TickBox* box = make<TickBox>();
	box->pictures(picture(json, 0), picture(json, 1));
	return box;
}

Widget* makeList(const Json& json) {
	List* list = make<List>();
	panel(*list, json);
	list->horizontal = text(json, "flow") == "row";
	list->spacing = number(json, "gap", 0);
	return list;
}

Widget* makePages(const Json& json) {
	Pages* pages = make<Pages>();
	panel(*pages, json);
	return pages;
}

Widget* makeScroll(const Json& json) {
	Scroll* scroll = make<Scroll>();
	panel(*scroll, json);
	return scroll;
}

// A new kind needs a maker and an entry here; if it keeps its children in its own way, children()
// has to know it too.
const std::map<std::string_view, Widget* (*)(const Json&)> kinds = {
    {"panel", makePanel}, {"image", makeImage}, {"button", makeButton}, {"text", makeText},   {"input", makeInput},
    {"bar", makeBar},     {"tick", makeTick},   {"list", makeList},     {"pages", makePages}, {"scroll", makeScroll}};

}  // namespace

// ---- the tree

Layout* LayoutReader::read(std::string_view json) {
	rapidjson::Document file;
	// The iterative parser doesn't recurse, so deeply nested text can't use up the stack here; the
	// building that follows is bounded by deepest.
	file.Parse<rapidjson::kParseIterativeFlag>(json.data(), json.size());
	if (file.HasParseError()) return nullptr;
	// An outermost widget that isn't a Layout gives null, the same as a text that doesn't parse.
	auto* root = dynamic_cast<Layout*>(widget(file, 0));
	if (root)
		for (const Json& each : items(file, "animations")) animation(*root, each);
	return root;
}

Widget* LayoutReader::widget(const Json& json, int depth) {
	const auto kind = kinds.find(text(json, "kind"));
	// The root has depth 0, so depth 50 is still built. A null costs only this widget and what is
	// below it, since children() goes on with the next.
	if (kind == kinds.end() || depth > deepest) return nullptr;
	Widget* made = kind->second(json);
	// The size has to be set before the children come, because a scroll view falls back to it for
	// its inner area.
	common(*made, json);
	children(*made, json, depth);
	return made;
}

void LayoutReader::common(Widget& widget, const Json& json) {
	widget.name = text(json, "name");
	// The bounds survive the way through float and fit an int; INT32_MAX would round up to
	// 2147483648 and no longer fit.
	widget.tag = static_cast<int>(number(json, "tag", -1, INT32_MIN, 2e9));
	widget.anchor = pair(json, "anchor", widget.anchor);
	widget.pos = pair(json, "at", {});
	const Vec2 size = pair(json, "size", {}, 0);
	widget.setSize({size.x, size.y});
	widget.setScale(number(json, "scale", 1));
	widget.rotation = number(json, "turn", 0);
	widget.z = static_cast<int>(number(json, "z", 0));
	widget.opacity = static_cast<int>(number(json, "alpha", 255, 0, 255));
	widget.tint = colourOf(json, "tint", {});
	widget.visible = !yes(json, "hidden", false);
	widget.touchEnabled = yes(json, "touch", widget.touchEnabled);
}

void LayoutReader::children(Widget& parent, const Json& json, int depth) {
	auto* list = dynamic_cast<List*>(&parent);
	auto* pages = dynamic_cast<Pages*>(&parent);
	auto* scroll = dynamic_cast<Scroll*>(&parent);
	// A list is a Scroll as well, but works out its inner size from its rows in doLayout().
	if (scroll && !list) {
		const Vec2 inner = pair(json, "inner", {parent.size().width, parent.size().height}, 0);
		scroll->innerSize({inner.x, inner.y});
	}
	for (const Json& each : items(json, "children")) {
		Widget* child = widget(each, depth + 1);
		if (!child) continue;
		// Lists and pages need insert(), which enters the child among their rows or pages; a plain
		// add() would leave it out of their laying out.
		if (list)
			list->insert(child);
		else if (pages)
			pages->insert(child);
		else if (scroll)
			scroll->inner()->add(child);
		else
			parent.add(child);
	}
}

// ---- animations

void LayoutReader::animation(Layout& root, const Json& json) {
	static const std::map<std::string_view, LayoutAnim::Does> does = {
	    {"move", LayoutAnim::move}, {"scale", LayoutAnim::scale}, {"turn", LayoutAnim::turn},
	    {"fade", LayoutAnim::fade}, {"tint", LayoutAnim::tint},   {"show", LayoutAnim::show}};

	LayoutAnim* anim = make<LayoutAnim>();
	// A bare pointer back, as the root owns the animation; ~Layout() sets it to null.
	anim->_root = &root;
	anim->_name = text(json, "name");
	anim->_frames = number(json, "frames", 0, 0, mostFrames);
	anim->_loops = yes(json, "loop", false);
	root._anims.emplace_back(anim);
	for (const Json& each : items(json, "tracks")) {
		const std::string_view path = text(each, "widget");
		Node* widget = path.empty() ? nullptr : root.find(path);
		const auto what = does.find(text(each, "does"));
		const Json& keys = member(each, "keys");
		// An empty path means the root and is stored as null, so a name that isn't found has to
		// drop the track, or it would change the root instead.
		if (what == does.end() || !keys.IsArray() || (!path.empty() && !widget)) continue;
		LayoutAnim::Track& track = anim->_tracks.emplace_back(LayoutAnim::Track{widget, what->second, {}, {}, 0});
		for (const Json& key : keys.GetArray()) {
			if (!key.IsArray() || key.Empty()) continue;
			LayoutAnim::Key& made = track.keys.emplace_back();
			// A key is the frame and up to three values: [30, 100, 50] becomes frame 30 with 100,
			// 50 and 0.
			made.frame = clamped(key[0], 0, 0, anim->_frames);
			for (rapidjson::SizeType i = 1; i < std::min(key.Size(), 4u); ++i)
				made.values[i - 1] = clamped(key[i], 0, -farthest, farthest);
		}
		// apply() relies on this order. Keys on the same frame stay as the file has them, and the
		// last of them wins.
		std::ranges::stable_sort(track.keys, {}, &LayoutAnim::Key::frame);
	}
}

Layout* Layout::load(std::string_view path) {
	Layout* root = LayoutReader::read(files::read(path));
	if (root)
		root->_file = path;
	else
		log("No such layout, or a damaged one: %.*s", static_cast<int>(path.size()), path.data());
	return root;
}

}  // namespace eng
