// Rows below or beside each other, which it lays out by itself and scrolls.
#pragma once

#include <functional>
#include <vector>

#include "engine/ui/Scroll.h"

namespace eng {

class List : public Scroll {
public:
	enum Ev { selectStart, selectEnd, scrolling };

	float spacing = 0;
	bool horizontal = false;

	static List* create(Size);
	void insert(Widget*, int i = -1);  // -1 or beyond the end: at the end
	void erase(int i);
	void eraseLast() { erase(count() - 1); }
	void clear();
	void refresh() { layoutNow(); }  // needed after a row changed its size
	int count() const { return static_cast<int>(rows().size()); }
	Widget* item(int i) const;       // null outside
	int indexOf(const Node*) const;  // -1 when absent
	// The row that was touched last; -1 and null before that. Emptying the list keeps the index.
	int selected() const { return _selected; }
	Widget* selectedItem() const { return item(_selected); }
	// The list hears of a touch in a row before the touched child does.
	void onEvent(std::function<void(List*, Ev)> handler) { _onEvent = std::move(handler); }

	bool alongX() const override { return horizontal; }
	bool alongY() const override { return !horizontal; }
	void touchWithin(Widget*, const Touch&, TouchEventType) override;
	void update(float dt) override;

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
	void tellEvent(Ev event) { callHandler(this, _onEvent, event); }

	mutable std::vector<Row> _rows;
	std::size_t _laidOut = 0;  // so many rows had their places last
	int _selected = -1;
	std::function<void(List*, Ev)> _onEvent;
};

}  // namespace eng
