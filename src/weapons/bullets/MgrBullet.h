// All shots in flight, the rows behind them, and what they hit. So far it makes none.
#pragma once

#include "weapons/bullets/DataBullet.h"

class MgrBullet {
public:
	bool init() { return true; }

	const InfoBulletGroup* findInfoBulletGroupById(int /*id*/) const { return nullptr; }
	const InfoBulletWave* findInfoBulletWaveById(int /*id*/) const { return nullptr; }
	const InfoBullet* findInfoBulletById(int /*id*/) const { return nullptr; }

	// The new shot has its node, which the caller puts on a layer. Null when it can't be made.
	DataBullet* createBullet(const Shooter&, const InfoBullet&, const InfoBulletWave&, Vec2 /*start*/,
	                         bool /*firstOfWave*/, int /*nodeKind*/) {
		return nullptr;
	}
	DataBullet* createChildBullet(const Shooter&, const InfoBullet&, const InfoBulletWave&, Vec2 /*birthplace*/,
	                              int /*nodeKind*/) {
		return nullptr;
	}
	std::vector<DataBullet*> getLiveBullets(bool /*hostile*/) const { return {}; }  // oldest first
	DataBullet* findDataBullet(int /*id*/) const { return nullptr; }  // null once it is out of play
	void releaseBullet(DataBullet*, bool /*withEffect*/) {}

	// ---- the steps of a fight's frame
	void onUpdateBegin(float /*dt*/) {}  // contacts
	void onUpdateEnd(float /*dt*/) {}    // flight
	void calcImpactZone() {}

	// ---- clearing
	void clearAllBulletHostile() {}
	void clearBulletHostileByRange(float /*range*/, Vec2 /*point*/) {}
	void clearAllBulletFriendly() {}
	void doClearEnemyBullets(int /*ownerId*/) {}
	void resetBullet() {}                            // after a fight
	void setIsClearHostileBullet(bool) {}            // in the next frame
	void setClearHostileByRange(float /*range*/) {}  // in the next frame, around the plane

	void setBufferBulletSpeedValue(float /*scale*/) {}  // of the enemies' shots
	void setBulletSpeedBuffOn(bool) {}                  // a status effect sets their speed, and no crowd slows them
	void pauseAllBulletAnimation(bool) {}
	bool getIsCurDragon() const { return false; }  // the player fires dragon shots
	void setIsCurDragon(bool) {}

	int getEnemyBulletNumByDistanceToPlane(float /*distance*/) const { return 0; }
	DataBullet* calcNearestEnemyBulletInVerticalDirectionByLaser(Vec2, bool /*upward*/, float /*halfWidth*/) const {
		return nullptr;
	}
};
