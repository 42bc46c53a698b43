// The rows behind status effects, and what each kind of effect does to whom has it.
#pragma once

#include <map>

// Several kinds may do the same, so that one can be resisted or taken away while another stays.
enum BuffResultType : int {
	BuffInvincible = 1,  // nothing harmful can be added
	BuffImprison = 2,    // the plane can't be moved
	BuffChaos = 3,       // it moves the other way
	BuffStopFire = 4,
	BuffSpeed = 5,        // it moves slower or faster
	BuffBulletSpeed = 6,  // the shots of all enemies fly slower
	BuffCure = 7,         // whatever changes its hit points counts more
	BuffStopEnemyFire = 8,

	BuffBlood1 = 11,  // hit points, again and again
	BuffBlood2 = 12,
	BuffBlood3 = 13,
	BuffEndBlood1 = 14,  // hit points, when its time is over
	BuffEndBlood2 = 15,
	BuffEndBlood3 = 16,
	BuffBurst1 = 17,  // when its time is over, the fighter bursts and hurts the other side around it
	BuffBurst2 = 18,
	BuffLastBlow = 19,  // the same; an enemy that dies of it gives nothing

	BuffHp = 31,  // these raise a value, and so do the next five
	BuffHurt = 32,
	BuffDefence = 33,
	BuffCrit = 34,
	BuffToughness = 35,
	BuffHp2 = 36,
	BuffHurt2 = 37,
	BuffDefence2 = 38,
	BuffCrit2 = 39,
	BuffToughness2 = 40,

	BuffShieldTime = 51,  // these make last longer what the plane has already
	BuffElectronicTime = 52,
	BuffSuperTime = 53,

	BuffUnImprison = 63,  // these keep others away, and end those that are there
	BuffUnChaos = 64,
	BuffUnStopFire = 65,
	BuffUnSpeed = 66,
	BuffUnBlood = 67,
	BuffUnDefence = 68,
};

struct InfoBuffType {
	int id = 0;
	int efficiency = 0;  // the effect that is seen on the fighter; of BuffBulletSpeed a picture's animation
	int State_type = 0;  // a BuffResultType; others are never made
	int time_interval = 0, Time = 0;  // seconds: between two actions, and until it ends
	int num_type = 0;     // 1 num is an amount, 2 per mille of the hit that brought it, 3 of a value of the fighter
	int num = 0;          // below 0 it hurts or lowers
	int scope = 0;        // how far a burst reaches
	int Remove_type = 0;  // what takes it away: 1 for harmful ones
	int repeat = 0, Repeat_num = 0;  // 0: once on each fighter; 1: so many times; else without limit

	float amount(float own, float hit) const;  // what num comes to
};

std::map<int, InfoBuffType> readBuffTypes();
