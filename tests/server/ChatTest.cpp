// What a player of the stand-in server hears of the others where they talk by themselves.
#include <set>

#include "ClientTest.h"
#include "People.h"

namespace {

struct ChatOfServer : ClientTest {
	// All lines that come within so many seconds, in the order of their time.
	std::vector<MSG_CHAT_MESSAGE> listen(int seconds) {
		std::vector<MSG_CHAT_MESSAGE> heard;
		for (; seconds > 0; --seconds, ++now) {
			unions.pass(client, true);
			player.chat.pass(client, true);
			client.connection.flush();
			std::string bytes(100000, '\0');
			bytes.resize(std::max<ssize_t>(recv(sockets[0], bytes.data(), bytes.size(), MSG_DONTWAIT), 0));
			for (std::size_t at = 0; at < bytes.size();) {
				const auto& head = reinterpret_cast<const MsgHead&>(bytes[at]);
				if (head.usMsgType == MSG_CHAT_MESSAGE::ID) heard.push_back(static_cast<const MSG_CHAT_MESSAGE&>(head));
				at += head.usMsgSize;
			}
		}
		return heard;
	}
	void say(ChatType channel, const std::string& text, std::uint32_t target = 0) {
		MSG_CHAT_MESSAGE line;
		line.channel = static_cast<std::uint16_t>(channel);
		line.target = target;
		fillText(line.text, text);
		player.chat.say(client, line);
	}
	void openChat(ChatType channel) { player.chat.enter(client, channel); }
};

// To a player who is in no union, and to one who is, with Otto. He says something himself every now and then.
TEST_F(ChatOfServer, nothingIsSaidTwiceWithinTenMinutes) {
	constexpr std::uint32_t bex = 101, otto = 109;
	for (const int unionId : {0, 1}) {
		if (unionId) {
			unions.join(player, unionId);
			unions.all[unionId].members.push_back({otto});
		}
		const ChatType open = unionId ? ChatUnion : ChatWorld;
		player.chat.enter(client, open);
		std::map<std::string, std::uint32_t> said;
		int lines = 0;
		for (int minutes = 0; minutes < 120; ++minutes) {
			minutes % 2 ? say(open, "Good night.") : say(ChatPrivate, "Good night.", bex);
			for (const MSG_CHAT_MESSAGE& line : listen(60)) {
				if (line.sender == static_cast<std::uint32_t>(player.id)) continue;
				const std::string text = fieldText(line.text);
				std::uint32_t& last = said[text];
				EXPECT_TRUE(last == 0 || line.time - last >= 600) << text;
				last = line.time;
				++lines;
			}
		}
		EXPECT_GT(lines, 200);
		EXPECT_EQ(said.contains("I hardly snore. Any union?"), unionId == 0);
	}
}

TEST_F(ChatOfServer, whoWritesChineseIsAnsweredInChinese) {
	constexpr std::uint32_t zita = 106;
	say(ChatPrivate, "晚安", zita);
	const auto heard = listen(10);
	ASSERT_EQ(heard.size(), 2u);  // his own line comes back
	EXPECT_EQ(fieldText(heard[1].text), "听到你的声音真好。平安回来。");
	say(ChatWorld, "666");  // as everybody says
	EXPECT_EQ(player.chat.in(player, std::string("Night Shift")), "夜班小组");
	EXPECT_EQ(player.chat.in(player, std::string("Tea is on. Bring your own cup.")), "茶泡好了，自己带杯子。");
	EXPECT_EQ(player.chat.in(player, std::string("Written by a player")), "Written by a player");
	say(ChatWorld, "Good night.");
	EXPECT_EQ(player.chat.in(player, std::string("Night Shift")), "Night Shift");
}

TEST_F(ChatOfServer, nobodyCallsForHelpWhileAnotherWaits) {
	const auto calls = [this] {
		return std::ranges::count_if(listen(3600), [](const MSG_CHAT_MESSAGE& line) { return line.kind > 100; });
	};
	EXPECT_EQ(calls(), 1);
	EXPECT_EQ(calls(), 0);
	EXPECT_EQ(player.news().chat, 1);
}

TEST_F(ChatOfServer, aWarIsAnnouncedAndThenBegins) {
	unions.join(player, 3);
	std::vector<std::string> said;
	for (const MSG_CHAT_MESSAGE& line : listen(330))
		if (line.sender == 112) said.push_back(fieldText(line.text));
	EXPECT_EQ(said, (std::vector<std::string>{"War with Lamplighters in five minutes! Bring both socks.",
	                                          "The war with Lamplighters has begun!"}));
}

TEST_F(ChatOfServer, theOthersGoOnTalkingAfterTheClockWasSetBack) {
	listen(3600);
	now -= 30 * 86400;
	EXPECT_GT(listen(1200).size(), 20u);
}

TEST_F(ChatOfServer, everybodyHearsOfWhatHasHappened) {
	listen(1);
	player.welcome(20101);
	player.worldRank.players = {static_cast<std::uint32_t>(player.id)};
	std::set<std::string> notices;
	for (const MSG_CHAT_MESSAGE& line : listen(3600))
		if (line.channel == ChatSystem) notices.insert(std::to_string(line.kind) + ": " + fieldText(line.text));
	EXPECT_EQ(notices, (std::set<std::string>{"2: Nova,20101", "7: Nova,0"}));
}

}  // namespace
