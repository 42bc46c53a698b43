// The player's planets, and repairs that cost energy.
#include <algorithm>

#include "Answers.h"
#include "net/messages/PaidAction.h"

namespace {

constexpr std::uint16_t waitingChips = 10706;

void sendPlanets(Client& to) { to.send(to.player.planets.list(to.player)); }

void gather(Client& to, const MSG_REQ_GATHERENEGAY& request) {
	constexpr std::uint32_t storeFull = 1021;
	Player& player = to.player;
	const int room = player.energyStore() - player.energy;
	if (room <= 0) return refusal<MSG_RESP_GATHERENEGAY>(to, storeFull);
	MSG_RESP_GATHERENEGAY answer{};
	answer.energy = std::min(player.planets.gather(player, request.build), room);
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

}  // namespace

const AnswerTable planetAnswers = {
    on(10702, sendPlanets),
    on(gather, refusal<MSG_RESP_GATHERENEGAY>),
    on(waitingChips, collectChips),
};
