// Plays what happens in a stage: enemies, the boss, music, pauses, the end. The rows lie in the current stage and are
// used up one after the other.
#pragma once

#include "engine/Engine.h"

class DataBattle;
struct InfoEnemy;

class StageScript {
public:
	explicit StageScript(DataBattle& battle) : _battle(battle) {}

	void reset() { _sinceLast = 0; }
	void play(float dt);  // all rows that are due

	// Brings an enemy, or the whole swarm that its id stands for. False: the plane isn't ready, or there is none of that id.
	bool doEnemy(int id);

private:
	struct Row;
	bool mustWait(int who) const;
	bool carryOut(int who, int what);  // false: try again later
	bool doBoss(int id);
	bool doSection();
	static void doRandom(const InfoEnemy&);
	static void doMeteorites(const InfoEnemy&);
	static void showBackground(int map);

	DataBattle& _battle;
	float _sinceLast = 0;  // seconds since the last row
};
