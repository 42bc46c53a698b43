-- Chapters, stages with their waves, helpers and pirates. enemies.sql turns the waves into the stages' scripts.

INSERT INTO string (id, eng, chs) VALUES
	(104001, 'The outer belt', '外环带'),
	(104002, 'Quiet for a hundred years. Not any more.', '安静了一百年。现在不安静了。'),
	(104003, 'The long night', '长夜'),
	(104004, 'The Lance is out. Fly by what is left.', '光矛熄灭了，借着余光飞吧。'),
	(104005, 'Endless mode', '无尽模式'),
	(104006, 'How far can you fly?', '你能飞多远？'),
	(104007, 'PVP', 'PVP'),
	(201001, 'The deep dust', '深尘'),
	(201002, 'Nobody has lit a lamp here. Ever.', '这里没人点过灯。从来没有。'),
	(201003, 'Proving ground', '试验场'),
	(201004, 'All that the other stages leave out.', '其他关卡里没有的，全在这里。'),
	-- stages: their names, and what awaits the player there
	(201011, 'First light', '初曙'),
	(201012, 'Dust lane', '尘道'),
	(201013, 'The gate', '星门'),
	(201014, 'Quiet stones', '静石滩'),
	(201015, 'Old guns', '旧炮台'),
	(201016, 'The nest', '鹞巢'),
	(201017, 'Blind water', '迷雾海'),
	(201018, 'Rust market', '锈市'),
	(201019, 'The long fall', '长坠'),
	(201020, 'The heart', '尘心'),
	(201021, 'Night gate (hero)', '夜门（英雄）'),
	(201022, 'Night nest (hero)', '夜巢（英雄）'),
	(201023, 'Night market (hero)', '夜市（英雄）'),
	(201031, 'The Lance burns again, and raiders came to look.', '光矛重新点燃，掠袭者闻光而来。'),
	(201032, 'Missiles fall where a line has warned.', '警示线亮起的地方，就有导弹落下。'),
	(201033, 'The Gatekeeper wants a password. Nobody has it.', '守门者要口令，可谁也不知道。'),
	(201034, 'Wrecks and stones. Shoot yourself a gap.', '残骸与陨石，打出一条路来。'),
	(201035, 'Guns at both edges, still at war with somebody.', '两侧的旧炮台，还在打上个世纪的仗。'),
	(201036, 'Missiles that seek you, and the bird that sent them.', '会追人的导弹，还有放出它们的猎鹞。'),
	(201037, 'Mist, mines and beetles. Beetles first.', '迷雾、水雷和甲虫。先打甲虫。'),
	(201038, 'Everything is for sale here. The way out, too.', '这里什么都卖，出路也卖。'),
	(201039, 'Fire that nothing stops. Fly around it.', '什么也挡不住的流火，绕着飞吧。'),
	(201040, 'Something here eats light. You bring a lot of it.', '这里有东西以光为食，而你满身是光。'),
	(201041, 'The Lance is out for one night. The old gate didn''t notice.', '光矛熄灭一夜。老星门还没发现。'),
	(201042, 'The Harrier holds the lane with you. After a rematch.', '猎鹞陪你守航道，不过要先再打一场。'),
	(201043, 'Open until morning. Wren is counting everybody home.', '营业到天亮。雷恩正数着大家回家。');

INSERT INTO tollgate_chapter (id, id_tollgate_type, name, brief) VALUES
	(1, 100, 104001, 104002),
	(2, 100, 201001, 201002),
	(99, 100, 201003, 201004),
	(201, 200, 104005, 104006),
	(501, 500, 104003, 104004),
	(601, 600, 104007, 104007);

-- The rewards are item types: what only the first victory brings, the material, what later ones add, and cells. "boss" and
-- "god" join the player after the first victory.
CREATE TEMP TABLE stage (id, chapter, number, type, boss_icon, power, reward1, reward2, reward3, reward4, boss, god, assistant);
INSERT INTO stage VALUES
	(1001, 1, 1, 101, 211, 3000, 601001, 100011, 0, 100101, 0, 0, 0),
	(1002, 1, 2, 102, 211, 3300, 0, 100041, 0, 100101, 0, 10101, 1),
	(1003, 1, 3, 103, 201, 3700, 302001, 100031, 401001, 100101, 1001, 0, 0),
	(1004, 1, 4, 101, 211, 4200, 402001, 100021, 0, 100101, 0, 0, 0),
	(1005, 1, 5, 102, 211, 4700, 502001, 100021, 0, 100101, 0, 20101, 0),
	(1006, 1, 6, 103, 202, 5400, 602001, 100011, 501001, 100102, 0, 0, 0),
	(1007, 1, 7, 101, 211, 5900, 0, 100031, 0, 100102, 0, 0, 0),
	(1008, 1, 8, 103, 202, 6300, 0, 100041, 301001, 100102, 0, 40101, 0),
	(2001, 2, 9, 101, 211, 7000, 0, 100011, 0, 100102, 0, 0, 0),
	(2002, 2, 10, 103, 203, 8000, 303002, 100031, 601001, 100102, 0, 60101, 2),
	(70101, 501, 1, 500, 201, 9300, 403002, 100012, 5000001, 100102, 0, 0, 0),
	(70102, 501, 2, 500, 202, 10000, 503002, 100032, 5000004, 100102, 0, 0, 0),
	(70103, 501, 3, 500, 202, 10700, 603002, 100022, 5000041, 100102, 0, 0, 0);

