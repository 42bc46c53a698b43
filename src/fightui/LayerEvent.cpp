#include "fightui/LayerEvent.h"

void LayerEvent::onEnter() { LayerBase::onEnter(); }
bool LayerEvent::onTouchBegan(Touch*, Event*) { return true; }
void LayerEvent::onTouchMoved(Touch*, Event*) {}
void LayerEvent::onTouchEnded(Touch*, Event*) {}
