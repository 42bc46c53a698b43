// The galaxies that unions fight over, and what the player may do with each. A row unfolds to tell more about its galaxy.
#pragma once

#include "app/widgets/ServedList.h"
#include "net/messages/UnionRecords.h"
#include "social/union/GalaxyMenu.h"
#include "social/union/UnionPage.h"

class UnionPageGalaxies : public UnionPage {
public:
	explicit UnionPageGalaxies(LayerUnionMain&);

	void showGlaxy(const MSG_RESP_KINGDOMRANK&);
	void RespGLaxyOperator(const MSG_RESP_KINGDOM_OPER&);
	void RespGlaxyChangeTaget(const MSG_RESP_ALLY_CHANGETARGET&);
	void doGlaxyLimitTimeFun();  // one more was bought: attacks what couldn't be attacked before
	void forgetSelection() {
		_unfolded = 0;
		_menu.hide();
	}
	void beginAnew(int kind = 0) { _list.beginAnew(kind); }
	void reload() override;

private:
	void initGlaxyItem(Layout& row, const KingdomRank&);
	void offer(Layout& row, const KingdomRank&);
	void countDown(Layout& row, int warSeconds);
	void attack(int galaxyId);
	void touched(const KingdomRank&);
	void initGlaxyDetail(Layout& row, const KingdomRank&);
	void fold(int galaxyId, bool unfold, bool marked);
	Layout* rowOf(int galaxyId) const;
	void playSuccess();

	ServedList _list;
	GalaxyMenu _menu;
	int _target = 0;    // that the union has marked
	int _unfolded = 0;  // whose row is open; 0: none
	int _attacked = 0;  // last
};
