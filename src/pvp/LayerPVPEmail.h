// The reports of raids. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerPVPEmail : public ScreenOf<LayerPVPEmail, TypeLayerPVPEmail> {
public:
	void initPVPMailList() {}
};
