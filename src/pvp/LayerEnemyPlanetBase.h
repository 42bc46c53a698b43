// The planet of the player who is to be raided. So far nothing creates it.
#pragma once

#include "app/frame/LayerBase.h"
#include "net/MsgHead.h"

class LayerEnemyPlanetBase : public ScreenOf<LayerEnemyPlanetBase, TypeLayerEnemyPlanetBase> {
public:
	void setPvpJoinData(const MsgHead& /*MSG_RESP_JOIN_PVP*/) {}
};
