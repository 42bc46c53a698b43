-- Talents: tab 1 for the war, tab 2 for the craft and the endless voyage. A level costs a star. The server adds up what they
-- bring: server/answers/Talents.cpp has the same numbers.

CREATE TEMP TABLE talent (id INTEGER PRIMARY KEY, effect, city, before, levels, step, percent, picture, name, chinese, brings,
	chinese_brings);
INSERT INTO talent VALUES
	(1, 16, 12, '', 5, 20, 1, 'aim', 'Sharp aim', '精准瞄准', 'Attack +%d%%', '攻击+%d%%'),
	(2, 15, 12, '', 5, 20, 1, 'skin', 'Thick skin', '厚甲', 'Hit points +%d%%', '生命+%d%%'),
	(3, 18, 12, '1,1', 5, 20, 1, 'blood', 'Cold blood', '冷静', 'Critical hits +%d%%', '暴击+%d%%'),
	(11, 21, 12, '', 5, 20, 1, 'hands', 'Patient hands', '巧手', 'Experience of equipment +%d%%', '装备经验+%d%%'),
	(12, 11, 12, '', 5, 10, 0, 'shelves', 'Deep shelves', '大货架', 'Backpack: %d more places', '背包容量+%d'),
	(13, 2, 13, '11,1', 3, 1, 0, 'fuse', 'Short fuse', '短引信', 'The next bomb %d s sooner', '炸弹冷却缩短%d秒'),
	(14, 45, 13, '', 3, 1, 0, 'start', 'Head start', '抢跑', 'Endless: bought sprints +%d', '无尽模式：购买的冲刺+%d'),
	(15, 20, 12, '', 5, 20, 1, 'trade', 'Good trade', '好买卖', 'Endless: gold +%d%%', '无尽模式：金币+%d%%'),
	(16, 39, 14, '15,1', 5, 20, 1, 'show', 'Show-off', '爱炫耀', 'Endless: highest score +%d%%', '无尽模式：最高分+%d%%');

INSERT INTO string (id, eng, chs)
	SELECT 205300 + id, name, chinese FROM talent UNION ALL SELECT 205400 + id, brings, chinese_brings FROM talent;
INSERT INTO icon (id, file_name) SELECT 25100 + id, 'icon_talent_' || picture || '.png' FROM talent;

WITH RECURSIVE entries(id, level, lv) AS (
	SELECT id, 1, effect || ',' || step || ',0' FROM talent
	UNION ALL
	SELECT id, level + 1, lv || '|' || effect || ',' || (step * (level + 1)) || ',0' FROM entries JOIN talent USING (id)
		WHERE level < levels)
	INSERT INTO player_tech (id, player_lv, pre_tech, lv, name, icon, `desc`, class, percent)
		SELECT id, city, before, lv, 205300 + id, 25100 + id, 205400 + id, 1 + (id > 10), percent
		FROM entries JOIN talent USING (id) WHERE level = levels;
