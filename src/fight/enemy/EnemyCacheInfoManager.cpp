#include "fight/enemy/EnemyCacheInfoManager.h"

#include <algorithm>

void EnemyCacheInfoManager::begin(int raidKind) {
	_kind = raidKind;
	_kinds[_kind].hurt = 0;
}

void EnemyCacheInfoManager::InitEnemyBlood(int ofKind, int maxHp, int hp) {
	_kinds[ofKind] = {maxHp, std::min(hp, maxHp), hp, 0};
}

void EnemyCacheInfoManager::lowerEnemyBlood(int ofKind, int hp) {
	EnemyCacheInfo& boss = _kinds[ofKind];
	boss.hp = std::min(boss.startHp, hp);
}

int EnemyCacheInfoManager::getBossBloodPrecent(int ofKind, bool atLeastOne) const {
	const auto found = _kinds.find(ofKind);
	if (found == _kinds.end() || found->second.maxHp < 1 || found->second.hp < 1) return 100;
	const int percent = static_cast<int>(100LL * found->second.hp / found->second.maxHp);
	return atLeastOne ? std::max(percent, 1) : percent;
}

void EnemyCacheInfoManager::SetBossHurt(int hurt) {
	EnemyCacheInfo& boss = _kinds[_kind];
	if (hurt > 0) boss.hurt = std::min(boss.hurt + hurt, boss.startHp);
}

int EnemyCacheInfoManager::getBossBloodHurtPrecent() const {
	const auto found = _kinds.find(_kind);
	if (found == _kinds.end() || found->second.maxHp < 1 || found->second.hurt < 1) return 0;
	return static_cast<int>(100LL * found->second.hurt / found->second.maxHp);
}
