/*
 * Turns a text of sounds into one WAV file each. A line at the margin names a sound and opens a
 * Score with its settings, which fix its length and sections. The lines below it, led by a tab,
 * add single tones or whole tunes to that Score. A Tune checks and holds the notes of one such
 * line, and addTune lays them out in time. Files are written after the whole text is read.
 */
#include <cstdint>
#include <fstream>
#include <map>
#include <sstream>
#include <utility>

#include "Synth.h"
#include "pack.h"

namespace {

// What one instrument plays: "VOICE STEP LOUDNESS NOTE ...".
struct Tune {
	explicit Tune(std::istream& words) {
		if (!(words >> voice >> step >> loudness) || step <= 0) fail("expected VOICE STEP LOUDNESS");
		size_t began = 0;
		// Counts the notes since the last bar line and moves the mark up to here. The first bar
		// sets the length that the others must have.
		const auto endBar = [&] {
			const size_t length = notes.size() - std::exchange(began, notes.size());
			if (!bar) bar = length;
			if (length != bar) fail("a bar of another length ends at note " + std::to_string(notes.size()));
		};
		for (std::string word; words >> word;)
			if (word == "|")
				endBar();
			else
				notes.push_back(word);
		// The last bar is closed here, so "|" stands between bars and not after the last one,
		// where it would begin an empty bar and fail.
		if (bar) endBar();
		if (notes.empty() || notes[0] == "-") fail("a tune begins with a note or a rest");
	}

	// Whoever plays stresses the first note of a bar, and those on its beats.
	double stress(size_t note) const {
		if (!bar || note % bar == 0) return 1;
		// In a bar of 8, notes 2, 4 and 6 are on a beat and get 0.85, the odd ones 0.65. In a bar
		// of 6, only note 3 is.
		return note * 4 % bar == 0 ? 0.85 : 0.65;
	}

	std::string voice;
	double step = 0, loudness = 0;
	std::vector<std::string> notes;
	size_t bar = 0;  // notes in each; 0: it has none
};

// One sound while its lines are read. A tune may have a form: sections, each with its letter, one after the other.
class Score {
public:
	explicit Score(std::istream& words) {
		double seconds = 0;
		for (std::string what; words >> what;) {
			if (what == "loops" || what == "form")
				words >> seconds;
			else if (what == "loudness")
				words >> _loudness;
			else if (what == "hall")
				words >> _hall;
			else
				fail("unknown: " + what);
			if (what == "form") words >> _form;
			if (!words) fail("something is missing after " + what);
		}
		_section = seconds;
		// "form 8 AABA" makes 4 sections of 8 seconds, 32 in all; "loops 8" is a single section A.
		_sound = Sound(seconds * double(_form.size()));
	}

	void add(std::istream& words) {
		std::string voice, letters = _form;
		words >> voice;
		// A capital first letter marks a list of sections, so the name of a voice can't begin with
		// one.
		if (std::isupper(voice[0])) {
			letters = voice;
			words >> voice;
			if (letters.find_first_not_of(_form) != letters.npos) fail("the form has no such section: " + letters);
		}
		if (voice != "notes") return addTone(voice, words);
		const Tune tune(words);
		// With sections of 8 seconds in the form AABA, a tune for B starts once, at 16 seconds.
		// Without letters it is laid into each section.
		for (size_t i = 0; i < _form.size(); ++i)
			if (letters.find(_form[i]) != letters.npos) addTune(tune, _section * double(i));
	}

	// As WAV: SDL_mixer loses the last 23 ms of compressed sounds, and a tune that loops would stumble.
	void save(const Path& file) {
		if (_hall > 0) _sound.reverberate(_hall);
		const std::vector<int16_t> samples = _sound.samples(_loudness);
		std::ofstream out(file, std::ios::binary);
		// Writes the lowest byte first, as WAV wants it, whatever the machine's own order: 258 in
		// two bytes is 2, 1.
		const auto number = [&](uint32_t value, int bytes) {
			for (int i = 0; i < bytes; ++i) out.put(char(value >> (8 * i)));
		};
		const uint32_t size = uint32_t(samples.size() * 2);
		// The 36 bytes are what follows this size field before the samples: 4 for WAVE, 24 for the
		// format block and 8 for the head of the data.
		out << "RIFF", number(36 + size, 4), out << "WAVEfmt ";
		number(16, 4), number(1, 2), number(1, 2), number(Sound::rate, 4), number(Sound::rate * 2, 4);
		number(2, 2), number(16, 2), out << "data", number(size, 4);
		for (const int16_t sample : samples) number(uint16_t(sample), 2);
		if (!out.flush()) fail(file.string() + " cannot be written");
	}

private:
	void addTone(const std::string& voice, std::istream& words) {
		Tone tone{.voice = voice, .from = 0, .to = 0, .start = 0, .length = 0, .loudness = 0};
		std::string glide;
		if (!(words >> glide >> tone.start >> tone.length >> tone.loudness))
			fail("expected VOICE PITCH START LENGTH LOUDNESS");
		const size_t arrow = glide.find('>');
		// stod stops at the ">", so "440>220" gives 440 here and 220 below. Text that is no number
		// throws, and packSounds adds the line.
		tone.from = std::stod(glide);
		tone.to = arrow == glide.npos ? tone.from : std::stod(glide.substr(arrow + 1));
		_sound.add(tone);
	}

	// To the section's end, again and again; a sound that ends by itself plays them once.
	void addTune(const Tune& tune, double start) {
		const std::vector<std::string>& notes = tune.notes;
		// The millisecond absorbs rounding: ten steps of 0.1 add up to slightly less than 1, and
		// without it another note would begin there. Only a note's start is compared with the end;
		// its length isn't cut.
		const double end = start + (_section > 0 ? _section : tune.step * double(notes.size())) - 0.001;
		while (start < end)
			for (size_t i = 0, next; i < notes.size() && start < end; i = next) {
				// Each "-" holds the note before it for one more step: with a step of 0.25, a note
				// and two of them last 0.75.
				for (next = i + 1; next < notes.size() && notes[next] == "-";) ++next;
				const double length = tune.step * double(next - i);
				std::istringstream chord(notes[i]);
				for (std::string note; notes[i] != "." && std::getline(chord, note, '+');)
					_sound.add(noteOf(tune.voice, pitchOf(note), start, length, tune.loudness * tune.stress(i)));
				start += length;
			}
	}

	std::string _form = "A";
	double _section = 0;  // seconds; 0: it has no sections, and ends by itself
	double _loudness = 1, _hall = 0;
	Sound _sound{0};
};

}  // namespace

void packSounds(const Path& data, const Path& content) {
	create_directories(content / "Sound");
	const Path file = data / "sounds/sounds.txt";
	std::map<std::string, Score> sounds;
	Score* current = nullptr;
	std::istringstream lines(readText(file));
	std::string line;
	for (int number = 1; std::getline(lines, line); ++number) try {
			if (line.empty() || line[0] == '#') continue;
			std::istringstream words(line);
			if (line[0] == '\t') {
				if (current) current->add(words);
				continue;
			}
			std::string id;
			words >> id;
			current = &sounds.insert_or_assign(id, Score(words)).first->second;
		} catch (const std::exception& e) { fail(whereIn(file, number), e.what()); }
	for (auto& [id, sound] : sounds) try {
			sound.save(content / "Sound" / (id + ".wav"));
		} catch (const std::exception& e) { fail(file.string(), id + ": " + e.what()); }
}
