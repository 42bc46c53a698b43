// The player's planets: a ring of five, the front one with its boss, the boss's damage and the energy it has produced. The
// ring turns in a chain of steps, which PlanetRing.cpp tells.
#pragma once

#include <array>

#include "app/frame/LayerBase.h"

struct DataBossBuild;
struct DataPVPBoss;

class LayerPVPPlanetBase : public ScreenOf<LayerPVPPlanetBase, TypeLayerPVPPlanetBase> {
public:
	void onEnter() override;
	void onExit() override;

	void refreshBases();                            // the server has said something about bosses or planets
	void onRefreshPVPEmail();                       // how many new reports wait
	const DataPVPBoss* getCurrentBossData() const;  // of the front planet; null: none guards it

private:
	enum Mode { idle, showing, hiding };  // the front planet's panels

	// ---- the screen
	void bindButtons();
	void addRing();
	void addPlanets();
	void turn(int direction);
	void openBoss();
	void touchPlanet();
	void gatherEnergy();
	void collectChips();
	void offerRepair();

	// ---- each second
	void onTimer();
	void refreshEnergyAndStorage();
	void refreshChips();
	void refreshDamage();
	void refreshProduction();

	// ---- the ring
	void showMainPlanetRing(Mode);
	void onShowMainPlanetRingDone();
	void showMainPlanetName(Mode);
	void showMainPlanetRepair(Mode);
	void showMainPlanetEnergy(Mode);
	void openEnergy();
	void closeEnergy();
	void playEnergyLine(const char* movement);
	void onMainPlanetEnergyDone();
	void planetAniArrangeAll();
	void planetAniProc(Layout& planet, int slot);
	void onPlanetAnimationCompele();
	void showPlanetBoss();
	void showBossInfo(const DataPVPBoss&);
	void addBossFigure(Layout& place, const DataPVPBoss&);
	void flash(bool on);

	Layout& planet() const { return *_planets[_index]; }
	const DataBossBuild* build() const;  // null: it is locked

	Layout* _root = nullptr;
	std::array<Layout*, 5> _planets{};
	int _index = 0;       // of the front planet
	int _direction = -1;  // 1: the next planet comes to the front, else the one before
	bool _animating = false;
	Mode _mode = idle;
	std::array<Skeleton*, 2> _stones{};  // null until there are so many chips
	Skeleton* _dots = nullptr;           // null before the first turn
	Skeleton* _energyLine = nullptr;     // null until a planet has energy to show
};
