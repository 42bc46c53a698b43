#include "social/union/GalaxyMenu.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrConst.h"
#include "content/MgrString.h"
#include "player/DataPlayer.h"
#include "social/MgrUnion.h"

namespace {

void upgrade(const KingdomRank& galaxy) {
	constexpr int tooLittleEnergy = 27307, highest = 27310, lastLevel = 1240;
	const GlaxyUpgradeData* level = g->_mgrUnion->getGlaxyUpgradeByLevel(galaxy.level);
	if (!level) return;
	if (g->_dataPlayer->getunionEnergy() < level->Cost_energy) return LayerTip::OpenDialog(tooLittleEnergy);
	const InfoConst* last = g->_mgrConst->findById(lastLevel);
	if (last && galaxy.level >= last->v_integer) return LayerTip::OpenDialog(highest);
	g->_mgrUnion->ReqGlaxyOperator(MSG_REQ_KINGDOM_OPER::upgrade, galaxy.galaxyId);
}

void repair(const KingdomRank& galaxy) {
	constexpr int whole = 27374, tooLittleEnergy = 27308;
	const GlaxyUpgradeData* level = g->_mgrUnion->getGlaxyUpgradeByLevel(galaxy.level);
	if (!level || galaxy.durability >= level->endurance) return LayerTip::OpenDialog(whole);
	if (g->_dataPlayer->getunionEnergy() < galaxy.repairCost)
		return LayerTip::OpenDialog(format(text(tooLittleEnergy), {static_cast<int>(galaxy.repairCost)}));
	g->_mgrUnion->ReqGlaxyOperator(MSG_REQ_KINGDOM_OPER::repair, galaxy.galaxyId);
}

}  // namespace

void GalaxyMenu::pop(const KingdomRank& galaxy, Widget& row) {
	constexpr Vec2 beside{170, 55};
	const bool wasOpen = _menu && _galaxy.galaxyId == galaxy.galaxyId;
	hide();
	if (wasOpen) return;
	_galaxy = galaxy;
	create();
	_menu->pos = _screen.toNode(row.ui<Widget>("Panel_Top").toWindow(beside));
}

void GalaxyMenu::hide() {
	if (_menu) _menu->removeFromParent();
	_menu = nullptr;
}

void GalaxyMenu::create() {
	constexpr int upgradeTitle = 27300, repairTitle = 27301, deputy = 1, officer = 2, aboveAll = 10000;
	constexpr float scale = 0.65f, second = 180;
	_menu = make<Node>();
	_menu->setScale(scale);
	_screen.add(_menu, aboveAll);
	addButton(upgradeTitle, 0, deputy, upgrade);
	addButton(repairTitle, second, officer, repair);
}

void GalaxyMenu::addButton(int title, float x, int lowestPosition, void (*does)(const KingdomRank&)) {
	constexpr char picture[] = "UI/Shared_Button_2L.png";
	constexpr float points = 25;
	const int position = g->_dataPlayer->getunionPosition();
	if (position < 0 || position > lowestPosition) return;
	Button* button = Button::create(picture, picture);
	button->title(text(title));
	button->titlePoints = points;
	button->titleColour = colour::white;
	button->pos = {x, 0};
	button->onClick([does, galaxy = _galaxy] { does(galaxy); });
	_menu->add(button);
}
