// What is sold during a fight, and for endless runs.
#include "net/messages/FightPurchases.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "Answers.h"

namespace {

constexpr std::uint32_t notSold = 1001, notEnoughGold = 8009, notEnoughDiamonds = 3015;
constexpr std::uint32_t bomb = 120011;

constexpr struct Package {
	std::uint32_t goods;  // the shop's row
	int bombs, diamonds;
} packages[] = {{5, 3, 10}, {7, 6, 18}, {8, 12, 30}, {9, 30, 60}};

constexpr std::uint32_t surprise = 120012;
constexpr struct Prop {
	std::uint32_t goods, type;
	int gold;
} props[] = {{3, bomb, 100}, {4, surprise, 200}, {10, 120013, 300}, {11, 120014, 300}};

// What the surprise can be: a row of random_buff, and how many it gives.
constexpr struct {
	std::uint16_t row;
	int value;
} surprises[] = {{1, 2}, {2, 0}, {3, 2}, {4, 0}, {1, 4}};

bool paid(Client& to, const MsgHead& request, int diamonds) {
	if (to.player.diamond < diamonds) {
		refuse(to, request.usMsgType, notEnoughDiamonds);
		return false;
	}
	to.player.diamond -= diamonds;
	return true;
}

// A new surprise takes the old one's place.
void sellProp(Client& to, const Prop& prop) {
	Player& player = to.player;
	if (player.gold < prop.gold) {
		refuse(to, MSG_REQ_BUY_UNLIMIT_PROPS::ID, notEnoughGold);
		return;
	}
	player.gold -= prop.gold;
	const std::size_t before = player.items.size();
	Props& item = player.give(prop.type);
	if (prop.type == surprise) {
		const auto& [row, value] = surprises[player.surprises++ % std::size(surprises)];
		item.count = 1;
		item.level = row;
		item.exp = value;
	}
	const bool isNew = player.items.size() > before;
	to.send(player.values());
	to.send(Player::changes({item}, isNew ? PropsChange::add : PropsChange::modify));
	MSG_RESP_BUY_UNLIMIT_PROPS answer{};
	answer.bought = item;
	answer.bought.count = 1;
	did(to, EndlessProp);
	to.send(answer);
}

void sell(Client& to, const MSG_REQ_BUY_UNLIMIT_PROPS& request) {
	if (const auto* prop = std::ranges::find(props, request.goods, &Prop::goods); prop != std::end(props))
		return sellProp(to, *prop);
	const auto* package = std::ranges::find(packages, request.goods, &Package::goods);
	if (package == std::end(packages)) {
		refuse(to, request.ID, notSold);
		return;
	}
	if (answeredAgain(to, request) || !paid(to, request, package->diamonds)) return;
	const std::size_t before = to.player.items.size();
	MSG_RESP_BUY_UNLIMIT_PROPS answer{};
	answer.where = MSG_RESP_BUY_UNLIMIT_PROPS::inFight;
	answer.bought = to.player.give(bomb, package->bombs);
	const bool isNew = to.player.items.size() > before;
	const auto change = Player::changes({answer.bought}, isNew ? PropsChange::add : PropsChange::modify);
	answerPurchase(to, request, bytesOf(change) + bytesOf(answer));
}

void revive(Client& to, const MSG_REQ_RELIVE& request) {
	auto& joined = to.player.joined;
	if (!joined.battle || request.battleId != joined.battle || !joined.settled.empty()) {
		refuse(to, request.ID, notSold);
		return;
	}
	if (answeredAgain(to, request) || !paid(to, request, to.player.revivalPrice * (joined.revivals + 1))) return;
	++joined.revivals;
	answerPurchase(to, request, bytesOf(MSG_RESP_RELIVE{}));
}

// What was asked for, whatever its place in the order of messages.
std::string bodyOf(const MsgHead& request) { return bytesOf(request).substr(sizeof(MsgHead)); }

}  // namespace

bool answeredAgain(Client& to, const MsgHead& request) {
	auto& last = to.player.purchase;
	if (!std::exchange(last.answerLost, false) || last.request != request.usMsgType || last.body != bodyOf(request))
		return false;
	to.connection.send(last.answer);
	to.send(to.player.values());  // from which the game takes the price once more
	return true;
}

void answerPurchase(Client& to, const MsgHead& request, const std::string& answer) {
	to.player.purchase = {request.usMsgType, bodyOf(request), answer, to.player.sequence};
	to.connection.send(answer);
}

const AnswerTable fightAnswers = {
    on(sell, refusal<MSG_RESP_BUY_UNLIMIT_PROPS>),
    on(revive, refusal<MSG_RESP_RELIVE>),
};
