#include "social/LayerFriends.h"

#include <algorithm>
#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/widgets/showBadge.h"
#include "content/MgrAnimation.h"
#include "content/MgrIcon.h"
#include "content/MgrLook.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/LayerGuiMain.h"
#include "login/MgrLogin.h"
#include "net/MgrNetMsg.h"
#include "social/LayerVoice.h"

namespace {

constexpr int perPage = 10, touchSound = 3001;

void askFor(std::uint16_t list) { g->_mgrNetMsg->sendAlways(MsgHead{sizeof(MsgHead), list}); }
void operate(FRINEDOWER_OP operation, int id) { g->_mgrNetMsg->sendAlways(MSG_REQ_FRIEND_OP(operation, id)); }

void click(Widget& widget, std::function<void()> does) {
	widget.onClick([does = std::move(does)] {
		g->_mgrSound->playEffect(touchSound);
		does();
	});
}

// His head, which leads to his profile, and the badge of a VIP.
void showFace(Widget& frame, const DataFriendItem& player) {
	constexpr int firstBadge = 401, badges = 3;
	frame.removeName("vipIcon");
	Image* head = Image::create(g->_mgrIcon->findById(g->_mgrPlayerInfo->getPlayerHeadIconID(player.head)));
	head->anchor = {};
	head->pos = {5, 5};
	head->setSize({frame.size().width - 10, frame.size().height - 10});
	frame.add(head, 0);
	if (player.vip >= 1) {
		Image* badge = Image::create(g->_mgrIcon->findById(firstBadge + std::min(player.vip, badges) - 1));
		badge->name = "vipIcon";
		badge->setScale(0.4f);
		badge->pos = {frame.size().width - 8, 10};
		frame.add(badge, 10);
	}
	click(frame, [id = player.id] { g->_mgrPlayerInfo->postFindPlayerInfo(id); });
}

void showGiven(Widget& gift, bool given) {
	gift.ui<Image>("Image_Mobility_3").visible = given;
	gift.ui<Image>("Image_Mobility").visible = !given;
}

}  // namespace

void LayerFriends::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Friends.json", 100);
	_pages = &_root->ui<Pages>("Panel_BottomFrame>PageView_Backpack");
	_pages->onTurned([this](Pages*) { setPageValue(); });
	for (const char* label : {"Label_PlayIDValue", "Label_Paging", "Panel_Value>Label_Value", "Label_Tiem"})
		_root->ui<TextBox>(label).set("");
	auto& search = _root->ui<Input>("TextField_SearchValue");
	search.placeholder = text(13029);
	search.onEvent([this](Input*, Input::Ev event) { filterSearch(event); });
	bindButtons();
	setCurrentActionPageView(Friends);
	initLayer();
}

void LayerFriends::onExit() {
	LayerBase::onExit();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->CallNewGuideStep();
}

void LayerFriends::onReturn() {
	const View page = _asked == Found ? _view : _asked;  // nobody may have been found
	if (page == Requests) return onRequestTmpFrinedInfo();
	if (page == Suggestions) return onRequestRecFriend();
	if (page != Found) initLayer();
}

void LayerFriends::bindButtons() {
	const auto bind = [this](const char* button, std::function<void()> does) {
		click(_root->ui<Button>(button), std::move(does));
	};
	bind("Button_FriendApply", [this] { onRequestTmpFrinedInfo(); });
	bind("Button_FriendRecommend", [this] { onRequestRecFriend(); });
	bind("Button_Renew", [this] {
		setCountTime(true);
		onRequestRecFriend();
	});
	bind("Button_Delect", [this] {
		_asked = Deleting;
		show(Deleting, g->_mgrFriends->getFriends());
	});
	bind("Button_Return", [this] { initLayer(); });
	bind("Button_Magnifier", [this] { onRequestSearchFriend(); });
	bind("Button_Left", [this] { turn(-1); });
	bind("Button_Right", [this] { turn(1); });
	bind("Button_Question", [this] { _root->ui<Layout>("Panel_Help").visible = true; });
	bind("Panel_Help>Button_Close", [this] { _root->ui<Layout>("Panel_Help").visible = false; });
	bind("Panel_BottomFrame>Button_Close", [this] { closeScreen(id()); });
}

