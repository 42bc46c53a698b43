/*
 * Changes widgets over time along tracks of keys, one property of one widget to a track. play()
 * reads where the widgets stand and shows the first frame; Layout::advance() then brings the time
 * forward to the last frame, where a looping animation begins again and another stops and makes
 * its end call. A track counts its way through the keys in next, and past the last key it writes
 * no more.
 */
#include "engine/ui/LayoutAnim.h"

#include <algorithm>

#include "engine/ui/Layout.h"

namespace eng {
namespace {

constexpr float framesPerSecond = 60;

}  // namespace

// ---- playing

void LayoutAnim::play(std::function<void()> atEnd) {
	// An empty function replaces the old one too, so Layout::play() without an end call drops the
	// one given before.
	_atEnd = std::move(atEnd);
	play();
}

void LayoutAnim::play() {
	if (!_root) return;
	for (const Ptr<LayoutAnim>& other : _root->_anims)
		if (other != this && other->_playing) other->leaveTo(*this);
	_playing = true;
	begin();
	_root->advanceOn(true);
}

void LayoutAnim::stop() { _playing = false; }

void LayoutAnim::leaveTo(const LayoutAnim& newer) {
	for (Track& track : _tracks) {
		const auto same = [&track](const Track& other) {
			return other.widget == track.widget && other.does == track.does;
		};
		// Put past its last key, the track is skipped by apply() until begin() sets it back to the
		// first.
		if (std::ranges::any_of(newer._tracks, same)) track.next = track.keys.size();
	}
}

float LayoutAnim::seconds() const { return _frames / framesPerSecond; }

// The first frame shows at once, so that nothing is seen in its place before it comes in.
void LayoutAnim::begin() {
	_at = 0;
	for (Track& track : _tracks) {
		read(track.widget ? *track.widget : *_root, track.does, track.start.values);
		track.next = 0;
		apply(track);
	}
}

void LayoutAnim::advance(float dt) {
	if (!_playing) return;
	// Held at the last frame, so that keys lying on it are reached exactly. Half a second adds 30
	// frames.
	_at = std::min(_at + dt * framesPerSecond, _frames);
	for (Track& track : _tracks) apply(track);
	if (_at < _frames) return;
	if (_loops) return begin();
	// Lowered before the end call, which may play this animation again and even give it a new
	// function; hence the copy.
	_playing = false;
	if (const auto atEnd = _atEnd) atEnd();
}

void LayoutAnim::apply(Track& track) const {
	if (track.next == track.keys.size()) return;
	Node& widget = track.widget ? *track.widget : *_root;
	const size_t passed = track.next;
	while (track.next < track.keys.size() && track.keys[track.next].frame <= _at) ++track.next;
	const Key& before = track.next == 0 ? track.start : track.keys[track.next - 1];
	if (track.next == track.keys.size()) return write(widget, track.does, before.values);
	if (track.does == show) {  // between its keys it belongs to the game
		if (track.next > passed) write(widget, show, before.values);
		return;
	}
	const Key& after = track.keys[track.next];
	// The key after lies beyond _at and the one before doesn't, so the divisor is above zero. From
	// 0 at frame 0 to 100 at frame 30, frame 15 gives 50.
	const float part = (_at - before.frame) / (after.frame - before.frame);
	float values[3];
	for (int i = 0; i < 3; ++i) values[i] = before.values[i] + (after.values[i] - before.values[i]) * part;
	write(widget, track.does, values);
}

void LayoutAnim::read(const Node& widget, Does does, float* values) {
	const auto take = [values](float a, float b = 0, float c = 0) { values[0] = a, values[1] = b, values[2] = c; };
	switch (does) {
		case move: return take(widget.pos.x, widget.pos.y);
		case scale: return take(widget.scaleX, widget.scaleY);
		case turn: return take(widget.rotation);
		case fade: return take(static_cast<float>(widget.opacity));
		case tint: return take(widget.tint.r, widget.tint.g, widget.tint.b);
		case show: return take(widget.visible);
	}
}

void LayoutAnim::write(Node& widget, Does does, const float* values) {
	switch (does) {
		case move: widget.pos = {values[0], values[1]}; return;
		case scale: widget.scaleX = values[0], widget.scaleY = values[1]; return;
		case turn: widget.rotation = values[0]; return;
		case fade: widget.opacity = toByte(values[0]); return;
		case tint: widget.tint = {toByte(values[0]), toByte(values[1]), toByte(values[2]), widget.tint.a}; return;
		case show: widget.visible = values[0] != 0; return;
	}
}

}  // namespace eng
