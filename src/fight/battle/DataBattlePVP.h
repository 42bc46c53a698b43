// The battle of a raid: the other player's bosses, one after the other, each in a stage of his own and against the clock.
//
//   a boss:     6 > 11 > 12 > 13 he comes, and the clock starts anew; his end leads back to 6, and to the next stage
//   won:        no stage is left: 15 and on
//   shot down:  17 > 20 for a second > 22 the next plane flies in, back to 6; without one the raid is lost
//   lost:       no plane is left, or the time is over: two seconds later > 23
//
// Nothing can be bought in it. The server hears of each boss that is beaten and of each plane that is lost.
#pragma once

#include "fight/battle/DataBattle.h"

class DataEnemy;

class DataBattlePVP : public DataBattle {
public:
	DataBattlePVP();

	int getCurBossBuildBossIndex() const { return _bossIndex; }  // who fights now, from 0
	void bossCame(DataEnemy&);                                   // with the skills that the other player has taught him
	void nextTollgate();                                         // this boss's stage is over

private:
	bool begin() override;
	void waitPlane() override;
	void boss() override;
	void changePlane() override;
	void settle() override;
	void eachFrame(float dt) override;
	void waitForRevival(float dt) override;

	void planeLost();
	void runOut(float dt);
	void bossBeaten();

	int _bossIndex = 0;
	bool _bossAwaited = false;  // he is there, and his end is to be told
	bool _clockRests = false;   // while he explodes nobody can be late. It goes on when he comes again
	bool _maskShown = false;
	float _phase = 0;      // seconds that count against the limit
	float _bossLived = 0;  // seconds
	float _downFor = 0;    // seconds without a plane
};
