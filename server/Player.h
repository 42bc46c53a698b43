// A player of the stand-in server: what the game's requests change, and scripts.
#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "Auction.h"
#include "Board.h"
#include "Chat.h"
#include "EndlessWeek.h"
#include "Friends.h"
#include "Grudges.h"
#include "Keeps.h"
#include "LampWeek.h"
#include "Mailbox.h"
#include "Pirates.h"
#include "Planets.h"
#include "Tasks.h"
#include "Tries.h"
#include "net/messages/BossRecords.h"
#include "net/messages/CityRecords.h"
#include "net/messages/GodRecords.h"
#include "net/messages/ItemRecords.h"
#include "net/messages/PlayerRecords.h"
#include "net/messages/StageRecords.h"

int forceOf(const Props& part, const Tech_Effect& = {});  // what it adds to its plane
void learn(Boss&);                                        // a skill for each grade, where it has none

struct Person;

struct Player {
	explicit Player(std::int64_t account);  // without any item

	std::string name;
	int id;
	int head = 1, vip = 0;
	int action = 100, diamond = 0, gold = 0, energy = 0, honor = 0;
	int revivalPrice = 20;  // diamonds; the n-th of a fight costs n times as much
	int buyActionNum = 0;   // purchases of action points today
	int backPackMax = 50;
	int guideStep = 0;
	int unionId = 0;
	bool hadTaper = false;                // the reward of that code
	unsigned vipRewards = 0;              // bit n - 1: that of level n waits
	std::map<int, std::int64_t> cards;    // that bring diamonds every day, and when they end
	int draw2 = 0, draw3 = 0, draw4 = 0;  // seconds to the free draws, at `drawsSeen`
	std::int64_t drawsSeen = 0;
	unsigned draws = 0;  // of the lottery
	int unionTechs = 0;  // the level of the union whose techs are in his effects; 0: none
	int sweepCards = 0, recharge = 0;
	int sequence = 0;            // of the last message that came through
	int city = 1;                // its level
	std::map<int, int> stars;    // of each stage that was won, by section id
	std::map<int, int> talents;  // the levels of those that were learned
	Tech_Effect effects;         // the sums of all that raises or lowers his numbers
	std::vector<Props> items;
	std::set<std::uint32_t> collected;  // types of equipment that he has ever owned, and their lower tiers
	std::map<std::uint32_t, God> gods;  // by type
	unsigned exchanges = 0;             // with them
	std::map<int, Boss> bosses;         // by type
	std::int64_t bossesSeen = 0;        // so far the damaged ones have repaired themselves; 0: none is
	std::map<int, int> bossChips;       // how many, by item type
	Planets planets;
	Grudges grudges;
	Friends friends;
	Mailbox mails;
	Chat chat;
	struct {
		std::string greeting;                // that others can hear; empty: he has recorded none
		std::map<int, std::string> ofMails;  // by the mail's id
		std::string coming;                  // that he is just sending, with his name before it
		KEEPS_BUT((coming), greeting, ofMails);
	} voices;
	static constexpr int rollsADay = 10;
	int actionGot = 0, assGold = 0;  // from friends today: action points, and gold for helping them
	static constexpr int engineersHired = 2;
	std::map<int, std::int64_t> engineers;  // until when each works, by his number from 1 on

	bool set(const std::string& what, const std::string& value);  // by the names above; false: there is no such value

