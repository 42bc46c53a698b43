// Gods that are for sale, and those that the player has had.
#include "net/messages/CardRecords.h"

#include <algorithm>
#include <iterator>

#include "Answers.h"
#include "net/MsgReader.h"

namespace {

constexpr std::uint32_t notSold = 1001, notEnoughDiamonds = 3015;

constexpr struct {
	std::uint32_t goods;  // the shop's row
	int diamonds;
} cards[] = {{10504, 500}, {30504, 100}, {410504, 2000}};

// The card shows a god at his best; he comes with one star and at grade 1.
void buyCard(Client& to, const MSG_REQ_BUYMONEY& request) {
	Player& player = to.player;
	const std::uint32_t god = request.goods / 10000 * 10000 + 101;
	const auto* card = std::ranges::find(cards, request.goods, [](const auto& card) { return card.goods; });
	MSG_RESP_BUYMONEY answer{};
	answer.kind = request.kind;
	if (request.kind != PurchaseGodCard || card == std::end(cards) || player.godsHad.contains(god)) {
		answer.result = notSold;
	} else if (player.diamond < card->diamonds) {
		answer.result = notEnoughDiamonds;
	} else {
		player.diamond -= card->diamonds;
		player.godsHad.insert(god);
		to.send(player.values());
	}
	to.send(answer);
}

void tellGodsHad(Client& to) {
	MSG_RESP_QUERY_GODBOSS answer{};
	for (const std::uint32_t god : to.player.godsHad) answer.ids[answer.gods++] = {static_cast<std::int32_t>(god)};
	endAfter(answer, answer.ids, answer.gods);
	to.send(answer);
}

}  // namespace

const AnswerTable cardAnswers = {
    on(buyCard, refusal<MSG_RESP_BUYMONEY>),
    on(10851, tellGodsHad),
};
