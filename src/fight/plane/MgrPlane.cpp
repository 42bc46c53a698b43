/*
 * Makes, drives and releases the player's plane and the friend's plane beside it. Equipment is
 * gathered slot by slot from items and table rows, and a plane is made only when it is complete.
 * In a frame onUpdateBegin() handles death, buffers, skills and warnings; onUpdateEnd() then fires
 * the guns and settles the collision with an enemy. Planes go through release(), which takes them
 * off the stage before they are deleted. The count of revivals outlives a single plane and starts
 * over in resetPlane().
 */
#include "fight/plane/MgrPlane.h"

#include <algorithm>
#include <cstdlib>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/utils/logAt.h"
#include "content/DB_TableList.h"
#include "content/MgrAnimation.h"
#include "content/MgrConst.h"
#include "content/MgrLook.h"
#include "entities/deleteLater.h"
#include "events/shop/MgrShop.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/createSkeleton.h"
#include "hub/stages/MgrTollgate.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "pvp/MgrBattlePVP.h"
#include "weapons/bullets/MgrBullet.h"
#include "weapons/skills/MgrSkill.h"
#include "weapons/status/MgrBuffer.h"

namespace {

constexpr int RANDDOMITEM = 120012;           // the item type that lends a part for the endless mode
constexpr int FRIEND_GOD_SKILLS = 100000000;  // between a god's skill and the same one of a friend's god
constexpr int TAG_LOW_HP = 199999;
constexpr int ANIMATION_NEAR = 35013;
constexpr char NEAR_EFFECT[] = "NearPlaneEffect";

bool inEndlessFight() {
	return g->_dataPlayer->getSceneKind() == InFight && g->_mgrBattle->getTypeBattle() == TollgateEndless;
}

void release(std::unique_ptr<DataPlane>& plane) {
	if (!plane) return;
	// leave() needs the whole object, so it comes first. Deletion is put off because the release
	// may have been caused by the plane's own code, which still has to return.
	plane->leave();
	deleteLater(std::move(plane));
}

}  // namespace

MgrPlane::MgrPlane() = default;
MgrPlane::~MgrPlane() = default;

bool MgrPlane::init() {
	logAt("Enter", "init", 291);
	const struct {
		bool (PlaneTables::*read)();
		int line;
	} tables[] = {{&MgrPlane::readPlanes, 294},
	              {&MgrPlane::readArmors, 297},
	              {&MgrPlane::readWeapons1st, 300},
	              {&MgrPlane::readWeapons2nd, 303},
	              {&MgrPlane::readWings, 306}};
	// Stops at the first table that fails; the later ones aren't read, and the power constants are
	// set up only when all are there.
	const auto* missing = std::ranges::find_if(tables, [this](const auto& table) { return !(this->*table.read)(); });
	const bool complete = missing == std::end(tables);
	if (complete) {
		initPowerConst();
	} else {
		logAt("IF_NOT", "init", missing->line);
	}
	logAt("Leave", "init", 311);
	return complete;
}

// ---- planes

void MgrPlane::equip(PlaneEquipment& plane, const Item* item) const {
	// No item leaves the slot as it was. A second item for the same slot replaces the first, which
	// is how a lent item takes the place of the player's own.
	if (!item) return;
	const int type = static_cast<int>(item->getAttr(AttrTypeId));
	switch (item->slot()) {
		case EquipFighter:
			plane.weapon1stItem = item;
			plane.weapon1st = findWeapon1st(type);
			break;
		case EquipTurret:
			plane.weapon2ndItem = item;
			plane.weapon2nd = findWeapon2nd(type);
			break;
		case EquipArmor:
			plane.armorItem = item;
			plane.armor = findArmor(type);
			break;
		case EquipWingman:
			plane.wingItem = item;
			plane.wing1 = findWing(type, 1);
			plane.wing2 = findWing(type, 2);
			break;
		default:
			log("Server My Equip Info: id=%d, Type(3.4.5.6)=%d, Name=%s", type, item->slot(), item->getName().c_str());
	}
}

