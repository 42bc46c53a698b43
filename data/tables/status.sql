-- Status effects, and a proving stage that shows each of them. The number of a row is what it does: its State_type.

-- "seen": an effect's number; "type", "num": how much, and of what (schema.sql tells all); "harm": 1 can be taken away, or kept
-- away, as harmful. In the proving stage "own" 1 lies on its bearer, the others come with his shots; "drops": a bonus group.
CREATE TEMP TABLE status (place INTEGER PRIMARY KEY, id, seen, every, seconds, type, num, scope, harm, own, drops);
INSERT INTO status (id, seen, every, seconds, type, num, scope, harm, own, drops) VALUES
	(1, 0, 0, 8, 0, 0, 0, 0, 0, 0), -- invincible
	(2, 4004, 0, 2, 0, 0, 0, 1, 0, 0), -- held
	(3, 4002, 0, 4, 0, 0, 0, 1, 0, 0), -- steers the other way
	(4, 4006, 0, 3, 0, 0, 0, 1, 0, 0), -- can't fire
	(5, 4005, 0, 4, 3, -400, 0, 1, 0, 0), -- slowed
	(6, 64008, 0, 5, 1, 400, 0, 0, 0, 0), -- slows the shots of enemies
	(7, 4001, 0, 8, 1, 500, 0, 0, 0, 0), -- heals better
	(8, 4007, 0, 4, 0, 0, 0, 0, 0, 0), -- no enemy fires
	-- hit points each second: a part of the hit, an amount, a part of one's own
	(11, 4003, 1, 5, 2, -200, 0, 1, 0, 0),
	(12, 4003, 1, 5, 1, -200, 0, 1, 0, 0),
	(13, 4001, 1, 5, 3, 20, 0, 0, 0, 0),
	-- the same once, at the end
	(14, 0, 0, 3, 2, -1000, 0, 1, 0, 0),
	(15, 0, 0, 3, 1, -800, 0, 1, 0, 0),
	(16, 0, 0, 3, 3, 100, 0, 0, 0, 0),
	-- bursts, and hurts the other side so far around
	(17, 0, 0, 8, 1, -800, 700, 1, 1, 0),
	(18, 0, 0, 8, 3, -100, 700, 1, 1, 0),
	(19, 0, 0, 8, 1, -800, 250, 1, 1, 0),
	-- more hit points, damage, defence, luck, toughness; then the same again
	(31, 0, 0, 10, 3, 300, 0, 0, 0, 0),
	(32, 0, 0, 10, 3, 500, 0, 0, 1, 0),
	(33, 0, 0, 10, 1, 200, 0, 0, 0, 0),
	(34, 0, 0, 10, 1, 1000, 0, 0, 1, 0),
	(35, 0, 0, 10, 1, 500, 0, 0, 0, 0),
	(36, 0, 0, 10, 3, 1000, 0, 0, 1, 0),
	(37, 0, 0, 10, 3, -500, 0, 1, 1, 0),
	(38, 0, 0, 10, 1, -100, 0, 1, 0, 401),
	(39, 0, 0, 10, 1, -500, 0, 1, 1, 1101),
	(40, 0, 0, 10, 1, -500, 0, 1, 0, 111),
	-- what the player has lasts longer: his shield, the electromagnetic one, super mode
	(51, 0, 1, 20, 1, 1, 0, 0, 1, 0),
	(52, 0, 1, 20, 1, 1, 0, 0, 1, 0),
	(53, 0, 2, 4, 1, 2, 0, 0, 0, 0),
	-- immune to 2, 3, 4, 5, to lost hit points and to lost defence
	(63, 0, 0, 10, 0, 0, 0, 0, 0, 0),
	(64, 0, 0, 10, 0, 0, 0, 0, 0, 0),
	(65, 0, 0, 10, 0, 0, 0, 0, 0, 0),
	(66, 0, 0, 10, 0, 0, 0, 0, 0, 0),
	(67, 0, 0, 10, 0, 0, 0, 0, 0, 0),
	(68, 0, 0, 10, 0, 0, 0, 0, 0, 0);

INSERT INTO buff_type (id, State_type, efficiency, time_interval, Time, num_type, num, scope, Remove_type, repeat)
	SELECT id, id, seen, every, seconds, type, num, scope, harm, 0 FROM status;

-- A boss's thick skin. Defence can't be seen, so another one that does nothing to enemies shows it.
INSERT INTO buff_type (id, State_type, efficiency, Time, num_type, num, repeat) VALUES
	(101, 33, 0, 5, 1, 60000, 0),
	(102, 7, 4010, 5, 1, 1, 0);


-- ---- the proving stage: rows of five gnats, a new one when the field is clear

CREATE TEMP TABLE gnat AS
	SELECT 900000 + id AS enemy, 4000 + id AS wave, (place - 1) / 5 AS `row`, (place - 1) % 5 + 1 AS spot, * FROM status;

INSERT INTO tollgate_section (id, id_tollgate_chapter, id_tollgate, name, brief, type, boss_icon, power) VALUES
	(9902, 99, 100, 201003, 201004, 101, 222, 4000);
INSERT INTO tollgate_data (id, id_tollgate_section, `when`, who, what)
	SELECT 990200, 9902, 0, 102, 7
	UNION SELECT 990201 + place + `row`, 9902, spot = 1, 300, enemy FROM gnat
	UNION SELECT 990207 + 6 * `row`, 9902, 0, 800, 0 FROM gnat
	UNION SELECT 990299, 9902, 1, 905, 0;

INSERT INTO enemy (id, name, id_enemy_type, id_animation, id_effect_explosion, id_sound_explosion, id_bonus_group, hp,
		damage_impact, score, x_offset, y_offset, level, id_enemy_action, enemy_quality, mybuff)
	SELECT enemy, 202012, 12, 222, 201, 1002, drops, 4000, 800, 400, x, y, 1, enemy * 10 + 1, 1, own * id
	FROM gnat JOIN spot ON places = 'top' AND spot.place = spot;
INSERT INTO boss_action (id, id_next, hold_time, `action`, id_bulletgroup)
	SELECT enemy * 10 + 1, enemy * 10 + 2, 1, 'in_top', 2000 FROM gnat
	UNION SELECT enemy * 10 + 2, 0, 1, 'hover', wave FROM gnat;

INSERT INTO bullet_group (id, id_wave0) SELECT wave, wave FROM gnat;
INSERT INTO bullet_wave (id, id_bullet_type, atk_init, create_type, buff) SELECT wave, 1, 1, 1, id * (1 - own) FROM gnat;
INSERT INTO bullet_data (id, id_wave, frequency, speed, angle_open_fire) SELECT wave * 100 + 1, wave, 2, 200, -90 FROM gnat;
INSERT INTO look (id, table_id, id_look_type, id_animation, id_effect_hit, id_effect_explosion)
	SELECT wave, wave, 1, 12003, 12003, 12001 FROM gnat;
