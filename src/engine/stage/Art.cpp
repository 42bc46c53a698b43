/*
 * Finds pictures by path or by frame name and caches what it found. file() reads only the size up
 * front and makes a Texture that decodes the file whenever its pixels are fetched. loadSheet()
 * reads a text of "texture" and "frame" lines and enters each frame as an Art that shares the
 * sheet's texture; frame() looks there first and then falls back to file(). Dropping things here
 * only empties the caches: an Art held elsewhere stays valid.
 */
#include "engine/stage/Art.h"

#include <SDL_image.h>

#include <charconv>
#include <map>
#include <set>
#include <sstream>

#include "engine/core/Log.h"
#include "engine/core/Witness.h"
#include "engine/stage/Atlas.h"
#include "engine/system/Files.h"

namespace eng::pictures {
namespace {

// Remembers the sheet it came from, so that dropSheet() can find it.
struct Frame {
	std::string sheet;
	Art art;
};

std::map<std::string, Art, std::less<>> files;     // missing ones too, so that they are looked for and told once
std::map<std::string, Frame, std::less<>> frames;  // by name
std::set<std::string, std::less<>> sheets;

constexpr int largest = 8192;

// By content: the names end in whatever they like.
Surface decode(const std::string& bytes) {
	return Surface(IMG_Load_RW(SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())), 1));
}

// A PNG tells its size up front; anything else has to be decoded.
SDL_Point sizeOf(const std::string& bytes) {
	// The length is given because the text holds zero bytes, at which it would otherwise end.
	// Width and height follow as four bytes each at 16 and 20, hence the 24 bytes asked for below.
	constexpr std::string_view png("\x89PNG\r\n\x1a\n\0\0\0\rIHDR", 16);
	if (bytes.size() < 24 || !bytes.starts_with(png)) {
		const Surface surface = decode(bytes);
		return surface ? SDL_Point{surface->w, surface->h} : SDL_Point{};
	}
	const auto number = [&](int at) {
		unsigned value = 0;
		// The highest byte comes first: 0, 0, 1, 44 makes 256 + 44 = 300.
		for (int i = at; i < at + 4; ++i) value = value << 8 | static_cast<unsigned char>(bytes[i]);
		// Capped one above the limit, so that a huge number can't turn negative as an int and
		// still fails the test in load().
		return static_cast<int>(std::min(value, largest + 1u));
	};
	return {number(16), number(20)};
}

Art load(const std::string& path) {
	const std::string bytes = eng::files::read(path);
	if (bytes.empty()) {
		log("No picture %s", path.c_str());
		seen(Seen::missing, path);
		return nullptr;
	}
	const SDL_Point size = sizeOf(bytes);
	if (size.x <= 0 || size.y <= 0 || size.x > largest || size.y > largest) {
		log("Damaged picture %s", path.c_str());
		return nullptr;
	}
	// Holds the path, not the bytes, so the file is read again for each fetch and takes no memory
	// in between.
	const auto texture = std::make_shared<Texture>(size.x, size.y, [path] {
		Surface surface = decode(eng::files::read(path));
		if (!surface) log("Damaged picture %s: %s", path.c_str(), IMG_GetError());
		return surface;
	});
	if (Atlas* atlas = Atlas::ofWindow()) atlas->hold(*texture);
	const Size all{static_cast<float>(size.x), static_cast<float>(size.y)};
	return std::make_shared<ArtData>(ArtData{path, all, texture, {0, 0, all.width, all.height}});
}

// "frame NAME x y width height"; the name may hold blanks.
bool readFrame(std::string_view line, std::string& name, Rect& place) {
	float numbers[4];
	for (int i = 3; i >= 0; --i) {
		const std::size_t blank = line.rfind(' ');
		if (blank == line.npos) return false;
		const std::string_view word = line.substr(blank + 1);
		const auto [end, fault] = std::from_chars(word.data(), word.data() + word.size(), numbers[i]);
		// The whole word has to be a number. Two blanks in a row between numbers make an empty
		// word, which fails too.
		if (fault != std::errc{} || end != word.data() + word.size()) return false;
		line = line.substr(0, blank);
	}
	name = line;
	place = {numbers[0], numbers[1], numbers[2], numbers[3]};
	return !name.empty();
}

bool inside(const Rect& place, Size whole) {
	return place.x >= 0 && place.y >= 0 && place.maxX() <= whole.width && place.maxY() <= whole.height;
}

}  // namespace

Art file(std::string_view path) {
	if (path.empty()) return nullptr;
	const auto known = files.find(path);
	if (known != files.end()) return known->second;
	const std::string name(path);
	return files[name] = load(name);
}

Art frame(std::string_view name) {
	const auto known = frames.find(name);
	// A frame hides a file of the same name.
	return known != frames.end() ? known->second.art : file(name);
}

bool loadSheet(std::string_view plist, std::string_view texture) {
	if (sheets.count(plist)) return true;
	const std::string sheet(plist);
	std::istringstream lines(eng::files::read(plist));
	std::string line;
	Art whole;
	while (std::getline(lines, line)) {
		if (line.ends_with('\r')) line.pop_back();
		if (line.starts_with("texture ")) {
			// A texture given by the caller replaces the one named in the sheet. The line has to
			// stand before its frames, which are checked against its size.
			whole = file(texture.empty() ? std::string_view(line).substr(8) : texture);
			if (!whole) return false;
			continue;
		}
		std::string name;
		Rect place;
		if (line.empty()) continue;
		// A bad line costs only itself; the other frames are still entered.
		if (!whole || !line.starts_with("frame ") || !readFrame(std::string_view(line).substr(6), name, place) ||
		    !inside(place, whole->size)) {
			log("Damaged sheet %s: \"%s\"", sheet.c_str(), line.c_str());
			continue;
		}
		// A name that another sheet used before now belongs to this one, so dropping the other
		// leaves it alone.
		frames[name] = {sheet,
		                std::make_shared<ArtData>(ArtData{name, {place.width, place.height}, whole->texture, place})};
	}
	if (!whole) {
		log("No sheet %s", sheet.c_str());
		return false;
	}
	sheets.insert(sheet);
	return true;
}

void dropSheet(std::string_view plist) {
	// The sheet's whole picture stays in files until dropUnused() or purge().
	std::erase_if(frames, [&](const auto& entry) { return entry.second.sheet == plist; });
	const auto known = sheets.find(plist);
	if (known != sheets.end()) sheets.erase(known);
}

void dropUnused() {
	// A count of 1 is the cache itself, and null entries count 0, so missing files are forgotten
	// and looked for again. Frames hold the texture rather than this Art, and keep it alive.
	std::erase_if(files, [](const auto& entry) { return entry.second.use_count() <= 1; });
}

void purge() {
	files.clear();
	frames.clear();
	sheets.clear();
}

}  // namespace eng::pictures
