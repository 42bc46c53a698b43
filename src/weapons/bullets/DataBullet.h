// A shot in flight. So far none is made.
#pragma once

#include "entities/IcanHit.h"
#include "entities/IhasId.h"
#include "entities/IhasOwner.h"
#include "entities/InfoBullet.h"

class DataBullet : public IhasImpactZone, public IcanHit, public IhasOwner, public IhasId {
public:
	DataBullet(const Shooter& shooter, const InfoBullet& row, const InfoBulletWave& wave)
	    : IhasImpactZone(shooter.camp == CampFriend ? CampPlayer : shooter.camp),
	      IhasOwner(shooter),
	      row(row),
	      wave(wave) {}

	const InfoBullet& row;  // shared by all shots of a line; the wave holds the kind and its look
	const InfoBulletWave& wave;
	float baseDamage = 0;   // worked out at the first hit
	bool released = false;  // out of play; deleted after all walks

	Vec2 getImpactPos(const IhasImpactZone* target) const { return target->world.middle(); }
	bool isFriendPlaneBullet() const { return owner.camp == CampFriend; }
};
