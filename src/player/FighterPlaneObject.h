// One of the player's plane groups: four equipments that make a plane, the god stationed with them, and what they are
// worth in a fight.
#pragma once

#include <map>

#include "engine/Engine.h"
#include "net/messages/PlayerRecords.h"
#include "player/FightProperty.h"
#include "player/Item.h"
#include "player/Item_Hero.h"

// Payload of "Hero_Garrison": a plane group got a god where it had none.
struct NOTIFICATION_HERO_GARRISON_STRUCT : Object {
	NOTIFICATION_HERO_GARRISON_STRUCT(const Item_Hero& hero, EQUIP_USED_GROUP group) : hero(hero), group(group) {}
	const Item_Hero& hero;
	EQUIP_USED_GROUP group;
};

class FighterPlaneObject {
public:
	explicit FighterPlaneObject(EQUIP_USED_GROUP group) : _group(group) {}

	void refresh(const FighterPlaneForce&);  // takes the god and the force value from the server
	void refresh();                          // takes the equipment from the item store

	EQUIP_USED_GROUP getGroupId() const { return _group; }
	bool IsIntegral() const;              // complete, and so can fly
	Item* getComponent(EquipType) const;  // null for an empty slot
	int getComponentId(EquipType) const;  // its item type, 0 for an empty slot
	// Until the next refresh the fight values stay. Null, and no change, without an item or slot.
	Item* setComponent(EquipType, Item*);

	const Item_Hero& god() const { return _god; }
	const FightProperty& fightProperty() const { return _property; }
	int fullHp() const { return FightProperty::value(_property.total, EffectHp); }  // of its plane in a fight
	int forceValue() const { return IsIntegral() ? _forceValue : 0; }

	// Shot down in this fight.
	bool getisDead() const { return _dead; }
	void setisDead(bool dead) { _dead = dead; }

private:
	EQUIP_USED_GROUP _group;
	std::map<EquipType, int> _parts;  // item ids
	Item_Hero _god;
	FightProperty _property;
	int _forceValue = 0;
	bool _dead = false;
};
