#include "Chat.h"

#include <algorithm>
#include <utility>

#include "Answers.h"
#include "People.h"
#include "engine/core/Clock.h"
#include "net/MsgReader.h"

namespace {

constexpr int keptLines = 20;
constexpr int firstCall = 101, lastCall = 105;

bool isCall(int kind) { return kind >= firstCall && kind <= lastCall; }
bool isHelp(int kind) { return kind >= firstCall + 100 && kind <= lastCall + 100; }

MSG_CHAT_MESSAGE toPlayer(const Player& player, const Person& from, const std::string& words, int kind = 0) {
	MSG_CHAT_MESSAGE line = lineOf(from, ChatPrivate, words, kind);
	line.target = static_cast<std::uint32_t>(player.id);
	fillText(line.targetName, player.name);
	return line;
}

MSG_CHAT_MESSAGE toAll(const Feats::Notice& notice) {
	MSG_CHAT_MESSAGE line = lineOf(people.front(), ChatSystem, notice.text, notice.kind);
	line.sender = 0;
	return line;
}

// Who is heard in a channel.
std::vector<const Person*> speakersIn(const Client& to, int channel) {
	std::vector<const Person*> speakers;
	if (channel == ChatWorld)
		for (const Person& person : people) speakers.push_back(&person);
	else if (const Union* own = to.unions.of(to.player))
		speakers = pilotsOf(*own);
	return speakers;
}

bool isInUnion(const Client& at, const Person& person) {
	return std::ranges::any_of(at.unions.all, [&](auto& one) { return one.second.member(person.id); });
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
	if (std::ssize(channel) > keptLines) channel.pop_front();
	if (line.channel == _open || line.channel == ChatSystem) return true;
	if (line.channel == ChatPrivate) ++_unread;
	return line.channel == ChatPrivate || (line.channel == ChatWorld && _overHub);
}

int Chat::unread() const { return std::min(_unread, keptLines); }

void Chat::write(const Player& player, const Person& from, const Saying& saying) {
	_due.push_back({eng::wallSeconds(), toPlayer(player, from, in(player, saying))});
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
	line.usMsgSize = sizeof line;  // it is kept and sent on
	line.sender = static_cast<std::uint32_t>(player.id);
	line.head = static_cast<std::uint8_t>(player.head);
	line.vip = static_cast<std::uint8_t>(player.vip);
	line.time = static_cast<std::uint32_t>(eng::wallSeconds());
	fillText(line.senderName, player.name);
	hearLanguage(fieldText(line.text));
	if (isHelp(line.kind)) return help(from, line);
	if (isCall(line.kind)) {
		callFriends(player.friends.ids, line.kind);
		return from.send(line);
	}
	const Person* target = line.channel == ChatPrivate ? findPerson(line.target) : nullptr;
	fillText(line.targetName, target ? target->name : "");
	_spokenTo = target ? target->id : 0;
	_spokenIn = line.channel;
	add(line);
	from.send(line);
}

// A single word, such as "ok" or "666", says nothing.
void Chat::hearLanguage(const std::string& text) {
	if (isChinese(text) || text.find(' ') != std::string::npos) _wroteChinese = isChinese(text);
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

// To who writes Chinese the others speak Chinese.
const char* Chat::in(const Player& player, const Saying& saying) const {
	return _wroteChinese || isChinese(player.name) ? saying.chinese : saying.english;
}

std::string Chat::in(const Player& player, const std::string& text) const {
	const Saying* saying = findSaying(text);
	return saying ? in(player, *saying) : text;
}

// Who is spoken to in private answers himself; else it is who has been silent longest. False: he has nothing new to say.
bool Chat::letSpeak(const Client& to, int channel, const Person* person, bool isAnswer) {
	constexpr int thinks = 4;
	if (channel != ChatPrivate) person = _sayings.quietest(speakersIn(to, channel));
	const Saying* saying = person ? _sayings.next(*person, isAnswer, isInUnion(to, *person)) : nullptr;
	if (!saying) return false;
	const char* words = in(to.player, *saying);
	_due.push_back({eng::wallSeconds() + (isAnswer ? thinks : 0),
	                channel == ChatPrivate ? toPlayer(to.player, *person, words)
	                                       : lineOf(*person, static_cast<ChatType>(channel), words)});
	return true;
}

// The news at once, and who was spoken to; else somebody every now and then.
void Chat::letOthersTalk(const Client& to) {
	constexpr int pause = 40, firstPause = 15;
	const std::int64_t now = eng::wallSeconds();
	for (const Feats::Notice& notice : _feats.news(to)) _due.push_back({now, toAll(notice)});
	if (const int channel = std::exchange(_spokenIn, 0)) letSpeak(to, channel, findPerson(_spokenTo), true);
	_nextTalk = std::min(_nextTalk, now + pause);  // the clock may have been set back
	if (now < _nextTalk) return;
	const bool isFirst = _nextTalk == 0;
	_nextTalk = now + (isFirst ? firstPause : pause);
	if (!isFirst) letNextTalk(to, static_cast<unsigned>(_talks++));
}

// Most is for the world. Now and then somebody of the player's union speaks, or a friend calls for help, if no other waits.
void Chat::letNextTalk(const Client& to, unsigned talk) {
	constexpr unsigned turns = 6, ofFriend = 1, ofUnion = 4, repairs = 4;
	const unsigned turn = talk % turns, round = talk / turns;
	const std::vector<std::uint32_t>& friends = to.player.friends.ids;
	const bool isCalled = std::ranges::any_of(_lines[ChatPrivate], isCall, &MSG_CHAT_MESSAGE::kind);
	if (turn == ofFriend && !friends.empty() && !isCalled) {
		const Person& caller = *findPerson(friends[round % friends.size()]);
		const int kind = firstCall + static_cast<int>(round % repairs);
		_due.push_back({eng::wallSeconds(), toPlayer(to.player, caller, in(to.player, callForHelp(kind)), kind)});
	} else if (turn != ofUnion || !letSpeak(to, ChatUnion, nullptr, false)) {
		letSpeak(to, ChatWorld, nullptr, false);
	}
}
