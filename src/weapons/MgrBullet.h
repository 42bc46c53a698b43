// All bullets in flight. So far it only has its place.
#pragma once

class MgrBullet {
public:
	bool init() { return true; }
	void pauseAllBulletAnimation(bool) {}
};
