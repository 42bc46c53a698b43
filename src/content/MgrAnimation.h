// The skeletons of planes, enemies, bullets and effects by number, with the pictures that stand in for simple ones.
#pragma once

#include <map>
#include <string>

struct ArmatureDatas {
	std::string explain;  // the designer's note
	int id_animation_type = 0;
	std::string export_json;  // the skeleton's name, or that of a picture
	std::string lizi;         // particle file of the trail
	int type = 0;             // 1: a picture
};

class MgrAnimation {
public:
	bool init();
	// The name by which to create the skeleton; its files are made known to the engine first. Empty when missing.
	const std::string& findById(int id) const;
	const ArmatureDatas* findArmatureById(int id) const;  // null when missing

private:
	std::map<int, ArmatureDatas> _armatures;
};
