-- Music (type 1) and effects (type 2). time: seconds in which a fight does not play the effect again.

INSERT INTO sound (id, id_sound_type, file, time) VALUES
	(100, 1, '100.wav', 0), -- hub; starts again after a voice message
	(101, 1, '101.wav', 0), -- raid
	(102, 1, '102.wav', 0), -- stage under a blue, rust or green sky
	(103, 1, '103.wav', 0), -- boss fight
	(104, 1, '104.wav', 0), -- stage under any other sky
	(105, 2, '105.wav', 0), -- login loading screen; stopped by code
	(1002, 2, '1002.wav', 0.06), -- an enemy explodes
	(1003, 2, '1003.wav', 0.25), -- a shot hits an enemy
	(1004, 2, '1004.wav', 0.08), -- coin picked up
	(1005, 2, '1005.wav', 0.2), -- a boss or something else that is large explodes
	(1006, 2, '1006.wav', 0), -- the plane's engine, looping while it flies
	(1007, 2, '1007.wav', 0), -- stronger guns picked up
	(1008, 2, '1008.wav', 0), -- shield or magnet picked up
	(1009, 2, '1009.wav', 0), -- hit points or energy picked up
	(1010, 2, '1010.wav', 0), -- the player's plane is shot down
	(2004, 2, '2004.wav', 0), -- fight won
	(2006, 2, '2006.wav', 0), -- boss warning
	(2008, 2, '2008.wav', 0), -- drop box picked up
	(2009, 2, '2009.wav', 0), -- plane flies away after a victory
	(2010, 2, '2010.wav', 0), -- ready
	(2011, 2, '2011.wav', 0), -- bomb
	(2012, 2, '2012.wav', 0.2), -- a skill that the player starts
	(2013, 2, '2013.wav', 0.2), -- a skill brings somebody back to life
	(3000, 2, '3000.wav', 0), -- pause screen opens
	(3001, 2, '3001.wav', 0), -- button pressed
	(3002, 2, '3002.wav', 0), -- screen opens in the hub
	(3003, 2, '3003.wav', 0), -- reward chest opens
	(3004, 2, '3004.wav', 0), -- big lottery chest opens (10 or more items)
	(3006, 2, '3006.wav', 0), -- stage won: settlement panel
	(3007, 2, '3007.wav', 0), -- stage lost; endless settlement panel
	(3008, 2, '3008.wav', 0), -- endless chest game starts
	(3009, 2, '3009.wav', 0), -- equipment upgraded
	(3010, 2, '3010.wav', 0), -- equipment upgraded to its level limit
	(3011, 2, '3011.wav', 0), -- equipment advanced to star 1
	(3012, 2, '3012.wav', 0), -- equipment advanced to star 2
	(3013, 2, '3013.wav', 0), -- equipment advanced to star 3
	(3014, 2, '3014.wav', 0), -- equipment advanced to star 4
	(3017, 2, '3017.wav', 0), -- fly chess: own plane knocked out
	(3022, 2, '3022.wav', 0), -- countdown after the pause
	(3023, 2, '3023.wav', 0), -- plane hit
	(3024, 2, '3024.wav', 0), -- plane enters super mode from a bonus
	(3030, 2, '3030.wav', 0), -- sprint; stopped by code
	(3031, 2, '3031.wav', 0), -- random missile starts
	(3032, 2, '3032.wav', 0), -- fight loading screen, stopped by code; once when the stage map opens
	(3035, 2, '3035.wav', 0), -- endless chests are shuffled
	(3036, 2, '3036.wav', 0), -- endless chest opens
	(3040, 2, '3040.wav', 0), -- fly chess: bonus floats up
	(3041, 2, '3041.wav', 0), -- fly chess: own cannon or hotel built or raised
	(3042, 2, '3042.wav', 0), -- fly chess: dice roll
	(4001, 2, '4001.wav', 0); -- plane switched; also when a fight starts
