/*
 * Times records on their way through both queues and a local connection, and the game's way from
 * its start to the hub. For the records one thread plays both ends, so each round has to push,
 * send, echo and receive in turn.
 */
#include "road.h"

#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>

#include "Game.h"
#include "Listener.h"
#include "app/GameApp.h"
#include "app/frame/LayerBase.h"
#include "net/link/ClientSocket.h"
#include "net/link/RouterPort.h"

namespace {

double secondsOf(const std::function<void()>& work) {
	const auto start = std::chrono::steady_clock::now();
	work();
	return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

// Sends back what has come.
void echo(int socket) {
	char bytes[65536];
	const auto count = recv(socket, bytes, sizeof bytes, MSG_DONTWAIT);
	// When nothing has come, recv gives -1 and nothing is sent. MSG_NOSIGNAL makes a lost
	// connection an error instead of a signal that would end the process.
	if (count > 0 && send(socket, bytes, static_cast<std::size_t>(count), MSG_NOSIGNAL) != count)
		std::printf("the echo fell behind\n");
}

}  // namespace

void messages() {
	struct Chat : MsgHead {
		char rest[216] = {};
	} message;
	message.usMsgSize = sizeof message;
	message.usMsgType = 10301;

	// Each round pushes just 20 and echoes before the next, so that little piles up in the
	// socket's buffers.
	constexpr int count = 100'000, together = 20;
	Listener listener;
	wirlon::RouterPort received(1), toSend(2);
	wirlon::ClientSocket client(received);
	if (!client.connect("127.0.0.1", listener.port(), 5)) return;
	const int peer = listener.accept();
	int back = 0;
	const double seconds = secondsOf([&] {
		// A lost connection ends the loop early; the rate then rests on what did come back.
		while (back < count && client.getIsConnect()) {
			for (int i = 0; i < together; ++i) toSend.pushMsg(message);
			while (const wirlon::MsgPtr next = toSend.takeMsg()) client.sendMsg(*next);
			client.processNetMsg();  // sends what is left, and receives
			echo(peer);
			client.processNetMsg();
			while (received.takeMsg()) ++back;
		}
	});
	close(peer);
	std::printf("%-80s %7.0f a second\n", "messages there and back, through both queues and a connection",
	            back / seconds);
}

void startToHub() {
	Game game(CONTENT_PACK);
	int frames = 0;
	const double seconds = secondsOf([&] {
		game.start(std::make_unique<GameApp>());
		while (frames < 3600 && !findScreen(TypeLayerGuiMain)) {
			game.step();
			++frames;
		}
	});
	// Sixty steps are a second of game time, so 90 steps show as 1.5 s.
	std::printf("%-80s %7.0f ms for %.1f s of game time\n", "from the start to the hub", seconds * 1000, frames / 60.0);
}
