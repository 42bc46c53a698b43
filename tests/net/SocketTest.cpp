// Frames as the network brings them: cut anywhere, joined, and not always well meant.
#include "net/link/Socket.h"

#include <random>
#include <thread>
#include <vector>

#include "Peer.h"

using wirlon::Socket;

namespace {

struct SocketTest : testing::Test {
	void SetUp() override {
		socket = Socket::create("127.0.0.1", peer.port, 5);
		ASSERT_TRUE(socket);
		peer.accept();
	}

	// All frames that are complete by now.
	std::vector<std::string> receive() {
		std::vector<std::string> frames;
		std::string frame(Socket::FRAME_MAX, '\0');
		while (const int length = socket->receiveMsg(frame.data())) frames.push_back(frame.substr(0, length));
		return frames;
	}

	Peer peer;
	std::unique_ptr<Socket> socket;
};

using Frames = std::vector<std::string>;

TEST_F(SocketTest, cutsTheStreamIntoFrames) {
	const std::string one = message(10020, 40), two = message(10302, 22), largest = message(10005, 16384);
	peer.send(one + two.substr(0, 1));
	EXPECT_EQ(receive(), Frames{one});
	peer.send(two.substr(1, 15));
	EXPECT_EQ(receive(), Frames{});
	peer.send(two.substr(16) + largest + one);
	EXPECT_EQ(receive(), (Frames{two, largest, one}));
}

// Frames of all sizes that come in pieces of all sizes, for several rounds of the buffer.
TEST_F(SocketTest, keepsFramesWholeAroundTheEndOfItsBuffer) {
	std::mt19937 random(7);
	Frames sent, received;
	std::string stream;
	for (int i = 0; i < 300; ++i) {
		sent.push_back(message(10000 + i, 12 + random() % 3000));
		stream += sent.back();
	}
	while (!stream.empty()) {
		const std::size_t piece = 1 + random() % 5000;
		peer.send(stream.substr(0, piece));
		stream.erase(0, piece);
		for (std::string& frame : receive()) received.push_back(std::move(frame));
	}
	EXPECT_EQ(received, sent);
}

TEST_F(SocketTest, dropsWhatItHoldsAfterAnImpossibleSizeAndGoesOn) {
	for (const int size : {0, 16385, 65535}) {
		std::string hostile = message(10005, 100);
		hostile[0] = static_cast<char>(size & 255);
		hostile[1] = static_cast<char>(size >> 8);
		peer.send(hostile);
		EXPECT_EQ(receive(), Frames{}) << size;
		peer.send(message(10020));
		EXPECT_EQ(receive(), Frames{message(10020)}) << size;
	}
}

TEST_F(SocketTest, deliversWhatCameBeforeTheEnd) {
	peer.send(message(10302, 22) + message(10053, 20) + "\x20");
	peer.drop();
	EXPECT_TRUE(socket->check());
	EXPECT_EQ(receive(), (Frames{message(10302, 22), message(10053, 20)}));
	EXPECT_FALSE(socket->check());
}

TEST_F(SocketTest, survivesSendingToAPeerThatHasGone) {
	peer.drop();
	const std::string bytes = message(10301, 228);
	for (int i = 0; i < 3; ++i) socket->sendMsg(bytes.data(), static_cast<int>(bytes.size()));
	EXPECT_FALSE(socket->check());
}

// Its own buffer and the system's are full: the connection is given up, the program isn't held up.
TEST_F(SocketTest, givesUpAPeerThatTakesNothing) {
	const std::string bytes(8000, 'x');
	int sent = 0;
	while (sent < 10000 && socket->sendMsg(bytes.data(), static_cast<int>(bytes.size()))) ++sent;
	EXPECT_LT(sent, 10000);
	EXPECT_FALSE(socket->check());
}

// With and without something on its way to the peer.
TEST(SocketConnect, endsWhenThePeerStaysSilent) {
	Peer peers[2];
	std::unique_ptr<Socket> sockets[2];
	for (int i = 0; i < 2; ++i) {
		sockets[i] = Socket::create("127.0.0.1", peers[i].port, 5, 2);
		ASSERT_TRUE(sockets[i]);
		peers[i].accept();
		peers[i].vanish();
	}
	sockets[0]->sendMsg("unheard", 7);
	EXPECT_TRUE(sockets[0]->check() && sockets[1]->check());
	for (const auto& socket : sockets) {
		for (int i = 0; i < 50 && socket->check(); ++i) std::this_thread::sleep_for(std::chrono::milliseconds(100));
		EXPECT_FALSE(socket->check());
	}
}

TEST(SocketConnect, needsADottedAddressAndAnAnswer) {
	Peer peer;
	for (const char* ip : {"", "localhost", "127.0.0.1.1", "1234.123.123.123", "127.0.0.1 "}) {
		EXPECT_FALSE(Socket::create(ip, peer.port, 5)) << ip;
	}
	EXPECT_FALSE(Socket::create("127.0.0.1", peer.port + 65536, 5));
	peer.refuse();
	EXPECT_FALSE(Socket::create("127.0.0.1", peer.port, 5));
}

TEST(SocketConnect, waitsNoLongerThanItsTime) {
	Peer busy(0);
	std::vector<std::unique_ptr<Socket>> waiting;  // for a peer that accepts nobody, until its queue is full
	do { waiting.push_back(Socket::create("127.0.0.1", busy.port, 1)); } while (waiting.back() && waiting.size() < 10);
	EXPECT_FALSE(waiting.back());
}

}  // namespace
