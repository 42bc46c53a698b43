// The player's values, name and picture, and what dialogs offer for diamonds.
#include <algorithm>

#include "Answers.h"
#include "People.h"
#include "engine/core/Characters.h"
#include "net/messages/PaidAction.h"
#include "net/messages/PlayerEvent.h"
#include "net/messages/SettingRecords.h"

namespace {

void sendValues(Client& to) { to.send(to.player.values()); }

void rename(Client& to, const RenameRequest& request) {
	constexpr std::uint32_t nameWanted = 18030, wrongLength = 14003, taken = 27246;
	constexpr int shortest = 2, longest = 10;
	const std::string name = fieldText(request.text);
	const int length = eng::characters(name);
	const auto isHis = [&name](const Person& other) { return other.name == name; };
	if (name.find_first_not_of(' ') == name.npos) return refusal<MSG_RESP_CHANGEUSNAME>(to, nameWanted);
	if (length < shortest || length > longest) return refusal<MSG_RESP_CHANGEUSNAME>(to, wrongLength);
	if (std::ranges::any_of(people, isHis) || std::ranges::any_of(strangers, isHis))
		return refusal<MSG_RESP_CHANGEUSNAME>(to, taken);
	to.player.name = name;
	tellName(to);
}

// A code brings its reward once. The constant of that number says what it is.
void redeem(Client& to, const CodeRequest& request) {
	constexpr int taperReward = 9101, diamonds = 50;
	RedeemedCode answer{};
	answer.result = -1;
	if (fieldText(request.text) == "TAPER" && !to.player.hadTaper) {
		to.player.hadTaper = true;
		to.player.diamond += diamonds;
		sendValues(to);
		answer.result = taperReward;
	}
	to.send(answer);
}

void hearEvent(Client& to, const PlayerEvent& event) {
	if (event.kind == PlayerEvent::headChosen) {
		to.player.head = event.value;
		return sendValues(to);
	}
	if (event.kind == PlayerEvent::guideLeft) to.player.guideStep = 0;
	if (event.kind == PlayerEvent::rated) did(to, GameRated);
	if (event.kind == PlayerEvent::liked) did(to, GameLiked);
	MSG_RESP_EVALUATESTAR heard{};
	heard.kind = event.kind;
	to.send(heard);
}

constexpr std::uint32_t manyCards = 1412;  // the larger one of both offers

// What costs more each time a day.
Tries* triesOf(Player& player, PaidAction::Kind kind) {
	return kind == PaidAction::challenge       ? &player.challenges
	       : kind == PaidAction::moreDonations ? &player.donations
	       : kind == PaidAction::galaxyAttack  ? &player.attacks
	                                           : nullptr;
}

// 0: it isn't for sale. More attempts at a stage or the pirates would bring nothing, since there is no limit.
int priceOf(Player& player, const PaidAction& request) {
	constexpr int cheapAttacks = 5;
	if (Tries* tries = triesOf(player, request.kind)) {
		const int next = tries->bought() + 1;
		return next * (request.kind == PaidAction::galaxyAttack && next <= cheapAttacks ? 10 : 20);
	}
	if (request.kind == PaidAction::raid) return 20 * (player.raid.bought + 1);
	if (request.kind == PaidAction::diceRoll) return 20 * (player.board.bought() + 1);
	if (request.kind == PaidAction::sweepCards) return request.target == manyCards ? 900 : 200;
	return request.kind == PaidAction::moreFriends || request.kind == PaidAction::actionPoints ? 50 : 0;
}

// A purchase of action points brings all that are missing.
void buy(Client& to, const PaidAction& request) {
	constexpr std::uint32_t notEnoughDiamonds = 3015, noneLeft = 1021, allThere = 18019;
	constexpr int rollsForSale = 3;
	if (request.kind == PaidAction::engineer) return hurryEngineer(to, request);
	if (repair(to, request)) return;
	Player& player = to.player;
	if (request.kind == PaidAction::diceRoll && player.board.bought() >= rollsForSale)
		return refusal<MSG_RESP_OPENQUEU>(to, noneLeft);
	if (request.kind == PaidAction::actionPoints && player.action >= player.mostAction())
		return refusal<MSG_RESP_OPENQUEU>(to, allThere);
	const int price = priceOf(player, request);
	if (!price) return refusal<MSG_RESP_OPENQUEU>(to, noneLeft);
	if (player.diamond < price) {
		refuse(to, request.ID, notEnoughDiamonds);
		return;
	}
	player.diamond -= price;
	if (request.kind == PaidAction::moreFriends) player.friends.places += 5;
	if (request.kind == PaidAction::actionPoints) {
		player.action = std::max(player.action, player.mostAction());
		++player.buyActionNum;
	}
	if (Tries* tries = triesOf(player, request.kind)) tries->buy();
	if (request.kind == PaidAction::raid) {
		++player.tokens;
		++player.raid.bought;
	}
	if (request.kind == PaidAction::sweepCards) player.sweepCards += request.target == manyCards ? 50 : 10;
	if (request.kind == PaidAction::diceRoll) player.board.buyRoll(to);
	MSG_RESP_OPENQUEU paid{};
	paid.kind = request.kind;
	paid.target = request.target;
	sendValues(to);  // first: screens show them when they hear of the purchase
	to.send(paid);
}

}  // namespace

void tellName(Client& to) {
	MSG_RESP_CHANGEUSNAME named{};
	fillText(named.name, to.player.name);
	to.send(named);
}

const AnswerTable playerAnswers = {
    on(10020, sendValues),
    on(hearEvent),
    on(rename, refusal<MSG_RESP_CHANGEUSNAME>),
    on(redeem, refusal<RedeemedCode>),
    on(buy, refusal<MSG_RESP_OPENQUEU>),
};
