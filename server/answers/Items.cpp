// The player's items and plane groups.
#include <algorithm>
#include <cstring>
#include <span>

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
	to.send(to.player.values());  // the plane's force is another
}

// ---- selling, locking

int priceOf(const Props& item) {
	constexpr struct {
		int atStart, more;  // with each level
	} tiers[] = {{100, 20}, {300, 40}, {900, 80}};
	constexpr int cells[] = {10, 30, 100}, parts[] = {10, 100, 100};
	const int tier = std::clamp<int>(item.typeId % 10, 1, 3) - 1;
	if (item.resType == ResExp) return cells[tier];
	if (item.resType != ResEquip) return parts[tier];
	return tiers[tier].atStart + tiers[tier].more * item.level;
}

bool sell(Player& player, std::span<const Packed<std::uint32_t>> ids) {
	const auto mayGo = [&](std::uint32_t id) {
		const Props* item = player.item(id);
		return item && !item->usedBy && item->lock <= 0;
	};
	if (!std::all_of(ids.begin(), ids.end(), mayGo)) return false;
	for (const std::uint32_t id : ids) {
		const Props* item = player.item(id);
		if (!item) continue;  // named twice
		player.gold += priceOf(*item);
		std::erase_if(player.items, [id](const Props& item) { return item.id == id; });
	}
	return true;
}

bool lock(Player& player, std::uint32_t id, bool on) {
	Props* item = player.item(id);
	if (item) item->lock = on;
	return item;
}

bool extendBackpack(Player& player) {
	constexpr int price = 50, places = 10;
	if (player.diamond < price) return false;
	player.diamond -= price;
	player.backPackMax += places;
	return true;
}

std::uint32_t use(Player& player, const MSG_REQUEST_USEPROP& request) {
	constexpr std::uint32_t done = 0, tooFewDiamonds = 3015;
	const auto ids = arrived(request, request.items, request.count);
	if (request.operation == ExtendBackpack) return extendBackpack(player) ? done : tooFewDiamonds;
	if (ids.empty()) return unknownItem;
	if (request.operation == SellProps) return sell(player, ids) ? done : unknownItem;
	return lock(player, ids[0], request.operation == LockProp) ? done : unknownItem;
}

void useProps(Client& to, const MSG_REQUEST_USEPROP& request) {
	MSG_RESP_USEPROP answer{};
	answer.result = use(to.player, request);
	answer.operation = request.operation;
	to.send(answer);
	if (answer.result == 0) to.send(to.player.values());
}

}  // namespace

Props give(Client& to, std::uint32_t type, int count) {
	const std::size_t before = to.player.items.size();
	const Props item = to.player.give(type, count);
	const bool isNew = to.player.items.size() > before;
	if (item.resType == ResGodChip)
		to.send(to.player.chips());
	else
		to.send(Player::changes({item}, isNew ? PropsChange::add : PropsChange::modify));
	return item;
}

// What has changed goes and comes again: that is right whatever the game has heard of it.
void tellItems(Client& to) {
	MSG_RESP_REFRESHPROPS message{};
	const auto send = [&] {
		endAfter(message, message.changes, message.count);
		to.send(message);
		message = {};
	};
	const auto tell = [&](const std::vector<Props>& items, PropsChange::Operation operation,
	                      const std::vector<Props>& others) {
		for (const Props& item : items) {
			const auto isSame = [&item](const Props& other) { return !std::memcmp(&other, &item, sizeof item); };
			if (item.resType == ResGodChip || std::ranges::any_of(others, isSame)) continue;
			message.changes[message.count++] = {operation, {}, item};
			if (message.count == std::ssize(message.changes)) send();
		}
	};
	tell(to.player.told.items, PropsChange::remove, to.player.items);
	tell(to.player.items, PropsChange::remove, to.player.told.items);  // the game may have heard of it since
	tell(to.player.items, PropsChange::add, to.player.told.items);
	if (message.count) send();
}

const AnswerTable itemAnswers = {
    on(equip, refusal<MSG_RESP_USE_EQUIP>),
    on(useProps, refusal<MSG_RESP_USEPROP>),
};
