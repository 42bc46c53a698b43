/*
 * Decides whether a fighter gets a status effect, and keeps the speeds that effects have set for
 * the enemies' shots. The createBuffer() overloads all end in initBuffer(), which finds the
 * fighter, checks him, ends what the new effect rules out and hands the effect over. The list of
 * speeds is shared by the running effects; each change to it is followed by setShotSpeed(), which
 * passes the result to MgrBullet and the screen.
 */
#include "weapons/status/MgrBuffer.h"

#include <algorithm>
#include <limits>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/skills/MgrSkill.h"
#include "weapons/status/BufferKinds.h"

namespace {

constexpr int HARMFUL = 1;  // a Remove_type

// Read in two ways: an effect that is there refuses the other one, and on its arrival it ends the
// other one. With onlyLosses a row is refused just when its num is below 0: BuffUnDefence refuses
// a BuffDefence of -100 and lets one of 100 through.
constexpr struct {
	int keepsAway, other;
	bool onlyLosses;
} immunities[] = {
    {BuffUnImprison, BuffImprison, false}, {BuffUnChaos, BuffChaos, false},    {BuffUnStopFire, BuffStopFire, false},
    {BuffUnSpeed, BuffSpeed, false},       {BuffUnBlood, BuffBlood1, true},    {BuffUnBlood, BuffBlood2, true},
    {BuffUnBlood, BuffBlood3, true},       {BuffUnDefence, BuffDefence, true}, {BuffUnDefence, BuffDefence2, true},
};

BufferHandle* findFighter(const BufferTargetInfo& target) {
	if (target.camp == CampPlayer) return g->_mgrPlane->getDataPlane();
	if (target.camp == CampEnemy) return g->_mgrEnemy->findDataEnemy(target.id);
	return nullptr;
}

bool hasRoom(const BufferHandle& fighter, const InfoBuffType& row) {
	// Counted by the row's id, so two rows of the same State_type don't take each other's room.
	// With repeat 1 and a Repeat_num of 3, a fourth is refused; a repeat above 1 sets no limit.
	const int most = row.repeat == 0 ? 1 : row.repeat == 1 ? row.Repeat_num : std::numeric_limits<int>::max();
	return fighter.countBuffers(row.id) < most;
}

bool isKeptAway(const BufferHandle& fighter, const InfoBuffType& row) {
	if (row.Remove_type == HARMFUL && fighter.getBufferByStateType(BuffInvincible)) return true;
	return std::ranges::any_of(immunities, [&](const auto& immunity) {
		return immunity.other == row.State_type && (row.num < 0 || !immunity.onlyLosses) &&
		       fighter.getBufferByStateType(immunity.keepsAway);
	});
}

}  // namespace

void MgrBuffer::initBuffer(const InfoBuffType* row, const BufferTargetInfo& source, const BufferTargetInfo& target) {
	BufferHandle* fighter = row ? findFighter(target) : nullptr;
	// Has to come before the loop below, so that a refused effect ends none of the others.
	if (!fighter || !hasRoom(*fighter, *row) || isKeptAway(*fighter, *row)) return;
	for (const auto& immunity : immunities)
		if (immunity.keepsAway == row->State_type) fighter->DestoryByStateType(immunity.other);
	auto effect = createBufferItem(row->State_type);
	if (!effect) return;
	// The data must be in place before the fighter owns the effect, since is() finds it by its
	// State_type.
	effect->InitBuffer({*row, source, target});
	fighter->addBuffer(std::move(effect));
}

void MgrBuffer::createBuffer(int buffType, const BufferTargetInfo& source, const BufferTargetInfo& target) {
	initBuffer(g->_mgrSkill->getInfoBuffType(buffType), source, target);
}

void MgrBuffer::createBuffer(const InfoSkill* skill, const BufferTargetInfo& source, const BufferTargetInfo& target) {
	if (!skill) return;
	for (const int id : skill->Buff_id) createBuffer(id, source, target);
}

// Of the kept data only the id and the two fighters are used; the row is looked up again.
void MgrBuffer::createBuffer(const BufferData& data) { createBuffer(data.id, data.source, data.target); }

// ---- the speed of enemies' shots

void MgrBuffer::slowShots(int speed) {
	_shotSpeeds.push_back(speed);
	setShotSpeed();
}

// Takes out one entry, so another effect of equal speed keeps its own. From {500, 300}, freeing
// 300 brings back 500, and freeing 500 leaves 300 in force.
void MgrBuffer::freeShots(int speed) {
	const auto own = std::ranges::find(_shotSpeeds, speed);
	if (own != _shotSpeeds.end()) _shotSpeeds.erase(own);
	setShotSpeed();
}

void MgrBuffer::setShotSpeed() const {
	constexpr int tag = 52014, top = 99999;
	const bool slowed = !_shotSpeeds.empty();
	g->_mgrBullet->setBulletSpeedBuffOn(slowed);
	g->_mgrBullet->setBufferBulletSpeedValue(slowed ? static_cast<float>(_shotSpeeds.back()) / 1000 : 1);

	Node* layer = findScreen(TypeLayerBuffer);
	if (!layer) return;
	// This runs at each change, so without the removal the pictures would pile up.
	layer->removeTag(tag);
	Node* frost = slowed ? Picture::file(std::string(DIR_ANIMATION) + "jiansuhuanjing.png") : nullptr;
	if (frost) layer->add(frost, top, tag);
}
