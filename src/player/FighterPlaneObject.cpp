#include "player/FighterPlaneObject.h"

#include "app/Global.h"
#include "net/MsgReader.h"
#include "player/MgrItem.h"

void FighterPlaneObject::refresh(const FighterPlaneForce& record) {
	const bool hadGod = _god.id >= 1;
	constexpr int mostForce = 1'000'000'000, mostPercent = 10'000;
	_forceValue = bounded(record.forceValue, mostForce);
	_god = Item_Hero::FromGodObj(record.god);
	_god.factor = bounded(record.godPercent, mostPercent) / 100.f;
	if (!hadGod && _god.id >= 1) {
		NOTIFICATION_HERO_GARRISON_STRUCT payload(_god, _group);
		notice::post("Hero_Garrison", &payload);
	}
	refresh();
}

void FighterPlaneObject::refresh() {
	_parts.clear();
	_property = {};
	for (Item* item : g->_mgrItem->queryItemByUsed(_group)) {
		if (setComponent(item->slot(), item)) {
			_property.Add(item->getFightProperty(&_god));
		} else {
			log("Error Item for SuiteNo %d, ID: %d", _group, item->id());
		}
	}
}

bool FighterPlaneObject::IsIntegral() const {
	return _parts.contains(EquipFighter) && _parts.contains(EquipTurret) && _parts.contains(EquipArmor) &&
	       _parts.contains(EquipWingman);
}

Item* FighterPlaneObject::getComponent(EquipType slot) const {
	const auto part = _parts.find(slot);
	return part == _parts.end() ? nullptr : g->_mgrItem->queryItemByID(part->second);
}

int FighterPlaneObject::getComponentId(EquipType slot) const {
	const Item* item = getComponent(slot);
	return item ? item->getAttr(AttrTypeId) : 0;
}

Item* FighterPlaneObject::setComponent(EquipType slot, Item* item) {
	if (!item || !slot) return nullptr;
	_parts[slot] = item->id();
	return item;
}
