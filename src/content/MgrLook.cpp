/*
 * Sorts the rows of `look` into one map for each kind of owner, keyed by the owner's id and not by
 * the row's own.
 */
#include "content/MgrLook.h"

#include "content/readTable.h"

bool MgrLook::init() {
	return readTable(
	    "SELECT `id`,`table_id`,`id_look_type`,`id_animation`,`id_animation_fire`,`id_effect_hit`,"
	    "`id_effect_explosion`,`id_sound_open_fire`,`id_sound_explosion`,`id_sound_hit` FROM `look`",
	    [this](int, IdbEnumerator& row) {
		    int tableId = 0, table = 0;
		    readColumns(row, 1, tableId, table);
		    // Keeps the index below within the array: tables 1 to 3 go to 0 to 2, and a row with
		    // any other number is dropped.
		    if (table < LookBullet || table > LookPlane) return;
		    InfoLook& look = _looks[table - 1][tableId];
		    readColumns(row, 3, look.id_animation, look.id_animation_fire, look.id_effect_hit, look.id_effect_explosion,
		                look.id_sound_open_fire, look.id_sound_explosion, look.id_sound_hit);
	    });
}

const InfoLook* MgrLook::findById(int tableId, TypeLookTable table) const {
	return findRow(_looks[table - 1], tableId);
}
