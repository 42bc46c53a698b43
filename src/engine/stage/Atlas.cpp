/*
 * Copies pictures onto large SDL textures, called pages, and keeps track of the room on them.
 * hold() leads to place(), which fetches the pixels, finds or makes a page, and uploads them with
 * a border; the destructor of a Texture gives its room back. Textures and atlas share ownership of
 * the pages, so a page may outlive its atlas. It then has no SDL texture, which is how hold()
 * knows that the picture must be placed again.
 */
#include "engine/stage/Atlas.h"

#include <algorithm>
#include <cstdint>

#include "engine/core/Log.h"

namespace eng {
namespace {

constexpr int pageSide = 2048;
// 524288 pixels, border included: a picture of 1024 x 512 takes 1026 x 514 = 527364 and so gets
// its own page.
constexpr int largestShared = pageSide * pageSide / 8;  // pixels; larger pictures get a page of their own
constexpr int whiteSpot = 4;
constexpr int border = 1;  // around each picture: its own edge again, so that no neighbour shines in

// The source is added as it is, and what lies below is weakened by the source's opacity. A colour
// with opacity 0 is therefore purely added.
SDL_BlendMode premultipliedBlend() {
	return SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD,
	                                  SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
}

// ARGB: each colour times its opacity.
std::uint32_t multiplied(std::uint32_t pixel) {
	const std::uint32_t alpha = pixel >> 24;
	// Adding 127 rounds to the nearest: 200 at opacity 128 gives 25727 / 255 = 100.
	const auto part = [&](int shift) { return ((pixel >> shift & 255) * alpha + 127) / 255 << shift; };
	return alpha << 24 | part(16) | part(8) | part(0);
}

// Each pixel is what four were, as far as they can be seen.
Surface halve(const Surface& fetched) {
	const Surface whole(fetched ? SDL_ConvertSurfaceFormat(fetched.get(), SDL_PIXELFORMAT_ARGB8888, 0) : nullptr);
	if (!whole) return nullptr;
	// Odd sizes round up, and the last column or row is read twice: a width of 5 gives 3, whose
	// last pixel takes column 4 both times.
	const int width = (whole->w + 1) / 2, height = (whole->h + 1) / 2;
	Surface half(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888));
	const auto pixel = [](const Surface& surface, int x, int y) -> std::uint32_t& {
		// Rows are found by pitch, as they may be longer than their pixels.
		auto* row = static_cast<std::uint8_t*>(surface->pixels) + y * surface->pitch;
		return reinterpret_cast<std::uint32_t*>(row)[x];
	};
	for (int y = 0; half && y < height; ++y)
		for (int x = 0; x < width; ++x) {
			std::uint32_t alpha = 0, red = 0, green = 0, blue = 0;
			for (const int i : {0, 1, 2, 3}) {
				const std::uint32_t one =
				    pixel(whole, std::min(2 * x + i % 2, whole->w - 1), std::min(2 * y + i / 2, whole->h - 1));
				// Colours are weighted by opacity, so the hidden colour of clear pixels doesn't
				// bleed in. One opaque red pixel among three clear ones stays fully red, with
				// opacity (255 + 2) / 4 = 64.
				const std::uint32_t seen = one >> 24;
				alpha += seen;
				red += (one >> 16 & 255) * seen;
				green += (one >> 8 & 255) * seen;
				blue += (one & 255) * seen;
			}
			if (alpha > 0)
				pixel(half, x, y) = (alpha + 2) / 4 << 24 | red / alpha << 16 | green / alpha << 8 | blue / alpha;
		}
	return half;
}

}  // namespace

void Page::dropTexture() {
	if (texture) SDL_DestroyTexture(texture);
	texture = nullptr;
}

