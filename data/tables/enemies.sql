-- Enemies with what they do, what they drop and how much they may hurt; and the scripts of the stages, made of the waves in
-- campaign.sql, which call them.
--
-- Enemy: mark x 100000 + kind x 1000 + weapon x 10 + place; of missiles, seekers and meteorites the end is how many come.
-- Its action rows: type x 1000 + weapon x 10 + step. A boss has a number of its own and ten action rows.

INSERT INTO string (id, eng, chs) VALUES
	(102003, 'Gatekeeper', '守门者'),
	(102004, 'Harrier', '猎鹞'),
	(102005, 'Devourer', '吞噬者');


-- ---- kinds

CREATE TEMP TABLE kind (kind, type, word, english, chinese, places, animation, hp, impact, defence, bonus);
INSERT INTO kind VALUES
	(1, 1, 'raider', 'Raider', '掠袭者', 'top', 211, 1200, 1000, 0, 1),
	(4, 4, 'meteorite', 'Meteorite', '陨石', 'falling', 214, 1200, 1000, 0, 1),
	(5, 5, 'sentry', 'Sentry', '哨炮', 'high', 215, 3000, 1200, 0, 1),
	(6, 6, 'hauler', 'Hauler', '货船', 'lane', 216, 2600, 1200, 0, 2),
	(7, 7, 'fire', 'Drifting fire', '流火', 'through', 217, 100, 1200, 0, 0),
	(8, 8, 'cloud', 'Dust cloud', '尘云', 'mist', 218, 100, 0, 0, 0),
	(9, 9, 'firestone', 'Firestone', '火石', 'across', 219, 1500, 1200, 0, 1),
	(10, 10, 'seeker', 'Seeker', '追踪导弹', 'falling', 12011, 500, 1800, 0, 0),
	(11, 11, 'battery', 'Battery', '炮台', 'low', 221, 4000, 1200, 0, 1),
	(12, 12, 'gnat', 'Gnat', '飞蚊', 'above', 222, 600, 800, 0, 1),
	(13, 13, 'beetle', 'Beetle', '甲虫', 'top', 223, 3500, 1200, 50, 1),
	(14, 14, 'moth', 'Moth', '夜蛾', 'top', 224, 3000, 1000, 0, 1),
	(15, 15, 'ward', 'Ward', '盾卫', 'beside', 225, 3000, 1000, 0, 1),
	(16, 6, 'supply', 'Supply ship', '补给船', 'lane', 216, 4000, 1200, 0, 4),
	(30, 3, 'missile', 'Missile', '导弹', 'falling', 213, 500, 1800, 0, 0);
INSERT INTO string (id, eng, chs) SELECT 202000 + kind, english, chinese FROM kind;

-- Where they go, and the first step of the way there, as below
CREATE TEMP TABLE spot (places, place, x, y, first);
INSERT INTO spot VALUES
	('top', 1, -200, 250, 8), ('top', 2, -100, 340, 1), ('top', 3, 0, 250, 1), ('top', 4, 100, 340, 1), ('top', 5, 200, 250, 9),
	-- a row above those, so that both can come at once
	('above', 1, -200, 400, 8), ('above', 2, -100, 440, 1), ('above', 3, 0, 400, 1), ('above', 4, 100, 440, 1),
	('above', 5, 200, 400, 9), ('above', 6, 0, 320, 1),
	('lane', 1, 0, 120, 8), ('lane', 2, 0, 150, 9), ('lane', 3, 0, 130, 8), ('lane', 4, 0, 160, 9), ('lane', 5, 0, 140, 8),
	('mist', 1, -130, 220, 0), ('mist', 2, 130, 140, 0), ('mist', 3, -130, 60, 0), ('mist', 4, 130, -20, 0),
	-- these come straight from the edges, odd places from the left
	('high', 1, -260, 140, 1), ('high', 2, 260, 170, 2), ('high', 3, -260, 300, 3), ('high', 4, 260, 360, 4),
	('low', 1, -260, -10, 1), ('low', 2, 260, 60, 2), ('low', 3, -260, 130, 3), ('low', 4, 260, 200, 4),
	('beside', 1, -100, 100, 1), ('beside', 2, 100, 100, 2), ('beside', 3, -220, 90, 3), ('beside', 4, 220, 90, 4),
	('across', 1, 240, -10, 1), ('across', 2, -240, 75, 2), ('across', 3, 240, 160, 3), ('across', 4, -240, 245, 4),
	('through', 1, 400, -60, 1), ('through', 2, -400, -190, 2), ('through', 3, 400, 70, 3), ('through', 4, -400, -320, 4);


