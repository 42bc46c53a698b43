-- Unions and the galaxies they fight over.

INSERT INTO string (id, eng, chs) VALUES
	(107001, 'Lantern', '明灯'),
	(107002, 'Saltmarsh', '盐沼'),
	(107003, 'Kestrel', '红隼'),
	(107004, 'Orchard', '果园'),
	(107005, 'Old Mint', '旧铸币厂'),
	(107011, 'Shared dynamos', '共享发电机'),
	(107012, 'Planets make %d%% more energy', '星球能量产出+%d%%'),
	(107013, 'Big kettle', '大水壶'),
	(107014, '%d more action points', '行动力上限+%d'),
	(107015, 'Common store', '公共仓库'),
	(107016, 'Room for %d%% more energy', '能量储量+%d%%'),
	(107017, 'Old hands', '老手'),
	(107018, 'Bosses cost %d%% less energy', '首领升级耗能-%d%%');

-- What they yield an hour at level 1: 100 energy, 360 gold, 6 honour, an action point, a diamond.
INSERT INTO Starfields (id, name, icon, coordinates, item_type, production) VALUES
	(1, 107001, 25211, 10, 5, 0.0278),
	(2, 107002, 25212, 35, 2, 0.1),
	(3, 107003, 25213, 70, 4, 0.00167),
	(4, 107004, 25214, 52, 3, 0.00028),
	(5, 107005, 25215, 88, 1, 0.00028);

INSERT INTO Starfields_upgrade (lv, Cost_energy, bonus, endurance) VALUES
	(1, 2000, 0, 1000),
	(2, 10000, 500, 1500),
	(3, 30000, 1000, 2000),
	(4, 80000, 1500, 2500),
	(5, 0, 2000, 3000);

-- Techs begin with the effect that the server adds to the player's; server/Unions.cpp has the same numbers. Each further level
-- of the union from `first` on brings a step more.
CREATE TEMP TABLE tech (effect, first, step, icon, brings, name);
INSERT INTO tech VALUES
	(41, 1, 5, 25201, 107012, 107011),
	(1, 2, 5, 25202, 107014, 107013),
	(42, 3, 10, 25203, 107016, 107015),
	(40, 4, 5, 25204, 107018, 107017);
CREATE TEMP TABLE union_level (lv INTEGER PRIMARY KEY, exp, member);
INSERT INTO union_level VALUES (1, 5000, 10), (2, 15000, 15), (3, 40000, 20), (4, 100000, 25), (5, 100000, 30);

INSERT INTO icon (id, file_name) VALUES
	(25201, 'icon_union_dynamos.png'),
	(25202, 'icon_union_kettle.png'),
	(25203, 'icon_union_store.png'),
	(25204, 'icon_union_hands.png'),
	(25211, 'icon_galaxy_lantern.png'),
	(25212, 'icon_galaxy_saltmarsh.png'),
	(25213, 'icon_galaxy_kestrel.png'),
	(25214, 'icon_galaxy_orchard.png'),
	(25215, 'icon_galaxy_mint.png');

-- The last level brings no new tech, but more of the newest one.
WITH entry(lv, first, text) AS (
	SELECT lv, first, effect || ',' || (step * (lv - first + 1)) || ',' || icon || ',' || brings || ',' || name
		FROM union_level JOIN tech ON lv >= first ORDER BY lv, first)
	INSERT INTO `union` (lv, exp, member, tech, inactive, Starfields)
		SELECT lv, exp, member,
			(SELECT group_concat(text, '|') FROM entry WHERE entry.lv = union_level.lv),
			CASE WHEN lv = 1 THEN '' ELSE
				(SELECT text FROM entry WHERE entry.lv = union_level.lv ORDER BY first DESC LIMIT 1) END,
			lv
		FROM union_level;
