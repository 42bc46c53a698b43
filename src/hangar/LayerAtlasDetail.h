// One series of the handbook: its tiers, what each needs for the next one, and how it fires.
#pragma once

#include <memory>

#include "app/frame/LayerBase.h"
#include "hangar/LayerAtlas.h"

class PlaneGun;

class LayerAtlasDetail : public ScreenOf<LayerAtlasDetail, TypeLayerAtlasDetail> {
public:
	LayerAtlasDetail();
	~LayerAtlasDetail() override;

	void invokeItem(const EquipSeries&);
	void onCallBackUpdate(bool goesOn);  // the preview, while another screen lies above; else it closes

	void onEnter() override;
	void onExit() override;

private:
	void addTier(const InfoItem&);
	void onSelectItemEvent();
	void onChangeItem(const InfoItem&);
	void showRequired(const InfoItem&);
	static void tellAbout(const InfoItem&);

	// ---- the preview: each bullet level for two seconds
	void startUpdate(bool on);
	void createPlanePartShow(const InfoItem&);
	void showFighter(int typeId);
	void showTurrets(int typeId);
	void showWingmen(int typeId);
	void onUpdate(float dt);
	void fireNextLevel();

	Layout* _root = nullptr;
	List* _tiers = nullptr;
	EquipSeries _series;
	int _selected = 0;
	std::unique_ptr<PlaneGun> _gun;  // null for armour and wingmen
	Skeleton* _hull = nullptr;
	int _level = 0;
	float _since = 0;  // the last level began
};