INSERT INTO tollgate_section (id, id_tollgate_chapter, id_tollgate, name, brief, type, boss_icon, power, reward_icon1,
		reward_icon2, reward_icon3, reward_icon4, pre_battle, activation, activation_god, assistant)
	SELECT id, chapter, number, 201010 + place, 201030 + place, type, boss_icon, power, reward1, reward2, reward3, reward4,
		CASE type WHEN 500 THEN 1008 ELSE 0 END, boss, god, assistant
	FROM (SELECT *, CASE type WHEN 500 THEN 10 + number ELSE number END AS place FROM stage);

INSERT INTO tollgate_section (id, id_tollgate_chapter, id_tollgate, name, brief, type, boss_icon, power) VALUES
	(9901, 99, 99, 201003, 201004, 101, 211, 4000),
	(80000, 601, 1, 104007, 104007, 600, 201, 4000),
	(80001, 601, 2, 104007, 104007, 600, 201, 4000),
	(80002, 601, 3, 104007, 104007, 600, 202, 4000),
	(80003, 601, 4, 104007, 104007, 600, 203, 4000);

WITH RECURSIVE stages(number) AS (SELECT 1 UNION ALL SELECT number + 1 FROM stages WHERE number < 20)
	INSERT INTO tollgate_section (id, id_tollgate_chapter, id_tollgate, name, brief, type, boss_icon, power)
		SELECT 60000 + number, 201, number, 104005, 104006, 200, 201, 4000 FROM stages;
INSERT INTO tollgate_endless (id, tollgate_section_id)
	SELECT 20, group_concat(id) FROM tollgate_section WHERE id BETWEEN 60011 AND 60020;


-- ---- the waves

