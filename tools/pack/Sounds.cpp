#include <algorithm>
#include <cmath>
#include <cstdint>
#include <fstream>
#include <map>
#include <numbers>
#include <random>
#include <sstream>

#include "pack.h"

namespace {

constexpr int rate = 22050;

struct Tone {
	std::string wave;
	double from, to;  // Hz
	double start, length, loudness;
};

double sine(double turns) { return std::sin(2 * std::numbers::pi * turns); }
double triangle(double turns) { return 4 * std::abs(turns - std::floor(turns + 0.5)) - 1; }
double saw(double turns) { return 2 * (turns - std::floor(turns + 0.5)); }

const std::map<std::string, double (*)(double turns)> waves = {
    {"sine", sine},
    {"triangle", triangle},
    {"saw", saw},
    {"square", [](double turns) { return turns - std::floor(turns) < 0.5 ? 1.0 : -1.0; }},
    {"bell", [](double turns) { return 0.7 * sine(turns) + 0.3 * sine(turns * 3.01); }},
    {"pad", [](double turns) { return 0.5 * (triangle(turns) + triangle(turns * 1.004)); }},
    {"kick", sine},
    {"noise", nullptr},
    {"snare", nullptr},
};

// "A#4" in Hz; A4 is 440.
double pitchOf(const std::string& note) {
	static const std::string steps = "C D EF G A B";
	const size_t step = note.empty() ? steps.npos : steps.find(note[0]);
	const size_t octave = note.size() > 1 && note[1] == '#' ? 2 : 1;
	if (step == steps.npos || note[0] == ' ' || octave >= note.size() || !std::isdigit(note[octave]))
		fail("unknown note " + note);
	const int half = int(step) + int(octave) - 1 + 12 * (note[octave] - '0') - 57;
	return 440 * std::exp2(half / 12.0);
}

class Sound {
public:
	Sound(double loopSeconds, double loudness)
	    : _loop(size_t(loopSeconds * rate)), _peak(float(20000 * loudness)), _samples(_loop) {}

	void add(const Tone& tone) {
		const auto wave = waves.find(tone.wave);
		if (wave == waves.end()) fail("unknown wave " + tone.wave);
		const size_t first = size_t(tone.start * rate), count = size_t(tone.length * rate);
		if (!_loop) _samples.resize(std::max(_samples.size(), first + count));
		double turns = 0, smooth = 0;
		for (size_t i = 0; i < count; ++i) {
			const double done = double(i) / double(count);
			const double pitch = tone.from * std::pow(tone.to / tone.from, done);
			double value;
			if (wave->second) {
				value = wave->second(turns += pitch / rate);
			} else {
				smooth +=
				    (std::uniform_real_distribution(-1.0, 1.0)(_random) - smooth) * std::min(1.0, pitch * 4 / rate);
				value = smooth;
			}
			const size_t at = first + i;
			_samples[_loop ? at % _loop : at] += float(value * tone.loudness * swell(tone, done, double(i) / rate));
		}
	}

	// A tune; a looping sound repeats it to its end.
	void addNotes(std::istream& words) {
		std::string wave, word;
		double step, loudness;
		if (!(words >> wave >> step >> loudness) || step <= 0) fail("expected WAVE STEP LOUDNESS");
		std::vector<std::string> notes;
		while (words >> word) notes.push_back(word);
		const double end = _loop ? double(_loop) / rate : step * double(notes.size());
		for (double start = 0; start < end - 0.001 && !notes.empty();)
			for (size_t i = 0; i < notes.size() && start < end - 0.001;) {
				size_t next = i + 1;
				while (next < notes.size() && notes[next] == "-") ++next;
				std::istringstream chord(notes[i]);
				for (std::string note; notes[i] != "." && std::getline(chord, note, '+');)
					add(noteOf(wave, pitchOf(note), start, step * double(next - i), loudness));
				start += step * double(next - i);
				i = next;
			}
	}

	void save(const Path& file) const {
		std::ofstream out(file, std::ios::binary);
		const auto number = [&](uint32_t value, int bytes) {
			for (int i = 0; i < bytes; ++i) out.put(char(value >> (8 * i)));
		};
		const uint32_t size = uint32_t(_samples.size() * 2);
		out << "RIFF", number(36 + size, 4), out << "WAVEfmt ";
		number(16, 4), number(1, 2), number(1, 2), number(rate, 4), number(rate * 2, 4), number(2, 2), number(16, 2);
		out << "data", number(size, 4);
		float peak = 0.001f;  // whatever its parts add up to, a sound becomes as loud as it should be
		for (const float sample : _samples) peak = std::max(peak, std::abs(sample));
		for (const float sample : _samples) number(uint32_t(int(sample / peak * _peak)), 2);
		if (!out.flush()) fail(file.string() + " cannot be written");
	}

private:
	static Tone noteOf(const std::string& wave, double pitch, double start, double length, double loudness) {
		if (wave == "kick") return {wave, 150, 40, start, 0.16, loudness};
		if (wave == "snare") return {wave, pitch * 8, pitch * 2, start, 0.12, loudness * 2};
		if (wave == "bell") length = length * 2 + 0.4;
		if (wave == "pad") length *= 1.3;
		return {wave, pitch, pitch, start, length, loudness};
	}

	// How loud a tone is as it goes: a short attack, so that it doesn't click, then it fades.
	static double swell(const Tone& tone, double done, double seconds) {
		if (tone.wave == "pad") return std::sin(std::numbers::pi * done);
		return std::min(1.0, seconds / 0.004) * (1 - done) * (tone.wave == "bell" ? 1 - done : 1);
	}

	size_t _loop;  // in samples; 0 ends by itself
	float _peak;
	std::vector<float> _samples;
	std::minstd_rand _random;
};

void addPart(Sound& sound, std::istringstream& words) {
	Tone tone;
	words >> tone.wave;
	if (tone.wave == "notes") return sound.addNotes(words);
	std::string glide;
	if (!(words >> glide >> tone.start >> tone.length >> tone.loudness))
		fail("expected WAVE PITCH START LENGTH LOUDNESS");
	const size_t arrow = glide.find('>');
	tone.from = std::stod(glide);
	tone.to = arrow == glide.npos ? tone.from : std::stod(glide.substr(arrow + 1));
	sound.add(tone);
}

}  // namespace

void packSounds(const Path& data, const Path& content) {
	create_directories(content / "Sound");
	const Path file = data / "sounds/sounds.txt";
	std::map<std::string, Sound> sounds;
	Sound* current = nullptr;
	std::istringstream lines(readText(file));
	std::string line;
	for (int number = 1; std::getline(lines, line); ++number) try {
			if (line.empty() || line[0] == '#') continue;
			std::istringstream words(line);
			if (line[0] == '\t') {
				if (current) addPart(*current, words);
				continue;
			}
			std::string id, what;
			words >> id;
			double seconds = 0, loudness = 1;
			while (words >> what) {
				if (what != "loops" && what != "loudness") fail("unknown: " + what);
				if (!(words >> (what == "loops" ? seconds : loudness))) fail("no number after " + what);
			}
			current = &sounds.insert_or_assign(id, Sound(seconds, loudness)).first->second;
		} catch (const std::exception& e) { fail(whereIn(file, number), e.what()); }
	for (const auto& [id, sound] : sounds) sound.save(content / "Sound" / (id + ".wav"));
}
