/*
 * Rolls what a group of bonuses drops and keeps it until it is collected or goes for nothing.
 * init() copies the bonus rows into groups; createBonuss() rolls a group, queues coins in _coins
 * and puts the rest on the stage at once, while onUpdateCreate() brings the coins out one by one.
 * onUpdateEnd() sends near ones after the plane, and releaseBonus() pays out. Waiting coins and
 * live bonuses refer to the rows inside _groups, so the groups must not change while any exist.
 */
#include "fight/MgrBonus.h"

#include <array>

#include "app/Global.h"
#include "app/utils/getRand.h"
#include "app/utils/logAt.h"
#include "content/readTable.h"
#include "fight/NodePool.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/DataPlane.h"
#include "fight/plane/MgrPlane.h"

bool MgrBonus::init() {
	logAt("Enter", "init", 180);
	std::map<int, InfoBonus> rows;
	readTable("DbReaderBonusData",
	          "SELECT `id`,`id_bonus_type`,`id_animation`,`id_sound`,`speed`,`range_gravitate`,`range_spread_out`,"
	          "`v_integer1`,`v_integer2`,`v_float1` FROM `bonus_data`",
	          [&](int id, IdbEnumerator& from) {
		          InfoBonus& row = rows[id];
		          row.id = id;
		          readColumns(from, 1, row.id_bonus_type, row.id_animation, row.id_sound, row.speed,
		                      row.range_gravitate, row.range_spread_out, row.v_integer1, row.v_integer2, row.v_float1);
		          // A row of type 0 keeps its weight in the draw, so it can win and leave nothing.
		          if (row.id_bonus_type < 1 || row.id_bonus_type > 11) row.id_bonus_type = 0;
	          });
	readTable("DbReaderBonusGroup",
	          "SELECT `id`,`id_bonus0`,`id_bonus1`,`id_bonus2`,`id_bonus3`,`id_bonus4`,`chance0`,`chance1`,`chance2`,"
	          "`chance3`,`chance4`,`id_bonusA_0`,`id_bonusA_1`,`id_bonusA_2`,`id_bonusA_3`,`id_bonusA_4`,`chanceA_0`,"
	          "`chanceA_1`,`chanceA_2`,`chanceA_3`,`chanceA_4` FROM `bonus_group`",
	          [&](int id, IdbEnumerator& from) {
		          std::array<int, 5> single{}, oneOf{}, weights{};
		          std::array<float, 5> chances{};
		          // For i = 2 the columns are 3, 8, 13 and 18: bonus, chance, bonus of the shared
		          // draw and its weight.
		          for (int i = 0; i < 5; ++i) {
			          readColumns(from, 1 + i, single[i]);
			          readColumns(from, 6 + i, chances[i]);
			          readColumns(from, 11 + i, oneOf[i]);
			          readColumns(from, 16 + i, weights[i]);
		          }
		          std::vector<InfoBonus>& group = _groups[id];
		          const auto add = [&](int bonus, float chance, int weight) {
			          const InfoBonus* row = findRow(rows, bonus);
			          // Slots whose bonus is missing from bonus_data are left out, so a group may
			          // even be empty.
			          if (!row) return;
			          group.push_back(*row);
			          group.back().chance = chance;
			          group.back().weight = weight;
		          };
		          for (int i = 0; i < 5; ++i) add(single[i], chances[i], 0);
		          for (int i = 0; i < 5; ++i) add(oneOf[i], 0, weights[i]);
	          });
	logAt("Leave", "init", 184);
	return true;
}

const std::vector<InfoBonus>* MgrBonus::getSetInfoBonus(int groupId) const { return findRow(_groups, groupId); }

// ---- dropping

void MgrBonus::createBonuss(int groupId, Vec2 place) {
	const std::vector<InfoBonus>* group = getSetInfoBonus(groupId);
	if (!group || !findScreen(TypeLayerEffect)) return;
	int total = 0;
	for (const InfoBonus& row : *group) {
		if (row.weight > 0) total += row.weight;
		// A draw of 2500 makes 0.25: a chance of 0.3 drops, one of 0.2 doesn't.
		if (row.weight == 0 && row.chance >= getRandRge(0, 10000) / 10000.0f) drop(row, place);
	}
	if (total == 0) return;
	// With weights 30, 50 and 20 and left at 45, the first leaves 15 and the second brings it to
	// -35, so the second drops.
	int left = getRandRge(0, total) + 1;
	for (const InfoBonus& row : *group)
		if (row.weight > 0 && (left -= row.weight) <= 0) return drop(row, place);
}

void MgrBonus::drop(const InfoBonus& row, Vec2 place) {
	if (row.id_bonus_type == 1)
		_coins.insert(_coins.end(), std::max(row.v_integer1, 0), {&row, place});
	else
		createBonus(row, place);
}

void MgrBonus::createBonus(const InfoBonus& row, Vec2 place) {
	Layer* layer = findScreen(TypeLayerEffect);
	std::unique_ptr<DataBonus> bonus = DataBonus::create(row, place);
	if (!layer || !bonus || !bonus->getNode()) return;
	layer->add(bonus->getNode(), 1);
	bonus->doAction();
	_live.push_back(std::move(bonus));
}

void MgrBonus::onUpdateCreate(float) {
	if (_coins.empty()) return;
	const Waiting coin = _coins.back();
	_coins.pop_back();
	createBonus(*coin.row, coin.place);
}

// ---- collecting

void MgrBonus::onUpdateEnd(float dt) {
	if (!_look.isTime(dt)) return;
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	const Node* node = plane && (plane->hp > 0 || g->_mgrBattle->getSprintCount() > 0) ? plane->getNode() : nullptr;
	if (!node) return;
	// flyToPlane() must not release a bonus at once, since takeOut() would erase from the vector
	// that this loop walks.
	for (const auto& bonus : _live)
		if (!bonus->isFlyingToPlane() && (bonus->getNode()->pos - node->pos).length() <= bonus->row.range_gravitate)
			bonus->flyToPlane(false);
}

void MgrBonus::processWinDone() {
	// Coins that still wait in _coins are not reached.
	for (const auto& bonus : _live) bonus->flyToPlane(true);
}

void MgrBonus::releaseBonus(DataBonus* collected) {
	// Taken out before anything is paid, so a second call finds nothing; in BattleQuit or without
	// a plane it is gone unpaid.
	const std::unique_ptr<DataBonus> bonus = takeOut(collected);
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!bonus || !plane || !plane->getNode() || g->_mgrBattle->getState() == BattleQuit) return;
	if (plane->hp > 0 || !bonus->needsLivingPlane()) bonus->pickUp(*plane, plane->getNode()->pos);
}

void MgrBonus::onlyDestoryBonus(DataBonus* bonus) { takeOut(bonus); }

// Its node is free for others at once.
std::unique_ptr<DataBonus> MgrBonus::takeOut(DataBonus* wanted) {
	const auto found = std::ranges::find(_live, wanted, &std::unique_ptr<DataBonus>::get);
	if (found == _live.end()) return nullptr;
	std::unique_ptr<DataBonus> bonus = std::move(*found);
	_live.erase(found);
	g->_nodePool->returnObject(bonus->resource(), bonus->getNode());
	return bonus;
}

// Takes from the end, so erase() has nothing to shift; nothing is paid.
void MgrBonus::resetBonus() {
	_coins.clear();
	while (!_live.empty()) takeOut(_live.back().get());
	_look.reset();
}
