/*
 * Reads a list of skeletons, one to a line, and builds each from the template that its line names.
 * readSkeletons puts the line's settings into the skeleton's values and hands it to a Builder,
 * which fills in and obeys the template line by line. The order in a template matters: a track
 * needs its bone above it, and what stands further in belongs to the movement begun last. Tracks
 * from "always" lines are set aside and spread over the movements at the end. Errors travel up as
 * exceptions and gain the template's line, then the list's.
 */
#include "SkeletonText.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <iomanip>
#include <numbers>
#include <set>
#include <sstream>

namespace {

std::vector<std::string> wordsOf(const std::string& line) {
	std::istringstream in(line);
	std::vector<std::string> words;
	for (std::string word; in >> std::quoted(word);) words.push_back(word);
	return words;
}

const std::string& word(const std::vector<std::string>& words, size_t i) {
	if (i >= words.size()) fail("the line is too short");
	return words[i];
}

// strtod stops at the first character it can't use, so 12px is refused because its end isn't
// reached. Empty text needs a test of its own, since there the end is reached at once.
double number(const std::string& text) {
	char* end = nullptr;
	const double value = std::strtod(text.c_str(), &end);
	if (text.empty() || *end) fail("no number: " + text);
	return value;
}

std::vector<std::string> split(const std::string& text) {
	std::vector<std::string> parts;
	std::istringstream in(text);
	for (std::string part; std::getline(in, part, ',');) parts.push_back(part);
	return parts;
}

Numbers numbers(const std::string& text) {
	Numbers all;
	for (const std::string& part : split(text)) all.push_back(number(part));
	return all;
}

std::pair<std::string, std::string> setting(const std::string& text) {
	const size_t equals = text.find('=');
	if (equals == text.npos) fail("expected NAME=VALUE, not " + text);
	return {text.substr(0, equals), text.substr(equals + 1)};
}

// For a line of nothing but tabs the search gives npos, which min turns into the line's length: a
// depth equal to the size marks a blank line.
size_t depthOf(const std::string& line) { return std::min(line.find_first_not_of('\t'), line.size()); }

// Builds one skeleton from the lines of its template.
class Builder {
public:
	Builder(SkeletonText& made, const TemplateValues& colours) : _made(made), _colours(colours) {}

	void build(const Path& file) {
		std::vector<std::string> lines;
		std::istringstream in(readText(file));
		for (std::string line; std::getline(in, line);) lines.push_back(line);
		try {
			// The root has to exist before the first line is read: other bones hang on it by
			// default, and tracks may name it as main.
			_made.bones.push_back({_made.name, "", {}, false, {}});
			block(lines, 0, lines.size(), 0);
			// Done last, so that "always" lines count for movements above them too. A reversed
			// movement also gets them forwards, since it was copied before this.
			for (MovementText& movement : _made.movements) fill(movement);
		} catch (const std::exception& e) { fail(whereIn(file, static_cast<int>(_line + 1)), e.what()); }
	}

private:
	// outdent is the number of "each" around these lines: that many tabs belong to the loops and
	// don't put a line into a movement.
	void block(const std::vector<std::string>& lines, size_t from, size_t to, size_t outdent) {
		for (size_t i = from; i < to; ++i) {
			_line = i;
			const std::string filled = fillTemplate(lines[i], _made.values, 0, 0);
			const size_t depth = depthOf(filled);
			if (depth == filled.size() || filled[depth] == '#') continue;
			const std::vector<std::string> words = wordsOf(filled);
			if (words[0] != "each") {
				depth > outdent ? inMovement(words) : line(words);
				continue;
			}
			// each NAME VALUES... repeats the lines below it, which stand further in. So does each A,B 1,2 3,4
			size_t end = i + 1;
			while (end < to && (lines[end].empty() || depthOf(lines[end]) > depth)) ++end;
			const std::vector<std::string> names = split(word(words, 1));
			for (size_t value = 2; value < words.size(); ++value) {
				const std::vector<std::string> parts = split(words[value]);
				// Assigned, so unlike "with" this replaces a value of the same name, and the last
				// pass leaves its values behind. With the names A,B and the value 5, A is 5 and B
				// is empty.
				for (size_t n = 0; n < names.size(); ++n) _made.values[names[n]] = n < parts.size() ? parts[n] : "";
				// Below an "each" at the margin, one tab makes a plain line and two tabs a line of
				// a movement. If the "each" itself stands in a movement, its lines have two tabs,
				// more than the outdent of 1, and so stay in it.
				block(lines, i + 1, end, outdent + 1);
			}
			i = end - 1;
		}
	}

