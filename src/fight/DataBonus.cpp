#include "fight/DataBonus.h"

#include <cmath>
#include <numbers>

#include "app/Global.h"
#include "app/utils/NumberActs.h"
#include "app/utils/RectEx.h"
#include "app/utils/getRand.h"
#include "app/utils/logAt.h"
#include "content/MgrAnimation.h"
#include "engine/core/Random.h"
#include "fight/MgrBonus.h"
#include "fight/NodePool.h"
#include "fight/plane/DataPlane.h"
#include "fight/plane/MgrPlane.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/skills/MgrSkill.h"

namespace {

constexpr float drawnIn = 2000;  // points a second on the way to the plane
constexpr float collected = 50;  // points from the plane
constexpr float toDegrees = 180 / std::numbers::pi_v<float>;

Node* planeNode() {
	DataPlane* plane = g->_mgrPlane->getDataPlane();
	return plane ? plane->getNode() : nullptr;
}

void clearShotsOfSuperPlane(const DataPlane& plane) {
	if (plane.isSuperOrLeaving()) g->_mgrBullet->clearAllBulletHostile();
}

// A coin jumps up and falls off the field.
class DataBonusScore : public DataBonus {
public:
	using DataBonus::DataBonus;
	void pickUp(DataPlane& plane, Vec2 at) const override { plane.doBonusScore(row.v_integer2, row.id_sound, at); }

	void doAction() override {
		constexpr float up = 400, down = -1200, half = RECT_GAME.width / 2;
		Vec2 start = scattered(true);
		if (start.x > half) start.x = half - 10;
		if (start.x < -half) start.x = -half + 10;
		_node->pos = start;
		const float fall = start.y + up * up / -down / 2 + RECT_GAME.height / 2;
		const float seconds = std::sqrt(2 * std::abs(fall / down)) + up / -down;
		_node->run(act::seq({CParabolaMove::create(start, 0, up, down, seconds),
		                     act::call([this] { g->_mgrBonus->onlyDestoryBonus(this); })}));
	}
};

// Bounces off the edges of the field, for as long as nobody comes.
class DataBonusRebound : public DataBonus {
public:
	using DataBonus::DataBonus;

	void doAction() override {
		const Size size = _node->size();
		_inner = {RECT_GAME.x + size.width / 2, RECT_GAME.y + size.height / 2, RECT_GAME.width - size.width,
		          RECT_GAME.height - size.height};
		const Vec2 start = inside(scattered(false));
		_node->pos = start;
		const bool above = start.y >= 0;
		fly(static_cast<float>(above ? getRandRge(210, 330) : getRandRge(240, 300)));
	}

private:
	Vec2 inside(Vec2 p) const {
		return {std::clamp(p.x, _inner.x, _inner.maxX()), std::clamp(p.y, _inner.y, _inner.maxY())};
	}

	void fly(float degrees) {
		const Vec2 from = _node->pos, to = edge(from, degrees);
		const float seconds = (to - from).length() / std::max(row.speed, 1) * getRandRge(80, 100) * 0.01f;
		_node->run(act::seq({act::moveTo(seconds, to), act::call([this, from] { turnRound(from); })}));
	}

	// Where that way leaves the field; an edge that it stands on doesn't count, but throws it back.
	Vec2 edge(Vec2 from, float degrees) const {
		const float angle = degrees / toDegrees;
		const bool edges[4] = {from.x > _inner.x, from.x<_inner.maxX(), from.y> _inner.y, from.y < _inner.maxY()};
		Vec2 way{std::cos(angle), std::sin(angle)};
		if (!edges[way.x < 0 ? RectEx::left : RectEx::right]) way.x = -way.x;
		if (!edges[way.y < 0 ? RectEx::bottom : RectEx::top]) way.y = -way.y;
		Vec2 to = from;
		_inner.calcIntersect(to, from, from + way * LENGTH_GAME_DIAGONAL, edges);
		return inside(to);
	}

	void turnRound(Vec2 from) {
		const Vec2 now = _node->pos;
		if (now.y <= 0 && now.y - _inner.y < 1) _wasBelow = true;
		if (now.y > 0 && _inner.maxY() - now.y < 1) _wasBelow = false;
		fly(GetAngles(from, now));
	}

	// The way on after an edge, which throws it back into the field.
	float GetAngles(Vec2 from, Vec2 to) const {
		const Vec2 way = to - from;
		float angle = std::atan2(way.y, -way.x) * toDegrees;
		if (angle >= -180 && angle <= -80.5f)
			angle += _wasBelow ? 180 : 360;
		else if (angle >= -90.5f && angle <= 0)
			angle = (_wasBelow ? 90 : 270) - angle;
		if (angle >= 0 && angle <= 180 && !_wasBelow) angle += 180;
		return angle;
	}

