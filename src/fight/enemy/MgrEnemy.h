// All enemies of a fight: makes them, moves them, lets them fire, finds them for others and ends them. A pointer to one is
// good for the current frame; later its id finds it again.
#pragma once

#include <map>
#include <memory>
#include <vector>

#include "fight/enemy/DataEnemy.h"
#include "fight/enemy/EnemyCacheInfoManager.h"

class DataEnemyBoss;

// A missile that is to come: first a warning appears, then the missile falls in its column.
struct EnemyRandomInfo {
	int id = 0;           // of its row
	Vec2 position;        // of the warning
	float delay = 0;      // seconds until the warning
	bool moving = false;  // the warning follows the plane
};

class MgrEnemy {
public:
	bool init();

	// ---- the rows; null when missing
	const InfoEnemy* findInfoEnemy(int id) const;
	const InfoEnemyAction* queryEnemyActionById(int id) const;
	const InfoEnemyAction* queryEnemyBossActionById(int id) const;

	// ---- coming and going
	DataEnemy* createEnemy(int id);  // where its row says; null when it can't be made
	DataEnemy* createEnemy(int id, Vec2 position, bool nextForm = false);
	void pushInfoEnemyRandom(const EnemyRandomInfo&);
	void releaseEnemy(DataEnemy*);  // out of play at once, without a death
	void resetEnemy();              // the fight is over

	// ---- a boss's end: it explodes, and then its next form comes, or the plane fires again
	void setNextBossInfo(int id, bool dropsBox, Vec2 position);
	void explodeBoss(DataEnemyBoss&, Vec2 centre);
	void createNextBoss();

	// ---- the steps of a fight's frame
	void onUpdateBegin(float dt);  // movement
	void onUpdateEnd(float dt);    // fire
	void calcImpactZone();

	// ---- who is there. A boss that explodes can't be found, but the field isn't empty before it has.
	std::vector<DataEnemy*> getLiveEnemies() const;  // oldest first; hurting one may release others of the list
	DataEnemy* findDataEnemy(int id) const;
	DataEnemy* findCurrentBoss() const;  // also while it explodes
	bool isBossEmpty() const { return !findCurrentBoss(); }
	bool isAllEnemyDead() const;                        // but for fires and clouds, which nobody can shoot
	bool isAllEnemyDeadExceptRandAndMeteo() const;      // and but for missiles that fall straight and meteorites
	DataEnemy* doImpact(const Polygon& outline) const;  // the oldest one that it touches

	// ---- targets, by the middle of their boxes; null when there is none. Fires and clouds never are.
	DataEnemy* calcNearestEnemy(Vec2 point, int excludedId = 0, int minHp = 0) const;  // no missile
	DataEnemy* calcNearestEnemyByTrack(Vec2 point) const;                              // that a homing shot sees
	DataEnemy* calcFarestestEnemy(Vec2 point) const;                                   // no missile
	// The next one above or below that covers the beam from point.x - halfWidth to point.x + halfWidth; with a half width
	// below 0 it is enough to reach into it.
	DataEnemy* calcNearestEnemyInVerticalDirection(Vec2 point, bool upward, float halfWidth) const;

	// ---- many at once
	void damageByBom(int damage);                     // all in sight
	void clearAllEnemy(bool hurt, TypeEnemy spared);  // all in sight; `hurt`: they die, with score and drops
	void SkillclearEnemyByType(TypeEnemy);            // anywhere
	void disperseClouds();                            // nothing else ends them

	Node* createBloodBar();  // hidden until the first hit; null without its layout
	Ptr<Layout> _bloodBarTemplate;

	EnemyCacheInfoManager raidBosses;

private:
	using Enemies = std::map<int, std::unique_ptr<DataEnemy>>;  // by id, and so oldest first

	template <class Rank>
	DataEnemy* best(const Rank&) const;
	template <class Counts>
	bool isEmptyBut(const Counts&) const;
	void announceMissiles(float dt);

	std::map<int, InfoEnemy> _rows;
	std::map<int, InfoEnemyAction> _actions, _bossActions;

	// All that a fight changes.
	struct Fight {
		Enemies live, exploding;
		std::vector<EnemyRandomInfo> announced;
		struct {
			int id = 0;
			bool dropsBox = false;
			Vec2 position;
		} nextBoss;
	} _fight;
};
