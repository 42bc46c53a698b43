#include "Room.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "Answers.h"
#include "People.h"
#include "engine/core/Clock.h"
#include "net/MsgReader.h"
#include "net/messages/RoomRecords.h"

namespace {

constexpr int secondsOpen = 180, mostMates = 3;
constexpr std::uint32_t curse = 10800001, blame = 10800002;

// What the room-mates do, by the seconds since it was opened.
using Status = MSG_SYNC_Room_Status::Status;
constexpr struct {
	int second, mate;
	Status status;
	std::uint32_t skill;
} events[] = {{8, 0, Status::comes, 0},      {14, 1, Status::comes, 0},     {20, 2, Status::comes, 0},
              {35, 0, Status::stays, curse}, {60, 1, Status::stays, blame}, {90, 2, Status::goes, blame},
              {130, 1, Status::goes, 0},     {160, 0, Status::goes, 0}};

// What a room-mate has scored: as long as he flies, and the first one the most.
std::int64_t pointsOf(int mate, std::int64_t second) {
	std::int64_t flown = 0;
	for (const auto& event : events) {
		if (event.mate != mate || event.second > second) continue;
		if (event.status == Status::comes) flown += second - event.second;
		if (event.status == Status::goes) flown -= second - event.second;
	}
	constexpr int pointsOfSecond = 60;
	return (3 - mate) * pointsOfSecond * flown;
}

}  // namespace

void Room::open(Client& to) {
	_mates = std::min<int>(std::exchange(_ordered, 0), mostMates);
	if (!_mates) return;
	_opened = _now = eng::wallSeconds();
	_points = 0;
	_next = 0;
	_reward = 10;
	MSG_SYNC_Room_Status own{};
	own.playerId = to.player.id;
	own.head = to.player.head;
	fillText(own.name, to.player.name);
	to.send(own);
	MSG_SYNC_Room_Reward reward{};
	reward.seconds = secondsOpen;
	reward.reward = _reward;
	reward.kind = MSG_SYNC_Room_Reward::grown;
	reward.diamonds = 10;
	reward.step = 2;
	to.send(reward);
	sendRank(to);
}

void Room::mend() {
	if (_mates < 0 || _mates > mostMates) *this = {};
}

int Room::placeAt(std::int64_t second) const {
	int place = 1;
	for (int mate = 0; mate < _mates; ++mate) place += pointsOf(mate, second) > _points;
	return place;
}

void Room::sendRank(Client& to) {
	const std::int64_t second = _now - _opened;
	MSG_SYNC_Room_Rank rank{};
	rank.seconds = secondsOpen - second;
	rank.rank = rank.place = placeAt(second);
	rank.pilots = static_cast<std::uint16_t>(_mates + 1);
	if (rank.rank > 1) {
		const int mate = static_cast<int>(rank.rank) - 2;
		const Person& before = people[mate];
		fillText(rank.name, before.name);
		rank.head = before.head;
		rank.score = static_cast<std::uint32_t>(pointsOf(mate, second));
	}
	to.send(rank);
}

void Room::hearScore(Client& to, int points) {
	if (!_mates) return;
	_points = points;
	sendRank(to);
}

void Room::pass(Client& to) {
	if (!_mates) return;
	_now = eng::wallSeconds();
	const std::int64_t second = _now - _opened;
	for (; _next < std::size(events) && events[_next].second <= second; ++_next) {
		const auto& event = events[_next];
		if (event.mate >= _mates) continue;
		const Person& mate = people[event.mate];
		MSG_SYNC_Room_Status status{};
		status.playerId = mate.id;
		status.status = event.status;
		status.head = mate.head;
		status.skillId = event.skill;
		status.target = event.skill ? MSG_SYNC_Room_Status::allButHim : 0;
		fillText(status.name, mate.name);
		to.send(status);
		if (event.status != Status::comes) continue;
		MSG_SYNC_Room_Reward reward{};
		reward.seconds = static_cast<std::uint32_t>(secondsOpen - second);
		reward.reward = _reward += 5;
		reward.kind = MSG_SYNC_Room_Reward::raised;
		fillText(reward.name, mate.name);
		to.send(reward);
	}
	if (second < secondsOpen) return;
	MSG_SYNC_Room_Settle end{};
	const bool first = placeAt(second) == 1;
	end.playerId = first ? to.player.id : people[0].id;
	fillText(end.name, first ? to.player.name : people[0].name);
	end.diamonds = _reward;
	end.rank = 1;
	end.minutes = secondsOpen / 60;
	if (first) to.player.diamond += _reward;
	to.send(to.player.values());
	to.send(end);
	_mates = 0;
}
