/*
 * Plays a board game of four planes on a ring of 52 fields, the player's against three run by the
 * server. A roll moves all four at once and changes the board immediately, while the events that
 * show it are queued as finished messages. These go out a little later as time passes, or sooner
 * when the player does something else. Events are numbered, and some name an earlier one as their
 * condition, so the order in which they are queued matters.
 */
#include "Board.h"

#include <algorithm>
#include <iterator>
#include <utility>

#include "Answers.h"
#include "People.h"
#include "engine/core/Clock.h"
#include "events/board/MgrFlyChess.h"
#include "net/MsgReader.h"
#include "net/messages/ActivityRecords.h"
#include "net/messages/DrawRecords.h"

namespace {

constexpr int colours = 4, road = 52, quarter = road / colours;  // each starts a quarter further on
constexpr std::uint32_t others[] = {101, 102, 103};              // Bex, Ivo, Mara

// The first quarter of the road; the others are the same, turned around the middle.
constexpr LudoCell wayOfGreen[quarter] = {{1, 6}, {2, 6}, {3, 6}, {4, 6}, {5, 6}, {6, 5}, {6, 4},
                                          {6, 3}, {6, 2}, {6, 1}, {6, 0}, {7, 0}, {8, 0}};
// Who lands there may build beside the road.
constexpr struct {
	int at;
	LudoCell cell;
	bool isHotel;
} sites[] = {{2, {3, 5}, false}, {7, {5, 3}, false}, {11, {7, 1}, false}, {12, {9, 0}, true}};
constexpr int chestAt = 6, bonusesAt[] = {4, 9};

// Each quarter turns the cell around (7, 7), the middle of 15 by 15 cells: (1, 6) becomes (8, 1).
LudoCell turned(LudoCell cell, int quarters) {
	constexpr int last = 14;
	while (quarters-- > 0) cell = {last - cell.j, cell.i};
	return cell;
}

// A position counts from the colour's own start. Colour 3 at 20 is on spot (39 + 20) mod 52 = 7,
// where it can meet the others.
int onRoad(int colour, int at) { return (colour * quarter + at) % road; }
LudoCell cellOf(int spot) { return turned(wayOfGreen[spot % quarter], spot / quarter); }

}  // namespace

// ---- what the player does

void Board::enter(Client& to) {
	// Waiting events go first, because the answer already shows the board as they leave it.
	tellNow(to);
	MSG_RESP_LUDO_ENTER answer{};
	const auto add = [&answer](int level, int colour, LudoCell at, std::int32_t id) -> LudoPlaneClient& {
		LudoPlaneClient& piece = answer.pieces[answer.count];
		answer.count = answer.count + 1;
		piece = {static_cast<std::int8_t>(level),
		         static_cast<std::int8_t>(colour),
		         static_cast<std::int8_t>(at.i),
		         static_cast<std::int8_t>(at.j),
		         id,
		         {}};
		return piece;
	};
	for (int colour = 0; colour < colours; ++colour) {
		const Person* other = colour ? findPerson(others[colour - 1]) : nullptr;
		LudoPlaneClient& plane =
		    add(other ? other->head : to.player.head, colour, cellOf(onRoad(colour, _planes[colour].at)),
		        other ? static_cast<std::int32_t>(other->id) : to.player.id);
		fillText(plane.name, other ? other->name : to.player.name);
	}
	for (int i = 0; i < std::ssize(_places); ++i) {
		// Places lie quarter by quarter, four in each: number 6 is site 2, turned once. Those not
		// built on are sent too.
		const auto& site = sites[i % std::size(sites)];
		add(_places[i].level, _places[i].owner, turned(site.cell, i / static_cast<int>(std::size(sites))),
		    site.isHotel ? LudoPlaneClient::hotel : LudoPlaneClient::cannon);
	}
	endAfter(answer, answer.pieces, answer.count);
	to.send(answer);
	tellValues(to);
}

void Board::roll(Client& to) {
	constexpr int untilDiceLies = 800;
	tellNow(to);
	Player& player = to.player;
	MSG_RESP_LUDO_ENTER answer{};
	answer.operation = MSG_RESP_LUDO_ENTER::rolled;
	// Goes out like this when no roll is left: with 3 bought today it is -30.
	answer.rolledNumber = -10 * _bought;
	endAfter(answer, answer.pieces, 0);
	if (player.rolls < 1) return to.send(answer);

	--player.rolls;
	// A number from 1 to 6 that was set beforehand replaces the throw, and is cleared so that it
	// counts once.
	const int number = player.dice >= 1 && player.dice <= 6 ? player.dice : throwDice();
	player.dice = 0;
	answer.rolledNumber = number;
	to.send(answer);
	tellRolls(to);
	tellNow(to);
	did(to, DiceRoll);

	fly(to, 0, number);
	for (int colour = 1; colour < colours; ++colour) fly(to, colour, throwDice());
	// The turns are already decided here. Their events wait 800 ms for pass(), unless another
	// action sends them earlier.
	_newsAt = eng::steadyMillis() + untilDiceLies;
}

