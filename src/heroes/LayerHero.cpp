#include "heroes/LayerHero.h"

#include <algorithm>
#include <cstdlib>
#include <set>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerGesture.h"
#include "content/DB_TableList.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "events/activity/LayerActivity.h"
#include "hangar/LayerAssemblyAdvanced.h"
#include "hangar/LayerCabin.h"
#include "heroes/LayerCardShow.h"
#include "heroes/MgrGod.h"
#include "hub/guide/NewGuideManager.h"
#include "net/MessageNotice.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"

namespace {

constexpr int noHonour = 29053, needsGrade = 29052, complete = 29051, lastGrade = 29056, noChips = 29057,
              lowLevel = 29062, someChips = 29499, allStars = 29068, noItems = 29069, nothingToReturn = 29089;
constexpr int honourKind = 4;                        // among the resources
constexpr int returnPrice = 1407, chipPrice = 1504;  // constants, in diamonds

FighterPlaneForceManager& groups() { return g->_dataPlayer->getFighterPlaneForceManager(); }

int groupsGod() {
	const FighterPlaneObject* plane = groups().getCurPlane();
	return plane ? plane->god().id : 0;
}

// It costs nothing, but its answer must not be taken for one that does.
void sendGarrison(int god) {
	const MSG_REQ_GOD request(MSG_REQ_GOD::garrison, god, groups().GetCurrentGroup());
	if (g->_mgrNetMsg->sendMsg(request)) g->_mgrMsgProcess->await(MSG_RESP_GOD::ID);
}

// The best free piece of the family that a god's suite names with the least tier, such as 301002; 0 when none is needed.
int pieceFor(int suiteType) {
	constexpr int bestTier = 9;
	const int family = suiteType / 1000, least = suiteType % 10;
	const FighterPlaneObject* plane = groups().getCurPlane();
	const int worn = plane ? plane->getComponentId(static_cast<EquipType>(suiteType / 100000)) : 0;
	if (worn / 1000 == family && worn % 10 >= least) return 0;
	for (int tier = bestTier; tier >= least; --tier) {
		auto owned = g->_mgrItem->queryItemByidType(family * 1000 + tier);
		std::erase_if(owned, [](const Item* item) { return item->getAttr(AttrUsed) > 0; });
		if (!owned.empty()) return (*std::ranges::min_element(owned, FunOrderByAutoSelectItem))->id();
	}
	return 0;
}

void equipSuite(const Item_Hero& god, bool clearGroup) {
	std::vector<int> pieces;
	for (const std::string& type : god.GetSuiteInfo())
		if (const int piece = pieceFor(std::atoi(type.c_str()))) pieces.push_back(piece);
	groups().ReqClear(clearGroup);
	for (const int piece : pieces) groups().ReqUseEquip(piece);
}

void tellRefusal(std::uint32_t result) {
	constexpr std::uint32_t tooFewDiamonds = 3015;
	result == tooFewDiamonds ? LayerTip::OpenConfirmBuyDialog() : LayerTip::OpenDialog(static_cast<int>(result));
}

void honourIsMissing() { LayerTip::OpenConfirmDialog(text(noHonour), LayerActivity::openCurrent, {}); }

// "kind,id,count" joined by "|"
void addRefund(std::vector<rewardObj>& rewards, const std::string& refund) {
	for (const std::string& entry : DB_BaseItem::split(refund, "|")) {
		const auto fields = DB_BaseItem::split(entry, ",");
		if (fields.size() < 3) continue;
		const int kind = std::atoi(fields[0].c_str()), id = std::atoi(fields[1].c_str());
		const int count = std::atoi(fields[2].c_str());
		const rewardObj reward = rewardObj::of(kind, id, count);
		if (count > 0 && (reward.id == kind || id > 0)) rewards.push_back(reward);
	}
}

}  // namespace

// ---- coming and going

