// What a player of the stand-in hears of the chat: the last lines of each channel, and friends who answer his calls for help.
// The others talk by themselves only where the server is lively.
#pragma once

#include <cstdint>
#include <deque>
#include <map>
#include <string>
#include <vector>

#include "Feats.h"
#include "Keeps.h"
#include "Sayings.h"
#include "net/messages/ChatRecords.h"

struct Client;
struct Person;
struct Player;

class Chat {
public:
	void enter(Client&, int code);        // a channel, or what else the game tells with 10300
	void say(Client&, MSG_CHAT_MESSAGE);  // the player does

	// Somebody else has said it. True when the game is to hear it at once.
	bool add(const MSG_CHAT_MESSAGE&);
	void write(const Player&, const Person& from, const Saying&);  // to him alone, who hears of it once he is there
	const char* in(const Player&, const Saying&) const;            // the language that he is spoken to in
	std::string in(const Player&, const std::string& text) const;  // likewise; what players have written stays
	void hearLanguage(const std::string& text);                    // that he has written
	void speakChinese() { _wroteChinese = true; }
	int unread() const;  // private lines

	void pass(Client&, bool lively);  // as time goes by
	void mend();

private:
	struct Due {
		std::int64_t at;
		MSG_CHAT_MESSAGE line;
		KEEPS(at, line);
	};
	bool mayGo(const Client&, const MSG_CHAT_MESSAGE&) const;
	void callFriends(const std::vector<std::uint32_t>& friends, int call);
	void help(Client&, const MSG_CHAT_MESSAGE& answer);
	void tell(Client&, const MSG_CHAT_MESSAGE&);
	bool letSpeak(const Client&, int channel, const Person*, bool isAnswer);
	void letOthersTalk(const Client&);
	void letNextTalk(const Client&, unsigned talk);  // the number of talks before it

	std::map<int, std::deque<MSG_CHAT_MESSAGE>> _lines;  // by channel, the oldest first
	int _open = 0;                                       // the channel that he reads; 0: none
	bool _overHub = true;                                // he wants the world's lines in the hub, too
	int _unread = 0;
	std::vector<Due> _due;       // what others will say
	std::int64_t _nextTalk = 0;  // by themselves; 0: nobody has listened yet
	int _talks = 0;
	std::uint32_t _spokenTo = 0;  // who still has to answer a private line
	int _spokenIn = 0;            // the channel in which somebody still has to answer the player; 0: none
	bool _wroteChinese = false;   // the player, last
	Sayings _sayings;
	Feats _feats;

public:
	KEEPS_BUT((_open), _lines, _overHub, _unread, _due, _nextTalk, _talks, _spokenTo, _spokenIn, _wroteChinese,
	          _sayings, _feats);
};

// A line of another player's, as everybody gets it.
MSG_CHAT_MESSAGE lineOf(const Person&, ChatType, const std::string& text, int kind = 0);