// ---- requests

void LayerFriends::initLayer() {
	_asked = Friends;
	g->_mgrFriends->cleanFriendList();
	askFor(10350);
}

void LayerFriends::onRequestTmpFrinedInfo() {
	_asked = Requests;
	g->_mgrFriends->cleanTempFrieldList();
	askFor(10356);
}

void LayerFriends::onRequestRecFriend() {
	_asked = Suggestions;
	g->_mgrFriends->cleanFriendRecList();
	askFor(10358);
}

// A new search begins empty, and takes only digits.
void LayerFriends::filterSearch(Input::Ev event) {
	auto& search = _root->ui<Input>("TextField_SearchValue");
	if (event == Input::attached) search.set("");
	if (event != Input::inserted) return;
	std::string digits = search.text();
	std::erase_if(digits, [](char c) { return c < '0' || c > '9'; });
	search.set(digits);
}

void LayerFriends::onRequestSearchFriend() {
	constexpr int noNumber = 13010, oneself = 1078, friendsAlready = 13013, hasAsked = 13015;
	auto& search = _root->ui<Input>("TextField_SearchValue");
	const long long account = std::atoll(search.text().c_str());
	if (account < 1) return LayerTip::OpenDialog(noNumber);
	if (std::to_string(account) == g->_mgrLogin->account.getQorID()) return LayerTip::OpenDialog(oneself);
	if (g->_mgrFriends->isContain(account, false)) return LayerTip::OpenDialog(friendsAlready);
	if (g->_mgrFriends->isContain(account, true)) return LayerTip::OpenDialog(hasAsked);
	search.set("");
	_asked = Found;
	g->_mgrNetMsg->sendAlways(MSG_REQ_FINDFRIEND(account));
}

// ---- other suggestions, every six seconds at most

void LayerFriends::setCountTime(bool on) {
	auto& renew = _root->ui<Button>("Button_Renew");
	renew.enabled = !on;
	renew.look(on ? Button::dimmed : Button::normal);
	stopTimer("renew");
	_untilRenew = 5;
	if (on) every("renew", 1, [this](float) { countDown(); });
}

void LayerFriends::countDown() {
	_root->ui<TextBox>("Label_Tiem").set(format("00:00:0%d", {_untilRenew}));
	if (_untilRenew-- == 0) setCountTime(false);
}

// ---- what is shown

void LayerFriends::onRespFriendListInfo() {
	show(_asked == Deleting ? Deleting : Friends, g->_mgrFriends->getFriends());
	initElement();
}

void LayerFriends::onRespFriendSearch(const DataFriendItem& found) { show(Found, {found}); }
void LayerFriends::onRespTmpFrinedInfo() { show(Requests, g->_mgrFriends->getTempFriends()); }
void LayerFriends::onRespResFriend() { show(Suggestions, g->_mgrFriends->getRecFriends()); }

void LayerFriends::initElement() {
	_root->ui<TextBox>("Label_PlayIDValue").set(g->_mgrLogin->account.getQorID());
	setFriendValue(0);
}

void LayerFriends::setFriendValue(int count) {
	const int shown = count < 1 ? static_cast<int>(g->_mgrFriends->getFriends().size()) : count;
	_root->ui<TextBox>("Panel_Value>Label_Value").set(format("%d / %d", {shown, g->_mgrFriends->friendPlaces}));
}