void LayerHero::onEnter() {
	LayerBase::onEnter();
	visible = false;  // until initEnter()
	_root = addLayout("UI-god.json");
	_root->pos = {0, -93};  // below the hub's banner
	_painter.take(*_root);
	bindList();
	bindButtons();
	_gesture = LayerGesture::create(
	    _root,
	    [this](GestureDirection way) {
		    if (way == GestureLeft) switchHero(PageViewer::nextPage);
		    if (way == GestureRight) switchHero(PageViewer::previousPage);
		    if (way != GestureTap) return;
		    if (auto* cards = openScreen<LayerCardShow>()) cards->showGod(_god.id);
	    },
	    {350, 400}, 20, 400, false);
	_gesture->setTransTouchEnabled(false);

	for (const char* news : {"Hero_Mgr_Msg", "N_PlayerDataRefresh"})
		notice::observe(this, news, [this](Object* payload) {
			if (const MsgHead* message = messageOf(payload)) NotifyRespMsg(*message);
		});
	notice::observe(this, "Hero_Garrison", [](Object* payload) {
		constexpr int joined = 29035;
		const auto* news = static_cast<NOTIFICATION_HERO_GARRISON_STRUCT*>(payload);
		LayerTip::OpenDialog(format(text(joined), {news->hero.name()}));
	});
	notice::observe(this, "PV_FILLDATA",
	                [this](Object* payload) { fillTab(static_cast<FillDataRequest*>(payload)->tab); });
	notice::observe(this, "PV_SHOWITEM", [this](Object* payload) { showRow(*static_cast<ShowItemRequest*>(payload)); });
}

void LayerHero::onExit() {
	notice::forget(this);
	LayerBase::onExit();
	if (auto* hangar = findScreen<LayerCabin>()) hangar->initEnter(LayerCabin::FromSame);
}

void LayerHero::initEnter(bool list, bool garrison, int god) {
	_forGroup = garrison;
	closeScreen(TypeLayerCabinPVPRemind);
	show(god < 1 ? groupsGod() : god, list);
	visible = true;
}

void LayerHero::bindList() {
	auto& box = _root->ui<Layout>("god_list_container");
	_list.Init({&box, &box.ui<Pages>("PageView_Backpack"), &box.ui<Button>("button_close"),
	            &box.ui<Button>("Button_Left"), &box.ui<Button>("Button_Right"), &box.ui<TextBox>("god_number_value")},
	           [this] {
		           if (_god.id < 1 || _forGroup) return closeNextTime();
		           jumpToHero(_god.id);  // he may have changed meanwhile
	           });
	const auto addTab = [&](Tab tab, const char* button, const char* name, const char* rows) {
		auto& templates = box.ui<Layout>(name);
		_list.InsertLabel(tab, box.ui<Button>(button), templates.ui<List>(rows),
		                  templates.ui<Widget>("Panel_Information"));
		templates.visible = false;
	};
	addTab(gods, "god_buttom", "list_content _1", "list_content_3");
	addTab(chips, "chip_bttom", "chip_container_1_1", "chip_container_1_3");
}

void LayerHero::bindButtons() {
	const auto on = [this](const char* name, auto action) { _root->ui<Widget>(name).onClick(action); };
	const auto unlessRising = [this](void (LayerHero::*raise)()) {
		return [this, raise] {
			if (!_rising && !g->_mgrGod->awaitsAnswer() && _god.id > 0) (this->*raise)();
		};
	};
	for (const char* flip :
	     {"cost_container>Button_Right", "cost_container>Panel_Button_right", "cost_container2>Panel_Button_Left",
	      "cost_container2>Button_Left", "god_list_buttom>buttom_colour"})
		on(flip, [this] { flipPanel(); });
	on("lv_buttom_colour", unlessRising(&LayerHero::raiseLevel));
	on("order_buttom_colour", unlessRising(&LayerHero::raiseGrade));
	on("star_buttom_colour", unlessRising(&LayerHero::REQUEST_UPGODSTAR));
	on("returm_buttom_colour", [this] { askForReturn(); });
	on("garrison_buttom", [this] { garrison(); });
	on("back_buttom>buttom_colour", [this] { closeNextTime(); });
	on("gurad_fighter>Button_help", [this] { ReEnterHeroShow(true); });
	on("god_lifo_container>lifo_background", [this] { turnCard(); });
	on("cost_container3>Button_289", [this] {
		if (const DB_God_Item* row = _god.dbInfo()) LayerTip::OpenDialog(row->hint);
	});
	for (const char* chip : {"order_cost_img", "order_cost_value"}) {
		_root->ui<Widget>(chip).touchEnabled = true;
		on(chip, [this] { showChipSource(_god.ChapForUpGrade().first); });
	}
}

