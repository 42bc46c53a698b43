// Tests of the player's state on the sample content.
#pragma once

#include "../ContentTest.h"
#include "app/BuildSettings.h"
#include "content/MgrConst.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

class PlayerTest : public ContentTest {
protected:
	PlayerTest() {
		files::open(CONTENT_PACK, folder.path);
		g->_dbMgr = createDbMgrSqlite(FILE_DB, folder.path.c_str(), CONTENT_PASSWORD);
		g->_mgrConst->init();
		items.init();
	}

	static Props props(std::uint32_t id, int typeId, ResType resType = ResEquip, int usedBy = 0, int level = 1) {
		Props props{};
		props.id = id;
		props.typeId = typeId;
		props.resType = resType;
		props.usedBy = usedBy;
		props.level = level;
		return props;
	}
	// The cheapest complete plane, with the ids from `first` on.
	void equip(EQUIP_USED_GROUP group, int first) {
		for (const int type : {301001, 401001, 501001, 601001}) items.createItem(props(first++, type, ResEquip, group));
		groups.Save();
	}

	MgrItem& items = *g->_mgrItem;
	DataPlayer& player = *g->_dataPlayer;
	FighterPlaneForceManager& groups = player.getFighterPlaneForceManager();
};
