#include "engine/system/Audio.h"

#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <cstdlib>
#include <set>

#include "engine/core/Witness.h"
#include "engine/system/Files.h"

using namespace eng;

namespace {

struct AudioTest : testing::Test {
	std::vector<std::string> sounds;

	AudioTest() {
		files::open(CONTENT_PACK, "");
		onSeen([this](Seen kind, const std::string& what) {
			if (kind == Seen::sound) sounds.push_back(what);
		});
	}
	~AudioTest() override {
		audio::close();
		audio::volume(1);
		onSeen(nullptr);
	}
	static void open(const char* driver) {
		::setenv("SDL_AUDIODRIVER", driver, 1);
		audio::open();
	}
	using Sounds = std::vector<std::string>;
};

}  // namespace

TEST_F(AudioTest, WithoutADeviceAllIsSilentButSeen) {
	open("none such");
	EXPECT_EQ(audio::play("Sound/3001.wav"), 0u);
	EXPECT_EQ(audio::play("Sound/missing.wav"), 0u);
	EXPECT_EQ(audio::play(""), 0u);
	audio::music("Sound/100.wav", true);
	audio::pauseMusic(true);
	audio::stopMusic(true);
	audio::pauseAll();
	audio::stopAll();
	EXPECT_EQ(sounds, (Sounds{"Sound/3001.wav", "Sound/100.wav"}));
}

TEST_F(AudioTest, EachPlayHasItsOwnHandle) {
	open("dummy");
	const unsigned first = audio::play("Sound/3001.wav", true), second = audio::play("Sound/3001.wav", true);
	const unsigned changed = audio::play("Sound/3001.wav", true, 1.5f, -0.5f, 0.5f);
	EXPECT_EQ(std::set({0u, first, second, changed}).size(), 4u);
	audio::stop(first);
	audio::stop(first);
	EXPECT_EQ(Mix_Playing(-1), 2);
	audio::unload("Sound/3001.wav");
	EXPECT_EQ(sounds, Sounds(3, "Sound/3001.wav"));
}

TEST_F(AudioTest, AtVolumeZeroASoundIsOnlyLoaded) {
	open("dummy");
	audio::volume(0);
	EXPECT_EQ(audio::play("Sound/3001.wav"), 0u);
	audio::volume(1);
	EXPECT_NE(audio::play("Sound/3001.wav"), 0u);
	EXPECT_EQ(sounds, (Sounds{"Sound/3001.wav"}));
}
