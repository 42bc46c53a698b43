-- Skills of gods and bosses. The last two digits of a skill are its level.

INSERT INTO string (id, eng, chs) VALUES
	(103001, 'Volley', '齐射'),
	(103002, 'Fires a glowing volley.', '发射一轮耀眼的弹幕。'),
	(103003, 'Aegis', '神盾'),
	(103004, 'Puts up a shield when it is hurt.', '受伤时展开护盾。'),
	(103005, 'Mend', '修复'),
	(103006, 'Restores hit points.', '恢复生命。'),
	(103007, 'Cinders', '余火'),
	(103008, 'Sets on fire whom it hits.', '点燃被击中的目标。');

INSERT INTO boss_skills (id, `explain`, name, describe, star, icon, Power, State_type, automatic, probability, Skills_num_max,
		Skills_cd, Num_type, num, Conditions_type, Conditions, bullet_group_id, target, Buff_id1, cost_energy, Card_effects, name_effects) VALUES
	(10000101, 'fires a group', 103001, 103002, 1, 1301, 100, 1, 1, 1002, 1, 10, 1, 100, 6, 10, 104, 0, 0, 20, 10101, 0),
	(10000201, 'shield when hurt', 103003, 103004, 1, 1302, 100, 22, 0, 1002, 0, 20, 1, 0, 3, 500, 0, 1, 0, 20, 0, 1),
	(10000301, 'heals', 103005, 103006, 2, 1303, 100, 301, 0, 1002, 0, 15, 2, 200, 3, 300, 0, 1, 0, 20, 0, 1),
	(10000401, 'burns', 103007, 103008, 2, 1301, 100, 11, 0, 300, 0, 10, 1, 500, 7, 10000, 0, 0, 12, 20, 0, 0);
