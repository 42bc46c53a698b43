// What must stay fast. Drawing and motion as ratios of two times from the same run: the machine's own speed cancels out.
#include <SDL.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <functional>
#include <memory>

#include "engine/Engine.h"
#include "engine/stage/Atlas.h"
#include "engine/stage/Canvas.h"
#include "fight.h"
#include "road.h"

namespace {

// Also the window's size. The scenes are drawn with y turned upwards, as 1136 - y.
constexpr Size field{640, 1136};
SDL_Renderer* renderer;

double milliseconds(const std::function<void(int)>& work, int round) {
	const auto start = std::chrono::steady_clock::now();
	work(round);
	return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}
// Of the round that was least disturbed.
double fastest(const std::function<void(int)>& work) {
	double best = 1e9;
	for (int round = 0; round < 200; ++round) best = std::min(best, milliseconds(work, round));
	return best;
}

// In turn, so that a busy moment hits both.
std::pair<double, double> race(const std::function<void(int)>& a, const std::function<void(int)>& b) {
	std::pair<double, double> best{1e9, 1e9};
	for (int round = 0; round < 200; ++round) {
		best.first = std::min(best.first, milliseconds(a, round));
		best.second = std::min(best.second, milliseconds(b, round));
	}
	return best;
}

// Below 1 the first is the faster one: 3 ms against 2 ms gives 1.50.
void report(const char* what, std::pair<double, double> times) {
	std::printf("%-80s %7.3f ms / %7.3f ms = %.2f\n", what, times.first, times.second, times.first / times.second);
}

// Waits until the pixels are there.
void finishFrame() {
	// Reading a pixel back makes SDL carry out its queued drawing and wait for it; without that
	// the clock could stop while work is still queued. It comes before the present, after which
	// the back buffer's content is undefined. The 4 is the length in bytes of a row of one pixel.
	std::uint32_t pixel;
	const SDL_Rect corner{0, 0, 1, 1};
	SDL_RenderReadPixels(renderer, &corner, SDL_PIXELFORMAT_ARGB8888, &pixel, 4);
	SDL_RenderPresent(renderer);
}

Art dot(std::uint8_t shade) {
	// The shade is captured by value, so that the surface can still be made after dot() has
	// returned.
	const auto pixels = [shade] {
		Surface surface(SDL_CreateRGBSurfaceWithFormat(0, 2, 2, 32, SDL_PIXELFORMAT_ARGB8888));
		SDL_FillRect(surface.get(), nullptr, SDL_MapRGBA(surface->format, shade, 255, 255, 255));
		return surface;
	};
	return std::make_shared<ArtData>(ArtData{"", {2, 2}, std::make_shared<Texture>(2, 2, pixels), {0, 0, 2, 2}});
}

// Each round shifts everything by 1 in x and 2 in y, wrapping at the edges. Sprite 20 in round 0
// is at 740 mod 640 = 100 and 1820 mod 1136 = 684.
Vec2 somewhere(int i, int round) {
	return {std::fmod(static_cast<float>(i * 37 + round), field.width),
	        std::fmod(static_cast<float>(i * 91 + round * 2), field.height)};
}

void sprites(Canvas& canvas) {
	constexpr int count = 4000;
	const Ptr<Node> scene = make<Node>();
	std::vector<Picture*> pictures;
	Art arts[8];
	for (int i = 0; i < 8; ++i) arts[i] = dot(static_cast<std::uint8_t>(i * 30));
	for (int i = 0; i < count; ++i) {
		pictures.push_back(make<Picture>(arts[i % 8]));
		// Both the picture and the blending change from each sprite to the next, which is the hard
		// case for drawing in batches.
		pictures.back()->additive = i % 2;
		scene->add(pictures.back());
	}

	SDL_Texture* const texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC, 2, 2);
	const std::uint32_t white[4] = {~0u, ~0u, ~0u, ~0u};
	SDL_UpdateTexture(texture, nullptr, white, 8);
	SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
	std::vector<SDL_Vertex> corners;
	std::vector<int> triangles;
	for (int i = 0; i < count; ++i) {
		// Worked out once, outside the race, so that the second racer pays for nothing but the
		// drawing and the wait.
		const Vec2 at = somewhere(i, 0);
		// Two triangles share the edge between corners 1 and 2. Sprite 1 gets the indices 4, 5, 6,
		// 6, 5, 7.
		for (int corner : {0, 1, 2, 2, 1, 3}) triangles.push_back(i * 4 + corner);
		for (int corner = 0; corner < 4; ++corner) {
			const float x = static_cast<float>(corner % 2), y = static_cast<float>(corner / 2);
			corners.push_back({{at.x + x * 2, at.y + y * 2}, {255, 255, 255, 255}, {x, y}});
		}
	}

