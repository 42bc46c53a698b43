-- Activities, tasks, daily rewards, VIP levels, shop and lottery. Rewards: "kind,id,count" joined by "|".

INSERT INTO string (id, eng, chs) VALUES
	(108001, 'Lamp week', '点灯周'),
	(108002, 'Each flight lights a lamp. They shine until Saturday.\r\n\r\nA stage won: 10 points\r\nA raid won: 5 points\r\nAn endless stage: 1 point',
		'每次出击点亮一盏灯，灯光持续到周六。\r\n\r\n通过关卡：10分\r\n掠夺成功：5分\r\n无尽关卡：1分'),
	(108003, 'Lamp week is over. For your rank, %s: %d', '点灯周结束。排名奖励%s：%d'),
	(108004, 'Today''s income from your city. %s: %d', '主城今日收入。%s：%d'),
	(108005, 'You were the best in an endless run. %s: %d', '你在无尽模式中获得第一名。%s：%d'),
	(108031, 'VIP 1', 'VIP 1'),
	(108032, 'VIP 2', 'VIP 2'),
	(108033, 'VIP 3', 'VIP 3'),
	(108034, 'VIP 4', 'VIP 4'),
	(108035, 'VIP 5', 'VIP 5'),
	(108036, 'VIP 6', 'VIP 6'),
	(108037, 'VIP 7', 'VIP 7'),
	(108041, 'Action points: +%d', '行动力上限+%d'),
	(108042, 'Revives in a fight: +%d', '每场战斗复活次数+%d'),
	(108043, 'Places in the backpack: +%d', '背包容量+%d'),
	(108044, 'Purchases of action points a day: +%d', '每日行动力购买次数+%d'),
	(108045, 'Engineers for your bosses: +%d', '工程师+%d'),
	(108051, 'Your surprise: sprints at the start', '惊喜：开局冲刺'),
	(108052, 'Your surprise: a sprint when you fall', '惊喜：坠毁后冲刺');

-- One for each week from 1 January 2024 to 2040, from Monday to Saturday where the players are. The server counts the same
-- weeks, and pays the same rewards.
WITH RECURSIVE week(id, monday) AS
		(SELECT 1, 1704038400 UNION ALL SELECT id + 1, monday + 7 * 86400 FROM week WHERE id < 888)
	INSERT INTO activity (id, `explain`, explain2, time_start, time_end, name, dis, points0, reward0, points1, reward1, points2,
			reward2, points3, reward3, points4, reward4, points5, reward5, points6, reward6, points7, reward7, ranking_type,
			icon0, icon1, icon2, icon3, icon4, icon5, icon6, icon7)
		SELECT id, '', '', monday, monday + 6 * 86400 - 1, 108001, 108002, 50, '4,112,20', 100, '30,151,1', 200, '1,101,10',
			300, '8,100102,1', 400, '7,100012,1', 500, '13,5000001,5', 600, '1,101,20', 800, '8,100103,1', 1,
			112, 151, 101, 23006, 23011, 24101, 101, 23007
		FROM week;

INSERT INTO ranking_reward (id, type, Reward) VALUES
	(1, 1, '1,101,50'),
	(2, 1, '1,101,40'),
	(3, 1, '1,101,30'),
	(4, 1, '1,101,20'),
	(5, 1, '1,101,10');

INSERT INTO rank_world (id, rank, honor_rate) VALUES
	(1, 1, 10),
	(2, 5, 8),
	(3, 10, 6),
	(4, 50, 4),
	(5, 100, 3),
	(6, 500, 2),
	(7, 1000, 1);

-- ---- tasks. The server has the same numbers: it counts, and pays.

