#include "heroes/PageViewer.h"

#include <algorithm>
#include <utility>

namespace {

constexpr int perPage = 10;

}  // namespace

void PageViewer::Init(const Widgets& widgets, std::function<void()> closed) {
	_widgets = widgets;
	_closed = std::move(closed);
	_widgets.close->onClick([this] { Hide(); });
	_widgets.previous->onClick([this] { PageTurning(previousPage); });
	_widgets.next->onClick([this] { PageTurning(nextPage); });
	_widgets.pages->onTurned([this](Pages* pages) {
		if (pages->changedByTouch()) PageTurning(pages->current());
	});
}

void PageViewer::InsertLabel(int tab, Button& button, const List& rows, const Widget& divider) {
	if (!rows.item(0)) return;
	_tabs[tab] = {&button, rows.item(0)->clone(), divider.clone(), {}, false};
	button.onClick([this, tab] { SetActive(tab); });
}

void PageViewer::Show() {
	_widgets.root->visible = true;
	SetActive(_current);
}

void PageViewer::Hide() {
	_widgets.root->visible = false;
	if (_closed) _closed();
}

void PageViewer::refreshData(int tab, std::vector<PageEntry> entries) {
	const auto found = _tabs.find(tab);
	if (found == _tabs.end()) return;
	found->second.entries = std::move(entries);
	found->second.stale = false;
	if (tab == _current && !found->second.entries.empty()) SetActive(tab);
}

void PageViewer::makeStale(int tab) {
	if (const auto found = _tabs.find(tab); found != _tabs.end()) found->second.stale = true;
}

void PageViewer::SetActive(int tab) {
	_current = tab;
	for (const auto& [number, label] : _tabs) label.button->look(number == tab ? Button::highlighted : Button::normal);
	_widgets.pages->clear();
	const std::size_t entries = _tabs[tab].entries.size();
	for (std::size_t first = 0; first < entries; first += perPage) {
		List* page = List::create(_widgets.pages->size());
		page->name = "LIST_VIEW";
		_widgets.pages->insert(page);
	}
	PageTurning(0);
}

void PageViewer::PageTurning(int page) {
	PV_Label& tab = _tabs[_current];
	if (tab.entries.empty() || std::exchange(tab.stale, false)) {
		FillDataRequest request(_current);
		return notice::post("PV_FILLDATA", &request);
	}
	const int count = _widgets.pages->count();
	if (page == nextPage) page = (_widgets.pages->current() + 1) % count;
	if (page == previousPage) page = (_widgets.pages->current() + count - 1) % count;
	auto* list = dynamic_cast<List*>(_widgets.pages->page(page));
	if (!list) return;
	fill(*list, page);
	_widgets.pages->scrollTo(page);
	_widgets.number->set(format("%d/%d", {page + 1, count}));
	_widgets.previous->visible = _widgets.next->visible = count > 1;
}

void PageViewer::fill(List& page, int number) {
	constexpr float gap = 8;
	const PV_Label& tab = _tabs[_current];
	page.clear();
	page.spacing = gap;
	const std::size_t first = static_cast<std::size_t>(number) * perPage;
	for (std::size_t i = first; i < std::min(first + perPage, tab.entries.size()); ++i) {
		const PageEntry& entry = tab.entries[i];
		auto* row = (entry.divider ? tab.divider : tab.row)->clone<Layout>();
		row->visible = true;
		page.insert(row);
		if (entry.divider) continue;
		ShowItemRequest request(_current, *row, entry.id);
		notice::post("PV_SHOWITEM", &request);
	}
}
