// Nodes that want a call in every pass, in order of joining. They join and leave freely while it is walked: whoever
// joins then gets the first call in the next pass. Allocates nothing from frame to frame.
#pragma once

#include <vector>

#include "engine/core/Object.h"

namespace eng {

class Node;

class Roll {
public:
	// The node keeps its place, -1 while it isn't here.
	void join(Node* node, int& place) {
		if (place >= 0) return;
		place = static_cast<int>(_entries.size());
		_entries.push_back({node, &place});
	}
	void leave(int& place) {
		if (place < 0) return;
		_entries[place] = {};
		place = -1;
		_holes = true;
		if (_walks == 0 && _entries.back().node == nullptr) _entries.pop_back();
	}

	template <class Call>
	void each(Call&& call) {
		++_walks;
		const std::size_t count = _entries.size();
		for (std::size_t i = 0; i < count; ++i)
			if (const Ptr<Node> node = _entries[i].node) call(*node);
		if (--_walks == 0 && _holes) closeHoles();
	}

private:
	struct Entry {
		Node* node = nullptr;
		int* place = nullptr;
	};

	void closeHoles() {
		std::size_t kept = 0;
		for (const Entry& entry : _entries) {
			if (!entry.node) continue;
			*entry.place = static_cast<int>(kept);
			_entries[kept++] = entry;
		}
		_entries.resize(kept);
		_holes = false;
	}

	std::vector<Entry> _entries;
	int _walks = 0;
	bool _holes = false;
};

}  // namespace eng