// ---- what is shown

void LayerHero::ReEnterHeroShow(bool list) {
	const bool one = !list && _god.id > 0;
	_root->ui<Widget>("god_main_ui").visible = one;
	_gesture->touchEnabled = one;
	if (!one) return _list.Show();
	_root->ui<Widget>("god_list_container").visible = false;
	repaint();
	_root->play("Animation0");
}

void LayerHero::repaint() {
	if (_god.id < 1) return;
	_painter.PaintHero(_god);
	_painter.SetFuncPanel(_god, _panel);
}

void LayerHero::flipPanel() {
	_panel = _panel == HeroPainter::levelAndGrade ? HeroPainter::starAndReturn : HeroPainter::levelAndGrade;
	_painter.SetFuncPanel(_god, _panel);
}

void LayerHero::jumpToHero(int id) { show(id, false); }

void LayerHero::take(int id) {
	const Item_Hero* own = g->_mgrGod->getHero(id);
	if (!own) own = g->_mgrGod->getHeroLike(id);
	const Item_Hero* god = own ? own : g->_mgrGod->getHeroStaticLike(id);
	_god = god ? *god : Item_Hero();
	_god.owned = own;
}

void LayerHero::show(int id, bool list) {
	take(id);
	ReEnterHeroShow(list);
}

void LayerHero::switchHero(int direction) {
	std::vector<PageEntry> all = godEntries();
	std::erase_if(all, [](const PageEntry& entry) { return entry.divider; });
	const auto shown = std::ranges::find(all, _god.id, &PageEntry::id);
	if (shown == all.end()) return ReEnterHeroShow(true);
	const std::size_t step = direction == PageViewer::nextPage ? 1 : all.size() - 1;
	const int next = all[(shown - all.begin() + step) % all.size()].id;
	if (next != _god.id) jumpToHero(next);
}

// The description is on the card's back. It rests flat: its letters would blur otherwise.
void LayerHero::turnCard() {
	if (std::exchange(_turning, true)) return;
	constexpr float edge = 90;
	auto& card = _root->ui<Layout>("god_lifo_container");
	const auto changeSides = [&card] {
		card.rotY = -edge;
		for (const char* side : {"power_text", "explain_text"}) {
			auto& face = card.ui<Widget>(side);
			face.visible = !face.visible;
		}
	};
	card.run(act::seq(
	    {act::turnBy(0.4f, 0, edge, 0), act::call(changeSides), act::turnBy(0.3f, 0, edge, 0), act::call([this, &card] {
		     card.rotY = 0;
		     _turning = false;
	     })}));
}

// ---- the list

// The player's gods come first, then those whom he hasn't got yet.
std::vector<PageEntry> LayerHero::godEntries() const {
	std::vector<PageEntry> own, others;
	for (const auto& [id, god] : g->_mgrGod->getStaticHeros()) {
		const Item_Hero* owned = g->_mgrGod->getHeroLike(id);
		(owned ? own : others).push_back({owned ? owned->id : id, false});
	}
	if (!others.empty()) own.push_back({0, true});
	own.insert(own.end(), others.begin(), others.end());
	return own;
}

std::vector<PageEntry> LayerHero::chipEntries() {
	std::vector<PageEntry> own, others;
	for (const auto& [id, chip] : g->_mgrGod->getChipTypes())
		(g->_mgrGod->getClip(id) ? own : others).push_back({id, false});
	own.insert(own.end(), others.begin(), others.end());
	return own;
}

void LayerHero::fillTab(int tab) { _list.refreshData(tab, tab == gods ? godEntries() : chipEntries()); }

void LayerHero::showRow(const ShowItemRequest& request) {
	if (request.tab == chips) {
		const auto& types = g->_mgrGod->getChipTypes();
		if (const auto type = types.find(request.id); type != types.end()) _painter.fillChip(request.row, type->second);
		return;
	}
	const Item_Hero* own = g->_mgrGod->getHero(request.id);
	const Item_Hero* known = own ? own : g->_mgrGod->getHeroStaticLike(request.id);
	if (!known) return;
	Item_Hero god = *known;
	god.owned = own;
	_painter.fillGod(request.row, god);
	request.row.touchEnabled = true;
	request.row.onClick([this, id = request.id] { jumpToHero(id); });
	auto& join = request.row.ui<Button>("Button_86");
	join.visible = _forGroup && god.id != groupsGod() && GarrisonHero(god.id, false, false);
	join.onClick([this, id = request.id] {
		GarrisonHero(id, true, true);
		closeNextTime();
	});
}

