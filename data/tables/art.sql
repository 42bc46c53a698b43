-- Pictures and skeletons by number. A picture lies in Icon/, a skeleton NAME in Animation/NAME.ExportJson.

INSERT INTO icon (id, file_name) VALUES
	(100, 'icon_100.png'),
	(101, 'icon_101.png'),
	(107, 'icon_107.png'),
	(111, 'icon_111.png'),
	(112, 'icon_112.png'),
	(113, 'icon_113.png'),
	(116, 'icon_116.png'),
	(151, 'icon_151.png'),
	(200, 'icon_200.png'),
	(201, 'icon_201.png'),
	(202, 'icon_202.png'),
	(401, 'icon_401.png'),
	(402, 'icon_402.png'),
	(403, 'icon_403.png'),
	(404, 'icon_404.png'),
	(405, 'icon_405.png'),
	(406, 'icon_406.png'),
	(407, 'icon_407.png'),
	(901, 'icon_901.png'),
	(902, 'icon_902.png'),
	(2003, 'icon_2003.png'),
	(2100, 'icon_2100.png'),
	(7000, 'icon_7000.png'),
	(7001, 'icon_7001.png'),
	(7002, 'icon_7002.png'),
	(9101, 'icon_9101.png'),
	(9102, 'icon_9102.png'),
	(9105, 'icon_9105.png'),
	(28001, 'icon_crate.png'),
	(9106, 'icon_9106.png'),
	(9107, 'icon_9107.png'),
	(9317, 'icon_9317.png'),
	(9323, 'icon_9323.png'),
	(50000, 'icon_50000.png'),
	(510021, 'icon_510021.png'),
	(510022, 'icon_510022.png'),
	(510023, 'icon_510023.png');

-- Equipment, by slot and series
INSERT INTO icon (id, file_name)
	SELECT 23000 + 100 * slot + series, 'icon_' || name || '_' || series || '.png'
	FROM (SELECT 3 AS slot, 'fighter' AS name UNION SELECT 4, 'turret' UNION SELECT 5, 'armour' UNION SELECT 6, 'wingman'),
		(SELECT 1 AS series UNION SELECT 2 UNION SELECT 3 UNION SELECT 4);

-- Icons of content rows
INSERT INTO icon (id, file_name) VALUES
	(321, 'icon_flag_chs.png'),
	(322, 'icon_flag_eng.png'),
	(1001, 'icon_fighter.png'),
	(301003, 'fighter_1.png'), -- on their cards
	(302003, 'fighter_2.png'),
	(303003, 'fighter_3.png'),
	(304003, 'fighter_4.png'),
	(1002, 'icon_turret.png'),
	(1003, 'icon_armour.png'),
	(1004, 'icon_wingman.png'),
	(1005, 'icon_material.png'),
	(1006, 'icon_prop.png'),
	(1007, 'icon_chip.png'),
	(1008, 'icon_bomb.png'),
	(1020, 'icon_day.png'),
	(25001, 'icon_sprint.png'),
	(25002, 'icon_last_sprint.png'),
	(23001, 'icon_spar.png'),
	(23002, 'icon_coil.png'),
	(23003, 'icon_plate.png'),
	(23004, 'icon_vane.png'),
	(23005, 'icon_cell_1.png'),
	(23006, 'icon_cell_2.png'),
	(23007, 'icon_cell_3.png'),
	(23011, 'icon_spar_fine.png'),
	(23012, 'icon_coil_fine.png'),
	(23013, 'icon_plate_fine.png'),
	(23014, 'icon_vane_fine.png'),
	(1101, 'icon_god_1.png'),
	(24001, 'icon_grade_1.png'),
	(24002, 'icon_grade_2.png'),
	(24003, 'icon_grade_3.png'),
	(24004, 'icon_grade_4.png'),
	(1102, 'icon_god_2.png'),
	(1103, 'icon_god_3.png'),
	(1104, 'icon_god_4.png'),
	(1105, 'icon_god_5.png'),
	(1106, 'icon_god_6.png'),
	(1107, 'icon_god_7.png'),
	(1108, 'icon_god_8.png'),
	(1141, 'icon_god_41.png'),
	(1201, 'icon_boss_1.png'),
	(1202, 'icon_boss_2.png'),
	(1203, 'icon_boss_3.png'),
	(1211, 'icon_boss_chip_1.png'),
	(1212, 'icon_boss_chip_2.png'),
	(1213, 'icon_boss_chip_3.png'),
	(1301, 'icon_skill_attack.png'),
	(1302, 'icon_skill_guard.png'),
	(1303, 'icon_skill_heal.png'),
	(1304, 'icon_skill_friends.png'),
	(1401, 'icon_head_1.png'),
	(1402, 'icon_head_2.png'),
	(1403, 'icon_head_3.png'),
	(1404, 'icon_head_4.png'),
	(1405, 'icon_head_5.png'),
	(1406, 'icon_head_6.png'),
	(1407, 'icon_head_7.png'),
	(1408, 'icon_head_8.png'),
	(1409, 'icon_head_9.png'),
	(1410, 'icon_head_10.png'),
	(1411, 'icon_head_11.png'),
	(1412, 'icon_head_12.png'),
	(1501, 'icon_galaxy.png'),
	(21001, 'icon_voice_1.png'),
	(21002, 'icon_voice_2.png'),
	(21003, 'icon_boss_1.png'),
	(21004, 'icon_harrier.png');

