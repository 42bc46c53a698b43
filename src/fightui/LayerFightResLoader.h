// The loading screen before a fight: reads what the fight will show, makes the nodes that it will need most, and starts
// it. The ship on it goes through three movements: "Stard" opens, "Stand" loops until all is there, "End" starts.
#pragma once

#include <vector>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "fightui/FightResources.h"

class LayerFightResLoader : public ScreenOf<LayerFightResLoader, TypeLayerFightResLoader> {
public:
	void doLoad(DataTollgate*);
	void doLoad(const std::vector<DataTollgate*>&, TypeTollgate);

	void onEnter() override;
	void onExit() override;

private:
	void animationOnceDone(int kind, const std::string& movement);
	void onLoad();
	void endLoad();
	void startFight() const;

	std::vector<DataTollgate*> _stages;
	int _type = 100;  // a TypeTollgate
	FightResources _resources;
	Layout* _panel = nullptr;
	Skeleton* _busy = nullptr;
	unsigned _sound = 0;
};
