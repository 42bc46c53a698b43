-- What the player flies and collects. Equipment: slot x 100000 + series x 1000 + tier; slots 3 fighter, 4 turrets,
-- 5 armour, 6 wingman.

INSERT INTO string (id, eng, chs) VALUES
	(101001, 'Dart', '飞镖'),
	(101002, 'Dart II', '飞镖II'),
	(101003, 'Halberd', '长戟'),
	(101011, 'Twin turrets', '双联炮塔'),
	(101012, 'Twin turrets II', '双联炮塔II'),
	(101021, 'Plated hull', '镀层装甲'),
	(101022, 'Plated hull II', '镀层装甲II'),
	(101031, 'Sparrow', '麻雀'),
	(101032, 'Sparrow II', '麻雀II'),
	(101041, 'Alloy', '合金'),
	(101042, 'Power cell', '能量电池'),
	(101043, 'Bomb', '炸弹'),
	(101044, 'Surprise', '惊喜道具'),
	(101051, 'A light fighter that every pilot starts with.', '每位飞行员最初驾驶的轻型战机。'),
	(101052, 'Heavy and slow, with a gun to match.', '沉重缓慢，但火力强劲。'),
	(101053, 'Fires to both sides of the hull.', '在机身两侧开火。'),
	(101054, 'Takes the hits so that you need not.', '替你承受伤害。'),
	(101055, 'Flies beside you and never tires.', '不知疲倦地伴你飞行。'),
	(101056, 'Needed to advance equipment.', '用于装备进阶。'),
	(101057, 'Feeds equipment with experience.', '为装备提供经验。'),
	(101058, 'Clears the screen.', '清除全屏敌弹。'),
	(101059, 'Nobody knows what it does before it is opened.', '打开之前没人知道它的作用。'),
	(101061, 'Fighter', '战机'),
	(101062, 'Turrets', '炮塔'),
	(101063, 'Armour', '装甲'),
	(101064, 'Wingman', '僚机'),
	(101065, 'Material', '材料'),
	(101066, 'Prop', '道具'),
	(101067, 'Chip', '碎片'),
	(101071, 'Common', '普通'),
	(101072, 'Rare', '稀有'),
	(101081, 'Second wind', '重振旗鼓'),
	(101082, 'Sometimes repairs a part of the damage it takes.', '受到伤害时有几率修复一部分。');

INSERT INTO item_type (id, `explain`, name, id_item_type_type, quality, lev_limit, skill, atk_init, atk_growth, hp_init,
		hp_growth, star, icon, dis, sell_price, sell_price_growth, type_dis, dps_init, dps_growth, usebag, in_section, rare_dis) VALUES
	(301001, 'first fighter', 101001, 6, 1, 20, 0, 100, 10, 0, 0, 0, 1001, 101051, 100, 20, 101061, 100, 10, 1, '', 101071),
	(301002, 'first fighter, tier 2', 101002, 6, 2, 40, 0, 200, 15, 0, 0, 1, 1001, 101051, 300, 40, 101061, 200, 15, 1, '', 101071),
	(302001, 'heavy fighter', 101003, 6, 2, 20, 0, 150, 15, 0, 0, 2, 1001, 101052, 300, 40, 101061, 150, 15, 1, '3', 101072),
	(401001, 'first turrets', 101011, 6, 1, 20, 0, 50, 5, 0, 0, 0, 1002, 101053, 80, 15, 101062, 50, 5, 1, '1', 101071),
	(401002, 'first turrets, tier 2', 101012, 6, 2, 40, 0, 100, 8, 0, 0, 1, 1002, 101053, 200, 30, 101062, 100, 8, 1, '', 101071),
	(501001, 'first armour', 101021, 6, 1, 20, 1, 0, 0, 1000, 100, 0, 1003, 101054, 80, 15, 101063, 0, 0, 1, '2', 101071),
	(501002, 'first armour, tier 2', 101022, 6, 2, 40, 1, 0, 0, 2000, 150, 1, 1003, 101054, 200, 30, 101063, 0, 0, 1, '', 101071),
	(601001, 'first wingman', 101031, 6, 1, 20, 0, 40, 4, 0, 0, 0, 1004, 101055, 80, 15, 101064, 40, 4, 1, '3', 101071),
	(601002, 'first wingman, tier 2', 101032, 6, 2, 40, 0, 80, 6, 0, 0, 1, 1004, 101055, 200, 30, 101064, 80, 6, 1, '', 101071);

INSERT INTO item_type (id, `explain`, name, id_item_type_type, quality, exp, star, icon, dis, sell_price, type_dis, usebag,
		in_section, rare_dis, v_int, v_real) VALUES
	(100011, 'advance material', 101041, 7, 1, 0, 0, 1005, 101056, 10, 101065, 1, '1,2,3', 101071, 0, 0),
	(100021, 'experience material', 101042, 8, 1, 100, 0, 1005, 101057, 10, 101065, 1, '1,2', 101071, 0, 0),
	(120011, 'endless bomb: damage, and more for each point of attack', 101043, 10, 1, 0, 1, 1008, 101058, 0, 101066, 0, '', 101071, 1000, 5),
	(120012, 'endless random prop', 101044, 10, 1, 0, 2, 1006, 101059, 0, 101066, 0, '', 101071, 1, 0);

INSERT INTO item_skill (id, name, dis, id_item_skill_type, id_item_skill_condition, maxlimit, recovery, probability) VALUES
	(1, 101081, 101082, 2, 1, 200, 0.5, 0.1);

INSERT INTO advance_require (id, level, advanced, cost_money, require_item1, item_num1) VALUES
	(301001, 20, 301002, 1000, 100011, 3),
	(401001, 20, 401002, 800, 100011, 2),
	(501001, 20, 501002, 800, 100011, 2),
	(601001, 20, 601002, 800, 100011, 2);

-- Levels 1 to 39; the highest, 40, has no row.
WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 39)
	INSERT INTO advance_exp (level, exp) SELECT level, 50 * level FROM levels;

INSERT INTO captain (id, pro_type, property, property_up, exp, skill, skill_exp, lvup_cost, skillup_cost) VALUES
	(1, 1, 10, 1, 100, 0, 0, 100, 100);
INSERT INTO captain_exp (id, type, lev, exp) VALUES (1, 1, 1, 100);
INSERT INTO captain_exchange (id, captain_id, item_id, num) VALUES (1, 1, 100011, 10);
