#include "Answers.h"

#include <map>
#include <stdexcept>
#include <string>
#include <utility>

#include "engine/core/Clock.h"

namespace {

std::map<std::uint16_t, const Answer*> allAnswers() {
	std::map<std::uint16_t, const Answer*> all;
	for (const AnswerTable* topic :
	     {&loginAnswers,   &playerAnswers,  &itemAnswers,      &stageAnswers,  &bossAnswers,    &fightAnswers,
	      &friendAnswers,  &endlessAnswers, &equipmentAnswers, &godAnswers,    &mailAnswers,    &cardAnswers,
	      &profileAnswers, &talentAnswers,  &exchangeAnswers,  &rankAnswers,   &chatAnswers,    &unionAnswers,
	      &galaxyAnswers,  &raidAnswers,    &raisingAnswers,   &planetAnswers, &lotteryAnswers, &taskAnswers,
	      &boardAnswers,   &auctionAnswers, &activityAnswers}) {
		for (const Answer& answer : *topic) {
			if (!all.emplace(answer.request, &answer).second)
				throw std::logic_error("request " + std::to_string(answer.request) + " has an answer already");
		}
	}
	return all;
}

const Answer* find(std::uint16_t request) {
	static const auto all = allAnswers();
	const auto found = all.find(request);
	return found == all.end() ? nullptr : found->second;
}

// Before a login a client says nothing else, or what still waited when its last connection was lost.
bool mayAsk(const Client& client, std::uint16_t request) {
	if (client.gamePort) return request == 10001;
	return client.known || request == 10003 || request == 10052;
}

// What was said in the last second may still be on its way: the game can have asked before it heard of that.
void noteWhatIsKnown(Player& player) {
	constexpr std::int64_t longestWay = 1000;  // ms
	auto& told = player.told;
	const std::int64_t before = std::exchange(told.askedAt, eng::steadyMillis());
	if (told.city == 0 || told.askedAt - before >= longestWay) {
		told.name = player.name;
		told.items = player.items;
	}
	told.gods = player.gods;  // whose rise is told from one form to the next
	told.city = player.city;  // and must not be seen twice
}

}  // namespace

void answer(Client& to, const MsgHead& request) {
	if (!mayAsk(to, request.usMsgType)) return;
	constexpr std::uint16_t heartbeat = 9999;  // may follow at once on a request whose answer is lost
	if (to.known) to.player.sequence = static_cast<int>(request.unSeqId);
	if (to.known && request.usMsgType != heartbeat) noteWhatIsKnown(to.player);
	if (const Answer* answer = find(request.usMsgType)) return answer->give(to, *PaddedMsg(request));
	to.send(to.player.news());  // which ends the game's waiting
}

bool refuse(Client& to, std::uint16_t request, std::uint32_t result) {
	const Answer* answer = find(request);
	if (!answer || !answer->refuse) return false;
	answer->refuse(to, result);
	if (!to.known) to.connection.closeSoon();
	return true;
}
