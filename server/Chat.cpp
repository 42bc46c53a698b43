#include "Chat.h"

#include <algorithm>
#include <iterator>
#include <utility>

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
             {102, "Please help to repair my hangar!"},
             {103, "Please help to repair my planet base!"},
             {104, "Please help my engineer!"}};

bool isCall(int kind) { return kind >= firstCall && kind <= lastCall; }
bool isHelp(int kind) { return kind >= firstCall + 100 && kind <= lastCall + 100; }

const char* wordsOf(const Person& person) {
	const auto said = std::ranges::find_if(sayings, [&](auto& one) { return one.id == person.id; });
	return said == std::end(sayings) ? "Hello." : said->words;
}

MSG_CHAT_MESSAGE toPlayer(const Player& player, const Person& from, const char* words, int kind) {
	MSG_CHAT_MESSAGE line = lineOf(from, ChatPrivate, words, kind);
	line.target = static_cast<std::uint32_t>(player.id);
	fillText(line.targetName, player.name);
	return line;
}

// Every second one is for the world. Between them a friend calls for help, somebody of the player's union speaks, or there
// is news.
MSG_CHAT_MESSAGE nextLine(const Client& to, int turn) {
	const Player& player = to.player;
	const int round = turn / 6;
	const auto next = [round](const auto& list) -> auto& { return list[round % std::size(list)]; };
	if (turn % 6 == 1 && !player.friends.ids.empty()) {
		const auto& [kind, words] = next(calls);
		return toPlayer(player, *findPerson(next(player.friends.ids)), words, kind);
	}
	if (turn % 6 == 3) {
		const auto& [kind, text] = next(notices);
		MSG_CHAT_MESSAGE notice = lineOf(people.front(), ChatSystem, text, kind);
		notice.sender = 0;
		return notice;
	}
	if (const Union* own = turn % 6 == 5 ? to.unions.of(player) : nullptr)
		if (const Person* mate = findPerson(next(own->members).id)) return lineOf(*mate, ChatUnion, wordsOf(*mate));
	const auto& [id, words] = sayings[turn / 2 % std::size(sayings)];
	return lineOf(*findPerson(id), ChatWorld, words);
}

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

void Chat::addLater(const MSG_CHAT_MESSAGE& line) { _due.push_back({eng::wallSeconds(), line}); }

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
	line.usMsgSize = sizeof line;  // it is kept and sent on
	line.sender = static_cast<std::uint32_t>(player.id);
	line.head = static_cast<std::uint8_t>(player.head);
	line.vip = static_cast<std::uint8_t>(player.vip);
	line.time = static_cast<std::uint32_t>(eng::wallSeconds());
	fillText(line.senderName, player.name);
	if (isHelp(line.kind)) return help(from, line);
	if (isCall(line.kind)) {
		callFriends(player.friends.ids, line.kind);
		return from.send(line);
	}
	const Person* target = line.channel == ChatPrivate ? findPerson(line.target) : nullptr;
	fillText(line.targetName, target ? target->name : "");
	if (target) _spokenTo = target->id;
	add(line);
	from.send(line);
}

// One repairs, but all shoot at pirates.
void Chat::callFriends(const std::vector<std::uint32_t>& friends, int call) {
	constexpr int thinks = 5;
	std::int64_t at = eng::wallSeconds() + thinks;
	for (const std::uint32_t id : friends) {
		_due.push_back({at++, lineOf(*findPerson(id), ChatPrivate, "", 200 + call)});
		if (call != MSG_CHAT_MESSAGE::helpPirates) return;
	}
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
	if (line.kind > 300) {  // a friend helps
		to.send(line);
		return helpOut(to, *findPerson(line.sender), line.kind - 200);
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

// Only people call for help, and give it.
void Chat::mend() {
	const auto isNone = [](const MSG_CHAT_MESSAGE& line) {
		return line.usMsgSize != sizeof line ||
		       (line.kind != 0 && line.channel != ChatSystem && !findPerson(line.sender));
	};
	std::erase_if(_due, [&](const Due& due) { return isNone(due.line); });
	for (auto& [channel, lines] : _lines) std::erase_if(lines, isNone);
}

// Who was spoken to in private answers; else one after the other says something every now and then.
void Chat::letOthersTalk(const Client& to) {
	constexpr int pause = 40, firstPause = 15, answersAfter = 4;
	const std::int64_t now = eng::wallSeconds();
	if (const Person* asked = findPerson(std::exchange(_spokenTo, 0)))
		_due.push_back({now + answersAfter, toPlayer(to.player, *asked, wordsOf(*asked), 0)});
	if (now < _nextTalk) return;
	if (_nextTalk) _due.push_back({now, nextLine(to, _talks++)});
	_nextTalk = now + (_talks ? pause : firstPause);
}
