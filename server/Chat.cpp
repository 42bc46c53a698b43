#include "Chat.h"

#include <algorithm>
#include <iterator>

#include "Answers.h"
#include "People.h"
#include "engine/core/Clock.h"
#include "net/MsgReader.h"

namespace {

constexpr std::size_t keptLines = 20;
constexpr int firstCall = 101, lastCall = 105;

constexpr struct {
	std::uint32_t id;
	const char* words;
} sayings[] = {{106, "The light stays on until the last one is home."},
               {101, "Is it supposed to smoke like that?"},
               {105, "Who counted the lamps today?"},
               {107, "I hit something! It was our own gate."},
               {103, "Tea is on. Bring your own cup."},
               {102, "Has anybody seen my left wingman?"},
               {112, "Second place is free. I checked."},
               {108, "Swap: one Coil for one night's sleep."},
               {104, "Good morning. Or evening. Who can tell."},
               {109, "I hardly snore. Any union?"},
               {111, "Never trust a cloud that hums."},
               {110, "Flies alone, eats alone, open to offers."}};

// What everybody hears of: an item, a god, pirates, a galaxy, the ranking.
constexpr struct {
	int kind;
	const char* text;
} notices[] = {{1, "Juno,602001"}, {11, "Wim,1"}, {2, "Otto,20101"}, {6, "Zita,4"}, {7, "Vesna"}};

constexpr struct {
	int kind;
	const char* text;
} calls[] = {{101, "Please help to repair my city!"},
             {102, "Please help to repair my armoury!"},
             {103, "Please help to repair my planet base!"},
             {104, "Please help my engineer!"}};

bool isCall(int kind) { return kind >= firstCall && kind <= lastCall; }
bool isHelp(int kind) { return kind >= firstCall + 100 && kind <= lastCall + 100; }

}  // namespace

MSG_CHAT_MESSAGE lineOf(const Person& person, ChatType channel, const std::string& text, int kind) {
	MSG_CHAT_MESSAGE line;
	line.head = person.head;
	line.vip = static_cast<std::uint8_t>(person.vip);
	line.sender = person.id;
	line.time = static_cast<std::uint32_t>(eng::wallSeconds());
	line.channel = static_cast<std::uint16_t>(channel);
	line.kind = static_cast<std::uint16_t>(kind);
	fillText(line.senderName, person.name);
	fillText(line.text, text);
	return line;
}

void Chat::enter(Client& to, int code) {
	if (code == MSG_REQ_CHAT::worldOverHub || code == MSG_REQ_CHAT::noWorldOverHub) {
		_overHub = code == MSG_REQ_CHAT::worldOverHub;
		return;
	}
	_open = code;
	if (code == ChatPrivate) _unread = 0;
	if (code == ChatUnion && !to.player.unionId) return;
	for (const MSG_CHAT_MESSAGE& line : _lines[code]) to.send(line);
}

bool Chat::add(const MSG_CHAT_MESSAGE& line) {
	auto& channel = _lines[line.channel];
	channel.push_back(line);
	if (channel.size() > keptLines) channel.pop_front();
	if (line.channel == _open || line.channel == ChatSystem) return true;
	if (line.channel == ChatPrivate) ++_unread;
	return line.channel == ChatPrivate || (line.channel == ChatWorld && _overHub);
}

// The system's channel is the server's own, and so are most kinds of lines.
bool Chat::mayGo(const Client& from, const MSG_CHAT_MESSAGE& line) const {
	if (fieldText(line.text).empty()) return false;
	if (isCall(line.kind)) return line.channel == ChatWorld;
	if (line.kind != 0 && !isHelp(line.kind)) return false;
	if (line.channel == ChatUnion) return from.player.unionId > 0;
	if (line.channel == ChatPrivate) return line.target == 0 || findPerson(line.target);
	return line.channel == ChatWorld;
}

// Who speaks is known from the connection, whatever the line says.
void Chat::say(Client& from, MSG_CHAT_MESSAGE line) {
	if (!mayGo(from, line)) return;
	const Player& player = from.player;
	line.sender = static_cast<std::uint32_t>(player.id);
	line.head = static_cast<std::uint8_t>(player.head);
	line.vip = static_cast<std::uint8_t>(player.vip);
	line.time = static_cast<std::uint32_t>(eng::wallSeconds());
	fillText(line.senderName, player.name);
	if (isHelp(line.kind)) return help(from, line);
	if (isCall(line.kind)) {
		constexpr int thinks = 5;
		if (!player.friends.ids.empty()) {
			const Person& helper = *findPerson(player.friends.ids[line.kind % player.friends.ids.size()]);
			_due.push_back({eng::wallSeconds() + thinks, lineOf(helper, ChatPrivate, "", 200 + line.kind)});
		}
		return from.send(line);
	}
	const Person* target = line.channel == ChatPrivate ? findPerson(line.target) : nullptr;
	fillText(line.targetName, target ? target->name : "");
	add(line);
	from.send(line);
}

// A friend's call is answered once.
void Chat::help(Client& from, const MSG_CHAT_MESSAGE& answer) {
	constexpr int pay = 200;
	auto& lines = _lines[ChatPrivate];
	const auto call = std::ranges::find_if(lines, [&](const MSG_CHAT_MESSAGE& line) {
		return line.sender == answer.target && line.kind + 100 == answer.kind;
	});
	if (call == lines.end()) return;
	lines.erase(call);
	from.player.mails.payHelp(*findPerson(answer.target), pay);
}

void Chat::tell(Client& to, const MSG_CHAT_MESSAGE& line) {
	if (line.kind > 300) {  // he has done it
		to.send(to.player.cityInfo());
		return to.send(line);
	}
	if (!add(line)) return;
	to.send(line);
	if (line.channel == ChatPrivate) to.send(to.player.news());
}

void Chat::pass(Client& to, bool lively) {
	if (lively) letOthersTalk(to);
	const std::int64_t now = eng::wallSeconds();
	for (const Due& due : _due)
		if (due.at <= now) tell(to, due.line);
	std::erase_if(_due, [now](const Due& due) { return due.at <= now; });
}

// One after the other. Now and then a friend asks for help, or there is news for everybody.
void Chat::letOthersTalk(const Client& to) {
	constexpr int pause = 40, firstPause = 15, round = 6, callTurn = 3, noticeTurn = 5;
	const std::int64_t now = eng::wallSeconds();
	if (now < _nextTalk) return;
	const bool first = !_nextTalk;
	_nextTalk = now + (first ? firstPause : pause);
	if (first) return;
	const int turn = _talks++, rounds = turn / round;
	if (turn % round == noticeTurn) {
		const auto& [kind, text] = notices[rounds % std::size(notices)];
		MSG_CHAT_MESSAGE notice = lineOf(people.front(), ChatSystem, text, kind);
		notice.sender = 0;
		_due.push_back({now, notice});
	} else if (turn % round == callTurn && !to.player.friends.ids.empty()) {
		const auto& [kind, text] = calls[rounds % std::size(calls)];
		const auto& friends = to.player.friends.ids;
		MSG_CHAT_MESSAGE call = lineOf(*findPerson(friends[rounds % friends.size()]), ChatPrivate, text, kind);
		call.target = static_cast<std::uint32_t>(to.player.id);
		fillText(call.targetName, to.player.name);
		_due.push_back({now, call});
	} else {
		const auto& [id, words] = sayings[turn % std::size(sayings)];
		_due.push_back({now, lineOf(*findPerson(id), ChatWorld, words)});
	}
}
