/*
 * Keeps the player's energy in points and derives the full bars from them. initPowerConst reads
 * the content's numbers and ends in resetEnergy, which clears the state of one fight but leaves
 * those numbers alone. initEnergyDiamondMax may then raise the maximum, and setPowerEnergy does
 * the adding and tells the fight screen, if it is open.
 */
#include "fight/plane/PlaneEnergy.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

#include "app/Global.h"
#include "content/MgrConst.h"
#include "fightui/LayerGuiFight.h"
#include "player/DataPlayer.h"

namespace {

constexpr int MOST_BARS = 12;
constexpr int COMBO_FIRST = 1222, COMBO_LAST = 1226;  // constants: "combo,energy"

}  // namespace

void PlaneEnergy::initPowerConst() {
	const MgrConst& constants = *g->_mgrConst;
	_comboEnergy.clear();
	for (int id = COMBO_FIRST; id <= COMBO_LAST; ++id) {
		const std::string text = constants.text(id);
		// With "10,5" atoi stops at the comma: key 10, energy 5. Text without a comma is skipped.
		const std::size_t comma = text.find(',');
		if (comma != std::string::npos)
			_comboEnergy.emplace(std::atoi(text.c_str()), std::atoi(text.c_str() + comma + 1));
	}
	// At least 1, since setPowerEnergy divides by it.
	_perBar = std::max(1, constants.integer(1230, 1));
	_most = constants.integer(1228, 200);
	if (const int hurt = constants.integer(1501, 0); hurt > 0) _hurtPerPoint = static_cast<float>(hurt);
	resetEnergy();
}

void PlaneEnergy::resetEnergy() {
	_fight = {};
	_fight.most = _most;
}

void PlaneEnergy::initEnergyDiamondMax() {
	// Only the first call after a reset counts, or the bars would be added again.
	if (std::exchange(_fight.strengthened, true)) return;
	const int forcePerBar = g->_mgrConst->integer(1503, 0);
	const long long bars = forcePerBar > 0 ? g->_dataPlayer->forces / forcePerBar : 0;
	_fight.most = static_cast<int>(std::min<long long>(_fight.most + bars * _perBar, MOST_BARS * _perBar));
}

int PlaneEnergy::comboBonus() const {
	const auto* hud = findScreen<LayerGuiFight>();
	// The first key above the combo: with keys 10 and 20, a combo of 10 takes the energy of 20.
	const auto step = _comboEnergy.upper_bound(hud ? hud->getComboNum() : 0);
	return step == _comboEnergy.end() ? 0 : step->second;
}

void PlaneEnergy::setPowerEnergy(float dt, int add) {
	if (g->_dataPlayer->getSceneKind() != InFight) return;
	_fight.sinceTick += dt;
	const bool tick = _fight.sinceTick >= 1;
	// The rest is dropped, so a long frame still gives one tick.
	if (tick) _fight.sinceTick = 0;
	const int gained = tick ? comboBonus() + _fight.perSecond : 0;
	_fight.points = std::min(_fight.points + add + gained, _fight.most);

	auto* hud = findScreen<LayerGuiFight>();
	if (tick && hud) hud->setEnergyAddValue(gained, _fight.bars, _fight.points % _perBar, _perBar);
	const int bars = std::min(_fight.points / _perBar, MOST_BARS);
	if (bars == _fight.bars) return;
	_fight.bars = bars;
	if (hud) hud->setEnergy(bars, add + gained > 0);
}
