// The stand-in for the game's two servers, on this machine only. Whoever has it calls pass() twenty times a
// second, or more often.
#pragma once

#include <list>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "Answers.h"
#include "Listener.h"
#include "World.h"
#include "java/Store.h"

class StandIn : public World {
public:
	bool listening() const { return _login.listening() && _game.listening(); }
	int port() const { return _login.port(); }  // of the login server, which tells the game server's
	void pass();
	void wait(int ms) const;  // until a game has connected or said something, but no longer

	int guideOfNewPlayers = 0;   // the node at which it begins; 0: none
	int signInOfNewPlayers = 0;  // 1: their first login brings the first day's reward; 0: they have had it
	bool lively = false;         // pirates and other players act by themselves, not only when told
	std::function<void()> keep;  // called before the game hears of what has changed: it must never be forgotten
	void sendValues();           // tells the game what has changed about the player
	void sendCity();             // and about the city
	void sendNews();             // and what waits for him
	void sendUnion();            // and about his union
	void finishTasks(const std::vector<int>& ids);

	void sendPirates();
	void raid(const Person& attacker);  // he raids the player

	std::vector<std::string> requests;  // all that have come, in whole, until somebody clears them

	// ---- misbehaviour, for tests
	void drop();     // every connection
	void down();     // refuses new ones
	void up();       // takes them again, and behaves
	void restart();  // remembers no more than its file would
	void beSilent(std::uint16_t request) { _silent.insert(request); }
	void lose(std::uint16_t request) {
		_lost = request;
	}  // acts on the next one; its answer is lost with the connection
	void refuse(std::uint16_t request, std::uint32_t result) { _refused[request] = result; }
	void beLate(Lateness);
	void send(const std::string& bytes);
	void send(const MsgHead& record) { send({reinterpret_cast<const char*>(&record), record.usMsgSize}); }

private:
	void greet(Listener&, int gamePort);
	void hear(Client&, const std::string& message);
	void changePlayer(const MsgHead& login);
	void credit(const store::Purchase&);
	void forPlaying(const std::function<void(Client&)>&);  // each game that has logged in
	void sendEffects();
	bool isPlaying() const;  // somebody has logged in
	void letFriendsWrite();
	void passPirates();
	void passPlanets();

	Listener _login, _game;
	std::list<Client> _clients;
	std::int64_t _nextMail = 0;  // when the next friend writes; 0: nobody plays yet
	Lateness _late;
	std::set<std::uint16_t> _silent;
	std::uint16_t _lost = 0;
	std::map<std::uint16_t, std::uint32_t> _refused;  // with these results
};
