// The boss fleet. So far it is empty.
#include "Answers.h"

namespace {

template <std::uint16_t id, std::uint16_t size>
void emptyList(Client& to) {
	to.send(Reply(id, size));
}

}  // namespace

const AnswerTable bossAnswers = {
    on(10700, emptyList<10701, 616>),
    on(10702, emptyList<10703, 220>),
    on(10752, emptyList<10753, 136>),
};
