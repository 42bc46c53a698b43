// A cloud of small pictures from a particle file: exhaust, dust, sparks.
#pragma once

#include <string_view>
#include <vector>

#include "engine/stage/Art.h"
#include "engine/stage/Node.h"

namespace eng {

class Particles : public Node {
public:
	static Particles* file(std::string_view plist);  // null when there is none

	Vec2 gravity;
	bool removeWhenDone = false;

	Particles();
	~Particles() override;
	bool init(std::string_view plist);
	void onEnter() override;
	void update(float dt) override;
	void draw(Painter&) override;

private:
	struct Grain;
	struct Recipe;
	void addGrain();
	float vary(const float (&range)[2]);  // a middle, and how far from it at most

	std::shared_ptr<const Recipe> _recipe;
	Art _art;
	std::vector<Grain> _grains;
	float _age = 0, _due = 0;  // seconds since it began; parts of a grain still to come
	Vec2 _last;                // where it stood in the window
	std::uint32_t _chance = 1;
};

}  // namespace eng
