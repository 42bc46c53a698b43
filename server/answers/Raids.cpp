// Raids on the other players' planets, and on the pirates who come for the player's city.
//
// The fight itself is the game's. What happened in it counts only as far as its signed reports tell.
#include <algorithm>
#include <cstdlib>
#include <iterator>

#include "Answers.h"
#include "Contests.h"
#include "People.h"
#include "engine/core/Clock.h"
#include "hub/city/MgrBuilds.h"
#include "net/messages/RaidRecords.h"
#include "player/ItemTables.h"
#include "pvp/MgrBattlePVP.h"

namespace {

constexpr std::uint32_t nobodyFound = 3002, noTokenLeft = 3001, unknownRaid = 1001;
constexpr std::uint32_t raiders[] = {101, 102, 103, 104, 105, 106};  // who can be searched for
constexpr std::uint8_t secondsOfRaid = 90;

// ---- whom it is against

// The nearest force first, and with each further search the next.
const Person* search(Player& player) {
	std::vector<const Person*> found;
	for (const std::uint32_t id : raiders) found.push_back(findPerson(id));
	const auto distance = [own = player.force()](const Person* person) { return std::abs(person->force - own); };
	std::ranges::stable_sort(found, {}, distance);
	return found[player.raid.searches++ % found.size()];
}

// Those of who is stronger than all others grow with him, or raids would win themselves.
Boss bossOf(const Person::Unit& unit, const Player& attacker) {
	constexpr int strongest = 10000, ofLevel = 200;  // might
	Boss boss;
	boss.id = static_cast<std::int32_t>(unit.id);
	boss.level = unit.level + std::max(0, attacker.force() - strongest) / ofLevel;
	learn(boss);
	return boss;
}

void guard(MSG_RESP_JOIN_PVP& answer, const Boss& boss) {
	answer.bossCount = 1;
	answer.bosses[0].build = 1;
	answer.bosses[0].bossId = boss.id;
	answer.bosses[0].boss = boss;
}

// ---- what the attacker brings along

void addGroups(MSG_RESP_JOIN_PVP& answer, const Player& player) {
	for (std::uint32_t group = 1; group <= 4; ++group) {
		int parts = 0;
		auto& joins = answer.groups[static_cast<int>(answer.groupCount)];
		for (const Props& item : player.items)
			if (item.usedBy == group && item.resType == ResEquip && parts < 4) joins.parts[parts++] = item;
		if (!parts) continue;
		joins.group = static_cast<std::int32_t>(group);
		++answer.groupCount;
	}
}

// The gods whose chips can be won, and how many raids each chip takes.
constexpr struct {
	int god, raids;
} prizes[] = {{1, 1}, {2, 1}, {3, 1}, {4, 2}, {5, 2}, {6, 2}, {7, 3}, {8, 3}, {41, 3}};
constexpr int chipOfGod = 5000000;

void addChips(MSG_RESP_JOIN_PVP& answer, const Player& player) {
	constexpr std::uint8_t always = 100;
	answer.chipPercent = always;
	for (const auto& prize : prizes) {
		const int type = chipOfGod + prize.god;
		const auto owned = std::ranges::find(player.items, static_cast<std::uint32_t>(type), &Props::typeId);
		answer.chips[answer.chipCount++] = {type, owned == player.items.end() ? 0 : owned->count};
	}
}

// ---- joining

bool isContest(int kind) { return kind == RaidChallenge || kind == RaidUnionWar; }

std::uint32_t whyNot(const Player& player, int kind) {
	const bool needsToken = kind == RaidPlayer || kind == RaidForFriend;
	return needsToken && player.tokens < 1 ? noTokenLeft : 0;
}

void refuseJoin(Client& to, std::uint32_t result) {
	MSG_RESP_JOIN_PVP answer{};
	answer.result = result;
	answer.bought = static_cast<std::uint8_t>(to.player.raid.bought);
	to.send(answer);
}

void showEnemy(MSG_RESP_JOIN_PVP& answer, const Person& enemy) {
	answer.playerId = static_cast<std::int32_t>(enemy.id);
	answer.energy = enemy.force;  // everybody holds as much
	answer.head = static_cast<std::int8_t>(enemy.head);
	fillText(answer.name, enemy.name);
}

// For a place in the ranking or a galaxy. False: it was refused.
bool joinContest(Client& to, const MSG_REQ_JOIN_PVP& request, MSG_RESP_JOIN_PVP& answer) {
	const Contest contest = beginContest(to, request.kind, request.target);
	if (contest.refusal) {
		answer.result = contest.refusal;
		answer.bought = static_cast<std::uint8_t>(contest.bought);
		answer.energy = contest.bought + 1;  // the number of the next try
		to.send(answer);
		return false;
	}
	answer.playerId = request.target;
	fillText(answer.name, to.player.chat.in(to.player, std::string("Gatekeeper")));
	if (contest.enemy) showEnemy(answer, *contest.enemy);
	guard(answer, bossOf(contest.boss, to.player));
	return true;
}

void join(Client& to, const MSG_REQ_JOIN_PVP& request) {
	if (answeredAgain(to, request)) return;  // a contest takes one of the day's attempts
	Player& player = to.player;
	if (const std::uint32_t reason = whyNot(player, request.kind)) return refuseJoin(to, reason);
	MSG_RESP_JOIN_PVP answer{};
	if (request.kind == RaidPirates) {
		if (!player.pirates.here() || player.pirates.raid != request.target) return refuseJoin(to, nobodyFound);
		answer.playerId = request.target;
		guard(answer, player.pirates.boss());
	} else if (isContest(request.kind)) {
		if (!joinContest(to, request, answer)) return;
	} else {
		const Person* enemy = request.target ? findPerson(request.target) : search(player);
		if (!enemy || enemy->bosses.empty()) return refuseJoin(to, nobodyFound);
		showEnemy(answer, *enemy);
		guard(answer, bossOf(enemy->bosses.front(), player));
	}
	addGroups(answer, player);
	addChips(answer, player);
	player.raid.kind = request.kind;
	player.raid.enemy = answer.playerId;
	if (request.kind == RaidForFriend) noteAnswer(player, request.target, EmailContent::calledForHelp);
	player.raid.target = request.target;
	answerPurchase(to, request, bytesOf(answer));
}

void begin(Client& to, const MSG_REQ_PVP_BATTLE& request) {
	auto& raid = to.player.raid;
	if (!raid.enemy) {
		refuse(to, request.ID, unknownRaid);
		return;
	}
	++raid.battle;
	raid.prize = request.chip;
	raid.beaten = false;
	raid.settled.clear();
	if (raid.kind == RaidPirates) {  // who attacks them in time may also beat them
		auto& leaveAt = to.player.pirates.leaveAt;
		leaveAt = std::max(leaveAt, eng::wallSeconds() + 2 * secondsOfRaid);
	}
	MSG_RESP_PVP_BATTLE answer{};
	answer.battleId = raid.battle;
	answer.seconds = secondsOfRaid;
	to.send(answer);
}

// ---- how it went

void hear(Client& to, const MSG_REQ_SYNC_PVP_BATTLE& report) {
	auto& raid = to.player.raid;
	if (report.battleId == raid.battle && report.event == RaidBossBeaten) raid.beaten = true;
}

void giveChip(Client& to, MSG_RESP_QUIT_PVP& answer) {
	Player& player = to.player;
	const auto* prize =
	    std::ranges::find(prizes, player.raid.prize - chipOfGod, [](const auto& one) { return one.god; });
	if (prize == std::end(prizes) || ++player.raid.wished[prize->god] % prize->raids) return;
	answer.item = player.raid.prize;
	player.give(player.raid.prize);
	to.send(player.chips());
}

int chipOfBoss(const Person::Unit& boss) { return 160000 + static_cast<int>(boss.id) / 1000; }

void pay(Client& to, MSG_RESP_QUIT_PVP& answer) {
	Player& player = to.player;
	const Person* enemy = findPerson(player.raid.enemy);
	if (!enemy) return;
	answer.energy = enemy->loot();
	player.energy += answer.energy;
	player.tokens = std::max(player.tokens - 1, 0);
	player.raid.searches = 0;
	player.planets.chips.push_back(chipOfBoss(enemy->bosses.front()));
	player.grudges.bear(enemy->id);
	noteAnswer(player, enemy->id, EmailContent::revenged);
	to.send(player.values());
	giveChip(to, answer);
	did(to, RaidWon);
}

void settlePirates(Client& to, int damage) {
	constexpr int reward = 500;
	Player& player = to.player;
	auto& pirates = player.pirates;
	if (!pirates.here() || pirates.raid != player.raid.enemy) return;  // they have left meanwhile
	pirates.attacked(player.name, player.head, damage);
	if (!player.raid.beaten) {
		pirates.hp = std::max(pirates.hp, 1);
		return to.send(pirates.news(PiratesAttack));
	}
	player.gold += reward;
	to.send(player.values());
	pirates.hp = 0;
	to.send(pirates.news(PiratesBeaten));
	pirates.go();
}

// The raid is paid once: whoever asks again gets the same answer.
void settle(Client& to, const MSG_REQ_QUIT_PVP& request) {
	auto& raid = to.player.raid;
	if (!raid.battle || request.battleId != raid.battle) {
		refuse(to, request.ID, unknownRaid);
		return;
	}
	if (raid.settled.empty()) {
		MSG_RESP_QUIT_PVP answer{};
		answer.outcome = raid.beaten ? MSG_REQ_QUIT_PVP::won : MSG_REQ_QUIT_PVP::lost;
		if (raid.kind == RaidPirates)
			settlePirates(to, request.damage);
		else if (isContest(raid.kind))
			endContest(to, raid.kind, raid.target, raid.beaten);
		else if (raid.beaten)
			pay(to, answer);
		raid.enemy = 0;  // the next one needs a search of its own
		raid.settled.assign(reinterpret_cast<const char*>(&answer), sizeof answer);
	}
	to.connection.send(raid.settled);
}

}  // namespace

const AnswerTable raidAnswers = {
    on(join, refuseJoin),
    on(begin, refusal<MSG_RESP_PVP_BATTLE>),
    on(hear),
    on(settle, refusal<MSG_RESP_QUIT_PVP>),
};
