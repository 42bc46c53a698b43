#include "social/union/UnionPageGalaxies.h"

#include "app/Global.h"
#include "social/MgrUnion.h"
#include "social/union/LayerUnionMain.h"

UnionPageGalaxies::UnionPageGalaxies(LayerUnionMain& screen)
    : UnionPage(screen, "Panel_1_UnionWar"), _list(_panel.ui<Pages>("PageView_ListBox"), [this](int) { reload(); }) {}

void UnionPageGalaxies::reload() { g->_mgrUnion->ReqGlaxyList(_list.kind(), _list.page()); }

void UnionPageGalaxies::showGlaxy(const MSG_RESP_KINGDOMRANK& answer) {
	_screen.setMainUnionButtonStatue(UnionWar);
	show();
	_screen.initBottomButton();
	_list.open(answer.kind, answer.pages, answer.page);
}