void Board::buyRoll(Client& to) {
	++_bought;
	++to.player.rolls;
	tellRolls(to);
	tellNow(to);
}

void Board::beginDay() {
	_bought = 0;
	for (Plane& plane : _planes) plane.defence = wholeDefence;
	// Within the same week planes and places stay as they are; the first day of another week
	// clears both.
	if (std::exchange(_week, thisWeek()) == thisWeek()) return;
	_planes = {};
	_places = {};
}

void Board::mend() {
	// A position or owner out of range would later reach past the tables, so such an entry starts
	// afresh.
	for (Plane& plane : _planes)
		if (plane.at < 0 || plane.at >= road) plane = {};
	for (Place& place : _places)
		if (place.owner < 0 || place.owner >= colours) place = {};
}

// ---- a turn

int Board::throwDice() {
	// The product needs 64 bits. A state of 1 becomes 48271, which leaves 1 when divided by 6, so
	// the throw is 2. The state must not be 0, as it would stay there.
	_luck = static_cast<std::uint32_t>(std::uint64_t{_luck} * 48271 % 2147483647);
	return static_cast<int>(_luck % 6) + 1;
}

// It begins when the last turn has ended. The others hurry.
void Board::fly(Client& to, int colour, int steps) {
	constexpr int forwards = 1, fast = 2;
	Plane& plane = _planes[colour];
	bool roundDone = false;
	std::vector<LudoCell> way;
	while (steps-- > 0) {
		plane.at = (plane.at + 1) % road;
		// Passing the start is enough: from 50 a 4 leads over 51, 0 and 1 to 2, and the round is
		// done.
		roundDone |= plane.at == 0;
		way.push_back(cellOf(onRoad(colour, plane.at)));
	}
	// The run waits for the end of the turn before. The next tell() uses the condition up, so this
	// must stand right before it.
	_condition = _turnEnd;
	tell(to, colour, LudoEvent::run, colour ? forwards | fast : forwards, way);
	if (roundDone) setDefence(to, colour, wholeDefence);
	push(to, colour);
	visitPlace(to, colour);
	// A plane that was just sent home stands at 0, where neither chest nor bonus lies.
	if (colour == 0) find(to, roundDone);
	tell(to, colour, LudoEvent::turnEnded, 0, {{}});
	_turnEnd = _index;
}

void Board::push(Client& to, int colour) {
	const int spot = onRoad(colour, _planes[colour].at);
	// Nobody is knocked out on a starting field, which are the spots 0, 13, 26 and 39.
	if (spot % quarter == 0) return;
	for (int other = 0; other < colours; ++other) {
		if (other == colour || onRoad(other, _planes[other].at) != spot) continue;
		_condition = _index;
		goHome(to, other);
	}
}

void Board::visitPlace(Client& to, int colour) {
	constexpr int highest = 5, attack = wholeDefence;
	Plane& plane = _planes[colour];
	const int spot = onRoad(colour, plane.at);
	const auto* site = std::ranges::find(sites, spot % quarter, [](const auto& site) { return site.at; });
	if (site == std::end(sites)) return;
	const int side = spot / quarter;
	// Spot 20 is field 7 of quarter 1, which is site 1, so its place is 1 * 4 + 1 = 5.
	Place& place = _places[side * std::size(sites) + (site - sites)];
	const LudoCell here = cellOf(spot), there = turned(site->cell, side);
	if (place.level == 0 || place.owner == colour) {
		place = {colour, std::min(place.level + 1, highest)};
		return tell(to, colour, site->isHotel ? LudoEvent::hotelBuilt : LudoEvent::cannonBuilt, place.level, {there});
	}
	tell(to, colour, LudoEvent::towerFires, 0, {there, here});
	tell(to, colour, LudoEvent::hit, 0, {here});
	// The shot comes before the plane's own attack: with no defence left it goes home and the
	// building stays. A building whose level is above wholeDefence also stays.
	setDefence(to, colour, std::max(0, plane.defence - place.level));
	if (plane.defence == 0) return goHome(to, colour);
	if (attack < place.level) return;
	tell(to, colour, site->isHotel ? LudoEvent::hotelAttacked : LudoEvent::cannonAttacked, 0, {here, there});
	tell(to, colour, site->isHotel ? LudoEvent::hotelDestroyed : LudoEvent::cannonDestroyed, 0, {there});
	place = {};
}

