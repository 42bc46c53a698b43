#include "app/frame/MgrLayer.h"

#include <algorithm>
#include <iterator>

#include "app/frame/LayerBase.h"
#include "app/utils/logAt.h"
#include "pvp/MgrPVPBossView.h"

namespace {

// The hub's main screens and the overlays that live as long as the hub.
bool staysOpen(TypeLayer id) {
	constexpr TypeLayer staying[] = {TypeLayerPlaneAvatar, TypeLayerFriendPlaneAvatar, TypeLayerGuiMain,
	                                 TypeLayerGuiMainNew,  TypeLayerTollgate,          TypeLayerLoadRes,
	                                 TypeLayerBusy,        TypeLayerClickEffect};
	return std::find(std::begin(staying), std::end(staying), id) != std::end(staying);
}

}  // namespace

int MgrLayer::init() {
	logAt("Enter", "init", 17);
	logAt("Leave", "init", 20);
	return 1;
}

void MgrLayer::setLayer(TypeLayer id, Layer* layer) { _layers[id] = layer; }

Layer* MgrLayer::registered(TypeLayer id) const {
	const auto found = _layers.find(id);
	return found == _layers.end() ? nullptr : found->second;
}

Layer* MgrLayer::getLayer(TypeLayer id) const {
	Layer* layer = registered(id);
	const auto* screen = dynamic_cast<LayerBase*>(layer);
	return screen && screen->closing() ? nullptr : layer;
}

Layer* MgrLayer::getLayer(const std::string& name) const {
	const int id = typeLayerByName(name);
	return id < 0 ? nullptr : getLayer(static_cast<TypeLayer>(id));
}

bool MgrLayer::fightIsHeld() const {
	const Layer* crash = getLayer(TypeLayerCrash);  // stands hidden in every fight
	return getLayer(TypeLayerBuyBombs) || (crash && crash->visible);
}

void MgrLayer::tellReturn() const {
	const auto layers = _layers;  // one may close another, or open more
	for (const auto& [id, layer] : layers) {
		if (LayerBase* screen = findScreen(id)) screen->onReturn();
	}
}

void MgrLayer::closeAllLayerForAssemblyMessage() {
	const auto layers = _layers;  // closing may open others
	for (const auto& [id, layer] : layers) {
		if (!staysOpen(id)) closeScreen(id);
	}
	while (MgrPVPBossView::getInstance()->hasWindowOpened()) MgrPVPBossView::getInstance()->popView();
}
