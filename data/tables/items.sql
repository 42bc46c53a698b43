-- What the player flies and collects. Equipment: slot x 100000 + series x 1000 + tier; slots 3 fighter, 4 turrets, 5 armour,
-- 6 wingman. planes.sql tells how it fights.

INSERT INTO string (id, eng, chs) VALUES
	(101043, 'Bomb', '炸弹'),
	(101044, 'Surprise', '惊喜道具'),
	(101058, 'Clears the screen.', '清除全屏敌弹。'),
	(101059, 'Nobody knows what is in it. A new one replaces it.', '没人知道里面是什么。再买一个会替换它。'),
	(101061, 'Fighter', '战机'),
	(101062, 'Turrets', '炮塔'),
	(101063, 'Armour', '装甲'),
	(101064, 'Wingman', '僚机'),
	(101065, 'Material', '材料'),
	(101066, 'Prop', '道具'),
	(101067, 'Chip', '碎片'),
	(101071, 'Common', '普通'),
	(101072, 'Rare', '稀有'),
	(101073, 'Precious', '珍贵'),
	(101081, 'Second wind', '重振旗鼓'),
	(101082, 'Sometimes repairs half of the damage it takes.', '受到伤害时有几率修复一半。');

INSERT INTO item_skill (id, name, dis, id_item_skill_type, id_item_skill_condition, maxlimit, recovery, probability) VALUES
	(1, 101081, 101082, 2, 1, 1000, 0.5, 0.1);


-- ---- equipment

-- The numbers are those of level 1. Attack and defence grow by a tenth with each level, critical by a fifteenth.
CREATE TEMP TABLE piece (slot, series, attack, hp, hp_growth, defence, critical, name, chinese, about, chinese_about);
INSERT INTO piece VALUES
	(3, 1, 1000, 0, 0, 0, 0, 'Dart', '飞镖', 'A light fighter that every pilot starts with.', '每位飞行员最初驾驶的轻型战机。'),
	(4, 1, 500, 0, 0, 0, 0, 'Twin turrets', '双联炮塔', 'Fires to both sides of the hull.', '在机身两侧开火。'),
	(5, 1, 0, 10000, 600, 0, 0, 'Plated hull', '镀层装甲', 'Takes the hits so that you need not.', '替你承受伤害。'),
	(6, 1, 400, 0, 0, 0, 0, 'Sparrow', '麻雀', 'Flies beside you and never tires.', '不知疲倦地伴你飞行。'),
	(3, 2, 1100, 0, 0, 0, 0, 'Halberd', '长戟', 'Heavy and slow, with a gun to match.', '沉重缓慢，但火力强劲。'),
	(4, 2, 500, 0, 0, 0, 0, 'Hammer turrets', '重锤炮塔', 'Their shells burst into splinters.', '炮弹会炸成碎片。'),
	(5, 2, 0, 14000, 900, 100, 0, 'Anvil hull', '铁砧装甲', 'Thick enough to argue with.', '厚得足以跟敌人讲道理。'),
	(6, 2, 400, 0, 0, 0, 0, 'Raven', '渡鸦', 'Its shots take their time, then hurry.', '子弹起步不慌，随后飞快。'),
	(3, 3, 1100, 0, 0, 0, 150, 'Sickle', '弯镰', 'What it throws comes back.', '掷出去的还会飞回来。'),
	(4, 3, 600, 0, 0, 0, 0, 'Hound turrets', '猎犬炮塔', 'Their shots find the way by themselves.', '弹头自己会找路。'),
	(5, 3, 0, 15000, 1000, 0, 0, 'Meshed hull', '网纹装甲', 'Light as a net, and as hard to tear.', '轻如网，也韧如网。'),
	(6, 3, 500, 0, 0, 0, 0, 'Swift', '雨燕', 'Brings missiles and no patience.', '带着导弹，却没有耐心。'),
	(3, 4, 1400, 0, 0, 0, 0, 'Javelin', '标枪', 'One throw, a whole row.', '一掷贯穿整排。'),
	(4, 4, 700, 0, 0, 0, 0, 'Prism turrets', '棱镜炮塔', 'Burn a line to whatever is in the way.', '灼烧挡路的一切。'),
	(5, 4, 0, 12000, 800, 0, 0, 'Mirror hull', '镜面装甲', 'Shows the enemy what he is up against.', '让敌人看清自己的对手。'),
	(6, 4, 550, 0, 0, 0, 0, 'Crane', '白鹤', 'Sets the air on fire, far ahead of you.', '在远方点燃空气。');

