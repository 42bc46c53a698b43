/*
 * Draws each picture file on one canvas, its frames laid out in rows from the left, and writes a
 * text sheet with their places where one is wanted. Several threads share the files among them.
 */
#include "Sheet.h"

#include <atomic>
#include <fstream>
#include <future>
#include <sstream>
#include <thread>

#include "Svg.h"

namespace {

constexpr int sheetWidth = 1024, sheetGap = 2;

void drawFile(const PictureFile& file, const Path& content) {
	struct Place {
		int x, y;
	};
	std::vector<Place> places;
	int x = 0, y = 0, width = 0, height = 0;
	for (const Frame& frame : file.frames) {
		// With x > 0 a frame wider than the sheet still gets a row to itself. After one 600 wide,
		// one of 500 would end at 1102, so it starts a new row below the tallest frame so far.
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

}  // namespace

void drawAll(const std::vector<PictureFile>& files, const Path& content) {
	std::atomic<size_t> next = 0;
	const auto work = [&] {
		// The shared counter gives each file to one worker only.
		for (size_t i; (i = next++) < files.size();) try {
				drawFile(files[i], content);
			} catch (const std::exception& e) { fail(files[i].path + ": " + e.what()); }
	};
	std::vector<std::future<void>> workers;
	for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
		workers.push_back(std::async(std::launch::async, work));
	// get() waits, and throws here what failed in a worker.
	for (auto& worker : workers) worker.get();
}