-- What can be done, by the type of its tasks: their icon and name, and what they ask for once, and several times.
CREATE TEMP TABLE deed (type, icon, eng, chs, once_eng, once_chs, often_eng, often_chs);
INSERT INTO deed VALUES
	(100, 116, 'Into the dark', '深入黑暗',
		'Fly an endless stage', '完成1个无尽关卡', 'Fly %d endless stages', '完成%d个无尽关卡'),
	(101, 1001, 'Lamps along the lane', '点亮航道',
		'Win a stage', '通过1个关卡', 'Win %d stages', '通过%d个关卡'),
	(102, 1201, 'Bigger than you', '以小博大',
		'Beat a boss', '击败1个首领', 'Beat %d bosses', '击败%d个首领'),
	(103, 1003, 'Built to last', '千锤百炼',
		'Advance a part to tier III', '将1个部件进阶至III阶', 'Advance %d parts to tier III', '将%d个部件进阶至III阶'),
	(104, 151, 'An evening visit', '夜间拜访',
		'Win a raid', '赢得1次掠夺', 'Win %d raids', '赢得%d次掠夺'),
	(106, 1006, 'What is in the crate?', '箱中何物',
		'Draw from the lottery', '抽奖1次', 'Draw %d times from the lottery', '抽奖%d次'),
	(107, 2003, 'Your turn', '轮到你了',
		'Roll the dice in fly chess', '在飞行棋中掷骰1次', 'Roll the dice %d times in fly chess', '在飞行棋中掷骰%d次'),
	(108, 21001, 'Good company', '良师益友',
		'Welcome a god', '迎来1位神将', 'Welcome %d gods', '迎来%d位神将'),
	(109, 9323, 'Well kept', '精心保养',
		'Upgrade a part by a level', '部件强化1级', 'Upgrade parts by %d levels', '部件强化%d级'),
	(110, 1020, 'The light is on', '灯还亮着',
		'Come home to your city', '回到主城', 'Come home on %d days', '累计登录%d天'),
	(111, 111, 'With best wishes', '一份心意',
		'Send a gift to a friend', '给好友送礼1次', 'Send %d gifts to friends', '给好友送礼%d次'),
	(126, 1008, 'Packed for the night', '夜行装备',
		'Buy a prop for an endless run', '购买1件无尽模式道具', 'Buy %d props for an endless run', '购买%d件无尽模式道具'),
	(134, 1020, 'How was the flight?', '旅途如何',
		'Rate the game', '评价游戏', '', ''),
	(135, 201, 'Who sent you?', '谁带你来的',
		'Enter another player''s code', '输入其他玩家的邀请码', '', ''),
	(140, 25002, 'A kind word', '一句好话',
		'Like our page', '为我们的主页点赞', '', '');

INSERT INTO string (id, eng, chs) SELECT 108100 + type, eng, chs FROM deed;
INSERT INTO string (id, eng, chs) VALUES
	(108018, 'Just once', '仅限一次'),
	(108019, 'Every day', '每天'),
	(108020, 'Any time', '随时');

-- "points" is what each step brings in vitality.
CREATE TEMP TABLE task (id, type, times, points, vip, reward, star);
INSERT INTO task VALUES
	(1001, 101, 3, 0, 0, '2,100,500', 0),
	(1002, 102, 1, 0, 0, '4,112,20', 0),
	(1003, 104, 1, 0, 0, '5,113,200', 0),
	(1004, 109, 2, 0, 1, '31,9105,1', 3),
	(1005, 106, 1, 0, 0, '1,101,5', 0),
	(1006, 110, 1, 0, 0, '3,107,20', 0),
	(2001, 102, 50, 0, 0, '1,101,30', 4),
	(2002, 100, 100, 0, 0, '1,101,30', 4),
	(2003, 104, 20, 0, 0, '1,101,30', 4),
	(2004, 110, 7, 0, 0, '1,101,30', 4),
	(2005, 103, 4, 0, 0, '1,101,30', 4),
	(2006, 108, 6, 0, 0, '1,101,30', 4),
	(3001, 134, 1, 0, 0, '1,101,10', 2),
	(3002, 135, 1, 0, 0, '1,101,10', 2),
	(3003, 140, 1, 0, 0, '1,101,10', 2),
	(4001, 101, 5, 6, 0, '', 0),
	(4002, 100, 10, 2, 0, '', 0),
	(4003, 104, 2, 10, 0, '', 0),
	(4004, 109, 3, 5, 0, '', 0),
	(4005, 106, 1, 10, 0, '', 0),
	(4006, 107, 3, 5, 0, '', 0),
	(4007, 111, 2, 5, 0, '', 0),
	(4008, 126, 1, 10, 0, '', 0);

-- Achievements: a star after the other, for 10, 20 and 40 diamonds.
CREATE TEMP TABLE achievement (line, type, times1, times2, times3);
INSERT INTO achievement VALUES
	(1, 101, 10, 50, 200), (2, 102, 5, 30, 100), (3, 100, 20, 100, 500), (4, 104, 5, 25, 100), (5, 109, 20, 100, 300);
INSERT INTO task
	SELECT 50000 + 100 * line + star, type, CASE star WHEN 1 THEN times1 WHEN 2 THEN times2 ELSE times3 END, 0, 0,
		printf('1,101,%d', 5 << star), star
	FROM achievement, (SELECT 1 AS star UNION SELECT 2 UNION SELECT 3);

INSERT INTO string (id, eng, chs)
	SELECT 1100000 + id,
		CASE times WHEN 1 THEN once_eng ELSE printf(often_eng, times) END || CASE vip WHEN 0 THEN '' ELSE printf(' (VIP %d+)', vip) END,
		CASE times WHEN 1 THEN once_chs ELSE printf(often_chs, times) END || CASE vip WHEN 0 THEN '' ELSE printf('（VIP %d起）', vip) END
	FROM task JOIN deed ON deed.type = task.type;
