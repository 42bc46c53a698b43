// What the files of one skeleton hold. All skeletons of that name share it, and keep it alive.
#pragma once

#include <array>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/stage/Art.h"

namespace eng {

struct SkeletonData {
	// How a bone stands to its parent and how it looks, as numbers, so that one rule moves them all.
	enum Part { x, y, scaleX, scaleY, turn, opacity, red, green, blue, picture, parts };
	using State = std::array<float, parts>;

	struct Bone {
		std::string name;
		int parent = -1;  // an earlier one
		std::vector<Art> pictures;
		bool additive = false;
		State rest;  // wherever no track says otherwise
	};
	struct Key {
		float frame;
		std::array<float, 3> values;
	};
	struct Track {
		int bone;
		int first, count;       // the parts it changes
		std::vector<Key> keys;  // at least one, by frame
	};
	struct Event {
		float frame;
		std::string name;
		int bone;
	};
	struct Movement {
		std::string name;
		float frames = 1;
		bool loops = false;
		std::vector<Track> tracks;
		std::vector<Event> events;  // by frame
	};

	std::string name;
	std::vector<std::string> sheets;
	Rect box;                   // around the origin
	std::vector<Vec2> contour;  // what can be hit
	std::vector<Bone> bones;
	std::vector<Movement> movements;

	// Null when the text is no skeleton. Loads the sheets that it names.
	static std::shared_ptr<const SkeletonData> read(std::string_view name, std::string_view json);
};

}  // namespace eng
