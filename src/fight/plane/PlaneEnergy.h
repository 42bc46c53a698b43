// The energy with which the player pays for skills in a fight: it grows with time, with combos and with hits taken, and
// fills up to twelve bars.
#pragma once

#include <map>

class PlaneEnergy {
public:
	// Adds to the energy, or takes from it, as time passes or at once.
	void setPowerEnergy(float dt, int add);

	int getPowerEnergy() const { return _fight.points; }
	int getpowerProgress() const { return _fight.bars; }  // full bars
	void setpowerProgress(int bars) { _fight.bars = bars; }
	int getdiamondPowerVal() const { return _perBar; }
	int getpowerEnergyMax() const { return _fight.most; }
	void setpowerEnergyMax(int energy) { _fight.most = energy; }
	int getpowerEnergyExtendVal() const { return _fight.perSecond; }  // what skills add each second
	void setpowerEnergyExtendVal(int energy) { _fight.perSecond = energy; }
	float getOnHurtConstValue() const { return _hurtPerPoint; }  // hit points lost for one point of energy

protected:
	void initPowerConst();        // once a run
	void initEnergyDiamondMax();  // once a fight: the player's strength raises the maximum
	void resetEnergy();

private:
	int comboBonus() const;

	std::map<int, int> _comboEnergy;  // energy a second while the combo is below the key
	int _perBar = 1, _most = 200;
	float _hurtPerPoint = 200;

	struct Fight {
		int points = 0, bars = 0, perSecond = 0;
		int most = 200;
		bool strengthened = false;
		float sinceTick = 0;
	} _fight;
};
