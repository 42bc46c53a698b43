#include "player/ItemOrder.h"

#include <tuple>

#include "app/Global.h"
#include "content/MgrConst.h"
#include "player/Item.h"

namespace {

float power(const Item& item) {
	return item.slot() == EquipArmor ? item.getHPByDPSFloat() * g->_mgrConst->real(1001, 0)
	                                 : item.getAttackByDPSFloat() * g->_mgrConst->real(1000, 0);
}

// Equipped items in the order of their slots, the others mixed.
auto place(const Item& item) {
	const bool equipped = item.getAttr(AttrUsed) > 0;
	return std::tuple(!equipped, equipped ? item.slot() : EquipNone, -item.getAttr(AttrQuality));
}

}  // namespace

bool OrderByBackPacket(const Item* a, const Item* b) {
	if (place(*a) != place(*b)) return place(*a) < place(*b);
	if (!g->_mgrConst->findById(1000) || !g->_mgrConst->findById(1001)) return false;
	const auto rank = [](const Item& item) {
		return std::tuple(-power(item), item.getAttr(AttrTypeId), item.getAttr(AttrId));
	};
	return rank(*a) < rank(*b);
}

bool OrderByItemID(const Item* a, const Item* b) { return a->getAttr(AttrId) < b->getAttr(AttrId); }

bool OrderByExtendResource(const Item* a, const Item* b) {
	return std::pair(a->getExpReturnInt(), a->getAttr(AttrQuality)) >
	       std::pair(b->getExpReturnInt(), b->getAttr(AttrQuality));
}

bool OrderByItemIDForAdvance(const Item* a, const Item* b) {
	const auto rank = [](const Item& item) { return std::pair(item.getAttr(AttrLock) > 0, item.getAttr(AttrLevel)); };
	return rank(*a) < rank(*b);
}

bool OrderByExp::operator()(const Item* a, const Item* b) const {
	const int worthA = a->getItemLevelTotalExp(), worthB = b->getItemLevelTotalExp();
	if (worthA == worthB) return OrderByItemID(a, b);
	return _order == ExpDescending ? worthA > worthB : worthA < worthB;
}
