// Panels whose content is larger than they are: scroll views, lists and pages. They take over a touch that began on a
// descendant once it has moved 10 points along their own direction; the descendant hears "cancelled".
#pragma once

#include <functional>

#include "engine/ui/Layout.h"

namespace eng {

class Scroll : public Layout {
public:
	bool scrollsX = false, scrollsY = true;
	float minZoom = 1, maxZoom = 1;

	Scroll() { clipping = touchEnabled = true; }
	bool init() override;
	Layout* inner() const { return _inner; }  // where the content goes
	void innerSize(Size);
	Size innerSize() const;
	// 0 = left or top, 100 = right or bottom.
	void scrollTo(Vec2 percent, float seconds = 0);
	Vec2 percent() const;
	bool pressed() const { return _pressed; }
	bool coasting() const { return _coasting; }

	void update(float dt) override;
	// The router asks each scroll view around a touched widget, innermost first.
	virtual bool wantsStroke(const Touch&) const;
	virtual void dragBegan(const Touch&);
	virtual void dragged(const Touch&);
	virtual void dragEnded(const Touch&);

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;
	void onSizeChanged() override;
	void moveInner(Vec2 to);  // held within bounds

	Ptr<Layout> _inner;
	bool _pressed = false, _coasting = false;
	Vec2 _speed;
};

class List : public Scroll {
public:
	enum Ev { selectStart, selectEnd, scrolling };

	float spacing = 0;
	bool horizontal = false;

	static List* create(Size);
	int count() const;
	Widget* item(int i) const;       // null outside
	int indexOf(const Node*) const;  // -1 when absent
	// The row that was touched last; -1 and null before that. Emptying the list keeps the index.
	int selected() const { return _selected; }
	Widget* selectedItem() const { return item(_selected); }
	void insert(Widget*, int i = -1);  // -1 or beyond the end: at the end
	void erase(int i);
	void eraseLast() { erase(count() - 1); }
	void clear();
	void refresh();  // lays out now; needed after a row changed its size
	// The list hears of a touch in a row before the touched child does.
	void onEvent(std::function<void(List*, Ev)> handler) { _onEvent = std::move(handler); }
	void rowTouched(Widget* within, TouchEventType);

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;
	void doLayout() override;

private:
	int _selected = -1;
	std::function<void(List*, Ev)> _onEvent;
};

class Pages : public Layout {
public:
	Pages() { clipping = touchEnabled = true; }
	static Pages* create(Size);
	int count() const { return static_cast<int>(_pages.size()); }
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
	bool wantsStroke(const Touch&) const;
	void dragBegan(const Touch&);
	void dragged(const Touch&);
	void dragEnded(const Touch&);

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;
	void doLayout() override;

private:
	std::vector<Ptr<Widget>> _pages;
	int _current = 0;
	float _offset = 0;  // of the pages, in points, from where the current one rests
	bool _byTouch = false, _dragging = false, _turning = false, _locks = false;
	std::function<void(Pages*)> _onTurned;
};

}  // namespace eng
