#include "events/auction/LayerAuction.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "app/utils/DLStringHelper.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "events/auction/auctionPrices.h"
#include "hangar/itemIcon.h"
#include "heroes/MgrGod.h"
#include "hub/LayerGuiMain.h"
#include "hub/guide/LayerHelpPlot.h"
#include "net/MessageNotice.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrPVPBoss.h"

namespace {

constexpr int anyQuality = 9, ofPage = 10;
constexpr int buyTitle = 27334, sellTitle = 27335, typeCount = 27348;
constexpr int categories[] = {1, 2, 4, 3, 6, 5, 0};  // in the order of the drop-down
constexpr int mostQualities = 6;
constexpr char chipPanel[] = "Panel_2_Tips2_FindUnion_0", backToOwnAuctions[] = "Button__UpBox_3_2>Button__UpBox_3_2";
constexpr char listCame[] = "NotificationAuctionList", sold[] = "NotificationAuctionSale",
               bought[] = "NotificationAuctionDeal", godChipsChanged[] = "NotificationAuctionGodChipList";

// The qualities that a category has.
std::vector<int> qualitiesOf(int category) {
	constexpr int godChips = 5, bossChips = 6;
	if (category == 0 || category == bossChips) return {anyQuality};
	if (category == godChips) return {1, 3, 4, anyQuality};
	return {0, 1, 2, 3, 4, anyQuality};
}

const std::string& nameOfQuality(int quality) {
	constexpr int all = 27427, first = 27429;
	return text(quality == anyQuality ? all : first + quality);
}

int priceOf(const Item& item) {
	const MgrConst& constants = *g->_mgrConst;
	return estimatedPrice(
	    item.getItemType().id, static_cast<int>(item.getAttr(AttrLevel)),
	    {constants.integer(1252, 0), constants.real(1351, 0), constants.real(1352, 0), constants.real(1353, 0)});
}

long long costOf(const AuctionItem& item) {
	constexpr int fee = 1348;
	const bool hasFee = item.resType == ResEquip || item.resType == ResGodChip || item.resType == ResBossChip;
	return priceWithFee(item.price, hasFee ? g->_mgrConst->integer(fee, 0) : 0);
}

void offerToBuy(const AuctionItem& item) {
	constexpr int question = 27343, tooFew = 27344;
	const long long cost = costOf(item);
	if (cost > g->_dataPlayer->getDataResource().diamond) return LayerTip::OpenDialog(format(text(tooFew), {cost}));
	LayerTip::OpenConfirmDialog(
	    format(text(question), {cost}),
	    [offer = int{item.id}] { LayerBusy::ask(MSG_REQ_AUCTION_DEAL(offer), MSG_RESP_AUCTION_DEAL::ID); }, {});
}

void sell(int id, int count, int kind) {
	LayerBusy::ask(MSG_REQ_AUCTION_SALE(id, count, kind), MSG_RESP_AUCTION_SALE::ID);
}

void offerToSell(const Item& item) {
	constexpr int question = 27346;
	LayerTip::OpenConfirmDialog(format(text(question), {item.getName(), priceOf(item)}),
	                            [id = item.id()] { sell(id, 1, ResEquip); }, {});
}

void showTime(Widget& row, int seconds) {
	row.ui<TextBox>("Label_Time").set(DLStringHelper::getTimeHMSBySeconds(seconds));
}

// Makes a row one of what the player could sell.
Button& offerSale(Layout& row) {
	for (const char* label : {"Label_frequency", "Label_frequencyValue", "Label_Time"})
		row.ui<TextBox>(label).visible = false;
	auto& sell = row.ui<Button>("Button_Buy");
	sell.title(text(sellTitle));
	return sell;
}

// ---- answers

void listAnswered(const MSG_RESP_AUCTION_LIST& answer) {
	const int kind = answer.list / 1000;
	if (kind != 0 && (kind < 7 || kind > 9)) return;
	if (!findScreen<LayerAuction>()) {
		// Late: the player has closed the auction, or gone elsewhere from the hub.
		const auto* hub = findScreen<LayerGuiMain>();
		if (answer.list != MSG_REQ_AUCTION_LIST::goods || !hub || !hub->stillWaits()) return;
		openScreen<LayerAuction>();
	}
	tellScreens(listCame, answer);
}

void saleAnswered(const MSG_RESP_AUCTION_SALE& answer) {
	constexpr int refused = 27381;
	if (answer.result == answer.refused) LayerTip::OpenDialog(refused);
	if (answer.result == 0) tellScreens(sold, answer);
}

void dealAnswered(const MSG_RESP_AUCTION_DEAL& answer) {
	constexpr int gone = 27467;
	if (answer.result == answer.refused) LayerTip::OpenDialog(gone);
	if (answer.result == 0) tellScreens(bought, answer);
}

}  // namespace

