#include "Galaxies.h"

#include <algorithm>
#include <iterator>

#include "Unions.h"
#include "engine/core/Clock.h"

namespace {

constexpr int costs[] = {2000, 5000, 10000, 20000, 0};  // of an upgrade, by level

}  // namespace

Galaxies::Galaxies()
    : all{{1, 5, 100}, {2, 2, 360}, {3, 4, 6, 2}, {4, 3, 2, 1}, {5, 1, 1, 3}} {}  // as the content has them

Galaxy* Galaxies::find(int id) {
	const auto found = std::ranges::find(all, id, &Galaxy::id);
	return found == all.end() ? nullptr : &*found;
}

int Galaxies::heldBy(int unionId) const { return static_cast<int>(std::ranges::count(all, unionId, &Galaxy::holder)); }

void Galaxies::free(int unionId) {
	for (Galaxy& galaxy : all)
		if (galaxy.holder == unionId) galaxy.holder = 0;
}

int Galaxy::costOfUpgrade() const { return costs[level - 1]; }

void Galaxy::mend() { level = std::clamp<int>(level, 1, std::size(costs)); }

// Each further level brings half as much again; more than 8 hours' worth doesn't fit.
int Galaxy::yield() const {
	constexpr std::int64_t hour = 3600, most = 8 * hour;
	const std::int64_t seconds = std::clamp<std::int64_t>(eng::wallSeconds() - collected, 0, most);
	return static_cast<int>(seconds * perHour * (level + 1) / 2 / hour);
}

// ---- wars

namespace {

constexpr int preparation = 300, end = 2100;

void give(Unions& unions, Galaxy& galaxy, int holder) {
	constexpr std::uint32_t lost = 9;
	if (Union* before = unions.find(galaxy.holder)) before->tell(lost, "", "", "", galaxy.id);
	galaxy.holder = holder;
	if (unions.galaxies.targets[holder] == galaxy.id) unions.galaxies.targets.erase(holder);
	galaxy.durability = galaxy.endurance();
	galaxy.collected = eng::wallSeconds();
}

}  // namespace

int ageOfWar(const Union& own, int enemy) {
	const auto war = own.wars.find(enemy);
	const std::int64_t seconds =
	    war == own.wars.end() ? end : std::max<std::int64_t>(1, eng::wallSeconds() - war->second);
	return seconds < end ? static_cast<int>(seconds) : 0;
}

bool isOpenTo(const Union& own, const Galaxy& galaxy) {
	return galaxy.holder != own.id && (!galaxy.holder || ageOfWar(own, galaxy.holder));
}

bool mayAttack(const Union& own, const Galaxy& galaxy) {
	return isOpenTo(own, galaxy) && (!galaxy.holder || ageOfWar(own, galaxy.holder) >= preparation);
}

void hit(Unions& unions, Galaxy& galaxy, Union& by, int damage) {
	galaxy.durability -= damage;
	if (galaxy.durability > 0) return;
	give(unions, galaxy, unions.galaxies.heldBy(by.id) < by.level ? by.id : 0);
}

void strikeBack(Unions& unions, Union& own) {
	constexpr int pause = 600, damage = 500;
	constexpr std::uint32_t attacked = 10;
	for (const auto& [id, since] : own.wars) {
		const int seconds = ageOfWar(own, id);
		int& strikes = unions.galaxies.strikes[id];
		if (seconds < preparation) strikes = 0;
		if (seconds < preparation + (strikes + 1) * pause) continue;
		++strikes;
		const auto ours = std::ranges::find(unions.galaxies.all, own.id, &Galaxy::holder);
		Union* enemy = unions.find(id);
		if (!enemy || ours == unions.galaxies.all.end()) continue;
		own.tell(attacked, enemy->name, "", "", ours->id);
		hit(unions, *ours, *enemy, damage);
	}
}
