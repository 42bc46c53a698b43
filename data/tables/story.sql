-- What people say: the story of the stages, told when they are flown for the first time, and the help talks.

INSERT INTO string (id, eng, chs) VALUES
	(201101, 'Wren', '雷恩'),
	(201102, 'Bram', '布拉姆'),
	(201103, 'Marl', '马尔'),
	(201104, 'Nim', '妮姆');

CREATE TEMP TABLE person (who, role, name, icon);
INSERT INTO person VALUES
	('you', 1, 1700001, 1401), -- the player's own name
	('Wren', 2, 201101, 1402),
	('Bram', 3, 201102, 1403),
	('Marl', 4, 201103, 1404),
	('Nim', 5, 201104, 1405),
	('Aster', 6, 204301, 21001),
	('Tarn', 7, 204302, 21002),
	('Gatekeeper', 8, 102003, 21003),
	('Harrier', 9, 102004, 21004);
INSERT INTO role (id, name, icon) SELECT role, name, icon FROM person;


-- ---- the story. A scene's lines stand at the top and at the bottom in turn. At most 70 letters, so that they can be read
-- between two waves. Moments: 1 before the fight, 2 before its boss, 3 after the victory.

CREATE TEMP TABLE story (line INTEGER PRIMARY KEY, stage, moment, who, english, chinese);
INSERT INTO story (stage, moment, who, english, chinese) VALUES
	(1001, 1, 'Wren', 'The Lance is lit. Half the Dust is looking at us.', '光矛点亮了。尘埃里半数的眼睛都在看我们。'),
	(1001, 1, 'you', 'Then let us not keep them waiting.', '那就别让他们久等了。'),
	(1001, 1, 'Wren', 'Six raiders. Five. I like five better.', '六个掠袭者。五个。我更喜欢五个。'),
	(1001, 3, 'Wren', 'Raiders: none. Planes: one. That is the right way round.', '掠袭者：零。战机：一。这样才对。'),
	(1001, 3, 'you', 'Which way is home?', '家在哪边？'),
	(1001, 3, 'Wren', 'The only bright thing out there. You can''t miss it.', '外面唯一亮着的地方，想错过都难。'),

	(1002, 1, 'Wren', 'A voice on channel 88. Nobody has used 88 for a century.', '88频道有人说话。这频道一百年没人用过了。'),
	(1002, 1, 'Aster', 'Morning! Missiles fall where a line glows. Don''t stand there.', '早！哪里亮起红线，导弹就往哪里落。别站那儿。'),
	(1002, 1, 'you', 'Thank you. Who is this?', '谢谢。你是哪位？'),
	(1002, 1, 'Aster', 'Aster. I flew here before you. It ended badly, but I saw a lot.', '艾斯特。我比你先飞过这里。结局不好，但风景不错。'),
	(1002, 3, 'Aster', 'Not bad. You fly like somebody who wants to come back.', '不错。你飞得像个想回家的人。'),
	(1002, 3, 'you', 'I do. Are you coming along?', '确实想。一起走吗？'),
	(1002, 3, 'Aster', 'If there is room. I don''t weigh much these days.', '有地方就行。我现在没多重。'),

	(1003, 1, 'Bram', 'That gate is older than my knees. Be gentle with it.', '那道门比我的膝盖还老。对它温柔点。'),
	(1003, 1, 'you', 'And if it shoots?', '它要是开火呢？'),
	(1003, 1, 'Bram', 'Then be gentle, and throw a bomb. They are no souvenirs.', '那就温柔地扔颗炸弹。它们可不是纪念品。'),
	(1003, 2, 'Gatekeeper', 'Password, please. I have waited ninety-nine years for it.', '请说口令。我等它等了九十九年。'),
	(1003, 2, 'you', 'Those who knew it are dead. Is it "please"?', '知道口令的人都不在了。是“请”吗？'),
	(1003, 2, 'Gatekeeper', 'It is not. I am sorry about the next part.', '不是。接下来的事，我很抱歉。'),
	(1003, 3, 'Gatekeeper', 'Password accepted.', '口令正确。'),
	(1003, 3, 'you', 'I didn''t say anything.', '我什么也没说。'),
	(1003, 3, 'Gatekeeper', 'You said it very loudly. Where do you want me to stand?', '你说得非常响亮。我该站在哪儿？'),

	(1004, 1, 'Nim', 'Some of these stones are wrecks. They have names on them.', '有些石头是残骸，上面还写着名字。'),
	(1004, 1, 'you', 'Read them to me while I fly.', '我飞的时候，念给我听。'),
	(1004, 1, 'Nim', '"Ada." "Joss." "Small Ned." Do you think there was a big one?', '“艾达”“乔斯”“小内德”。会不会还有个大内德？'),
	(1004, 3, 'Marl', 'Good day. Marl, of the Rust Crew. You are flying on my road.', '日安。锈铁帮，马尔。你飞在我的路上。'),
	(1004, 3, 'you', 'What does it cost?', '过路费多少？'),
	(1004, 3, 'Marl', 'Passage is forty lamps. For you, forty-one.', '过路费四十盏灯。看在你的面子上，四十一盏。'),
	(1004, 3, 'you', 'We have just the one. You may have seen it.', '我们只有一盏。你大概见过。'),

	(1005, 1, 'Wren', 'Two rows of guns. Their war ended a hundred years ago.', '两排炮台。它们的仗一百年前就打完了。'),
	(1005, 1, 'you', 'Has anybody told them?', '有人告诉过它们吗？'),
	(1005, 1, 'Wren', 'Somebody sent a letter. They shot at the postman.', '有人寄过信。它们朝邮差开了炮。'),
	(1005, 3, 'Tarn', 'I built those. They were only meant to look frightening.', '那些是我造的。本来只想让它们看着吓人。'),
	(1005, 3, 'you', 'They manage.', '它们做到了。'),
	(1005, 3, 'Tarn', 'I am sorry. Let me stand in front of you for a while.', '对不起。让我在你前面挡一阵子吧。'),

	(1006, 1, 'Bram', 'The missiles out there follow people. Don''t bring any home.', '那边的导弹会跟着人走。别带回家。'),
	(1006, 1, 'you', 'I will leave them at the door.', '我会把它们留在门外。'),
	(1006, 1, 'Bram', 'And mind her left wing. She is shy on that side.', '还有，当心她的左翼。她那边怕生。'),
	(1006, 2, 'Harrier', 'A visitor! Nobody comes up here twice.', '有客人！没有人来过第二次。'),
	(1006, 2, 'you', 'Then I had better get it right the first time.', '那我最好一次就办妥。'),
	(1006, 2, 'Harrier', 'Oh, I like you. What a pity.', '哦，我喜欢你。真可惜。'),
	(1006, 3, 'Harrier', 'Ha! Beaten, and still paid. Best job I ever had!', '哈！输了还照样拿钱。这活儿真不错！'),
	(1006, 3, 'you', 'Paid by whom?', '谁付的钱？'),
	(1006, 3, 'Wren', 'He is gone. That was a lot of missiles. Who pays for them?', '他跑了。那么多导弹，是谁买的单？'),

	(1007, 1, 'Wren', 'I can''t see you. One plane. There should be one plane.', '我看不见你。一架战机。应该有一架战机。'),
	(1007, 1, 'you', 'One plane. Still here, Wren.', '一架战机。还在呢，雷恩。'),
	(1007, 1, 'Wren', 'One. Good. Stay one.', '一架。好。别再少了。'),
	(1007, 3, 'Nim', 'Those lights in the mist are our lamps! I polished that one!', '雾里那些光是我们的灯！那盏还是我擦的！'),
	(1007, 3, 'you', 'Who steals a lamp and lets it drift?', '谁会偷了灯，又让它漂着？'),
	(1007, 3, 'Nim', 'They lie in a row, like crumbs. Somebody is feeding something.', '它们排成一行，像面包屑。有人在喂什么东西。'),
	(1007, 3, 'you', 'Then we had better not be here at dinner time.', '那开饭的时候，我们最好别在这儿。'),

	(1008, 1, 'Marl', 'Welcome to Rust market. Everything here is for sale.', '欢迎光临锈市。这里什么都卖。'),
	(1008, 1, 'you', 'I would like our lamps back.', '我想要回我们的灯。'),
	(1008, 1, 'Marl', 'Sold, I regret. But I can let you have a fight for nothing.', '抱歉，已售出。不过可以免费送你一仗。'),
	(1008, 2, 'Harrier', 'You again! He pays double today.', '又是你！今天他付双倍。'),
	(1008, 2, 'you', 'You lost last time.', '上次你输了。'),
	(1008, 2, 'Harrier', 'That was the cheap plane.', '上次开的是便宜货。'),
	(1008, 3, 'Marl', 'Stop. Please. Look behind the third door before you shoot.', '住手。拜托。开火前，先看看第三扇门后面。'),
	(1008, 3, 'you', 'Children. How many?', '是孩子。有多少？'),
	(1008, 3, 'Marl', 'Sixty-two. Something eats light here. Fed, it lets them live.', '六十二个。这里有东西专吃灯光。喂饱它，他们才能活。'),
	(1008, 3, 'you', 'Then I should have a word with it.', '那我该去跟它谈谈。'),

	(2001, 1, 'Wren', 'Something big has turned towards us. One. One is plenty.', '有个大家伙朝我们转过来了。一个。一个就够多了。'),
	(2001, 1, 'Marl', 'Left at the burning rock. I know the way, sadly.', '在燃烧的岩石那儿左转。很遗憾，我认得路。'),
	(2001, 1, 'you', 'What do you charge for that?', '带路怎么收费？'),
	(2001, 1, 'Marl', 'Nothing. I feel quite ill.', '免费。我都觉得自己病了。'),
	(2001, 3, 'Nim', 'Everybody says it is evil. And if it is only hungry?', '大家都说它很坏。要是它只是饿了呢？'),
	(2001, 3, 'you', 'It is hungry for the whole city, Nim.', '它想吃掉整座城，妮姆。'),
	(2001, 3, 'Nim', 'I have half a sandwich. That won''t do, will it?', '我有半个三明治。不够，对吧？'),

	(2002, 1, 'Bram', 'She is patched, fuelled and polished. Bring her back.', '补好了，加满了，擦亮了。把她带回来。'),
	(2002, 1, 'you', 'And me?', '那我呢？'),
	(2002, 1, 'Bram', 'You are sitting in her, aren''t you?', '你不就坐在她里面吗？'),
	(2002, 2, 'Marl', 'There it is. I used to drop the lamps here and run.', '就是它。以前我把灯丢在这儿就跑。'),
	(2002, 2, 'you', 'You can still run.', '你现在也可以跑。'),
	(2002, 2, 'Marl', 'I have paid for my seat. I am staying.', '座位钱都付了。我不走。'),
	(2002, 3, 'Wren', 'It went out full of light. Look, the whole Dust is glowing!', '它吃饱了光，熄灭了。看，整片尘埃都在发亮！'),
	(2002, 3, 'you', 'Is everybody there?', '大家都在吗？'),
	(2002, 3, 'Wren', 'Everybody. And one lamp on Aurora that wasn''t there. It blinks!', '都在。极光那边还多了一盏灯。它在闪！'),
	(2002, 3, 'you', 'Then blink back.', '那就闪回去。'),
	(2002, 3, 'Wren', 'Blinking. Tonight the old lanes need you: "Hero", on the map.', '在闪了。今晚旧航道还需要你：地图上的“英雄”。');