-- A piece that is lifted to the next tier, for gold and so many materials of its kind, goes on with "first_level".
CREATE TEMP TABLE tier (tier, suffix, first_level, last_level, price, price_growth, gold, materials);
INSERT INTO tier VALUES (1, '', 1, 10, 100, 20, 0, 0), (2, ' II', 13, 20, 300, 40, 1500, 4), (3, ' III', 23, 30, 900, 80, 20000, 12);

-- Texts: 203000 + slot x 100 + series x 10, the name + tier
INSERT INTO string (id, eng, chs)
	SELECT 203000 + slot * 100 + series * 10, about, chinese_about FROM piece
	UNION SELECT 203000 + slot * 100 + series * 10 + tier, name || suffix, chinese || trim(suffix) FROM piece, tier;

-- Armour sometimes heals, and the Halberd is the plane to change to when a boss comes.
INSERT INTO item_type (id, `explain`, name, dis, id_item_type_type, quality, star, lev_limit, skill, icon, type_dis, rare_dis,
		usebag, atk_init, atk_growth, hp_init, hp_growth, dps_init, dps_growth, defense, defense_growth, crit, crit_growth,
		sell_price, sell_price_growth)
	SELECT slot * 100000 + series * 1000 + tier, name || suffix, 203000 + slot * 100 + series * 10 + tier,
		203000 + slot * 100 + series * 10, 6, tier - 1, tier - 1, last_level,
		CASE slot * 10 + series WHEN 32 THEN 304 ELSE slot = 5 END, 23000 + 100 * slot + series,
		101058 + slot, 101070 + tier, 1, attack, attack / 10, hp, hp_growth, attack + hp, attack / 10 + hp_growth, defence, defence / 10, critical,
		critical / 15, price, price_growth
	FROM piece, tier;


-- ---- materials

INSERT INTO string (id, eng, chs) VALUES
	(203001, 'Spar', '翼梁'),
	(203002, 'Fine spar', '精制翼梁'),
	(203003, 'Coil', '线圈'),
	(203004, 'Fine coil', '精制线圈'),
	(203005, 'Plate', '装甲板'),
	(203006, 'Fine plate', '精制装甲板'),
	(203007, 'Vane', '尾翼'),
	(203008, 'Fine vane', '精制尾翼'),
	(203011, 'Lifts a fighter to the next tier.', '用于战机进阶。'),
	(203012, 'Lifts turrets to the next tier.', '用于炮塔进阶。'),
	(203013, 'Lifts armour to the next tier.', '用于装甲进阶。'),
	(203014, 'Lifts a wingman to the next tier.', '用于僚机进阶。'),
	(203021, 'Small cell', '小电池'),
	(203022, 'Cell', '电池'),
	(203023, 'Big cell', '大电池'),
	(203024, 'Feeds equipment with experience.', '为装备提供经验。'),
	(203025, 'Lifts a fighter to tier III. Gods take it for their stars.', '用于战机进阶至III阶，也用于神将升星。'),
	(203026, 'Lifts turrets to tier III. Gods take it for their stars.', '用于炮塔进阶至III阶，也用于神将升星。'),
	(203027, 'Lifts armour to tier III. Gods take it for their stars.', '用于装甲进阶至III阶，也用于神将升星。'),
	(203028, 'Lifts a wingman to tier III. Gods take it for their stars.', '用于僚机进阶至III阶，也用于神将升星。'),
	(203031, 'Endless mode: chests', '无尽模式：宝箱'),
	(203032, 'Advance %s', '%s进阶'),
	(203033, 'Where to get it? %s', '获取途径：%s');

