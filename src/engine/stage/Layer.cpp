/*
 * Gives layers their size from the stage's design and fills colour layers with one polygon.
 */
#include "engine/stage/Layer.h"

#include "engine/stage/Painter.h"
#include "engine/stage/Stage.h"

namespace eng {

bool Layer::init() {
	// Without a stage the size stays as it was.
	if (const Stage* stage = Stage::get()) setSize(stage->design());
	return true;
}

void Layer::touch(bool on, bool swallow) {
	_touch = on;
	_swallow = swallow;
}

bool SceneRoot::init() {
	if (!Layer::init()) return false;
	// pos carries the layer's point (0, 0), hence half the size.
	pos = {size().width / 2, size().height / 2};
	return true;
}

ColourLayer* ColourLayer::create(RGBA colour, Size size) { return make<ColourLayer>(colour, size); }

bool ColourLayer::init(RGBA colour, Size size) {
	if (!Layer::init()) return false;
	_colour = colour;
	setSize(size);
	return true;
}

void ColourLayer::draw(Painter& painter) { painter.polygon(box().corners(), _colour); }

}  // namespace eng
