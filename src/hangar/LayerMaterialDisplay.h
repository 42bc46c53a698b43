// Lists all materials, and how many the player has. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class LayerMaterialDisplay : public ScreenOf<LayerMaterialDisplay, TypeLayerMaterialDisplay> {};
