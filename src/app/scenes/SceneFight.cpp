#include "app/scenes/SceneFight.h"

#include <algorithm>

#include "app/Global.h"
#include "app/frame/MgrActiveView.h"
#include "app/frame/MgrLayer.h"
#include "app/utils/DLArmatureHelper.h"
#include "app/utils/logAt.h"
#include "content/MgrSound.h"
#include "fight/MgrBonus.h"
#include "fight/MgrEffect.h"
#include "fight/NodePool.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/FightLayers.h"
#include "fightui/LayerBg.h"
#include "fightui/LayerBossWarning.h"
#include "fightui/LayerEvent.h"
#include "fightui/LayerFightControl.h"
#include "fightui/LayerGuiFight.h"
#include "fightui/LayerPlane.h"
#include "hub/endless/MgrUnlimit.h"
#include "hub/guide/LayerGuiPlot.h"
#include "hub/stages/MgrTollgate.h"
#include "player/DataPlayer.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/skills/MgrSkill.h"

namespace {

constexpr int backdropTag = 9999, aboveAll = 1000;
constexpr char bulletSheet[] = "Animation/bulletPvr.plist", bulletTexture[] = "Animation/bulletPvr.pvr.ccz";

template <class T>
LayerBase* make() {
	return T::create();
}

// What the steps of the loading add, from step 1 on.
constexpr LayerBase* (*layers[])() = {
    make<LayerBg>,          make<LayerEnemy>,       make<LayerBulletEnemy>, make<LayerPlane>,
    make<LayerBulletPlane>, make<LayerEffect>,      make<LayerGuiFight>,    make<LayerEvent>,
    make<LayerGuiPlot>,     make<LayerBossWarning>, make<LayerBuffer>,      make<LayerFightControl>,
};
constexpr int startStep = 14, lastStep = 15;

constexpr TypeLayer shaken[] = {TypeLayerEnemy, TypeLayerBulletPlane, TypeLayerPlane, TypeLayerBulletEnemy,
                                TypeLayerEffect};
constexpr Vec2 shakes[] = {{-18, -18}, {0, 0}, {14.4f, 14.4f}, {0, 0}, {10.8f, -10.8f}, {0, 0}, {-7.2f, 7.2f}, {0, 0}};

// What stands still while somebody holds the fight: all but the HUD and the dialogs.
constexpr TypeLayer heldLayers[] = {TypeLayerBg,          TypeLayerEnemy,         TypeLayerBulletPlane, TypeLayerPlane,
                                    TypeLayerEffect,      TypeLayerBulletEnemy,   TypeLayerGuiPlot,     TypeLayerBuffer,
                                    TypeLayerBossWarning, TypeLayerGodSkillEffect};

}  // namespace

SceneFight::~SceneFight() { forgetHolds(); }

SceneFight* SceneFight::running() { return dynamic_cast<SceneFight*>(Stage::get()->running()); }

// ---- loading

void SceneFight::onEnter() {
	SceneWithScreens::onEnter();
	pictures::loadSheet(bulletSheet, bulletTexture);
	for (const char* energy : {"Fight_Sfx_Power_End", "Fight_Sfx_Power_Begin"})
		DLArmatureHelper::registerArmature(energy, 1);
	if (Image* backdrop = Image::create("UI/MainUI_Bg.png")) add(backdrop, aboveAll, backdropTag);
}

void SceneFight::doLoad(float dt) {
	if (!_loadTimer.isTime(dt)) return;
	const int step = _loadStep++;
	if (step == 0) _loadTimer = IntervalTimer(static_cast<float>(FPS));
	if (step >= 1 && step <= static_cast<int>(std::size(layers))) return addLayer(step);
	if (step == startStep) {
		if (DataPlane* plane = g->_mgrPlane->getDataPlane()) plane->doBonusBomb(0);  // the HUD shows how many there are
		g->_mgrBattle->start();
	}
	if (step == lastStep) {
		if (Node* backdrop = child(backdropTag)) backdrop->run(act::seq({act::fadeTo(0.3f, 0), act::removeSelf()}));
		openScreen(TypeLayerStop);
		openScreen(TypeLayerCrash);
	}
}

