#include "engine/motion/Act.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <vector>

#include "engine/motion/Motion.h"
#include "engine/stage/Node.h"
#include "engine/stage/Picture.h"

namespace eng {

Act* Act::reverse() const { return nullptr; }

void Act::start(Node* target) {
	_target = target;
	_done = _stopped = false;
}

void TimedAct::start(Node* target) {
	Act::start(target);
	_elapsed = 0;
}

float TimedAct::step(float dt) {
	constexpr float slack = 1e-4f;  // sixty sixtieths make a second, whatever the rounding says
	_elapsed += dt;
	if (_elapsed < _duration - slack) {
		update(_elapsed / _duration);
		return -1;
	}
	const float left = std::max(0.0f, _elapsed - _duration);
	_done = true;
	const SpareTime spare(target(), left);
	update(1);
	return left;
}

namespace {

Ptr<Act> copyOf(const Act& act) {
	Act* copy = act.clone();
	Ptr<Act> held(copy);
	copy->release();
	return held;
}

// Supplies clone() to a class that can be copied.
template <class T, class Base>
struct Copied : Base {
	using Base::Base;
	Act* clone() const override { return new T(static_cast<const T&>(*this)); }
};

// ---- changes of a property

// Adds to the node's place what has changed since the last step, so that several of them share a node. Alone it ends
// exactly on its target.
class Move : public Copied<Move, TimedAct> {
public:
	Move(float seconds, Vec2 goal, bool by, float height = 0, int jumps = 0)
	    : Copied(seconds), _goal(goal), _by(by), _height(height), _jumps(jumps) {}

	void start(Node* target) override {
		TimedAct::start(target);
		_from = _last = target->pos;
		_to = _by ? _from + _goal : _goal;
	}
	void update(float t) override {
		Vec2& pos = target()->pos;
		if (pos != _last) {
			const Vec2 others = pos - _last;
			_from += others;
			_to += others;
		}
		pos = t == 1 ? _to : _from + (_to - _from) * t;
		if (t < 1 && _jumps > 0) {
			const float part = std::fmod(t * static_cast<float>(_jumps), 1.0f);
			pos.y += _height * 4 * part * (1 - part);
		}
		_last = pos;
	}
	Act* reverse() const override {
		return _by ? act::own<Move>(duration(), _goal * -1, true, _height, _jumps) : nullptr;
	}

private:
	Vec2 _goal;
	bool _by;
	float _height;
	int _jumps;
	Vec2 _from, _to, _last;
};

class Scale : public Copied<Scale, TimedAct> {
public:
	Scale(float seconds, float x, float y) : Copied(seconds), _to{x, y} {}

	void start(Node* target) override {
		TimedAct::start(target);
		_from = {target->scaleX, target->scaleY};
	}
	void update(float t) override {
		target()->scaleX = std::lerp(_from.x, _to.x, t);
		target()->scaleY = std::lerp(_from.y, _to.y, t);
	}

private:
	Vec2 _to, _from;
};

class TurnTo : public Copied<TurnTo, TimedAct> {
public:
	TurnTo(float seconds, float degrees) : Copied(seconds), _to(degrees) {}

	void start(Node* target) override {
		TimedAct::start(target);
		_from = target->rotation;
		_way = std::remainder(_to - _from, 360.0f);
	}
	void update(float t) override { target()->rotation = t == 1 ? _to : _from + _way * t; }

private:
	float _to, _from = 0, _way = 0;
};

class TurnBy : public Copied<TurnBy, TimedAct> {
public:
	TurnBy(float seconds, float dx, float dy, float dz) : Copied(seconds), _way{dx, dy, dz} {}

	void start(Node* target) override {
		TimedAct::start(target);
		_from[0] = target->rotX;
		_from[1] = target->rotY;
		_from[2] = target->rotation;
	}
	void update(float t) override {
		if (_way[0] != 0) target()->rotX = _from[0] + _way[0] * t;
		if (_way[1] != 0) target()->rotY = _from[1] + _way[1] * t;
		if (_way[2] != 0) target()->rotation = _from[2] + _way[2] * t;
	}
	Act* reverse() const override { return act::own<TurnBy>(duration(), -_way[0], -_way[1], -_way[2]); }

private:
	float _way[3], _from[3]{};
};

class Fade : public Copied<Fade, TimedAct> {
public:
	Fade(float seconds, int opacity) : Copied(seconds), _to(opacity) {}

	void start(Node* target) override {
		TimedAct::start(target);
		_from = target->opacity;
	}
	void update(float t) override {
		target()->opacity = _from + static_cast<int>(std::lround(static_cast<float>(_to - _from) * t));
	}

private:
	int _to, _from = 0;
};

class Tint : public Copied<Tint, TimedAct> {
public:
	Tint(float seconds, RGBA colour) : Copied(seconds), _to(colour) {}

	void start(Node* target) override {
		TimedAct::start(target);
		_from = target->ownColour();
	}
	void update(float t) override {
		RGBA& colour = target()->ownColour();
		colour.r = toByte(std::lerp(_from.r, _to.r, t));
		colour.g = toByte(std::lerp(_from.g, _to.g, t));
		colour.b = toByte(std::lerp(_from.b, _to.b, t));
	}

private:
	RGBA _to, _from;
};

class Percent : public Copied<Percent, TimedAct> {
public:
	Percent(float seconds, float from, float to) : Copied(seconds), _from(from), _to(to) {}

