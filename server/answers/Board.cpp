// The board game, whose rules lie in Board.
#include "Board.h"

#include "Answers.h"

namespace {

// An operation that is neither of the two changes nothing and gets no answer.
void play(Client& to, const BoardRequest& request) {
	if (request.operation == BoardRequest::enter) to.player.board.enter(to);
	if (request.operation == BoardRequest::roll) to.player.board.roll(to);
}

// A refusal looks like a roll: its number is -1, and it names no pieces.
void refuse(Client& to, std::uint32_t) {
	MSG_RESP_LUDO_ENTER answer{};
	answer.operation = MSG_RESP_LUDO_ENTER::rolled;
	answer.rolledNumber = -1;
	endAfter(answer, answer.pieces, 0);
	to.send(answer);
}

}  // namespace

const AnswerTable boardAnswers = {on(play, refuse)};
