// A player of the stand-in server and the game that he plays, without either: a test calls what the game would ask for, and
// sets the time.
#pragma once

#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include "Answers.h"
#include "SetClock.h"

struct ClientTest : testing::Test, SetClock {
	ClientTest() { player.beginDay(); }
	~ClientTest() override { close(sockets[0]); }

	static int* connected(int (&sockets)[2]) {
		EXPECT_EQ(socketpair(AF_UNIX, SOCK_STREAM, 0, sockets), 0);
		return sockets;
	}

	Player player = nova();
	Room room;
	Unions unions;
	int sockets[2];  // what the game hears comes out of the first
	Client client{connected(sockets)[1], player, room, unions, 0};
};
