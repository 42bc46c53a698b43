// Bosses get better: engineers raise their levels, chips their grades, and energy their skills.
#include <algorithm>

#include "Answers.h"
#include "engine/core/Clock.h"
#include "net/messages/PaidAction.h"

namespace {

constexpr std::uint32_t highestLevel = 27020, refused = 27021, noEnergy = 27022, allBusy = 27075, noChips = 27017,
                        noGold = 8009, highestGrade = 27015, noDiamonds = 3015;
// In seconds, like the wall clock to which it is added.
constexpr int minute = 60;

// The last digit of the id is the grade, so adding 1 to the id is the step to the next grade.
int gradeOf(const Boss& boss) { return boss.id % 10; }

// Grade 2 may reach level 20. A last digit outside 1 to 4 is clamped, so 0 gets 10 and 7 gets 30,
// and the table is not overrun.
int levelCap(const Boss& boss) {
	constexpr int caps[] = {10, 20, 25, 30};
	return caps[std::clamp(gradeOf(boss), 1, 4) - 1];
}

// The player's own boss of this very grade.
Boss* bossOf(Player& player, int id) {
	// The id found is compared with the one asked for, so a record with another id counts as none.
	Boss* boss = player.boss(id);
	return boss && boss->id == id ? boss : nullptr;
}

// ---- levels: 100 energy and a minute for each that he has

int freeEngineer(Player& player) {
	// Engineers are numbered from 1, which leaves 0 free to mean that all are busy. One without an
	// entry yet gets a time of 0 and so counts as free.
	const int engineers = player.effects.CalcEffect(Player::engineersHired, EffectEngineers);
	for (int number = 1; number <= engineers; ++number)
		if (player.engineers[number] <= eng::wallSeconds()) return number;
	return 0;
}

// All checks come before the first payment, so a refusal costs nothing. From level 3 to 4 costs
// 300 energy, before effects change the cost, and keeps an engineer busy for 180 seconds.
std::uint32_t raise(Player& player, Boss* boss) {
	if (!boss) return refused;
	if (boss->level >= levelCap(*boss)) return highestLevel;
	const int engineer = freeEngineer(player), level = boss->level;
	if (!engineer) return allBusy;
	const int cost = player.effects.CalcEffect(100 * level, EffectBossCost);
	if (player.energy < cost) return noEnergy;
	player.energy -= cost;
	player.engineers[engineer] = eng::wallSeconds() + minute * level;
	// The new level holds at once; the minutes bind only the engineer, not the boss.
	player.enlist(boss->id, level + 1);
	return 0;
}

// A refusal sends just the answer. After a success the boss is read again through the same
// pointer, so enlist must leave an existing record where it is.
void raiseLevel(Client& to, const RaiseBoss& request) {
	Boss* boss = bossOf(to.player, static_cast<int>(request.boss));
	MSG_RESP_BOSSUPLV answer{};
	answer.result = raise(to.player, boss);
	if (answer.result != 0) return to.send(answer);
	to.send(to.player.effectSums());
	to.send(to.player.values());
	to.send(answer);
	to.send(Player::changeOf(*boss));
}

// ---- grades: five chips and 1000 gold for each that he has

std::uint32_t advance(Player& player, Boss* boss, ChipInfo& spent) {
	// Boss 12003 has grade 3 and uses chip 160012: he needs 15 chips and 3000 gold.
	constexpr int topGrade = 4, firstChip = 160000;
	if (!boss) return refused;
	const int grade = gradeOf(*boss), chips = 5 * grade, gold = 1000 * grade;
	// A reference to the store itself, so the subtraction below lowers what the player holds.
	int& held = player.bossChips[firstChip + boss->id / 1000];
	if (grade >= topGrade) return highestGrade;
	if (player.gold < gold) return noGold;
	if (held < chips) return noChips;
	player.gold -= gold;
	held -= chips;
	// Filled in only on success; a refused request reports the empty record that raiseGrade passed
	// in.
	spent = {firstChip + boss->id / 1000, chips};
	// The level is kept when the grade rises.
	player.enlist(boss->id + 1, boss->level);
	return 0;
}

void raiseGrade(Client& to, const MSG_REQ_BOSSADVANCED& request) {
	Boss* boss = bossOf(to.player, request.boss);
	MSG_RESP_BOSSADVANCED answer{};
	ChipInfo spent{};
	answer.result = advance(to.player, boss, spent);
	answer.spent = spent;
	if (answer.result == 0) to.send(to.player.values());
	to.send(answer);
	if (answer.result == 0) to.send(Player::changeOf(*boss));
}

// ---- skills: five levels, the last two digits of their ids

void raiseSkill(Client& to, const MSG_REQ_BOSSSKILLCHANGE& request) {
	constexpr int prices[] = {500, 1000, 2000, 4000}, topLevel = 5;
	constexpr std::int8_t better = 1, atTheTop = 5;
	Player& player = to.player;
	Boss* boss = bossOf(player, request.boss);
	// No such boss, a slot out of range and an empty slot all give 0, which is refused below.
	const int skill = boss && request.slot < std::size(boss->skills) ? boss->skills[request.slot] : 0;
	// Skill 1203 is at level 3: raising it costs 2000 energy and makes it 1204.
	const int level = skill % 100;
	MSG_RESP_AWAKEBOSSSKILL answer{};
	answer.skill = skill;
	answer.outcome = level < topLevel ? better : atTheTop;
	// The skill is tested first, since without one the level is 0 and the price would be looked up
	// at index -1.
	if (!skill || (level < topLevel && player.energy < prices[level - 1])) answer.result = refused;
	// At the top level nothing is paid, and the answer goes out with its outcome saying so.
	if (answer.result != 0 || level >= topLevel) return to.send(answer);
	player.energy -= prices[level - 1];
	boss->skills[request.slot] = answer.skill = skill + 1;
	to.send(player.values());
	to.send(answer);
	to.send(Player::changeOf(*boss));
}

}  // namespace

