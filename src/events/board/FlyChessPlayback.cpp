/*
 * Plays the events of the board in order, with a queue for each piece. add() puts them into the
 * queue, and doLudoEvent() works it off from the front through the table of rows, where an event's
 * kind is the index. A row's method returns true when it is done at once, and begin() then takes
 * its events off; false means that it looks after the queue itself, mostly through a flight whose
 * last action resumes the piece. While such a flight lasts, busy keeps add() and update() from
 * starting the next event. An event may also wait for another piece's event, and update() wakes it
 * later.
 */
#include "events/board/FlyChessPlayback.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>
#include <vector>

#include "app/Global.h"
#include "content/MgrSound.h"
#include "events/board/FlyChessPieces.h"
#include "events/board/LayerFlyChess.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"

namespace {

// Either bit, 2 or 4, makes the run fast: mark 3 is fast and forwards, 4 is fast and backwards, 1
// is slow and forwards.
constexpr int superFlight = 6;  // the bits of a run's mark, of which one is enough
constexpr int forwards = 1;

bool isOwn(const LudoPlaneClientData& piece) { return piece.key == static_cast<int>(g->_dataPlayer->playerId); }
// Relies on towers having keys from getCannonID() that are not above 0.
bool isPlane(const LudoPlaneClientData& piece) { return piece.key > 0; }
DataFlyChessCell* cellAt(const LudoCell& cell) { return g->_mgrFlyChess->getFlyChessCell(cell.i, cell.j); }

// A piece stays where it is when it is sent off the board.
Vec2 place(const LudoCell& cell, const LudoPlaneClientData& piece) {
	const DataFlyChessCell* known = cellAt(cell);
	return known ? known->getInfoFlyChessCell().pos : piece.node->pos;
}

// Of a figure that faces right; one that faces up needs a quarter more.
float angleTo(Vec2 way) { return -std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>; }

// What is or can be built there; null off the board.
LudoPlaneClientData* towerAt(const LudoCell& cell) {
	// Asked first, so that no entry is looked up for a place off the board. The entry returned may
	// still have no node, which the callers take as nothing built.
	if (!cellAt(cell)) return nullptr;
	return &g->_mgrFlyChess->getPlaneClientDataByUID(MgrFlyChess::getCannonID(cell.i, cell.j));
}

// A tower's node is the figure itself, while a plane's is a layout that holds the figure under
// this name.
Skeleton* figureOf(const LudoPlaneClientData& piece) {
	if (!piece.node) return nullptr;
	return isPlane(piece) ? piece.node->find<Skeleton>("PlaneAni") : dynamic_cast<Skeleton*>(piece.node);
}

void play(const LudoPlaneClientData& tower, const std::string& movement) {
	if (Skeleton* figure = figureOf(tower)) figure->play(movement);
}

void logEvent(int uid, const LudoEvent& event, bool isOneOfMany) {
	log("addActiveEventElement() int _info->nLen %s 1 =====> _info.uid %d,  _info.eType %d, info->mark %d, "
	    "_info.EventIndex %d, _info.PreCondition %d",
	    isOneOfMany ? ">" : "==", uid, event.kind, event.mark, event.index, event.condition);
}

}  // namespace

struct FlyChessPlayback::Row {
	bool (FlyChessPlayback::*play)(Piece&, const LudoEvent&);
	int events = 1;  // that make it up; it begins when all of them are there
};

// By LudoEvent::Kind.
const FlyChessPlayback::Row FlyChessPlayback::rows[] = {
    {&FlyChessPlayback::doLudoEvent_Run},
    {&FlyChessPlayback::flyHome, 2},
    {&FlyChessPlayback::flyHome, 2},
    {&FlyChessPlayback::hit},
    {&FlyChessPlayback::nothing},
    {&FlyChessPlayback::doLudoEvent_CannonBuild},
    {&FlyChessPlayback::doLudoEvent_Tower2Plane, 2},
    {&FlyChessPlayback::doLudoEvent_Plane2Tower, 2},
    {&FlyChessPlayback::destroy},
    {&FlyChessPlayback::leave},
    {&FlyChessPlayback::nothing},
    {&FlyChessPlayback::doLudoEvent_ValueChange},
    {&FlyChessPlayback::doLudoEvent_CannonBuild},
    {&FlyChessPlayback::doLudoEvent_Plane2Tower, 2},
    {&FlyChessPlayback::destroy},
    {&FlyChessPlayback::findBox},
    {&FlyChessPlayback::findBonus},
};

// ---- the order of events

