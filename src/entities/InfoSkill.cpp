/*
 * Reads the skills and the groups of enemies that skills call in, each into a map by id. Every row
 * starts from its defaults, so a repeated id keeps only what its last row says.
 */
#include "entities/InfoSkill.h"

#include <cstdlib>

#include "app/utils/uiText.h"
#include "content/readTable.h"
#include "engine/Engine.h"

std::map<int, InfoSkill> readSkills() {
	const char* sql =
	    "SELECT `id`,`name`,`describe`,`type`,`species`,`star`,`icon`,`Power`,`State_type`,`automatic`,`probability`,"
	    "`Skills_num_max`,`Skills_cd`,`Num_type`,`num`,`num1`,`Conditions_type`,`Conditions`,`Release_type`,`Release`,"
	    "`bullet_group_id`, `Enemy_group_id`,`target`,`Buff_id1`,`Buff_id2`,`Buff_id3`,`Buff_id4`,`Skills_animation`,"
	    "`Skills_sound`,`Skills_cut_animation`,`Skills_animation2`,`Skills_animation3`, `cost_energy`, `Skill2`, "
	    "`Card_effects`, `name_effects` FROM `boss_skills`";
	log("sql skill : %s", sql);
	std::map<int, InfoSkill> rows;
	readTable("DbReaderBossSkill", sql, [&](int id, IdbEnumerator& columns) {
		InfoSkill& row = rows[id] = {};
		row.id = id;
		auto& buffs = row.Buff_id;
		// A place for the five columns that are read but not kept. Reading goes by position, so
		// leaving one out would shift all values after it.
		int unused = 0;
		readColumns(columns, 1, row.name, row.describe, unused, unused, row.star, row.icon, row.Power, row.State_type,
		            row.automatic, row.probability, row.Skills_num_max, row.Skills_cd, row.Num_type, row.num, row.num1,
		            row.Conditions_type, row.Conditions, unused, unused, row.bullet_group_id, row.Enemy_group_id,
		            row.target, buffs[0], buffs[1], buffs[2], buffs[3], row.Skills_animation, row.Skills_sound, unused,
		            row.Skills_animation2, row.Skills_animation3, row.cost_energy, row.Skill2, row.Card_effects,
		            row.name_effects);
	});
	return rows;
}

std::map<int, InfoEnemyGroup> readEnemyGroups() {
	const char* sql = "SELECT `id`, `type`, `id_enemy`, `delay` FROM `enemy_group`";
	std::map<int, InfoEnemyGroup> rows;
	readTable("DbReaderEnemyGroup", sql, [&](int id, IdbEnumerator& columns) {
		InfoEnemyGroup& row = rows[id] = {};
		row.id = id;
		std::string codes;
		readColumns(columns, 1, row.type, codes, row.delay);
		// The text "301|302" becomes the codes 301 and 302, in that order. A piece that doesn't
		// begin with a number becomes 0.
		for (const std::string& code : uiGlobalStringSplit(codes, "|")) row.codes.push_back(std::atoi(code.c_str()));
	});
	return rows;
}
