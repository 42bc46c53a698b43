#include "fightui/LayerGodSkillEffect.h"

#include "app/Global.h"
#include "content/DB_TableList.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "weapons/skills/MgrSkill.h"

namespace {

constexpr char sweep[] = "UI_God_Skill_B";

const char* boxOf(const DB_God_Item& god) {
	if (god.rarity == 2) return "Panel_GodBox_Zise";
	return god.rarity == 3 ? "Panel_GodBox_Yellow" : "Panel_GodBox_Green";
}

void addIcon(Layout& place, int icon, Vec2 moved) {
	place.pos = place.pos + moved;
	Image* image = Image::create(g->_mgrIcon->findById(icon));
	if (!image) return;
	image->pos = place.box().middle();
	place.add(image, 0);
}

}  // namespace

void LayerGodSkillEffect::onEnter() {
	LayerBase::onEnter();
	z = TypeFightLayerEnd;  // below all dialogs: the game may be paused meanwhile
}

void LayerGodSkillEffect::setDataSkillCur(const DataSkill* skill) { _skill = skill ? skill->id : -1; }
DataSkill* LayerGodSkillEffect::getDataSkillCur() const { return g->_mgrSkill->getDataSkill(_skill); }

// ---- the banner

void LayerGodSkillEffect::showGodSkillNormal(int, int name) {
	if (_banner) _banner->removeFromParent();  // the last skill's: two can't be read
	_banner = addLayout("UI_God_Skill_S.json", 100);
	_banner->touchEnabled = false;
	_banner->ui<TextBox>("Label_Name").set(text(name));
	_banner->play("Stand", [this] {
		if (!_card.on()) closeScreen(id());
	});
}

// ---- the card

void LayerGodSkillEffect::showGodSkillSuper(int god, int name) {
	_card.take(this);
	Layout* root = addLayout("UI_God_Skill_B.json", 100);
	addShield(1)->background(RGBA{0, 0, 0, 160});
	addCard(*root, god);
	auto& title = root->ui<TextBox>("Label_Name");
	title.set(text(name));
	title.visible = false;

	Skeleton* light = Skeleton::create(sweep);
	if (!light) return finishCard();
	auto& place = root->ui<Layout>("Panel_Plist_God_Skill_B");
	light->pos = place.box().middle();
	place.add(light);
	light->onFrame([root](const BonePose&, const std::string& event, int, int) {
		const bool isCard = event == "Card_Show";
		if (!isCard && event != "Txt_Show") return;
		root->ui<Widget>(isCard ? "Panel_Card" : "Label_Name").visible = true;
		root->play(event);
	});
	light->onMovement([this](Skeleton*, int kind, const std::string&) {
		if (kind == Skeleton::complete) finishCard();
	});
	light->play(STR_STAND);
}

void LayerGodSkillEffect::addCard(Layout& root, int god) {
	auto& place = root.ui<Layout>("Panel_Card");
	place.visible = false;
	const DB_God_Item* row = DB_TableList::getInstance().gods.FindItem(god);
	Layout* card = row ? root.ui<Layout>(boxOf(*row)).clone<Layout>() : nullptr;
	if (!card) return;
	card->anchor = {0.5f, 0.5f};
	card->pos = place.box().middle();
	card->ui<Image>("Image_God_Image").load(g->_mgrIcon->findById(row->body_icon));
	addIcon(card->ui<Layout>("Panel_Lv"), row->level_icon, {145, 115});
	addIcon(card->ui<Layout>("Panel_Job"), row->job_icon, {100, 98});
	place.add(card);
}

void LayerGodSkillEffect::finishCard() {
	if (DataSkill* skill = getDataSkillCur()) skill->execute(DataSkill::Start);
	_skill = -1;
	_card.drop();
	closeScreen(id());
}
