// Voices as the server's packets bring them. The server is not to be trusted: nothing broken may be played.
#include "../GameTest.h"
#include "player/DataPlayer.h"

namespace {

// Keeps the bytes of each voice handed over for playing, one entry a voice, so that tests can
// compare both number and content.
struct Ears : JavaSide {
	void playVoice(const std::string& bytes) override { heard.push_back(bytes); }
	std::vector<std::string> heard;
};

struct Voices : GameTest {
	Voices() {
		global->init();
		global->initPart();
		java::use(&ears);
	}
	// The ears are unhooked here, before the member itself is destroyed, so that no call can reach
	// it afterwards.
	~Voices() override { java::use(nullptr); }

	// A packet whose chunk is this letter, so many times.
	static void hear(int index, int count, int length, char letter = 'a', std::uint32_t sender = 101) {
		MSG_RESP_VOICE packet;
		packet.sender = sender;
		packet.target = 7;
		packet.index = static_cast<std::uint8_t>(index);
		packet.count = static_cast<std::uint8_t>(count);
		packet.length = static_cast<std::uint16_t>(length);
		// The whole chunk is filled whatever the length says; only the length field decides how
		// much of it counts.
		std::fill(std::begin(packet.chunk), std::end(packet.chunk), letter);
		g->_dataPlayer->Server_RespVoiceChat(packet);
	}
	Ears ears;
};

using Heard = std::vector<std::string>;

TEST_F(Voices, onlyWholeOnesArePlayed) {
	struct Packet {
		int index, count, length;
	};
	// The first 32 bytes of a voice are its name and are not played: 42 - 32 = 10, and 984 + 8 -
	// 32 = 960.
	const struct {
		const char* what;
		std::vector<Packet> packets;
		std::size_t played;
	} cases[] = {
	    {"one packet", {{1, 1, 42}}, 10},
	    {"two packets", {{1, 2, 984}, {2, 2, 8}}, 960},
	    {"a gap", {{1, 4, 984}, {2, 4, 984}, {4, 4, 8}}, 0},
	    {"no beginning", {{2, 2, 8}}, 0},
	    {"longer than its field", {{1, 2, 984}, {2, 2, 985}}, 0},
	    {"shorter than the name", {{1, 1, 31}}, 0},
	    {"an index of 0", {{0, 0, 100}}, 0},
	    {"an index above the count", {{1, 1, 0}, {2, 1, 100}}, 0},
	};
	for (const auto& [what, packets, played] : cases) {
		SCOPED_TRACE(what);
		ears.heard.clear();
		// Without this, packets left over from a broken case could join those of the next.
		g->_dataPlayer->resetVoiceData();
		for (const Packet& packet : packets) hear(packet.index, packet.count, packet.length);
		EXPECT_EQ(ears.heard, played ? Heard{std::string(played, 'a')} : Heard());
	}
}

TEST_F(Voices, ofTwoMailsTheSecondWaits) {
	DataPlayer& player = *g->_dataPlayer;
	player.playVoiceMail(1);
	player.playVoiceMail(2);
	EXPECT_EQ(player.getCurVoiceMailAutoID(), 1);
	hear(1, 2, 984, 'a');
	// 984 + 1 - 32 leaves the 953 bytes expected below.
	hear(2, 2, 1, 'a');
	EXPECT_EQ(player.getCurVoiceMailAutoID(), 1) << "the first one is being played";
	// Only the end of the first voice lets the waiting mail become the current one.
	player.voiceEnded();
	EXPECT_EQ(player.getCurVoiceMailAutoID(), 2);
	hear(1, 1, 34, 'b');
	player.playVoiceMail(1);  // is here already
	EXPECT_EQ(ears.heard, (Heard{std::string(953, 'a'), "bb", std::string(953, 'a')}));
}

TEST_F(Voices, aBrokenOneIsFetchedAgain) {
	DataPlayer& player = *g->_dataPlayer;
	player.playVoiceMail(1);
	hear(1, 3, 984);
	// Packet 2 of 3 never came, so nothing is played and asking for mail 1 again starts afresh.
	// The new voice has 33 - 32 = 1 byte.
	hear(3, 3, 1);
	player.playVoiceMail(1);
	hear(1, 1, 33, 'b');
	EXPECT_EQ(ears.heard, Heard{"b"});
}

}  // namespace
