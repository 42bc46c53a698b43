/*
 * Checks the store of the player's items: its indexes against a plain map, then the order of the
 * backpack, the price of advancing and the experience of levels on small examples. In the random
 * test each change goes to the store first, and its answer must match what the map allows; a
 * refused change leaves the map alone. From time to time the store's answers by type, kind and
 * user are compared with a search through the whole map. They are compared as sets of ids, so
 * order matters only in the backpack's test.
 */
#include <random>

#include "PlayerTest.h"

namespace {

using ItemsTest = PlayerTest;

// What the store should hold, kept the simplest way.
class Model {
public:
	// Looks at every item each time, so there is no index here that could fall out of step.
	std::set<int> ids(const std::function<bool(const Props&)>& wanted) const {
		std::set<int> found;
		for (const auto& [id, props] : all)
			if (wanted(props)) found.insert(id);
		return found;
	}
	std::map<int, Props> all;
};

std::set<int> idsOf(const std::vector<Item*>& items) {
	std::set<int> ids;
	// An item that is listed twice fails here, which the set alone would hide.
	for (const Item* item : items) EXPECT_TRUE(ids.insert(item->id()).second);
	return ids;
}

std::set<int> idsOf(const ItemPages& pages) {
	std::set<int> ids;
	for (const auto& [number, page] : pages) ids.insert(page.begin(), page.end());
	return ids;
}

TEST_F(ItemsTest, IndexesAgreeWhateverTheServerSends) {
	// The last two are misfits: 999999 is a type that the store doesn't know, and 9 is a kind that
	// it doesn't take in.
	const std::pair<int, ResType> kinds[] = {{301001, ResEquip},    {401001, ResEquip},  {501001, ResEquip},
	                                         {100011, ResMaterial}, {100101, ResExp},    {120011, ResUnlimit},
	                                         {999999, ResEquip},    {301001, ResType(9)}};
	// A fixed seed repeats the same changes in each run, so a failure can be reproduced.
	std::mt19937 random(7);
	Model model;
	for (int step = 0; step < 5000; ++step) {
		// Only 150 ids, so that changes often meet an item that is already there.
		const int id = random() % 150 + 1;
		const auto [typeId, resType] = kinds[random() % std::size(kinds)];
		const bool known = typeId != 999999, kept = known && resType != 9;
		Props record = props(id, typeId, resType, random() % 5, random() % 40);
		const int operation = random() % 5;
		if (operation <= 1) {
			const bool fresh = kept && !model.all.contains(id);
			ASSERT_EQ(items.createItem(record) != nullptr, fresh);
			if (!fresh) continue;
		} else if (operation == 2) {
			// Unlike creation, a change to kind 9 is accepted as long as the item exists.
			const bool there = known && model.all.contains(id);
			ASSERT_EQ(items.ModifyItem(record) != nullptr, there);
			if (!there) continue;
		} else if (operation == 3) {
			ASSERT_EQ(items.deleteItem(id), model.all.erase(id) == 1);
			continue;
		} else {
			if (!model.all.contains(id)) continue;
			// This way an item of any kind can get a user, while a record from the server gives
			// one only to equipment, as the line below the branches has it.
			items.setUsed(items.queryItemByID(id), Group3);
			model.all[id].usedBy = 3;
			continue;
		}
		if (resType != ResEquip) record.usedBy = 0;
		model.all[id] = record;

		// Removals and new users skip the comparison, but their effect shows in the next one.
		if (step % 10) continue;
		for (const auto& [type, kind] : kinds) {
			ASSERT_EQ(idsOf(items.queryItemByidType(type)),
			          model.ids([&](const Props& item) { return item.typeId == unsigned(type); }));
			ASSERT_EQ(idsOf(items.arrangeItemByType(kind, 7)),
			          model.ids([&](const Props& item) { return item.resType == kind; }));
		}
		// Group 0 stands for items that nobody uses.
		for (int group = 0; group <= 4; ++group) {
			ASSERT_EQ(idsOf(items.queryItemByUsed(group)),
			          model.ids([&](const Props& item) { return item.usedBy == unsigned(group); }));
		}
	}
	// Makes sure that the comparisons weren't made on a nearly empty store.
	EXPECT_GT(model.all.size(), 20u);
	items.clear();
	EXPECT_TRUE(items.queryItemByUsed(3).empty() && items.queryItemByidType(301001).empty());
}

TEST_F(ItemsTest, TheBackpackShowsWhatCountsFirst) {
	items.createItem(props(1, 301001, ResEquip, 0, 5));
	items.createItem(props(2, 302002, ResEquip, 0, 5));   // of better quality
	items.createItem(props(3, 501001, ResEquip, 0, 10));  // 15400 hit points count 3080, more than 1400 attack
	items.createItem(props(4, 401001, ResEquip, Group1));
	items.createItem(props(5, 301001, ResEquip, Group2));
	items.createItem(props(6, 301001, ResEquip, 0, 5));
	// Used items lead, 5 and 4, then come 2, 3 and the equal pair 1 and 6, in the order of their
	// ids. Four fit on page 0, and the rest goes to page 1.
	EXPECT_EQ(items.arrangeItemByType(ResEquip, 4), (ItemPages{{0, {5, 4, 2, 3}}, {1, {1, 6}}}));
	// Items 4 and 3 are no fighters and drop out before the pages are cut.
	EXPECT_EQ(items.arrangeItemByTypeandEquip(ResEquip, EquipFighter, 2), (ItemPages{{0, {5, 2}}, {1, {1, 6}}}));
	EXPECT_EQ(items.arrangeItemByType({ResEquip}, 2, {AttrUsed}, 1), (std::vector<int>{2, 3}));
	// The used items 4 and 5 and item 2 are left out, and level 10 comes before the two of level
	// 5.
	EXPECT_EQ(items.arrangeItemByTypeAndExp({ResEquip}, 9, ExpDescending, AttrUsed, 2), (std::vector<int>{3, 1, 6}));
}

TEST_F(ItemsTest, AdvancingTakesLevelMoneyAndAllMaterials) {
	g->_dbMgr->update(
	    "UPDATE advance_require SET require_item1 = 100011, require_item2 = 100011, item_num2 = 8 WHERE id = 401001");
	// The tables were read before the update, so they have to be loaded again to see it.
	items.ItemTables::init();
	const Item* fighter = items.createItem(props(1, 301001, ResEquip, 0, 10));
	const Item* turret = items.createItem(props(2, 401001, ResEquip, 0, 10));
	Props stack = props(3, 100011, ResMaterial);
	// Eleven would cover the 4 and the 8 one by one, but not their sum of 12.
	stack.count = 11;
	items.createItem(stack);
	player.getDataResource().gold = 1500;
	EXPECT_TRUE(items.checkCanAdvance(fighter));
	EXPECT_FALSE(items.checkCanAdvance(turret));  // 4 and 8 of the same
	stack.count = 12;
	items.ModifyItem(stack);
	EXPECT_TRUE(items.checkCanAdvance(turret));
	EXPECT_EQ(items.getTotalNumByType(ResEquip), 2);

	// The price is 1500 exactly: one less is too little.
	player.getDataResource().gold = 1499;
	EXPECT_FALSE(items.checkCanAdvance(fighter));
	player.getDataResource().gold = 1500;
	// A locked stack doesn't count as material, though there is enough of it.
	stack.lock = 1;
	items.ModifyItem(stack);
	EXPECT_FALSE(items.checkCanAdvance(fighter));
	stack.lock = 0;
	items.ModifyItem(stack);
	// The item is changed in place, so the pointer from its creation now shows level 9, one short
	// of what advancing needs.
	items.ModifyItem(props(1, 301001, ResEquip, 0, 9));
	EXPECT_FALSE(items.checkCanAdvance(fighter));
}

TEST_F(ItemsTest, ExperienceFollowsTheLevels) {  // level n costs 50 n, and 0.8 of it is worth something as material
	Props record = props(1, 301001, ResEquip, 0, 3);
	record.exp = 70;
	const Item* item = items.createItem(record);
	// Level 3 costs 150, and 70 of it is there.
	EXPECT_EQ(item->getUpgradeLevelNeedExp(70), "80");
	// The levels 3 to 9 remain: 1 to 9 add up to 45, less 1 + 2 = 3 for those already done, so 42
	// times 50 is 2100. With more than that at hand the need is 0, not negative.
	EXPECT_EQ(item->getFullLevelNeedExpReturnInt(0), 50 * (9 * 10 / 2 - 3));
	EXPECT_EQ(item->getFullLevelNeedExp(1000000), "0");
	// Levels 1 and 2 cost 150, and with the 70 on top 220 were spent, of which 176 count.
	EXPECT_EQ(item->getItemLevelExp(), (50 + 100 + 70) * 8 / 10);
	EXPECT_EQ(item->getItemLevelTotalExp(), (50 + 50 + 100) * 8 / 10);

	int levels = 0, rest = 0;
	// The first 80 finish level 3, the next 200 pay for level 4, and the remaining 249 are one
	// short of the 250 for level 5.
	items.queryItemCanUpgradeLevelNum(levels, rest, 3, 80 + 200 + 249, 80);
	EXPECT_EQ(levels, 2);
	EXPECT_EQ(rest, 249);

	const Item* cell = items.createItem(props(2, 100101, ResExp));
	EXPECT_EQ(cell->getExp(), "100");
	// An item that is there for its experience counts in full, without the 0.8.
	EXPECT_EQ(cell->getItemLevelExp(), 100);
}

}  // namespace
