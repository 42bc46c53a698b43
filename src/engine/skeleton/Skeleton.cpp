#include "engine/skeleton/Skeleton.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/core/Witness.h"
#include "engine/skeleton/SkeletonStore.h"
#include "engine/stage/Painter.h"

namespace eng {
namespace {

constexpr float framesPerSecond = 60;

void apply(const SkeletonData::Track& track, float at, SkeletonData::State& state) {
	const auto after = std::ranges::find_if(track.keys, [at](const auto& key) { return key.frame > at; });
	const auto& from = after == track.keys.begin() ? *after : *(after - 1);
	const auto& to = after == track.keys.end() ? from : *after;
	const bool steps = track.first == SkeletonData::picture;
	const float share = steps || to.frame == from.frame ? 0 : (at - from.frame) / (to.frame - from.frame);
	for (int i = 0; i < track.count; ++i)
		state[track.first + i] = from.values[i] + (to.values[i] - from.values[i]) * share;
}

Matrix placeOf(const SkeletonData::State& state) {
	const float turn = state[SkeletonData::turn] * std::numbers::pi_v<float> / 180;
	const float sine = turn == 0 ? 0 : std::sin(turn), cosine = turn == 0 ? 1 : std::cos(turn);
	const float across = state[SkeletonData::scaleX], up = state[SkeletonData::scaleY];
	return {across * cosine, -across * sine, up * sine, up * cosine, state[SkeletonData::x], state[SkeletonData::y]};
}

}  // namespace

Skeleton* Skeleton::create(std::string_view name) { return make<Skeleton>(name); }

bool Skeleton::init(std::string_view name) {
	_data = skeletons::data(name);
	if (!_data) return false;
	this->name = name;
	renew();
	return true;
}

void Skeleton::renew() {
	Node::renew();
	const Size size = this->size();
	if (size.width > 0 && size.height > 0) anchor = {origin().x / size.width, origin().y / size.height};
	stop();
	_shown = _data->movements.empty() ? nullptr : &_data->movements.front();
	pauseAt(0);
	_held = false;
	_onMovement = {};
	_onFrame = {};
}

// ---- playing

void Skeleton::play(std::string_view movement, int, int loop) {
	const auto found = std::ranges::find(_data->movements, movement, &SkeletonData::Movement::name);
	start(found == _data->movements.end() ? nullptr : &*found, movement, loop);
}

void Skeleton::playIndex(int i, int, int loop) {
	const bool known = i >= 0 && i < static_cast<int>(_data->movements.size());
	const auto* movement = known ? &_data->movements[i] : nullptr;
	start(movement, known ? movement->name : "#" + std::to_string(i), loop);
}

void Skeleton::start(const SkeletonData::Movement* movement, std::string_view name, int loop) {
	++_plays;
	_movement = name;
	_playing = _startDue = true;
	_held = false;
	_loops = loop < 0 ? movement && movement->loops : loop > 0;
	_endDue = -1;
	if (movement) {
		_shown = movement;
		_at = 0;
		_told = 0;
		_posed = false;
	} else {  // screens close and bosses explode only at an end
		_startDue = false;
		_endDue = _loops ? loopComplete : complete;
		missing("such movement", _data->name + ": " + _movement);
	}
	advanceOn(true);
}

void Skeleton::stop() {
	++_plays;
	_playing = false;
	_movement.clear();
	advanceOn(false);
}

void Skeleton::pauseAt(int frame) {
	_held = true;
	_posed = false;
	if (!_shown) return;
	_at = std::clamp(static_cast<float>(frame), 0.0f, _shown->frames);
	_told = std::ranges::upper_bound(_shown->events, _at, {}, &SkeletonData::Event::frame) - _shown->events.begin();
}

void Skeleton::finishNow() {
	if (!_playing) return;
	_endDue = complete;
	_held = false;
}

void Skeleton::advance(float dt) {
	if (_playing && !_held) forward(dt);
	if (!_playing) advanceOn(false);
}

void Skeleton::forward(float dt) {
	const unsigned plays = _plays;
	const auto disturbed = [&] { return plays != _plays || _held; };
	if (std::exchange(_startDue, false)) tell(started);
	if (disturbed()) return;
	if (_endDue >= 0) {
		_playing = false;
		return tell(_endDue);
	}

	const float end = _shown->frames;
	float at = _at + dt * framesPerSecond;
	if (std::abs(at - std::round(at)) < 0.001f) at = std::round(at);  // sixtieths add up to whole frames
	_at = std::min(at, end);
	_posed = false;
	while (_told < _shown->events.size() && _shown->events[_told].frame <= _at) {
		const SkeletonData::Event& event = _shown->events[_told++];
		const std::string& bone = _data->bones[event.bone].name;
		if (const auto call = _onFrame)
			call({bone, this->bone(bone).value_or(Vec2{})}, event.name, static_cast<int>(event.frame),
			     static_cast<int>(_at));
		if (disturbed()) return;
	}
	if (_at < end) return;
	if (_loops) {
		pose();  // whoever hears of the end finds the last frame
		_at = std::fmod(at, end);
		_told = 0;
	}
	_playing = _loops;
	tell(_loops ? loopComplete : complete);
	_posed = false;  // the frame that it has come to is drawn
}

void Skeleton::tell(int kind) { callHandler(this, _onMovement, kind, _movement); }

std::string Skeleton::movement() const { return _movement; }

int Skeleton::frames(std::string_view movement) const {
	const auto found = std::ranges::find(_data->movements, movement, &SkeletonData::Movement::name);
	return found == _data->movements.end() ? 0 : static_cast<int>(found->frames);
}

void Skeleton::onMovement(std::function<void(Skeleton*, int, const std::string&)> call) {
	_onMovement = std::move(call);
}
void Skeleton::onFrame(std::function<void(const BonePose&, const std::string&, int, int)> call) {
	_onFrame = std::move(call);
}

// ---- the pose, worked out only when somebody looks

const std::vector<Skeleton::Placed>& Skeleton::pose() const {
	if (_posed) return _bones;
	_posed = true;
	static std::vector<SkeletonData::State> states;  // kept for its memory
	states.clear();
	for (const SkeletonData::Bone& bone : _data->bones) states.push_back(bone.rest);
	if (_shown)
		for (const SkeletonData::Track& track : _shown->tracks) apply(track, _at, states[track.bone]);

	_bones.resize(states.size());
	for (std::size_t i = 0; i < states.size(); ++i) {
		using Data = SkeletonData;
		const Data::State& state = states[i];
		const int parent = _data->bones[i].parent;
		const Placed above = parent < 0 ? Placed{} : _bones[parent];
		_bones[i] = {
		    above.at * placeOf(state),
		    {toByte(state[Data::red] * above.tint.r / 255), toByte(state[Data::green] * above.tint.g / 255),
		     toByte(state[Data::blue] * above.tint.b / 255), toByte(state[Data::opacity] * above.tint.a / 255)},
		    static_cast<int>(state[Data::picture])};
	}
	return _bones;
}

std::optional<Vec2> Skeleton::bone(std::string_view name) const {
	const auto found = std::ranges::find(_data->bones, name, &SkeletonData::Bone::name);
	if (found == _data->bones.end()) return {};
	const Matrix& at = pose()[found - _data->bones.begin()].at;
	return Vec2{at.tx, at.ty};
}

void Skeleton::draw(Painter& painter) {
	const std::vector<Placed>& placed = pose();
	for (std::size_t i = 0; i < placed.size(); ++i) {
		const SkeletonData::Bone& bone = _data->bones[i];
		const int picture = placed[i].picture;
		if (placed[i].tint.a > 0 && picture >= 0 && picture < static_cast<int>(bone.pictures.size()))
			painter.picture(bone.pictures[picture], placed[i].at, placed[i].tint, bone.additive);
	}
}

Vec2 Skeleton::origin() const { return {-_data->box.x, -_data->box.y}; }
Size Skeleton::size() const { return {_data->box.width, _data->box.height}; }

}  // namespace eng
