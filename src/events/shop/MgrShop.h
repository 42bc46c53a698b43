// What the shop sells, in the fight too, and what the player's bonuses are worth. It also takes the answers to purchases for
// diamonds and to redeemed codes.
#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "net/messages/CardRecords.h"
#include "net/messages/PaidAction.h"
#include "net/messages/Props.h"

// Where a row is sold.
enum ShopType : int {
	ShopGold = 0,
	ShopEndlessProps = 1,
	ShopDiamonds = 2,  // for real money; no rows
	ShopBombs = 3,     // during a fight
	ShopWebPages = 4,
	ShopEnergy = 5,
	ShopNone = 6
};

struct InfoShop {
	int id = -1;
	std::string explain;  // the designer's note
	int shoptype = ShopGold;
	int itemtype = -1, num = 0;
	int price_type = -1;  // 1 diamonds, 2 gold
	int price = 0;
	int price_old = 0;  // shown struck through; 0: none
	int is_random = 0;
};

// What an item of the endless mode does that differs from one to the next.
struct InfoRandomBuf {
	int id = 0, type = 0, dis = 0, chance = 0;
	float v_real = 0, v_real2 = 0;  // how many, or the part that it lends and that part's level
	int flod = 0;
};

struct InfoVipEffect {
	int card_type = 0;
	int time = 0;           // seconds
	int name = 0, dis = 0;  // string ids
	int icon = 0;
};

// A pack of diamonds, or a card that brings some every day, for money.
struct InfoQvItem {
	int id = 0;
	std::string name;
	int point = 0, free_point = 0;  // diamonds, and those on top
	int type = 0;
	int flag = 0;  // 2 to 4: a badge
	float price = 0;
};

// A pack that brings diamonds every day for a while. It says what it does instead of how much it is.
struct DiamondCard {
	int pack = 0, name = 0, explanation = 0;  // the last two are strings
};

class MgrShop {
public:
	bool init();

	std::vector<InfoShop> queryShopByType(ShopType) const;
	const InfoShop* getInfoShopByID(int id) const;  // null when missing, as the next two
	const InfoRandomBuf* getInfoRandomBufByID(int id) const;
	const InfoVipEffect* getVipEffect(int cardType) const;
	const std::map<int, InfoVipEffect>& getVipEffectAll() const { return _vipEffects; }

	// ---- what the player has bought for his next endless run
	void clearUnlimitProps() { _endlessProps.clear(); }
	void addUnLimitProp(const Props&);                            // or more of what is there
	const Props* getUnLimitPropByID(std::uint32_t typeId) const;  // null: none of this type
	const std::vector<Props>& getUnLimitProp() const { return _endlessProps; }

	// ---- diamonds for money, through the app's Java side. The server's next refresh brings them.
	void getPayItemList() const;  // asks for the packs
	void setHttpData(const std::string& list);
	void clearShopProps() { _packs.clear(); }
	void addQvItem(const InfoQvItem& pack) { _packs[pack.id] = pack; }
	const std::map<int, InfoQvItem>& getShopProp() const { return _packs; }
	static const DiamondCard* findCard(int pack);  // null: it isn't one
	// Nothing while the store's answer to the last one is awaited: a double touch pays once.
	void pay(int packId);
	int storeAnswered();  // the pack that was awaited: the player's new values show that it was paid for; 0: none

	// By its row, which has the id of the god or boss. Nothing while another one is awaited: other cards may be looked at.
	void buyCard(PurchaseKind, int id);
	int cardAnswered();  // the id; the answer doesn't name it

	// For diamonds.
	void buy(PaidAction::Kind, std::uint32_t target = 0);

	static bool checkResource(int amount, int type);  // the player has as much: 1 diamonds, 2 gold; nothing else

private:
	std::map<int, InfoShop> _rows;
	std::map<int, InfoRandomBuf> _randomBuffs;
	std::map<int, InfoVipEffect> _vipEffects;
	std::map<int, InfoQvItem> _packs;
	std::vector<Props> _endlessProps;
	int _cardAsked = 0;                   // the card that was asked for last; 0: it has come
	std::optional<std::int64_t> _paidAt;  // the last pack, in steadyMillis()
	int _packAwaited = 0;                 // from the store; 0: none
};