void LayerFriends::setCurrentActionPageView(View view) {
	_view = view;
	const auto showOnly = [this](const char* name, bool on) { _root->ui<Widget>(name).visible = on; };
	for (const char* ofFriends : {"Button_Delect", "Button_FriendRecommend", "Button_FriendApply"})
		showOnly(ofFriends, view == Friends);
	showOnly("Button_Return", view != Friends);
	for (const char* ofSuggestions : {"Label_Tiem", "Button_Renew"}) showOnly(ofSuggestions, view == Suggestions);
	showBadge(_root->ui<Image>("Image_Hint1"), view == Friends ? g->_mgrFriends->requestCount : 0);
}

// Who sees the same list again stays on its page.
void LayerFriends::show(View view, const MgrFriends::List& players) {
	if (view != _view && view != _asked) return;
	if (view != _view) _pages->jumpTo(0);
	setCurrentActionPageView(view);
	onUpdatePageView(players);
}

void LayerFriends::onUpdatePageView(const MgrFriends::List& players) {
	const int current = _pages->current();
	_pages->clear();
	const char* like =
	    _view == Requests ? "PageView_Backpack_1>ListView_Friend" : "PageView_Backpack_2>ListView_Friend";
	const auto& rows = _root->ui<List>(like);
	const Widget* row = rows.item(0);
	if (!row) return;
	List* page = nullptr;
	for (std::size_t i = 0; i < players.size(); ++i) {
		if (i % perPage == 0) {
			page = rows.clone<List>();
			page->clear();
			_pages->insert(page);
		}
		auto* copy = row->clone<Layout>();
		copy->userData = players[i].id;
		_view == Requests ? fillRequest(*copy, players[i]) : fillFriend(*copy, players[i]);
		page->insert(copy);
	}
	_root->ui<TextBox>("Label_None").visible = players.empty();
	_pages->jumpTo(std::min(current, _pages->count() - 1));
	setPageValue();
}

void LayerFriends::setPageValue() {
	const int count = _pages->count();
	_root->ui<TextBox>("Label_Paging").set(format("%d / %d", {_pages->current() + 1, std::max(1, count)}));
	for (const char* arrow : {"Button_Left", "Button_Right"}) _root->ui<Button>(arrow).visible = count > 1;
}

// From the last page on to the first, and back.
void LayerFriends::turn(int step) {
	const int count = _pages->count();
	if (count < 2) return;
	_pages->scrollTo((_pages->current() + step + count) % count);
	setPageValue();
}

void LayerFriends::fillFriend(Layout& row, const DataFriendItem& player) const {
	constexpr int lastLogin = 13003, daysAgo = 13001, today = 13002, deletes = 11039, adds = 11043, sure = 13025;
	showFace(row.ui<Image>("Image_Icon"), player);
	row.ui<TextBox>("Label_FriendName").set(player.name);
	row.ui<TextBox>("Label_FightingValue").set(std::to_string(player.force));
	row.ui<TextBox>("Label_LastLand").set(text(lastLogin));
	row.ui<TextBox>("Label_LastTime").set(player.lastLogin ? format(text(daysAgo), {player.lastLogin}) : text(today));
	const bool isFriend = _view == Friends;
	for (const char* ofFriends : {"Label_LastLand", "Label_LastTime", "Button_Friends", "Button_Voice"})
		row.ui<Widget>(ofFriends).visible = isFriend;

	auto& gift = row.ui<Button>("Button_Friends");
	showGiven(gift, player.given);
	click(gift, [id = player.id] { operate(GiveFriendAction, id); });
	click(row.ui<Button>("Button_Voice"), [id = player.id] {
		if (auto* voice = openScreen<LayerVoice>()) voice->showInfo(id);
	});

	auto& change = row.ui<Button>("Button_Delect");
	change.visible = !isFriend;
	change.title(text(_view == Deleting ? deletes : adds));
	click(change, [id = player.id, goes = _view == Deleting] {
		if (!goes) return operate(AskFriend, id);
		LayerTip::OpenConfirmDialog(text(sure), [id] { operate(DeleteFriend, id); }, {});
	});
}