// ---- raising him

void LayerHero::ask(const MsgHead& request, std::uint16_t answer) {
	if (!g->_mgrGod->awaitsAnswer() && g->_mgrMsgProcess->askOnce(request, answer)) g->_mgrGod->asked = _god;
}

void LayerHero::raiseLevel() {
	if (_god.level >= _god.MaxLv()) return LayerTip::OpenDialog(_god.NextGradeHero() ? needsGrade : complete);
	const auto cost = _god.ResForUpdate();
	const auto honour = cost.find(honourKind);
	if (honour != cost.end() && honour->second > g->_dataPlayer->getDataResource().honor) return honourIsMissing();
	ask(MSG_REQ_GOD(MSG_REQ_GOD::raiseLevel, _god.id), MSG_RESP_GOD::ID);
}

void LayerHero::raiseGrade() {
	if (!_god.NextGradeHero()) return LayerTip::OpenDialog(lastGrade);
	if (_god.level < _god.MaxLv()) return LayerTip::OpenDialog(lowLevel);
	const auto [chip, needed] = _god.ChapForUpGrade();
	const Item_Clip* held = g->_mgrGod->getClip(chip);
	if (!held || held->count < 1)
		return LayerTip::OpenConfirmDialog(text(noChips), [chip] { showChipSource(chip); }, {});
	if (held->count >= needed) return ask(MSG_REQ_GOD(MSG_REQ_GOD::raiseGrade, _god.id), MSG_RESP_GOD::ID);
	LayerTip::OpenConfirmConsumeDialog(g->_mgrConst->integer(chipPrice, 0) * _god.GetGodRare() * held->count,
	                                   format(text(someChips), {held->count, held->name()}), [id = _god.id] {
		                                   if (auto* gods = findScreen<LayerHero>())
			                                   gods->ask(MSG_REQ_GOD(MSG_REQ_GOD::raiseGrade, id), MSG_RESP_GOD::ID);
	                                   });
}

void LayerHero::REQUEST_UPGODSTAR() {
	if (!_god.NextStarHero()) return LayerTip::OpenDialog(allStars);
	const auto cost = _god.GetStarCost();
	const bool all = std::ranges::all_of(cost, [](const auto& piece) { return piece.second; });
	if (!all) return LayerTip::OpenDialog(noItems);
	ask(MSG_REQ_GOD_STAR(_god.id), MSG_RESP_GOD_STAR::ID);
}

void LayerHero::askForReturn() {
	_painter.fillReturn(_god);
	_gesture->touchEnabled = false;
	auto& box = _root->ui<Layout>("return_content_1");
	_dialog.Open(box, box.ui<Button>("Button_Close"), &box.ui<Button>("return_buttom"), [this](bool confirmed) {
		_gesture->touchEnabled = true;
		if (confirmed) REQUEST_GODRETURN();
	});
}

void LayerHero::REQUEST_GODRETURN() {
	const int price = static_cast<int>(g->_mgrConst->real(returnPrice, 0));
	if (g->_dataPlayer->getDiamondData() < price) return LayerTip::OpenConfirmBuyDialog();
	if (_god.GetGodStar() == 1 && _god.GetGodGarde() == 1 && _god.level == 1)
		return LayerTip::OpenDialog(nothingToReturn);
	ask(MSG_REQ_GOD_RETURN(_god.id), MSG_RESP_GOD_RETURN::ID);
}

// ---- stationing him

void LayerHero::garrison() {
	constexpr int ask = 29038, replace = 29037, already = 29036, notFree = 29039;
	const FighterPlaneObject* plane = groups().getCurPlane();
	if (!plane) return;
	const int group = plane->getGroupId();
	const Item_Hero& there = plane->god();
	if (there.id > 0 && there.id == _god.id)
		return LayerTip::OpenDialog(format(text(already), {group, static_cast<int>(there.factor * 100 + 0.5f)}));
	if (!GarrisonHero(_god.id, false, false)) return LayerTip::OpenDialog(notFree);
	LayerTip::OpenConfirmDialog(
	    there.id > 0 ? format(text(replace), {group, there.name()}) : format(text(ask), {group, _god.name()}),
	    [id = _god.id] { GarrisonHero(id, true, false); }, {});
}

