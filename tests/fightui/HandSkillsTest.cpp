// Skills that the player fires by hand, and what he buys in a fight when the answer comes late.
#include "QuietFight.h"
#include "events/shop/MgrShop.h"
#include "fight/battle/MgrBattle.h"
#include "fightui/LayerGuiFight.h"
#include "net/MgrNetMsg.h"
#include "net/messages/FightPurchases.h"
#include "player/DataPlayer.h"
#include "weapons/skills/MgrSkill.h"

namespace {

// Fires skills by hand through the display of a quiet fight, and answers purchases as the server
// would. A skill is announced by a notice and waits in the display until doSkill() pays for it
// with energy. One with a card holds the fight and acts after the card; the others act at once.
// Purchases run through the battle's own object, so an answer can arrive after a new fight has
// begun.
class HandSkillsTest : public QuietFight {
protected:
	HandSkillsTest() {
		hud->clearHandSkill();
		have(60);
	}

	// setPowerEnergy() adds, so the difference is passed: from 20 to 60 it is 40.
	static void have(int energy) { g->_mgrPlane->setPowerEnergy(0, energy - g->_mgrPlane->getPowerEnergy()); }
	// It waits for the player, and will bring 100 hit points.
	void announce(const InfoSkill& row, int camp = CampPlayer) const {
		// Leaves room below the full hit points, so that the healing shows as 600.
		plane->hp = 500;
		// The notice carries the address of this local, so it has to be handled before post()
		// returns.
		NOTIFICATION_SkILL_STRUCT skill(g->_mgrSkill->createSkill(&row, {plane->id, camp})->id);
		notice::post("hand_skill_trigger_Msg", &skill);
	}
	// Costs 40 points, which the display counts as two bars.
	static InfoSkill mend() {
		InfoSkill row;
		row.State_type = SkillResultHeal;
		row.Num_type = 1;
		row.num = 100;
		row.target = 1;
		row.automatic = 1;
		row.cost_energy = 40;
		return row;
	}

	// Set before the constructor's body runs, which already uses it, and after QuietFight has been
	// constructed.
	LayerGuiFight* hud = findScreen<LayerGuiFight>();
};

// What was paid for must act, whatever can be shown of it.
TEST_F(HandSkillsTest, StartAtOnceUnlessTheyHaveACard) {
	constexpr int aster = 10101, nobody = 999;
	// A banner alone, or a card number that nothing belongs to, mustn't hold up the effect. In the
	// last case the hit points stay at 500 until the card is gone.
	const struct {
		int card, banner;
		bool waits;
	} cases[] = {{0, 0, false}, {0, 1, false}, {nobody, 0, false}, {aster, 0, true}};
	for (const auto& [card, banner, waits] : cases) {
		InfoSkill row = mend();
		row.Card_effects = card;
		row.name_effects = banner;
		have(60);
		announce(row);
		hud->doSkill();
		EXPECT_EQ(g->_mgrPlane->getPowerEnergy(), 20);
		EXPECT_EQ(SceneFight::held(), waits);
		EXPECT_EQ(plane->hp, waits ? 500 : 600) << card;
		play(2);
		EXPECT_EQ(plane->hp, 600) << card;
		EXPECT_FALSE(SceneFight::held());
	}
}

TEST_F(HandSkillsTest, WaitForEnergyAndForAnEarlierCard) {
	InfoSkill row = mend();
	row.Card_effects = 10101;
	announce(row);
	announce(row);
	// One point short of the cost of 40: nothing is spent, and the skill keeps waiting.
	have(39);
	hud->doSkill();
	EXPECT_EQ(g->_mgrPlane->getPowerEnergy(), 39);
	EXPECT_EQ(hud->getCostDiamondEnergyNum(), 2);
	// 100 points would pay for both, but the second call meets the card of the first: 40 are
	// spent, 60 are left, and one skill waits until the card has gone.
	have(100);
	hud->doSkill();
	hud->doSkill();
	EXPECT_EQ(g->_mgrPlane->getPowerEnergy(), 60);
	EXPECT_TRUE(hud->handSkills().waiting());
	play(2);
	hud->doSkill();
	EXPECT_FALSE(hud->handSkills().waiting());
}

TEST_F(HandSkillsTest, AreThePlayersOwn) {
	const InfoSkill row = mend();
	announce(row, CampEnemy);
	EXPECT_FALSE(hud->handSkills().waiting());
}

// The answer to a purchase of the last fight: it was paid for, but this fight goes on as it is.
TEST_F(HandSkillsTest, LeaveBoughtBombsToTheFightThatAsked) {
	DataResources& has = g->_dataPlayer->getDataResource();
	// Plays the server's answer. The count is the whole stock after the purchase, not what was
	// bought, so the item is updated, or created if the player had none.
	const auto answered = [&](int bombs) {
		Props stock{};
		stock.resType = ResUnlimit;
		stock.typeId = ITEM_BOMB;
		stock.id = 900;
		stock.count = bombs;
		if (!g->_mgrItem->ModifyItem(stock)) g->_mgrItem->createItem(stock);
		MSG_RESP_BUY_UNLIMIT_PROPS answer{};
		answer.where = MSG_RESP_BUY_UNLIMIT_PROPS::inFight;
		answer.bought = stock;
		g->_mgrNetMsg->sendMsgToOwner(answer);
		play(0.1f);
	};
	has.diamond = 100;
	InfoShop goods;
	goods.price = 10;
	g->_mgrBattle->purchases.buyBombs(goods);
	answered(3);
	EXPECT_EQ(has.diamond, 90);
	EXPECT_EQ(plane->record.bombsUsed, 1) << "the first goes off at once";
	EXPECT_EQ(plane->record.bombs, 2);
	play(1);
	goods.price = 20;
	g->_mgrBattle->purchases.buyBombs(goods);
	answered(9);
	EXPECT_EQ(has.diamond, 70);
	// The stock of 9 replaces the old number, less the one thrown at once.
	EXPECT_EQ(plane->record.bombs, 8);

	play(1);
	g->_mgrBattle->purchases.buyBombs(goods);
	// The new fight begins between request and answer. The 20 diamonds are still taken, from 70 to
	// 50, but no bomb goes off in it.
	g->_mgrBattle->start();
	plane->record = {};
	answered(6);
	EXPECT_EQ(has.diamond, 50);
	EXPECT_EQ(plane->record.bombsUsed, 0);
}

}  // namespace
