// What the stand-in server refuses to a client that doesn't play by the rules.
#include "StandIn.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include "app/BuildSettings.h"
#include "net/Encrypt.h"
#include "net/messages/CityRecords.h"
#include "net/messages/DrawRecords.h"
#include "net/messages/ExchangeRecords.h"
#include "net/messages/FightPurchases.h"
#include "net/messages/FriendRecords.h"
#include "net/messages/LoginRecords.h"
#include "net/messages/PaidAction.h"
#include "net/messages/StageRecords.h"
#include "net/messages/TaskRecords.h"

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

TEST_F(StandInTest, countsWhatTasksAskForAndPaysInTokensToo) {
	Caller caller(server, gamePort);
	caller.ask(login());
	caller.ask(MSG_REQ_LOTTO(1));
	caller.ask(MSG_REQ_FRIEND_OP(GiveFriendAction, 101));
	caller.ask(MSG_REQ_FRIEND_OP(GiveFriendAction, 101));  // he has had today's
	EXPECT_EQ(server.player.deeds.today[LotteryDraw], 1);
	EXPECT_EQ(server.player.deeds.today[GiftSent], 1);
	const int tokens = server.player.tokens = 3;
	for (const Task& task : allTasks())
		if (task.list == VitalityTasks) server.player.deeds.setProgress(task, task.times);
	caller.ask(MSG_REQ_GET_TASKREWARD(80));
	EXPECT_EQ(server.player.tokens, tokens + 1);
}

TEST_F(StandInTest, hearsOnlyWhoHasLoggedIn) {
	Caller caller(server, gamePort);
	EXPECT_EQ(caller.ask(Reply(10020, 12).bytes() + Reply(10036, 44).text(12, 32, "Mallory").bytes()), Ids{});
	EXPECT_EQ(caller.ask(login()),
	          (Ids{10004, 10005, 10309, 10751, 10020, 10101, 10101, 10101, 10101, 10101, 10765, 10766, 10302}));
	EXPECT_EQ(server.player.name, "Nova");
	EXPECT_EQ(caller.ask(Reply(10020, 12).bytes()), Ids{10020});
}

TEST_F(StandInTest, tellsOfPiratesWhoAreThereAlready) {
	server.sendPirates();
	const Ids heard = Caller(server, gamePort).ask(login());
	EXPECT_EQ(std::ranges::count(heard, MSG_RESP_PIRATE::ID), 1);
}

TEST_F(StandInTest, sendsALineOfTheChatOnAsLongAsItIs) {
	Caller caller(server, gamePort);
	caller.ask(login());
	MSG_CHAT_MESSAGE line;
	line.channel = ChatWorld;
	fillText(line.text, "Hello");
	std::string bytes(reinterpret_cast<const char*>(&line), sizeof line);
	bytes.resize(60000, 'x');
	reinterpret_cast<MsgHead&>(bytes[0]).usMsgSize = 60000;
	EXPECT_EQ(caller.ask(bytes), (Ids{10301, 10302}));
	EXPECT_EQ(caller.heard.size(), sizeof line + sizeof(MSG_SYS_NOTIFY));
}

// A server that is killed afterwards must still know what the player has seen.
TEST_F(StandInTest, keepsWhatIsNewBeforeTheGameHearsOfIt) {
	Caller caller(server, gamePort);
	caller.ask(login());
	int diamonds = 0;
	server.keep = [&] {
		char heard;
		EXPECT_LT(recv(caller.socket, &heard, 1, MSG_PEEK | MSG_DONTWAIT), 0);
		diamonds = server.player.diamond;
	};
	caller.ask(MSG_REQ_LOTTO(1));
	EXPECT_EQ(diamonds, server.player.diamond);
	EXPECT_FALSE(caller.heard.empty());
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
	EXPECT_EQ(equip(armour, 1), (Ids{10572, 10575, 10020}));
	EXPECT_EQ(equip(armour, 5), Ids{10572});
	EXPECT_EQ(equip(unknown, 1), Ids{10572});
	EXPECT_EQ(equip(material, 1), Ids{10572});
	EXPECT_EQ(server.player.item(material)->usedBy, 0U);
}

struct Campaign : StandInTest {
	Campaign() { caller.ask(login()); }

	// A number of the last answer, or of the one behind the player's values.
	int number(std::size_t offset, std::size_t at = 0) { return MsgReader(caller.head(at)).at<std::int32_t>(offset); }
	static constexpr std::size_t result = 12;

	Ids join(int section, bool sweep = false) { return caller.ask(MSG_REQ_JOIN_STAGE(section, sweep)); }
	int refusal(int section, bool sweep = false) {
		EXPECT_EQ(join(section, sweep), Ids{10205});
		return number(result);
	}
	MSG_REQ_QUIT_STAGE end(MSG_REQ_QUIT_STAGE::Outcome outcome, int bombs) {
		MSG_REQ_QUIT_STAGE end(player.joined.battle);
		end.bombs = bombs;
		end.outcome = outcome;
		std::string digest, fields = "0" + std::to_string(bombs) + "0" + std::to_string(outcome);
		Encrypt().ASymEncryptStr(fields + player.authToken + RESULT_SALT, digest, 0);
		fillText(end.signature, digest);
		return end;
	}

	Player& player = server.player;
	Caller caller{server, gamePort};
};