void FlyChessPlayback::add(const MSG_RESP_LUDO_EVENT& message) {
	Piece& piece = g->_mgrFlyChess->getPlaneClientDataByUID(message.uid);
	if (message.eType == LudoEvent::knockedOut && isOwn(piece)) _screen.setBought(message.mark);
	// With nLen above 1 the message becomes one event per cell, all with the same index; a piece
	// that waits for this index waits until the last of them is gone. Otherwise there is just one
	// event, with the first cell.
	LudoEvent event{message.eType, message.mark, message.EventIndex, message.PreCondition, message.cells[0]};
	const bool isOneOfMany = message.nLen > 1;
	const auto cells = arrived(message, message.cells, isOneOfMany ? message.nLen : 0);
	const std::size_t count = isOneOfMany ? cells.size() : 1;
	for (std::size_t i = 0; i < count; ++i) {
		if (isOneOfMany) event.cell = cells[i];
		if (isOwn(piece)) event.find = _screen.takeFind(event.kind);
		piece.events.push_back(event);
		logEvent(message.uid, event, isOneOfMany);
	}
	if (!piece.busy && piece.node) doLudoEvent(piece);
}

// Needed because finish() resumes only its own piece. One that was held by another piece's event,
// or whose second event came late, is picked up here.
void FlyChessPlayback::update() {
	std::vector<int> idle;  // an event may add and remove pieces
	for (const auto& [key, piece] : g->_mgrFlyChess->getPlaneClientData())
		if (!piece.busy && piece.node && !piece.events.empty()) idle.push_back(key);
	for (const int key : idle) doLudoEvent(g->_mgrFlyChess->getPlaneClientDataByUID(key));
}

// Once begin() returns false the piece isn't touched again, since leave() may have removed it.
void FlyChessPlayback::doLudoEvent(Piece& piece) {
	do stand(piece);
	while (begin(piece));
}

bool FlyChessPlayback::begin(Piece& piece) {
	piece.busy = false;
	if (piece.events.empty()) return false;
	// A copy, because flyHome() empties the front of the queue and still reads the event
	// afterwards.
	const LudoEvent event = piece.events.front();
	// Condition 0 waits for nothing. Another holds the piece as long as an event with that index
	// is in the queue of a piece with a picture.
	if (event.condition != 0 && getActiveEventElement(event.condition) > 0) return false;
	if (event.kind < 0 || event.kind >= std::ssize(rows)) return false;  // an unknown one stops its piece
	const Row& row = rows[event.kind];
	if (std::ssize(piece.events) < row.events) return false;
	if (!(this->*row.play)(piece, event)) return false;  // by now the piece may be gone
	consume(piece, row.events);
	return true;
}

// What has no picture isn't played, and holds nobody.
int FlyChessPlayback::getActiveEventElement(int index) {
	// An event in flight is counted too, as it stays in its queue until finish() takes it off.
	std::ptrdiff_t active = 0;
	for (const auto& [key, piece] : g->_mgrFlyChess->getPlaneClientData())
		if (piece.node) active += std::ranges::count(piece.events, index, &LudoEvent::index);
	return static_cast<int>(active);
}

void FlyChessPlayback::consume(Piece& piece, int events) {
	piece.events.erase(piece.events.begin(), piece.events.begin() + events);
}

// Takes a key and not a reference, as it is called from an action that ends later, and looks the
// piece up afresh.
void FlyChessPlayback::finish(int key, int events) {
	Piece& piece = g->_mgrFlyChess->getPlaneClientDataByUID(key);
	consume(piece, events);
	doLudoEvent(piece);
}

// ---- planes

// Between two steps of a flight it doesn't stop.
void FlyChessPlayback::stand(Piece& piece) {
	// Towers keep their pose, which depends on level and colour.
	if (!isPlane(piece)) return;
	const LudoEvent* next = piece.events.empty() ? nullptr : &piece.events.front();
	// After a slow flight any run goes straight on. After a fast one only another fast run does:
	// mark 3 has bit 2 and flies on, mark 1 has neither bit and the plane stands first.
	const bool fliesOn =
	    next && next->kind == LudoEvent::run && (piece.animation != "Fly_Super" || (next->mark & superFlight));
	if (!fliesOn) animate(piece, "Stand");
}

void FlyChessPlayback::animate(Piece& piece, const char* movement) {
	// The same movement isn't started again, so runs that follow each other show one unbroken
	// flight.
	if (piece.animation == movement) return;
	piece.animation = movement;
	if (Skeleton* figure = figureOf(piece)) figure->play(movement);
}

