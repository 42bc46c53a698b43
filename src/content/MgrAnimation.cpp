#include "content/MgrAnimation.h"

#include "app/Global.h"
#include "content/MgrString.h"
#include "content/readTable.h"

bool MgrAnimation::init() {
	_armatures.clear();
	return readTable("SELECT `id`,`explain`,`id_animation_type`,`export_json`,`lizi`,`type` FROM `animation`",
	                 [this](int id, IdbEnumerator& row) {
		                 const auto [place, isNew] = _armatures.try_emplace(id);
		                 if (!isNew) return;
		                 ArmatureDatas& armature = place->second;
		                 readColumns(row, 1, armature.explain, armature.id_animation_type, armature.export_json,
		                             armature.lizi, armature.type);
	                 });
}

const ArmatureDatas* MgrAnimation::findArmatureById(int id) const {
	const auto found = _armatures.find(id);
	return found == _armatures.end() ? nullptr : &found->second;
}

const std::string& MgrAnimation::findById(int id) const {
	const ArmatureDatas* armature = findArmatureById(id);
	if (!armature) return STR_EMPTY;
	const std::string& name = armature->export_json;
	if (armature->type != 1 && !skeletons::knows(name)) {
		const std::string file = DIR_ANIMATION + name;
		skeletons::load(file + "0.png", file + "0.plist", file + ".ExportJson");
	}
	return name;
}
