#include "pvp/LayerPVPBossInfo.h"

#include <algorithm>
#include <iterator>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "app/overlays/LayerBusy.h"
#include "app/utils/DLStringHelper.h"
#include "app/utils/uiText.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "events/shop/MgrShop.h"
#include "events/shop/MgrVip.h"
#include "events/shop/offerShop.h"
#include "hangar/LayerMaterialInfo.h"
#include "hangar/itemIcon.h"
#include "hub/city/MgrBuilds.h"
#include "net/messages/PaidAction.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/LayerPVPBossList.h"
#include "pvp/LayerPVPBossSkillDetail.h"
#include "pvp/MgrBossBuild.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/MgrPVPBossView.h"
#include "pvp/fleetNews.h"
#include "pvp/skillSlot.h"

namespace {

constexpr int skillSlots = 4, stars = 5, engineers = 5;
constexpr int highestLevel = 27020, highestGrade = 27015, emptySlot = 27059;

int availableEngineers() { return g->_mgrVip->getVipPower(EffectEngineers) + g->_dataPlayer->getpvpBossQueue(); }

// The one who is free first, for diamonds.
void hurryEngineer(const DataBossQueue& queue) {
	constexpr int price = 1213, part = 300, ask = 27075;  // diamonds for each full part of his time, in seconds
	const InfoConst* diamonds = g->_mgrConst->findById(price);
	if (!diamonds || queue.id < 0) return;
	const int cost = static_cast<int>(static_cast<float>(queue.seconds / part) * diamonds->v_real);
	LayerTip::OpenConfirmConsumeDialog(
	    cost, text(ask), [id = static_cast<std::uint32_t>(queue.id)] { g->_mgrShop->buy(PaidAction::engineer, id); });
}

}  // namespace

void LayerPVPBossInfo::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_PlanetBossDetail.json");
	_root->ui<Layout>("Panel_Intro").opacity = 0;
	_carousel.standIn(_root->ui<Layout>("Panel_PageView_Bosses"), [this](int step) { turned(step); });
	bindButtons();
	notice::observe(this, fleetSecond, [this](Object*) { renderEngineerQueue(true); });
	notice::observe(this, "N_PlayerDataRefresh", [this](Object*) { refreshEnergy(); });
	doRefresh();
}

void LayerPVPBossInfo::onExit() {
	notice::forget(this);
	LayerBase::onExit();
}

void LayerPVPBossInfo::bindButtons() {
	const auto click = [this](const std::string& widget, std::function<void()> does) {
		_root->ui<Widget>(widget).onClick(std::move(does));
	};
	for (const char* next : {"Button_Left", "Panel_Button_Left"}) click(next, [this] { turn(1); });
	for (const char* before : {"Button_Right", "Panel_Button_Right"}) click(before, [this] { turn(-1); });
	click("Panel_3DPanel>Image_PanelBg", [this] {
		if (_turning || _rising) return;
		_face = _face == values ? production : values;
		doPanel3DRotation();
	});
	click("Button_Bottom_Left", [] {
		MgrPVPBossView::getInstance()->pushView(LayerPVPBossList::ID);
		if (auto* list = findScreen<LayerPVPBossList>()) list->renderBossList();
	});
	click("Button_Bottom_Right", [] { MgrPVPBossView::getInstance()->popView(ID); });
	click("Button_Bottom1_Center", [this] { raiseLevel(); });
	click("Button_Bottom2_Center", [this] { raiseGrade(); });
	click("Panel_Click", [this] { ShowAdvItem(); });
	for (int slot = 0; slot < skillSlots; ++slot)
		click(format("Image_IconSkillBg_%d>Panel_Image", {slot}), [this, slot] { tellAboutSkill(slot); });
	for (int number = 1; number <= engineers; ++number)
		click(format("Panel_worker>Image_worker%d", {number}), [this, number] { touchEngineer(number); });
}

// ---- whose turn it is

const DataPVPBoss* LayerPVPBossInfo::boss() const {
	const DataPVPBoss* own = g->_mgrPVPBoss->getPVPBossData(_current, true);
	return own ? own : g->_mgrPVPBoss->getPVPBossData(_current, false);
}

void LayerPVPBossInfo::renderCurrentBossById(int id) {
	if (std::ranges::find(_ids, id) == _ids.end()) return;
	_current = id;
	doRefresh();
}

