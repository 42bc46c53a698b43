#include "Planets.h"

#include <algorithm>

#include "Player.h"
#include "engine/core/Clock.h"

namespace {

constexpr std::int64_t cycle = 8 * 3600;  // seconds after which a planet rests until it is gathered

}  // namespace

// Opens what the city's level opens. A boss without a planet guards the first free one, and stays there.
void Planets::settle(const Player& player) {
	constexpr int cities[] = {4, 6, 9, 11, 14};
	for (std::size_t i = 0; i < _planets.size(); ++i)
		if (!_planets[i].since && player.city >= cities[i]) _planets[i].since = eng::wallSeconds();
	for (const auto& [type, boss] : player.bosses) {
		if (std::ranges::find(_planets, type, &Planet::bossType) != _planets.end()) continue;
		const auto free = std::ranges::find_if(_planets, [](auto& planet) { return planet.since && !planet.bossType; });
		if (free != _planets.end()) free->bossType = type;
	}
}

const Boss* Planets::guard(const Player& player, int planet) {
	settle(player);
	const int type = _planets[planet - 1].bossType;
	return type ? &player.bosses.at(type) : nullptr;
}

void Planets::mend(const Player& player) {
	for (Planet& planet : _planets)
		if (!player.bosses.contains(planet.bossType)) planet.bossType = 0;
}

std::int64_t Planets::secondsOf(const Planet& planet) {
	return std::clamp<std::int64_t>(eng::wallSeconds() - planet.since, 0, cycle);
}

MSG_RESP_BOSSBUILD_LIST Planets::list(const Player& player) {
	settle(player);
	MSG_RESP_BOSSBUILD_LIST record{};
	for (std::size_t i = 0; i < _planets.size(); ++i) {
		const Planet& planet = _planets[i];
		if (!planet.since) continue;
		BossBuild& row = record.builds[record.buildCount++];
		row.id = static_cast<std::int32_t>(i + 1);
		row.boss = planet.bossType ? player.bosses.at(planet.bossType).id : 0;
		row.seconds = cycle - secondsOf(planet);
	}
	return record;
}

int Planets::gather(const Player& player, int which) {
	constexpr float ofPlanet = 0.0201f, ofBossLevel = 0.0051f;  // energy a second, as the content has it
	settle(player);
	const int room = player.energyStore() - player.energy;
	int energy = 0;
	for (std::size_t i = 0; i < _planets.size(); ++i) {
		Planet& planet = _planets[i];
		if (!planet.since || (which && which != static_cast<int>(i + 1))) continue;
		const int level = planet.bossType ? int{player.bosses.at(planet.bossType).level} : 0;
		const std::int64_t seconds = secondsOf(planet);
		const float rate = ofPlanet + ofBossLevel * level;
		const int there = player.effects.CalcEffect(static_cast<int>(rate * seconds), EffectProduction);
		const int taken = std::min(there, room - energy);
		if (taken < 1) continue;
		energy += taken;
		planet.since = eng::wallSeconds() - seconds * (there - taken) / there;
	}
	return energy;
}
