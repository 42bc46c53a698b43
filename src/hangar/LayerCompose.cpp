#include "hangar/LayerCompose.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/utils/uiText.h"
#include "app/widgets/rewards.h"
#include "content/DB_TableList.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "events/shop/offerShop.h"
#include "heroes/MgrGod.h"
#include "net/MgrMsgProcess.h"
#include "player/MgrItem.h"

namespace {

constexpr int slots = 4;
constexpr int chipOfGod = 5000000, firstFormOfGod = 101;
constexpr int priceOfPart = 1252, priceOfChip = 1254, growthOfTier = 1351, priceFactor = 1385, removalPrices = 1386;

const InfoItem* typeOf(int id) { return g->_mgrItem->queryItemTypeById(id); }

// "item type id,count"
std::pair<int, int> materialOf(const std::string& entry) {
	const std::vector<std::string> parts = DB_BaseItem::split(entry, ",");
	if (parts.size() < 2) return {};
	return {std::atoi(parts[0].c_str()), std::atoi(parts[1].c_str())};
}

void showEmpty(Widget& place) {
	place.removeAll();
	place.touchEnabled = false;
	Image* frame = Image::create("UI/UI_Cabin_IconBox22.png");
	frame->anchor = {};
	place.add(frame);
}

}  // namespace

void LayerCompose::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Showcase2.json", 100);
	_panel = &_root->ui<Widget>("Panel_BottomFrame_0");
	_panel->ui<Button>("Button_Close_0").onClick([] { closeScreen(ID); });
	_panel->ui<Button>("Button_Function").onClick([this] {
		MSG_REQ_CONVERSATION request;
		request.kind = static_cast<MSG_REQ_CONVERSATION::Kind>(_kind);
		request.god = static_cast<std::uint32_t>(_god);
		request.struck = static_cast<std::uint32_t>(_struck);
		g->_mgrMsgProcess->askOnce(request, MSG_RESP_CONVERSATION::ID);
	});
}

// ---- what is offered

void LayerCompose::showFormula(int kind, int god) {
	_kind = kind;
	_god = god;
	_formula.clear();
	_struck = _removals = _removalPrice = _missingPrice = _candidates = 0;
	emptySlots();

	std::vector<int> candidates;
	if (kind == MSG_REQ_CONVERSATION::chips) {
		const InfoItem* chip = typeOf(chipOfGod + god);
		if (!chip || chip->formulation.empty()) return;
		_formula = chip->formulation;
		for (const int other : g->_mgrGod->GetGroupChipList(god)) candidates.push_back(chipOfGod + other);
	} else if (kind == MSG_REQ_CONVERSATION::parts) {
		const DB_God_Item* row = DB_TableList::getInstance().gods.FindItem(10000 * god + firstFormOfGod);
		if (!row || row->formulation.empty()) return;
		_formula = row->formulation;
		for (const std::string& part : DB_BaseItem::split(row->suite, "|"))  // they come in their second tier
			candidates.push_back(std::atoi((part.substr(0, part.size() - 1) + "2").c_str()));
	}
	showCandidates(candidates);
	refreshFormula();
}

void LayerCompose::emptySlots() {
	for (int i = 0; i < slots; ++i) {
		auto& material = _panel->ui<Widget>(format("Panel_Box1>Panel_Icon%d", {i + 1}));
		showEmpty(material.ui<Widget>("Panel_Icon"));
		material.ui<Widget>("Label_Txt").visible = false;
		auto& candidate = _panel->ui<Widget>(format("Panel_Box2>Panel_Icon%d", {i + 1}));
		showEmpty(candidate.ui<Widget>("Panel_Icon"));
		candidate.ui<Widget>("Panel_Quit").visible = false;
		candidate.ui<Button>("Button_Quit").onClick([this, i] { strikeOut(i); });
	}
}

void LayerCompose::showCandidates(const std::vector<int>& types) {
	_candidates = std::min<int>(slots, static_cast<int>(types.size()));
	for (int i = 0; i < _candidates; ++i) {
		auto& slot = _panel->ui<Widget>(format("Panel_Box2>Panel_Icon%d", {i + 1}));
		if (const InfoItem* type = typeOf(types[i])) ::showReward(slot.ui<Widget>("Panel_Icon"), type);
		slot.ui<Widget>("Panel_Quit").visible = _candidates > 1;
	}
}

