// The player's friends, and how far they have come.
#include "Answers.h"
#include "People.h"
#include "net/messages/FriendRecords.h"

namespace {

// Who is the player's friend, and the highest stage that he has passed.
constexpr struct { std::uint32_t id, stage; } friends[] = {{101, 1003}, {102, 1005}};

void sendStages(Client& to) {
	MSG_RESP_GETSTAGEFRIENDINFO answer{};
	answer.last = 1;
	for (const auto& [id, stage] : friends) {
		const Person& person = *findPerson(id);
		StageFriend& row = answer.friends[answer.count++];
		row.stage = stage * 10 + 1;
		row.playerId = id;
		row.head = person.head;
		fillText(row.name, person.name);
	}
	to.send(answer);
}

}  // namespace

const AnswerTable friendAnswers = {on(10360, sendStages)};
