// The player's planets, and repairs: for energy, or by a friend.
#include <algorithm>

#include "Answers.h"
#include "People.h"
#include "engine/core/Clock.h"
#include "hub/city/MgrBuilds.h"
#include "net/messages/PaidAction.h"

namespace {

constexpr std::uint16_t waitingChips = 10706;

void sendPlanets(Client& to) {
	MSG_RESP_BOSSBUILD_LIST list = to.player.planets.list(to.player);
	listEngineers(to.player, list);
	to.send(list);
}

void gather(Client& to, const MSG_REQ_GATHERENEGAY& request) {
	constexpr std::uint32_t storeFull = 1021;
	Player& player = to.player;
	if (player.energy >= player.energyStore()) return refusal<MSG_RESP_GATHERENEGAY>(to, storeFull);
	MSG_RESP_GATHERENEGAY answer{};
	answer.energy = player.planets.gather(player, request.build);
	player.energy += answer.energy;
	to.send(player.values());
	to.send(answer);
}

// The first chips of a boss that he doesn't have bring it.
void enlistByChips(Client& to) {
	constexpr int needed = 5, chipOfBoss = 160000, firstGrade = 1;
	for (auto& [chip, count] : to.player.bossChips) {
		const int boss = (chip - chipOfBoss) * 1000 + firstGrade;
		if (count < needed || to.player.boss(boss)) continue;
		count -= needed;
		greetBoss(to, boss);
		sendPlanets(to);
		to.send(to.player.bossChipList());
	}
}

void collectChips(Client& to) {
	Player& player = to.player;
	std::vector<int>& waiting = player.planets.chips;
	MSG_RESP_BOSSCHIP answer{};
	while (!waiting.empty() && answer.count < static_cast<int>(std::size(answer.chips))) {
		answer.chips[answer.count++] = {waiting.back()};
		++player.bossChips[waiting.back()];
		waiting.pop_back();
	}
	to.send(player.values());
	to.send(answer);
	enlistByChips(to);
}

void mendBoss(Client& to, std::uint32_t id) {
	Boss* boss = to.player.boss(static_cast<int>(id));
	if (!boss) return;
	boss->damage = 0;
	boss->repairSeconds = 0;
	to.send(Player::changeOf(*boss));
	to.send(to.player.cityInfo());
}

void mendArmoury(Client& to, std::uint32_t) {
	to.player.mendArmoury();
	to.send(to.player.cityInfo());
}

// A boss, the armoury or the hall. The answer goes out before the news of what is whole again.
struct Repair {
	int cost;
	void (*done)(Client&, std::uint32_t target);
};

Repair repairOf(const Player& player, const PaidAction& request) {
	const auto boss = player.bosses.find(static_cast<int>(request.target) / 1000);
	switch (request.kind) {
		case PaidAction::repairStar: return {boss == player.bosses.end() ? 0 : repairCost(boss->second), mendBoss};
		case PaidAction::repairArmory: return {player.armouryCost(), mendArmoury};
		case PaidAction::repairHall: return {0, [](Client& to, std::uint32_t) { to.send(to.player.cityInfo()); }};
		default: return {0, nullptr};
	}
}

// ---- friends help for nothing

void mendWorstBoss(Client& to, const Person&) {
	auto& bosses = to.player.bosses;
	const auto worst = std::ranges::max_element(bosses, {}, [](auto& one) { return int(one.second.damage); });
	if (worst != bosses.end()) mendBoss(to, static_cast<std::uint32_t>(worst->second.id));
}

void finishWork(Client& to, const Person&) {
	auto& engineers = to.player.engineers;
	const auto busiest = std::ranges::max_element(engineers, {}, [](auto& one) { return one.second; });
	if (busiest != engineers.end()) busiest->second = std::min(busiest->second, eng::wallSeconds());
	sendPlanets(to);
}

// A tenth of them, once. The last tenth is the player's.
void shootAtPirates(Client& to, const Person& friendly) {
	constexpr int share = 10;
	Pirates& pirates = to.player.pirates;
	const bool hasFlown =
	    std::ranges::any_of(pirates.helpers, [&](auto& one) { return fieldText(one.name) == friendly.name; });
	if (!pirates.here() || hasFlown || pirates.hp <= pirates.maxHp / 100 * share) return;
	pirates.attacked(friendly.name, friendly.head, share);
	to.send(pirates.news(PiratesAttack));
}

}  // namespace

void helpOut(Client& to, const Person& friendly, int call) {
	static constexpr void (*help[])(Client&, const Person&) = {
	    [](Client& to, const Person&) { to.send(to.player.cityInfo()); },
	    [](Client& to, const Person&) { mendArmoury(to, 0); }, mendWorstBoss, finishWork, shootAtPirates};
	help[call - 101](to, friendly);
}

bool repair(Client& to, const PaidAction& request) {
	constexpr std::uint32_t tooLittleEnergy = 8014;
	const auto [cost, done] = repairOf(to.player, request);
	if (!done) return false;
	if (to.player.energy < cost) {
		refuse(to, request.ID, tooLittleEnergy);
		return true;
	}
	to.player.energy -= cost;
	MSG_RESP_OPENQUEU answer{};
	answer.kind = request.kind;
	answer.target = request.target;
	to.send(to.player.values());
	to.send(answer);
	done(to, request.target);
	return true;
}

const AnswerTable planetAnswers = {
    on(10702, sendPlanets),
    on(gather, refusal<MSG_RESP_GATHERENEGAY>),
    on(waitingChips, collectChips),
};
