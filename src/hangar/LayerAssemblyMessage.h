// Shows everything about a piece of equipment: the player's, another player's, or a type of them. Opened hidden, and seen
// once it is told what to show.
#pragma once

#include <string>

#include "app/frame/LayerBase.h"
#include "content/InfoItem.h"

class Item;
struct Props;

class LayerAssemblyMessage : public ScreenOf<LayerAssemblyMessage, TypeLayerAssemblyMessage> {
public:
	// `protect`: offers to lock it. `references`: leads on to where such items are won.
	void show(const Item&, bool protect, bool references);
	void showByPrpps(const Props&, bool own, bool references);  // own: the player's
	void showByInfoItem(const InfoItem&, int level, bool protect);
	void showByAdvance(const InfoItem&);  // its next tier
	void setSaveButtonStatue(bool);       // offers the lock, or not

	void updateLockInfo();  // the player's item was locked or unlocked
	void refresh();         // it may have changed; closes when it has gone

	void onEnter() override;

private:
	void fill(const InfoItem&, int level, const std::string& attack, const std::string& score);
	void showLock(bool locked);
	void showReferences(bool buttons);
	void offerImprovement(bool own);

	void advance();
	void upgrade();
	void toEndless();
	void toLottery();
	void leave();
	void hide() { closeAfter(_root, "AssemblyMessage_Hide"); }
	const Item* item() const;  // null when none of the player's is shown, or it has gone

	Layout* _root = nullptr;
	int _itemId = 0;  // 0: none of the player's
};
