// What the stand-in server's lottery brings.
#include <set>

#include "ClientTest.h"
#include "net/messages/DrawRecords.h"
#include "player/ItemTables.h"

namespace {

TEST_F(ClientTest, theLotteryBringsChipsOfAllTheGodsWhomThePlayerHas) {
	client.known = true;
	player.diamond = 2000;
	for (const std::uint32_t god : {20101, 410101}) player.welcome(god);
	for (int i = 0; i < 10; ++i) answer(client, MSG_REQ_LOTTO(10));
	std::set<std::uint32_t> chips;
	for (const Props& item : player.items)
		if (item.resType == ResGodChip) chips.insert(item.typeId);
	EXPECT_EQ(chips, (std::set<std::uint32_t>{5000001, 5000002, 5000041}));
}

}  // namespace
