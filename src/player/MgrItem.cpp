#include "player/MgrItem.h"

#include <algorithm>
#include <utility>

#include "app/Global.h"
#include "hangar/MgrAltas.h"
#include "net/MgrMsgProcess.h"
#include "net/messages/ItemRecords.h"
#include "net/messages/MsgRequestUseProp.h"
#include "player/DataPlayer.h"

namespace {

void refreshGroup(long long group) {
	auto& groups = g->_dataPlayer->getFighterPlaneForceManager();
	if (auto* plane = groups.getFighterPlane(static_cast<EQUIP_USED_GROUP>(group))) plane->refresh();
}

std::vector<int> idsOf(const std::vector<Item*>& items) {
	std::vector<int> ids;
	for (const Item* item : items) ids.push_back(item->id());
	return ids;
}

ItemPages pagesOf(std::vector<Item*> items, int perPage, const ItemOrder& order) {
	std::stable_sort(items.begin(), items.end(), order);
	ItemPages pages;
	int place = 0;
	for (const Item* item : items) pages[place++ / perPage].push_back(item->id());
	return pages;
}

std::vector<int> firstOf(std::vector<Item*> items, int limit, const ItemOrder& order) {
	std::stable_sort(items.begin(), items.end(), order);
	if (items.size() > static_cast<std::size_t>(limit)) items.resize(limit);
	return idsOf(items);
}

// Only the group and the lock can leave an item out.
bool passes(const Item& item, ItemAttr filter) {
	return (filter != AttrUsed && filter != AttrLock) || item.getAttr(filter) <= 0;
}

auto inSlot(EquipType slot) {
	return [slot](const Item& item) { return item.slot() == slot; };
}

}  // namespace

// ---- as the server says

Item* MgrItem::createItem(const Props& props) {
	std::unique_ptr<Item> made = Item::itemFactory(props);
	Item* item = made ? _items.Add(std::move(made)) : nullptr;
	if (item) refreshGroup(item->getAttr(AttrUsed));
	return item;
}

Item* MgrItem::ModifyItem(const Props& props) {
	Item* item = _items.Query(props.id);
	if (!item) return nullptr;
	const long long left = item->getAttr(AttrUsed);
	bool changed = false;
	_items.Modify(*item, [&](Item& item) { changed = item.init(props); });
	if (!changed) return nullptr;
	refreshGroup(left);
	if (left != item->getAttr(AttrUsed)) refreshGroup(item->getAttr(AttrUsed));
	return item;
}

bool MgrItem::deleteItem(int id) {
	const Item* item = queryItemByID(id);
	if (!item) return false;
	const long long left = item->getAttr(AttrUsed);
	_items.Remove(item->getAttr(AttrId));
	refreshGroup(left);
	return true;
}

void MgrItem::setUsed(Item* item, EQUIP_USED_GROUP group) {
	_items.Modify(*item, [group](Item& item) { item.setUsed(group); });
}

void MgrItem::clear() {
	_items.RemoveAll();
	_toSell.clear();
	g->_mgrAltas->clear();
	g->_dataPlayer->getFighterPlaneForceManager().Save();
}

// ---- a new login

void MgrItem::backpackComes() {
	_unnamed.clear();
	for (const Item* item : _items.EnumAll()) _unnamed.insert(item->id());
}

void MgrItem::named(const Props& props) {
	_unnamed.erase(static_cast<int>(props.id));
	if (!ModifyItem(props)) createItem(props);
}

void MgrItem::dropUnnamed() {
	for (const int id : std::exchange(_unnamed, {})) deleteItem(id);
}

// ---- as the player wants

void MgrItem::askToLock(const Item& item) {
	const MsgRequestUseProp request(item.getAttr(AttrLock) > 0 ? UnlockProp : LockProp, item.id());
	if (g->_mgrMsgProcess->askOnce(request, MSG_RESP_USEPROP::ID)) _toLock = item.id();
}

void MgrItem::askToSell(const std::vector<int>& ids) {
	if (ids.empty()) return;
	MsgRequestUseProp request(SellProps, ids.front());
	std::size_t count = 1;
	while (count < ids.size() && request.appendItemIndex(ids[count])) ++count;
	if (g->_mgrMsgProcess->askOnce(request, MSG_RESP_USEPROP::ID)) _toSell.assign(ids.begin(), ids.begin() + count);
}

Item* MgrItem::lockAgreed(bool locked) {
	const Item* item = queryItemByID(_toLock);
	if (!item) return nullptr;
	Props props = item->getDataItem();
	props.lock = locked;
	return ModifyItem(props);
}

void MgrItem::saleAgreed() {
	for (const int id : std::exchange(_toSell, {})) deleteItem(id);
}

// ---- items for the moment

Item* MgrItem::queryItemByID(int id) const { return _items.Query(static_cast<std::uint32_t>(id)); }

