/*
 * Shows a board that scrolls and zooms, takes the player's presses on the dice, and passes on what
 * the server says. Entering and coming back both ask for the board; the answers arrive as notices,
 * of which rolls are shown here, pieces go to `_pieces` and events to `_playback`. What a chest or
 * bonus holds is told apart from its event, so it is kept until `takeFind()` collects it.
 * `_bought` decides whether the next release of the dice rolls or offers a purchase.
 */
#include "events/board/LayerFlyChess.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>
#include <utility>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "app/utils/DLArmatureHelper.h"
#include "app/utils/getRand.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/OpenBoxLayer.h"
#include "events/board/FlyChessPieces.h"
#include "events/board/FlyChessPlayback.h"
#include "events/board/MgrFlyChess.h"
#include "events/shop/MgrShop.h"
#include "events/shop/offerShop.h"
#include "hub/LayerGuiMain.h"
#include "hub/city/MgrBuilds.h"
#include "hub/guide/LayerHelpPlot.h"
#include "net/MessageNotice.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "net/messages/ActivityRecords.h"
#include "net/messages/PaidAction.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

constexpr const char* skeletonFiles[] = {"UI_Ludo_Fight_Red",      "UI_Ludo_Fight_Yellow",   "UI_Ludo_Fight_Blue",
                                         "UI_Ludo_Fight_Green",    "UI_Ludo_Fight_Dead",     "UI_Ludo_Fight_Beat",
                                         "UI_Ludo_Map_FightLight", "UI_Ludo_Map_Cannon_All", "UI_Ludo_Map_Hotel_All",
                                         "UI_Ludo_Dice",           "Icon_RewardChestS"};
constexpr int faces = 6;
constexpr int aboveButtons = 99999, aboveAll = 999999;
constexpr Vec2 boardPlace{20, 0};
constexpr float nearby = 0.97f, farAway = 0.4f;  // the board's scale

Vec2 middleOf(const Node& node) { return {node.size().width / 2, node.size().height / 2}; }

void buyRoll(int price) {
	constexpr int noDiamonds = 3015;
	if (g->_dataPlayer->getDiamondData() < price) return offerShop(text(noDiamonds), ShopDiamonds);
	g->_mgrShop->buy(PaidAction::diceRoll);
}

// Resources have fixed icons by kind, so kind 3 yields 107 without a look at `typeId`. For other
// kinds the item type gives the icon, and an unknown type yields 0.
int iconOf(const BaseProps& prize) {
	constexpr std::pair<int, int> resources[] = {{1, 902}, {2, 901},  {3, 107},   {4, 112},
	                                             {5, 901}, {30, 151}, {31, 9105}, {32, 2003}};
	const int kind = static_cast<std::uint8_t>(prize.resType);
	const auto* known = std::ranges::find(resources, kind, &std::pair<int, int>::first);
	if (known != std::end(resources)) return known->second;
	const InfoItem* type = g->_mgrItem->queryItemTypeById(static_cast<int>(prize.typeId));
	return type ? type->icon : 0;
}

}  // namespace

// Both are defined here, where `FlyChessPieces` and `FlyChessPlayback` are complete types: the
// header only declares them, and a `unique_ptr` can't delete an incomplete type.
LayerFlyChess::LayerFlyChess() = default;
LayerFlyChess::~LayerFlyChess() = default;

// `update()` needs `_playback` and the scroll view, so both are made before updates are switched
// on. The observers are in place before the board is asked for, so that its answer finds them.
void LayerFlyChess::onEnter() {
	LayerBase::onEnter();
	for (const char* file : skeletonFiles) DLArmatureHelper::registerArmature(file, 1);
	g->_mgrFlyChess->resetPlaneClientData();
	_pieces = std::make_unique<FlyChessPieces>(*this);
	_playback = std::make_unique<FlyChessPlayback>(*this, *_pieces);

	_root = addLayout("UI_Ludo.json");
	_root->ui<Widget>("Panel_Notice").visible = false;
	_rewards = addLayout("UI_Ludo_Reward.json");
	_rewards->pos = {9999, 9999};
	addBoard();
	addFace();
	bindButtons();
	if ((_damage = Picture::file(std::string(DIR_ANIMATION) + "canxuehuangjing.png"))) {
		_damage->anchor = {0, 0};
		_damage->visible = false;
		_root->add(_damage, aboveAll);
	}

	notice::observe(this, "notification_flychess_ludoenter", &LayerFlyChess::NotifyLudoEnter);
	notice::observe(this, "notification_flychess_ludoevent", &LayerFlyChess::NotifyLudoEvent);
	notice::observe(this, "notification_activity_ui", &LayerFlyChess::NotifyLudoEventReward);
	enter();
	updateOn(true);
}

