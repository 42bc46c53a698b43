// One use of a skill. It sounds and shows its opening effect, then it acts, and when that is over it brings its status
// effects. What it does is its kind's business.
#pragma once

#include <functional>
#include <memory>
#include <optional>

#include "engine/Engine.h"
#include "entities/IhasImpactZone.h"
#include "weapons/skills/MgrDataSkillTrigger.h"

class DataEnemy;
class DataPlane;

class DataSkill {
public:
	enum SkillEffectsPhase { Created = 0, Start = 1, Complete = 2, End = 3 };

	static std::unique_ptr<DataSkill> create(const InfoSkill&, const SkillOwnerData&);  // null for an unknown kind
	DataSkill(const InfoSkill& row, const SkillOwnerData& owner) : row(row), owner(owner), id(_next++) {}
	DataSkill(const DataSkill&) = delete;
	virtual ~DataSkill() = default;

	void execute(SkillEffectsPhase);  // others only start it; the rest comes by itself
	void update(float dt);
	bool isDone() const { return _phase == End; }

	const InfoSkill& row;
	const SkillOwnerData owner;
	const int id;

	DataSkillTrigger* getDataSkillTrigger() const;  // the owner's for this skill; null when it has gone

protected:
	virtual void playEffectAndSound();
	void playEffectAndSoundCallBack();
	virtual bool act() { return true; }  // false: it isn't over yet, and completes later
	virtual void onUpdate(float) {}
	virtual void onComplete();  // brings the status effects
	virtual void onEnd() {}

	// Runs a part of the action. What it causes doesn't reach the skill's own trigger, or some would go on for ever.
	void quietly(const std::function<void()>& part) const;

	bool isPlayers() const { return owner.camp == CampPlayer; }
	DataPlane* plane() const;           // the one that flies, for a skill of the player's side
	DataEnemy* enemy() const;           // the owner, when it is an enemy and still there
	std::optional<Vec2> place() const;  // of the one or the other

private:
	void onShown();

	SkillEffectsPhase _phase = Created;
	bool _acts = false;  // it has begun to
	static inline int _next = 0;
};
