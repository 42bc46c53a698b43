// What the stand-in server refuses to a client that doesn't play by the rules.
#include "StandIn.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include "net/messages/LoginRecords.h"

namespace {

using Ids = std::vector<int>;

// A connection that says whatever a test wants.
struct Caller {
	Caller(StandIn& server, int port) : server(server) {
		sockaddr_in address{};
		address.sin_family = AF_INET;
		address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
		address.sin_port = htons(port);
		EXPECT_EQ(connect(socket, reinterpret_cast<sockaddr*>(&address), sizeof address), 0);
	}
	~Caller() { close(socket); }
	Caller(const Caller&) = delete;

	// The ids of all that comes within a second of the server's time; a 0 at the end: it hung up.
	Ids ask(const std::string& bytes) {
		EXPECT_EQ(send(socket, bytes.data(), bytes.size(), MSG_NOSIGNAL), static_cast<ssize_t>(bytes.size()));
		for (int pass = 0; pass < 20; ++pass) server.pass();
		heard.resize(65536);
		const ssize_t size = recv(socket, heard.data(), heard.size(), MSG_DONTWAIT);
		heard.resize(std::max<ssize_t>(size, 0));
		Ids ids;
		for (std::size_t at = 0; at < heard.size(); at += head(at).usMsgSize) ids.push_back(head(at).usMsgType);
		char more;
		if (size == 0 || recv(socket, &more, 1, MSG_DONTWAIT) == 0) ids.push_back(0);
		return ids;
	}
	Ids ask(const MsgHead& record) { return ask({reinterpret_cast<const char*>(&record), record.usMsgSize}); }
	const MsgHead& head(std::size_t at = 0) const { return reinterpret_cast<const MsgHead&>(heard[at]); }

	StandIn& server;
	const int socket = ::socket(AF_INET, SOCK_STREAM, 0);
	std::string heard;
};

struct StandInTest : testing::Test {
	StandInTest() {
		MSG_LOGIN_LS login;
		login.qorId = server.player.account;
		fillText(login.signedKey, server.player.loginKey);
		Caller caller(server, server.port());
		EXPECT_EQ(caller.ask(login), Ids{10002});
		gamePort = MsgReader(caller.head()).at<MSG_RESP_LOGIN_LS>(0).port;
	}
	MSG_LOGIN login() const {
		MSG_LOGIN login;
		fillText(login.sessionKey, server.player.sessionKey);
		return login;
	}

	StandIn server;
	int gamePort = 0;
};

TEST_F(StandInTest, hearsOnlyWhoHasLoggedIn) {
	Caller caller(server, gamePort);
	EXPECT_EQ(caller.ask(Reply(10020, 12).bytes() + Reply(10036, 44).text(12, 32, "Mallory").bytes()), Ids{});
	EXPECT_EQ(caller.ask(login()), (Ids{10004, 10005, 10101, 10101, 10101, 10101}));
	EXPECT_EQ(server.player.name, "Nova");
	EXPECT_EQ(caller.ask(Reply(10020, 12).bytes()), Ids{10020});
}

TEST_F(StandInTest, refusesAForgedReturnAndThenHangsUp) {
	Caller(server, gamePort).ask(login());
	MSG_RELOGIN forged;
	forged.playerId = server.player.id;
	fillText(forged.authToken, "forged");
	Caller caller(server, gamePort);
	EXPECT_EQ(caller.ask(forged), (Ids{10053, 0}));
	EXPECT_EQ(MsgReader(caller.head()).at<MSG_RESP_RELOGIN>(0).result, 1000U);
}

TEST_F(StandInTest, countsNoResultWithAWrongSignature) {
	Caller caller(server, gamePort);
	caller.ask(login());
	EXPECT_EQ(caller.ask(Reply(10209, 67).put(16, 65).text(29, 33, std::string(32, 'a')).bytes()), Ids{});
}

TEST_F(StandInTest, outlivesABrokenStream) {
	Caller player(server, gamePort), broken(server, gamePort);
	player.ask(login());
	EXPECT_EQ(broken.ask(Reply(9999, 12).put<std::uint16_t>(0, 5).bytes()), Ids{0});
	EXPECT_EQ(player.ask(Reply(10020, 12).bytes()), Ids{10020});
}

TEST_F(StandInTest, equipsOnlyPartsOfAPlane) {
	Caller caller(server, gamePort);
	caller.ask(login());
	constexpr int armour = 7, material = 9, unknown = 99;
	const auto equip = [&](int item, int group) {
		return caller.ask(Reply(10571, 20).put(12, item).put(16, group).bytes());
	};
	EXPECT_EQ(equip(armour, 1), (Ids{10572, 10575}));
	EXPECT_EQ(equip(armour, 5), Ids{10572});
	EXPECT_EQ(equip(unknown, 1), Ids{10572});
	EXPECT_EQ(equip(material, 1), Ids{10572});
	EXPECT_EQ(server.player.item(material)->usedBy, 0U);
}

}  // namespace
