-- Skills of gods and bosses, and a proving stage that shows whatever a skill can do. Gods: 10000000 + type x 1000 + slot x 100 +
-- level, a friend's 100000000 higher. Bosses: 10000000 + slot x 100 + level.

INSERT INTO string (id, eng, chs) VALUES
	(103001, 'Ring of shots', '环形弹幕'),
	(103002, 'Fires a ring of shots now and then.', '不时射出一圈子弹。'),
	(103003, 'Reinforcements', '增援'),
	(103004, 'Calls in two raiders.', '召来两架掠袭者。'),
	(103005, 'Mend', '修复'),
	(103006, 'Restores hit points when few are left.', '生命不足时恢复生命。'),
	(103007, 'Cinders', '余火'),
	(103008, 'Sets fire to whatever it hits.', '点燃被击中的目标。'),
	(204091, 'Aegis', '神盾'),
	(204092, 'Puts up a shield when the plane is hurt.', '受伤时展开护盾。'),
	(204093, 'Thick skin', '厚甲'),
	(204094, 'Hardly anything hurts it for 5 seconds.', '5秒内几乎不受伤害。'),
	(204095, 'Second wind', '回光返照'),
	(204096, 'Comes back once, with a fifth of its hit points.', '复活一次，恢复五分之一生命。');


-- ---- gods

-- What a god does first. "type" says how "num" counts, "after" is an effect that follows, "cost" the energy.
CREATE TEMP TABLE gift (god, english, chinese, says, tells, icon, does, type, num, target, buff, bullets, after, cost);
INSERT INTO gift VALUES
	(1, 'Starburst', '星芒', 'Rings of green darts.', '射出一圈圈绿色飞镖。', 1301, 1, 1, 0, 0, 0, 3001, 0, 60),
	(2, 'Bulwark', '壁垒', 'Shields the plane.', '为战机展开护盾。', 1302, 22, 1, 0, 1, 0, 0, 0, 60),
	(3, 'Heartbeat', '心跳', 'Restores 30 percent of the hit points.', '恢复30%生命。', 1303, 301, 3, 300, 1, 0, 0, 3015, 80),
	(4, 'Chain lightning', '连锁闪电', 'Jumps from enemy to enemy.', '在敌人之间跳跃。', 1301, 205, 1, 8000, 0, 0, 0, 0, 80),
	(5, 'Slack tide', '平潮', 'Slows the shots of all enemies.', '减慢所有敌弹。', 1302, 0, 1, 0, 1, 6, 0, 0, 60),
	(6, 'Clean sweep', '清场', 'Hurts all enemies and leaves no shot.', '重创全部敌人并清除敌弹。', 1301, 101, 1, 5000, 0, 0, 0, 3006, 100),
	(7, 'Express', '急件', 'Rams a way through the field.', '一路冲撞前进。', 1301, 201, 1, 20000, 1, 0, 0, 0, 100),
	(8, 'High note', '高音', 'Super mode for 5 seconds.', '进入5秒超级模式。', 1301, 25, 1, 0, 1, 0, 0, 0, 80),
	(41, 'Not today', '改日再说', 'Once a fight: back with half the hit points.', '每场战斗一次：以半数生命复活。', 1303, 3, 3, 500, 1, 0, 0, 0, 0);
INSERT INTO string (id, eng, chs)
	SELECT 204100 + god, english, chinese FROM gift UNION ALL SELECT 204200 + god, says, tells FROM gift;

-- The first one waits for the player, and again 10 s after he has used it; Morrow's waits for the plane's death. The others come
-- with the grades, act by themselves and are the same for all gods.
CREATE TEMP TABLE blessing AS
	SELECT god, 1 AS slot, 204100 + god AS name, 204200 + god AS describe, icon, does, type, num, target, buff, bullets, after,
		cost, cost > 0 AS by_hand, CASE WHEN cost > 0 THEN 6 ELSE 24 END AS event, 10 AS threshold,
		CASE WHEN cost > 0 THEN 0 ELSE 9999 END AS rest
	FROM gift
	UNION ALL SELECT god, 2, 204091, 204092, 1302, 22, 1, 0, 1, 0, 0, 0, 0, 0, 2, 2000, 20 FROM gift
	UNION ALL SELECT god, 3, 103005, 103006, 1303, 301, 3, 100, 1, 0, 0, 3015, 0, 0, 3, 300, 30 FROM gift
	UNION ALL SELECT god, 4, 103007, 103008, 1301, 504, 1, 0, 1, 12, 0, 0, 0, 0, 22, 0, 0 FROM gift;

