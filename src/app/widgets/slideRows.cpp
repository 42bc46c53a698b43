#include "app/widgets/slideRows.h"

namespace {

constexpr float aside = 1000;

float secondsOf(int row) { return 0.1f + 0.05f * static_cast<float>(row); }

}  // namespace

void slideIn(List& rows) {
	rows.refresh();
	for (int i = 0; i < rows.count(); ++i) {
		Widget* row = rows.item(i);
		row->pos.x += aside;
		row->run(act::moveBy(secondsOf(i), {-aside, 0}));
	}
}

float slideOut(List& rows) {
	for (int i = 0; i < rows.count(); ++i) rows.item(i)->run(act::moveBy(secondsOf(i), {aside, 0}));
	return rows.count() ? secondsOf(rows.count() - 1) : 0;
}
