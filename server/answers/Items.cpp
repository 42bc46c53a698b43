// The player's items and plane groups.
#include "Answers.h"
#include "net/messages/ItemRecords.h"
#include "player/ItemTables.h"

namespace {

constexpr std::uint32_t unknownItem = 1001;

void sendChanges(Client& to, const std::vector<Props>& items) {
	MSG_RESP_REFRESHPROPS changes{};
	for (const Props& item : items) changes.changes[changes.count++] = {PropsChange::modify, {}, item};
	endAfter(changes, changes.changes, changes.count);
	to.send(changes);
}

void equip(Client& to, const MSG_REQUEST_USE_EQUIP& request) {
	const auto slot = [](const Props& item) { return item.typeId / 100000; };
	Props* item = to.player.item(request.itemId);
	if (!item || item->resType != ResEquip || request.group < 1 || request.group > 4) {
		refuse(to, request.ID, unknownItem);
		return;
	}
	std::vector<Props> changed;
	for (Props& other : to.player.items) {
		if (&other == item || other.usedBy != request.group || slot(other) != slot(*item)) continue;
		other.usedBy = 0;
		changed.push_back(other);
	}
	item->usedBy = request.group;
	changed.push_back(*item);
	to.send(MSG_RESP_USE_EQUIP{});
	sendChanges(to, changed);
}

}  // namespace

const AnswerTable itemAnswers = {
    on(equip, refusal<MSG_RESP_USE_EQUIP>),
};
