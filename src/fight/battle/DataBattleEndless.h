// The battle of the endless mode: one stage after the other, until no plane is left. Nobody wins it.
//
// Sprints carry the plane past the first waves. It flies far ahead, out of everybody's reach, while the field is swept again
// and again; each wave that is over costs one of them:
//   2 > 7 it dashes off > 3 ... 6 > 8 it has come back > 6
// and some wait for the first plane that is shot down: 17 > 18 its wreck dashes on > 20.
#pragma once

#include <set>

#include "fight/battle/DataBattle.h"
#include "player/Tech_Effect.h"

class DataBattleEndless : public DataBattle {
public:
	DataBattleEndless();

	// ---- what was bought for this run: item types, of which the player has one until it ends
	void setBattleUseItem(int itemType) { _usedItems.insert(itemType); }
	void forgetUsedItems() { _usedItems.clear(); }
	int getDeadSprintItemNum() const;  // sprints for the plane that is shot down first

	// ---- sprints
	int getSprintCount() const { return _sprints; }  // that are left
	void OpenSprintCount();                          // the plane begins to fly ahead
	void deductSprint();                             // a wave is over
	bool isSprinting() const override { return _sprints > 0 || _homeFor > 0; }
	void sweepSlowly();  // a boss is to be seen before he goes

	void endBossMusic();  // a stage is over

private:
	bool begin() override;
	void waitPlane() override;
	void flyIn() override;
	void ready() override;
	void sprint() override;
	void sprintEnd() override;
	void boss() override;
	void lost() override;
	void deadSprint() override;
	void crash() override;
	void settle() override;
	void eachFrame(float dt) override;

	void LoadingTollgateData();
	static void createFriendPlane();
	int granted(int kind, em_Effect_Comm more) const;
	void processSprint();

	std::set<int> _usedItems;
	int _music = 0, _bossMusic = 0;
	bool _bossMusicPlays = false;
	int _sprints = 0;
	bool _deadSprint = false;  // one waits
	int _sweepFrames = 0;      // between two blows on the field
	float _homeFor = 0;        // seconds until the plane is back from its last sprint
};
