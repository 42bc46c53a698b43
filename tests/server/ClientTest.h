// A player of the stand-in server and the game that he plays, without either: a test calls what the game would ask for, and
// sets the time.
#pragma once

#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include "Answers.h"
#include "engine/core/Clock.h"

struct ClientTest : testing::Test, eng::Clock {
	ClientTest() {
		eng::useClock(this);
		player.beginDay();
	}
	~ClientTest() override {
		eng::useClock(nullptr);
		close(sockets[0]);
	}
	std::int64_t wallMicros() override { return now * 1000000; }
	std::int64_t steadyMicros() override { return now * 1000000; }

	static int* connected(int (&sockets)[2]) {
		EXPECT_EQ(socketpair(AF_UNIX, SOCK_STREAM, 0, sockets), 0);
		return sockets;
	}

	std::int64_t now = 1700000000;
	Player player = nova();
	Room room;
	Unions unions;
	int sockets[2];  // what the game hears comes out of the first
	Client client{connected(sockets)[1], player, room, unions, 0};
};
