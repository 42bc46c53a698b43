#include "heroes/LayerCardShow.h"

#include <algorithm>
#include <iterator>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/DB_TableList.h"
#include "content/MgrAnimation.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "events/shop/MgrShop.h"
#include "hangar/LayerAssemblyMessage.h"
#include "heroes/LayerHero.h"
#include "heroes/MgrGod.h"
#include "hub/LayerGuiMain.h"
#include "hub/guide/LayerHelpPlot.h"
#include "player/DataPlayer.h"
#include "player/Item_Hero.h"
#include "player/MgrItem.h"
#include "pvp/MgrPVPBoss.h"
#include "pvp/MgrPVPBossView.h"
#include "weapons/skills/MgrSkill.h"

namespace {

constexpr int chipOfGod = 5000000;  // and his type: an item type
constexpr int bestRow = 504;        // five stars, grade 4
constexpr int bestGrade = 4;        // of a boss
constexpr int ownedText = 28154, notSoldText = 27041;
constexpr int skillText = 22011;
constexpr RGBA dark{54, 54, 54};
constexpr const char* frames[] = {"Panel_Box_Green", "Panel_Box_Zise", "Panel_Box_Yellow"};  // by rarity

const char* priceIcon(int priceType) {
	switch (priceType) {
		case 1: return "UI/UI_Icon_Diamond_S.png";
		case 2: return "UI/UI_Icon_Gold_SS.png";
		case 4: return "UI/UI_Icon_Honor_S.png";
		case 5: return "UI/UI_Icon_Energy_S.png";
		default: return "";
	}
}

bool isOwned(const DB_God_Item& card) {
	return g->_mgrPVPBoss->findIHaveGodId(card.getId() / 10000) || g->_mgrGod->getHeroLike(card.getId());
}

bool isOwned(const InfoPVPBoss& card) {
	return g->_mgrPVPBoss->findIHaveBossId(card.type) || g->_mgrPVPBoss->isContain(card.id);
}

// The planets, where he stands guard.
void goToBoss() {
	if (!MgrPVPBossView::mayOpenPlanets()) return;
	closeScreen(LayerCardShow::ID);
	if (auto* hub = findScreen<LayerGuiMain>()) hub->doHideGuiMain2PVPBase();
}

int shopRowOf(const InfoItem& fighter) { return fighter.id / 1000; }

void buyFighter(const InfoItem& fighter) {
	if (g->_mgrShop->getInfoShopByID(shopRowOf(fighter)))
		return g->_mgrShop->buyCard(PurchasePlaneCard, shopRowOf(fighter));
	if (auto* details = openScreen<LayerAssemblyMessage>()) details->showByInfoItem(fighter, fighter.lev_limit, false);
}

}  // namespace

void LayerCardShow::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Showcase.json", 100);
	_pages = &_root->ui<Pages>("Panel_God>PageView_God_Pic");
	_pages->onTurned([this](Pages*) {
		hideSkills();
		showCard();
	});
	_root->ui<Button>("Panel_God>Button_Left").onClick([this] { turn(-1); });
	_root->ui<Button>("Panel_God>Button_Right").onClick([this] { turn(1); });
	_root->ui<Button>("Panel_Button_Return>Button_Return").onClick([] { closeScreen(ID); });
	_root->ui<Button>("Panel_Button_More>Button_More").onClick([this] { showSkills(); });
	_root->ui<Button>("Panel_Button_Buy>Button_Buy").onClick([this] { buy(); });
	for (const char* skills : {"Panel_God2", "Panel_Boss2", "Panel_Plane2"})
		_root->ui<Widget>(skills).ui<Button>("Button_Close").onClick([this] { hideSkills(); });
	_root->ui<Button>("Button_Chat").onClick([this] { tellStory(); });
	_root->ui<Button>("Button_Gods").onClick([this] { showGod(0); });
	_root->ui<Button>("Button_Bosses").onClick([this] { showBoss(0); });
	_root->ui<Button>("Button_Planes").onClick([this] { showPlane(0); });
	_root->play("Chat_Stand");
}

// ---- the cards

void LayerCardShow::show(Kind kind) {
	_kind = kind;
	_root->ui<Widget>("Panel_God").visible = true;
	_root->ui<Button>("Button_Gods").look(kind == gods ? Button::highlighted : Button::normal);
	_root->ui<Button>("Button_Bosses").look(kind == bosses ? Button::highlighted : Button::normal);
	_root->ui<Button>("Button_Planes").look(kind == fighters ? Button::highlighted : Button::normal);
	// A fighter has only some of the values.
	for (const char* label : {"Label_HP", "Label_HP1", "Label_DEF", "Label_DEF1", "Label_RES", "Label_RES1"})
		_root->ui<Widget>("Panel_Attributes").ui<TextBox>(label).visible = kind != fighters;
	_pages->clear();
	hideSkills();
}

