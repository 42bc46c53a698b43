// An enemy in a fight: its row, its hit points, its skills and its end. How it moves and fires is its kind's business.
#pragma once

#include <ctime>
#include <map>
#include <memory>

#include "entities/IcanOpenFire.h"
#include "entities/IhasHP.h"
#include "entities/IhasId.h"
#include "entities/IhasImpactZone.h"
#include "entities/InfoEnemy.h"
#include "weapons/skills/MgrDataSkillTrigger.h"
#include "weapons/status/BufferHandle.h"

class DataPlane;
struct InfoEnemyGroup;

class DataEnemy : public IhasImpactZone, public IcanOpenFire, public IhasHP, public IhasId, public BufferHandle {
public:
	static std::unique_ptr<DataEnemy> create(const InfoEnemy&);  // null when the row or its chain is no good
	explicit DataEnemy(const InfoEnemy&);

	const InfoEnemy& row;
	MgrDataSkillTrigger triggers;  // its skills
	bool released = false;         // out of play; deleted at the end of the frame

	Node* getNode() override;
	void calcImpactZone() override;
	Vec2 getActionBonePos() const;  // where it is seen: its movement may carry it away from its node
	Shooter shooter() const { return {CampEnemy, id, row.id, row.level, &row}; }
	bool isRandomMissle() const { return is(EnemyMissile) || is(EnemyMovingMissile); }
	bool isHazard() const { return is(EnemyFire) || is(EnemyCloud); }  // can't be hurt
	bool isMarkedNear() const;                                         // dragon shots can reach it
	bool is(TypeEnemy type) const { return row.id_enemy_type == type; }

	// ---- its life, as the manager leads it
	virtual bool init();      // false: it can't be used
	virtual void doAction();  // begins to move
	void onUpdate(float dt);
	virtual void openFire(float dt, Node* shots, const DataPlane*);
	void leave();  // out of play: what others have of it ends now

	void onHurt(int damage) override;
	void setHurtValue(float value);  // of a status effect; below 0 it heals
	virtual void setBloodPercent();  // shows what is left of its hit points

	void addBullet(int groupId);    // fires this pattern in place of the one before
	void callEnemyGroup(int type);  // calls in reinforcements
	void addDataSkillTirgger(int skillId) { triggers.addTrigger(skillId); }

	// Seconds of the wall clock: a collision with the plane counts again after more than two.
	void setImpactByPlaneTime(std::time_t now) { _impactTime = now; }
	bool canImpact(std::time_t now) const { return now - _impactTime > 2; }

protected:
	virtual void dress() {}  // its figure stands: its bar, its box and whatever else belongs to it
	virtual void act(float /*dt*/) {}
	virtual void explode(Vec2 centre);

	void onDead() override;
	MgrDataSkillTrigger& hpTriggers() override { return triggers; }
	void tellHit(int damage, int attackerId) override;

	Skeleton* figure() const { return _nodeKind == SkeletonNode ? static_cast<Skeleton*>(_node.get()) : nullptr; }
	void addBloodBar(Vec2 place, float turn = 0);  // follows the figure
	void setBox(Size);                             // where it is hit, around its middle
	void initBuffer();                             // the status effect that it gives itself

private:
	int worth() const;     // in points
	Vec2 carried() const;  // how far its movement has brought it
	void blink(float dt);  // after a hit
	void markNear(const DataPlane*);
	void callEnemies(float dt);

	Ptr<Node> _bar;
	Vec2 _barPlace;
	float _blinks = 0;  // seconds until it may blink again
	std::map<int, const InfoEnemyGroup*> _called;
	float _sinceCall = 0;
	std::time_t _impactTime = 0;
};
