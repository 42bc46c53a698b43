// What has just opened or wants to be tried, one banner after the other. Who touches a banner gets a lesson: the guide's
// node with the same number.
#pragma once

#include <algorithm>
#include <vector>

class UnlockNotices {
public:
	static constexpr int first = 101, last = 119;
	static bool isOne(int code) { return code >= first && code <= last; }

	void add(int code);  // each once
	void remove(int code) { std::erase(_codes, code); }
	void clear() { _codes.clear(); }
	template <class F>
	int newest(F helps) const {  // 0: none of those that wait helps now
		const auto found = std::find_if(_codes.rbegin(), _codes.rend(), helps);
		return found == _codes.rend() ? 0 : *found;
	}
	static void show(int code);

private:
	std::vector<int> _codes;
};