void LayerCardShow::showGod(int godId) {
	show(gods);
	int first = 0;
	for (const auto& [chip, row] : g->_mgrItem->queryItemInfoByType(ResGodChip)) {
		const int type = chip % chipOfGod, id = type * 10000 + bestRow;
		if (!DB_TableList::getInstance().gods.FindItem(id)) continue;
		if (type == godId / 10000) first = _pages->count();
		addPage(id);
	}
	_pages->jumpTo(first);
	showCard();
}

void LayerCardShow::showBoss(int bossId) {
	show(bosses);
	int first = 0;
	for (const auto& [id, row] : g->_mgrPVPBoss->getPVPBossInfoSet()) {
		if (id % 1000 != bestGrade) continue;
		if (row.type == bossId / 1000) first = _pages->count();
		addPage(id);
	}
	_pages->jumpTo(first);
	showCard();
}

void LayerCardShow::showPlane(int fighter) {
	show(fighters);
	constexpr int ofSeries = 1000;
	const FighterPlaneObject* plane = g->_dataPlayer->getFighterPlaneForceManager().getCurPlane();
	if (!fighter && plane) fighter = plane->getComponentId(EquipFighter);
	std::map<int, int> best;  // types, by their series
	for (const auto& [id, type] : g->_mgrItem->queryAllItemType(ResEquip, EquipFighter)) best[id / ofSeries] = id;
	int first = 0;
	for (const auto& [series, id] : best) {
		if (g->_mgrIcon->findById(id).empty()) continue;
		if (series == fighter / ofSeries) first = _pages->count();
		addPage(id);
	}
	_pages->jumpTo(first);
	showCard();
}

void LayerCardShow::addPage(int id) {
	Layout* page = Layout::create(_pages->size());
	page->tag = id;
	page->touchEnabled = true;
	page->onClick([this] { tellStory(); });
	_pages->insert(page);
}

const DB_God_Item* LayerCardShow::god() const {
	const Widget* page = _kind == gods ? _pages->page(_pages->current()) : nullptr;
	return page ? DB_TableList::getInstance().gods.FindItem(page->tag) : nullptr;
}

const InfoPVPBoss* LayerCardShow::boss() const {
	const Widget* page = _kind == bosses ? _pages->page(_pages->current()) : nullptr;
	return page ? g->_mgrPVPBoss->getPVPBossInfoById(page->tag) : nullptr;
}

const InfoItem* LayerCardShow::fighter() const {
	const Widget* page = _kind == fighters ? _pages->page(_pages->current()) : nullptr;
	return page ? g->_mgrItem->queryItemTypeById(page->tag) : nullptr;
}

// From the last card on to the first, and back.
void LayerCardShow::turn(int step) {
	const int count = _pages->count();
	if (count > 1) _pages->scrollTo((_pages->current() + step + count) % count);
}

void LayerCardShow::showCard() {
	_root->ui<TextBox>("Label_PageNumber").set(format("%d/%d", {_pages->current() + 1, _pages->count()}));
	if (const DB_God_Item* card = god()) showGod(*card);
	if (const InfoPVPBoss* card = boss()) showBoss(*card);
	if (const InfoItem* card = fighter()) showFighter(*card);
}

void LayerCardShow::showPrice(int id, bool owned, int notSold) {
	const InfoShop* offer = owned ? nullptr : g->_mgrShop->getInfoShopByID(id);
	auto& bar = _root->ui<Widget>("Panel_Button_Buy");
	auto& words = bar.ui<TextBox>("Label_Buy_Txt");
	words.visible = !offer;
	words.set(text(owned ? ownedText : notSold));
	bar.ui<Widget>("Panel_Buy_Icon").visible = offer;
	bar.ui<Button>("Button_Buy").look(owned || offer || notSold != notSoldText ? Button::normal : Button::dimmed);
	if (!offer) return;
	bar.ui<Image>("Image_Buy_Icon").load(priceIcon(offer->price_type));
	bar.ui<TextBox>("Label_Buy_Velue").set(std::to_string(offer->price));
}

void LayerCardShow::showFrame(int rarity, int name, int jobIcon, int levelIcon) {
	for (const char* frame : frames) _root->ui<Widget>(frame).visible = false;
	auto& frame = _root->ui<Widget>(frames[std::clamp<int>(rarity, 1, std::size(frames)) - 1]);
	frame.visible = true;
	frame.ui<TextBox>("Label_Name").set(text(name));
	frame.ui<Image>("Image_Icon_Job").load(g->_mgrIcon->findById(jobIcon));
	frame.ui<Image>("Image_Icon_Lv").load(g->_mgrIcon->findById(levelIcon));
}

