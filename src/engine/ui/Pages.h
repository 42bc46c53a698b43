// Pages as large as the view, side by side: one is seen, and swipes or code turn to the next.
#pragma once

#include <functional>
#include <vector>

#include "engine/ui/Scroll.h"

namespace eng {

class Pages : public DragView {
public:
	static Pages* create(Size);
	void insert(Widget*, int i = -1);  // -1 or beyond the end: at the end
	void erase(int i);                 // the page stays usable
	void eraseLast() { erase(count() - 1); }
	void clear();
	int count() const { return static_cast<int>(pages().size()); }
	Widget* page(int i) const;  // null outside
	int current() const { return _current; }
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
	std::size_t _laidOut = 0;  // so many pages had their places last
	int _current = 0;
	float _offset = 0;  // of the pages, in points, from where the current one rests
	float _speed = 0;   // points a second while they move there; 0: they don't
	bool _byTouch = false, _dragging = false, _tellDue = false;
	std::function<void(Pages*)> _onTurned;
};

}  // namespace eng
