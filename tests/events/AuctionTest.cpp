// The auction: its prices, and lists that aren't as they say.
#include "../GameTest.h"
#include "events/auction/LayerAuction.h"
#include "events/auction/auctionPrices.h"
#include "net/MgrMsgProcess.h"
#include "net/MsgReader.h"

namespace {

TEST(AuctionPrices, followTheRates) {
	EXPECT_EQ(estimatedPrice(301001, 1), 21);
	EXPECT_EQ(estimatedPrice(304002, 20), 156);
	EXPECT_EQ(estimatedPrice(301001, 1, {0, 0, 0, 0}), 1);
	EXPECT_EQ(estimatedPrice(300001, 1, {20, 0, 0, 0}), 0);  // would have no end
	EXPECT_EQ(priceWithFee(101, 5), 107);
	EXPECT_EQ(priceWithFee(100, 5), 105);
	EXPECT_EQ(priceWithFee(100, 0), 100);
}

struct AuctionTest : GameTest {
	AuctionTest() {
		global->init();
		global->initPart();
		auto* scene = make<SceneRoot>();
		screen = LayerAuction::create();
		scene->add(screen);
		run(scene);
	}
	// So many rows arrive, whatever the answer says.
	void hear(int list, int rows, int type = 301001) {
		MSG_RESP_AUCTION_LIST answer{};
		answer.list = list;
		answer.pages = 1;
		answer.count = 1000;
		for (AuctionItem& item : answer.items) item.typeId = type;
		endAfter(answer, answer.items, static_cast<std::size_t>(rows));
		g->_mgrMsgProcess->prosssMsg(&*PaddedMsg(answer));
	}
	int rows() const {
		const auto* list = dynamic_cast<const List*>(screen->ui<Pages>("PageView_Backpack").page(0));
		return list ? list->count() : -1;
	}

	LayerAuction* screen;
};

TEST_F(AuctionTest, showsTheRowsThatArrivedOfTheListThatIsOpen) {
	hear(0, 3);
	EXPECT_EQ(rows(), 3);
	hear(8000, 5);  // too late: the player has left that list
	EXPECT_EQ(rows(), 3);
	hear(90, 2);
	EXPECT_EQ(rows(), 2);
	hear(90, 4, 4711);  // there is no such item type
	EXPECT_EQ(rows(), 0);
}

TEST_F(AuctionTest, takesOnlyDigitsAsACount) {
	auto& field = screen->ui<Input>("TextField_InputNewName");
	const std::pair<const char*, const char*> cases[] = {
	    {"12a3", "123"}, {"1234567890123", "123456789012"}, {"-5", "5"}};
	for (const auto& [typed, kept] : cases) {
		field.set("");
		field.insert(typed);
		EXPECT_EQ(field.text(), kept);
	}
}

}  // namespace
