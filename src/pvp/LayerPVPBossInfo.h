// The player's bosses one by one, then those that he lacks: what each can do and how he is raised, and the engineers who do
// that.
#pragma once

#include <vector>

#include "app/frame/LayerBase.h"
#include "pvp/BossCarousel.h"

struct DataPVPBoss;

class LayerPVPBossInfo : public ScreenOf<LayerPVPBossInfo, TypeLayerPVPBossInfo> {
public:
	void renderCurrentBossById(int id);
	void doRefresh();  // the bosses, chips or engineers have changed

	void playAniBossLvlUp() { playSuccess("Stand-Upgrade"); }
	void playAniBossAdvance() { playSuccess("Stand-Advance"); }

	void onEnter() override;
	void onExit() override;

private:
	enum Face { values, production };

	void bindButtons();
	const DataPVPBoss* boss() const;  // who is shown; null when the content has none
	void turn(int step);
	void turned(int step);

	// ---- who he is
	void renderBoss();
	void renderSkill(const DataPVPBoss&, int slot);
	void renderValues(const DataPVPBoss&);
	void renderProduction(const DataPVPBoss&);
	void renderBossGradeInfo(const DataPVPBoss&);
	void showFace(Face);
	void doPanel3DRotation();
	void tellAboutSkill(int slot);
	void ShowAdvItem();

	// ---- how he is raised
	int levelCost() const;  // energy; 0: there is no further level
	void refreshEnergy();
	void raiseLevel();
	void raiseGrade();
	void playSuccess(const char* movement);

	// ---- the engineers
	void renderEngineerQueue(bool tickOnly);
	void touchEngineer(int number);

	Layout* _root = nullptr;
	BossCarousel _carousel;
	std::vector<int> _ids;  // of the player's bosses, then of the others in their first grade
	int _current = 0;       // one of them; 0: none yet
	Face _face = values;
	bool _turning = false, _rising = false;  // the carousel; the effect of a new level or grade
	Skeleton* _success = nullptr;            // null until it is needed
};
