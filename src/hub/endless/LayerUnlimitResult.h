// What an endless run has brought. First the player opens chests: some are free, a few more can be bought. Then he sees his
// score and his gold.
#pragma once

#include <map>
#include <vector>

#include "app/frame/LayerBase.h"
#include "hub/AnswerWait.h"

struct InfoItem;

class LayerUnlimitResult : public ScreenOf<LayerUnlimitResult, TypeLayerUnlimitResult> {
public:
	void waitForData();                      // unseen until the server has answered
	void payBox(int paidLeft, int itemId);   // the chest that was paid for
	void takeBack();                         // it wasn't sold: it is closed again
	static int getDiamondPrice(int bought);  // of the next one

	void onEnter() override;
	void onExit() override;
	void onReturn() override;
	void update(float dt) override;

private:
	void show();
	void createBoxes();
	void initContent();
	void showHelper();
	void showFree();
	void shuffle();
	void showSettlement();
	void touchBox(int box);
	void buyBox(int box);
	bool openBox(int box, int itemId);
	bool openFree(int box);
	void openAllFree();
	void leave();
	bool putItem(int box, const InfoItem*);
	Skeleton* animate(int box, const char* movement, int loop);

	Layout* _root = nullptr;
	std::vector<Image*> _boxes;
	std::map<int, int> _opened;  // the item in each opened box, 0 while it is being paid for
	int _freeLeft = 0, _paidLeft = 0, _paid = 0;
	int _reserved = -1;  // the box that is being paid for
	bool _busy = false;  // the boxes move
	bool _paying = false;
	AnswerWait _answer;
};
