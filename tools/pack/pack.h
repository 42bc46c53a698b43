// The parts of the packer. Each reads its folder of data/ and writes the files that the game opens;
// a fault in the data is thrown as an exception that names the file and the line.
#pragma once

#include <filesystem>

using Path = std::filesystem::path;

void packTexts(const Path& data, const Path& content);  // tables/ and ui/ -> game.db, UI/*.json, Map/*.json
void packPictures(const Path& data,
                  const Path& content);  // pictures/ -> UI/, Icon/, Animation/ pictures and sheets, the font
void packSkeletons(const Path& data,
                   const Path& content);                 // skeletons/ -> Animation/*.ExportJson with sheet and picture
void packSounds(const Path& data, const Path& content);  // sounds/ -> Sound/