bool LayerHero::GarrisonHero(int id, bool doIt, bool clearGroup) {
	constexpr int withSuite = 28278;
	const Item_Hero* god = g->_mgrGod->getHero(id);
	if (!god || god->garrisonGroup != 0) return false;
	if (!doIt) return true;
	if (NewGuideManager::getNewGuideState() == GuideShowing) {
		sendGarrison(id);
		return true;
	}
	const auto withEquipment = [id, clearGroup] {
		if (const Item_Hero* god = g->_mgrGod->getHero(id)) equipSuite(*god, clearGroup);
		sendGarrison(id);
	};
	LayerTip::OpenConfirmDialog(text(withSuite), withEquipment, [id] { sendGarrison(id); });
	return true;
}

// ---- the server's answers

void LayerHero::NotifyRespMsg(const MsgHead& message) {
	switch (message.usMsgType) {
		case MSG_RESP_GOD::ID: {
			const auto& answer = static_cast<const MSG_RESP_GOD&>(message);
			if (answer.result != 0) return tellRefusal(answer.result);
			if (answer.operation == MSG_REQ_GOD::garrison) return;
			return playHeroUpAni(answer.operation == MSG_REQ_GOD::raiseLevel ? "Stand-Upgrade" : "Stand-Advance");
		}
		case MSG_RESP_GOD_STAR::ID: {
			const std::uint32_t result = static_cast<const MSG_RESP_GOD_STAR&>(message).result;
			return result == 0 ? playHeroUpAni("Stand-StarUp") : LayerTip::OpenDialog(format("Error: %d", {result}));
		}
		case MSG_RESP_GOD_RETURN::ID: return returned(static_cast<const MSG_RESP_GOD_RETURN&>(message));
		case MSG_RESP_REFRESHGOD::ID: return godsChanged();
		case MSG_RESP_REFRESHGODCHIP::ID: _list.makeStale(chips); return repaint();
		case MSG_RESP_REFRESHPLAYER::ID: return repaint();  // his honour pays for levels
		default: return;
	}
}

// His id changes with his grade and star. Whoever else has changed isn't on view.
void LayerHero::godsChanged() {
	_list.makeStale(gods);
	if (_list.isShown()) return;
	take(_god.id);
	_god.id > 0 ? repaint() : ReEnterHeroShow(true);
}

void LayerHero::returned(const MSG_RESP_GOD_RETURN& answer) {
	constexpr int title = 11070;
	if (answer.result != 0) return tellRefusal(answer.result);
	std::vector<rewardObj> rewards;
	for (const Props& item : arrived(answer, answer.items, answer.count))
		addRefund(rewards, format("%d,%d,%d", {item.resType, item.typeId, item.count}));
	const DB_TableList& tables = DB_TableList::getInstance();
	const Item_Hero& god = g->_mgrGod->asked;
	const int vip = g->_dataPlayer->vipLevel;
	if (vip >= 0 && vip < VIP_LEVELS) {
		if (const auto* level = tables.godLevels.FindItem(god.level)) addRefund(rewards, level->refund[vip]);
		if (const auto* form = tables.godReturns.FindItem(god.id)) {
			addRefund(rewards, form->grade_refund[vip]);
			addRefund(rewards, form->star_refund[vip]);
		}
	}
	LayerTip::OpenRewardConfirmBox(rewards, text(title), false);
}

void LayerHero::playHeroUpAni(const char* movement) {
	if (_list.isShown() || _god.GetGodType() != g->_mgrGod->asked.GetGodType()) return;  // the player looks elsewhere
	if (!_success) {
		_success = Skeleton::create("U01_Sfx_Success");
		if (!_success) return;
		_success->pos = _root->box().middle();
		_root->add(_success, 999);
		_success->onMovement([this](Skeleton* effect, int kind, const std::string&) {
			if (kind != Skeleton::complete) return;
			effect->visible = _rising = false;
		});
	}
	_success->visible = _rising = true;
	_success->play(movement, -1, 0);
}