void SceneFight::addLayer(int step) {
	LayerBase* layer = layers[step - 1]();
	if (!layer) return logAt("IF_OK", "doLoad", step);
	add(layer, layer->id());
	if (layer->id() == TypeLayerBossWarning) layer->visible = false;
}

void SceneFight::opened(TypeLayer id) {
	if (fightScreens.count(id) || id == TypeLayerPVPChangePlane) g->_mgrActiveView->setActiveLayer(id);
	if (_pace != runs) stillLayers(true);  // the new one, too
}

// ---- each frame

// The order in which the managers see what the others have done in this frame: contacts come before new shots, and what
// drops comes after all have moved.
void SceneFight::update(float dt) {
	if (_pace != runs) return;
	SceneWithScreens::update(dt);
	if (_loadStep <= lastStep) {
		doLoad(dt);
	} else {
		simulate(dt);
	}
	shake();
}

void SceneFight::simulate(float dt) {
	g->_mgrBattle->update(dt);
	if (auto* sky = findScreen<LayerBg>()) sky->moveBg(dt);
	g->_mgrSound->update(dt);

	g->_mgrEffect->onUpdateBegin(dt);
	g->_mgrBonus->onUpdateBegin(dt);
	g->_mgrEnemy->onUpdateBegin(dt);
	g->_mgrBullet->onUpdateBegin(dt);
	g->_mgrPlane->onUpdateBegin(dt);
	g->_mgrSkill->onUpdateBegin(dt);

	if (g->_mgrBattle->isOpenFire()) {
		g->_mgrPlane->onUpdateEnd(dt);
		g->_mgrEnemy->onUpdateEnd(dt);
	}
	g->_mgrBullet->onUpdateEnd(dt);
	g->_mgrBonus->onUpdateCreate(dt);
	g->_mgrBonus->onUpdateEnd(dt);
	g->_mgrEffect->onUpdateEnd(dt);
	g->_mgrSkill->onUpdateEnd(dt);
}

void SceneFight::doVibration() {
	if (_shake < 0) _shake = 0;
}

void SceneFight::shake() {
	if (_shake < 0) return;
	for (const TypeLayer id : shaken)
		if (Layer* layer = g->_mgrLayer->registered(id)) layer->pos = shakes[_shake];
	if (++_shake == static_cast<int>(std::size(shakes))) _shake = -1;
}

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

bool SceneFight::held() {
	const SceneFight* fight = running();
	return fight && fight->_pace != runs;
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

void SceneFight::forgetHolds() {
	for (Hold* hold : _holds) {
		hold->_fight = nullptr;
		hold->_shown = nullptr;
	}
	_holds.clear();
}

// ---- the end

void SceneFight::onExit() {
	forgetHolds();  // the dialogs go with the scene, and there is nothing to let go of
	SceneWithScreens::onExit();

	g->_mgrSound->stopAllEffect();
	g->_mgrSound->resetDataTime();
	g->_mgrBullet->resetBullet();
	g->_mgrBullet->setIsCurDragon(false);
	g->_mgrBonus->resetBonus();
	g->_mgrEnemy->resetEnemy();
	g->_mgrSkill->reset();
	g->_mgrPlane->resetPlane();
	g->_mgrPlane->destoryEquItem();
	g->_mgrEffect->resetEffect();
	g->_nodePool->releaseAllData();  // last: all of them have given their nodes back

	g->_mgrUnlimit->setHelperID(0);
	g->_mgrUnlimit->setHelperIconID(0);
	g->_mgrBattle->room = {};
	g->_dataPlayer->fightForce = 0;
	g->_mgrTollgate->resetAssistantData();
	DataPlane::_mgrDataSkillTrigger.reset();
	purgeCaches();  // the hub loads anew what it shows
}
