// A layout as it is written in data/ui/*.layout; data/README.md explains the format.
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
