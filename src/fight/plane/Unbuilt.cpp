// So far planes only have their interfaces: here are the bodies that are still empty.
#include "app/Global.h"
#include "fight/plane/MgrPlane.h"
#include "player/Item.h"

PlaneGun::PlaneGun(const InfoPlaneGun& gun, int typeId, const Item*) : typeId(typeId), level(1), _gun(gun) {}
void PlaneGun::doBullet(TypeBulletLevel) {}
void PlaneGun::setBulletGroups(const std::string&) {}
Shooter PlaneGun::shooter(TypeCamp camp) const { return {camp, id, typeId, level}; }
Node* DataPlaneWing::getNode() { return nullptr; }
PlaneGuns::PlaneGuns(const PlaneEquipment& e)
    : weapon1st(*e.weapon1st, e.weapon1stItem),
      weapon2nd(*e.weapon2nd, e.weapon2ndItem),
      wing1(*e.wing1, e.wingItem),
      wing2(*e.wing2, e.wingItem) {}
void PlaneGuns::doBullet(TypeBulletLevel) {}
void PlaneGuns::doBulletWings(TypeBulletLevel) {}
void PlaneGuns::fireGuns(float, TypeCamp) {}
void PlaneGuns::openFireByAvatar(float) {}
void PlaneGuns::openFireByWings(Layout*, float) {}
void PlaneGuns::clearBullet() {}
int PlaneGuns::getDbIdById(int) const { return 0; }
std::pair<int, float> PlaneGuns::getInfoTrajectoryById(int) const { return {}; }

Node* DataPlaneArmor::getNode() { return nullptr; }
void DataPlaneArmor::doShield(bool) {}
float DataPlaneArmor::endSeconds() const { return 0; }
void DataPlaneArmor::hideAllArmature() {}
Node* DataPlaneSpeicalShield::getNode() { return nullptr; }
bool DataPlaneSpeicalShield::doTrigger(int) { return false; }
void DataPlaneSpeicalShield::doShield(int) {}
bool DataPlaneSpeicalShield::isInShield() const { return false; }
bool DataPlaneSpeicalShield::isImpact(const Polygon&) const { return false; }
void PlaneShields::addShieldsTo(Node&) {}
void PlaneShields::calcShieldZones(Vec2) {}
void PlaneShields::updateShields(float) {}
void PlaneShields::doBonusShield(float, int, Vec2) {}
void PlaneShields::processBonusShield(float, int, Vec2) {}
void PlaneShields::incShieldTime(float) {}
void PlaneShields::clearShield() {}
void PlaneShields::doBonusElectromagnetic(float, int, Vec2) {}
void PlaneShields::processBonusElectromagnetic(float, int, Vec2) {}
void PlaneShields::clearElectromagneticShield() {}
void PlaneShields::doTriggerSpecialShield(int) {}
bool PlaneShields::isSpecialShielding() const { return false; }
void PlaneShields::doSpecialShielding(int) {}
bool PlaneShields::isImpactSpeicalShield(const Polygon&) const { return false; }

void PlanePowers::addAuraTo(Node&) {}
void PlanePowers::updateSuper(float) {}
void PlanePowers::doSuper(bool, float) {}
void PlanePowers::incSuperTime(float) {}
void PlanePowers::doBonusBullet(int, int, Vec2, bool) {}
void PlanePowers::doBulletAvatar(TypeBulletLevel, float) {}
void PlanePowers::doBonusScore(int, int, Vec2) {}
void PlanePowers::doBonusRescue(float, int, Vec2) {}
void PlanePowers::AddRescue() {}
void PlanePowers::doBonusEnergy(int, int, Vec2) {}
void PlanePowers::doBonusKingLight(const InfoBonus&, Vec2) {}
void PlanePowers::AddKingLight() {}
void PlanePowers::doDropBox(int) {}
void PlanePowers::doBonusBomb(int) {}
void PlanePowers::setBomb(int) {}

void PlaneFlights::addFlamesTo(Node&) {}
void PlaneFlights::doActionAppear(Done) {}
void PlaneFlights::doActionWin(Done) {}
void PlaneFlights::doRelive() {}
void PlaneFlights::doActionAppearByendless(Done, bool) {}
void PlaneFlights::doActionStopSuperByendless(Done) {}
void PlaneFlights::doActionPlayDeadSprint(Done) {}
void PlaneFlights::doActionDead(Done) {}
void PlaneFlights::showSuper() {}
void PlaneFlights::hideSuper() {}

void PlaneSteering::setNextFlyDelta(Vec2) {}
void PlaneSteering::calcPlaneFlyRect() {}
Vec2 PlaneSteering::calcCanFlyPos(Vec2 point) const { return point; }
void PlaneSteering::stopWingMove() {}
void PlaneSteering::setWingPos(Vec2) {}
void PlaneSteering::doSalamanderWingNodeRelease() {}
void PlaneSteering::placeFollowers() {}

