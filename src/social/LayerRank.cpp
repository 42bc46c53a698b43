/*
 * Shows one page of the world or the endless ranking at a time and turns between pages. Requests
 * go through ask, which notes the board and page and sets _page to -1, so that turning and swiping
 * do nothing until an answer comes. The showPage overloads draw only an answer for the board that
 * is shown: newPage empties the lists and notes the page, then addRow fills the middle list. That
 * list is the only one with rows, so a swipe is read as a step to either side of it, and the view
 * goes back to the middle.
 */
#include "social/LayerRank.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/widgets/slideRows.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "hub/LayerGuiMain.h"
#include "hub/endless/MgrUnlimit.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "net/messages/RankRecords.h"
#include "net/messages/UnlimitRecords.h"
#include "player/DataPlayer.h"
#include "pvp/MgrBattlePVP.h"
#include "social/RankItem.h"

namespace {

constexpr int middle = 1;  // of the three pages: the one that is seen

// Both records' ids are brought to int here, so that addRow can compare either kind with the
// player's own id.
int idOf(const RankToClient& player) { return player.playerId; }
int idOf(const Rank& player) { return static_cast<int>(player.playerId); }

}  // namespace

void LayerRank::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Leaderboard.json");
	_pages = &_root->ui<Pages>("PageView_Backpack");
	for (const char* name : {"ListView_Rank1", "ListView_Rank2", "ListView_Rank3"}) {
		auto* page = _root->ui<List>("ListView_Backpack").clone<List>();
		page->clear();
		page->visible = true;
		page->name = name;
		_pages->insert(page);
	}
	_pages->jumpTo(middle);
	_pages->onTurned([this](Pages*) { swiped(); });
	_root->ui<TextBox>("Label_RankingValue").set("");

	const auto click = [this](const char* button, std::function<void()> does) {
		_root->ui<Widget>(button).onClick(std::move(does));
	};
	click("Button_Close", [this] {
		constexpr int left = 5;
		addShield();
		// What slideOutFromBelow returns is the delay until the screen closes, so the rows are
		// given time to leave first.
		after(slideOutFromBelow(list(), left), [this] { closeScreen(id()); });
	});
	click("Button_Sale", [this] {
		if (_board != World) return;  // the other ranking, which can't find anybody, is on its way
		// Must be set before the request, since ask keeps it only for ownPage and any other
		// request drops it.
		_findsOwn = true;
		requestPage(ownPage);
	});
	for (const char* left : {"Button_Left", "Panel_Button_Left"}) click(left, [this] { turn(-1); });
	click("Button_Right", [this] { turn(1); });
	click("Button_World", [this] { requestPageWorld(0); });
	click("Button_Allies", [this] { requestPageUnlimt(0); });
}

void LayerRank::onExit() {
	LayerBase::onExit();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->CallNewGuideStep();
}

void LayerRank::onTimeLimitExtendFun() {
	// 0 means that nobody has been challenged yet, so there is no fight to ask for.
	if (_challenged > 0) g->_mgrBattlePVP->sendRequestJoinPVP(RaidChallenge, _challenged, false);
}

// ---- requests

void LayerRank::requestPage(int page) { _board == Endless ? requestPageUnlimt(page) : requestPageWorld(page); }

void LayerRank::requestPageWorld(int page) {
	ask(World, page);
	g->_mgrNetMsg->sendAlways(MSG_REQ_RANK(page));
}

void LayerRank::requestPageUnlimt(int page) {
	ask(Endless, page);
	g->_mgrUnlimit->postRank(page);
}

void LayerRank::ask(Board board, int page) {
	_board = board;
	_asked = page;
	// Until newPage sets it again, turn has no page to count from and refuses.
	_page = -1;
	_findsOwn = _findsOwn && page == ownPage;
	_root->ui<Button>("Button_World").look(board == World ? Button::highlighted : Button::normal);
	_root->ui<Button>("Button_Allies").look(board == Endless ? Button::highlighted : Button::normal);
}

void LayerRank::turn(int step) {
	// Adding _count keeps the sum from going below 0, where % would give a negative page. With 5
	// pages, back from page 0 is (0 - 1 + 5) % 5 = 4, and on from page 4 is (4 + 1 + 5) % 5 = 0.
	if (_page >= 0 && _count > 0) requestPage((_page + step + _count) % _count);
}