INSERT INTO item_type (id, `explain`, name, dis, id_item_type_type, quality, star, exp, icon, type_dis, rare_dis, sell_price) VALUES
	(100011, 'for fighters', 203001, 203011, 7, 1, 1, 0, 23001, 101065, 101071, 10),
	(100012, 'for fighters of tier 2', 203002, 203025, 7, 2, 2, 0, 23011, 101065, 101072, 100),
	(100021, 'for turrets', 203003, 203012, 7, 1, 1, 0, 23002, 101065, 101071, 10),
	(100022, 'for turrets of tier 2', 203004, 203026, 7, 2, 2, 0, 23012, 101065, 101072, 100),
	(100031, 'for armour', 203005, 203013, 7, 1, 1, 0, 23003, 101065, 101071, 10),
	(100032, 'for armour of tier 2', 203006, 203027, 7, 2, 2, 0, 23013, 101065, 101072, 100),
	(100041, 'for wingmen', 203007, 203014, 7, 1, 1, 0, 23004, 101065, 101071, 10),
	(100042, 'for wingmen of tier 2', 203008, 203028, 7, 2, 2, 0, 23014, 101065, 101072, 100),
	(100101, 'experience', 203021, 203024, 8, 0, 0, 100, 23005, 101065, 101071, 10),
	(100102, 'experience', 203022, 203024, 8, 1, 1, 300, 23006, 101065, 101072, 30),
	(100103, 'experience', 203023, 203024, 8, 2, 2, 1000, 23007, 101065, 101073, 100);

INSERT INTO advance_require (id, level, advanced, cost_money, require_item1, item_num1)
	SELECT slot * 100000 + series * 1000 + tier - 1, first_level, slot * 100000 + series * 1000 + tier, gold,
		100000 + 10 * (slot - 2) + tier - 1, materials
	FROM piece, tier WHERE tier > 1;

-- Levels 1 to 29; the highest, 30, has no row. Those of tier III, from 23 on, take four times as much. Level 0 is what a part of
-- level 1 is worth as food.
INSERT INTO advance_exp (level, exp) VALUES (0, 50);
WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 29)
	INSERT INTO advance_exp (level, exp) SELECT level, CASE WHEN level < 23 THEN 50 ELSE 200 END * level FROM levels;


-- ---- props and pilots

INSERT INTO string (id, eng, chs) VALUES
	(205201, 'Head start', '抢跑'),
	(205202, 'Last breath', '最后一口气'),
	(205203, 'Three waves pass by in a sprint.', '冲刺越过三波敌人。'),
	(205204, 'Shot down, the plane sprints on for a wave.', '被击落后再冲过一波敌人。'),
	(205205, 'Open them all', '全部开启'),
	(205206, 'Go on', '继续');

-- Of the bomb: its damage, and more for each point of attack
INSERT INTO item_type (id, `explain`, name, dis, id_item_type_type, quality, star, icon, type_dis, rare_dis, v_int, v_real) VALUES
	(120011, 'bomb', 101043, 101058, 10, 1, 1, 1008, 101066, 101071, 10000, 5),
	(120012, 'surprise of the endless mode', 101044, 101059, 10, 1, 2, 1006, 101066, 101071, 1, 0),
	(120013, 'sprints of the endless mode', 205201, 205203, 10, 1, 1, 25001, 101066, 101071, 1, 0),
	(120014, 'a sprint after death in the endless mode', 205202, 205204, 10, 1, 1, 25002, 101066, 101071, 3, 0);

INSERT INTO captain (id, pro_type, property, property_up, exp, skill, skill_exp, lvup_cost, skillup_cost) VALUES
	(1, 1, 10, 1, 100, 0, 0, 100, 100);
INSERT INTO captain_exp (id, type, lev, exp) VALUES (1, 1, 1, 100);
INSERT INTO captain_exchange (id, captain_id, item_id, num) VALUES (1, 1, 100011, 10);

-- Where it can be won
UPDATE item_type SET in_section = (SELECT group_concat(id) FROM tollgate_section
	WHERE item_type.id IN (reward_icon1, reward_icon2, reward_icon3, reward_icon4));
