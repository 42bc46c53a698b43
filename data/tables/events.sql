-- Activities, tasks, daily rewards, VIP levels, shop and lottery. Rewards: "kind,id,count" joined by "|".

INSERT INTO string (id, eng, chs) VALUES
	(108001, 'Meteor week', '流星周'),
	(108002, 'Fly, win and collect points.\r\nThe best pilots are rewarded when it ends.', '出击、获胜、积累积分。\r\n活动结束时奖励最佳飞行员。'),
	(108011, 'Daily patrol', '每日巡逻'),
	(108012, 'Finish 3 stages', '通过3个关卡'),
	(108013, 'Into the dark', '深入黑暗'),
	(108014, 'Fly the endless mode once', '进行1次无尽模式'),
	(108015, 'Well kept', '精心保养'),
	(108016, 'Upgrade equipment 2 times', '强化装备2次'),
	(108017, 'First of many', '万里征程第一步'),
	(108018, 'Finish the first chapter', '通过第一章'),
	(108019, 'Every day', '每天'),
	(108020, 'Any time', '随时'),
	(108031, 'VIP 1', 'VIP 1'),
	(108032, 'VIP 2', 'VIP 2'),
	(108033, 'VIP 3', 'VIP 3'),
	(108034, 'VIP 4', 'VIP 4'),
	(108035, 'VIP 5', 'VIP 5'),
	(108036, 'VIP 6', 'VIP 6'),
	(108037, 'VIP 7', 'VIP 7'),
	(108041, '%d more action points to hold', '行动力上限+%d'),
	(108042, '%d more revives in a fight', '每场战斗复活次数+%d'),
	(108043, '%d more places in the backpack', '背包容量+%d'),
	(108044, '%d more purchases of action points a day', '每日行动力购买次数+%d'),
	(108045, '%d more engineers for your bosses', '工程师+%d'),
	(108051, 'Your surprise: sprints at the start', '惊喜：开局冲刺'),
	(108052, 'Your surprise: a sprint when you fall', '惊喜：坠毁后冲刺'),
	(108061, 'Good company', '良师益友'),
	(108062, 'Fly with a friend 2 times', '与好友并肩作战2次'),
	(108063, 'Behind enemy lines', '深入敌后'),
	(108064, 'Finish the second chapter', '通过第二章'),
	(108065, 'Guest of honour', '贵宾礼遇'),
	(108066, 'Draw 3 times from the lottery', '抽奖3次'),
	(108067, 'Lance of the galaxy', '银河之枪'),
	(108068, 'Defeat 10 bosses', '击败10个首领'),
	(108069, 'Second to none', '无人能及'),
	(108070, 'Finish both chapters', '通过两个章节'),
	(108071, 'Around every star', '环游群星'),
	(108072, 'Finish every stage, the night too', '通过所有关卡，长夜也不例外');

-- The dates span every date a test or a player can see.
INSERT INTO activity (id, `explain`, explain2, time_start, time_end, name, dis, points0, reward0, points1, reward1, points2,
		reward2, points3, reward3, points4, reward4, points5, reward5, points6, reward6, points7, reward7, ranking_type,
		icon0, icon1, icon2, icon3, icon4, icon5, icon6, icon7) VALUES
	(1, '', '', 1577836800, 2145916800, 108001, 108002, 100, '2,0,500', 200, '2,0,1000', 400, '5,0,500', 800, '1,0,10',
		1600, '7,100011,3', 3200, '7,100021,3', 6400, '1,0,50', 12800, '13,5000041,5', 1, 100, 100, 113, 101, 1005, 1005, 101, 1007);

INSERT INTO ranking_reward (id, type, Reward) VALUES
	(1, 1, '1,0,500'),
	(2, 1, '1,0,300'),
	(3, 1, '1,0,200'),
	(4, 1, '1,0,100'),
	(5, 1, '1,0,50'),
	(6, 1, '1,0,30'),
	(7, 1, '2,0,5000'),
	(8, 1, '2,0,3000'),
	(9, 1, '2,0,1000');

INSERT INTO rank_world (id, rank, honor_rate) VALUES
	(1, 1, 10),
	(2, 5, 8),
	(3, 10, 6),
	(4, 50, 4),
	(5, 100, 3),
	(6, 500, 2),
	(7, 1000, 1);

INSERT INTO mission (id, `explain`, type, v_int2, v_int3, vip, icon, name, dis, reward, time_dis, star) VALUES
	(1, 'daily', 101, 3, 20, 0, 100, 108011, 108012, '2,0,500|', 108019, 0),
	(2, 'daily', 100, 1, 40, 0, 107, 108013, 108014, '5,0,200|', 108019, 1),
	(3, 'daily', 109, 2, 20, 0, 101, 108015, 108016, '1,0,5|', 108019, 1),
	(4, 'daily', 111, 2, 20, 0, 111, 108061, 108062, '2,0,500|', 108019, 0),
	(5, 'main', 102, 1, 0, 0, 112, 108063, 108064, '2,0,2000|', 108020, 2),
	(6, 'main', 0, 3, 0, 2, 151, 108065, 108066, '1,0,30|', 108020, 3),
	(7, 'main', 0, 10, 0, 0, 113, 108067, 108068, '1,0,50|', 108020, 4),
	(50001, 'achievement', 101, 8, 0, 0, 7002, 108017, 108018, '1,0,20|', 108020, 1),
	(50002, 'achievement', 101, 10, 0, 0, 7002, 108069, 108070, '1,0,40|', 108020, 2),
	(50003, 'achievement', 101, 13, 0, 0, 7002, 108071, 108072, '1,0,80|', 108020, 3);

INSERT INTO vitality (id, `explain`, score, reward) VALUES
	(20, '', 20, '2,0,500|'),
	(40, '', 40, '2,0,1000|'),
	(60, '', 60, '5,0,500|'),
	(80, '', 80, '3,0,20|'),
	(100, '', 100, '1,0,20|');

INSERT INTO sign_reward (id, day, kind, amount) VALUES
	(1, 1, 2, 500),
	(2, 2, 1, 5),
	(3, 3, 2, 1000),
	(4, 4, 1, 10),
	(5, 5, 2, 2000),
	(6, 6, 1, 20),
	(7, 7, 1, 50);

WITH RECURSIVE levels(level) AS (SELECT 1 UNION ALL SELECT level + 1 FROM levels WHERE level < 7)
	INSERT INTO vip (id, `explain`, name, need_points, prize, note, icon, badge_icon, power)
		SELECT level, '', 108030 + level, 100 * level * level, printf('1,0,%d|2,0,%d|32,32,%d', 20 * level, 1000 * level, level), '',
			400 + level, 400 + level,
			printf('1,%d,107,108041|11,%d,901,108043|6,%d,107,108044', 10 * level, 10 * level, level)
				|| CASE WHEN level > 2 THEN printf('|26,%d,1302,108045|3,%d,1302,108042', level / 2, level / 2) ELSE '' END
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
	(3, 3, 1, 108052, 1, 0),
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
