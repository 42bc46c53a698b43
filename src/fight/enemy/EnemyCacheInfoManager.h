// How much the player has done to the last boss of each kind of raid, for the screens that tell of it afterwards.
#pragma once

#include <map>

struct EnemyCacheInfo {
	int maxHp = 0;
	int startHp = 0;  // raids go on where the last one ended
	int hp = 0;
	int hurt = 0;
};

class EnemyCacheInfoManager {
public:
	void begin(int raidKind);  // a raid: nothing has been done to its boss

	void InitEnemyBlood(int maxHp, int hp) { InitEnemyBlood(_kind, maxHp, hp); }
	void InitEnemyBlood(int ofKind, int maxHp, int hp);
	void lowerEnemyBlood(int ofKind, int hp);  // others have fought him, too
	// Of his hit points; with the flag a living boss has 1 at least.
	int getBossBloodPrecent(int ofKind, bool atLeastOne) const;
	void SetBossHurt(int hurt);
	int getBossBloodHurtPrecent() const;  // what the player has done to the last one
	const EnemyCacheInfo& current() { return _kinds[_kind]; }

private:
	int _kind = 0;  // of the last raid, as it was joined
	std::map<int, EnemyCacheInfo> _kinds;
};
