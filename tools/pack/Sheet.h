// Draws many pictures at once, each into a file of its own or side by side on a sheet that names their places.
#pragma once

#include <string>
#include <vector>

#include "pack.h"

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

void drawAll(const std::vector<PictureFile>& files, const Path& content);
