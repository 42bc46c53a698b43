// The gods: how they come, rise, return to what they were, and fly with a plane group.
#include <algorithm>
#include <cstring>
#include <vector>

#include "Answers.h"
#include "net/MsgReader.h"
#include "net/messages/GodRecords.h"
#include "player/ItemTables.h"

namespace {

constexpr std::uint32_t unknown = 1001, needsGrade = 29052, noHonour = 29053, lastGrade = 29056, noChips = 29057,
                        lowLevel = 29062, allStars = 29068, noItems = 29069, noDiamonds = 3015;

// As the content has it. The grade is the id's last two digits, from 4 on with the extra grade.
constexpr int lastFormGrade = 4, topGrade = 8, topStar = 5, honourOfLevel = 10;
constexpr int chipsOfGrade[] = {5, 10, 20};
constexpr std::uint32_t chip = 5000000;

int gradeOf(const God& god) { return static_cast<int>(god.id % 100) + god.extraGrade; }
int starOf(const God& god) { return static_cast<int>(god.id / 100 % 100); }
int topLevel(const God& god) { return 10 * static_cast<int>(god.id % 100) + 5 * god.extraGrade; }
int rarityOf(const God& god) {
	const std::uint32_t type = god.id / 10000;
	return type < 4 ? 1 : type < 7 ? 2 : 3;
}

// A god whose id has changed goes, and comes. Before 0: he is new.
void sendChange(Client& to, std::uint32_t before, const God& now) {
	MSG_RESP_REFRESHGOD message{};
	if (before == now.id) {
		message.changes[message.count++] = {GodChange::modify, {}, now};
	} else {
		God gone{};
		gone.id = before;
		if (before) message.changes[message.count++] = {GodChange::remove, {}, gone};
		message.changes[message.count++] = {GodChange::add, {}, now};
	}
	endAfter(message, message.changes, message.count);
	to.send(message);
}

Props* stackOf(Player& player, std::uint32_t type) {
	const auto found = std::ranges::find_if(
	    player.items, [type](const Props& item) { return item.typeId == type && !item.usedBy && item.lock <= 0; });
	return found == player.items.end() ? nullptr : &*found;
}

// ---- level, grade and group

std::uint32_t raiseLevel(Player& player, God& god) {
	if (static_cast<int>(god.level) >= topLevel(god)) return needsGrade;
	const int honour = honourOfLevel * static_cast<int>(god.level);
	if (player.honor < honour) return noHonour;
	player.honor -= honour;
	++god.level;
	return 0;
}

// Who has too few chips pays for the rest.
std::uint32_t raiseGrade(Player& player, God& god) {
	constexpr int diamondsOfChip = 10;
	const int grade = gradeOf(god);
	if (grade >= topGrade) return lastGrade;
	if (static_cast<int>(god.level) < topLevel(god)) return lowLevel;
	Props* chips = stackOf(player, chip + god.id / 10000);
	if (!chips || chips->count < 1) return noChips;
	const int needed = chipsOfGrade[std::min(grade, 3) - 1];
	const int price = chips->count < needed ? diamondsOfChip * rarityOf(god) * chips->count : 0;
	if (player.diamond < price) return noDiamonds;
	player.diamond -= price;
	chips->count -= std::min(chips->count, needed);
	grade < lastFormGrade ? ++god.id : ++god.extraGrade;
	return 0;
}

std::uint32_t garrison(Client& to, God& god, std::uint32_t group) {
	if (group < 1 || group > 4) return unknown;
	for (auto& [type, other] : to.player.gods) {
		if (other.garrisonGroup != group || &other == &god) continue;
		other.garrisonGroup = 0;
		sendChange(to, other.id, other);
	}
	god.garrisonGroup = group;
	return 0;
}

void raise(Client& to, const MSG_REQ_GOD& request) {
	MSG_RESP_GOD answer{};
	answer.operation = request.operation;
	God* god = to.player.god(request.god);
	const std::uint32_t before = god ? god->id : 0;
	if (!god || before != request.god)
		answer.result = unknown;
	else if (request.operation == MSG_REQ_GOD::raiseLevel)
		answer.result = raiseLevel(to.player, *god);
	else if (request.operation == MSG_REQ_GOD::raiseGrade)
		answer.result = raiseGrade(to.player, *god);
	else
		answer.result = garrison(to, *god, request.group);
	if (answer.result == 0) {
		to.send(to.player.values());
		to.send(to.player.chips());
		std::erase_if(to.player.items, [](const Props& item) { return item.count < 1; });
		sendChange(to, before, *god);
	}
	to.send(answer);
}

// ---- stars

// One of each fine material.
std::uint32_t giveMaterials(Client& to) {
	std::vector<Props> gone, fewer;
	std::vector<Props*> stacks;
	for (const std::uint32_t fine : {100012, 100022, 100032, 100042}) stacks.push_back(stackOf(to.player, fine));
	if (std::ranges::count(stacks, nullptr)) return noItems;
	for (Props* stack : stacks) {
		--stack->count;
		(stack->count < 1 ? gone : fewer).push_back(*stack);
	}
	std::erase_if(to.player.items, [](const Props& item) { return item.count < 1; });
	to.send(Player::changes(gone, PropsChange::remove));
	to.send(Player::changes(fewer));
	return 0;
}

void addStar(Client& to, const MSG_REQ_GOD_STAR& request) {
	God* god = to.player.god(request.god);
	MSG_RESP_GOD_STAR answer{};
	answer.result = !god || god->id != request.god ? unknown : starOf(*god) >= topStar ? allStars : giveMaterials(to);
	if (answer.result == 0) {
		const std::uint32_t before = god->id;
		god->id += 100;
		to.send(to.player.values());
		sendChange(to, before, *god);
	}
	to.send(answer);
}

// ---- the return

// The game reads the same refunds in the content's tables, and shows them.
void payBack(Client& to, const God& god) {
	constexpr std::uint32_t spar = 100011;
	const int share = to.player.vip < 4 ? 3 : to.player.vip < 7 ? 4 : 5;
	const auto level = static_cast<int>(god.level), grade = static_cast<int>(god.id % 100);
	to.player.honor += share * level * level;
	if (const int chips = share * ((1 << (grade - 1)) - 1)) to.player.give(chip + god.id / 10000, chips);
	if (const int spars = share * (starOf(god) - 1)) {
		const std::size_t before = to.player.items.size();
		const Props stack = to.player.give(spar, spars);
		to.send(Player::changes({stack}, to.player.items.size() > before ? PropsChange::add : PropsChange::modify));
	}
}

void giveBack(Client& to, const MSG_REQ_GOD_RETURN& request) {
	constexpr int price = 50;
	God* god = to.player.god(request.god);
	MSG_RESP_GOD_RETURN answer{};
	answer.result = !god || god->id != request.god ? unknown : to.player.diamond < price ? noDiamonds : 0;
	if (answer.result == 0) {
		to.player.diamond -= price;
		payBack(to, *god);
		const std::uint32_t before = god->id, group = god->garrisonGroup;
		to.player.welcome(before / 10000 * 10000 + 101).garrisonGroup = group;
		to.send(to.player.values());
		to.send(to.player.chips());
		sendChange(to, before, *god);
	}
	endAfter(answer, answer.items, 0);
	to.send(answer);
}

}  // namespace

