#include <atomic>
#include <fstream>
#include <future>
#include <set>
#include <sstream>
#include <stdexcept>
#include <thread>

#include "Svg.h"
#include "pack.h"

namespace {

struct Frame {
	std::string name;
	int width, height;
	std::string svg;
};

// One file to draw: a picture, or all frames of a sheet side by side.
struct PictureFile {
	std::string path, sheet;  // the sheet names the frames' places; empty for a lone picture
	std::vector<Frame> frames;
};

[[noreturn]] void failAt(const Path& file, int line, const std::string& why) {
	throw std::runtime_error(file.string() + ":" + std::to_string(line) + ": " + why);
}

// "NAME anything else" on each line.
TemplateValues readNamed(const Path& file) {
	TemplateValues found;
	std::istringstream lines(readText(file));
	for (std::string line; std::getline(lines, line);) {
		const size_t blank = std::min(line.find(' '), line.size());
		if (!line.empty() && line[0] != '#')
			found[line.substr(0, blank)] = line.substr(std::min(blank + 1, line.size()));
	}
	return found;
}

// The list of pictures, each with its template filled in and ready to draw.
class PictureList {
public:
	explicit PictureList(const Path& folder)
	    : _folder(folder), _symbols(readNamed(folder / "symbols.txt")), _letters(readNamed(folder / "letters.txt")) {}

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
					PictureFile& sheet = files.emplace_back();
					words >> sheet.sheet >> sheet.path;
				} else if (line[0] == '\t' && !files.empty()) {
					files.back().frames.push_back(frame(name, words));
				} else {
					files.push_back({name, "", {frame(name, words)}});
				}
			} catch (const std::exception& e) { failAt(file, number, e.what()); }
		}
		return files;
	}

private:
	Frame frame(const std::string& name, std::istream& words) {
		Frame frame{name, 0, 0, ""};
		char by = 0;
		std::string drawing;
		if (!(words >> frame.width >> by >> frame.height >> drawing) || frame.width <= 0 || frame.height <= 0)
			throw std::runtime_error("expected WIDTHxHEIGHT TEMPLATE");
		TemplateValues values;
		for (std::string value; words >> value;) {
			const size_t equals = value.find('=');
			if (equals == value.npos) throw std::runtime_error("expected NAME=VALUE, not " + value);
			values[value.substr(0, equals)] = value.substr(equals + 1);
		}
		if (const auto symbol = values.find("symbol"); symbol != values.end())
			symbol->second = known(_symbols, symbol->second);
		if (const auto text = values.find("text"); text != values.end()) {
			values["text-box"] = "-12 -12 " + std::to_string(text->second.size() * 54 + 10) + " 84";
			text->second = strokes(text->second);
		}
		frame.svg = fillTemplate(source(drawing), std::move(values), frame.width, frame.height);
		return frame;
	}

	const std::string& source(const std::string& name) {
		std::string& text = _templates[name];
		if (text.empty()) text = readText(_folder / (name + ".svg"));
		return text;
	}

	// A word as one path. The letters' commands are absolute, so each letter's x values move along.
	std::string strokes(const std::string& word) const {
		std::string path;
		for (size_t i = 0; i < word.size(); ++i) {
			std::istringstream parts(known(_letters, word.substr(i, 1)));
			bool isX = true;
			for (std::string part; parts >> part;) {
				const bool command = std::isalpha(static_cast<unsigned char>(part[0]));
				if (command) {
					path += part[0];
					isX = part[0] != 'V';
					part.erase(0, 1);
				}
				if (!part.empty()) path += std::to_string(std::stoi(part) + (isX ? int(i) * 54 : 0)) + ' ';
				isX = !isX;
			}
		}
		return path;
	}

	static const std::string& known(const TemplateValues& all, const std::string& name) {
		const auto found = all.find(name);
		if (found == all.end()) throw std::runtime_error("no drawing named " + name);
		return found->second;
	}

	Path _folder;
	TemplateValues _symbols, _letters, _templates;
};

constexpr int sheetWidth = 1024, sheetGap = 2;

void drawFile(const PictureFile& file, const Path& content) {
	struct Place {
		int x, y;
	};
	std::vector<Place> places;
	int x = 0, y = 0, width = 0, height = 0;
	for (const Frame& frame : file.frames) {
		if (x > 0 && x + frame.width > sheetWidth) {
			x = 0;
			y = height + sheetGap;
		}
		places.push_back({x, y});
		width = std::max(width, x + frame.width);
		height = std::max(height, y + frame.height);
		x += frame.width + sheetGap;
	}

	Canvas canvas(width, height);
	std::ostringstream sheet;
	sheet << "texture " << file.path << '\n';
	for (size_t i = 0; i < places.size(); ++i) {
		const Frame& frame = file.frames[i];
		canvas.draw(frame.svg, places[i].x, places[i].y, frame.width, frame.height);
		sheet << "frame " << frame.name << ' ' << places[i].x << ' ' << places[i].y << ' ' << frame.width << ' '
		      << frame.height << '\n';
	}
	canvas.save(content / file.path);
	if (!file.sheet.empty()) std::ofstream(content / file.sheet) << sheet.str();
}

void drawAll(const std::vector<PictureFile>& files, const Path& content) {
	std::atomic<size_t> next = 0;
	const auto work = [&] {
		for (size_t i; (i = next++) < files.size();) try {
				drawFile(files[i], content);
			} catch (const std::exception& e) { throw std::runtime_error(files[i].path + ": " + e.what()); }
	};
	std::vector<std::future<void>> workers;
	for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
		workers.push_back(std::async(std::launch::async, work));
	for (auto& worker : workers) worker.get();
}

}  // namespace

void packPictures(const Path& data, const Path& content) {
	drawAll(PictureList(data / "pictures").read(), content);

	// Particle files lie as the game opens them.
	using std::filesystem::copy_options;
	std::filesystem::copy(data / "pictures/particles", content,
	                      copy_options::recursive | copy_options::overwrite_existing);
	const Path font = "/usr/share/fonts/truetype/wqy/wqy-microhei.ttc";
	if (!exists(font)) throw std::runtime_error(font.string() + " is missing: install fonts-wqy-microhei");
	std::filesystem::copy_file(font, content / "UI/Droid Sans.ttf", copy_options::overwrite_existing);
}

std::string kitPicture(const Path& data, const Path& content, const std::string& name, int width, int height) {
	const std::string path = "UI/kit/" + name + "_" + std::to_string(width) + "x" + std::to_string(height) + ".png";
	static std::set<std::string> drawn;  // by this run: a changed template is drawn anew
	if (!drawn.insert(path).second) return path;
	const Path source = data / "pictures/kit" / (name + ".svg");
	try {
		Canvas canvas(width, height);
		canvas.draw(fillTemplate(readText(source), {}, width, height), 0, 0, width, height);
		canvas.save(content / path);
	} catch (const std::exception& e) { throw std::runtime_error(source.string() + ": " + e.what()); }
	return path;
}
