// Leafs through the gods, a card for each at his best: what he can do, his story, and his price or the way to him.
#pragma once

#include "app/frame/LayerBase.h"
#include "net/messages/DrawRecords.h"

struct DB_God_Item;
struct InfoShop;

class LayerCardShow : public ScreenOf<LayerCardShow, TypeLayerCardShow> {
public:
	void showGod(int godId);                      // begins with him at any star and grade, or with the first
	void RefenceCardShow() { showCard(); }        // the player has bought one
	void onRespOpenBox(const MSG_RESP_OPENBOX&);  // a draw has brought something
	void showReward();                            // in a chest that waits for a touch

	void onEnter() override;

private:
	const DB_God_Item* card() const;  // on view; null before there is any
	void showCard();
	void showPicture(const DB_God_Item&, bool owned);
	void showPrice(const InfoShop*, bool owned);
	void showValues(const DB_God_Item&);
	void showFrame(const DB_God_Item&);
	void buy();
	void showGodSkill();
	void hideGodSkill();
	void tellStory();

	Layout* _root = nullptr;
	Pages* _pages = nullptr;  // each with its god's row as its tag
	Node* _reward = nullptr;  // the chest and what is in it, while they are shown
};
