// Pages as large as the view, side by side, for the carousel of the boss screens. In contrast to the engine's Pages a
// touch that begins on something inside a page stays there, and the end of every scroll is told.
#pragma once

#include <functional>
#include <vector>

#include "engine/Engine.h"

class DLPageView : public Layout {
public:
	enum class EventType { turned };

	static DLPageView* create() { return make<DLPageView>(); }
	DLPageView() { touchEnabled = clipping = true; }

	void addPage(Layout* page) { insertPage(page, static_cast<int>(_pages.size())); }
	void insertPage(Layout*, int index);  // beyond the end: at the end
	void removePage(Layout*);
	const std::vector<Ptr<Layout>>& getPages() const { return _pages; }
	Layout* getPage(long index) const;  // null outside
	int getCurPageIndex() const { return _current; }

	void scrollToPage(long index);  // in 0.2 s; the index is the new one at once
	void jumpToPage(long index);    // ends a scroll, which is then not told
	// After each scroll, also when it only went back to where it came from.
	void addEventListener(std::function<void(Object*, EventType)> listener) { _listener = std::move(listener); }

	void onEnter() override;
	void update(float dt) override;
	void onTouchMoved(Touch*, Event*) override;
	void onTouchEnded(Touch*, Event*) override;
	void onTouchCancelled(Touch*, Event*) override;

protected:
	void doLayout() override;

private:
	void letGo();

	std::vector<Ptr<Layout>> _pages;
	int _current = 0;
	float _offset = 0;  // of the pages, in points, from where the current one rests
	float _speed = 0;   // points a second, of a scroll
	bool _scrolling = false, _dragging = false;
	std::function<void(Object*, EventType)> _listener;
};
