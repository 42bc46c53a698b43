-- Bosses of the player's fleet and the planet bases they guard. Boss: type x 1000 + advance grade.

INSERT INTO string (id, eng, chs) VALUES
	(106001, 'Ninety-nine years at one gate. Very patient.', '守一道门守了九十九年，很有耐心。'),
	(106002, 'Fast, proud and easily offended.', '飞得快，心气高，一碰就恼。'),
	(106003, 'Pass stage 3', '通过第3关'),
	(106004, 'Five of its chips bring it. Win them in raids.', '集齐五枚碎片，它就会来。去掠夺中赢取。'),
	(106005, 'Chip of the Gatekeeper', '守门者碎片'),
	(106006, 'Chip of the Harrier', '猎鹞碎片'),
	(106010, 'It hungers for light. Feed it your enemies.', '它馋的是光。拿你的敌人喂它吧。'),
	(106011, 'Chip of the Devourer', '吞噬者碎片'),
	(106021, 'The Gatekeeper needs these to advance. Won in raids on bosses of its kind.', '守门者进阶所需，掠夺同类首领时可赢得。'),
	(106022, 'The Harrier needs these to advance. Won in raids on bosses of its kind.', '猎鹞进阶所需，掠夺同类首领时可赢得。'),
	(106023, 'The Devourer needs these to advance. Won in raids on bosses of its kind.', '吞噬者进阶所需，掠夺同类首领时可赢得。');

-- "effect" is what a boss raises for his player, by 0.3 percent a level.
CREATE TEMP TABLE fleet (type, name, hint, describe, chip, tech, chinese_tech, effect, raises, chinese_raises);
INSERT INTO fleet VALUES
	(1, 102003, 106003, 106001, 106005, 'Thick walls', '铜墙铁壁', 15, 'Hit points of your planes', '战机生命'),
	(2, 102004, 106004, 106002, 106006, 'Sharp talons', '锋利之爪', 16, 'Attack of your planes', '战机攻击'),
	(3, 102005, 106004, 106010, 106011, 'Big appetite', '胃口大开', 41, 'Energy of your planets', '星球能量产量');

-- In a raid the enemies 702001 to 702003 have the same values.
WITH RECURSIVE grades(grade) AS (SELECT 1 UNION ALL SELECT grade + 1 FROM grades WHERE grade < 4)
	INSERT INTO boss (id, `explain`, type, name, icon, animation, hint, describe, life, life_growth, attack, attack_growth,
			armor, armor_growth, crit, crit_growth, toughness, toughness_growth, might, might_growth, tech, skill1, section,
			skill2, skill3, skill4)
		SELECT type * 1000 + grade, '', type, name, 1200 + type, 200 + type, hint, describe, 50000, 6000, 2000, 200,
			0.0, 1.0, 0.0, 1.0, 0.0, 1.0, 3400, 200, 100 * type, 10000101, 80000 + type, 10000201, 10000301, 10000401
		FROM fleet, grades;

INSERT INTO item_type (id, `explain`, name, id_item_type_type, quality, star, icon, dis, type_dis, rare_dis)
	SELECT 160000 + type, 'boss chip', chip, 16, type, type, 1210 + type, 106020 + type, 101067, 101070 + min(type, 2) FROM fleet;

INSERT INTO boss_advanced (id, `explain`, next_id, gold, chip, chip_num)
	SELECT id, '', CASE WHEN grade < 4 THEN id + 1 ELSE 0 END, CASE WHEN grade < 4 THEN 1000 * grade ELSE 0 END, 160000 + type,
		CASE WHEN grade < 4 THEN 5 * grade ELSE 0 END
	FROM (SELECT id, type, id % 1000 AS grade FROM boss);

CREATE TEMP TABLE boss_level AS
	WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 30) SELECT level FROM levels;
INSERT INTO boss_upgrade (Level, Cost_energy, cd, production, storage, base_id)
	SELECT level, 100 * level, 60 * level, 0.0051 * level, 10000 + 1000 * level, CASE WHEN level <= 5 THEN level ELSE 0 END
	FROM boss_level;

-- Level 0 is for bosses that the player doesn't have.
INSERT INTO string (id, eng, chs)
	SELECT 106090 + type, tech, chinese_tech FROM fleet
	UNION ALL SELECT 106000 + 100 * type, raises || ' +0.3% a level', '每级' || chinese_raises || '+0.3%' FROM fleet
	UNION ALL SELECT 106000 + 100 * type + level, printf('%s +%.1f%%', raises, 0.3 * level),
		printf('%s+%.1f%%', chinese_raises, 0.3 * level) FROM fleet, boss_level;
INSERT INTO boss_tech (id, `explain`, name, describe, effects)
	SELECT 100 * type + level, '', 106090 + type, 106000 + 100 * type + level, printf('%d,%d', effect, 3 * level)
	FROM fleet, (SELECT 0 AS level UNION ALL SELECT level FROM boss_level);

-- What a skill of the level before costs to raise. Nothing comes after the fifth.
INSERT INTO skills_upgrade (level, cost) VALUES (1, 500), (2, 500), (3, 1000), (4, 2000), (5, 4000), (6, 0);

INSERT INTO base_amount (id, name, base_production)
	SELECT level, 28000 + level, 0.0201 FROM boss_level WHERE level <= 5;
