// The rows behind all skills: what makes a skill go off, what it does, and which enemies one calls in.
#pragma once

#include <array>
#include <map>
#include <string>
#include <vector>

// What happens in a fight. The numbers are those of the content's skills.
enum SkillConditionsType : int {
	SkillConditionFightStart = 0,
	SkillConditionFightStart2 = 1,
	SkillConditionHurt = 2,
	SkillConditionHpLow = 3,
	SkillConditionKilledAtOnce = 4,  // by a hit that came at half the hit points or more
	SkillConditionKill = 5,
	SkillConditionTime = 6,
	SkillConditionDamageDone = 7,
	SkillConditionKill2 = 8,
	SkillConditionBossKilled = 9,
	SkillConditionNormalKilled = 10,
	SkillConditionEnemyNear = 11,
	SkillConditionEnemyFar = 12,
	SkillConditionRelived = 13,
	SkillConditionCritical = 14,
	SkillConditionFullHp = 15,
	SkillConditionGodsStart = 21,
	SkillConditionPlaneInFight = 22,
	SkillConditionPlaneLeaves = 23,
	SkillConditionPlaneDead = 24,
	SkillConditionBulletUp = 101,
	SkillConditionSuper = 102,
	SkillConditionShield = 103,
	SkillConditionElectromagnetic = 104,
	SkillConditionKingLight = 105,
	SkillConditionExact = 106,
};

// What a skill does.
enum SkillResultType : int {
	SkillResultNone = 0,
	SkillResultBulletWave = 1,
	SkillResultEnemyGroup = 2,
	SkillResultRelive = 3,

	// ---- hurts all enemies of one kind
	SkillResultKillTowers = 11,
	SkillResultKillNormal = 12,
	SkillResultKillMeteorites = 13,
	SkillResultKillAircraft = 14,
	SkillResultKillClouds = 15,
	SkillResultKillFires = 16,
	SkillResultHurtBoss = 17,
	SkillResultKillFireStones = 18,

	// ---- gives the plane what a bonus gives, or takes status effects and shots away
	SkillResultBulletUp = 21,
	SkillResultShield = 22,
	SkillResultElectromagnetic = 23,
	SkillResultKingLight = 24,
	SkillResultSuper = 25,
	SkillResultRescue = 26,
	SkillResultSpecialShield = 27,
	SkillResultSpecialShield2 = 29,
	SkillResultClearHarmful = 31,
	SkillResultClearBoth = 32,
	SkillResultClearGood = 33,
	SkillResultClearShots = 34,
	SkillResultHeal = 301,

	SkillResultEnergyMax = 41,
	SkillResultEnergy = 42,
	SkillResultEnergyPerSecond = 43,

	// ---- for the planes that wait, too
	SkillResultPlanesBuff = 51,
	SkillResultPlanesCure = 52,
	SkillResultPlanesHeal = 53,
	SkillResultPlaneRelive = 61,
	SkillResultPlanesRelive = 62,

	// ---- a beam at the plane
	SkillResultClearReset = 54,
	SkillResultBlame = 55,
	SkillResultCurse = 56,

	SkillResultNuke = 101,
	SkillResultNukeInTurn = 102,
	SkillResultSprint = 201,
	SkillResultLightning = 205,
	SkillResultChangePlane = 206,

	// ---- for the rest of the fight
	SkillResultScoreAdd = 401,
	SkillResultMainBulletBuff = 501,
	SkillResultWingBulletBuff = 502,
	SkillResult2ndBulletBuff = 503,
	SkillResultAllBulletBuff = 504,
	SkillResultImpactBuff = 505,
	SkillResultMainBullets = 601,
	SkillResult2ndBullets = 602,
	SkillResultWingBullets = 603,
	SkillResultWingSpecialBullets = 604,

	SkillResultFireCircle = 605,
};

struct InfoSkill {
	int id = 0;
	int name = 0, describe = 0;  // strings
	int star = 0, icon = 0, Power = 0;

	// ---- when
	int automatic = 0;        // 0: by itself; else the player decides
	int Conditions_type = 0;  // a SkillConditionsType
	int Conditions = 0;       // its threshold
	int probability = 0;      // out of 1001
	int Skills_num_max = 0;   // so many may wait for the player
	int Skills_cd = 0;        // seconds; below 1 there is none
	int cost_energy = 0;

	// ---- what
	int State_type = 0;  // a SkillResultType; others are never made
	int target = 0;      // 0 enemies, 1 the owner, and others by kind
	int Num_type = 0;    // 1 num is an amount, 2 and 3 per mille
	int num = 0;
	std::string num1;  // bullet groups: "5001|5002"
	int bullet_group_id = 0;
	int Enemy_group_id = 0;
	std::array<int, 4> Buff_id{};  // the status effects that it brings, 0 for none
	int Skill2 = 0;                // the skill that follows

	// ---- how it is seen and heard
	int Skills_animation = 0;                          // an effect, after which it acts; of a fire circle an animation
	int Skills_animation2 = 0, Skills_animation3 = 0;  // effects that come then
	int Skills_sound = 0;
	int Card_effects = 0;  // the god of its large show
	int name_effects = 0;  // above 0: it has a small one
};

// Enemies that a skill calls in: one of the stage's spawn codes, after a delay.
struct InfoEnemyGroup {
	int id = 0;
	int type = 0;  // by which skills call it
	std::vector<int> codes;
	float delay = 0;
};

std::map<int, InfoSkill> readSkills();
std::map<int, InfoEnemyGroup> readEnemyGroups();
