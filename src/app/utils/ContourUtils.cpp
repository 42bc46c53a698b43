/*
 * Computes boxes to test hits against, and the angle from one point to another. Without points the
 * box is a square centred on the origin; with points it is the tightest upright box around them.
 */
#include "app/utils/ContourUtils.h"

#include <algorithm>
#include <cmath>

void ContourUtils::calcContourRect(Rect& rect) {
	rect = {-RANGE_CONTOUR_HALF, -RANGE_CONTOUR_HALF, RANGE_CONTOUR, RANGE_CONTOUR};
}

void ContourUtils::calcContourRect(Rect& rect, int half) {
	const auto reach = static_cast<float>(half);
	rect = {-reach, -reach, 2 * reach, 2 * reach};
}

bool ContourUtils::calcContourRect(Rect& rect, const std::vector<Vec2>& points) {
	if (points.empty()) return false;
	// Starting from the first point, not from zero, keeps the origin out of a box that lies away
	// from it.
	Vec2 low = points[0], high = points[0];
	for (const Vec2 point : points) {
		low = {std::min(low.x, point.x), std::min(low.y, point.y)};
		high = {std::max(high.x, point.x), std::max(high.y, point.y)};
	}
	rect = {low.x, low.y, high.x - low.x, high.y - low.y};
	return true;
}

bool ContourUtils::calcContourRect(Rect& rect, const std::vector<Vec2>* contour) {
	return contour && calcContourRect(rect, *contour);
}

Size getRatioSize(const Size& node) {
	if (node == Size{}) return {10, 10};
	const float longer = std::max(node.width, node.height), shorter = std::min(node.width, node.height);
	const float ratio = longer / shorter;

	const float side = shorter > 200 ? 40 : shorter > 100 ? 20 : 10;
	Size area{side, side};
	if (ratio < 1.5f) return area;
	// A node of 300 by 120 has ratio 2.5, side 20 and margin 20: its area is 280 by 20.
	const float margin = ratio >= 3 ? 40 : ratio >= 2 ? 20 : 10;
	(node.height > node.width ? area.height : area.width) = longer > margin ? longer - margin : longer;
	return area;
}

float GetAngles(Vec2 from, Vec2 to) {
	const Vec2 way = to - from;
	if (way == Vec2{}) return 0;
	// Turning x round puts 0 to the left. Straight down gives -90, which becomes 270.
	const float degrees = std::atan2(way.y, -way.x) * 57.29578f;
	return degrees < 0 ? degrees + 360 : degrees;
}
