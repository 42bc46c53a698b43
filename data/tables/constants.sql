-- Tuning values. Most fights and screens read some; a value that is missing here counts as the default in the code.
-- So a new one takes a number that stands neither here nor in src/.

INSERT INTO const (id, v_integer, v_real, v_text) VALUES
	(100, 8, NULL, NULL), -- hours that shown server times lie ahead of UTC
	(1000, NULL, 1.0, NULL), -- weight of attack in the backpack order
	(1001, NULL, 0.2, NULL), -- weight of hit points (armour) in the backpack order
	(1002, NULL, 0.8, NULL), -- part of an equipment's gained experience that it gives as material
	(1005, 5, NULL, NULL), -- friend places added by one purchase
	(1006, 50, NULL, NULL), -- diamonds for more friend places
	(1008, 50, NULL, NULL), -- action points that friends can give a day, raised by effect 7
	(1009, 100000, NULL, NULL), -- assist gold a day, raised by effect 9
	(1010, 100, NULL, NULL), -- backpack places that can be bought, raised by effect 11
	(1011, 50, NULL, NULL), -- backpack places at the start
	(1012, 50, NULL, NULL), -- diamonds for more backpack places
	(1013, 10, NULL, NULL), -- backpack places added by one purchase
	(1021, NULL, 2.5, NULL), -- gold for one point of experience in the equipment upgrade
	(1100, 8, NULL, NULL), -- action points needed to start an endless run
	(1105, NULL, 1.0, NULL), -- factor on the score bonus shown for an endless helper
	(1117, 20, NULL, NULL), -- diamonds for the first revive of a fight; the n-th costs n times as much
	(1118, 3, NULL, NULL), -- revives in a fight, raised by effect 3
	(1119, NULL, 2.0, NULL), -- factor on the damage of a collision while the bonus shield is on; above 1
	(1123, NULL, 1.0, NULL), -- difficulty step of random endless stages; the first plays at twice this
	(1128, NULL, NULL, '1,10|2,20|3,30|4,50'), -- "number,diamonds" for each bought endless chest
	(1182, 100, NULL, NULL), -- action points from which none can be bought, raised by effect 1
	(1190, 300, NULL, NULL), -- seconds until one action point comes back
	(1191, 5, NULL, NULL), -- action-point purchases a day, effect 6 is added
	(1192, 50, NULL, NULL), -- diamonds for action points
	(1207, 10, NULL, NULL), -- seconds between two bombs, shortened by effect 2, at least 1
	(1208, 5, NULL, NULL), -- number of loading tips, strings 10000 and on
	(1212, 7, NULL, NULL), -- highest VIP level; the table vip needs that many rows
	(1213, NULL, 2.0, NULL), -- diamonds for each full 300 s of an engineer queue
	(1222, NULL, NULL, '10,1'), -- "combo,energy": energy a second below this combo
	(1223, NULL, NULL, '30,2'), -- second combo step
	(1224, NULL, NULL, '60,3'), -- third combo step
	(1225, NULL, NULL, '100,4'), -- fourth combo step
	(1226, NULL, NULL, '1000,5'), -- last combo step; a combo at or above it earns nothing
	(1227, 1, 300.0, NULL), -- graze: chance in thousandths, and energy gained
	(1228, 200, NULL, NULL), -- most energy
	(1230, 20, NULL, NULL), -- energy of one segment of the bar (12 segments at most)
	(1231, NULL, NULL, '1000|3000|5000|10000'), -- energy cost of the four union donations
	(1233, 50, NULL, NULL), -- longest union declaration and notice, characters
	(1236, 2100, NULL, NULL), -- seconds from the start of a galaxy war to its end
	(1240, 5, NULL, NULL), -- highest galaxy level
	(1247, 100, NULL, NULL), -- divisor of the galaxy distance; never 0
	(1252, 20, NULL, NULL), -- price factor of equipment: exchange kind 51, auction estimate
	(1253, 5, NULL, NULL), -- auction price of one boss chip, diamonds
	(1254, 5, NULL, NULL), -- price factor of a god chip, times its quality: exchange kind 52, auction
	(1256, 1800, NULL, NULL), -- seconds of a pirate raid, at least 5
	(1258, 300, NULL, NULL), -- seconds from the start of a galaxy war to the first attack
	(1301, 28800, NULL, NULL), -- seconds of one energy production cycle of a base
	(1313, 100, NULL, NULL), -- lowest critical value in the damage formula
	(1314, 1000, NULL, NULL), -- scale of the critical chance and of the shown strength
	(1324, NULL, 0.00015, NULL), -- honour a second for a world rank, times the rank's rate
	(1329, 10, NULL, NULL), -- number shown when the voice limit is reached (string 28206)
	(1330, 1, NULL, NULL), -- quick-action control when the player has not chosen: 1 on
	(1333, 20, NULL, NULL), -- honour for a paid draw of type 2
	(1334, 60, NULL, NULL), -- honour for a paid draw of type 3
	(1335, 200, NULL, NULL), -- honour for a paid draw of type 4
	(1336, 100, NULL, NULL), -- diamonds for a talent reset
	(1346, NULL, 1.0, NULL), -- exponent of the energy cost of a boss repair
	(1347, NULL, 0.01, NULL), -- factor on the boss's power in the cost of its repair
	(1348, 5, NULL, NULL), -- auction fee in percent, for equipment and chips
	(1349, 3, NULL, NULL), -- times an item can be auctioned
	(1351, NULL, 1.5, NULL), -- price growth for each tier of equipment
	(1352, NULL, 1.3, NULL), -- price growth for the last digit of an equipment's type
	(1353, NULL, 1.5, NULL), -- exponent of the item level in the auction estimate
	(1356, NULL, 1.5, NULL), -- damage factor shown for 8 s after a hand skill whose id ends in 0
	(1357, NULL, 1.5, NULL), -- the same, id ends in 1
	(1358, NULL, 1.5, NULL), -- the same, id ends in 2
	(1359, NULL, 1.5, NULL), -- the same, id ends in 3
	(1360, NULL, 1.5, NULL), -- the same, id ends in 4
	(1361, NULL, 1.5, NULL), -- the same, id ends in 5
	(1362, NULL, 1.5, NULL), -- the same, id ends in 6
	(1363, NULL, 1.5, NULL), -- the same, id ends in 7
	(1364, 3, 1.5, '1,20|2,40|3,60'), -- extra union donations a day and "number,diamonds" for each; the factor is for hand skills that end in 8
	(1365, NULL, 1.5, NULL), -- damage factor as 1356, id ends in 9
	(1366, 3, NULL, '1,20|2,40|3,60'), -- attempt resets of a stage a day and "number,diamonds" for each
	(1369, 3, NULL, '1,20|2,40|3,60'), -- extra PVP raids a day and "number,diamonds" for each
	(1372, 3, NULL, '1,20|2,40|3,60'), -- extra ranking challenges a day and "number,diamonds" for each
	(1375, 3, NULL, '1,20|2,40|3,60'), -- extra pirate fights a day and "number,diamonds" for each
	(1377, 3, NULL, NULL), -- extra fly-chess rolls a day
	(1379, NULL, NULL, '1,20|2,40|3,60'), -- "number,diamonds" for each extra fly-chess roll
	(1380, 5, NULL, NULL), -- extra galaxy attacks a day; server numbers up to it cost 1384, above it 1383
	(1383, NULL, 40.0, NULL), -- extra galaxy attack: diamonds = half of this times the server's number, when that is above 1380
	(1384, NULL, 10.0, NULL), -- extra galaxy attack: diamonds = this times the server's number, up to 1380
	(1385, 1, NULL, NULL), -- exchange: factor on the price of missing materials
	(1386, NULL, NULL, '1,10|2,20|3,30'), -- exchange: "number,diamonds" for each candidate struck out
	(1401, 95, NULL, NULL), -- seconds of a PVP fight's countdown
	(1402, 10, NULL, NULL), -- most battle tokens
	(1407, NULL, 50.0, NULL), -- diamonds for a god return
	(1408, 1002, NULL, NULL), -- section id of the stage that opens the gods
	(1411, 10, NULL, NULL), -- value shown on the first sweep-card offer; the id itself is sent as the offer
	(1412, 50, NULL, NULL), -- the same for the second offer
	(1414, 1000, NULL, NULL), -- size of normal enemies in thousandths
	(1501, 200, NULL, NULL), -- hit points lost for one point of energy; not 0
	(1503, 5000, NULL, NULL), -- player's force for one more energy segment; not 0
	(1504, 10, NULL, NULL), -- diamonds for a missing god chip, times the god's rarity and the chips held
	(9002, NULL, NULL, 'https://example.invalid/privacy'), -- address of the privacy page
	(9004, NULL, NULL, 'https://example.invalid/service'), -- address of the service page
	(9005, NULL, NULL, 'support@example.invalid'), -- address for support mail
	(9019, NULL, NULL, 'https://example.invalid/like'), -- page to like (task type 140)
	(9101, NULL, NULL, '1,0,50'); -- reward of the code TAPER
