// What the backpack says about each item.
#pragma once

#include "engine/Engine.h"

class Item;

void fillEquipmentRow(Widget& row, const Item&);
void fillSaleRow(Widget& row, const Item&);  // equipment; what is in use or locked has no box to tick
void fillResourceRow(Widget& row, const Item&);

// The parts that planes are lifted with, owned or not: a row for each grade, a cell for each slot of a plane.
void fillPartsGrid(List&);