// The plane's figure faces up. For a target straight above, angleTo() gives -90 and the quarter
// makes it 0; for one to the right it is 0 + 90 = 90, or -90 when flying backwards.
void FlyChessPlayback::turn(Piece& piece, Vec2 target, float seconds, bool backwards) {
	constexpr float quarter = 90, half = 180;
	Skeleton* figure = figureOf(piece);
	const Vec2 way = target - piece.node->pos;
	if (figure) figure->run(act::rotateTo(seconds, angleTo(way) + quarter - (backwards ? half : 0)));
}

void FlyChessPlayback::flash(const char* skeleton, Vec2 at) {
	constexpr int aboveAll = 9999999;
	Skeleton* effect = Skeleton::create(skeleton);
	if (!effect) return;
	effect->pos = at;
	effect->onMovement([](Skeleton* effect, int kind, const std::string&) {
		if (kind == Skeleton::complete) effect->removeFromParent();
	});
	_screen.board().add(effect, aboveAll);
	effect->play("Stand");
}

bool FlyChessPlayback::doLudoEvent_Run(Piece& piece, const LudoEvent& event) {
	DataFlyChessCell* target = cellAt(event.cell);
	// A run to a place off the board is dropped, and the piece stays where it is.
	if (!target) return true;
	piece.busy = true;
	// The old cell is found by the old i and j, so this precedes their change. The new cell gets
	// the piece only on landing; in between it is in neither.
	if (DataFlyChessCell* old = cellAt({piece.client.i, piece.client.j})) old->deletePlaneClient(&piece.client);
	piece.client.i = static_cast<std::int8_t>(event.cell.i);
	piece.client.j = static_cast<std::int8_t>(event.cell.j);

	const bool isFast = event.mark & superFlight;
	const float seconds = isFast ? 0.3f : 0.6f;
	const Vec2 to = target->getInfoFlyChessCell().pos;
	turn(piece, to, seconds, !(event.mark & forwards));
	animate(piece, isFast ? "Fly_Super" : "Fly_Begin");
	piece.node->run(act::seq({act::moveTo(seconds, to), act::call([this, target, key = piece.key] {
		                          target->setPlaneClient(&g->_mgrFlyChess->getPlaneClientDataByUID(key).client);
		                          finish(key, 1);
	                          })}));
	// The event stays at the front until finish(), so whoever waits for it waits for the landing.
	return false;
}

bool FlyChessPlayback::flyHome(Piece& piece, const LudoEvent& event) {
	constexpr float seconds = 3, turnSeconds = 0.5f;
	constexpr int faint = 100, shotDown = 3017;
	// The first event tells where the flight starts, the second where it ends. Both are read
	// before consume() takes them away.
	const Vec2 from = place(event.cell, piece), home = place(piece.events[1].cell, piece);
	consume(piece, 2);  // nobody waits until he is home
	piece.busy = true;
	piece.node->pos = from;
	if (isOwn(piece)) _screen.setLudoTimeBonus();
	if (event.kind == LudoEvent::knockedOut) {
		piece.node->opacity = faint;
		flash("UI_Ludo_Fight_Dead", from);
		if (isOwn(piece)) {
			_screen.showDamage(true);
			g->_mgrSound->playEffect(shotDown);
		}
	}
	turn(piece, home, turnSeconds);
	animate(piece, "Fly_Begin");
	piece.node->run(act::seq({act::moveTo(seconds, home), act::call([this, key = piece.key] {
		                          Piece& piece = g->_mgrFlyChess->getPlaneClientDataByUID(key);
		                          piece.node->opacity = 255;
		                          if (isOwn(piece)) _screen.showDamage(false);
		                          // Not finish(), which would take off events that haven't been
		                          // played: these two went at the start.
		                          doLudoEvent(piece);
	                          })}));
	return false;
}

bool FlyChessPlayback::hit(Piece& piece, const LudoEvent& event) {
	flash("UI_Ludo_Fight_Beat", place(event.cell, piece));
	if (isOwn(piece)) _screen.shake();
	return true;
}

bool FlyChessPlayback::leave(Piece& piece, const LudoEvent&) {
	// The screen lets go of the plane before its entry is deleted.
	if (isOwn(piece)) _screen.setMyPlane(nullptr);
	g->_mgrFlyChess->deletePlaneClientDataByUID(piece.key);
	// True would make begin() take an event from a queue that is gone.
	return false;
}

// ---- cannons and hotels

