// Plays a script, a command a line. A command that fails throws a std::runtime_error that says what it saw instead.
//
//	set config ForceVersion 1.3.0       what the version check answers; also: set config none, set config silent
//	set accounts refuse                 the account service; also: cancel (the player does), silent, answer
//	set player action 97                the server's player, by the names in server/Player.h; a running game hears of it
//	set player rolls 3 dice 6           several at once; here the board's rolls that are left, and what falls next
//	set player new                      instead of Nova, who has everything; only before the start
//	set item 12 501002 level 20 group 1 the player's item of this id and type; also: count, exp, lock
//	set god 30101 level 10 group 1      a god of the player's, and the plane group that he flies with
//	set boss 1001 level 9 chips 5       a boss of the player's, and how many chips of its type he has
//	set stage 1001 stars 3              which the player has won
//	set task 1001 3                     how far the player has come with it, by its id
//	set city 12                         the level of the player's city
//	set friends 25                      so many friends
//	set armoury 2                       what damage has left of its 5 levels
//	set union 1 position 0              the player's union, which he leads; also: level, energy, experience; set union 0
//	set const 1190 300                  content, for the next start; also: set version 1.2.3
//	set row item_type 501001 lev_limit 5
//	                                    any content: a table, the value of its first column, another column, its value
//	set row version 1 lan 1             so the game begins in Chinese
//	start                               the game; restart = end it and start again with the same store
//	start hub                           plays on until the hub stands without its loading screen
//	start page                          the page that shows the engine
//	open 56                             a screen by its id, past the buttons that lead there
//	until screen 18 within 30           runs until the screen is open, for so many seconds at most; so for all that can be
//	                                    expected, such as: until state 6
//	fly until screen 18 within 120      the same while a simple pilot steers the plane; also: fly 30, for so many seconds
//	measure 1001 5 half                 flies a stage so many times, and prints the player's force, how each fight ended,
//	                                    after how long and with how many hit points; how many shots, missiles and stones
//	                                    were in sight on average, and the longest time in which nothing could hurt. The
//	                                    pilot is dodging if nobody is named; the others see late or never dodge (Pilot.h)
//	career half until 2002              flies all stages in their order up to this one, each until it is won, and spends
//	                                    what was won (Hangar.h); who loses twice flies the one before once more. Prints
//	                                    each flight, and how many each stage took. Without "until": to the last one
//	seed 3                              other random numbers from here on, and so other fights
//	wait 1.5                            seconds of game time
//	tap 18/Panel_Bottom>Button_Task     a widget by screen and path; a name alone where only one fits; or 320,500, from the
//	                                    lower left corner, which doesn't wait until a touch there counts
//	tap 44/ListView_1[2]>Button_Ok      in the third row; quotes around a name that has blanks
//	tap 18/Button_Start twice           and once more a quarter of a second later, as who means it once
//	press 95/Button_Talk                the same, but the finger stays down until "lift"
//	drag 320,300 320,800 over 0.5
//	fumble 60 7                         taps, also twice, swipes and types anywhere, opens any screen and presses back for so
//	                                    many seconds; another number, other taps; with "in 85" behind it it opens this screen
//	                                    again and again. If it ends in the hub, it ends with "expect agreement"
//	type Ada
//	do equip 6                          a call listed in Calls.cpp, with its values
//	do fight 1001                       from the hub into any stage, by its section, until its battle begins; 60001 is
//	                                    an endless run
//	key back
//	background                          and: foreground
//	expect screen 56                    expect no screen 108
//	expect text 56/Label_Title "Tasks"  of a bar: the percent. One * stands for anything
//	expect shown 56/Panel_Tabs          expect hidden ...
//	expect setting logintype 0
//	expect java 3355989 left 900        a message to the Java side; also: expect no java 341845
//	expect sent 10021 size 17 u8@16 1   a request that has reached the server, with the fields of Fields.h
//	expect sound 3001                   the game has played it, by the content's table of sounds; without a number: any
//	expect log "IF_NOT"                 expect no log "..."
//	expect file notes.txt "0&900&"      the game has written such a file, and its text has this part
//	expect state 6                      of the battle
//	expect states 1 2 3 4 5 6           the battle has gone through these, one right after the other
//	expect count enemies 3              that are in the fight; also: bullets (the player's), hostile (theirs), bonuses
//	expect agreement                    game and server say the same of the player's money, parts, gods and bosses
//	expect ended
//	server drop                         its connections; also: down, up (as it was before all of these), silent 10036,
//	                                    refuse 10571 1011, finish 1 50002 (tasks)
//	server late 0.5 to 3                a slow line: each message is held back for so many seconds, in its order
//	server lose 10500                   it acts on the next such request, but the answer is lost: the connection breaks
//	server push 10105 size 17 u8@16 2   a message of these fields; also by its bytes: server send HEXBYTES
//	server tomorrow                     the next day begins
//	server lively                       the others act by themselves from here on, as in ./play
//	server restart                      it ends, and begins again with what it would keep in its file
//	server say Mara hi                  in the world's channel; also: whisper Mara hi, to the player alone, and call Bex
//	                                    "Please help" 103, for help
//	server mail gift Ivo 5              a friend sends action points; also: help Ivo 30, and reward 500 gold
//	server room 3                       the next endless run has a room with so many others
//	server raid Bex                     he raids the player, and wins if he is stronger than the player's best boss
//	server outbid                       others do so at the auction, wherever the player leads
//	server pirates                      they come for the player's city
//	shot task.png                       a picture, in build/shots/
//	film boss.png every 0.5 for 8       one picture with a strip of moments, to see how things move; with "flying" behind
//	                                    it the pilot steers meanwhile; also: half, or another of the pilots
//
// until, wait, expect, shot and film only watch; the others act. What expect says of sent, sound, java and log is about
// the time since the last command that acted. Every command fails when the game has looked in vain for a widget, an
// animation or a file.
#pragma once

