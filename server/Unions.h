// The unions, to which the other players belong and the player may.
#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "Galaxies.h"
#include "Keeps.h"
#include "Player.h"
#include "net/messages/UnionRecords.h"

struct Client;
struct Person;

struct Union {
	enum Position : std::uint8_t { leader = 0, deputy = 1, officer = 2, plain = 3 };
	struct Member {
		std::uint32_t id;  // a player
		Position position = plain;
		int credit = 0;  // what he has donated, in hundreds of energy
		KEEPS(id, position, credit);
	};
	// What has happened, in the words of the record that tells it.
	struct Event {
		std::int64_t time;
		std::uint32_t kind;
		std::string first, second, third;
		int galaxy = 0, value = 0, flag = 0;
		KEEPS(time, kind, first, second, third, galaxy, value, flag);
	};

	int id = 0;
	std::string name, declaration, notice;
	int emblem = 1;  // a head
	int level = 1, experience = 0, energy = 0;
	int settings = MSG_RESP_ALLY_INFO::takesEverybody, leastForce = 0;
	std::vector<Member> members;
	std::vector<std::uint32_t> requests;      // players who ask to join
	std::map<int, AllyRank::Mode> relations;  // to other unions, by id: friendly, atWar or asksForFriendship
	std::map<int, std::int64_t> wars;         // when those were declared
	std::vector<Event> news;                  // the last fifty, the newest first
	std::int64_t day = 0;                     // of which its members have done their share
	KEEPS(id, name, declaration, notice, emblem, level, experience, energy, settings, leastForce, members, requests,
	      relations, wars, news, day);

	int mostMembers() const { return 5 + 5 * level; }
	void mend();
	Member* member(std::uint32_t player);  // null: he isn't one
	void tell(std::uint32_t kind, const std::string& first, const std::string& second = "",
	          const std::string& third = "", int galaxy = 0, int value = 0, int flag = 0);
	void setPosition(std::uint32_t player, Position);  // a new leader leaves the old one a plain member
	void endWars();                                    // that have lasted long enough
	void gain(int points);                             // experience, by which it rises
	// One of its galaxies, for its energy. False: it has too little.
	bool repair(Galaxy&, const std::string& who);
	bool raise(Galaxy&, const std::string& who);  // by a level, if there is a higher one
};

std::vector<const Person*> pilotsOf(const Union&);  // its members but players, the weakest first

class Unions {
public:
	Unions();

	std::map<int, Union> all;  // by id
	Galaxies galaxies;         // that they fight over

	Union* find(int id);                                        // null: there is none
	Union* of(const Player&);                                   // the player's own one
	int join(Player&, int id, Union::Position = Union::plain);  // 0, or why not
	void leave(Player&);
	Union& found(Player&);
	void dissolve(int id);

	// Tells the game what has changed by a union: the player's values, and what its techs bring him.
	void tellPlayer(Client&);
	bool refreshTechs(Player&);       // true when their effects have changed
	void pass(Client&, bool lively);  // as time goes by

	struct {
		int unionId = 0;  // that thinks about taking the player
		std::int64_t until = 0;
		KEEPS(unionId, until);
	} application;

private:
	std::int64_t _day = 0;  // on which those without a galaxy have looked for one

public:
	KEEPS(all, galaxies, application, _day);
};

std::string nameOf(const Player&, std::uint32_t id);  // of the player, or another one
