/*
 * Keeps the board's cells and the pieces by key, and passes the server's two kinds of board
 * message on to the screens as notices. A piece is made when its key is first asked for and lasts
 * until it is deleted; a reset keeps it and drops its picture, events and animation. The cells
 * point into records held by the pieces, so a piece must leave the cells before it goes.
 */
#include "events/board/MgrFlyChess.h"

#include <algorithm>

#include "app/Global.h"
#include "net/MessageNotice.h"
#include "net/MgrMsgProcess.h"

// ---- the board

void DataFlyChessCell::setPlaneClient(const LudoPlaneClient* piece) {
	if (!piece) return;
	const bool isThere = std::ranges::any_of(_occupants, [piece](auto* other) { return other->uid == piece->uid; });
	if (!isThere) _occupants.push_back(piece);
}

void DataFlyChessCell::deletePlaneClient(const LudoPlaneClient* piece) {
	if (!piece) return;
	const auto found = std::ranges::find_if(_occupants, [piece](auto* other) { return other->uid == piece->uid; });
	if (found != _occupants.end()) _occupants.erase(found);
}

const LudoPlaneClient* DataFlyChessCell::getPlaneClient(int n) const {
	return n >= 0 && n < std::ssize(_occupants) ? _occupants[n] : nullptr;
}

DataFlyChessCell* DataFlyChessBoard::getCellByPos(int i, int j) {
	// Both are checked one by one: (0, 15) would otherwise give index 15, which is cell (1, 0).
	return i >= 0 && i < side && j >= 0 && j < side ? &_cells[side * i + j] : nullptr;
}

// ---- the pieces

bool MgrFlyChess::init() {
	g->_mgrMsgProcess->handle<MSG_RESP_LUDO_ENTER>(
	    [](const auto& answer) { tellScreens("notification_flychess_ludoenter", answer); });
	g->_mgrMsgProcess->handle<MSG_RESP_LUDO_EVENT>(
	    [](const auto& event) { tellScreens("notification_flychess_ludoevent", event); });
	return true;
}

LudoPlaneClientData& MgrFlyChess::getPlaneClientDataByUID(int key) {
	LudoPlaneClientData& piece = _pieces[key];
	piece.key = key;
	return piece;
}

void MgrFlyChess::resetPlaneClientData() {
	for (auto& [key, piece] : _pieces) {
		piece.node = nullptr;
		piece.events.clear();
		piece.busy = false;
		piece.animation.clear();
	}
}

void MgrFlyChess::clearBoard() {
	while (!_pieces.empty()) deletePlaneClientDataByUID(_pieces.begin()->first);
}

void MgrFlyChess::deletePlaneClientDataByUID(int key) {
	const auto found = _pieces.find(key);
	if (found == _pieces.end()) return;
	if (Node* node = found->second.node) node->removeFromParent();
	// Cells hold pointers to this record, which the erasing below would leave dangling.
	for (DataFlyChessCell& cell : _board.cells()) cell.deletePlaneClient(&found->second.client);
	_pieces.erase(found);
}