PlaneEquipment MgrPlane::equipmentOf(const FighterPlaneObject& owner) const {
	PlaneEquipment plane;
	for (const EquipType slot : {EquipFighter, EquipTurret, EquipArmor, EquipWingman})
		equip(plane, owner.getComponent(slot));
	return plane;
}

DataPlane* MgrPlane::createPlane(int number) {
	// The former plane goes even if no new one can be made below, so after a null result there is
	// no plane at all.
	releasePlane();
	auto& groups = g->_dataPlayer->getFighterPlaneForceManager();
	const FighterPlaneObject* owner = nullptr;
	if (number == -1) {
		owner = groups.getFighterPlane(static_cast<EQUIP_USED_GROUP>(settings::getInt("EquipUsedGroup", 1)));
		// Falls back to the first complete group. If the saved group is 3 and groups 3 and 1 are
		// incomplete but 2 is complete, group 2 flies. A number given by the caller gets no such
		// replacement.
		for (int other = Group1; other <= Group4 && !(owner && owner->IsIntegral()); ++other)
			owner = groups.getFighterPlane(static_cast<EQUIP_USED_GROUP>(other));
	} else {
		owner = groups.getFighterPlane(static_cast<EQUIP_USED_GROUP>(number));
	}
	if (!owner || !owner->IsIntegral()) return nullptr;

	PlaneEquipment equipment = equipmentOf(*owner);
	if (inEndlessFight()) {
		// The equipment holds bare pointers, so the lent item is kept in a member instead of a
		// local. If nothing is lent, equip() ignores the null.
		_randItem = createRandItem();
		equip(equipment, _randItem.get());
	}
	if (!equipment.isComplete()) return nullptr;
	group = owner->getGroupId();
	initEnergyDiamondMax();
	_fight.plane = std::make_unique<DataPlane>(owner->getGroupId(), equipment);
	return getDataPlane();
}

DataPlane* MgrPlane::createAtlasPlane(int wingTypeId) {
	const FighterPlaneObject* owner = g->_dataPlayer->getFighterPlaneForceManager().getCurPlane();
	if (!owner || !owner->IsIntegral()) return nullptr;
	PlaneEquipment equipment = equipmentOf(*owner);
	equipment.wing1 = findWing(wingTypeId, 1);
	equipment.wing2 = findWing(wingTypeId, 2);
	if (!equipment.isComplete()) return nullptr;
	// Released only now that the new equipment is known to be complete; a wing type without rows
	// leaves the present plane as it is.
	releasePlane();
	_fight.plane = std::make_unique<DataPlane>(owner->getGroupId(), equipment);
	return getDataPlane();
}

DataPlane* MgrPlane::findDataPlane(int id) const {
	return _fight.plane && _fight.plane->id == id ? _fight.plane.get() : nullptr;
}

void MgrPlane::releasePlane() {
	release(_fight.plane);
	g->_mgrBullet->clearAllBulletFriendly();
}

void MgrPlane::resetPlane() {
	releasePlane();
	release(_fight.friendPlane);
	// Both planes have to be released before this line. Assigning over them would delete them at
	// once, without leave().
	_fight = {};
	reliveCount = 0;
	resetEnergy();
	resetReserve();
}

// ---- each frame

void MgrPlane::calcImpactZone() {
	if (_fight.plane) _fight.plane->calcImpactZone();
}

void MgrPlane::onUpdateBegin(float dt) {
	DataPlane* plane = getDataPlane();
	if (!plane) return;
	// A plane without hit points gets no further update, so neither its buffers nor its skills run
	// in this frame.
	if (plane->hp < 1) return plane->die();
	plane->onUpdate(dt);
	plane->skills.processTime(dt);
	DataPlane::_mgrDataSkillTrigger.onUpdate(dt);
	doNearEnemyPlayEffect();
	showHPLowWarning();
	setPowerEnergy(dt, 0);
}

