// The server acts, its answer is lost with the connection, and the game comes back: it must know then what is so, without a
// new start.
#include <set>

#include "People.h"
#include "Session.h"
#include "events/activity/MgrActivity.h"
#include "heroes/MgrGod.h"
#include "hub/city/MgrBuilds.h"
#include "net/MgrNetMsg.h"
#include "net/messages/ActivityRecords.h"
#include "net/messages/AuctionRecords.h"
#include "net/messages/CardRecords.h"
#include "net/messages/DrawRecords.h"
#include "net/messages/ExchangeRecords.h"
#include "net/messages/FightPurchases.h"
#include "net/messages/MsgRequestUseProp.h"
#include "net/messages/PaidAction.h"
#include "net/messages/PlayerEvent.h"
#include "net/messages/SettingRecords.h"
#include "net/messages/StageRecords.h"
#include "net/messages/TalentRecords.h"
#include "net/messages/UnionRecords.h"
#include "net/messages/UnlimitRecords.h"
#include "net/messages/VipRecords.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrPVPBoss.h"

namespace {

// All that a player owns, a fact a line.
using Facts = std::set<std::string>;

template <class... Numbers>
std::string fact(std::string words, Numbers... numbers) {
	((words += ' ' + std::to_string(numbers)), ...);
	return words;
}

std::string factOf(const Props& item) {
	return fact("item", item.id, item.typeId, item.count, item.level, item.exp, item.usedBy, item.lock);
}
std::string factOf(const Boss& boss) {
	return fact("boss", boss.id, boss.level, boss.damage > 0, boss.skills[0], boss.skills[1], boss.skills[2]);
}
std::string factOf(const Tech_Effect& effects) {
	std::string all = "effects";
	for (int i = 0; i < 64; ++i) all = fact(all, effects.GetValue(static_cast<em_Effect_Comm>(i)));
	return all;
}

Facts whatIsSo(const Player& player) {
	Facts facts{"name " + player.name,
	            fact("values", player.diamond, player.gold, player.energy, player.honor, player.action, player.head),
	            fact("more", player.vip, player.vipRewards, player.backPackMax, player.tokens, player.sweepCards),
	            fact("city", player.city, player.armoury), factOf(player.effects)};
	for (const Props& item : player.items)
		facts.insert(item.resType == ResGodChip ? fact("chips", item.typeId, item.count) : factOf(item));
	for (const auto& [type, god] : player.gods)
		facts.insert(fact("god", god.id, god.level, god.extraGrade, god.garrisonGroup));
	for (const auto& [type, boss] : player.bosses) facts.insert(factOf(boss));
	facts.insert(fact("union", player.unionId));
	for (const auto& [type, count] : player.bossChips)
		if (count > 0) facts.insert(fact("chips", type, count));
	return facts;
}

Facts whatTheGameKnows() {
	const DataPlayer& player = *g->_dataPlayer;
	const DataResources& has = g->_dataPlayer->getDataResource();
	const MSG_RESP_CITYINFO& city = g->_mgrBuilds->getbuildMsgInfo();
	Facts facts{"name " + has.name,
	            fact("values", has.diamond, has.gold, has.energy, has.honor, has.action, player.headIcon),
	            fact("more", player.vipLevel, player.vipRewardBits, player.backPackMax, player.getpvpBattleToken(),
	                 player.getSweepCardNum()),
	            fact("city", city.hall, city.armoryNow), factOf(player.techEffect)};
	for (int group = GroupNone; group <= Group4; ++group)
		for (const Item* item : g->_mgrItem->queryItemByUsed(group)) facts.insert(factOf(item->getDataItem()));
	for (const auto& [type, info] : g->_mgrGod->getChipTypes())
		if (const Item_Clip* chips = g->_mgrGod->getClip(type)) facts.insert(fact("chips", type, chips->count));
	for (const auto& [id, god] : g->_mgrGod->getHeros())
		facts.insert(fact("god", god.id, god.level, god.extraGrade, god.garrisonGroup));
	for (const DataPVPBoss& boss : g->_mgrPVPBoss->bosses()) facts.insert(factOf(boss.boss));
	facts.insert(fact("union", std::max(0, player.getunionId())));
	for (const ChipInfo& chips : g->_mgrPVPBoss->chips()) facts.insert(fact("chips", chips.id, chips.count));
	return facts;
}

std::string onlyIn(const Facts& these, const Facts& others) {
	std::string list;
	for (const std::string& fact : these)
		if (!others.contains(fact)) list += "\n  " + fact;
	return list;
}

enum Id : std::uint32_t { part = 200, food, fullPart, locked, sold, worn, offered };

void enrich(Player& player) {
	player.diamond = player.honor = 100000;
	player.gold = 1000000;
	player.energy = 9000;
	player.action = 50;
	player.tokens = player.armoury = 2;
	player.city = 20;
	player.weekPlace = 3;
	player.weekGold = 100;
	player.lampWeek.points = 100;
	player.recharged(100);
	player.stars = {{1001, 3}, {1002, 3}};
	for (const Id item : {part, fullPart, locked, sold, worn, offered}) player.put(item, 301001);
	player.put(food, 100102);
	player.item(fullPart)->level = 10;
	player.give(5000001, 50);
	player.enlist(1001, 8);
	player.bosses.at(1).damage = 50;
	player.bosses.at(1).repairSeconds = 100000;
	player.bossChips[160001] = 20;
	player.planets.chips = {160001};
	player.deeds.add(StageWon, 10);
	player.mails.giveAction(people[0], 5);
	player.auction.list(player, MSG_REQ_AUCTION_LIST());  // others offer something
}

class LostAnswers : public SessionTest {
protected:
	LostAnswers() { enrich(server.player); }