-- "|" waits until the field is clear, "," comes 1.5 s later, "+" at once. A group has a shape or a number (one pair three corners
-- five), a kind and a weapon, as enemies.sql and bullets.sql name them. "mark" is how strong they are, "boss" an enemy id.
CREATE TEMP TABLE battle (stage, sky, mark, boss, waves);
INSERT INTO battle VALUES
	(1001, 1, 1, 0, 'one raider rain | pair raider rain | one raider needle | three raider rain, one raider needle | '
		|| 'one hauler, three raider rain | five raider rain | corners raider needle | one hauler, five raider rain | '
		|| 'pair raider needle, corners raider rain | five raider rain, pair raider needle |'),
	(1002, 2, 1, 0, '4 gnat needle | 3 missile, three raider fan | 6 gnat needle, pair raider fan | '
		|| 'one hauler, five raider fan, 4 missile | 6 gnat needle + corners raider fan | '
		|| 'corners raider needle, 4 missile, three raider fan | one hauler, five raider fan + 6 gnat needle | '
		|| '5 missile, five raider fan | 6 gnat needle, five raider needle |'),
	(1003, 1, 2, 102001, 'pair raider fan | 5 gnat needle, one raider needle | one hauler, corners raider needle | '
		|| 'three raider fan, pair raider needle | 6 gnat needle, pair raider fan | one hauler, 4 gnat needle | boss'),
	(1004, 2, 2, 0, '3 meteorite, 4 meteorite, pair firestone | one hauler, 4 meteorite, one raider fan | '
		|| '4 meteorite, 5 meteorite | pair firestone, pair raider fan | one hauler, 4 meteorite, 4 meteorite | '
		|| 'corners firestone, one raider burst, 4 meteorite | 5 gnat needle | '
		|| '4 meteorite, 5 meteorite, corners raider needle |'),
	(1005, 3, 2, 0, 'one sentry needle | pair sentry needle | one battery gate, one raider fan | one hauler, 5 gnat needle | '
		|| 'pair battery gate, one raider fan | one hauler, corners sentry burst | pair battery gate, three raider fan | '
		|| 'corners sentry needle + pair battery gate |'),
	(1006, 4, 2, 202002, 'corners raider burst | 6 gnat needle, 3 seeker | one hauler, one raider wide, pair raider needle | '
		|| '4 seeker, 5 seeker | three raider fan + corners raider burst | one hauler, 4 gnat needle, 4 seeker | boss'),
	(1007, 5, 3, 0, 'pair beetle wide, 4 gnat needle | pair raider mine, one raider needle + one cloud | one hauler, 4 seeker | '
		|| 'pair beetle wide + one cloud | 5 gnat ring, pair raider mine | one hauler, corners raider burst, 4 seeker + one cloud | '
		|| 'three raider mine, pair beetle wide | 6 gnat ring, pair raider burst + one cloud | '
		|| 'one hauler, pair beetle wide, five raider mine |'),
	(1008, 3, 3, 302002, 'corners raider burst, one beetle fan | pair sentry needle, 6 gnat needle | '
		|| 'one hauler, 5 missile, pair battery gate | three raider mine, pair raider burst | '
		|| 'one hauler, 4 gnat needle | boss, corners ward needle'),
	(2001, 4, 4, 0, 'one fire, pair raider wide | pair fire, 5 gnat ring | one hauler, 5 seeker, one raider split | '
		|| 'corners fire, pair beetle split | one hauler, corners raider burst, 5 seeker | pair fire, three raider ring | '
		|| '6 gnat ring, pair raider burst | one hauler, one beetle split, five raider needle | '
		|| 'corners fire, 5 seeker, three raider wide |'),
	(2002, 6, 4, 402003, '6 gnat ring | one beetle split, corners raider burst | one hauler, 5 seeker | '
		|| 'pair raider ring, one raider split | one hauler, 4 gnat needle | boss, corners moth needle'),
	(9901, 7, 4, 0, 'one supply | pair raider missile | pair raider braking | pair raider rushing | pair raider splashing | '
		|| 'pair raider leech | pair raider growing | pair raider blinking | pair raider turning | pair raider armoured | '
		|| 'pair raider brittle | pair raider homing | pair raider piercing | pair raider returning | pair raider jumping | '
		|| 'pair raider patient | pair raider swinging | pair raider gliding | pair raider looping | pair raider striking | '
		|| 'pair raider burning | pair raider beaming | pair raider following |'),
	-- The endless mode has waves like the last ones of the campaign, and four of its bosses.
	(60001, 0, 1, 0, 'one hauler, five raider rain | pair raider needle, corners raider rain | '
		|| 'five raider rain, one raider needle |'),
	(60002, 0, 1, 0, '5 missile, one raider needle | three raider fan, 5 missile | 6 gnat needle |'),
	(60003, 0, 1, 0, 'three raider fan | one hauler, 6 gnat needle, pair raider needle |'),
	(60004, 0, 2, 0, 'corners firestone, one raider burst, 4 meteorite | 5 gnat needle | '
		|| '4 meteorite, 5 meteorite, corners raider needle |'),
	(60005, 0, 2, 0, 'one hauler, corners sentry burst | pair battery gate, three raider fan | '
		|| 'corners sentry needle + pair battery gate |'),
	(60006, 0, 2, 0, '3 seeker, 4 seeker | three raider fan + corners raider burst | one hauler, 4 gnat needle |'),
	(60007, 0, 2, 0, 'three raider mine, one beetle wide | 6 gnat ring, pair raider needle + one cloud | '
		|| 'one hauler, pair beetle wide, five raider mine |'),
	(60008, 0, 2, 0, 'one hauler, 5 missile, pair battery gate | three raider mine | one hauler, 4 gnat needle |'),
	(60009, 0, 2, 0, '6 gnat ring, pair raider burst | one hauler, one beetle split, five raider needle | '
		|| 'corners fire, 5 seeker, three raider wide |'),
	(60010, 0, 2, 0, 'one hauler, 5 seeker | pair raider ring, one raider split | one hauler, 4 gnat needle |'),
	(60017, 0, 2, 202001, 'one hauler, 4 gnat needle | boss |'),
	(60018, 0, 2, 202002, 'one hauler, 4 gnat needle | boss |'),
	(60019, 0, 2, 202022, 'one hauler, 4 gnat needle | boss, corners ward needle |'),
	(60020, 0, 2, 202003, 'one hauler, 4 gnat needle | boss, corners moth needle |');

-- Six of them are there a second time, with stronger enemies.
INSERT INTO battle SELECT stage + 7, sky, 3, boss, waves FROM battle WHERE stage BETWEEN 60004 AND 60009;

-- Hero stages are old ones at night, when lighter weapons give way to heavier ones.
CREATE TEMP TABLE night AS
	SELECT stage, replace(replace(waves, 'fan', 'wide'), 'needle', 'burst') AS waves FROM battle;
INSERT INTO battle SELECT 70101, 7, 4, 502001, waves FROM night WHERE stage = 1003;
INSERT INTO battle SELECT 70102, 7, 4, 502002, waves FROM night WHERE stage = 1006;
INSERT INTO battle SELECT 70103, 7, 4, 602002, waves FROM night WHERE stage = 1008;


-- ---- helpers and pirates

INSERT INTO string (id, eng, chs) VALUES
	(104021, 'Aster is beside you. Two planes. I like two.', '艾斯特在你旁边。两架。我喜欢两架。'),
	(104022, 'That is Marl. He says it''s free. I asked twice.', '是马尔。他说免费。我问了两遍。'),
	(104051, 'Lamp thieves', '盗灯贼');

INSERT INTO assistant (id, god, plane, word, might) VALUES
	(1, '10101,1|', '301002,1|401001,1|501001,1|601002,1|', 104021, 3900),
	(2, '20101,1|', '304001,1|401001,1|501001,1|601001,1|', 104022, 4300);

INSERT INTO robot (id, name_string, boss1, reward_participation) VALUES
	(1, 104051, '2001,6,10000101,0,0,0', '2,0,500'),
	(2, 104051, '3002,12,10000101,10000201,0,0', '2,0,500'),
	(3, 104051, '2002,20,10000101,10000201,0,0', '2,0,500');