	void line(const std::vector<std::string>& words) {
		if (words[0] == "with") {
			// insert keeps what is there, so the skeleton's own settings, put in before the
			// template is read, win over these defaults.
			for (size_t i = 1; i < words.size(); ++i) _made.values.insert(setting(words[i]));
		} else if (words[0] == "box") {
			_made.box = numbers(word(words, 1));
			// Two numbers are centred on the origin: 100,60 becomes -50,-30,100,60.
			if (_made.box.size() == 2) _made.box = {-_made.box[0] / 2, -_made.box[1] / 2, _made.box[0], _made.box[1]};
			if (_made.box.size() != 4) fail("expected WIDTH,HEIGHT or LEFT,BOTTOM,WIDTH,HEIGHT");
		} else if (words[0] == "contour") {
			for (size_t i = 1; i < words.size(); ++i) _made.contour.push_back(numbers(words[i]));
		} else if (words[0] == "bone") {
			bone(words);
		} else if (words[0] == "always") {
			const double frames = number(word(words, 1));
			_always.push_back({frames, trackOf({words.begin() + 2, words.end()}, frames)});
		} else if (words[0] == "movement") {
			movement(words);
		} else {
			fail("unknown: " + words[0]);
		}
	}

	void bone(const std::vector<std::string>& words) {
		BoneText& bone = _made.bones.emplace_back(BoneText{nameOf(word(words, 1)), _made.name, {}, false, {}});
		for (size_t i = 2; i < words.size(); ++i) {
			if (words[i] == "additive") {
				bone.additive = true;
			} else if (words[i].find('=') == std::string::npos) {
				bone.drawings.push_back(words[i]);
			} else {
				const auto [name, value] = setting(words[i]);
				if (name == "in")
					bone.parent = nameOf(value);
				else
					bone.rest[name] = valuesFor(name, value);
			}
		}
	}

	void movement(const std::vector<std::string>& words) {
		if (word(words, 2) == "reverses") return reversed(word(words, 1), word(words, 3));
		const std::string& how = word(words, 3);
		if (how != "ends" && how != "loops") fail("expected ends or loops");
		_made.movements.push_back({word(words, 1), std::round(number(words[2])), how == "loops", {}, {}});
	}

	// Copies a movement that stands above and turns its tracks round. Keys at 0, 10 and 30 of 30
	// frames are reordered to 30, 10, 0 and then become 0, 20, 30, so their frames still rise.
	void reversed(const std::string& name, const std::string& other) {
		const auto found = std::find_if(_made.movements.begin(), _made.movements.end(),
		                                [&](const MovementText& movement) { return movement.name == other; });
		if (found == _made.movements.end()) fail("no movement " + other);
		MovementText back = *found;
		back.name = name;
		for (BoneTrackText& track : back.tracks) {
			std::reverse(track.keys.begin(), track.keys.end());
			for (Numbers& key : track.keys) key[0] = back.frames - key[0];
		}
		_made.movements.push_back(back);
	}

	void inMovement(const std::vector<std::string>& words) {
		if (_made.movements.empty()) fail("no movement yet");
		MovementText& movement = _made.movements.back();
		if (words[0] == "event") {
			movement.events.push_back(
			    {std::round(number(word(words, 1))), word(words, 2), nameOf(words.size() > 3 ? words[3] : "main")});
			return;
		}
		movement.tracks.push_back(trackOf(words, movement.frames));
	}

	BoneTrackText trackOf(const std::vector<std::string>& words, double frames) const {
		BoneTrackText track{nameOf(word(words, 0)), word(words, 1), {}};
		if (!isBone(track.bone)) fail("no bone " + track.bone);
		static const std::set<std::string> curves = {"soft", "brake", "rush", "round"};
		const bool curved = curves.count(word(words, 2));
		track.keys = keysOf(track.does, {words.begin() + (curved ? 3 : 2), words.end()}, frames);
		if (curved) track.keys = bend(track.keys, words[2]);
		return track;
	}

