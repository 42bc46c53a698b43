#include "Hangar.h"

#include <algorithm>
#include <vector>

#include "net/MgrNetMsg.h"
#include "net/messages/GodRecords.h"
#include "net/messages/ItemRecords.h"
#include "player/DataPlayer.h"
#include "player/ItemTables.h"

namespace {

constexpr std::uint32_t group = 1;
constexpr int levelsOfTier = 10;

void playOn(Game& game, int frames) {
	while (frames-- > 0) game.step();
}

void ask(Game& game, const MsgHead& request) {
	g->_mgrNetMsg->sendAlways(request);
	playOn(game, 12);  // until the answer is there
}

std::uint32_t slotOf(const Props& part) { return part.typeId / 100000; }
bool isFull(const Props& part) { return part.level >= levelsOfTier * static_cast<int>(part.typeId % 1000); }

std::vector<Props> partsOf(const Player& player, bool worn) {
	std::vector<Props> parts;
	for (const Props& item : player.items)
		if (item.resType == ResEquip && (item.usedBy == group) == worn) parts.push_back(item);
	return parts;
}

void wearBest(Game& game) {
	for (const Props& worn : partsOf(game.server.player, true)) {
		Props best = worn;
		for (const Props& other : partsOf(game.server.player, false))
			if (slotOf(other) == slotOf(worn) && forceOf(other) > forceOf(best)) best = other;
		if (best.id == worn.id) continue;
		auto& groups = g->_dataPlayer->getFighterPlaneForceManager();
		groups.ReqClear(true);
		groups.ReqUseEquip(static_cast<int>(best.id));
		playOn(game, 70);  // what repeats within a second is dropped
	}
}

// Lifts a full part to the next tier, or feeds another one. False: there is nothing for it, or no gold.
bool improve(Game& game, const Props& part) {
	const std::uint32_t tier = part.typeId % 1000, material = 100000 + 10 * (slotOf(part) - 2) + tier;
	const bool lifts = isFull(part);
	const auto fits = [&](const Props& item) {
		const bool old = item.resType == ResEquip && !item.usedBy && item.level > 1;
		return lifts ? item.typeId == material : item.resType == ResExp || old;
	};
	const auto& items = game.server.player.items;
	const auto found = std::ranges::find_if(items, fits);
	if (found == items.end()) return false;

	MSG_REQUEST_EQUIPMENT_UP request;
	request.kind = lifts ? 2 : 1;
	request.itemId = part.id;
	request.materials[request.materialCount++].number = found->id;
	ask(game, request);
	const Props* now = game.server.player.item(part.id);
	return now->level != part.level || now->exp != part.exp;
}

bool improveOne(Game& game) {
	std::vector<Props> parts = partsOf(game.server.player, true);
	std::ranges::stable_sort(parts, {}, [](const Props& part) { return isFull(part) ? 0 : part.level; });
	return std::ranges::any_of(parts, [&](const Props& part) { return improve(game, part); });
}

void raiseGod(Game& game) {
	auto& gods = game.server.player.gods;
	if (gods.empty()) return;
	God& god = gods.begin()->second;
	if (god.garrisonGroup != group) ask(game, MSG_REQ_GOD(MSG_REQ_GOD::garrison, static_cast<int>(god.id), group));
	for (std::uint32_t before = 0; before != god.level;) {
		before = god.level;
		ask(game, MSG_REQ_GOD(MSG_REQ_GOD::raiseLevel, static_cast<int>(god.id)));
	}
}

}  // namespace

void spendGains(Game& game) {
	wearBest(game);
	while (improveOne(game)) {}
	raiseGod(game);
}

std::string wornBy(const Player& player) {
	std::string all;
	for (const Props& part : partsOf(player, true))
		all += (all.empty() ? "" : " ") + std::to_string(part.typeId) + "/" + std::to_string(part.level);
	return all;
}