// Looks for the lowest row that is high enough and has a wide enough gap, and takes the leftmost
// such gap. To save room, a row in use may be only a little higher than needed: for height 20 at
// most 20 + 5 + 8 = 33. An empty row takes anything that fits. When it returns false, the page is
// unchanged.
bool Page::take(int w, int h, SDL_Point& at) {
	Row* best = nullptr;
	for (Row& row : _rows) {
		const bool empty = row.gaps.size() == 1 && row.gaps[0].width == width;
		const bool fits = row.height >= h && (empty || row.height <= h + h / 4 + 8);
		const bool room = std::any_of(row.gaps.begin(), row.gaps.end(), [&](Gap& gap) { return gap.width >= w; });
		if (fits && room && (!best || row.height < best->height)) best = &row;
	}
	if (!best) {
		const int y = _rows.empty() ? 0 : _rows.back().y + _rows.back().height;
		// Rounded up to a multiple of 8, so that pictures of similar height can share the row: 21
		// becomes 24, or less at the page's lower end.
		const int rowHeight = std::min((h + 7) / 8 * 8, height - y);
		if (w > width || h > rowHeight) return false;
		best = &_rows.emplace_back(Row{y, rowHeight, {{0, width}}});
	}
	const auto gap = std::find_if(best->gaps.begin(), best->gaps.end(), [&](Gap& g) { return g.width >= w; });
	at = {gap->x, best->y};
	gap->x += w;
	gap->width -= w;
	if (gap->width == 0) best->gaps.erase(gap);
	return true;
}

// Expects exactly the corner and width that take() handed out; the row is found by its y and must
// exist. Gaps stay sorted by x and never touch, as neighbours are joined: with gaps 0 to 10 and 30
// to 50, giving back 10 to 30 leaves one from 0 to 50. Empty rows at the end are removed, so that
// their height can be divided anew; those between others stay.
void Page::giveBack(SDL_Point at, int w) {
	const auto row = std::find_if(_rows.begin(), _rows.end(), [&](Row& r) { return r.y == at.y; });
	auto& gaps = row->gaps;
	auto gap = std::find_if(gaps.begin(), gaps.end(), [&](Gap& g) { return g.x > at.x; });
	gap = gaps.insert(gap, {at.x, w});
	if (const auto next = gap + 1; next != gaps.end() && gap->x + gap->width == next->x) {
		gap->width += next->width;
		gaps.erase(next);
	}
	if (gap != gaps.begin() && (gap - 1)->x + (gap - 1)->width == gap->x) {
		(gap - 1)->width += gap->width;
		gaps.erase(gap);
	}
	while (!_rows.empty() && _rows.back().gaps.size() == 1 && _rows.back().gaps[0].width == width) _rows.pop_back();
}

Texture::~Texture() {
	// at lies inside the border, while the page handed out the room with it.
	if (page && page->shared) page->giveBack({at.x - border, at.y - border}, width + 2 * border);
}

Texture& Texture::halved() {
	// Capturing this is sound because the half belongs to this texture, which can't be copied or
	// moved. Each fetch of the half fetches the full picture again.
	if (!half) half = std::make_unique<Texture>((width + 1) / 2, (height + 1) / 2, [this] { return halve(fetch()); });
	return *half;
}

Atlas::Atlas(SDL_Renderer* renderer) : _renderer(renderer) {
	// The first page is a shared one, since plain() returns it for its white spot.
	addSharedPage();
	// A renderer that draws to a surface has no window and leaves the window's atlas in place.
	if (SDL_RenderGetWindow(renderer)) _ofWindow = this;
}

Atlas::~Atlas() {
	if (_ofWindow == this) _ofWindow = nullptr;
	// Textures may still hold these pages, so the SDL textures are destroyed here and not left to
	// the last owner. This has to happen before the renderer goes, because SDL destroys its
	// textures along with it.
	for (const auto& page : _pages) page->dropTexture();
}

