#include "Wars.h"

#include <algorithm>
#include <vector>

#include "Answers.h"
#include "People.h"
#include "engine/core/Clock.h"

namespace {

constexpr int preparation = 300, end = 2100;
constexpr int damage = 500;            // of a victory
constexpr char boss[] = "Gatekeeper";  // where nobody else defends
constexpr std::uint32_t newWar = 1, taken = 7, fought = 8, lost = 9, attacked = 10;

void give(Unions& unions, Galaxy& galaxy, int holder) {
	if (Union* before = unions.find(galaxy.holder)) before->tell(lost, "", "", "", galaxy.id);
	galaxy.holder = holder;
	if (unions.galaxies.targets[holder] == galaxy.id) unions.galaxies.targets.erase(holder);
	galaxy.durability = galaxy.endurance();
	galaxy.collected = eng::wallSeconds();
}

// What a victory does to a galaxy. True when that was its last defence, and it has another holder, or none.
bool hit(Unions& unions, Galaxy& galaxy, const Union& by) {
	galaxy.durability -= damage;
	if (galaxy.durability > 0) return false;
	give(unions, galaxy, unions.galaxies.heldBy(by.id) < by.level ? by.id : 0);
	return true;
}

int defeatsOf(const Galaxy& galaxy) { return (galaxy.endurance() - galaxy.durability) / damage; }

template <class T>
const T& inTurn(const std::vector<T>& all, int turn) {
	return all[static_cast<std::size_t>(turn) % all.size()];
}

}  // namespace

int ageOfWar(const Union& own, int enemy) {
	const auto war = own.wars.find(enemy);
	const std::int64_t seconds =
	    war == own.wars.end() ? end : std::max<std::int64_t>(1, eng::wallSeconds() - war->second);
	return seconds < end ? static_cast<int>(seconds) : 0;
}

bool isOpenTo(const Union& own, const Galaxy& galaxy) {
	return galaxy.holder != own.id && (!galaxy.holder || ageOfWar(own, galaxy.holder));
}

bool mayAttack(const Union& own, const Galaxy& galaxy) {
	return isOpenTo(own, galaxy) && (!galaxy.holder || ageOfWar(own, galaxy.holder) >= preparation);
}

void declareWar(Unions& unions, Union& own, const Union& enemy) {
	own.wars[enemy.id] = eng::wallSeconds();
	own.relations[enemy.id] = AllyRank::atWar;
	unions.galaxies.strikes.erase(enemy.id);
	own.tell(newWar, enemy.name);
}

const Person* defenderOf(Unions& unions, const Galaxy& galaxy) {
	const Union* holder = unions.find(galaxy.holder);
	const std::vector<const Person*> pilots = holder ? pilotsOf(*holder) : std::vector<const Person*>();
	return pilots.empty() ? nullptr : inTurn(pilots, defeatsOf(galaxy));
}

void endAttack(Unions& unions, Union& own, const std::string& attacker, Galaxy& galaxy, bool won) {
	const Person* defender = defenderOf(unions, galaxy);
	const Union* holder = unions.find(galaxy.holder);
	const std::string before = holder ? holder->name : boss;
	own.tell(fought, defender ? defender->name : boss, "", attacker, galaxy.id, 0, won);
	if (won && hit(unions, galaxy, own) && galaxy.holder == own.id) own.tell(taken, before, attacker, "", galaxy.id);
}

// ---- what the others do

namespace {

// Who of the others leads it; null: a player does.
const Person* leaderOf(const Union& own) {
	const auto leader = std::ranges::find(own.members, Union::leader, &Union::Member::position);
	return leader == own.members.end() ? nullptr : findPerson(leader->id);
}

void spendEnergy(Unions& unions, Union& own, const Person& leader) {
	for (Galaxy& galaxy : unions.galaxies.all)
		if (galaxy.holder == own.id) own.repair(galaxy, leader.name);
	if (Galaxy* lowest = unions.galaxies.weakestOf(own.id)) own.raise(*lowest, leader.name);
}

// Another one each day, of those who hold a galaxy.
Union* enemyOfToday(Unions& unions, Union& own) {
	own.endWars();
	std::vector<Union*> enemies;
	for (auto& [id, one] : unions.all) {
		const auto known = own.relations.find(id);
		const bool mayFight = known == own.relations.end() || known->second == AllyRank::asksForFriendship;
		if (id != own.id && leaderOf(one) && mayFight && unions.galaxies.heldBy(id)) enemies.push_back(&one);
	}
	return enemies.empty() ? nullptr : inTurn(enemies, static_cast<int>(today()));
}

}  // namespace

// Who holds no galaxy takes the weakest of whoever holds the most, or else a free one. So there is always one to win, and
// one to win back. A player who leads loses none while there is a free one. What was damaged is whole again.
void moveOthers(Unions& unions, const Union& own) {
	Galaxies& galaxies = unions.galaxies;
	for (Galaxy& galaxy : galaxies.all)
		if (galaxy.holder != own.id) galaxy.durability = galaxy.endurance();
	const auto held = [&](const auto& one) { return galaxies.heldBy(one.first); };
	const auto poor = std::ranges::find_if(
	    unions.all, [&](auto& one) { return one.first != own.id && leaderOf(one.second) && !held(one); });
	if (poor == unions.all.end()) return;
	const auto rich = std::ranges::max_element(unions.all, {}, held);
	const bool spared = !leaderOf(rich->second) && galaxies.weakestOf(0);
	Galaxy* galaxy = galaxies.weakestOf(held(*rich) > 1 && !spared ? rich->first : 0);
	if (!galaxy) return;
	if (galaxy->holder) rich->second.tell(attacked, poor->second.name, "", "", galaxy->id);
	give(unions, *galaxy, poor->first);
}