bool DataPlaneSkillGroup::AddSkill(const Item*) { return false; }
void DataPlaneSkillGroup::processTime(float) {}
void DataPlaneSkillGroup::processHur(int, EquipType) {}
void DataPlaneSkillGroup::processOffsetBullet(int, EquipType) {}
void DataPlaneSkillGroup::processEatShield() {}
void DataPlaneSkillGroup::processEnterSuper() {}
int DataPlaneSkillGroup::nukeShield() const { return 0; }
bool DataPlaneSkillGroup::isTriggerSalamander() const { return false; }

DataPlane::DataPlane(int group, const PlaneEquipment& e)
    : IhasImpactZone(CampPlayer),
      IhasHP(1),
      PlaneGuns(e),
      PlaneShields(*this, *e.armor),
      PlanePowers(*this),
      PlaneFlights(*this),
      PlaneSteering(*this),
      _group(group) {}
void DataPlane::init(bool) {}
void DataPlane::leave() {}
Node* DataPlane::getNode() { return _node; }
Node* DataPlane::getNodeForAtlas() { return _node; }
Vec2 DataPlane::position() const { return _node ? _node->pos : Vec2{}; }
void DataPlane::calcImpactZone() {}
void DataPlane::playAnimation(const std::string&) {}
bool DataPlane::getPosById(int, Vec2&) const { return false; }
bool DataPlane::isImpactWing(const Polygon&, const DataBullet&) { return false; }
void DataPlane::onUpdate(float) {}
void DataPlane::openFire(float, bool) {}
void DataPlane::onHurt(int damage) { IhasHP::onHurt(damage); }
void DataPlane::addHp(int, bool) {}
void DataPlane::addHpPersent(float) {}
void DataPlane::doActionProtect() {}
void DataPlane::setBulletOnHit() {}
bool DataPlane::isPvpDead() const { return hp < 1; }
void DataPlane::reLive() {}
void DataPlane::reLive(int) {}
int DataPlane::getBalanceCount() { return 0; }
void DataPlane::doEndlessWave(int, int) {}
void DataPlane::postUnlimitRoomRank() {}
const InfoLook* DataPlane::getLookByWeapon1st() const { return nullptr; }
void DataPlane::initDPS(const PlaneEquipment&) {}
void DataPlane::doStopSprintBySkill() {}
void DataPlane::onDead() {}
bool DataPlane::isSparedFrom(int) { return false; }
void DataPlane::tellHit(int, int) {}

void PlaneEnergy::initPowerConst() {}
void PlaneEnergy::initEnergyDiamondMax() {}
void PlaneEnergy::resetEnergy() {}
void PlaneEnergy::setPowerEnergy(float, int) {}

void PlaneReserve::cachePlane(int) {}
void PlaneReserve::initCachePlane(int) {}
const PlaneDataCache* PlaneReserve::getPlaneChangeCacheData(int) const { return nullptr; }
void PlaneReserve::setPlaneChangeCacheBlood(int, int, int) {}
void PlaneReserve::addPlaneCacheBuff(int, const BufferData&) {}
bool PlaneReserve::removePlaneAllCacheDeBuffer(int, int) { return false; }
void PlaneReserve::setPlaneDeadBySuiteId(int) {}
void PlaneReserve::relivePlaneCacheData() {}
void PlaneReserve::reliveAllPlaneCacheData() {}
FighterPlaneObject* PlaneReserve::isPlaneAllDead(int) const { return nullptr; }
FighterPlaneObject* PlaneReserve::getNextPlaneComeUp(bool) { return nullptr; }
void PlaneReserve::changeNextPlaneBySuiteId(int) {}
bool PlaneReserve::changeNextPlaneBySkill() { return false; }

MgrPlane::MgrPlane() = default;
MgrPlane::~MgrPlane() = default;
bool MgrPlane::init() { return readPlanes() && readArmors() && readWeapons1st() && readWeapons2nd() && readWings(); }
DataPlane* MgrPlane::createPlane(int) { return nullptr; }
DataPlane* MgrPlane::createAtlasPlane(int) { return nullptr; }
DataPlane* MgrPlane::findDataPlane(int id) const { return _plane && _plane->id == id ? _plane.get() : nullptr; }
void MgrPlane::releasePlane(bool) {}
void MgrPlane::resetPlane() {}
void MgrPlane::onUpdateBegin(float) {}
void MgrPlane::onUpdateEnd(float) {}
void MgrPlane::calcImpactZone() {}
DataPlane* MgrPlane::createFriendPlane() { return nullptr; }
void MgrPlane::releaseTmpPlane() {}
void MgrPlane::addFriendGodSkillToCurPlane() {}
Skeleton* MgrPlane::getfriendPlaneAvatar(int, int) { return nullptr; }
void MgrPlane::destoryEquItem() {}
