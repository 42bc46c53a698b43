-- What Wren says in the new player's guide; ../NewGuide.xml tells when.

INSERT INTO string (id, eng, chs) VALUES
	(109001, 'One pilot, one plane, one lamp. I counted twice.', '一名飞行员，一架战机，一盏灯。我数了两遍。'),
	(109002, 'This way out, Commander.', '指挥官，往这边走。'),
	(109003, 'Our lanes through the dust. All dark, so far.', '这是穿过尘埃的航道，目前一条都没点亮。'),
	(109004, 'The first one. Only raiders.', '第一条航道，只有掠袭者。'),
	(109005, 'Drag the plane. It fires by itself.', '拖动战机，它会自动开火。'),
	(109006, 'One out, one back. That adds up.', '出去一架，回来一架，数目对得上。'),
	(109007, 'Come home. The door is open.', '回来吧，门开着。'),
	(109008, 'The hangar is open. Bram says: hands off the red lever.', '机库开了。布拉姆说：别碰红色拉杆。'),
	(109009, 'In here. Wipe your boots first.', '就在这里，进去前先擦擦鞋。'),
	(109010, 'This Sparrow is tired. Touch it.', '这只麻雀累了，点一下它。'),
	(109011, 'Take the fresh one.', '换上新来的这只。'),
	(109012, 'Now for the rest of the plane.', '再看看战机的其他部件。'),
	(109013, 'Cells in, levels out. Press once.', '放进电池，等级就会提升。按一次就好。'),
	(109014, 'The next lanes are waiting. I am not nervous.', '后面的航道还等着呢。我一点也不紧张。'),

	-- the notices' lessons
	(109015, 'The old lanes again, Commander. At night this time.', '指挥官，还是那些旧航道，这次是夜里。'),
	(109016, 'Our city has another side. Swipe, and it turns.', '我们的主城还有另一面。滑动一下就转过来。'),
	(109017, 'Raiders were here. Whatever smokes mends itself in time. Touch it: with energy it is whole at once.', '有人来袭击过。冒烟的地方会慢慢自己修好。点一下它，花能量就能马上修好。'),
	(109018, 'And who was it? The planets keep a list.', '是谁干的？星球那边留着名单。'),
	(109019, 'One draw is free. I never win. You try.', '有一次免费抽奖。我从来没中过，你来试试。'),
	(109020, 'Your union lives here. Bring energy, they like that.', '你的联盟就在这里。带点能量去，他们会高兴的。'),
	(109021, 'They hold galaxies. Somebody always wants them.', '他们占着星系，总有人惦记。'),
	(109022, 'Skills cost energy. Your planets make it, day and night.', '技能要花能量。你的星球日夜都在产出。'),
	(109023, 'No energy? There is some up there. You only have to gather it.', '没有能量了？上面有，收一下就行。'),
	(109024, 'Full level, and still hungry. Bram has written down what is missing.', '等级满了，还想更强。缺什么布拉姆都写下来了。'),
	(109025, 'The hall is open. Every star you have won can teach you something.', '主城大厅开了。你赢得的每颗星都能换来本事。'),
	(109026, 'Bram says she can be more than she is. He nearly smiled.', '布拉姆说她还能更强。他差点笑了。');
