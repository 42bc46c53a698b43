/*
 * Keeps a paged view in step with answers that come one page at a time. A turn asks for the page
 * it ends on. The answer goes through open(), which builds the pages anew if need be and hands
 * back the emptied one to be filled.
 */
#include "app/widgets/ServedList.h"

#include <algorithm>
#include <utility>

ServedList::ServedList(Pages& view, std::function<void(int page)> ask) : _view(view), _ask(std::move(ask)) {
	_view.onTurned([this](Pages* pages) {
		if (pages->current() == _page) return;
		_page = pages->current();
		_ask(_page);
	});
}

List* ServedList::open(int kind, int pages, int page) {
	constexpr int most = 1000;  // a wrong number must not stop the game
	constexpr float gap = 5;
	pages = std::clamp(pages, 1, most);
	// If page 3 was asked for and only 3 pages are left, page 2 is asked for instead.
	if (page >= pages) {  // the last rows of the last page have gone
		beginAnew(kind);
		_page = pages - 1;
		_ask(_page);
		return nullptr;
	}
	_page = page;
	// The exchange stands first, so that the flag is reset whichever condition holds.
	if (std::exchange(_isNew, false) || kind != _kind || pages != _view.count()) {
		_kind = kind;
		_view.clear();
		for (int i = 0; i < pages; ++i) {
			List* list = List::create(_view.size());
			list->name = format("ListView_%d", {i});
			_view.insert(list);
		}
		_view.jumpTo(page);
	}
	auto* list = dynamic_cast<List*>(_view.page(page));
	if (!list) return nullptr;
	list->clear();
	list->spacing = gap;
	return list;
}

void ServedList::beginAnew(int kind) {
	_kind = kind;
	_page = 0;
	_isNew = true;
}

void ServedList::clear(int kind) {
	_view.clear();
	beginAnew(kind);
}

List* ServedList::current() const { return dynamic_cast<List*>(_view.page(_view.current())); }

std::string ServedList::number() const { return format("%d / %d", {_view.current() + 1, _view.count()}); }
