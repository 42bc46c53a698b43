// What is sold during a fight.
#include "net/messages/FightPurchases.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "Answers.h"

namespace {

constexpr std::uint32_t notSold = 1001, notEnoughDiamonds = 3015;
constexpr std::uint32_t bomb = 120011;

constexpr struct Package {
	std::uint32_t goods;  // the shop's row
	int bombs, diamonds;
} packages[] = {{5, 3, 10}, {7, 6, 18}, {8, 12, 30}, {9, 30, 60}};

std::string bytes(const MsgHead& record) { return {reinterpret_cast<const char*>(&record), record.usMsgSize}; }

// What was asked for, whatever its place in the order of messages.
std::string bodyOf(const MsgHead& request) { return bytes(request).substr(sizeof(MsgHead)); }

// A purchase whose answer was lost with the connection is answered again, and costs nothing.
bool answeredAgain(Client& to, const MsgHead& request) {
	auto& last = to.player.purchase;
	if (!std::exchange(last.answerLost, false) || last.request != request.usMsgType || last.body != bodyOf(request))
		return false;
	to.connection.send(last.answer);
	return true;
}

bool paid(Client& to, const MsgHead& request, int diamonds) {
	if (to.player.diamond < diamonds) {
		refuse(to, request.usMsgType, notEnoughDiamonds);
		return false;
	}
	to.player.diamond -= diamonds;
	return true;
}

void answerPurchase(Client& to, const MsgHead& request, const std::string& answer) {
	to.player.purchase = {request.usMsgType, bodyOf(request), answer, to.player.sequence};
	to.connection.send(answer);
}

void sellBombs(Client& to, const MSG_REQ_BUY_UNLIMIT_PROPS& request) {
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
	answerPurchase(to, request, bytes(change) + bytes(answer));
}

void revive(Client& to, const MSG_REQ_RELIVE& request) {
	auto& joined = to.player.joined;
	if (!joined.battle || request.battleId != joined.battle || !joined.settled.empty()) {
		refuse(to, request.ID, notSold);
		return;
	}
	if (answeredAgain(to, request) || !paid(to, request, to.player.revivalPrice * (joined.revivals + 1))) return;
	++joined.revivals;
	answerPurchase(to, request, bytes(MSG_RESP_RELIVE{}));
}

}  // namespace

const AnswerTable fightAnswers = {
    on(sellBombs, refusal<MSG_RESP_BUY_UNLIMIT_PROPS>),
    on(revive, refusal<MSG_RESP_RELIVE>),
};
