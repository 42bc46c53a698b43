/*
 * Shows what a fight or a sweep has brought on one of three panels of the map's own layout, chosen
 * by the result's sweep flag and stars. The panels are filled again for each result, so what an
 * earlier one left there, such as star effects or a running count, has to be cleared on the way.
 * init() must come first, as it stores the layout that show() and hide() work on. Touches on the
 * panels lead back to the map.
 */
#include "hub/stages/LayerTollgateCombatSettle.h"

#include "app/Global.h"
#include "app/utils/NumberActs.h"
#include "app/widgets/rewards.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "hub/stages/LayerTollgate.h"

namespace {

constexpr char victory[] = "Panel_CombatSettle", defeat[] = "Panel_CombatSettle_Lost",
               sweep[] = "Panel_saodangwancheng";
constexpr int wonSound = 3006, lostSound = 3007;

void goOn() {
	if (auto* map = findScreen<LayerTollgate>()) map->doCombatSettleContinue();
}

void showBonus(TextBox& label, const std::string& text, int bonus) {
	label.set(format(text, {bonus}));
	label.visible = bonus > 0;
}

void endSweep() {
	if (auto* map = findScreen<LayerTollgate>()) map->closeRushResult();
}

}  // namespace

void LayerTollgateCombatSettle::init(Layout& map) {
	_map = &map;
	for (const char* panel : {victory, defeat}) map.ui<Layout>(panel).ui<Button>("Button_Continue").onClick(goOn);
	map.ui<Layout>(sweep).onClick(endSweep);
	map.ui<TextBox>("Panel_CombatSettle_Lost>Label_Function").onClick([this] { onAdvance(); });
}

// The sweep flag is asked first, so a swept stage with 3 stars still gets the sweep panel, and no
// sound. One panel is turned on and none off: that is left to hide().
void LayerTollgateCombatSettle::show(const DataCombatSettle& result) {
	const bool won = result.stars > 0;
	auto& panel = _map->ui<Layout>(result.isSweep ? sweep : won ? victory : defeat);
	panel.visible = true;
	if (result.isSweep) return showSweep(panel, result);
	g->_mgrSound->playEffect(won ? wonSound : lostSound);
	if (won) showVictory(panel, result);
}

void LayerTollgateCombatSettle::hide() {
	for (const char* panel : {victory, defeat, sweep}) _map->ui<Layout>(panel).visible = false;
}

void LayerTollgateCombatSettle::showVictory(Layout& panel, const DataCombatSettle& result) {
	constexpr float countSeconds = 2;
	for (int i = 1; i <= 3; ++i) {
		const bool earned = i <= result.stars;
		panel.ui<Image>(format("Panel_Star>Image_Star%d", {i})).visible = earned;
		auto& place = panel.ui<Layout>(format("Panel_Effect_%d", {i}));
		// Emptied even for a star that wasn't earned: after 3 stars and then 2, the third place
		// would otherwise keep its old effect.
		place.removeAll();
		Skeleton* star = earned ? Skeleton::create("U02_CombatSettle_Star") : nullptr;
		if (!star) continue;
		place.add(star);
		star->play("Stand", -1, 1);
	}
	panel.ui<TextBox>("Label_Stars").visible = result.stars < 3;
	showBonus(panel.ui<TextBox>("Label_ScoreBonus"), text(2015), result.scoreBonus);
	panel.ui<TextBox>("Label_GoldValue").set(format(text(2009), {result.gold}));
	auto& score = panel.ui<TextBox>("Label_ScoreValue");
	// A count still running from the last victory would write its numbers over this one's.
	score.stopActions();
	score.set("0");
	ActionNumberUtils::setTextAction(&score, 0, static_cast<int>(result.score), 0, countSeconds);
	showDrops(panel.ui<Layout>("Panel_IconBox"), "Image_IconBox%d", 1, 10, result.drops);
}

void LayerTollgateCombatSettle::showSweep(Layout& panel, const DataCombatSettle& result) {
	panel.ui<TextBox>("Label_GoldValue").set(std::to_string(result.gold));
	showBonus(panel.ui<TextBox>("Label_GoldValue_0"), "+%d", result.scoreBonus);
	showDrops(panel.ui<Layout>("Panel_IconBox"), "Panel_IconBase_%d", 0, 10, result.drops);
	showDrops(panel.ui<Layout>("Panel_IconBox_Sweep"), "Panel_IconBase_%d", 0, 2, result.extraDrops);
}

// From a defeat to a stronger plane. The map comes back with its stages.
void LayerTollgateCombatSettle::onAdvance() {
	// Unlike Button_Continue on the same panel, this way doesn't itself call
	// doCombatSettleContinue().
	openScreen(TypeLayerEquipUpgrade);
	if (auto* map = findScreen<LayerTollgate>()) map->doReturnMain();
}
