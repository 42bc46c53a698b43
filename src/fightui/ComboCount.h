// "COMBO" and how many hits in a row, beside the middle of the window: it fades until the next one. From a thousand on
// only the word remains.
#pragma once

#include <array>

#include "engine/Engine.h"

class ComboCount : public Node {
public:
	bool init() override;
	void raise(int hits);  // below 1: it begins anew, and nothing shows
	int count() const { return _count; }

private:
	Image* _word = nullptr;
	std::array<Image*, 3> _digits{};  // from the left
	int _count = 0;
};
