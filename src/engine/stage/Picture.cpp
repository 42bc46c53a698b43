#include "engine/stage/Picture.h"

namespace eng {

Picture* Picture::file(std::string_view) { return nullptr; }
Picture* Picture::frame(std::string_view) { return nullptr; }
Picture* Picture::empty() { return make<Picture>(); }
bool Picture::init(Art art) {
	show(std::move(art));
	return true;
}
void Picture::show(Art art) {
	_art = std::move(art);
	setSize(_art ? _art->size : Size{});
}
void Picture::draw(Painter&) {}

void Shape::clear() { _parts.clear(); }
void Shape::polygon(std::vector<Vec2>, RGBA, float, RGBA) {}
void Shape::segment(Vec2, Vec2, float, RGBA) {}
void Shape::draw(Painter&) {}

bool Clip::init() {
	_stencil = make<Node>();
	return true;
}
void Clip::polygon(std::vector<Vec2> corners) { _corners = std::move(corners); }
std::vector<Vec2> Clip::shape() const { return _corners; }

Progress* Progress::radial(Picture* picture) { return make<Progress>(picture, true, Vec2{}, Vec2{}); }
Progress* Progress::bar(Picture* picture, Vec2 midpoint, Vec2 rate) {
	return make<Progress>(picture, false, midpoint, rate);
}
bool Progress::init(Picture* picture, bool radial, Vec2 midpoint, Vec2 rate) {
	_picture = picture;
	_radial = radial;
	_midpoint = midpoint;
	_rate = rate;
	return picture != nullptr;
}
Size Progress::size() const { return _picture->size(); }
void Progress::draw(Painter&) {}

}  // namespace eng
