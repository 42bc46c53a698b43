// What protects a plane: the shield of a bonus, which its armour shows, an electromagnetic one, and two that skills raise
// in front of it for a number of hits. All of them are seen around the plane, whatever place a bonus comes with.
#pragma once

#include <array>

#include "entities/InfoPlane.h"
#include "fight/plane/PlaneZone.h"
#include "weapons/skills/MgrSkill.h"

class DataPlane;

class DataPlaneArmor : public PlaneZone {
public:
	explicit DataPlaneArmor(const InfoPlaneArmor& row) : row(row) {}
	Node* getNode() override;

	void doShield(bool on);      // lets it come, or end; a shield that has ended sweeps the screen
	int getSheldEndFPS() const;  // how many frames the end takes
	void hideAllArmature();

	const InfoPlaneArmor& row;

private:
	std::array<Ptr<Skeleton>, 2> _shields;  // the next one may come while the last one ends
};

// Two boxes, one on each side of the plane.
class DataPlaneSpeicalShield : public PlaneZone {
public:
	explicit DataPlaneSpeicalShield(SkillResultType kind) : _kind(kind) {}
	Node* getNode() override;

	bool doTrigger(int skillId);  // raises it; false for an unknown skill
	void doShield(int hits);      // it took so many
	bool isInShield() const { return _halves[0] && _halves[0]->visible; }
	bool isImpact(const Polygon&) const;

private:
	void show(bool);

	const SkillResultType _kind;
	const InfoSkill* _skill = nullptr;
	std::array<Ptr<Skeleton>, 2> _halves;
	int _hits = 0;
	float _mirrorOffset = 0;  // from the left box to the right one
};

class PlaneShields {
public:
	PlaneShields(DataPlane& plane, const InfoPlaneArmor& armor) : armor(armor), _plane(plane) {}

	// ---- the shield of a bonus
	void doBonusShield(float seconds, int sound, Vec2 = {});       // also tells skills of it
	void processBonusShield(float seconds, int sound, Vec2 = {});  // only the shield
	void incShieldTime(float seconds);                             // while it is up
	void clearShield();                                            // at once
	bool isShieldOn() const { return _shieldTime > 0; }

	// ---- the electromagnetic shield, against status effects
	void doBonusElectromagnetic(float seconds, int sound, Vec2 = {});
	void processBonusElectromagnetic(float seconds, int sound, Vec2 = {});
	void addElectromagneticTime(float seconds);
	void clearElectromagneticShield();
	bool isElectromagneticOn() const { return _electroTime > 0; }

	// ---- the shields of skills; the first one that is up counts
	void doTriggerSpecialShield(int skillId);
	bool isSpecialShielding() const;
	void doSpecialShielding(int hits);
	bool isImpactSpeicalShield(const Polygon&) const;

	DataPlaneArmor armor;

protected:
	void addShieldsTo(Node& plane);
	void calcShieldZones(Vec2 plane);
	void updateShields(float dt);

private:
	DataPlane& _plane;
	std::array<DataPlaneSpeicalShield, 2> _special{DataPlaneSpeicalShield(SkillResultSpecialShield),
	                                               DataPlaneSpeicalShield(SkillResultSpecialShield2)};
	float _shieldTime = 0, _electroTime = 0;  // left; 0: it is down
	bool _shieldEnds = false;                 // that can be seen
	Ptr<Skeleton> _electro;
};
