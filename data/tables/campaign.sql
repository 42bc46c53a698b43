-- Chapters, stages with their scripts, helpers, story, help and pirates.

INSERT INTO string (id, eng, chs) VALUES
	(104001, 'The outer belt', '外环带'),
	(104002, 'Quiet for a hundred years. Not any more.', '沉寂百年之后，战火重燃。'),
	(104003, 'The long night', '长夜'),
	(104004, 'The same belt, flown by heroes.', '英雄们的外环带。'),
	(104005, 'Endless mode', '无尽模式'),
	(104006, 'How far can you fly?', '你能飞多远？'),
	(104007, 'PVP', 'PVP'),
	(104011, 'First light', '初曙'),
	(104012, 'Raiders near the belt. Drive them off.', '掠袭者逼近外环带，击退他们。'),
	(104013, 'Dust lane', '尘道'),
	(104014, 'Missiles were seen in the dust.', '尘埃中发现了导弹。'),
	(104015, 'The gate', '星门'),
	(104016, 'The Gatekeeper holds the way out.', '守门者封锁了出口。'),
	(104021, 'I have your back. Stay in the light!', '我来掩护你，别离开光亮！'),
	(104031, 'Wren', '雷恩'),
	(104032, 'Raiders ahead, Commander. They have not seen us yet.', '指挥官，前方有掠袭者，他们还没发现我们。'),
	(104033, 'Then let us not keep them waiting.', '那就别让他们久等了。'),
	(104034, 'Something big is coming. Keep a bomb ready!', '有大家伙来了，准备好炸弹！'),
	(104041, 'Drag the plane with your finger. It fires by itself.', '用手指拖动战机，它会自动开火。'),
	(104042, 'Between two fights, look after your planes in the hangar.', '战斗间隙，去机库照看你的战机。'),
	(104051, 'Rust Crew', '锈铁帮');

INSERT INTO tollgate_chapter (id, id_tollgate_type, name, brief) VALUES
	(101, 100, 104001, 104002),
	(201, 200, 104005, 104006),
	(501, 500, 104003, 104004),
	(601, 600, 104007, 104007);

INSERT INTO tollgate_section (id, id_tollgate_chapter, id_tollgate, name, brief, type, boss_icon, power, reward_icon1,
		reward_icon2, pre_battle, activation, activation_god, assistant) VALUES
	(1, 101, 1, 104011, 104012, 101, 211, 100, 100011, 401001, 0, 0, 0, 0),
	(2, 101, 2, 104013, 104014, 102, 211, 200, 100011, 501001, 0, 0, 10101, 1),
	(3, 101, 3, 104015, 104016, 103, 201, 300, 302001, 601001, 0, 1001, 0, 1),
	(60001, 201, 1, 104005, 104006, 200, 201, 100, 0, 0, 0, 0, 0, 0),
	(70001, 501, 1, 104015, 104016, 500, 202, 1000, 100011, 0, 3, 0, 0, 0),
	(80000, 601, 1, 104007, 104007, 600, 201, 100, 0, 0, 0, 0, 0, 0);

-- who: 100 music, 102 background, 300 enemy, 500 boss, 800 wait for all enemies, 820 boss of a PVP stage, 905 end.
-- The music and the background of the endless mode and the first enemies come at once.
INSERT INTO tollgate_data (id, id_tollgate_section, `when`, who, what) VALUES
	(101, 1, 0, 102, 1), (102, 1, 0, 100, 102),
	(103, 1, 2, 300, 1001), (104, 1, 1, 300, 1002), (105, 1, 3, 300, 1001), (106, 1, 1, 300, 1002),
	(107, 1, 0, 800, 0), (108, 1, 1, 905, 0),
	(201, 2, 0, 102, 1), (202, 2, 0, 100, 102),
	(203, 2, 2, 300, 1001), (204, 2, 1, 300, 30001), (205, 2, 3, 300, 1002), (206, 2, 1, 300, 30001),
	(207, 2, 0, 800, 0), (208, 2, 1, 905, 0),
	(301, 3, 0, 102, 1), (302, 3, 0, 100, 102),
	(303, 3, 2, 300, 1001), (304, 3, 1, 300, 1002),
	(305, 3, 0, 800, 0), (306, 3, 0, 100, 103), (307, 3, 1, 500, 2001),
	(308, 3, 0, 800, 0), (309, 3, 1, 905, 0),
	(401, 60001, 2, 300, 1001), (402, 60001, 1, 300, 1002), (403, 60001, 3, 300, 30001),
	(404, 60001, 0, 800, 0), (405, 60001, 1, 500, 2001), (406, 60001, 0, 800, 0), (407, 60001, 1, 905, 0),
	(501, 70001, 0, 102, 1), (502, 70001, 0, 100, 103), (503, 70001, 2, 500, 2002),
	(504, 70001, 0, 800, 0), (505, 70001, 1, 905, 0),
	(601, 80000, 0, 102, 1), (602, 80000, 0, 100, 101), (603, 80000, 2, 820, 2001),
	(604, 80000, 0, 800, 0), (605, 80000, 1, 905, 0);

INSERT INTO tollgate_endless (id, tollgate_section_id) VALUES (20, '60001');

INSERT INTO assistant (id, god, plane, word, might) VALUES
	(1, '10101,1|', '301001,5|401001,5|501001,5|601001,5|', 104021, 500);

INSERT INTO role (id, name, icon) VALUES
	(1, 1700001, 1401),
	(2, 104031, 1402);

INSERT INTO plot (id, id_tollgate_section, id_stage, id_role, what) VALUES
	(1, 1, 1, 2, 104032),
	(2, 1, 1, 1, 104033),
	(3, 3, 2, 2, 104034);

INSERT INTO help (id, `explain`, help_id, text, speaker_name, speaker_icon, option) VALUES
	(1, 'stands in for missing talks', 18, 104041, 104031, 1402, 0),
	(2, '', 18, 104042, 0, 0, 0);

INSERT INTO robot (id, name_string, boss1, reward_participation) VALUES (1, 104051, '1001', '2,0,500');
