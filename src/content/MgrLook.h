// How planes and bullets look and sound: the animations, effects and sounds that go with a plane's type or a bullet's
// wave.
#pragma once

#include <map>

enum TypeLookTable : int { LookBullet = 1, LookOther = 2, LookPlane = 3 };

struct InfoLook {  // ids of animations, effects and sounds; 0 for none
	int id_animation = 0;
	int id_animation_fire = 0;
	int id_effect_hit = 0;
	int id_effect_explosion = 0;
	int id_sound_open_fire = 0;
	int id_sound_explosion = 0;
	int id_sound_hit = 0;
};

class MgrLook {
public:
	bool init();
	const InfoLook* findById(int tableId, TypeLookTable) const;  // null when missing

private:
	std::map<int, InfoLook> _looks[3];  // by table
};