	int* resource(int kind);                             // 1 to 5, 30 and 31, as rewards name them; null: another kind
	Props* item(std::uint32_t id);                       // null: the player has none of this id
	Props& give(std::uint32_t typeId, int count = 1);    // more of a stack, or one more item of level 1
	Props& put(std::uint32_t id, std::uint32_t typeId);  // such an item, in place of any with this id
	// Moves an item into a plane group, in place of its like; 0: out of any. Returns the items that have changed.
	std::vector<Props> equip(Props&, std::uint32_t group);
	God* god(std::uint32_t id);                     // of the same type; null: he hasn't come yet
	God& welcome(std::uint32_t id, int level = 1);  // makes him as his id says
	Boss* boss(int id);                             // of the same type; null: he has none
	Boss& enlist(int id, int level = 1);            // makes it as its id says, with a skill for each grade
	int force(std::uint32_t group) const;  // of the plane in this group: its attack, and a fifth of its hit points
	int force() const;                     // of the strongest plane
	// The others grow, too: by a hundredth a day since the player has come, up to half as much again.
	int forceOf(const Person&, int daysAgo = 0) const;
	int bestScoreOf(const Person&, int daysAgo = 0) const;  // in the endless mode
	int energyStore() const;                                // how much he can keep
	int cityIncome() const;                                 // gold that comes by mail on each new day
	bool backpackIsFull() const;                            // no more parts fit
	std::uint32_t bestFighter() const;                      // its type; 0: he has none

	// The stage that was joined last. It is paid once: whoever asks again gets the same answer.
	struct {
		std::uint32_t battle = 0;  // no number comes twice; 0: none was joined
		int section = 0;
		bool sweep = false;
		std::string settled;  // the answer; empty until the fight has ended
		int revivals = 0;     // paid for
		KEEPS(battle, section, sweep, settled, revivals);
	} joined;
	MSG_RESP_JOIN_STAGE join(int section, bool sweep);  // 10205: the next battle, open to the player or not
	std::map<int, int> victories;                       // in each stage, by section id

	// ---- raids
	int tokens = 10;          // each victory costs one
	int armoury = 5;          // what damage has left of its levels
	int armouryCost() const;  // energy that makes it whole
	void mendArmoury();
	void damageArmoury();  // by a level, which comes back as time goes by
	bool regainRaids();    // tokens and the armoury, as time goes by; true when there is something new
	struct {
		int kind = 0;
		std::int32_t enemy = 0;     // whom the player saw last: another player, or the pirates' raid; 0: nobody yet
		std::int32_t target = 0;    // what it was joined for: a player or a galaxy
		int searches = 0;           // since the last victory
		int bought = 0;             // attempts, today
		std::int32_t battle = 0;    // no number comes twice; 0: none has begun
		std::int32_t prize = 0;     // the chip that he has chosen
		bool beaten = false;        // the boss, as a signed report says
		std::string settled;        // the answer; empty until the fight has ended
		std::map<int, int> wished;  // how often each god's chip was the prize of a victory
		KEEPS(kind, enemy, target, searches, bought, battle, prize, beaten, settled, wished);
	} raid;
	Pirates pirates;

	// ---- the endless mode
	int endlessBest = 0, endlessRuns = 0;
	EndlessWeek endlessWeek;
	int surprises = 0;                 // that were bought
	int weekPlace = 99, weekGold = 0;  // last week's, and the gold that still waits for it; 99: none
	struct {
		std::uint32_t helper = 0;
		int forSale = 3, sold = 0;  // chests beside those that were won
		int chests = 0;             // that were opened
		KEEPS(helper, forSale, sold, chests);
	} run;  // the last one

	Auction auction;
	Board board;
	int rolls = rollsADay;
	int dice = 0;  // what falls next on the board; 0: as it comes

	// ---- day by day
	Deeds deeds;
	LampWeek lampWeek;
	int signIn = 0;    // the sign-in that the next login brings, 1 to 7; 0: he has had today's
	int signedIn = 1;  // the last one
	// ---- what he may do a few times a day
	Tries challenges{5};  // for places in the world ranking
	Tries attacks{5};     // on galaxies
	Tries donations{3};   // to his union

	// ---- the world ranking
	struct {
		std::vector<std::uint32_t> players;  // ids, the best first; empty until somebody asks
		std::int64_t paidUntil = 0;
		int honour = 0;     // that his places have earned him, and he hasn't heard of
		bool lost = false;  // somebody has taken his place, and he hasn't looked since
		KEEPS(players, paidUntil, honour, lost);
	} worldRank;

