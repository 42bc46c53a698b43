#include "social/union/UnionPage.h"

#include "social/union/LayerUnionMain.h"

UnionPage::UnionPage(LayerUnionMain& screen, const char* panel)
    : _screen(screen), _panel(screen.root().ui<Layout>(panel)) {}

void UnionPage::tellIfEmpty(int rows) { _panel.ui<Widget>("Label_None").visible = rows < 1; }

void UnionPage::show() { _screen.showPanel(_panel); }

void UnionPage::light(MainUnionButton tab) const {
	if (_screen.isAsked(*this)) _screen.setMainUnionButtonStatue(tab);
}

bool UnionPage::isWanted() const { return isShown() || _screen.isAsked(*this); }

void foldRow(List& rows, Widget& row, bool unfold, const char* picture, float lowerPart) {
	constexpr float width = 570, folded = 110, unfolded = 203;
	const Size size{width, unfold ? unfolded : folded};
	row.ui<Widget>("Panel_Add").visible = unfold;
	row.ui<Widget>("Panel_Top").pos = {0, unfold ? lowerPart : 0};
	auto& back = row.ui<Image>("Image_Bg");
	back.load(picture);
	back.setSize(size);
	row.setSize(size);
	rows.refresh();
}

void scrollToEnd(List& rows, const Widget& row) {
	const float below = rows.innerSize().height - rows.size().height;
	const float percent = below > 0 ? 100 * (1 - row.pos.y / below) : 0;
	if (percent > rows.percent().y) rows.scrollTo({0, percent}, 0.2f);
}
