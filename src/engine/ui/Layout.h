// A panel: holds other widgets, and is the root of every layout file.
#pragma once

#include <string_view>
#include <vector>

#include "engine/stage/Art.h"
#include "engine/ui/LayoutAnim.h"
#include "engine/ui/Widget.h"

namespace eng {

class Layout : public Widget {
public:
	static Layout* create(Size = {});
	static Layout* load(std::string_view path);  // a fresh tree; null when the file is missing or damaged

	bool clipping = false;  // cuts what lies outside its box

	Layout() { anchor = {0, 0}; }
	bool init() override { return true; }
	void row(bool on);  // children stand side by side
	void background(std::string_view path);
	void background(RGBA colour) { _colour = colour; }

	// The animations of this very tree. Playing a missing one is logged once, and its end comes in the next pass.
	LayoutAnim* anim(std::string_view name) const;  // null when absent
	LayoutAnim* play(std::string_view name, std::function<void()> atEnd = {});

	void setSize(Size) override;
	void onExit() override;
	void update(float dt) override;
	void draw(Painter&) override;

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;
	virtual void onSizeChanged() {}
	virtual void doLayout();  // before the next drawing after layoutLater()
	void layoutLater();
	void layoutNow();

private:
	friend class LayoutAnim;
	friend class LayoutReader;
	Art _background;
	RGBA _colour{0, 0, 0, 0};
	bool _row = false, _layoutDue = false;
	std::vector<Ptr<LayoutAnim>> _anims;
};

}  // namespace eng
