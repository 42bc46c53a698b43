// What the shop sells for the player's own diamonds and honour: gold, energy and gods.
#include "net/messages/CardRecords.h"

#include <algorithm>
#include <iterator>

#include "Answers.h"
#include "net/MsgReader.h"

namespace {

constexpr std::uint32_t notSold = 1001, notEnoughHonour = 29053, notEnoughDiamonds = 3015;

constexpr struct Card {
	std::uint32_t goods;  // the shop's row
	// Names the balance that pays. It also decides in sell which shortage is reported.
	int Player::*currency;
	int price;
} cards[] = {{30504, &Player::diamond, 100},
             {50504, &Player::honor, 500},
             {70504, &Player::diamond, 300},
             {80504, &Player::diamond, 600},
             {410504, &Player::diamond, 2000}};

constexpr struct Goods {
	std::uint32_t goods;  // the shop's row
	// The balance that grows; the price of these rows is in diamonds.
	int Player::*what;
	int count, diamonds;
} rows[] = {{1, &Player::gold, 1000, 10},
            {2, &Player::gold, 5000, 45},
            {12, &Player::gold, 20000, 160},
            {6, &Player::energy, 500, 10},
            {13, &Player::energy, 2000, 35}};

// Row 2 takes 45 diamonds and adds 5000 gold. An unknown row or too few diamonds ends it before
// either balance is touched.
std::uint32_t sellRow(Client& to, std::uint32_t goods) {
	const Goods* row = std::ranges::find(rows, goods, &Goods::goods);
	if (row == std::end(rows)) return notSold;
	if (to.player.diamond < row->diamonds) return notEnoughDiamonds;
	to.player.diamond -= row->diamonds;
	to.player.*row->what += row->count;
	to.send(to.player.values());
	return 0;
}

// Gives 0 or the reason for refusing, which buy puts in its answer. Shop rows go to sellRow; what
// follows is for god cards.
std::uint32_t sell(Client& to, const MSG_REQ_BUYMONEY& request) {
	if (request.kind == PurchaseShopRow) return sellRow(to, request.goods);
	Player& player = to.player;
	const std::uint32_t goods = request.goods;
	const Card* card = std::ranges::find(cards, goods, &Card::goods);
	// The search must be seen to have succeeded before the card is read. A god whom the player
	// already has isn't sold again.
	if (request.kind != PurchaseGodCard || card == std::end(cards) || player.god(card->goods)) return notSold;
	if (player.*card->currency < card->price)
		return card->currency == &Player::diamond ? notEnoughDiamonds : notEnoughHonour;
	player.*card->currency -= card->price;
	to.send(player.values());
	// For goods 410504 the division drops the last four digits, and 410101 comes.
	greetGod(to, card->goods / 10000 * 10000 + 101);  // the card shows him at his best; he comes as a beginner
	return 0;
}

// The new balances, and a new god, are sent during the sale, so they go ahead of this answer.
void buy(Client& to, const MSG_REQ_BUYMONEY& request) {
	MSG_RESP_BUYMONEY answer{};
	answer.result = sell(to, request);
	answer.kind = request.kind;
	to.send(answer);
}

void tellGodsHad(Client& to) {
	MSG_RESP_QUERY_GODBOSS answer{};
	// The count rises with each god written, and then tells where the list ends.
	for (const auto& [type, god] : to.player.gods) answer.ids[answer.gods++] = {static_cast<std::int32_t>(god.id)};
	endAfter(answer, answer.ids, answer.gods);
	to.send(answer);
}

}  // namespace

const AnswerTable cardAnswers = {
    on(buy, refusal<MSG_RESP_BUYMONEY>),
    on(10851, tellGodsHad),
};
