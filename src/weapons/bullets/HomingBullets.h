// The shots that steer: they fly in short legs and turn a little before each.
#pragma once

#include "weapons/bullets/DataBullet.h"

// A missile. It leaves its gun straight, then turns towards the nearest enemy, or the plane, always the same way round,
// until it looks at its target. From there it flies straight on, and so can be dodged. It also does when it has gone full
// circle: its target is too close to turn to.
class DataBulletTrack : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
	void onActionDone() override;

private:
	void choose();
	std::optional<Vec2> target() const;
	void steer(Vec2 target);
	void flyOn();

	int _target = 0;    // an enemy's id
	float _turn = 0;    // clockwise 1, or -1
	float _turned = 0;  // in degrees
	bool _aims = true;  // else it flies straight on
};

// Turns towards the plane until it has come to the plane's height.
class DataBulletEnemyTrack : public DataBullet {
public:
	using DataBullet::DataBullet;
	bool doAction() override;
	void onActionDone() override;

private:
	void steer();
	bool _aims = true;
};
