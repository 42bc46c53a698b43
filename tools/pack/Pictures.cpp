#include <set>
#include <stdexcept>

#include "Svg.h"
#include "pack.h"

void packPictures(const Path&, const Path&) {}

std::string kitPicture(const Path& data, const Path& content, const std::string& name, int width, int height) {
	const std::string path = "UI/kit/" + name + "_" + std::to_string(width) + "x" + std::to_string(height) + ".png";
	static std::set<std::string> drawn;  // by this run: a changed template is drawn anew
	if (!drawn.insert(path).second) return path;
	const Path source = data / "pictures/kit" / (name + ".svg");
	try {
		drawSvg(fillTemplate(readText(source), {}, width, height), width, height, content / path);
	} catch (const std::exception& e) { throw std::runtime_error(source.string() + ": " + e.what()); }
	return path;
}
