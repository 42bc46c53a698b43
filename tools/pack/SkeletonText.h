// A skeleton as a line of data/skeletons/skeletons.txt and the template that it names give it; data/README.md explains
// the formats.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "Svg.h"
#include "pack.h"

using Numbers = std::vector<double>;

struct BoneText {
	std::string name, parent;
	std::vector<std::string> drawings;
	bool additive = false;
	std::map<std::string, Numbers> rest;  // "move", "scale", ... where they aren't the usual ones
};

struct BoneTrackText {
	std::string bone, does;
	std::vector<Numbers> keys;  // each the frame, then its values
};

struct EventText {
	double frame;
	std::string name, bone;
};

struct MovementText {
	std::string name;
	double frames;
	bool loops;
	std::vector<BoneTrackText> tracks;
	std::vector<EventText> events;
};

struct SkeletonText {
	std::string name;
	TemplateValues values;  // colours among them
	double scale = 1;       // what is below is in the template's own measure
	int sheets = 1;
	Numbers box;  // left, bottom, width, height around the origin
	std::vector<Numbers> contour;
	std::vector<BoneText> bones;
	std::vector<MovementText> movements;
};

std::vector<SkeletonText> readSkeletons(const Path& folder, const TemplateValues& colours);
