/*
 * Takes the shots of a fight from their making to their deletion. add() makes and starts a shot
 * and files it by side; releasing only takes it out of play, and sweep() drops it from its list
 * later. In a frame onUpdateBegin() does the contacts and the clearings asked for, then
 * onUpdateEnd() sweeps, sets the speed and moves the live shots on. The enemies' shots share one
 * ActionRunner, whose time is scaled by that speed.
 */
#include "weapons/bullets/MgrBullet.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <set>

#include "app/Global.h"
#include "app/utils/logAt.h"
#include "content/MgrLook.h"
#include "entities/deleteLater.h"
#include "fight/MgrEffect.h"
#include "fight/plane/MgrPlane.h"
#include "player/DataPlayer.h"
#include "weapons/bullets/contacts.h"

// The ticker's callback holds this manager, so it has to stop first. At shutdown the stage may be
// gone already.
MgrBullet::~MgrBullet() {
	if (Stage* stage = Stage::get()) stage->ticker().stop(_hostileActions);
}

bool MgrBullet::init() {
	logAt("Enter", "init", 273);
	readBullets();
	_hostileActions = make<ActionRunner>();
	// The speed is read in every frame, so a change also reaches shots in flight: at 0.6 a frame
	// of 0.02 seconds counts as 0.012.
	Stage::get()->ticker().eachFrame(_hostileActions, [this](float dt) { _hostileActions->update(dt * _fight.speed); });
	logAt("Leave", "init", 283);
	return true;
}

// ---- coming and going

DataBullet* MgrBullet::createBullet(const Shooter& shooter, const InfoBullet& row, const InfoBulletWave& wave,
                                    Vec2 start, bool firstOfWave) {
	return add({shooter, row, wave, start, {}, firstOfWave});
}

DataBullet* MgrBullet::createChildBullet(const Shooter& shooter, const InfoBullet& row, const InfoBulletWave& wave,
                                         Vec2 birthplace) {
	return add({shooter, row, wave, {}, birthplace});
}

// The order matters: the node gets the enemies' clock before doAction() starts actions on it, and
// the zone is worked out before anybody can meet the shot. One that fails to start leaves again
// and never enters a list. The pointer returned stays good when the list grows, as only the owning
// pointers move.
DataBullet* MgrBullet::add(const Shot& shot) {
	std::unique_ptr<DataBullet> bullet = DataBullet::create(shot);
	if (!bullet || !bullet->getNode()) return nullptr;
	const bool hostile = bullet->camp == CampEnemy;
	if (hostile) bullet->getNode()->useActions(_hostileActions);
	if (!bullet->doAction()) {
		bullet->leave();
		return nullptr;
	}
	bullet->calcImpactZone();
	return (hostile ? _fight.hostile : _fight.friendly).emplace_back(std::move(bullet)).get();
}

// Others may be walking over the shots: it is deleted later.
void MgrBullet::releaseBullet(DataBullet* bullet, bool withEffect) {
	// Null or a second release does nothing. The explosion comes before leave(), while the node
	// still marks the place.
	if (!bullet || bullet->released) return;
	if (withEffect && bullet->camp == CampEnemy)
		g->_mgrEffect->createEffect(bullet->wave.look->id_effect_explosion, bullet->getNode()->pos);
	bullet->leave();
}

void MgrBullet::sweep() {
	for (Bullets* all : {&_fight.friendly, &_fight.hostile, &_fight.fields})
		std::erase_if(*all, [](const auto& bullet) { return bullet->released; });
#ifdef __SANITIZE_ADDRESS__  // those builds look for shots that have lost their node, or share it
	std::set<const Node*> nodes;
	for (const Bullets* all : {&_fight.friendly, &_fight.hostile, &_fight.fields})
		for (const auto& bullet : *all) {
			const Node* node = bullet->getNode();
			// A shot passes when its node hangs in a parent and is new to the set. So whoever
			// creates a shot has to let it appear before the next sweep.
			if (node->parent() && nodes.insert(node).second) continue;
			log("MgrBullet::sweep: shot %d of bullet %d %s its node", bullet->id, bullet->row.id,
			    node->parent() ? "shares" : "has lost");
			std::abort();
		}
#endif
}

DataBullet* MgrBullet::findDataBullet(int id) const {
	for (const Bullets* all : {&_fight.friendly, &_fight.hostile, &_fight.fields})
		for (const auto& bullet : *all)
			if (bullet->id == id) return bullet->released ? nullptr : bullet.get();
	return nullptr;
}

