/*
 * Plays a shared room in which scripted pilots seem to fly along with the player. open picks them
 * from people and starts the pot of diamonds in _reward; after that, repeated calls of pass send
 * the events that have come due, and hearScore takes in the player's points. No score of a mate is
 * stored: it is worked out afresh from the seconds flown and his force. A _mates above zero marks
 * an open room, and both close and leave reset it once they have decided who gets the pot.
 */
#include "Room.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "Answers.h"
#include "People.h"
#include "engine/core/Clock.h"
#include "net/MsgReader.h"

namespace {

constexpr int secondsOpen = 180, mostMates = 3;
constexpr int step = 5, pointsOfStep = 50 * step;  // diamonds, and the player's first points that add as many
constexpr std::uint32_t curse = 10800001, blame = 10800002;

// What the room-mates do, by the seconds since it was opened. Not each time at the same one.
constexpr struct {
	int second, mate;
	MSG_SYNC_Room_Status::Status status;
	std::uint32_t skill;
} events[] = {{8, 0, MSG_SYNC_Room_Status::comes, 0},      {22, 1, MSG_SYNC_Room_Status::comes, 0},
              {40, 2, MSG_SYNC_Room_Status::comes, 0},     {55, 0, MSG_SYNC_Room_Status::stays, curse},
              {75, 1, MSG_SYNC_Room_Status::stays, blame}, {100, 2, MSG_SYNC_Room_Status::goes, blame},
              {135, 1, MSG_SYNC_Room_Status::goes, 0},     {170, 0, MSG_SYNC_Room_Status::goes, 0}};
// The shift runs from 0 to 9 seconds, so the last event comes at 179 at the latest, still before
// the room closes at 180.
constexpr int latest = 10;
constexpr int quiet = 15;  // seconds after which the ranking is told, though the player hasn't scored

// Every second or third run isn't flown alone.
int matesAt(int run) { return run % 5 == 1 || run % 5 == 3 ? 1 + run % mostMates : 0; }

// As average pilots do: the bosses bring the most, and a weak plane doesn't get far.
int pointsAfter(int secondsFlown, int force) {
	// Each entry is reached after another 30 seconds, with a straight line between. Force 4000
	// lasts 100 seconds; after 75 the share is 120 + 130 * 15 / 30 = 185, which makes 7400 points.
	// Dividing before the last factor keeps scores multiples of ten.
	constexpr int period = 30, percentOfForce[] = {0, 35, 120, 250, 350, 520, 700, 700}, forceOfSecond = 40;
	const int scores = std::min(secondsFlown, force / forceOfSecond);
	const int *before = percentOfForce + scores / period, since = scores % period;
	return force * (before[0] + (before[1] - before[0]) * since / period) / 1000 * 10;
}

}  // namespace

// ---- who flies

void Room::open(Client& to) {
	const Player& player = to.player;
	const int ordered = std::exchange(_ordered, 0), come = _lively ? matesAt(player.endlessRuns) : 0;
	_mates = std::min(ordered ? ordered : come, mostMates);
	if (!_mates) return;
	const auto weaker = [&](const Person& one) { return player.forceOf(one) < player.force(); };
	const auto next = static_cast<int>(std::ranges::count_if(people, weaker)) + player.endlessRuns % mostMates;
	// Mates sit at _best and the places just below it, so the lower bound keeps _best - mate from
	// going negative.
	_best = std::clamp(next, _mates - 1, static_cast<int>(people.size()) - 1);
	_opened = _now = eng::wallSeconds();
	_points = _reward = _next = 0;
	MSG_SYNC_Room_Status own{};
	own.playerId = player.id;
	own.head = player.head;
	fillText(own.name, player.name);
	to.send(own);
	raise(to, MSG_SYNC_Room_Reward::grown);
	sendRank(to);
}

void Room::mend() {
	// A restored room must keep every index into people valid; otherwise it is dropped whole. A
	// _next past the table does no harm, as pass checks that end itself.
	if (_mates < 0 || _mates > mostMates || _best < _mates - 1 || _best >= std::ssize(people) || _next < 0) *this = {};
}

// ---- the ranking

std::int64_t Room::secondOf(int event) const { return events[event].second + _opened % latest; }

int Room::pointsOf(const Player& player, int mate, std::int64_t second) const {
	std::int64_t came = 0, left = 0;
	// A later event overwrites left, so the last one in the table counts: mate 1 stops scoring
	// with his departure at 135, not with his skill at 75. The clamp gives zero before he comes
	// and freezes his points once he has gone.
	for (int i = 0; i < std::ssize(events); ++i)
		if (events[i].mate == mate) (events[i].status == MSG_SYNC_Room_Status::comes ? came : left) = secondOf(i);
	const auto flown = static_cast<int>(std::clamp(second, came, left) - came);
	return pointsAfter(flown, player.forceOf(people[_best - mate]));
}

