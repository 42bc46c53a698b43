/*
 * Draws the small widgets and answers their touches. Those with pictures take their size from one
 * of them through fit(), until setSize() fixes it. Touch overrides first do the widget's own part,
 * such as ticking or taking the focus, and then call Widget::onTouchEnded(), which tells the
 * handler. The copyFrom() overrides call their base first and leave event handlers behind.
 */
#include "engine/ui/Widgets.h"

#include <algorithm>

#include "engine/core/Characters.h"
#include "engine/core/Clock.h"
#include "engine/input/TouchRouter.h"
#include "engine/stage/Painter.h"
#include "engine/stage/Stage.h"
#include "engine/system/Notice.h"

namespace eng {
namespace {

void replace(Art& art, std::string_view path) {
	if (!path.empty()) art = pictures::file(path);
}

}  // namespace

// ---- PictureWidget

void PictureWidget::setSize(Size size) {
	fixedSize = true;
	Widget::setSize(size);
}

void PictureWidget::fit(const Art& art) {
	// Sets _size directly, because setSize() would fix the size with the first picture.
	if (!fixedSize) _size = art ? art->size : Size{};
}

void PictureWidget::copyFrom(const Widget& from) {
	Widget::copyFrom(from);
	fixedSize = static_cast<const PictureWidget&>(from).fixedSize;
}

// ---- Button

Button* Button::create(std::string_view normal, std::string_view pressed, std::string_view off) {
	Button* button = make<Button>();
	button->pictures(normal, pressed, off);
	return button;
}

void Button::pictures(std::string_view normalPath, std::string_view pressedPath, std::string_view offPath) {
	replace(_pictures[normal], normalPath);
	replace(_pictures[highlighted], pressedPath);
	replace(_pictures[dimmed], offPath);
	// Only the normal picture decides the size; the others are drawn into the same box.
	fit(_pictures[normal]);
}

void Button::draw(Painter& painter) {
	static constexpr RGBA standInTints[] = {{}, {180, 180, 180}, {110, 110, 110}};
	// A picture of the look's own goes before the normal one in a tint. With neither, only the
	// title is drawn.
	const Look look = shownLook();
	if (_pictures[look])
		painter.picture(_pictures[look], box());
	else if (_pictures[normal])
		painter.picture(_pictures[normal], box(), standInTints[look]);

	if (_title.text.empty()) return;
	// Set at each draw, as titlePoints may have changed, and before size() measures the text. A
	// text of 120 by 24 on a button of 200 by 60 starts at 40, 18.
	_title.points = titlePoints;
	_title.align = Lettering::middle;
	const Size text = _title.size(), own = size();
	_title.draw(painter, {(own.width - text.width) / 2, (own.height - text.height) / 2}, titleColour);
}

void Button::onTouchEnded(Touch* touch, Event* event) {
	// Posted before the handler is told, since that may remove the button.
	notice::post("playButtonSound");
	Widget::onTouchEnded(touch, event);
}

Widget* Button::fresh() const { return make<Button>(); }

void Button::copyFrom(const Widget& from) {
	PictureWidget::copyFrom(from);
	const auto& button = static_cast<const Button&>(from);
	titlePoints = button.titlePoints;
	titleColour = button.titleColour;
	_look = button._look;
	std::copy(std::begin(button._pictures), std::end(button._pictures), _pictures);
	_title = button._title;
}

// ---- Image

Image* Image::create(std::string_view path) {
	Image* image = make<Image>();
	image->load(path);
	return image;
}

// Does not use replace(), which would keep the old picture on an empty path.
void Image::load(std::string_view path) { show(path.empty() ? nullptr : pictures::file(path)); }
void Image::takeFrom(const Image& other) { show(Art(other._art)); }

void Image::show(const Art& art) {
	_art = art;
	fit(_art);
}

void Image::draw(Painter& painter) {
	if (_art) painter.picture(_art, box());
}

Widget* Image::fresh() const { return make<Image>(); }

void Image::copyFrom(const Widget& from) {
	PictureWidget::copyFrom(from);
	// No fit() is needed: the size has come over with the base's fields.
	_art = static_cast<const Image&>(from)._art;
}

// ---- TextBox

TextBox* TextBox::create(std::string_view text, float points, Size box) {
	TextBox* made = make<TextBox>();
	made->letters.text = text;
	made->letters.points = points;
	made->letters.box = box;
	return made;
}

void TextBox::outline(RGBA colour, float width) {
	letters.outline = colour;
	letters.outlineWidth = width;
}

void TextBox::draw(Painter& painter) {
	// Drawn before the letters, to lie beneath them. The margin widens it only sideways: lines
	// from x 0 to 100 give a ground from -7 to 107. The lower right and upper left corners are
	// cut.
	if (ground.a > 0 && !letters.text.empty()) {
		constexpr float margin = 7, cut = 6;  // two corners are cut off, as those of panels
		const Rect lines = letters.lines();
		const float left = lines.x - margin, right = lines.x + lines.width + margin;
		const float lower = lines.y, upper = lines.y + lines.height;
		const Vec2 corners[] = {{left, lower},  {right - cut, lower}, {right, lower + cut},
		                        {right, upper}, {left + cut, upper},  {left, upper - cut}};
		painter.polygon(corners, ground);
	}
	letters.draw(painter, {}, colour);
}

Widget* TextBox::fresh() const { return make<TextBox>(); }

void TextBox::copyFrom(const Widget& from) {
	Widget::copyFrom(from);
	const auto& text = static_cast<const TextBox&>(from);
	letters = text.letters;
	colour = text.colour;
	ground = text.ground;
}

// ---- Input

void Input::focus(bool on) {
	// The second test matters when switching off: without it, a field that lacks the focus would
	// take it from the one that has it, for instance in onExit().
	if (!Stage::get() || on == focused()) return;
	Stage::get()->touches().focus(on ? this : nullptr);
}

bool Input::focused() const { return Stage::get() && Stage::get()->touches().focused() == this; }

void Input::insert(std::string_view utf8) {
	// The limit in characters is applied first, then the one in bytes to what is left. set()
	// checks neither, so the text may already be too long; std::max() then makes the room in bytes
	// 0. If nothing fits, no event is told.
	std::string fitting{maxChars > 0 ? firstCharacters(utf8, maxChars - characters(_text)) : utf8};
	if (maxBytes > 0) fitting = wholeCharacters(fitting, std::max<std::ptrdiff_t>(0, maxBytes - std::ssize(_text)));
	if (fitting.empty()) return;
	_text += fitting;
	tellEvent(inserted);
}

// Removes one whole character: the loop drops trailing bytes until one that starts a character is
// last, and the line after it drops that one. A letter of two bytes takes one round. The size test
// keeps a byte for that last step, even if none starts a character.
void Input::deleteBackwards() {
	if (_text.empty()) return;
	while (_text.size() > 1 && !startsCharacter(_text.back())) _text.pop_back();
	_text.pop_back();
	tellEvent(deleted);
}

void Input::onExit() {
	Widget::onExit();
	focus(false);
}

void Input::draw(Painter& painter) {
	const Size own = size();
	const bool typing = focused();
	RGBA ink = colour;
	if (_text.empty()) ink.a /= 2;
	_letters.text = _text.empty() ? placeholder : _text;
	_letters.points = points;
	const Size text = _letters.size();
	constexpr float margin = 10, caretWidth = 2;
	const Rect inside{margin, 0, own.width - 2 * margin, own.height};
	// Leaves space for the caret and a gap as wide. In a field 200 wide the room is 176; a text of
	// 230 being typed then starts at -44 and ends at 186, and the caret fills 188 to 190, the
	// inner edge.
	const float room = inside.width - 2 * caretWidth;
	const float left = margin + (typing ? std::min(0.f, room - text.width) : 0);  // the end, where one types
	const float bottom = (own.height - text.height) / 2;

	painter.clip(inside.corners());
	_letters.draw(painter, {left, bottom}, ink);
	// On for half a second, off for the next.
	if (typing && wallMillis() / 500 % 2 == 0) {
		// While the text is empty, the measured width is the placeholder's, so the caret stands at
		// the margin instead.
		const float x = _text.empty() ? margin : left + text.width + caretWidth, height = points * 1.2f;
		painter.polygon(Rect{x, (own.height - height) / 2, caretWidth, height}.corners(), colour);
	}
	painter.unclip();
}

void Input::onTouchEnded(Touch* touch, Event* event) {
	// Takes the focus first, so that the handler finds the field focused and can still change
	// that.
	focus(true);
	Widget::onTouchEnded(touch, event);
}

Widget* Input::fresh() const { return make<Input>(); }

void Input::copyFrom(const Widget& from) {
	Widget::copyFrom(from);
	const auto& input = static_cast<const Input&>(from);
	placeholder = input.placeholder;
	maxChars = input.maxChars;
	maxBytes = input.maxBytes;
	colour = input.colour;
	points = input.points;
	_text = input._text;
}

// ---- LoadingBar

LoadingBar* LoadingBar::create(std::string_view path) {
	LoadingBar* bar = make<LoadingBar>();
	bar->load(path);
	return bar;
}

void LoadingBar::load(std::string_view path) {
	replace(_art, path);
	fit(_art);
}

// Written so that a value that is not a number gives 0.
void LoadingBar::setPercent(float percent) { _percent = percent > 0 ? std::min(percent, 100.f) : 0; }

void LoadingBar::draw(Painter& painter) {
	if (!_art || _percent == 0) return;
	// Cuts the picture instead of squeezing it. At 30 percent from the right, the share runs from
	// 0.7 to 1: on a bar 200 wide, from 140 to 200. In the picture's own coordinates y runs
	// downwards, hence the 1 at the lower corners.
	const float share = _percent / 100, from = fromRight ? 1 - share : 0, to = fromRight ? 1 : share;
	const auto [width, height] = size();
	const Vec2 corners[] = {{from * width, 0}, {to * width, 0}, {to * width, height}, {from * width, height}};
	const Vec2 inPicture[] = {{from, 1}, {to, 1}, {to, 0}, {from, 0}};
	painter.piece(_art, corners, inPicture);
}

Widget* LoadingBar::fresh() const { return make<LoadingBar>(); }

void LoadingBar::copyFrom(const Widget& from) {
	PictureWidget::copyFrom(from);
	const auto& bar = static_cast<const LoadingBar&>(from);
	fromRight = bar.fromRight;
	_art = bar._art;
	_percent = bar._percent;
}

// ---- TickBox

void TickBox::pictures(std::string_view box, std::string_view tick) {
	replace(_box, box);
	replace(_tick, tick);
	fit(_box);
}

void TickBox::draw(Painter& painter) {
	if (_box) painter.picture(_box, box());
	if (_tick && selected) painter.picture(_tick, box());
}

void TickBox::onTouchEnded(Touch* touch, Event* event) {
	// Flipped before either handler is told, so both read the new state.
	selected = !selected;
	callHandler(this, _onChange, selected ? 0 : 1);
	Widget::onTouchEnded(touch, event);
}

Widget* TickBox::fresh() const { return make<TickBox>(); }

void TickBox::copyFrom(const Widget& from) {
	PictureWidget::copyFrom(from);
	const auto& tick = static_cast<const TickBox&>(from);
	selected = tick.selected;
	_box = tick._box;
	_tick = tick._tick;
}

}  // namespace eng
