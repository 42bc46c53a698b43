// A list with tabs, ten entries to a page. It knows nothing of what it shows: it asks its owner by "PV_FILLDATA" for the
// entries of a tab, and by "PV_SHOWITEM" to fill the row of each entry that comes into view.
#pragma once

#include <functional>
#include <map>
#include <vector>

#include "engine/Engine.h"

// An entry, by its id. A divider only stands between others.
struct PageEntry {
	int id = 0;
	bool divider = false;
};

struct FillDataRequest : Object {
	explicit FillDataRequest(int tab) : tab(tab) {}
	int tab;
};

struct ShowItemRequest : Object {
	ShowItemRequest(int tab, Layout& row, int id) : tab(tab), row(row), id(id) {}
	int tab;
	Layout& row;
	int id;
};

class PageViewer {
public:
	struct Widgets {
		Layout* root;
		Pages* pages;
		Button *close, *previous, *next;
		TextBox* number;  // of the page, "2/3"
	};
	static constexpr int previousPage = -1, nextPage = -2;

	void Init(const Widgets&, std::function<void()> closed);
	// The rows are copies of the list's first one.
	void InsertLabel(int tab, Button&, const List& rows, const Widget& divider);
	void Show();
	void Hide();
	bool isShown() const { return _widgets.root->visible; }

	void refreshData(int tab, std::vector<PageEntry>);
	void makeStale(int tab);  // asks anew before it shows the next page

private:
	struct PV_Label {
		Ptr<Button> button;
		Ptr<Widget> row, divider;
		std::vector<PageEntry> entries;
		bool stale = false;
	};

	void SetActive(int tab);
	void PageTurning(int page);
	void fill(List& page, int number);

	Widgets _widgets{};
	std::function<void()> _closed;
	std::map<int, PV_Label> _tabs;
	int _current = 0;
};
