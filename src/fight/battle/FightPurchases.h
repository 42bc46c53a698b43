// What the player buys during a fight: bombs, and the way back for a plane that was shot down. The server answers later,
// and its answer changes only the fight that asked; what was paid counts in any case.
#pragma once

#include <cstdint>

struct InfoShop;

class FightPurchases {
public:
	static void hearServer();

	void buyBombs(const InfoShop&);
	static bool awaitsBombs();  // those bought last are still to come: no others are offered
	void bombsCame(bool paid);  // or were refused
	static void countBombs();   // anew, after the player's items have changed

	static int revivalPrice();  // each one costs more than the last
	void buyRevival();
	void revivalCame(std::uint32_t result);

private:
	struct Request {
		int price = 0;
		int fight = 0;
	};
	static bool settle(const Request&, bool paid);  // true: the fight that asked goes on

	Request _bombs, _revival;
};
