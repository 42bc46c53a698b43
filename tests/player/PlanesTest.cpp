#include "../net/Peer.h"
#include "PlayerTest.h"
#include "content/DB_TableList.h"
#include "net/MgrNetMsg.h"
#include "net/messages/ItemRecords.h"

namespace {

using PlanesTest = PlayerTest;

TEST_F(PlanesTest, AGroupIsWorthItsPartsAndItsGodsShare) {
	Object listener;
	int garrisoned = 0;
	notice::observe(&listener, "Hero_Garrison", [&](Object* payload) {
		garrisoned += 10 * static_cast<NOTIFICATION_HERO_GARRISON_STRUCT*>(payload)->group + 1;
	});
	equip(Group2, 1);
	items.ModifyItem(props(1, 301001, ResEquip, Group2, 3));
	FighterPlaneForce records[4] = {
	    {5, 0, 0, {}, {}}, {2, 777, 50, {}, {10101, 2, 0, 0, {}, 2}}, {0, 0, 0, {}, {}}, {}};
	groups.Save(records);
	groups.Save(records);
	EXPECT_EQ(garrisoned, 21);
	notice::forget(&listener);

	FighterPlaneObject& plane = *groups.getFighterPlane(Group2);
	EXPECT_TRUE(plane.IsIntegral());
	EXPECT_EQ(plane.forceValue(), 777);
	FightProperty property = plane.fightProperty();
	EXPECT_EQ(property.own[EffectAttack], 1200 + 500 + 400);
	EXPECT_EQ(property.total[EffectAttack], 2100 + 3 * (500 + 2 * 50) / 2);  // half of the god's, for each gun
	EXPECT_EQ(property.own[EffectHp], 10000);
	EXPECT_EQ(property.total[EffectHp], 10000 + (5000 + 2 * 500) / 2);

	items.deleteItem(3);
	EXPECT_FALSE(plane.IsIntegral());
	EXPECT_EQ(plane.getComponent(EquipArmor), nullptr);
	EXPECT_EQ(plane.fightProperty().own.at(EffectHp), 0);
	items.clear();
	EXPECT_EQ(plane.getComponentId(EquipFighter), 0);
}

TEST_F(PlanesTest, AnItemIsInOneGroupOnly) {
	equip(Group1, 1);
	equip(Group2, 11);
	items.ModifyItem(props(1, 301001, ResEquip, Group2));
	EXPECT_EQ(groups.getFighterPlane(Group1)->getComponent(EquipFighter), nullptr);
	EXPECT_FALSE(groups.getFighterPlane(Group1)->IsIntegral());
	items.createItem(props(21, 301001, ResEquip, Group1));
	EXPECT_TRUE(groups.getFighterPlane(Group1)->IsIntegral());
}

TEST_F(PlanesTest, OnlyACompleteGroupIsRemembered) {
	equip(Group2, 1);
	groups.SetCurrentGroup(Group2);
	groups.SetCurrentGroup(Group3);
	EXPECT_EQ(groups.getCurPlane(), groups.getFighterPlane(Group3));
	EXPECT_EQ(FighterPlaneForceManager().GetCurrentGroup(), Group2);
	settings::setInt("EquipUsedGroup", 9);
	EXPECT_EQ(FighterPlaneForceManager().GetCurrentGroup(), Group1);

	EXPECT_EQ(groups.getFighterPlaneRand(true), nullptr);
	groups.getFighterPlane(Group3)->setisDead(true);
	EXPECT_EQ(groups.getFighterPlaneRand(true), nullptr);  // not complete
	EXPECT_EQ(groups.getFighterPlaneRand(false), groups.getFighterPlane(Group2));
}

class Equipping : public PlanesTest {
protected:
	Equipping() {
		EXPECT_TRUE(g->_mgrNetMsg->init() && g->_mgrNetMsg->connectGs("127.0.0.1", server.port));
		server.accept();
		equip(Group1, 1);
		for (const int id : {11, 12, 13}) items.createItem(props(id, 301002));
	}
	// The item and group of the next request, or zeros when none comes.
	std::pair<int, int> asked(int ms = 2000) {
		const std::string request = server.receive(ms);
		if (request.empty()) return {};
		EXPECT_EQ(headOf(request).usMsgType, 10571);
		EXPECT_EQ(headOf(server.receive()).usMsgType, 9999);
		const auto& record = reinterpret_cast<const MSG_REQUEST_USE_EQUIP&>(*request.data());
		return {record.itemId, record.group};
	}
	void answer(std::uint32_t result) {
		MSG_RESP_USE_EQUIP record{{}, result};
		groups.OnRespUseEquip(&record);
	}
	int fighter(EQUIP_USED_GROUP group) {
		const Item* item = groups.getFighterPlane(group)->getComponent(EquipFighter);
		return item ? item->id() : 0;
	}
	Peer server;
};

TEST_F(Equipping, RequestsWaitForEachOthersAnswers) {
	Object screen;
	int notified = 0;
	notice::observe(&screen, "N_UseEquip", [&](Object*) { ++notified; });
	groups.ReqClear(true);
	for (const int id : {11, 12, 13}) groups.ReqUseEquip(id);
	EXPECT_EQ(asked(), std::pair(11, 1));
	EXPECT_EQ(asked(150), std::pair(0, 0));
	groups.SetCurrentGroup(Group2);
	answer(0);
	EXPECT_EQ(fighter(Group1), 11);  // the group that it was asked for
	EXPECT_EQ(items.queryItemByID(1)->getAttr(AttrUsed), 0);
	EXPECT_EQ(items.queryItemByID(11)->getAttr(AttrUsed), 1);

	groups.ReqUseEquip(11);
	EXPECT_EQ(asked(), std::pair(12, 1));
	answer(1011);
	EXPECT_EQ(fighter(Group1), 11);
	EXPECT_EQ(asked(), std::pair(13, 1));
	groups.ReqClear(true);
	groups.ReqUseEquip(11);
	EXPECT_EQ(asked(150), std::pair(0, 0));  // the answer to the last one is still to come, and not meant for this
	answer(1011);
	EXPECT_EQ(asked(), std::pair(11, 2));
	answer(0);
	EXPECT_EQ(fighter(Group2), 11);
	EXPECT_EQ(fighter(Group1), 0);  // it went from there
	EXPECT_EQ(notified, 2);
	notice::forget(&screen);

	groups.ReqUseEquip(13);
	EXPECT_EQ(asked(), std::pair(13, 2));
	groups.connectionLost();  // its answer is lost with it
	groups.ReqUseEquip(12);
	EXPECT_EQ(asked(), std::pair(12, 2));
	items.deleteItem(12);
	answer(0);
	EXPECT_EQ(fighter(Group2), 11);
}

TEST_F(PlanesTest, GodsGrowByGradesAndStars) {
	const struct {
		int id, extraGrade, nextGrade, nextStar, maxLevel;
	} cases[] = {
	    {10203, 0, 10204, 10303, 30}, {10204, 0, 10204, 10304, 40}, {10204, 2, 10204, 10304, 50},
	    {10204, 5, 0, 10304, 65},     {10504, 0, 10504, 0, 40},     {999999, 0, 0, 0, 0},
	};
	const auto idOf = [](const DB_God_Item* row) { return row ? row->getId() : 0; };
	for (const auto& expected : cases) {
		SCOPED_TRACE(expected.id);
		Item_Hero god;
		god.id = expected.id;
		god.extraGrade = expected.extraGrade;
		EXPECT_EQ(idOf(god.NextGradeHero()), expected.nextGrade);
		EXPECT_EQ(idOf(god.NextStarHero()), expected.nextStar);
		EXPECT_EQ(god.MaxLv(), expected.maxLevel);
	}

	Item_Hero god;
	god.id = 10101;
	god.level = 7;
	EXPECT_EQ(god.ResForUpdate(), (std::map<int, int>{{4, 70}}));
	EXPECT_EQ(god.ChapForUpGrade(), std::pair(5000001, 5));
	items.createItem(props(1, 100012, ResMaterial, 0, 2));
	Item* better = items.createItem(props(2, 100012, ResMaterial, 0, 1));
	EXPECT_EQ(god.GetStarCost(),
	          (std::map<int, Item*>{{100012, better}, {100022, nullptr}, {100032, nullptr}, {100042, nullptr}}));
	items.deleteItem(2);
	EXPECT_EQ(god.GetStarCost()[100012], items.queryItemByID(1));
}

}  // namespace
