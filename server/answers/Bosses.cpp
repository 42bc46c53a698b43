// The player's boss fleet.
#include "Answers.h"

namespace {

void sendFleet(Client& to) { to.send(to.player.fleet()); }

void sendChips(Client& to) {
	MSG_RESP_BOSSCHIPLIST answer{};
	for (const auto& [chip, count] : to.player.bossChips)
		if (count > 0 && answer.count < 15) answer.chips[answer.count++] = {chip, count};
	to.send(answer);
}

// So far he has no planets.
void sendPlanets(Client& to) { to.send(MSG_RESP_BOSSBUILD_LIST{}); }

}  // namespace

const AnswerTable bossAnswers = {
    on(10700, sendFleet),
    on(10702, sendPlanets),
    on(10752, sendChips),
};