	// What was paid for last, in a fight or for one.
	struct {
		std::uint16_t request = 0;
		std::string body, answer;
		int sequence = 0;         // the request's
		bool answerLost = false;  // perhaps: the connection broke, and nothing more had come through
	} purchase;

	void recharged(int diamonds);             // raises his VIP level with what he has bought in all
	std::vector<int> secondsToDraws() const;  // that are free then
	void startCard(int id);                   // that brings diamonds every day for a while
	int mostAction() const;                   // at which his points stop coming back
	bool regainAction();                      // as time goes by; true when a point has come back
	bool beginDay();                          // true once after each midnight, when what counts for a day begins anew

	MSG_RESP_LOGIN_USERINFO state() const;   // 10005
	MSG_RESP_REFRESHPLAYER values() const;   // 10020
	MSG_SYS_NOTIFY news() const;             // 10302
	MSG_RESP_TECHEFFECT effectSums() const;  // 10751
	MSG_RESP_CITYINFO cityInfo();            // 10309, with what has risen since the last one
	static MSG_RESP_REFRESHBOSSS changeOf(const Boss&, BossChange::Operation = BossChange::modify);  // 10750
	MSG_RESP_BOSS_LIST fleet() const;                                                                // 10701
	MSG_RESP_BOSSCHIPLIST bossChipList() const;                                                      // 10753
	MSG_RESP_REFRESHGODCHIP chips() const;  // 10766, all that he has or has just used up
	static MSG_RESP_REFRESHPROPS changes(const std::vector<Props>&,
	                                     PropsChange::Operation = PropsChange::modify);  // 10575, without chips

	// What the game surely knows of his things: what they were when it asked for something last, after a second of
	// silence. An answer may be lost with the connection; a return tells what has changed since.
	struct {
		std::int64_t askedAt = 0;  // last, by the steady clock
		std::string name;
		int city = 0;  // 0: it hasn't asked for anything yet
		std::vector<Props> items;
		std::map<std::uint32_t, God> gods;
	} told;

	// ---- the account
	std::int64_t account;
	std::string loginKey;  // as the account service gives it
	std::string sessionKey, authToken;

private:
	template <class Record>
	void fill(Record&) const;  // what both records hold

	int _cityTold = 0;                              // the level that the game knows; 0: none yet
	std::int64_t _nextPoint = 0;                    // when the next action point comes back; 0: none is missing
	std::int64_t _day = 0;                          // since 1970; 0: he hasn't played yet
	std::int64_t _firstDay = 0;                     // likewise
	std::int64_t _nextToken = 0, _nextArmoury = 0;  // likewise

public:
	void mend();
	KEEPS_BUT((loginKey, sessionKey, authToken, purchase, told),
	          // ---- who he is and what he has
	          account, name, id, head, vip, action, diamond, gold, energy, honor, revivalPrice, buyActionNum,
	          backPackMax, guideStep, unionId, lampWeek, hadTaper, vipRewards, cards, draw2, draw3, draw4, drawsSeen,
	          draws, unionTechs, sweepCards, recharge, sequence, city, stars, talents, effects, items, collected, gods,
	          exchanges, bosses, bossesSeen, bossChips, planets, grudges, friends, mails, chat, voices, actionGot,
	          assGold, engineers,
	          // ---- what he does
	          joined, victories, tokens, armoury, raid, pirates, endlessBest, endlessRuns, endlessWeek, surprises,
	          weekPlace, weekGold, run, auction, board, rolls, dice, deeds, signIn, signedIn, challenges, attacks,
	          donations, worldRank,
	          // ---- his clocks
	          _cityTold, _nextPoint, _day, _firstDay, _nextToken, _nextArmoury);
};

Player newPlayer(std::int64_t account = 1001);  // as everybody begins
Player nova();                                  // rich, to try things out
