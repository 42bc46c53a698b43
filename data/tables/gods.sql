-- Gods, and what the city opens. God: type x 10000 + star x 100 + grade.

INSERT INTO string (id, eng, chs) VALUES
	(105009, 'Raises the grade of its god.', '用于提升对应神将的品阶。');

-- The gods: "hint" tells how each is won.
CREATE TEMP TABLE hero (type, english, chinese, line, chinese_line, rarity, job, hint, chinese_hint, series);
INSERT INTO hero VALUES
	(1, 'Aster', '艾斯特', 'She lights the way for young pilots.', '她为年轻的飞行员照亮前路。', 1, 1301, 'Pass stage 2', '通过第2关', 1),
	(2, 'Tarn', '塔恩', 'He built the old guns, and is sorry.', '旧炮台是他造的，他很抱歉。', 1, 1302, 'Pass stage 5', '通过第5关', 2),
	(3, 'Sorrel', '索蕾尔', 'Has patched up worse than you.', '比你伤得更重的，她也救回来过。', 1, 1303, 'In the temple, for 100 diamonds', '神殿购买：100钻石', 1),
	(4, 'Ferrin', '费林', 'Never misses, and never forgets to say so.', '从不失手，也从不忘记提起。', 2, 1301, 'Pass stage 8', '通过第8关', 2),
	(5, 'Hollis', '霍利斯', 'Thinks five moves ahead, and tells you at the sixth.', '先想五步，到第六步才告诉你。', 2, 1302, 'In the temple, for 500 honour', '神殿购买：500荣誉', 3),
	(6, 'Rowan', '罗文', 'Has yet to meet a problem too large for a bomb.', '至今没遇到过炸弹解决不了的麻烦。', 2, 1301, 'Pass stage 10', '通过第10关', 3),
	(7, 'Pike', '派克', 'Delivers. Mostly himself.', '使命必达，多半是他自己先到。', 3, 1301, 'In the temple, for 300 diamonds', '神殿购买：300钻石', 3),
	(8, 'Lark', '云雀', 'Sang through three wars, and won two.', '唱过三场战争，赢了两场。', 3, 1301, 'In the temple, for 600 diamonds', '神殿购买：600钻石', 4),
	(41, 'Morrow', '莫罗', 'He saw tomorrow, and came back.', '他见过明天，又回到了今天。', 3, 1303, 'In the temple, for 2000 diamonds', '神殿购买：2000钻石', 4);
INSERT INTO string (id, eng, chs)
	SELECT 204300 + type, english, chinese FROM hero UNION ALL SELECT 204400 + type, line, chinese_line FROM hero
	UNION ALL SELECT 204500 + type, hint, chinese_hint FROM hero
	UNION ALL SELECT 204600 + type, 'Chip of ' || english, chinese || '碎片' FROM hero;

INSERT INTO icon (id, file_name) SELECT 24100 + type, 'icon_chip_' || type || '.png' FROM hero
	UNION ALL SELECT 24200 + type, 'icon_voice_' || type || '.png' FROM hero;

-- Stars 1 to 5 and grades 1 to 4 of each. Every further star or grade makes a god 5 percent stronger. A star costs one of each
-- fine material.
WITH RECURSIVE steps(n) AS (SELECT 0 UNION ALL SELECT n + 1 FROM steps WHERE n < 19)
	INSERT INTO god (id, `explain`, name, describe, head_icon, lev_limit, star_cost, grade_cost, skill1, skill2, skill3, skill4,
			atk, atk_growth, hp, hp_growth, defense, defense_growth, crit, crit_growth, toughness, toughness_growth,
			body_icon, suite, rarity, job_icon, level_icon, hint, formulation)
		SELECT type * 10000 + (n / 4 + 1) * 100 + n % 4 + 1, '', 204300 + type, 204400 + type, 24200 + type, 10 * (n % 4 + 1),
			'100012|100022|100032|100042',
			printf('%d,%d', 5000000 + type, CASE n % 4 WHEN 0 THEN 5 WHEN 1 THEN 10 ELSE 20 END),
			10000101 + 1000 * type, 10000201 + 1000 * type, 10000301 + 1000 * type, 10000401 + 1000 * type,
			500 + 25 * further, 50, 5000 + 250 * further, 500, 10 + n, 1, 10 + n, 1, 10 + n, 1, 1100 + type,
			printf('%d|%d|%d|%d', 300001 + 1000 * series, 500001 + 1000 * series, 400001 + 1000 * series, 600001 + 1000 * series),
			rarity, job, 24001 + n % 4, 204500 + type, '301001,1|501001,1|401001,1|601001,1'
		FROM hero, (SELECT n, n / 4 + n % 4 AS further FROM steps);

