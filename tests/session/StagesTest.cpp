// A stage of the campaign, from the hub's button to what the server pays for it.
#include <malloc.h>

#include "Session.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrString.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "hub/LayerGuiMain.h"
#include "hub/stages/LayerTollgate.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

struct Stages : SessionTest {
	Stages() {
		EXPECT_TRUE(enterHub());
		EXPECT_TRUE(until(hubRests, 10));
	}
	// The busy layer has to exist and be hidden. If it is missing the hub does not count as
	// resting, so a half-built hub cannot pass.
	static bool hubRests() {
		const LayerBase* busy = findScreen(TypeLayerBusy);
		return findScreen(TypeLayerGuiMain) && !findScreen(TypeLayerLoadRes) && !findScreen(TypeLayerConnect) && busy &&
		       !busy->visible;
	}
	static bool fights() { return g->_mgrBattle->getState() == BattleFighting; }
	// Gives an empty text when no tip is on screen, which lets tests wait for a tip with
	// !tip().empty().
	static std::string tip() {
		auto* tip = findScreen<LayerTip>();
		return tip ? tip->ui<TextBox>("Label_Tip").text() : "";
	}

	// The panel of the stage map that tells how the fight has ended.
	static bool shows(const char* result) {
		const auto* map = findScreen<LayerTollgate>();
		return map && map->ui<Layout>(result).shown();
	}
	static constexpr char victory[] = "Panel_CombatSettle", defeat[] = "Panel_CombatSettle_Lost";
	static bool ended() { return shows(victory) || shows(defeat); }

	void join() {  // the next stage, with its card open
		const InfoTollgateSection& next = g->_mgrTollgate->getNextTollgate()->section;
		// The map has to be opened first, because the next line looks it up and uses it without a
		// check.
		findScreen<LayerGuiMain>()->doShowTollgate();
		findScreen<LayerTollgate>()->doTollgate(next.id_tollgate);
		g->_mgrTollgate->reqJoinStage(next.id, false);
	}
	void fly() {
		join();
		// The comma throws away what the tap returns and yields fights(). As until() asks before
		// each frame, the prompt is tapped again and again until the battle runs.
		const auto letHelperCome = [this] { return probe.tap("Image_Prompt"), fights(); };
		ASSERT_TRUE(until(letHelperCome, 40));
	}
	// Jumps straight to the closing state, so nobody has to be shot down.
	void win() { g->_mgrBattle->doState(BattleClosingStory); }
	int settlements() {
		// Bytes 2 and 3 of a request hold its id, low byte first: 10209 is 0x27E1, hence E1 27.
		// Requests that were never answered count as well.
		return std::count_if(server.requests.begin(), server.requests.end(),
		                     [](const std::string& request) { return request.substr(2, 2) == "\xE1\x27"; });
	}
};

TEST_F(Stages, areJoinedWonAndPaid) {
	const int gold = server.player.gold;
	fly();
	EXPECT_EQ(g->_mgrTollgate->getCurTollgateData()->section.id, 1001);
	EXPECT_EQ(g->_dataPlayer->fightForce, 4800);
	EXPECT_EQ(g->_mgrBattle->getBattleBossForce(), 3000);
	win();
	ASSERT_TRUE(until(ended, 30));
	EXPECT_TRUE(shows(victory));
	EXPECT_EQ(g->_dataPlayer->getDataResource().gold, gold + 800);
	EXPECT_EQ(g->_mgrTollgate->getNextTollgate()->section.id, 1002);
	EXPECT_TRUE(until(hubRests, 5));
}

TEST_F(Stages, areLostByWhoGivesUp) {
	fly();
	g->_mgrBattle->endBattle();
	ASSERT_TRUE(until(ended, 10));
	EXPECT_TRUE(shows(defeat));
	EXPECT_EQ(g->_mgrTollgate->getNextTollgate()->section.id, 1001);
}

// The line has died without anybody noticing; the player is paid all the same, and once.
TEST_F(Stages, arePaidAfterAReturn) {
	const int gold = server.player.gold;
	fly();
	server.beSilent(10209);
	win();
	ASSERT_TRUE(until([&] { return asked(10209); }, 30));
	// Two seconds at 60 frames each: the request has arrived, but without an answer nothing may be
	// paid.
	stage->step(120);
	EXPECT_EQ(server.player.gold, gold);
	server.up();
	server.drop();
	ASSERT_TRUE(until(ended, 20));
	EXPECT_EQ(server.player.gold, gold + 800);

	server.drop();
	stage->step(10 * 60);
	// One settlement went unanswered and one was sent after the first return. A third would mean
	// that the second return asks again for a fight already paid.
	EXPECT_EQ(settlements(), 2);
}

TEST_F(Stages, tellWhyTheyAreNotPaid) {
	fly();
	server.refuse(10209, 3015);
	win();
	ASSERT_TRUE(until([] { return !tip().empty(); }, 30));
	EXPECT_EQ(tip(), text(3015));
	stage->step(60);
	EXPECT_EQ(tip(), text(3015));
	EXPECT_FALSE(ended()) << "never as a lost fight";
	EXPECT_TRUE(until(hubRests, 5));
}

TEST_F(Stages, keepTheHubBusyOnlyForAWhile) {
	fly();
	server.beSilent(10209);
	win();
	ASSERT_TRUE(until([] { return findScreen(TypeLayerGuiMain); }, 30));
	stage->step(5 * 60);
	// Still busy after five seconds without an answer; within 15 more the hub has to give up
	// waiting by itself.
	EXPECT_FALSE(hubRests());
	EXPECT_TRUE(until(hubRests, 15));
}

