// How far a battle has come. The numbers are known to logs and to the server, and are the same in all kinds of battles.
#pragma once

enum TypeBattleState : int {
	BattleNone = 0,
	BattleStart = 1,
	BattleWaitPlane = 2,  // until the script's first enemy, then until the plane has flown in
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
	BattleClosingStory = 15,  // won: whatever happens from here on
	BattleWon = 16,
	BattleLost = 17,
	BattleDeadSprint = 18,
	BattleVictoryFlight = 19,
	BattlePlaneDown = 20,
	BattleCrash = 21,  // another plane, a revival, or the end
	BattleChangePlane = 22,
	BattleQuit = 23,
};