TEST_F(Campaign, paysAVictoryOnceAndTheFirstOneTwice) {
	const int gold = player.gold, action = player.action, items = player.items.size();
	EXPECT_EQ(join(1001), (Ids{10020, 10205}));
	EXPECT_EQ(number(38, sizeof(MSG_RESP_REFRESHPLAYER)), 4800) << "the better plane's force";
	EXPECT_EQ(player.action, action - 2);

	const MSG_REQ_QUIT_STAGE won = end(MSG_REQ_QUIT_STAGE::won, 1);
	EXPECT_EQ(caller.ask(won), (Ids{10309, 10051, 10020, 10575, 10575, 10766, 10020, 10302, 10210}));
	EXPECT_EQ(caller.ask(won), Ids{10210}) << "as after a return";
	const auto answer = MsgReader(caller.head()).at<MSG_RESP_QUIT_STAGE>(0);
	EXPECT_EQ((Ids{answer.stars, answer.gold, answer.dropCount}), (Ids{2, 800, 4}));
	EXPECT_EQ(player.gold, gold + 800);
	EXPECT_EQ(player.items.size(), items + 3u) << "two cells and a wingman; the material joins its stack";
	EXPECT_EQ(player.items.back().level, 4);

	join(1001);
	caller.ask(end(MSG_REQ_QUIT_STAGE::won, 0));
	EXPECT_EQ(player.gold, gold + 1200);
	EXPECT_EQ(player.stars[1001], 2);
	join(1002);
	EXPECT_EQ(caller.ask(end(MSG_REQ_QUIT_STAGE::lost, 3)), Ids{10210});
	EXPECT_FALSE(player.stars.contains(1002));
}

TEST_F(Campaign, refusesWhatAPlayerMayNotDo) {
	EXPECT_EQ(refusal(1002), 7023) << "not open yet";
	EXPECT_EQ(refusal(4711), 7023);
	EXPECT_EQ(refusal(1001, true), 1040);
	player.stars[1001] = 3;
	player.sweepCards = 0;
	EXPECT_EQ(refusal(1001, true), 1041);
	player.action = 1;
	EXPECT_EQ(refusal(1001), 3006);
	player.action = 100;
	player.backPackMax = 4;
	EXPECT_EQ(refusal(1001), 3007);
	player.backPackMax = 50;

	EXPECT_EQ(caller.ask(end(MSG_REQ_QUIT_STAGE::won, 3)), Ids{10210});  // of no battle
	EXPECT_EQ(number(result), 1001);
	join(1001);
	caller.ask(MSG_REQ_QUIT_STAGE(player.joined.battle));  // unsigned, as if it had been swept
	EXPECT_EQ(number(result), 1001);
}

TEST_F(Campaign, countsWhatVipBrings) {
	player.backPackMax = 4;
	player.effects.add(EffectBackPack, 50);
	EXPECT_EQ(join(1001), (Ids{10020, 10205})) << "there is room";

	player.energy = 5000;
	player.effects.add(EffectEngineers, 1);
	for (const int boss : {1001, 2001, 3001}) {
		player.enlist(boss, 5);
		caller.ask(RaiseBoss(boss));
		EXPECT_EQ(player.boss(boss)->level, 6) << "an engineer for each";
	}
}

TEST_F(Campaign, takesNothingForNothing) {
	player.diamond = 1000;
	player.action = player.mostAction();
	for (const auto kind : {PaidAction::actionPoints, PaidAction::stageAttempts, PaidAction::pirates}) {
		EXPECT_EQ(caller.ask(PaidAction(kind)), Ids{10022});
		EXPECT_EQ(player.diamond, 1000) << kind;
	}

	constexpr std::uint32_t dart = 301001, fed = 901, fresh = 902;
	player.put(fed, dart).level = 9;
	player.put(fresh, dart);
	MSG_REQ_CONVERSATION exchange;
	exchange.kind = exchange.parts;
	exchange.god = 1;
	exchange.struck = 0;
	caller.ask(exchange);
	EXPECT_TRUE(player.item(fed) && !player.item(fresh)) << "the part in which least has been put goes";
}

// The connection breaks after a purchase, and the game asks again: it can't know whether it has paid.
TEST_F(Campaign, sellsOnceWhatIsAskedForAgainAfterALoss) {
	join(1001);
	const MSG_REQ_BUY_UNLIMIT_PROPS bombs(5);
	const MSG_REQ_RELIVE revival(player.joined.battle);
	const auto ask = [](Caller& from, const MsgHead& request) {
		static std::uint32_t sequence = 100;
		std::string bytes(reinterpret_cast<const char*>(&request), request.usMsgSize);
		reinterpret_cast<MsgHead&>(*bytes.data()).unSeqId = ++sequence;
		return from.ask(bytes);
	};
	player.diamond = 100;
	EXPECT_EQ(ask(caller, bombs), (Ids{10575, 10562}));
	EXPECT_EQ(ask(caller, revival), Ids{10583});
	EXPECT_EQ(player.diamond, 100 - 10 - 20);

	MSG_RELOGIN login;
	login.playerId = player.id;
	fillText(login.authToken, player.authToken);
	Caller back(server, gamePort);
	EXPECT_EQ(back.ask(login).front(), 10053);
	EXPECT_EQ(ask(back, revival), (Ids{10583, 10020}));
	EXPECT_EQ(player.diamond, 70);
	EXPECT_EQ(ask(back, revival), Ids{10583});
	EXPECT_EQ(player.diamond, 30) << "the second of this fight";
	EXPECT_EQ(ask(back, revival), Ids{10583});
	EXPECT_EQ(number(result), 0);
	EXPECT_EQ(player.diamond, 30) << "too few for a third";
}

}  // namespace