void Board::goHome(Client& to, int colour) {
	Plane& plane = _planes[colour];
	const LudoCell here = cellOf(onRoad(colour, plane.at));
	plane.at = 0;
	tell(to, colour, LudoEvent::knockedOut, to.player.rolls > 0 ? -1 : _bought, {here, cellOf(onRoad(colour, 0))});
	setDefence(to, colour, wholeDefence);
}

// The game shows only one chest and one bonus of a turn, so that both together make a chest.
void Board::find(Client& to, bool roundDone) {
	Player& player = to.player;
	const int at = _planes[0].at % quarter;
	const bool isBonus = std::ranges::count(bonusesAt, at) > 0;
	MSG_RESP_ACTIVITYREWARD chest{};
	const auto put = [&chest](Pay::Kind kind, int count) { chest.rewards[chest.count++] = prizeOf({kind, count}); };
	if (roundDone) put(Pay::diamonds, 10);
	if (at == chestAt) put(Pay::gold, 500), put(Pay::honour, 10);
	// Just past its start a plane is at 5 at the furthest, so the bonus at 4 is the one that can
	// meet a finished round. The chest then holds 10 diamonds and 100 gold.
	if (isBonus && roundDone) put(Pay::gold, 100);
	for (const BaseProps& reward : chest.rewards)
		if (int* resource = player.resource(static_cast<int>(reward.resType)))
			*resource += static_cast<int>(reward.count);
	if (chest.count > 0) {
		_news.push_back(bytesOf(chest));
		return tell(to, 0, LudoEvent::boxFound, 0, {{}});
	}
	if (!isBonus) return;

	constexpr std::uint32_t aRoll = 32;
	MSG_RESP_OPENBOX bonus{};
	bonus.count = 1;
	const bool isRoll = at == bonusesAt[1];
	bonus.rewards[0] = isRoll ? BaseProps{aRoll, 0, 1} : prizeOf({Pay::gold, 100});
	// Field 9 gives a roll, field 4 gives 100 gold.
	isRoll ? ++player.rolls : player.gold += 100;
	_news.push_back(bytesOf(bonus));
	tell(to, 0, LudoEvent::bonusFound, isRoll, {{}});
	if (isRoll) tellRolls(to);
}

// ---- what the game hears

void Board::setDefence(Client& to, int colour, int defence) {
	constexpr int isDefence = 1;
	_planes[colour].defence = defence;
	if (colour == 0) tell(to, 0, LudoEvent::valueChanged, isDefence, {{0, defence}});
}

void Board::tellValues(Client& to) {
	tellRolls(to);
	setDefence(to, 0, _planes[0].defence);
	tellNow(to);
}

void Board::tellRolls(const Client& to) {
	constexpr int isRolls = 2;
	// The mark says which value has changed; the value itself travels as the second number of a
	// cell.
	tell(to, 0, LudoEvent::valueChanged, isRolls, {{0, to.player.rolls}});
}

void Board::tell(const Client& to, int colour, int kind, int mark, const std::vector<LudoCell>& cells) {
	MSG_RESP_LUDO_EVENT event{};
	event.uid = colour ? static_cast<std::int32_t>(others[colour - 1]) : to.player.id;
	event.eType = kind;
	event.mark = mark;
	event.EventIndex = ++_index;
	event.PreCondition = std::exchange(_condition, 0);
	event.nLen = static_cast<std::int32_t>(cells.size());
	// The cells must fit into the record's array. The longest list is a run's, with one cell for
	// each of up to six steps.
	std::ranges::copy(cells, event.cells);
	endAfter(event, event.cells, cells.size());
	_news.push_back(bytesOf(event));
}

void Board::tellNow(Client& to) {
	if (_news.empty()) return;
	to.send(to.player.values());  // as they are by now
	// The queue is emptied before the first message is sent, so that each goes out once.
	for (const std::string& message : std::exchange(_news, {})) to.connection.send(message);
}

void Board::pass(Client& to) {
	if (eng::steadyMillis() >= _newsAt) tellNow(to);
}