// Who leads his union declares his own wars. Only now and then somebody declares one on him.
void beginDayOfWar(Client& to) {
	constexpr int daysOfPeace = 3;
	Unions& unions = to.unions;
	Union& own = *unions.of(to.player);
	const Person* leader = leaderOf(own);
	if (leader) spendEnergy(unions, own, *leader);
	if (!leader && (today() % daysOfPeace || !unions.galaxies.heldBy(own.id))) return;
	Union* enemy = enemyOfToday(unions, own);
	if (!enemy) return;
	declareWar(unions, own, *enemy);
	unions.galaxies.strikes[enemy->id] = Galaxies::toAnnounce;
	if (leader) unions.galaxies.targets[own.id] = unions.galaxies.weakestOf(enemy->id)->id;
}

namespace {

// Whoever has declared it says so, and all hear of it who care to listen.
void announce(Client& to, const Union& own, const Union& enemy, bool begins) {
	constexpr struct {
		std::uint32_t leader;
		Saying words;
	} cries[] = {{105, {"Somebody wake the others.", "谁去把其他人叫醒。"}},
	             {106, {"Leave a lamp on.", "给我们留盏灯。"}},
	             {112, {"Bring both socks.", "袜子要带一双。"}}};
	const Person* leader = leaderOf(own);
	const Person* by = leader ? leader : leaderOf(enemy);
	if (!by) return;
	Chat& chat = to.player.chat;
	const auto say = [&](const Saying& words) { return std::string(chat.in(to.player, words)); };
	std::string words = begins ? say({"The war with # has begun!", "与#的战争开始了！"})
	                           : say({"War with # in five minutes! ", "五分钟后与#开战！"});
	words.replace(words.find('#'), 1, chat.in(to.player, (leader ? enemy : own).name));
	for (const auto& cry : cries)
		if (!begins && cry.leader == by->id) words += say(cry.words);
	const MSG_CHAT_MESSAGE line = lineOf(*by, ChatWorld, words);
	if (chat.add(line)) to.send(line);
}

// Each of our galaxies once: there is time to repair it before the next war.
void attackOurs(Unions& unions, Union& own, const Union& enemy, int turn) {
	std::vector<Galaxy*> ours;
	for (Galaxy& galaxy : unions.galaxies.all)
		if (galaxy.holder == own.id) ours.push_back(&galaxy);
	const std::vector<const Person*> pilots = pilotsOf(enemy);
	if (turn >= static_cast<int>(ours.size()) || pilots.empty()) return;
	Galaxy& galaxy = *inTurn(ours, static_cast<int>(today()) + turn);
	const Person& attacker = *inTurn(pilots, turn);
	const Person* defender = defenderOf(unions, galaxy);
	const bool held = defender && defender->force >= attacker.force;
	own.tell(attacked, enemy.name, "", "", galaxy.id);
	own.tell(fought, attacker.name, "", defender ? defender->name : boss, galaxy.id, 0, held);
	if (!held) hit(unions, galaxy, enemy);
}

// The last blow is left to the player.
void attackTheirs(Unions& unions, Union& own, const Union& enemy, int turn) {
	Galaxy* galaxy = unions.galaxies.weakestOf(enemy.id);
	const std::vector<const Person*> mates = pilotsOf(own);
	if (!galaxy || mates.empty() || galaxy->durability <= damage) return;
	const Person& mate = *inTurn(mates, turn);
	const Person* defender = defenderOf(unions, *galaxy);
	endAttack(unions, own, mate.name, *galaxy, defender && mate.force > defender->force);
}

void passWar(Client& to, Union& own, const Union& enemy) {
	constexpr int pause = 600, secondsToArrive = 15;
	const int age = ageOfWar(own, enemy.id);
	int& strikes = to.unions.galaxies.strikes[enemy.id];
	if (strikes == Galaxies::toAnnounce && age >= secondsToArrive) {
		if (age < preparation) announce(to, own, enemy, false);
		strikes = Galaxies::toBegin;
	}
	if (strikes == Galaxies::toBegin && age >= preparation) {
		announce(to, own, enemy, true);
		strikes = 0;
	}
	if (strikes < 0 || age < preparation + (strikes + 1) * pause) return;
	attackTheirs(to.unions, own, enemy, strikes);
	attackOurs(to.unions, own, enemy, strikes);
	++strikes;
}

}  // namespace

void passWars(Client& to) {
	Union& own = *to.unions.of(to.player);
	const std::int64_t now = eng::wallSeconds();  // the clock may have been set back
	for (Galaxy& galaxy : to.unions.galaxies.all) galaxy.collected = std::min(galaxy.collected, now);
	for (auto& [id, since] : own.wars) {
		since = std::min(since, now);
		if (const Union* enemy = to.unions.find(id)) passWar(to, own, *enemy);
	}
}