INSERT INTO mission (id, `explain`, type, v_int2, v_int3, vip, icon, name, dis, reward, time_dis, star)
	SELECT id, '', task.type, times, points, vip, icon,
		CASE points WHEN 0 THEN 108100 + task.type ELSE 1100000 + id END, -- of vitality only the name is seen
		1100000 + id, reward || '|',
		CASE id / 1000 WHEN 1 THEN 108019 WHEN 3 THEN 108018 WHEN 4 THEN 108019 ELSE 108020 END, star
	FROM task JOIN deed ON deed.type = task.type;

INSERT INTO vitality (id, `explain`, score, reward) VALUES
	(20, '', 20, '2,100,300|'),
	(40, '', 40, '4,112,20|'),
	(60, '', 60, '8,100101,1|'),
	(80, '', 80, '30,151,1|'),
	(100, '', 100, '1,101,10|');

INSERT INTO sign_reward (id, day, kind, amount) VALUES
	(1, 1, 2, 500),
	(2, 2, 1, 10),
	(3, 3, 2, 1000),
	(4, 4, 1, 10),
	(5, 5, 2, 1500),
	(6, 6, 1, 20),
	(7, 7, 1, 40);

WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 7)
	INSERT INTO vip (id, `explain`, name, need_points, prize, note, icon, badge_icon, power)
		SELECT level, '', 108030 + level, 100 * level * level, printf('1,0,%d|2,0,%d|31,9105,%d', 20 * level, 1000 * level, level), '',
			400 + level, 400 + level,
			printf('1,%d,107,108041|11,%d,28001,108043|6,%d,107,108044', 10 * level, 10 * level, level)
				|| CASE WHEN level > 2 THEN printf('|26,%d,9323,108045|3,%d,1303,108042', (level - 1) / 2, (level - 1) / 2) ELSE '' END
		FROM levels;

INSERT INTO vip_effect (card_type, time, name, dis, icon) VALUES (1, 604800, 26717, 26714, 101);

INSERT INTO shop (id, `explain`, shoptype, itemtype, num, price_type, price, price_old, is_random) VALUES
	(1, 'gold', 0, 0, 1000, 1, 10, 0, 0),
	(2, 'gold', 0, 0, 5000, 1, 45, 50, 0),
	(12, 'gold', 0, 0, 20000, 1, 160, 200, 0),
	(3, 'bombs in the endless mode', 1, 120011, 1, 2, 100, 0, 0),
	(4, 'surprise of the endless mode', 1, 120012, 1, 2, 200, 0, 1),
	(10, 'three sprints', 1, 120013, 1, 2, 300, 0, 0),
	(11, 'a sprint after death', 1, 120014, 1, 2, 300, 0, 0),
	(5, 'bombs in a fight', 3, 120011, 3, 1, 10, 0, 0),
	(7, 'bombs in a fight', 3, 120011, 6, 1, 18, 0, 0),
	(8, 'bombs in a fight', 3, 120011, 12, 1, 30, 0, 0),
	(9, 'bombs in a fight', 3, 120011, 30, 1, 60, 0, 0),
	(6, 'energy', 5, 0, 500, 1, 10, 0, 0),
	(13, 'energy', 5, 0, 2000, 1, 35, 0, 0),
	(30504, 'god', 2, 5000003, 1, 1, 100, 0, 0),
	(50504, 'god', 2, 5000005, 1, 4, 500, 0, 0),
	(70504, 'god', 2, 5000007, 1, 1, 300, 0, 0),
	(80504, 'god', 2, 5000008, 1, 1, 600, 0, 0),
	(410504, 'god', 2, 5000041, 1, 1, 2000, 0, 0);

INSERT INTO random_buff (id, type, v_real, dis, chance, v_real2) VALUES
	(1, 1, 3, 108051, 1, 0),
	(2, 4, 304001, 1300003, 1, 5),
	(3, 3, 2, 108052, 1, 0),
	(4, 4, 604001, 1300003, 1, 8);

INSERT INTO lottery (id, `explain`, type, itemid, item_num) VALUES
	(1, 'one draw', 1, 100011, 1),
	(2, 'ten draws', 10, 100012, 1),
	(3, 'honour, small', 2, 100011, 1),
	(4, 'honour, middle', 3, 5000001, 1),
	(5, 'honour, large', 4, 100012, 1);

INSERT INTO lottery_type (id, `explain`, type, cost) VALUES
	(1, 'one draw', 1, '1,20'),
	(2, 'ten draws', 10, '1,180'),
	(3, 'honour, small', 2, '4,20'),
	(4, 'honour, middle', 3, '4,60'),
	(5, 'honour, large', 4, '4,200');
