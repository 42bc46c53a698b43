// A layout as it is written in data/ui/*.layout: a widget a line, its children indented below it, then the animations.
//
//	panel column gap 10
//		text "Label_Title" font 30 "Settings" "设置"
//		image "Image_Star_#" 32x32 picture "UI/Star.png" each 1..5
//	animation "Show" 30 "Label_Title" fade 0 255@20 move 0,-80 0,0@30
//
// Kinds: panel image text button list pages bar input scroll tick. After the name come, in any order:
//
//	WxH, Wx, xH               its size; what is missing follows from the flow around it and from the kind
//	column, row, grid N       how its children stand, `gap N` apart, `pad N` from its edge. Without a flow each lies in
//	                          the middle. A list with `row` scrolls sideways
//	at X,Y                    lower left corner in the parent. This and the next four take it out of the flow
//	left right top bottom middle fill     where it lies in the parent
//	over "PATH"               on that widget, wherever that is, and as large; or at its edge: over "PATH" top right 36x36
//	hidden                    not shown at first
//	template                  parked beside the screen, to be copied
//	look NAME                 a picture of the kit, drawn in the widget's own size
//	picture "PATH" ...        other pictures
//	touch, notouch, clip, z N, alpha N, scale N, turn N, anchor X,Y, tint #RRGGBB
//	font N, colour #RRGGBB[AA], outline #RRGGBB, align left|right, percent N, limit N (characters), inner WxH (scroll)
//	"English" "Chinese"       a fixed caption, which becomes a row of the table `string`. A single text is a sample that
//	                          code replaces
//	string N                  its text is this row of that table
//	each 1..5, each A,B       so many of it; # in its texts, and in those below it, is the number or word
//
// An animation has a length in frames, `loop` if it does, and for each widget (by path; "." is the root) tracks of
// values with their frames: move (from where it rests), scale, turn, fade, tint, show@N, hide@N. A track whose first
// frame isn't 0 starts from what the widget has then. Indented lines go on.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "pack.h"

struct Point {
	double x = 0, y = 0;
};

struct WidgetText {
	std::string kind, name;
	std::string where;  // file and line, for complaints
	std::optional<double> width, height;
	std::optional<Point> at, anchor, inner;
	std::string flow, edges, over, look;
	int columns = 1;
	double gap = 0, pad = 0;
	bool fill = false, hidden = false, parked = false;
	std::vector<std::string> texts, pictures;
	std::map<std::string, std::string> plain;  // what the game reads as it stands, as JSON
	std::vector<WidgetText> children;
	Point place;  // lower left corner in its parent, by arrange()

	bool flows() const { return !at && edges.empty() && over.empty() && !fill && !hidden && !parked; }
};

struct TrackText {
	std::string widget, what;
	std::vector<std::vector<double>> keys;  // frame, then its values
};

struct AnimationText {
	std::string name, where;
	int frames = 0;
	bool loops = false;
	std::vector<TrackText> tracks;
};

struct LayoutText {
	WidgetText root;
	std::vector<AnimationText> animations;
};

LayoutText readLayout(const Path& file);
void arrange(WidgetText& root);  // works out place and size of all below one that has its size
// As the game looks for a widget: every step of the path breadth-first. Null when absent.
const WidgetText* find(const WidgetText& from, const std::string& path);
bool isHolder(const WidgetText&);  // panels, lists and the like, which are placed by their lower left corner
