// Skeletons as they are written in data/skeletons/: a line of skeletons.txt and the template that it names give a whole
// one. A template's lines, with {NAME} and sums like {size*2} filled in from the list:
//
//	with main=red size=1              values, unless the list gives others. Those named like a colour are colours
//	box W,H                           its size, around the origin; or LEFT,BOTTOM,W,H
//	contour X,Y X,Y ...               what can be hit
//	bone NAME DRAWING...              drawn in this order. DRAWING/SIGN/COLOUR shows a sign of data/pictures in it.
//	                                  Further: in=BONE, additive, and what it does at rest: move=X,Y scale=N fade=N
//	movement NAME FRAMES ends         or loops; `movement NAME reverses OTHER`
//		BONE scale 1 1.5 30:1           its values, evenly spread or at their frames. It can move, scale, turn, fade, tint,
//		                                show (which of its drawings). `soft`, `brake` or `rush` before them bends the way
//		event FRAME NAME                what the game hears of
//	each N 0 1 2                      repeats what stands further in; `each A,B 1,2 3,4` goes over pairs
//
// The bone `main` is always there, carries all others, and is named like the skeleton.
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
