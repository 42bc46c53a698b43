// What the hub tells in passing, as the server's lines bring it.
#include "../GameTest.h"
#include "net/MsgReader.h"
#include "net/messages/ChatRecords.h"
#include "player/DataPlayer.h"
#include "social/MgrChat.h"

namespace {

struct News : GameTest {
	News() { global->init(); }
	static void hear(int channel, int kind, const std::string& text, std::uint32_t sender = 5) {
		MSG_CHAT_MESSAGE line;
		line.sender = sender;
		line.channel = static_cast<std::uint16_t>(channel);
		line.kind = static_cast<std::uint16_t>(kind);
		fillText(line.text, text);
		g->_mgrChat->addChatMsg(line);
	}
};

TEST_F(News, noticesAreFilledIn) {
	const struct {
		int kind;
		const char *text, *notice;
	} cases[] = {
	    {1, "Ada,601001", "Ada found Sparrow!"},
	    {1, "Ada,5", ""},  // there is no such item
	    {1, "Ada", ""},
	    {2, "Ada,10101", "Aster joined Ada: star 1, grade 1!"},
	    {4, "Ada,12", "Ada reached VIP 12!"},
	    {5, "one,two,three", "one two three"},
	    {5, "one,two,,three", "one two "},  // an empty part ends the list
	    {7, "%s%n", "%s%n took the first place of the ranking!"},
	    {8, "Good night, Taper.", "Good night, Taper."},
	    {3, ",Ada", ""},
	};
	for (const auto& [kind, text, notice] : cases) {
		SCOPED_TRACE(text);
		hear(4, kind, text);
		EXPECT_EQ(g->_mgrChat->notices, notice[0] ? std::deque<std::string>{notice} : std::deque<std::string>{});
		g->_mgrChat->notices.clear();
	}
}

TEST_F(News, onlyLinesForEverybodyWaitToFly) {
	g->_dataPlayer->playerId = 7;
	hear(1, 0, "hi");
	hear(2, 0, "to the union");
	hear(3, 0, "to you");
	hear(1, 103, "your own call for help", 7);
	hear(1, 103, "Bex's call for help");
	hear(1, 203, "an answer to one");
	EXPECT_EQ(g->_mgrChat->worldLines, (std::deque<std::string>{"hi", "Bex's call for help"}));
}

}  // namespace
