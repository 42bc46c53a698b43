// The home city as the server tells of it: what its level opens, its repairs, and the pirates.
#include "../GameTest.h"
#include "../server/SetClock.h"
#include "app/frame/TypeLayer.h"
#include "fight/enemy/MgrEnemy.h"
#include "hub/city/InnerBuilding.h"
#include "hub/city/MgrBuilds.h"
#include "hub/guide/NewGuideManager.h"
#include "net/MsgReader.h"
#include "net/messages/PaidAction.h"
#include "pvp/MgrBattlePVP.h"

namespace {

struct City : GameTest {
	void rise(int level) {
		MSG_RESP_CITYINFO city{};
		city.hall = static_cast<std::uint8_t>(level);
		g->_mgrBuilds->onRespCityInfo(city);
	}
	static void raid(int state, int hp) {
		MSG_RESP_PIRATE raid{};
		raid.state = state;
		raid.hp = hp;
		raid.maxHp = 1000;
		raid.count = 9;
		endAfter(raid, raid.helpers, 2);
		g->_mgrBuilds->RespPirate(raid);
	}
};

TEST_F(City, opensFunctionsWithItsLevel) {
	rise(7);
	EXPECT_FALSE(NewGuideManager::CanOpenModel(TypeLayerUnionMain, false));
	EXPECT_FALSE(NewGuideManager::CanOpenBuild(BuildingAlliance, false));
	EXPECT_TRUE(NewGuideManager::CanOpenBuild(BuildingArmory, false));
	EXPECT_TRUE(NewGuideManager::CanOpenModel(TypeLayerTask, false));
	rise(8);
	EXPECT_TRUE(NewGuideManager::CanOpenBuild(BuildingAlliance, false));
}

TEST_F(City, repairsItsBuildings) {
	auto* scene = make<SceneRoot>();
	run(scene);
	Layout* panel = Layout::create({200, 200});
	Layout* bar = Layout::create({72, 72});
	bar->name = "Panel_Lording";
	panel->add(bar);
	scene->add(panel);
	const Ptr<InnerBuilding> hall = InnerBuilding::CreateBuilding(BuildingHall);
	ASSERT_TRUE(hall);
	hall->initUIElement(*panel);
	panel->add(hall);
	EXPECT_FALSE(InnerBuilding::CreateBuilding(8));

	hall->doRepair(1);
	hall->doRepair(3);  // it was hit again
	stage->step(70);
	EXPECT_EQ(hall->getrepairTime(), 2);
	EXPECT_TRUE(bar->visible);
	stage->step(200);
	EXPECT_EQ(hall->getbuildStatue(), BuildingNormal);
	EXPECT_FALSE(bar->visible);

	g->_mgrBuilds->RespRepair(PaidAction::repairHall);
	EXPECT_EQ(hall->getbuildStatue(), BuildingRepaired);
	stage->step(100);
	EXPECT_EQ(hall->getbuildStatue(), BuildingNormal);
	hall->removeFromParent();
	EXPECT_FALSE(g->_mgrBuilds->getBuildsById(BuildingHall));
}

TEST_F(City, knowsHowMuchOfARepairIsLeft) {
	SetClock clock;
	MSG_RESP_CITYINFO city{};
	city.armoryRepair = 1800;
	g->_mgrBuilds->onRespCityInfo(city);
	clock.now += 600;
	city.armoryRepair = 1200;  // told again with other news
	g->_mgrBuilds->onRespCityInfo(city);
	clock.now += 300;
	EXPECT_EQ(g->_mgrBuilds->repairOf(BuildingArmory).left(), 900);
	EXPECT_EQ(g->_mgrBuilds->repairOf(BuildingArmory).whole, 1800);
	clock.now += 901;
	EXPECT_EQ(g->_mgrBuilds->repairOf(BuildingArmory).left(), 0);
	g->_mgrBuilds->onRespCityInfo(city);
	EXPECT_EQ(g->_mgrBuilds->repairOf(BuildingArmory).whole, 1200) << "of another repair";
}

TEST_F(City, remembersHowFarItsPiratesAreWornDown) {
	EnemyCacheInfoManager& bosses = g->_mgrEnemy->raidBosses;
	raid(PiratesComing, 800);
	EXPECT_EQ(g->_mgrBuilds->pirates.helpers.size(), 2u) << "as many as arrived";
	EXPECT_EQ(bosses.getBossBloodPrecent(RaidPirates, false), 80);
	raid(PiratesAttack, 1);
	EXPECT_EQ(bosses.getBossBloodPrecent(RaidPirates, false), 0);
	EXPECT_EQ(bosses.getBossBloodPrecent(RaidPirates, true), 1);
	EXPECT_EQ(bosses.getBossBloodPrecent(RaidPlayer, false), 100) << "of nobody";
	raid(PiratesGone, 1);
	EXPECT_EQ(g->_mgrBuilds->pirates.maxHp, 0);
}

}  // namespace
