/*
 * Plays one requested effect on a pooled skeleton. getNode() takes the skeleton, places it and
 * starts it; from then on the skeleton's own reports drive the object: frame events shake the
 * screen or hide a dead boss, and the end of the movement makes MgrEffect destroy it, whose
 * destructor gives the node back. The sliding kind also moves its node, which must already exist
 * when doAction() runs.
 */
#include "fight/DataEffect.h"

#include <algorithm>
#include <cmath>

#include "app/Global.h"
#include "app/utils/getRand.h"
#include "content/MgrAnimation.h"
#include "fight/NodePool.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"

namespace {

constexpr int shakesScreen = 111;

// Always around the place where scenes rest: two shakes at once would carry the scene away.
void shakeScreen() {
	const Size window = Stage::get()->design();
	const Vec2 rest{window.width / 2, window.height / 2};
	const auto to = [rest](float x, float y) { return act::moveTo(0.05f, rest + Vec2{x, y}); };
	// Five moves of 0.05 seconds each, a quarter of a second in all; the last one ends at rest.
	Stage::get()->running()->run(act::seq({to(0, 25), to(0, -25), to(-25, 0), to(25, 0), to(0, 0)}));
}

}  // namespace

DataEffect::~DataEffect() {
	if (_node) g->_nodePool->returnObject(_resource, _node);
}

Node* DataEffect::getNode() {
	if (_node) return _node;
	const InfoEffect& row = *request.row;
	_resource = g->_mgrAnimation->findById(row.id_animation);
	auto* skeleton = dynamic_cast<Skeleton*>(g->_nodePool->getObject(PooledSkeleton, _resource, 5));
	if (!skeleton) return nullptr;
	_nodeKind = SkeletonNode;
	_node = skeleton;
	skeleton->setScale(row.scale);
	skeleton->pos = request.position + Vec2{row.x_offset, row.y_offset};
	skeleton->onMovement([this](Skeleton*, int kind, const std::string&) {
		// Releasing destroys this object, so nothing of it may be touched afterwards.
		if (kind != Skeleton::started) g->_mgrEffect->releaseEffect(this);
	});
	skeleton->onFrame([this](const BonePose&, const std::string& event, int, int) { onFrameEvent(event); });
	skeleton->play("Stand");
	return _node;
}

bool DataEffect::getIsFollowPlanePos() const {
	const int id = request.row->id;
	return id == ID_DEFFECT_KINGLIGHT_USED || id == ID_DEFFECT_CLEAREBULLET || id == ID_DEFFECT_RELIVE;
}

void DataEffect::onFrameEvent(const std::string& event) const {
	if (request.row->id == shakesScreen && event == "Screen_Shake") shakeScreen();
	if (event != "Play") return;
	DataEnemy* boss = g->_mgrEnemy->findCurrentBoss();
	if (boss && boss->isDead()) boss->getNode()->visible = false;  // behind his explosion
}

DataEffectMoveRandom::DataEffectMoveRandom(const InfoEffectEx& request)
    : DataEffect(request),
      _way(static_cast<Way>(getRangRandom(ToLeft, ToPlane))),
      _speed(std::array{150, 100, 80, 50, 30}[getRangRandom(0, 4)]) {}

void DataEffectMoveRandom::doAction() {
	constexpr float edge = 315, step = 50;  // the plane moves on meanwhile: it is looked for after each step
	float x = _way == ToLeft ? -edge : edge;
	if (_way == ToPlane) {
		DataPlane* plane = g->_mgrPlane->getDataPlane();
		// Without a plane the slide stops here, but the skeleton plays on and still ends the
		// effect.
		if (!plane || !plane->getNode()) return;
		// With the plane at x 200, the warning at 0 and speed 100, this step goes to 50 and takes
		// half a second.
		x = std::clamp(plane->getNode()->pos.x, _node->pos.x - step, _node->pos.x + step);
	}
	const float seconds = std::abs(x - _node->pos.x) / static_cast<float>(_speed);
	_node->run(act::seq({act::moveTo(seconds, {x, _node->pos.y}), act::call([this] {
		                     if (_way == ToPlane) doAction();
	                     })}));
}