void sendGods(Client& to) {
	MSG_RESP_REFRESHGOD message{};
	for (const auto& [type, god] : to.player.gods) message.changes[message.count++] = {GodChange::add, {}, god};
	endAfter(message, message.changes, message.count);
	to.send(message);
	to.send(to.player.chips());
}

void tellGods(Client& to) {
	Player& player = to.player;
	for (const auto& [type, god] : player.gods) {
		const auto before = player.told.gods.find(type);
		if (before == player.told.gods.end() || std::memcmp(&before->second, &god, sizeof god))
			sendChange(to, before == player.told.gods.end() ? 0 : before->second.id, god);
	}
	MSG_RESP_REFRESHGODCHIP gone{};
	for (const Props& item : player.told.items)
		if (item.resType == ResGodChip && !player.item(item.id))
			gone.changes[gone.count++] = {GodChange::remove, {}, {static_cast<std::int32_t>(item.typeId), 0}};
	endAfter(gone, gone.changes, gone.count);
	if (gone.count) to.send(gone);
	to.send(player.chips());
}

void greetGod(Client& to, std::uint32_t id) {
	if (to.player.god(id)) return;
	sendChange(to, 0, to.player.welcome(id));
	did(to, GodMet);
}

const AnswerTable godAnswers = {on(raise, refusal<MSG_RESP_GOD>), on(addStar, refusal<MSG_RESP_GOD_STAR>),
                                on(giveBack, refusal<MSG_RESP_GOD_RETURN>)};
