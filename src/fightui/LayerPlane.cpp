#include "fightui/LayerPlane.h"

void LayerPlane::onEnter() { LayerBase::onEnter(); }
void LayerPlane::onExit() { LayerBase::onExit(); }
void LayerPlane::addPlane() {}
void LayerPlane::addNewFriendPlane() {}
void LayerPlane::addPlaneForPVP(int, bool) {}
void LayerPlane::setPlaneSkill(EQUIP_USED_GROUP) {}
void LayerPlane::triggerStartBattlePlaneSkill() {}
void LayerPlane::triggerOtherPlaneStartFightSkill() {}
