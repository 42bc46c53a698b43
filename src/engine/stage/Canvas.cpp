#include "engine/stage/Canvas.h"

#include <algorithm>
#include <cmath>

#include "engine/stage/Node.h"

namespace eng {
namespace {

float cross(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }

float area(std::span<const Corner> shape) {  // twice
	float sum = 0;
	for (std::size_t i = 0; i < shape.size(); ++i) sum += cross(shape[i].at, shape[(i + 1) % shape.size()].at);
	return sum;
}

// The picture runs across one side of the shape, as when it was turned and then cut.
bool turnedInside(std::span<const Corner> shape) {
	const Corner &a = shape[0], &b = shape[1];
	return (a.at.x == b.at.x && a.inPage.x != b.inPage.x) || (a.at.y == b.at.y && a.inPage.y != b.inPage.y);
}

bool isUpright(std::span<const Corner> shape) {
	const auto along = [&](std::size_t i) {
		const Vec2 side = shape[(i + 1) % 4].at - shape[i].at;
		return side.x == 0 || side.y == 0;
	};
	return shape.size() == 4 && along(0) && along(1) && along(2) && along(3);
}

// On the screen, where y grows downwards.
bool slopesUp(Vec2 a, Vec2 b) { return (b.x - a.x) * (b.y - a.y) < 0; }

// The nearest whole pixels. Where two pictures meet, their sums differ by a hair, and must come to the same.
Vec2 whole(Vec2 point) {
	constexpr float hair = 1 / 64.0f;
	return {std::floor(point.x + 0.5f + hair), std::floor(point.y + 0.5f + hair)};
}

Vec2 between(Vec2 a, Vec2 b, float share) { return a + (b - a) * share; }

// Keeps what lies to the left of the line from a to b.
void keepLeft(const std::vector<Corner>& shape, std::vector<Corner>& kept, Vec2 a, Vec2 b) {
	kept.clear();
	const auto side = [&](const Corner& corner) { return cross(b - a, corner.at - a); };
	for (std::size_t i = 0; i < shape.size(); ++i) {
		const Corner &corner = shape[i], &next = shape[(i + 1) % shape.size()];
		const float here = side(corner), there = side(next), share = here / (here - there);
		if (here >= 0) kept.push_back(corner);
		if ((here > 0 && there < 0) || (here < 0 && there > 0))
			kept.push_back({between(corner.at, next.at, share), between(corner.inPage, next.inPage, share)});
	}
}

// The texture that suits so many pixels of the screen, and the picture's place on it. Frames of a sheet are drawn as they
// are: to halve a sheet takes too long in the middle of a fight.
std::pair<Texture*, Rect> sized(const ArtData& art, float width, float height) {
	Texture* texture = art.texture.get();
	if (texture->sharp || art.place.width < texture->width || art.place.height < texture->height)
		return {texture, art.place};
	constexpr float muchSmaller = 0.55f;
	while (width < texture->width * muchSmaller && height < texture->height * muchSmaller) texture = &texture->halved();
	return {texture, {0, 0, static_cast<float>(texture->width), static_cast<float>(texture->height)}};
}

}  // namespace

void Canvas::draw(Node& root, const Matrix& toPixels) {
	_place = toPixels;
	_light = {};
	visit(root);
	while (!_raised.empty()) {  // what is raised may hold more of the kind
		const Raised next = _raised.front();
		_raised.erase(_raised.begin());
		visitInside(*next.node, next.place, next.light);
	}
	flush();
	_page = nullptr;
}

void Canvas::visit(Node& node) {
	if (!node.visible || node.opacity <= 0) return;
	const Matrix place = _place * node.toParent();
	if (place.flat()) return;
	const Light light{_light.r * node.tint.r / 255, _light.g * node.tint.g / 255, _light.b * node.tint.b / 255,
	                  _light.a * std::min(node.opacity, 255) / 255};
	if (node.globalZ > 0) {
		const auto above = std::find_if(_raised.begin(), _raised.end(),
		                                [&](const Raised& other) { return other.node->globalZ > node.globalZ; });
		_raised.insert(above, {&node, place, light});
		return;
	}
	visitInside(node, place, light);
}

void Canvas::visitInside(Node& node, const Matrix& place, const Light& light) {
	const Matrix placeAbove = _place;
	const Light lightAbove = _light;
	const std::size_t clipsAbove = _clips.size();
	_place = place;
	_light = light;

	const auto drawWith = [&](const auto& children) {
		std::size_t i = 0;
		while (i < children.size() && children[i]->z < 0) visit(*children[i++]);
		node.draw(*this);
		while (i < children.size()) visit(*children[i++]);
	};
	const auto& children = node.children();
	const bool inOrder = std::ranges::is_sorted(children, {}, [](const Ptr<Node>& child) { return child->z; });
	inOrder ? drawWith(children) : drawWith(node.drawingOrder());

	_clips.resize(clipsAbove);
	_light = lightAbove;
	_place = placeAbove;
}

void Canvas::picture(const Art& art, Rect at, RGBA tint, bool additive) { quad(art, _place, at, tint, additive); }

void Canvas::picture(const Art& art, const Matrix& at, RGBA tint, bool additive) {
	if (!art) return;
	const Size size = art->size;
	quad(art, _place * at, {-size.width / 2, -size.height / 2, size.width, size.height}, tint, additive);
}

void Canvas::quad(const Art& art, const Matrix& place, Rect at, RGBA tint, bool additive) {
	if (!art || !art->texture) return;
	Vec2 corner = place * Vec2{at.x, at.y};
	Vec2 across{place.a * at.width, place.b * at.width}, up{place.c * at.height, place.d * at.height};
	const auto [texture, part] = sized(*art, std::max(across.length(), 1.0f), std::max(up.length(), 1.0f));
	if (!use(texture, additive)) return;
	const float left = (texture->at.x + part.x) / _page->width, top = (texture->at.y + part.y) / _page->height;
	const float right = left + part.width / _page->width, bottom = top + part.height / _page->height;
	const bool upright = place.b == 0 && place.c == 0, stretched = place.a != 1 || place.d != -1;
	// SDL's software renderer would let pictures that touch between two pixels overlap.
	if (upright && (!_atlas.premultiplied() || (texture->sharp && !stretched))) {
		const Vec2 opposite = whole(corner + across + up);
		corner = whole(corner);
		across.x = opposite.x - corner.x;
		up.y = opposite.y - corner.y;
	}
	const Corner corners[] = {{corner + up, {left, top}},
	                          {corner + up + across, {right, top}},
	                          {corner + across, {right, bottom}},
	                          {corner, {left, bottom}}};
	const SDL_Color colour = light(tint, additive);
	if (_clips.empty()) return add(corners, colour);
	_shape.assign(std::begin(corners), std::end(corners));
	cut(_shape);
	add(_shape, colour);
}

void Canvas::piece(const Art& art, std::span<const Vec2> corners, std::span<const Vec2> inPicture, RGBA tint,
                   bool additive) {
	if (!art || !use(art->texture.get(), additive)) return;
	const Texture& texture = *art->texture;
	_shape.clear();
	for (std::size_t i = 0; i < std::min(corners.size(), inPicture.size()); ++i) {
		const Vec2 pixel{texture.at.x + art->place.x + inPicture[i].x * art->place.width,
		                 texture.at.y + art->place.y + inPicture[i].y * art->place.height};
		_shape.push_back({_place * corners[i], {pixel.x / _page->width, pixel.y / _page->height}});
	}
	cut(_shape);
	add(_shape, light(tint, additive));
}

void Canvas::polygon(std::span<const Vec2> corners, RGBA fill) {
	use(_page && _page->shared ? _page : _atlas.plain(), false);
	if (!_page) return;
	const Vec2 white{2.0f / _page->width, 2.0f / _page->height};
	_shape.clear();
	for (const Vec2 corner : corners) _shape.push_back({_place * corner, white});
	cut(_shape);
	add(_shape, light(fill, false));
}

void Canvas::clip(std::span<const Vec2> corners) {
	std::vector<Corner> shape;
	for (const Vec2 corner : corners) shape.push_back({_place * corner, {}});
	const float size = area(shape);
	if (size < 0) std::reverse(shape.begin(), shape.end());  // all turn the same way, also when mirrored
	if (size == 0) shape.clear();
	cut(shape);
	_clips.push_back(std::move(shape));
}

void Canvas::unclip() {
	if (!_clips.empty()) _clips.pop_back();
}

bool Canvas::shows(Rect part) {
	if (_clips.empty()) return true;
	_shape.clear();
	for (const Vec2 corner : part.corners()) _shape.push_back({_place * corner, {}});
	cut(_shape);
	return !_shape.empty();
}

void Canvas::cut(std::vector<Corner>& shape) {
	if (_clips.empty()) return;
	const std::vector<Corner>& clip = _clips.back();
	if (clip.empty()) shape.clear();
	for (std::size_t i = 0; i < clip.size() && !shape.empty(); ++i) {
		const Vec2 a = clip[i].at, b = clip[(i + 1) % clip.size()].at;
		const auto isLeft = [&](const Corner& corner) { return cross(b - a, corner.at - a) >= 0; };
		const auto left = std::ranges::count_if(shape, isLeft);
		if (left == std::ssize(shape)) continue;  // most lie wholly on one side
		if (left == 0) return shape.clear();
		keepLeft(shape, _rest, a, b);
		shape.swap(_rest);
	}
}

// True when it can be drawn; what follows belongs to its page.
bool Canvas::use(Texture* texture, bool additive) {
	if (!texture || !_atlas.hold(*texture)) return false;
	use(texture->page, additive);
	return true;
}

void Canvas::use(const std::shared_ptr<Page>& page, bool additive) {
	if (_atlas.premultiplied()) additive = false;  // needs no call of its own
	if (page == _page && additive == _additive) return;
	flush();
	_page = page;
	_additive = additive;
}

SDL_Color Canvas::light(RGBA tint, bool additive) const {
	const float alpha = _light.a * tint.a;
	const float share = _atlas.premultiplied() ? alpha / 255 : 1;
	const auto byte = [](float value) { return static_cast<std::uint8_t>(value + 0.5f); };
	return {byte(_light.r * tint.r * share), byte(_light.g * tint.g * share), byte(_light.b * tint.b * share),
	        _atlas.premultiplied() && additive ? std::uint8_t{0} : byte(alpha)};
}

// SDL's software renderer multiplies a triangle's size by the picture's, and adds two such products up, within 32 bits.
// Upright pictures it copies.
bool Canvas::isTooLarge(std::span<const Corner> shape) const {
	if (isUpright(shape) && !turnedInside(shape)) return false;
	constexpr float most = 1e9f;
	const float points = std::abs(area(shape)) * 2;  // of half pixels, in one of its two triangles
	return !_atlas.premultiplied() && points * static_cast<float>(std::max(_page->width, _page->height)) > most;
}

void Canvas::add(std::span<const Corner> shape, SDL_Color colour) {
	if (isTooLarge(shape)) {
		const std::vector<Corner> whole(shape.begin(), shape.end());
		const auto [low, high] = std::ranges::minmax(whole, {}, [](const Corner& corner) { return corner.at.y; });
		const float middle = std::round((low.at.y + high.at.y) / 2);
		std::vector<Corner> half;
		for (const float way : {1.0f, -1.0f}) {
			keepLeft(whole, half, {0, middle}, {way, middle});
			add(half, colour);
		}
		return;
	}
	const int first = static_cast<int>(_corners.size());
	const bool inSoftware = !_atlas.premultiplied() && shape.size() == 4;
	// SDL's software renderer breaks down over a rectangle whose triangles don't meet between its upper left and lower
	// right corners.
	const std::size_t start = inSoftware && slopesUp(shape[0].at, shape[2].at) ? 1 : 0;
	for (std::size_t i = 0; i < shape.size(); ++i) {
		const Corner& corner = shape[(start + i) % shape.size()];
		_corners.push_back({{corner.at.x, corner.at.y}, colour, {corner.inPage.x, corner.inPage.y}});
	}
	// It takes two triangles that make a rectangle for an upright picture, unless they are apart.
	const bool apart = inSoftware && turnedInside(shape);
	for (int i = 2; i < static_cast<int>(shape.size()); ++i) {
		_triangles.insert(_triangles.end(), {first, first + i - 1, first + i});
		if (apart) _triangles.insert(_triangles.end(), {first, first, first});
	}
}

void Canvas::flush() {
	if (!_triangles.empty()) {
		if (!_atlas.premultiplied())
			SDL_SetTextureBlendMode(_page->texture, _additive ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND);
		SDL_RenderGeometry(_renderer, _page->texture, _corners.data(), static_cast<int>(_corners.size()),
		                   _triangles.data(), static_cast<int>(_triangles.size()));
	}
	_corners.clear();
	_triangles.clear();
}

}  // namespace eng
