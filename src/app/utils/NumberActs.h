// Actions of the game's own: numbers that count up or down on the screen, and the fall of dropped bonuses.
#pragma once

#include <string>

#include "engine/Engine.h"

// Counts on a text, shown as "7", or as "7/20" with a total.
class ActionTextNumTo : public TimedAct {
public:
	static ActionTextNumTo* create(float seconds, unsigned from, unsigned to, unsigned total = 0);
	Act* clone() const override { return new ActionTextNumTo(*this); }
	void update(float t) override;

private:
	ActionTextNumTo(float seconds, unsigned from, unsigned to, unsigned total)
	    : TimedAct(seconds), _from(from), _to(to), _total(total) {}
	unsigned _from, _to, _total;
};

namespace ActionNumberUtils {
void setTextAction(TextBox*, int from, int to, int total, float seconds);
}

// Counts on anything that has a text. A countdown ends at 1: its 0 is never shown.
class LabelChange : public TimedAct {
public:
	static LabelChange* create(float seconds, int from, int to);
	Act* clone() const override { return new LabelChange(*this); }
	void start(Node* target) override;
	void update(float t) override;

private:
	LabelChange(float seconds, int from, int to) : TimedAct(seconds), _from(from), _to(to), _shown(from) {}
	void show(int number) const;
	int _from, _to, _shown;
};

// Flies off at a speed and falls.
class CParabolaMove : public TimedAct {
public:
	static CParabolaMove* create(Vec2 start, float vx, float vy, float g, float seconds);  // all by the second
	Act* clone() const override { return new CParabolaMove(*this); }
	void update(float t) override;

private:
	CParabolaMove(Vec2 start, float vx, float vy, float g, float seconds)
	    : TimedAct(seconds), _start(start), _vx(vx), _vy(vy), _g(g) {}
	Vec2 _start;
	float _vx, _vy, _g;
};
