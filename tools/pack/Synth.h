// Makes sounds out of tones: the instruments of sounds.txt, and the samples that they play into.
#pragma once

#include <cstdint>
#include <random>
#include <string>
#include <vector>

struct Tone {
	std::string voice;
	double from, to;  // Hz; a tone may glide
	double start, length, loudness;
};

// "A#4" in Hz; A4 is 440.
double pitchOf(const std::string& note);

// How an instrument plays a note: some ring on after it, and drums have a length of their own.
Tone noteOf(const std::string& voice, double pitch, double start, double length, double loudness);

class Sound {
public:
	static constexpr int rate = 22050;

	explicit Sound(double loopSeconds) : _loop(size_t(loopSeconds * rate)), _samples(_loop) {}  // 0 ends by itself

	void add(const Tone&);
	void reverberate(double share);  // as in a hall

	// At loudness 1 all sounds are as loud as each other, whatever their parts add up to.
	std::vector<int16_t> samples(double loudness) const;

private:
	void addPitched(const Tone&);
	void addNoise(const Tone&);
	float& at(size_t index) { return _samples[_loop ? index % _loop : index]; }
	double loudestMoment() const;

	size_t _loop;  // in samples: what rings on at the end is heard at the beginning
	std::vector<float> _samples;
	std::minstd_rand _random;
};
