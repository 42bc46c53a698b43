#include "StandIn.h"

#include <poll.h>

#include <algorithm>
#include <utility>

#include "Signatures.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "hub/city/MgrBuilds.h"
#include "net/messages/LoginRecords.h"
#include "net/messages/TaskRecords.h"

void StandIn::pass() {
	greet(_login, _game.port());
	greet(_game, 0);
	for (Client& client : _clients) {
		client.connection.pass();
		while (const auto message = client.connection.take()) hear(client, *message);
	}
	_clients.remove_if([](const Client& client) { return !client.connection.open(); });
	const bool newDay = player.beginDay();
	if (newDay) defendPlace(player);
	if (newDay)
		forPlaying([](Client& client) {
			did(client, DayPlayed);
			client.player.board.tellValues(client);
		});
	if (newDay | player.regainAction()) sendValues();
	if (player.regainRaids()) {
		sendValues();
		sendCity();
	}
	if (lively) letFriendsWrite();
	if (isPlaying()) passPirates();
	passPlanets();
	forPlaying([this](Client& client) {
		room.pass(client, lively);
		unions.pass(client, lively);
		player.chat.pass(client, lively);
		player.board.pass(client);
		player.auction.pass(client, lively);
	});
	if (keep && std::ranges::any_of(_clients, [](const Client& client) { return client.connection.waits(); })) keep();
	for (Client& client : _clients) client.connection.flush();
}

void StandIn::wait(int ms) const {
	std::vector<pollfd> sockets{{_login.socket(), POLLIN, 0}, {_game.socket(), POLLIN, 0}};
	for (const Client& client : _clients) sockets.push_back({client.connection.socket(), POLLIN, 0});
	::poll(sockets.data(), sockets.size(), ms);
}

void StandIn::greet(Listener& at, int gamePort) {
	for (int socket = at.accept(); socket >= 0; socket = at.accept())
		_clients.emplace_back(socket, player, room, unions, gamePort).connection.beLate(_late);
}

void StandIn::hear(Client& client, const std::string& message) {
	requests.push_back(message);
	const auto& request = reinterpret_cast<const MsgHead&>(*message.data());
	const std::uint16_t id = request.usMsgType;
	if (_silent.contains(id)) return;
	if (id == _lost) {
		_lost = 0;
		client.connection.close();
	}
	if (id == 10001) changePlayer(request);
	if (const auto refused = _refused.find(id); refused != _refused.end() && ::refuse(client, id, refused->second))
		return;
	if (id == store::Purchase::messageId && client.gamePort) return credit(MsgReader(request).at<store::Purchase>(0));
	if (isRightlySigned(request, player.authToken)) return answer(client, request);
	eng::log("The server doesn't count a result with a wrong signature");
}

// One plays at a time, and an account that comes for the first time gets a new player.
void StandIn::changePlayer(const MsgHead& request) {
	const auto login = MsgReader(request).at<MSG_LOGIN_LS>(0);
	const std::int64_t account = login.qorId;
	if (account == player.account) return;
	const auto known = others.find(account);
	Player other = known == others.end() ? newPlayer(account) : known->second;
	if (known == others.end()) {
		other.guideStep = guideOfNewPlayers;
		other.signIn = signInOfNewPlayers;
	}
	if (fieldText(login.signedKey) != other.loginKey) return;
	others.erase(account);
	others.insert_or_assign(player.account, player);
	unions.application = {};  // it was the other one's
	room = {};                // likewise
	player = other;
	if (!unions.of(player)) player.unionId = 0;  // it may have gone, or sent him away
	unions.refreshTechs(player);
}

void StandIn::credit(const store::Purchase& purchase) {
	if (purchase.account != player.account) return eng::log("The server credits no purchase to an unknown account");
	player.diamond += purchase.diamonds + purchase.bonus;
	player.recharged(purchase.diamonds);
	if (purchase.card) player.startCard(static_cast<int>(purchase.card));
	sendEffects();
	sendValues();
	sendNews();  // by which the hub shows it
}

