/*
 * Takes the box local from the node's size and anchor, then shifts it by the node's position into
 * world, which must be renewed after each move.
 */
#include "entities/IhasImpactZone.h"

#include <cmath>

#include "app/utils/ContourUtils.h"

void IhasImpactZone::calcImpactZone() {
	if (!_node) return;
	world = {local.x + _node->pos.x, local.y + _node->pos.y, local.width, local.height};
}

void IhasImpactZone::getRealImpactZone() {
	const Size whole = _node ? _node->size() : Size{};
	if (whole == Size{}) return;
	const Size size = getRatioSize(whole);
	// Measured from the node's position: width 100 shrunk to 60 with anchor 0.5 gives x = 20 - 50
	// = -30.
	local = {(whole.width - size.width) * 0.5f - whole.width * _node->anchor.x,
	         (whole.height - size.height) * 0.5f - whole.height * _node->anchor.y, size.width, size.height};
}

bool IhasImpactZone::isImpactCircle(Vec2 centre, float radius) const {
	const Vec2 way = centre - world.middle();
	return std::abs(way.x) <= world.width / 2 + radius && std::abs(way.y) <= world.height / 2 + radius;
}