-- ---- scripts

-- The places that a shape takes: at the top, elsewhere; of what falls only how many come
CREATE TEMP TABLE shape (word, top, elsewhere, falling);
INSERT INTO shape VALUES
	('one', '3', '1', ''), ('pair', '24', '12', ''), ('three', '234', '', ''), ('corners', '15', '34', ''),
	('five', '12345', '', ''), ('2', '', '', '2'), ('3', '', '', '3'), ('4', '1245', '', '4'), ('5', '12345', '', '5'),
	('6', '123456', '', '');

-- Every group that a wave can name, with its enemies but for their mark. Elsewhere "one" takes the next place each time.
CREATE TEMP TABLE squad AS
	SELECT rtrim(shape.word || ' ' || kind.word || ' ' || armed.word) AS words, kind * 1000 + weapon * 10 + place AS enemy,
		instr(CASE WHEN places IN ('top', 'above') THEN top WHEN places = 'falling' THEN falling ELSE elsewhere END, place) AS nth,
		places NOT IN ('top', 'above') AND shape.word = 'one' AS moves_on
	FROM shape, kind, (SELECT place FROM spot WHERE places = 'above'),
		(SELECT 0 AS weapon, '' AS word UNION SELECT min(number), word FROM weapon GROUP BY word) AS armed
	WHERE nth > 0;

-- The waves cut into their groups
CREATE TEMP TABLE part AS
	WITH RECURSIVE cut(stage, number, part, rest) AS (
		SELECT stage, 0, '', '| ' || replace(replace(replace(waves, ',', ';,'), ' +', ';+'), ' |', ';|') || ';' FROM battle
		UNION ALL
		SELECT stage, number + 1, substr(rest, 1, instr(rest, ';') - 1), substr(rest, instr(rest, ';') + 1)
		FROM cut WHERE rest <> '')
	SELECT stage, number, substr(part, 1, 1) AS sign, substr(part, 3) AS words,
		CASE substr(part, 1, 1) WHEN '|' THEN 1 WHEN ',' THEN 1.5 ELSE 0 END AS pause
	FROM cut WHERE number > 0;

-- Each group with the enemies that it brings. A name that no squad has stays as it is; the packer refuses it as no number.
CREATE TEMP TABLE arrival AS
	SELECT stage, number, nth, CASE nth WHEN 1 THEN pause ELSE 0 END AS pause, ifnull(mark * 100000 + enemy + moves_on * (
			SELECT count(*) FROM part AS earlier
			WHERE earlier.stage = part.stage AND earlier.words = part.words AND earlier.number < part.number) % 4, words) AS enemy
	FROM part JOIN battle USING (stage) LEFT JOIN squad USING (words) WHERE words NOT IN ('', 'boss');

-- who: 100 music, 102 background, 300 enemy, 500 boss, 800 wait for all enemies, 820 boss of a PVP stage, 905 end
CREATE TEMP TABLE line (id INTEGER PRIMARY KEY, stage, `when`, who, what);
INSERT INTO line (stage, `when`, who, what)
	SELECT stage, pause, who, what FROM (
		SELECT stage, 0 AS number, 1 AS nth, 0 AS pause, 102 AS who, sky AS what FROM battle WHERE sky > 0
		UNION ALL SELECT stage, 0, 2, 0, 100, monster_sound FROM battle JOIN map ON map.id = sky
		UNION ALL SELECT stage, number, 0, 0, 800, 0 FROM part WHERE sign = '|' AND number > 1
		UNION ALL SELECT stage, number, nth, pause, 300, enemy FROM arrival
		UNION ALL SELECT stage, number, 1, 0, 100, 103 FROM part WHERE words = 'boss'
		UNION ALL SELECT stage, number, 2, pause, 500, boss FROM part JOIN battle USING (stage) WHERE words = 'boss'
		UNION ALL SELECT stage, 100, 1, 1, 905, 0 FROM battle)
	ORDER BY stage, number, nth;
