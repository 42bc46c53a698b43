// Nodes that cover the window: layers, which may take touches, and the scenes that hold them.
#pragma once

#include "engine/input/Touch.h"
#include "engine/stage/Node.h"

namespace eng {

// Its point (0, 0) sits on pos whatever its anchor, and so do its turns and sizes.
class Layer : public Node {
public:
	bool honourAnchor = false;

	bool init() override;  // as large as the window

	// One touch at a time; a claimed touch ends the search below when it is swallowed.
	void touch(bool on, bool swallow = true);
	bool touchOn() const { return _touch; }
	bool swallows() const { return _swallow; }
	virtual bool onTouchBegan(Touch*, Event*) { return false; }  // true: claimed
	virtual void onTouchMoved(Touch*, Event*) {}
	virtual void onTouchEnded(Touch*, Event*) {}
	virtual void onTouchCancelled(Touch*, Event*) {}

	Vec2 origin() const override {
		return honourAnchor ? Vec2{} : Vec2{anchor.x * size().width, anchor.y * size().height};
	}

private:
	bool _touch = false, _swallow = true;
};

// Its middle stands in the middle of the window.
class SceneRoot : public Layer {
public:
	bool init() override;
};

// A sheet of one colour, such as the shade behind a dialog.
class ColourLayer : public Layer {
public:
	static ColourLayer* create(RGBA, Size);
	bool init(RGBA, Size);
	void draw(Painter&) override;

private:
	RGBA _colour;
};

}  // namespace eng
