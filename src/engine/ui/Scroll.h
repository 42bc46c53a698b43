// A panel whose content is larger than itself.
#pragma once

#include "engine/ui/DragView.h"

namespace eng {

class Scroll : public DragView {
public:
	bool scrollsX = false, scrollsY = true;
	float minZoom = 1, maxZoom = 1;

	bool init() override;
	static Scroll* create(Size);
	Layout* inner() const { return _inner; }  // where the content goes
	void innerSize(Size);                     // never smaller than the view; the upper left corner stays
	Size innerSize() const { return _inner->size(); }
	// 0 = left or top, 100 = right or bottom; eased.
	void scrollTo(Vec2 percent, float seconds = 0);
	Vec2 percent() const;
	void zoom(float scale, Vec2 windowPoint);  // held to the limits; what lies at the point stays there
	bool coasting() const { return _coasting || _glide.seconds > 0; }
	bool onTheMove() const { return _dragging || coasting(); }
	void lock(bool);  // no scrolling by touch, whatever its own switches say; a flicked view stands at once
	virtual bool alongX() const { return scrollsX; }
	virtual bool alongY() const { return scrollsY; }

	void update(float dt) override;
	void fingerDown() override;
	void fingerUp() override;
	float pull(const Touch&) const override;
	void dragged(const Touch&) override;

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;
	void copyChildren(const Widget&) override;
	void onSizeChanged() override { innerSize(innerSize()); }
	virtual void onScrolled() {}

private:
	struct Glide {  // a scroll that code has asked for
		Vec2 from, percent;
		float seconds = 0, at = 0;
	};
	Size range() const;  // how far the content can move
	Vec2 place(Vec2 percent) const;
	void moveInner(Vec2 to);  // held within bounds
	void glide(float dt);
	void coast(float dt);

	Ptr<Layout> _inner;
	float _height = 0;  // of the view, when the content was placed last
	bool _dragging = false, _coasting = false, _locked = false;
	Vec2 _speed, _lastPlace;
	Glide _glide;
};

}  // namespace eng
