// The workshop: equipment rises in level by what it is fed, and at its last level to the next tier.
#include <algorithm>
#include <iterator>
#include <set>

#include "Answers.h"
#include "net/messages/ItemRecords.h"
#include "player/ItemTables.h"

namespace {

constexpr std::uint32_t unknown = 1001, fullLevel = 8007, notEnoughGold = 8009, noMaterial = 8013, tooLow = 8029,
                        advanced = 8032;
constexpr std::uint8_t upgrade = 1;

// As the content has it. A part of tier 1 rises to level 10 and goes on at 13 in the next one, and so forth.
constexpr int levelsOfTier = 10, tiers = 3, firstOfLastTier = 23;
constexpr struct { int gold, materials; } priceOfTier[] = {{1500, 4}, {20000, 12}};  // of the second, and of the third
constexpr double goldOfPoint = 2.5, returned = 0.8;

int tierOf(const Props& part) { return static_cast<int>(part.typeId % 1000); }
int lastLevel(const Props& part) { return levelsOfTier * tierOf(part); }
int needOf(int level) { return (level < firstOfLastTier ? 50 : 200) * level; }

int pointsUpTo(int level) {
	int points = 0;
	for (int i = 1; i < level; ++i) points += needOf(i);
	return points;
}

int worthOf(const Props& item) {
	constexpr int atLevel1 = 50;
	switch (item.typeId) {
		case 100101: return 100;
		case 100102: return 300;
		case 100103: return 1000;
		default: return static_cast<int>((atLevel1 + pointsUpTo(item.level)) * returned);
	}
}

MSG_RESP_EQUIPMENT_UP result(std::uint8_t kind, std::uint32_t result) {
	MSG_RESP_EQUIPMENT_UP answer{};
	answer.result = result;
	answer.kind = kind;
	return answer;
}

// Tells of the items that are used up, and then of the part itself. Stacks that are only smaller come before, by themselves:
// the screens take what is modified for the part.
void sendChanges(Client& to, const std::set<std::uint32_t>& used, const Props& part,
                 MSG_RESP_REFRESHPROPS::Cause cause) {
	std::vector<Props> fewer;
	MSG_RESP_REFRESHPROPS message{};
	message.cause = cause;
	for (const std::uint32_t id : used) {
		const Props item = *to.player.item(id);
		if (item.count < 1)
			message.changes[message.count++] = {PropsChange::remove, {}, item};
		else
			fewer.push_back(item);
	}
	message.changes[message.count++] = {PropsChange::modify, {}, part};
	endAfter(message, message.changes, message.count);
	std::erase_if(to.player.items, [](const Props& item) { return item.count < 1; });
	if (!fewer.empty()) to.send(Player::changes(fewer));
	to.send(message);
	to.send(to.player.values());
}

// ---- a higher level

std::uint32_t feed(Client& to, Props& part, const std::set<std::uint32_t>& food) {
	if (part.level >= lastLevel(part)) return fullLevel;
	int points = 0;
	for (const std::uint32_t id : food) points += worthOf(*to.player.item(id));
	const int missing = pointsUpTo(lastLevel(part)) - pointsUpTo(part.level) - part.exp;
	const int gold = static_cast<int>(std::min(missing, points) * goldOfPoint);
	if (to.player.gold < gold) return notEnoughGold;

	to.player.gold -= gold;
	part.exp += to.player.effects.CalcEffect(points, EffectExperience);
	while (part.level < lastLevel(part) && part.exp >= needOf(part.level)) part.exp -= needOf(part.level++);
	if (part.level == lastLevel(part)) part.exp = 0;
	for (const std::uint32_t id : food) to.player.item(id)->count = 0;
	return 0;
}

// ---- the next tier

std::uint32_t lift(Client& to, Props& part, const std::set<std::uint32_t>& materials) {
	const int tier = tierOf(part);
	if (tier >= tiers) return unknown;
	if (part.level < lastLevel(part)) return tooLow;
	const std::uint32_t wanted = 100000 + 10 * (part.typeId / 100000 - 2) + tier;
	const auto [gold, needed] = priceOfTier[tier - 1];
	int units = 0;
	for (const std::uint32_t id : materials)
		units += to.player.item(id)->typeId == wanted ? to.player.item(id)->count : 0;
	if (units < needed) return noMaterial;
	if (to.player.gold < gold) return notEnoughGold;

	to.player.gold -= gold;
	int left = needed;
	for (const std::uint32_t id : materials) {
		Props& item = *to.player.item(id);
		const int taken = item.typeId == wanted ? std::min(left, item.count) : 0;
		item.count -= taken;
		left -= taken;
	}
	to.player.collected.insert(++part.typeId);
	part.level = static_cast<std::uint16_t>(lastLevel(part) - 7);
	part.exp = 0;
	return advanced;
}

void improve(Client& to, const MSG_REQUEST_EQUIPMENT_UP& request) {
	Props* part = to.player.item(request.itemId);
	std::set<std::uint32_t> used;
	for (const std::uint32_t id : arrived(request, request.materials, request.materialCount)) used.insert(id);
	const bool feeds = request.kind == upgrade;
	const auto usable = [&](std::uint32_t id) {
		const Props* item = to.player.item(id);
		return item && item != part && !item->usedBy && item->lock <= 0 &&
		       (!feeds || item->resType == ResExp || item->resType == ResEquip);
	};
	if (!part || part->resType != ResEquip || used.empty() || !std::ranges::all_of(used, usable)) {
		to.send(result(request.kind, unknown));
		return;
	}
	const int level = part->level;
	const std::uint32_t outcome = feeds ? feed(to, *part, used) : lift(to, *part, used);
	to.send(result(request.kind, outcome));
	if (outcome != 0 && outcome != advanced) return;
	const int risen = part->level - level;
	const bool isOfLastTier = tierOf(*part) == tiers;
	// Takes what was used up out of the items, which may move the part.
	sendChanges(to, used, *part, feeds ? MSG_RESP_REFRESHPROPS::upgrade : MSG_RESP_REFRESHPROPS::advance);
	if (feeds) did(to, LevelOfPart, risen);
	if (!feeds && isOfLastTier) did(to, PartOfTier3);
}

// ---- the handbook

void sendCollected(Client& to) {
	MSG_RESP_ATLAS page{};
	std::size_t left = to.player.collected.size();
	for (const std::uint32_t type : to.player.collected) {
		page.types[page.count++].number = type;
		page.last = --left == 0;
		if (!page.last && page.count < static_cast<int>(std::size(page.types))) continue;
		endAfter(page, page.types, page.count);
		to.send(page);
		page = {};
	}
}

}  // namespace

const AnswerTable equipmentAnswers = {on(MSG_REQ_ATLAS, sendCollected), on(improve, refusal<MSG_RESP_EQUIPMENT_UP>)};