// A boss keeps its place in the view when its grade, or what others there are, has changed.
void LayerPVPBossInfo::doRefresh() {
	_ids.clear();
	for (const DataPVPBoss& own : g->_mgrPVPBoss->bosses()) _ids.push_back(own.boss.id);
	for (const int type : g->_mgrPVPBoss->getUnAvailableBossTypeList())
		if (const int id = type * 1000 + 1; g->_mgrPVPBoss->getPVPBossInfoById(id)) _ids.push_back(id);
	if (_ids.empty()) return;
	const auto found = std::ranges::find(_ids, _current / 1000, [](int id) { return id / 1000; });
	const auto place = found == _ids.end() ? _ids.begin() : found;
	_current = *place;
	renderBoss();
	_carousel.show(_ids, place - _ids.begin());
	_turning = false;  // a turn under way ends there
}

void LayerPVPBossInfo::turn(int step) {
	if (!_turning && !_rising) _turning = _carousel.turn(step);
}

void LayerPVPBossInfo::turned(int step) {
	_turning = false;
	const auto place = std::ranges::find(_ids, _current);
	if (step == 0 || place == _ids.end()) return;
	const std::size_t next = (place - _ids.begin() + _ids.size() + step) % _ids.size();
	_current = _ids[next];
	renderBoss();
	_carousel.show(_ids, next);
	doPanel3DRotation();
}

// ---- who he is

void LayerPVPBossInfo::renderBoss() {
	constexpr int raise = 11027, notOwned = 27041;
	const DataPVPBoss* shown = boss();
	if (!shown) return;
	const int grade = shown->info->id % 10;
	auto& name = _root->ui<TextBox>("Panel_BossTag>Label_Name");
	setInLine(name, text(shown->info->name));
	colourName(name, grade - 1);
	_root->ui<TextBox>("Panel_BossTag>Label_Level")
	    .set(format("Lv. %2d/%2d", {int(shown->boss.level), shown->info->levelCap()}));
	for (int i = 1; i <= stars; ++i) _root->ui<Image>(format("Panel_AdvStar>Image_Star_%d", {i})).visible = i <= grade;
	for (int slot = 0; slot < skillSlots; ++slot) renderSkill(*shown, slot);
	renderValues(*shown);
	renderProduction(*shown);
	renderBossGradeInfo(*shown);

	const bool owned = !shown->isType();
	_face = owned ? values : production;
	showFace(_face);
	_root->ui<TextBox>("Label_Button1").set(text(owned ? raise : notOwned));
	_root->ui<Button>("Button_Bottom1_Center").look(owned ? Button::normal : Button::dimmed);
	auto& advance = _root->ui<Button>("Button_Bottom2_Center");
	advance.enabled = owned;
	advance.look(owned ? Button::normal : Button::dimmed);
	renderEngineerQueue(false);
}

// An empty place shows, darkly, what it waits for.
void LayerPVPBossInfo::renderSkill(const DataPVPBoss& shown, int slot) {
	constexpr RGBA dark{100, 100, 100};
	auto& place = _root->ui<Image>(format("Image_IconSkillBg_%d", {slot}));
	const InfoPVPBossSkill* skill = g->_mgrPVPBoss->getPVPBossSkillInf(shown.boss.skills[slot]);
	place.ui<TextBox>("Label_Unlock").visible = !skill;
	if (skill) {
		showSkill(place, _root->ui<Widget>("Panel_Templates"), skill->quality, skill->icon);
		return;
	}
	const InfoPVPBossSkill* later = g->_mgrPVPBoss->getPVPBossSkillInf(shown.info->skills[slot]);
	showSkillPicture(place, later ? later->icon : 0, dark);
}

void LayerPVPBossInfo::renderValues(const DataPVPBoss& shown) {
	const InfoPVPBoss& row = *shown.info;
	const int level = shown.isType() ? 0 : shown.boss.level;
	const auto set = [this](const char* label, auto value) {
		_root->ui<Widget>("Panel_Values0").ui<TextBox>(label).set(format("%.0f", {double(value)}));
	};
	set("Label_Might", g->_mgrPVPBoss->getMightFullByDataPVPBoss(&shown));
	set("Label_Life", row.life + level * row.lifeGrowth);
	set("Label_Attack", row.attack + level * row.attackGrowth);
	set("Label_Armor", row.armor + level * row.armorGrowth);
	set("Label_Critical", row.crit + level * row.critGrowth);
	set("Label_Tough", row.toughness + level * row.toughnessGrowth);
}

void LayerPVPBossInfo::renderProduction(const DataPVPBoss& shown) {
	constexpr int anHour = 28021;
	constexpr float hour = 3600;
	const InfoPVPBossUpgrade* level = shown.isType() ? nullptr : g->_mgrPVPBoss->getBossUpgrade(shown.boss.level);
	auto& face = _root->ui<Layout>("Panel_Values1");
	face.ui<TextBox>("Label_Product")
	    .set(format(text(anHour), {static_cast<int>(level ? level->production * hour : 0)}));
	face.ui<TextBox>("Label_TechName").set(shown.tech ? text(shown.tech->name) : "-");
	face.ui<TextBox>("Label_TechDesc").set(shown.tech ? text(shown.tech->describe) : "-");
}

