// The player's boss fleet.
#include "Answers.h"

namespace {

void sendFleet(Client& to) { to.send(to.player.fleet()); }

void sendChips(Client& to) { to.send(to.player.bossChipList()); }

// So far he has no planets.
void sendPlanets(Client& to) {
	MSG_RESP_BOSSBUILD_LIST list{};
	listEngineers(to.player, list);
	to.send(list);
}

}  // namespace

const AnswerTable bossAnswers = {
    on(10700, sendFleet),
    on(10702, sendPlanets),
    on(10752, sendChips),
};
