// Shows everything about an item. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"
#include "content/InfoItem.h"

class Item;
struct Props;

class LayerAssemblyMessage : public ScreenOf<LayerAssemblyMessage, TypeLayerAssemblyMessage> {
public:
	// `protect`: offers to lock it. `references`: leads on to where it can be raised, advanced or found. The row is the
	// item's in the backpack.
	void show(const Item&, int /*row*/, bool /*protect*/, bool /*references*/) {}
	void showByPrpps(const Props&, bool /*own*/, bool /*references*/) {}  // own: the player's
	void showByInfoItem(const InfoItem&, int /*level*/, bool /*protect*/) {}
	void showByAdvance(const InfoItem&) {}  // its next tier
	void setSaveButtonStatue(bool) {}       // offers the lock, or not
	void updateLockInfo() {}
};