void LayerAuction::hearServer() {
	g->_mgrMsgProcess->handle(listAnswered);
	g->_mgrMsgProcess->handle(saleAnswered);
	g->_mgrMsgProcess->handle(dealAnswered);
}

void LayerAuction::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Auction.json");
	_pages = &_root->ui<Pages>("PageView_Backpack");
	_list.emplace(*_pages, [this](int page) { setCurPageData(page); });
	bindButtons();
	makeComboBoxes();
	showTab(buying);
	offerQualities();
	setPageNumInfo(1, 1);
	notice::observe(this, listCame, &LayerAuction::NotifyAuctionList);
	notice::observe(this, sold, &LayerAuction::NotifyAuctionSale);
	notice::observe(this, bought, &LayerAuction::NotifyAuctionDeal);
	notice::observe(this, godChipsChanged, &LayerAuction::NotifyAuctionGodChip);
	every("second", 1, [this](float) { countDown(); });
}

void LayerAuction::onExit() {
	notice::forget(this);
	LayerBase::onExit();
}

void LayerAuction::bindButtons() {
	const auto click = [this](const char* button, std::function<void()> does) {
		_root->ui<Button>(button).onClick(std::move(does));
	};
	click("Panel_Button>Button_Close", [] { closeScreen(ID); });
	click("Panel_Button>Button_Sell", [this] { onButtonAuction(); });
	click("Panel_Button>Button_Buy", [this] { onButtonDeal(); });
	click("Panel_Button>Button_HelpSell", [this] { onButtonSelfSale(); });
	click(backToOwnAuctions, [this] { onButtonSelfSale(); });
	click("Panel_Button>Button_Help", [] {
		constexpr int auction = 87;
		if (auto* help = openScreen<LayerHelpPlot>()) help->onShow(auction, 0);
	});
	click("Button_Left", [this] { turn(-1); });
	click("Button_Right", [this] { turn(1); });

	auto& panel = _root->ui<Layout>(chipPanel);
	panel.ui<Button>("Button_Cancel").onClick([this] { onButtonSellChip(); });
	panel.ui<Button>("Button_Close").onClick([&panel] { panel.visible = false; });
	auto& count = panel.ui<Input>("TextField_InputNewName");
	count.placeholder = text(typeCount);
	count.onEvent([](Input* field, Input::Ev event) {
		constexpr std::size_t most = 12;
		std::string digits = event == Input::attached ? "" : field->text();
		std::erase_if(digits, [](char letter) { return letter < '0' || letter > '9'; });
		field->set(digits.substr(0, most));
	});
}

// ---- tabs and drop-downs

void LayerAuction::makeComboBoxes() {
	const auto make = [this](std::optional<ComboBox>& box, const char* panel, int items,
	                         void (LayerAuction::*touched)(int)) {
		box.emplace(_root->ui<Layout>(panel), items, [this, touched](int item) { (this->*touched)(item); });
	};
	make(_categories, "Panel_UpBox_1_1", std::size(categories), &LayerAuction::onTouchComBox11Label);
	make(_qualities, "Panel_UpBox_1_2", mostQualities, &LayerAuction::onTouchComBox12Label);
	make(_deals, "Panel_UpBox_2_1>Panel_52", 1, &LayerAuction::switchDeals);
	make(_ownGoods, "Panel_UpBox_3_1", 3, &LayerAuction::onTouchComBox3Label);
	_categories->choose(std::size(categories));
}