void LayerCompose::refreshFormula() {
	_missingPrice = 0;
	const std::vector<std::string> entries = DB_BaseItem::split(_formula, "|");
	for (int i = 0; i < std::min<int>(slots, static_cast<int>(entries.size())); ++i) {
		const auto [id, needed] = materialOf(entries[i]);
		const int there = owned(id);
		if (const InfoItem* type = typeOf(id)) {
			auto& slot = _panel->ui<Widget>(format("Panel_Box1>Panel_Icon%d", {i + 1}));
			::showReward(slot.ui<Widget>("Panel_Icon"), type);
			auto& count = slot.ui<TextBox>("Label_Txt");
			count.visible = true;
			count.set(format("%d/%d", {there, needed}));
			showMet(count, there >= needed);
		}
		if (there < needed) _missingPrice += priceOf(id, needed - there);
	}
	showPrice();
}

// Parts that are locked aren't given away.
int LayerCompose::owned(int type) const {
	if (_kind == MSG_REQ_CONVERSATION::parts)
		return static_cast<int>(std::ranges::count_if(g->_mgrItem->queryItemByidType(type), &Item::isFree));
	const Item_Clip* chips = g->_mgrGod->getClip(type);
	return chips ? chips->count : 0;
}

int LayerCompose::priceOf(int type, int missing) const {
	const int factor = g->_mgrConst->integer(priceFactor, 1);
	if (_kind == MSG_REQ_CONVERSATION::parts) {
		const double growth = std::pow(g->_mgrConst->real(growthOfTier, 1), type % 10000 / 1000 - 1);
		return static_cast<int>(g->_mgrConst->integer(priceOfPart, 0) * growth * missing * factor);
	}
	const InfoItem* chip = typeOf(type);
	return chip ? missing * factor * g->_mgrConst->integer(priceOfChip, 0) * chip->star : factor;
}

void LayerCompose::showPrice() {
	const int price = _removalPrice + _missingPrice;
	_panel->ui<Widget>("Panel_Draw1").visible = price < 1;
	_panel->ui<Widget>("Panel_Draw2").visible = price >= 1;
	_panel->ui<TextBox>("Panel_Draw2>Label_Number").set(std::to_string(price));
}

// Each removal has a price of its own. The last candidate stays.
void LayerCompose::strikeOut(int candidate) {
	const std::vector<std::string> prices = DB_BaseItem::split(g->_mgrConst->text(removalPrices), "|");
	if (_removals < static_cast<int>(prices.size())) _removalPrice += materialOf(prices[_removals]).second;
	++_removals;
	_struck |= 1 << candidate;
	auto& slot = _panel->ui<Widget>(format("Panel_Box2>Panel_Icon%d", {candidate + 1}));
	showEmpty(slot.ui<Widget>("Panel_Icon"));
	slot.ui<Widget>("Panel_Quit").visible = false;
	showPrice();
	if (_removals < _candidates - 1) return;
	log("%d ========== %d", _struck, _struck);
	for (int i = 1; i <= slots; ++i)
		_panel->ui<Widget>(format("Panel_Box2>Panel_Icon%d>Panel_Quit", {i})).visible = false;
}

// ---- what it brings

void LayerCompose::onRespConverSation(const MSG_RESP_CONVERSATION& answer) {
	constexpr std::uint32_t tooFewDiamonds = 3015, known = 1011;
	constexpr int unknown = 1001;
	if (answer.result == 0) return showReward(static_cast<int>(answer.reward));
	if (answer.result != tooFewDiamonds) return LayerTip::OpenDialog(answer.result == known ? known : unknown);
	offerShop(text(tooFewDiamonds), ShopDiamonds);
}

// A chest opens, and the reward comes out of it. Meanwhile nothing else can be touched.
void LayerCompose::showReward(int id) {
	constexpr Vec2 place{0, -300};
	if (_reward) _reward->removeFromParent();
	if (_backdrop) _backdrop->removeFromParent();
	Image* backdrop = Image::create("UI/box_clarity_a.png");
	backdrop->touchEnabled = true;
	add(_backdrop = backdrop, 9000);
	add(_reward = make<Node>(), 9001);
	_reward->pos = place;
	_reward->visible = false;
	if (const InfoItem* type = typeOf(id)) {
		_reward->add(Picture::file(g->_mgrIcon->findById(type->icon)));
		TextBox* name = TextBox::create(text(type->name), 16);
		name->pos.y = -60;
		_reward->add(name);
	}
	if (!_chest) {
		_chest = Skeleton::create("Icon_RewardChestS");
		if (!_chest) return letOut();
		_chest->pos = place;
		_chest->onFrame([this](const auto&...) { letOut(); });
		add(_chest, 10000);
	}
	_chest->play("Click");
}

void LayerCompose::letOut() {
	_reward->visible = true;
	_reward->run(act::seq({act::moveTo(1, {}), act::delay(2), act::call([this] {
		                       _reward->removeFromParent();
		                       _backdrop->removeFromParent();
		                       refreshFormula();
	                       })}));
}
