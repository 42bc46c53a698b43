// The campaign. So far nobody has reached anything in it.
#include "Answers.h"

namespace {

void sendNoStages(Client& to) {
	to.send(Reply(10203, 16).put<std::uint8_t>(13, 1));  // the last page
}

}  // namespace

const AnswerTable stageAnswers = {
    on(10202, sendNoStages),
};
