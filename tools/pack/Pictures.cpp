#include "pack.h"

void packPictures(const Path&, const Path&) {}

std::string kitPicture(const Path&, const Path&, const std::string& name, int width, int height) {
	return "UI/kit/" + name + "_" + std::to_string(width) + "x" + std::to_string(height) + ".png";
}
