/*
 * Plays effects and one music track through SDL_mixer, once open() has got a device. play()
 * fetches a chunk from the cache by file and pitch, start() puts it on a free channel, and voices
 * holds what each channel was last given, so that stop() and volume() can find it again. Music has
 * its own slot with one loaded track. Without a device play() and music() still look up the file
 * and report it to seen(), but nothing sounds.
 */
#include "engine/system/Audio.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <array>
#include <map>
#include <memory>
#include <string>
#include <utility>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Witness.h"
#include "engine/system/Files.h"

namespace eng::audio {
namespace {

constexpr int channels = 32;  // effects at once

struct Free {
	void operator()(Mix_Chunk* chunk) const { Mix_FreeChunk(chunk); }
	void operator()(Mix_Music* music) const { Mix_FreeMusic(music); }
};
using Chunk = std::unique_ptr<Mix_Chunk, Free>;

// An entry outlives its sound when that ends by itself, until the channel is used again. gain
// leaves out effectsVolume, which volume() multiplies in anew.
struct Voice {
	unsigned handle = 0;
	float gain = 1;
	const Mix_Chunk* chunk = nullptr;
	std::int64_t began = 0;  // in milliseconds
};

bool device = false;
std::map<std::pair<std::string, float>, Chunk> chunks;  // by file and pitch
std::array<Voice, channels> voices;
unsigned lastHandle = 0;
float effectsVolume = 1, trackVolume = 1;
std::unique_ptr<Mix_Music, Free> track;
std::string trackFile;

// SDL_mixer takes a negative volume as a mere question, so the share is clamped; 0.5 gives 64 of
// 128.
int loudness(float share) { return static_cast<int>(std::clamp(share, 0.0f, 1.0f) * MIX_MAX_VOLUME); }

bool there(const std::string& file) {
	if (file.empty()) return false;
	if (files::exists(file)) return true;
	seen(Seen::missing, file);
	return false;
}

// Faster is higher. The device was opened for 16 bits on two channels: 4 bytes make one moment.
void changePitch(Mix_Chunk& chunk, float pitch) {
	const auto* before = reinterpret_cast<const Uint32*>(chunk.abuf);
	// At pitch 2, 4000 bytes are 1000 moments, of which every second one is kept: 500 moments,
	// 2000 bytes.
	const Uint32 count = chunk.alen / 4, fewer = static_cast<Uint32>(static_cast<float>(count) / pitch);
	// From SDL's allocator, because Mix_FreeChunk() gives the buffer back there. The 4 extra bytes
	// keep the request above zero for an empty sound.
	auto* after = static_cast<Uint32*>(SDL_malloc(std::size_t{fewer} * 4 + 4));
	if (!after) return;
	for (Uint32 i = 0; i < fewer; ++i) after[i] = before[std::min(count - 1, static_cast<Uint32>(i * double{pitch}))];
	SDL_free(std::exchange(chunk.abuf, reinterpret_cast<Uint8*>(after)));
	chunk.alen = fewer * 4;
}

Mix_Chunk* load(const std::string& file, float pitch) {
	// A file that fails to load leaves an empty entry, so the next call tries it again.
	Chunk& chunk = chunks[{file, pitch}];
	if (chunk) return chunk.get();
	chunk.reset(Mix_LoadWAV(files::full(file).c_str()));
	if (!chunk)
		log("Damaged sound %s: %s", file.c_str(), Mix_GetError());
	else if (pitch != 1)
		changePitch(*chunk, std::clamp(pitch, 0.1f, 10.0f));
	return chunk.get();
}

// Equal waves that begin at once add up until the loudspeaker cuts them off. So each further one is quieter, and ten
// enemies that explode in one frame are hardly louder than two.
float shareOf(const Mix_Chunk* chunk, std::int64_t now) {
	constexpr std::int64_t atOnce = 10;  // milliseconds
	const auto same = std::ranges::count_if(
	    voices, [&](const Voice& voice) { return voice.chunk == chunk && now - voice.began < atOnce; });
	// 1, 1/4, 1/9 and so on: ten at once add up to about 1.55.
	return 1 / static_cast<float>((same + 1) * (same + 1));
}

unsigned start(Mix_Chunk* chunk, bool loop, float pan, float gain) {
	// With all channels busy the new sound is dropped; none that plays is cut off.
	const int channel = Mix_GroupAvailable(-1);
	if (channel < 0) return 0;
	const std::int64_t now = steadyMillis();
	gain *= shareOf(chunk, now);
	Mix_Volume(channel, loudness(effectsVolume * gain));
	// pan goes from -1, left, to 1, right. At 0.5 the left side gets 127 and the right its full
	// 255.
	const auto side = [](float share) { return static_cast<Uint8>(std::clamp(share, 0.0f, 1.0f) * 255); };
	Mix_SetPanning(channel, side(1 - pan), side(1 + pan));
	if (Mix_PlayChannel(channel, chunk, loop ? -1 : 0) < 0) return 0;
	voices[static_cast<std::size_t>(channel)] = {++lastHandle, gain, chunk, now};
	return lastHandle;
}

void loadTrack(const std::string& file) {
	if (!device || (track && trackFile == file)) return;
	track.reset(Mix_LoadMUS(files::full(file).c_str()));
	trackFile = file;
	if (!track) log("Damaged music %s: %s", file.c_str(), Mix_GetError());
}

}  // namespace

void open() {
	if (device) return;
	device =
	    SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && Mix_OpenAudioDevice(44100, AUDIO_S16SYS, 2, 1024, nullptr, 0) == 0;
	if (!device) return log("No sound: %s", SDL_GetError());
	Mix_AllocateChannels(channels);
}

void close() {
	if (!device) return;
	// Sounds and track are halted and freed before the mixer closes, since SDL_mixer must still be
	// there to free them.
	stopAll();
	stopMusic(true);
	chunks.clear();
	Mix_CloseAudio();
	SDL_QuitSubSystem(SDL_INIT_AUDIO);
	device = false;
}

unsigned play(std::string_view name, bool loop, float pitch, float pan, float gain) {
	const std::string file(name);
	if (!there(file)) return 0;
	Mix_Chunk* chunk = device ? load(file, pitch) : nullptr;
	// A loop starts even when silent, so that volume() can make it heard later.
	if (effectsVolume <= 0 && !loop) return 0;  // the way to load a sound ahead of time
	seen(Seen::sound, file);
	return chunk ? start(chunk, loop, pan, gain) : 0;
}

void stop(unsigned handle) {
	if (!device || handle == 0) return;
	// Once another sound has taken the channel, the old handle matches nothing and stops nothing.
	for (int i = 0; i < channels; ++i)
		if (Voice& voice = voices[static_cast<std::size_t>(i)]; voice.handle == handle) {
			Mix_HaltChannel(i);
			voice = {};
		}
}

void stopAll() {
	if (device) Mix_HaltChannel(-1);
	voices = {};
}

void pauseAll() {
	if (device) Mix_Pause(-1);
}

void resumeAll() {
	if (device) Mix_Resume(-1);
}

void unload(std::string_view file) {
	std::erase_if(chunks, [file](const auto& entry) { return entry.first.first == file; });
}

void volume(float share) {
	effectsVolume = share;
	for (int i = 0; device && i < channels; ++i)
		Mix_Volume(i, loudness(share * voices[static_cast<std::size_t>(i)].gain));
}

void music(std::string_view name, bool loop) {
	const std::string file(name);
	if (!there(file)) return;
	seen(Seen::sound, file);
	loadTrack(file);
	if (!track) return;
	Mix_VolumeMusic(loudness(trackVolume));
	Mix_PlayMusic(track.get(), loop ? -1 : 1);
}

void preloadMusic(std::string_view name) {
	const std::string file(name);
	if (!device || Mix_PlayingMusic() || !there(file)) return;  // what plays now is never cut off
	loadTrack(file);
}

void stopMusic(bool release) {
	if (!device) return;
	Mix_HaltMusic();
	// If kept, the same track can start again without being loaded anew.
	if (release) track.reset();
}

void pauseMusic(bool paused) {
	if (!device) return;
	if (paused)
		Mix_PauseMusic();
	else
		Mix_ResumeMusic();
}

void musicVolume(float share) {
	trackVolume = share;
	if (device) Mix_VolumeMusic(loudness(share));
}

}  // namespace eng::audio
