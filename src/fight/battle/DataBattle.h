// The battle of one stage, from the plane's arrival to the hub's return.
//
//   1 start > 2 the script's first enemy brings in the plane > 3 story > 4 "READY" > 5 > 6 fighting
//   a boss:     6 > 11 story > 12 warning > 13 he comes; his end leads back to 6
//   won:        15 story > 16 "VICTORY" > 19 the plane flies off > 23
//   shot down:  17 > 20 for two seconds > 21 another plane or a revival, back to 6; or > 23
//   7, 8 and 18 are sprints of the endless mode, which has a battle of its own kind; so have raids, with 22
//   23 settles the stage with the server, once, and calls the hub.
//
// Only doState() changes the state, and only along these roads. What takes time in between (a story, an effect, a
// flight) is given an await(), which leads on only from the state in which it began.
#pragma once

#include <functional>
#include <memory>

#include "app/scenes/SceneFight.h"
#include "fight/battle/StageScript.h"
#include "fight/battle/TypeBattleState.h"

class DataBattle {
public:
	DataBattle();
	virtual ~DataBattle();

	void start();           // the fight's scene has loaded
	void update(float dt);  // once a frame of the fight
	void clear() { _state = BattleNone; }

	bool doState(TypeBattleState next);  // false, and logged, when it can't follow on the present one
	TypeBattleState getState() const { return _state; }

	int getFight() const { return _state > BattleNone && _state < BattleQuit ? _fight : 0; }

	void endBattle();  // the player leaves: he loses, unless he has won already
	bool getGiveUp() const { return _giveUp; }
	bool isWon() const { return _won; }

	// ---- who may do what in this moment
	bool isOpenFire() const;                            // planes and enemies fire and collide
	virtual bool isSprinting() const { return false; }  // past all enemies, as in the endless mode
	bool maySteer() const;
	void setOpenFire() { _bossHolds = false; }  // the boss is in his place
	void setHoldFire() { _bossHolds = true; }   // until then all wait for him

	float getDeltaTotalTime() const { return _clock; }
	void resetDeltaTotalTime() { _clock = 0; }

	// ---- what strengthens the player, in percent
	void setBattleAdd(float attribute, float score);
	float getAttribute() const { return _attribute; }
	float getScore() const { return _score; }

	void doShowPlane();  // the plane flies in, once
	bool isPlaneShown() const { return _planeShown; }

	void changeToGod();  // calls in the friend's plane, once
	bool getIsGodHelp() const { return _godHelp; }

	void deductSprintBySkill();  // ends the sprint that a skill began
	bool doTollgateDataEnemy(int code) { return _script->doEnemy(code); }

protected:
	// ---- what differs from one kind of battle to the next
	explicit DataBattle(std::unique_ptr<StageScript>);
	virtual bool begin() { return true; }  // false: it can't
	virtual void waitPlane() {}
	virtual void flyIn();
	virtual void ready();
	virtual void sprint() {}
	virtual void sprintEnd() {}
	virtual void boss() {}
	virtual void lost();
	virtual void deadSprint() {}
	virtual void crash();
	virtual void changePlane() {}
	virtual void waitForRevival(float dt);
	virtual void settle();            // tells the server how it has ended
	virtual void eachFrame(float) {}  // before the script goes on
	void awaitStory(int part, TypeBattleState next);
	std::function<void()> await(TypeBattleState next, float atMost = 0);

	float _clock = 0;
	float _sweepStarted = 0;  // of a sprint: its last blow on the field, by the battle's clock

private:
	using Entry = void (DataBattle::*)();
	static Entry entryOf(TypeBattleState);
	void awaitEffect(int effect, Vec2 place, TypeBattleState next);

	void prepare();
	void openingStory();
	void openFire();
	void skillSprint();
	void skillSprintEnd();
	void bossStory();
	void bossWarning();
	void closingStory();
	void victory();
	void victoryFlight();
	void planeDown();
	void quit();

	void checkReviveState();
	void processSprintBySkill();
	void followFire();  // tells all who show whether the guns are free
	void forgetHelpers();

	Hold _helperArrives;
	std::unique_ptr<StageScript> _script;
	TypeBattleState _state = BattleNone;
	int _fight = 0;  // counts the fights
	int _step = 0;   // counts the changes of state, in all fights: who awaits one from an earlier step comes too late

	bool _won = false, _giveUp = false;
	bool _planeShown = false, _godHelp = false;
	bool _bossHolds = false;
	bool _fireShown = false;
	float _attribute = 0, _score = 0;

	float _waitLeft = 0;  // an awaited end that never comes: go on by then. 0 waits for good
	TypeBattleState _waitNext = BattleNone;
	float _downFor = 0;  // seconds without a plane
};
