// A plane that another screen shows: its hull and wings, built from a fighter and a wingman. Now and then it swells up,
// and rests again.
#pragma once

#include "app/frame/LayerBase.h"
#include "app/utils/IntervalTimer.h"

struct Props;

class LayerFriendPlaneAvatar : public ScreenOf<LayerFriendPlaneAvatar, TypeLayerFriendPlaneAvatar> {
public:
	void setFriendPlane(int fighter, int wingman);  // their item types, before it enters

	void onEnter() override;
	void onExit() override;
	void update(float dt) override;

private:
	enum State { stands, swells, swollen, returns };

	void playAll(const char* movement, bool again);
	void stopAll();
	void onAnimationEvent(int kind, const std::string& movement);

	int _fighter = 0, _wingman = 0;
	Skeleton* _parts[3] = {};  // the hull and its wings; null: such a plane can't be built
	IntervalTimer _timer{3};
	State _state = stands;
};