INSERT INTO boss_skills (id, `explain`, name, describe, star, icon, Power, State_type, automatic, probability, Skills_num_max,
		Skills_cd, Num_type, num, Conditions_type, Conditions, bullet_group_id, target, Buff_id1, Skills_animation, cost_energy,
		Card_effects, name_effects)
	SELECT friend + 10000000 + god * 1000 + slot * 100 + 1, '', name, describe, slot, icon, 100, does, by_hand, 1002, by_hand, rest,
		type, num, event, threshold, bullets, target, buff, after, cost,
		ifnull((SELECT id FROM god AS card WHERE by_hand AND card.id = blessing.god * 10000 + 101), 0), slot < 4
	FROM blessing, (SELECT 0 AS friend UNION SELECT 100000000);

-- Aster's darts: three rings, one after the other
INSERT INTO bullet_group (id, id_wave0) VALUES (3001, 3001);
INSERT INTO bullet_wave (id, id_bullet_type, atk_init, atk_growth, create_type) VALUES (3001, 1, 600, 60, 1);
INSERT INTO look (id, table_id, id_look_type, id_animation, id_effect_hit, id_sound_hit) VALUES (3001, 3001, 1, 302, 12002, 1003);
WITH RECURSIVE count(n) AS (SELECT 0 UNION ALL SELECT n + 1 FROM count WHERE n < 71)
	INSERT INTO bullet_data (id, id_wave, frequency, delay, speed, angle_open_fire)
		SELECT 300101 + n, 3001, 1, 0.2 * (n / 24), 700, 15 * (n % 24) + 5 * (n / 24) FROM count;

-- A beam through everybody above the plane, which the turrets get in the proving stage from 602
INSERT INTO bullet_group (id, id_wave0) VALUES (3003, 3003);
INSERT INTO bullet_wave (id, id_bullet_type, atk_init, atk_growth) VALUES (3003, 18, 3000, 300);
INSERT INTO look (id, table_id, id_look_type, id_animation, id_effect_hit, id_sound_hit) VALUES (3003, 3003, 1, 322, 12002, 1003);
INSERT INTO bullet_data (id, id_wave, frequency, speed, angle_open_fire, y_offset) VALUES (300301, 3003, 1, 700, 90, 40);


-- ---- bosses: one for each grade. They act by themselves, sooner with each level

CREATE TEMP TABLE craft (slot, name, icon, does, type, num, event, threshold, rest, bullets, enemies, buff, after);
INSERT INTO craft VALUES
	(1, 103001, 1301, 1, 0, 0, 6, 9, 11, 2012, 0, 0, 0),
	(2, 103003, 1304, 2, 0, 0, 6, 14, 19, 0, 2, 0, 0),
	(3, 204093, 1302, 0, 0, 0, 6, 20, 24, 0, 0, 101, 0),
	(4, 204095, 1303, 3, 3, 200, 3, 0, 9999, 0, 0, 0, 3015);
WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 5)
	INSERT INTO boss_skills (id, `explain`, name, describe, star, icon, Power, State_type, automatic, probability, Skills_cd, Num_type,
			num, Conditions_type, Conditions, bullet_group_id, Enemy_group_id, target, Buff_id1, Buff_id2, Skills_animation,
			name_effects)
		SELECT 10000000 + slot * 100 + level, '', name, name + 1, level - 1, icon, 100 * level, does, 0, 1002,
			CASE event WHEN 6 THEN rest - level ELSE rest END, type, num, event,
			CASE event WHEN 6 THEN threshold - level ELSE threshold END, bullets, enemies, 1, buff,
			buff + (buff > 0), after, 1
		FROM levels, craft;


-- What others in a room of the endless mode cast: one slows the plane, one takes a tenth of its hit points
INSERT INTO boss_skills (id, `explain`, State_type, probability, Num_type, num, target, Buff_id1) VALUES
	(10800001, 'of a room-mate', 56, 1002, 0, 0, 0, 5),
	(10800002, 'of a room-mate', 55, 1002, 2, 100, 0, 0);


