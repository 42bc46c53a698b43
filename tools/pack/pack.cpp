// Turns the sample content in data/ into the files that the game opens: pack PART DATA CONTENT
#include "pack.h"

#include <cstdio>
#include <exception>
#include <map>
#include <string>

int main(int argc, char** argv) {
	const std::map<std::string, void (*)(const Path&, const Path&)> parts = {
	    {"texts", packTexts}, {"pictures", packPictures}, {"skeletons", packSkeletons}, {"sounds", packSounds}};
	const auto part = argc == 4 ? parts.find(argv[1]) : parts.end();
	if (part == parts.end()) {
		std::fprintf(stderr, "usage: pack texts|pictures|skeletons|sounds DATA CONTENT\n");
		return 2;
	}
	try {
		part->second(argv[2], argv[3]);
		return 0;
	} catch (const std::exception& e) {
		std::fprintf(stderr, "pack %s: %s\n", argv[1], e.what());
		return 1;
	}
}
