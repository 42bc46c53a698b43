// Gives the player the cheapest complete plane, without a server.
#pragma once

#include "app/Global.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

inline void equipPlane(EQUIP_USED_GROUP group = Group1) {
	for (const int type : {301001, 401001, 501001, 601001}) {
		Props part{};
		part.resType = ResEquip;
		part.typeId = type;
		part.id = type + group * 10;
		part.usedBy = group;
		part.level = 1;
		g->_mgrItem->createItem(part);
	}
	g->_dataPlayer->getFighterPlaneForceManager().Save();
}
