// A named animation of one loaded layout: moves, fades and shows its widgets over some frames.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace eng {

class Layout;
class Node;

class LayoutAnim : public Object {
public:
	bool init() { return true; }

	// From the first frame on. The end call runs at the end of every one-shot pass, through the frame loop; without a
	// new one the last one given stays. Others that play go on to their ends, but leave to this one what it changes too.
	void play();
	void play(std::function<void()> atEnd);
	void stop();  // no end call
	void loop(bool on) { _loops = on; }
	bool loops() const { return _loops; }
	bool playing() const { return _playing; }
	const std::string& name() const { return _name; }
	float seconds() const;

private:
	friend class Layout;
	friend class LayoutReader;
	enum Does { move, scale, turn, fade, tint, show };
	struct Key {
		float frame = 0;
		float values[3] = {};
	};
	struct Track {
		Ptr<Node> widget;  // null: the root, which owns the animation and can't be owned back
		Does does;
		std::vector<Key> keys;  // by frame
		Key start;              // where the widget was when this pass began
		size_t next = 0;        // the first key that hasn't been reached; past the last one the widget is left alone
	};

	void advance(float dt);
	void begin();
	void leaveTo(const LayoutAnim& newer);
	void apply(Track&) const;
	static void read(const Node&, Does, float* values);
	static void write(Node&, Does, const float* values);

	std::string _name;
	std::vector<Track> _tracks;
	float _frames = 0, _at = 0;
	bool _loops = false, _playing = false;
	std::function<void()> _atEnd;
	Layout* _root = nullptr;  // null when its tree has gone
};

}  // namespace eng
