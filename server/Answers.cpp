#include "Answers.h"

#include <algorithm>
#include <iterator>

#include "net/messages/ItemRecords.h"
#include "net/messages/LoginRecords.h"
#include "net/messages/PaidAction.h"
#include "player/ItemTables.h"

namespace {

constexpr std::uint32_t wrongKey = 1000, notEnoughDiamonds = 3015, unknownItem = 1001;

void sendValues(Client& to) { to.send(to.player.values()); }

// ---- the login

void logInAtLoginServer(Client& to, const MsgReader& request) {
	const auto login = request.at<MSG_LOGIN_LS>(0);
	Player& player = to.player;
	if (login.qorId != player.account || fieldText(login.signedKey) != player.loginKey) {
		refuse(to, request.id(), 1);
		return;
	}
	static int sessions = 0;
	player.sessionKey = "session-" + std::to_string(++sessions);

	auto accepted = reply<MSG_RESP_LOGIN_LS>(10002);
	accepted.accountId = player.account;
	accepted.port = to.gamePort;
	fillText(accepted.ip, "127.0.0.1");
	fillText(accepted.sessionKey, player.sessionKey);
	to.send(accepted);
	to.known = true;
}

void sendBackpack(Client& to) {
	const std::vector<Props>& items = to.player.items;
	std::size_t sent = 0;
	do {
		auto page = reply<MSG_RESP_OPENBACK>(10101);
		while (page.count < std::size(page.items) && sent < items.size()) page.items[page.count++] = items[sent++];
		page.last = sent == items.size();
		to.send(page);
	} while (sent < items.size());
}

void logIn(Client& to, const MsgReader& request) {
	Player& player = to.player;
	if (player.sessionKey.empty() || fieldText(request.at<MSG_LOGIN>(0).sessionKey) != player.sessionKey) {
		refuse(to, request.id(), wrongKey);
		return;
	}
	player.authToken = "token-of-" + player.sessionKey;
	to.known = true;
	to.send(reply<MSG_RESP_LOGIN>(10004));
	to.send(player.state());
	sendBackpack(to);
}

void comeBack(Client& to, const MsgReader& request) {
	const auto relogin = request.at<MSG_RELOGIN>(0);
	Player& player = to.player;
	if (player.authToken.empty() || static_cast<int>(relogin.playerId) != player.id ||
	    fieldText(relogin.authToken) != player.authToken) {
		refuse(to, request.id(), wrongKey);
		return;
	}
	auto accepted = reply<MSG_RESP_RELOGIN>(10053);
	accepted.sequence = player.sequence;
	to.known = true;
	to.send(accepted);
}

// ---- the player

void refresh(Client& to, const MsgReader&) { sendValues(to); }

void rename(Client& to, const MsgReader& request) {
	to.player.name = request.text(12, 32);
	to.send(Reply(10037, 48).text(16, 32, to.player.name));
}

// What dialogs offer for diamonds. A purchase of action points brings all that are missing.
void buy(Client& to, const MsgReader& request) {
	constexpr int price = 50;
	Player& player = to.player;
	const auto kind = request.at<std::uint8_t>(16);
	if (player.diamond < price) {
		refuse(to, request.id(), notEnoughDiamonds);
		return;
	}
	player.diamond -= price;
	if (kind == PaidAction::actionPoints) {
		player.action = 100;
		++player.buyActionNum;
	}
	auto paid = reply<MSG_RESP_OPENQUEU>(10022);
	paid.kind = kind;
	paid.target = request.at<std::uint32_t>(12);
	to.send(paid);
	sendValues(to);
}

// ---- items

void sendChanges(Client& to, const std::vector<Props>& items) {
	auto changes = reply<MSG_RESP_REFRESHPROPS>(10575);
	for (const Props& item : items) changes.changes[changes.count++] = {PropsChange::modify, {}, item};
	changes.usMsgSize = static_cast<std::uint16_t>(20 + items.size() * sizeof(PropsChange));
	to.send(changes);
}

void equip(Client& to, const MsgReader& request) {
	const auto slot = [](const Props& item) { return item.typeId / 100000; };
	const auto group = request.at<std::uint32_t>(16);
	Props* item = to.player.item(request.at<std::uint32_t>(12));
	if (!item || item->resType != ResEquip || group < 1 || group > 4) {
		refuse(to, request.id(), unknownItem);
		return;
	}
	std::vector<Props> changed;
	for (Props& other : to.player.items) {
		if (&other == item || other.usedBy != group || slot(other) != slot(*item)) continue;
		other.usedBy = 0;
		changed.push_back(other);
	}
	item->usedBy = group;
	changed.push_back(*item);
	to.send(reply<MSG_RESP_USE_EQUIP>(10572));
	sendChanges(to, changed);
}

// ---- empty lists

template <std::uint16_t id, std::uint16_t size>
void nothing(Client& to, const MsgReader&) {
	to.send(Reply(id, size));
}
void noStages(Client& to, const MsgReader&) { to.send(Reply(10203, 16).put<std::uint8_t>(13, 1)); }  // the last page

void silence(Client&, const MsgReader&) {}

// What it takes to refuse a request: the reply that holds the result, and where.
struct Refusal {
	std::uint16_t id = 0, size = 0, at = 12;
};

const struct Answer {
	std::uint16_t request;
	void (*give)(Client&, const MsgReader&);
	Refusal refusal = {};
} answers[] = {
    {9999, silence},
    {10001, logInAtLoginServer, {10002, 88}},
    {10003, logIn, {10004, 16}},
    {10020, refresh},
    {10021, buy, {10022, 25, 21}},
    {10036, rename, {10037, 48}},
    {10052, comeBack, {10053, 20}},
    {10202, noStages},
    {10571, equip, {10572, 16}},
    {10700, nothing<10701, 616>},
    {10702, nothing<10703, 220>},
    {10752, nothing<10753, 136>},
};

const Answer* find(std::uint16_t request) {
	const auto* found = std::find_if(std::begin(answers), std::end(answers),
	                                 [request](const Answer& answer) { return answer.request == request; });
	return found == std::end(answers) ? nullptr : found;
}

// Before a login a client says nothing else, or what still waited when its last connection was lost.
bool mayAsk(const Client& client, std::uint16_t request) {
	if (client.gamePort) return request == 10001;
	return client.known || request == 10003 || request == 10052;
}

}  // namespace

void answer(Client& to, const MsgHead& request) {
	if (!mayAsk(to, request.usMsgType)) return;
	if (to.known) to.player.sequence = static_cast<int>(request.unSeqId);
	if (const Answer* answer = find(request.usMsgType)) return answer->give(to, MsgReader(request));
	to.send(Reply(10302, 22));  // no news, which ends the game's waiting
}

bool refuse(Client& to, std::uint16_t request, std::uint32_t result) {
	const Answer* answer = find(request);
	if (!answer || !answer->refusal.id) return false;
	const auto& [id, size, at] = answer->refusal;
	to.send(Reply(id, size).put(at, result));
	if (!to.known) to.connection.closeSoon();
	return true;
}
