// The player's friends, those who want to be, and how far they have come.
#include <algorithm>
#include <iterator>

#include "Answers.h"
#include "People.h"
#include "net/messages/FriendRecords.h"

namespace {

// Sends the people of a list in as many records as it takes, at least one.
template <class Record, class Row, std::size_t most>
void sendParts(Client& to, const std::vector<std::uint32_t>& ids, Row (Record::*rows)[most],
               void (*fill)(Row&, const Person&, const Player&), void (*finish)(Record&, const Player&, bool last)) {
	std::size_t sent = 0;
	do {
		Record part{};
		for (; part.count < most && sent < ids.size(); ++sent)
			if (const Person* person = findPerson(ids[sent])) fill((part.*rows)[part.count++], *person, to.player);
		finish(part, to.player, sent == ids.size());
		to.send(part);
	} while (sent < ids.size());
}

std::uint32_t lookOf(const Person& person) { return person.plane().front().typeId; }

void fillFriend(FriendRow& row, const Person& person, const Player& player) {
	constexpr std::uint32_t longestAway = 3;  // days
	row.playerId = person.id;
	row.given = player.friends.given.contains(person.id);
	row.vip = person.vip;
	row.look = lookOf(person);
	row.force = player.forceOf(person);
	const bool isHere =  // who talks, or has sent a gift
	    std::ranges::count(people, person.id, &Person::id) || player.friends.gave.contains(person.id);
	row.lastLogin = isHere ? 0 : static_cast<std::int32_t>(1 + person.id % longestAway);
	row.head = person.head;
	fillText(row.name, person.name);
}

void fillStranger(StrangerRow& row, const Person& person, const Player& player) {
	row.playerId = person.id;
	row.force = player.forceOf(person);
	row.state = StrangerRow::asks;
	row.vip = person.vip;
	row.look = lookOf(person);
	row.head = person.head;
	fillText(row.name, person.name);
}

void fillStage(StageFriend& row, const Person& person, const Player&) {
	row.stage = person.stage * 10 + 1;
	row.playerId = person.id;
	row.vip = person.vip;
	row.head = person.head;
	fillText(row.name, person.name);
}

void sendFriends(Client& to) {
	sendParts<MSG_RESP_GETFRIENDINFO>(to, to.player.friends.ids, &MSG_RESP_GETFRIENDINFO::friends, fillFriend,
	                                  [](MSG_RESP_GETFRIENDINFO& part, const Player& player, bool last) {
		                                  part.last = last;
		                                  part.friendCount = static_cast<std::int32_t>(player.friends.ids.size());
		                                  part.places = player.friends.places;
		                                  part.requests = static_cast<std::int32_t>(player.friends.requests.size());
	                                  });
}

void sendRequests(Client& to) {
	sendParts<MSG_RESP_GETTMPFRIENDINFO>(
	    to, to.player.friends.requests, &MSG_RESP_GETTMPFRIENDINFO::strangers, fillStranger,
	    [](MSG_RESP_GETTMPFRIENDINFO& part, const Player&, bool last) { part.last = last; });
}

void sendStages(Client& to) {
	sendParts<MSG_RESP_GETSTAGEFRIENDINFO>(
	    to, to.player.friends.ids, &MSG_RESP_GETSTAGEFRIENDINFO::friends, fillStage,
	    [](MSG_RESP_GETSTAGEFRIENDINFO& part, const Player&, bool last) { part.last = last; });
}

// Each time the next ones of those whom he doesn't know yet.
void sendSuggestions(Client& to) {
	constexpr std::size_t atOnce = 5;
	Friends& friends = to.player.friends;
	std::vector<std::uint32_t> unknown;
	for (const auto* crowd : {&people, &strangers})
		for (const Person& one : *crowd)
			if (unknown.size() < atOnce || crowd == &people)
				if (!friends.knows(one.id) && !std::ranges::count(friends.requests, one.id)) unknown.push_back(one.id);
	if (unknown.size() > atOnce) {
		std::ranges::rotate(unknown, unknown.begin() + static_cast<std::ptrdiff_t>(friends.suggested % unknown.size()));
		unknown.resize(atOnce);
	}
	friends.suggested += atOnce;
	sendParts<MSG_RESP_GETRECFRIENDINFO>(to, unknown, &MSG_RESP_GETRECFRIENDINFO::strangers, fillStranger,
	                                     [](MSG_RESP_GETRECFRIENDINFO&, const Player&, bool) {});
}

void search(Client& to, const MSG_REQ_FINDFRIEND& request) {
	MSG_RESP_FINDFRIEND answer{};
	const Person* person = request.account > 0 && request.account <= UINT32_MAX
	                           ? findPerson(static_cast<std::uint32_t>(request.account))
	                           : nullptr;
	if (person) fillFriend(answer.found, *person, to.player);
	to.send(answer);
}

void operate(Client& to, const MSG_REQ_FRIEND_OP& request) {
	static constexpr std::uint32_t (Friends::*operations[])(std::uint32_t) = {
	    nullptr, &Friends::ask, &Friends::accept, &Friends::refuse, &Friends::give, nullptr, &Friends::remove};
	constexpr std::uint32_t impossible = 1001;
	const auto does =
	    request.operation >= 0 && request.operation < std::ssize(operations) ? operations[request.operation] : nullptr;
	MSG_RESP_FRIEND_OP answer{};
	answer.operation = request.operation;
	answer.playerId = request.playerId;
	answer.result = does ? (to.player.friends.*does)(request.playerId) : impossible;
	if (answer.result == 0 && does == &Friends::give) did(to, GiftSent);
	to.send(to.player.news());
	to.send(answer);
}

}  // namespace

const AnswerTable friendAnswers = {
    on(10350, sendFriends),
    on(10356, sendRequests),
    on(10358, sendSuggestions),
    on(10360, sendStages),
    on(search, refusal<MSG_RESP_FINDFRIEND>),
    on(operate, refusal<MSG_RESP_FRIEND_OP>),
};
