// What is bought for diamonds: the question, its price, and the request on the wire.
#include "Dialogs.h"
#include "app/dialogs/LayerTip.h"
#include "net/MgrNetMsg.h"
#include "net/Peer.h"
#include "player/DataPlayer.h"

namespace {

// Path of the button within the message box, from the outer panel inwards.
constexpr char confirmButton[] = "Panel_Confirm_1>Panel_Button>Button_Confirm";

class PurchasesTest : public DialogsTest {
protected:
	// The peer already listens when this body runs, being a member, so its port is known. It
	// accepts after the client has connected; without that, buy() would have nothing to read from.
	PurchasesTest() {
		g->_mgrNetMsg->init();
		EXPECT_TRUE(g->_mgrNetMsg->connectGs("127.0.0.1", peer.port));
		peer.accept();
	}
	// Two purchases used of five leave the three that the question names. Fields not set here stay
	// zero.
	void playerHas(unsigned diamonds, unsigned action, unsigned short backpack = 100) {
		MSG_RESP_REFRESHPLAYER player{};
		player.diamond = diamonds;
		player.action = action;
		player.buyActionNum = 2;  // of 5 today
		player.backPackMax = backpack;
		g->_dataPlayer->UpdataPlayerInfoByServer(player);
	}
	std::string shown(const char* text) { return findScreen(TypeLayerExtendMessageBox)->ui<TextBox>(text).text(); }
	// What reaches the server when the player agrees; empty for nothing.
	std::string buy() {
		// The box needs frames to open before its button can be tapped, and the request needs some
		// to go out before the peer looks for it.
		stage->step(20);
		tap(TypeLayerExtendMessageBox, confirmButton);
		stage->step(10);
		return peer.receive(50);
	}
	Peer peer;
};

TEST_F(PurchasesTest, ActionPointsAreBoughtWhileSomeAreMissing) {
	playerHas(500, 80);
	LayerTip::OpenConfirmBuyActionDialog();
	EXPECT_EQ(shown("Label_BuyValue"), "50");
	EXPECT_EQ(shown("Label_Confirm"), "Fill up your action points?\nPurchases left today: 3");
	const std::string request = buy();
	ASSERT_EQ(request.size(), 17u);
	EXPECT_EQ(headOf(request).usMsgType, 10021);
	EXPECT_EQ(request[16], 1);

	// With 100 points the question still opens, but agreeing sends nothing and a tip appears
	// instead. The check is made on confirming, not on asking.
	playerHas(450, 100);
	stage->step(150);
	LayerTip::OpenConfirmBuyActionDialog();
	EXPECT_EQ(buy(), "");
	EXPECT_EQ(findScreen<LayerTip>()->ui<TextBox>("Label_Tip").text(), "Action points are already full.");
}

// The server refuses, and its refusal leads to the shop.
TEST_F(PurchasesTest, RequestGoesOutEvenWithoutEnoughDiamonds) {
	playerHas(0, 80);
	LayerTip::OpenConfirmExtendPack();
	const std::string request = buy();
	ASSERT_EQ(request.size(), 18u);
	EXPECT_EQ(headOf(request).usMsgType, 10104);
	// The length is given because the zeros would otherwise end the string after two bytes.
	EXPECT_EQ(request.substr(12), std::string("\2\1\0\0\0\0", 6));
	EXPECT_FALSE(findScreen(TypeLayerExtendMessageBox));
}

// A backpack of 150 is at its limit, so the tip comes at once in place of the question, unlike
// with action points.
TEST_F(PurchasesTest, BackpackGrowsToItsLimit) {
	playerHas(500, 80, 150);
	LayerTip::OpenConfirmExtendPack();
	EXPECT_FALSE(findScreen(TypeLayerExtendMessageBox));
	EXPECT_TRUE(findScreen<LayerTip>());
}

}  // namespace
