-- What the gods offer once they have told their stories, and the player's answer. A touch on the first opens the exchange of
-- spare Dart parts for one of his own, on the second that of his chips.

CREATE TEMP TABLE offer (type INTEGER PRIMARY KEY, line, chinese_line, answer, chinese_answer);
INSERT INTO offer VALUES
	(1, 'Bring me four spare Dart parts. I''ll make you a better one.', '带四个闲置的飞镖部件来，我给你做一个更好的。',
		'And two of your chips, for somebody else''s?', '那用你的两个碎片，换别人的一个呢？'),
	(2, 'Four old Dart parts for a Halberd that lasts. I owe you that.', '四个旧飞镖部件，换一个耐用的长戟部件。这是我欠你的。',
		'Two of your chips would buy me a friend of yours.', '你的两个碎片，可以换你一位朋友的。'),
	(3, 'Four tired Dart parts have one healthy one in them.', '四个疲惫的飞镖部件里，总有一个是健康的。',
		'And what do two of your chips have in them?', '那你的两个碎片里有什么？'),
	(4, 'Four Dart parts, one Halberd. I never miss a bargain.', '四个飞镖部件换一个长戟部件。好买卖我也从不失手。',
		'And two chips of yours, for somebody modest?', '用你的两个碎片，换一位谦虚点的？'),
	(5, 'You will give me four Dart parts for a Sickle. I saw it coming.', '你会用四个飞镖部件跟我换弯镰部件。我早料到了。',
		'Did you see me trade your chips, too?', '那我要换掉你的碎片，你也料到了吗？'),
	(6, 'Four Dart parts, one bang, one Sickle. Mostly one.', '四个飞镖部件，一声巨响，一个弯镰部件。多半是一个。',
		'I would rather trade two of your chips. Quietly.', '我更想换掉你的两个碎片。安静地换。'),
	(7, 'Four Dart parts out, one Sickle in. I am back already.', '送走四个飞镖部件，带回一个弯镰部件。我已经回来了。',
		'Then run again, with two of your chips.', '那带上你的两个碎片，再跑一趟。'),
	(8, 'Four Dart parts make a chorus. One Javelin sings alone.', '四个飞镖部件是合唱，一个标枪部件是独唱。',
		'And two of your chips, a duet?', '你的两个碎片呢，二重唱？'),
	(41, 'Tomorrow you gave me four Dart parts for a Javelin. It was worth it.', '明天你用四个飞镖部件换了我的标枪部件。很值。',
		'And what did I get for two of your chips?', '那你的两个碎片，我换到了什么？');

INSERT INTO string (id, eng, chs)
	SELECT 204700 + type, line, chinese_line FROM offer UNION ALL SELECT 204800 + type, answer, chinese_answer FROM offer;
INSERT INTO help (id, `explain`, help_id, text, speaker_name, speaker_icon, option)
	SELECT 1000 * type + 3, '', 1000 * type, 204700 + type, 204300 + type, 24200 + type, 51 FROM offer
	UNION ALL SELECT 1000 * type + 4, '', 1000 * type, 204800 + type, 1700001, 1401, 52 FROM offer;
