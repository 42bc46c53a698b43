// The parts of the packer. Each reads its folder of data/ and writes the files that the game opens;
// a fault in the data is thrown as an exception that names the file and the line.
#pragma once

#include <filesystem>
#include <string>
#include <vector>

using Path = std::filesystem::path;

// A fixed text of a layout: it becomes a row of the table `string`.
struct Caption {
	int id;
	std::string english, chinese;
};

void packPictures(const Path& data, const Path& content);   // pictures/ -> UI/, Icon/, Animation/, Paticle/, the font
void packSkeletons(const Path& data, const Path& content);  // skeletons/ -> Animation/*.ExportJson, sheets, pictures
void packSounds(const Path& data, const Path& content);     // sounds/ -> Sound/

std::vector<Caption> packLayouts(const Path& data, const Path& content);  // ui/ -> UI/*.json, Map/*.json
void packTables(const Path& data, const std::vector<Caption>& captions, const Path& content);  // tables/ -> game.db

// Frames and buttons come in any size: draws pictures/kit/NAME.svg, with its {w} and {h} filled in, the first
// time that a size is asked for, and gives the path that the game opens, "UI/kit/NAME_200x60.png".
std::string kitPicture(const Path& data, const Path& content, const std::string& name, int width, int height);

std::string readText(const Path& file);
[[noreturn]] void fail(const std::string& why);  // where it isn't known; the reader of the line adds it
[[noreturn]] void fail(const std::string& where, const std::string& why);
std::string whereIn(const Path& file, int line);