bool Atlas::place(Texture& texture) {
	texture.page = nullptr;
	texture.broken = true;  // until all has gone well: what fails once isn't tried again each frame
	const Surface fetched = texture.fetch();
	const Surface pixels(fetched ? SDL_ConvertSurfaceFormat(fetched.get(), SDL_PIXELFORMAT_ARGB8888, 0) : nullptr);
	// Frames and page room were measured by the size given beforehand, so other pixels wouldn't
	// fit.
	if (!pixels || pixels->w != texture.width || pixels->h != texture.height) return false;

	// A page of its own that only this list still holds has lost its picture. Shared pages are
	// kept for the next ones.
	std::erase_if(_pages, [](const auto& page) { return !page->shared && page.use_count() == 1; });
	const int width = texture.width + 2 * border, height = texture.height + 2 * border;
	SDL_Point at{};
	std::shared_ptr<Page> page;
	if (std::max(width, height) > pageSide || width * height > largestShared) {
		page = addPage(width, height);
	} else {
		// The search also reserves: take() claims the room and sets at on the first page that has
		// it, and there the search ends.
		const auto roomy = std::find_if(_pages.begin(), _pages.end(), [&](const auto& each) {
			return each->shared && each->take(width, height, at);
		});
		if (roomy != _pages.end())
			page = *roomy;
		else if ((page = addSharedPage()))
			page->take(width, height, at);
	}
	if (!page) return false;
	upload(*page, at, *pixels);
	texture.page = page;
	texture.at = {at.x + border, at.y + border};
	texture.broken = false;
	return true;
}

std::shared_ptr<Page> Atlas::addPage(int width, int height) {
	auto page = std::make_shared<Page>();
	page->width = width;
	page->height = height;
	page->texture = SDL_CreateTexture(_renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, width, height);
	if (!page->texture) {
		log("No texture of %d x %d: %s", width, height, SDL_GetError());
		return nullptr;
	}
	// Settled before anything is uploaded to the page, because upload() multiplies the colours or
	// not according to this flag.
	_premultiplied = SDL_SetTextureBlendMode(page->texture, premultipliedBlend()) == 0;
	if (!_premultiplied) SDL_SetTextureBlendMode(page->texture, SDL_BLENDMODE_BLEND);
	_pages.push_back(page);
	return page;
}

std::shared_ptr<Page> Atlas::addSharedPage() {
	const auto page = addPage(pageSide, pageSide);
	if (!page) return nullptr;
	page->shared = true;
	SDL_Point at{};
	// The first room taken, hence at 0, 0. It is never given back, so the first row never counts
	// as empty.
	page->take(whiteSpot, whiteSpot, at);
	const std::vector<std::uint32_t> white(whiteSpot * whiteSpot, 0xffffffff);
	const SDL_Rect spot{at.x, at.y, whiteSpot, whiteSpot};
	SDL_UpdateTexture(page->texture, &spot, white.data(), whiteSpot * 4);
	return page;
}

void Atlas::upload(Page& page, SDL_Point at, SDL_Surface& pixels) const {
	const int width = pixels.w + 2 * border, height = pixels.h + 2 * border;
	std::vector<std::uint32_t> out(static_cast<std::size_t>(width) * height);
	for (int y = 0; y < height; ++y) {
		// Clamping repeats the edge in the border: for a picture 3 pixels high, the rows 0 to 4
		// read 0, 0, 1, 2, 2.
		const int row = std::clamp(y - border, 0, pixels.h - 1);
		const auto* in = reinterpret_cast<const std::uint32_t*>(static_cast<const std::uint8_t*>(pixels.pixels) +
		                                                        row * pixels.pitch);
		for (int x = 0; x < width; ++x) {
			const std::uint32_t pixel = in[std::clamp(x - border, 0, pixels.w - 1)];
			out[static_cast<std::size_t>(y) * width + x] = _premultiplied ? multiplied(pixel) : pixel;
		}
	}
	const SDL_Rect place{at.x, at.y, width, height};
	SDL_UpdateTexture(page.texture, &place, out.data(), width * 4);
}

}  // namespace eng
