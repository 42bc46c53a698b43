// The endless mode: helpers, goods, a run, its pay and its chests, and the rankings.
#include <algorithm>
#include <iterator>
#include <numeric>
#include <span>
#include <utility>

#include "Answers.h"
#include "People.h"
#include "net/messages/UnlimitRecords.h"
#include "pages.h"
#include "player/ItemTables.h"

namespace {

constexpr std::uint32_t wrong = 1001, noMoreChests = 1096, notEnoughDiamonds = 3015, tired = 1074, poor = 1033,
                        backpackFull = 3007;
constexpr int actionPoints = 8, goldOfStage = 200, honourOfStage = 5, goldOfFriend = 100, freeBombs = 3;
constexpr std::uint32_t bomb = 120011;

// ---- the rankings

struct Place {
	std::uint32_t id;
	std::string name;
	// The two scores are kept side by side, because sendRanking sorts by best and sendWeek by
	// lastWeek.
	int head, vip, best, lastWeek;
	std::uint32_t plane;
};

// The player's best score is passed in rather than read from him, so that a run can be ranked with
// the score before it and the one after it.
std::vector<Place> ranking(const Player& player, int ownBest) {
	std::vector<Place> all{{static_cast<std::uint32_t>(player.id), player.name, player.head, player.vip, ownBest,
	                        player.endlessWeek.bestBefore, player.bestFighter()}};
	for (const Person& one : people)
		all.push_back({one.id, one.name, one.head, one.vip, player.bestScoreOf(one), bestOfLastWeek(player, one),
		               one.plane().front().typeId});
	// The player was put in first and the sort is stable, so he stands before others with the same
	// score.
	std::ranges::stable_sort(all, std::greater(), &Place::best);
	return all;
}

// Places count from 1. The search can't fail, since ranking puts the player in.
int placeOf(const Player& player, int ownBest) {
	const auto all = ranking(player, ownBest);
	return 1 +
	       static_cast<int>(std::ranges::find(all, static_cast<std::uint32_t>(player.id), &Place::id) - all.begin());
}

void sendRanking(Client& to, const MSG_REQ_UNLIMIT_RANK& request) {
	const auto all = ranking(to.player, to.player.endlessBest);
	MSG_RESP_UNLIMIT_RANK answer{};
	answer.pages = static_cast<std::int16_t>(pagesOf(all));
	answer.page = static_cast<std::int16_t>(request.page);
	for (const Place& one : pageOf(all, request.page)) {
		Rank& row = answer.ranks[answer.count];
		// Pages count from 0 and hold ten places: the first row of page 2 has place 21. The row
		// was picked with the count before it rises here.
		row.place = static_cast<std::int16_t>(request.page * 10 + ++answer.count);
		row.head = static_cast<std::int8_t>(one.head);
		row.playerId = one.id;
		row.vip = static_cast<std::uint8_t>(one.vip);
		row.plane = one.plane;
		row.best = one.best;
		row.lastWeek = one.lastWeek;
		fillText(row.name, one.name);
	}
	to.send(answer);
}

SimpleUs rowOf(const Player& player, int best) {
	SimpleUs row{};
	row.place = placeOf(player, best);
	row.value = best;
	row.head = static_cast<std::int8_t>(player.head);
	fillText(row.name, player.name);
	return row;
}

// It is told once, or until the reward has been taken.
void sendWeek(Client& to) {
	Player& player = to.player;
	MSG_RESP_WEEKRANK_INFO answer{};
	answer.place = player.weekPlace;
	answer.reward = player.weekGold;
	auto all = ranking(player, player.endlessBest);
	// Sorted again by last week's score; where those are equal, the order by best score remains.
	std::ranges::stable_sort(all, std::greater(), &Place::lastWeek);
	for (const Place& one : pageOf(all, 0)) {
		SimpleUs& row = answer.ranks[answer.count++];
		// The count has already risen, so the first row gets place 1.
		row.place = answer.count;
		row.value = one.lastWeek;
		row.head = static_cast<std::int8_t>(one.head);
		fillText(row.name, one.name);
	}
	// The answer has its copy of the place by now. While gold is waiting the place stays, until
	// payWeek clears it.
	if (!player.weekGold) player.weekPlace = MSG_RESP_WEEKRANK_INFO::unranked;
	to.send(answer);
}

void payWeek(Client& to, const MSG_REQ_WEEKRANK_REWARD&) {
	// Taking the gold sets it to 0 in the same step, so a second request is answered but adds
	// nothing.
	to.player.gold += std::exchange(to.player.weekGold, 0);
	to.player.weekPlace = MSG_RESP_WEEKRANK_INFO::unranked;
	to.send(to.player.values());
	to.send(MSG_RESP_WEEKRANK_REWARD{});
}

// ---- before a run

int priceOf(const Player& player, const Person& helper) { return player.forceOf(helper) / 10; }
int bonusOf(const Player& player, const Person& helper) { return player.forceOf(helper) / 200; }  // per cent

void sendHelpers(Client& to, const MSG_REQ_UNLIMIT_HELPER& request) {
	MSG_RESP_UNLIMIT_HELPER answer{};
	answer.pages = static_cast<std::int16_t>(pagesOf(people));
	answer.page = static_cast<std::int16_t>(request.page);
	for (const Person& one : pageOf(people, request.page)) {
		EndlessHelper& row = answer.helpers[answer.count++];
		row.head = one.head;
		row.playerId = static_cast<std::int32_t>(one.id);
		row.scoreBonus = bonusOf(to.player, one);
		row.price = static_cast<std::uint16_t>(priceOf(to.player, one));
		fillText(row.name, one.name);
	}
	to.send(answer);
}

bool isProp(const Props& item) { return item.resType == ResUnlimit; }

// Goods beyond the room in the answer are left out.
void sendGoods(Client& to) {
	MSG_RESP_UNLIMIT_PROPS answer{};
	for (const Props& item : to.player.items)
		if (isProp(item) && answer.count < static_cast<int>(std::size(answer.props)))
			answer.props[answer.count++] = item;
	to.send(answer);
}

// ---- a run

// The first stages of each run. On those that follow the game decides by itself, and counts them no more.
constexpr struct {
	int section;
	// Tells join where the game shall show a chest, and tells pay which stages count as a beaten
	// boss.
	bool chest = false;
} course[] = {{60001}, {60002}, {60017, true}, {60005}, {60006}, {60018, true}, {60007}, {60009}, {60020, true}};
constexpr int pointsOfStage = 4000;  // about, in those that follow

void join(Client& to, const MSG_REQ_JOIN_UNLIMIT& request) {
	Player& player = to.player;
	// While the run isn't settled, a repeated request gets its answer again and costs nothing
	// more. Once it is settled, the same request begins a new run.
	if (player.joined.settled.empty() && answeredAgain(to, request)) return to.room.open(to);
	const Person* helper = findPerson(request.helperId);
	const int price = helper ? priceOf(player, *helper) : 0;
	// The first reason that holds is the one told. An unknown helper has price 0 and is caught
	// last; helper 0 means flying without one.
	const std::uint32_t reason = player.action < actionPoints       ? tired
	                             : player.gold < price              ? poor
	                             : player.backpackIsFull()          ? backpackFull
	                             : request.helperId != 0 && !helper ? wrong
	                                                                : 0;
	if (reason) {
		refuse(to, request.ID, reason);
		return;
	}
	player.action -= actionPoints;
	player.gold -= price;
	to.send(player.values());

	MSG_RESP_JOIN_UNLIMIT answer{};
	// A battle of section 0, the only kind that settle accepts.
	answer.battleId = player.join(0, false).battleId;
	answer.fightForce = player.force();
	// Starts the record of the run anew, with the helper whose bonus score looks up at the end;
	// the chests sold in the last run are forgotten with it.
	player.run = {helper ? helper->id : 0};
	auto* used = answer.usedItems;
	// Bombs are left out of the used items, and the list stops when the answer is full.
	for (const Props& item : player.items)
		if (isProp(item) && item.typeId != bomb && used != std::end(answer.usedItems)) (used++)->number = item.typeId;
	for (std::size_t i = 0; i < std::size(course); ++i) {
		answer.sections[i].number = course[i].section;
		answer.dropBoxes[i] = course[i].chest;
	}
	if (helper) {
		answer.helperId = static_cast<std::int32_t>(helper->id);
		answer.helperHead = static_cast<std::int8_t>(helper->head);
		for (const Props& part : helper->plane()) answer.equipment[answer.equipmentCount++] = part;
	}
	// Goes out together with the request, as the counterpart of answeredAgain above: that is what
	// makes a repetition free.
	answerPurchase(to, request, bytesOf(answer));
	to.room.open(to);
}

// What each stage has brought.
template <class Report>
std::vector<int> pointsOf(const Report& report) {
	std::vector<int> points;
	// The count is read as unsigned, from 0 to 255. A negative score counts as 0, so it can't
	// lower the sum.
	for (const int part : arrived(report, report.scores, static_cast<std::uint8_t>(report.scoreCount)))
		points.push_back(std::max(0, bounded(part)));
	return points;
}

int sumOf(const std::vector<int>& points) { return std::accumulate(points.begin(), points.end(), 0); }

// The score during the run goes only to the room; points turn into pay in settle.
void hearScore(Client& to, const MSG_REQ_Room_Rank& report) { to.room.hearScore(to, sumOf(pointsOf(report))); }

// ---- its end

constexpr std::uint32_t bigCell = 100103, fineVane = 100042, fine[] = {100012, 100022, 100032},
                        javelins[] = {304001, 404001, 504001, 604001};

// What lies in the n-th chest of a run.
std::uint32_t contentOf(int chest, int run) {
	if (chest == 0) return bigCell;
	if (chest == 1) return fineVane;
	// Every third run gives javelins: run 5 has 5 / 3 = 1 and so 404001, whichever chest it is.
	// Otherwise run and chest together choose: run 3 with chest 2 gives index 2, which is 100032.
	return run % 3 == 2 ? javelins[run / 3 % std::size(javelins)] : fine[(run + chest) % std::size(fine)];
}

// Props are used up, bombs down to those that everybody has.
void useUp(Client& to, int bombs) {
	std::vector<Props> gone, fewer;
	for (Props& item : to.player.items) {
		if (!isProp(item)) continue;
		// Of 5 bombs, 1 used leaves 4, and 4 used leave 3. Someone with 2 keeps both, whatever he
		// used. A negative report counts as none used. Other props lose one for the run.
		item.count = item.typeId == bomb ? std::max(std::min(item.count, freeBombs), item.count - std::max(0, bombs))
		                                 : item.count - 1;
		(item.count < 1 ? gone : fewer).push_back(item);
	}
	// The used-up items are copied into gone before this, because the message about them still
	// needs them.
	std::erase_if(to.player.items, [](const Props& item) { return item.count < 1; });
	to.send(Player::changes(gone, PropsChange::remove));
	to.send(Player::changes(fewer));
}

// The report counts none behind the course: only the points tell how many those were.
int stagesOf(const MSG_REQ_QUIT_UNLIMIT& request) {
	const std::vector<int> points = pointsOf(request);
	// The wave reported last isn't counted as flown, so 5 waves are 4 stages.
	const int before = std::max(0, request.waves - 1);
	if (request.waves < static_cast<int>(std::size(course)) || points.empty()) return before;
	// With 9 waves and 9000 points in the last entry, that is 8 + 2 = 10 stages.
	return before + points.back() / pointsOfStage;
}

// A helper adds to the points. Gives the whole score.
int score(const Player& player, int points, MSG_RESP_QUIT_UNLIMIT& answer) {
	const Person* helper = findPerson(player.run.helper);
	answer.scoreMultiplier = static_cast<std::uint16_t>(100 + (helper ? bonusOf(player, *helper) : 0));
	if (helper) {
		answer.helperId = static_cast<std::int32_t>(helper->id);
		answer.helperForce = player.forceOf(*helper);
		answer.helperHead = static_cast<std::int8_t>(helper->head);
		fillText(answer.helperName, helper->name);
	}
	// Only full hundreds get the bonus: 2550 points at 112 per cent are 25 * 112 + 50 = 2850.
	return points / 100 * answer.scoreMultiplier + points % 100;
}

// How many of the others had a better score than the player's best one was, and no better than this one.
int overtaken(const Player& player, int before, int now) {
	return static_cast<int>(std::ranges::count_if(people, [&](const Person& one) {
		const int best = player.bestScoreOf(one);
		// From 1000 to 3000, someone with 3000 counts and someone with 1000 doesn't. A run that
		// isn't better than the old best overtakes nobody.
		return best > before && best <= now;
	}));
}

// Gives the chests that the run has brought and fills the rest of the display with others.
void openChests(Client& to, int chests, MSG_RESP_QUIT_UNLIMIT& answer) {
	Player& player = to.player;
	for (int i = 0; i < chests; ++i)
		answer.rewards[answer.rewardCount++].number = give(to, contentOf(i, player.endlessRuns)).id;
	for (int i = chests; i < static_cast<int>(std::size(answer.display)); ++i)
		answer.display[answer.displayCount++].number = contentOf(i, player.endlessRuns + i);
	// Chests bought later go on from this number, in sellChest.
	player.run.chests = chests;
	answer.paidChests = player.run.forSale;
}

void pay(Client& to, const MSG_REQ_QUIT_UNLIMIT& request, MSG_RESP_QUIT_UNLIMIT& answer) {
	Player& player = to.player;
	// The old best must be kept before it is replaced: the old rank and the friends overtaken are
	// reckoned from it.
	const int stages = stagesOf(request), before = player.endlessBest;
	const int total = score(player, sumOf(pointsOf(request)), answer);
	player.endlessBest = std::max(before, total);
	player.endlessWeek.best = std::max(player.endlessWeek.best, total);
	answer.totalScore = total;
	answer.highestScore = player.endlessBest;
	answer.oldRank = rowOf(player, before);
	answer.newRank = rowOf(player, player.endlessBest);
	answer.rankUp = answer.newRank.place < answer.oldRank.place;

	answer.baseGold = static_cast<std::uint16_t>(goldOfStage * stages);
	answer.friendBonusGold = static_cast<std::uint16_t>(goldOfFriend * overtaken(player, before, total));
	player.gold += player.effects.CalcEffect(answer.baseGold + answer.friendBonusGold, EffectEndlessGold);
	player.honor += honourOfStage * stages;
	useUp(to, request.bombs);
	// The number comes from the game and is held to 0 to 3, so rewards must have room for three.
	openChests(to, std::clamp<int>(request.dropBoxes, 0, 3), answer);
	// Raised only after the chests, whose contents depend on the number of this run. Later code
	// has to subtract 1 to get that number back.
	++player.endlessRuns;
	to.send(player.values());

	did(to, EndlessStage, stages);
	// Stages behind the course are cut off, as they have no entry in it. Six stages flown contain
	// two with a chest, so two bosses count as beaten.
	const auto flown = std::span(course).first(std::min<std::size_t>(stages, std::size(course)));
	did(to, BossBeaten,
	    static_cast<int>(std::ranges::count(flown, true, [](const auto& stage) { return stage.chest; })));
}

void settle(Client& to, const MSG_REQ_QUIT_UNLIMIT& request) {
	auto& joined = to.player.joined;
	// The report must name the battle that was joined, and a battle number of 0 means that there
	// is none.
	if (request.battleId != joined.battle || !joined.battle || joined.section) {
		refuse(to, request.ID, wrong);
		return;
	}
	// The first report pays and keeps its answer as bytes. A repeated one finds them and gets the
	// same answer without being paid again, so nothing may be paid outside this block.
	if (joined.settled.empty()) {
		MSG_RESP_QUIT_UNLIMIT answer{};
		to.room.hearLastScore(sumOf(pointsOf(request)));
		pay(to, request, answer);
		joined.settled.assign(reinterpret_cast<const char*>(&answer), sizeof answer);
	}
	to.connection.send(joined.settled);
}

void sellChest(Client& to, const MSG_REQ_UNLIMIT_OPENBOX& request) {
	constexpr int prices[] = {10, 20, 30, 50};
	Player& player = to.player;
	if (answeredAgain(to, request)) return;
	// The price rises with the chests already sold in this run: 10, 20, 30, and 50 from the fourth
	// on.
	const int price = prices[std::clamp(player.run.sold, 0, 3)];
	// Chests are for sale only after the run has been settled, and only for that battle.
	const bool settled = request.battleId == player.joined.battle && !player.joined.settled.empty();
	const std::uint32_t reason = !settled                 ? wrong
	                             : player.run.forSale < 1 ? noMoreChests
	                             : player.diamond < price ? notEnoughDiamonds
	                                                      : 0;
	if (reason) {
		refuse(to, request.ID, reason);
		return;
	}
	// The diamonds and the chest are taken before the contents are given, and the balance is sent
	// in between.
	player.diamond -= price;
	--player.run.forSale;
	++player.run.sold;
	to.send(player.values());
	MSG_RESP_UNLIMIT_OPENBOX answer{};
	answer.paidChests = player.run.forSale;
	// Goes on behind the chests already opened. The run was counted in pay, hence the 1 less:
	// after run 5 with three chests, the first one sold is contentOf(3, 5), a 404001.
	answer.itemId = give(to, contentOf(player.run.chests++, player.endlessRuns - 1)).id;
	answerPurchase(to, request, bytesOf(answer));
}

}  // namespace

// Handlers that take no request, such as sendWeek, are listed with the number of their message.
const AnswerTable endlessAnswers = {
    on(sendRanking),
    on(10576, sendWeek),
    on(payWeek),
    on(sendHelpers),
    on(MSG_REQ_UNLIMIT_PROPS, sendGoods),
    on(join, refusal<MSG_RESP_JOIN_UNLIMIT>),
    on(hearScore),
    on(settle, refusal<MSG_RESP_QUIT_UNLIMIT>),
    on(sellChest, refusal<MSG_RESP_UNLIMIT_OPENBOX>),
};
