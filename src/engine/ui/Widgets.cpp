#include "engine/ui/Widgets.h"

#include <algorithm>

namespace eng {

Button* Button::create(std::string_view, std::string_view, std::string_view) { return make<Button>(); }
void Button::pictures(std::string_view, std::string_view, std::string_view) {}
void Button::draw(Painter&) {}
bool Button::onTouchBegan(Touch*, Event*) { return false; }
void Button::onTouchMoved(Touch*, Event*) {}
void Button::onTouchEnded(Touch*, Event*) {}
void Button::onTouchCancelled(Touch*, Event*) {}
Widget* Button::fresh() const { return make<Button>(); }
void Button::copyFrom(const Widget& from) { Widget::copyFrom(from); }

Image* Image::create(std::string_view path) {
	Image* image = make<Image>();
	image->load(path);
	return image;
}
void Image::load(std::string_view) {}
void Image::takeFrom(const Image& other) { _art = other._art; }
void Image::setSize(Size size) { Widget::setSize(size); }
void Image::draw(Painter&) {}
Widget* Image::fresh() const { return make<Image>(); }
void Image::copyFrom(const Widget& from) { Widget::copyFrom(from); }

TextBox* TextBox::create(std::string_view text, float, Size) {
	TextBox* box = make<TextBox>();
	box->set(text);
	return box;
}
void TextBox::outline(RGBA, float) {}
void TextBox::draw(Painter&) {}
Widget* TextBox::fresh() const { return make<TextBox>(); }
void TextBox::copyFrom(const Widget& from) { Widget::copyFrom(from); }

void Input::focus(bool) {}
bool Input::focused() const { return false; }
void Input::insert(std::string_view utf8) { _text += utf8; }
void Input::deleteBackwards() {}
void Input::onExit() { Widget::onExit(); }
void Input::draw(Painter&) {}
void Input::onTouchEnded(Touch*, Event*) {}
Widget* Input::fresh() const { return make<Input>(); }
void Input::copyFrom(const Widget& from) { Widget::copyFrom(from); }

LoadingBar* LoadingBar::create(std::string_view) { return make<LoadingBar>(); }
void LoadingBar::load(std::string_view) {}
void LoadingBar::setPercent(float percent) { _percent = std::clamp(percent, 0.0f, 100.0f); }
void LoadingBar::draw(Painter&) {}
Widget* LoadingBar::fresh() const { return make<LoadingBar>(); }
void LoadingBar::copyFrom(const Widget& from) { Widget::copyFrom(from); }

void TickBox::pictures(std::string_view, std::string_view) {}
void TickBox::draw(Painter&) {}
void TickBox::onTouchEnded(Touch*, Event*) {}
Widget* TickBox::fresh() const { return make<TickBox>(); }
void TickBox::copyFrom(const Widget& from) { Widget::copyFrom(from); }

}  // namespace eng