void LayerAuction::showTab(Tab shown) {
	constexpr struct {
		const char* button;
		Tab tab;
	} tabs[] = {{"Button_Sell", buying}, {"Button_Buy", dealing}, {"Button_HelpSell", selling}};
	constexpr struct {
		const char* panel;
		Tab tab;
	} bars[] = {{"Panel_UpBox_1_1", buying},
	            {"Panel_UpBox_1_2", buying},
	            {"Panel_UpBox_2_1", dealing},
	            {"Panel_UpBox_3_1", selling},
	            {"Button__UpBox_3_2", selling}};
	for (const auto& [button, tab] : tabs)
		_root->ui<Button>(format("Panel_Button>%s", {button}))
		    .look(tab == shown ? Button::highlighted : Button::normal);
	for (const auto& [panel, tab] : bars) _root->ui<Layout>(panel).visible = tab == shown;
	for (auto* box : {&_categories, &_qualities, &_deals, &_ownGoods}) (*box)->open(false);
}

void LayerAuction::onButtonAuction() {
	showTab(buying);
	onTouchComBox11Label(std::size(categories));
}

void LayerAuction::onButtonDeal() {
	showTab(dealing);
	showDeals(leading);
}

void LayerAuction::onButtonSelfSale() {
	showTab(selling);
	_ownGoods->choose(0);
	_ownGoods->show(text(sellTitle));
	_root->ui<Button>(backToOwnAuctions).visible = false;
	showList(onSale);
}

void LayerAuction::onTouchComBox11Label(int item) {
	_categories->choose(item);
	_kind = categories[item - 1];
	offerQualities();
	_qualities->open(false);
	showList(_kind);
}

void LayerAuction::offerQualities() {
	const std::vector<int> qualities = qualitiesOf(_kind);
	std::vector<std::string> names;
	for (const int quality : qualities) names.push_back(nameOfQuality(quality));
	_qualities->fill(names);
	_qualities->choose(static_cast<int>(names.size()));
	_quality = anyQuality;
}

void LayerAuction::onTouchComBox12Label(int item) {
	_qualities->choose(item);
	_quality = qualitiesOf(_kind)[item - 1];
	showList(_kind);
}

void LayerAuction::switchDeals(int) { showDeals(_kind == leading ? outbid : leading); }

void LayerAuction::showDeals(int kind) {
	constexpr int leadingName = 27426, outbidName = 27428;
	_deals->show(text(kind == leading ? leadingName : outbidName));
	_deals->item(1).set(text(kind == leading ? outbidName : leadingName));
	showList(kind);
}

void LayerAuction::onTouchComBox3Label(int item) {
	_ownGoods->choose(item);
	_root->ui<Button>(backToOwnAuctions).visible = true;
	showList(onSale + item);
}

// ---- lists

void LayerAuction::showList(int kind) {
	_kind = kind;
	_list->clear();
	for (const char* label : {"Label_None", "Label_NoneOnSale"}) _root->ui<TextBox>(label).visible = false;
	if (kind == ownGodChips) return g->_mgrGod->tellAuction();
	setCurPageData(0);
}

void LayerAuction::setCurPageData(int page) {
	_clocks.clear();
	if (_kind >= ownEquipment) return showOwnGoods(page);
	g->_mgrNetMsg->sendAlways(MSG_REQ_AUCTION_LIST(listCode(), page));
}

int LayerAuction::listCode() const { return _kind < outbid ? 100 * _kind + 10 * _quality : 1000 * _kind; }

void LayerAuction::turn(int step) {
	const int count = _pages->count();
	if (count > 0) _pages->scrollTo((_pages->current() + step + count) % count);
}

