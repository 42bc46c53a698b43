-- Unions and the galaxies they fight over.

INSERT INTO string (id, eng, chs) VALUES
	(107001, 'Lantern', '明灯'),
	(107002, 'Saltmarsh', '盐沼'),
	(107003, 'Kestrel', '红隼'),
	(107011, 'Shared plans', '共享图纸'),
	(107012, 'Attack +%d', '攻击+%d'),
	(107013, 'Common stores', '公共仓库'),
	(107014, 'Energy store +%d', '能量仓库+%d');

INSERT INTO Starfields (id, name, icon, coordinates, item_type, production) VALUES
	(1, 107001, 1501, 10, 2, 1.5),
	(2, 107002, 1501, 35, 5, 0.5),
	(3, 107003, 1501, 70, 1, 0.01);

INSERT INTO Starfields_upgrade (lv, Cost_energy, bonus, endurance) VALUES
	(1, 1000, 0, 1000),
	(2, 2000, 100, 1500),
	(3, 4000, 200, 2000),
	(4, 8000, 300, 2500),
	(5, 0, 400, 3000);

INSERT INTO `union` (lv, exp, member, tech, inactive, Starfields) VALUES
	(1, 1000, 20, '0,10,1301,107012,107011', '0,500,1302,107014,107013', 1),
	(2, 3000, 30, '0,20,1301,107012,107011|0,500,1302,107014,107013', '', 2),
	(3, 9000, 40, '0,30,1301,107012,107011|0,1000,1302,107014,107013', '', 3);
