/*
 * Makes the game's pictures from SVG templates in two ways. packPictures() reads the whole list in
 * pictures.txt, has it drawn, and copies the particle files and the font beside it. kitPicture()
 * draws a single picture when a widget asks for a look in a certain size, and hands back its path
 * within content. Both fill a template with named values before drawing.
 */
#include <set>
#include <sstream>

#include "Sheet.h"
#include "Svg.h"
#include "pack.h"

namespace {

// The list of pictures, each with its template filled in and ready to draw.
class PictureList {
public:
	explicit PictureList(const Path& folder) : _folder(folder), _signs(folder) {}

	std::vector<PictureFile> read() {
		const Path file = _folder / "pictures.txt";
		std::istringstream lines(readText(file));
		std::vector<PictureFile> files;
		std::string line;
		for (int number = 1; std::getline(lines, line); ++number) {
			std::istringstream words(line);
			std::string name;
			if (!(words >> name) || name[0] == '#') continue;
			try {
				if (name == "sheet") {
					// Opens a file without frames; the lines below it that start with a tab add
					// them. A line without a tab makes a file of its own with one frame.
					PictureFile& sheet = files.emplace_back();
					words >> sheet.sheet >> sheet.path;
				} else if (line[0] == '\t' && !files.empty()) {
					files.back().frames.push_back(frame(name, words));
				} else {
					files.push_back({name, "", {frame(name, words)}});
				}
			} catch (const std::exception& e) { fail(whereIn(file, number), e.what()); }
		}
		return files;
	}

private:
	// Reads what follows the name, such as: 64x48 box colour=red. Complaints carry no line here;
	// read() adds it.
	Frame frame(const std::string& name, std::istream& words) {
		Frame frame{name, 0, 0, ""};
		char by = 0;
		std::string drawing;
		if (!(words >> frame.width >> by >> frame.height >> drawing) || frame.width <= 0 || frame.height <= 0)
			fail("expected WIDTHxHEIGHT TEMPLATE");
		TemplateValues values;
		for (std::string value; words >> value;) {
			// Only the first '=' splits, so a value may contain more of them, but no spaces, since
			// those end the word.
			const size_t equals = value.find('=');
			if (equals == value.npos) fail("expected NAME=VALUE, not " + value);
			values[value.substr(0, equals)] = value.substr(equals + 1);
		}
		_signs.draw(values);
		// The value names a drawing and is replaced by that drawing's SVG text, which has to
		// happen before the template is filled in.
		if (const auto figure = values.find("figure"); figure != values.end())
			figure->second = source("figures/" + figure->second);
		frame.svg = fillTemplate(source(drawing), std::move(values), frame.width, frame.height);
		return frame;
	}

	const std::string& source(const std::string& name) {
		// Templates are kept after the first reading, as many frames may share one.
		std::string& text = _templates[name];
		if (text.empty()) text = readText(_folder / (name + ".svg"));
		return text;
	}

	Path _folder;
	Signs _signs;
	TemplateValues _templates;
};

// A name without a drawing of its own ends in a colour: slot_Green.
std::string kitDrawing(const Path& kit, const std::string& name, int width, int height) {
	Path drawing = kit / (name + ".svg");
	TemplateValues values;
	const size_t end = name.rfind('_');
	// A drawing under the full name wins. Otherwise the last underscore splits: slot_big_Green
	// looks for slot_big.svg and the colour Green.
	if (!exists(drawing) && end != name.npos) {
		drawing = kit / (name.substr(0, end) + ".svg");
		const TemplateValues colours = readNamed(kit / "colours.txt");
		const auto colour = colours.find(name.substr(end + 1));
		if (!exists(drawing) || colour == colours.end()) fail("there is no such drawing, nor one in such a colour");
		values["colour"] = colour->second;
	}
	return fillTemplate(readText(drawing), std::move(values), width, height);
}

}  // namespace

void packPictures(const Path& data, const Path& content) {
	drawAll(PictureList(data / "pictures").read(), content);

	// Particle files lie as the game opens them.
	using std::filesystem::copy_options;
	// Without overwrite_existing a second run into the same content would fail on the files of the
	// first.
	std::filesystem::copy(data / "pictures/particles", content,
	                      copy_options::recursive | copy_options::overwrite_existing);
	const Path font = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc";
	if (!exists(font)) fail(font.string() + " is missing: install fonts-wqy-microhei");
	std::filesystem::copy_file(font, content / "UI/Droid Sans.ttf", copy_options::overwrite_existing);
}

std::string kitPicture(const Path& data, const Path& content, const std::string& name, int width, int height) {
	const std::string path = "UI/kit/" + name + "_" + std::to_string(width) + "x" + std::to_string(height) + ".png";
	static std::set<std::string> drawn;  // by this run: a changed template is drawn anew
	// Name and size make the path, so each size is drawn once and later calls just get the path.
	// The content folder isn't part of the key, so keep to one per run. The set has no lock: call
	// this from one thread.
	if (!drawn.insert(path).second) return path;
	try {
		Canvas canvas(width, height);
		canvas.draw(kitDrawing(data / "pictures/kit", name, width, height), 0, 0, width, height);
		canvas.save(content / path);
	} catch (const std::exception& e) { fail("the look " + name + ": " + e.what()); }
	return path;
}