// The list is a copy, so callers may create or release shots while they walk over it. One released
// on the way is still in it, which is why onUpdateEnd() looks again before each update.
std::vector<DataBullet*> MgrBullet::getLiveBullets(bool hostile) const {
	std::vector<DataBullet*> live;
	for (const auto& bullet : hostile ? _fight.hostile : _fight.friendly)
		if (!bullet->released) live.push_back(bullet.get());
	return live;
}

// ---- from frame to frame

void MgrBullet::onUpdateBegin(float dt) {
	// Contacts come first, so a clearing that one of them asks for is done in the same frame. Each
	// request is reset as it is served; one by range waits until there is a plane.
	if (g->_dataPlayer->getSceneKind() == InFight) doImpact(dt);
	if (std::exchange(_fight.clearAll, false)) clearAllBulletHostile();
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (plane && _fight.clearRange > 0)
		clearBulletHostileByRange(std::exchange(_fight.clearRange, 0.0f), plane->position());
}

void MgrBullet::onUpdateEnd(float dt) {
	constexpr std::size_t crowd = 260;
	constexpr float slow = 0.6f;
	sweep();
	// Counted after the sweep, so released shots don't add to the crowd: 260 still fly at full
	// speed, 261 at 0.6. A speed set by a status effect stays as it is.
	if (!_fight.speedIsSet) _fight.speed = _fight.hostile.size() > crowd ? slow : 1;
	for (const bool hostile : {false, true})
		for (DataBullet* bullet : getLiveBullets(hostile))
			if (!bullet->released) bullet->onUpdate(dt);
}

void MgrBullet::calcImpactZone() {
	for (const Bullets* all : {&_fight.friendly, &_fight.hostile})
		for (const auto& bullet : *all) bullet->calcImpactZone();
}

// ---- clearing

void MgrBullet::clearAllBulletHostile() {
	// Moving an electric field out leaves a null in the list. These must be gone before anything
	// else walks it, since the other loops don't check for them.
	for (auto& bullet : _fight.hostile) {
		if (bullet->isKind({ElectronicBullet})) {
			_fight.fields.push_back(std::move(bullet));
		} else {
			releaseBullet(bullet.get(), true);
		}
	}
	std::erase(_fight.hostile, nullptr);
}

void MgrBullet::clearBulletHostileByRange(float range, Vec2 point) {
	for (DataBullet* bullet : getLiveBullets(true))
		if ((bullet->getNode()->pos - point).length() <= range) releaseBullet(bullet, true);
}

void MgrBullet::clearAllBulletFriendly() {
	for (DataBullet* bullet : getLiveBullets(false)) releaseBullet(bullet, true);
	if (DataPlane* plane = g->_mgrPlane->getDataPlane()) plane->clearSetDataOpenFire();
	if (DataPlane* plane = g->_mgrPlane->getFriendDataPlane()) plane->clear1StLaserSetDataOpenFire();
}

void MgrBullet::doClearEnemyBullets(int ownerId) {
	for (DataBullet* bullet : getLiveBullets(true))
		if (bullet->owner.id == ownerId) releaseBullet(bullet, true);
}

// The fresh Fight also takes back speed, aim and pending clearings. The old one goes to
// deleteLater() with its shots, so that a shot whose own method led here isn't deleted while that
// still runs.
void MgrBullet::resetBullet() {
	clearAllBulletFriendly();
	for (const Bullets* all : {&_fight.hostile, &_fight.fields})
		for (const auto& bullet : *all) releaseBullet(bullet.get(), false);
	deleteLater(std::make_unique<Fight>(std::exchange(_fight, {})));  // a hit may end all shots
}

// ---- asking

int MgrBullet::getEnemyBulletNumByDistanceToPlane(float distance) const {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (!plane) return 0;
	const Vec2 middle = plane->world.middle();
	return static_cast<int>(std::ranges::count_if(getLiveBullets(true), [&](DataBullet* bullet) {
		return (bullet->getNode()->pos - middle).length() <= distance;
	}));
}

// A box has to cover the whole column: for x = 100 and a half width of 20 it must reach from 80 or
// less to 120 or more. Distance goes to the box's middle, one on the same level counts, and of two
// equally near the older stays.
DataBullet* MgrBullet::calcNearestEnemyBulletInVerticalDirectionByLaser(Vec2 point, bool upward,
                                                                        float halfWidth) const {
	DataBullet* nearest = nullptr;
	float least = INFINITY;
	for (DataBullet* bullet : getLiveBullets(true)) {
		const Rect& box = bullet->world;
		const float distance = upward ? box.middle().y - point.y : point.y - box.middle().y;
		if (!bullet->isBlocking() || box.x > point.x - halfWidth || box.maxX() < point.x + halfWidth) continue;
		if (distance < 0 || distance >= least) continue;
		least = distance;
		nearest = bullet;
	}
	return nearest;
}
