// The lottery. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"
#include "net/messages/DrawRecords.h"

class LayerLotto : public ScreenOf<LayerLotto, TypeLayerLotto> {
public:
	void resetTime() {}  // of the free draws
	void onRespLottoBy(const MSG_RESP_OPENBOX&) {}
};
