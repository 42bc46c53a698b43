#include "events/shop/offerShop.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrString.h"
#include "events/shop/LayerShop.h"

void openShop(ShopType page) {
	if (auto* shop = openScreen<LayerShop>()) shop->onShow(page);
}

void offerShop(const std::string& text, ShopType page, std::function<void()> cancel) {
	LayerTip::OpenConfirmDialog(
	    text, [page] { openShop(page); }, std::move(cancel));
}

void offerEnergy(int needed, Enum_NewStepHint hint) {
	constexpr int tooLittle = 27022, energy = 2022;
	const MgrString& texts = *g->_mgrString;
	offerShop(format(texts.findById(tooLittle), {texts.findById(energy), needed}), ShopEnergy,
	          [hint] { g->_mgrBuilds->CheckNewGuideStep(hint); });
}
