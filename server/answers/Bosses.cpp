// The player's boss fleet.
#include "Answers.h"

namespace {

void sendFleet(Client& to) { to.send(to.player.fleet()); }

void sendChips(Client& to) { to.send(to.player.bossChipList()); }

}  // namespace

// Does nothing for a boss who is already there. The sums are taken after he is enlisted, and sent
// before he is.
void greetBoss(Client& to, int id) {
	if (to.player.boss(id)) return;
	const Boss& boss = to.player.enlist(id);
	to.send(to.player.effectSums());
	to.send(Player::changeOf(boss, BossChange::add));
}

const AnswerTable bossAnswers = {
    on(10700, sendFleet),
    on(10752, sendChips),
};
