// What protects a plane: the shield of a bonus, which its armour shows, an electromagnetic one, and two that skills raise
// in front of it for a number of hits.
#pragma once

#include <array>

#include "entities/IhasId.h"
#include "entities/InfoPlane.h"
#include "fight/plane/PlaneZone.h"
#include "weapons/skills/MgrSkill.h"

class DataPlane;

class DataPlaneArmor : public PlaneZone, public IhasId {
public:
	explicit DataPlaneArmor(const InfoPlaneArmor& row) : row(row) {}
	Node* getNode() override;

	void doShield(bool on);    // shows it, or lets it end; an ended shield sweeps the screen
	float endSeconds() const;  // how long the end takes
	void hideAllArmature();

	const InfoPlaneArmor& row;

private:
	std::array<Ptr<Skeleton>, 2> _shields;  // the next one may begin while the last one ends
};

// Two boxes beside the plane's middle line.
class DataPlaneSpeicalShield : public PlaneZone, public IhasId {
public:
	explicit DataPlaneSpeicalShield(SkillResultType kind) : kind(kind) {}
	Node* getNode() override;

	bool doTrigger(int skillId);  // raises it; false for an unknown skill
	void doShield(int hits);      // it took so many
	bool isInShield() const;
	bool isImpact(const Polygon&) const;

	const SkillResultType kind;

private:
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
	bool isShieldOn() const { return _on; }

	// ---- the electromagnetic shield, against status effects
	void doBonusElectromagnetic(float seconds, int sound, Vec2 = {});
	void processBonusElectromagnetic(float seconds, int sound, Vec2 = {});
	void addElectromagneticTime(float seconds) { _electroTime += seconds; }
	void clearElectromagneticShield();
	bool isElectromagneticOn() const { return _electroOn; }

	// ---- the shields of skills; the first one that is up counts
	void doTriggerSpecialShield(int skillId);
	bool isSpecialShielding() const;
	void doSpecialShielding(int hits);
	bool isImpactSpeicalShield(const Polygon&) const;

	DataPlaneArmor armor;
	DataPlaneSpeicalShield special1{SkillResultSpecialShield}, special2{SkillResultSpecialShield2};

protected:
	void addShieldsTo(Node& plane);
	void calcShieldZones(Vec2 plane);
	void updateShields(float dt);

private:
	DataPlaneSpeicalShield* up();
	const DataPlaneSpeicalShield* up() const { return const_cast<PlaneShields*>(this)->up(); }

	DataPlane& _plane;
	bool _on = false, _endBegun = false;
	float _time = 0;
	bool _electroOn = false;
	float _electroTime = 0;
	Ptr<Skeleton> _electro;
};
