// Puts the pieces' pictures on the board: planes with their pilots, cannons and hotels by their level and colour.
#pragma once

#include <string>

#include "engine/Engine.h"
#include "events/board/MgrFlyChess.h"

class LayerFlyChess;

class FlyChessPieces {
public:
	explicit FlyChessPieces(LayerFlyChess& screen) : _screen(screen) {}

	void setLudoEnter_Enter(const LudoPlaneClient&);  // in place of its old picture
	void creteCannonNode(LudoPlaneClientData&, bool isHotel);

	static std::string getCannonAniName(const std::string& movement, int colour);  // "Stand_3_Red"
	static Vec2 place(int i, int j);                                               // on the board

private:
	void addPlane(const LudoPlaneClient&);
	void addTower(const LudoPlaneClient&, bool isHotel);
	void showOwn(Layout& plane);

	LayerFlyChess& _screen;
};
