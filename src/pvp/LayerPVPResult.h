// What a raid has brought: won or lost, the energy, and the chip that came with it.
#pragma once

#include "app/frame/LayerBase.h"
#include "net/messages/RaidRecords.h"

class LayerPVPResult : public ScreenOf<LayerPVPResult, TypeLayerPVPResult> {
public:
	void onEnter() override;
	void initResult(const MSG_RESP_QUIT_PVP&);

private:
	void showGift(int itemType);
	static void onGiftEnent(int itemType);  // tells about it

	Layout* _root = nullptr;
};
