#include "fight/enemy/EnemyCacheInfoManager.h"

#include <algorithm>

void EnemyCacheInfoManager::InitEnemyBlood(int maxHp, int hp) { _kinds[kind] = {maxHp, std::min(hp, maxHp), hp, 0}; }

void EnemyCacheInfoManager::SetBossHurt(int hurt) {
	EnemyCacheInfo& boss = _kinds[kind];
	if (hurt > 0) boss.hurt = std::min(boss.hurt + hurt, boss.startHp);
}
