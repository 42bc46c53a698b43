// How the ring of planets turns. The front planet's circle fades, and its panels go; the line of its energy closes last.
// Then all planets move on by one place. The new front planet's circle appears, then its panels; the line opens last, and
// the ring rests. A locked planet has no energy, so that nothing waits for its line.
#include "app/Global.h"
#include "app/utils/DLStringHelper.h"
#include "app/utils/uiText.h"
#include "content/MgrAnimation.h"
#include "content/MgrString.h"
#include "pvp/LayerPVPPlanetBase.h"
#include "pvp/MgrBossBuild.h"
#include "pvp/MgrPVPBoss.h"

namespace {

constexpr float step = 0.3f;  // seconds of most movements

// The places on the ring: the front, and then where the next planets stand.
constexpr struct {
	Vec2 pos;
	float scale;
	int opacity;
} slots[] = {
    {{0, 0}, 1, 255}, {{180, 180}, 0.8f, 255}, {{350, 250}, 0.5f, 255}, {{525, 265}, 0.5f, 0}, {{635, -160}, 2, 0}};
constexpr int planets = std::size(slots);

constexpr Vec2 timeIn{0, -113}, amountIn{0, -80};  // from where the texts of the energy slide out
constexpr float slideTo = 112;

const std::string& text(int id) { return g->_mgrString->findById(id); }

Skeleton* addFigure(Layout& place, const char* file, const char* movement) {
	Skeleton* figure = Skeleton::create(file);
	if (!figure) return nullptr;
	figure->pos = place.box().middle();
	place.add(figure);
	figure->play(movement);
	return figure;
}

}  // namespace

// ---- the front planet's marks and panels

void LayerPVPPlanetBase::showMainPlanetRing(Mode mode) {
	const bool show = mode == showing;
	if (show) _root->ui<Layout>("Panel_Hud_Boss").visible = true;
	planet().ui<Image>("Image_TriangleSignal").visible = show;
	auto& circle = planet().ui<Layout>("Panel_Circle");
	circle.opacity = show ? 0 : 255;
	circle.run(act::seq({act::fadeTo(step, show ? 255 : 0), act::call([this] { onShowMainPlanetRingDone(); })}));
}

void LayerPVPPlanetBase::onShowMainPlanetRingDone() {
	log("%s", "onShowMainPlanetRingDone");
	if (_mode == hiding) planet().ui<Layout>("Panel_AniBase").removeAll();
	showMainPlanetName(_mode);
	showMainPlanetRepair(_mode);
	showMainPlanetEnergy(_mode);
}

void LayerPVPPlanetBase::showMainPlanetName(Mode mode) {
	constexpr int firstName = 28001;
	constexpr float flat = 0.01f;
	auto& panel = _root->ui<Layout>("Panel_Hud_PlanetName");
	if (mode == showing) {
		panel.setScale(flat);
		panel.run(act::seq({act::scaleTo(0.1f, 1, flat), act::scaleTo(0.2f, 1, 1)}));
		panel.ui<TextBox>("Label_PlanetName").set(text(firstName + _index));
	} else {
		panel.setScale(1);
		panel.run(act::seq({act::scaleTo(0.1f, 1, flat), act::scaleTo(0.1f, 0, flat)}));
		_root->ui<Layout>("Panel_Hud_BossInfo").visible = false;
	}
}

void LayerPVPPlanetBase::showMainPlanetRepair(Mode mode) {
	auto& panel = _root->ui<Layout>("Panel_Hud_BossDamaged");
	const DataPVPBoss* boss = getCurrentBossData();
	if (mode == hiding) {
		if (panel.visible) panel.run(act::fadeTo(step, 0));
		return flash(false);
	}
	panel.visible = false;
	if (!boss || boss->boss.damage < 1) return flash(false);
	refreshDamage();  // which shows the panel
	panel.opacity = 0;
	panel.run(act::fadeTo(step, 255));
	flash(true);
}

void LayerPVPPlanetBase::flash(bool on) {
	constexpr int flashing = 1;
	auto& figure = planet().ui<Layout>("Panel_AniBase");
	figure.stopTag(flashing);
	figure.tint = colour::white;
	if (!on) return;
	const auto redAndBack = {act::tintTo(0.5f, colour::red), act::tintTo(0.5f, colour::white)};
	figure.run(act::forever(act::seq(redAndBack)), flashing);
}

void LayerPVPPlanetBase::showMainPlanetEnergy(Mode mode) {
	if (build()) return mode == showing ? openEnergy() : closeEnergy();
	_animating = false;
	if (mode == hiding) return planetAniArrangeAll();
	_root->ui<Layout>("Panel_Hud_CollectEnergy").visible = false;
	showPlanetBoss();
}

void LayerPVPPlanetBase::openEnergy() {
	auto& panel = _root->ui<Layout>("Panel_Hud_CollectEnergy");
	panel.visible = true;
	refreshProduction();
	auto& button = panel.ui<Layout>("Panel_Btn_Energy");
	button.removeAll();
	addFigure(button, "Ani_HoeBtn", "Start");
	button.opacity = 0;
	button.setScale(0.01f);
	button.run(act::seq({act::fadeTo(step, 255), act::call([this] { showPlanetBoss(); }), act::scaleTo(step, 1)}));
	const auto slideOut = [&panel](const char* name, Vec2 from) {
		auto& line = panel.ui<Layout>(name);
		line.opacity = 0;
		line.pos = from;
		line.run(act::all({act::fadeTo(step, 255), act::moveTo(step, {slideTo, from.y})}));
	};
	slideOut("Panel_Energy_Time", timeIn);
	slideOut("Panel_Energy_Num", amountIn);
	playEnergyLine("Open");
}

