/*
 * Offers draws in a list of rows and shows what a draw has won: a chest the player taps, out of
 * which the prizes come. `press()` asks the server, and `onRespLottoBy()` turns its answer into
 * hidden icons and a chest; the chest's animation then drives `letOut()` and `chestGone()`, and
 * `collect()` clears the stage. While `_chest` stands, further answers and taps on prizes are
 * ignored. Beside this, a timer calls `tick()` once a second to refresh the countdowns and the
 * buttons of the timed draws.
 */
#include "events/lottery/LayerLotto.h"

#include <algorithm>

#include "app/Global.h"
#include "app/overlays/LayerBusy.h"
#include "app/utils/DLStringHelper.h"
#include "app/utils/getRand.h"
#include "content/MgrConst.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/lottery/MgrLotto.h"
#include "events/shop/offerShop.h"
#include "hangar/LayerAssemblyMessage.h"
#include "hangar/LayerMaterialInfo.h"
#include "hangar/itemIcon.h"
#include "hub/LayerGuiMain.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

// Row 1 asks for kind 10, row 2 for kind 2; rows beyond the table lead to the shop.
constexpr int kinds[] = {1, 10, 2, 3, 4};        // of draw, by row
constexpr int honourFor[] = {1333, 1334, 1335};  // constants, by countdown
// Row 2 has countdown 0, row 3 countdown 1: the first three countdowns belong to timed draws,
// those after them to cards, beginning with `firstCard`.
constexpr int firstTimed = 2, freeDraws = 3;     // of the rows, of the countdowns
constexpr std::uint32_t firstCard = 10766;
constexpr int many = 10;  // prizes fill a big chest
constexpr int pressed = 3001, smallOpens = 3003, bigOpens = 3004;

void playSound(int id) { g->_mgrSound->playEffect(id); }

}  // namespace

void LayerLotto::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Lotto.json");
	_root->pos = {0, -93};  // below the hub's banner
	_chestPanel = &_root->ui<Layout>("Panel_RewardChestS");
	_chestPanel->visible = _root->ui<Layout>("Panel_Information_0").visible = false;
	const auto onPress = [](Button& button, std::function<void()> act) {
		button.onClick([act = std::move(act)] {
			playSound(pressed);
			act();
		});
	};
	onPress(_root->ui<Button>("Button_Return"), [] { closeScreen(ID); });
	onPress(_chestPanel->ui<Button>("Button_Draw"), [this] { collect(); });
	onPress(_root->ui<Button>("Button_backpack"), [] {
		openScreen(TypeLayerAtlas);
		closeScreen(ID);
	});
	fillList();
}

void LayerLotto::onExit() {
	LayerBase::onExit();
	stopTimer("second");
	if (auto* hub = findScreen<LayerGuiMain>()) hub->CallNewGuideStep();
}

// ---- the list

void LayerLotto::fillList() {
	constexpr std::uint16_t playerValues = 10020;
	visible = false;  // until its times are known
	g->_mgrNetMsg->ask(playerValues);
	auto& pages = _root->ui<Pages>("PageView_Backpack");
	pages.clear();
	List* list = _root->ui<List>("PageView_Backpack_1>Panel_Backpack>ListView_Backpack").clone<List>();
	list->pos = {};
	pages.insert(list);
	for (int i = 0; i < list->count(); ++i) {
		Widget& row = *list->item(i);
		auto& button = row.ui<Button>("Button_Buy");
		// `showButton()` finds the button by this name, so the two formats must agree.
		button.name = format("Btn_buy%d", {i});
		button.onClick([this, i] { press(i); });
		const bool isTimed = i >= firstTimed;
		if (!isTimed) row.ui<TextBox>("Label_BuyValue").set(g->_mgrLotto->getLottoTypeByType(kinds[i]).price());
		if (isTimed && i - firstTimed < static_cast<int>(_countdowns.size())) _countdowns[i - firstTimed].row = &row;
	}
	resetTime();
}

void LayerLotto::press(int row) {
	playSound(pressed);
	if (row >= static_cast<int>(std::size(kinds))) return openShop(ShopDiamonds);
	// The row is noted only if `ask()` reports success, as `chestGone()` later picks the caption
	// by it.
	if (LayerBusy::ask(MSG_REQ_LOTTO(static_cast<std::uint32_t>(kinds[row])), MSG_RESP_OPENBOX::ID)) _drawn = row;
}

