// The skills of a plane's equipment. Each waits for one kind of event in the fight and then does something for the plane
// that flies.
#pragma once

#include <map>

#include "app/utils/IntervalTimer.h"
#include "player/ItemTables.h"

class DataPlane;
class Item;

class DataPlaneSkill {
public:
	DataPlaneSkill(EquipType slot, const InfoItemSkill& row) : slot(slot), row(row), _timer(row.trigger) {}

	void onTime(float dt);
	void onHur(int damage);
	void onOffsetBullet(int damage);  // a wing has stopped a shot
	void processSkillType();

	const EquipType slot;  // of its item
	const InfoItemSkill& row;

private:
	bool checkProbability() const;
	void wait(int more);  // until enough has come together
	int worth(float value) const;
	void apply(DataPlane&);
	void heal(DataPlane&);
	void giveEnergy(DataPlane&);

	int _accumulated = 0;
	IntervalTimer _timer;
	bool _running = false;  // what it brings about may not start it again
};

class DataPlaneSkillGroup {
public:
	bool AddSkill(const Item&);  // false for an item without a skill, and for the same item again

	// ---- what happens to the plane
	void processTime(float dt);
	void processHur(int damage, EquipType);
	void processOffsetBullet(int damage, EquipType);
	void processEatShield();
	void processEnterSuper();

	int nukeShield() const;            // the skill that makes shots stronger between others, 0 for none
	bool isTriggerSalamander() const;  // the wings fly by themselves

private:
	template <class Call>
	void each(Call&&);
	void startAll(int condition);

	std::map<int, DataPlaneSkill> _skills;  // by item id
};
