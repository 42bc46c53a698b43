// The player's friends, and how far they have come.
#include "Answers.h"
#include "net/messages/FriendRecords.h"

namespace {

constexpr struct {
	std::uint32_t id;
	const char* name;
	std::uint8_t head;
	std::uint32_t stage;  // the highest that he has passed
} friends[] = {{101, "Bex", 2, 1003}, {102, "Ivo", 4, 1005}};

void sendStages(Client& to) {
	MSG_RESP_GETSTAGEFRIENDINFO answer{};
	answer.last = 1;
	for (const auto& [id, name, head, stage] : friends) {
		StageFriend& row = answer.friends[answer.count++];
		row.stage = stage * 10 + 1;
		row.playerId = id;
		row.head = head;
		fillText(row.name, name);
	}
	to.send(answer);
}

}  // namespace

const AnswerTable friendAnswers = {on(10360, sendStages)};
