/*
 * Holds the rows of `animation` by id. A look-up by name also registers the skeleton with the
 * engine, so a caller can create it straight away.
 */
#include "content/MgrAnimation.h"

#include "app/utils/DLArmatureHelper.h"
#include "content/MgrString.h"
#include "content/readTable.h"

bool MgrAnimation::init() {
	_armatures.clear();
	return readTable("SELECT `id`,`explain`,`id_animation_type`,`export_json`,`lizi`,`type` FROM `animation`",
	                 [this](int id, IdbEnumerator& row) {
		                 const auto [place, isNew] = _armatures.try_emplace(id);
		                 // Of rows with the same id the first one stays; init() empties the map
		                 // beforehand so that a second load is not ignored here.
		                 if (!isNew) return;
		                 ArmatureDatas& armature = place->second;
		                 readColumns(row, 1, armature.explain, armature.id_animation_type, armature.export_json,
		                             armature.lizi, armature.type);
	                 });
}

const ArmatureDatas* MgrAnimation::findArmatureById(int id) const { return findRow(_armatures, id); }

const std::string& MgrAnimation::findById(int id) const {
	const ArmatureDatas* armature = findArmatureById(id);
	if (!armature) return STR_EMPTY;
	// Runs at each look-up, not just the first; type 1 is a picture and has no skeleton to
	// register.
	if (armature->type != 1) DLArmatureHelper::registerArmature(armature->export_json, 1);
	return armature->export_json;
}