-- Planes and enemies
INSERT INTO animation (id, `explain`, type, export_json) VALUES
	(101, 'fighter', 0, 'Plane_1'),
	(102, 'fighter', 0, 'Plane_2'),
	(103, 'fighter', 0, 'Plane_3'),
	(111, 'wingman', 0, 'Wing_1'),
	(112, 'wingman', 0, 'Wing_2'),
	(13011, 'fighter', 0, 'Plane_4'),
	(13012, 'wingman', 0, 'Wing_3'),
	(13013, 'wingman', 0, 'Wing_4'),
	(13014, 'fighter', 0, 'Plane_5'),
	(13015, 'wingman', 0, 'Wing_5'),
	(201, 'boss', 0, 'B01Boss'),
	(202, 'boss', 0, 'C02Boss'),
	(203, 'boss', 0, 'D03Boss'),
	(204, 'boss, second form', 0, 'C02Boss_2'),
	(205, 'boss, second form', 0, 'D03Boss_2'),
	(211, 'normal enemy', 0, 'Enemy_Normal'),
	(213, 'missile', 0, 'Enemy_Missile'),
	(214, 'meteorite', 0, 'Enemy_Meteorite'),
	(215, 'aiming tower', 0, 'Enemy_AimingTower'),
	(216, 'aircraft', 0, 'Enemy_Aircraft'),
	(217, 'fire', 0, 'Enemy_Fire'),
	(218, 'cloud', 1, 'Enemy_Cloud'),
	(219, 'fire stone', 0, 'Enemy_FireStone'),
	(221, 'tower', 0, 'Enemy_Tower'),
	(222, 'fodder', 0, 'Enemy_Fodder'),
	(223, 'armoured fodder', 0, 'Enemy_ArmouredFodder'),
	(224, 'stealth enemy', 0, 'Enemy_Stealth'),
	(225, 'shield enemy', 0, 'Enemy_Shield'),
	(12011, 'missile that seeks', 0, 'Enemy_Seeker'),
	(12012, 'cloud of ice', 1, 'Enemy_CloudIce'),
	(12013, 'cloud of embers', 1, 'Enemy_CloudEmber');

-- Bullets: frames of Animation/bulletPvr.plist, or skeletons
INSERT INTO animation (id, `explain`, type, export_json) VALUES
	(301, 'main gun', 1, 'Bullet_Plane'),
	(302, 'turret', 1, 'Bullet_Turret'),
	(303, 'wingman', 1, 'Bullet_Wing'),
	(304, 'hostile', 1, 'Bullet_Enemy'),
	(311, 'hostile, heavy', 0, 'H16_Bullet'),
	(321, 'laser of the player', 0, 'Bullet_Laser'),
	(322, 'laser that goes through', 0, 'Bullet_Pierce'),
	(323, 'laser that gathers first', 0, 'Bullet_Column'),
	(324, 'electric field', 0, 'Bullet_Field'),
	(325, 'beam of a tower', 0, 'Bullet_Ray'),
	(326, 'flying laser: its body', 0, 'Bullet_EnemyLaser'),
	(327, 'flying laser: its head', 0, 'Bullet_EnemyLaserHead'),
	(328, 'flying laser: its tail', 0, 'Bullet_EnemyLaserTail'),
	(12001, 'hostile, aimed', 1, 'Bullet_EnemyNeedle'),
	(12002, 'hostile, rain', 1, 'Bullet_EnemyDrop'),
	(12003, 'hostile, around', 1, 'Bullet_EnemyRing'),
	(12004, 'hostile, in bursts', 1, 'Bullet_EnemyDart'),
	(12005, 'hostile, spiral', 1, 'Bullet_EnemySpark'),
	(12021, 'muzzle fire of lasers', 0, 'Muzzle'),
	(12022, 'electric field of an enemy', 0, 'Bullet_HostileField'),
	(13001, 'splashing', 1, 'Bullet_Wave'),
	(13002, 'twin', 1, 'Bullet_Twin'),
	(13003, 'penetrating', 1, 'Bullet_Lance'),
	(13005, 'returning', 1, 'Bullet_Sickle');

