// The rows behind all shots. A group is a pattern of up to ten waves; a wave says how its shots fly and hit; a line says
// when and where one shot after the other leaves.
#pragma once

#include <array>
#include <vector>

#include "engine/Engine.h"

struct InfoLook;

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
	int id_bullet_type = 0;          // how it flies, 1 to 23; 0: not at all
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
	float angleRad = 0;  // the same in radians
	Vec2 offset;         // from who fires
};
