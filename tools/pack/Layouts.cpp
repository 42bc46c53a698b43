#include <rapidjson/prettywriter.h>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <functional>
#include <stdexcept>

#include "LayoutText.h"
#include "pack.h"

namespace {

constexpr int firstCaption = 5000000;

[[noreturn]] void fail(const std::string& where, const std::string& what) {
	throw std::runtime_error(where + ": " + what);
}

// ---- the file that the game reads

// Gives every fixed caption a string id; equal ones share it.
class Captions {
public:
	int idOf(const std::string& english, const std::string& chinese) {
		const auto [known, fresh] = _ids.try_emplace({english, chinese}, firstCaption + static_cast<int>(_ids.size()));
		if (fresh) _all.push_back({known->second, english, chinese});
		return known->second;
	}
	std::vector<Caption> all() const { return _all; }

private:
	std::map<std::pair<std::string, std::string>, int> _ids;
	std::vector<Caption> _all;
};

class LayoutWriter {
public:
	LayoutWriter(const Path& data, const Path& content, Captions& captions)
	    : _data(data), _content(content), _captions(captions), _json(_text) {
		_json.SetFormatOptions(rapidjson::kFormatSingleLineArray);
		_json.SetIndent('\t', 1);
	}

	std::string write(const LayoutText& layout) {
		_json.StartObject();
		widget(layout.root);
		_json.Key("animations");
		_json.StartArray();
		for (const AnimationText& animation : layout.animations) write(animation, layout.root);
		_json.EndArray();
		_json.EndObject();
		return _text.GetString();
	}

private:
	void word(const char* name, const std::string& value) {
		_json.Key(name);
		_json.String(value.c_str());
	}
	void numbers(const std::vector<double>& values) {
		_json.StartArray();
		for (double value : values) number(value);
		_json.EndArray();
	}
	void number(double value) {
		if (value == std::floor(value))
			_json.Int64(static_cast<long long>(value));
		else
			_json.Double(std::round(value * 1000) / 1000);
	}
	void list(const char* name, const std::vector<double>& values) {
		_json.Key(name);
		numbers(values);
	}

	static Point anchorOf(const WidgetText& widget) {
		const bool holder = isHolder(widget);
		return widget.anchor.value_or(holder ? Point{0, 0} : Point{0.5, 0.5});
	}
	static Point positionOf(const WidgetText& widget) {
		const Point anchor = anchorOf(widget);
		return {widget.place.x + anchor.x * *widget.width, widget.place.y + anchor.y * *widget.height};
	}

	void widget(const WidgetText& widget) {
		word("kind", widget.kind);
		if (!widget.name.empty()) word("name", widget.name);
		const Point position = positionOf(widget), anchor = anchorOf(widget);
		list("at", {position.x, position.y});
		list("size", {*widget.width, *widget.height});
		list("anchor", {anchor.x, anchor.y});
		if (widget.hidden) {
			_json.Key("hidden");
			_json.Bool(true);
		}
		for (const auto& [name, value] : widget.plain) {
			_json.Key(name.c_str());
			_json.RawValue(value.c_str(), value.size(), rapidjson::kStringType);
		}
		texts(widget);
		pictures(widget);
		if (widget.kind == "list") {
			list("gap", {widget.gap});
			if (widget.flow == "row") word("flow", "row");
		}
		if (widget.inner) list("inner", {widget.inner->x, widget.inner->y});
		if (widget.children.empty()) return;
		_json.Key("children");
		_json.StartArray();
		for (const WidgetText& child : widget.children) {
			_json.StartObject();
			this->widget(child);
			_json.EndObject();
		}
		_json.EndArray();
	}

	void texts(const WidgetText& widget) {
		if (widget.texts.empty()) return;
		word("text", widget.texts[0]);
		if (widget.texts.size() < 2) return;
		if (widget.plain.count("tag")) fail(widget.where, "has a caption of its own and a string id");
		_json.Key("tag");
		_json.Int(_captions.idOf(widget.texts[0], widget.texts[1]));
	}