void LayerAuction::setPageNumInfo(int current, int count) {
	count = std::max(count, 1);
	_root->ui<TextBox>("Label_PageNumber").set(format("%d/%d", {current, count}));
	_root->ui<Button>("Button_Left").visible = current > 1;
	_root->ui<Button>("Button_Right").visible = current < count;
}

List* LayerAuction::openPage(int page, int pages, bool isEmpty) {
	List* rows = _list->open(_kind, pages, page);
	if (!rows) return nullptr;
	setPageNumInfo(page + 1, pages);
	_root->ui<TextBox>("Label_None").visible = isEmpty && _kind != onSale;
	_root->ui<TextBox>("Label_NoneOnSale").visible = isEmpty && _kind == onSale;
	return rows;
}

Layout* LayerAuction::addRow(List& rows, const InfoItem& type, int number, long long price) {
	constexpr int level = 27336, count = 27337;
	auto* row = _root->ui<Layout>("Panel_Information_1_0").clone<Layout>();
	row->pos = {};
	if (Layout* icon = itemIcon(_root->ui<Layout>("Panel_Templates"), type))
		row->ui<Layout>("Panel_Icon").add(icon, 100);
	const auto set = [row](const char* label, const std::string& text) { row->ui<TextBox>(label).set(text); };
	set("Label_Name", text(type.name));
	set("Label_No", text(type.id_item_type_type == ResEquip ? level : count));
	set("Label_NoValue", std::to_string(number));
	set("Label_PriceValue", std::to_string(price));
	rows.insert(row);
	return row;
}

// ---- what the server sends

// What comes after the player has gone on to another list is of no use any more.
void LayerAuction::NotifyAuctionList(Object* news) {
	const auto* answer = recordOf<MSG_RESP_AUCTION_LIST>(news);
	if (!answer) return;
	const bool isFirst = answer->list == MSG_REQ_AUCTION_LIST::goods && _kind == allGoods;
	if (answer->list != listCode() && !isFirst) return;
	_clocks.clear();
	const auto items = arrived(*answer, answer->items, answer->count);
	if (List* rows = openPage(answer->page, answer->pages, items.empty()))
		for (const AuctionItem& item : items) fillListContent(*rows, item);
}

void LayerAuction::fillListContent(List& rows, const AuctionItem& item) {
	constexpr int mostBids = 1349;
	const InfoItem* type = g->_mgrItem->queryItemTypeById(item.typeId);
	if (!type) return;
	Layout* row = addRow(rows, *type, item.resType == ResEquip ? item.level : item.count, item.price);
	row->ui<TextBox>("Label_frequencyValue").set(format("%d/%d", {int{item.bids}, g->_mgrConst->integer(mostBids, 0)}));
	const int me = static_cast<int>(g->_dataPlayer->playerId);
	const bool isMine = item.seller == me || item.bidder == me;
	auto& buy = row->ui<Button>("Button_Buy");
	buy.title(text(buyTitle));
	buy.visible = _kind == outbid || (_kind < outbid && !isMine);
	buy.onClick([item] { offerToBuy(item); });
	_clocks.push_back({row, std::max<int>(item.seconds, 1)});
	showTime(*row, _clocks.back().seconds);
}

void LayerAuction::countDown() {
	bool isOver = false;
	for (Clock& clock : _clocks) {
		if (clock.seconds < 1) {
			clock.row->visible = false;
			isOver = true;
		} else {
			showTime(*clock.row, --clock.seconds);
		}
	}
	if (isOver) g->_mgrNetMsg->sendMsg(MSG_REQ_AUCTION_LIST(listCode(), _list->page()));
}

void LayerAuction::NotifyAuctionDeal(Object*) {
	if (_kind < ownEquipment) setCurPageData(_list->page());
}

// ---- what the player could sell

void LayerAuction::NotifyAuctionSale(Object*) { refreshOwnGoods(); }

void LayerAuction::refreshOwnGoods() {
	if (_kind >= ownEquipment) showList(_kind);
}

