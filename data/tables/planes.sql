-- How equipment fights. The parts carry the item type ids of items.sql; bullet groups 100 to 304 lie in bullets.sql.

INSERT INTO plane (id, name, damage_impact, id_animation, id_effect_explosion, id_sound_explosion, id_weapon1st, id_armor,
		id_weapon2nd, id_plane_wing1, id_plane_wing2) VALUES
	(1, 101001, 500, 101, 3024, 1002, 301001, 501001, 401001, 6010011, 6010012);

INSERT INTO plane_armor (id, name, id_animation) VALUES
	(501001, 101021, 0),
	(501002, 101022, 0);

INSERT INTO plane_weapon1st (id, name, id_animation, id_bullet_normal, id_bullet_upgrade1, id_bullet_upgrade2,
		id_bullet_upgrade3, id_bullet_super, normal_trajectory, atk_interval, damage_impact) VALUES
	(301001, 101001, 101, 100, 101, 102, 103, 104, 1, 0.15, 500),
	(301002, 101002, 102, 100, 101, 102, 103, 104, 1, 0.15, 800),
	(302001, 101003, 103, 100, 101, 102, 103, 104, 1, 0.15, 900);

INSERT INTO plane_weapon2nd (id, name, id_animation, id_bullet_normal, id_bullet_upgrade1, id_bullet_upgrade2,
		id_bullet_upgrade3, id_bullet_super, normal_trajectory, atk_interval) VALUES
	(401001, 101011, 0, 200, 201, 202, 203, 204, 2, 0.3),
	(401002, 101012, 0, 200, 201, 202, 203, 204, 2, 0.3);

INSERT INTO plane_wing (id, name, id_animation, id_bullet_normal, id_bullet_upgrade1, id_bullet_upgrade2,
		id_bullet_upgrade3, id_bullet_super, x_offset, y_offset, normal_trajectory, atk_interval) VALUES
	(6010011, 101031, 111, 300, 301, 302, 303, 304, -90, -30, 1, 0.3),
	(6010012, 101031, 111, 300, 301, 302, 303, 304, 90, -30, 1, 0.3),
	(6010021, 101032, 112, 300, 301, 302, 303, 304, -90, -30, 1, 0.3),
	(6010022, 101032, 112, 300, 301, 302, 303, 304, 90, -30, 1, 0.3);

-- Planes: hull, explosion, sounds
INSERT INTO look (id, table_id, id_look_type, id_animation, id_effect_explosion, id_sound_explosion, id_sound_hit) VALUES
	(1, 301001, 3, 101, 3024, 1002, 3023),
	(2, 301002, 3, 102, 3024, 1002, 3023),
	(3, 302001, 3, 103, 3024, 1002, 3023);

-- Volleys of the weapon classes: 1 main gun, 2 turrets, 3 wingmen
INSERT INTO trajectory_interval (id, type, normal_trajectory, uplev1_trajectory, uplev2_trajectory, uplev3_trajectory,
		crazy_trajectory, normal_interval, uplev1_interval, uplev2_interval, uplev3_interval, crazy_interval) VALUES
	(1, 1, 1, 2, 3, 4, 5, 0.15, 0.15, 0.15, 0.15, 0.1),
	(2, 2, 2, 2, 2, 2, 2, 0.3, 0.25, 0.2, 0.2, 0.15),
	(3, 3, 1, 1, 1, 1, 1, 0.3, 0.25, 0.2, 0.2, 0.15);
