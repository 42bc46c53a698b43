// Unions: their list, and what the player does with his own. Who he is and what he may do is known here, whatever the
// request says.
#include "Unions.h"

#include <algorithm>

#include "Answers.h"
#include "People.h"
#include "Wars.h"
#include "engine/core/Characters.h"
#include "engine/core/Clock.h"
#include "pages.h"

namespace {

constexpr int unknown = -1, notAllowed = -3, tooPoor = -5, noMember = -6, expired = -9, inAnother = -10,
              alreadyApplied = -20, wrongLength = 14008, nameTaken = 14005, unwanted = 27220;

std::uint32_t idOf(const Player& player) { return static_cast<std::uint32_t>(player.id); }

// The player's own union, if his position allows what he wants.
Union* manages(Client& to, Union::Position least) {
	Union* own = to.unions.of(to.player);
	return own && own->member(idOf(to.player))->position <= least ? own : nullptr;
}

int forceOf(const Player& player, std::uint32_t id) {
	const Person* person = findPerson(id);
	return person ? player.forceOf(*person) : player.force();
}

int headOf(const Player& player, std::uint32_t id) {
	const Person* person = findPerson(id);
	return person ? person->head : player.head;
}

// ---- the list

AllyRank rowOf(const Player& player, const Union& one, AllyRank::Mode mode, std::int64_t warSince) {
	AllyRank row{};
	row.unionId = one.id;
	row.leastForce = one.settings & MSG_RESP_ALLY_INFO::wantsForce ? one.leastForce : 0;
	row.mode = mode;
	row.warSeconds = warSince ? static_cast<std::int32_t>(eng::wallSeconds() - warSince) : 0;
	row.emblem = static_cast<std::int8_t>(one.emblem);
	row.members = static_cast<std::uint8_t>(one.members.size());
	row.mostMembers = static_cast<std::uint8_t>(one.mostMembers());
	row.rating = one.level;
	fillText(row.name, player.chat.in(player, one.name));
	return row;
}

std::vector<AllyRank> rowsOf(Client& to, const MSG_REQ_ALLYRANK& request) {
	using Request = MSG_REQ_ALLYRANK;
	const std::map<int, AllyRank::Mode> wanted = {{Request::friends, AllyRank::friendly},
	                                              {Request::enemies, AllyRank::atWar},
	                                              {Request::requests, AllyRank::asksForFriendship}};
	Union* own = to.unions.of(to.player);
	if (own) own->endWars();
	const auto mode = wanted.find(request.kind);
	std::vector<AllyRank> rows;
	for (const auto& [id, one] : to.unions.all) {
		if (request.kind == Request::search && id != request.value) continue;
		if (mode == wanted.end()) {
			rows.push_back(rowOf(to.player, one, AllyRank::any, 0));
		} else if (own && own->relations.contains(id) && own->relations[id] == mode->second) {
			rows.push_back(rowOf(to.player, one, mode->second, own->wars.contains(id) ? own->wars[id] : 0));
		}
	}
	return rows;
}

void sendList(Client& to, const MSG_REQ_ALLYRANK& request) {
	const std::vector<AllyRank> rows = rowsOf(to, request);
	MSG_RESP_ALLYRANK answer{};
	answer.kind = request.kind;
	answer.pages = static_cast<std::uint16_t>(pagesOf(rows));
	answer.page = static_cast<std::int16_t>(request.kind == MSG_REQ_ALLYRANK::search ? 0 : request.value);
	for (const AllyRank& row : pageOf(rows, answer.page)) answer.unions[answer.count++] = row;
	to.send(answer);
}

// ---- one union

void sendDetails(Client& to, const MSG_REQ_ALLY_INFO& request) {
	MSG_RESP_ALLY_INFO answer{};
	Union* one = to.unions.find(request.unionId);
	if (!one) {
		answer.unionId = unknown;
		return to.send(answer);
	}
	const auto leader = std::ranges::find(one->members, Union::leader, &Union::Member::position);
	const Union::Member* self = one->member(idOf(to.player));
	answer.unionId = one->id;
	answer.level = one->level;
	answer.experience = one->experience;
	answer.members = static_cast<std::int32_t>(one->members.size());
	answer.mostMembers = one->mostMembers();
	answer.galaxies = to.unions.galaxies.heldBy(one->id);
	answer.settings = one->settings;
	answer.position = self ? self->position : Union::plain;
	answer.leastForce = one->leastForce;
	answer.energy = one->energy;
	answer.emblem = static_cast<std::uint8_t>(one->emblem);
	fillText(answer.name, to.player.chat.in(to.player, one->name));
	fillText(answer.chief, leader == one->members.end() ? "" : nameOf(to.player, leader->id));
	fillText(answer.declaration, to.player.chat.in(to.player, one->declaration));
	fillText(answer.notice, to.player.chat.in(to.player, one->notice));
	to.send(answer);
}

void create(Client& to) {
	constexpr int price = 500;
	MSG_RESP_ALLY_CREATE answer{};
	if (to.unions.of(to.player)) {
		answer.result = inAnother;
	} else if (to.player.diamond < price) {
		answer.result = tooPoor;
	} else {
		to.player.diamond -= price;
		answer.result = to.unions.found(to.player).id;
		to.unions.tellPlayer(to);
	}
	to.send(answer);
}

void dissolve(Client& to) {
	MSG_RESP_ALLY_DEL answer{};
	if (const Union* own = manages(to, Union::leader)) {
		const int id = own->id;
		to.unions.leave(to.player);
		to.unions.dissolve(id);
		to.unions.tellPlayer(to);
	} else {
		answer.result = notAllowed;
	}
	to.send(answer);
}

int changeText(Client& to, const MSG_REQ_ALLY_CHANGENAME& request) {
	using Request = MSG_REQ_ALLY_CHANGENAME;
	constexpr std::uint32_t newNotice = 13;
	Union* own = manages(to, Union::leader);
	if (!own) return notAllowed;
	const std::string text = fieldText(request.text);
	const int length = eng::characters(text);
	const bool isName = request.kind == Request::unionName;
	if (length < (isName ? 4 : 5) || length > (isName ? 16 : 50)) return wrongLength;
	const auto hasIt = [&](const auto& other) {
		return other.first != own->id && to.player.chat.in(to.player, other.second.name) == text;
	};
	if (isName && std::ranges::any_of(to.unions.all, hasIt)) return nameTaken;
	to.player.chat.hearLanguage(text);
	(isName ? own->name : request.kind == Request::declaration ? own->declaration : own->notice) = text;
	if (request.kind == Request::notice) own->tell(newNotice, "", to.player.name);
	return 0;
}

void change(Client& to, const MSG_REQ_ALLY_CHANGENAME& request) {
	MSG_RESP_ALLY_CHANGENAME answer{};
	answer.result = changeText(to, request);
	to.send(answer);
}

void changeSettings(Client& to, const MSG_REQ_ALLY_CHANGESETTING& request) {
	MSG_RESP_ALLY_CHANGESETTING answer{};
	if (Union* own = manages(to, Union::deputy)) {
		own->settings = request.settings;
	} else {
		answer.result = notAllowed;
	}
	to.send(answer);
}

// ---- members

void sendMembers(Client& to, const MSG_REQ_ALLY_MRANK& request) {
	MSG_RESP_ALLY_MRANK answer{};
	answer.page = static_cast<std::int16_t>(request.page);
	if (const Union* one = to.unions.find(request.unionId)) {
		std::vector<Union::Member> members = one->members;
		std::ranges::stable_sort(members, {}, &Union::Member::position);
		answer.pages = static_cast<std::uint16_t>(pagesOf(members));
		for (const Union::Member& member : pageOf(members, request.page)) {
			AllyMemberRank& row = answer.members[answer.count++];
			constexpr int minute = 60;
			const bool self = member.id == idOf(to.player);
			row.playerId = static_cast<std::int32_t>(member.id);
			row.head = static_cast<std::int8_t>(headOf(to.player, member.id));
			row.position = member.position;
			row.credit = member.credit;
			row.lastOnline = static_cast<std::int32_t>(eng::wallSeconds() - (self ? 0 : member.id % 10 * 25 * minute));
			row.force = forceOf(to.player, member.id);
			fillText(row.name, nameOf(to.player, member.id));
		}
	}
	endAfter(answer, answer.members, answer.count);
	to.send(answer);
}

void sendRequests(Client& to, const MSG_REQ_ALLY_MREQ& request) {
	MSG_RESP_ALLY_MREQ answer{};
	answer.page = static_cast<std::int16_t>(request.page);
	if (const Union* own = to.unions.of(to.player)) {
		answer.pages = static_cast<std::uint16_t>(pagesOf(own->requests));
		for (const std::uint32_t id : pageOf(own->requests, request.page)) {
			RankToClient& row = answer.players[answer.count++];
			row.playerId = static_cast<std::int32_t>(id);
			row.head = static_cast<std::int8_t>(headOf(to.player, id));
			row.force = forceOf(to.player, id);
			fillText(row.name, nameOf(to.player, id));
		}
	}
	endAfter(answer, answer.players, answer.count);
	to.send(answer);
}

// Some unions take everybody at once, others think about it.
int apply(Client& to, int unionId) {
	using Info = MSG_RESP_ALLY_INFO;
	constexpr int secondsToThink = 10;
	const Union* one = to.unions.find(unionId);
	if (!one) return unknown;
	if (to.unions.of(to.player)) return inAnother;
	if (one->settings & Info::wantsForce && to.player.force() < one->leastForce) return unwanted;
	if (one->settings & Info::takesEverybody) return to.unions.join(to.player, unionId);
	if (to.unions.application.unionId == unionId) return alreadyApplied;
	to.unions.application = {unionId, eng::wallSeconds() + secondsToThink};
	return 0;
}

int accept(Client& to, std::uint32_t id) {
	constexpr int full = -2;
	constexpr std::uint32_t joined = 4;
	Union* own = manages(to, Union::deputy);
	if (!own) return notAllowed;
	if (static_cast<int>(own->members.size()) >= own->mostMembers()) return full;
	if (!std::erase(own->requests, id)) return expired;
	if (std::ranges::any_of(to.unions.all, [id](auto& other) { return other.second.member(id); })) return inAnother;
	own->members.push_back({id});
	own->tell(joined, "", "", nameOf(to.player, id));
	return 0;
}

int remove(Client& to, std::uint32_t id) {
	constexpr std::uint32_t expelled = 5;
	if (id == idOf(to.player)) {
		if (!to.unions.of(to.player) || manages(to, Union::leader)) return notAllowed;
		to.unions.leave(to.player);
		return 0;
	}
	Union* own = manages(to, Union::deputy);
	if (!own) return notAllowed;
	if (std::erase(own->requests, id)) return 0;
	const Union::Member* member = own->member(id);
	if (!member) return noMember;
	if (member->position == Union::leader) return notAllowed;
	std::erase_if(own->members, [id](auto& one) { return one.id == id; });
	own->tell(expelled, "", to.player.name, nameOf(to.player, id));
	return 0;
}

int handOver(Client& to, std::uint32_t id) {
	constexpr std::uint32_t newLeader = 15;
	Union* own = manages(to, Union::leader);
	if (!own) return notAllowed;
	if (!own->member(id) || id == idOf(to.player)) return noMember;
	own->setPosition(id, Union::leader);
	own->tell(newLeader, "", "", nameOf(to.player, id));
	return 0;
}

void operate(Client& to, const MSG_REQ_ALLYMEMBER_OPER& request) {
	using Request = MSG_REQ_ALLYMEMBER_OPER;
	constexpr int hasLeft = -1, impossible = -7;
	const auto target = static_cast<std::uint32_t>(request.target);
	MSG_RESP_ALLYMEMBER_OPER answer{};
	answer.operation = request.operation;
	answer.result = request.operation == Request::apply      ? apply(to, request.unionId)
	                : request.operation == Request::accept   ? accept(to, target)
	                : request.operation == Request::remove   ? remove(to, target)
	                : request.operation == Request::handOver ? handOver(to, target)
	                                                         : impossible;
	const Union* own = to.unions.of(to.player);
	answer.unionId = own ? own->id : request.operation == Request::apply ? 0 : hasLeft;
	if (answer.result == 0) to.unions.tellPlayer(to);
	to.send(answer);
}

// ---- between unions. Who is asked for friendship agrees at once.

int relate(Client& to, const MSG_REQ_ALLYUNION_OPER& request) {
	using Request = MSG_REQ_ALLYUNION_OPER;
	constexpr int atWar = -12, friends = -15, notNow = -7;
	constexpr std::uint32_t newFriend = 16, friendshipEnds = 2;
	Union* own = manages(to, Union::leader);
	if (!own) return notAllowed;
	const Union* other = to.unions.find(request.targetUnion);
	if (!other || other == own) return unknown;
	own->endWars();
	const auto known = own->relations.find(other->id);
	const AllyRank::Mode before = known == own->relations.end() ? AllyRank::any : known->second;
	if (before == AllyRank::atWar) return atWar;

	if (request.operation == Request::refuse) {
		if (before == AllyRank::any) return notNow;
		if (before == AllyRank::friendly) own->tell(friendshipEnds, other->name);
		own->relations.erase(other->id);
		return 0;
	}
	if (before == AllyRank::friendly) return friends;
	if (request.operation == Request::agree && before != AllyRank::asksForFriendship) return notNow;
	if (request.operation == Request::declareWar) {
		declareWar(to.unions, *own, *other);
		return 0;
	}
	own->relations[other->id] = AllyRank::friendly;
	own->tell(newFriend, other->name);
	return 0;
}

void relateUnions(Client& to, const MSG_REQ_ALLYUNION_OPER& request) {
	MSG_RESP_ALLYUNION_OPER answer{};
	answer.operation = request.operation;
	answer.result = relate(to, request);
	to.send(answer);
}

void refuseDetails(Client& to, std::uint32_t result) {
	MSG_RESP_ALLY_INFO answer{};
	answer.unionId = static_cast<std::int32_t>(result);
	to.send(answer);
}

}  // namespace

const AnswerTable unionAnswers = {
    on(sendList),
    on(sendDetails, refuseDetails),
    on(MSG_REQ_ALLY_CREATE, create),
    on(MSG_REQ_ALLY_DEL, dissolve),
    on(change, refusal<MSG_RESP_ALLY_CHANGENAME>),
    on(changeSettings, refusal<MSG_RESP_ALLY_CHANGESETTING>),
    on(sendMembers),
    on(sendRequests),
    on(operate, refusal<MSG_RESP_ALLYMEMBER_OPER>),
    on(relateUnions, refusal<MSG_RESP_ALLYUNION_OPER>),
};
