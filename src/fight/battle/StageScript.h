// Plays what happens in a stage: enemies, the boss, music, pauses, the end. The rows lie in the current stage and are
// used up one after the other.
#pragma once

#include "engine/Engine.h"

class DataBattle;
class DataEnemy;
class DataPlane;
class DataTollgate;
struct InfoEnemy;

class StageScript {
public:
	explicit StageScript(DataBattle& battle) : _battle(battle) {}
	virtual ~StageScript() = default;

	void reset() { _sinceLast = 0; }
	void play(float dt);  // all rows that are due

	// Brings an enemy, or the whole swarm that its id stands for. False: the plane isn't ready, or there is none of that id.
	bool doEnemy(int id);

protected:
	enum Who : int {
		Music = 100,
		Background = 102,
		Sound = 200,
		Effect = 201,
		Enemy = 300,
		Boss = 500,
		WaitForAll = 800,
		WaitForFighters = 803,  // all but missiles and meteorites
		SectionEnd = 905,
	};
	virtual bool isLost(const DataPlane&) const;
	virtual DataTollgate* stage();             // null: none is to be played now
	virtual bool carryOut(int who, int what);  // false: try again later
	virtual bool doSection();                  // the stage's end
	virtual void bossCame(DataEnemy*) {}       // null: the content doesn't know him
	bool createBoss(int id);

	DataBattle& _battle;

private:
	static bool mustWait(int who);
	bool doBoss(int id);
	static void doRandom(const InfoEnemy&);
	static void doMeteorites(const InfoEnemy&);
	static void showBackground(int map);

	float _sinceLast = 0;  // seconds since the last row
};
