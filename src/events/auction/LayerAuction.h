// The auction house: what others offer, what the player bids for, and what he sells. The answer to the hub's request opens
// it. Its lists come from the server or from what the player owns, and it forgets them when it closes.
#pragma once

#include <optional>
#include <vector>

#include "app/frame/LayerBase.h"
#include "app/widgets/ComboBox.h"
#include "app/widgets/ServedList.h"
#include "net/messages/AuctionRecords.h"
#include "net/messages/BossRecords.h"

class Item;
struct InfoItem;

class LayerAuction : public ScreenOf<LayerAuction, TypeLayerAuction> {
public:
	static void hearServer();  // once, when the game begins
	void refreshOwnGoods();    // if they are shown
	void refreshBossChips();   // likewise

	void onEnter() override;
	void onExit() override;
	void onReturn() override { setCurPageData(_list->page()); }

private:
	enum Tab { buying, dealing, selling };
	// 1 to 6 are categories of goods.
	enum ListKind { allGoods = 0, outbid = 7, leading = 8, onSale = 9, ownEquipment, ownBossChips, ownGodChips };

	void bindButtons();

	// ---- tabs and drop-downs
	void makeComboBoxes();
	void showTab(Tab);
	void onButtonAuction();
	void onButtonDeal();
	void onButtonSelfSale();
	void onTouchComBox11Label(int item);  // the categories
	void offerQualities();
	void onTouchComBox12Label(int item);  // their qualities
	void switchDeals(int);
	void showDeals(int kind);
	void onTouchComBox3Label(int item);  // own goods

	// ---- lists
	void showList(int kind);
	void setCurPageData(int page);
	int listCode() const;  // as the server knows the list
	void turn(int step);
	void setPageNumInfo(int current, int count);
	List* openPage(int page, int pages, bool isEmpty);  // null when there is no such page
	Layout* addRow(List&, const InfoItem&, int number, long long price);

	// ---- what the server sends
	struct Clock {
		Ptr<Widget> row;
		int seconds;  // left
	};
	void NotifyAuctionList(Object*);
	void NotifyAuctionDeal(Object*);
	void fillListContent(List&, const AuctionItem&);
	void countDown();

	// ---- what the player could sell
	void NotifyAuctionSale(Object*);
	void NotifyAuctionGodChip(Object*);
	std::vector<ChipInfo> ownChips() const;
	void showOwnGoods(int page);
	void addOwnEquipment(List&, const Item&);
	void addOwnChips(List&, const ChipInfo&);
	void onTouchSellButton(const ChipInfo&);
	void onButtonSellChip();

	Layout* _root = nullptr;
	Pages* _pages = nullptr;
	std::optional<ServedList> _list;
	std::optional<ComboBox> _categories, _qualities, _deals, _ownGoods;
	int _kind = allGoods;
	int _quality = 0;
	std::vector<Clock> _clocks;  // of the page that is seen
	ChipInfo _chips{};           // that are to be sold
};