void MgrPlane::onUpdateEnd(float dt) {
	// The friend's plane depends on the player's: once that is down, it doesn't fire either.
	if (!_fight.plane || _fight.plane->hp < 1) return;
	_fight.plane->openFire(dt, false);
	if (_fight.friendPlane) _fight.friendPlane->openFire(dt, true);
	doImpact();
}

void MgrPlane::doImpact() {
	// Needs a plane; onUpdateEnd() has tested for it.
	DataPlane& plane = *_fight.plane;
	const bool shielded = plane.isShieldOn();
	// Protection after a hit also keeps the plane from ramming, but a shield overrides this: a
	// shielded plane strikes enemies even while it blinks.
	if (!shielded && plane.isProtecting()) return;
	DataEnemy* enemy = g->_mgrEnemy->doImpact(plane.outline);
	if (!enemy || (shielded && enemy->isRandomMissle())) return;
	const std::int64_t now = wallSeconds();
	// The waiting time is kept by the enemy, so touching one over many frames doesn't count as a
	// blow in each, and another enemy can still collide.
	if (!enemy->canImpact(now)) return;
	enemy->setImpactByPlaneTime(now);

	const float factor = shielded ? g->_mgrConst->real(1119, 1) : 1;
	// The constant strengthens only a shielded blow, and without its row the factor is 1. An
	// impact of 200 at a factor of 1.5 makes 300.
	const int toEnemy = static_cast<int>(plane.getdamageImpact() * factor);
	// A shield doesn't keep the enemy's buffer away, only the electromagnetic state does.
	if (enemy->row.buff > 0 && !plane.isElectromagneticOn())
		g->_mgrBuffer->createBuffer(enemy->row.buff, {}, {CampPlayer, 0, plane.id, 0});
	if (const InfoSkill* skill = g->_mgrSkill->getInfoSkill(plane.getIsImpactBuff()))
		g->_mgrBuffer->createBuffer(skill, {CampPlayer, 3, plane.id, toEnemy}, {CampEnemy, 1, enemy->id, 0});
	const int level = g->_mgrBattlePVP->getFightingBoss().level;
	// The boss level raises the damage step by step: 100 with a growth of 20 makes 200 at level 5.
	// Behind a shield the plane loses nothing, while the enemy is hurt either way.
	if (!shielded) plane.doHurt(enemy->row.damage_impact + level * enemy->row.damage_impact_growth, enemy->id);
	enemy->doHurt(toEnemy, plane.id);
}

void MgrPlane::showHPLowWarning() {
	Node* layer = findScreen(TypeLayerEffect);
	if (!layer) return;
	Node* warning = layer->child(TAG_LOW_HP);
	if (!warning) {
		warning = Picture::file(std::string(DIR_ANIMATION) + "canxuehuangjing.png");
		if (!warning) return;
		layer->add(warning, 99998, TAG_LOW_HP);
	}
	const DataPlane& plane = *_fight.plane;
	// Divided as a real number, so that odd values aren't rounded down: with hp 2 of 5 the warning
	// shows, as 2 is less than 2.5.
	warning->visible = plane.hp < plane.maxHp / 2.0;
}

void MgrPlane::doNearEnemyPlayEffect() {
	constexpr float far = 380;
	Node* node = _fight.plane->getNode();
	if (!node) return;
	Node* mark = node->child(NEAR_EFFECT);
	const DataEnemy* nearest = g->_mgrBullet->getIsCurDragon() ? g->_mgrEnemy->calcNearestEnemy(node->pos) : nullptr;
	// Without an enemy, or when no dragon is current, the distance is set just out of range. One
	// test below then covers these cases and hides the mark.
	const float distance = nearest ? (nearest->world.middle() - node->pos).length() : far + 1;
	if (mark) mark->visible = distance <= far;
	if (distance > far) return;
	if (!mark) {
		Skeleton* skeleton = createSkeleton(ANIMATION_NEAR);
		if (!skeleton) return;
		skeleton->playIndex(0);
		skeleton->name = NEAR_EFFECT;
		node->add(skeleton);
		mark = skeleton;
	}
	// Grows as the enemy comes closer: 1 at a distance of 380, 2 at 180, and 2.5 from 80 inwards.
	mark->setScale(std::min(2.5f, 1 + (far - distance) * 0.005f));
}

