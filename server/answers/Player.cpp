// The player's values, name and picture, and what dialogs offer for diamonds.
#include "Answers.h"
#include "net/messages/PaidAction.h"
#include "net/messages/PlayerEvent.h"
#include "net/messages/SettingRecords.h"

namespace {

void sendValues(Client& to) { to.send(to.player.values()); }

void rename(Client& to, const RenameRequest& request) {
	to.player.name = fieldText(request.text);
	MSG_RESP_CHANGEUSNAME renamed{};
	fillText(renamed.name, to.player.name);
	to.send(renamed);
}

void hearEvent(Client& to, const PlayerEvent& event) {
	if (event.kind == PlayerEvent::headChosen) {
		to.player.head = event.value;
		return sendValues(to);
	}
	if (event.kind == PlayerEvent::guideLeft) to.player.guideStep = 0;
	MSG_RESP_EVALUATESTAR heard{};
	heard.kind = event.kind;
	to.send(heard);
}

// A purchase of action points brings all that are missing.
void buy(Client& to, const PaidAction& request) {
	constexpr int price = 50;
	constexpr std::uint32_t notEnoughDiamonds = 3015;
	Player& player = to.player;
	if (player.diamond < price) {
		refuse(to, request.ID, notEnoughDiamonds);
		return;
	}
	player.diamond -= price;
	if (request.kind == PaidAction::actionPoints) {
		player.action = 100;
		++player.buyActionNum;
	}
	MSG_RESP_OPENQUEU paid{};
	paid.kind = request.kind;
	paid.target = request.target;
	to.send(paid);
	sendValues(to);
}

}  // namespace

const AnswerTable playerAnswers = {
    on(10020, sendValues),
    on(hearEvent),
    on(rename, refusal<MSG_RESP_CHANGEUSNAME>),
    on(buy, refusal<MSG_RESP_OPENQUEU>),
};
