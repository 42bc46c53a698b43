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
	int kind = 0;  // of the raid, as it was joined

	void InitEnemyBlood(int maxHp, int hp);
	void SetBossHurt(int hurt);
	const EnemyCacheInfo& current() { return _kinds[kind]; }

private:
	std::map<int, EnemyCacheInfo> _kinds;
};
