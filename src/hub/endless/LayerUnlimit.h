// Before an endless run: first the player may hire a helper, then buy what makes the run longer. The server's answers open
// the screen and fill each of the two steps.
#pragma once

#include <string>

#include "app/frame/LayerBase.h"

struct EndlessHelper;
struct InfoShop;

class LayerUnlimit : public ScreenOf<LayerUnlimit, TypeLayerUnlimit> {
public:
	void initFriend();                // the helpers have come
	void initShop();                  // the goods have come
	bool awaitsPage(int page) const;  // of helpers, from 0
	bool awaitsGoods() const;
	void updateUIShop();       // something was bought
	void updateRandomDis();    // it was the surprise
	void setButtonLock(bool);  // until the helpers have come
	void reqStep(int step);

	void onEnter() override;
	void onReturn() override;

private:
	enum Step { Helpers = 0, Goods = 1, Run = 2 };

	void askForPage(int page);
	void turned();
	void choose(const EndlessHelper&, Layout& cell);
	void fillHelper(Layout& cell, const EndlessHelper&);
	void fillGoods(Layout& cell, const InfoShop&);
	void buy(const InfoShop&);
	void showRandomDis();
	List* page() const;  // the one that is seen; null before any has come

	Layout* _root = nullptr;
	Pages* _pages = nullptr;
	Step _step = Helpers;
	Step _asked = Helpers;  // last
	std::string _goOn;      // the button's text before the last step
	int _askedPage = 0;
	Ptr<Widget> _chosen;  // the mark on the helper's row; null: nobody
};
