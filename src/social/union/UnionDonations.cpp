#include "social/union/UnionDonations.h"

#include <cstdlib>
#include <string>
#include <vector>

#include "app/Global.h"
#include "content/MgrConst.h"
#include "events/shop/offerShop.h"
#include "hub/city/MgrBuilds.h"
#include "player/DataPlayer.h"
#include "social/MgrUnion.h"
#include "social/union/LayerUnionMain.h"

UnionDonations::UnionDonations(LayerUnionMain& screen) : UnionPage(screen, "Panel_2_Donate") {
	int option = 0;
	for (const char* button : {"Button_1000", "Button_3000", "Button_5000", "Button_10000"})
		_panel.ui<Button>(button).onClick([this, option = ++option] { donate(option); });
	_panel.ui<Button>("Button_Close").onClick([this] {
		_panel.visible = false;
		_screen.showBackdrop(false);
	});
}

void UnionDonations::showDonate() {
	_screen.setMyUnoinBtnShowHide(0);
	_screen.showBackdrop(true);
	_panel.visible = true;
}

void UnionDonations::donate(int option) {
	constexpr int costs = 1231, energy = 5;
	_option = option;
	std::vector<std::string> list;
	MgrUnion::getFormatTechInfo("|", g->_mgrConst->text(costs), list);
	if (option > static_cast<int>(list.size())) return;
	const int cost = std::atoi(list[option - 1].c_str());
	if (g->_dataPlayer->getDataResource().energy < cost) return offerEnergy(cost, HintDonation);
	g->_mgrUnion->ReqUnionDonate(energy, option, 0);
}

void UnionDonations::doNateLimitTimeFun() {
	if (_option > 0) donate(_option);
}

void UnionDonations::DonateRespInfo(const MSG_RESP_ALLY_DONATE&) {
	g->_mgrUnion->ReqUnionDetailInfo(g->_dataPlayer->getunionId());
}
