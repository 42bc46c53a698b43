// The login at both servers, and the way back after a loss.
#include "Answers.h"
#include "hub/city/MgrBuilds.h"
#include "net/messages/ItemRecords.h"
#include "net/messages/LoginRecords.h"
#include "player/ItemTables.h"
#include "pvp/MgrBattlePVP.h"

namespace {

constexpr std::uint32_t unknownAccount = 1, wrongKey = 1000;
constexpr std::uint8_t chinese = 1;  // of the languages

void logInAtLoginServer(Client& to, const MSG_LOGIN_LS& login) {
	Player& player = to.player;
	if (login.qorId != player.account || fieldText(login.signedKey) != player.loginKey) {
		refuse(to, login.ID, unknownAccount);
		return;
	}
	static int sessions = 0;
	player.sessionKey = "session-" + std::to_string(++sessions);

	MSG_RESP_LOGIN_LS accepted{};
	accepted.accountId = player.account;
	accepted.port = to.gamePort;
	fillText(accepted.ip, "127.0.0.1");
	fillText(accepted.sessionKey, player.sessionKey);
	to.send(accepted);
	to.known = true;
}

void sendBackpack(Client& to) {
	std::vector<Props> items = to.player.items;
	std::erase_if(items, [](const Props& item) { return item.resType == ResGodChip; });
	std::size_t sent = 0;
	do {
		MSG_RESP_OPENBACK page{};
		while (page.count < std::size(page.items) && sent < items.size()) page.items[page.count++] = items[sent++];
		page.last = sent == items.size();
		to.send(page);
	} while (sent < items.size());
}

// Who are there already.
void tellPirates(Client& to) {
	const Pirates& pirates = to.player.pirates;
	if (pirates.raid) to.send(pirates.news(pirates.here() ? PiratesComing : PiratesGone));
}

// A name that he has chosen himself stays.
void speakChinese(Player& player) {
	player.chat.speakChinese();
	if (player.name == Player(player.account).name) player.name = "飞行员" + std::to_string(player.account);
}

void logIn(Client& to, const MSG_LOGIN& login) {
	Player& player = to.player;
	if (player.sessionKey.empty() || fieldText(login.sessionKey) != player.sessionKey) {
		refuse(to, login.ID, wrongKey);
		return;
	}
	player.authToken = "token-of-" + player.sessionKey;
	to.known = true;
	if (login.language == chinese) speakChinese(player);
	player.chat.enter(to, MSG_REQ_CHAT::leave);  // the last game may have ended in it
	to.send(MSG_RESP_LOGIN{});
	to.send(player.state());
	to.send(player.cityInfo());
	to.send(player.effectSums());
	signIn(to);
	to.send(player.values());  // which also tell his union, and what counts in raids
	sendBackpack(to);
	sendGods(to);
	tellPirates(to);
	offerHangar(to);  // the last game may have ended in the middle of it
	to.send(player.news());
}

void comeBack(Client& to, const MSG_RELOGIN& login) {
	Player& player = to.player;
	if (player.authToken.empty() || static_cast<int>(login.playerId) != player.id ||
	    fieldText(login.authToken) != player.authToken) {
		refuse(to, login.ID, wrongKey);
		return;
	}
	MSG_RESP_RELOGIN accepted{};
	accepted.sequence = player.sequence;
	player.purchase.answerLost = player.purchase.request && player.purchase.sequence == player.sequence;
	to.known = true;
	to.send(accepted);
	to.send(player.values());
	to.send(player.effectSums());
	MSG_RESP_CITYINFO city = player.cityInfo();
	if (player.told.city) city.levelBefore = static_cast<std::uint8_t>(player.told.city);
	to.send(city);
	if (player.name != player.told.name) tellName(to);
	tellItems(to);
	tellGods(to);
	const bool fightsThem = player.raid.kind == RaidPirates && player.raid.enemy;  // what he has done to them counts on
	if (!fightsThem) tellPirates(to);
	to.send(player.news());
}

void silence(Client&) {}

}  // namespace

const AnswerTable loginAnswers = {
    on(9999, silence),
    on(logInAtLoginServer, refusal<MSG_RESP_LOGIN_LS>),
    on(logIn, refusal<MSG_RESP_LOGIN>),
    on(comeBack, refusal<MSG_RESP_RELOGIN>),
};
