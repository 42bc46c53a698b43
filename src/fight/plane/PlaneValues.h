// What skills have done to a plane, for those who reckon its hits. Ids are 0 for none.
#pragma once

#include "weapons/skills/MgrDataSkillTrigger.h"

class PlaneValues {
public:
	// ---- skills whose status effects its hits bring: all shots, those of one kind of gun, and a touch
	int getIsAllBulletBuff() const { return _allBulletBuff; }
	void setIsAllBulletBuff(int skill) { _allBulletBuff = skill; }
	int getIsMainBulletBuff() const { return _mainBulletBuff; }
	void setIsMainBulletBuff(int skill) { _mainBulletBuff = skill; }
	int getIs2ndBulletBuff() const { return _2ndBulletBuff; }
	void setIs2ndBulletBuff(int skill) { _2ndBulletBuff = skill; }
	int getIsWingBulletBuff() const { return _wingBulletBuff; }
	void setIsWingBulletBuff(int skill) { _wingBulletBuff = skill; }
	int getIsImpactBuff() const { return _impactBuff; }
	void setIsImpactBuff(int skill) { _impactBuff = skill; }

	int getIsScoreAdd() const { return _scoreAdd; }  // the skill that makes kills worth more
	void setIsScoreAdd(int skill) { _scoreAdd = skill; }
	int getIdSkillNukeShield() const { return _nukeShield; }  // the item skill that makes shots stronger near others
	void setIdSkillNukeShield(int itemSkill) { _nukeShield = itemSkill; }
	int getWingSpecialBulletGroup() const { return _wingSpecialGroup; }  // replaces what an item skill lets wings fire
	void setWingSpecialBulletGroup(int group) { _wingSpecialGroup = group; }

	// ---- a sprint that a skill started, and what it has left
	int getCurSprintType() const { return _sprintType; }
	void setCurSprintType(int type) { _sprintType = type; }
	float getCurSprintNum() const { return _sprintNum; }
	void setCurSprintNum(float damage) { _sprintNum = damage; }
	bool isInSprintBySkill() const { return _sprintType == SkillResultSprint; }

	bool getIsInSkillRelive() const { return _inSkillRelive; }  // a skill is about to bring it back to life
	void setIsInSkillRelive(bool relives) { _inSkillRelive = relives; }

	// ---- factors of its damage: by its bullet level, and by a skill for a while
	float getPropsPrecent() const { return _propsPrecent; }
	void setPropsPrecent(float factor) { _propsPrecent = factor; }
	float getSkillPrecent() const { return _skillPrecent; }
	void setSkillPrecent(float factor) { _skillPrecent = factor; }

private:
	int _allBulletBuff = 0, _mainBulletBuff = 0, _2ndBulletBuff = 0, _wingBulletBuff = 0, _impactBuff = 0;
	int _scoreAdd = 0, _nukeShield = 0, _wingSpecialGroup = 0;
	int _sprintType = 0;
	float _sprintNum = 0;
	bool _inSkillRelive = false;
	float _propsPrecent = 1, _skillPrecent = 1;
};
