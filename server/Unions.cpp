/*
 * Keeps the unions with their members, energy, experience and news, and the player's place among
 * them. Time drives them through Unions::pass: the wars go on first, then at most once a day the
 * other unions move and the members donate, and last a waiting application ends in join. Donations
 * feed gain, which may raise the level, and refreshTechs carries that level over into the player's
 * effects.
 */
#include "Unions.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>
#include <utility>

#include "Answers.h"
#include "People.h"
#include "Wars.h"
#include "engine/core/Characters.h"
#include "engine/core/Clock.h"

namespace {

constexpr int experienceOf[] = {5000, 15000, 40000, 100000, 100000};  // by level; the content has the same numbers
constexpr int lastLevel = std::size(experienceOf);

// Techs, as the content tells them: each further level of the union from `first` on brings a step more.
constexpr struct {
	em_Effect_Comm effect;
	int first, step;
} techs[] = {{EffectProduction, 1, 50}, {EffectMaxAction, 2, 5}, {EffectEnergyStore, 3, 100}, {EffectBossCost, 4, 50}};

// At level 3 the techs come to 3 * 50, 2 * 5 and 1 * 100, and the fourth, which begins at level 4,
// to 0. With sign -1 a level takes off exactly what it added.
void addTechs(Tech_Effect& effects, int level, int sign) {
	for (const auto& tech : techs) effects.add(tech.effect, sign * tech.step * std::max(0, level - tech.first + 1));
}

}  // namespace

std::string nameOf(const Player& player, std::uint32_t id) {
	if (id == static_cast<std::uint32_t>(player.id)) return player.name;
	const Person* person = findPerson(id);
	return person ? person->name : "";
}

// ---- one union

void Union::mend() { level = std::clamp(level, 1, lastLevel); }

Union::Member* Union::member(std::uint32_t player) {
	const auto found = std::ranges::find(members, player, &Member::id);
	return found == members.end() ? nullptr : &*found;
}

void Union::setPosition(std::uint32_t player, Position position) {
	// The old leader steps down before the new one is named; the other way round this loop would
	// demote both.
	for (Member& one : members)
		if (position == leader && one.position == leader) one.position = plain;
	if (Member* one = member(player)) one->position = position;
}

void Union::tell(std::uint32_t kind, const std::string& first, const std::string& second, const std::string& third,
                 int galaxy, int value, int flag) {
	constexpr std::size_t most = 50;
	news.insert(news.begin(), {eng::wallSeconds(), kind, first, second, third, galaxy, value, flag});
	if (news.size() > most) news.resize(most);
}

void Union::endWars() {
	std::erase_if(wars, [this](const auto& war) {
		const bool over = !ageOfWar(*this, war.first);
		if (over) relations.erase(war.first);
		return over;
	});
}

// Experience counts from the start of the present level: at level 1, 4900 and 1000 more make 5900,
// which is level 2 with 900 left. One gain may bring several levels. At the last level it stops at
// that level's number.
void Union::gain(int points) {
	constexpr std::uint32_t risen = 12;
	experience += points;
	while (level < lastLevel && experience >= experienceOf[level - 1]) {
		// The price is that of the level being left, so it comes off before ++level moves the
		// index.
		experience -= experienceOf[level - 1];
		tell(risen, "", "", "", 0, ++level);
	}
	experience = std::min(experience, experienceOf[level - 1]);
}

bool Union::repair(Galaxy& galaxy, const std::string& who) {
	constexpr std::uint32_t repaired = 14;
	const int missing = galaxy.endurance() - galaxy.durability;
	if (!missing) return true;
	if (energy < missing) return false;
	energy -= missing;
	galaxy.durability += missing;
	tell(repaired, "", who, "", galaxy.id, missing);
	return true;
}

bool Union::raise(Galaxy& galaxy, const std::string& who) {
	constexpr std::uint32_t raised = 11;
	// The old endurance is read before the level changes: durability then grows by the difference,
	// and earlier damage stays as large as it was.
	const int cost = galaxy.costOfUpgrade(), before = galaxy.endurance();
	if (!cost || energy < cost) return false;
	energy -= cost;
	++galaxy.level;
	galaxy.durability += galaxy.endurance() - before;
	tell(raised, "", who, "", galaxy.id, galaxy.level);
	return true;
}

std::vector<const Person*> pilotsOf(const Union& one) {
	std::vector<const Person*> pilots;
	for (const Person& person : people)  // the weakest first, too
		if (std::ranges::count(one.members, person.id, &Union::Member::id)) pilots.push_back(&person);
	return pilots;
}

// ---- all of them

Unions::Unions() {
	using Info = MSG_RESP_ALLY_INFO;
	const auto add = [this](int id, const char* name, int level, int settings, int leastForce, const char* declaration,
	                        const char* notice, std::vector<Union::Member> members) {
		Union& one = all[id];
		one.id = id;
		one.name = name;
		one.declaration = declaration;
		one.notice = notice;
		one.emblem = findPerson(members.front().id)->head;
		one.level = level;
		one.experience = experienceOf[level - 1] / 4;
		one.energy = 1000 * level;
		one.settings = settings;
		one.leastForce = leastForce;
		one.members = std::move(members);
	};
	add(1, "Lamplighters", 3, Info::takesEverybody, 5000, "We leave the light on.", "Tea is on. Bring your own cup.",
	    {{106, Union::leader, 420}, {103, Union::deputy, 180}});
	add(2, "Night Shift", 4, 0, 5000, "Sleep is for planets.", "Who counted the lamps today?",
	    {{105, Union::leader, 390}, {104, Union::deputy, 260}});
	add(3, "Odd Socks", 5, Info::takesEverybody | Info::wantsForce, 8000, "One got lost in the Dust.",
	    "Never trust a cloud that hums.", {{112, Union::leader, 640}, {111, Union::deputy, 510}});
}

