#include "Pilot.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <stdexcept>

#include "engine/Engine.h"
#include "hub/guide/LayerGuiPlot.h"

using namespace eng;

namespace {

constexpr Rect room{-290, -540, 580, 850};  // the pilot leaves the top to the enemies
constexpr float speed = 600;                // of the finger, points a second
constexpr float leg = 0.25f;                // seconds that the plane would fly one way, and then stand
constexpr float foresight = 1;              // seconds
constexpr float reach = 300;                // for bonuses
constexpr float margin = 12;                // what comes closer counts as a hit

// What would hit the plane on this way, the sooner the worse; 0: nothing.
float danger(const FightView& view, Vec2 way) {
	float sum = 0;
	for (const FightView::Threat& threat : view.threats) {
		const Vec2 apart = threat.box.middle() - view.plane.middle();
		const float width = (threat.box.width + view.plane.width) / 2 + margin;
		const float height = (threat.box.height + view.plane.height) / 2 + margin;
		for (float time = 0; time < foresight; time += 0.05f) {
			const Vec2 then = apart + threat.velocity * time - way * std::min(time, leg);
			if (std::abs(then.x) > width || std::abs(then.y) > height) continue;
			sum += 1 / (0.1f + time);
			break;
		}
	}
	return sum;
}

// Where the plane would like to be: at a bonus within reach, else low in the room, under the nearest target.
Vec2 post(const FightView& view) {
	const Vec2 plane = view.plane.middle();
	for (const Vec2 bonus : view.bonuses)
		if (room.contains(bonus) && (bonus - plane).length() < reach) return bonus;
	Vec2 best{0, room.y + 200};
	float nearest = INFINITY;
	for (const Vec2 target : view.targets) {
		const float distance = (target - plane).length();
		if (target.y < plane.y || distance >= nearest) continue;
		nearest = distance;
		best.x = target.x;
	}
	return best;
}

Vec2 towards(Vec2 from, Vec2 to) {
	const Vec2 way = (to - from) * (1 / leg);
	return way * std::min(1.0f, speed / std::max(1.0f, way.length()));
}

// The step for this frame: straight to the post, unless another way is safer.
Vec2 chooseStep(const FightView& view, bool dodges) {
	const Vec2 plane = view.plane.middle(), wanted = post(view);
	const auto price = [&](Vec2 way) { return danger(view, way) + (plane + way * leg - wanted).length() / 500; };
	Vec2 best = towards(plane, wanted);
	if (!dodges) return best * (1.0f / 60);
	float least = price(best);
	for (const float x : {0.0f, -0.5f, 0.5f, -1.0f, 1.0f}) {
		for (const float y : {0.0f, -1.0f, 1.0f}) {
			const Vec2 way = Vec2{x, y} * speed;
			if (!room.contains(plane + way * leg) || price(way) >= least) continue;
			least = price(way);
			best = way;
		}
	}
	return best * (1.0f / 60);
}

}  // namespace

Skill Skill::of(const std::string& name) {
	static const std::map<std::string, Skill> all = {{"dodging", {}},
	                                                 {"careless", {.dodges = false}},
	                                                 {"idle", {.steers = false}},
	                                                 {"slow", {.late = 24, .holds = 18}},
	                                                 {"half", {.late = 24, .holds = 18, .looksAway = 120}}};
	const auto found = all.find(name);
	if (found == all.end()) throw std::runtime_error("there is no " + name + " pilot");
	return found->second;
}

void Pilot::steer() {
	if (const auto* story = findScreen<LayerGuiPlot>(); story && story->visible) return tapAway();
	const auto view = _watch.look();
	const Size window = Stage::get()->design();
	if (!view) {
		lift();
		if (somebodySpeaks()) _hands.tap({window.width / 2, window.height / 2});  // and waits for a touch
		return;
	}
	const Vec2 plane = view->plane.middle() + Vec2{window.width / 2, window.height / 2};
	if (_finger && (*_finger - plane).length() > 60) lift();  // the game has let go of this touch
	if (!_finger) _hands.touch(TouchEventType::began, _finger.emplace(plane));
	if (!_skill.steers) return;
	*_finger += decide(*view);
	_hands.touch(TouchEventType::moved, *_finger);
}

Vec2 Pilot::decide(const FightView& now) {
	if (_skill.looksAway && ++_frame / _skill.looksAway % 2) {
		_seen.clear();
		_held = 0;
		return chooseStep(now, false);
	}
	_seen.push_back(now);
	if (static_cast<int>(_seen.size()) > _skill.late + 1) _seen.pop_front();
	if (_held-- <= 0) {  // from where things were he reckons where they are; his own plane he knows
		FightView known = _seen.front();
		const float age = static_cast<float>(_seen.size() - 1) / 60;
		for (FightView::Threat& threat : known.threats) {
			threat.box.x += threat.velocity.x * age;
			threat.box.y += threat.velocity.y * age;
		}
		known.plane = now.plane;
		_step = chooseStep(known, _skill.dodges);
		_held = _skill.holds;
	}
	const Vec2 plane = now.plane.middle();
	const auto leaves = [&](Vec2 step) { return room.contains(plane) && !room.contains(plane + step); };
	if (leaves({_step.x, 0})) _step.x = 0;
	if (leaves({0, _step.y})) _step.y = 0;
	return _step;
}

void Pilot::tapAway() {
	lift();
	const Size window = Stage::get()->design();
	const Vec2 middle{window.width / 2, window.height / 2};
	_hands.touch(TouchEventType::began, middle);
	_hands.touch(TouchEventType::ended, middle);
}

void Pilot::lift() {
	if (_finger && Stage::get()) _hands.touch(TouchEventType::ended, *_finger);
	_finger.reset();
}
