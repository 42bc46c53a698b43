// Talents: the server's sums and what the content promises are the same.
#include "Session.h"
#include "content/DB_BaseItem.h"
#include "heroes/LayerTalent.h"
#include "heroes/MgrTalent.h"
#include "player/DataPlayer.h"

namespace {

struct Talents : SessionTest {
	Talents() {
		server.player.city = 14;
		for (int stage = 1; stage <= 20; ++stage) server.player.stars[stage] = 3;
		EXPECT_TRUE(enterHub());
	}
	// -1 means that the client knows nothing of this talent, which differs from a known talent at
	// level 0.
	static int levelOf(int id) {
		const PotentialInfo* state = g->_mgrTalent->getInfoData(id);
		return state ? state->level : -1;
	}
};

TEST_F(Talents, bringWhatTheirRowsSay) {
	int count = 0;
	for (const int tab : {1, 2}) {
		for (const TalentData* talent : g->_mgrTalent->getTalentDataByClassType(tab)) {
			int level = 0;
			// Entries are parted by "|" and hold an effect and its value. With "1,100|1,200" the
			// effect must be 200 at level 2, not 300: a value replaces the one before it.
			for (const std::string& entry : DB_BaseItem::split(talent->levels, "|")) {
				g->_mgrTalent->ReqTalent(MSG_REQ_POTENTIAL::raise, talent->id);
				++level;
				ASSERT_TRUE(until([&] { return levelOf(talent->id) == level; }, 2)) << talent->id;
				const auto numbers = DB_BaseItem::split(entry, ",");
				const auto effect = static_cast<em_Effect_Comm>(std::stoi(numbers[0]));
				EXPECT_EQ(g->_dataPlayer->techEffect.GetValue(effect), std::stoi(numbers[1])) << talent->id;
				stage->step(60);  // the next one is for another second
			}
			// One raise beyond the last entry must leave the level as it is.
			g->_mgrTalent->ReqTalent(MSG_REQ_POTENTIAL::raise, talent->id);
			stage->step(60);
			EXPECT_EQ(levelOf(talent->id), level);
			++count;
		}
	}
	EXPECT_EQ(count, 9);

	g->_mgrTalent->ReqTalent(MSG_REQ_POTENTIAL::reset);
	EXPECT_TRUE(until([] { return levelOf(1) == 0; }, 2));
	EXPECT_EQ(g->_dataPlayer->techEffect.GetValue(EffectAttack), 0);
}

TEST_F(Talents, changeThePlaneAtOnce) {
	const auto hitPoints = [] {
		return g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(Group1)->fullHp();
	};
	const int before = hitPoints();
	MSG_RESP_TECHEFFECT effects{};
	// Effects count in thousandths: 500 adds half, so 2000 hit points become 3000.
	effects.effects.add(EffectHp, 500);
	server.send(bytesOf(effects));
	ASSERT_TRUE(until([] { return g->_dataPlayer->techEffect.GetValue(EffectHp) == 500; }, 1));
	EXPECT_EQ(hitPoints(), before * 3 / 2);
}

TEST_F(Talents, areShownWhateverTheServerSays) {
	auto* screen = openScreen<LayerTalent>();
	ASSERT_TRUE(screen);
	stage->step(30);
	const auto label = [&](const char* name) {
		auto& row = *screen->ui<List>("ListView_Talents").item(0);
		return row.ui<TextBox>(name).text();
	};
	MSG_RESP_POTENTIAL answer{};
	// The count claims 200 talents, but only two records are sent. Level 60000 lies far beyond the
	// rows, and the label must still find a text.
	answer.count = 200;
	answer.talents[0] = {1, 60000};
	answer.talents[1] = {2, 3};
	endAfter(answer, answer.talents, 2);
	server.send(bytesOf(answer).substr(0, answer.usMsgSize));
	ASSERT_TRUE(until([] { return levelOf(1) == 60000; }, 1));
	EXPECT_EQ(levelOf(2), 3);
	EXPECT_EQ(levelOf(0), -1);
	EXPECT_EQ(label("Label_Txt"), "Attack +10%");

	answer.result = 1;
	answer.talents[0].level = 2;
	server.send(bytesOf(answer).substr(0, answer.usMsgSize));
	// The data takes the level even from a refusal. Waiting for it proves that the answer was
	// handled before the label is read.
	ASSERT_TRUE(until([] { return levelOf(1) == 2; }, 1));
	EXPECT_EQ(label("Label_LVValue"), "60000");  // a refusal changes nothing that is seen
}

TEST_F(Talents, openWithTheCityAsPlanesAndPlanetsDo) {
	const MgrTalent& levels = *g->_mgrTalent;
	EXPECT_EQ(levels.levelOfGroup(1), 0);
	EXPECT_EQ(levels.levelOfGroup(3), 10);
	EXPECT_EQ(levels.getPlayerUpgradeByBaseId(2)->id, 5);
	EXPECT_FALSE(levels.getPlayerUpgradeByBaseId(9));
}

}  // namespace
