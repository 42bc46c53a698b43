#include "player/ItemTables.h"

#include "content/readTable.h"

namespace {

void read(IdbEnumerator& row, InfoItem& type) { type.read(row, 1); }

void read(IdbEnumerator& row, InfoItemSkill& skill) {
	readColumns(row, 1, skill.name, skill.dis, skill.id_item_skill_type, skill.id_item_skill_condition, skill.maxlimit,
	            skill.recovery, skill.trigger, skill.duration, skill.addtime, skill.addup, skill.bullet, skill.radius,
	            skill.probability);
}

void read(IdbEnumerator& row, InfoItemAddvance& advance) {
	readColumns(row, 1, advance.level, advance.advanced, advance.cost_money);
	int column = 4;
	for (auto& material : advance.materials) {
		readColumns(row, column, material.type, material.num);
		column += 2;
	}
}

void read(IdbEnumerator& row, InfoPolit& pilot) {
	readColumns(row, 1, pilot.pro_type, pilot.property, pilot.property_up, pilot.exp, pilot.skill, pilot.skill_exp,
	            pilot.lvup_cost, pilot.skillup_cost);
}

template <class Row>
void load(std::map<int, Row>& rows, const char* sql) {
	readTable(sql, [&](int id, IdbEnumerator& row) {
		rows[id].id = id;
		read(row, rows[id]);
	});
}

}  // namespace

bool ItemTables::init() {
	load(_types,
	     "SELECT `id`,`name`,`id_item_type_type`,`quality`,`lev_limit`,`exp`,`cd`,`skill`,`lock`,`fold`,`pointup_init`,"
	     "`pointup_growth`,`atk_init`,`atk_growth`,`hp_init`,`hp_growth`,`v_int`,`v_real`,`star`,`icon`,`dis`,"
	     "`additional`,`sell_price`,`sell_price_growth`,`type_dis`,`dps_init`,`dps_growth`,`usebag`,`in_section`,"
	     "`rare_dis`,`defense`,`defense_growth`,`crit`,`crit_growth`,`toughness`,`toughness_growth`,`gurad_fighter`,"
	     "`formulation` FROM `item_type`");
	load(_skills,
	     "SELECT `id`,`name`,`dis`,`id_item_skill_type`,`id_item_skill_condition`,`maxlimit`,`recovery`,`trigger`,"
	     "`duration`,`addtime`,`addup`,`bullet`,`radius`,`probability` FROM `item_skill`");
	load(_advances,
	     "SELECT `id`,`level`,`advanced`,`cost_money`,`require_item1`,`item_num1`,`require_item2`,`item_num2`,"
	     "`require_item3`,`item_num3`,`require_item4`,`item_num4`,`require_item5`,`item_num5` FROM `advance_require`");
	load(_pilots,
	     "SELECT `id`,`pro_type`,`property`,`property_up`,`exp`,`skill`,`skill_exp`,`lvup_cost`,`skillup_cost` FROM "
	     "`captain`");
	// One level up: a row of level 0 would be skipped, and says what a part of level 1 is worth as food.
	readTable("SELECT level+1,exp FROM advance_exp",
	          [this](int next, IdbEnumerator& row) { readColumns(row, 1, _levelExp[next - 1]); });
	return true;
}

const InfoItem* ItemTables::queryItemTypeById(int id) const { return findRow(_types, id); }
const InfoItemSkill* ItemTables::queryItemSkillById(int id) const { return findRow(_skills, id); }
const InfoItemAddvance* ItemTables::queryItemAdvanceRequireById(int typeId) const { return findRow(_advances, typeId); }
const InfoPolit* ItemTables::queryItemPilotById(int id) const { return findRow(_pilots, id); }

std::map<int, const InfoItem*> ItemTables::queryAllItemType(ResType type, EquipType slot) const {
	std::map<int, const InfoItem*> found;
	for (const auto& [id, item] : _types) {
		if (item.id_item_type_type == type && (!slot || id / 100000 == slot)) found[id] = &item;
	}
	return found;
}

int ItemTables::queryItemNextLevelNeedExp(int level) const {
	const int* exp = findRow(_levelExp, level);
	return exp ? *exp : 0;
}

long long ItemTables::expOfLevels(int first, int end) const {
	long long sum = 0;
	for (auto level = _levelExp.lower_bound(first); level != _levelExp.end() && level->first < end; ++level) {
		sum += level->second;
	}
	return sum;
}

void ItemTables::queryItemCanUpgradeLevelNum(int& levels, int& rest, int level, int exp, int firstNeed) const {
	int need = firstNeed;
	for (const int* next = findRow(_levelExp, level); next; next = findRow(_levelExp, ++level)) {
		exp -= need ? need : *next;
		if (exp < 0) return;
		++levels;
		rest = exp;
		need = 0;
	}
}
