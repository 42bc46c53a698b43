// The board game. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"
#include "net/messages/DrawRecords.h"

class LayerFlyChess : public ScreenOf<LayerFlyChess, TypeLayerFlyChess> {
public:
	void onRespOpenBox(const MSG_RESP_OPENBOX&) {}
};
