/*
 * Turns the record of a plane or a tower into a picture on the board. The record's uid tells which
 * of the two it is; the piece's entry is then fetched from the manager, and renew() strips it of
 * its old cell, picture and movement before the new picture is built. At the end the entry's own
 * record, not the one passed in, is handed to the cell. Events queued for the piece are left
 * alone, so playback can go on with them once there is a picture again.
 */
#include "events/board/FlyChessPieces.h"

#include "app/Global.h"
#include "app/utils/uiText.h"
#include "app/widgets/addFigure.h"
#include "app/widgets/putIcon.h"
#include "events/board/LayerFlyChess.h"
#include "heroes/MgrPlayerInfo.h"
#include "hub/city/MgrBuilds.h"
#include "net/MsgReader.h"
#include "player/DataPlayer.h"

namespace {

constexpr int aboveBoard = 999, aboveTowers = 999999;

DataFlyChessCell* cellOf(const LudoPlaneClient& record) { return g->_mgrFlyChess->getFlyChessCell(record.i, record.j); }

// Takes the piece from the cell where it stands, with its picture, and gives it the new record.
void renew(LudoPlaneClientData& piece, const LudoPlaneClient& record) {
	// Comes before the record is replaced, since the old i and j lead to the cell that has to let
	// go of it.
	if (DataFlyChessCell* old = cellOf(piece.client)) old->deletePlaneClient(&piece.client);
	if (piece.node) piece.node->removeFromParent();
	piece.node = nullptr;
	piece.busy = false;  // what was being played went with the picture
	piece.animation.clear();
	piece.client = record;
	// Hotels share one uid and cannons another, so only the key tells one tower from the next.
	piece.client.uid = piece.key;
}

}  // namespace

// A colour outside 0 to 3 leaves the underscore with nothing behind it: "Stand_3_".
std::string FlyChessPieces::getCannonAniName(const std::string& movement, int colour) {
	constexpr const char* colours[] = {"Green", "Red", "Yellow", "Blue"};
	return movement + "_" + (colour >= 0 && colour < 4 ? colours[colour] : "");
}

Vec2 FlyChessPieces::place(int i, int j) {
	const DataFlyChessCell* cell = g->_mgrFlyChess->getFlyChessCell(i, j);
	return cell ? cell->getInfoFlyChessCell().pos : Vec2{};
}

void FlyChessPieces::setLudoEnter_Enter(const LudoPlaneClient& record) {
	// addPlane() relies on this check, as it uses the cell at its end without asking again.
	if (!cellOf(record)) return;
	if (record.uid == LudoPlaneClient::hotel || record.uid == LudoPlaneClient::cannon)
		return addTower(record, record.uid == LudoPlaneClient::hotel);
	addPlane(record);
}

// ---- what is built

void FlyChessPieces::addTower(const LudoPlaneClient& record, bool isHotel) {
	// The key is reckoned from the cell, so another record for the same cell renews the tower
	// there.
	LudoPlaneClientData& piece = g->_mgrFlyChess->getPlaneClientDataByUID(MgrFlyChess::getCannonID(record.i, record.j));
	renew(piece, record);
	creteCannonNode(piece, isHotel);
}

// Playback calls this too, for a tower built during the game. It reads place, level and colour
// from piece.client, which must be filled in before. If there is no figure, node stays null and
// the cell isn't told.
void FlyChessPieces::creteCannonNode(LudoPlaneClientData& piece, bool isHotel) {
	constexpr int highest = 5;
	const LudoPlaneClient& record = piece.client;
	const char* name = isHotel ? "UI_Ludo_Map_Hotel_All" : "UI_Ludo_Map_Cannon_All";
	Skeleton* figure = addFigure(_screen.board(), name, place(record.i, record.j), aboveBoard);
	if (!figure) return;
	figure->name = "PlaneAni";
	figure->userData = piece.key;
	const int level = record.headOrLevel;
	if (level == 0) figure->play("Stand_0");
	if (level >= 1 && level <= highest) figure->play(getCannonAniName(format("Stand_%d", {level}), record.colour));
	piece.node = figure;
	if (DataFlyChessCell* cell = cellOf(record)) cell->setPlaneClient(&record);
}

// ---- planes

void FlyChessPieces::addPlane(const LudoPlaneClient& record) {
	constexpr const char* figures[] = {"UI_Ludo_Fight_Green", "UI_Ludo_Fight_Red", "UI_Ludo_Fight_Yellow",
	                                   "UI_Ludo_Fight_Blue"};
	LudoPlaneClientData& piece = g->_mgrFlyChess->getPlaneClientDataByUID(record.uid);
	renew(piece, record);

	auto* plane = _screen.root().ui<Layout>("Panel_Fight").clone<Layout>();
	plane->anchor = {0.5f, 0.5f};
	plane->pos = place(record.i, record.j);
	plane->userData = piece.key;
	auto& head = plane->ui<Widget>("Panel_Head");
	head.z = aboveBoard;
	putIcon(g->_mgrPlayerInfo->getPlayerHeadIconID(record.headOrLevel), head);
	auto& name = plane->ui<TextBox>("Label_Name");
	setInLine(name, fieldText(record.name));
	name.ground = {4, 14, 34, 210};  // it lies across the edges of two cells
	if (record.colour >= 0 && record.colour < 4) {
		const Vec2 middle{plane->size().width / 2, plane->size().height / 2};
		if (Skeleton* figure = addFigure(*plane, figures[record.colour], middle, -1)) {
			figure->name = "PlaneAni";
			figure->play("Stand");
		}
	}
	// Agrees with what the figure plays, so that animate() doesn't start it over.
	piece.animation = "Stand";
	_screen.board().add(plane, aboveTowers);
	piece.node = plane;
	if (piece.key == static_cast<int>(g->_dataPlayer->playerId)) showOwn(*plane);
	cellOf(record)->setPlaneClient(&piece.client);
}

void FlyChessPieces::showOwn(Layout& plane) {
	const MSG_RESP_CITYINFO& city = g->_mgrBuilds->getbuildMsgInfo();
	const Vec2 middle{plane.size().width / 2, plane.size().height / 2};
	if (Skeleton* light = addFigure(plane, "UI_Ludo_Map_FightLight", middle, -2)) light->play("Stand");
	_screen.setMyPlane(&plane);
	_screen.showDamage(false);
	_screen.setLudoTimeBonus();
	_screen.root().ui<TextBox>("Panel_Button_Fight>Label_AtkValue").set(std::to_string(city.armory));
	_screen.showDefence(city.star);
}
