-- Enemies with what they do, what they drop and how much they may hurt.

INSERT INTO string (id, eng, chs) VALUES
	(102001, 'Raider', '掠袭者'),
	(102002, 'Missile', '导弹'),
	(102003, 'Gatekeeper', '守门者'),
	(102004, 'Harrier', '猎鹞'),
	(102005, 'Devourer', '吞噬者');

-- The last digit of a missile's id is how many come.
INSERT INTO enemy (id, name, id_enemy_type, id_animation, id_effect_explosion, id_sound_explosion, id_bonus_group, hp,
		damage_impact, score, x_offset, y_offset, level, id_enemy_action, enemy_quality) VALUES
	(1001, 102001, 1, 211, 201, 1002, 1, 60, 100, 100, -120, 300, 1, 1, 1),
	(1002, 102001, 1, 211, 201, 1002, 1, 60, 100, 100, 120, 300, 1, 1, 1),
	(2001, 102003, 2, 201, 107, 1002, 2, 5000, 500, 5000, 0, 300, 1, 1, 2),
	(2002, 102004, 2, 202, 111, 1002, 2, 8000, 500, 8000, 0, 300, 1, 1, 2),
	(2003, 102005, 2, 203, 101, 1002, 2, 12000, 500, 12000, 0, 300, 1, 1, 2),
	(30001, 102002, 3, 213, 201, 1002, 0, 100, 300, 50, 0, 0, 1, 11, 1);

INSERT INTO enemy_action (id, id_next, `action`, action_stage, action_play_time, action_delay_time, `id bullet_group`, bullet_group_delay) VALUES
	(1, 2, 'in_top', 1, 1, 0, 0, 0),
	(2, 3, 'sway', 1, 3, 0, 1001, 0.5),
	(3, 0, 'dive', 1, 1, 0, 0, 0),
	(11, 0, 'fall', 1, 1, 0, 0, 0);

INSERT INTO boss_action (id, id_next, hold_time, `action`, action_delay, id_bulletgroup, bulletgroup_delay, id_boss_move) VALUES
	(1, 2, 1, 'Begin', 0, 0, 0, 0),
	(2, 3, 2, 'Stand1', 0, 1002, 0.5, 1),
	(3, 2, 2, 'Stand1', 0, 1004, 0.5, 2);

INSERT INTO boss_move (id, time, x_position, y_position) VALUES
	(1, 2, -120, 300),
	(2, 2, 120, 300);

INSERT INTO enemy_group (id, type, id_enemy, delay) VALUES (1, 1, '1001|1002', 0);

-- Quality 1 for enemies, 2 for bosses. From the second row on the player is the stronger one.
INSERT INTO ability_despise (id, type, dalta_lev, usr_atk_mst_min, usr_atk_mst_max, mst_atk_min, mst_atk_max,
		usr_atk_boss_min, usr_atk_boss_max, boss_atk_min, boss_atk_max, skill) VALUES
	(1, 1, 0, 0.05, 0.5, 0.02, 0.3, 0.0005, 0.01, 0.05, 0.4, 1),
	(2, 1, 1000000, 0.1, 1, 0.01, 0.2, 0.001, 0.02, 0.02, 0.3, 1),
	(3, 2, 0, 0.05, 0.5, 0.02, 0.3, 0.0005, 0.01, 0.05, 0.4, 1),
	(4, 2, 1000000, 0.1, 1, 0.01, 0.2, 0.001, 0.02, 0.02, 0.3, 1);

INSERT INTO bonus_data (id, id_bonus_type, id_animation, id_sound, speed, range_gravitate, range_spread_out, v_integer1, v_integer2, v_float1) VALUES
	(1, 1, 401, 1004, 300, 150, 60, 1, 10, 0),
	(2, 2, 402, 1004, 200, 100, 60, 0, 0, 0),
	(3, 3, 403, 1004, 200, 100, 60, 0, 0, 0),
	(4, 4, 404, 1004, 200, 100, 60, 0, 8, 0),
	(5, 5, 405, 1004, 200, 100, 60, 0, 0, 0.3),
	(6, 6, 406, 1004, 200, 100, 60, 0, 20, 0),
	(8, 8, 408, 2008, 200, 100, 60, 0, 0, 0),
	(9, 9, 409, 1004, 200, 100, 60, 0, 8, 0),
	(10, 10, 410, 1004, 200, 100, 60, 0, 3, 0),
	(11, 11, 411, 1004, 200, 100, 60, 10000101, 0, 0);

-- 1 and 2 are dropped by enemies and bosses; the code asks for the others by number.
INSERT INTO bonus_group (id, id_bonus0, chance0, id_bonus1, chance1, id_bonusA_0, chanceA_0) VALUES
	(1, 1, 0.8, 3, 0.1, 0, 1),
	(2, 8, 1, 2, 1, 0, 1),
	(110, 3, 1, 0, 0, 0, 1),
	(111, 2, 1, 0, 0, 0, 1),
	(120, 5, 1, 0, 0, 0, 1),
	(401, 4, 1, 0, 0, 0, 1),
	(501, 5, 1, 0, 0, 0, 1),
	(801, 8, 1, 0, 0, 0, 1),
	(1001, 10, 1, 0, 0, 0, 1),
	(1101, 9, 1, 0, 0, 0, 1);