INSERT INTO tollgate_data (id, id_tollgate_section, `when`, who, what)
	SELECT stage * 100 + 1 + id - (SELECT min(id) FROM line AS first WHERE first.stage = line.stage), stage, `when`, who, what
	FROM line;

-- Raids: the boss that the other player has, and haulers who bring him something every few seconds. Whoever is quick gets
-- nothing of it.
CREATE TEMP TABLE raid (stage, sky, boss);
INSERT INTO raid VALUES (80000, 1, 702001), (80001, 1, 702001), (80002, 4, 702002), (80003, 6, 702003);
INSERT INTO tollgate_data (id, id_tollgate_section, `when`, who, what)
	SELECT stage * 100 + 1, stage, 0, 102, sky FROM raid
	UNION SELECT stage * 100 + 2, stage, 1, 820, boss FROM raid
	UNION SELECT stage * 100 + 2 + place, stage, CASE place WHEN 1 THEN 5 ELSE 12 END, 300, 706000 + place
		FROM raid, spot WHERE places = 'lane'
	UNION SELECT stage * 100 + 8, stage, 0, 800, 0 FROM raid;


-- ---- the enemies that the scripts call

CREATE TEMP TABLE strength (mark, hp_factor, impact_factor, level);
INSERT INTO strength VALUES (1, 1.5, 1, 1), (2, 2.5, 1.6, 7), (3, 4.2, 2.6, 17), (4, 5, 4, 31),
	(7, 1, 1, 5); -- of raids, where all grows with the boss's level

-- From the edges the game moves them: guns and wards to their places, fire to the other edge, firestones to and fro.
CREATE TEMP TABLE way (places, seconds, pause);
INSERT INTO way VALUES ('high', 1.2, 0), ('low', 1.2, 0), ('beside', 1.2, 0), ('across', 5, 3.5), ('through', 14, 12.5);

-- Batteries on the right have a gate of their own.
CREATE TEMP TABLE called AS
	SELECT what AS id, what / 100000 AS mark, what % 10 AS place, kind.*,
		CASE WHEN type = 11 AND what % 2 = 0 THEN 16 ELSE what / 10 % 100 END AS weapon
	FROM (SELECT DISTINCT what FROM tollgate_data WHERE who = 300) JOIN kind ON kind = what / 1000 % 100;

INSERT INTO enemy (id, name, id_enemy_type, id_animation, id_effect_explosion, id_sound_explosion, id_bonus_group, hp,
		damage_impact, score, x_offset, y_offset, level, id_enemy_action, enemy_quality, v_integer1, v_float1, defense)
	SELECT id, 202000 + kind, type, animation, CASE WHEN hp < 3000 THEN 201 ELSE 12004 END,
		CASE WHEN hp < 3000 THEN 1002 ELSE 1005 END, bonus, hp * hp_factor, impact * impact_factor,
		10 * CAST(hp * hp_factor / 150 AS INTEGER),
		CASE WHEN seconds IS NULL THEN x WHEN place % 2 THEN -400 ELSE 400 END, y, level,
		CASE first WHEN 0 THEN 0 ELSE type * 1000 + weapon * 10 + ifnull(first, 1) END, 1, 1, 0.3, defence
	FROM called JOIN strength USING (mark) LEFT JOIN spot USING (places, place) LEFT JOIN way USING (places);


-- ---- what they do

CREATE TEMP TABLE armed AS SELECT DISTINCT type, places, weapon, type * 1000 + weapon * 10 AS base FROM called;

