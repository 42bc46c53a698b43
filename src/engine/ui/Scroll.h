// Panels whose content is larger than they are: scroll views, lists and pages. They take over a touch that began on a
// descendant once it has moved 10 points along their own direction; the descendant hears "cancelled".
#pragma once

#include <functional>
#include <vector>

#include "engine/ui/Layout.h"

namespace eng {

// What scroll views and pages share: how the router tells them of a finger that is down on them or on something inside.
class DragView : public Layout {
public:
	DragView() { clipping = touchEnabled = true; }
	bool pressed() const { return _fingerDown; }  // by a finger, anywhere inside

	void onEnter() override;
	virtual void fingerDown() { _fingerDown = true; }
	virtual void fingerUp() { _fingerDown = false; }
	virtual void touchWithin(Widget*, const Touch&, TouchEventType) {}  // before the touched widget hears of it
	// How far the finger has gone in the view's own direction; 0 when the view does not want to move.
	virtual float pull(const Touch&) const = 0;
	virtual void dragged(const Touch&) = 0;

private:
	bool _fingerDown = false;
};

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
	void lock(bool on) { _locked = on; }  // no scrolling by touch, whatever its own switches say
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

class List : public Scroll {
public:
	enum Ev { selectStart, selectEnd, scrolling };

	float spacing = 0;
	bool horizontal = false;

	static List* create(Size);
	int count() const { return static_cast<int>(rows().size()); }
	Widget* item(int i) const;       // null outside
	int indexOf(const Node*) const;  // -1 when absent
	// The row that was touched last; -1 and null before that. Emptying the list keeps the index.
	int selected() const { return _selected; }
	Widget* selectedItem() const { return item(_selected); }
	void insert(Widget*, int i = -1);  // -1 or beyond the end: at the end
	void erase(int i);
	void eraseLast() { erase(count() - 1); }
	void clear();
	void refresh() { layoutNow(); }  // needed after a row changed its size
	// The list hears of a touch in a row before the touched child does.
	void onEvent(std::function<void(List*, Ev)> handler) { _onEvent = std::move(handler); }

	bool alongX() const override { return horizontal; }
	bool alongY() const override { return !horizontal; }
	void touchWithin(Widget*, const Touch&, TouchEventType) override;

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;
	void copyChildren(const Widget&) override;
	void doLayout() override;
	void onScrolled() override { tellEvent(scrolling); }

private:
	struct Row {
		Ptr<Widget> widget;
		Vec2 place;
		bool placed = false;
	};
	std::vector<Row>& rows() const;  // without those that were taken out by other ways
	int rowOf(const Widget*, Vec2 windowPoint) const;
	void tellEvent(Ev);

	mutable std::vector<Row> _rows;
	int _selected = -1;
	bool _rowTouched = false;
	std::function<void(List*, Ev)> _onEvent;
};

// Pages as large as the view, side by side.
class Pages : public DragView {
public:
	static Pages* create(Size);
	int count() const { return static_cast<int>(pages().size()); }
	Widget* page(int i) const;  // null outside
	int current() const { return _current; }
	void insert(Widget*, int i = -1);
	void erase(int i);  // the page stays usable
	void eraseLast() { erase(count() - 1); }
	void clear();
	// The index is the new one at once. "Turned" comes after a swipe that changed the page and after an animated turn
	// from code has arrived; never for jumps.
	void scrollTo(int i);
	void jumpTo(int i);
	void onTurned(std::function<void(Pages*)> handler) { _onTurned = std::move(handler); }
	bool changedByTouch() const { return _byTouch; }
	void lockPages(bool);             // lists on the pages rest while the view turns
	bool getCurrentVertical() const;  // the current page's list is scrolling

	void update(float dt) override;
	void fingerUp() override;
	float pull(const Touch&) const override;
	void dragged(const Touch&) override;

protected:
	Widget* fresh() const override;
	void copyChildren(const Widget&) override;
	void doLayout() override;

private:
	std::vector<Ptr<Widget>>& pages() const;  // without those that were taken out by other ways
	void turnTo(int i, bool byTouch);
	void rest();
	void tellTurned();

	mutable std::vector<Ptr<Widget>> _pages;
	int _current = 0;
	float _offset = 0;  // of the pages, in points, from where the current one rests
	float _speed = 0;   // points a second while they move there; 0: they don't
	bool _byTouch = false, _dragging = false, _tellDue = false;
	std::function<void(Pages*)> _onTurned;
};

}  // namespace eng
