// What the content says about planes. The row of a plane's part has the id of its item type; a wing item has two rows,
// type x 10 + 1 for the left wing and + 2 for the right one.
#pragma once

#include <array>
#include <map>

#include "engine/Engine.h"

struct InfoPlane {
	int id = 0;
	int name = 0;           // string id
	int damage_impact = 0;  // what an enemy gets that it touches
	int id_animation = 0, id_effect_explosion = 0, id_sound_open_fire = 0, id_sound_explosion = 0;
	int id_weapon1st = 0, id_armor = 0, id_weapon2nd = 0, id_plane_wing1 = 0, id_plane_wing2 = 0;
};

struct InfoPlaneArmor {
	int id = 0;
	int name = 0;
	int id_animation = 0;
};

struct InfoPlaneGun {
	int id = 0;
	int name = 0;
	int id_animation = 0;
	std::array<int, 5> id_bullet{};  // what it fires at each bullet level: normal, three upgrades, super
	int normal_trajectory = 0;       // these two count for its damage
	float atk_interval = 0;
};

struct InfoPlaneWeapon1st : InfoPlaneGun {
	int damage_impact = 0;  // what an enemy gets that such a plane touches
};

struct InfoPlaneWeapon2nd : InfoPlaneGun {};

struct InfoPlaneWing : InfoPlaneGun {
	Vec2 offset;  // from the hull
	int side() const { return id % 10; }
	int typeId() const { return id / 10; }
};

class PlaneTables {
public:
	// Null when missing.
	const InfoPlaneArmor* findArmor(int typeId) const;
	const InfoPlaneWeapon1st* findWeapon1st(int typeId) const;
	const InfoPlaneWeapon2nd* findWeapon2nd(int typeId) const;
	const InfoPlaneWing* findWing(int typeId, int side) const;

protected:
	// Each fills one table. False when the content has no rows for it.
	bool readPlanes();
	bool readArmors();
	bool readWeapons1st();
	bool readWeapons2nd();
	bool readWings();

private:
	std::map<int, InfoPlane> _planes;
	std::map<int, InfoPlaneArmor> _armors;
	std::map<int, InfoPlaneWeapon1st> _weapons1st;
	std::map<int, InfoPlaneWeapon2nd> _weapons2nd;
	std::map<int, InfoPlaneWing> _wings;
};
