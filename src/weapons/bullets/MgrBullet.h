// All shots in flight, the rows behind them, and the clock of the enemies' ones. A pointer to a shot is good for the
// current frame; later its id finds it again.
#pragma once

#include <memory>
#include <vector>

#include "weapons/bullets/DataBullet.h"

class MgrBullet : public BulletTables {
public:
	~MgrBullet();
	bool init();

	// ---- coming and going
	// The new shot has its node, which the caller lets appear on a layer. Null when it can't be made.
	DataBullet* createBullet(const Shooter&, const InfoBullet&, const InfoBulletWave&, Vec2 start, bool firstOfWave);
	DataBullet* createChildBullet(const Shooter&, const InfoBullet&, const InfoBulletWave&, Vec2 birthplace);
	void releaseBullet(DataBullet*, bool withEffect);

	DataBullet* findDataBullet(int id) const;                     // null once it is out of play
	std::vector<DataBullet*> getLiveBullets(bool hostile) const;  // oldest first

	// ---- the steps of a fight's frame
	void onUpdateBegin(float dt);  // contacts
	void onUpdateEnd(float dt);    // flight
	void calcImpactZone();

	// ---- clearing
	void clearAllBulletHostile();  // but for electric fields, which burn on without hurting anybody
	void clearBulletHostileByRange(float range, Vec2 point);
	void clearAllBulletFriendly();
	void doClearEnemyBullets(int ownerId);
	void resetBullet();                                                      // after a fight
	void setIsClearHostileBullet(bool clear) { _fight.clearAll = clear; }    // in the next frame
	void setClearHostileByRange(float range) { _fight.clearRange = range; }  // in the next frame, around the plane

	void setBufferBulletSpeedValue(float scale) { _fight.speed = scale; }  // of the enemies' shots
	// A status effect sets their speed, and no crowd slows them.
	void setBulletSpeedBuffOn(bool on) { _fight.speedIsSet = on; }
	bool getIsCurDragon() const { return _fight.dragon; }  // the player fires dragon shots
	void setIsCurDragon(bool dragon) { _fight.dragon = dragon; }
	Vec2& aim() { return _fight.aim; }  // where the enemies' volleys fly to

	int getEnemyBulletNumByDistanceToPlane(float distance) const;
	// The nearest shot that a laser can't pass and that fills its column.
	DataBullet* calcNearestEnemyBulletInVerticalDirectionByLaser(Vec2, bool upward, float halfWidth) const;

private:
	using Bullets = std::vector<std::unique_ptr<DataBullet>>;  // oldest first
	DataBullet* add(const Shot&);
	void sweep();

	// All that a fight changes.
	struct Fight {
		Bullets friendly, hostile;
		Bullets fields;  // electric ones that a full clear has spared
		bool clearAll = false;
		float clearRange = 0;  // 0: none is asked for
		float speed = 1;
		bool speedIsSet = false;
		bool dragon = false;
		Vec2 aim;
	} _fight;
	Ptr<ActionRunner> _hostileActions;  // runs at that speed
};