// The answer brings all that stands on the board.
void LayerFlyChess::enter() {
	const int group = g->_dataPlayer->getFighterPlaneForceManager().GetCurrentGroup();
	g->_mgrNetMsg->sendAlways(BoardRequest(BoardRequest::enter, group));
}

// What happened meanwhile is known only by its outcome.
void LayerFlyChess::onReturn() {
	// The old plane goes with the board, so the camera lets go of it first; `follow()` does
	// nothing until a new plane is set.
	_myPlane = nullptr;
	g->_mgrFlyChess->clearBoard();
	enter();
}

void LayerFlyChess::onExit() {
	g->_mgrNetMsg->sendAlways(BoardRequest(BoardRequest::leave, 1));
	notice::forget(this);
	// The nodes go with this screen, while the piece data outlives it in the manager and must not
	// keep pointers to them.
	g->_mgrFlyChess->resetPlaneClientData();
	_myPlane = nullptr;
	for (const char* file : skeletonFiles) DLArmatureHelper::unregisterArmature(file);
	LayerBase::onExit();
	if (auto* hub = findScreen<LayerGuiMain>()) hub->CallNewGuideStep();
}

void LayerFlyChess::update(float dt) {
	_playback->update();
	follow(dt);
	LayerBase::update(dt);
}

void LayerFlyChess::addBoard() {
	auto& place = _root->ui<Layout>("Panel_Map");
	_board = &place.ui<Layout>("Panel_Map");
	// Holds the board while it has no parent; without this reference `removeFromParent()` could
	// free it before the scroll view takes it.
	const Ptr<Layout> held(_board);
	_board->removeFromParent();
	_board->pos = boardPlace;
	_board->setScale(nearby);

	_view = Scroll::create(SIZE_DESIGN_RESOURCE);
	_view->scrollsX = _view->scrollsY = true;
	_view->innerSize(_board->size());
	_view->inner()->add(_board);
	place.add(_view);

	// Columns count from the left and rows from the top, while y grows upwards: cell (0, 0) has
	// its middle at {50, 1450}, cell (14, 14) at {1450, 50}.
	for (int i = 0; i < DataFlyChessBoard::side; ++i)
		for (int j = 0; j < DataFlyChessBoard::side; ++j)
			g->_mgrFlyChess->getFlyChessCell(i, j)->setInfoFlyChessCell({{100.f * i + 50, 1450 - 100.f * j}});
}

void LayerFlyChess::bindButtons() {
	_root->ui<Button>("Panel_Button_Dice>Button_Dice").onTouch([this](Object*, TouchEventType type) {
		onTouchDice(type);
	});
	_root->ui<Button>("Panel_Button_Quit>Button_Quit").onClick([] { closeScreen(ID); });
	_root->ui<Button>("Panel_Button_Fight>Button_Fight").onClick([this] { onBtnScale(); });
	_root->ui<Button>("Panel_Button_Change>Button_Change").onClick([] {
		if (auto* talk = openScreen<LayerHelpPlot>()) talk->onShow(ID, 0);
	});
}

// ---- what the server says

void LayerFlyChess::NotifyLudoEnter(Object* payload) {
	const auto* answer = recordOf<MSG_RESP_LUDO_ENTER>(payload);
	if (!answer) return;
	switch (answer->operation) {
		case MSG_RESP_LUDO_ENTER::rolled: return showRoll(answer->rolledNumber);
		case MSG_RESP_LUDO_ENTER::piece:
			if (answer->count != 1) return;
			[[fallthrough]];
		case MSG_RESP_LUDO_ENTER::board:
			for (const LudoPlaneClient& piece : arrived(*answer, answer->pieces, answer->count))
				_pieces->setLudoEnter_Enter(piece);
	}
}

void LayerFlyChess::NotifyLudoEvent(Object* payload) {
	if (const auto* event = recordOf<MSG_RESP_LUDO_EVENT>(payload)) _playback->add(*event);
}

void LayerFlyChess::NotifyLudoEventReward(Object* payload) {
	const auto* answer = recordOf<MSG_RESP_ACTIVITYREWARD>(payload);
	if (!answer) return;
	const auto rewards = arrived(*answer, answer->rewards, answer->count);
	_toldChest = {answer->result, {rewards.begin(), rewards.end()}};
}

void LayerFlyChess::onRespOpenBox(const MSG_RESP_OPENBOX& answer) {
	const auto rewards = arrived(answer, answer.rewards, answer.count);
	_toldBonus = {0, {rewards.begin(), rewards.end()}};
}

// ---- the dice

void LayerFlyChess::addFace() {
	_face = Image::create("Animation/combo9.png");
	_face->pos = middleOf(*_root);
	_face->setScale(2.5f);
	_face->visible = false;
	_root->add(_face, aboveButtons);
}

