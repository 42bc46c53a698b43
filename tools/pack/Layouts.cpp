/*
 * Turns the layout files below data/ui into JSON files for the game and returns the captions that
 * need a string id. Each file is read, its root gets a size and a place, arrange() places the
 * rest, and LayoutWriter writes it out, drawing the kit pictures it names on the way. One Captions
 * object serves all files, so the ids run on from file to file. JSON files that this run didn't
 * write are removed at the end.
 */
#include <algorithm>
#include <cmath>
#include <fstream>
#include <set>

#include "JsonText.h"
#include "LayoutText.h"
#include "pack.h"

namespace {

constexpr int firstCaption = 5000000;

// Gives every fixed caption a string id; equal ones share it.
class Captions {
public:
	int idOf(const std::string& english, const std::string& chinese) {
		// The new id is the first one plus the number of pairs known so far: 5000000, then
		// 5000001. For a known pair try_emplace inserts nothing and the old id stands. Both
		// languages make the key, so one English text with two translations gets two ids.
		const auto [known, fresh] = _ids.try_emplace({english, chinese}, firstCaption + static_cast<int>(_ids.size()));
		if (fresh) _all.push_back({known->second, english, chinese});
		return known->second;
	}
	std::vector<Caption> all() const { return _all; }

private:
	std::map<std::pair<std::string, std::string>, int> _ids;
	std::vector<Caption> _all;
};

// Meant for one layout each. It keeps references only, so the paths and the captions must outlive
// it.
class LayoutWriter : JsonText {
public:
	LayoutWriter(const Path& data, const Path& content, Captions& captions)
	    : _data(data), _content(content), _captions(captions) {}

	std::string write(const LayoutText& layout) {
		_json.StartObject();
		widget(layout.root);
		objects("animations", layout.animations,
		        [&](const AnimationText& animation) { write(animation, layout.root); });
		_json.EndObject();
		return _text.GetString();
	}

private:
	static Point anchorOf(const WidgetText& widget) {
		const bool holder = isHolder(widget);
		return widget.anchor.value_or(holder ? Point{0, 0} : Point{0.5, 0.5});
	}
	static Point positionOf(const WidgetText& widget) {
		const Point anchor = anchorOf(widget);
		// Needs a size, so arrange() has to come first. A place of {10, 20} with a size of 100x40
		// and an anchor in the middle gives {60, 40}.
		return {widget.place.x + anchor.x * *widget.width, widget.place.y + anchor.y * *widget.height};
	}

	// Writes into a JSON object that is already open; for the root that is the one write() opens,
	// which also takes the animations.
	void widget(const WidgetText& widget) {
		text("kind", widget.kind);
		if (!widget.name.empty()) text("name", widget.name);
		const Point position = positionOf(widget), anchor = anchorOf(widget);
		numbers("at", {position.x, position.y});
		numbers("size", {*widget.width, *widget.height});
		numbers("anchor", {anchor.x, anchor.y});
		if (widget.hidden) yes("hidden");
		for (const auto& [name, value] : widget.plain) {
			_json.Key(name.c_str());
			// These values are JSON already, quotes included; writing them as strings would quote
			// them twice.
			_json.RawValue(value.c_str(), value.size(), rapidjson::kStringType);
		}
		captions(widget);
		pictures(widget);
		if (widget.kind == "list") {
			number("gap", widget.gap);
			if (widget.flow == "row") text("flow", "row");
		}
		if (widget.inner) numbers("inner", {widget.inner->x, widget.inner->y});
		if (!widget.children.empty())
			objects("children", widget.children, [this](const WidgetText& child) { this->widget(child); });
	}

	void captions(const WidgetText& widget) {
		if (widget.texts.empty()) return;
		text("text", widget.texts[0]);
		// A single text is written as it is and gets no id; only a pair is a caption to translate.
		if (widget.texts.size() < 2) return;
		// Both would write the key "tag" into the same object.
		if (widget.plain.count("tag")) fail(widget.where, "has a caption of its own and a string id");
		number("tag", _captions.idOf(widget.texts[0], widget.texts[1]));
	}

	// The order is fixed: the widget's own pictures, then the look, its _on and its _off state,
	// then the tick. A button with neither look nor pictures gets button, button_on and
	// button_off.
	void pictures(const WidgetText& widget) {
		std::vector<std::string> pictures = widget.pictures;
		std::string look = widget.look;
		if (look.empty() && pictures.empty() && widget.kind == "button") look = "button";
		if (look.empty() && pictures.empty() && widget.kind == "bar") look = "bar_fill";
		if (!look.empty()) pictures.push_back(kit(look, widget));
		if (look == "button" || look == "tab") pictures.push_back(kit(look + "_on", widget));
		if (look == "button") pictures.push_back(kit(look + "_off", widget));
		if (widget.kind == "tick") pictures.push_back(kit("tick", widget));
		if (!pictures.empty()) texts("pictures", pictures);
	}
	std::string kit(const std::string& look, const WidgetText& widget) {
		// kitPicture() knows no layout, so its complaint gets the widget's line here. Sizes are
		// cut to whole pixels.
		try {
			return kitPicture(_data, _content, look, static_cast<int>(*widget.width), static_cast<int>(*widget.height));
		} catch (const std::exception& e) { fail(widget.where, e.what()); }
	}

