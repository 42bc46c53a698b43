// The profiles of the player and of all others.
#include <algorithm>
#include <cstring>

#include "Answers.h"
#include "People.h"
#include "net/messages/ProfileRecords.h"

namespace {

constexpr std::uint32_t noProfile = 27500;
constexpr int firstHeroStage = 70000, lastHeroStage = 79999, lastNormalStage = 8999;

void add(MSG_RESP_LOOKUSERINFO& answer, const Props& part) {
	if (part.usedBy < 1 || answer.equipmentCount >= std::size(answer.equipment)) return;
	answer.equipment[answer.equipmentCount++] = part;
	answer.groupForces[part.usedBy - 1] += forceOf(part);
}

void add(MSG_RESP_LOOKUSERINFO& answer, const Boss& boss) {
	if (answer.bossCount >= std::size(answer.bosses)) return;
	MSG_REP_LOOKUSERINFO_BOSS& told = answer.bosses[answer.bossCount++];
	told.id = static_cast<std::uint32_t>(boss.id);
	told.level = static_cast<std::uint32_t>(boss.level);
	std::memcpy(told.skills, boss.skills, sizeof told.skills);
}

MSG_RESP_LOOKUSERINFO profileOf(const Person& person, const Player& player) {
	MSG_RESP_LOOKUSERINFO answer{};
	answer.playerId = person.id;
	answer.head = person.head;
	answer.vip = person.vip;
	answer.force = player.forceOf(person);
	answer.bestStage = person.stage * 10 + 1;
	answer.voice = !greetingOf(person).empty();
	fillText(answer.name, person.name);
	for (std::uint32_t group = 1; group <= 4; ++group)
		for (const Props& part : person.plane(group)) add(answer, part);
	for (int i = 0; i < std::ssize(answer.groupForces); ++i)  // all his planes grow with him
		answer.groupForces[i] = answer.groupForces[i] * answer.force / person.force;
	for (const auto& [id, level] : person.gods) {
		auto& god = answer.gods[answer.godCount++];
		god.group = answer.godCount;
		god.id = id;
		god.level = static_cast<std::uint32_t>(level);
		god.percent = 20;
	}
	for (const auto& [id, level] : person.bosses) {
		Boss boss;
		boss.id = static_cast<std::int32_t>(id);
		boss.level = level;
		learn(boss);
		add(answer, boss);
	}
	return answer;
}

// The last stage that he has passed up to this one, as a profile has it.
std::int32_t bestStage(const Player& player, int first, int last) {
	const auto next = player.stars.upper_bound(last);
	return next == player.stars.begin() || std::prev(next)->first < first ? 0 : std::prev(next)->first * 10 + 1;
}

MSG_RESP_LOOKUSERINFO profileOf(const Player& player) {
	MSG_RESP_LOOKUSERINFO answer{};
	answer.playerId = static_cast<std::uint32_t>(player.id);
	answer.head = player.head;
	answer.vip = player.vip;
	answer.force = player.force();
	answer.bestStage = bestStage(player, 0, lastNormalStage);
	answer.voice = !player.voices.greeting.empty();
	answer.bestHeroStage = bestStage(player, firstHeroStage, lastHeroStage);
	fillText(answer.name, player.name);
	for (const Props& item : player.items) add(answer, item);
	for (const auto& [type, boss] : player.bosses) add(answer, boss);
	for (std::uint32_t group = 1; group <= 4; ++group) answer.groupForces[group - 1] = player.force(group);
	const MSG_RESP_REFRESHPLAYER values = player.values();
	for (const auto& group : values.groups)
		if (group.god.id)
			answer.gods[answer.godCount++] = {group.group,      group.god.id,         group.god.level,
			                                  group.godPercent, group.god.extraGrade, {}};
	return answer;
}

void show(Client& to, const MSG_REQ_LOOKUSERINFO& request) {
	if (request.playerId == static_cast<std::uint32_t>(to.player.id)) return to.send(profileOf(to.player));
	const Person* person = findPerson(request.playerId);
	person ? to.send(profileOf(*person, to.player)) : refusal<MSG_RESP_LOOKUSERINFO>(to, noProfile);
}

}  // namespace

const AnswerTable profileAnswers = {on(show, refusal<MSG_RESP_LOOKUSERINFO>)};