void LayerPVPBossInfo::renderBossGradeInfo(const DataPVPBoss& shown) {
	auto& place = _root->ui<Image>("Image_IconAdvItemBg");
	auto& number = _root->ui<TextBox>("Panel_HUD_Bottom_Center>Label_Num");
	const InfoPVPBossAdvance* advance = g->_mgrPVPBoss->getBossAdvance(shown.info->id);
	place.removeAll();
	number.set("");
	if (!advance || advance->chip < 0) return;
	const InfoItem* chip = g->_mgrItem->queryItemTypeById(advance->chip);
	if (!chip) return log("ERROR! No such item id:%d", advance->chip);
	if (Layout* icon = itemIcon(_root->ui<Widget>("Panel_Templates"), *chip)) {
		icon->pos = {13, 13};
		place.add(icon);
	}
	const ChipInfo* held = g->_mgrPVPBoss->getChipById(advance->chip);
	number.set(advance->chips < 1 ? "MAX/MAX" : format("%d/%d", {held ? int(held->count) : 0, advance->chips}));
}

void LayerPVPBossInfo::showFace(Face face) {
	_root->ui<Layout>("Panel_Values0").visible = face == values;
	_root->ui<Layout>("Panel_Values1").visible = face == production;
}

// The other face comes while the card is seen from its edge. It rests flat: its letters would blur otherwise.
void LayerPVPBossInfo::doPanel3DRotation() {
	constexpr int turning = 1;
	constexpr float edge = 90;
	auto& card = _root->ui<Layout>("Panel_3DPanel");
	card.stopTag(turning);
	_turning = true;
	card.rotY = 0;
	card.run(act::seq({act::turnBy(0.4f, 0, edge, 0), act::call([this, &card] {
		                   card.rotY = -edge;
		                   showFace(_face);
	                   }),
	                   act::turnBy(0.3f, 0, edge, 0), act::call([this, &card] {
		                   card.rotY = 0;
		                   _turning = false;
	                   })}),
	         turning);
}

void LayerPVPBossInfo::tellAboutSkill(int slot) {
	const DataPVPBoss* shown = boss();
	const InfoPVPBossSkill* skill = shown ? g->_mgrPVPBoss->getPVPBossSkillInf(shown->boss.skills[slot]) : nullptr;
	if (!skill) return LayerTip::OpenDialog(emptySlot);
	if (auto* detail = openScreen<LayerPVPBossSkillDetail>()) detail->renderBossSkill(shown->boss.id, *skill, true);
}

void LayerPVPBossInfo::ShowAdvItem() {
	const DataPVPBoss* shown = boss();
	const InfoPVPBossAdvance* advance =
	    shown && !shown->isType() ? g->_mgrPVPBoss->getBossAdvance(shown->info->id) : nullptr;
	const InfoItem* chip = advance ? g->_mgrItem->queryItemTypeById(advance->chip) : nullptr;
	if (chip) LayerMaterialInfo::Show(*chip, true);
}

// ---- how he is raised

int LayerPVPBossInfo::levelCost() const {
	const DataPVPBoss* shown = boss();
	const InfoPVPBossUpgrade* level = shown ? g->_mgrPVPBoss->getBossUpgrade(shown->boss.level) : nullptr;
	return level ? g->_mgrPVPBoss->getCostEnergy(level->energy) : 0;
}

void LayerPVPBossInfo::refreshEnergy() {
	const DataResources& owned = g->_dataPlayer->getDataResource();
	const auto show = [this](const char* label, int price, int held) {
		auto& text = _root->ui<TextBox>(label);
		text.set(std::to_string(price));
		showMet(text, held >= price);
	};
	const InfoPVPBossAdvance* advance = g->_mgrPVPBoss->getBossAdvance(_current);
	show("Label_49_0_1", levelCost(), owned.energy);
	show("Label_Gold", advance ? advance->gold : 0, owned.gold);
}

void LayerPVPBossInfo::raiseLevel() {
	const DataPVPBoss* shown = boss();
	if (_turning || _rising || !shown) return;
	if (shown->isType()) return LayerTip::OpenDialog(shown->info->hint);
	const int level = shown->boss.level;
	if (level >= shown->info->levelCap() || !g->_mgrPVPBoss->getBossUpgrade(level))
		return LayerTip::OpenDialog(highestLevel);
	const std::vector<DataBossQueue>& atWork = g->_mgrBossBuild->queues();
	if (!atWork.empty() && std::ssize(atWork) >= availableEngineers())
		return hurryEngineer(*std::ranges::min_element(atWork, {}, &DataBossQueue::seconds));
	if (const int cost = levelCost(); g->_dataPlayer->getDataResource().energy < cost)
		return offerEnergy(cost, HintBossSkills);
	g->_mgrBuilds->ReqBaseBossUpLevel(shown->boss.id);
}

