#include "hub/stages/LayerPowerStrength.h"

#include <utility>

#include "app/Global.h"
#include "hangar/LayerCabin.h"
#include "hub/stages/MgrTollgate.h"

void LayerPowerStrength::init(Layout& map) {
	_map = &map;
	auto& panel = map.ui<Layout>("Panel_Tollgate_StrengthWeak");
	panel.ui<Button>("Button_CarryOn").onClick([this] { onContinue(); });
	panel.ui<Button>("Button_Close").onClick([this] { onHide(); });
	panel.ui<Button>("Button_Fighters").onClick([this] { onPlane(); });
}

void LayerPowerStrength::show(const DataTollgate& stage) {
	_section = stage.section.id;
	_map->play("StrengthWeek_Show");
}

void LayerPowerStrength::onHide() {
	if (std::exchange(_section, 0)) _map->play("StrengthWeek_Hide");
}

void LayerPowerStrength::onContinue() {
	if (_section) g->_mgrTollgate->reqJoinStage(_section, false);
	onHide();
}

void LayerPowerStrength::onPlane() {
	if (auto* hangar = openScreen<LayerCabin>()) hangar->initEnter(2);
	onHide();
}
