// A stage of the campaign, from the hub's button to the settlement.
#include "Session.h"
#include "app/dialogs/LayerMessageBoxSingle.h"
#include "app/dialogs/LayerTip.h"
#include "app/scenes/SceneFight.h"
#include "content/MgrString.h"
#include "fight/battle/MgrBattle.h"
#include "hub/MgrTollgate.h"
#include "player/DataPlayer.h"

namespace {

struct Stages : SessionTest {
	Stages() {
		start();
		for (const char* table : {"tollgate_section SET id = id + 1000 WHERE id < 4",
		                          "tollgate_data SET id_tollgate_section = id_tollgate_section + 1000 WHERE "
		                          "id_tollgate_section < 4"})
			g->_dbMgr->update((std::string("UPDATE ") + table).c_str());
		EXPECT_TRUE(until([] { return hubRests(); }, 20));
	}
	static bool hubRests() {
		return findScreen(TypeLayerGuiMain) && !findScreen(TypeLayerLoadRes) && !findScreen(TypeLayerConnect);
	}
	static bool fights() { return dynamic_cast<SceneFight*>(Stage::get()->running()); }
	static std::string tip() {
		auto* tip = findScreen<LayerTip>();
		return tip ? tip->ui<TextBox>("Label_Tip").text() : "";
	}
	void pressStart() {
		const auto& button = findScreen(TypeLayerGuiMain)->ui<Button>("Button_Start");
		probe.tap(button.toWindow(button.box().middle()));
	}
};

TEST_F(Stages, areJoinedFromTheHub) {
	pressStart();
	ASSERT_TRUE(until(fights, 10));
	EXPECT_EQ(g->_mgrTollgate->getCurTollgateData()->section.id, 1001);
	EXPECT_EQ(g->_dataPlayer->fightForce, 3900);
}

class JoinRefusals : public Stages, public testing::WithParamInterface<std::pair<int, int>> {};
TEST_P(JoinRefusals, tellTheirReason) {
	const auto [result, text] = GetParam();
	server.refuse(10204, result);
	pressStart();
	ASSERT_TRUE(until([] { return !tip().empty(); }, 2));
	EXPECT_EQ(tip(), g->_mgrString->findById(text));
}
INSTANTIATE_TEST_SUITE_P(All, JoinRefusals,
                         testing::Values(std::pair(1040, 29103), std::pair(1054, 1039), std::pair(4711, 1001)));

}  // namespace