	void check(const char* what, const MsgHead& request) {
		const Facts before = whatIsSo(server.player);
		server.lose(request.usMsgType);
		g->_mgrNetMsg->sendMsg(request);
		ASSERT_TRUE(until([] { return g->_mgrLogin->getReState() != 0; }, 2)) << what;
		EXPECT_TRUE(before != whatIsSo(server.player)) << what << " changes nothing";
		ASSERT_TRUE(until([] { return g->_mgrLogin->getReState() == 0; }, 5)) << what;
		stage->step(30);
		const Facts so = whatIsSo(server.player), known = whatTheGameKnows();
		EXPECT_EQ(onlyIn(so, known), "") << what << ": the game doesn't know it";
		EXPECT_EQ(onlyIn(known, so), "") << what << ": the game believes it";
	}
};

TEST_F(LostAnswers, areMadeUpForByTheReturn) {
	ASSERT_TRUE(enterHub());
	stage->step(60);
	ASSERT_EQ(onlyIn(whatIsSo(server.player), whatTheGameKnows()), "");

	MSG_REQUEST_EQUIPMENT_UP feeds, advances;
	feeds.itemId = part;
	feeds.materials[feeds.materialCount++].number = food;
	advances.kind = 2;
	advances.itemId = fullPart;
	for (const Props& item : server.player.items)
		if (item.typeId == 100011) advances.materials[advances.materialCount++].number = item.id;
	check("feeding a part", feeds);
	check("its next tier", advances);
	check("a lock", MsgRequestUseProp(LockProp, locked).head());
	check("a sale", MsgRequestUseProp(SellProps, sold).head());
	check("more places", MsgRequestUseProp(ExtendBackpack).head());
	check("equipping", MSG_REQUEST_USE_EQUIP(worn, 3));

	using God = MSG_REQ_GOD;
	check("a god's grade", God(God::raiseGrade, 10101));
	check("his level", God(God::raiseLevel, 10102));
	check("his group", God(God::garrison, 10102, 2));
	check("his star", MSG_REQ_GOD_STAR(10102));
	check("his return", MSG_REQ_GOD_RETURN(10202));
	MSG_REQ_CONVERSATION exchange{};
	exchange.kind = exchange.chips;
	exchange.god = 1;
	check("an exchange", exchange);

	MSG_REQ_POTENTIAL learns{}, forgets{};
	learns.operation = learns.raise;
	learns.talent = 1;
	forgets.operation = forgets.reset;
	check("a talent", learns);
	check("their reset", forgets);

	check("a boss's repair", PaidAction(PaidAction::repairStar, 1001));
	check("its level", RaiseBoss(1001));
	check("its skill", MSG_REQ_BOSSSKILLCHANGE(0, 0, 1001));
	check("its grade", MSG_REQ_BOSSADVANCED(1001));
	check("the armoury's", PaidAction(PaidAction::repairArmory));
	check("an engineer's haste", PaidAction(PaidAction::engineer, 1));
	check("waiting chips", MsgHead{sizeof(MsgHead), 10706});
	check("energy", MSG_REQ_GATHERENEGAY(0));

	check("a task", MSG_REQ_GET_TASKREWARD(1006));
	check("action points", PaidAction(PaidAction::actionPoints));
	check("sweep cards", PaidAction(PaidAction::sweepCards));
	check("a raid more", PaidAction(PaidAction::raid));
	check("gold", MSG_REQ_BUYMONEY(PurchaseShopRow, 1));
	check("a god", MSG_REQ_BUYMONEY(PurchaseGodCard, 30504));
	check("a prop", MSG_REQ_BUY_UNLIMIT_PROPS(3));
	check("a draw", MSG_REQ_LOTTO(1));
	check("ten draws", MSG_REQ_LOTTO(10));
	check("a sale by auction", MSG_REQ_AUCTION_SALE(offered, 1, ResEquip));
	check("a bid", MSG_REQ_AUCTION_DEAL(2));

	MSG_REQ_ALLY_DONATE donation;
	donation.resource = 5;
	donation.option = 1;
	check("a union", MsgHead{sizeof(MsgHead), MSG_REQ_ALLY_CREATE});
	check("a donation", donation);

	MSG_REQ_READEMAIL gifts(MSG_REQ_READEMAIL::allActions, 0);
	check("mails", gifts);
	check("an achievement", MSG_REQ_REWARDACHIEVE(50101));
	check("a VIP level", MSG_REQ_VIP_REWARD(1));
	check("last week's place", MSG_REQ_WEEKRANK_REWARD());
	check("Lamp week", MSG_REQ_ACTIVITYREWARD(static_cast<em_Activity_Reward>(1)));
	check("a code", CodeRequest("TAPER"));
	check("a name", RenameRequest("Vega"));
	check("a head", PlayerEvent(PlayerEvent::headChosen, 2));
}

// Who joins again hasn't flown yet, and has paid already.
class LostJoins : public LostAnswers {
protected:
	void check(const MsgHead& request) {
		ASSERT_TRUE(enterHub());
		LostAnswers::check("joining", request);
		const Facts before = whatIsSo(server.player);
		g->_mgrNetMsg->sendMsg(request);
		EXPECT_TRUE(until([] { return findScreen(TypeLayerFightResLoader); }, 2));
		EXPECT_EQ(onlyIn(whatIsSo(server.player), before), "");
	}
};
TEST_F(LostJoins, ofStagesCostNothingMore) { check(MSG_REQ_JOIN_STAGE(1001, false)); }
TEST_F(LostJoins, norOfEndlessRuns) { check(MSG_REQ_JOIN_UNLIMIT(0)); }

}  // namespace
