// The display over a fight. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"

class DataPlane;

class LayerGuiFight : public ScreenOf<LayerGuiFight, TypeLayerGuiFight> {
public:
	void setHp(int /*percent*/) {}
	void setHp(DataPlane*, int /*percent*/) {}
	void setScore(int) {}
	void setFightDPS(float /*clock*/, int) {}  // the strength, as the plane grows
	void onChangeGod(bool) {}                  // calls in the plane that helps
	void showNewGuide() {}
	void clearHandSkill() {}
	void loadButtonSkillRightTexture() {}
	void setChangePlaneStatue(bool) {}  // off: the plane covers the ring of planes, which fades
	void pauseMask(bool) {}             // the cooling of its buttons
	void resumeMask() {}

	// ---- the plane
	int getComboNum() const { return 0; }
	void setComboNum(int /*added*/) {}                         // below 1: it begins anew
	void setFightSupperDPS(float /*seconds*/, bool /*on*/) {}  // super mode
	void setFightSupperDPSByTimes(float /*seconds*/) {}        // its shots have become stronger
	void setBomb(int) {}
	void setBoxNumber(int) {}
	void setEnergy(int /*bars*/, bool /*gained*/) {}
	void setEnergyAddValue(int /*gained*/, int /*bars*/, int /*energy*/, int /*perBar*/) {}  // each second

	// ---- the boss
	void setShowBarBoss(bool) {}
	void setBossName(const std::string&) {}
	void setBossLv(int /*force*/) {}
	void setBoss1Hp(int /*percent*/) {}
	void setBoss2Hp(int /*percent*/) {}
	void showBossDropBox() {}
	void hideBossDropBox() {}
	void onShowChestS() {}

	// ---- the player's other planes
	void updatePlaneChangeItem(int /*group*/, int /*hp*/, int /*maxHp*/) {}
	void changeNextPlane(int /*group*/) {}
};