// Only engineers still at work are listed, with the seconds they have left, not the time when they
// end.
void listEngineers(const Player& player, MSG_RESP_BOSSBUILD_LIST& list) {
	for (const auto& [number, until] : player.engineers) {
		const std::int64_t left = until - eng::wallSeconds();
		if (left > 0) list.queues[list.queueCount++] = {static_cast<std::int8_t>(number), {}, left};
	}
}

// No engineer stays busy longer than the last raise of the highest boss would take: with a best
// level of 5 that is 240 seconds from now. Shorter times are left alone.
void boundEngineers(Player& player) {
	std::int64_t longest = 0;
	for (const auto& [type, boss] : player.bosses) longest = std::max<std::int64_t>(longest, minute * (boss.level - 1));
	for (auto& [number, until] : player.engineers) until = std::min(until, eng::wallSeconds() + longest);
}

void hurryEngineer(Client& to, const PaidAction& request) {
	constexpr int part = 300, priceOfPart = 2;
	Player& player = to.player;
	const auto engineer = player.engineers.find(static_cast<int>(request.target));
	const std::int64_t now = eng::wallSeconds();
	const std::int64_t left =
	    engineer == player.engineers.end() ? 0 : std::max<std::int64_t>(0, engineer->second - now);
	// Only whole parts of 300 seconds are paid for: 700 seconds left cost 4 diamonds, and 299 cost
	// none.
	const std::int64_t price = left / part * priceOfPart;
	MSG_RESP_OPENQUEU answer{};
	answer.kind = request.kind;
	answer.target = request.target;
	if (player.diamond < price) {
		answer.result = noDiamonds;
		return to.send(answer);
	}
	player.diamond -= static_cast<int>(price);
	// For an engineer who wasn't found, left is 0, so the end of the map is not written to.
	if (left > 0) engineer->second = now;
	to.send(player.values());
	to.send(answer);
}

const AnswerTable raisingAnswers = {
    on(raiseLevel, refusal<MSG_RESP_BOSSUPLV>),
    on(raiseGrade, refusal<MSG_RESP_BOSSADVANCED>),
    on(raiseSkill, refusal<MSG_RESP_AWAKEBOSSSKILL>),
};
