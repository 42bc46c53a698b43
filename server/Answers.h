// What the stand-in server answers to each request. The answers lie in answers/, a file and a table for each topic. A
// new answer is one short function that takes the request's record, and its row in the topic's table. A new topic's
// table is named below and in Answers.cpp. What counts for a day begins anew in Player::beginDay(). Chance comes from what
// the player has done so far: in scripts the game's own random numbers would change with every draw.
#pragma once

#include <cstdint>
#include <functional>
#include <vector>

#include "Connection.h"
#include "Player.h"
#include "Reply.h"
#include "Room.h"
#include "Unions.h"

struct PaidAction;

// The game at the other end of a connection.
struct Client {
	Client(int socket, Player& player, Room& room, Unions& unions, int gamePort)
	    : connection(socket), player(player), room(room), unions(unions), gamePort(gamePort) {}

	bool plays() const { return known && !gamePort; }
	void send(const MsgHead& record) { connection.send(record); }
	void send(const Reply& reply) { connection.send(reply.bytes()); }

	Connection connection;
	Player& player;
	Room& room;
	Unions& unions;
	const int gamePort;  // of the game server for a client of the login server, else 0
	bool known = false;  // has logged in on this connection
};

using Refusal = void (*)(Client&, std::uint32_t result);

struct Answer {
	std::uint16_t request;
	std::function<void(Client&, const MsgHead&)> give;
	Refusal refuse = nullptr;  // null: this request is never refused
};
using AnswerTable = std::vector<Answer>;
extern const AnswerTable loginAnswers, playerAnswers, itemAnswers, stageAnswers, bossAnswers, fightAnswers,
    friendAnswers, endlessAnswers, equipmentAnswers, godAnswers, cardAnswers, profileAnswers, talentAnswers,
    exchangeAnswers, mailAnswers, rankAnswers, chatAnswers, unionAnswers, galaxyAnswers, raidAnswers, raisingAnswers,
    planetAnswers, lotteryAnswers, taskAnswers, boardAnswers, auctionAnswers, activityAnswers;

template <class Request>
Answer on(void (*give)(Client&, const Request&), Refusal refuse = nullptr) {
	return {Request::ID, [give](Client& to, const MsgHead& request) { give(to, static_cast<const Request&>(request)); },
	        refuse};
}
inline Answer on(std::uint16_t request, void (*give)(Client&)) {  // a head only
	return {request, [give](Client& to, const MsgHead&) { give(to); }};
}

// A refusal is the answer's record with nothing but its result.
template <class Record>
void refusal(Client& to, std::uint32_t result) {
	Record record{};
	record.result = result;
	to.send(record);
}

std::string greetingOf(const Person&);     // his voice; empty: he has recorded none
void sendGods(Client&);                    // all of them, and their chips
void tellName(Client&);                    // the player's, which he can change
void tellItems(Client&);                   // which have changed since the game surely knew them
void tellGods(Client&);                    // likewise, and their chips
void greetGod(Client&, std::uint32_t id);  // he comes to the player, if he isn't there yet
void greetBoss(Client&, int id);           // likewise

// What was paid for and whose answer was lost with the connection is answered again when the game asks again, and costs
// nothing. It can't know whether it has paid.
bool answeredAgain(Client&, const MsgHead& request);
void answerPurchase(Client&, const MsgHead& request, const std::string& answer);

bool repair(Client&, const PaidAction&);                  // for energy; false: it asks for something else
void helpOut(Client&, const Person& friendly, int call);  // as the player's call for help asks, 101 to 105

// Who wins a challenge from the world ranking stands where the beaten one stood, unless he already stands higher.
void takePlaceOf(Player&, std::uint32_t beaten);
// With each new day the next one below the player tries for his place, and writes to him how it went.
void defendPlace(Player&);

void listEngineers(const Player&, MSG_RESP_BOSSBUILD_LIST&);  // who are at work
void hurryEngineer(Client&, const PaidAction&);
void boundEngineers(Player&);  // to their longest job: the clock may have been set back

Props give(Client&, std::uint32_t type, int count = 1);  // an item or chips, and tells the game of them
std::vector<Props> payOut(Client&, const Pay&);          // likewise; returns the item, if it is one

void did(Client&, Deed, int times = 1);  // counts what the player has done, and tells him which tasks that finishes
void collectPoints(Client&, Deed, int times);  // of Lamp week
void signIn(Client&);                          // once a day
void offerHangar(Client&);                     // its lesson, which the game gives once

void answer(Client&, const MsgHead& request);
// Answers with a result other than 0, and changes nothing. False when the request is never refused.
bool refuse(Client&, std::uint16_t request, std::uint32_t result);
