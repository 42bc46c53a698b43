// The loading screen: a bar of 25 segments from the login to the hub. Its first frame runs the second phase of start-up.
#pragma once

#include "app/frame/LayerBase.h"

void showLoading(int percent);  // on the loading screen, if it is open

class LayerLoadRes : public ScreenOf<LayerLoadRes, TypeLayerLoadRes> {
public:
	void doLoadRes();  // loads the sounds, then goes on with the login
	void updateProgress(int percent);

	void onEnter() override;
	void onExit() override;
	void update(float dt) override;

private:
	void fill();
	void buildSegments();
	void lightNext();  // the next segment
	void full();
	void stopSound();

	Layout* _root = nullptr;
	std::vector<Layout*> _segments;
	int _requested = 0, _lit = 0;  // segments: they light up one after the other
	Skeleton* _head = nullptr;     // waits at the bar's end
	Ptr<Skeleton> _glow;           // moves from segment to segment
	unsigned _sound = 0;
	bool _started = false;  // the second phase of start-up is over
};
