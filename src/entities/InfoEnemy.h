// The rows behind all enemies, and the chains of rows that say how they move and what they fire.
#pragma once

#include <map>
#include <optional>
#include <string>

#include "engine/Engine.h"

// The kinds of enemies.
enum TypeEnemy : int {
	EnemyNone = 0,
	EnemyNormal = 1,
	EnemyBoss = 2,
	EnemyMissile = 3,  // falls where a warning has stood
	EnemyMeteorite = 4,
	EnemyTowerCannon = 5,  // aims at the plane
	EnemyAircraft = 6,
	EnemyFire = 7,   // can't be hurt, and nothing waits for its end
	EnemyCloud = 8,  // the same; can't be touched either
	EnemyFireStone = 9,
	EnemyMovingMissile = 10,  // its warning follows the plane
	EnemyTowerCannonOne = 11,
	EnemyFodder = 12,
	EnemyArmouredFodder = 13,
	EnemyStealth = 14,
	EnemyShield = 15,
};

// What "growth" there is comes for each level of another player's boss.
struct InfoEnemy {
	int id = 0;
	int name = 0;                         // a string
	TypeEnemy id_enemy_type = EnemyNone;  // none: it can't be made
	int id_animation = 0;                 // a picture for clouds
	int id_effect_explosion = 0;
	int id_sound_explosion = 0;
	int id_bonus_group = 0;  // what it drops
	int hp = 1, hp_growth = 0;
	int damage_impact = 1, damage_impact_growth = 0;  // of a collision with the plane
	int score = 1;
	Vec2 offset;  // where it starts
	int level = 1, level_growth = 0;
	int id_enemy_action = 0;  // the first row of its chain
	int enemy_quality = 0;    // by which the damage formulas know it
	int v_integer1 = 0;       // missiles: not 0, they come one after the other
	float v_float1 = 0;       // missiles: seconds between two
	float defense = 0, defense_growth = 0;
	float crit = 0, crit_growth = 0;
	float toughness = 0, toughness_growth = 0;
	int buff = 0;       // the status effect that a collision brings
	int mybuff = 0;     // the one that it gives itself
	std::string skill;  // ids, separated by "|"
};

// A row in an enemy's chain: it plays a movement, and may fire a pattern. Normal enemies, missiles and meteorites have a
// table of their own, whose movements carry them along; what only one of the tables tells is nothing in the other.
struct InfoEnemyAction {
	int id = 0, id_next = 0;
	std::string action;  // the movement
	int loop = -1;       // as the movement says; 0: it never loops
	int plays = 1;       // how often it plays, unless it loops; 0: the enemy stops for good
	float delay = 0;     // a pause after it
	int id_bullet_group = 0;
	float bullet_group_delay = 0;
	int action_stage = 0;  // of the first table: a last row of stage 4 goes back to the first of stage 2

	// ---- the table of all others
	std::optional<Vec2> moveTo;  // meanwhile it flies there
	float moveTime = 0;
	int id_boss = 0;  // the next form of a boss that dies during this row
};

std::map<int, InfoEnemy> readEnemies();
std::map<int, InfoEnemyAction> readEnemyActions();
std::map<int, InfoEnemyAction> readEnemyBossActions();
