// What the stand-in server answers to each request. A new answer is one short function and its row in Answers.cpp.
#pragma once

#include "Connection.h"
#include "Player.h"
#include "Reply.h"

// The game at the other end of a connection.
struct Client {
	Client(int socket, Player& player, int gamePort) : connection(socket), player(player), gamePort(gamePort) {}

	void send(const MsgHead& record) { connection.send(record); }
	void send(const Reply& reply) { connection.send(reply.bytes()); }

	Connection connection;
	Player& player;
	const int gamePort;  // of the game server for a client of the login server, else 0
	bool known = false;  // has logged in on this connection
};

void answer(Client&, const MsgHead& request);
// Answers with a result other than 0, and changes nothing. False when the request has no answer with a result.
bool refuse(Client&, std::uint16_t request, std::uint32_t result);
