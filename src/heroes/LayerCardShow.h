// Shows the gods and bosses that can be won. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"
#include "net/messages/DrawRecords.h"

class LayerCardShow : public ScreenOf<LayerCardShow, TypeLayerCardShow> {
public:
	void showGod(int /*row*/) {}
	void onRespOpenBox(const MSG_RESP_OPENBOX&) {}  // a draw has brought something
};
