// The layers of a fight that only hold what the simulation puts there. Their point (0, 0) is the middle of the window,
// and each one's id is its place in the drawing order.
#pragma once

#include "app/frame/LayerBase.h"

class LayerEnemy : public ScreenOf<LayerEnemy, TypeLayerEnemy> {};
class LayerBulletPlane : public ScreenOf<LayerBulletPlane, TypeLayerBulletPlane> {};  // the player's shots
class LayerBulletEnemy : public ScreenOf<LayerBulletEnemy, TypeLayerBulletEnemy> {};  // and the enemies'
class LayerEffect : public ScreenOf<LayerEffect, TypeLayerEffect> {};
class LayerBuffer : public ScreenOf<LayerBuffer, TypeLayerBuffer> {};  // what status effects lay over the whole window
