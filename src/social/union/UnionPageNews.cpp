#include "social/union/UnionPageNews.h"

#include "app/Global.h"
#include "social/MgrUnion.h"

UnionPageNews::UnionPageNews(LayerUnionMain& screen)
    : UnionPage(screen, "Panel_1_UnionNews"),
      _list(_panel.ui<Pages>("PageView_Box"), [](int page) { g->_mgrUnion->ReqUnionNews(page); }) {}

void UnionPageNews::showUnionNews(const MSG_RESP_ALLY_NEWS& answer) {
	show();
	_list.open(0, answer.pages, answer.page);
}
