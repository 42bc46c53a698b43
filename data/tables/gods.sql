-- Gods, and what the city opens. God: type x 10000 + star x 100 + grade.

INSERT INTO string (id, eng, chs) VALUES
	(105001, 'Aster', '艾斯特'),
	(105002, 'She lights the way for young pilots.', '她为年轻的飞行员照亮前路。'),
	(105003, 'Morrow', '莫罗'),
	(105004, 'He has seen tomorrow and came back.', '他见过明天，又回到了今天。'),
	(105005, 'Pass stage 2', '通过第2关'),
	(105006, 'Win his chips in the lottery', '在抽奖中获得他的碎片'),
	(105007, 'Chip of Aster', '艾斯特碎片'),
	(105008, 'Chip of Morrow', '莫罗碎片'),
	(105009, 'Raises the grade of its god.', '用于提升对应神将的品阶。'),
	(204001, 'Tarn', '塔恩'),
	(204002, 'He built the old guns, and is sorry.', '旧炮台是他造的，他很抱歉。'),
	(204003, 'Ferrin', '费林'),
	(204004, 'Never misses, and never forgets to say so.', '从不失手，也从不忘记提起。'),
	(204005, 'Rowan', '罗文'),
	(204006, 'Has yet to meet a problem too large for a bomb.', '至今没遇到过炸弹解决不了的麻烦。'),
	(204011, 'Pass stage 5', '通过第5关'),
	(204012, 'Pass stage 8', '通过第8关'),
	(204013, 'Pass stage 10', '通过第10关'),
	(204021, 'Chip of Tarn', '塔恩碎片'),
	(204022, 'Chip of Ferrin', '费林碎片'),
	(204023, 'Chip of Rowan', '罗文碎片');

-- Stars 1 to 5 and grades 1 to 4 of each. Every further star or grade makes a god 5 percent stronger.
WITH RECURSIVE
	steps(n) AS (SELECT 0 UNION ALL SELECT n + 1 FROM steps WHERE n < 19),
	gods(type, name, body, rarity, hint, job) AS
		(VALUES (1, 105001, 1101, 1, 105005, 1301), (2, 204001, 1102, 1, 204011, 1302), (4, 204003, 1104, 2, 204012, 1301),
			(6, 204005, 1106, 2, 204013, 1301), (41, 105003, 1141, 3, 105006, 1303))
	INSERT INTO god (id, `explain`, name, describe, head_icon, lev_limit, star_cost, grade_cost, skill1, skill2, skill3, skill4,
			atk, atk_growth, hp, hp_growth, defense, defense_growth, crit, crit_growth, toughness, toughness_growth,
			body_icon, suite, rarity, job_icon, level_icon, hint, formulation)
		SELECT type * 10000 + (n / 4 + 1) * 100 + n % 4 + 1, '', name, name + 1, body, 10 * (n % 4 + 1),
			'100011|100021', printf('%d,%d', 5000000 + type, 10 * (n % 4 + 1)),
			10000101 + 1000 * type, 10000201 + 1000 * type, 10000301 + 1000 * type, 10000401 + 1000 * type,
			500 + 25 * further, 50, 5000 + 250 * further, 500, 10 + n, 1, 10 + n, 1, 10 + n, 1,
			body, '301001|401001|501001|601001', rarity, job, 24001 + n % 4, hint, '100011,5|100021,5'
		FROM gods, (SELECT n, n / 4 + n % 4 AS further FROM steps);

INSERT INTO item_type (id, `explain`, name, id_item_type_type, quality, star, icon, dis, type_dis, rare_dis, formulation) VALUES
	(5000001, 'chip', 105007, 13, 1, 1, 1007, 105009, 101067, 101071, '100011,5|100021,5'),
	(5000002, 'chip', 204021, 13, 1, 1, 1007, 105009, 101067, 101071, '100011,5|100021,5'),
	(5000004, 'chip', 204022, 13, 2, 2, 1007, 105009, 101067, 101072, '100011,5|100021,5'),
	(5000006, 'chip', 204023, 13, 2, 2, 1007, 105009, 101067, 101072, '100011,5|100021,5'),
	(5000041, 'chip', 105008, 13, 3, 4, 1007, 105009, 101067, 101072, '100011,10|100021,10');

WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 60)
	INSERT INTO god_lv (level, `explain`, cost, refund_vip0, refund_vip1, refund_vip2, refund_vip3, refund_vip4, refund_vip5,
			refund_vip6, refund_vip7, refund_vip8, refund_vip9, refund_vip10)
		SELECT level, '', printf('4,%d', 10 * level), low, low, low, low, middle, middle, middle, high, high, high, high
		FROM (SELECT level, printf('4,0,%d', 3 * level * level) AS low, printf('4,0,%d', 4 * level * level) AS middle,
			printf('4,0,%d', 5 * level * level) AS high FROM levels);

INSERT INTO god_return (id, `explain`, star_refund_vip0, grade_refund_vip0)
	SELECT id, '', printf('7,100011,%d', id / 100 % 100), printf('13,%d,%d', 5000000 + id / 10000, 5 * (id % 100)) FROM god;

INSERT INTO god_group (groupId, godStr) VALUES (1, '1,2,4,6,41');

-- A level without news of its own says "Your city awaits you". Planets and plane groups open one level after their row.
WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 20)
	INSERT INTO player_lv (id, FunctionId, BaseId, GroupId)
		SELECT level,
			CASE level WHEN 2 THEN '1212029' WHEN 3 THEN '1212033' WHEN 4 THEN '1212031' WHEN 12 THEN '1212028' ELSE '1212037' END,
			CASE level WHEN 3 THEN 1 WHEN 5 THEN 2 WHEN 8 THEN 3 WHEN 10 THEN 4 WHEN 13 THEN 5 ELSE 0 END,
			CASE level WHEN 6 THEN 2 WHEN 9 THEN 3 WHEN 12 THEN 4 ELSE 0 END
		FROM levels;

INSERT INTO head (id, icon) VALUES
	(1, 1401), (2, 1402), (3, 1403), (4, 1404), (5, 1405), (6, 1406), (7, 1407), (8, 1408);
