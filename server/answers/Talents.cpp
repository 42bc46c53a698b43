// Talents: what each one costs, needs and brings. A star that was won in any stage pays for one level.
#include <algorithm>
#include <iterator>

#include "Answers.h"
#include "net/messages/TalentRecords.h"

namespace {

// As the content has them. Each further level adds as much again.
constexpr struct Talent {
	std::uint16_t id;
	em_Effect_Comm effect;
	int city, levels, step;
	std::uint16_t before = 0;  // the talent that must have been learned first; 0: none
} talents[] = {
    {1, EffectAttack, 12, 5, 20},      {2, EffectHp, 12, 5, 20},           {3, EffectCrit, 12, 5, 20, 1},
    {11, EffectExperience, 12, 5, 20}, {12, EffectBackPack, 12, 5, 10},    {13, EffectBombRest, 13, 3, 1, 11},
    {14, EffectSprints, 13, 3, 1},     {15, EffectEndlessGold, 12, 5, 20}, {16, EffectEndlessScore, 14, 5, 20, 15},
};

int levelOf(const Player& player, std::uint16_t id) {
	const auto known = player.talents.find(id);
	return known == player.talents.end() ? 0 : known->second;
}

bool isOpen(const Player& player, const Talent& talent) {
	return player.city >= talent.city && (!talent.before || levelOf(player, talent.before) > 0);
}

int freeStars(const Player& player) {
	int stars = 0;
	for (const auto& [stage, won] : player.stars) stars += won;
	for (const auto& [talent, level] : player.talents) stars -= level;
	return stars;
}

void sendState(Client& to, std::uint32_t result) {
	const Player& player = to.player;
	MSG_RESP_POTENTIAL answer{};
	answer.result = result;
	answer.reason = result ? answer.unpayable : 0;
	answer.stars = static_cast<std::uint16_t>(std::max(0, freeStars(player)));
	answer.kingLevel = static_cast<std::uint8_t>(player.city);
	for (const Talent& talent : talents) {
		if (!isOpen(player, talent)) continue;
		answer.talents[answer.count++] = {talent.id, static_cast<std::uint16_t>(levelOf(player, talent.id))};
	}
	endAfter(answer, answer.talents, answer.count);
	to.send(answer);
}

bool raise(Player& player, std::uint16_t id) {
	const auto* talent = std::ranges::find(talents, id, &Talent::id);
	if (talent == std::end(talents) || !isOpen(player, *talent) || freeStars(player) < 1) return false;
	if (levelOf(player, id) >= talent->levels) return false;
	++player.talents[id];
	player.effects.add(talent->effect, talent->step);
	return true;
}

bool reset(Player& player) {
	constexpr int price = 100;
	if (player.talents.empty()) return true;  // nothing to pay for
	if (player.diamond < price) return false;
	player.diamond -= price;
	for (const Talent& talent : talents) player.effects.add(talent.effect, -talent.step * levelOf(player, talent.id));
	player.talents.clear();
	return true;
}

void change(Client& to, const MSG_REQ_POTENTIAL& request) {
	using Request = MSG_REQ_POTENTIAL;
	if (request.operation == Request::query) return sendState(to, 0);
	const bool done = request.operation == Request::raise ? raise(to.player, request.talent)
	                                                      : request.operation == Request::reset && reset(to.player);
	if (done) {
		to.send(to.player.effectSums());
		to.send(to.player.values());  // its planes are of another force
	}
	sendState(to, !done);
}

}  // namespace

const AnswerTable talentAnswers = {on(change, sendState)};
