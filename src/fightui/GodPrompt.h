// The pilot who speaks up in a fight, which waits until the player touches the screen: she offers the plane that helps in
// this stage, or says that another plane would do better.
#pragma once

#include "app/scenes/SceneFight.h"

class GodPrompt : public Node {
public:
	static GodPrompt* create(bool offerSwitch) { return make<GodPrompt>(offerSwitch); }
	bool init(bool offerSwitch);

private:
	void touched(bool offerSwitch);
	Hold _hold;
};
