#include "app/scenes/SceneFight.h"

#include <algorithm>

#include "app/Global.h"
#include "app/frame/MgrLayer.h"

namespace {

constexpr TypeLayer heldLayers[] = {TypeLayerBg,          TypeLayerEnemy,         TypeLayerBulletPlane, TypeLayerPlane,
                                    TypeLayerEffect,      TypeLayerBulletEnemy,   TypeLayerGuiPlot,     TypeLayerBuffer,
                                    TypeLayerBossWarning, TypeLayerGodSkillEffect};

}  // namespace

// ---- who holds the fight

void Hold::take(Node* shown) {
	SceneFight* fight = SceneFight::running();
	if (_fight || !fight) return;
	_fight = fight;
	_shown = shown;
	fight->_holds.push_back(this);
	fight->holdsChanged();
}

void Hold::drop() {
	if (!_fight) return;
	SceneFight* fight = std::exchange(_fight, nullptr);
	if (const Ptr<Node> shown = std::exchange(_shown, nullptr)) shown->awake(false);
	std::erase(fight->_holds, this);
	fight->holdsChanged();
}

SceneFight* SceneFight::running() { return dynamic_cast<SceneFight*>(Stage::get()->running()); }

bool SceneFight::held() {
	const SceneFight* fight = running();
	return fight && !fight->_holds.empty();
}

void SceneFight::dropHolds() {
	while (!_holds.empty()) _holds.back()->drop();
}

void SceneFight::holdsChanged() {
	const bool stands = std::ranges::any_of(_holds, [](const Hold* hold) { return !hold->_shown; });
	for (const Hold* hold : _holds)
		if (hold->_shown) hold->_shown->awake(!stands);
	const Pace pace = _holds.empty() ? runs : stands ? Pace::stands : shows;
	if (pace != std::exchange(_pace, pace)) g->stopGameForFight(pace != runs, pace == Pace::stands);
}

void SceneFight::stillLayers(bool on) {
	for (const TypeLayer id : heldLayers)
		if (Layer* layer = g->_mgrLayer->registered(id)) layer->still(on);
}

// ---- life

SceneFight::~SceneFight() { forgetHolds(); }

// The dialogs go with the scene, and let go of nothing more.
void SceneFight::forgetHolds() {
	for (Hold* hold : _holds) hold->_fight = nullptr;
	_holds.clear();
}

void SceneFight::onExit() {
	forgetHolds();
	SceneWithScreens::onExit();
}

void SceneFight::opened(TypeLayer id) {
	if (_pace == runs || std::ranges::find(heldLayers, id) == std::end(heldLayers)) return;
	if (LayerBase* layer = findScreen(id)) layer->still(true);
}