-- "fires": 1 its weapon, -1 nothing any more, 0 goes on as before
CREATE TEMP TABLE step (type, number, next, movement, times, fires);
INSERT INTO step VALUES
	(1, 2, 3, 'sway', 3, 1), (1, 3, 0, 'dive', 1, -1),
	(3, 1, 0, 'fall', 1, 0),
	(4, 1, 0, 'fall', 1, 0),
	(5, 6, 6, 'fire', 1, 1),
	(6, 2, 0, 'cross', 1, 0),
	(10, 1, 0, 'fall', 1, 0),
	(11, 6, 6, 'fire', 1, 1),
	(12, 2, 0, 'hover', 1, 1),
	(13, 2, 3, 'sink', 1, 1), (13, 3, 0, 'hover', 1, 0),
	(14, 2, 0, 'circle', 1, 1),
	(15, 6, 0, 'hover', 1, 1);
INSERT INTO step
	SELECT DISTINCT type, first, 2, CASE first WHEN 1 THEN 'in_top' WHEN 8 THEN 'in_left' ELSE 'in_right' END, 1, 0
	FROM kind JOIN spot USING (places) WHERE places IN ('top', 'above', 'lane');

CREATE TEMP TABLE act AS
	SELECT type, base + number AS id, CASE next WHEN 0 THEN 0 ELSE base + next END AS next, times, 0.5 * (fires = 1) AS wait,
		CASE fires WHEN 1 THEN 2000 + weapon WHEN -1 THEN 2000 ELSE 0 END AS bullets,
		movement || CASE movement WHEN 'fire' THEN '_' || (SELECT word FROM weapon WHERE number = weapon) ELSE '' END AS movement
	FROM armed JOIN step USING (type);
INSERT INTO enemy_action (id, id_next, `action`, action_stage, action_play_time, `id bullet_group`, bullet_group_delay)
	SELECT id, next, movement, 1 + (times > 1), times, bullets, wait FROM act WHERE type IN (1, 3, 4, 10);
INSERT INTO boss_action (id, id_next, hold_time, `action`, id_bulletgroup, bulletgroup_delay)
	SELECT id, next, times, movement, bullets, wait FROM act WHERE type NOT IN (1, 3, 4, 10);

INSERT INTO boss_move (id, time, x_position, y_position)
	SELECT base + place, seconds, x, y FROM armed JOIN way USING (places) JOIN spot USING (places);
INSERT INTO boss_action (id, id_next, hold_time, `action`, action_delay, id_boss_move)
	SELECT base + place, CASE places WHEN 'through' THEN 0 WHEN 'across' THEN base + place % 4 + 1 ELSE base + 6 END, 1,
		'hover', pause, base + place
	FROM armed JOIN way USING (places) JOIN spot USING (places);


-- ---- bosses

-- "first", "second" and "third" are weapons, for 6 s each; 1311 is 13 and 11 at once. "next" is the form that follows.
CREATE TEMP TABLE form (id, name, animation, explosion, mark, hp, next, first, second, third);
INSERT INTO form VALUES
	(102001, 102003, 201, 107, 1, 100000, 0, 10, 1301, 1011),
	(202002, 102004, 202, 111, 2, 160000, 0, 11, 10, 1311),
	(302002, 102004, 202, 111, 3, 140000, 302012, 11, 10, 0),
	(302012, 102004, 204, 111, 3, 200000, 0, 12, 1113, 1014),
	(402003, 102005, 203, 111, 4, 350000, 402013, 10, 1311, 12),
	(402013, 102005, 205, 111, 4, 470000, 0, 15, 1211, 1314),
	-- at night
	(502001, 102003, 201, 107, 4, 360000, 0, 1310, 1211, 1511),
	(502002, 102004, 202, 111, 4, 280000, 0, 11, 10, 1311),
	(602002, 102004, 202, 111, 4, 115000, 602012, 11, 10, 0),
	(602012, 102004, 204, 111, 4, 160000, 0, 12, 1113, 1014),
	-- in the endless mode, where the Harrier of 1006 flies, too
	(202001, 102003, 201, 107, 2, 55000, 0, 10, 13, 1011),
	(202022, 102004, 202, 111, 2, 80000, 0, 11, 10, 0),
	(202003, 102005, 203, 111, 2, 125000, 0, 10, 1311, 12),
	-- of other players
	(702001, 102003, 201, 107, 7, 50000, 0, 17, 1318, 1218),
	(702002, 102004, 202, 111, 7, 50000, 0, 18, 1718, 1418),
	(702003, 102005, 203, 111, 7, 50000, 0, 1718, 1318, 1218);

