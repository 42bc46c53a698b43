#include "Contests.h"

#include <algorithm>
#include <vector>

#include "Answers.h"
#include "engine/core/Clock.h"
#include "pvp/MgrBattlePVP.h"

namespace {

constexpr std::uint32_t noneLeft = 1039, nobodyThere = 3002, notNow = 27495;
constexpr int damage = 500;  // of a victory

// The holder's members take turns, the weakest first.
const Person* defenderOf(Unions& unions, const Galaxy& galaxy) {
	const Union* holder = unions.find(galaxy.holder);
	std::vector<const Person*> members;
	for (const Person& person : people)  // the weakest first, too
		if (holder && std::ranges::find(holder->members, person.id, &Union::Member::id) != holder->members.end())
			members.push_back(&person);
	if (members.empty()) return nullptr;
	return members[(galaxy.endurance() - galaxy.durability) / damage % members.size()];
}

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

void winContest(Client& to, int raidKind, int target) {
	if (raidKind != RaidUnionWar) return takePlaceOf(to.player, static_cast<std::uint32_t>(target));
	Galaxy* galaxy = to.unions.galaxies.find(target);
	Union* own = to.unions.of(to.player);
	if (!galaxy || !own || galaxy->holder == own->id) return;
	constexpr std::uint32_t fought = 8;
	const Person* enemy = defenderOf(to.unions, *galaxy);
	own->tell(fought, enemy ? enemy->name : "Gatekeeper", "", to.player.name, galaxy->id, 0, 1);
	hit(to.unions, *galaxy, *own, damage);
}
