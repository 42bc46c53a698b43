#include "fight/enemy/MgrEnemy.h"

#include "content/readTable.h"

MgrEnemy::MgrEnemy() = default;
MgrEnemy::~MgrEnemy() = default;

bool MgrEnemy::init() {
	_rows = readEnemies();
	_actions = readEnemyActions();
	_bossActions = readEnemyBossActions();
	return true;
}

const InfoEnemy* MgrEnemy::findInfoEnemy(int id) const { return findRow(_rows, id); }
const InfoEnemyAction* MgrEnemy::queryEnemyActionById(int id) const { return findRow(_actions, id); }
const InfoEnemyAction* MgrEnemy::queryEnemyBossActionById(int id) const { return findRow(_bossActions, id); }

// So far no enemy is made.
DataEnemy* MgrEnemy::createEnemy(int) { return nullptr; }
DataEnemy* MgrEnemy::createEnemy(int, Vec2, bool) { return nullptr; }
void MgrEnemy::pushInfoEnemyRandom(const EnemyRandomInfo&) {}
void MgrEnemy::setNextBossInfo(int, bool, Vec2) {}
void MgrEnemy::createNextBoss() {}
void MgrEnemy::releaseEnemy(DataEnemy*) {}
void MgrEnemy::resetEnemy() {}
void MgrEnemy::onUpdateBegin(float) {}
void MgrEnemy::onUpdateEnd(float) {}
void MgrEnemy::calcImpactZone() {}
void MgrEnemy::pauseAllEnemyAnimation(bool) {}
std::vector<DataEnemy*> MgrEnemy::getLiveEnemies() const { return {}; }
DataEnemy* MgrEnemy::findDataEnemy(int) const { return nullptr; }
DataEnemy* MgrEnemy::findCurrentBoss() const { return nullptr; }
bool MgrEnemy::isAllEnemyDead() const { return true; }
bool MgrEnemy::isAllEnemyDeadExceptRandAndMeteo() const { return true; }
DataEnemy* MgrEnemy::doImpact(const Polygon&) const { return nullptr; }
DataEnemy* MgrEnemy::calcNearestEnemy(Vec2, int, int) const { return nullptr; }
DataEnemy* MgrEnemy::calcNearestEnemyByTrack(Vec2) const { return nullptr; }
DataEnemy* MgrEnemy::calcFarestestEnemy(Vec2) const { return nullptr; }
DataEnemy* MgrEnemy::calcNearestEnemyInVerticalDirection(Vec2, bool, float, const DataBullet*) const { return nullptr; }
void MgrEnemy::damageByBom(int) {}
void MgrEnemy::clearAllEnemy(bool, TypeEnemy) {}
void MgrEnemy::SkillclearEnemyByType(TypeEnemy) {}
Node* MgrEnemy::createBloodBar() { return nullptr; }