-- ---- the proving stage: gnats, who use a skill themselves every few seconds or drop one that acts once the plane has it

-- "wave": who comes together; "own" 1: the gnat's. "type" says how "num" counts. Skill and gnat end in what the skill does.
CREATE TEMP TABLE proof (place INTEGER PRIMARY KEY, wave, does, own, type, num, target, buff);
INSERT INTO proof (wave, does, own, type, num, target, buff) VALUES
	(1, 21, 0, 0, 0, 1, 0), (1, 22, 0, 0, 0, 1, 0), (1, 23, 0, 0, 0, 1, 0), (1, 24, 0, 0, 0, 1, 0), (1, 26, 0, 0, 0, 1, 0),
	(2, 27, 0, 1, 5, 1, 0), (2, 29, 0, 1, 5, 1, 0), (2, 41, 0, 1, 20, 1, 0), (2, 42, 0, 1, 60, 1, 0), (2, 43, 0, 1, 5, 1, 0),
	(3, 0, 1, 0, 0, 0, 13), (3, 1, 1, 0, 0, 0, 0), (3, 3, 1, 3, 500, 0, 0), (3, 301, 1, 3, 300, 1, 0), (3, 2, 1, 0, 0, 0, 0),
	(4, 54, 1, 0, 0, 0, 0), (4, 55, 1, 1, 500, 0, 0), (4, 56, 1, 0, 0, 0, 12), (4, 31, 0, 0, 0, 1, 0), (4, 32, 0, 0, 0, 1, 0),
	(5, 11, 0, 0, 0, 0, 0), (5, 12, 0, 0, 0, 0, 0), (5, 13, 0, 0, 0, 0, 0), (5, 14, 0, 0, 0, 0, 0), (5, 15, 0, 0, 0, 0, 0),
	(6, 16, 0, 0, 0, 0, 0), (6, 18, 0, 0, 0, 0, 0), (6, 33, 0, 0, 0, 1, 0), (6, 34, 0, 0, 0, 0, 0), (6, 25, 0, 0, 0, 1, 0),
	(7, 51, 0, 0, 0, 2, 31), (7, 52, 0, 0, 0, 2, 0), (7, 53, 0, 3, 300, 2, 0), (7, 61, 0, 0, 0, 0, 0), (7, 62, 0, 0, 0, 0, 0),
	(8, 401, 0, 3, 1000, 1, 0), (8, 501, 0, 0, 0, 1, 12), (8, 502, 0, 0, 0, 1, 4), (8, 503, 0, 0, 0, 1, 12), (8, 504, 0, 0, 0, 1, 4),
	(9, 505, 0, 0, 0, 1, 12), (9, 601, 0, 0, 0, 1, 0), (9, 602, 0, 0, 0, 1, 0), (9, 603, 0, 0, 0, 1, 0), (9, 604, 0, 0, 3001, 1, 0),
	(10, 102, 0, 1, 6000, 0, 0), (10, 205, 0, 1, 6000, 0, 0), (10, 206, 0, 0, 0, 1, 0),
	(11, 101, 0, 1, 3000, 0, 0), (11, 201, 0, 1, 20000, 1, 0),
	(12, 17, 0, 2, 900, 0, 0);

-- A wave's victims: the first enemies of these types
CREATE TEMP TABLE victim (wave, type);
INSERT INTO victim VALUES (5, 1), (5, 4), (5, 5), (5, 6), (5, 8), (6, 7), (6, 9), (10, 5), (10, 6), (10, 13), (11, 5), (11, 6), (11, 13);

INSERT INTO boss_skills (id, `explain`, State_type, automatic, probability, Skills_cd, Num_type, num, num1, Conditions_type,
		Conditions, bullet_group_id, Enemy_group_id, target, Buff_id1, Skills_animation)
	SELECT 10900000 + does, 'proves what ' || does || ' does', does, 0, 1002, CASE does WHEN 3 THEN 9999 ELSE 5 END, type, num,
		CASE WHEN does = 602 THEN '3003|3003|3003|3003|3003'
			WHEN does IN (601, 603) THEN '3002|3002|3002|3002|3002' END, CASE does WHEN 3 THEN 3 ELSE 6 END,
		CASE does WHEN 3 THEN 0 ELSE 3 END, CASE does WHEN 1 THEN 2012 ELSE 0 END, does = 2, target, buff,
		CASE does WHEN 3 THEN 3015 ELSE 0 END
	FROM proof;
