// Where the scene is seen: a window, or, without one, a picture drawn in software when somebody asks for it. Walks the
// tree of nodes in drawing order and hands each a Painter.
#pragma once

#include <memory>
#include <string>

#include "engine/core/Geometry.h"

namespace eng {

class SceneRoot;

// As it is, or the largest of the same shape that the room holds.
Size fitInto(Size room, Size wanted);

class Screen {
public:
	explicit Screen(bool window);  // without one, nothing is opened before the first shot()
	~Screen();

	// Opens the window as large as the frame, or as much smaller as the display needs. All of the design area is shown in
	// its middle, with bars where it is wider or higher.
	void view(const std::string& title, Size frame, Size design);
	void show(SceneRoot*);                              // a frame in the window; null shows an empty one
	bool shot(SceneRoot*, const std::string& pngFile);  // the design area, a pixel for each unit

	// From a point of the window, as the mouse gives it (y from the top), to design coordinates (y from the bottom).
	Vec2 toDesign(Vec2 windowPoint) const;
	// A finger's place comes as fractions of the window.
	Vec2 fingerToDesign(Vec2 fraction) const;

private:
	struct Parts;  // window, renderer, painter
	bool _windowed;
	std::unique_ptr<Parts> _parts;
};

}  // namespace eng