	// The game gets plain values, counted from where each widget rests.
	void write(const AnimationText& animation, const WidgetText& root) {
		text("name", animation.name);
		number("frames", animation.frames);
		_json.Key("loop");
		_json.Bool(animation.loops);
		objects("tracks", animation.tracks, [&](const TrackText& track) { write(track, animation, root); });
	}

	void write(const TrackText& track, const AnimationText& animation, const WidgetText& root) {
		// "." means the root itself, and the track is then written without a widget.
		const WidgetText* widget = track.widget == "." ? &root : find(root, track.widget);
		if (!widget) fail(animation.where, "moves \"" + track.widget + "\", which isn't there");
		if (track.widget != ".") text("widget", track.widget);
		text("does", track.what);
		_json.Key("keys");
		_json.StartArray();
		// The key is copied because settle() changes it and the layout is const.
		for (std::vector<double> key : track.keys) {
			if (key[0] > animation.frames) fail(animation.where, "has a key after its end");
			settle(key, track, *widget, animation.where);
			numbers(key);
		}
		_json.EndArray();
	}

	static void settle(std::vector<double>& key, const TrackText& track, const WidgetText& widget,
	                   const std::string& where) {
		static const std::map<std::string, size_t> values = {{"move", 2}, {"scale", 1}, {"turn", 1},
		                                                     {"fade", 1}, {"tint", 3},  {"show", 1}};
		const auto wanted = values.find(track.what);
		if (wanted == values.end()) fail(where, "doesn't know the track \"" + track.what + "\"");
		// The one more is the frame, which stands at key[0]. The test has to come before the scale
		// below lengthens the key.
		if (key.size() != wanted->second + 1) fail(where, "a key of \"" + track.what + "\" has the wrong values");
		// The widget's own value as written in its layout line, or the given one when the line has
		// none.
		const auto own = [&](const char* name, double otherwise) {
			const auto found = widget.plain.find(name);
			return found == widget.plain.end() ? otherwise : std::stod(found->second);
		};
		if (track.what == "move") {
			// For a widget resting at {60, 40} the key {12, 0, -80} becomes {12, 60, -40}.
			const Point rest = positionOf(widget);
			key[1] += rest.x;
			key[2] += rest.y;
		}
		// One factor becomes two equal ones: {0, 1.5} on a widget with scale 2 gives {0, 3, 3}.
		if (track.what == "scale") key.push_back(key[1] *= own("scale", 1));
		if (track.what == "turn") key[1] += own("turn", 0);
	}

	const Path &_data, &_content;
	Captions& _captions;
};

// A layout that is gone from data/ must not live on in a build that had it.
void removeOthers(const Path& content, const std::set<Path>& written) {
	// Collected first, since removing files while the iterator runs leaves open what it still
	// visits. Anything else that puts .json files into content has to do so after this.
	std::vector<Path> old;
	for (const auto& entry : std::filesystem::recursive_directory_iterator(content))
		if (entry.path().extension() == ".json" && !written.contains(entry.path())) old.push_back(entry.path());
	for (const Path& file : old) std::filesystem::remove(file);
}

}  // namespace

std::vector<Caption> packLayouts(const Path& data, const Path& content) {
	std::vector<Path> files;  // sorted, so that the string ids are the same everywhere
	for (const auto& entry : std::filesystem::recursive_directory_iterator(data / "ui"))
		if (entry.path().extension() == ".layout") files.push_back(entry.path());
	std::sort(files.begin(), files.end());

	Captions captions;
	std::set<Path> written;
	for (const Path& file : files) {
		LayoutText layout = readLayout(file);
		layout.root.width = layout.root.width.value_or(640);
		layout.root.height = layout.root.height.value_or(1136);
		if (!layout.root.anchor) layout.root.anchor = Point{0.5, 0.5};
		// Puts the root's anchor at {0, 0}: 640x1136 with the anchor in the middle starts at
		// {-320, -568}. arrange() relies on the root's size, so this comes before it.
		layout.root.place = {-layout.root.anchor->x * *layout.root.width, -layout.root.anchor->y * *layout.root.height};
		arrange(layout.root);

		Path target = std::filesystem::relative(file, data / "ui").replace_extension(".json");
		// Layouts lying directly in data/ui go to UI, so menu.layout becomes UI/menu.json, while
		// shop/list.layout becomes shop/list.json.
		if (!target.has_parent_path()) target = "UI" / target;
		std::filesystem::create_directories((content / target).parent_path());
		std::ofstream(content / target) << LayoutWriter(data, content, captions).write(layout);
		written.insert(content / target);
	}
	removeOthers(content, written);
	return captions.all();
}
