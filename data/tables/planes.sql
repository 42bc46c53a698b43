-- How equipment fights. Its parts carry the item type ids of items.sql.

INSERT INTO plane (id, name, damage_impact, id_animation, id_effect_explosion, id_sound_explosion, id_weapon1st, id_armor,
		id_weapon2nd, id_plane_wing1, id_plane_wing2) VALUES
	(1, 203311, 5000, 101, 3024, 1010, 301001, 501001, 401001, 6010011, 6010012);

INSERT INTO plane_armor (id, name) SELECT id, name FROM item_type WHERE id / 100000 = 5;

-- The weapon classes. "shots": of a volley, for the bullet levels 0 to 4; "gap" and "spread": points and degrees between two;
-- "body": how a fighter or wingman looks, and from its second tier on.
CREATE TEMP TABLE gun (class, slot, series, kind, shots, every, gap, spread, speed, bullet, body, later_body);
INSERT INTO gun VALUES
	(1, 3, 1, 1, '12345', 0.1, 20, 1, 1200, 301, 101, 102),
	(2, 4, 1, 1, '22222', 0.2, 70, 0, 1000, 302, 0, 0),
	(3, 6, 1, 1, '11111', 0.2, 0, 0, 1000, 303, 111, 112),
	(4, 3, 2, 22, '12233', 0.2, 60, 4, 900, 13001, 103, 103),
	(5, 4, 2, 15, '22222', 0.4, 80, 12, 700, 13002, 0, 0),
	(6, 6, 2, 9, '11111', 0.2, 0, 0, 900, 303, 13012, 13012),
	(7, 3, 3, 6, '12233', 0.2, 40, 4, 1100, 13005, 13011, 13011),
	(8, 4, 3, 2, '22222', 0.4, 80, 50, 800, 13004, 0, 0),
	(9, 6, 3, 3, '11111', 0.4, 0, 0, 900, 13004, 13013, 13013),
	(10, 3, 4, 4, '12233', 0.2, 40, 0, 1100, 13003, 13014, 13014),
	(11, 4, 4, 7, '22222', 0.2, 90, 0, 1000, 321, 0, 0),
	(12, 6, 4, 19, '11111', 0.8, 0, 0, 1000, 324, 13015, 13015);

INSERT INTO plane_weapon1st (id, name, id_animation, id_bullet_normal, id_bullet_upgrade1, id_bullet_upgrade2,
		id_bullet_upgrade3, id_bullet_super, normal_trajectory, atk_interval, damage_impact)
	SELECT id, name, CASE id % 1000 WHEN 1 THEN body ELSE later_body END, 100 * class, 100 * class + 1, 100 * class + 2,
		100 * class + 3, 100 * class + 4, substr(shots, 1, 1), every, 5000
	FROM item_type JOIN gun ON id / 1000 = slot * 100 + series WHERE slot = 3;

INSERT INTO plane_weapon2nd (id, name, id_bullet_normal, id_bullet_upgrade1, id_bullet_upgrade2, id_bullet_upgrade3,
		id_bullet_super, normal_trajectory, atk_interval)
	SELECT id, name, 100 * class, 100 * class + 1, 100 * class + 2, 100 * class + 3, 100 * class + 4, substr(shots, 1, 1), every
	FROM item_type JOIN gun ON id / 1000 = slot * 100 + series WHERE slot = 4;

-- Left and right
INSERT INTO plane_wing (id, name, id_animation, id_bullet_normal, id_bullet_upgrade1, id_bullet_upgrade2, id_bullet_upgrade3,
		id_bullet_super, x_offset, y_offset, normal_trajectory, atk_interval)
	SELECT id * 10 + side, name, CASE id % 1000 WHEN 1 THEN body ELSE later_body END, 100 * class, 100 * class + 1,
		100 * class + 2, 100 * class + 3, 100 * class + 4, 180 * side - 270, -30, substr(shots, 1, 1), every
	FROM item_type JOIN gun ON id / 1000 = slot * 100 + series JOIN (SELECT 1 AS side UNION SELECT 2) WHERE slot = 6;

INSERT INTO look (id, table_id, id_look_type, id_animation, id_effect_explosion, id_sound_open_fire, id_sound_explosion,
		id_sound_hit)
	SELECT id, id, 3, id_animation, 3024, 1006, 1010, 3023 FROM plane_weapon1st;


-- ---- what it fires