INSERT INTO item_type (id, `explain`, name, id_item_type_type, quality, star, icon, dis, type_dis, rare_dis, formulation)
	SELECT 5000000 + type, 'chip', 204600 + type, 13, rarity, CASE rarity WHEN 1 THEN 1 WHEN 2 THEN 3 ELSE 4 END, 24100 + type, 105009,
		101067, 101070 + min(rarity, 2), printf('%d,2', 5000000 + type) FROM hero;

-- What a god gives back grows with the VIP level: honour for his levels, most of his chips, and Spars for his stars.
WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 60)
	INSERT INTO god_lv (level, `explain`, cost, refund_vip0, refund_vip1, refund_vip2, refund_vip3, refund_vip4, refund_vip5,
			refund_vip6, refund_vip7, refund_vip8, refund_vip9, refund_vip10)
		SELECT level, '', printf('4,%d', 10 * level), low, low, low, low, middle, middle, middle, high, high, high, high
		FROM (SELECT level, printf('4,0,%d', 3 * level * level) AS low, printf('4,0,%d', 4 * level * level) AS middle,
			printf('4,0,%d', 5 * level * level) AS high FROM levels);

INSERT INTO god_return (id, `explain`, star_refund_vip0, star_refund_vip1, star_refund_vip2, star_refund_vip3, star_refund_vip4,
		star_refund_vip5, star_refund_vip6, star_refund_vip7, star_refund_vip8, star_refund_vip9, star_refund_vip10,
		grade_refund_vip0, grade_refund_vip1, grade_refund_vip2, grade_refund_vip3, grade_refund_vip4, grade_refund_vip5,
		grade_refund_vip6, grade_refund_vip7, grade_refund_vip8, grade_refund_vip9, grade_refund_vip10)
	SELECT id, '', star3, star3, star3, star3, star4, star4, star4, star5, star5, star5, star5,
		grade3, grade3, grade3, grade3, grade4, grade4, grade4, grade5, grade5, grade5, grade5
	FROM (SELECT id,
		printf('7,100011,%d', 3 * stars) AS star3, printf('7,100011,%d', 4 * stars) AS star4, printf('7,100011,%d', 5 * stars) AS star5,
		printf('13,%d,%d', chip, 3 * chips) AS grade3, printf('13,%d,%d', chip, 4 * chips) AS grade4,
		printf('13,%d,%d', chip, 5 * chips) AS grade5
		FROM (SELECT id, id / 100 % 100 - 1 AS stars, 5000000 + id / 10000 AS chip, (1 << (id % 100 - 1)) - 1 AS chips FROM god));

INSERT INTO god_group (groupId, godStr) VALUES (1, '1,2,3'), (2, '4,5,6'), (3, '7,8,41');

-- What a level opens. One without news of its own says "Your city awaits you". Planets and plane groups open one level
-- after their row.
INSERT INTO string (id, eng, chs) VALUES
	(205901, 'Another plane can fly with you', '又一架战机可以编队了'),
	(205902, 'Unions are open', '联盟已开启'),
	(205903, 'The auction is open', '拍卖行已开启');

WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 20)
	INSERT INTO player_lv (id, FunctionId, BaseId, GroupId)
		SELECT level,
			CASE level
				WHEN 2 THEN '1212029' WHEN 3 THEN '1212033' WHEN 4 THEN '1212034,1212031' WHEN 8 THEN '205902'
				WHEN 7 THEN '205901' WHEN 10 THEN '205901' WHEN 13 THEN '205901'
				WHEN 12 THEN '1212028' WHEN 20 THEN '205903' ELSE '1212037' END,
			CASE level WHEN 3 THEN 1 WHEN 5 THEN 2 WHEN 8 THEN 3 WHEN 10 THEN 4 WHEN 13 THEN 5 ELSE 0 END,
			CASE level WHEN 6 THEN 2 WHEN 9 THEN 3 WHEN 12 THEN 4 ELSE 0 END
		FROM levels;

INSERT INTO head (id, icon) VALUES
	(1, 1401), (2, 1402), (3, 1403), (4, 1404), (5, 1405), (6, 1406), (7, 1407), (8, 1408),
	(9, 1409), (10, 1410), (11, 1411), (12, 1412);
