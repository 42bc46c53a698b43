#include "heroes/LayerCardShow.h"

#include <algorithm>
#include <iterator>

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/DB_TableList.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "events/MgrShop.h"
#include "heroes/LayerHero.h"
#include "hub/LayerHelpPlot.h"
#include "player/Item_Hero.h"
#include "player/MgrItem.h"
#include "pvp/MgrPVPBoss.h"
#include "weapons/skills/MgrSkill.h"

namespace {

constexpr int chipOfGod = 5000000;  // and his type: an item type
constexpr int bestRow = 504;        // five stars, grade 4
constexpr int ownedText = 28154, notSoldText = 27041;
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

bool isOwned(const DB_God_Item& card) { return g->_mgrPVPBoss->findIHaveGodId(card.getId() / 10000); }

}  // namespace

void LayerCardShow::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Showcase.json", 100);
	_pages = &_root->ui<Pages>("Panel_God>PageView_God_Pic");
	_pages->onTurned([this](Pages*) {
		hideGodSkill();
		showCard();
	});
	_root->ui<Button>("Panel_Button_Return>Button_Return").onClick([] { closeScreen(ID); });
	_root->ui<Button>("Panel_Button_More>Button_More").onClick([this] { showGodSkill(); });
	_root->ui<Button>("Panel_Button_Buy>Button_Buy").onClick([this] { buy(); });
	_root->ui<Button>("Panel_God2>Button_Close").onClick([this] { hideGodSkill(); });
	_root->ui<Button>("Button_Chat").onClick([this] { tellStory(); });
	_root->play("Chat_Stand");
}

// ---- the cards

void LayerCardShow::showGod(int godId) {
	_root->ui<Widget>("Panel_God").visible = true;
	_pages->clear();
	int first = 0;
	for (const auto& [chip, row] : g->_mgrItem->queryItemInfoByType(ResGodChip)) {
		const int type = chip % chipOfGod, id = type * 10000 + bestRow;
		if (!DB_TableList::getInstance().gods.FindItem(id)) continue;
		if (type == godId / 10000) first = _pages->count();
		Layout* page = Layout::create(_pages->size());
		page->tag = id;
		page->touchEnabled = true;
		page->onClick([this] { tellStory(); });
		_pages->insert(page);
	}
	_pages->jumpTo(first);
	showCard();
}

const DB_God_Item* LayerCardShow::card() const {
	const Widget* page = _pages->page(_pages->current());
	return page ? DB_TableList::getInstance().gods.FindItem(page->tag) : nullptr;
}

void LayerCardShow::showCard() {
	const DB_God_Item* god = card();
	if (!god) return;
	const bool owned = isOwned(*god);
	showPicture(*god, owned);
	showPrice(owned ? nullptr : g->_mgrShop->getInfoShopByID(god->getId()), owned);
	showValues(*god);
	showFrame(*god);
}

// Only a page that is seen loads its picture.
void LayerCardShow::showPicture(const DB_God_Item& god, bool owned) {
	Widget& page = *_pages->page(_pages->current());
	if (page.children().empty()) {
		Image* picture = Image::create(g->_mgrIcon->findById(god.body_icon));
		picture->pos = page.box().middle();
		page.add(picture);
	}
	page.children().front()->tint = owned ? colour::white : dark;
}

void LayerCardShow::showPrice(const InfoShop* offer, bool owned) {
	auto& bar = _root->ui<Widget>("Panel_Button_Buy");
	auto& words = bar.ui<TextBox>("Label_Buy_Txt");
	words.visible = !offer;
	words.set(g->_mgrString->findById(owned ? ownedText : notSoldText));
	bar.ui<Widget>("Panel_Buy_Icon").visible = offer;
	if (!offer) return;
	bar.ui<Image>("Image_Buy_Icon").load(priceIcon(offer->price_type));
	bar.ui<TextBox>("Label_Buy_Velue").set(std::to_string(offer->price));
}

void LayerCardShow::showValues(const DB_God_Item& card) {
	Item_Hero god = Item_Hero::FromDBGodObj(card);
	god.level = card.lev_limit;
	const auto set = [this](const char* label, auto value) {
		_root->ui<TextBox>(label).set(std::to_string(static_cast<int>(value)));
	};
	set("Panel_Attributes>Label_LV1", god.level);
	set("Panel_Attributes>Label_ATK1", god.ATK());
	set("Panel_Attributes>Label_HP1", god.HP());
	set("Panel_Attributes>Label_DEF1", god.DEF());
	set("Panel_Attributes>Label_CRIT1", god.CRIT());
	set("Panel_Attributes>Label_RES1", god.RES());
	_root->ui<TextBox>("Panel_God>Label_Explanation").set("");
}

void LayerCardShow::showFrame(const DB_God_Item& god) {
	for (const char* frame : frames) _root->ui<Widget>(frame).visible = false;
	auto& frame = _root->ui<Widget>(frames[std::clamp<int>(god.rarity, 1, std::size(frames)) - 1]);
	frame.visible = true;
	frame.ui<TextBox>("Label_Name").set(g->_mgrString->findById(god.name));
	frame.ui<Image>("Image_Icon_Job").load(g->_mgrIcon->findById(god.job_icon));
	frame.ui<Image>("Image_Icon_Lv").load(g->_mgrIcon->findById(god.level_icon));
}

// ---- the buttons

// Buys the god, leads to him, or tells where he is found.
void LayerCardShow::buy() {
	const DB_God_Item* god = card();
	if (!god) return;
	const int id = god->getId();
	if (isOwned(*god)) {
		closeScreen(ID);
		if (auto* gods = openScreen<LayerHero>()) gods->initEnter(false, false, id);
	} else if (g->_mgrShop->getInfoShopByID(id)) {
		g->_mgrShop->buyGodCard(id);
	} else if (god->hint > 0) {
		LayerTip::OpenDialog(god->hint);
	}
}

void LayerCardShow::showGodSkill() {
	const DB_God_Item* god = card();
	if (!god) return;
	_root->ui<Widget>("Panel_God2").visible = true;
	_root->ui<Widget>("Button_Chat").visible = false;
	for (int i = 0; i < 4; ++i) {
		auto& place = _root->ui<Widget>(format("Panel_God2>Panel_Skill%d", {i + 1}));
		const InfoSkill* skill = g->_mgrSkill->getInfoSkill(god->skills[i]);
		place.visible = skill;
		if (!skill) continue;
		auto& icon = place.ui<Image>("Image_IconSkillBg_0");
		icon.load(g->_mgrIcon->findById(skill->icon));
		icon.setScale(0.8f);
		place.ui<TextBox>("Label_Name").set(g->_mgrString->findById(skill->name));
		place.ui<TextBox>("Label_Vulue").set(g->_mgrString->findById(skill->describe));
	}
}

void LayerCardShow::hideGodSkill() {
	_root->ui<Widget>("Panel_God2").visible = false;
	_root->ui<Widget>("Button_Chat").visible = true;
}

void LayerCardShow::tellStory() {
	const DB_God_Item* god = card();
	if (!god) return;
	const int type = god->getId() / 10000;
	if (auto* talk = openScreen<LayerHelpPlot>()) talk->onShow(type * 1000, type);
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
