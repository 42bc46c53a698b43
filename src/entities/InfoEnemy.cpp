/*
 * Reads enemies and the two tables of action rows, which both end up as InfoEnemyAction so that
 * one type serves for either chain. A shared helper makes a fresh row for each id and lets a small
 * function take the other columns. The order in each function must be that of its SELECT.
 */
#include "entities/InfoEnemy.h"

#include <algorithm>

#include "content/readTable.h"

namespace {

// Row needs an id field. It is reset before take runs, so of two rows with the same id the later
// one wins and nothing of the earlier one is left.
template <class Row, class Take>
std::map<int, Row> readAll(const char* reader, const char* sql, const Take& take) {
	std::map<int, Row> rows;
	readTable(reader, sql, [&](int id, IdbEnumerator& columns) {
		Row& row = rows[id] = {};
		row.id = id;
		take(row, columns);
	});
	return rows;
}

void takeEnemy(InfoEnemy& row, IdbEnumerator& columns) {
	int type = 0;
	readColumns(columns, 1, row.name, type, row.id_animation, row.id_effect_explosion, row.id_sound_explosion,
	            row.id_bonus_group, row.hp, row.damage_impact, row.score, row.offset.x, row.offset.y, row.level,
	            row.id_enemy_action, row.enemy_quality, row.v_integer1, row.v_float1, row.defense, row.defense_growth,
	            row.crit, row.crit_growth, row.toughness, row.toughness_growth, row.buff, row.hp_growth,
	            row.damage_impact_growth, row.level_growth, row.mybuff, row.skill);
	// Any other number leaves EnemyNone, which marks an enemy that can't be made.
	if (type >= EnemyNormal && type <= EnemyShield) row.id_enemy_type = static_cast<TypeEnemy>(type);
}

void takeEnemyAction(InfoEnemyAction& row, IdbEnumerator& columns) {
	int times = 0;
	readColumns(columns, 1, row.id_next, row.action, row.action_stage, times, row.delay, row.id_bullet_group,
	            row.bullet_group_delay);
	// Replaces the default of -1, so that how often the movement plays is settled by plays alone.
	row.loop = 0;
	const bool repeats = row.action_stage == 2 || row.action_stage == 4;
	// Only stages 2 and 4 use the count from the table: stage 2 with 5 plays five times, with 0
	// still once. Stage 1 or 3 with 5 plays once, and stage 0 or 7 gives 0, a stop for good.
	row.plays = row.action_stage < 1 || row.action_stage > 4 ? 0 : repeats ? std::max(times, 1) : 1;
}

}  // namespace

std::map<int, InfoEnemy> readEnemies() {
	return readAll<InfoEnemy>(
	    "DbReaderEnemy",
	    "SELECT `id`,`name`,`id_enemy_type`,`id_animation`,`id_effect_explosion`,`id_sound_explosion`,`id_bonus_group`,"
	    "`hp`,`damage_impact`,`score`,`x_offset`,`y_offset`,`level`,`id_enemy_action`,`enemy_quality`,`v_integer1`,"
	    "`v_float1`,`defense`,`defense_growth`,`crit`,`crit_growth`,`toughness`,`toughness_growth`,`buff`,`hp_growth`,"
	    "`damage_impact_growth`,`level_growth`,`mybuff`,`skill` FROM `enemy`",
	    takeEnemy);
}

std::map<int, InfoEnemyAction> readEnemyActions() {
	return readAll<InfoEnemyAction>(
	    "DbReaderEnemy",
	    "SELECT `id`,`id_next`,`action`,`action_stage`,`action_play_time`,`action_delay_time`,`id bullet_group`,"
	    "`bullet_group_delay` FROM `enemy_action`",
	    takeEnemyAction);
}

std::map<int, InfoEnemyAction> readEnemyBossActions() {
	struct Move {
		int id;
		float time = 0;
		int x = 0, y = 0;
	};
	// Read first, because each action row below looks up its move here. The map lives only during
	// this call, so the values are copied and no pointer to a move is kept.
	const auto moves =
	    readAll<Move>("DbReaderEnemyBossMove", "SELECT `id`,`time`,`x_position`,`y_position` FROM `boss_move`",
	                  [](Move& row, IdbEnumerator& columns) { readColumns(columns, 1, row.time, row.x, row.y); });
	return readAll<InfoEnemyAction>(
	    "DbReaderEnemyBossAction",
	    "SELECT `id`,`id_next`,`hold_time`,`action`,`action_delay`,`id_bulletgroup`,`bulletgroup_delay`,`id_boss`,"
	    "`id_boss_move` FROM `boss_action`",
	    [&](InfoEnemyAction& row, IdbEnumerator& columns) {
		    int move = 0;
		    readColumns(columns, 1, row.id_next, row.plays, row.action, row.delay, row.id_bullet_group,
		                row.bullet_group_delay, row.id_boss, move);
		    // Here 0 can't mean a stop: a hold_time of 0 or less becomes 1.
		    row.plays = std::max(row.plays, 1);
		    // Without a move moveTo stays empty, which is not the same as a flight to 0, 0.
		    if (const Move* found = findRow(moves, move)) {
			    row.moveTo = {static_cast<float>(found->x), static_cast<float>(found->y)};
			    row.moveTime = found->time;
		    }
	    });
}
