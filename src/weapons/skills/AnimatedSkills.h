// Skills that are carried by skeletons of their own: beams, lightning, a circle of fire.
#pragma once

#include <set>

#include "app/utils/IntervalTimer.h"
#include "entities/IhasHP.h"
#include "weapons/skills/DataSkill.h"

// Done when nothing of it is left to see.
class AnimatedSkill : public DataSkill {
public:
	using DataSkill::DataSkill;
	~AnimatedSkill() override;
	void onUpdate(float) override;

protected:
	using Then = std::function<void()>;
	// Shows a skeleton's first movement once. `struck` runs at its event, `over` at its end.
	Skeleton* show(Node* parent, const char* skeleton, Vec2 place, Then struck, Then over = {});
	// The same for one that is so long and reaches from here to there.
	Skeleton* showBeam(Node* parent, const char* skeleton, float length, Vec2 from, Vec2 to, Then struck,
	                   Then over = {});

private:
	std::vector<Ptr<Skeleton>> _shown;
};

// Jumps from enemy to enemy until its damage is used up.
class DataSkillRepeatLightning : public AnimatedSkill {
public:
	using AnimatedSkill::AnimatedSkill;
	bool act() override;

private:
	void jump(Vec2 from);
	void strike(int enemy, Vec2 place);

	int _damagePool = row.num;
	int _lastTarget = 0;
};

// A beam that an enemy, or a room-mate of the endless mode, sends at the plane.
class SkillBeamAtPlane : public AnimatedSkill {
public:
	using AnimatedSkill::AnimatedSkill;
	std::optional<Vec2> posOrigin;  // from there, unless from its owner

protected:
	void sendBeam(const char* skeleton, float length, Then over);
};

// Hurts the plane, or only curses it with status effects.
class DataSkillBlameAndCurse : public SkillBeamAtPlane {
public:
	using SkillBeamAtPlane::SkillBeamAtPlane;
	bool act() override;
	void onComplete() override;
};

// Takes from the plane what it has collected.
class DataSkillClearReset : public SkillBeamAtPlane {
public:
	using SkillBeamAtPlane::SkillBeamAtPlane;
	bool act() override;
};

// A circle of fire that a shot leaves where it has hit. It hurts who comes in, and at its end who is still there.
class DataSkillDotAreaCircle : public DataSkill {
public:
	using DataSkill::DataSkill;
	Vec2 aniPos;
	float damageNum = 0;

	void playEffectAndSound() override;
	bool act() override;
	void onUpdate(float dt) override;
	void onEnd() override;

private:
	void burn(IhasImpactZone&, IhasHP&, int fighter, bool again);

	IntervalTimer _burnsFor{static_cast<float>(row.num)};
	Ptr<Skeleton> _circle;
	std::set<int> _burnt;  // fighters
};
