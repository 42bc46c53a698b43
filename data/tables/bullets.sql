-- What enemies fire. Weapon n is bullet group and wave 2000 + n, its shots are 200001 + 100 n and on. The player's shots lie in
-- planes.sql.

-- "kind": how they fly, the id_bullet_type of schema.sql; "spread": degrees from one shot to the next; "apart": seconds between
-- them; "every": seconds until the next round. An aimed ring has one shot that flies at the plane.
CREATE TEMP TABLE weapon (number, word, kind, aimed, shots, heading, spread, apart, speed, every, damage, animation);
INSERT INTO weapon VALUES
	(1, 'needle', 5, 0, 1, -90, 0, 0, 360, 1.2, 900, 12001),
	(2, 'fan', 1, 0, 3, -90, 24, 0, 220, 1.3, 900, 304),
	(3, 'rain', 1, 0, 1, -90, 0, 0, 260, 0.7, 900, 12002),
	(4, 'ring', 1, 1, 8, -112.5, 45, 0, 150, 2.4, 900, 12003),
	(5, 'burst', 1, 1, 3, -90, 0, 0.12, 420, 1.6, 900, 12004),
	(6, 'wide', 1, 0, 5, -90, 20, 0, 190, 1.5, 900, 304),
	(7, 'mine', 10, 0, 1, -90, 0, 0, 300, 1.3, 1500, 312),
	(8, 'split', 15, 0, 1, -90, 0, 0, 240, 1.8, 900, 12006),
	(9, 'gate', 1, 0, 1, 0, 0, 0, 170, 2.6, 1500, 311),
	(16, 'gate', 1, 0, 1, 180, 0, 0, 170, 2.6, 1500, 311),
	-- of bosses
	(10, 'large fan', 1, 1, 7, -90, 16.7, 0, 210, 1, 900, 304),
	(11, 'aimed fan', 1, 1, 3, -90, 8, 0, 380, 1.05, 900, 12001),
	(12, 'large ring', 1, 1, 12, -105, 30, 0, 150, 1.35, 900, 12003),
	(13, 'rain everywhere', 1, 0, 10, -90, 0, 0.18, 260, 1.8, 900, 12002),
	(14, 'heavy fan', 1, 1, 3, -90, 20, 0, 260, 1.35, 1500, 311),
	(15, 'spiral', 1, 0, 24, 0, 0, 0, 170, 2.64, 900, 12005),
	-- of bosses in raids: whoever stays where he is meets each round, and none more than he can dodge
	(17, 'raid fan', 1, 1, 7, -90, 16.7, 0, 210, 1.6, 900, 304),
	(18, 'raid darts', 1, 1, 3, -90, 8, 0, 380, 1.6, 900, 12001),
	-- of the proving stage only: the other ways in which a shot can fly
	(21, 'missile', 3, 0, 1, -90, 0, 0, 300, 2, 600, 12001),
	(22, 'braking', 8, 0, 1, -90, 0, 0, 300, 2, 600, 304),
	(23, 'rushing', 9, 0, 1, -90, 0, 0, 300, 2, 600, 304),
	(24, 'splashing', 22, 0, 1, -90, 0, 0, 300, 2, 600, 12003),
	(25, 'leech', 23, 0, 1, -90, 0, 0, 300, 2, 600, 12002),
	(26, 'growing', 1, 0, 1, -90, 0, 0, 150, 2, 600, 12001),
	(27, 'blinking', 1, 0, 3, -90, 20, 0, 200, 2, 600, 304),
	(28, 'turning', 1, 0, 1, -60, 0, 0, 240, 2, 600, 12004),
	(29, 'armoured', 1, 0, 1, -90, 0, 0, 150, 2, 600, 12003),
	(30, 'brittle', 1, 0, 1, -90, 0, 0, 150, 2, 600, 304),
	(31, 'homing', 2, 0, 1, -90, 0, 0, 240, 2.4, 600, 12004),
	(32, 'piercing', 4, 0, 1, -90, 0, 0, 300, 2, 600, 12001),
	(33, 'returning', 6, 0, 2, -90, 40, 0, 300, 2.6, 600, 12005),
	(34, 'jumping', 11, 0, 1, -90, 0, 0, 240, 2, 600, 304),
	(35, 'patient', 12, 0, 1, -90, 0, 0, 420, 3, 600, 12004),
	(36, 'swinging', 13, 0, 1, -90, 0, 0, 150, 1.6, 600, 12003),
	(37, 'gliding', 14, 0, 1, -90, 0, 0, 260, 3, 600, 326),
	(38, 'looping', 16, 0, 1, -90, 0, 0, 100, 3, 600, 12005),
	(39, 'striking', 17, 0, 1, -90, 0, 0, 100, 3, 600, 323),
	(40, 'burning', 19, 0, 1, -90, 0, 0, 100, 3, 600, 12022),
	(41, 'beaming', 20, 0, 1, -90, 0, 0, 100, 6, 600, 325),
	(42, 'following', 21, 0, 1, -90, 0, 0, 200, 2.4, 600, 12005);

