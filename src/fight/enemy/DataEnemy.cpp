#include "fight/enemy/DataEnemy.h"

// So far no enemy is made.
std::unique_ptr<DataEnemy> DataEnemy::create(const InfoEnemy&) { return nullptr; }
DataEnemy::DataEnemy(const InfoEnemy& row) : IhasImpactZone(CampEnemy), IhasHP(row.hp), row(row) {}
Node* DataEnemy::getNode() { return _node; }
void DataEnemy::calcImpactZone() {}
Vec2 DataEnemy::getActionBonePos() const { return {}; }
bool DataEnemy::init() { return true; }
void DataEnemy::doAction() {}
void DataEnemy::onUpdate(float) {}
void DataEnemy::onHurt(int damage) { IhasHP::onHurt(damage); }
void DataEnemy::setBloodPercent() {}
void DataEnemy::addBullet(int) {}
void DataEnemy::callEnemyGroup(int) {}
void DataEnemy::onDead() {}
void DataEnemy::tellHit(int, int) {}