INSERT INTO string (id, eng, chs) SELECT 201200 + line, english, chinese FROM story;
INSERT INTO plot (id, id_tollgate_section, id_stage, id_role, what)
	SELECT line, stage, moment, (SELECT role FROM person WHERE person.who = story.who), 201200 + line FROM story;


-- ---- help talks. The first line's speaker begins, the player answers.

INSERT INTO person SELECT english, 0, 204300 + type, 24200 + type FROM hero WHERE english NOT IN (SELECT who FROM person);

CREATE TEMP TABLE talk (line INTEGER PRIMARY KEY, help, who, english, chinese);
INSERT INTO talk (help, who, english, chinese) VALUES
	-- the hub; also where a screen has no talk of its own
	(18, 'Wren', 'Start leads to the lanes. The next one is always the dark one.', '“出击”通往各条航道。下一条总是没点亮的那条。'),
	(18, 'you', 'And between two flights?', '两次出击之间呢？'),
	(18, 'Wren', 'Look after your plane. Bram says it can feel that.', '照顾好你的战机。布拉姆说它感觉得到。'),
	(18, 'you', 'Can it?', '真的吗？'),
	(18, 'Wren', 'Well, Bram can.', '至少布拉姆感觉得到。'),
	-- the stage map
	(33, 'Wren', 'Touch a lane to see who waits there, and what it pays.', '点一条航道，看看谁在那儿，报酬是什么。'),
	(33, 'you', 'What is the number beside the enemy?', '敌人旁边的数字是什么？'),
	(33, 'Wren', 'How strong you should be. Below that I start to count.', '你该有的战力。低于它，我就要开始数数了。'),
	-- the planets
	(22, 'Wren', 'Your bosses sit on planets and make energy. After eight hours they stop.', '你的首领驻守星球，产出能量。满八小时就停工。'),
	(22, 'you', 'Why eight?', '为什么是八小时？'),
	(22, 'Wren', 'They read the contract. You did not.', '他们读过合同，你没有。'),
	(22, 'you', 'And when somebody comes for the energy?', '要是有人来抢能量呢？'),
	(22, 'Wren', 'Your strongest boss''s power decides who goes home empty-handed.', '谁空手回家，看你最强首领的战力。'),
	-- somebody else's
	(25, 'Wren', 'Their bosses sit here. Choose your prize, then a planet, and attack.', '他们的首领守在这里。先选战利品，再选星球，然后进攻。'),
	(25, 'you', 'And if they are too strong?', '要是他们太强呢？'),
	(25, 'Wren', 'Search on. The Dust is full of neighbours.', '继续搜索。尘埃里到处是邻居。'),
	-- the reports of raids
	(28, 'Wren', 'Here you read who came by, and what they took along.', '这里写着谁来过，又顺走了什么。'),
	(28, 'you', 'And if I want it back?', '要是我想拿回来呢？'),
	(28, 'Wren', 'Revenge. It is the button with that name.', '复仇。按钮上就写着。'),
	-- the board game
	(84, 'Bram', 'Roll, and she flies. Land beside an empty pad, and you have built a gun there.', '掷一次，她就飞。停在空平台旁边，那里就多了你的一座炮台。'),
	(84, 'you', 'And beside somebody else''s gun?', '要是停在别人的炮台旁边呢？'),
	(84, 'Bram', 'It shoots first. You shoot better. Without defence you fly home.', '它先开火，你打得更准。防御没了，就得飞回家。'),
	(84, 'you', 'What do I get for flying in circles?', '我绕着圈飞，有什么好处？'),
	(84, 'Bram', 'Ten diamonds a round. I only got dizzy.', '每圈十颗钻石。我当年只得了头晕。'),
	-- the auction
	(87, 'Marl', 'The third bid takes it. Or whoever leads when the ten minutes are over.', '第三次出价的人拿走。不然就看十分钟后谁领先。'),
	(87, 'you', 'And if somebody bids more?', '要是有人出价更高呢？'),
	(87, 'Marl', 'You get your diamonds back. All of them. I was shocked, too.', '钻石会退给你。一颗不少。我也很震惊。'),
	(87, 'you', 'Who would buy my old turrets?', '谁会买我的旧炮塔？'),
	(87, 'Marl', 'Once a day, somebody. Over fifty diamonds, nobody. Then they come home.', '每天总有一个人买。超过五十钻石，一个也没有。东西自己会回家。'),
	-- the hangar, and where its parts grow
	(38, 'Bram', 'Four parts make a plane. Touch one, and you see what else would fit.', '四个部件组成一架战机。点一个，就能看到还有什么能换上。'),
	(38, 'you', 'And the fifth place?', '那第五个位置呢？'),
	(38, 'Bram', 'That is for a god. They don''t eat much.', '给神将留的。他们吃得不多。'),
	(41, 'Bram', 'Cells and old parts in, levels out. The gold is for me.', '电池和旧部件进去，等级出来。金币归我。'),
	(41, 'you', 'Will she eat anything?', '她什么都吃吗？'),
	(41, 'Bram', 'Lock what you love. She isn''t choosy.', '舍不得的就锁上。她不挑食。'),
	(42, 'Bram', 'At full level a part can advance. What it takes stands below.', '部件满级后可以进阶。需要什么，下面都写着。'),
	(42, 'you', 'Where do I find all that?', '这些东西去哪儿找？'),
	(42, 'Bram', 'Touch it. I have written it down.', '点一下它，我都记下来了。'),
	-- the gods
	(39, 'Wren', 'Honour raises a god''s level, chips the grade.', '荣誉提升神将的等级，碎片提升品阶。'),
	(39, 'you', 'And how does a god get into my plane?', '那神将怎么上我的战机？'),
	(39, 'Wren', '"Fly along". Gods have no luggage.', '按“上阵”。神将不带行李。'),
	-- the union
	(47, 'Wren', 'Join one, or create your own. Together you hold galaxies.', '加入一个，或者自己建一个。大家一起才守得住星系。'),
	(47, 'you', 'What do they want from me?', '他们要我做什么？'),
	(47, 'Wren', 'Energy. And that you come back.', '能量。还有，要平安回来。'),
	-- pirates above the city
	(48, 'Wren', 'Shoot at them before their time is up. What you hit stays hit.', '趁时间没到快开火。打掉的不会再长回来。'),
	(48, 'you', 'All of them, alone?', '我一个人打全部？'),
	(48, 'Wren', 'Ask for help. Everybody who comes is paid.', '喊人帮忙。来的人都有报酬。'),
	-- the endless mode
	(51, 'Wren', 'Stage after stage, until you are shot down. Bosses carry chests.', '一关接一关，直到被击落。首领身上带着宝箱。'),
	(51, 'you', 'And who flies with me?', '那谁陪我飞？'),
	(51, 'Wren', 'Whoever you choose here. He takes gold, and brings his own sandwich.', '你在这里选的人。他收金币，三明治自带。'),
	-- what there is to do every day
	(56, 'Wren', 'Done is done, but collect it yourself. I only count.', '做完就算数，奖励要自己领。我只管数。'),
	(56, 'you', 'And when the list is empty?', '要是都做完了呢？'),
	(56, 'Wren', 'Then it is nearly tomorrow. New ones come.', '那就快到明天了。会有新的。'),
	(59, 'Nim', 'Some drawers open for nothing. Then they rest, then they do it again!', '有些抽屉不要钱就能开。歇一会儿，又能开！'),
	(59, 'you', 'What is inside?', '里面有什么？'),
	(59, 'Nim', 'Materials, cells, bits of gods. I once found a spoon.', '材料、电池、神将碎片。我有一次找到一把勺子。'),
	(62, 'Wren', 'Whatever you do today gives hearts. Hearts open the rewards above.', '今天做的每件事都给爱心。爱心能打开上面的奖励。'),
	(62, 'you', 'And tomorrow?', '明天呢？'),
	(62, 'Wren', 'We start at none. I like a clean page.', '从零开始。我喜欢干净的一页。'),
	(63, 'Nim', 'Each flight lights a lamp. Enough lamps, and you may take a present!', '每飞一次就点亮一盏灯。灯够了就能拿礼物！'),
	(63, 'you', 'Who counts them?', '谁来数灯？'),
	(63, 'Nim', 'Everybody. That is why there is a ranking.', '大家都数。所以才有排行榜。'),
	-- what costs diamonds
	(82, 'Marl', 'Buy diamonds, and you rise. Each level brings a present, once.', '买钻石就能升级。每一级都有一份礼物，只送一次。'),
	(82, 'you', 'Do I need that?', '我需要这个吗？'),
	(82, 'Marl', 'No. I would be a poor salesman if I said so.', '不需要。不过这么说，我就不是好商人了。'),
	(88, 'Marl', 'Everything here has a price. Some of it even has a use.', '这里样样有价，有些甚至有用。'),
	(88, 'you', 'What would you take?', '你会买什么？'),
	(88, 'Marl', 'Hollis. He costs honour, and I have none.', '霍利斯。他要的是荣誉，我正好没有。'),
	-- the gods' stories, by type x 1000
	(1000, 'Aster', 'I taught forty pilots. You are the first who waves back.', '我教过四十个飞行员。你是第一个朝我挥手的。'),
	(1000, 'you', 'The others were busy landing.', '其他人都忙着降落吧。'),
	(2000, 'Tarn', 'I built those guns to keep everyone out. They still do.', '我造那些炮台，是为了把所有人挡在外面。它们至今尽责。'),
	(2000, 'you', 'Could you have built them a little worse?', '当初就不能造得差一点吗？'),
	(3000, 'Sorrel', 'I flew out to bring back the wounded. I brought back most.', '我飞出去接伤员。大多数都接回来了。'),
	(3000, 'you', 'And who came for you?', '那谁去接你呢？'),
	(4000, 'Ferrin', 'One shot, nine raiders. The tenth surrendered.', '一箭，九个掠袭者。第十个投降了。'),
	(4000, 'you', 'Yesterday it was eight.', '昨天还是八个。'),
	(5000, 'Hollis', 'Every shot is late for something. I only make it later.', '每发子弹都会迟到。我只是让它迟得更久。'),
	(5000, 'you', 'Is that why you were never on time?', '所以你才从不准时？'),
	(6000, 'Rowan', 'They asked me to clear a lane. I cleared the sector.', '他们让我清一条航道，我清了整个星区。'),
	(6000, 'you', 'Was the lane in it?', '那条航道还在吗？'),
	(7000, 'Pike', 'A letter, nine blockades, no brakes. It arrived.', '一封信，九道封锁，没有刹车。送到了。'),
	(7000, 'you', 'What did it say?', '信里写了什么？'),
	(8000, 'Lark', 'I sang on the open channel, so that nobody flew alone.', '我在公共频道唱歌，这样就没有人独自飞行。'),
	(8000, 'you', 'I can still hear it, on clear nights.', '晴朗的夜里，我还能听见。'),
	(41000, 'Morrow', 'I died out there. Then I remembered an appointment.', '我死在了外面。后来想起还有个约。'),
	(41000, 'you', 'I hope it was worth it.', '希望那个约值得。');

INSERT INTO string (id, eng, chs) SELECT 205100 + line, english, chinese FROM talk;
INSERT INTO help (id, `explain`, help_id, text, speaker_name, speaker_icon, option)
	SELECT line, '', help, 205100 + line, name, icon, 0 FROM talk JOIN person USING (who) ORDER BY line;
