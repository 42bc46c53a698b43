#include "events/MgrVip.h"

#include "app/Global.h"
#include "content/MgrConst.h"
#include "content/readTable.h"
#include "player/DataPlayer.h"

InfoVipItem MgrVip::queryInfoVipItem(int level) const {
	InfoVipItem item;
	readTable(format("SELECT * FROM vip WHERE id=%d", {level}), [&item](int id, IdbEnumerator& row) {
		item.id = id;
		readColumns(row, 2, item.name_id, item.need_points, item.prize, item.note, item.icon, item.badge_icon,
		            item.power);
	});
	return item;
}

int MgrVip::getVipMaxLevel() const {
	constexpr int highestLevel = 1212, byDefault = 7;
	return g->_mgrConst->integer(highestLevel, byDefault);
}

int MgrVip::CalcEffect(int value, em_Effect_Comm effect) const {
	return g->_dataPlayer->techEffect.CalcEffect(value, effect);
}

int MgrVip::getVipPower(em_Effect_Comm effect) const { return g->_dataPlayer->techEffect.GetValue(effect); }

std::string MgrVip::withBonus(int value, em_Effect_Comm effect, const char* pattern) const {
	if (getVipPower(effect) < 1) return std::to_string(value);
	return eng::format(pattern, {value, CalcEffect(value, effect) - value});
}
