// What has just opened or wants to be tried, one banner after the other. Who touches a banner gets a lesson: the guide's
// node with the same number.
#pragma once

#include <string>
#include <vector>

class UnlockNotices {
public:
	static bool isOne(int code) { return code >= 101 && code <= 119; }

	void add(int code);  // each once
	void remove(int code) { std::erase(_codes, code); }
	void clear() { _codes.clear(); }
	int newest() const { return _codes.empty() ? 0 : _codes.back(); }  // 0: none waits
	static void show(int code);

private:
	std::vector<int> _codes;
};
