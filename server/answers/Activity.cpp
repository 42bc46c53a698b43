// Lamp week: its ranking, and the rewards for points.
#include <algorithm>
#include <bit>
#include <iterator>

#include "Answers.h"
#include "People.h"
#include "net/messages/ActivityRecords.h"
#include "pages.h"

namespace {

constexpr std::uint32_t cell = 100102, bigCell = 100103, fineSpar = 100012, chipOfAster = 5000001;

// In the order of their flags.
constexpr struct {
	// The index of a row is the bit of its flag in the request: flag 8 is bit 3, so it asks for
	// the fourth row and needs 300 points. Inserting or moving a row changes what the flags
	// already claimed stand for.
	int points;
	Pay pay;
} rewards[] = {{50, {Pay::honour, 20}},     {100, {Pay::tokens, 1}},         {200, {Pay::diamonds, 10}},
               {300, {Pay::item, 1, cell}}, {400, {Pay::item, 1, fineSpar}}, {500, {Pay::item, 5, chipOfAster}},
               {600, {Pay::diamonds, 20}},  {800, {Pay::item, 1, bigCell}}};

// Rank 0 stands for no points yet, and sendRanking tests for it before it places the row.
ActivityRank rowOf(const Player& player) {
	ActivityRank row{};
	row.rank = static_cast<std::int16_t>(player.lampWeek.points > 0 ? player.lampWeek.place() : 0);
	row.head = static_cast<std::int8_t>(player.head);
	row.playerId = player.id;
	row.vip = player.vip;
	row.points = player.lampWeek.points;
	fillText(row.name, player.name);
	return row;
}

// The rank stays 0 here, because it depends on the whole list and is set by sendRanking.
ActivityRank rowOf(const Person& person, int points) {
	ActivityRank row{};
	row.head = static_cast<std::int8_t>(person.head);
	row.playerId = static_cast<std::int32_t>(person.id);
	row.vip = person.vip;
	row.points = points;
	fillText(row.name, person.name);
	return row;
}

// Who has no points yet isn't in it.
void sendRanking(Client& to, const MSG_REQ_ACTIVITYRANK& request) {
	const LampWeek& week = to.player.lampWeek;
	std::vector<ActivityRank> all;
	// Putting each row at the front turns the order of people round. No sort follows, so the
	// ranking is right only if the points don't fall along people.
	for (const Person& person : people) all.insert(all.begin(), rowOf(person, week.pointsOf(person)));
	const ActivityRank own = rowOf(to.player);
	// The place counts from 1 and the list from 0: rank 3 goes in at index 2, and those from there
	// on move down by one.
	if (own.rank > 0) all.insert(all.begin() + own.rank - 1, own);
	// The numbers are given after the player's row is in, as that row shifts the ones behind it.
	for (std::size_t i = 0; i < all.size(); ++i) all[i].rank = static_cast<std::int16_t>(i + 1);

	MSG_RESP_ACTIVITYRANK answer{};
	answer.pages = static_cast<std::int16_t>(pagesOf(all));
	answer.page = request.page;
	answer.own = own;
	for (const ActivityRank& row : pageOf(all, request.page)) answer.ranks[answer.count++] = row;
	to.send(answer);
}

void payReward(Client& to, const MSG_REQ_ACTIVITYREWARD& request) {
	constexpr std::int32_t notYet = 1001;
	LampWeek& week = to.player.lampWeek;
	const auto flag = static_cast<unsigned>(request.reward);
	// With no bit set this gives 32, which is no index of the table. The checks below reject that,
	// and a flag with several bits, before rewards is read.
	const std::size_t index = std::countr_zero(flag);
	MSG_RESP_ACTIVITYREWARD answer{};
	if (std::has_single_bit(flag) && index < std::size(rewards) && !(week.claimed & flag) && week.running() &&
	    week.points >= rewards[index].points) {
		week.claimed |= flag;
		payOut(to, rewards[index].pay);
		answer.rewards[answer.count++] = prizeOf(rewards[index].pay);
	} else {
		// A bad flag, a reward already claimed, a week that isn't running and too few points all
		// get this same result.
		answer.result = notYet;
	}
	to.send(answer);
}

}  // namespace

void collectPoints(Client& to, Deed deed, int times) {
	LampWeek& week = to.player.lampWeek;
	// The place must be read before collect, which may change it; afterwards the old one is lost.
	const int before = week.place();
	if (!week.collect(deed, times)) return;
	to.send(to.player.values());
	// A smaller number is a better place: from 5 to 3 is told, while staying at 5 is not.
	if (week.place() >= before) return;
	MSG_RESP_RANKCHANGENOTIFY rise{};
	rise.head = static_cast<std::int8_t>(to.player.head);
	rise.oldRank = before;
	rise.newRank = week.place();
	fillText(rise.name, to.player.name);
	to.send(rise);
}

const AnswerTable activityAnswers = {
    on(sendRanking),
    on(payReward, refusal<MSG_RESP_ACTIVITYREWARD>),
};
