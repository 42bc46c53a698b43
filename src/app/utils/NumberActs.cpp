/*
 * Acts that work out their state from `t`, the share of their time that has passed, and not from
 * the previous frame. The counting ones share between(), and leave a target alone that can't take
 * their text.
 */
#include "app/utils/NumberActs.h"

namespace {

template <class T>
T* released(T* act) {
	act->releaseLater();
	return act;
}

// The number on its way from one to the other, without its fraction.
template <class Number>
Number between(Number from, Number to, float t) {
	if (t >= 1) return to;
	// Going through double lets unsigned numbers count down without wrapping: 10 to 0 at 0.25 is
	// 7.5, shown as 7.
	return static_cast<Number>(from + (static_cast<double>(to) - from) * t);
}

}  // namespace

ActionTextNumTo* ActionTextNumTo::create(float seconds, unsigned from, unsigned to, unsigned total) {
	return released(new ActionTextNumTo(seconds == 0 ? 0.001f : seconds, from, to, total));
}

void ActionTextNumTo::update(float t) {
	auto* text = dynamic_cast<TextBox*>(target());
	if (!text) return;
	const std::string number = std::to_string(between(_from, _to, t));
	text->set(_total ? number + "/" + std::to_string(_total) : number);
}

void ActionNumberUtils::setTextAction(TextBox* text, int from, int to, int total, float seconds) {
	if (text) text->run(ActionTextNumTo::create(seconds, from, to, total));
}

LabelChange* LabelChange::create(float seconds, int from, int to) {
	return released(new LabelChange(seconds, from, to));
}

void LabelChange::show(int number) const {
	if (auto* label = dynamic_cast<HasText*>(target())) label->set(std::to_string(number));
}

void LabelChange::start(Node* target) {
	TimedAct::start(target);
	// Set again at each start, since the act may have counted before.
	_shown = _from;
	show(_from);
}

void LabelChange::update(float t) {
	const int number = between(_from, _to, t);
	// The text is set only when the whole number changes, not at each update.
	if (number == _shown) return;
	_shown = number;
	show(number == 0 ? 1 : number);
}

CParabolaMove* CParabolaMove::create(Vec2 start, float vx, float vy, float g, float seconds) {
	return released(new CParabolaMove(start, vx, vy, g, seconds));
}

void CParabolaMove::update(float t) {
	const double seconds = static_cast<double>(duration()) * t;
	// With vy 100 and g -200, half a second gives a height of 50 - 25 = 25 above the start.
	target()->pos = _start + Vec2{static_cast<float>(_vx * seconds),
	                              static_cast<float>(_vy * seconds + _g * seconds * seconds / 2)};
}