void LayerRank::swiped() {
	// The left page gives -1, the right one 1, and the jump back to the middle gives 0, which asks
	// for nothing.
	const int step = _pages->current() - middle;
	if (_page < 0 || _count < 1) return _pages->jumpTo(middle);
	if (step) turn(step);
}

// ---- answers. One that comes after the player has turned to the other ranking is of no use any more.

void LayerRank::showPage(const MSG_RESP_RANK& answer) {
	constexpr int earned = 28157, notThere = 19002;
	// Told before the board is checked, so the player hears of his honour even if he has turned to
	// the endless ranking meanwhile.
	if (answer.honour) LayerTip::OpenDialog(format(text(earned), {static_cast<int>(answer.honour)}));
	if (_board != World) return;
	showOwnPlace(answer.place);
	List& page = newPage(answer.page, answer.pages);
	const auto players = arrived(answer, answer.ranks, answer.count);
	int own = 0;
	for (const RankToClient& player : players) {
		// Counted before his row is added, this is its index. At index 6 of 10 rows the list
		// scrolls to 60; index 0 needs no scrolling, as newPage has gone to the top.
		if (idOf(player) == static_cast<int>(g->_dataPlayer->playerId)) own = page.count();
		addRow<RankItem>(page, "Panel_Information", player);
	}
	if (!std::exchange(_findsOwn, false)) return;
	if (answer.place == answer.unranked) LayerTip::OpenDialog(notThere);
	page.refresh();
	if (own) page.scrollTo({0, 100.f * static_cast<float>(own) / static_cast<float>(players.size())});
}

void LayerRank::showPage(const MSG_RESP_UNLIMIT_RANK& answer) {
	if (_board != Endless) return;
	for (const char* ofWorld :
	     {"Button_Sale", "Label_Ranking", "Label_RankingValue", "Panel_BottomFrame>Label_Honor", "Image_Honor"})
		_root->ui<Widget>(ofWorld).visible = false;
	List& page = newPage(answer.page, answer.pages);
	for (const Rank& player : arrived(answer, answer.ranks, answer.count))
		addRow<RankItemUnlimit>(page, "Panel_Information_2", player);
}

void LayerRank::showOwnPlace(int place) {
	constexpr int notRanked = 9002, yourPlace = 11071, perSecond = 1324, anHour = 28021, withoutPart = 1001;
	const bool ranked = place != MSG_RESP_RANK::unranked;
	for (const char* ofWorld : {"Button_Sale", "Label_Ranking", "Panel_BottomFrame>Label_Honor", "Image_Honor"})
		_root->ui<Widget>(ofWorld).visible = true;
	_root->ui<TextBox>("Label_Ranking").set(text(ranked ? yourPlace : notRanked));
	_root->ui<TextBox>("Label_RankingValue").visible = ranked;
	_root->ui<TextBox>("Label_RankingValue").set(std::to_string(place));
	if (const InfoConst* honour = g->_mgrConst->findById(perSecond))
		_root->ui<TextBox>("Panel_BottomFrame>Label_Honor")
		    .set(format(text(anHour), {honourPerHour(honour->v_real, place < 1 ? withoutPart : place)}));
}

List& LayerRank::newPage(int page, int pages) {
	_page = page;
	_count = pages;
	_root->ui<TextBox>("Label_PageNumber").set(format("%d/%d", {page + 1, pages}));
	for (int i = 0; i < _pages->count(); ++i)
		if (auto* list = dynamic_cast<List*>(_pages->page(i))) list->clear();
	_pages->jumpTo(middle);
	list().scrollTo({0, 0});
	after(0, [this] { slideIn(list(), 0.05f); });  // once it is filled
	return list();
}

template <class Item, class Record>
void LayerRank::addRow(List& page, const char* like, const Record& player) {
	const bool own = idOf(player) == static_cast<int>(g->_dataPlayer->playerId);
	Item* row = Item::create();
	row->initWithData(_root->ui<Layout>(like).clone<Layout>(), player, own);
	if (own) {
		auto* mark = _root->ui<Layout>("Panel_Information_Choose").clone<Layout>();
		mark->visible = true;
		mark->touchEnabled = false;
		mark->pos = {};
		mark->setSize(row->size());
		row->add(mark, 0);
	}
	page.insert(row);
}

// The cast to a reference throws if the page is no List, so this may be called only after onEnter
// has put in its three clones.
List& LayerRank::list() const { return dynamic_cast<List&>(*_pages->page(middle)); }