void LayerPVPPlanetBase::closeEnergy() {
	auto& panel = _root->ui<Layout>("Panel_Hud_CollectEnergy");
	panel.visible = true;
	panel.ui<Layout>("Panel_Btn_Energy").removeAll();
	const auto slideIn = [&panel](const char* name, Vec2 to) {
		panel.ui<Layout>(name).run(act::all({act::fadeTo(step, 0), act::moveTo(step, to)}));
	};
	slideIn("Panel_Energy_Time", timeIn);
	slideIn("Panel_Energy_Num", amountIn);
	playEnergyLine("Close");
}

void LayerPVPPlanetBase::playEnergyLine(const char* movement) {
	if (!_energyLine) {
		auto& panel = _root->ui<Layout>("Panel_Hud_CollectEnergy");
		_energyLine = addFigure(panel, "Ani_HudEnergyBlueLine", movement);
		if (!_energyLine) return onMainPlanetEnergyDone();
		_energyLine->onMovement([this](Skeleton*, int kind, const std::string&) {
			log("%s", "LayerPVPPlanetBase::onMainPlanetEnergyDone");
			if (kind == Skeleton::complete) onMainPlanetEnergyDone();
		});
	}
	_energyLine->play(movement);
}

void LayerPVPPlanetBase::onMainPlanetEnergyDone() {
	_animating = false;
	if (_mode == hiding) planetAniArrangeAll();
	_mode = idle;
}

// ---- the turn

void LayerPVPPlanetBase::planetAniArrangeAll() {
	if (_animating) return;
	_animating = true;
	for (int slot = 0; slot < planets; ++slot) {
		Layout& planet = *_planets[(_index + slot) % planets];
		planet.stopActions();
		planet.visible = true;
		planetAniProc(planet, slot);
	}
}

void LayerPVPPlanetBase::planetAniProc(Layout& planet, int slot) {
	const bool next = _direction > 0;
	const int target = (slot + (next ? planets - 1 : 1)) % planets;
	const auto &from = slots[slot], &to = slots[target];
	planet.pos = from.pos;
	planet.setScale(from.scale);
	planet.opacity = from.opacity;
	planet.z = planets - 1 - (next ? slot : target);
	planet.tint = target == 0 ? colour::white : colour::grey;
	Act* way = act::all({act::moveTo(step, to.pos), act::scaleTo(step, to.scale), act::fadeTo(step, to.opacity)});
	const bool last = slot == planets - 1;
	planet.run(last ? act::seq({way, act::call([this] { onPlanetAnimationCompele(); })}) : way);
}

void LayerPVPPlanetBase::onPlanetAnimationCompele() {
	_index = (_index + (_direction > 0 ? 1 : planets - 1)) % planets;
	if (!_dots && (_dots = Skeleton::create("Animation_PlanetBase_Dots"))) {
		_dots->pos = {-80, -380};
		add(_dots);
		_dots->play("Start");
	}
	if (_dots) _dots->pauseAt(_index);
	_animating = true;
	_mode = showing;
	showMainPlanetRing(showing);
}

// ---- who guards it

void LayerPVPPlanetBase::showPlanetBoss() {
	auto& place = planet().ui<Layout>("Panel_AniBase");
	place.visible = true;
	place.opacity = 255;
	place.setScale(1);
	place.removeAll();
	const DataBossBuild* front = build();
	if (!front || front->boss < 1) {
		addFigure(place, front ? "Ani_UIPlanetBase_Airport" : "Ani_UIPlanetBase_Lock", "Animation1");
		return;
	}
	const DataPVPBoss* boss = getCurrentBossData();
	if (!boss) return;
	showBossInfo(*boss);
	addBossFigure(place, *boss);
}

void LayerPVPPlanetBase::showBossInfo(const DataPVPBoss& boss) {
	constexpr int power = 13023;
	auto& panel = _root->ui<Layout>("Panel_Hud_BossInfo");
	panel.visible = true;
	panel.ui<TextBox>("Label_Level").set(format("Lv. %d", {int{boss.boss.level}}));
	auto& might = panel.ui<TextBox>("Label_Might");
	might.set(text(power) + std::to_string(g->_mgrPVPBoss->getMightByDataPVPBoss(&boss)));
	showMet(might, boss.boss.damage < 1);
}

void LayerPVPPlanetBase::addBossFigure(Layout& place, const DataPVPBoss& boss) {
	const std::string& file = g->_mgrAnimation->findById(boss.info->animation);
	if (file.empty())
		return log("LayerPVPPlanetBase::showMainPlanetName()\nCONFIG ERROR! Can NOT find BOSS ANIMATION NAME! %d",
		           boss.info->animation);
	Skeleton* figure = addFigure(place, file.c_str(), "Super");
	if (!figure)
		return log("LayerPVPPlanetBase::showMainPlanetName()\nWarning! Can NOT form armature of %s", file.c_str());
	figure->onMovement([](Skeleton* boss, int kind, const std::string& movement) {
		if (kind == Skeleton::complete && movement == "Super") boss->play("Super_Stand2");
	});
	place.setScale(1.5f);
	place.opacity = 125;
	place.run(act::all({act::ease(act::Ease::bounceOut, act::scaleTo(step, 0.5f)), act::fadeTo(step, 255)}));
}
