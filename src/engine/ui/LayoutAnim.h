// A named animation of one loaded layout: moves, fades and shows its widgets over some frames.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace eng {

class Layout;

class LayoutAnim : public Object {
public:
	// From the first frame on. The end call runs at the end of every one-shot pass, through the frame loop; without a
	// new one the last one given stays.
	void play();
	void play(std::function<void()> atEnd);
	void stop();  // no end call
	void loop(bool);
	bool playing() const;
	const std::string& name() const { return _name; }
	float seconds() const;

private:
	friend class Layout;
	friend class LayoutReader;
	struct Track;
	std::string _name;
	std::vector<std::shared_ptr<const Track>> _tracks;
	int _frames = 0;
	bool _loops = false, _playing = false;
	float _at = 0;
	std::function<void()> _atEnd;
	Layout* _root = nullptr;  // null when its tree has gone
};

}  // namespace eng
