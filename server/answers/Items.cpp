// The player's items and plane groups.
#include "Answers.h"
#include "net/messages/ItemRecords.h"
#include "player/ItemTables.h"

namespace {

constexpr std::uint32_t unknownItem = 1001;

void equip(Client& to, const MSG_REQUEST_USE_EQUIP& request) {
	const auto slot = [](const Props& item) { return item.typeId / 100000; };
	Props* item = to.player.item(request.itemId);
	if (!item || item->resType != ResEquip || request.group < 1 || request.group > 4) {
		refuse(to, request.ID, unknownItem);
		return;
	}
	std::vector<PropsChange> changes;
	for (Props& other : to.player.items) {
		if (&other == item || other.usedBy != request.group || slot(other) != slot(*item)) continue;
		other.usedBy = 0;
		changes.push_back({PropsChange::modify, {}, other});
	}
	item->usedBy = request.group;
	changes.push_back({PropsChange::modify, {}, *item});
	to.send(MSG_RESP_USE_EQUIP{});
	sendChanges(to, changes);
	to.send(to.player.values());  // the plane's force is another
}

}  // namespace

void sendChanges(Client& to, const std::vector<PropsChange>& changes) {
	MSG_RESP_REFRESHPROPS message{};
	for (const PropsChange& change : changes) message.changes[message.count++] = change;
	endAfter(message, message.changes, message.count);
	to.send(message);
}

const AnswerTable itemAnswers = {
    on(equip, refusal<MSG_RESP_USE_EQUIP>),
};