Item* MgrItem::queryItemByPropId(int typeId) const {
	const auto items = queryItemByidType(typeId);
	return items.empty() ? nullptr : *std::min_element(items.begin(), items.end(), OrderByItemID);
}

int MgrItem::countOf(int typeId) const {
	long long count = 0;
	for (const Item* item : queryItemByidType(typeId)) count += item->getAttr(AttrCount);
	return static_cast<int>(count);
}

std::vector<Item*> MgrItem::queryAddvanceItemByidType(int typeId, int excludeId) const {
	auto items = queryItemByidType(typeId);
	std::erase_if(items, [excludeId](const Item* item) { return !item->isFree() || item->id() == excludeId; });
	std::stable_sort(items.begin(), items.end(), OrderByItemIDForAdvance);
	return items;
}

int MgrItem::getTotoalItemAmount() const {
	const auto items = _items.EnumAll();
	return std::count_if(items.begin(), items.end(), [](const Item* item) { return item->getItemType().usebag != 0; });
}

// ---- advancing

// The player's free items of a type: one stack counts as many as it holds.
int MgrItem::available(int typeId, int excludeId) const {
	const auto items = queryAddvanceItemByidType(typeId, excludeId);
	const long long stack = items.size() == 1 ? items.front()->getAttr(AttrCount) : 0;
	return std::max<long long>(stack, items.size());
}

bool MgrItem::checkCanAdvance(const Item* item) const {
	if (!item) return false;
	const InfoItemAddvance* advance = queryItemAdvanceRequireById(item->getAttr(AttrTypeId));
	if (!advance || g->_dataPlayer->getDataResource().gold < advance->cost_money) return false;
	return hasMaterialsFor(*advance, item->id()) && item->getAttr(AttrLevel) >= item->getItemType().lev_limit;
}

bool MgrItem::hasMaterialsFor(const InfoItemAddvance& advance, int itemId) const {
	std::map<int, int> needed;  // two materials may be of the same type
	return std::ranges::all_of(advance.materials, [&](const InfoItemAddvance::Material& material) {
		return !material.type || available(material.type, itemId) >= (needed[material.type] += material.num);
	});
}

int MgrItem::getTotalNumByType(ResType type) const {
	return ofTypes({type}, [this](const Item& item) { return checkCanAdvance(&item); }).size();
}

// ---- sorted for screens

std::vector<Item*> MgrItem::ofTypes(const std::vector<int>& resTypes, const Filter& wanted) const {
	std::vector<Item*> items;
	for (const int type : resTypes) {
		for (Item* item : _byResType.EnumByKey(type)) {
			if (!wanted || wanted(*item)) items.push_back(item);
		}
	}
	return items;
}

ItemPages MgrItem::arrangeItemByType(ResType type, int perPage) const {
	return pagesOf(ofTypes({type}), perPage, type == ResExp ? OrderByExtendResource : OrderByBackPacket);
}

ItemPages MgrItem::arrangeItemByType(const std::vector<int>& resTypes, int perPage) const {
	return pagesOf(ofTypes(resTypes), perPage, OrderByExtendResource);
}

ItemPages MgrItem::arrangeItemByTypeandEquip(ResType type, EquipType slot, int perPage) const {
	return pagesOf(ofTypes({type}, inSlot(slot)), perPage, OrderByBackPacket);
}

ItemPages MgrItem::arrangeItemByAdvanceItem(ResType type, EquipType slot, int perPage, const ItemOrder& order) const {
	const auto wanted = [&](const Item& item) {
		return item.slot() == slot && queryItemAdvanceRequireById(item.getAttr(AttrTypeId));
	};
	return pagesOf(ofTypes({type}, wanted), perPage, order);
}

ItemPages MgrItem::arrangeItemByUpGradeItem(ResType type, EquipType slot, int perPage, const ItemOrder& order) const {
	const auto wanted = [&](const Item& item) {
		return item.slot() == slot && item.getAttr(AttrLevel) < item.getItemType().lev_limit;
	};
	return pagesOf(ofTypes({type}, wanted), perPage, order);
}

std::vector<int> MgrItem::arrangeItemByTypeAndExp(const std::vector<int>& resTypes, int limit, EquipOrderType order,
                                                  ItemAttr filter, int excludeId) const {
	const auto wanted = [&](const Item& item) { return item.id() != excludeId && passes(item, filter); };
	return firstOf(ofTypes(resTypes, wanted), limit, OrderByExp(order));
}

std::vector<int> MgrItem::arrangeItemByType(const std::vector<int>& resTypes, int limit,
                                            const std::vector<ItemAttr>& filters, int excludeId) const {
	const auto wanted = [&](const Item& item) {
		return item.id() != excludeId &&
		       std::all_of(filters.begin(), filters.end(), [&](ItemAttr filter) { return passes(item, filter); });
	};
	return firstOf(ofTypes(resTypes, wanted), limit, OrderByItemID);
}
