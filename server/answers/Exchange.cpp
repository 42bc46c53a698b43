// The exchange with a god: four spare Dart parts for one of his own, or two of his chips for one of his group.
#include <algorithm>
#include <iterator>
#include <utility>

#include "Answers.h"
#include "net/messages/ExchangeRecords.h"

namespace {

constexpr std::uint32_t impossible = 1011, notEnoughDiamonds = 3015;

// As the content has it.
constexpr std::uint32_t chip = 5000000, darts[] = {301001, 501001, 401001, 601001};
constexpr int chipsOfExchange = 2;
constexpr struct Giver {
	std::uint32_t type, series;  // of his parts
	int group, quality;          // of his chips
} gods[] = {{1, 1, 1, 1}, {2, 2, 1, 1}, {3, 1, 1, 1}, {4, 2, 2, 3}, {5, 3, 2, 3},
            {6, 3, 2, 3}, {7, 3, 3, 4}, {8, 4, 3, 4}, {41, 4, 3, 4}};

// What he may give, in the order in which the game shows it.
std::vector<std::uint32_t> candidatesOf(const Giver& god, bool parts) {
	std::vector<std::uint32_t> types;
	if (parts) {
		for (const std::uint32_t dart : darts) types.push_back(dart + 1000 * (god.series - 1) + 1);
		return types;
	}
	types.push_back(chip + god.type);
	for (const Giver& other : gods)
		if (other.group == god.group && other.type != god.type) types.push_back(chip + other.type);
	return types;
}

// Takes out what the player won't have, and returns the price of that.
int strikeOut(std::vector<std::uint32_t>& types, std::uint32_t struck) {
	constexpr int prices[] = {10, 20, 30};
	int price = 0, removals = 0;
	for (std::size_t i = types.size(); i-- > 0;) {
		if (!(struck >> i & 1)) continue;
		types.erase(types.begin() + static_cast<std::ptrdiff_t>(i));
		price += removals < 3 ? prices[removals++] : 0;
	}
	return price;
}

// The one in which least has been put.
Props* spare(Player& player, std::uint32_t type) {
	Props* least = nullptr;
	for (Props& item : player.items) {
		const bool isSpare = item.typeId == type && item.count > 0 && !item.usedBy && item.lock <= 0;
		if (isSpare && (!least || std::pair(item.level, item.exp) < std::pair(least->level, least->exp))) least = &item;
	}
	return least;
}

// What is given away, each item as often as it is needed, and the price of what is missing.
int gather(Player& player, const Giver& god, bool parts, std::vector<Props*>& given) {
	constexpr int diamondsOfPart = 20, diamondsOfChip = 5;
	if (parts) {
		for (const std::uint32_t dart : darts)
			if (Props* part = spare(player, dart)) given.push_back(part);
		return diamondsOfPart * static_cast<int>(std::size(darts) - given.size());
	}
	Props* chips = spare(player, chip + god.type);
	const int there = chips ? std::min(chips->count, chipsOfExchange) : 0;
	given.assign(there, chips);
	return diamondsOfChip * god.quality * (chipsOfExchange - there);
}

void exchange(Client& to, const MSG_REQ_CONVERSATION& request) {
	Player& player = to.player;
	const bool parts = request.kind == request.parts;
	const auto* god = std::ranges::find_if(gods, [&](const Giver& god) { return god.type == request.god; });
	if (god == std::end(gods) || (!parts && request.kind != request.chips))
		return refusal<MSG_RESP_CONVERSATION>(to, impossible);
	std::vector<std::uint32_t> candidates = candidatesOf(*god, parts);
	std::vector<Props*> given;
	const int price = strikeOut(candidates, request.struck) + gather(player, *god, parts, given);
	if (candidates.empty()) return refusal<MSG_RESP_CONVERSATION>(to, impossible);
	if (player.diamond < price) return refusal<MSG_RESP_CONVERSATION>(to, notEnoughDiamonds);

	player.diamond -= price;
	std::vector<Props> gone;
	for (Props* item : given)
		if (--item->count < 1) gone.push_back(*item);
	to.send(Player::changes(gone, PropsChange::remove));
	MSG_RESP_CONVERSATION answer{};
	answer.reward = candidates[player.exchanges++ % candidates.size()];
	const Props reward = player.give(answer.reward);
	if (parts) to.send(Player::changes({reward}, PropsChange::add));
	to.send(player.chips());
	std::erase_if(player.items, [](const Props& item) { return item.count < 1; });
	to.send(player.values());
	to.send(answer);
}

}  // namespace

const AnswerTable exchangeAnswers = {on(exchange, refusal<MSG_RESP_CONVERSATION>)};
