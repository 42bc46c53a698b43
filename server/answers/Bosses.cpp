// The player's boss fleet.
#include "Answers.h"

namespace {

void sendFleet(Client& to) { to.send(to.player.fleet()); }

void sendChips(Client& to) { to.send(to.player.bossChipList()); }

}  // namespace

void greetBoss(Client& to, int id) {
	if (to.player.boss(id)) return;
	MSG_RESP_REFRESHBOSSS news{};
	news.changes[news.count++] = {BossChange::add, {}, to.player.enlist(id)};
	endAfter(news, news.changes, news.count);
	to.send(to.player.effectSums());
	to.send(news);
}

const AnswerTable bossAnswers = {
    on(10700, sendFleet),
    on(10752, sendChips),
};
