// What the game knows of the board: its cells, and the planes, cannons and hotels on it. The server decides all that
// happens there, and the board's screen is the only one that writes and reads this.
#pragma once

#include <array>
#include <cstdint>
#include <deque>
#include <map>
#include <string>
#include <vector>

#include "engine/Engine.h"
#include "net/messages/BaseProps.h"
#include "net/messages/BoardRecords.h"

struct InfoFlyChessCell {
	Vec2 pos;  // on the board's picture
};

class DataFlyChessCell {
public:
	void setInfoFlyChessCell(const InfoFlyChessCell& info) { _info = info; }
	const InfoFlyChessCell& getInfoFlyChessCell() const { return _info; }

	// Who stands there, each once. A record is the `client` of a piece, and its piece takes it out before it goes.
	void setPlaneClient(const LudoPlaneClient*);
	void deletePlaneClient(const LudoPlaneClient*);
	const LudoPlaneClient* getPlaneClient(int n) const;  // null: there are fewer

private:
	InfoFlyChessCell _info;
	std::vector<const LudoPlaneClient*> _occupants;
};

class DataFlyChessBoard {
public:
	static constexpr int side = 15;
	DataFlyChessCell* getCellByPos(int i, int j);  // from the left, from the top; null outside the board
	std::array<DataFlyChessCell, side * side>& cells() { return _cells; }

private:
	std::array<DataFlyChessCell, side * side> _cells;
};

// What the player finds on the way.
struct LudoFind {
	int result = 0;  // other than 0: why he doesn't get it
	std::vector<BaseProps> rewards;
};

// One thing that happens to a piece, at one cell.
struct LudoEvent {
	enum Kind : std::int32_t {
		run,
		knockedOut,
		flownHome,
		hit,
		turnEnded,
		cannonBuilt,
		towerFires,
		cannonAttacked,
		cannonDestroyed,
		left,
		nothing,
		valueChanged,
		hotelBuilt,
		hotelAttacked,
		hotelDestroyed,
		boxFound,
		bonusFound
	};
	std::int32_t kind, mark, index, condition;
	LudoCell cell;
	LudoFind find = {};  // in a chest, or as a bonus
};

struct LudoPlaneClientData {
	int key = 0;
	LudoPlaneClient client{};      // of what is built, the key is also the `uid`
	Node* node = nullptr;          // its picture, while there is one; the screen owns it
	std::deque<LudoEvent> events;  // not over yet
	bool busy = false;             // the first of them is being played
	std::string animation;         // of a plane
};

class MgrFlyChess {
public:
	bool init();

	DataFlyChessCell* getFlyChessCell(int i, int j) { return _board.getCellByPos(i, j); }
	static int getCannonID(int i, int j) { return -10000 - (100 * i + j); }  // the key of what is built there

	// A plane's key is its player's id. An unknown one gets a new, empty piece.
	LudoPlaneClientData& getPlaneClientDataByUID(int key);
	std::map<int, LudoPlaneClientData>& getPlaneClientData() { return _pieces; }
	void resetPlaneClientData();  // all stand still, without pictures: their screen goes
	void deletePlaneClientDataByUID(int key);
	void clearBoard();  // of all pieces and their pictures

	bool getIsStart() const { return _isStart; }
	void setIsStart(bool isStart) { _isStart = isStart; }

private:
	DataFlyChessBoard _board;
	std::map<int, LudoPlaneClientData> _pieces;
	bool _isStart = false;
};
