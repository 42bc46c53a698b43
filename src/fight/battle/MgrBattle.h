// The one gate to the running battle. So far there is none: it only has its place.
#pragma once

// How far a battle has come. The numbers are known to logs and to the server.
enum TypeBattleState : int {
	BattleNone = 0,
	BattleStart = 1,
	BattleWaitPlane = 2,  // until the script's first enemy
	BattleOpeningStory = 3,
	BattleReady = 4,
	BattleOpenFire = 5,
	BattleFighting = 6,
	BattleSprint = 7,  // of the endless mode
	BattleSprintEnd = 8,
	BattleSkillSprint = 9,
	BattleSkillSprintEnd = 10,
	BattleBossStory = 11,
	BattleBossWarning = 12,
	BattleBoss = 13,
	BattleClosingStory = 15,
	BattleWon = 16,
	BattleLost = 17,
	BattleDeadSprint = 18,
	BattleVictoryFlight = 19,
	BattlePlaneDown = 20,
	BattleCrash = 21,  // another plane, a revival, or the end
	BattleChangePlane = 22,
	BattleQuit = 23,
};

class MgrBattle {
public:
	int init() { return 1; }

	void setTypeBattle(int type) { _type = type; }
	int getTypeBattle() const { return _type; }

	// ---- the running battle
	void start() {}
	void update(float /*dt*/) {}      // its script, once a frame
	void doState(TypeBattleState) {}  // goes on to that state, if it may
	TypeBattleState getState() const { return BattleNone; }
	TypeBattleState getCurrentBattleState() const { return getState(); }
	void setOpenFire() {}
	void setHoldFire() {}
	bool isOpenFire() const { return false; }
	bool isHoldFire() const { return !isOpenFire(); }
	bool maySteer() const { return false; }
	bool getIsGodHelp() const { return false; }
	bool doTollgateDataEnemy(int /*code*/) { return false; }  // one line of the script, asked for by a skill
	void endBattle() {}                                       // gives up
	bool getGiveUp() const { return false; }
	void clearAll() {}  // no battle runs
	void doVibration() {}

	float getDeltaTotalTime() const { return 0; }
	void resetDeltaTotalTime() {}

	// ---- what strengthens the player in this battle
	void setBattleAdd(float /*attribute*/, float /*score*/, float /*gold*/) {}
	float getBattleAttribute() const { return 0; }
	float getBattleScore() const { return 0; }  // factor of the points, when above 1
	void setBattleUseItem(int /*id*/) {}

	void OpenSprintCount() {}
	int getSprintCount() const { return 0; }  // that are left
	void deductSprintBySkill() {}

	// Kind 1: the player's planes may fire.
	void setSpecialState(int kind, int value) {
		if (kind == 1) _mayFire = value > 0;
	}
	int getSpecialState(int kind) const { return kind == 1 && _mayFire; }

	int getBattleBossForce() const { return _bossForce; }  // the strength that the stage asks for
	void setBattleBossForce(int force) { _bossForce = force; }

private:
	int _type = 100;
	int _bossForce = 0;
	bool _mayFire = false;
};
