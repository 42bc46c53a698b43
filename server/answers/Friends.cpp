// The player's friends, and how far they have come.
#include "Answers.h"
#include "People.h"
#include "net/messages/FriendRecords.h"

namespace {

constexpr std::uint32_t friends[] = {101, 102};

void sendStages(Client& to) {
	MSG_RESP_GETSTAGEFRIENDINFO answer{};
	answer.last = 1;
	for (const std::uint32_t id : friends) {
		const Person& person = *findPerson(id);
		StageFriend& row = answer.friends[answer.count++];
		row.stage = person.stage * 10 + 1;
		row.playerId = id;
		row.head = person.head;
		fillText(row.name, person.name);
	}
	to.send(answer);
}

}  // namespace

const AnswerTable friendAnswers = {on(10360, sendStages)};
