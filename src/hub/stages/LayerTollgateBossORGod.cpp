/*
 * Fills the panel that names a boss or god who has joined after a fight, and hands control back to
 * the map's chain of result steps when its button is touched. The stage is looked up by the
 * current section id when the caller asks whether there is news, and again when the screen is
 * entered, so that id must stay the same in between. What is found decides which picture, card and
 * name are laid around the panel's middle.
 */
#include "hub/stages/LayerTollgateBossORGod.h"

#include "app/Global.h"
#include "app/utils/uiText.h"
#include "content/DB_TableList.h"
#include "content/MgrAnimation.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "hub/guide/NewGuideManager.h"
#include "hub/stages/LayerTollgate.h"
#include "pvp/MgrPVPBoss.h"

namespace {

constexpr int cardZ = 99997;  // and what lies on the card above it

// At most one of both, and a boss before a god.
struct News {
	const InfoPVPBoss* boss = nullptr;
	const DB_God_Item* god = nullptr;
};

// A stage with a boss id never looks for its god, even when no boss is found under that id: with
// activation 1001 and a god set too, the boss alone is asked for. An unknown stage gives no news.
News newsOfStage() {
	const DataTollgate* stage = g->_mgrTollgate->FindTollgateBySid(g->_mgrTollgate->getCurSectionId());
	if (!stage) return {};
	const auto& [boss, god] = std::pair(stage->section.activation, stage->section.activation_god);
	if (boss) return {g->_mgrPVPBoss->getPVPBossInfoById(boss), nullptr};
	return {nullptr, DB_TableList::getInstance().gods.FindItem(god)};
}

}  // namespace

bool LayerTollgateBossORGod::hasNews() {
	const News news = newsOfStage();
	return (news.boss || news.god) && NewGuideManager::getNewGuideState() != GuideShowing;
}

void LayerTollgateBossORGod::onEnter() {
	LayerBase::onEnter();
	Layout* root = addLayout("UI_TheRankings.json", 1000);
	root->ui<Layout>("Panel_LastWeekEndlessRanking").visible = false;
	_panel = &root->ui<Layout>("Panel_Ranking");
	_panel->visible = true;
	_panel->ui<Button>("Button_Continue").onClick([this] {
		closeNextTime();
		if (auto* map = findScreen<LayerTollgate>()) map->doCombatSettleContinue();
	});
	if (Skeleton* rays = Skeleton::create("U02_UI_LastweekEndless")) {
		_panel->ui<Layout>("Panel_Reward_Effect").add(rays);
		rays->play("Stand", -1, 1);
	}
	const News news = newsOfStage();
	if (news.boss) showBoss(news.boss->animation);
	if (news.god) showGod(news.god->body_icon, news.god->rarity);
	if (news.boss) putName(news.boss->name, -230);
	if (news.god) putName(news.god->name, -151);
}

void LayerTollgateBossORGod::showBoss(int animation) {
	// Without a skeleton for this id the title and the name are still shown.
	if (auto* figure = Skeleton::create(g->_mgrAnimation->findById(animation))) {
		put(figure, {0, 120}, 1, cardZ + 2);
		figure->play("Stand1", -1, 1);
	}
	put(Image::create("UI/UI_Obtain_Boss.png"), {0, -150}, 1, cardZ + 1);
}

// Three layers at one place: background at cardZ, icon one above it, frame on top. Rarity picks
// background and frame separately: 3 shares the yellow background with 2 but takes the last frame.
void LayerTollgateBossORGod::showGod(int icon, int rarity) {
	constexpr float cardScale = 0.84f;
	constexpr Vec2 place{0, 100};
	put(Image::create(rarity > 1 ? "UI/God_Bg_Yellow_01.png" : "UI/God_Bg_Blue_01.png"), place, cardScale, cardZ);
	put(Image::create(g->_mgrIcon->findById(icon)), place, 0.5f, cardZ + 1);
	const char* frame = rarity == 1   ? "UI/God_Box_Green.png"
	                    : rarity == 2 ? "UI/God_Box_Yellow.png.png"
	                                  : "UI/God_Box_Zise.png.png";
	put(Image::create(frame), place, cardScale, cardZ + 2);
	put(Image::create("UI/UI_Obtain_God.png"), {0, -220}, 1, cardZ + 1);
}

void LayerTollgateBossORGod::putName(int name, float fromMiddle) {
	put(TextUtils::createWithFont(text(name), FontMiddle), {0, fromMiddle}, 1, cardZ + 1);
}

void LayerTollgateBossORGod::put(Node* node, Vec2 fromMiddle, float scale, int z) {
	node->pos = _panel->box().middle() + fromMiddle;
	node->setScale(scale);
	_panel->add(node, z);
}