-- Only what flies an unusual way has a trail.
INSERT INTO animation (id, `explain`, type, export_json, lizi) VALUES
	(312, 'hostile, heavy, small: waits, then falls', 0, 'H16_Bullet_S', 'trail_red.plist'),
	(12006, 'hostile, splits', 1, 'Bullet_EnemySpark', 'trail_violet.plist'),
	(13004, 'missile', 1, 'Bullet_Turret', 'trail_blue.plist');

-- Bonuses
INSERT INTO animation (id, `explain`, type, export_json) VALUES
	(401, 'coin', 0, 'Bonus_Coin'),
	(402, 'super mode', 0, 'Bonus_Super'),
	(403, 'bullet upgrade', 0, 'Bonus_Upgrade'),
	(404, 'shield', 0, 'Bonus_Shield'),
	(405, 'rescue', 0, 'Bonus_Rescue'),
	(406, 'energy', 0, 'Bonus_Energy'),
	(407, 'bomb', 0, 'Bonus_Bomb'),
	(408, 'drop box', 0, 'Bonus_DropBox'),
	(409, 'electromagnetic shield', 0, 'Bonus_Electric'),
	(410, 'king light', 0, 'Bonus_KingLight'),
	(411, 'skill', 0, 'Bonus_Skill');

-- Marks, shows and the skeletons that code takes by their number
INSERT INTO animation (id, `explain`, type, export_json) VALUES
	(33090, 'touch in the hub', 0, 'Touch'),
	(35013, 'an enemy is close: mark on the plane', 0, 'Mark_Plane'),
	(35014, 'an enemy is close: mark on the enemy', 0, 'Mark_Enemy'),
	(40001, 'piece of the endless room''s reward', 0, 'Room_Reward'),
	(40605, 'circle of damage', 0, 'Skill_Circle');

-- Effects: the skeleton of effect n is animation 60000 + n; those of the sprint keep their own
INSERT INTO effect (id, id_animation, scale) VALUES
	(101, 60101, 1),
	(107, 60107, 1),
	(109, 60109, 1),
	(111, 60111, 1),
	(201, 60201, 1),
	(3001, 63001, 1),
	(3002, 63002, 1),
	(3004, 63004, 1),
	(3005, 63005, 1),
	(3006, 63006, 1),
	(3011, 63011, 1),
	(3012, 63012, 1),
	(3013, 63013, 1),
	(3014, 63014, 1),
	(3015, 63015, 1),
	(3016, 63016, 1),
	(3017, 63017, 1),
	(3020, 63020, 1),
	(3021, 63021, 1),
	(3023, 63023, 1),
	(3024, 63024, 1),
	(3030, 63030, 1),
	(3031, 63031, 1),
	(3032, 63032, 1),
	(3033, 63033, 1),
	(3034, 63034, 1),
	(3035, 63035, 1),
	(3036, 63036, 1),
	(3037, 63037, 1),
	(3038, 63038, 1),
	(3039, 63039, 1),
	(12001, 72001, 1), -- a hostile shot ends
	(12002, 72002, 1), -- an enemy is hit
	(12003, 72003, 1), -- the player is hit
	(12004, 72004, 1), -- something large dies; 201 is for the others
	(12005, 72005, 1), -- fire at a muzzle
	(4001, 64001, 1),
	(4002, 64002, 1),
	(4003, 64003, 1),
	(4004, 64004, 1),
	(4005, 64005, 1),
	(4006, 64006, 1), -- can't fire
	(4007, 64007, 1), -- no enemy fires
	(4010, 64010, 1), -- a boss's thick skin
	(33019, 33019, 1),
	(33020, 33020, 1);

INSERT INTO animation (id, `explain`, type, export_json)
	SELECT id_animation, 'effect', 0, 'Effect_' || id FROM effect WHERE id NOT BETWEEN 4001 AND 4005;
INSERT INTO animation (id, `explain`, type, export_json) VALUES
	(64001, 'status effect: heals', 0, 'buff_addblood'),
	(64002, 'status effect: confused', 0, 'buff_hunluan'),
	(64003, 'status effect: burns', 0, 'buff_huo'),
	(64004, 'status effect: held', 0, 'buff_jingu'),
	(64005, 'status effect: slowed', 0, 'buff_man'),
	(64008, 'status effect: slows the shots of enemies', 1, 'Buff_SlowShots');

-- Skies: blue, amber, rust, violet, green, teal, night. From 11 on the same for the endless mode.
WITH RECURSIVE skies(sky) AS (SELECT 1 UNION ALL SELECT sky + 1 FROM skies WHERE sky < 7)
	INSERT INTO map (id, json, map_type, monster_sound, boss_sound)
		SELECT sky + 10 * (type - 1), 'Map_' || sky, type, CASE WHEN sky IN (1, 3, 5) THEN 102 ELSE 104 END, 103
		FROM skies, (SELECT 1 AS type UNION SELECT 2);
