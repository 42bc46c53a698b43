#include "events/shop/MgrVip.h"

#include <cstdlib>

#include "app/Global.h"
#include "content/DB_BaseItem.h"
#include "content/MgrConst.h"
#include "content/readTable.h"
#include "player/DataPlayer.h"

namespace {

std::vector<std::vector<int>> entriesOf(const std::string& text, std::size_t numbers) {
	std::vector<std::vector<int>> entries;
	for (const std::string& entry : DB_BaseItem::split(text, "|")) {
		std::vector<int> fields;
		for (const std::string& field : DB_BaseItem::split(entry, ",")) fields.push_back(std::atoi(field.c_str()));
		if (fields.size() >= numbers) entries.push_back(fields);
	}
	return entries;
}

}  // namespace

std::vector<InfoVipPrizeItem> MgrVip::parsePrize(const std::string& text) {
	std::vector<InfoVipPrizeItem> prizes;
	for (const auto& entry : entriesOf(text, 3)) prizes.push_back({entry[0], entry[1], entry[2]});
	return prizes;
}

std::vector<InfoVipPowerItem> MgrVip::parsePower(const std::string& text) {
	std::vector<InfoVipPowerItem> powers;
	for (const auto& entry : entriesOf(text, 4)) powers.push_back({entry[0], entry[1], entry[2], entry[3]});
	return powers;
}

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
