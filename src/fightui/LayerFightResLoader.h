// Loads what a fight shows, and then starts it. So far it loads nothing.
#pragma once

#include "app/frame/LayerBase.h"

class DataTollgate;

class LayerFightResLoader : public ScreenOf<LayerFightResLoader, TypeLayerFightResLoader> {
public:
	void doLoad(DataTollgate*);
};