	RectEx _inner;  // the field, less half its own size
	bool _wasBelow = false;
};

class DataBonusSuper : public DataBonusRebound {
	using DataBonusRebound::DataBonusRebound;
	void pickUp(DataPlane& plane, Vec2 at) const override {
		clearShotsOfSuperPlane(plane);
		plane.doBonusBullet(4, row.id_sound, at, false);
	}
};

class DataBonusUpgrade : public DataBonusRebound {
	using DataBonusRebound::DataBonusRebound;
	void pickUp(DataPlane& plane, Vec2 at) const override {
		clearShotsOfSuperPlane(plane);
		plane.doBonusBullet(1, row.id_sound, at, false);
	}
};

class DataBonusForLiving : public DataBonusRebound {
	using DataBonusRebound::DataBonusRebound;
	bool needsLivingPlane() const override { return true; }
};

class DataBonusShield : public DataBonusForLiving {
	using DataBonusForLiving::DataBonusForLiving;
	void pickUp(DataPlane& plane, Vec2 at) const override {
		plane.doBonusShield(static_cast<float>(row.v_integer2), row.id_sound, at);
	}
};

class DataBonusRescue : public DataBonusForLiving {
	using DataBonusForLiving::DataBonusForLiving;
	void pickUp(DataPlane& plane, Vec2 at) const override { plane.doBonusRescue(row.v_float1, row.id_sound, at); }
};

class DataBonusEnergy : public DataBonusForLiving {
	using DataBonusForLiving::DataBonusForLiving;
	void pickUp(DataPlane& plane, Vec2 at) const override { plane.doBonusEnergy(row.v_integer2, row.id_sound, at); }
};

class DataBonusBomb : public DataBonusRebound {
	using DataBonusRebound::DataBonusRebound;
	void pickUp(DataPlane&, Vec2) const override {}  // bombs are bought, not found
};

class DataBonusDropBox : public DataBonusRebound {
	using DataBonusRebound::DataBonusRebound;
	void pickUp(DataPlane& plane, Vec2) const override { plane.doDropBox(1); }
};

class DataBonusElectromagnetic : public DataBonusForLiving {
	using DataBonusForLiving::DataBonusForLiving;
	void pickUp(DataPlane& plane, Vec2 at) const override {
		plane.doBonusElectromagnetic(static_cast<float>(row.v_integer2), row.id_sound, at);
	}
};

class DataBonusKingLight : public DataBonusRebound {
	using DataBonusRebound::DataBonusRebound;
	void pickUp(DataPlane& plane, Vec2 at) const override { plane.doBonusKingLight(row, at); }
};

class DataBonusSkill : public DataBonusForLiving {
	using DataBonusForLiving::DataBonusForLiving;
	void pickUp(DataPlane& plane, Vec2) const override {
		const InfoSkill* skill = g->_mgrSkill->getInfoSkill(row.v_integer1);
		if (DataSkill* running = g->_mgrSkill->createSkill(skill, {plane.id, CampPlayer}))
			running->execute(DataSkill::Start);
	}
};

template <class T>
std::unique_ptr<DataBonus> of(const InfoBonus& row, Vec2 place) {
	return std::make_unique<T>(row, place);
}

}  // namespace

std::unique_ptr<DataBonus> DataBonus::create(const InfoBonus& row, Vec2 place) {
	constexpr std::unique_ptr<DataBonus> (*kinds[])(const InfoBonus&, Vec2) = {
	    of<DataBonusScore>,           of<DataBonusSuper>,     of<DataBonusUpgrade>, of<DataBonusShield>,
	    of<DataBonusRescue>,          of<DataBonusEnergy>,    of<DataBonusBomb>,    of<DataBonusDropBox>,
	    of<DataBonusElectromagnetic>, of<DataBonusKingLight>, of<DataBonusSkill>};
	const int kind = row.id_bonus_type;
	return kind >= 1 && kind <= static_cast<int>(std::size(kinds)) ? kinds[kind - 1](row, place) : nullptr;
}

Node* DataBonus::getNode() {
	if (_node) return _node;
	const std::string& name = g->_mgrAnimation->findById(row.id_animation);
	if (name.empty()) {
		logAt("IF_NOT", "getNode", 83);
		return nullptr;
	}
	_resource = name;
	_nodeKind = SkeletonNode;
	_node = g->_nodePool->getObject(PooledSkeleton, name, row.id_bonus_type == 1 ? 50 : 3);
	if (auto* skeleton = dynamic_cast<Skeleton*>(static_cast<Node*>(_node))) skeleton->play(STR_STAND);
	return _node;
}

Vec2 DataBonus::scattered(bool forCoins) const {
	const int range = row.range_spread_out;
	if (range < 1) return _place;
	const auto first = static_cast<float>(nextRandom() % (forCoins ? range : 2 * range));
	const auto second = static_cast<float>(nextRandom() % (forCoins ? 2 * range : range));
	return _place + (forCoins ? Vec2{second - range, first} : Vec2{first - range, second});
}

void DataBonus::flyToPlane(bool collectAnyway) {
	const Node* plane = planeNode();
	if (!plane) return;
	_flying = true;
	_node->stopActions();
	const Vec2 to = plane->pos;
	Act* way = act::moveTo((to - _node->pos).length() / drawnIn, to);
	if (collectAnyway)
		_node->run(act::seq({way, act::call([this] { g->_mgrBonus->releaseBonus(this); })}));
	else
		_node->run(act::seq({act::ease(act::Ease::in, way), act::call([this] { chase(); })}));
}

// The plane moves on: goes after it until it is near.
void DataBonus::chase() {
	const Node* plane = planeNode();
	if (!plane) {
		_flying = false;  // rests here until one comes near
		return;
	}
	const float distance = (plane->pos - _node->pos).length();
	if (distance <= collected) return g->_mgrBonus->releaseBonus(this);
	_node->run(act::seq({act::moveTo(distance / drawnIn, plane->pos), act::call([this] { chase(); })}));
}
