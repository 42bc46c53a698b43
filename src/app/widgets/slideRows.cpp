/*
 * Moves the rows of a list sideways. All start at once, but each takes 0.05 seconds longer than
 * the one before, which staggers them.
 */
#include "app/widgets/slideRows.h"

#include <algorithm>

namespace {

constexpr float aside = 1000, step = 0.05f;

float secondsOf(int row, float first) { return first + step * static_cast<float>(row); }

}  // namespace

void slideIn(List& rows, float first) {
	rows.refresh();
	for (int i = 0; i < rows.count(); ++i) {
		Widget* row = rows.item(i);
		row->visible = true;
		// The shift is what the action takes back, so the row ends where it stood after refresh().
		row->pos.x += aside;
		row->run(act::moveBy(secondsOf(i, first), {-aside, 0}));
	}
}

float slideOut(List& rows) {
	constexpr float first = 0.1f;
	for (int i = 0; i < rows.count(); ++i) rows.item(i)->run(act::moveBy(secondsOf(i, first), {aside, 0}));
	// The last row takes longest: 5 rows give 0.1 + 4 * 0.05 = 0.3 seconds.
	return rows.count() ? secondsOf(rows.count() - 1, first) : 0;
}

float slideOutFromBelow(List& rows, int left) {
	const int last = rows.count() - 1;
	for (int i = 0; i <= last; ++i) rows.item(last - i)->run(act::moveBy(secondsOf(i, step), {aside, 0}));
	return last < 0 ? 0 : secondsOf(std::max(0, last + 1 - left), step);
}