	const auto nodes = [&](int round) {
		for (int i = 0; i < count; ++i) {
			pictures[i]->pos = somewhere(i, round);
			pictures[i]->rotation = static_cast<float>(round + i);
		}
		canvas.draw(*scene, {1, 0, 0, -1, 0, field.height});
		finishFrame();
	};
	const auto straight = [&](int) {
		SDL_RenderGeometry(renderer, texture, corners.data(), static_cast<int>(corners.size()), triangles.data(),
		                   static_cast<int>(triangles.size()));
		finishFrame();
	};
	report("4,000 moving, turning sprites of 8 pictures, half additive / triangles of one", race(nodes, straight));
	SDL_DestroyTexture(texture);
}

struct Label : Node {
	Lettering letters;
	void draw(Painter& painter) override { letters.draw(painter, {0, 0}, {}); }
};

void labels(Canvas& canvas) {
	const Ptr<Node> scene = make<Node>();
	std::vector<Label*> all;
	for (int i = 0; i < 100; ++i) scene->add(all.emplace_back(make<Label>()));
	const auto drawn = [&](int number) {
		// Seven digits in every round, so the text keeps its length: the last one shows 1000000 +
		// 199 * 7919 = 2575881.
		for (Label* label : all) label->letters.text = "Score " + std::to_string(1000000 + number * 7919);
		canvas.draw(*scene, {1, 0, 0, -1, 0, field.height});
		finishFrame();
	};
	report("labels whose text changes every frame / that rest", race(drawn, [&](int) { drawn(0); }));
}

void lists(Canvas& canvas) {
	const auto listOf = [](int rows) {
		// Ten rows of 80 fill the height of 800, so nearly all of the long list's 300 lie outside
		// the view. A ratio near 1 means that those cost next to nothing.
		const Ptr<List> list = List::create({600, 800});
		for (int i = 0; i < rows; ++i) {
			Layout* const row = Layout::create({600, 80});
			for (int column = 0; column < 5; ++column) row->add(TextBox::create("A column of this row", 20));
			list->insert(row);
		}
		return list;
	};
	const Ptr<List> many = listOf(300), few = listOf(12);
	const auto drawn = [&](List& list) {
		return [&](int) {
			canvas.draw(list, {1, 0, 0, -1, 0, field.height});
			finishFrame();
		};
	};
	report("a list of 300 rows / of the 12 that can be seen", race(drawn(*many), drawn(*few)));
}

// Adds nothing of its own, so that the timed passes hold the nodes of the test.
struct Nothing : App {
	bool launched() override { return true; }
};

// What one pass takes with so many nodes that each move and turn.
void actions() {
	Setup setup;
	setup.headless = true;
	setup.content = CONTENT_PACK;
	setup.writable = std::filesystem::temp_directory_path() / "dustlance-bench/";
	Stage stage(setup);
	stage.begin(std::make_unique<Nothing>());
	const auto sceneOf = [](int count) {
		Ptr<SceneRoot> scene = make<SceneRoot>();
		for (int i = 0; i < count; ++i) {
			Node* const node = make<Node>();
			node->run(act::moveBy(1000, {100, 50}));
			node->run(act::rotateBy(1000, 360));
			scene->add(node);
		}
		return scene;
	};
	const auto passes = [&](int count) {
		stage.replace(sceneOf(count));
		// Not timed, so that the first pass after the change of scene stays out of the result.
		stage.step();
		return fastest([&](int) { stage.step(); });
	};
	const double few = passes(2000), many = passes(8000);
	// Four scenes of 2,000 have as many nodes as the one of 8,000, so 1.00 means that the time
	// grows in step with the count, and more that it grows faster.
	report("a pass with 8,000 nodes of two actions each / four with 2,000", {many, 4 * few});
	stage.finish();
}

}  // namespace

int main() {
	// The hints for the driver and the signals must be set before SDL_Init, which acts on them.
	// Without a display the offscreen driver lets the drawing be measured all the same.
	if (!std::getenv("DISPLAY") && !std::getenv("WAYLAND_DISPLAY")) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
	SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
	SDL_Init(SDL_INIT_VIDEO);
	// Has to come before the renderer is created, which is when SDL looks at it.
	SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
	SDL_Window* const window =
	    SDL_CreateWindow("bench", 0, 0, static_cast<int>(field.width), static_cast<int>(field.height), 0);
	renderer = SDL_CreateRenderer(window, -1, 0);
	SDL_RendererInfo info{};
	SDL_GetRendererInfo(renderer, &info);
	std::printf("renderer: %s\n", info.name);
	files::open(CONTENT_PACK, "");
	{
		// In a scope of its own, so that the canvas is gone before the renderer it draws with is
		// destroyed.
		Canvas canvas(renderer);
		sprites(canvas);
		labels(canvas);
		lists(canvas);
	}
	SDL_DestroyRenderer(renderer);
	SDL_DestroyWindow(window);
	actions();
	messages();
	startToHub();
	fight();
	SDL_Quit();
}
