/*
 * Writes a JSON description of each skeleton and has the pictures of its bones drawn.
 * packSkeletons makes one Artist, which holds the drawings, styles, signs and paper that the
 * skeletons share, and goes through what readSkeletons gives. For each skeleton the Artist spreads
 * the drawings over sheets as finished SVG, while a DescriptionWriter names the same sheets and
 * pictures. Both build these names on their own, as Animation/NAME0.plist and NAME/DRAWING, so a
 * change to one has to be made in the other. The pictures of all skeletons go to drawAll together
 * at the end.
 */
#include <algorithm>
#include <cmath>
#include <fstream>
#include <set>
#include <sstream>

#include "JsonText.h"
#include "Sheet.h"
#include "SkeletonText.h"
#include "pack.h"

namespace {

// What the bones are drawn with: SVG around the middle of a picture of its own size.
struct Drawing {
	int width = 0, height = 0;
	std::string svg;
};

// "NAME WIDTHxHEIGHT" and below it, further in, the SVG.
std::map<std::string, Drawing> readDrawings(const Path& folder) {
	std::map<std::string, Drawing> all;
	for (const auto& entry : std::filesystem::directory_iterator(folder)) {
		std::istringstream lines(readText(entry.path()));
		// Points into the map, whose entries stay where they are when others are added. It starts
		// anew with each file, so lines further in before a file's first name are passed over.
		Drawing* drawing = nullptr;
		std::string line;
		for (int at = 1; std::getline(lines, line); ++at) {
			if (line.empty() || line[0] == '#') continue;
			if (line[0] == '\t') {
				if (drawing) drawing->svg += line + '\n';
				continue;
			}
			std::istringstream words(line);
			std::string name;
			char by = 0;
			words >> name;
			drawing = &all[name];
			// The character between the numbers is read but not compared: 40x30 gives 40, x and
			// 30.
			if (!(words >> drawing->width >> by >> drawing->height))
				fail(whereIn(entry.path(), at), "expected NAME WIDTHxHEIGHT");
		}
	}
	return all;
}

// One skeleton's description as the game reads it.
class DescriptionWriter : JsonText {
public:
	explicit DescriptionWriter(const SkeletonText& skeleton) : _skeleton(skeleton) {}

	std::string write() {
		const double scale = _skeleton.scale;
		std::vector<std::string> sheets;
		for (int i = 0; i < _skeleton.sheets; ++i)
			sheets.push_back("Animation/" + _skeleton.name + std::to_string(i) + ".plist");
		_json.StartObject();
		texts("sheets", sheets);
		numbers("box", _skeleton.box, scale);
		if (!_skeleton.contour.empty()) {
			_json.Key("contour");
			_json.StartArray();
			for (const Numbers& point : _skeleton.contour) numbers(point, scale);
			_json.EndArray();
		}
		all("bones", _skeleton.bones);
		all("movements", _skeleton.movements);
		_json.EndObject();
		return _text.GetString();
	}

private:
	// The item's type picks the write below. write for a movement comes back here for its tracks
	// and events.
	template <class T>
	void all(const char* name, const std::vector<T>& items) {
		objects(name, items, [this](const T& item) { write(item); });
	}

	void write(const BoneText& bone) {
		text("name", bone.name);
		if (!bone.parent.empty()) text("parent", bone.parent);
		std::vector<std::string> pictures;
		for (const std::string& drawing : bone.drawings) pictures.push_back(_skeleton.name + '/' + drawing);
		if (!pictures.empty()) texts("pictures", pictures);
		if (bone.additive) yes("additive");
		for (const auto& [does, values] : bone.rest) numbers(does.c_str(), values, scaleOf(does));
	}

	void write(const MovementText& movement) {
		text("name", movement.name);
		number("frames", movement.frames);
		_json.Key("loop");
		_json.Bool(movement.loops);
		all("tracks", movement.tracks);
		if (!movement.events.empty()) all("events", movement.events);
	}

	void write(const BoneTrackText& track) {
		text("bone", track.bone);
		text("does", track.does);
		_json.Key("keys");
		_json.StartArray();
		// Works on a copy, as the skeleton is const. Counting starts at 1 because the frame at
		// index 0 is a time: at a scale of 0.5, a move key of 10, 40, 20 becomes 10, 20, 10.
		for (Numbers key : track.keys) {
			for (size_t i = 1; i < key.size(); ++i) key[i] *= scaleOf(track.does);
			numbers(key);
		}
		_json.EndArray();
	}

	void write(const EventText& event) {
		number("frame", event.frame);
		text("name", event.name);
		text("bone", event.bone);
	}

