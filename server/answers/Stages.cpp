// The campaign: which stages are open, what they cost and what they pay.
#include <algorithm>
#include <iterator>

#include "Answers.h"
#include "net/messages/LoginRecords.h"
#include "net/messages/StageRecords.h"
#include "player/ItemTables.h"

namespace {

constexpr std::uint32_t spar = 100011, coil = 100021, plate = 100031, vane = 100041;
constexpr std::uint32_t fine = 1;  // added to a material

// In the order in which they open. Each pays gold, experience and one material; the first victory pays all that twice.
constexpr struct Stage {
	int section, gold, experience;
	std::uint32_t material;
	std::uint32_t firstPart = 0;  // with the first victory
	int partLevel = 3;
	std::uint32_t spare = 0;  // with each later one
} campaign[] = {
    {1001, 400, 100, spar, 601001, 4},
    {1002, 400, 100, vane},
    {1003, 600, 200, plate, 302001, 3, 401001},
    {1004, 600, 200, coil, 402001, 6},
    {1005, 700, 200, coil, 502001},
    {1006, 900, 300, spar, 602001, 7, 501001},
    {1007, 1100, 400, plate},
    {1008, 1500, 500, vane, 0, 0, 301001},
    {2001, 1500, 500, spar},
    {2002, 1800, 600, plate, 303002, 14, 601001},
    {70101, 1800, 600, spar + fine, 403002, 14},
    {70102, 2100, 700, plate + fine, 503002, 14},
    {70103, 2400, 800, coil + fine, 603002, 14},
};
constexpr int firstHeroStage = 70101, opensHeroStages = 1008;

constexpr struct {
	std::uint32_t type;
	int experience;
} cells[] = {{100103, 1000}, {100102, 300}, {100101, 100}};

constexpr int honourOfStar = 10;

bool isHero(const Stage& stage) { return stage.section >= firstHeroStage; }
bool hasBoss(const Stage& stage) {
	constexpr int withBoss[] = {1003, 1006, 1008, 2002};
	return isHero(stage) || std::ranges::count(withBoss, stage.section);
}
int costOf(const Stage& stage) { return isHero(stage) ? 5 : 2; }

bool isOpen(const Player& player, const Stage& stage) {
	if (&stage == campaign) return true;
	const int before = stage.section == firstHeroStage ? opensHeroStages : (&stage - 1)->section;
	return player.stars.contains(before) || player.stars.contains(stage.section);
}

const Stage* find(std::uint32_t section) {
	const auto* found = std::find_if(std::begin(campaign), std::end(campaign),
	                                 [&](const Stage& stage) { return stage.section == static_cast<int>(section); });
	return found == std::end(campaign) ? nullptr : found;
}

// A page for each campaign, whichever was asked for: the game forgets both before it reads them.
void sendStages(Client& to, const MSG_REQ_STAGE& request) {
	for (const bool heroes : {false, true}) {
		MSG_RESP_STAGE page{};
		page.mode = request.mode;
		page.last = heroes;
		for (const Stage& stage : campaign) {
			if (isHero(stage) != heroes || !isOpen(to.player, stage)) continue;
			const auto passed = to.player.stars.find(stage.section);
			StageRecord& record = page.stages[page.count++];
			record.sectionId = stage.section;
			record.timesLeft = 999;  // no limit
			record.actionCost = costOf(stage);
			if (passed == to.player.stars.end()) continue;
			record.passed = 1;
			record.stars = static_cast<std::int8_t>(passed->second);
		}
		endAfter(page, page.stages, page.count);
		to.send(page);
	}
}

// ---- joining

std::uint32_t whyNot(const Player& player, const Stage* stage, bool sweep) {
	constexpr std::uint32_t notOpen = 7023, fewStars = 1040, noSweepCard = 1041, tired = 3006, backpackFull = 3007;
	if (!stage || !isOpen(player, *stage)) return notOpen;
	const auto passed = player.stars.find(stage->section);
	if (sweep && (passed == player.stars.end() || passed->second < 3)) return fewStars;
	if (sweep && player.sweepCards < 1) return noSweepCard;
	if (player.action < costOf(*stage)) return tired;
	return player.backpackIsFull() ? backpackFull : 0;
}

void join(Client& to, const MSG_REQ_JOIN_STAGE& request) {
	Player& player = to.player;
	if (player.joined.settled.empty() && answeredAgain(to, request)) return;
	const Stage* stage = find(request.sectionId);
	if (const std::uint32_t reason = whyNot(player, stage, request.sweep)) {
		refuse(to, request.ID, reason);
		return;
	}
	player.action -= costOf(*stage);
	player.sweepCards -= request.sweep;
	to.send(player.values());
	answerPurchase(to, request, bytesOf(player.join(stage->section, request.sweep)));
}

// ---- the settlement

// Hands out what a victory brings, and notes it in the answer.
class Reward {
public:
	Reward(Player& player, MSG_RESP_QUIT_STAGE& answer) : _player(player), _answer(answer) {}