TEST_F(Stages, sayWhenTheyCannotStart) {
	// The rows go only after the hub has loaded, so the lack is first met when the stage is
	// joined.
	ASSERT_TRUE(g->_dbMgr->update("DELETE FROM tollgate_data"));
	join();
	ASSERT_TRUE(until([] { return !tip().empty(); }, 20));
	EXPECT_EQ(tip(), text(1001));
	EXPECT_FALSE(findScreen(TypeLayerFightResLoader));
	EXPECT_TRUE(until(hubRests, 5));
}

TEST_F(Stages, areReachedFromAnyMenu) {
	LayerTip::DoFightBySectionId(1001);
	ASSERT_TRUE(findScreen<LayerTollgate>());
	const auto& card = findScreen<LayerTollgate>()->ui<Layout>("Panel_TollgateGeneralInfo");
	EXPECT_TRUE(until([&] { return card.shown(); }, 2));
}

// Fights won, lost and given up, one after the other.
TEST_F(Stages, leaveNothingBehind) {
	const auto nodes = [this] {
		stage->step(300);  // the hub tells what is new, and rests
		int count = 0;
		// Walks the tree with a list of its own instead of recursion; the running scene itself is
		// counted too.
		std::vector<const Node*> open{Stage::get()->running()};
		while (!open.empty()) {
			const Node* node = open.back();
			open.pop_back();
			++count;
			open.insert(open.end(), node->children().begin(), node->children().end());
		}
		return count;
	};
	const auto lost = [] {  // both planes, unless one blinks after a hit
		// until() calls this before each frame, so the blow is repeated until the battle quits.
		g->_mgrPlane->getDataPlane()->doHurt(1000000, 0);
		return g->_mgrBattle->getState() == BattleQuit;
	};
	const auto bytes = [this] {  // 0 under a sanitizer
		probe.log = {};          // which the test itself gathers
		probe.sounds = {};
		server.requests = {};
		return static_cast<double>(mallinfo2().uordblks);
	};
	server.player.action = 1000;
	server.player.diamond = 0;
	int nodesAtFirst = 0;
	double bytesAtFirst = 0;
	for (int fight = 1; fight <= 20; ++fight) {
		fly();
		// From 40 up to 800 frames, so that the fights are broken off at different points.
		stage->step(fight * 40);
		// Of the 20 fights, 1, 4, 7 and so on are won, 2, 5, 8 and so on lost, and 3, 6, 9 and so
		// on given up.
		if (fight % 3 == 0) g->_mgrBattle->endBattle();
		if (fight % 3 == 1) win();
		if (fight % 3 == 2) until(lost, 20);
		ASSERT_TRUE(until(ended, 40)) << fight;
		findScreen<LayerTollgate>()->doReturnMain();
		ASSERT_TRUE(until(hubRests, 10)) << fight;
		// Measured after one win and one loss, so that what these load on first use is already in
		// the numbers compared at the end.
		if (fight == 2) {
			nodesAtFirst = nodes();
			bytesAtFirst = bytes();
		}
	}
	EXPECT_EQ(nodes(), nodesAtFirst);
	EXPECT_LE(bytes(), bytesAtFirst * 1.05);  // what was won takes room, too
}

// The stand-in keeps its own lists of what the content tells the game.
TEST_F(Stages, areTheSameForTheServer) {
	constexpr int last = 2002;
	server.player.stars = {{70101, 3}, {70102, 3}};
	while (!server.player.stars.contains(last)) {
		const int next = g->_mgrTollgate->getNextTollgate()->section.id;
		// emplace fails when the stage already has its stars. Without this check a stage that
		// opens no other would keep the loop running for ever.
		ASSERT_TRUE(server.player.stars.emplace(next, 3).second) << next << " opens no other";
		g->_mgrTollgate->sendRequestStage();
		stage->step(90);
	}
	constexpr int provingStages = 99;  // 9901 and on
	for (const TypeCurTollgate mode : {StagesNormal, StagesHero}) {
		// Dividing by 100 gives the chapter: 9901 becomes 99 and must stay locked, 1001 becomes 10
		// and must be open.
		for (const auto& one : g->_mgrTollgate->getTollgates(mode))
			EXPECT_EQ(one->passState != PassLocked, one->section.id / 100 != provingStages) << one->section.id;
	}
}

TEST_F(Stages, askForAForceThatTheServerKnows) {
	for (const auto& [id, type] : g->_mgrItem->queryAllItemType(ResEquip, EquipNone)) {
		Player player(1);
		Props& part = player.give(id);
		part.usedBy = 1;
		part.level = 5;
		// Level 5 is four steps above the first. With an initial 100 and a growth of 10 that is
		// 140, and armour counts a fifth of it, 28. A new player for each part keeps the sums
		// apart.
		const float worth = type->dps_init + 4 * type->dps_growth;
		EXPECT_EQ(player.force(), static_cast<int>(id / 100000 == EquipArmor ? worth / 5 : worth)) << id;
	}
}

// Pairs the result of request 10204 with the id of the text shown for it. 4711 stands for a result
// without a text of its own and falls back to 1001, the text also shown when a stage cannot start.
class JoinRefusals : public Stages, public testing::WithParamInterface<std::pair<int, int>> {};
TEST_P(JoinRefusals, tellTheirReason) {
	const auto [result, reason] = GetParam();
	server.refuse(10204, result);
	join();
	ASSERT_TRUE(until([] { return !tip().empty(); }, 2));
	EXPECT_EQ(tip(), text(reason));
}
INSTANTIATE_TEST_SUITE_P(All, JoinRefusals,
                         testing::Values(std::pair(1040, 29103), std::pair(1054, 1039), std::pair(4711, 1001)));

}  // namespace