void LayerLotto::resetTime() {
	constexpr long long day = 86400;
	const DataPlayer& player = *g->_dataPlayer;
	// The times are seconds left as of `toldAt`; the sum is a fixed moment, which `tick()` can
	// count down to without asking again.
	for (int i = 0; i < freeDraws; ++i) _countdowns[i].until = player.toldAt + player.lotteryTimes[i];
	for (const CardEffect& card : player.cardEffects) {
		const std::size_t at = freeDraws + card.cardId - firstCard;
		// Card 10767 gets 3 + 1 = 4. For a lower id the unsigned sum is meaningless, and the first
		// test stops it before it is used as an index; cards without a row are passed over.
		if (card.cardId < firstCard || at >= _countdowns.size() || !_countdowns[at].row) continue;
		_countdowns[at].until = player.toldAt + card.secondsLeft;
		auto& days = _countdowns[at].row->ui<TextBox>("Label_Info");
		days.set(format(text(days.tag), {static_cast<long long>(card.secondsLeft / day)}));
		days.visible = card.secondsLeft > 0;
	}
	tick();
	every("second", 1, [this](float) { tick(); });
	visible = true;
}

void LayerLotto::tick() {
	constexpr float aboveTime = 18;  // without a time the title stands in the middle
	for (int i = 0; i < static_cast<int>(_countdowns.size()); ++i) {
		Countdown& countdown = _countdowns[i];
		if (!countdown.row) continue;
		auto& time = countdown.row->ui<TextBox>("Label_Time");
		time.set(DLStringHelper::getTimeHMSBySeconds(countdown.seconds()));
		time.visible = countdown.seconds() > 0;
		auto& title = countdown.row->ui<TextBox>("Label_Title");
		// In a row 100 high the title stands at 68 above a running time, at 50 without one.
		title.pos.y = countdown.row->size().height / 2 + (time.visible ? aboveTime : 0);
		if (i < freeDraws) showButton(i);
	}
}

// A draw is free, costs honour while its time runs, or has to wait.
void LayerLotto::showButton(int row) {
	// `row` counts the timed draws, not the list: 0 is the button named `Btn_buy2`. Less than a
	// second left means free; otherwise the player needs enough honour, and if no price is found
	// he can only wait. The free label is also shown while he waits, on a dimmed button that takes
	// no touch.
	const InfoConst* price = g->_mgrConst->findById(honourFor[row]);
	const bool isFree = _countdowns[row].seconds() < 1;
	const bool canPay = !isFree && price && g->_dataPlayer->getDataResource().honor >= price->v_integer;
	auto& button = _countdowns[row].row->ui<Button>(format("Btn_buy%d", {row + firstTimed}));
	button.ui<TextBox>("Label_FreeDraw").visible = !canPay;
	for (const char* part : {"Image_Honor", "Label_Honor", "Image_Shedow"}) button.ui<Widget>(part).visible = canPay;
	if (canPay) button.ui<TextBox>("Label_Honor").set(std::to_string(price->v_integer));
	button.touchEnabled = isFree || canPay;
	button.look(button.touchEnabled ? Button::normal : Button::dimmed);
}

// ---- the chest

void LayerLotto::onRespLottoBy(const MSG_RESP_OPENBOX& answer) {
	// An answer that comes while a chest stands is dropped; otherwise prizes not yet collected
	// make room for the new ones.
	if (_chest) return;
	collect();
	for (const BaseProps& prize : arrived(answer, answer.rewards, answer.count)) {
		Layout* icon = prizeIcon(static_cast<int>(prize.typeId));
		if (!icon) continue;
		// They wait unseen just below the chest until `letOut()` fades them in.
		icon->opacity = 0;
		icon->pos = {320, 200};
		_chestPanel->add(icon);
		_prizes.push_back(icon);
	}
	if (!_prizes.empty()) showChest(answer.count);
}

Layout* LayerLotto::prizeIcon(int itemType) {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(itemType);
	Layout* icon = type ? itemIcon(_root->ui<Layout>("Panel_Templates"), *type) : nullptr;
	if (!icon) return nullptr;
	icon->anchor = {0.5f, 0.5f};
	icon->touchEnabled = true;
	icon->onClick([this, itemType] { tellAbout(itemType); });
	return icon;
}

