#include "pvp/MgrPVPBoss.h"

#include <algorithm>
#include <cmath>

#include "app/Global.h"
#include "content/MgrConst.h"
#include "content/readTable.h"
#include "net/MgrMsgProcess.h"
#include "net/MgrNetMsg.h"
#include "net/MsgReader.h"
#include "net/messages/CardRecords.h"
#include "player/DataPlayer.h"

namespace {

constexpr int ofType = 1000, highestLevel = 10'000;  // nobody comes near it
constexpr char reader[] = "MgrPVPBoss";

template <class Rows>
auto* ofSameType(Rows& bosses, int id) {
	const auto found =
	    std::ranges::find_if(bosses, [id](const auto& owned) { return owned.boss.id / ofType == id / ofType; });
	return found == bosses.end() ? nullptr : &*found;
}

}  // namespace

int InfoPVPBoss::levelCap() const {
	constexpr int caps[] = {10, 20, 25, 30};
	const int grade = id % 10;
	return grade >= 1 && grade <= 4 ? caps[grade - 1] : 30;
}

void MgrPVPBoss::clear() {
	_bosses.clear();
	_others.clear();
	_chips.clear();
	clearAllGetId();
}

// ---- the content

// A table that can't be read stays empty, and the others are read all the same.
void MgrPVPBoss::readContent() {
	readTable(reader, "SELECT * FROM `boss`;", [this](int id, IdbEnumerator& row) {
		InfoPVPBoss& b = _infos[id] = {};
		b.id = id;
		readColumns(row, 2, b.type, b.name, b.icon, b.animation, b.hint, b.describe, b.life, b.lifeGrowth, b.attack,
		            b.attackGrowth, b.armor, b.armorGrowth, b.crit, b.critGrowth, b.toughness, b.toughnessGrowth,
		            b.might, b.mightGrowth, b.tech, b.skills[0], b.section, b.skills[1], b.skills[2], b.skills[3]);
	});
	readTable(reader, "SELECT * FROM `boss_tech`", [this](int id, IdbEnumerator& row) {
		InfoPVPBossTech& tech = _techs[id] = {};
		readColumns(row, 2, tech.name, tech.describe);
	});
	readTable(reader, "SELECT * FROM `boss_skills`", [this](int id, IdbEnumerator& row) {
		InfoPVPBossSkill& skill = _skills[id] = {};
		skill.id = id;
		readColumns(row, 2, skill.name, skill.describe);
		readColumns(row, 6, skill.quality, skill.icon, skill.might);
	});
	readTable(reader, "select * from `boss_advanced`;", [this](int id, IdbEnumerator& row) {
		InfoPVPBossAdvance& advance = _advances[id] = {};
		readColumns(row, 2, advance.next, advance.gold, advance.chip, advance.chips);
	});
	readTable(reader, "SELECT `Level`,`Cost_energy`,`cd`,`production`,`storage`,`base_id` FROM `boss_upgrade`",
	          [this](int level, IdbEnumerator& row) {
		          InfoPVPBossUpgrade& upgrade = _upgrades[level] = {};
		          readColumns(row, 1, upgrade.energy, upgrade.cd, upgrade.production, upgrade.storage, upgrade.base);
	          });
	readTable(reader, "SELECT `level`, `cost` FROM `skills_upgrade`",
	          [this](int level, IdbEnumerator& row) { readColumns(row, 1, _skillCosts[level]); });
	for (const auto& [id, info] : _infos) _types[id] = {{}, &info, getTechInfoById(info.tech)};
}

const InfoPVPBoss* MgrPVPBoss::getPVPBossInfoById(int id) const { return findRow(_infos, id); }
const InfoPVPBossTech* MgrPVPBoss::getTechInfoById(int id) const { return findRow(_techs, id); }
const InfoPVPBossSkill* MgrPVPBoss::getPVPBossSkillInf(int id) const { return findRow(_skills, id); }
const InfoPVPBossAdvance* MgrPVPBoss::getBossAdvance(int id) const { return findRow(_advances, id); }
const InfoPVPBossUpgrade* MgrPVPBoss::getBossUpgrade(int level) const { return findRow(_upgrades, level); }

int MgrPVPBoss::getBossAdvancedBossId(int id) const {
	const InfoPVPBossAdvance* advance = getBossAdvance(id);
	return advance ? advance->next : 0;
}

int MgrPVPBoss::getBossSkillUpgradeByLevel(int level) const {
	const int* cost = findRow(_skillCosts, level);
	return cost ? *cost : -1;
}

// ---- the player's bosses

DataPVPBoss MgrPVPBoss::describe(const Boss& boss) const {
	const InfoPVPBoss* info = getPVPBossInfoById(boss.id);
	if (!info) return {};
	DataPVPBoss described{boss, info};
	described.boss.level = bounded(boss.level, highestLevel);
	described.boss.damage = bounded(boss.damage);
	described.tech = getTechInfoById(info->tech - info->tech % 100 + described.boss.level);
	return described;
}

void MgrPVPBoss::addBossData(const Boss& boss) {
	const DataPVPBoss described = describe(boss);
	if (!described.info) return log("There is no boss %d", int(boss.id));
	if (DataPVPBoss* known = ofSameType(_bosses, boss.id)) {
		*known = described;
	} else {
		_bosses.push_back(described);
	}
}

const DataPVPBoss* MgrPVPBoss::isContain(int id) const { return ofSameType(_bosses, id); }

