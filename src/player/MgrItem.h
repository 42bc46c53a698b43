// Owns every item of the player, and finds them by id, type, kind and plane group. What is to be kept beyond the moment,
// as the lists of a screen are, are ids: an item may go with the next message.
#pragma once

#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <set>
#include <vector>

#include "player/Item.h"
#include "player/ItemOrder.h"
#include "player/ItemTables.h"
#include "player/TObjectMgr.h"

template <ItemAttr attr>
struct ItemKey {
	static long long of(const Item& item) { return item.getAttr(attr); }
};
using ITEM_ID_KEYHELPER = ItemKey<AttrId>;
using ITEM_IDTYPE_KEYHELPER = ItemKey<AttrTypeId>;
using ITEM_TYPE_KEYHELPER = ItemKey<AttrResType>;
using ITEM_USED_KEYHELPER = ItemKey<AttrUsed>;

inline constexpr int ITEM_BOMB = 120011;

using ItemPages = std::map<int, std::vector<int>>;  // item ids by page, from 0
using ItemOrder = std::function<bool(const Item*, const Item*)>;

class MgrItem : public ItemTables {
public:
	bool init() {
		hearServer();
		return ItemTables::init();
	}

	// ---- as the server says; the plane groups concerned follow
	Item* createItem(const Props&);  // null when its id is taken, or nothing is known about its type
	Item* ModifyItem(const Props&);  // null, and no change, for an unknown item or type
	bool deleteItem(int id);
	void setUsed(Item*, EQUIP_USED_GROUP);  // the groups don't follow
	void clear();                           // for another account

	// ---- a login brings the backpack anew, in pages. What none of them names has gone meanwhile; until then it stays, as a
	// fight may be under way.
	void backpackComes();
	void named(const Props&);
	void dropUnnamed();  // with the last page

	// ---- as the player wants. The server is asked, and all follows once it has agreed. Its answers name no items, so that
	// only one is awaited at a time.
	void askToLock(const Item&);  // or to unlock it
	void askToSell(const std::vector<int>& ids);
	Item* lockAgreed(bool locked);  // null: it has gone meanwhile
	void saleAgreed();

	// ---- items for the moment
	Item* queryItemByID(int id) const;          // null when missing
	Item* queryItemByPropId(int typeId) const;  // the oldest of a type
	std::vector<Item*> queryItemByidType(int typeId) const { return _byTypeId.EnumByKey(typeId); }
	int countOf(int typeId) const;                                                             // all stacks together
	std::vector<Item*> queryItemByUsed(int group) const { return _byGroup.EnumByKey(group); }  // 0: in none
	// The free ones of a type, from what the player misses least.
	std::vector<Item*> queryAddvanceItemByidType(int typeId, int excludeId = 0) const;
	int getTotoalItemAmount() const;  // those that take room in the backpack

	// ---- advancing
	bool checkCanAdvance(const Item*) const;                          // full level, enough money and materials
	bool hasMaterialsFor(const InfoItemAddvance&, int itemId) const;  // beside the item itself
	int getTotalNumByType(ResType) const;                             // items that can be advanced

	// ---- sorted for screens
	ItemPages arrangeItemByType(ResType, int perPage) const;
	ItemPages arrangeItemByType(const std::vector<int>& resTypes, int perPage) const;
	ItemPages arrangeItemByTypeandEquip(ResType, EquipType, int perPage) const;
	// Of one slot, those that have a next type, and those below their last level.
	ItemPages arrangeItemByAdvanceItem(ResType, EquipType, int perPage, const ItemOrder&) const;
	ItemPages arrangeItemByUpGradeItem(ResType, EquipType, int perPage, const ItemOrder&) const;
	// At most `limit` ids. A filter, AttrUsed or AttrLock, leaves out the items that have it set.
	std::vector<int> arrangeItemByTypeAndExp(const std::vector<int>& resTypes, int limit, EquipOrderType,
	                                         ItemAttr filter, int excludeId) const;
	std::vector<int> arrangeItemByType(const std::vector<int>& resTypes, int limit,
	                                   const std::vector<ItemAttr>& filters, int excludeId) const;

private:
	void hearServer();  // ItemAnswers.cpp

	using Filter = std::function<bool(const Item&)>;
	std::vector<Item*> ofTypes(const std::vector<int>& resTypes, const Filter& = {}) const;
	int available(int typeId, int excludeId) const;

	int _toLock = 0;  // what the server was asked for last
	std::vector<int> _toSell;
	std::set<int> _unnamed;  // ids

	base::TObjectMgrMulti<Item, ITEM_IDTYPE_KEYHELPER> _byTypeId;
	base::TObjectMgrMulti<Item, ITEM_TYPE_KEYHELPER> _byResType;
	base::TObjectMgrMulti<Item, ITEM_USED_KEYHELPER> _byGroup;
	base::TObjectMgrUnique<Item, ITEM_ID_KEYHELPER> _items{{&_byTypeId, &_byResType, &_byGroup}};
};
