// What the city of a player of the stand-in brings.
#include "ClientTest.h"
#include "World.h"

namespace {

TEST_F(ClientTest, theCityPaysOnceADay) {
	client.known = true;
	player.city = 20;
	const int before = player.gold;
	now += 86400;
	EXPECT_TRUE(player.beginDay());

	World kept;
	kept.player = player;
	World again;
	ASSERT_TRUE(recall(again, textOf(kept)));
	player = again.player;
	EXPECT_FALSE(player.beginDay());
	const auto mails = player.mails.of(MailSystem);
	ASSERT_EQ(mails.size(), 1u);
	for (int i = 0; i < 2; ++i) answer(client, MSG_REQ_READEMAIL(MSG_REQ_READEMAIL::one, mails[0].id));
	EXPECT_EQ(player.gold, before + 1000);
	EXPECT_EQ(player.cityInfo().income + 0, 1000u);
}

}  // namespace
