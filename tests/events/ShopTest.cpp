// The packs of diamonds as the app's Java side lists them.
#include "../GameTest.h"
#include "events/shop/MgrShop.h"

namespace {

struct Shop : GameTest {};

TEST_F(Shop, readsTheListOfPacks) {
	MgrShop& shop = *g->_mgrShop;
	shop.setHttpData("5,Old,1,0,0,1,0.5|5,Small,60,0,0,1,0.99|7,Short,1,2,3,4|6,Big,300,30,2,1,4.99,more");
	ASSERT_EQ(shop.getShopProp().size(), 2u);
	const InfoQvItem &small = shop.getShopProp().at(5), &big = shop.getShopProp().at(6);
	EXPECT_EQ(small.name, "Small");
	EXPECT_EQ(big.free_point, 30);
	EXPECT_EQ(big.flag, 2);
	EXPECT_EQ(big.type, 1);
	EXPECT_FLOAT_EQ(big.price, 4.99f);
	shop.setHttpData("");
	EXPECT_TRUE(shop.getShopProp().empty());
}

}  // namespace
