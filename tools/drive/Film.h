// Moments of the game side by side in one picture, to see how things move.
#pragma once

#include <string>
#include <vector>

#include "engine/stage/Atlas.h"

class Film {
public:
	void add(const std::string& pngFile);  // one more moment
	void save(const std::string& pngFile) const;

private:
	std::vector<eng::Surface> _moments;
};