-- Group and wave: class x 100 + bullet level. In a second a part deals its attack times the level's factor; the two wingmen
-- share it.
CREATE TEMP TABLE volley AS
	SELECT gun.*, level, class * 100 + level AS wave, substr(shots, level + 1, 1) + 0 AS number,
		attack * factor * every / substr(shots, level + 1, 1) / (CASE slot WHEN 6 THEN 2 ELSE 1 END) AS damage
	FROM gun JOIN piece USING (slot, series)
		JOIN (SELECT 0 AS level, 1 AS factor UNION VALUES (1, 1.4), (2, 1.8), (3, 2), (4, 2.5));

INSERT INTO bullet_group (id, id_wave0) SELECT wave, wave FROM volley;
INSERT INTO bullet_wave (id, id_bullet_type, atk_init, atk_growth, create_type)
	SELECT wave, kind, damage, damage / 10, type FROM volley JOIN animation ON id = bullet;
INSERT INTO look (id, table_id, id_look_type, id_animation, id_effect_hit, id_sound_hit)
	SELECT wave, wave, 1, bullet, 12002, 1003 FROM volley;

WITH RECURSIVE count(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM count WHERE n < 5)
	INSERT INTO bullet_data (id, id_wave, frequency, speed, angle_open_fire, x_offset, y_offset)
		SELECT class * 1000 + level * 100 + n, wave, every, speed, 90 - spread * place, gap * place, 30
		FROM (SELECT *, n - (number + 1) / 2.0 AS place FROM volley JOIN count ON n <= number);

INSERT INTO trajectory_interval (id, type, normal_trajectory, uplev1_trajectory, uplev2_trajectory, uplev3_trajectory,
		crazy_trajectory, normal_interval, uplev1_interval, uplev2_interval, uplev3_interval, crazy_interval)
	SELECT class, class, substr(shots, 1, 1), substr(shots, 2, 1), substr(shots, 3, 1), substr(shots, 4, 1), substr(shots, 5, 1),
		every, every, every, every, every
	FROM gun;

-- Halberd: splashes, and whom the shot itself hits gets the splash too
UPDATE bullet_wave SET atk_init = atk_init * 0.8, atk_growth = atk_growth * 0.8, v_integer1 = 90, v_integer2 = 12001, v_float1 = 250
	WHERE id_bullet_type = 22 AND id < 1000;
-- Hound turrets, Swift: a missile is worth more than a shot, also where what a second of fire may take is limited
UPDATE bullet_wave SET atk_init = atk_init * 1.6, atk_growth = atk_growth * 1.6 WHERE id_bullet_type IN (2, 3) AND id < 1000;
UPDATE trajectory_interval SET normal_interval = normal_interval * 1.6, uplev1_interval = uplev1_interval * 1.6,
	uplev2_interval = uplev2_interval * 1.6, uplev3_interval = uplev3_interval * 1.6, crazy_interval = crazy_interval * 1.6
	WHERE id IN (8, 9);
-- Raven: eases in over the first 250 points
UPDATE bullet_wave SET v_float1 = 2, v_float2 = 250 WHERE id_bullet_type = 9 AND id < 1000;
-- Sickle: turns round above the highest enemies
UPDATE bullet_wave SET v_float1 = 0.75 WHERE id_bullet_type = 6 AND id < 1000;

-- Crane: the field burns far ahead
UPDATE bullet_data SET y_offset = 600 WHERE id / 1000 = 12;
-- Prism turrets: the light at the muzzle
UPDATE look SET id_animation_fire = 12021 WHERE id BETWEEN 1100 AND 1104;

-- Hammer turrets: after 350 points a shell bursts into five splinters, wave 10000 + its own
UPDATE bullet_wave SET v_integer1 = 350, v_integer2 = 10000 + id WHERE id_bullet_type = 15 AND id < 1000;
INSERT INTO bullet_wave (id, id_bullet_type, atk_init, atk_growth, create_type)
	SELECT v_integer2, 1, atk_init / 3, atk_growth / 3, 1 FROM bullet_wave WHERE id_bullet_type = 15 AND id < 1000;
INSERT INTO look (id, table_id, id_look_type, id_animation, id_effect_hit, id_sound_hit)
	SELECT 10000 + wave, 10000 + wave, 1, 302, 12002, 1003 FROM volley WHERE kind = 15;
WITH RECURSIVE count(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM count WHERE n < 5)
	INSERT INTO bullet_data (id, id_wave, speed, angle_open_fire)
		SELECT class * 1000 + level * 100 + 50 + n, 10000 + wave, 900, 45 + 15 * n FROM volley, count WHERE kind = 15;