void LayerAuction::refreshBossChips() {
	if (_kind == ownBossChips) setCurPageData(_list->page());
}

void LayerAuction::NotifyAuctionGodChip(Object*) {
	if (_kind != ownGodChips) return;
	_list->beginAnew();
	setCurPageData(0);
}

std::vector<ChipInfo> LayerAuction::ownChips() const {
	if (_kind == ownBossChips) return g->_mgrPVPBoss->chips();
	std::vector<ChipInfo> chips;
	for (const auto& [id, type] : g->_mgrGod->getChipTypes())
		if (const Item_Clip* own = g->_mgrGod->getClip(id)) chips.push_back({id, own->count});
	return chips;
}

void LayerAuction::showOwnGoods(int page) {
	if (_kind == ownEquipment) {
		ItemPages pages = g->_mgrItem->arrangeItemByType(ResEquip, ofPage);
		if (List* rows = openPage(page, static_cast<int>(pages.size()), pages.empty()))
			for (const int id : pages[page])
				if (const Item* item = g->_mgrItem->queryItemByID(id)) addOwnEquipment(*rows, *item);
		return;
	}
	const std::vector<ChipInfo> chips = ownChips();
	const int count = static_cast<int>(chips.size());
	List* rows = openPage(page, (count + ofPage - 1) / ofPage, chips.empty());
	for (int i = page * ofPage; rows && i < std::min(count, (page + 1) * ofPage); ++i) addOwnChips(*rows, chips[i]);
}

void LayerAuction::addOwnEquipment(List& rows, const Item& item) {
	constexpr int used = 8018, locked = 22013;
	const int level = static_cast<int>(item.getAttr(AttrLevel));
	Button& sell = offerSale(*addRow(rows, item.getItemType(), level, priceOf(item)));
	if (item.isFree())
		return sell.onClick([id = item.id()] {
			if (const Item* item = g->_mgrItem->queryItemByID(id)) offerToSell(*item);
		});
	sell.enabled = false;
	sell.look(Button::dimmed);
	sell.title(text(item.getAttr(AttrUsed) ? used : locked));
}

void LayerAuction::addOwnChips(List& rows, const ChipInfo& chips) {
	constexpr int ofBoss = 1253, ofGod = 1254;
	const InfoItem* type = g->_mgrItem->queryItemTypeById(chips.id);
	if (!type) return;
	const long long each =
	    _kind == ownBossChips ? g->_mgrConst->integer(ofBoss, 0) : g->_mgrConst->integer(ofGod, 0) * type->star;
	offerSale(*addRow(rows, *type, chips.count, each * chips.count)).onClick([this, chips] {
		onTouchSellButton(chips);
	});
}

void LayerAuction::onTouchSellButton(const ChipInfo& chips) {
	constexpr int owned = 27349;
	auto& panel = _root->ui<Layout>(chipPanel);
	panel.ui<TextBox>("Label_Hint_0").set(format(text(owned), {int{chips.count}}));
	panel.ui<Input>("TextField_InputNewName").set("");
	panel.visible = true;
	_chips = chips;
}

void LayerAuction::onButtonSellChip() {
	constexpr int tooLittle = 27350, tooMuch = 27351;
	auto& panel = _root->ui<Layout>(chipPanel);
	const std::string typed = panel.ui<Input>("TextField_InputNewName").text();
	const long long count = std::atoll(typed.c_str());
	if (typed.empty()) return LayerTip::OpenDialog(typeCount);
	if (count < 1) return LayerTip::OpenDialog(tooLittle);
	if (count > _chips.count) {
		const InfoItem* type = g->_mgrItem->queryItemTypeById(_chips.id);
		return LayerTip::OpenDialog(format(text(tooMuch), {text(type ? type->name : 0), count}));
	}
	const int kind = _kind == ownBossChips ? ResBossChip : ResGodChip;
	sell(_chips.id, static_cast<int>(count), kind);
	panel.visible = false;
}