INSERT INTO enemy (id, name, id_enemy_type, id_animation, id_effect_explosion, id_sound_explosion, id_bonus_group, hp,
		damage_impact, score, x_offset, y_offset, level, id_enemy_action, enemy_quality)
	SELECT id, name, 2, animation, explosion, 1005, 3, hp, 2000 * impact_factor, hp / 10, 0, 300, level, id * 10 + 1, 1
	FROM form JOIN strength USING (mark);
UPDATE enemy SET hp_growth = 6000, damage_impact_growth = 200, level_growth = 1, defense_growth = 1 WHERE id / 1000 = 702;
UPDATE enemy SET hp_growth = 400 WHERE id / 1000 = 706;

CREATE TEMP TABLE pattern AS
	SELECT id * 10 AS base, next, 1 AS number, 2 + (third > 0) AS patterns, first AS weapon, 'boss_sway' AS movement FROM form
	UNION ALL SELECT id * 10, next, 2, 2 + (third > 0), second, 'boss_reach' FROM form
	UNION ALL SELECT id * 10, next, 3, 3, third, 'boss_sway' FROM form WHERE third > 0;
INSERT INTO bullet_group (id, id_wave0, id_wave1)
	SELECT DISTINCT 200000 + weapon, 2000 + weapon / 100, 2000 + weapon % 100 FROM pattern WHERE weapon > 100;

-- A boss comes in, then announces each pattern and plays it, again and again. A second form stands up where the first one
-- died, and so must fly back to the middle first.
INSERT INTO boss_move (id, time, x_position, y_position) SELECT next * 10 + 2, 1.0, 0, 300 FROM form WHERE next > 0;
INSERT INTO boss_action (id, id_next, hold_time, `action`, id_bulletgroup, id_boss)
	SELECT id * 10 + 1, id * 10 + 2, 1, CASE WHEN id IN (SELECT next FROM form) THEN 'Super' ELSE 'Begin' END, 0, next FROM form
	UNION ALL SELECT base + 2 * number, base + 2 * number + 1, 1, 'boss_tell', 2000, next FROM pattern
	UNION ALL SELECT base + 2 * number + 1, base + 2 + 2 * number % (2 * patterns), 1, movement,
		CASE WHEN weapon > 100 THEN 200000 ELSE 2000 END + weapon, next FROM pattern;
UPDATE boss_action SET id_boss_move = id WHERE id IN (SELECT next * 10 + 2 FROM form);

-- In a raid he announces the first pattern at the left and the others at the right, and crosses over during the third: whoever
-- doesn't follow him hits little.
CREATE TEMP TABLE dash (number, announced, played);
INSERT INTO dash VALUES (1, -190, -150), (2, 190, 150), (3, 190, -190);
INSERT INTO boss_move (id, time, x_position, y_position)
	SELECT base + 2 * number, 1.0, announced, 300 FROM pattern JOIN dash USING (number) WHERE base / 10000 = 702
	UNION ALL SELECT base + 2 * number + 1, 6.0, played, 300 FROM pattern JOIN dash USING (number) WHERE base / 10000 = 702;
UPDATE boss_action SET id_boss_move = id WHERE id / 10000 = 702 AND id IN (SELECT id FROM boss_move);
UPDATE boss_action SET `action` = 'Stand1', action_delay = 4.0 WHERE id / 10000 = 702 AND `action` IN ('boss_sway', 'boss_reach');


-- ---- drops