bool FlyChessPlayback::doLudoEvent_CannonBuild(Piece& piece, const LudoEvent& event) {
	constexpr int built = 3041, highest = 5;
	Piece* tower = towerAt(event.cell);
	if (!tower) return true;
	LudoPlaneClient& record = tower->client;
	const int level = std::clamp(event.mark, 0, highest);
	const bool isNew = !tower->node;
	if (isNew) {
		record = {0,
		          piece.client.colour,
		          static_cast<std::int8_t>(event.cell.i),
		          static_cast<std::int8_t>(event.cell.j),
		          tower->key,
		          {}};
		// Reads the record, so this comes after it is filled in.
		_pieces.creteCannonNode(*tower, event.kind == LudoEvent::hotelBuilt);
	}
	// At level 0 the tower keeps its former colour; from 1 on it takes the builder's.
	if (level >= 1) record.colour = piece.client.colour;
	const int before = std::exchange(record.headOrLevel, static_cast<std::int8_t>(level));
	if (isOwn(piece) && (isNew || before < level)) g->_mgrSound->playEffect(built);
	if (level == 0 && before >= 1) play(*tower, "Stand_0");
	if (level == 0) return true;
	// From 3 down to 2 a red tower plays "Stand_2_Red". From 1 up to 2 it plays "Up_1 to 2_Red",
	// and so it does when 2 stays 2. A jump from 0 to 3 shows only the last step, "Up_2 to 3_Red".
	const std::string movement =
	    before > level ? format("Stand_%d", {level}) : format("Up_%d to %d", {level - 1, level});
	play(*tower, FlyChessPieces::getCannonAniName(movement, record.colour));
	return true;
}

// The entry and its picture remain at level 0, so a later build finds the tower and doesn't make a
// new one.
bool FlyChessPlayback::destroy(Piece&, const LudoEvent& event) {
	Piece* tower = towerAt(event.cell);
	if (!tower) return true;
	tower->client.headOrLevel = 0;
	play(*tower, "Stand_0");
	// Undoes the turn that doLudoEvent_Tower2Plane() gave it.
	if (tower->node && event.kind == LudoEvent::cannonDestroyed) tower->node->rotation = 0;
	return true;
}

// The piece is the plane that is shot at. The tower's figure faces right, so its angle needs no
// quarter. Nothing waits for the shot, and the second event is only taken off with the first.
bool FlyChessPlayback::doLudoEvent_Tower2Plane(Piece& piece, const LudoEvent& event) {
	constexpr float turnSeconds = 0.1f;
	constexpr int highest = 5;
	const Piece* tower = towerAt(event.cell);
	if (!tower || !tower->node) return true;
	tower->node->run(act::rotateTo(turnSeconds, angleTo(piece.node->pos - tower->node->pos)));
	const int level = tower->client.headOrLevel;
	if (level >= 1 && level <= highest)
		play(*tower, FlyChessPieces::getCannonAniName(format("Atk_%d", {level}), tower->client.colour));
	return true;
}

// The first event's cell is where the plane returns to, the second's is the tower. There and back
// take half a second each, and both events stay queued until then. Since the plane comes back, its
// i and j don't change.
bool FlyChessPlayback::doLudoEvent_Plane2Tower(Piece& piece, const LudoEvent& event) {
	constexpr float seconds = 0.5f;
	const Piece* tower = towerAt(piece.events[1].cell);
	if (!tower || !tower->node) return true;
	const Vec2 target = tower->node->pos, back = place(event.cell, piece);
	piece.busy = true;
	turn(piece, target, seconds);
	piece.node->run(act::seq({act::moveTo(seconds, target),
	                          act::callNode([this](Node* plane) { flash("UI_Ludo_Fight_Beat", plane->pos); }),
	                          act::moveTo(seconds, back), act::call([this, key = piece.key] { finish(key, 2); })}));
	return false;
}

// ---- what only the player sees of his own

bool FlyChessPlayback::doLudoEvent_ValueChange(Piece& piece, const LudoEvent& event) {
	constexpr int defence = 1, rolls = 2;
	if (!isOwn(piece)) return true;
	// For these events the cell is no place: its j carries the new value, and the mark tells which
	// value it is.
	if (event.mark == rolls) _screen.setRollsLeft(event.cell.j);
	if (event.mark == defence) _screen.showDefence(event.cell.j);
	return true;
}

// Its content is told before the event, or right behind it.
LudoFind FlyChessPlayback::contentOf(const LudoEvent& event) {
	// A result of 0 without rewards counts as not told yet, so the screen is asked once more, now
	// that the event is played.
	return event.find.result == 0 && event.find.rewards.empty() ? _screen.takeFind(event.kind) : event.find;
}

bool FlyChessPlayback::findBox(Piece& piece, const LudoEvent& event) {
	if (isOwn(piece)) _screen.OpenBox(contentOf(event));
	return true;
}

bool FlyChessPlayback::findBonus(Piece& piece, const LudoEvent& event) {
	if (isOwn(piece)) _screen.OpenBonus(contentOf(event), event.mark);
	return true;
}
