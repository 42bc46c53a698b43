#include "fightui/LayerBuyBombs.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "events/shop/MgrShop.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "login/MgrLogin.h"
#include "player/DataPlayer.h"

namespace {

constexpr int packages = 4;
constexpr int tooFewDiamonds = 18031;

// The text of a layout has a place for the number.
void fill(TextBox& text, int number) { text.set(format(text.text(), {number})); }

}  // namespace

void LayerBuyBombs::onEnter() {
	LayerBase::onEnter();
	_hold.take();
	_root = addLayout("UI_BuyBombs.json");
	_root->ui<TextBox>("Panel_Value>Label_DiamondValue").set(g->_dataPlayer->getDiamond());
	if (const DataPlane* plane = g->_mgrPlane->getDataPlane())
		fill(_root->ui<TextBox>("Label_BoxName"), plane->record.bombs);
	for (const InfoShop& row : g->_mgrShop->queryShopByType(ShopBombs)) _goods.push_back(row.id);
	for (int place = 0; place < packages; ++place) showPackage(place);
	choose(0);
	_root->ui<Button>("Button_Buy").onClick([this] { buy(); });
	_root->ui<Button>("Button_Resume").onClick([this] { doResume(); });
}

Layout& LayerBuyBombs::panel(int place) const {
	return _root->ui<Layout>("Panel_BuyBombs_" + std::to_string(place + 1));
}

void LayerBuyBombs::showPackage(int place) {
	Layout& package = panel(place);
	package.visible = place < static_cast<int>(_goods.size());
	if (!package.visible) return;
	const InfoShop& row = *g->_mgrShop->getInfoShopByID(_goods[place]);
	fill(package.ui<TextBox>("Label_Bombs"), row.num);
	package.ui<TextBox>("Label_DiamondValue").set(std::to_string(row.price));
	package.onClick([this, place] { choose(place); });
}

void LayerBuyBombs::choose(int chosen) {
	_chosen = chosen;
	for (int place = 0; place < packages; ++place) panel(place).ui<Image>("Image_CheckBox1").visible = place == chosen;
}

void LayerBuyBombs::buy() {
	const InfoShop* goods = closing() || _goods.empty() ? nullptr : g->_mgrShop->getInfoShopByID(_goods[_chosen]);
	if (!goods || goods->price < 1) return;
	const bool enough = g->_dataPlayer->getDiamondData() >= goods->price;
	if (enough && !g->_mgrLogin->mayBuy()) return;
	if (enough)
		g->_mgrBattle->purchases.buyBombs(*goods);
	else
		LayerTip::OpenDialog(tooFewDiamonds);
	doResume();
}

void LayerBuyBombs::doResume() {
	_hold.drop();
	closeScreen(id());
}
