/*
 * Offers a fixed list of packs and sells from it. packs() writes the list out for the game; sell()
 * looks the order up in the same list, fills in a Purchase and sends it to the server on this
 * machine, over a new connection for each sale. The buyer gets no answer from here: the outcome
 * goes to the log.
 */
#include "java/Store.h"

#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <iterator>

#include "engine/core/Format.h"
#include "engine/core/Log.h"

namespace {

constexpr int cardType = 2;

// Badges 2 to 4 have a picture.
constexpr struct Pack {
	int id;
	const char* name;
	int diamonds, bonus, badge, type;
	const char* price;
} onSale[] = {
    {1, "Handful of Diamonds", 60, 0, 0, 1, "0.99"},    {2, "Pouch of Diamonds", 300, 30, 0, 1, "4.99"},
    {3, "Chest of Diamonds", 980, 110, 2, 1, "14.99"},  {4, "Vault of Diamonds", 1980, 260, 3, 1, "29.99"},
    {5, "Moon of Diamonds", 6480, 1600, 4, 1, "99.99"}, {10766, "Week card", 0, 0, 0, 2, "0.99"},
    {10767, "Month card", 0, 0, 0, 2, "3.99"},          {10768, "Season card", 0, 0, 0, 2, "9.99"},
};

bool tellServer(const store::Purchase& purchase, int port) {
	sockaddr_in address{};
	address.sin_family = AF_INET;
	address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
	address.sin_port = htons(static_cast<std::uint16_t>(port));
	const int socket = ::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
	// Nothing is sent unless the connection stands. MSG_NOSIGNAL turns a connection closed by the
	// server into a failed send, where a SIGPIPE could end the whole program.
	const bool told = connect(socket, reinterpret_cast<sockaddr*>(&address), sizeof address) == 0 &&
	                  send(socket, &purchase, sizeof purchase, MSG_NOSIGNAL) == sizeof purchase;
	close(socket);
	return told;
}

}  // namespace

std::string store::packs() {
	std::string list;
	for (const auto& [id, name, diamonds, bonus, badge, type, price] : onSale) {
		if (!list.empty()) list += '|';
		// The first record reads "1,Handful of Diamonds,60,0,0,1,0.99". Nothing is escaped, so a
		// name must hold neither a comma nor a "|".
		list += eng::format("%d,%s,%d,%d,%d,%d,%s", {id, name, diamonds, bonus, badge, type, price});
	}
	return list;
}

void store::sell(eng::Table order, int serverPort) {
	// Ids are compared as texts: "10766" finds the week card, "010766" or a missing id finds
	// nothing.
	const auto* pack = std::find_if(std::begin(onSale), std::end(onSale),
	                                [&](const Pack& one) { return std::to_string(one.id) == order["id"]; });
	if (pack == std::end(onSale)) return eng::log("The store has no such pack");

	Purchase purchase;
	purchase.diamonds = pack->diamonds;
	purchase.bonus = pack->bonus;
	// A card is sent by its pack id: 10766 goes out with card 10766 and no diamonds, pack 2 with
	// 300 diamonds, 30 bonus and card 0.
	purchase.card = pack->type == cardType ? pack->id : 0;
	purchase.account = std::atoll(order["qorid"].c_str());
	const bool told = tellServer(purchase, serverPort);
	eng::log(told ? "The store has sold pack %d" : "The server can't be told of pack %d, so it isn't sold", pack->id);
}
