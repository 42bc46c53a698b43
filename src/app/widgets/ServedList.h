// A long list that the server sends page by page. Each answer fills its page, and a turn to another one asks for that.
#pragma once

#include <functional>

#include "engine/Engine.h"

class ServedList {
public:
	ServedList(Pages& view, std::function<void(int page)> ask);

	// The page that an answer brings, without rows. All pages are new when the list is another one or has another length.
	// Null when there is no such page.
	List* open(int kind, int pages, int page);
	void beginAnew(int kind = 0);  // asked for; its answer is shown from its own page on, whatever is on view
	void clear(int kind = 0);      // likewise, and until then there is no page at all

	int kind() const { return _kind; }  // that was asked for, or came, last
	int page() const { return _page; }  // that was asked for, or came, last
	List* current() const;              // null when there is none
	std::string number() const;         // "2 / 5"

private:
	Pages& _view;
	std::function<void(int page)> _ask;
	int _kind = 0, _page = 0;
	bool _isNew = true;  // the next answer brings other pages
};