// A release ends the run of faces and sends the number last shown, 1 to 6, unless `_bought` calls
// for an offer. The outcome comes later, through `showRoll()`.
void LayerFlyChess::onTouchDice(TouchEventType type) {
	if (type == TouchEventType::began) return startShowDiceSel();
	if (type == TouchEventType::moved) return;
	_face->stopActions();
	_face->visible = false;
	if (type == TouchEventType::cancelled) return;  // the finger has slid off
	if (_bought >= 0) return BuyDropNum(_bought);
	LayerBusy::ask(BoardRequest(BoardRequest::roll, _faceShown + 1), MSG_RESP_LUDO_ENTER::ID);
}

void LayerFlyChess::startShowDiceSel() {
	constexpr float pause = 0.1f;
	_faceShown = getRangRandom(0, faces - 1);
	_faceStep = 1;
	_face->load(format("Animation/combo%d.png", {_faceShown + 1}));
	_face->visible = true;
	_face->run(act::forever(act::seq({act::delay(pause), act::call([this] { nextFace(); })})));
}

// The faces run up and down: the direction turns at 0 and at 5 before the step is taken, so
// `_faceShown` stays within that range. From 5 it goes to 4, whose picture is `combo5.png`.
void LayerFlyChess::nextFace() {
	if (_faceShown == 0) _faceStep = 1;
	if (_faceShown == faces - 1) _faceStep = -1;
	_faceShown += _faceStep;
	_face->load(format("Animation/combo%d.png", {_faceShown + 1}));
}

void LayerFlyChess::showRoll(int number) {
	constexpr int refused = 28171, rolls = 3042;
	// The refusal is tested first, since -1 / -10 is 0 and would pass for an offer. Other numbers
	// up to 0 carry the rolls bought, times -10: -30 means 3.
	if (number == -1) return LayerTip::OpenDialog(refused);
	if (number <= 0) return BuyDropNum(number / -10);
	if (number > faces) return;
	if (!_die && (_die = Skeleton::create("UI_Ludo_Dice"))) {
		_die->pos = _root->ui<Widget>("Panel_Button_Dice").pos;
		_root->add(_die, aboveButtons);
	}
	g->_mgrSound->playEffect(rolls);
	if (_die) _die->playIndex(number - 1);
}

// The count is kept even if the player declines, so the next release repeats the offer without
// asking the server. With a limit of 5 and 2 bought, 3 are left.
void LayerFlyChess::BuyDropNum(int bought) {
	constexpr int most = 1377, prices = 1379, noneLeft = 1039, offer = 28282;
	_bought = bought;
	const int left = g->_mgrConst->integer(most, 0) - bought;
	if (left < 1) return LayerTip::OpenDialog(noneLeft);
	const int price = std::max(g->_mgrConst->priceOfNext(prices, bought), 0);
	LayerTip::OpenConfirmConsumeDialog(price, format(text(offer), {left}), [price] { buyRoll(price); });
}

void LayerFlyChess::setBought(int rolls) { _bought = rolls; }
void LayerFlyChess::doLimitTime() { _bought = -1; }

// ---- the player's values

void LayerFlyChess::setRollsLeft(int rolls) {
	_rollsLeft = rolls;
	if (rolls > 0) _bought = -1;
	setLudoTimeBonus();
}

void LayerFlyChess::setLudoTimeBonus() {
	_root->ui<TextBox>("Panel_Button_Change>Label_168").set(std::to_string(_rollsLeft));
}

void LayerFlyChess::showDefence(int left) {
	_root->ui<TextBox>("Panel_Button_Fight>Label_DefValue")
	    .set(format("%d/%d", {left, g->_mgrBuilds->getbuildMsgInfo().star}));
}

// ---- the camera

void LayerFlyChess::setMyPlane(Widget* plane) { _myPlane = plane; }

// It follows the player's plane, lets him look around, and comes back a while after his finger has gone.
void LayerFlyChess::follow(float dt) {
	if (!_myPlane) return;
	// The timer starts anew in each frame of the touch, so the wait of 3 seconds counts from the
	// release.
	if (_view->pressed()) {
		_follows = false;
		return _recentre.reset();
	}
	// Cleared again in each frame, so that the timer running out below can't start the camera
	// while the board is zoomed out.
	if (_zoomedOut) _follows = false;
	if (!_follows) {
		_follows = _recentre.isTime(dt);
		return;
	}
	constexpr float seconds = 0.0625f;
	if (!_followPause.isTime(dt) || _view->coasting()) return;
	const Vec2 at = _myPlane->pos;
	const Size size = _view->innerSize();
	// The scroll view takes percentages, counted from the top for y, so y is turned round. On an
	// area of 1500 by 1500 a plane at {450, 1050} gives 30 and 30.
	_view->scrollTo({100 * at.x / size.width, 100 - 100 * at.y / size.height}, seconds);
}

