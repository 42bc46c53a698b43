#include "fightui/GuideArrow.h"

void pointAt(Node& node, Vec2 place, bool on) {
	constexpr char arrow[] = "U02_GameGuide";
	if (!on) return node.removeName(arrow);
	if (node.child(arrow)) return;
	Skeleton* skeleton = Skeleton::create(arrow);
	if (!skeleton) return;
	skeleton->name = arrow;
	skeleton->pos = place;
	skeleton->setScale(0.5f);  // it hides neither its button nor what flies there
	skeleton->onMovement([](Skeleton* self, int kind, const std::string& movement) {
		if (kind == Skeleton::complete && movement == "Ready") self->playIndex(1);
	});
	node.add(skeleton, 1000);
	skeleton->playIndex(0);
}
