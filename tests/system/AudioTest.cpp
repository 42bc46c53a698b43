/*
 * Plays sounds without a loudspeaker and looks at the handles, at SDL_mixer's channels and at what
 * the engine reports as seen. The environment variable that open() sets picks the driver, so it
 * must be set before audio::open(): an unknown name leaves no device, while "dummy" gives channels
 * that can be counted.
 */
#include "engine/system/Audio.h"

#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <cstdlib>
#include <set>

#include "engine/core/Clock.h"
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
	// Sound, volume and the observer outlive a fixture, and the observer points into this one.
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
	// The missing file and the empty name aren't reported, though the two that exist are, even
	// without a device.
	EXPECT_EQ(sounds, (Sounds{"Sound/3001.wav", "Sound/100.wav"}));
}

TEST_F(AudioTest, EachPlayHasItsOwnHandle) {
	open("dummy");
	const unsigned first = audio::play("Sound/3001.wav", true), second = audio::play("Sound/3001.wav", true);
	const unsigned changed = audio::play("Sound/3001.wav", true, 1.5f, -0.5f, 0.5f);
	// With 0 in the set, four members mean that the handles differ and that none is 0.
	EXPECT_EQ(std::set({0u, first, second, changed}).size(), 4u);
	audio::stop(first);
	// The second stop must not hit another sound: of three, two go on.
	audio::stop(first);
	EXPECT_EQ(Mix_Playing(-1), 2);
	audio::unload("Sound/3001.wav");
	EXPECT_EQ(sounds, Sounds(3, "Sound/3001.wav"));
}

TEST_F(AudioTest, EqualSoundsAtOnceDontAddUp) {
	struct Still : Clock {
		std::int64_t wallMicros() override { return now; }
		std::int64_t steadyMicros() override { return now; }
		std::int64_t now = 5'000'000;
	} clock;
	useClock(&clock);
	open("dummy");
	for (int i = 0; i < 10; ++i) audio::play("Sound/3001.wav", true);
	audio::play("Sound/3002.wav", true);
	// Twenty milliseconds later counts as a new moment, so this play is at full volume again.
	clock.now += 20'000;
	audio::play("Sound/3001.wav", true);
	audio::stop(audio::play("Sound/3004.wav", true));
	audio::play("Sound/3004.wav", true);
	useClock(nullptr);
	int sum = 0;
	// A volume of -1 only asks. The ten equal sounds hold channels 0 to 9.
	for (int i = 0; i < 10; ++i) sum += Mix_Volume(i, -1);
	EXPECT_GT(Mix_Volume(1, -1), 0) << "two at once are both heard";
	EXPECT_LT(sum, 2 * MIX_MAX_VOLUME);
	EXPECT_EQ(Mix_Volume(10, -1), MIX_MAX_VOLUME) << "another sound";
	EXPECT_EQ(Mix_Volume(11, -1), MIX_MAX_VOLUME) << "later";
	EXPECT_EQ(Mix_Volume(12, -1), MIX_MAX_VOLUME) << "in place of one that was stopped";
}

TEST_F(AudioTest, AtVolumeZeroASoundIsOnlyLoaded) {
	open("dummy");
	audio::volume(0);
	EXPECT_EQ(audio::play("Sound/3001.wav"), 0u);
	audio::volume(1);
	EXPECT_NE(audio::play("Sound/3001.wav"), 0u);
	EXPECT_EQ(sounds, (Sounds{"Sound/3001.wav"}));
}