INSERT INTO bullet_wave (id, id_bullet_type, atk_init, atk_growth, v_integer4, create_type)
	SELECT 2000 + number, kind, damage, damage / 10, aimed, type FROM weapon JOIN animation ON id = weapon.animation;

UPDATE bullet_wave SET v_float1 = 1 WHERE id = 2007; -- waits for a second
UPDATE bullet_wave SET v_integer1 = 260, v_integer2 = 12008 WHERE id = 2008; -- splits after 260 points
UPDATE bullet_wave SET v_float1 = 2, v_float2 = 250 WHERE id IN (2022, 2023);
UPDATE bullet_wave SET v_integer1 = 1 WHERE id = 2026;
UPDATE bullet_wave SET v_integer2 = 1 WHERE id = 2027;
UPDATE bullet_wave SET v_float1 = -120, v_float2 = -60, v_float3 = 0.6 WHERE id = 2028;
UPDATE bullet_wave SET v_integer3 = 1 WHERE id = 2029; -- swallows the player's shots
UPDATE bullet_wave SET v_integer3 = 2 WHERE id = 2030; -- goes with the first that meets it

UPDATE bullet_wave SET v_float1 = 1 WHERE id = 2033; -- turns round after a second
UPDATE bullet_wave SET v_integer1 = 80040, v_integer2 = 2, v_float1 = 0.8, v_float2 = 60 WHERE id = 2034; -- 80 to the right, 40 up
UPDATE bullet_wave SET v_integer1 = 100, v_float1 = 80, v_float2 = 2 WHERE id = 2036;
UPDATE bullet_wave SET v_integer1 = 327, v_integer2 = 328 WHERE id = 2037; -- its head and tail
UPDATE bullet_wave SET v_integer1 = 100, v_float1 = 2, v_float2 = 100, v_float3 = 100 WHERE id = 2038;
UPDATE bullet_wave SET v_float1 = 60 WHERE id = 2039; -- as wide
UPDATE bullet_wave SET v_integer1 = 2 WHERE id = 2041; -- for two seconds
UPDATE bullet_wave SET v_integer1 = 4, v_float1 = 20 WHERE id = 2042; -- turns by 4 degrees every 20 points

WITH RECURSIVE count(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM count WHERE n < 24)
	INSERT INTO bullet_data (id, id_wave, frequency, delay, speed, angle_open_fire, x_offset, y_offset)
		SELECT 200000 + 100 * number + n, 2000 + number, every, apart * (n - 1), speed,
			heading + spread * (n - (shots + 1) / 2.0), 0, 0
		FROM weapon JOIN count ON n <= shots;

-- Rain everywhere falls in ten columns, in mixed order. The spiral has two arms, which go on by 15 degrees.
UPDATE bullet_data SET x_offset = 64 * (id * 7 % 10) - 288 WHERE id_wave = 2013;
UPDATE bullet_data SET delay = 0.22 * ((id - 1) % 100 / 2), angle_open_fire = 15 * ((id - 1) % 100 / 2) + 180 * (id % 2)
	WHERE id_wave = 2015;
UPDATE bullet_data SET y_offset = -60 WHERE id_wave = 2021; -- a missile starts its engine there
UPDATE bullet_data SET y_offset = -250 WHERE id_wave = 2040; -- a field burns there

-- The splinters of a split shot. Those of weapon n are wave 12000 + n, and shots 200051 + 100 n and on.
INSERT INTO bullet_wave (id, id_bullet_type, atk_init, atk_growth, create_type) VALUES (12008, 1, 600, 60, 1);
INSERT INTO bullet_data (id, id_wave, speed, angle_open_fire) VALUES
	(200851, 12008, 240, -120), (200852, 12008, 240, -105), (200853, 12008, 240, -90), (200854, 12008, 240, -75),
	(200855, 12008, 240, -60);

INSERT INTO look (id, table_id, id_look_type, id_animation, id_effect_hit, id_effect_explosion)
	SELECT 2000 + number, 2000 + number, 1, animation, 12003, 12001 FROM weapon
	UNION SELECT 12008, 12008, 1, 12005, 12003, 12001;

-- Whoever fires group 2000 holds his fire.
INSERT INTO bullet_group (id) VALUES (2000);
INSERT INTO bullet_group (id, id_wave0) SELECT 2000 + number, 2000 + number FROM weapon;