void StandIn::forPlaying(const std::function<void(Client&)>& act) {
	for (Client& client : _clients)
		if (client.plays()) act(client);
}

void StandIn::sendEffects() {
	forPlaying([this](Client& client) { client.send(player.effectSums()); });
}

void StandIn::sendValues() {
	forPlaying([this](Client& client) { client.send(player.values()); });
}

void StandIn::passPirates() {
	constexpr int hour = 3600, firstCity = 5;
	Pirates& pirates = player.pirates;
	const std::int64_t now = eng::wallSeconds();
	if (lively && player.city >= firstCity && now >= pirates.leaveAt + hour / 2) return sendPirates();
	if (!pirates.here() || now < pirates.leaveAt) return;
	player.damageArmoury();
	send(pirates.news(PiratesGone));
	pirates.go();
	sendCity();
}

void StandIn::sendPirates() {
	player.pirates.come(player.city);
	send(player.pirates.news(PiratesComing));
}

// Damaged bosses repair themselves, and whom the player has beaten strikes back.
void StandIn::passPlanets() {
	const std::int64_t now = eng::wallSeconds();
	const bool damaged = std::ranges::any_of(player.bosses, [](const auto& one) { return one.second.damage > 0; });
	const std::int64_t since = std::exchange(player.bossesSeen, damaged ? now : 0);
	const std::int64_t passed = std::max<std::int64_t>(now - since, 0);  // the clock may have been set back
	boundEngineers(player);
	if (since && repairBosses(player, static_cast<int>(passed)) && isPlaying()) {
		send(player.fleet());
		sendCity();
	}
	if (!lively || !isPlaying()) return;
	if (const Person* attacker = player.grudges.due()) raid(*attacker);
}

void StandIn::raid(const Person& attacker) {
	raidPlayer(player, attacker);
	sendValues();
	send(player.fleet());
	sendCity();
	sendNews();
}

bool StandIn::isPlaying() const {
	return std::ranges::any_of(_clients, [](const Client& client) { return client.plays(); });
}

void StandIn::sendCity() {
	forPlaying([this](Client& client) { client.send(player.cityInfo()); });
}

void StandIn::sendNews() {
	forPlaying([this](Client& client) { client.send(player.news()); });
}

// One a minute while somebody plays.
void StandIn::letFriendsWrite() {
	constexpr int pause = 60;
	const std::int64_t now = eng::wallSeconds();
	_nextMail = std::min(_nextMail, now + pause);  // the clock may have been set back
	if (now < _nextMail || !isPlaying()) return;
	const bool first = _nextMail == 0;
	_nextMail = now + pause;
	if (!first && player.friends.nextMail(player.mails, player.force())) sendNews();
}

void StandIn::sendUnion() {
	unions.refreshTechs(player);
	sendEffects();
	sendValues();
}

void StandIn::finishTasks(const std::vector<int>& ids) {
	MSG_RESP_NOTIFYMAINTASK finished{};
	for (const int id : ids) finished.ids[finished.count++] = {id};
	endAfter(finished, finished.ids, finished.count);
	send(finished);
}

void StandIn::send(const std::string& bytes) {
	for (Client& client : _clients) client.connection.send(bytes);
}

void StandIn::drop() { _clients.clear(); }

void StandIn::restart() {
	const std::string kept = textOf(*this);
	drop();
	static_cast<World&>(*this) = {};
	recall(*this, kept);
}

void StandIn::down() {
	_login.close();
	_game.close();
}

void StandIn::beLate(Lateness late) {
	_late = late;
	for (Client& client : _clients) client.connection.beLate(late);
}

void StandIn::up() {
	beLate({});
	_login.open();
	_game.open();
	_silent.clear();
	_lost = 0;
	_refused.clear();
}
