// Plays the game from a script: drive SCRIPT. Pictures and the game's log go to shots/ beside this program. Ends with 0
// when everything held; else it prints the script's line and what it saw, and leaves a picture of that moment.
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <stdexcept>

#include "Script.h"
#include "Words.h"

namespace fs = std::filesystem;

namespace {

int play(const fs::path& file, const fs::path& build) {
	const fs::path shots = build / "shots";
	const std::string name = file.stem().string();
	fs::create_directories(shots);
	const std::string log = (shots / (name + ".log")).string();
	if (!std::freopen(log.c_str(), "w", stderr)) std::printf("There is no log: %s can't be written\n", log.c_str());
	std::setvbuf(stderr, nullptr, _IOLBF, BUFSIZ);  // whole up to a crash

	std::ifstream lines(file);
	if (!lines) {
		std::printf("%s can't be read\n", file.c_str());
		return 2;
	}
	Script script((build / "content").string() + "/", shots.string() + "/");
	std::string line;
	for (int number = 1; std::getline(lines, line); ++number) {
		const auto words = wordsOf(line);
		if (words.empty()) continue;
		try {
			script.run(words);
		} catch (const std::exception& e) {
			const std::string picture = name + "-failed.png";
			std::printf("%s:%d: %s\n  %s\n  log: %s\n", file.c_str(), number, line.c_str(), e.what(), log.c_str());
			try {
				script.shot(picture);
				std::printf("  picture: %s\n", (shots / picture).c_str());
			} catch (const std::exception&) { std::printf("  there is no picture of it\n"); }
			return 1;
		}
	}
	return 0;
}

}  // namespace

int main(int argc, char** argv) {
	if (argc != 2) {
		std::printf("usage: drive SCRIPT\n");
		return 2;
	}
	return play(argv[1], fs::read_symlink("/proc/self/exe").parent_path());
}
