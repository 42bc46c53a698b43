// Plays what the server tells about the board: each piece's events one after another, those of different pieces side by
// side. An event may wait until another one, of any piece, is over.
#pragma once

#include "events/board/MgrFlyChess.h"

class FlyChessPieces;
class LayerFlyChess;

class FlyChessPlayback {
public:
	FlyChessPlayback(LayerFlyChess& screen, FlyChessPieces& pieces) : _screen(screen), _pieces(pieces) {}

	void add(const MSG_RESP_LUDO_EVENT&);
	void update();  // each frame: begins what has waited

private:
	using Piece = LudoPlaneClientData;
	struct Row;
	static const Row rows[];

	void doLudoEvent(Piece&);  // the next one, and all that take no time
	bool begin(Piece&);        // true: it is over already
	void stand(Piece&);
	static int getActiveEventElement(int index);  // how many events with this index aren't over yet
	static void consume(Piece&, int events);
	void finish(int key, int events);

	// What happens, by kind. True: it takes no time, or has no time to take.
	bool doLudoEvent_Run(Piece&, const LudoEvent&);
	bool flyHome(Piece&, const LudoEvent&);
	bool hit(Piece&, const LudoEvent&);
	bool nothing(Piece&, const LudoEvent&) { return true; }
	bool doLudoEvent_CannonBuild(Piece&, const LudoEvent&);
	bool doLudoEvent_Tower2Plane(Piece&, const LudoEvent&);
	bool doLudoEvent_Plane2Tower(Piece&, const LudoEvent&);
	bool destroy(Piece&, const LudoEvent&);
	bool leave(Piece&, const LudoEvent&);
	bool doLudoEvent_ValueChange(Piece&, const LudoEvent&);
	LudoFind contentOf(const LudoEvent&);
	bool findBox(Piece&, const LudoEvent&);
	bool findBonus(Piece&, const LudoEvent&);

	void turn(Piece&, Vec2 target, float seconds, bool backwards = false);
	void animate(Piece&, const char* movement);
	void flash(const char* skeleton, Vec2 at);  // plays it once

	LayerFlyChess& _screen;
	FlyChessPieces& _pieces;
};
