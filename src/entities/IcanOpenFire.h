// Fires patterns of shots on a timetable: the guns of planes and enemies.
#pragma once

#include <vector>

#include "entities/IhasOwner.h"
#include "entities/InfoBullet.h"

class IcanOpenFire {
public:
	virtual ~IcanOpenFire() = default;

	void doBulletGroup(int groupId);    // fires a pattern from now on, again and again
	void callBulletGroup(int groupId);  // fires each of its shots once
	void clearBullet();                 // ends the patterns and their lasers; what has been fired flies on

	// One step of the timetable. Shots appear on the parent, and none leaves before the battle has begun.
	void openFire(float dt, Node* parent, const Shooter&);
	void openFireBySkillCall(float dt, Node* parent, const Shooter&);  // for callBulletGroup()
	void openFireByAvatar(float dt, Node* parent, const Shooter&);     // also on screens, where there is no battle

	void clearSetDataOpenFire() { _schedule.clear(); }  // as clearBullet(), but lasers stay
	void clearSetId2DataBulletLaser();                  // the next laser comes although the last one still burns
	void earseLaserBullet(int bulletRowId);             // the same for one line

protected:
	virtual void onOpenFire(float /*dt*/) {}  // after each step

private:
	// One line of a pattern.
	struct DataOpenFire {
		const InfoBullet* bullet;
		const InfoBulletWave* wave;
		Vec2 offset;
		float timer;  // since the last shot; ready when it reaches the line's frequency
		float elapsed = 0;
		int laser = 0;  // the shot that burns as long as it lives
	};
	using Schedule = std::vector<DataOpenFire>;

	static void append(Schedule&, int groupId);
	static void fire(Schedule&, float dt, Node* parent, const Shooter&, bool once);

	Schedule _schedule, _once;
};
