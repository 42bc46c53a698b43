// Looks at the pixels of a drawn scene.
#pragma once

#include <SDL_image.h>
#include <gtest/gtest.h>

#include <string>

#include "TestFolder.h"
#include "engine/Engine.h"
#include "engine/stage/Atlas.h"
#include "engine/stage/Screen.h"

// A folder of content of its own, and an empty scene of 100 x 100.
class Drawn : public testing::Test {
protected:
	const TestFolder folder;
	Screen screen{false};
	Ptr<SceneRoot> scene = make<SceneRoot>();

	Drawn() {
		files::open(folder.path, folder.path);
		pictures::purge();
		screen.view("test", {100, 100}, {100, 100});
	}
	~Drawn() override { releaseWaiting(); }

	// A square picture in one colour.
	void paint(const std::string& name, RGBA colour, int side = 20) {
		const Surface picture(SDL_CreateRGBSurfaceWithFormat(0, side, side, 32, SDL_PIXELFORMAT_RGBA32));
		SDL_FillRect(picture.get(), nullptr, SDL_MapRGBA(picture->format, colour.r, colour.g, colour.b, colour.a));
		IMG_SavePNG(picture.get(), (folder.path + name).c_str());
	}

	template <class T>
	T* put(T* node, Vec2 at, int z = 0) {
		node->pos = at;
		scene->add(node, z);
		return node;
	}

	void look() {
		ASSERT_TRUE(screen.shot(scene, folder.path + "shot.png"));
		const Surface read(IMG_Load((folder.path + "shot.png").c_str()));
		_seen.reset(SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_RGBA32, 0));
	}
	// "red", "green", ... of the last look; else the three numbers. y from the bottom.
	std::string at(int x, int y) const {
		const auto* p = static_cast<const std::uint8_t*>(_seen->pixels) + (99 - y) * _seen->pitch + x * 4;
		return std::to_string(p[0]) + " " + std::to_string(p[1]) + " " + std::to_string(p[2]);
	}

private:
	Surface _seen;
};

inline const std::string black = "0 0 0", red = "255 0 0", green = "0 255 0", yellow = "255 255 0";
