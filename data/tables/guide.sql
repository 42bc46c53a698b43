-- What Wren says in the new player's guide; ../NewGuide.xml tells when.

INSERT INTO string (id, eng, chs) VALUES
	(109001, 'One pilot, one plane, one lamp. I counted twice.', '一名飞行员，一架战机，一盏灯。我数了两遍。'),
	(109002, 'This way out, Commander.', '指挥官，往这边走。'),
	(109003, 'Our lanes through the dust. All dark, so far.', '这是穿过尘埃的航道，目前一条都没点亮。'),
	(109004, 'The first one. Only raiders.', '第一条航道，只有掠袭者。'),
	(109005, 'Drag the plane with your finger. It fires by itself.', '用手指拖动战机，它会自动开火。'),
	(109006, 'One out, one back. That adds up.', '出去一架，回来一架，数目对得上。'),
	(109007, 'Come home. The door is open.', '回来吧，门开着。'),
	(109008, 'The hangar is open. Bram says: hands off the red lever.', '机库开了。布拉姆说：别碰红色拉杆。'),
	(109009, 'In here. Wipe your boots first.', '就在这里，进去前先擦擦鞋。'),
	(109010, 'This Sparrow is tired. Touch it.', '这只麻雀累了，点一下它。'),
	(109011, 'Take the fresh one.', '换上新来的这只。'),
	(109012, 'Now for the rest of the plane.', '再看看战机的其他部件。'),
	(109013, 'Cells in, levels out. Press once.', '放进电池，等级就会提升。按一次就好。'),
	(109014, 'Nine lanes to go. I am not nervous.', '还剩九条航道。我一点也不紧张。');
