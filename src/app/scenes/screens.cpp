#include "app/scenes/screens.h"

#include "app/dialogs/LayerBuyDiamond.h"
#include "app/dialogs/LayerDebugDialogue.h"
#include "app/dialogs/LayerExtendMessageBox.h"
#include "app/dialogs/LayerGameEnd.h"
#include "app/dialogs/LayerMessageBox.h"
#include "app/dialogs/LayerMessageBoxSingle.h"
#include "app/dialogs/LayerNotifyUI.h"
#include "app/dialogs/LayerPOPNotes.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerConnect.h"
#include "login/LayerBindAccount.h"
#include "login/LayerNotice.h"

namespace {

template <class T>
LayerBase* screen() {
	return T::create();
}

}  // namespace

const ScreenTable hubScreens = {
    {TypeLayerPOPNotes, screen<LayerPOPNotes>},
    {TypeLayerNotifyUI, screen<LayerNotifyUI>},
    {TypeLayerNotice, screen<LayerNotice>},
    {TypeLayerExtendMessageBox, screen<LayerExtendMessageBox>},
    {TypeLayerMessageBox, screen<LayerMessageBox>},
    {TypeLayerMessageBoxSingle, screen<LayerMessageBoxSingle>},
    {TypeLayerConnect, screen<LayerConnect>},
    {TypeLayerBindAccount, screen<LayerBindAccount>},
    {TypeLayerBuyDiamond, screen<LayerBuyDiamond>},
    {TypeLayerTip, screen<LayerTip>},
    {TypeLayerGameEnd, screen<LayerGameEnd>},
#ifndef NDEBUG
    {TypeLayerDebugDialogue, screen<LayerDebugDialogue>},
#endif
};

const ScreenTable fightScreens = {
    {TypeLayerNotifyUI, screen<LayerNotifyUI>},
    {TypeLayerExtendMessageBox, screen<LayerExtendMessageBox>},
    {TypeLayerConnect, screen<LayerConnect>},
    {TypeLayerTip, screen<LayerTip>},
};
