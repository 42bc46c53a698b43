// The display over a fight. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class DataPlane;

class LayerGuiFight : public ScreenOf<LayerGuiFight, TypeLayerGuiFight> {
public:
	void setHp(int /*percent*/) {}
	void setHp(DataPlane*, int /*percent*/) {}
	void setScore(int) {}
	void clearHandSkill() {}
	void loadButtonSkillRightTexture() {}
	void setChangePlaneStatue(bool) {}  // off: the plane covers the ring of planes, which fades
	void pauseMask(bool) {}             // the cooling of its buttons
	void resumeMask() {}
};