// ---- what is lent

std::unique_ptr<Item> MgrPlane::createRandItem() const {
	const Item* lender = g->_mgrItem->queryItemByPropId(RANDDOMITEM);
	const auto* lent =
	    lender ? g->_mgrShop->getInfoRandomBufByID(static_cast<int>(lender->getAttr(AttrLevel))) : nullptr;
	if (!lent) return nullptr;
	// Works on a copy, so the lender keeps its own type and level. The lender's level has chosen
	// the row, and the row gives the type and level of the lent part.
	Props props = lender->getDataItem();
	props.id = 0;
	props.typeId = static_cast<int>(lent->v_real);
	props.level = static_cast<int>(lent->v_real2);
	return Item::itemFactory(props);
}

void MgrPlane::destoryEquItem() {
	_randItem = nullptr;
	_friendEquipment.clear();
}

// ---- a friend's plane

DataPlane* MgrPlane::createFriendPlane() {
	std::vector<std::unique_ptr<Item>> items;
	PlaneEquipment equipment;
	for (Props props : _friendEquipment) {
		const InfoItem* type = g->_mgrItem->queryItemTypeById(props.typeId);
		if (!type) return nullptr;
		props.resType = static_cast<std::int8_t>(type->id_item_type_type);
		items.push_back(Item::itemFactory(props));
		equip(equipment, items.back().get());
	}
	if (!equipment.isComplete()) return nullptr;
	// Comes after the checks, so that a failed attempt leaves the present friend's plane flying.
	release(_fight.friendPlane);
	_fight.friendPlane = std::make_unique<DataPlane>(Group1, equipment);
	return getFriendDataPlane();
}

void MgrPlane::addFriendGodSkillToCurPlane() {
	if (!_fight.plane) return;
	const int id = inEndlessFight() ? _friendGod.id : std::atoi(g->_mgrTollgate->getAssistantGodStr().c_str());
	const DB_God_Item* god = DB_TableList::getInstance().gods.FindItem(id);
	if (!god) return;
	// The last digit of the god's id tells how many skills it has, at most 4: an id ending in 3
	// lends slots 0 to 2. The offset keeps them apart from the player's own, so skill 5001 is
	// added as 100005001.
	for (int slot = 0; slot < std::min(id % 10, 4); ++slot)
		_fight.plane->addDataSkillTirgger(god->skills[slot] + FRIEND_GOD_SKILLS);
}

Skeleton* MgrPlane::getfriendPlaneAvatar(int weaponTypeId, int wingTypeId) const {
	const auto failed = [](int line) {
		logAt("IF_NOT", "getfriendPlaneAvatar", line);
		return nullptr;
	};
	Skeleton* wings[2];
	for (int i = 0; i < 2; ++i) {
		const InfoPlaneWing* row = findWing(wingTypeId, i + 1);
		const std::string& name = g->_mgrAnimation->findById(row ? row->id_animation : 0);
		if (name.empty()) return failed(774 + 13 * i);
		wings[i] = Skeleton::create(name);
		if (!wings[i]) return failed(777 + 13 * i);
		wings[i]->pos = row->offset;
	}
	// Mirrors the second wing, since both come from rows of the same wing type.
	wings[1]->scaleX = -1;
	const InfoLook* look = g->_mgrLook->findById(weaponTypeId, LookPlane);
	if (!look) return failed(797);
	const std::string& name = g->_mgrAnimation->findById(look->id_animation);
	if (name.empty()) return failed(801);
	Skeleton* hull = Skeleton::create(name);
	if (!hull) return nullptr;
	hull->add(wings[0], 1, 1);
	hull->add(wings[1], 1, 2);
	return hull;
}
