#include "events/shop/LayerRecharge.h"

#include "app/Global.h"
#include "content/DB_TableList.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "events/shop/offerShop.h"
#include "weapons/skills/MgrSkill.h"

namespace {

constexpr char godPanel[] = "Panel_God2 ";  // with the blank

}  // namespace

void LayerRecharge::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Recharge.json");
	_root->ui<Layout>(godPanel).visible = false;
	_root->ui<Layout>(godPanel).ui<Button>("Button_Close").onClick([this] { setSkill(false); });
	_root->ui<Button>("Panel_Button>Panel_Button_Return>Button_Return").onClick([this] { closeNextTime(); });
	_root->ui<Button>("Panel_Button>Panel_Button_More>Button_More").onClick([this] { setSkill(true); });
	_root->ui<Button>("Panel_Button>Panel_Button_Buy>Button_Buy").onClick([this] {
		openShop(ShopDiamonds);
		closeNextTime();
	});
}

void LayerRecharge::setSkill(bool shown) {
	constexpr int offeredGod = 410504, skills = 4;
	auto& panel = _root->ui<Layout>(godPanel);
	panel.visible = shown;
	const DB_God_Item* god = shown ? DB_TableList::getInstance().gods.FindItem(offeredGod) : nullptr;
	for (int i = 0; god && i < skills; ++i) {
		const InfoSkill* skill = g->_mgrSkill->getInfoSkill(god->skills[i]);
		auto& place = panel.ui<Layout>("Panel_Skill").ui<Layout>(format("Panel_Skill%d", {i + 1}));
		place.visible = skill;
		if (!skill) continue;
		auto& icon = place.ui<Image>("Image_IconSkillBg_0");
		icon.setScale(0.8f);
		icon.load(g->_mgrIcon->findById(skill->icon));
		place.ui<TextBox>("Label_Name").set(text(skill->name));
		place.ui<TextBox>("Label_Vulue").set(text(skill->describe));
	}
}
