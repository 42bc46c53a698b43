// The rows behind all shots. A group is a pattern of up to ten waves; a wave says how its shots fly and hit; a line says
// when and where one shot after the other leaves.
#pragma once

#include <array>
#include <map>
#include <vector>

#include "engine/Engine.h"

struct InfoLook;

// How the shots of a wave fly.
enum TypeBullet : int {
	NoBullet = 0,
	StraightBullet = 1,
	TrackBullet = 2,
	MissileBullet = 3,
	PenetrateBullet = 4,
	TargetBullet = 5,
	BoomerangBullet = 6,
	LaserBullet = 7,
	EaseOutBullet = 8,
	EaseInBullet = 9,
	DelayBullet = 10,
	JumpBullet = 11,
	DelayTargetBullet = 12,
	SwingBullet = 13,
	EnemyLaserBullet = 14,
	ShrapnelBullet = 15,
	SpiralBullet = 16,
	AccumulateLaserBullet = 17,
	PenetrateLaserBullet = 18,
	ElectronicBullet = 19,
	TowerLaserBullet = 20,
	EnemyTrackBullet = 21,
	SpurtingBullet = 22,
	SuckbloodBullet = 23,
};

struct InfoWaveInGroup {
	int id_wave = 0;  // 0: an empty slot
	Vec2 offset;
	float delay = 0;
};

struct InfoBulletGroup {
	int id = 0;
	std::array<InfoWaveInGroup, 10> waves;
};

struct InfoBulletWave {
	int id = 0;
	TypeBullet id_bullet_type = NoBullet;
	const InfoLook* look = nullptr;  // without one no shot is made
	float atk_init = 1, atk_growth = 1;
	std::array<int, 7> v_integer{};  // what each kind of flight needs, from 1 on
	std::array<float, 7> v_float{};
	int create_type = 0;         // 0 a skeleton, 1 a sprite
	int buff = 0;                // the status effect that a hit brings
	std::vector<int> bulletIds;  // its lines, by id
};

struct InfoBullet {
	int id = 0;
	int id_wave = 0;
	float frequency = 1;  // seconds from shot to shot
	float delay = 0;      // before the first one
	int speed = 100;      // points a second
	float angle_open_fire = 0;
	Vec2 offset;  // from who fires
};

class BulletTables {
public:
	// Null when missing.
	const InfoBulletGroup* findInfoBulletGroupById(int id) const;
	const InfoBulletWave* findInfoBulletWaveById(int id) const;
	const InfoBullet* findInfoBulletById(int id) const;

protected:
	void readBullets();

private:
	void readGroups();
	void readWaves();
	void readLines();

	std::map<int, InfoBulletGroup> _groups;
	std::map<int, InfoBulletWave> _waves;
	std::map<int, InfoBullet> _lines;
};