void LayerFriends::fillRequest(Layout& row, const DataFriendItem& player) const {
	constexpr int unionCaption = 11014, force = 13023, sure = 13020;
	const InfoLook* look = g->_mgrLook->findById(player.look, LookPlane);
	const std::string& plane = g->_mgrAnimation->findById(look ? look->id_animation : 0);
	if (Skeleton* figure = plane.empty() ? nullptr : Skeleton::create(plane)) {
		figure->pos = {330, 75};
		figure->setScale(0.6f);
		row.add(figure);
	}
	showFace(row.ui<Image>("Image_Icon"), player);
	row.ui<TextBox>("Label_FriendName").set(player.name);
	row.ui<TextBox>("Label_Fighting").set(text(force));
	row.ui<TextBox>("Label_FightingValue").set(std::to_string(player.force));
	row.ui<TextBox>("Label_Fleet").set(text(unionCaption));
	row.ui<TextBox>("Label_FleetName").set(player.unionName.empty() ? "-" : player.unionName);

	auto &agree = row.ui<Button>("Button_Agree"), &refuse = row.ui<Button>("Button_Refuse");
	if (player.state == StrangerRow::refused || player.state == StrangerRow::done) agree.visible = false;
	if (player.state == StrangerRow::accepted || player.state == StrangerRow::done) refuse.visible = false;
	agree.enabled = player.state != StrangerRow::accepted;
	refuse.enabled = player.state != StrangerRow::refused;
	click(agree, [id = player.id] { operate(AcceptFriend, id); });
	click(refuse,
	      [id = player.id] { LayerTip::OpenConfirmDialog(text(sure), [id] { operate(RefuseFriend, id); }, {}); });
}

// ---- what was done

void LayerFriends::onRespFreindOperate(int operation, int playerId) {
	constexpr int friendsNow = 13019, actionGiven = 13006, deleted = 13027;
	MgrFriends& friends = *g->_mgrFriends;
	switch (operation) {
		case AskFriend:
			friends.removeRecFriendByFriendID(playerId);
			if (_view == Suggestions || _view == Found) takeOut(playerId);
			return;
		case AcceptFriend: {
			const std::string name = friends.getTempFriendByFriendId(playerId).name;
			const bool asked = friends.removeTempFriendByFriedID(playerId);
			if (_view == Requests && !asked) return;
			setFriendValue(++friends.friendCount);
			if (_view != Requests) return;
			LayerTip::OpenDialog(format(text(friendsNow), {name}));
			return onRespTmpFrinedInfo();
		}
		case RefuseFriend:
			if (friends.removeTempFriendByFriedID(playerId) && _view == Requests) onRespTmpFrinedInfo();
			return;
		case GiveFriendAction: {
			if (!friends.setFriendActionById(playerId)) return;
			LayerTip::OpenDialog(actionGiven);
			Widget* row = _view == Friends ? rowOf(playerId) : nullptr;
			if (row) showGiven(row->ui<Button>("Button_Friends"), true);
			return;
		}
		case DeleteFriend:
			if (!friends.removeFriendByFriendID(playerId)) return;
			LayerTip::OpenDialog(deleted);
			if (_view == Deleting || _view == Friends) show(_view, friends.getFriends());
			return;
		default: return;
	}
}

Widget* LayerFriends::rowOf(int playerId) const {
	for (int i = 0; i < _pages->count(); ++i) {
		const auto* page = dynamic_cast<List*>(_pages->page(i));
		for (int row = 0; page && row < page->count(); ++row)
			if (page->item(row)->userData == playerId) return page->item(row);
	}
	return nullptr;
}

void LayerFriends::takeOut(int playerId) {
	const Widget* row = rowOf(playerId);
	for (int i = 0; row && i < _pages->count(); ++i) {
		auto* page = dynamic_cast<List*>(_pages->page(i));
		const int at = page ? page->indexOf(row) : -1;
		if (at >= 0) return page->erase(at);
	}
}