-- The circle of fire that some shots leave, for 3 s; and such shots, which the plane gets from 601 and 603
INSERT INTO boss_skills (id, `explain`, State_type, probability, num, Skills_animation) VALUES (10000090, 'fire', 605, 1002, 3, 40605);
INSERT INTO bullet_group (id, id_wave0) VALUES (3002, 3002);
INSERT INTO bullet_wave (id, id_bullet_type, atk_init, create_type, v_integer6) VALUES (3002, 1, 300, 1, 1);
INSERT INTO look (id, table_id, id_look_type, id_animation, id_effect_hit, id_sound_hit) VALUES (3002, 3002, 1, 13001, 12002, 1003);
INSERT INTO bullet_data (id, id_wave, frequency, speed, angle_open_fire) VALUES (300201, 3002, 0.8, 700, 90);

INSERT INTO bonus_data (id, id_bonus_type, id_animation, id_sound, speed, range_gravitate, range_spread_out, v_integer1)
	SELECT 1000 + does, 11, 411, 1004, 200, 2000, 0, 10900000 + does FROM proof WHERE own = 0;
INSERT INTO bonus_group (id, id_bonus0, chance0) SELECT 10000 + does, 1000 + does, 1 FROM proof WHERE own = 0;

CREATE TEMP TABLE bearer AS
	SELECT 910000 + does AS enemy, (SELECT count(*) FROM proof AS earlier WHERE earlier.wave = proof.wave AND earlier.place <= proof.place) AS spot, *
	FROM proof;
INSERT INTO enemy (id, name, id_enemy_type, id_animation, id_effect_explosion, id_sound_explosion, id_bonus_group, hp,
		damage_impact, score, x_offset, y_offset, level, id_enemy_action, enemy_quality, skill)
	SELECT enemy, 202012, 12, 222, 201, 1002, CASE own WHEN 0 THEN 10000 + does ELSE 0 END, CASE own WHEN 0 THEN 500 ELSE 5000 END,
		800, 50, x, y - 150, 1, enemy * 10 + 1, 1, CASE own WHEN 1 THEN 10900000 + does ELSE '' END
	FROM bearer JOIN spot ON places = 'top' AND spot.place = spot;
INSERT INTO boss_action (id, id_next, hold_time, `action`, id_bulletgroup)
	SELECT enemy * 10 + 1, enemy * 10 + 2, 1, 'in_top', 2000 FROM bearer UNION SELECT enemy * 10 + 2, 0, 1, 'hover', 2000 FROM bearer;

INSERT INTO tollgate_section (id, id_tollgate_chapter, id_tollgate, name, brief, type, boss_icon, power) VALUES
	(9903, 99, 101, 201003, 201004, 101, 222, 4000);
CREATE TEMP TABLE lesson (id INTEGER PRIMARY KEY, `when`, who, what);
INSERT INTO lesson (`when`, who, what)
	SELECT `when`, who, what FROM (
		SELECT 0 AS wave, 1 AS nth, 0 AS `when`, 102 AS who, 7 AS what
		UNION ALL SELECT DISTINCT wave, 0, 0, 800, 0 FROM proof
		UNION ALL SELECT wave, type, 0, 300, (SELECT min(id) FROM enemy WHERE id_enemy_type = type) FROM victim
		UNION ALL SELECT 12, 1, 1, 500, 102001
		UNION ALL SELECT wave, 20 + spot, CASE spot WHEN 1 THEN 1.5 ELSE 0 END, 300, enemy FROM bearer
		UNION ALL SELECT 99, 1, 1, 905, 0)
	ORDER BY wave, nth;
INSERT INTO tollgate_data (id, id_tollgate_section, `when`, who, what) SELECT 990300 + id, 9903, `when`, who, what FROM lesson;

-- What the player starts himself is heard; so are shields, repairs and new lives, whoever has them.
UPDATE boss_skills SET Skills_sound = CASE State_type WHEN 3 THEN 2013 WHEN 22 THEN 1008 WHEN 301 THEN 1009 ELSE Skills_sound END;
UPDATE boss_skills SET Skills_sound = 2012 WHERE cost_energy > 0;
