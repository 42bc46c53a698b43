#include "app/frame/screens.h"

#include <map>
#include <set>

#include "app/dialogs/LayerBuyDiamond.h"
#include "app/dialogs/LayerExtendMessageBox.h"
#include "app/dialogs/LayerMessageBox.h"
#include "app/dialogs/LayerMessageBoxSingle.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerConnect.h"
#include "net/LayerNotice.h"

namespace {

using Screens = std::map<TypeLayer, LayerBase* (*)()>;

template <class T>
LayerBase* screen() {
	return T::create();
}

const Screens hub = {
    {TypeLayerNotice, screen<LayerNotice>},
    {TypeLayerExtendMessageBox, screen<LayerExtendMessageBox>},
    {TypeLayerMessageBox, screen<LayerMessageBox>},
    {TypeLayerMessageBoxSingle, screen<LayerMessageBoxSingle>},
    {TypeLayerConnect, screen<LayerConnect>},
    {TypeLayerBuyDiamond, screen<LayerBuyDiamond>},
    {TypeLayerTip, screen<LayerTip>},
};

const Screens fight = {
    {TypeLayerExtendMessageBox, screen<LayerExtendMessageBox>},
    {TypeLayerConnect, screen<LayerConnect>},
    {TypeLayerTip, screen<LayerTip>},
};

LayerBase* create(const Screens& screens, TypeLayer id, bool& known) {
	const auto found = screens.find(id);
	known = found != screens.end();
	if (known) return found->second();
	static std::set<TypeLayer> logged;
	if (logged.insert(id).second) log("This scene opens no screen %d", id);
	return nullptr;
}

}  // namespace

LayerBase* createHubScreen(TypeLayer id, bool& known) { return create(hub, id, known); }
LayerBase* createFightScreen(TypeLayer id, bool& known) { return create(fight, id, known); }
bool isHubScreen(TypeLayer id) { return hub.count(id) != 0; }