Union* Unions::find(int id) {
	const auto found = all.find(id);
	return found == all.end() ? nullptr : &found->second;
}

Union* Unions::of(const Player& player) {
	// The id alone isn't enough: found may give the number of a dissolved union to a new one, so
	// the member list has to confirm it.
	Union* own = find(player.unionId);
	return own && own->member(static_cast<std::uint32_t>(player.id)) ? own : nullptr;
}

int Unions::join(Player& player, int id, Union::Position position) {
	constexpr int unknown = -1, full = -2, inAnother = -10;
	constexpr std::uint32_t joined = 4;
	Union* one = find(id);
	if (!one) return unknown;
	if (of(player)) return inAnother;
	if (static_cast<int>(one->members.size()) >= one->mostMembers()) return full;
	one->members.push_back({static_cast<std::uint32_t>(player.id), position});
	one->tell(joined, "", "", player.name);
	player.unionId = id;
	application = {};
	for (Galaxy& galaxy : galaxies.all)  // what they have made before isn't his
		if (galaxy.holder == id) galaxy.collected = eng::wallSeconds();
	return 0;
}

void Unions::leave(Player& player) {
	constexpr std::uint32_t left = 6;
	Union* own = of(player);
	if (own) {
		std::erase_if(own->members, [&](auto& one) { return one.id == static_cast<std::uint32_t>(player.id); });
		own->tell(left, "", "", player.name);
	}
	player.unionId = 0;
}

Union& Unions::found(Player& player) {
	const int id = all.empty() ? 1 : all.rbegin()->first + 1;
	Union& one = all[id];
	one.id = id;
	one.name = eng::wholeCharacters(player.name, 20) + player.chat.in(player, Saying{"'s crew", "的机组"});
	one.declaration = "Built yesterday, flies today.";
	one.notice = "The kettle is still packed.";
	one.emblem = player.head;
	one.leastForce = 5000;
	for (const Person& person : people)
		if (std::ranges::none_of(all, [&](auto& other) { return other.second.member(person.id); }) &&
		    person.force > 6000)
			one.requests.push_back(person.id);
	// The player must be in no other union by now: join would refuse him, and the new one would
	// stay without a leader.
	join(player, id, Union::leader);
	if (const Union* neighbour = find(1)) {
		constexpr std::uint32_t asks = 0;
		one.relations[neighbour->id] = AllyRank::asksForFriendship;
		one.tell(asks, neighbour->name);
	}
	return one;
}

void Unions::dissolve(int id) {
	all.erase(id);
	galaxies.free(id);
	// Nothing may stay under the old id, or a later union with that number would inherit friends
	// and wars.
	for (auto& [other, one] : all) {
		one.relations.erase(id);
		one.wars.erase(id);
	}
}

// ---- the player

bool Unions::refreshTechs(Player& player) {
	const Union* own = of(player);
	const int level = own ? own->level : 0;
	if (level == player.unionTechs) return false;
	// unionTechs is the level whose effects are in the sums now, 0 for none. Those come off before
	// the new ones go on; adding alone would count the lower level twice.
	addTechs(player.effects, player.unionTechs, -1);
	addTechs(player.effects, level, 1);
	player.unionTechs = level;
	return true;
}

void Unions::tellPlayer(Client& to) {
	if (refreshTechs(to.player)) to.send(to.player.effectSums());
	to.send(to.player.values());
}

namespace {

// True once a day. A clock that is set back begins none.
bool begins(std::int64_t& day) { return std::exchange(day, today()) < today(); }

void donate(Union& own) {
	constexpr std::uint32_t donated = 17;
	constexpr int energy = 1000, energyOfCredit = 100;
	// Members whom findPerson doesn't know, such as the player, give nothing here. Each of the
	// others brings 1000 energy, 10 credit and 1000 experience.
	for (Union::Member& member : own.members) {
		const Person* mate = findPerson(member.id);
		if (!mate) continue;
		member.credit += energy / energyOfCredit;
		own.energy += energy;
		own.tell(donated, "", mate->name, "", 0, energy);
		own.gain(energy);
	}
}

}  // namespace

void Unions::pass(Client& to, bool lively) {
	if (Union* own = of(to.player)) {
		passWars(to);
		// lively is asked first: without it begins isn't called, _day stays as it was, and the
		// next lively pass of the day still moves the others.
		if (lively && begins(_day)) moveOthers(*this, *own);
		if (begins(own->day)) {
			donate(*own);
			if (lively) beginDayOfWar(to);
		}
		if (own->level != to.player.unionTechs) tellPlayer(to);
	}
	if (!application.unionId || eng::wallSeconds() < application.until) return;
	join(to.player, application.unionId);
	// join clears this itself when it succeeds. When it refuses, say because the union is full,
	// the application must end as well, or each pass would try again.
	application = {};
	tellPlayer(to);
}