	void update(float t) override {
		if (auto* progress = dynamic_cast<Progress*>(target())) progress->percent = std::lerp(_from, _to, t);
	}
	Act* reverse() const override { return act::own<Percent>(duration(), _to, _from); }

private:
	float _from, _to;
};

// ---- waiting and calling

class Delay : public Copied<Delay, TimedAct> {
public:
	using Copied::Copied;
	void update(float) override {}
	Act* reverse() const override { return act::own<Delay>(duration()); }
};

class Call : public Copied<Call, Act> {
public:
	explicit Call(std::function<void(Node*)> function) : _function(std::move(function)) {}

	float step(float dt) override {
		_done = true;
		const SpareTime spare(target(), dt);
		if (_function) _function(target());
		return dt;
	}
	bool instant() const override { return true; }
	Act* reverse() const override { return act::own<Call>(_function); }

private:
	std::function<void(Node*)> _function;
};

// ---- actions made of others

class Compound : public Act {
public:
	explicit Compound(std::vector<Ptr<Act>> parts) : _parts(std::move(parts)) {}
	Compound(const Compound& other) : Act(other) {
		for (const Ptr<Act>& part : other._parts) _parts.push_back(copyOf(*part));
	}

	void stopped() override {
		Act::stopped();
		for (const Ptr<Act>& part : _parts) part->stopped();
	}
	bool instant() const override {
		return std::ranges::all_of(_parts, [](const Ptr<Act>& part) { return part->instant(); });
	}

protected:
	// A part has stopped, paused or removed the node: the rest waits, or never comes.
	bool mustWait() const { return isStopped() || !target()->mayMove(); }

	std::vector<Ptr<Act>> reversedParts() const {  // empty when one has no way back
		std::vector<Ptr<Act>> all;
		for (const Ptr<Act>& part : _parts) {
			Act* back = part->reverse();
			if (!back) return {};
			all.push_back(back);
		}
		return all;
	}

	std::vector<Ptr<Act>> _parts;
};

class Sequence : public Copied<Sequence, Compound> {
public:
	using Copied::Copied;

	void start(Node* target) override {
		Compound::start(target);
		_at = 0;
		_begun = false;
	}
	float step(float dt) override {
		while (_at < _parts.size()) {
			Act& part = *_parts[_at];
			if (!std::exchange(_begun, true)) part.start(target());
			dt = part.step(dt);
			if (dt < 0) return -1;
			++_at;
			_begun = false;
			if (_at < _parts.size() && mustWait()) return -1;
		}
		_done = true;
		return dt;
	}
	Act* reverse() const override {
		std::vector<Ptr<Act>> parts = reversedParts();
		if (parts.size() != _parts.size()) return nullptr;
		std::ranges::reverse(parts);
		return act::own<Sequence>(std::move(parts));
	}

private:
	std::size_t _at = 0;
	bool _begun = false;  // the part at _at
};

class Together : public Copied<Together, Compound> {
public:
	using Copied::Copied;

	void start(Node* target) override {
		Compound::start(target);
		_over.assign(_parts.size(), false);
		for (const Ptr<Act>& part : _parts) part->start(target);
	}
	float step(float dt) override {
		float left = dt;  // of the longest
		bool running = false;
		for (std::size_t i = 0; i < _parts.size(); ++i) {
			if (_over[i]) continue;
			const float rest = _parts[i]->step(dt);
			if (isStopped()) return -1;
			_over[i] = rest >= 0;
			running |= rest < 0;
			left = std::min(left, rest);
		}
		if (running) return -1;
		_done = true;
		return left;
	}
	Act* reverse() const override {
		std::vector<Ptr<Act>> parts = reversedParts();
		return parts.size() == _parts.size() ? act::own<Together>(std::move(parts)) : nullptr;
	}

private:
	std::vector<bool> _over;
};

class Repeat : public Copied<Repeat, Compound> {
public:
	static constexpr int always = -1;

	Repeat(Act* part, int rounds) : Copied(std::vector<Ptr<Act>>{part}), _rounds(rounds) {}

