#include "player/Item_Hero.h"

#include <algorithm>
#include <cstdlib>

#include "app/Global.h"
#include "content/DB_TableList.h"
#include "content/MgrIcon.h"
#include "content/MgrString.h"
#include "net/MsgReader.h"
#include "net/messages/God.h"
#include "player/MgrItem.h"

namespace {

const DB_God_Item* godRow(int id) { return DB_TableList::getInstance().gods.FindItem(id); }

int number(const std::string& text) { return DB_BaseItem::isNumber(text.c_str()) ? std::atoi(text.c_str()) : 0; }

// "5000001,10"
std::pair<int, int> numbers(const std::string& text) {
	const auto pieces = DB_BaseItem::split(text, ",");
	return pieces.size() < 2 ? std::pair(0, 0) : std::pair(number(pieces[0]), number(pieces[1]));
}

}  // namespace

Item_Hero Item_Hero::FromGodObj(const God& god) {
	constexpr int highestLevel = 10'000;  // nobody comes near it
	Item_Hero hero;
	hero.id = god.id;
	hero.level = bounded(god.level, highestLevel);
	hero.extraGrade = god.extraGrade;
	hero.chipCredit = god.chipCredit;
	hero.garrisonGroup = god.garrisonGroup;
	return hero;
}

Item_Hero Item_Hero::FromDBGodObj(const DB_God_Item& row) {
	Item_Hero hero;
	hero.id = row.getId();
	return hero;
}

const DB_God_Item* Item_Hero::dbInfo() const { return id < 1 ? nullptr : godRow(id); }

const DB_God_Item& Item_Hero::row() const {
	static const DB_God_Item unknown;
	const DB_God_Item* row = dbInfo();
	return row ? *row : unknown;
}

std::string Item_Hero::name() const { return text(row().name); }
std::string Item_Hero::explain() const { return text(row().describe); }
std::string Item_Hero::headIcon() const { return g->_mgrIcon->findById(row().head_icon); }
std::string Item_Hero::bodyIcon() const {
	return dbInfo() ? g->_mgrIcon->findById(row().body_icon) : "UI/UI_souhushen2.png";
}

int Item_Hero::GetGodRare() const { return row().rarity; }
int Item_Hero::MaxLv() const { return dbInfo() ? extraGrade * 5 + row().lev_limit : 0; }
int Item_Hero::GetGodSkill(int slot) const { return slot >= 1 && slot <= 4 ? row().skills[slot - 1] : 0; }

std::vector<std::string> Item_Hero::GetSuiteInfo() const { return DB_BaseItem::split(row().suite, "|"); }

float Item_Hero::HP() const { return row().hp + level * row().hp_growth; }
float Item_Hero::ATK() const { return row().atk + level * row().atk_growth; }
float Item_Hero::DEF() const { return row().defense + level * row().defense_growth; }
float Item_Hero::CRIT() const { return row().crit + level * row().crit_growth; }
float Item_Hero::RES() const { return row().toughness + level * row().toughness_growth; }

float Item_Hero::getFightValue(em_Effect_Comm effect) const {
	switch (effect) {
		case EffectHp: return HP() * factor;
		case EffectAttack: return ATK() * factor;
		case EffectDefense: return DEF() * factor;
		case EffectCrit: return CRIT() * factor;
		case EffectToughness: return RES() * factor;
		default: return 0;
	}
}

const DB_God_Item* Item_Hero::NextStarHero() const {
	return godRow(GetGodType() * 10000 + (GetGodStar() + 1) * 100 + std::min(GetGodGarde(), 4));
}

const DB_God_Item* Item_Hero::NextGradeHero() const {
	const int grade = GetGodGarde();
	if (grade > 8) return nullptr;
	return grade > 3 ? dbInfo() : godRow(GetGodType() * 10000 + GetGodStar() * 100 + grade + 1);
}

std::map<int, Item*> Item_Hero::GetStarCost() const {
	std::map<int, Item*> cost;
	for (const std::string& piece : DB_BaseItem::split(row().star_cost, "|")) {
		const int type = number(piece);
		const auto free = g->_mgrItem->queryAddvanceItemByidType(type);
		cost[type] = free.empty() ? nullptr : free.front();
	}
	return cost;
}

std::map<int, int> Item_Hero::ResForUpdate() const {
	std::map<int, int> cost;
	const DB_God_Lv_Item* row = DB_TableList::getInstance().godLevels.FindItem(level);
	if (!row) return cost;
	for (const std::string& piece : DB_BaseItem::split(row->cost, "|")) cost.insert(numbers(piece));
	return cost;
}

std::pair<int, int> Item_Hero::ChapForUpGrade() const { return numbers(row().grade_cost); }

Item_Clip Item_Clip::FromChipInfo(const ChipInfo& chips) {
	Item_Clip clip;
	clip.id = chips.id;
	clip.count = chips.count;
	return clip;
}

Item_Clip Item_Clip::FromDbObj(const InfoItem& type) {
	Item_Clip clip;
	clip.id = type.id;
	return clip;
}

std::string Item_Clip::cIcon() const {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(id);
	return type ? g->_mgrIcon->findById(type->icon) : STR_EMPTY;
}

std::string Item_Clip::name() const {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(id);
	return type ? text(type->name) : STR_EMPTY;
}

std::string Item_Clip::explain() const {
	const InfoItem* type = g->_mgrItem->queryItemTypeById(id);
	return type ? text(type->dis) : STR_EMPTY;
}
