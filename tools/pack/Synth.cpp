#include "Synth.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <numbers>
#include <string_view>

#include "pack.h"

namespace {

constexpr double rate = Sound::rate;

struct Voice {
	double (*overtone)(int nth) = nullptr;   // how loud it is; without overtones it is noise
	double attack = 0.004, release = 0.004;  // seconds in which it comes and goes, so that it doesn't click
	double fade = 1;                         // how fast it gets quiet on the way; 0 stays
	double stretch = 1, rings = 0;           // a note lasts so many times its length, and so many seconds more
	double beside = 0, besideLoudness = 0;   // a second string: its pitch beside the first
	double vibrato = 0;                      // how far the pitch sways
	double dulls = 0;                        // how fast the overtones die away
	bool swells = false;                     // up to its middle, and back
};

double odd(int nth) { return nth % 2; }
double turning(int nth) { return nth % 4 == 3 ? -1 : 1; }

const std::map<std::string, Voice, std::less<>> voices = {
    {"sine", {.overtone = [](int n) { return n == 1 ? 1.0 : 0; }}},
    {"triangle", {.overtone = [](int n) { return 0.81 * odd(n) * turning(n) / (n * n); }}},
    {"square", {.overtone = [](int n) { return 1.27 * odd(n) / n; }}},
    {"saw", {.overtone = [](int n) { return 0.64 / n; }}},
    {"bell",
     {.overtone = [](int n) { return n == 1 ? 0.7 : 0; },
      .fade = 2,
      .stretch = 2,
      .rings = 0.4,
      .beside = 3.01,
      .besideLoudness = 0.4}},
    {"pad",
     {.overtone = [](int n) { return 0.4 * odd(n) * turning(n) / (n * n); },
      .stretch = 1.3,
      .beside = 1.004,
      .besideLoudness = 1,
      .swells = true}},
    {"strings",
     {.overtone = [](int n) { return 0.35 / std::pow(n, 1.4); },
      .attack = 0.25,
      .release = 0.4,
      .fade = 0.2,
      .rings = 0.35,
      .beside = 1.006,
      .besideLoudness = 0.9,
      .vibrato = 0.002}},
    {"flute",
     {.overtone = [](int n) { return 0.9 / std::pow(n, 1.9); },
      .attack = 0.05,
      .release = 0.12,
      .fade = 0.4,
      .rings = 0.1,
      .vibrato = 0.004}},
    {"lead",
     {.overtone = [](int n) { return (n % 2 ? 0.8 : 0.35) / std::pow(n, 1.25); },
      .attack = 0.012,
      .release = 0.06,
      .fade = 0.4,
      .rings = 0.05,
      .beside = 1.004,
      .besideLoudness = 0.6,
      .vibrato = 0.004}},
    {"pluck", {.overtone = [](int n) { return 0.7 / n; }, .fade = 2, .rings = 0.35, .dulls = 7}},
    {"bass",
     {.overtone = [](int n) { return 0.8 / std::pow(n, 1.1); },
      .attack = 0.006,
      .release = 0.03,
      .fade = 0.6,
      .dulls = 4}},
    {"kick", {.overtone = [](int n) { return 1.0 / std::pow(n, 1.6); }}},
    {"noise", {}},
    {"snare", {}},
    {"hat", {.fade = 2}},
};

const Voice& voiceOf(std::string_view name) {
	const auto found = voices.find(name);
	if (found == voices.end()) fail("unknown voice " + std::string(name));
	return found->second;
}

// One turn of a wave, of as many overtones as the sample rate can hold at this pitch.
class Wave {
public:
	Wave(const Voice& voice, double pitch) {
		const int overtones = std::clamp(int(0.45 * rate / pitch), 1, 40);
		for (int n = 1; n <= overtones; ++n) {
			const double share = voice.overtone(n);
			for (size_t i = 0; share != 0 && i < steps; ++i)
				_turn[i] += float(share * std::sin(2 * std::numbers::pi * n * double(i) / steps));
		}
	}
	double at(double turns) const { return _turn[size_t(turns * steps) % steps]; }

private:
	static constexpr size_t steps = 4096;
	std::array<float, steps> _turn{};
};

const Wave& waveOf(const Voice& voice, double pitch) {
	static std::map<std::pair<const Voice*, int>, Wave> known;
	const int halfTones = int(std::ceil(12 * std::log2(pitch)));
	const auto found = known.find({&voice, halfTones});
	if (found != known.end()) return found->second;
	return known.try_emplace({&voice, halfTones}, voice, std::exp2(halfTones / 12.0)).first->second;
}

// How loud a tone is as it goes.
double swell(const Voice& voice, double seconds, double length) {
	if (voice.swells) return std::sin(std::numbers::pi * seconds / length);
	const double edges = std::min({1.0, seconds / voice.attack, (length - seconds) / voice.release});
	return edges * std::pow(1 - seconds / length, voice.fade);
}

}  // namespace

double pitchOf(const std::string& note) {
	static const std::string steps = "C D EF G A B";
	const size_t step = note.empty() ? steps.npos : steps.find(note[0]);
	const size_t octave = note.size() > 1 && note[1] == '#' ? 2 : 1;
	if (step == steps.npos || note[0] == ' ' || octave + 1 != note.size() || !std::isdigit(note[octave]))
		fail("unknown note " + note);
	const int half = int(step) + int(octave) - 1 + 12 * (note[octave] - '0') - 57;
	return 440 * std::exp2(half / 12.0);
}