	void start(Node* target) override {
		Compound::start(target);
		_round = 0;
		_parts[0]->start(target);
	}
	float step(float dt) override {
		while (_rounds == always || _round < _rounds) {
			const float left = _parts[0]->step(dt);
			if (left < 0) return -1;
			++_round;
			if (_round == _rounds) {
				dt = left;
				break;
			}
			if (isStopped()) return -1;
			_parts[0]->start(target());
			const bool tookNoTime = left >= dt;  // the next round waits for the next pass
			if (tookNoTime || mustWait()) return -1;
			dt = left;
		}
		_done = true;
		return dt;
	}
	Act* reverse() const override {
		Act* back = _parts[0]->reverse();
		return back ? act::own<Repeat>(back, _rounds) : nullptr;
	}

private:
	int _rounds, _round = 0;
};

// ---- easing

float bounce(float t) {
	constexpr float span = 2.75f;
	const auto arc = [t](float middle, float low) { return 7.5625f * (t - middle) * (t - middle) + low; };
	if (t < 1 / span) return arc(0, 0);
	if (t < 2 / span) return arc(1.5f / span, 0.75f);
	if (t < 2.5f / span) return arc(2.25f / span, 0.9375f);
	return arc(2.625f / span, 0.984375f);
}

float backInOut(float t) {
	constexpr float s = 1.70158f * 1.525f;
	const float v = t < 0.5f ? 2 * t : 2 * t - 2;
	return t < 0.5f ? v * v * ((s + 1) * v - s) / 2 : (v * v * ((s + 1) * v + s) + 2) / 2;
}

float backOut(float t) {
	constexpr float s = 1.70158f;
	const float u = t - 1;
	return u * u * ((s + 1) * u + s) + 1;
}

float curve(act::Ease kind, float rate, float t) {
	if (t <= 0 || t >= 1) return t;
	switch (kind) {
		case act::Ease::in: return std::pow(t, rate);
		case act::Ease::out: return std::pow(t, 1 / rate);
		case act::Ease::bounceIn: return 1 - bounce(1 - t);
		case act::Ease::bounceOut: return bounce(t);
		case act::Ease::backOut: return backOut(t);
		case act::Ease::backInOut: return backInOut(t);
	}
	return t;
}

}  // namespace

class Eased : public Copied<Eased, TimedAct> {
public:
	Eased(TimedAct* inner, act::Ease kind, float rate)
	    : Copied(inner->duration()), _inner(inner), _kind(kind), _rate(rate) {}
	Eased(const Eased& other)
	    : Copied(other),
	      _inner(static_cast<TimedAct*>(copyOf(*other._inner).get())),
	      _kind(other._kind),
	      _rate(other._rate) {}

	void start(Node* target) override {
		TimedAct::start(target);
		_inner->start(target);
	}
	void update(float t) override {
		_inner->_elapsed = elapsed();
		_inner->_done = isDone();
		_inner->update(curve(_kind, _rate, t));
	}
	void stopped() override {
		TimedAct::stopped();
		_inner->stopped();
	}
	Act* reverse() const override {
		auto* back = dynamic_cast<TimedAct*>(_inner->reverse());
		return back ? act::own<Eased>(back, _kind, _rate) : nullptr;
	}

private:
	Ptr<TimedAct> _inner;
	act::Ease _kind;
	float _rate;
};

namespace act {
namespace {

std::vector<Ptr<Act>> present(std::initializer_list<Act*> parts) {
	std::vector<Ptr<Act>> all;
	for (Act* part : parts)
		if (part) all.emplace_back(part);
	return all;
}

}  // namespace

Act* moveTo(float seconds, Vec2 point) { return own<Move>(seconds, point, false); }
Act* moveBy(float seconds, Vec2 delta) { return own<Move>(seconds, delta, true); }
Act* jumpTo(float seconds, Vec2 point, float height, int jumps) {
	return own<Move>(seconds, point, false, height, jumps);
}
Act* scaleTo(float seconds, float scale) { return own<Scale>(seconds, scale, scale); }
Act* scaleTo(float seconds, float x, float y) { return own<Scale>(seconds, x, y); }
Act* rotateTo(float seconds, float degrees) { return own<TurnTo>(seconds, degrees); }
Act* rotateBy(float seconds, float degrees) { return own<TurnBy>(seconds, 0, 0, degrees); }
Act* turnBy(float seconds, float dx, float dy, float dz) { return own<TurnBy>(seconds, dx, dy, dz); }
Act* fadeTo(float seconds, int opacity) { return own<Fade>(seconds, opacity); }
Act* tintTo(float seconds, RGBA colour) { return own<Tint>(seconds, colour); }
Act* progress(float seconds, float from, float to) { return own<Percent>(seconds, from, to); }

Act* delay(float seconds) { return own<Delay>(seconds); }
Act* call(std::function<void()> function) {
	return callNode([function = std::move(function)](Node*) {
		if (function) function();
	});
}
Act* callNode(std::function<void(Node*)> function) { return own<Call>(std::move(function)); }
Act* show() {
	return callNode([](Node* node) { node->visible = true; });
}
Act* hide() {
	return callNode([](Node* node) { node->visible = false; });
}
Act* removeSelf() {
	return callNode([](Node* node) { node->removeFromParent(); });
}

Act* seq(std::initializer_list<Act*> parts) { return own<Sequence>(present(parts)); }
Act* all(std::initializer_list<Act*> parts) { return own<Together>(present(parts)); }
Act* times(int n, Act* part) { return part ? own<Repeat>(part, std::max(n, 0)) : nullptr; }
Act* forever(Act* part) { return part ? own<Repeat>(part, Repeat::always) : nullptr; }

Act* ease(Ease kind, Act* part, float rate) {
	auto* timed = dynamic_cast<TimedAct*>(part);
	return timed ? own<Eased>(timed, kind, rate) : part;
}

}  // namespace act
}  // namespace eng