void LayerCardShow::set(const char* label, double value) {
	_root->ui<Widget>("Panel_Attributes").ui<TextBox>(label).set(std::to_string(static_cast<int>(value)));
}

// Buys him, leads to him, or tells where he is found.
void LayerCardShow::buy() {
	if (const InfoItem* card = fighter()) return buyFighter(*card);
	const DB_God_Item* god = this->god();
	const InfoPVPBoss* boss = this->boss();
	const int id = god ? god->getId() : boss ? boss->id : 0;
	if (!id || id != _painted) return;  // the page still turns
	if (god ? isOwned(*god) : isOwned(*boss)) {
		if (boss) return goToBoss();
		closeScreen(ID);
		if (auto* gods = openScreen<LayerHero>()) gods->initEnter(false, false, id);
	} else if (g->_mgrShop->getInfoShopByID(id)) {
		g->_mgrShop->buyCard(god ? PurchaseGodCard : PurchaseBossCard, id);
	} else if (const int hint = god ? god->hint : boss->hint; hint > 0) {
		LayerTip::OpenDialog(hint);
	}
}

void LayerCardShow::showSkills() {
	if (const DB_God_Item* card = god()) showGodSkill(*card);
	if (const InfoPVPBoss* card = boss()) showBossSkill(*card);
	if (const InfoItem* card = fighter()) showFighterSkill(*card);
}

void LayerCardShow::hideSkills() {
	for (const char* skills : {"Panel_God2", "Panel_Boss2", "Panel_Plane2"}) _root->ui<Widget>(skills).visible = false;
	_root->ui<Button>("Button_Chat").visible = _kind == gods;
}

// ---- gods

void LayerCardShow::showGod(const DB_God_Item& card) {
	_painted = card.getId();
	const bool owned = isOwned(card);
	showPicture(card.body_icon, owned);
	showPrice(card.getId(), owned, notSoldText);
	showFrame(card.rarity, card.name, card.job_icon, card.level_icon);

	Item_Hero god = Item_Hero::FromDBGodObj(card);
	god.level = card.lev_limit;
	set("Label_LV1", god.level);
	set("Label_ATK1", god.ATK());
	set("Label_HP1", god.HP());
	set("Label_DEF1", god.DEF());
	set("Label_CRIT1", god.CRIT());
	set("Label_RES1", god.RES());
	_root->ui<TextBox>("Panel_God>Label_Explanation").set("");
}

// Only a page that is seen loads its picture.
void LayerCardShow::showPicture(int icon, bool owned) {
	Widget& page = *_pages->page(_pages->current());
	if (page.children().empty()) {
		Image* picture = Image::create(g->_mgrIcon->findById(icon));
		picture->pos = page.box().middle();
		page.add(picture);
	}
	page.children().front()->tint = owned ? colour::white : dark;
}

void LayerCardShow::showGodSkill(const DB_God_Item& god) {
	_root->ui<Widget>("Panel_God2").visible = true;
	_root->ui<Widget>("Button_Chat").visible = false;
	for (int i = 0; i < 4; ++i) {
		auto& place = _root->ui<Widget>(format("Panel_God2>Panel_Skill%d", {i + 1}));
		const InfoSkill* skill = g->_mgrSkill->getInfoSkill(god.skills[i]);
		place.visible = skill;
		if (!skill) continue;
		auto& icon = place.ui<Image>("Image_IconSkillBg_0");
		icon.load(g->_mgrIcon->findById(skill->icon));
		icon.setScale(0.8f);
		place.ui<TextBox>("Label_Name").set(text(skill->name));
		place.ui<TextBox>("Label_Vulue").set(text(skill->describe));
	}
}

void LayerCardShow::tellStory() {
	const DB_God_Item* card = god();
	if (!card) return;
	const int type = card->getId() / 10000;
	if (auto* talk = openScreen<LayerHelpPlot>()) talk->onShow(type * 1000, type);
}

// ---- bosses

void LayerCardShow::showBoss(const InfoPVPBoss& card) {
	_painted = card.id;
	const bool owned = isOwned(card);
	showFigure(card, owned);
	showPrice(card.id, owned, notSoldText);
	showFrame(std::size(frames), card.name, card.icon, 0);

	const int level = card.levelCap();
	set("Label_LV1", level);
	set("Label_ATK1", card.attack + level * card.attackGrowth);
	set("Label_HP1", card.life + level * card.lifeGrowth);
	set("Label_DEF1", card.armor + level * card.armorGrowth);
	set("Label_CRIT1", card.crit + level * card.critGrowth);
	set("Label_RES1", card.toughness + level * card.toughnessGrowth);
	_root->ui<TextBox>("Panel_God>Label_Explanation").set(text(card.describe));
}

