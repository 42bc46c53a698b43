#include "pvp/offerEnergy.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/scenes/screens.h"
#include "content/MgrString.h"
#include "events/LayerShop.h"
#include "hub/MgrBuilds.h"

namespace {

void offer(const std::string& text, ShopType page, std::function<void()> cancel) {
	LayerTip::OpenConfirmDialog(
	    text,
	    [page] {
		    if (auto* shop = openScreen<LayerShop>()) shop->onShow(page);
	    },
	    std::move(cancel), !hubScreens.contains(TypeLayerShop));
}

}  // namespace

void offerEnergy(int needed) {
	constexpr int tooLittle = 27022, energy = 2022;
	const MgrString& texts = *g->_mgrString;
	offer(format(texts.findById(tooLittle), {texts.findById(energy), needed}), ShopEnergy,
	      [] { g->_mgrBuilds->CheckNewGuideStep(HintBossSkills); });
}

void offerGold() {
	constexpr int tooLittle = 8009;
	offer(g->_mgrString->findById(tooLittle), ShopGold, {});
}