	void give(std::uint32_t typeId, int count = 1, int level = 1) {
		const std::size_t before = _player.items.size();
		Props& item = _player.give(typeId, count);
		const bool isNew = _player.items.size() > before;
		if (isNew) item.level = static_cast<std::uint16_t>(level);
		(isNew ? added : changed).push_back(item);
		const bool byType = item.resType == ResGodChip;
		_answer.drops[_answer.dropCount++] = {static_cast<std::uint32_t>(item.resType), byType ? typeId : item.id};
	}
	void giveExperience(int experience) {  // in as few cells as possible
		for (const auto& [type, worth] : cells) {
			for (; experience >= worth; experience -= worth) give(type);
		}
	}

	std::vector<Props> added, changed;

private:
	Player& _player;
	MSG_RESP_QUIT_STAGE& _answer;
};

// The gods of a hero stage's group take turns.
std::uint32_t chipOf(const Stage& stage, int victories) {
	constexpr std::uint32_t chip = 5000000, gods[][3] = {{1, 2, 3}, {4, 5, 6}, {7, 8, 41}};
	return chip + gods[stage.section - firstHeroStage][victories % 3];
}

void greetGodOf(Client& to, int section) {
	constexpr std::pair<int, std::uint32_t> gods[] = {{1002, 10101}, {1005, 20101}, {1008, 40101}, {2002, 60101}};
	for (const auto& [stage, god] : gods)
		if (stage == section) greetGod(to, god);
}

void offerLesson(Client& to, std::uint32_t code) {
	MSG_RESP_GUIDE_STEP lesson{};
	lesson.trigger = code;
	to.send(lesson);
}

void raiseCity(Client& to) {
	Player& player = to.player;
	++player.city;
	player.guideStep = 0;  // who wins needs it no more
	to.send(player.cityInfo());
	offerHangar(to);
}

void pay(Client& to, const Stage& stage, int stars, MSG_RESP_QUIT_STAGE& answer) {
	constexpr int gatekeeperStage = 1003, gatekeeper = 1001;
	constexpr std::uint32_t heroLesson = 103;
	Player& player = to.player;
	const bool first = !player.stars.contains(stage.section);
	if (first) raiseCity(to);
	if (first && stage.section == opensHeroStages) offerLesson(to, heroLesson);
	const int times = first ? 2 : 1;

	Reward reward(player, answer);
	reward.giveExperience(stage.experience * times);
	reward.give(stage.material, times);
	if (first && stage.firstPart) reward.give(stage.firstPart, 1, stage.partLevel);
	if (!first && stage.spare) reward.give(stage.spare);
	if (!first && isHero(stage)) reward.give(chipOf(stage, player.victories[stage.section]), 2);

	answer.gold = static_cast<std::uint16_t>(stage.gold * times);
	player.gold += answer.gold;
	player.honor += honourOfStar * stars;
	int& most = player.stars[stage.section];
	most = std::max(most, stars);
	++player.victories[stage.section];
	to.send(player.values());
	to.send(Player::changes(reward.added, PropsChange::add));
	to.send(Player::changes(reward.changed));
	to.send(player.chips());
	did(to, StageWon);
	if (hasBoss(stage)) did(to, BossBeaten);
	if (!first) return;
	greetGodOf(to, stage.section);
	if (stage.section != gatekeeperStage) return;
	greetBoss(to, gatekeeper);
	answer.bossId = gatekeeper;
}

void settle(Client& to, const MSG_REQ_QUIT_STAGE& request) {
	constexpr std::uint32_t unknownBattle = 1001;
	auto& joined = to.player.joined;
	const bool swept = request.outcome == MSG_REQ_QUIT_STAGE::swept;
	if (request.battleId != joined.battle || !joined.battle || swept != joined.sweep) {
		refuse(to, request.ID, unknownBattle);
		return;
	}
	if (joined.settled.empty()) {
		MSG_RESP_QUIT_STAGE answer{};
		answer.sweep = joined.sweep;
		answer.score = request.score;
		if (swept) answer.stars = 3;
		const int bombs = request.bombs;
		if (request.outcome == MSG_REQ_QUIT_STAGE::won) answer.stars = 1 + std::clamp(bombs, 0, 2);
		const Stage* stage = find(joined.section);
		if (stage && answer.stars) pay(to, *stage, answer.stars, answer);
		joined.settled.assign(reinterpret_cast<const char*>(&answer), sizeof answer);
	}
	to.connection.send(joined.settled);
}

}  // namespace

void offerHangar(Client& to) {
	constexpr int hangarLevel = 2;
	constexpr std::uint32_t hangarLesson = 102;
	if (to.player.city >= hangarLevel) offerLesson(to, hangarLesson);
}

const AnswerTable stageAnswers = {
    on(sendStages),
    on(join, refusal<MSG_RESP_JOIN_STAGE>),
    on(settle, refusal<MSG_RESP_QUIT_STAGE>),
};
