#include "fight/plane/PlaneSteering.h"

#include <algorithm>

#include "app/Global.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"

namespace {

constexpr Trail::Distance BEHIND_PLANE{150, 300, 20}, OF_WINGS[] = {{0, 120, 20}, {0, 200, 30}};
constexpr float FRIEND_BEHIND = 260;

// When it has fallen back farther than that.
void bringUp(Node* follower, Vec2 leader, float distance) {
	if (!follower || (leader - follower->pos).length() <= distance) return;
	follower->visible = true;
	follower->pos = leader - Vec2{0, distance};
}

}  // namespace

// ---- following

void Trail::add(Vec2 point) {
	if (point == _last) return;
	_last = point;
	_points.push_back(point);
}

void Trail::follow(Node* follower, Vec2 leader, const Distance& distance) {
	if (!follower) return;
	while (!_points.empty()) {
		const float away = (leader - follower->pos).length();
		if (away < distance.least || (away <= distance.most && _points.size() <= distance.points)) return;
		follower->visible = true;
		follower->pos = _points.front();
		_points.pop_front();
	}
}

// ---- steering

void PlaneSteering::calcPlaneFlyRect() {
	const float height = _plane.getNode()->size().height;
	_flyRect = {RECT_GAME.x + 20, RECT_GAME.y + 20, RECT_GAME.width - 40, RECT_GAME.height - height / 2 - 20};
}

Vec2 PlaneSteering::calcCanFlyPos(Vec2 point) const {
	return {std::clamp(point.x, _flyRect.x, _flyRect.maxX()), std::clamp(point.y, _flyRect.y, _flyRect.maxY())};
}

void PlaneSteering::setNextFlyDelta(Vec2 delta) {
	Node* node = _plane.getNode();
	if (!node) return;
	turn(delta.x);
	node->pos = calcCanFlyPos(node->pos + delta);
	SalamanderWingWalk(node->pos);
	DataPlane* follower = getFriendPlane();
	if (!follower) return;
	follower->_trail.add(node->pos);
	follower->_trail.follow(follower->getNode(), node->pos, BEHIND_PLANE);
	follower->SalamanderWingWalk(follower->position());
}

void PlaneSteering::turn(float dx) {
	const auto* body = dynamic_cast<Skeleton*>(_plane.getNode());
	if (!body || _plane.isSuperOrLeaving() || std::abs(dx) <= PLANE_NOT_MOVE_PIXCEL) return;
	const char* side = dx < 0 ? "Left" : "Right";
	if (!body->movement().starts_with(side)) _plane.playAnimation(side);
}

void PlaneSteering::SalamanderWingWalk(Vec2 leader) {
	const std::vector<Node*> wings = flyingWings();
	for (std::size_t i = 0; i < wings.size(); ++i) {
		_wingTrails[i].add(leader);
		_wingTrails[i].follow(wings[i], leader, OF_WINGS[i]);
	}
}

// ---- who follows

DataPlane* PlaneSteering::getFriendPlane() const {
	return g->_mgrPlane->getDataPlane() == &_plane ? g->_mgrPlane->getFriendDataPlane() : nullptr;
}

std::vector<Node*> PlaneSteering::flyingWings() const {
	Node *first = _plane.wing1.getNode(), *second = _plane.wing2.getNode();
	if (!_plane.isSalamanderWing() || !first || !second) return {};
	return {first, second};
}

std::vector<Node*> PlaneSteering::followers() const {
	std::vector<Node*> all = flyingWings();
	DataPlane* follower = getFriendPlane();
	if (!follower || !follower->getNode()) return all;
	all.push_back(follower->getNode());
	for (Node* wing : follower->flyingWings()) all.push_back(wing);
	return all;
}

void PlaneSteering::placeAll(Vec2 point) {
	_plane.getNode()->pos = point;
	for (Node* follower : followers()) follower->pos = point;
}

void PlaneSteering::placeFollowers() {
	if (_plane.getIsPlaneAppear()) {
		bringUpFollowers();
	} else if (_plane.getIsPlaneInEndSprintByEndless() || g->_mgrBattle->getState() == BattleVictoryFlight) {
		const float y = _plane.position().y;
		for (Node* follower : followers()) {
			follower->visible = true;
			follower->pos.y += y - _ledFrom;
		}
		_ledFrom = y;
	}
}

void PlaneSteering::bringUpFollowers() {
	_trail = {};  // nobody goes back to where the last plane was
	_wingTrails = {};
	const Vec2 leader = _plane.position();
	const std::vector<Node*> wings = flyingWings();
	for (std::size_t i = 0; i < wings.size(); ++i) bringUp(wings[i], leader, OF_WINGS[i].most);
	if (DataPlane* follower = getFriendPlane()) {
		bringUp(follower->getNode(), leader, FRIEND_BEHIND);
		follower->bringUpFollowers();
	}
}
