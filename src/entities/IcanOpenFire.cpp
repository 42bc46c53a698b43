/*
 * Turns bullet groups into lines with a timer each and fires those that are due. _schedule repeats
 * its lines, while _once drops each after its turn; both run through fire(). A line remembers its
 * laser by id, so that a second one waits until the first is gone.
 */
#include "entities/IcanOpenFire.h"

#include "app/Global.h"
#include "app/utils/logAt.h"
#include "fight/battle/MgrBattle.h"
#include "weapons/bullets/DataBullet.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

bool battleRuns() {
	const int state = g->_mgrBattle->getState();
	return state >= 2 && state <= 18;
}

}  // namespace

void IcanOpenFire::append(Schedule& schedule, int groupId) {
	const InfoBulletGroup* group = g->_mgrBullet->findInfoBulletGroupById(groupId);
	if (!group) return;
	for (const InfoWaveInGroup& slot : group->waves) {
		const InfoBulletWave* wave = g->_mgrBullet->findInfoBulletWaveById(slot.id_wave);
		if (!wave) continue;
		// The delays are taken off the starting timer: with a frequency of 2 and delays of 0.5 and
		// 0.3 it starts at 1.2, so the first shot comes after 0.8 and later ones every 2. The
		// lines keep plain pointers to the bullet and wave, which must outlive them.
		for (const int id : wave->bulletIds)
			if (const InfoBullet* bullet = g->_mgrBullet->findInfoBulletById(id))
				schedule.push_back({bullet, wave, slot.offset, bullet->frequency - slot.delay - bullet->delay});
	}
}

void IcanOpenFire::doBulletGroup(int groupId) { append(_schedule, groupId); }

void IcanOpenFire::callBulletGroup(int groupId) { append(_once, groupId); }

void IcanOpenFire::fire(Schedule& schedule, float dt, Node* parent, const Shooter& shooter, bool once) {
	int lastWave = 0;
	std::erase_if(schedule, [&](DataOpenFire& line) {
		line.timer += dt;
		line.elapsed += dt;
		const InfoBulletWave& wave = *line.wave;
		const bool spent =
		    wave.id_bullet_type == StraightBullet && wave.v_float[4] > EPSINON && line.elapsed > wave.v_float[4];
		// Past its time limit a straight wave falls silent, but its line stays in the list.
		if (spent) return false;
		const bool firstOfWave = line.bullet->id_wave != lastWave;
		lastWave = line.bullet->id_wave;
		if (line.timer < line.bullet->frequency) return false;
		// Reset before the checks below, so a line held back by its laser or a failed shot waits a
		// full frequency again.
		line.timer = 0;

		const bool laser = wave.id_bullet_type == LaserBullet;
		if (laser && line.laser && g->_mgrBullet->findDataBullet(line.laser)) return once;
		DataBullet* shot = g->_mgrBullet->createBullet(shooter, *line.bullet, wave, line.offset, firstOfWave);
		if (!shot) {
			logAt("IF_OK", once ? "openFireBySkillCall" : "openFireByAvatar",
			      once ? (laser ? 347 : 357) : (laser ? 126 : 136));
			return once;
		}
		shot->appear(*parent);
		if (laser) line.laser = shot->id;
		return once;
	});
}

void IcanOpenFire::openFire(float dt, Node* parent, const Shooter& shooter) {
	if (battleRuns()) openFireByAvatar(dt, parent, shooter);
}

void IcanOpenFire::openFireByAvatar(float dt, Node* parent, const Shooter& shooter) {
	if (!parent) return;
	fire(_schedule, dt, parent, shooter, false);
	onOpenFire(dt);
}

void IcanOpenFire::openFireBySkillCall(float dt, Node* parent, const Shooter& shooter) {
	if (!parent || !battleRuns()) return;
	fire(_once, dt, parent, shooter, true);
	onOpenFire(dt);
}

void IcanOpenFire::clearBullet() {
	for (const DataOpenFire& line : _schedule)
		if (line.laser) g->_mgrBullet->releaseBullet(g->_mgrBullet->findDataBullet(line.laser), true);
	_schedule.clear();
}

void IcanOpenFire::clearSetId2DataBulletLaser() {
	for (DataOpenFire& line : _schedule) line.laser = 0;
}

// Frees only the first matching line; a group added twice has several.
void IcanOpenFire::earseLaserBullet(int bulletRowId) {
	for (DataOpenFire& line : _schedule)
		if (line.laser && line.bullet->id == bulletRowId) {
			line.laser = 0;
			return;
		}
}
