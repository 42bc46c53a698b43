// The queues between the two threads.
#include "net/link/RouterPort.h"

#include "Peer.h"

using namespace wirlon;

namespace {

TEST(Queue, keepsCopiesInOrder) {
	RouterPort port(2);
	std::string bytes = message(10021, 17);
	port.pushMsg(headOf(bytes));
	port.pushMsg(headOf(message(10022)));
	// Wiping the sender's bytes shows that the queue holds its own copy and no pointer to them.
	bytes.assign(bytes.size(), '\0');

	MsgPtr first = port.takeMsg();
	EXPECT_EQ(std::string(reinterpret_cast<char*>(first.get()), 17), message(10021, 17));
	// Putting a message back in front restores the order, so 10021 comes out before 10022 again.
	port.pushFrontMsg(std::move(first));
	EXPECT_EQ(port.getMsgAmount(), 2);
	EXPECT_EQ(port.takeMsg()->usMsgType, 10021);
	EXPECT_EQ(port.takeMsg()->usMsgType, 10022);
	EXPECT_FALSE(port.takeMsg());
	EXPECT_EQ(port.getMsgAmount(), 0);
}

TEST(Queue, takesOnlyPossibleSizes) {
	RouterPort port(1);
	// The largest size that the field can tell is 65535, so whatever size the head claims, a copy
	// stays within this buffer.
	const std::string room(65535, '\0');
	// The amounts are running totals: 12, the size of a bare head, and 65529 are taken, and the
	// others leave the queue as it was.
	for (const auto& [size, amount] : {std::pair{0, 0}, {11, 0}, {12, 1}, {65529, 2}, {65530, 2}, {65535, 2}}) {
		std::string bytes = room;
		reinterpret_cast<MsgHead*>(bytes.data())->usMsgSize = static_cast<std::uint16_t>(size);
		port.pushMsg(headOf(bytes));
		EXPECT_EQ(port.getMsgAmount(), amount) << size;
	}
}

TEST(Queue, knowsAMessageByIdAndSize) {
	RouterPort port(2);
	port.pushMsg(headOf(message(10209, 80)));
	// The number, 5 here and 0 in the queue, doesn't matter for the comparison.
	EXPECT_TRUE(port.checkMsgExist(headOf(message(10209, 80, 5))));
	EXPECT_FALSE(port.checkMsgExist(headOf(message(10209, 81))));
	EXPECT_FALSE(port.checkMsgExist(headOf(message(10208, 80))));
}

TEST(Queue, holdsTheNewestResultUnderTheFirstNumber) {
	RouterPort port(2);
	// The second result replaces the first but takes over its number, 5 rather than 9. Neither
	// turns up in the ordinary queue.
	port.insertMsgToPrepareQueue(copyMsg(headOf(message(10209, 80, 5))));
	port.insertMsgToPrepareQueue(copyMsg(headOf(message(10565, 62, 9))));
	const MsgPtr held = port.takePrepareMsg();
	EXPECT_EQ(held->usMsgType, 10565);
	EXPECT_EQ(held->unSeqId, 5u);
	EXPECT_FALSE(port.takePrepareMsg());
	EXPECT_EQ(port.getMsgAmount(), 0);
}

// Only all of its messages together tell how a raid went.
TEST(Queue, holdsAWholeRaid) {
	RouterPort port(2);
	std::string later = message(10424, 62);
	// In a plain message this byte is 13, so the second 10424 differs from the first, while the
	// third repeats the first exactly and isn't held again. The 10209 from before the raid gives
	// way to it.
	later[24] = 1;
	for (const std::string& bytes :
	     {message(10209, 80), message(10424, 62), later, message(10424, 62), message(10425, 52)})
		port.insertMsgToPrepareQueue(copyMsg(headOf(bytes)));
	std::string held;
	while (const MsgPtr message = port.takePrepareMsg()) held += std::to_string(message->usMsgType) + " ";
	EXPECT_EQ(held, "10424 10424 10425 ");
}

TEST(Queue, isFoundByItsNumber) {
	MsgRouter router;
	IRouterPort* port = router.acquirePort(2);
	EXPECT_EQ(port->getPort(), 2);
	// Asking again gives the same queue, so both sides can find it by its number alone.
	EXPECT_EQ(router.acquirePort(2), port);
	EXPECT_NE(router.acquirePort(1), port);
}

}  // namespace