void LayerPVPBossInfo::raiseGrade() {
	constexpr int chipsNeeded = 27017, noGold = 8009;
	const DataPVPBoss* shown = boss();
	if (_turning || _rising || !shown || shown->isType()) return;
	const InfoPVPBossAdvance* advance = g->_mgrPVPBoss->getBossAdvance(shown->boss.id);
	if (!advance || advance->next < 1) return LayerTip::OpenDialog(highestGrade);
	if (g->_dataPlayer->getDataResource().gold < advance->gold) return offerShop(text(noGold), ShopGold);
	const ChipInfo* held = g->_mgrPVPBoss->getChipById(advance->chip);
	if ((held ? int(held->count) : 0) >= advance->chips)
		return static_cast<void>(LayerBusy::ask(MSG_REQ_BOSSADVANCED(shown->boss.id), MSG_RESP_BOSSADVANCED::ID));
	const InfoItem* chip = g->_mgrItem->queryItemTypeById(advance->chip);
	LayerTip::OpenConfirmDialog(
	    format(text(chipsNeeded), {chip ? text(chip->name) : "", advance->chips}),
	    [] {
		    if (auto* screen = findScreen<LayerPVPBossInfo>()) screen->ShowAdvItem();
	    },
	    {}, true);
}

void LayerPVPBossInfo::playSuccess(const char* movement) {
	constexpr int effectZ = 102, sparksZ = 101;
	constexpr float overBoss = -80;
	if (!_success) {
		_success = Skeleton::create("U01_Sfx_Success");
		if (!_success) return;
		_success->pos = {overBoss, 200};
		add(_success, effectZ);
		_success->onMovement([this](Skeleton* effect, int kind, const std::string&) {
			if (kind == Skeleton::complete) effect->visible = _rising = false;
		});
		_success->onFrame([this](const BonePose&, const std::string& event, int, int) {
			Particles* sparks = event.find("LevelComplete") != std::string::npos
			                        ? Particles::file("Paticle/Spark_lvlup.plist")
			                        : nullptr;
			if (!sparks) return;
			sparks->pos = {overBoss, 300};
			sparks->run(act::seq({act::delay(2), act::removeSelf()}));
			add(sparks, sparksZ);
		});
	}
	_success->visible = _rising = true;
	_success->play(movement, -1, 0);
}

// ---- the engineers

void LayerPVPBossInfo::renderEngineerQueue(bool tickOnly) {
	constexpr int engineer = 9323, locked = 9101;
	constexpr float low = 8, high = 28;
	constexpr RGBA grey{120, 120, 120};
	const int available = availableEngineers();
	for (int number = 1; number <= engineers; ++number) {
		auto& place = _root->ui<Image>(format("Panel_worker>Image_worker%d", {number}));
		const DataBossQueue* work = number <= available ? g->_mgrBossBuild->getBossQueueById(number) : nullptr;
		const bool busy = work && work->seconds > 0;
		place.ui<Image>("Image_worker1_bg").pos.y = busy ? high : low;
		place.ui<Image>("Image_Stand").visible = place.ui<Image>("Image_time_bg").visible = busy;
		place.ui<TextBox>("Image_worker1_time")
		    .set(busy ? DLStringHelper::getTimeHMSBySeconds(static_cast<int>(work->seconds)) : "");
		auto& icon = place.ui<Image>("Image_worker1_icon");
		icon.tint = busy ? grey : colour::white;
		if (!tickOnly) icon.load(g->_mgrIcon->findById(number <= available ? engineer : locked));
	}
	if (!tickOnly) refreshEnergy();
}

// One who is at work can be helped by other players; one who hasn't come yet says what brings him.
void LayerPVPBossInfo::touchEngineer(int number) {
	constexpr int idle = 27040, needsVip = 27161;  // and the next two
	constexpr int vipLevels[] = {0, 0, 3, 5, 7};
	if (number > availableEngineers()) {
		const int further = number - g->_dataPlayer->getpvpBossQueue();
		if (further >= 1 && further <= 3) LayerTip::OpenDialog(needsVip + further - 1);
		return;
	}
	if (g->_dataPlayer->vipLevel < vipLevels[number - 1]) return LayerTip::OpenDialog(needsVip + number - 3);
	const DataBossQueue* work = g->_mgrBossBuild->getBossQueueById(number);
	if (!work || work->seconds < 1) return LayerTip::OpenDialog(idle);
	g->_mgrBuilds->ReqEngineerHelp(number);
}
