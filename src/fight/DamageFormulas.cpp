#include "fight/DamageFormulas.h"

// So far every hit does the same.
bool DamageFormulas::init() { return true; }
int DamageFormulas::getDamage(DataBullet&, const InfoEnemy&, bool, int) const { return 1; }
int DamageFormulas::calcDamage(DataBullet&, const InfoEnemy&) const { return 1; }
float DamageFormulas::calcBaseDamage(DataBullet&) const { return 1; }
int DamageFormulas::calcBomDamage() const { return 1; }
float DamageFormulas::getBossForces() const { return 0; }
const InfoFormulas* DamageFormulas::findInfoFormulas(int, int) const { return nullptr; }
