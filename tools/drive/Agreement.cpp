#include "Agreement.h"

#include <algorithm>

#include "Player.h"
#include "app/Global.h"
#include "heroes/MgrGod.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrPVPBoss.h"

std::string differences(const Player& atServer) {
	std::string all;
	const auto compare = [&all](const std::string& what, long long here, long long there) {
		if (here != there) all += " " + what + " " + std::to_string(here) + "/" + std::to_string(there);
	};
	const DataResources& has = g->_dataPlayer->getDataResource();
	compare("diamonds", has.diamond, atServer.diamond);
	compare("gold", has.gold, atServer.gold);
	compare("energy", has.energy, atServer.energy);
	compare("honour", has.honor, atServer.honor);
	compare("action points", g->_dataPlayer->getAction(), atServer.action);

	for (const Props& item : atServer.items) {
		if (!Item::itemFactory(item)) continue;  // chips, which aren't in the backpack
		const Item* own = g->_mgrItem->queryItemByID(static_cast<int>(item.id));
		const std::string name = "item " + std::to_string(item.typeId);
		compare(name, own ? own->getAttr(AttrTypeId) : 0, item.typeId);
		if (own && item.resType == ResEquip) compare(name + " level", own->getAttr(AttrLevel), item.level);
		if (own && item.resType != ResEquip) compare(name + " count", own->getAttr(AttrCount), item.count);
	}
	for (const int group : {0, 1, 2, 3})
		for (const Item* own : g->_mgrItem->queryItemByUsed(group)) {
			const auto isThere = [own](const Props& item) { return static_cast<int>(item.id) == own->id(); };
			if (std::ranges::none_of(atServer.items, isThere))
				all += " item " + std::to_string(own->id()) + " is only here";
		}
	compare("gods", std::ssize(g->_mgrGod->getHeros()), std::ssize(atServer.gods));
	for (const auto& [type, god] : atServer.gods) {
		const Item_Hero* own = g->_mgrGod->getHero(static_cast<int>(god.id));
		compare("god " + std::to_string(god.id) + " level", own ? own->level : 0, god.level);
	}
	for (const auto& [type, boss] : atServer.bosses) {
		const DataPVPBoss* own = g->_mgrPVPBoss->getBossById(boss.id);
		compare("boss " + std::to_string(boss.id) + " level", own ? int{own->boss.level} : 0, boss.level);
	}
	return all;
}
