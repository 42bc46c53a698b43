// The lottery: draws for diamonds, and for honour or for nothing after a while. What was won comes out of a chest.
#pragma once

#include <array>
#include <vector>

#include "app/frame/LayerBase.h"
#include "net/messages/DrawRecords.h"

class LayerLotto : public ScreenOf<LayerLotto, TypeLayerLotto> {
public:
	void resetTime();  // the server has told how long everything still takes
	void onRespLottoBy(const MSG_RESP_OPENBOX&);

	void onEnter() override;
	void onExit() override;

private:
	// A row whose time runs: a draw that is free afterwards, or a card while it works.
	struct Countdown {
		Widget* row = nullptr;
		std::int64_t until = 0;  // in wallSeconds()
		int seconds() const { return static_cast<int>(std::max<std::int64_t>(until - wallSeconds(), 0)); }
	};

	void fillList();
	void press(int row);
	void tick();
	void showButton(int row);

	// ---- the chest
	void showChest(int prizes);
	void openChest();
	void letOut();
	void chestGone();
	void collect();
	void showParts(bool collect, bool manyWon, bool fewWon);
	Layout* prizeIcon(int itemType);
	void tellAbout(int itemType) const;

	Layout* _root = nullptr;
	Layout* _chestPanel = nullptr;
	std::array<Countdown, 6> _countdowns;  // the free draws, then the cards
	int _drawn = 0;                        // the row of the last draw
	Skeleton* _chest = nullptr;            // while it stands there
	Button* _chestButton = nullptr;
	std::vector<Layout*> _prizes;  // that were won and not collected yet
};
