#include "fightui/LayerEvent.h"

#include "app/Global.h"
#include "app/scenes/SceneFight.h"
#include "content/MgrSetting.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerFightControl.h"
#include "fightui/LayerGuiFight.h"

namespace {

constexpr Vec2 ringCorner{100, -250};  // right of it and below lies the ring of planes

DataPlane* plane() { return g->_mgrPlane->getDataPlane(); }

// The step that the plane makes when the finger makes this one.
Vec2 disturbed(const DataPlane& plane, Vec2 step) {
	const Vec2 more{plane.getBufferNumByStateType(BuffSpeed, step.x), plane.getBufferNumByStateType(BuffSpeed, step.y)};
	return (step + more) * (plane.getBufferByStateType(BuffChaos) ? -1 : 1);
}

}  // namespace

void LayerEvent::onEnter() {
	LayerBase::onEnter();
	touch(true, false);
}

bool LayerEvent::onTouchBegan(Touch*, Event*) {
	_pressedAt = wallSeconds();
	return true;
}

DataPlane* LayerEvent::steered() {
	DataPlane* flying = plane();
	const bool may = flying && !SceneFight::held() && g->_mgrBattle->maySteer();
	return may && !flying->getBufferByStateType(BuffImprison) ? flying : nullptr;
}

void LayerEvent::bringPlaneTo(Vec2 windowPoint) {
	DataPlane* flying = steered();
	Node* node = flying ? flying->getNode() : nullptr;
	if (node && node->parent()) flying->setNextFlyDelta(node->parent()->toNode(windowPoint) - node->pos);
}

bool LayerEvent::liesOnPlane(Vec2 windowPoint) {
	constexpr float reach = 60;
	DataPlane* flying = steered();
	const Node* layer = flying && flying->getNode() ? flying->getNode()->parent() : nullptr;
	return layer && (layer->toNode(windowPoint) - flying->position()).length() < reach;
}

void LayerEvent::onTouchMoved(Touch* touch, Event*) {
	DataPlane* flying = steered();
	if (!flying) return;
	flying->setNextFlyDelta(disturbed(*flying, touch->delta()));
	const Vec2 place = flying->position();
	const bool coversRing = place.x > ringCorner.x && place.y < ringCorner.y;
	if (auto* hud = findScreen<LayerGuiFight>()) hud->setChangePlaneStatue(!coversRing);
}

void LayerEvent::onTouchEnded(Touch*, Event*) {
	if (!opensControl()) return;
	if (auto* control = findScreen<LayerFightControl>()) control->onShowControl();
}

bool LayerEvent::opensControl() const {
	constexpr int longPress = 1;  // seconds
	return g->_mgrSetting->getFightControlValue() == FightControlOn && LayerGuiFight::mayAct() &&
	       wallSeconds() - _pressedAt >= longPress;
}
