#include "Contests.h"

#include "Answers.h"
#include "Wars.h"
#include "pvp/MgrBattlePVP.h"

namespace {

constexpr std::uint32_t noneLeft = 1039, nobodyThere = 3002, notNow = 27495;

Contest against(const Person* enemy, std::uint32_t refusal) {
	constexpr Person::Unit gatekeeper{1001, 10};
	Contest contest;
	contest.refusal = refusal;
	contest.enemy = enemy;
	contest.boss = enemy && !enemy->bosses.empty() ? enemy->bosses.front() : gatekeeper;
	return contest;
}

Contest attack(Client& to, int id) {
	const Galaxy* galaxy = to.unions.galaxies.find(id);
	const Union* own = to.unions.of(to.player);
	if (!galaxy || !own) return against(nullptr, nobodyThere);
	return against(defenderOf(to.unions, *galaxy), mayAttack(*own, *galaxy) ? 0 : notNow);
}

Contest challenge(int id) {
	const Person* enemy = findPerson(static_cast<std::uint32_t>(id));
	return against(enemy, enemy ? 0 : nobodyThere);
}

}  // namespace

Contest beginContest(Client& to, int raidKind, int target) {
	Tries& tries = raidKind == RaidUnionWar ? to.player.attacks : to.player.challenges;
	Contest contest = raidKind == RaidUnionWar ? attack(to, target) : challenge(target);
	contest.bought = tries.bought();
	if (!contest.refusal && !tries.take()) contest.refusal = noneLeft;
	return contest;
}

void endContest(Client& to, int raidKind, int target, bool won) {
	if (raidKind != RaidUnionWar) {
		if (won) takePlaceOf(to.player, static_cast<std::uint32_t>(target));
		return;
	}
	Galaxy* galaxy = to.unions.galaxies.find(target);
	Union* own = to.unions.of(to.player);
	if (galaxy && own && galaxy->holder != own->id) endAttack(to.unions, *own, to.player.name, *galaxy, won);
}