	// Gives a movement what the bones always do, as often as it fits in, unless the movement says otherwise.
	void fill(MovementText& movement) const {
		for (const auto& [frames, always] : _always) {
			const auto same = [&always = always](const BoneTrackText& track) {
				return track.bone == always.bone && track.does == always.does;
			};
			if (std::ranges::any_of(movement.tracks, same)) continue;
			// At least one round, so that short movements get it too. Rounds of 30 frames in a
			// movement of 100 give 3.33, rounded to 3, each stretched to 33.3 frames. The key at
			// frame 15 of the second round then falls on (1 + 0.5) * 100 / 3 = 50.
			const double rounds = std::max(1.0, std::round(movement.frames / frames));
			BoneTrackText& track = movement.tracks.emplace_back(BoneTrackText{always.bone, always.does, {}});
			for (int round = 0; round < rounds; ++round)
				for (Numbers key : always.keys) {
					key[0] = (round + key[0] / frames) * movement.frames / rounds;
					track.keys.push_back(key);
				}
		}
	}

	// Values at a frame of their own, "30:1,2", or spread evenly between those.
	std::vector<Numbers> keysOf(const std::string& does, const std::vector<std::string>& words, double frames) const {
		std::vector<Numbers> keys;
		for (const std::string& text : words) {
			const size_t colon = text.find(':');
			const bool timed = colon != text.npos;
			Numbers key = valuesFor(does, timed ? text.substr(colon + 1) : text);
			// -1 marks a value without a frame until the steps below replace it.
			key.insert(key.begin(), timed ? number(text.substr(0, colon)) : -1);
			keys.push_back(key);
		}
		if (keys.empty()) fail("no values");
		// With both ends set, the search for the next known frame can't run past the last key. A
		// single value gets frame 0.
		if (keys.front()[0] < 0) keys.front()[0] = 0;
		if (keys.back()[0] < 0) keys.back()[0] = frames;
		for (size_t i = 1; i < keys.size(); ++i) {
			if (keys[i][0] >= 0) continue;
			size_t next = i;
			while (keys[next][0] < 0) ++next;
			// Keys at 0, ?, ?, 30: the first gap gets 0 + 30 / 3 = 10, the second 10 + 20 / 2 =
			// 20. This leans on the key before being settled already.
			keys[i][0] = keys[i - 1][0] + (keys[next][0] - keys[i - 1][0]) / static_cast<double>(next - i + 1);
		}
		return keys;
	}

	// Adds keys between the given ones, so that straight steps look like a curve.
	static std::vector<Numbers> bend(const std::vector<Numbers>& keys, const std::string& curve) {
		constexpr int steps = 6;
		std::vector<Numbers> bent;
		for (size_t i = 0; i + 1 < keys.size(); ++i) {
			for (int step = 0; step < steps; ++step) {
				const double time = static_cast<double>(step) / steps;
				// The share of the change that is done at this time. Halfway through, soft has
				// done 0.5, brake 0.75 and rush 0.25; round doesn't use it.
				const double way = curve == "soft"    ? (1 - std::cos(time * std::numbers::pi)) / 2
				                   : curve == "brake" ? 1 - (1 - time) * (1 - time)
				                                      : time * time;
				Numbers& key = bent.emplace_back(keys[i]);
				key[0] += (keys[i + 1][0] - keys[i][0]) * time;
				for (size_t part = 1; part < key.size(); ++part)
					if (curve == "round")
						key[part] = between(keys, i, part, time);
					else
						key[part] += (keys[i + 1][part] - keys[i][part]) * way;
			}
		}
		// No stretch adds its own end, so the last key is still missing. Three keys become 2 * 6 +
		// 1 = 13.
		bent.push_back(keys.back());
		return bent;
	}