	void pictures(const WidgetText& widget) {
		std::vector<std::string> pictures = widget.pictures;
		std::string look = widget.look;
		if (look.empty() && pictures.empty() && widget.kind == "button") look = "button";
		if (look.empty() && pictures.empty() && widget.kind == "bar") look = "bar_fill";
		if (!look.empty()) pictures.push_back(kit(look, widget));
		if (look == "button" || look == "tab") pictures.push_back(kit(look + "_on", widget));
		if (look == "button") pictures.push_back(kit(look + "_off", widget));
		if (widget.kind == "tick") pictures.push_back(kit("tick", widget));
		if (pictures.empty()) return;
		_json.Key("pictures");
		_json.StartArray();
		for (const std::string& path : pictures) _json.String(path.c_str());
		_json.EndArray();
	}
	std::string kit(const std::string& look, const WidgetText& widget) {
		return kitPicture(_data, _content, look, static_cast<int>(*widget.width), static_cast<int>(*widget.height));
	}

	// ---- animations: the game gets plain values, counted from where each widget rests

	void write(const AnimationText& animation, const WidgetText& root) {
		_json.StartObject();
		word("name", animation.name);
		_json.Key("frames");
		_json.Int(animation.frames);
		_json.Key("loop");
		_json.Bool(animation.loops);
		_json.Key("tracks");
		_json.StartArray();
		for (const TrackText& track : animation.tracks) {
			const WidgetText* widget = track.widget == "." ? &root : find(root, track.widget);
			if (!widget) fail(animation.where, "moves \"" + track.widget + "\", which isn't there");
			_json.StartObject();
			if (track.widget != ".") word("widget", track.widget);
			word("does", track.what);
			_json.Key("keys");
			_json.StartArray();
			for (std::vector<double> key : track.keys) {
				if (key[0] > animation.frames) fail(animation.where, "has a key after its end");
				settle(key, track, *widget, animation.where);
				numbers(key);
			}
			_json.EndArray();
			_json.EndObject();
		}
		_json.EndArray();
		_json.EndObject();
	}

	static void settle(std::vector<double>& key, const TrackText& track, const WidgetText& widget,
	                   const std::string& where) {
		static const std::map<std::string, size_t> values = {{"move", 2}, {"scale", 1}, {"turn", 1},
		                                                     {"fade", 1}, {"tint", 3},  {"show", 1}};
		const auto wanted = values.find(track.what);
		if (wanted == values.end()) fail(where, "doesn't know the track \"" + track.what + "\"");
		if (key.size() != wanted->second + 1) fail(where, "a key of \"" + track.what + "\" has the wrong values");
		const auto own = [&](const char* name, double otherwise) {
			const auto found = widget.plain.find(name);
			return found == widget.plain.end() ? otherwise : std::stod(found->second);
		};
		if (track.what == "move") {
			const Point rest = positionOf(widget);
			key[1] += rest.x;
			key[2] += rest.y;
		}
		if (track.what == "scale") key.push_back(key[1] *= own("scale", 1));
		if (track.what == "turn") key[1] += own("turn", 0);
	}

	const Path &_data, &_content;
	Captions& _captions;
	rapidjson::StringBuffer _text;
	rapidjson::PrettyWriter<rapidjson::StringBuffer> _json;
};

}  // namespace

std::vector<Caption> packLayouts(const Path& data, const Path& content) {
	std::vector<Path> files;  // sorted, so that the string ids are the same everywhere
	if (!std::filesystem::exists(data / "ui")) return {};
	for (const auto& entry : std::filesystem::recursive_directory_iterator(data / "ui"))
		if (entry.path().extension() == ".layout") files.push_back(entry.path());
	std::sort(files.begin(), files.end());

	Captions captions;
	for (const Path& file : files) {
		LayoutText layout = readLayout(file);
		layout.root.width = layout.root.width.value_or(640);
		layout.root.height = layout.root.height.value_or(1136);
		if (!layout.root.anchor) layout.root.anchor = Point{0.5, 0.5};
		layout.root.place = {-layout.root.anchor->x * *layout.root.width, -layout.root.anchor->y * *layout.root.height};
		arrange(layout.root);

		Path target = std::filesystem::relative(file, data / "ui").replace_extension(".json");
		if (!target.has_parent_path()) target = "UI" / target;
		std::filesystem::create_directories((content / target).parent_path());
		std::ofstream(content / target) << LayoutWriter(data, content, captions).write(layout);
	}
	return captions.all();
}
