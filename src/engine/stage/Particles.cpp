/*
 * Moves and draws a cloud of grains that all show the same picture. init() takes a recipe, which
 * is parsed once per file name and shared, while grains, age and chance belong to the node.
 * Entering the stage starts the cloud afresh; from then on update() ages, moves and drops grains
 * before it adds new ones, and draw() blends size and colour by the share of its life a grain has
 * spent.
 */
#include "engine/stage/Particles.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <memory>
#include <numbers>
#include <sstream>

#include "engine/core/Log.h"
#include "engine/core/Witness.h"
#include "engine/stage/Painter.h"
#include "engine/system/Files.h"

namespace eng {

struct Particles::Grain {
	Vec2 at, speed;
	float age, life;
};

// A particle file: "key value..." on each line. Of two values the second is how much grains differ.
struct Particles::Recipe {
	std::string picture;
	float rate = 20;      // grains a second
	float duration = -1;  // seconds; below 0 for ever
	float life[2] = {1, 0};
	float angle[2] = {90, 180};  // counter-clockwise from the right
	float speed[2] = {50, 0};
	float area[2] = {0, 0};  // half the width and height of where they begin
	float gravity[2] = {0, 0};
	float size[2] = {16, 16};                                  // at first and at last
	float colour[8] = {255, 255, 255, 255, 255, 255, 255, 0};  // red, green, blue, opacity: at first and at last
	bool additive = false;
	bool trail = false;  // grains stay behind when the node moves

	static std::shared_ptr<const Recipe> read(std::string_view plist);
	bool set(const std::string& key, std::istream& words);
};

bool Particles::Recipe::set(const std::string& key, std::istream& words) {
	if (key == "additive") return additive = true;
	if (key == "trail") return trail = true;
	if (key == "picture") return bool(words >> picture);
	const std::map<std::string, std::span<float>> numbers = {
	    {"rate", {&rate, 1}}, {"duration", {&duration, 1}}, {"life", life}, {"angle", angle},  {"speed", speed},
	    {"area", area},       {"gravity", gravity},         {"size", size}, {"colour", colour}};
	const auto known = numbers.find(key);
	if (known == numbers.end()) return false;
	// Values missing at the end of a line keep their defaults: "life 2" sets the middle to 2 and
	// leaves the spread at 0. With no number at all the answer is false, and read() logs the line.
	std::size_t given = 0;
	while (given < known->second.size() && words >> known->second[given]) ++given;
	return given > 0;
}

std::shared_ptr<const Particles::Recipe> Particles::Recipe::read(std::string_view plist) {
	static std::map<std::string, std::shared_ptr<const Recipe>, std::less<>> known;  // bullets ask again and again
	const auto found = known.find(plist);
	if (found != known.end()) return found->second;
	const std::string file(plist);
	std::istringstream lines(files::read(file));
	auto recipe = std::make_shared<Recipe>();
	for (std::string line; std::getline(lines, line);) {
		std::istringstream words(line);
		std::string key;
		if (words >> key && !recipe->set(key, words)) log("Damaged particles %s: \"%s\"", file.c_str(), line.c_str());
	}
	// Bounds the loop in update(), which adds grains one by one: 0.1 seconds bring about 200 at
	// most.
	recipe->rate = std::clamp(recipe->rate, 0.0f, 2000.0f);
	if (recipe->picture.empty()) {
		log("No particles %s", file.c_str());
		seen(Seen::missing, file);
		recipe = nullptr;
	}
	// A null recipe is kept as well, so a file without a picture is read and logged once, however
	// often it is asked for.
	return known[file] = recipe;
}

// Both stand here because the header leaves Grain incomplete, and destroying the vector needs the
// whole type.
Particles::Particles() = default;
Particles::~Particles() = default;

Particles* Particles::file(std::string_view plist) { return make<Particles>(plist); }

bool Particles::init(std::string_view plist) {
	_recipe = Recipe::read(plist);
	if (!_recipe) return false;
	_art = pictures::file(_recipe->picture);
	gravity = {_recipe->gravity[0], _recipe->gravity[1]};
	return true;
}

void Particles::onEnter() {
	Node::onEnter();
	updateOn(true);
	_grains.clear();
	_age = _due = 0;
	_last = toWindow(Vec2{});
}

// The same grains on every run, and without disturbing the random numbers that the game counts on.
float Particles::vary(const float (&range)[2]) {
	// The unsigned product may wrap. Its upper 24 bits over 2^23, less 1, run from -1 to 1, so an
	// angle of {90, 180} spreads from -90 to 270, a full circle.
	_chance = _chance * 1664525 + 1013904223;
	return range[0] + range[1] * (static_cast<float>(_chance >> 8) / (1 << 23) - 1);
}

void Particles::update(float dt) {
	if (_recipe->trail) {
		// Where the node's origin was, seen from where it is now: after a plain move of 10 to the
		// right this is (-10, 0), and adding it leaves the grains in place in the window. Turning
		// and scaling are not made up for.
		const Vec2 behind = toNode(_last);
		for (Grain& grain : _grains) grain.at += behind;
		_last = toWindow(Vec2{});
	}
	for (Grain& grain : _grains) {
		grain.age += dt;
		grain.speed += gravity * dt;
		grain.at += grain.speed * dt;
	}
	std::erase_if(_grains, [](const Grain& grain) { return grain.age >= grain.life; });

	const bool flowing = _recipe->duration < 0 || _age < _recipe->duration;
	_age += dt;
	if (flowing) {
		// The fraction is carried over: 20 grains a second at 60 frames add a third each frame, so
		// a grain comes about every third frame.
		for (_due += _recipe->rate * dt; _due >= 1; --_due) addGrain();
	} else if (_grains.empty() && removeWhenDone) {
		removeFromParent();
	}
}

void Particles::addGrain() {
	const float angle = vary(_recipe->angle) * std::numbers::pi_v<float> / 180;
	const float speed = vary(_recipe->speed);
	const Vec2 at{vary({0, _recipe->area[0]}), vary({0, _recipe->area[1]})};
	// A wide spread can take life to zero or below; the floor keeps the division in draw() sound.
	_grains.push_back({at, Vec2{std::cos(angle), std::sin(angle)} * speed, 0, std::max(0.02f, vary(_recipe->life))});
}

void Particles::draw(Painter& painter) {
	if (!_art) return;
	for (const Grain& grain : _grains) {
		const float done = grain.age / grain.life;
		const auto now = [done](float first, float last) { return first + (last - first) * done; };
		const auto part = [&](int i) { return toByte(now(_recipe->colour[i], _recipe->colour[i + 4])); };
		const float scale = now(_recipe->size[0], _recipe->size[1]) / _art->size.width;
		painter.picture(_art, Matrix{scale, 0, 0, scale, grain.at.x, grain.at.y}, {part(0), part(1), part(2), part(3)},
		                _recipe->additive);
	}
}

}  // namespace eng
