// What the player owns, as the server tells it.
#include "Session.h"
#include "Signatures.h"
#include "app/BuildSettings.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerBackpack.h"
#include "net/MgrNetMsg.h"
#include "net/messages/MsgRequestUseProp.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

struct Items : SessionTest {
	Items() { EXPECT_TRUE(enterHub()); }
	static int fighter() {
		return g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(Group1)->getComponentId(EquipFighter);
	}
};

TEST_F(Items, areEquippedWhenTheServerAgrees) {
	FighterPlaneForceManager& groups = g->_dataPlayer->getFighterPlaneForceManager();
	EXPECT_EQ(fighter(), 301001);
	server.refuse(10571, 1011);
	groups.ReqUseEquip(5);
	stage->step(60);
	EXPECT_EQ(fighter(), 301001);
	server.up();
	groups.ReqUseEquip(5);
	EXPECT_TRUE(until([] { return fighter() == 302001; }, 1));
	EXPECT_EQ(g->_mgrItem->queryItemByID(1)->getAttr(AttrUsed), 0);
}

// A rejected key may bring in another account without a restart.
TEST_F(Items, stayWithTheirPlayer) {
	server.send(bytesOf(server.player.state()));
	stage->step(30);
	EXPECT_TRUE(g->_mgrItem->queryItemByID(1));
	++server.player.id;
	server.send(bytesOf(server.player.state()));
	stage->step(30);
	EXPECT_FALSE(g->_mgrItem->queryItemByID(1));
}

TEST_F(Items, changeInOrderUpToAnUnknownOne) {
	Props added = *server.player.item(5), unknown = added, changed = added;
	added.id = 100;
	unknown.id = 99;
	changed.level = 9;
	MSG_RESP_REFRESHPROPS changes{};
	for (const PropsChange& change : {PropsChange{PropsChange::add, {}, added},
	                                  {PropsChange::remove, {}, *server.player.item(6)},
	                                  {PropsChange::modify, {}, unknown},
	                                  {PropsChange::modify, {}, changed}})
		changes.changes[changes.count++] = change;
	server.send(changes);
	EXPECT_TRUE(until([] { return g->_mgrItem->queryItemByID(100); }, 1));
	EXPECT_FALSE(g->_mgrItem->queryItemByID(6));
	EXPECT_EQ(g->_mgrItem->queryItemByID(5)->getAttr(AttrLevel), 1);
}

TEST_F(Items, areSoldInNumbersThatTheRequestCanSay) {
	MsgRequestUseProp sale(SellProps, 1000);
	int items = 1;
	while (sale.appendItemIndex(1000 + items)) ++items;
	EXPECT_EQ(items, 255);
	g->_mgrNetMsg->sendMsg(sale);
	ASSERT_TRUE(until([&] { return asked(10104); }, 1));
	const MsgReader request(reinterpret_cast<const MsgHead&>(*server.requests.back().data()));
	EXPECT_EQ(request.size(), 14U + 4 * 255);
	EXPECT_EQ(request.at<std::uint8_t>(13), 255);
	EXPECT_EQ(request.at<std::uint32_t>(14 + 4 * 254), 1254U);
}

struct Backpack : Items {
	Backpack() {
		EXPECT_TRUE(until([] { return !findScreen(TypeLayerLoadRes) && !findScreen(TypeLayerConnect); }, 15));
		auto* backpack = openScreen<LayerBackpack>();
		backpack->initEnter();
		stage->step();
	}
	void tap(const char* path) {
		const auto& widget = findScreen<LayerBackpack>()->ui<Widget>(path);
		probe.tap(widget.toWindow(widget.box().middle()));
	}
	static std::string text(const char* label) { return findScreen<LayerBackpack>()->ui<TextBox>(label).text(); }
};

TEST_F(Backpack, sellsThirtyItemsAtOnceAtMost) {
	Props cell = *server.player.item(17);
	ASSERT_EQ(cell.typeId, 100101U);
	for (cell.id = 1000; cell.id < 1040; ++cell.id) g->_mgrItem->createItem(cell);
	tap("Button_Pagination_Resources");
	tap("Button_Sale");
	for (int page = 0; page < 5; ++page) {
		tap("Panel_Button>Button_Cancel");
		tap("Button_Right");
		stage->step(30);
	}
	EXPECT_EQ(text("Label_ChoosedValue"), "30");
}

TEST_F(Backpack, showsNothingOfWhatTheServerDeletes) {
	const int owned = g->_mgrItem->getTotoalItemAmount();
	openScreen<LayerAssemblyMessage>()->show(*g->_mgrItem->queryItemByID(5), true, true);
	server.send(Player::changes({*server.player.item(5)}, PropsChange::remove));
	EXPECT_TRUE(until([] { return !findScreen<LayerAssemblyMessage>(); }, 1));
	EXPECT_EQ(text("Panel_Value_1>Label_Value"), std::to_string(owned - 1) + "/50");
}

TEST_F(SessionTest, resultsCountOnlyAsTheyWereSigned) {
	ASSERT_TRUE(enterHub());
	Reply result(10209, 67);
	result.put(12, 4).put(16, 65).put(20, -1).put(24, 3).put<std::uint8_t>(28, 1);
	const auto counts = [&] {
		return isRightlySigned(reinterpret_cast<const MsgHead&>(*result.bytes().data()), server.player.authToken);
	};
	EXPECT_FALSE(counts());
	result.text(29, 33, g->_mgrLogin->generateMD5("653-11" + g->_mgrLogin->getAuthToken(), RESULT_SALT));
	EXPECT_TRUE(counts());
	result.put(20, 1000000);
	EXPECT_FALSE(counts());
}

}  // namespace