const DataPVPBoss* MgrPVPBoss::getBossById(int id) const {
	const DataPVPBoss* owned = isContain(id);
	return owned && owned->boss.id == id ? owned : nullptr;
}

std::vector<int> MgrPVPBoss::getUnAvailableBossTypeList() const {
	std::vector<int> types;
	for (const auto& [id, info] : _infos)
		if (!isContain(info.type * ofType) && std::ranges::find(types, info.type) == types.end())
			types.push_back(info.type);
	return types;
}

const DataPVPBoss* MgrPVPBoss::getPVPBossData(int id, bool own) const {
	return own ? isContain(id) : findRow(_types, id);
}

// ---- numbers

int MgrPVPBoss::getMightAddOnBySkills(const Boss* boss) const {
	int might = 0;
	for (int slot = 0; boss && slot < 4; ++slot)
		if (const InfoPVPBossSkill* skill = getPVPBossSkillInf(boss->skills[slot])) might += skill->might;
	return might;
}

int MgrPVPBoss::getMightFullByDataPVPBoss(const DataPVPBoss* data) const {
	if (!data || !data->info) return 0;
	if (data->isType()) return data->info->might;
	return data->info->might + data->boss.level * data->info->mightGrowth + getMightAddOnBySkills(&data->boss);
}

int MgrPVPBoss::getMightByDataPVPBoss(const DataPVPBoss* data) const {
	const int full = getMightFullByDataPVPBoss(data);
	if (!data || data->isType()) return full;
	return static_cast<int>(static_cast<float>(100 - data->boss.damage) / 100.f * static_cast<float>(full));
}

int MgrPVPBoss::getRepairCost(const DataPVPBoss& boss) const {
	constexpr int mightFactor = 1347, mightExponent = 1346;
	const float might = getMightFullByDataPVPBoss(&boss) * g->_mgrConst->real(mightFactor, 0.01f);
	return static_cast<int>(boss.boss.damage * std::pow(might, g->_mgrConst->real(mightExponent, 1)));
}

int MgrPVPBoss::getCostEnergy(int energy) const {
	return g->_dataPlayer->techEffect.CalcEffect(energy, EffectBossCost);
}

int MgrPVPBoss::getMaxEnergyStorage() const {
	constexpr int least = 10000;
	int highest = 0;
	for (const DataPVPBoss& owned : _bosses) highest = std::max(highest, int(owned.boss.level));
	const InfoPVPBossUpgrade* upgrade = getBossUpgrade(highest);
	return std::max(least, g->_dataPlayer->techEffect.CalcEffect(upgrade ? upgrade->storage : 0, EffectEnergyStore));
}

// A damaged boss gets better by one per cent at the start of each hour that its repair still takes.
void MgrPVPBoss::repairGoesOn() {
	constexpr int hour = 3600;
	for (DataPVPBoss& owned : _bosses) {
		if (owned.boss.repairSeconds <= 0) continue;
		if (owned.boss.repairSeconds % hour == 0 && owned.boss.damage > 0) --owned.boss.damage;
		--owned.boss.repairSeconds;
	}
}

// ---- the bosses of the player who is raided

const DataPVPBoss* MgrPVPBoss::savePVPBossOfOtherPlayer(const Boss& boss) {
	const DataPVPBoss described = describe(boss);
	return described.info ? &(_others[boss.id] = described) : nullptr;
}

const DataPVPBoss* MgrPVPBoss::getPVPBossOfOtherPlayer(int id) const { return findRow(_others, id); }

// ---- chips

const ChipInfo* MgrPVPBoss::getChipById(int id) const {
	const auto found = std::ranges::find_if(_chips, [id](const ChipInfo& chip) { return chip.id == id; });
	return found == _chips.end() ? nullptr : &*found;
}

void MgrPVPBoss::addBossChip(const ChipInfo& more) {
	for (ChipInfo& chip : _chips) {
		if (chip.id != more.id) continue;
		chip.count += bounded(more.count);
		return;
	}
	_chips.push_back({more.id, bounded(more.count)});
}

void MgrPVPBoss::spendBossChip(const ChipInfo& spent) {
	if (spent.id < 1 || spent.count < 1) return;
	for (ChipInfo& chip : _chips)
		if (chip.id == spent.id) chip.count -= bounded(spent.count);
	std::erase_if(_chips, [&](const ChipInfo& chip) { return chip.id == spent.id && chip.count <= 0; });
}

// ---- gods and bosses that the player has ever had

void MgrPVPBoss::initGodBossData(const MSG_RESP_QUERY_GODBOSS& answer) {
	const int gods = std::max<int>(0, answer.gods), bosses = std::max<int>(0, answer.bosses);
	const auto ids = arrived(answer, answer.ids, static_cast<long long>(gods) + bosses);
	for (std::size_t i = 0; i < ids.size(); ++i)
		i < static_cast<std::size_t>(gods) ? addGod(ids[i]) : static_cast<void>(_bossTypes.insert(ids[i] / ofType));
}

void MgrPVPBoss::clearAllGetId() {
	_godTypes.clear();
	_bossTypes.clear();
}

// ---- the server

void MgrPVPBoss::reqBossList() {
	g->_mgrNetMsg->ask(10752);
	g->_mgrNetMsg->ask(10700);
}

bool MgrPVPBoss::reqBossSkillChange(int kind, int bossId, char slot) {
	const MSG_REQ_BOSSSKILLCHANGE request(static_cast<std::uint8_t>(slot), kind, bossId);
	return g->_mgrMsgProcess->askOnce(request, MSG_RESP_AWAKEBOSSSKILL::ID);
}
