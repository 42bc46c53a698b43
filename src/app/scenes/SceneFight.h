// Runs one fight: adds its layers step by step, then drives the simulation frame by frame, and leaves nothing behind.
#pragma once

#include "app/scenes/SceneBase.h"
#include "app/utils/IntervalTimer.h"

class SceneFight;

// Holds the running fight while it is on. Whoever stops the fight owns one, and lets go with it at the latest; the fight
// goes on when nobody holds it any more.
class Hold {
public:
	Hold() = default;
	Hold(const Hold&) = delete;
	Hold& operator=(const Hold&) = delete;
	~Hold() { drop(); }

	// What is shown, such as a plane that flies in, goes on, and so do the sounds, unless somebody else holds the fight
	// for something else. Outside fights it does nothing.
	void take(Node* shown = nullptr);
	void drop();
	bool on() const { return _fight != nullptr; }

private:
	friend class SceneFight;
	SceneFight* _fight = nullptr;
	Ptr<Node> _shown;
};

class SceneFight : public SceneWithScreens {
public:
	SceneFight() : SceneWithScreens(fightScreens) {}
	~SceneFight() override;
	static SceneFight* create() { return make<SceneFight>(); }

	static SceneFight* running();  // null outside fights
	static bool held();            // by anybody: nobody steers, fires or bombs then
	void stillLayers(bool);        // all but the HUD and the dialogs

	int loadStep() const { return _loadStep; }  // complete when above 15
	void doVibration();                         // shakes the fighters and shots, unless they shake already

	void onEnter() override;
	void onExit() override;
	void update(float dt) override;

protected:
	void opened(TypeLayer) override;

private:
	friend class Hold;
	enum Pace { runs, shows, stands };  // shows: held only by those who show something meanwhile
	void doLoad(float dt);
	void addLayer(int step);
	void simulate(float dt);
	void shake();
	void holdsChanged();
	void forgetHolds();

	std::vector<Hold*> _holds;
	Pace _pace = runs;
	IntervalTimer _loadTimer{0.1f};
	int _loadStep = 0;
	int _shake = -1;  // the next of its offsets; -1: none
};
