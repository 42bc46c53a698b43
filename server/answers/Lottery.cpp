// The lottery's draws, and the rewards of VIP levels.
#include <algorithm>
#include <iterator>

#include "Answers.h"
#include "engine/core/Clock.h"
#include "net/messages/DrawRecords.h"
#include "net/messages/VipRecords.h"

namespace {

constexpr std::uint32_t notSold = 1001, levelNotReached = 12016, notEnoughHonour = 29053, notEnoughDiamonds = 3015;
constexpr std::uint32_t smallCell = 100101, cell = 100102;

// Whatever falls, always the same one after another: nobody draws again by starting anew.
int luck(Player& player, int most) {
	unsigned mixed = ++player.draws * 2654435761u;
	mixed = (mixed ^ mixed >> 15) * 2246822519u;
	return static_cast<int>((mixed ^ mixed >> 13) % static_cast<unsigned>(most));
}

std::uint32_t material(Player& player, bool fine) {
	return 100011 + 10 * static_cast<std::uint32_t>(luck(player, 4)) + fine;
}

// Of any god whom he has.
std::uint32_t chip(Player& player) {
	constexpr std::uint32_t chips = 5000000, aster = 1;
	if (player.gods.empty()) return chips + aster;
	return chips + std::next(player.gods.begin(), luck(player, static_cast<int>(player.gods.size())))->first;
}

struct Prize {
	std::uint32_t type;
	int count = 1;
};

Prize draw(Player& player, int kind) {
	const int percent = luck(player, 100);
	switch (kind) {
		case 2: return {percent < 80 ? material(player, false) : smallCell};
		case 3: return {percent < 60 ? chip(player) : percent < 80 ? smallCell : cell};
		case 4: return percent < 60 ? Prize{material(player, true)} : Prize{chip(player), 3};
		default: break;
	}
	if (percent < 50) return {material(player, false)};
	if (percent < 75) return {smallCell};
	if (percent < 90) return {chip(player)};
	return {percent < 95 ? cell : material(player, true)};
}

// Takes the price. The draws for honour are free after a while.
std::uint32_t pay(Player& player, int kind) {
	constexpr struct {
		int kind;
		int Player::*currency;
		int price;
		int wait = 0;  // seconds until the next free one
	} prices[] = {{1, &Player::diamond, 20},
	              {10, &Player::diamond, 180},
	              {2, &Player::honor, 20, 4 * 3600},
	              {3, &Player::honor, 60, 24 * 3600},
	              {4, &Player::honor, 200, 3 * 24 * 3600}};
	const auto* price = std::ranges::find_if(prices, [kind](const auto& one) { return one.kind == kind; });
	if (price == std::end(prices)) return notSold;
	if (price->wait) {
		const std::vector<int> left = player.secondsToDraws();
		player.draw2 = left[0], player.draw3 = left[1], player.draw4 = left[2];
		player.drawsSeen = eng::wallSeconds();
		int& wait = kind == 2 ? player.draw2 : kind == 3 ? player.draw3 : player.draw4;
		if (wait == 0) {
			wait = price->wait;
			return 0;
		}
	}
	if (player.*price->currency < price->price)
		return price->currency == &Player::diamond ? notEnoughDiamonds : notEnoughHonour;
	player.*price->currency -= price->price;
	return 0;
}

void drawLots(Client& to, const MSG_REQ_LOTTO& request) {
	Player& player = to.player;
	const int kind = static_cast<int>(request.kind);
	MSG_RESP_OPENBOX answer{};
	answer.result = pay(player, kind);
	if (answer.result == 0) {
		std::vector<Prize> prizes;
		for (int i = 0; i < (kind == 10 ? 10 : 1); ++i) prizes.push_back(draw(player, kind));
		if (kind == 10) prizes.push_back({material(player, true)});
		to.send(player.values());
		for (const Prize& prize : prizes) {
			const Props item = give(to, prize.type, prize.count);
			answer.rewards[answer.count++] = {static_cast<std::uint32_t>(item.resType), prize.type,
			                                  static_cast<std::uint32_t>(prize.count)};
		}
		did(to, LotteryDraw, kind == 10 ? 10 : 1);
	}
	to.send(answer);
}

void payLevel(Client& to, const MSG_REQ_VIP_REWARD& request) {
	Player& player = to.player;
	const int level = static_cast<int>(request.level);
	const unsigned bit = level >= 1 && level <= 31 ? 1u << (level - 1) : 0;
	MSG_RESP_VIP_REWARD answer{};
	if (player.vipRewards & bit) {
		player.vipRewards &= ~bit;
		player.diamond += 20 * level;
		player.gold += 1000 * level;
		player.sweepCards += level;
		to.send(player.values());
	} else {
		answer.result = levelNotReached;
	}
	to.send(answer);
}

}  // namespace

const AnswerTable lotteryAnswers = {
    on(drawLots, refusal<MSG_RESP_OPENBOX>),
    on(payLevel, refusal<MSG_RESP_VIP_REWARD>),
};
