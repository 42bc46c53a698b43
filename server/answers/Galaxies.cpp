// What the members of a union do together: they give it energy, hold galaxies, and read what has happened.
#include <algorithm>

#include "Answers.h"
#include "Wars.h"
#include "engine/core/Clock.h"
#include "pages.h"

namespace {

constexpr int notAllowed = -3, notOurs = -6, notNow = -7, tooLittleEnergy = -16;

bool mayDo(const Client& to, Union& own, Union::Position least) {
	return own.member(static_cast<std::uint32_t>(to.player.id))->position <= least;
}

// ---- news

void sendNews(Client& to, const MSG_REQ_ALLY_NEWS& request) {
	MSG_RESP_ALLY_NEWS answer{};
	answer.page = static_cast<std::int16_t>(request.page);
	if (const Union* own = to.unions.of(to.player)) {
		answer.pages = static_cast<std::uint16_t>(pagesOf(own->news));
		for (const Union::Event& event : pageOf(own->news, request.page)) {
			MsgAllyNews& row = answer.news[answer.count++];
			row.kind = event.kind;
			row.galaxyId = event.galaxy;
			row.value = event.value;
			row.flag = event.flag;
			row.seconds = static_cast<std::int32_t>(event.time - eng::wallSeconds());
			fillText(row.first, to.player.chat.in(to.player, event.first));
			fillText(row.second, to.player.chat.in(to.player, event.second));
			fillText(row.third, to.player.chat.in(to.player, event.third));
		}
	}
	endAfter(answer, answer.news, answer.count);
	to.send(answer);
}

// ---- donations

void donate(Client& to, const MSG_REQ_ALLY_DONATE& request) {
	constexpr int energies[] = {0, 1000, 3000, 5000, 10000}, energyOfCredit = 100;
	constexpr std::uint32_t donated = 17;
	Player& player = to.player;
	Union* own = to.unions.of(player);
	MSG_RESP_ALLY_DONATE answer{};
	answer.bought = static_cast<std::uint8_t>(player.donations.bought());
	const int energy = energies[request.option >= 1 && request.option <= 4 ? request.option : 0];
	if (!own || !energy || player.energy < energy) {
		answer.result = answer.refused;
	} else if (!player.donations.take()) {
		answer.result = answer.noneLeft;
	} else {
		player.energy -= energy;
		own->energy += energy;
		own->member(static_cast<std::uint32_t>(player.id))->credit += energy / energyOfCredit;
		own->tell(donated, "", player.name, "", 0, energy);
		own->gain(energy);
		to.unions.tellPlayer(to);
	}
	to.send(answer);
}

void refuseDonation(Client& to, std::uint32_t result) {
	MSG_RESP_ALLY_DONATE answer{};
	answer.result = static_cast<MSG_RESP_ALLY_DONATE::Result>(result);
	to.send(answer);
}

// ---- galaxies

KingdomRank rowOf(Client& to, const Galaxy& galaxy) {
	const Union* own = to.unions.of(to.player);
	const Union* holder = to.unions.find(galaxy.holder);
	KingdomRank row{};
	row.galaxyId = galaxy.id;
	row.holder = galaxy.holder;
	row.state = own && galaxy.holder == own->id ? KingdomRank::ours
	            : own && isOpenTo(*own, galaxy) ? KingdomRank::open
	                                            : KingdomRank::others;
	if (holder) fillText(row.holderName, to.player.chat.in(to.player, holder->name));
	row.level = galaxy.level;
	row.durability = galaxy.durability;
	row.repairCost = galaxy.endurance() - galaxy.durability;
	row.warSeconds = own && holder ? ageOfWar(*own, holder->id) : 0;
	return row;
}

void sendGalaxies(Client& to, const MSG_REQ_KINGDOMRANK& request) {
	using Request = MSG_REQ_KINGDOMRANK;
	const Union* own = to.unions.of(to.player);
	std::vector<KingdomRank> rows;
	for (const Galaxy& galaxy : to.unions.galaxies.all) {
		const KingdomRank row = rowOf(to, galaxy);
		if (request.kind == Request::own && row.state != KingdomRank::ours) continue;
		if (request.kind == Request::atWar && !row.warSeconds) continue;
		rows.push_back(row);
	}
	MSG_RESP_KINGDOMRANK answer{};
	answer.kind = static_cast<std::int8_t>(request.kind);
	answer.pages = static_cast<std::uint16_t>(pagesOf(rows));
	answer.page = static_cast<std::int16_t>(request.page);
	answer.target = static_cast<std::int16_t>(own ? to.unions.galaxies.targets[own->id] : 0);
	for (const KingdomRank& row : pageOf(rows, request.page)) answer.galaxies[answer.count++] = row;
	to.send(answer);
}

int upgrade(Client& to, Union& own, Galaxy& galaxy) {
	if (!mayDo(to, own, Union::deputy)) return notAllowed;
	if (!galaxy.costOfUpgrade()) return notNow;
	return own.raise(galaxy, to.player.name) ? 0 : tooLittleEnergy;
}

int repair(Client& to, Union& own, Galaxy& galaxy) {
	if (!mayDo(to, own, Union::officer)) return notAllowed;
	return own.repair(galaxy, to.player.name) ? 0 : tooLittleEnergy;
}

int collect(Client& to, Galaxy& galaxy) {
	const int yield = galaxy.collect();
	if (!yield) return notNow;
	*to.player.resource(galaxy.resource) += yield;
	to.send(to.player.values());
	return yield;
}

void operate(Client& to, const MSG_REQ_KINGDOM_OPER& request) {
	using Request = MSG_REQ_KINGDOM_OPER;
	Union* own = to.unions.of(to.player);
	Galaxy* galaxy = to.unions.galaxies.find(request.galaxyId);
	MSG_RESP_KINGDOM_OPER answer{};
	answer.operation = request.operation;
	if (!own || !galaxy || galaxy->holder != own->id) {
		answer.result = notOurs;
	} else if (request.operation == Request::collect) {
		answer.rewardId = galaxy->resource;
		answer.result = collect(to, *galaxy);
	} else {
		answer.result = request.operation == Request::upgrade ? upgrade(to, *own, *galaxy) : repair(to, *own, *galaxy);
	}
	to.send(answer);
}

void mark(Client& to, const MSG_REQ_ALLY_CHANGETARGET& request) {
	Union* own = to.unions.of(to.player);
	MSG_RESP_ALLY_CHANGETARGET answer{};
	answer.result = !own                                         ? notOurs
	                : !mayDo(to, *own, Union::leader)            ? notAllowed
	                : !to.unions.galaxies.find(request.galaxyId) ? notNow
	                                                             : 1;
	if (answer.result > 0) to.unions.galaxies.targets[own->id] = request.galaxyId;
	to.send(answer);
}

}  // namespace

const AnswerTable galaxyAnswers = {
    on(sendNews),
    on(donate, refuseDonation),
    on(sendGalaxies),
    on(operate, refusal<MSG_RESP_KINGDOM_OPER>),
    on(mark, refusal<MSG_RESP_ALLY_CHANGETARGET>),
};