Tone noteOf(const std::string& voice, double pitch, double start, double length, double loudness) {
	if (voice == "kick") return {voice, 190, 45, start, 0.18, loudness};
	if (voice == "snare") return {voice, pitch * 8, pitch * 2, start, 0.14, loudness * 2};
	if (voice == "hat") return {voice, pitch, pitch, start, 0.06, loudness};
	const Voice& how = voiceOf(voice);
	return {voice, pitch, pitch, start, length * how.stretch + how.rings, loudness};
}

void Sound::add(const Tone& tone) {
	if (!_loop) _samples.resize(std::max(_samples.size(), size_t((tone.start + tone.length) * rate) + 1));
	if (voiceOf(tone.voice).overtone)
		addPitched(tone);
	else
		addNoise(tone);
}

void Sound::addPitched(const Tone& tone) {
	const Voice& voice = voiceOf(tone.voice);
	const double highest = std::max(tone.from, tone.to);
	const Wave &bright = waveOf(voice, highest), &dull = waveOf(voiceOf("sine"), highest);
	const size_t first = size_t(tone.start * rate), count = size_t(tone.length * rate);
	const double glide = std::pow(tone.to / tone.from, 1 / double(count));
	double pitch = tone.from / rate, turns = 0, brightness = 1;
	for (size_t i = 0; i < count; ++i, pitch *= glide, brightness *= 1 - voice.dulls / rate) {
		const double seconds = double(i) / rate;
		turns += pitch;
		if (voice.vibrato > 0) turns += pitch * voice.vibrato * std::min(1.0, seconds * 2) * dull.at(seconds * 5.5);
		double value = bright.at(turns);
		if (voice.dulls > 0) value = value * brightness + 0.7 * dull.at(turns) * (1 - brightness);
		if (voice.beside > 0) value += voice.besideLoudness * bright.at(turns * voice.beside);
		at(first + i) += float(value * tone.loudness * swell(voice, seconds, tone.length));
	}
}

// A pitch says how bright it is; a hat is what lies above its pitch.
void Sound::addNoise(const Tone& tone) {
	const Voice& voice = voiceOf(tone.voice);
	const size_t first = size_t(tone.start * rate), count = size_t(tone.length * rate);
	const double glide = std::pow(tone.to / tone.from, 1 / double(count));
	double pitch = tone.from, smooth = 0;
	for (size_t i = 0; i < count; ++i, pitch *= glide) {
		const double grain = std::uniform_real_distribution(-1.0, 1.0)(_random);
		smooth += (grain - smooth) * std::min(1.0, pitch * 4 / rate);
		const double value = tone.voice == "hat" ? grain - smooth : smooth;
		at(first + i) += float(value * tone.loudness * swell(voice, double(i) / rate, tone.length));
	}
}

// Echoes whose lengths don't divide each other, each duller than the one before.
void Sound::reverberate(double share) {
	constexpr double lasts = 0.8;  // seconds until they are gone, about
	if (!_loop) _samples.resize(_samples.size() + size_t(lasts * rate));
	const std::vector<float> dry = _samples;
	for (const size_t length : {661u, 743u, 829u, 937u, 1051u, 1171u}) {
		std::vector<float> echo(length);
		float smooth = 0;
		// What a loop's end leaves in the hall is there at its beginning: only the second round is heard.
		for (size_t i = 0, rounds = _loop ? 2 : 1; i < dry.size() * rounds; ++i) {
			float& back = echo[i % length];
			smooth += (back - smooth) * 0.6f;
			if (i >= dry.size() * (rounds - 1)) _samples[i % dry.size()] += float(share / 3) * back;
			back = dry[i % dry.size()] + smooth * 0.78f;
		}
	}
}

// The loudest tenth of a second, without the depths that small speakers don't play.
double Sound::loudestMoment() const {
	constexpr size_t moment = Sound::rate / 10;
	constexpr double deep = 0.07;  // below 250 Hz
	std::vector<double> power(std::max(_samples.size(), moment) + 1);
	double once = 0, twice = 0;
	for (size_t i = 0; i + 1 < power.size(); ++i) {
		const double sample = i < _samples.size() ? double{_samples[i]} : 0;
		once += (sample - once) * deep;
		twice += (sample - once - twice) * deep;
		power[i + 1] = power[i] + std::pow(sample - once - twice, 2);
	}
	double loudest = 1e-9;
	for (size_t i = moment; i < power.size(); ++i) loudest = std::max(loudest, power[i] - power[i - moment]);
	return std::sqrt(loudest / moment);
}

std::vector<int16_t> Sound::samples(double loudness) const {
	const double level = 3500 * loudness, gain = level / loudestMoment();
	// Single peaks far above the rest are bent: they would only make the mix distort.
	const double highest = std::min(3 * level, 32000.0), straight = highest / 2;
	std::vector<int16_t> all;
	all.reserve(_samples.size());
	for (const float sample : _samples) {
		const double value = std::abs(sample * gain), above = std::max(0.0, value - straight);
		const double bent = std::min(value, straight) + straight * std::tanh(above / straight);
		all.push_back(int16_t(std::copysign(bent, sample)));
	}
	return all;
}