INSERT INTO bonus_data (id, id_bonus_type, id_animation, id_sound, speed, range_gravitate, range_spread_out, v_integer1, v_integer2,
		v_float1) VALUES
	(1, 1, 401, 1004, 300, 150, 60, 1, 10, 0),
	(2, 2, 402, 1007, 200, 100, 60, 0, 0, 0),
	(3, 3, 403, 1007, 200, 100, 60, 0, 0, 0),
	(4, 4, 404, 1008, 200, 100, 60, 0, 8, 0),
	(5, 5, 405, 1009, 200, 100, 60, 0, 0, 0.3),
	(6, 6, 406, 1009, 200, 100, 60, 0, 20, 0),
	(7, 7, 407, 1004, 200, 100, 60, 0, 0, 0),
	(8, 8, 408, 2008, 200, 100, 60, 0, 0, 0),
	(9, 9, 409, 1008, 200, 100, 60, 0, 8, 0),
	(10, 10, 410, 1007, 200, 100, 60, 0, 3, 0),
	(11, 11, 411, 1004, 200, 100, 60, 10000101, 0, 0),
	(12, 1, 401, 1004, 300, 150, 120, 20, 10, 0);

-- 1 is for most enemies, 2 for haulers, 3 for bosses, 4 for supply ships; the code asks for the others.
INSERT INTO bonus_group (id, id_bonus0, chance0, id_bonus1, chance1) VALUES
	(1, 1, 0.8, 3, 0.08),
	(3, 12, 1, 3, 1),
	(110, 3, 1, 0, 0),
	(111, 2, 1, 0, 0),
	(120, 5, 1, 0, 0),
	(401, 4, 1, 0, 0),
	(501, 5, 1, 0, 0),
	(801, 8, 1, 0, 0),
	(1001, 10, 1, 0, 0),
	(1101, 9, 1, 0, 0);
INSERT INTO bonus_group (id, id_bonus0, chance0, id_bonusA_0, chanceA_0, id_bonusA_1, chanceA_1, id_bonusA_2, chanceA_2,
		id_bonusA_3, chanceA_3) VALUES
	(2, 3, 1, 5, 3, 6, 3, 2, 1, 4, 1);
INSERT INTO bonus_group (id, id_bonus0, chance0, id_bonus1, chance1, id_bonus2, chance2, id_bonus3, chance3, id_bonus4, chance4) VALUES
	(4, 7, 1, 8, 1, 9, 1, 10, 1, 11, 1);

-- Called by skills
INSERT INTO enemy_group (id, type, id_enemy, delay) VALUES (1, 1, '101032|101034', 0), (2, 2, '101032', 0), (3, 2, '101034', 0.4);


-- ---- damage

INSERT INTO ability_despise (id, type, dalta_lev, usr_atk_mst_min, usr_atk_mst_max, mst_atk_min, mst_atk_max,
		usr_atk_boss_min, usr_atk_boss_max, boss_atk_min, boss_atk_max, skill) VALUES
	(1, 1, -4000, 0.02, 0.3, 0.01, 0.04, 0.002, 0.01, 0.02, 0.06, 1),
	(2, 1, -2000, 0.03, 0.6, 0.02, 0.07, 0.003, 0.02, 0.03, 0.1, 1),
	(3, 1, -1000, 0.04, 1, 0.03, 0.1, 0.004, 0.03, 0.04, 0.13, 1),
	(4, 1, 0, 0.05, 2, 0.04, 0.13, 0.005, 0.045, 0.05, 0.16, 1),
	(5, 1, 1000, 0.06, 3, 0.05, 0.16, 0.006, 0.06, 0.06, 0.2, 1),
	(6, 1, 2000, 0.08, 4, 0.07, 0.2, 0.008, 0.08, 0.08, 0.25, 1),
	(7, 1, 4000, 0.1, 5, 0.1, 0.27, 0.01, 0.1, 0.12, 0.32, 1),
	(8, 1, 1000000, 0.15, 6, 0.16, 0.4, 0.015, 0.15, 0.2, 0.45, 1);
