#include "social/LayerChat.h"

#include <algorithm>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrString.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/LayerGuiMain.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "net/messages/FriendRecords.h"
#include "player/DataPlayer.h"
#include "social/ChatItems.h"
#include "social/MgrChat.h"

namespace {

constexpr int saySomething = 28142, toName = 28147, notInUnion = 27202;
constexpr int chooseReader = 207001, onlySystem = 207002;
constexpr int longestPrivate = 100;  // bytes
constexpr char everySecond[] = "second";

constexpr struct {
	const char* button;
	ChatType channel;
} channels[] = {{"Button_World", ChatWorld},
                {"Button_Guild", ChatUnion},
                {"Button_Personl", ChatPrivate},
                {"Button_System", ChatSystem}};

bool isPlayer(int id) { return id == static_cast<int>(g->_dataPlayer->playerId); }

}  // namespace

void LayerChat::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Chat.json", 100);
	_root->pos = {0, 20};
	_root->ui<Layout>("Panel_Chat_Notice").visible = false;
	_room = &_root->ui<Layout>("Panel_Chat_ChatRoom");
	_list = &_room->ui<List>("ListView_ChatRoom");
	_list->onEvent([this](List*, List::Ev) { hideMenu(); });
	_input = &_room->ui<Input>("TextField_Input");
	_input->placeholder = text(saySomething);
	_input->onEvent([this](Input*, Input::Ev event) { textInputEvent(event); });

	for (const auto& [name, channel] : channels) {
		auto& button = _room->ui<Button>(name);
		_channels.addToggleButton(&button);
		button.onClick([this, to = channel] { enterChannel(to); });
	}
	_room->ui<Button>("Button_Barrage").onClick([this] { ChatPrintStatue(!g->_mgrChat->getkeyOpenPrint(), false); });
	_room->ui<Button>("Chat_Send").onClick([this] { send(); });
	_room->ui<Image>("Image_Back").onClick([] { closeScreen(ID); });
	notice::observe(this, "chatNotificationClick", &LayerChat::onHeadTouchEvent);
	notice::observe(this, "NotificationHelpChat", [this](Object*) { onChatHelpEvent(); });

	enterChannel(ChatWorld);
	ChatPrintStatue(g->_mgrChat->getkeyOpenPrint(), true);
}

void LayerChat::onExit() {
	g->_mgrChat->tell(MSG_REQ_CHAT::leave);  // from now on the hub tells of private lines
	notice::forget(this);
	LayerBase::onExit();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->showChatNotices();
}

// ---- channels

void LayerChat::enterChannel(ChatType channel) {
	if (channel == ChatUnion && g->_dataPlayer->getunionId() < 1) return LayerTip::OpenDialog(notInUnion);
	_list->clear();
	g->_mgrChat->ReqChatChannel(channel);
	showChatChannel(channel);
}

void LayerChat::showChatChannel(ChatType channel) {
	if (channel == _channel) return;
	hideMenu();
	_channel = channel;
	const auto shown = std::ranges::find(channels, channel, [](auto& one) { return one.channel; });
	_channels.setSelect(&_room->ui<Button>(shown->button));
	if (channel != ChatPrivate)
		_input->set("");
	else if (_partnerId > 0)
		_input->set(prefix() + wholeCharacters(_input->text(), longestPrivate));
	_list->clear();
	for (const MSG_CHAT_MESSAGE& line : *g->_mgrChat->getChatMsgByType(channel)) insertLine(line);
}

void LayerChat::insertLine(const MSG_CHAT_MESSAGE& line) {
	const bool own = isPlayer(static_cast<int>(line.sender));
	_list->insert(ChatItems::CreateChatItem(_root->ui<Layout>(own ? "Panel_ChatRoom2" : "Panel_ChatRoom1"), line, own));
}

void LayerChat::addChat(int channel) {
	const MgrChat::Lines* lines = g->_mgrChat->getChatMsgByType(channel);
	if (channel != _channel || !lines || lines->empty()) return;
	insertLine(lines->back());
	while (_list->count() > static_cast<int>(MgrChat::mostLines)) _list->erase(0);
	_list->scrollTo({0, 100}, 0.1f);
}

// The server already knows what was on when the screen opened.
void LayerChat::ChatPrintStatue(bool on, bool quiet) {
	constexpr int isOn = 28158, isOff = 28159;
	auto& button = _room->ui<Button>("Button_Barrage");
	button.ui<Image>("Image_Unlock").visible = on;
	button.ui<Image>("Image_Lock").visible = !on;
	if (quiet) return;
	LayerTip::OpenDialog(on ? isOn : isOff);
	settings::setBool("ChatPrint", on);
	g->_mgrChat->setkeyOpenPrint(on);
	g->_mgrChat->tell(on ? MSG_REQ_CHAT::worldOverHub : MSG_REQ_CHAT::noWorldOverHub);
}

// ---- the player says something

std::string LayerChat::prefix() const { return format(text(toName), {_partnerName}); }

