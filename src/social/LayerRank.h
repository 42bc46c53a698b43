// The rankings, ten players to a page: of the world, where each place earns honour and can be fought for, and of the
// endless mode. Whoever opens the screen also asks for its first page.
#pragma once

#include "app/frame/LayerBase.h"

struct MSG_RESP_RANK;
struct MSG_RESP_UNLIMIT_RANK;

class LayerRank : public ScreenOf<LayerRank, TypeLayerRank> {
public:
	static constexpr int ownPage = -1;  // the one that the player is on; of the world only

	// ---- pages begin at 0
	void requestPage(int page);  // of the ranking that is shown
	void requestPageWorld(int page);
	void requestPageUnlimt(int page);
	void showPage(const MSG_RESP_RANK&);
	void showPage(const MSG_RESP_UNLIMIT_RANK&);

	// The player who was challenged last.
	int getCurrentSelectUserId() const { return _challenged; }
	void setCurrentSelectUserId(int id) { _challenged = id; }
	void onTimeLimitExtendFun();  // one more challenge was bought

	void onEnter() override;
	void onExit() override;
	void onReturn() override { requestPage(_asked); }

private:
	enum Board { World, Endless };

	void ask(Board, int page);
	void turn(int step);  // from the last page on to the first, and back
	void swiped();
	void showOwnPlace(int place);
	// Empties the pages for this one, and returns the list that takes its rows.
	List& newPage(int page, int pages);
	template <class Item, class Record>
	void addRow(List&, const char* like, const Record&);
	List& list() const;  // the page that is seen; the other two are there to be swiped to

	Layout* _root = nullptr;
	Pages* _pages = nullptr;
	Board _board = World;
	int _asked = 0;   // the page that was asked for last
	int _page = -1;   // -1: none has come yet, or the next one is awaited
	int _count = -1;  // of pages
	int _challenged = 0;
	bool _findsOwn = false;  // the next page scrolls to the player
};
