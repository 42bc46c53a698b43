// What the stand-in server tells of the board: whoever follows the events sees the same as who enters anew.
#include <map>

#include "ClientTest.h"
#include "events/board/MgrFlyChess.h"
#include "net/MsgReader.h"

namespace {

using Spot = std::pair<int, int>;
Spot spotOf(const LudoCell& cell) { return {cell.i, cell.j}; }

// The board as its messages tell it.
struct Seen {
	std::map<int, Spot> planes;
	std::map<Spot, int> levels;
	int rolls = 0, defence = 0;
	bool operator==(const Seen&) const = default;
};

struct BoardOfServer : ClientTest {
	// Reads all that has come, and keeps what it says in `seen`.
	void listen(Seen& seen) {
		client.connection.pass();
		std::string bytes(1 << 20, '\0');
		bytes.resize(std::max<ssize_t>(recv(sockets[0], bytes.data(), bytes.size(), MSG_DONTWAIT), 0));
		for (std::size_t at = 0; at < bytes.size();) {
			const auto& head = reinterpret_cast<const MsgHead&>(bytes[at]);
			const PaddedMsg message(head);
			if (head.usMsgType == MSG_RESP_LUDO_ENTER::ID)
				take(seen, static_cast<const MSG_RESP_LUDO_ENTER&>(*message));
			if (head.usMsgType == MSG_RESP_LUDO_EVENT::ID)
				take(seen, static_cast<const MSG_RESP_LUDO_EVENT&>(*message));
			at += head.usMsgSize;
		}
	}
	void take(Seen& seen, const MSG_RESP_LUDO_ENTER& board) {
		if (board.operation == MSG_RESP_LUDO_ENTER::rolled) rolled = board.rolledNumber;
		for (const LudoPlaneClient& piece : arrived(board, board.pieces, board.count)) {
			const Spot spot{piece.i, piece.j};
			piece.uid > 0 ? void(seen.planes[int{piece.uid}] = spot) : void(seen.levels[spot] = piece.headOrLevel);
		}
	}
	static void take(Seen& seen, const MSG_RESP_LUDO_EVENT& event) {
		const auto cells = arrived(event, event.cells, event.nLen);
		ASSERT_FALSE(cells.empty());
		const Spot first = spotOf(cells.front()), last = spotOf(cells.back());
		switch (event.eType) {
			case LudoEvent::run:
				EXPECT_TRUE(event.mark & 1);
				for (Spot at = seen.planes[int{event.uid}]; const LudoCell& cell : cells) {
					const Spot next = spotOf(cell);
					EXPECT_EQ(std::max(std::abs(next.first - at.first), std::abs(next.second - at.second)), 1);
					at = next;
				}
				seen.planes[int{event.uid}] = last;
				break;
			case LudoEvent::knockedOut:
				EXPECT_EQ(first, seen.planes[int{event.uid}]);
				seen.planes[int{event.uid}] = last;
				break;
			case LudoEvent::cannonBuilt:
			case LudoEvent::hotelBuilt: seen.levels[first] = event.mark; break;
			case LudoEvent::cannonDestroyed:
			case LudoEvent::hotelDestroyed: seen.levels[first] = 0; break;
			case LudoEvent::valueChanged: (event.mark == 2 ? seen.rolls : seen.defence) = event.cells[0].j; break;
		}
	}

	int rolled = 0;
};

TEST_F(BoardOfServer, tellsAllThatHappens) {
	Seen followed;
	player.board.enter(client);
	listen(followed);
	EXPECT_EQ(followed.planes.size(), 4u);
	EXPECT_EQ(followed.levels.size(), 16u);
	int highest = 0;
	for (int turn = 0; turn < 300; ++turn) {
		player.rolls = std::max(player.rolls, 1);
		player.board.roll(client);
		now += 1;
		player.board.pass(client);
		listen(followed);
		for (const auto& [spot, level] : followed.levels) highest = std::max(highest, level);
		followed.rolls = player.rolls;
		Seen fresh;
		player.board.enter(client);
		listen(fresh);
		ASSERT_EQ(fresh, followed) << turn;
	}
	EXPECT_GT(highest, 1);
}

TEST_F(BoardOfServer, givesTenRollsADay) {
	Seen seen;
	player.board.enter(client);
	const auto roll = [&] {
		player.board.roll(client);
		now += 1;
		player.board.pass(client);
		listen(seen);
		return rolled;
	};
	player.rolls = 1;
	player.dice = 3;
	EXPECT_EQ(roll(), 3);
	EXPECT_EQ(roll(), 0);
	player.board.buyRoll(client);
	player.dice = 1;
	EXPECT_EQ(roll(), 1);
	EXPECT_EQ(roll(), -10);
	now += 86400;
	player.beginDay();
	EXPECT_EQ(player.rolls, 10);
	EXPECT_EQ(player.board.bought(), 0);
}

}  // namespace
