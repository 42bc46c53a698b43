/*
 * Reads the plane and its parts into one map per table, each by the row's id, and looks parts up
 * by item type. The three kinds of guns share their first eight columns, so these are named once
 * and taken by one function; each reader then goes on with the columns of its own. A reader's
 * result tells whether its map holds anything afterwards.
 */
#include "entities/InfoPlane.h"

#include <string>

#include "content/readTable.h"

namespace {

// The columns that all guns have, in the order in which takeGun() reads them.
const std::string GUN_COLUMNS =
    "`id`,`name`,`id_animation`,`id_bullet_normal`,`id_bullet_upgrade1`,`id_bullet_upgrade2`,`id_bullet_upgrade3`,"
    "`id_bullet_super`";

// Takes columns 0 to 7: the id, two numbers and five bullet ids. What a caller adds to GUN_COLUMNS
// therefore starts at column 8, and a change to the shared columns must move that number in all
// three callers.
void takeGun(int id, IdbEnumerator& row, InfoPlaneGun& gun) {
	gun.id = id;
	auto& bullets = gun.id_bullet;
	readColumns(row, 1, gun.name, gun.id_animation, bullets[0], bullets[1], bullets[2], bullets[3], bullets[4]);
}

}  // namespace

bool PlaneTables::readPlanes() {
	readTable(
	    "DbReaderPlane",
	    "SELECT `id`,`name`,`damage_impact`,`id_animation`,`id_effect_explosion`,`id_sound_open_fire`,"
	    "`id_sound_explosion`,`id_weapon1st`,`id_armor`,`id_weapon2nd`,`id_plane_wing1`,`id_plane_wing2` FROM `plane`",
	    [this](int id, IdbEnumerator& row) {
		    InfoPlane& plane = _planes[id];
		    plane.id = id;
		    // Eleven columns follow the id, and they are matched by place, not by name.
		    readColumns(row, 1, plane.name, plane.damage_impact, plane.id_animation, plane.id_effect_explosion,
		                plane.id_sound_open_fire, plane.id_sound_explosion, plane.id_weapon1st, plane.id_armor,
		                plane.id_weapon2nd, plane.id_plane_wing1, plane.id_plane_wing2);
	    });
	// An empty table is the only failure told here; a single odd row is not reported.
	return !_planes.empty();
}

bool PlaneTables::readArmors() {
	readTable("DbReaderPlaneArmor", "SELECT `id`,`name`,`id_animation` FROM `plane_armor`",
	          [this](int id, IdbEnumerator& row) {
		          InfoPlaneArmor& armor = _armors[id];
		          armor.id = id;
		          readColumns(row, 1, armor.name, armor.id_animation);
	          });
	return !_armors.empty();
}

bool PlaneTables::readWeapons1st() {
	readTable("DbReaderPlaneWeapon1st",
	          "SELECT " + GUN_COLUMNS + ",`normal_trajectory`,`atk_interval`,`damage_impact` FROM `plane_weapon1st`",
	          [this](int id, IdbEnumerator& row) {
		          InfoPlaneWeapon1st& weapon = _weapons1st[id];
		          // Fills the InfoPlaneGun part of the weapon, the id included; the line after it
		          // adds the rest.
		          takeGun(id, row, weapon);
		          readColumns(row, 8, weapon.normal_trajectory, weapon.atk_interval, weapon.damage_impact);
	          });
	return !_weapons1st.empty();
}

bool PlaneTables::readWeapons2nd() {
	readTable("DbReaderPlaneWeapon2nd",
	          "SELECT " + GUN_COLUMNS + ",`normal_trajectory`,`atk_interval` FROM `plane_weapon2nd`",
	          [this](int id, IdbEnumerator& row) {
		          InfoPlaneWeapon2nd& weapon = _weapons2nd[id];
		          takeGun(id, row, weapon);
		          readColumns(row, 8, weapon.normal_trajectory, weapon.atk_interval);
	          });
	return !_weapons2nd.empty();
}

bool PlaneTables::readWings() {
	readTable("DbReaderPlaneWing",
	          "SELECT " + GUN_COLUMNS + ",`x_offset`,`y_offset`,`normal_trajectory`,`atk_interval` FROM `plane_wing`",
	          [this](int id, IdbEnumerator& row) {
		          InfoPlaneWing& wing = _wings[id];
		          takeGun(id, row, wing);
		          // Unlike the other guns, wings have their offset first, so the trajectory is
		          // column 10 and the interval 11.
		          readColumns(row, 8, wing.offset.x, wing.offset.y, wing.normal_trajectory, wing.atk_interval);
	          });
	return !_wings.empty();
}

const InfoPlaneArmor* PlaneTables::findArmor(int typeId) const { return findRow(_armors, typeId); }
const InfoPlaneWeapon1st* PlaneTables::findWeapon1st(int typeId) const { return findRow(_weapons1st, typeId); }
const InfoPlaneWeapon2nd* PlaneTables::findWeapon2nd(int typeId) const { return findRow(_weapons2nd, typeId); }
// Side is 1 or 2: type 12 on the right is row 122, which side() and typeId() take apart again.
const InfoPlaneWing* PlaneTables::findWing(int typeId, int side) const { return findRow(_wings, typeId * 10 + side); }
