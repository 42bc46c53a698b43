// The orders in which screens list items. Each answers whether the first item goes before the second.
#pragma once

class Item;

bool OrderByBackPacket(const Item*, const Item*);  // equipped first, then the better one
bool OrderByItemID(const Item*, const Item*);
bool OrderByExtendResource(const Item*, const Item*);    // more experience first
bool OrderByItemIDForAdvance(const Item*, const Item*);  // what the player misses least: unlocked, then of low level

enum EquipOrderType : int { ExpAscending = 0, ExpDescending = 1 };

// By what items are worth as material.
class OrderByExp {
public:
	explicit OrderByExp(EquipOrderType order) : _order(order) {}
	bool operator()(const Item*, const Item*) const;

private:
	EquipOrderType _order;
};