void LayerLotto::tellAbout(int itemType) const {
	const InfoItem* type = _chest ? nullptr : g->_mgrItem->queryItemTypeById(itemType);
	if (!type) return;
	switch (type->id_item_type_type) {
		case ResEquip: {
			const Item* item = g->_mgrItem->queryItemByPropId(itemType);
			if (auto* details = item ? openScreen<LayerAssemblyMessage>() : nullptr) details->show(*item, true, true);
			return;
		}
		case ResMaterial:
		case ResExp:
		case ResGodChip:
		case ResOtherMaterial:
		case ResBossChip: return LayerMaterialInfo::Show(*type, true);
	}
}

void LayerLotto::showParts(bool collect, bool manyWon, bool fewWon) {
	for (const char* part : {"Button_Draw", "Label_Draw"}) _chestPanel->ui<Widget>(part).visible = collect;
	for (const char* part : {"Image_SupperBox", "Label_Present"}) _chestPanel->ui<Widget>(part).visible = manyWon;
	for (const char* part : {"Image_SuperBox", "Label_Present_0"}) _chestPanel->ui<Widget>(part).visible = fewWon;
}

void LayerLotto::showChest(int prizes) {
	constexpr Vec2 place{320, 300};
	_chestPanel->visible = true;
	showParts(false, false, false);
	_chest = Skeleton::create(prizes < many ? "Icon_RewardChestS" : "Icon_RewardChestSS");
	// Without a chest there is no animation to release the prizes or bring the button, so both
	// happen at once.
	if (!_chest) return letOut(), showParts(true, false, false);
	_chest->pos = place;
	_chest->onFrame([this](const auto&...) { letOut(); });
	_chest->onMovement([this](Skeleton*, int kind, const std::string&) {
		if (kind == Skeleton::complete) chestGone();
	});
	_chestPanel->add(_chest);
	_chest->play("Stand");

	_chestButton = Button::create("UI/UI_GeneralInfo_Bar115.png");
	_chestButton->name = "Btn_openBox";
	// Almost transparent, it lies over the chest and takes the tap for it.
	_chestButton->opacity = 2;
	_chestButton->pos = place;
	_chestButton->onClick([this] { openChest(); });
	_chestPanel->add(_chestButton, 100);
}

void LayerLotto::openChest() {
	playSound(pressed);
	playSound(_prizes.size() < many ? smallOpens : bigOpens);
	// Gone before the animation starts, so the chest can't be opened twice.
	_chestButton->removeFromParent();
	_chestButton = nullptr;
	_chest->play("Click");
}

// The prizes fly to their places: the last one of a full chest, and the second of a small one, is a present.
void LayerLotto::letOut() {
	constexpr float grown = 1.2f, appear = 0.2f, rise = 0.3f;
	const int won = static_cast<int>(_prizes.size());
	if (won == 0) return;
	const auto fly = [](Layout& prize, Vec2 to, float seconds) {
		prize.setScale(grown);
		prize.run(act::all({act::fadeTo(appear, 255), act::moveTo(seconds, to)}));
	};
	const auto present = [this](Vec2 at) {
		_prizes.back()->pos = at;
		_prizes.back()->run(act::fadeTo(rise, 255));
	};
	if (won < many) {
		fly(*_prizes.front(), {320, 450}, rise);
		if (won >= 2) present({280, 500});
		return;
	}
	// Two rows of five: i = 7 goes to x = 2 * 110 + 100 = 320 and y = 750. The random time, from
	// 0.1 seconds up, keeps them from arriving together.
	for (int i = 0; i < many; ++i)
		fly(*_prizes[i], {static_cast<float>(i % 5 * 110 + 100), i < 5 ? 600.f : 750.f},
		    static_cast<float>(getRand(100)) / 100 + 0.1f);
	if (won > many) present({280, 440});
}

void LayerLotto::chestGone() {
	// The end of "Stand" may be reported too, and mustn't take the chest away before it was
	// opened.
	if (!_chest || _chest->movement() != "Click") return;
	_chest->onFrame({});
	_chest->onMovement({});
	_chest->removeFromParent();
	_chest = nullptr;
	// Draws from the first two rows get a caption for the present, one for a full chest and one
	// for a small one; a timed draw shows just the prizes and the button.
	const bool forDiamonds = _drawn < firstTimed, full = _prizes.size() >= many;
	showParts(true, forDiamonds && full, forDiamonds && !full);
}

void LayerLotto::collect() {
	for (Layout* prize : _prizes) prize->removeFromParent();
	_prizes.clear();
	_chestPanel->visible = false;
	showParts(false, false, false);
}
