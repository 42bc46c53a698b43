// An enemy in a fight: its row, its hit points, its skills and its end. How it moves and fires is its kind's business.
#pragma once

#include <ctime>
#include <map>
#include <memory>

#include "app/utils/IntervalTimer.h"
#include "entities/IcanOpenFire.h"
#include "entities/IhasHP.h"
#include "entities/IhasId.h"
#include "entities/IhasImpactZone.h"
#include "entities/InfoEnemy.h"
#include "weapons/skills/MgrDataSkillTrigger.h"
#include "weapons/status/BufferHandle.h"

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
	Vec2 getActionBonePos() const;  // where it is seen: its movement carries it away from its node
	Shooter shooter() const { return {CampEnemy, id, row.id, row.level, &row}; }
	bool isRandomMissle() const { return row.id_enemy_type == EnemyMissile || row.id_enemy_type == EnemyMovingMissile; }

	virtual bool init();
	virtual void doAction();  // begins to move
	virtual void onUpdate(float dt);

	void onHurt(int damage) override;
	virtual void setBloodPercent();  // shows on its bar what is left of its hit points

	void addBullet(int groupId);    // fires this pattern in place of the one before
	void callEnemyGroup(int type);  // calls in reinforcements
	void addDataSkillTirgger(int skillId) { triggers.addTrigger(skillId); }

	// Seconds of the wall clock: a collision with the plane counts again after more than two.
	void setImpactByPlaneTime(std::time_t now) { _impactTime = now; }
	bool canImpact(std::time_t now) const { return now - _impactTime > 2; }

protected:
	void onDead() override;
	MgrDataSkillTrigger& hpTriggers() override { return triggers; }
	void tellHit(int damage, int attackerId) override;

private:
	std::time_t _impactTime = 0;
};