	// Of what a bone does, only moves are lengths in the template's measure. Factors, angles and
	// colours stay as they are at any scale.
	double scaleOf(const std::string& does) const { return does == "move" ? _skeleton.scale : 1; }

	const SkeletonText& _skeleton;
};

// The pictures of one skeleton, spread over its sheets.
class Artist {
public:
	Artist(const Path& folder, const Path& pictures, const TemplateValues& colours)
	    : _colours(colours),
	      _signs(pictures),
	      _styles(readNamed(folder / "styles.txt")),
	      _paper(readText(folder / "paper.svg")),
	      _drawings(readDrawings(folder / "drawings")) {}

	std::vector<PictureFile> draw(const SkeletonText& skeleton) const {
		std::vector<PictureFile> files;
		for (int i = 0; i < skeleton.sheets; ++i) {
			const std::string path = "Animation/" + skeleton.name + std::to_string(i);
			files.push_back({path + ".png", path + ".plist", {}});
		}
		// Bones may share a drawing, which is then drawn once. The set's size after each new name
		// deals the frames out in turn: with two sheets, the first goes to sheet 1, the second to
		// sheet 0, the third to sheet 1. readSkeletons sees to at least one sheet, so the
		// remainder is defined.
		std::set<std::string> drawn;
		for (const BoneText& bone : skeleton.bones)
			for (const std::string& name : bone.drawings)
				if (drawn.insert(name).second)
					files[drawn.size() % files.size()].frames.push_back(frame(skeleton, name));
		// Happens when there are fewer different drawings than sheets, and so also for a skeleton
		// without any drawing.
		for (const PictureFile& file : files)
			if (file.frames.empty()) fail(skeleton.name + " has too few pictures for its sheets");
		return files;
	}

private:
	// DRAWING/SIGN/COLOUR: the last two may be left out, and stand for the values of that name.
	Frame frame(const SkeletonText& skeleton, const std::string& name) const {
		std::istringstream parts(name);
		std::string of, sign, main;
		// A part that is missing stays empty, so "ball//red" has no sign but a colour. What
		// follows the second slash is taken whole.
		std::getline(std::getline(std::getline(parts, of, '/'), sign, '/'), main);
		const auto found = _drawings.find(of);
		if (found == _drawings.end()) fail(skeleton.name + ": no drawing " + of);
		const Drawing& drawing = found->second;

		TemplateValues values = skeleton.values;
		if (!sign.empty()) values[_signs.isSymbol(sign) ? "symbol" : "text"] = sign;
		if (!main.empty()) values["main"] = main;
		for (auto& [value, text] : values)
			if (const auto colour = _colours.find(text); colour != _colours.end()) text = colour->second;
		// Rounded up, so that nothing is cut off: a side of 15 at a scale of 0.5 gives 8 pixels.
		// The SVG itself is filled with the unscaled size.
		const auto size = [&](int side) { return std::max(1, static_cast<int>(std::ceil(side * skeleton.scale))); };
		try {
			// This turns the names of signs into strokes, so it has to come before the templates
			// are filled. The styles are inserted, not assigned, so a skeleton's value of the same
			// name wins.
			_signs.draw(values);
			values.insert(_styles.begin(), _styles.end());
			// Two passes, because fillTemplate doesn't look for placeholders in the values it puts
			// in: first the drawing gets its values, then the paper takes the finished drawing as
			// {drawing}.
			values["drawing"] = fillTemplate(drawing.svg, values, drawing.width, drawing.height);
			return {skeleton.name + '/' + name, size(drawing.width), size(drawing.height),
			        fillTemplate(_paper, values, drawing.width, drawing.height)};
		} catch (const std::exception& e) { fail(skeleton.name + ", " + name + ": " + e.what()); }
	}

	const TemplateValues& _colours;
	const Signs _signs;
	const TemplateValues _styles;
	const std::string _paper;
	const std::map<std::string, Drawing> _drawings;
};

}  // namespace

void packSkeletons(const Path& data, const Path& content) {
	const Path folder = data / "skeletons";
	const TemplateValues colours = readNamed(folder / "colours.txt");
	const Artist artist(folder, data / "pictures", colours);
	std::vector<PictureFile> pictures;
	// ofstream doesn't create folders, so this must precede the loop.
	std::filesystem::create_directories(content / "Animation");
	for (const SkeletonText& skeleton : readSkeletons(folder, colours)) {
		std::ranges::move(artist.draw(skeleton), std::back_inserter(pictures));
		std::ofstream(content / "Animation" / (skeleton.name + ".ExportJson")) << DescriptionWriter(skeleton).write();
	}
	drawAll(pictures, content);
}
