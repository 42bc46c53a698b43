#include "fightui/EnergyBars.h"

#include <algorithm>

#include "app/Global.h"
#include "fight/plane/MgrPlane.h"

namespace {

constexpr int shownFor = 100;  // tag of what shows a change for a moment
constexpr char full[] = "UI/Icon_Fight_Power.png", empty[] = "UI/Icon_Fight_Power1.png";

}  // namespace

void EnergyBars::take(Layout& fighterPanel) {
	_next = &fighterPanel.ui<LoadingBar>("ProgressBar_77");
	_panel = &fighterPanel.ui<Layout>("Panel_Power");
	for (std::size_t i = 0; i < _bars.size(); ++i) _bars[i] = &_panel->ui<Image>("PanelPower_" + std::to_string(i + 1));
	setNext(0);
	setFull(0, true);
	markNeeded(0);
}

void EnergyBars::setFull(int bars, bool gained) {
	const int most = g->_mgrPlane->getpowerEnergyMax() / std::max(1, g->_mgrPlane->getdiamondPowerVal());
	for (int i = 0; i < static_cast<int>(_bars.size()); ++i) {
		_bars[i]->load(i < bars ? full : empty);
		_bars[i]->visible = i < most;
	}
	_panel->stopActions();
	_panel->removeTag(shownFor);
	if (!gained) return flashAt(bars, "Fight_Sfx_Power_End");
	if (bars < 1) return;
	sparkAlongNext();
	flashAt(bars - 1, "Fight_Sfx_Power_Begin");
}

void EnergyBars::flashAt(int bar, const std::string& skeleton) {
	Skeleton* flash = Skeleton::create(skeleton);
	if (!flash) return;
	flash->pos = _bars[std::clamp<int>(bar, 0, _bars.size() - 1)]->bounds().middle();
	_panel->add(flash, 100, shownFor);
	flash->playIndex(0);
	_panel->run(act::seq({act::delay(0.5f), act::call([this] { _panel->removeTag(shownFor); })}));
}

void EnergyBars::sparkAlongNext() {
	_next->removeTag(shownFor);
	Particles* spark = Particles::file("Paticle/diamondProgress.plist");
	if (!spark) return;
	spark->removeWhenDone = true;
	_next->add(spark, 100, shownFor);
	spark->run(act::seq({act::moveTo(0.5f, {_next->size().width, 0}), act::removeSelf()}));
}

void EnergyBars::setNext(float percent) { _next->setPercent(percent); }

void EnergyBars::markNeeded(int bars) {
	_needed = bars;
	for (int i = 0; i < static_cast<int>(_bars.size()); ++i) {
		auto& mark = _bars[i]->ui<Image>("Image_Select");
		mark.visible = i < bars;
		if (!mark.visible) continue;
		mark.stopActions();
		mark.setScale(1);
		mark.run(act::times(3, act::seq({act::scaleTo(0.25f, 2), act::scaleTo(0.25f, 1)})));
	}
}