#include <functional>
#include <string>

#include "Game.h"
#include "Words.h"

class Pilot;

class Script {
public:
	Script(std::string content, std::string shots);
	void run(const Words&);
	void shot(const std::string& name);

private:
	void obey(const Words&);
	void set(const Words&);
	void setNewPlayer();
	void setConfig(const std::string& key, const Words&);
	void setAccounts(const std::string& mood);
	void start(const Words&);
	// False: it wasn't in time. A pilot flies meanwhile, when there is one.
	bool stepUntil(const std::function<bool()>& done, int frames, Pilot* = nullptr);
	void playOn(int frames, Pilot* = nullptr);
	void runUntil(const Words&, Pilot*);
	void open(const Words&);
	void until(const Words&);
	void wait(const Words&);
	void fly(const Words&);
	void film(const Words&);
	void measure(const Words&);
	bool measureFight(int section, const std::string& pilot);  // false: it was lost
	void career(const Words&);
	void seed(const Words&);
	Probe& hands();  // the player's, while the game runs
	void tap(const Words&);
	void press(const Words&);
	eng::Vec2 whereToTouch(const Words&);
	void drag(const Words&);
	void fumble(const Words&);
	void key(const Words&);
	void call(const Words&);
	void fight(int section);
	void server(const Words&);
	void expect(const Words&);
	// What follows "expect", or "expect no": then it must not be so.
	void expectAgreement(const Words&, bool wanted);
	void expectEnded(const Words&, bool wanted);
	void expectScreen(const Words&, bool wanted);
	void expectShown(const Words&, bool wanted);
	void expectText(const Words&, bool wanted);
	void expectSetting(const Words&, bool wanted);
	void expectFile(const Words&, bool wanted);
	void expectJava(const Words&, bool wanted);
	void expectSent(const Words&, bool wanted);
	void expectSound(const Words&, bool wanted);
	void expectLog(const Words&, bool wanted);
	void expectState(const Words&, bool wanted);
	void expectStates(const Words&, bool wanted);
	void expectCount(const Words&, bool wanted);

	Game _game;
	std::string _shots;
	eng::Vec2 _finger;  // that was pressed down last
	struct {
		std::size_t log = 0, java = 0, requests = 0, sounds = 0;
	} _before;  // what had come when the last command acted
};
