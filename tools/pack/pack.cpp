// Turns the sample content in data/ into the files that the game opens: pack PART DATA CONTENT
#include "pack.h"

#include <cstdio>
#include <exception>
#include <fstream>
#include <iterator>
#include <map>
#include <stdexcept>
#include <string>

std::string readText(const Path& file) {
	std::ifstream in(file, std::ios::binary);
	if (!in) fail(file.string() + " cannot be read");
	return {std::istreambuf_iterator<char>(in), {}};
}

void fail(const std::string& why) { throw std::runtime_error(why); }
void fail(const std::string& where, const std::string& why) { fail(where + ": " + why); }

std::string whereIn(const Path& file, int line) { return file.string() + ":" + std::to_string(line); }

namespace {

// The captions of the layouts become rows of a table.
void packTexts(const Path& data, const Path& content) { packTables(data, packLayouts(data, content), content); }

}  // namespace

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