// Zooming in sets `_follows` at once, so the camera returns without the wait that follows a touch.
// The scroll area isn't resized with the board, hence the move to its lower left, near which
// `boardPlace` lies.
void LayerFlyChess::onBtnScale() {
	constexpr Vec2 high{0, 300}, lowerLeft{0, 100};
	_zoomedOut = !_zoomedOut;
	_follows = !_zoomedOut;
	_board->setScale(_zoomedOut ? farAway : nearby);
	if (_zoomedOut) _view->scrollTo(lowerLeft);
	_view->lock(_zoomedOut);
	_view->pos = _zoomedOut ? high : Vec2{};
}

// The moves go to places counted from `boardPlace`, not from where the board happens to be, so a
// shake cut short by the next one leaves no offset behind.
void LayerFlyChess::shake() {
	constexpr float seconds = 0.05f, far = 15;
	_board->stopActions();
	const auto to = [](float x, float y) { return act::moveTo(seconds, boardPlace + Vec2{x, y}); };
	_board->run(act::seq({to(0, far), to(0, -far), to(-far, 0), to(far, 0), to(0, 0)}));
}

void LayerFlyChess::showDamage(bool on) {
	if (_damage) _damage->visible = on;
}

// ---- what the player finds

LudoFind LayerFlyChess::takeFind(int kind) {
	// The find is taken out and an empty one left, so one answer can't serve two events. An empty
	// find has result 0 and no rewards, for which `OpenBox()` shows nothing.
	if (kind == LudoEvent::boxFound) return std::exchange(_toldChest, {});
	if (kind == LudoEvent::bonusFound) return std::exchange(_toldBonus, {});
	return {};
}

void LayerFlyChess::OpenBox(const LudoFind& find) {
	constexpr int backpackFull = 3007;
	if (find.result == backpackFull) return LayerTip::OpenConfirmExtendPack();
	if (find.result != 0) return LayerTip::OpenDialog(find.result);
	if (!find.rewards.empty()) OpenBoxLayer::show(*this, *_rewards, find.rewards);
}

void LayerFlyChess::OpenBonus(const LudoFind& find, int mark) {
	constexpr int floats = 3040;
	if (find.rewards.empty()) return;
	// Asked before the queue grows: if a bonus is on its way already, its end will lead to these,
	// and a second start would disturb the one shared picture.
	const bool isFirst = _bonuses.empty();
	for (const BaseProps& prize : find.rewards) _bonuses.push_back({prize, mark != 0});
	g->_mgrSound->playEffect(floats);
	if (isFirst) showNextBonus();
}

// A roll flies to the others, anything else up and away.
void LayerFlyChess::showNextBonus() {
	constexpr float seconds = 2, rise = 150, below = 35, points = 30;
	if (!_bonus) {
		_bonus = Layout::create({200, 100});
		_bonus->anchor = {0.5f, 0.5f};
		Image* icon = Image::create();
		icon->name = "icon_props";
		icon->pos = {0, 50};
		TextBox* number = TextBox::create("", points);
		number->name = "txtNum";
		number->pos = {50, 50};
		number->outline(colour::red, 2);
		_bonus->add(icon);
		_bonus->add(number);
		_root->add(_bonus, aboveAll);
	}
	// The bonus shown stays at the front until its flight is over, which is how `OpenBonus()` can
	// tell that one is running.
	const auto& [prize, isRoll] = _bonuses.front();
	const int count = static_cast<int>(prize.count);
	_bonus->ui<Image>("icon_props").load(g->_mgrIcon->findById(iconOf(prize)));
	_bonus->ui<TextBox>("txtNum").set(count < 0 ? std::to_string(count) : format("+%d", {count}));
	_bonus->visible = true;
	_bonus->opacity = 255;
	_bonus->pos = middleOf(*_root);

	const auto& rolls = _root->ui<TextBox>("Panel_Button_Change>Label_168");
	// The label's place counts from its own parent, so it is taken through window coordinates into
	// those of `_root`, where the bonus moves.
	const Vec2 counter = _root->toNode(rolls.parent()->toWindow(rolls.pos)) - Vec2{0, below};
	const Vec2 target = isRoll ? counter : _bonus->pos + Vec2{0, rise};
	_bonus->run(act::seq({act::all({act::moveTo(seconds, target), act::fadeTo(seconds, 0)}), act::call([this] {
		                      _bonuses.pop_front();
		                      _bonuses.empty() ? void(_bonus->visible = false) : showNextBonus();
	                      })}));
}
