// A shot in flight: where it came from, where it can be touched and what a hit does. How it flies is its kind's business.
#pragma once

#include <memory>
#include <optional>

#include "entities/IcanHit.h"
#include "entities/IhasId.h"
#include "entities/IhasOwner.h"
#include "entities/InfoBullet.h"

class DataEnemy;
class DataPlane;

// How a shot begins.
struct Shot {
	const Shooter& shooter;
	const InfoBullet& row;
	const InfoBulletWave& wave;
	Vec2 start = {};                      // where its wave leaves, counted from the shooter
	std::optional<Vec2> birthplace = {};  // of splinters: here instead of at the shooter
	bool firstOfWave = false;
};

class DataBullet : public IhasImpactZone, public IcanHit, public IhasOwner, public IhasId {
public:
	static std::unique_ptr<DataBullet> create(const Shot&);  // null for an unknown kind
	explicit DataBullet(const Shot&);

	const InfoBullet& row;  // shared by all shots of a line; the wave holds the kind and its look
	const InfoBulletWave& wave;
	float baseDamage = 0;   // worked out at the first hit
	bool grazed = false;    // it has passed close by the plane, which counts once
	bool released = false;  // out of play; deleted after all walks

	// ---- on the stage
	Node* getNode() override;  // null when its look is no good
	void appear(Node& layer);  // with its trail
	void leave();              // out of play and off the stage
	void calcImpactZone() override;

	// ---- the flight
	virtual bool doAction() = 0;     // starts it; false: who fires has gone
	virtual void onActionDone();     // a leg is over: begins the next one or ends
	virtual void onUpdate(float) {}  // few kinds need it

	// ---- hits
	bool onHit(IhasImpactZone* target, float dt) override;  // shows it and brings its status effects
	void showHit(const IhasImpactZone& target) const;
	Vec2 getImpactPos(const IhasImpactZone& target) const;  // where it enters the target
	virtual bool isOpacityImpact() const { return true; }   // it can be seen well enough to hurt
	virtual bool mayHurt(float /*dt*/) { return true; }     // beams that rest on an enemy do so from time to time
	virtual void doChangeMoveSpeed(bool /*slow*/) {}        // while it is inside an enemy, and when it has left

	bool isKind(std::initializer_list<TypeBullet> kinds) const;
	bool isBlocking() const;  // an enemy's one that stops shots
	bool isFriendPlaneBullet() const { return owner.camp == CampFriend; }

protected:
	std::optional<Vec2> calcPosOwner() const;  // where it is fired from; none when nobody is there any more
	bool takeOff();                            // puts it at its start, turned to where it goes; false: nobody fires
	float up() const { return camp == CampEnemy ? -90 : 90; }  // where its picture looks, in degrees from the right
	float heading() const { return up() - _node->rotation; }   // and where it looks now, when it has been turned
	float wayTo(Vec2 point) const;
	bool hasLeftField(Vec2 at) const;  // nothing of it can be seen there

	// ---- moves, at the speed of its row
	Vec2 along(float degrees, float length) const;
	Vec2 edge(float degrees, float length = INFINITY) const;  // the same, but at most to where it leaves the field
	Act* moveTo(Vec2) const;
	void fly(Act* way);  // and then onActionDone()

	const Vec2 _start;
	const std::optional<Vec2> _birthplace;
	Ptr<Node> _body;  // what the pool has lent; a mask may lie around it
	int _leg = 0;     // so many are behind it

private:
	void tellMissingLook() const;
	void bringBuffs(const DataEnemy&);
	void bringBuffs(const DataPlane&);
};
