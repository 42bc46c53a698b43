// Actions: what a node does over time. An Act only describes; Node::run starts a copy of it, so one object may run
// many times and on many nodes.
#pragma once

#include <functional>
#include <initializer_list>
#include <utility>

#include "engine/core/Geometry.h"
#include "engine/core/Object.h"

namespace eng {

class Node;

class Act : public Object {
public:
	virtual Act* clone() const = 0;                 // a fresh one, not started, to be released by the caller
	virtual Act* reverse() const;                   // null where there is none; goes at the end of the frame
	virtual void start(Node* target);               // in its first pass; overrides call the base first
	virtual float step(float dt) = 0;               // below 0: still running; else the time left over at its end
	virtual bool instant() const { return false; }  // waits for the next pass, and ends there

	virtual void stopped() { _stopped = true; }  // somebody stopped it: nothing further of it may run

	Node* target() const { return _target; }
	bool isDone() const { return _done; }

protected:
	bool isStopped() const { return _stopped; }

	bool _done = false;

private:
	Node* _target = nullptr;
	bool _stopped = false;
};

// Base of every action that lasts; the game's own ones derive from it.
class TimedAct : public Act {
public:
	explicit TimedAct(float seconds) : _duration(seconds) {}

	void start(Node* target) override;
	float step(float dt) override;
	virtual void update(float t) = 0;  // 0..1; the last call gets exactly 1, with isDone() true
	bool instant() const override { return _duration <= 0; }

	float duration() const { return _duration; }
	float elapsed() const { return _elapsed; }

private:
	friend class Eased;
	float _duration, _elapsed = 0;
};

namespace act {

// An action of the game's own: node->run(act::own<Blink>(3.0f, 3)).
template <class T, class... Args>
T* own(Args&&... args) {
	T* action = new T(std::forward<Args>(args)...);
	action->releaseLater();
	return action;
}

Act* moveTo(float seconds, Vec2 point);
Act* moveBy(float seconds, Vec2 delta);  // several moves on one node add up
Act* jumpTo(float seconds, Vec2 point, float height, int jumps);
Act* scaleTo(float seconds, float scale);
Act* scaleTo(float seconds, float x, float y);
Act* rotateTo(float seconds, float degrees);  // the shorter way
Act* rotateBy(float seconds, float degrees);
Act* turnBy(float seconds, float dx, float dy, float dz);  // about the three axes
Act* fadeTo(float seconds, int opacity);
Act* tintTo(float seconds, RGBA colour);
Act* progress(float seconds, float from, float to);  // of a Progress node

Act* delay(float seconds);
Act* call(std::function<void()>);
Act* callNode(std::function<void(Node*)>);
Act* show();
Act* hide();
Act* removeSelf();

Act* seq(std::initializer_list<Act*>);
Act* all(std::initializer_list<Act*>);  // side by side; ends with the longest
Act* times(int n, Act*);
Act* forever(Act*);

enum class Ease { in, out, bounceIn, bounceOut, backOut, backInOut };
Act* ease(Ease, Act*, float rate = 1);  // the rate counts for in and out

}  // namespace act

}  // namespace eng
