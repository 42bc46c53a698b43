#include "events/MgrVip.h"

#include "app/Global.h"
#include "player/DataPlayer.h"

int MgrVip::CalcEffect(int value, em_Effect_Comm effect) const {
	return g->_dataPlayer->techEffect.CalcEffect(value, effect);
}

int MgrVip::getVipPower(em_Effect_Comm effect) const { return g->_dataPlayer->techEffect.GetValue(effect); }

std::string MgrVip::withBonus(int value, em_Effect_Comm effect, const char* pattern) const {
	if (getVipPower(effect) < 1) return std::to_string(value);
	return eng::format(pattern, {value, CalcEffect(value, effect) - value});
}
