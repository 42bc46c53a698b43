// The areas in which planes, enemies and effects can be hit, and the direction from one to another.
#pragma once

#include <vector>

#include "engine/Engine.h"

inline constexpr float RANGE_CONTOUR = 10;
inline constexpr float RANGE_CONTOUR_HALF = 5;

namespace ContourUtils {

void calcContourRect(Rect&);            // a small square around the node's anchor
void calcContourRect(Rect&, int half);  // a larger one
// The box around the points. False, and no change, when there are none.
bool calcContourRect(Rect&, const std::vector<Vec2>& points);
bool calcContourRect(Rect&, const std::vector<Vec2>* contour);  // as skeletons::contour() gives it, null too

}  // namespace ContourUtils

// The size of the hit area of a node this large: a small square, which long nodes stretch along their length.
Size getRatioSize(const Size& node);

// Degrees in [0, 360): 0 to the left, 90 up, 180 to the right, 270 down. 0 for equal points.
float GetAngles(Vec2 from, Vec2 to);
