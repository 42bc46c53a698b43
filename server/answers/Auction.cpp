// The auction house, whose rules lie in Auction.
#include "Auction.h"

#include "Answers.h"

namespace {

// The list is made for the player who asks, from his own auction.
void sendList(Client& to, const MSG_REQ_AUCTION_LIST& request) { to.send(to.player.auction.list(to.player, request)); }

// A bid that succeeds gives result 0, a failed one the refusal value of the answer's own type. The
// auction acts first, so the result tells what has already happened.
void bid(Client& to, const MSG_REQ_AUCTION_DEAL& request) {
	MSG_RESP_AUCTION_DEAL answer{};
	answer.result = to.player.auction.bid(to, request.offer) ? 0 : answer.refused;
	to.send(answer);
}

void sell(Client& to, const MSG_REQ_AUCTION_SALE& request) {
	MSG_RESP_AUCTION_SALE answer{};
	answer.result = to.player.auction.sell(to, request) ? 0 : answer.refused;
	to.send(answer);
}

}  // namespace

const AnswerTable auctionAnswers = {
    on(sendList),
    on(bid, refusal<MSG_RESP_AUCTION_DEAL>),
    on(sell, refusal<MSG_RESP_AUCTION_SALE>),
};
