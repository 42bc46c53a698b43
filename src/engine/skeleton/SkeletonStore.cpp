/*
 * Keeps skeletons by name and reads their files either at once, through load() and data(), or one
 * per loadNext() from a queue. Both ways end in read(), which enters the result in the map even
 * when it is null. data() accepts such a null as the answer, while load() and loadNext() go by
 * knows() and try the file again. The two counters describe the current run of the queue and give
 * listeners their share.
 */
#include "engine/skeleton/SkeletonStore.h"

#include <deque>
#include <map>

#include "engine/core/Log.h"
#include "engine/skeleton/SkeletonData.h"
#include "engine/system/Files.h"

namespace eng::skeletons {
namespace {

struct Waiting {
	std::string name;
	std::function<void(float)> told;
};

std::map<std::string, std::shared_ptr<const SkeletonData>, std::less<>> known;  // null: there is none, and it was told
std::deque<Waiting> waiting;
int queuedFiles = 0, finishedFiles = 0;  // since the queue was last empty

constexpr std::string_view folder = "Animation/", ending = ".ExportJson";

// "Animation/X.ExportJson" belongs to X.
std::string_view nameOf(std::string_view description) {
	// Without a slash rfind() gives npos, and npos + 1 is 0, so nothing is cut off. Without a dot
	// the whole rest is the name.
	description.remove_prefix(description.rfind('/') + 1);
	return description.substr(0, description.rfind('.'));
}

bool read(std::string_view description) {
	const std::string name(nameOf(description));
	const auto data = SkeletonData::read(name, files::read(description));
	if (!data) log("No such skeleton, or a damaged one: %s", std::string(description).c_str());
	known[name] = data;
	return data != nullptr;
}

std::string fileOf(std::string_view name) { return std::string(folder).append(name).append(ending); }

// Called only with at least one file queued, so it never divides by zero. One of four finished
// gives 0.25.
float share() { return static_cast<float>(finishedFiles) / static_cast<float>(queuedFiles); }

}  // namespace

bool load(std::string_view image, std::string_view sheet, std::string_view description) {
	if (knows(nameOf(description))) return true;
	if (!sheet.empty()) pictures::loadSheet(sheet, image);
	return read(description);
}

std::shared_ptr<const SkeletonData> data(std::string_view name) {
	auto found = known.find(name);
	if (found == known.end()) {
		read(fileOf(name));
		// read() has made an entry even if it failed, so this finds one.
		found = known.find(name);
	}
	return found->second;
}

void loadLater(std::string_view name, std::function<void(float)> told) {
	if (knows(name)) {
		// Nothing is queued for a known skeleton; the listener hears how far the others are, or 1
		// when none wait.
		if (told) told(waiting.empty() ? 1 : share());
		return;
	}
	if (waiting.empty()) queuedFiles = finishedFiles = 0;
	++queuedFiles;
	waiting.push_back({std::string(name), std::move(told)});
}

void loadNext() {
	if (waiting.empty()) return;
	// Taken out of the queue before the listener is called, since that may queue more or drop
	// everything.
	const Waiting next = std::move(waiting.front());
	waiting.pop_front();
	// It may have been read by other means while it waited; it still counts as finished.
	if (!knows(next.name)) read(fileOf(next.name));
	++finishedFiles;
	if (next.told) next.told(share());
}

int queued() { return queuedFiles; }
int finished() { return finishedFiles; }

bool knows(std::string_view name) {
	const auto found = known.find(name);
	return found != known.end() && found->second;
}

void drop(std::string_view description) {
	const auto found = known.find(nameOf(description));
	if (found == known.end()) return;
	// A null entry has no sheets but is erased as well, so that data() looks for the file again.
	if (found->second)
		for (const std::string& sheet : found->second->sheets) pictures::dropSheet(sheet);
	known.erase(found);
}

void dropAll() {
	known.clear();
	waiting.clear();  // whoever waited may be gone
	queuedFiles = finishedFiles = 0;
}

const std::vector<Vec2>* contour(std::string_view name) {
	const auto found = data(name);  // kept by the store
	return found && !found->contour.empty() ? &found->contour : nullptr;
}

}  // namespace eng::skeletons