	// A way through all values without a stop.
	static double between(const std::vector<Numbers>& keys, size_t i, size_t part, double time) {
		// A cubic curve that meets both keys' values at the speeds from speedAt. Stretches on
		// either side of a key share its speed, so the motion doesn't jerk there. Speeds are per
		// frame, hence the factor frames.
		const double frames = keys[i + 1][0] - keys[i][0], rest = 1 - time;
		return rest * rest * ((1 + 2 * time) * keys[i][part] + time * frames * speedAt(keys, i, part)) +
		       time * time * ((1 + 2 * rest) * keys[i + 1][part] - rest * frames * speedAt(keys, i + 1, part));
	}
	// The change per frame at a key: for inner keys the slope between their neighbours, for the
	// ends that of the nearest stretch. It needs two keys, which bend ensures by calling it only
	// between a pair.
	static double speedAt(const std::vector<Numbers>& keys, size_t i, size_t part) {
		const size_t last = keys.size() - 1;
		const auto from = [&](size_t a, size_t b) {
			return (keys[b][part] - keys[a][part]) / (keys[b][0] - keys[a][0]);
		};
		if (i > 0 && i < last) return from(i - 1, i + 1);
		const double start = from(0, 1), end = from(last - 1, last);
		// A track that ends on the values it began with gets one speed for both ends, so that it
		// can repeat smoothly. Values 0, 10, 0 at frames 0, 10, 20 have the slopes 1 and -1, which
		// makes 0. Index 0, the frame, is left out of the comparison.
		if (std::equal(keys[0].begin() + 1, keys[0].end(), keys[last].begin() + 1)) return (start + end) / 2;
		return i == 0 ? start : end;
	}

	Numbers valuesFor(const std::string& does, const std::string& text) const {
		static const std::map<std::string, size_t> counts = {{"move", 2}, {"scale", 2}, {"turn", 1},
		                                                     {"fade", 1}, {"tint", 3},  {"show", 1}};
		const auto count = counts.find(does);
		if (count == counts.end()) fail("unknown: " + does);
		if (does == "tint") {
			const auto known = _colours.find(text);
			// The first character is skipped unread, so #ff8000 gives 255, 128, 0.
			const long rgb = std::strtol((known == _colours.end() ? text : known->second).c_str() + 1, nullptr, 16);
			return {double(rgb >> 16 & 255), double(rgb >> 8 & 255), double(rgb & 255)};
		}
		Numbers values = numbers(text);
		if (does == "scale" && values.size() == 1) values.push_back(values[0]);
		if (values.size() != count->second) fail("wrong values for " + does + ": " + text);
		return values;
	}

	bool isBone(const std::string& name) const {
		return std::any_of(_made.bones.begin(), _made.bones.end(), [&](const BoneText& b) { return b.name == name; });
	}
	// The first bone, which carries all others, is named like the skeleton.
	const std::string& nameOf(const std::string& bone) const { return bone == "main" ? _made.name : bone; }

	SkeletonText& _made;
	const TemplateValues& _colours;
	std::vector<std::pair<double, BoneTrackText>> _always;  // with the length of a round
	size_t _line = 0;
};

}  // namespace

std::vector<SkeletonText> readSkeletons(const Path& folder, const TemplateValues& colours) {
	const Path file = folder / "skeletons.txt";
	std::vector<SkeletonText> all;
	std::istringstream lines(readText(file));
	std::string line;
	for (int at = 1; std::getline(lines, line); ++at) {
		const std::vector<std::string> words = wordsOf(line);
		if (words.empty() || words[0][0] == '#') continue;
		SkeletonText& made = all.emplace_back();
		made.name = made.values["name"] = words[0];
		try {
			for (size_t i = 2; i < words.size(); ++i) made.values.insert(setting(words[i]));
			// Scale and sheets are taken before the template is read, so a "with" in there doesn't
			// reach these two fields.
			if (const auto scale = made.values.find("scale"); scale != made.values.end())
				made.scale = number(scale->second);
			if (const auto sheets = made.values.find("sheets"); sheets != made.values.end())
				made.sheets = std::max(1, static_cast<int>(number(sheets->second)));
			Builder(made, colours).build(folder / "templates" / (word(words, 1) + ".txt"));
		} catch (const std::exception& e) { fail(whereIn(file, at), e.what()); }
	}
	return all;
}
