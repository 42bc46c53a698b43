// A panel: holds other widgets, and is the root of every layout file.
#pragma once

#include <string>
#include <string_view>
#include <utility>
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
	~Layout() override;
	bool init() override { return true; }
	void row(bool on);  // children stand side by side, and follow when one changes its size
	void background(std::string_view path);
	void background(RGBA colour) { _colour = colour; }

	// The animations of this very tree. Playing a missing one is logged once, and its end comes in the next pass.
	LayoutAnim* anim(std::string_view name) const;  // null when absent
	LayoutAnim* play(std::string_view name, std::function<void()> atEnd = {});
	const std::vector<Ptr<LayoutAnim>>& anims() const { return _anims; }

	void setSize(Size) override;
	void onExit() override;
	void advance(float dt) override;  // its animations
	std::string_view sourceFile() const override { return _file; }
	void draw(Painter&) override;

	// Works off all that layoutLater() has marked. The stage calls it before every pass, so that timers and actions
	// find the children in their places.
	static void layoutAll();

protected:
	Widget* fresh() const override;
	void copyFrom(const Widget&) override;
	virtual void onSizeChanged() {}
	static void putAt(Node& child, Vec2 lowerLeft);  // its box, whatever its anchor
	virtual void doLayout();  // in the next pass, or before the next drawing, after layoutLater()
	void layoutLater();
	void layoutNow();
	void layoutIfDue() {
		if (_layoutDue) layoutNow();
	}

private:
	friend class LayoutAnim;
	friend class LayoutReader;
	Art _background;
	RGBA _colour{0, 0, 0, 0};
	bool _row = false, _layoutDue = false;
	std::vector<std::pair<const Node*, float>> _rowWidths;  // of the children, when they had their places last
	std::string _file;                                      // of a loaded root
	std::vector<Ptr<LayoutAnim>> _anims;
};

}  // namespace eng