std::string LayerChat::words() const {
	const std::string whole = _input->text(), name = prefix();
	return _channel == ChatPrivate && whole.starts_with(name) ? whole.substr(name.size()) : whole;
}

void LayerChat::textInputEvent(Input::Ev event) {
	const bool toPartner = _channel == ChatPrivate && _partnerId > 0;
	if (event == Input::attached) {
		constexpr int longest = sizeof MSG_CHAT_MESSAGE::text - 1;
		_input->placeholder = "";
		_input->maxBytes = toPartner ? std::ssize(prefix()) + longestPrivate : longest;
	}
	if (event == Input::attached && toPartner && _input->text().empty()) _input->set(prefix());
	if (event == Input::detached) _input->placeholder = text(saySomething);
	if (event != Input::deleted || !toPartner || _restoresPrefix) return;
	if (_input->text().starts_with(prefix())) return;
	_restoresPrefix = true;
	after(0.1f, [this] {
		_restoresPrefix = false;
		if (_channel == ChatPrivate) _input->set(prefix());
	});
}

void LayerChat::send() {
	constexpr int pause = 6;
	const bool toPartner = _channel == ChatPrivate && _partnerId > 0;
	const std::string words = this->words();
	if (words.empty()) return LayerTip::OpenDialog(saySomething);
	if (_channel == ChatPrivate && !toPartner) return LayerTip::OpenDialog(chooseReader);
	if (_channel == ChatSystem) return LayerTip::OpenDialog(onlySystem);

	_secondsLeft = pause;
	every(everySecond, 1, [this](float) { countTime(); });
	if (toPartner && isPlayer(_partnerId)) return;
	const bool sent = toPartner ? g->_mgrChat->sendChatMessage(_channel, _partnerId, _partnerName,
	                                                           wholeCharacters(words, longestPrivate))
	                            : g->_mgrChat->sendChatMessage(_channel, 0, "", words);
	if (!sent) return;
	_input->set("");
	_input->focus(false);
}

void LayerChat::countTime() {
	--_secondsLeft;
	const bool waits = _secondsLeft > 0;
	if (!waits) stopTimer(everySecond);
	_room->ui<Button>("Chat_Send").visible = !waits;
	auto& left = _room->ui<TextBox>("Label_39");
	left.visible = waits;
	left.set(std::to_string(_secondsLeft));
}

// ---- the menu beside a line

void LayerChat::onHeadTouchEvent(Object* touched) {
	const auto* item = dynamic_cast<ChatItems*>(touched);
	if (!item || _channel == ChatSystem || item->getisMySelf()) return;
	const std::string words = this->words();
	_partnerId = item->getsrcUid();
	_partnerName = item->getsrcName();
	// What is being written to somebody now goes to this one, and says so.
	if (_channel == ChatPrivate && !_input->text().empty())
		_input->set(prefix() + wholeCharacters(words, longestPrivate));

	if (!_menu) add(_menu = createMenu(), 1000);
	constexpr Vec2 besideHead{180, 0};
	constexpr float lowest = -420, highest = 380;  // with all its buttons on the screen
	_menu->pos = toNode(item->toWindow(besideHead));
	_menu->pos.y = std::clamp(_menu->pos.y, lowest, highest);
	_menu->visible = true;
}

Node* LayerChat::createMenu() {
	Node* menu = make<Node>();
	const std::tuple<const char*, int, void (LayerChat::*)()> buttons[] = {
	    {"Privates", 28149, &LayerChat::talkInPrivate},
	    {"Friends", 28150, &LayerChat::askForFriendship},
	    {"Infomations", 28148, &LayerChat::showProfile},
	};
	constexpr float step = 35;
	float y = 0;
	for (const auto& [name, title, act] : buttons) {
		Button* button = addMenuButton(*menu, name, title, act);
		button->pos = {0, y};
		y += step;
	}
	return menu;
}

Button* LayerChat::addMenuButton(Node& menu, const char* name, int title, void (LayerChat::*act)()) {
	constexpr char picture[] = "UI/UI_Train_Pannel_01.png";
	Button* button = Button::create(picture, picture);
	button->name = name;
	button->title(text(title));
	button->titlePoints = 18;
	button->onClick([this, act] {
		hideMenu();
		(this->*act)();
	});
	menu.add(button);
	return button;
}

void LayerChat::hideMenu() {
	if (_menu) _menu->visible = false;
}

void LayerChat::talkInPrivate() {
	enterChannel(ChatPrivate);
	_input->set(prefix());
}

void LayerChat::askForFriendship() { g->_mgrNetMsg->sendAlways(MSG_REQ_FRIEND_OP(AskFriend, _partnerId)); }
void LayerChat::showProfile() { g->_mgrPlayerInfo->postFindPlayerInfo(_partnerId); }

// A call for help was answered, and goes.
void LayerChat::onChatHelpEvent() {
	after(0.5f, [this, answered = Ptr<Widget>(_list->selectedItem())] {
		const int row = _list->indexOf(answered.get());
		if (row >= 0) _list->erase(row);
	});
}