// It floats up and down while it is on view, and the others are gone.
void LayerCardShow::showFigure(const InfoPVPBoss& boss, bool owned) {
	constexpr float seconds = 1, sway = 20, tooWide = 0.78f;
	for (int i = 0; i < _pages->count(); ++i) _pages->page(i)->removeAll();
	Widget& page = *_pages->page(_pages->current());
	Skeleton* figure = Skeleton::create(g->_mgrAnimation->findById(boss.animation));
	if (!figure) return;
	const Vec2 middle = page.box().middle();
	figure->pos = middle;
	if (figure->size().width > page.size().width) figure->setScale(tooWide);
	figure->tint = owned ? colour::white : dark;
	figure->play("Super_Stand1", -1, 1);
	figure->run(act::forever(
	    act::seq({act::moveTo(seconds, middle - Vec2{0, sway}), act::moveTo(seconds, middle + Vec2{0, sway})})));
	page.add(figure);
}

// What it does for its player at its best.
void LayerCardShow::showBossSkill(const InfoPVPBoss& boss) {
	constexpr int anHour = 28021;
	const int level = boss.levelCap();
	const InfoPVPBossTech* tech = g->_mgrPVPBoss->getTechInfoById(boss.tech - boss.tech % 100 + level);
	const InfoPVPBossUpgrade* upgrade = g->_mgrPVPBoss->getBossUpgrade(level);
	auto& panel = _root->ui<Widget>("Panel_Boss2");
	panel.visible = true;
	panel.ui<TextBox>("Label_Skill").set(text(tech ? tech->name : skillText));
	panel.ui<TextBox>("Label_SkillVulue").set(tech ? text(tech->describe) : "-");
	panel.ui<TextBox>("Label_FunctionVulue")
	    .set(format(text(anHour), {static_cast<int>(upgrade ? upgrade->production * 3600.0 : 0)}));
}

// ---- fighters

void LayerCardShow::showFighter(const InfoItem& card) {
	constexpr int whereToGet = 22027;
	_painted = card.id;
	showPicture(card.id, true);
	showPrice(shopRowOf(card), false, whereToGet);
	showFrame(1, card.name, 0, 0);

	const int level = card.lev_limit;
	set("Label_LV1", level);
	set("Label_ATK1", card.dps_init + (level - 1) * card.dps_growth);
	set("Label_CRIT1", card.crit + level * card.crit_growth);
	const InfoItemSkill* skill = g->_mgrItem->queryItemSkillById(card.skill);
	_root->ui<TextBox>("Panel_God>Label_Explanation").set(skill ? text(skill->name) : "");
}

void LayerCardShow::showFighterSkill(const InfoItem& card) {
	auto& panel = _root->ui<Widget>("Panel_Plane2");
	panel.visible = true;
	panel.ui<TextBox>("Label_Skill").set(text(skillText));
	panel.ui<TextBox>("Label_SkillVulue").set(text(card.dis));
}

// ---- rewards

void LayerCardShow::onRespOpenBox(const MSG_RESP_OPENBOX& answer) {
	LayerTip::OpenDialog(format("You get a new Equipment, id: %d", {static_cast<int>(answer.rewards[0].typeId)}));
}

void LayerCardShow::showReward() {
	Skeleton* chest = _reward ? nullptr : Skeleton::create("Icon_RewardChestS");
	if (!chest) return;
	constexpr Vec2 place{0, -300};
	_reward = make<Node>();
	add(_reward, 9000);
	Image* shade = Image::create("UI/box_clarity_a.png");
	shade->touchEnabled = true;
	shade->onClick([shade, chest] {
		shade->onClick({});
		chest->play("Click");
	});
	_reward->add(shade);

	Node* content = make<Node>();
	content->pos = place;
	content->visible = false;
	content->add(Image::create("Icon/Icon_A04Fighters.png"));
	TextBox* words = TextBox::create("Props 1305", 16);
	words->pos = {0, -60};
	content->add(words);
	_reward->add(content);

	chest->pos = place;
	chest->onFrame([this, content](const BonePose&, const std::string&, int, int) {
		content->visible = true;
		content->run(act::seq({act::moveTo(1, {}), act::call([this] {
			                       _reward->removeFromParent();
			                       _reward = nullptr;
		                       })}));
	});
	_reward->add(chest);
	chest->play("Stand");
}
