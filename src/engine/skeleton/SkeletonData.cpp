/*
 * Parses the JSON text of one skeleton and builds the shared, read-only data from it. The steps in
 * read() depend on one another: sheets are loaded first so that bones can find their pictures in
 * them, and bones come before movements because tracks and events refer to bones by index. Names
 * are turned into indices here, and lists and frame numbers are held within limits on the way.
 * Unknown tracks are left out, while a text that doesn't parse or has no bones gives null.
 */
#include "engine/skeleton/SkeletonData.h"

#include <map>

#include "engine/core/Json.h"

namespace eng {
namespace {

using namespace json;

constexpr double farthest = 100'000;   // points, degrees
constexpr double mostFrames = 36'000;  // ten minutes

struct Does {
	int first, count;
};
// Each word covers a run of neighbouring parts, so the order of SkeletonData::Part matters: "tint"
// starts at red (6) and takes 3, which makes 6, 7 and 8. No count may exceed the three values of a
// Key.
const std::map<std::string_view, Does> does = {{"move", {SkeletonData::x, 2}},    {"scale", {SkeletonData::scaleX, 2}},
                                               {"turn", {SkeletonData::turn, 1}}, {"fade", {SkeletonData::opacity, 1}},
                                               {"tint", {SkeletonData::red, 3}},  {"show", {SkeletonData::picture, 1}}};

// The numbers of a list from one place on; what is missing stays.
void take(const Json& list, rapidjson::SizeType from, int count, float* values) {
	for (int i = 0; i < count && list.IsArray() && from + i < list.Size(); ++i)
		values[i] = clamped(list[from + i], values[i], -farthest, farthest);
}

int boneNamed(const SkeletonData& data, std::string_view name) {
	// Of several bones with one name the first wins.
	for (std::size_t i = 0; i < data.bones.size(); ++i)
		if (data.bones[i].name == name) return static_cast<int>(i);
	return -1;
}

SkeletonData::Bone bone(const SkeletonData& data, const Json& json) {
	// Only bones read before this one are in data yet, so a parent's index is smaller than the
	// bone's own. A parent that comes later in the file, or the bone itself, gives -1.
	SkeletonData::Bone bone{std::string(text(json, "name")),
	                        boneNamed(data, text(json, "parent")),
	                        {},
	                        yes(json, "additive", false),
	                        {0, 0, 1, 1, 0, 255, 255, 255, 255, 0}};
	for (const Json& each : items(json, "pictures")) bone.pictures.push_back(pictures::frame(text(each)));
	// Parts that the file doesn't mention keep the defaults above: no shift, full scale, no turn,
	// opaque, white, picture 0. "move": [5] sets x to 5 and leaves y at 0.
	for (const auto& [name, parts] : does) take(member(json, name.data()), 0, parts.count, &bone.rest[parts.first]);
	return bone;
}

SkeletonData::Movement movement(const SkeletonData& data, const Json& json) {
	SkeletonData::Movement movement{std::string(text(json, "name")),
	                                clamped(member(json, "frames"), 1, 1, mostFrames),
	                                yes(json, "loop", false),
	                                {},
	                                {}};
	for (const Json& each : items(json, "tracks")) {
		const auto what = does.find(text(each, "does"));
		const int bone = boneNamed(data, text(each, "bone"));
		// Everything kept below has a valid bone index and a known run of parts.
		if (what == does.end() || bone < 0) continue;
		SkeletonData::Track track{bone, what->second.first, what->second.count, {}};
		for (const Json& key : items(each, "keys")) {
			// A key is a flat list with the frame in front: [12, 30, 40] under "move" means frame
			// 12, x 30, y 40. It starts out as zeros, so numbers missing from the list stay 0.
			SkeletonData::Key& made = track.keys.emplace_back();
			take(key, 0, 1, &made.frame);
			take(key, 1, track.count, made.values.data());
		}
		// Stable, so keys on the same frame keep their order in the file.
		std::ranges::stable_sort(track.keys, {}, &SkeletonData::Key::frame);
		if (!track.keys.empty()) movement.tracks.push_back(std::move(track));
	}
	// An event without a known bone goes to bone 0, which exists because read() refuses a skeleton
	// without bones.
	for (const Json& each : items(json, "events"))
		movement.events.push_back({clamped(member(each, "frame"), 0, 0, movement.frames),
		                           std::string(text(each, "name")), std::max(0, boneNamed(data, text(each, "bone")))});
	std::ranges::stable_sort(movement.events, {}, &SkeletonData::Event::frame);
	return movement;
}

}  // namespace

std::shared_ptr<const SkeletonData> SkeletonData::read(std::string_view name, std::string_view json) {
	rapidjson::Document file;
	// The iterative parser keeps its own stack, so deeply nested text can't exhaust the call
	// stack.
	file.Parse<rapidjson::kParseIterativeFlag>(json.data(), json.size());
	if (file.HasParseError() || items(file, "bones").Empty()) return nullptr;

	auto data = std::make_shared<SkeletonData>();
	data->name = name;
	for (const Json& sheet : items(file, "sheets")) pictures::loadSheet(data->sheets.emplace_back(text(sheet)), {});
	float box[4] = {};
	take(member(file, "box"), 0, 4, box);
	data->box = {box[0], box[1], std::max(0.0f, box[2]), std::max(0.0f, box[3])};
	for (const Json& each : items(file, "contour")) {
		float point[2] = {};
		take(each, 0, 2, point);
		data->contour.push_back({point[0], point[1]});
	}
	for (const Json& each : items(file, "bones")) data->bones.push_back(bone(*data, each));
	for (const Json& each : items(file, "movements")) data->movements.push_back(movement(*data, each));
	return data;
}

}  // namespace eng
