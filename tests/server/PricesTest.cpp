// The stand-in doesn't read the content: what the game shows there and what the stand-in takes must be the same.
#include "../TestFolder.h"
#include "ClientTest.h"
#include "app/BuildSettings.h"
#include "app/Global.h"
#include "content/DbMgrSqlite.h"
#include "content/MgrConst.h"
#include "content/readTable.h"
#include "engine/system/Files.h"
#include "net/messages/ItemRecords.h"
#include "net/messages/UnlimitRecords.h"
#include "player/MgrItem.h"

namespace {

struct PricesTest : ClientTest {
	PricesTest() {
		files::open(CONTENT_PACK, folder.path);
		g->_dbMgr = createDbMgrSqlite(FILE_DB, folder.path.c_str(), CONTENT_PASSWORD);
		tables.init();
		client.known = true;
	}
	Props& improve(std::uint32_t part, std::uint8_t kind, std::uint32_t material) {
		MSG_REQUEST_EQUIPMENT_UP request;
		request.kind = kind;
		request.itemId = part;
		request.materials[request.materialCount++].number = material;
		answer(client, request);
		return *player.item(part);
	}

	const TestFolder folder;
	Global global;
	ItemTables tables;
};

TEST_F(PricesTest, ALevelTakesTheExperienceThatTheGameShows) {
	constexpr std::uint32_t smallCell = 100101;
	constexpr int worth = 100;
	player.gold = 1000000;
	for (const auto& [type, first, last] : {std::tuple(301001, 1, 10), {301002, 13, 20}, {301003, 23, 30}}) {
		for (int level = first; level < last; ++level) {
			Props& part = player.give(type);
			part.level = static_cast<std::uint16_t>(level);
			part.exp = tables.queryItemNextLevelNeedExp(level) - worth;
			const std::uint32_t id = part.id;
			const Props& risen = improve(id, 1, player.give(smallCell).id);
			EXPECT_EQ(risen.level, level + 1) << "too much at level " << level;
			EXPECT_EQ(risen.exp, 0) << "too little at level " << level;
		}
	}
}

TEST_F(PricesTest, ATierTakesWhatTheGameShows) {
	for (const std::uint32_t type : {301001, 301002}) {
		const InfoItemAddvance& price = *tables.queryItemAdvanceRequireById(static_cast<int>(type));
		Props& part = player.give(type);
		part.level = static_cast<std::uint16_t>(type % 1000 * 10);
		const std::uint32_t id = part.id, material = player.give(price.materials[0].type, 0).id;
		player.item(material)->count = price.materials[0].num + 1;
		player.gold = price.cost_money;
		EXPECT_EQ(improve(id, 2, material).typeId, static_cast<std::uint32_t>(price.advanced));
		EXPECT_EQ(player.item(id)->level, price.level);
		EXPECT_EQ(player.gold, 0);
		ASSERT_TRUE(player.item(material));
		EXPECT_EQ(player.item(material)->count, 1);
	}
}

TEST_F(PricesTest, ASaleBringsWhatTheGameShows) {
	static_cast<ItemTables&>(*g->_mgrItem).init();
	for (const ResType kind : {ResEquip, ResMaterial, ResExp})
		for (const auto& [id, type] : tables.queryItemInfoByType(kind))
			for (const int level : {1, type->lev_limit}) {
				Props& item = player.give(id);
				item.level = static_cast<std::uint16_t>(level);
				const long long shown = Item::itemFactory(item)->getAttr(AttrPrice);
				MSG_REQUEST_USEPROP sale;
				sale.operation = SellProps;
				sale.count = 1;
				sale.items[0] = {item.id};
				player.gold = 0;
				answer(client, sale);
				EXPECT_EQ(player.gold, shown) << type->id << " of level " << level;
			}
}

TEST_F(PricesTest, AnEndlessRunTakesTheActionPointsThatTheGameAsksFor) {
	g->_mgrConst->init();
	const int price = g->_mgrConst->integer(1100, 0);
	player.action = price;
	answer(client, MSG_REQ_JOIN_UNLIMIT(0));
	EXPECT_EQ(player.action, 0);
	EXPECT_GT(price, 0);
}

TEST_F(PricesTest, GalaxiesYieldAndCostWhatTheGameShows) {
	readTable("SELECT id, production FROM Starfields", [this](int id, IdbEnumerator& row) {
		float perSecond = 0;
		readColumns(row, 1, perSecond);
		Galaxy& galaxy = *unions.galaxies.find(id);
		galaxy.perHour = 0;
		galaxy.mend();  // as it comes from the world's file
		EXPECT_NEAR(perSecond * 3600, galaxy.perHour, 0.1) << id;
	});
	readTable("SELECT lv, Cost_energy, endurance FROM Starfields_upgrade", [this](int level, IdbEnumerator& row) {
		int energy = 0, endurance = 0;
		readColumns(row, 1, energy, endurance);
		Galaxy galaxy = unions.galaxies.all.front();
		galaxy.level = level;
		EXPECT_EQ(galaxy.costOfUpgrade(), energy);
		EXPECT_EQ(galaxy.endurance(), endurance);
	});
}

}  // namespace