std::vector<Room::Score> Room::ahead(const Player& player, std::int64_t second) const {
	std::vector<Score> scores;
	for (int mate = 0; mate < _mates; ++mate) scores.push_back({&people[_best - mate], pointsOf(player, mate, second)});
	// Ties go to the player. What remains is sorted upwards: the front is the next one to
	// overtake, the back is the leader.
	std::erase_if(scores, [this](const Score& one) { return one.points <= _points; });
	std::ranges::sort(scores, {}, &Score::points);
	return scores;
}

void Room::sendRank(Client& to) {
	_told = _now;
	const std::int64_t second = _now - _opened;
	const std::vector<Score> better = ahead(to.player, second);
	MSG_SYNC_Room_Rank rank{};
	rank.seconds = secondsOpen - second;
	rank.rank = rank.place = static_cast<std::uint32_t>(better.size() + 1);
	rank.pilots = static_cast<std::uint16_t>(_mates + 1);
	if (!better.empty()) {
		fillText(rank.name, better[0].mate->name);
		rank.head = better[0].mate->head;
		rank.score = static_cast<std::uint32_t>(better[0].points);
	}
	to.send(rank);
}

void Room::hearScore(Client& to, int points) {
	if (!_mates) return;
	// Pays on crossing the threshold: 240 followed by 260 raises the pot, 260 followed by 300
	// doesn't.
	if (std::exchange(_points, points) < pointsOfStep && points >= pointsOfStep) raise(to, MSG_SYNC_Room_Reward::grown);
	sendRank(to);
}

void Room::raise(Client& to, MSG_SYNC_Room_Reward::Kind kind, const char* name) {
	MSG_SYNC_Room_Reward reward{};
	reward.seconds = static_cast<std::uint32_t>(secondsOpen - (_now - _opened));
	reward.reward = _reward += step;
	reward.kind = kind;
	reward.diamonds = step;
	reward.step = 1;
	fillText(reward.name, name);
	to.send(reward);
}

// ---- as time goes by

void Room::pass(Client& to, bool lively) {
	_lively = lively;
	if (!_mates) return;
	// Comes before any event, so that a run already over gets no more of them.
	if (to.player.joined.section || !to.player.joined.settled.empty()) return leave(to);
	_now = eng::wallSeconds();
	_opened = std::min(_opened, _now);  // the clock may have been set back
	const std::int64_t second = _now - _opened;
	while (_next < std::ssize(events) && secondOf(_next) <= second) happen(to, _next++);
	if (second >= secondsOpen) return close(to);
	if (_now >= _told + quiet) sendRank(to);
}

void Room::happen(Client& to, int event) {
	const auto& [second, number, does, skill] = events[event];
	// The table is written for three mates; events of those who aren't here are passed over.
	if (number >= _mates) return;
	const Person& mate = people[_best - number];
	MSG_SYNC_Room_Status status{};
	status.playerId = mate.id;
	status.status = does;
	status.head = mate.head;
	status.skillId = skill;
	status.target = skill ? MSG_SYNC_Room_Status::allButHim : 0;
	fillText(status.name, mate.name);
	to.send(status);
	if (does == MSG_SYNC_Room_Status::comes) raise(to, MSG_SYNC_Room_Reward::raised, mate.name);
}

void Room::close(Client& to) {
	const std::vector<Score> better = ahead(to.player, secondsOpen);
	const Person* winner = better.empty() ? nullptr : better.back().mate;
	MSG_SYNC_Room_Settle end{};
	end.playerId = winner ? winner->id : to.player.id;
	fillText(end.name, winner ? winner->name : to.player.name);
	end.diamonds = _reward;
	end.rank = 1;
	end.minutes = secondsOpen / 60;
	if (!winner) to.player.diamond += _reward;
	to.send(to.player.values());
	to.send(end);
	_mates = 0;
}

// The player's run is over before the room is. If nobody will overtake him, he is paid by mail.
void Room::leave(Client& to) {
	constexpr int thanks = 108005, diamonds = 1;
	// Mates' points never fall with time, so whoever isn't ahead at the closing second can't
	// overtake before it.
	if (ahead(to.player, secondsOpen).empty()) {
		to.player.mails.reward(thanks, {diamonds, 0, _reward, 0});
		to.send(to.player.news());
	}
	_mates = 0;
}
