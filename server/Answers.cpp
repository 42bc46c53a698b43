#include "Answers.h"

namespace {

const Answer* find(std::uint16_t request) {
	for (const AnswerTable* topic :
	     {&loginAnswers,   &playerAnswers,  &itemAnswers,      &stageAnswers,  &bossAnswers,    &fightAnswers,
	      &friendAnswers,  &endlessAnswers, &equipmentAnswers, &godAnswers,    &mailAnswers,    &cardAnswers,
	      &profileAnswers, &talentAnswers,  &exchangeAnswers,  &rankAnswers,   &chatAnswers,    &unionAnswers,
	      &galaxyAnswers,  &raidAnswers,    &raisingAnswers,   &planetAnswers, &lotteryAnswers, &taskAnswers,
	      &boardAnswers,   &auctionAnswers, &activityAnswers}) {
		for (const Answer& answer : *topic) {
			if (answer.request == request) return &answer;
		}
	}
	return nullptr;
}

// Before a login a client says nothing else, or what still waited when its last connection was lost.
bool mayAsk(const Client& client, std::uint16_t request) {
	if (client.gamePort) return request == 10001;
	return client.known || request == 10003 || request == 10052;
}

}  // namespace

void answer(Client& to, const MsgHead& request) {
	if (!mayAsk(to, request.usMsgType)) return;
	constexpr std::uint16_t heartbeat = 9999;  // may follow at once on a request whose answer is lost
	if (to.known) to.player.sequence = static_cast<int>(request.unSeqId);
	if (to.known && request.usMsgType != heartbeat)
		to.player.told = {to.player.name, to.player.city, to.player.items, to.player.gods};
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
