-- Bosses of the player's fleet and the planet bases they guard. Boss: type x 1000 + advance grade.

INSERT INTO string (id, eng, chs) VALUES
	(106001, 'It guarded the gate. Now it guards you.', '它曾守护星门，如今守护你。'),
	(106002, 'Fast, proud and easily offended.', '迅捷、骄傲、易怒。'),
	(106003, 'Pass stage 3', '通过第3关'),
	(106004, 'Win its chips in PVP raids', '在PVP掠夺中获得碎片'),
	(106005, 'Chip of the Gatekeeper', '守门者碎片'),
	(106006, 'Chip of the Harrier', '猎鹞碎片'),
	(106007, 'Advances its boss.', '用于首领进阶。'),
	(106008, 'Reinforced frame', '强化骨架'),
	(106009, 'More hit points for every level.', '每级提升生命。'),
	(106010, 'It hungers for light. Feed it your enemies.', '它渴望光芒，就用敌人喂饱它。'),
	(106011, 'Chip of the Devourer', '吞噬者碎片');

WITH RECURSIVE
	grades(grade) AS (SELECT 1 UNION ALL SELECT grade + 1 FROM grades WHERE grade < 4),
	bosses(type, name, icon, animation, hint, describe) AS
		(VALUES (1, 102003, 1201, 201, 106003, 106001), (2, 102004, 1202, 202, 106004, 106002),
			(3, 102005, 1203, 203, 106004, 106010))
	INSERT INTO boss (id, `explain`, type, name, icon, animation, hint, describe, life, life_growth, attack, attack_growth,
			armor, armor_growth, crit, crit_growth, toughness, toughness_growth, might, might_growth, tech, skill1, section,
			skill2, skill3, skill4)
		SELECT type * 1000 + grade, '', type, name, icon, animation, hint, describe, 40000 + 10000 * grade, 2000, 1000 * grade, 100,
			10 * grade, 1, 10 * grade, 1, 10 * grade, 1, 2000 * grade, 200, 100, 10000101, 80000, 10000201, 10000301, 10000401
		FROM bosses, grades;

INSERT INTO item_type (id, `explain`, name, id_item_type_type, quality, star, icon, dis, type_dis, rare_dis) VALUES
	(160001, 'boss chip', 106005, 16, 1, 1, 1007, 106007, 101067, 101071),
	(160002, 'boss chip', 106006, 16, 2, 2, 1007, 106007, 101067, 101072),
	(160003, 'boss chip', 106011, 16, 2, 2, 1007, 106007, 101067, 101072);

INSERT INTO boss_advanced (id, `explain`, next_id, gold, chip, chip_num)
	SELECT id, '', CASE WHEN id % 1000 < 4 THEN id + 1 ELSE 0 END, 1000 * (id % 1000), 160000 + type, 10 * (id % 1000) FROM boss;

WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 30)
	INSERT INTO boss_upgrade (Level, Cost_energy, cd, production, storage, base_id)
		SELECT level, 100 * level, 0, 0.1 * level, 10000 + 1000 * level, CASE WHEN level <= 5 THEN level ELSE 0 END FROM levels;

WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 30)
	INSERT INTO boss_tech (id, `explain`, name, describe, effects)
		SELECT 100 + level, '', 106008, 106009, printf('1,%d', 10 * level) FROM levels;

INSERT INTO skills_upgrade (level, cost) VALUES (1, 500), (2, 1000), (3, 2000), (4, 4000);

INSERT INTO base_amount (id, name, base_production) VALUES
	(1, 28001, 0.1),
	(2, 28002, 0.15),
	(3, 28003, 0.2),
	(4, 28004, 0.25),
	(5, 28005, 0.3);
