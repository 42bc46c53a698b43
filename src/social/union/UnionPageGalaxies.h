// The galaxies that unions fight over, and what the player may do with each.
#pragma once

#include "net/messages/UnionRecords.h"
#include "social/union/ServedList.h"
#include "social/union/UnionPage.h"

class UnionPageGalaxies : public UnionPage {
public:
	explicit UnionPageGalaxies(LayerUnionMain&);

	void showGlaxy(const MSG_RESP_KINGDOMRANK&);
	void RespGLaxyOperator(const MSG_RESP_KINGDOM_OPER&) {}
	void RespGlaxyChangeTaget(const MSG_RESP_ALLY_CHANGETARGET&) {}
	void doGlaxyLimitTimeFun() {}  // one more was bought: attacks what couldn't be attacked before
	void forgetSelection() {}      // another main page was chosen: the next list is new
	void reload();

private:
	ServedList _list;
};
