// The player's items and plane groups.
#include "Answers.h"
#include "net/messages/ItemRecords.h"
#include "player/ItemTables.h"

namespace {

constexpr std::uint32_t unknownItem = 1001;

void equip(Client& to, const MSG_REQUEST_USE_EQUIP& request) {
	Props* item = to.player.item(request.itemId);
	if (!item || item->resType != ResEquip || request.group < 1 || request.group > 4) {
		refuse(to, request.ID, unknownItem);
		return;
	}
	to.send(MSG_RESP_USE_EQUIP{});
	to.send(Player::changes(to.player.equip(*item, request.group)));
}

}  // namespace

const AnswerTable itemAnswers = {
    on(equip, refusal<MSG_RESP_USE_EQUIP>),
};
