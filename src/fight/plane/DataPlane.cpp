/*
 * Builds a plane's body from its equipment and runs its life: hit zones, hits, healing, death,
 * return and the tally of an endless run. The plane manager calls onUpdate() at the start of a
 * frame and openFire() at its end; in between hp is the state that decides what still runs. Hits
 * come in through the overrides of IhasHP, gifts and losses through heal(), and both pass the new
 * hp on to the player's data. The blink after a hit doubles as the timer of the protection, so it
 * needs a node. Death hides the plane and posts a notice, and reLive() undoes it; leave() is
 * final.
 */
#include "fight/plane/DataPlane.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "app/Global.h"
#include "app/frame/LayerBase.h"
#include "app/utils/ContourUtils.h"
#include "app/utils/logAt.h"
#include "content/MgrAnimation.h"
#include "content/MgrConst.h"
#include "content/MgrLook.h"
#include "content/MgrSound.h"
#include "events/shop/MgrVip.h"
#include "fight/DamageFormulas.h"
#include "fight/MgrEffect.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/BlinkOpacity.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerGuiFight.h"
#include "hub/endless/MgrUnlimit.h"
#include "player/DataPlayer.h"
#include "pvp/MgrBattlePVP.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

constexpr int SOUND_HIT = 3023;
constexpr int MAX_REVIVECOUNT = 1118;  // a constant
constexpr int TAG_WING1 = 10, TAG_WING2 = 11;
constexpr int TAG_PROTECT = 1;  // of its action

// Movements that follow each other.
struct Next {
	const char *ended, *next;
};
constexpr Next AFTER_END[] = {{"Left", "Left_Stand"},
                              {"Right", "Right_Stand"},
                              {"Left_Re", STR_STAND},
                              {"Right_Re", STR_STAND},
                              {"Super_Re", STR_STAND}};
// These movements loop and have no end of their own, so the step is taken when a round is
// complete. A full turn runs Left, Left_Stand for one round, Left_Re, then STR_STAND.
constexpr Next AFTER_ROUND[] = {{"Left_Stand", "Left_Re"}, {"Right_Stand", "Right_Re"}};

bool endless() { return g->_mgrBattle->getTypeBattle() == TollgateEndless; }

// An item as one number. The second value counts the more, the larger it is against a constant.
int strengthOf(EQUIP_USED_GROUP number, const Item* item, em_Effect_Comm first, em_Effect_Comm second) {
	const FighterPlaneObject* group = g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(number);
	if (!item || !group || !group->IsIntegral()) return 0;
	FightProperty worth = item->getFightProperty(&group->god());
	const InfoConst* half = g->_mgrConst->findById(1314);
	// If the constant is 800 and the second value 200, sum is 1000 and the first value counts 1.2
	// times. Without the constant's row sum is 0, which would divide by zero, so the first value
	// counts as it is.
	const double extra = worth.total[second], sum = half ? half->v_integer + extra : 0;
	return static_cast<int>(worth.total[first] * (sum > 0 ? 1 + extra / sum : 1));
}

}  // namespace

// The equipment must be complete, as from.armor is dereferenced here without a test; MgrPlane
// checks isComplete() before it makes a plane.
DataPlane::DataPlane(EQUIP_USED_GROUP group, const PlaneEquipment& from)
    : IhasImpactZone(CampPlayer),
      IhasHP(1),
      PlaneGuns(from),
      PlaneShields(*this, *from.armor),
      PlanePowers(*this),
      PlaneFlights(*this),
      PlaneSteering(*this),
      _group(group) {
	for (const Item* item : {from.weapon1stItem, from.weapon2ndItem, from.armorItem, from.wingItem})
		if (item) skills.AddSkill(*item);
	// Has to follow the loop above, because nukeShield() searches the skills added there.
	setIdSkillNukeShield(skills.nukeShield());
	initDPS(from);

	const FighterPlaneObject* owner = g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(group);
	// Without an owner the plane keeps the single hit point given to IhasHP above.
	if (owner) hp = maxHp = owner->fullHp();
	setHpOrigin(hp);
	// MgrPlane stores a plane only after this constructor has returned, and createPlane() has
	// released the former one by then. So the player's own plane finds no plane here, and a
	// friend's plane finds the player's.
	if (!g->_mgrPlane->getDataPlane()) g->_dataPlayer->setHp(this, hp, hp);  // a friend's plane isn't shown
	g->_mgrBullet->setIsCurDragon(false);
	doBullet(BulletNormal);
	_mgrDataSkillTrigger.setSkillOwnerData({id, CampPlayer});
}

void DataPlane::leave() {
	stopFlySound();
	stopFlameSound();
	_mgrDataSkillTrigger.setValid(false);
	DestoryAllBuffer();
	// Wings that addWings() has put on the plane layer aren't children of the hull, so removing
	// the hull wouldn't take them along.
	for (Node* wing : flyingWings()) wing->removeFromParent();
	if (!_node) return;
	_node->stopActions();
	_node->removeFromParent();
}

// ---- on the stage

const InfoLook* DataPlane::getLookByWeapon1st() const { return g->_mgrLook->findById(weapon1st.typeId, LookPlane); }

Node* DataPlane::getNode() {
	if (_node) return _node;
	const InfoLook* look = getLookByWeapon1st();
	// A missing look asks for animation 0, so both a missing look and a missing animation end in
	// the null return below.
	const std::string& name = g->_mgrAnimation->findById(look ? look->id_animation : 0);
	auto* hull = name.empty() ? nullptr : static_cast<Skeleton*>(createNode(name, STR_STAND, -1, -1));
	if (!hull) {
		logAt("IF_NOT", "getNode", name.empty() ? 367 : 371);
		return nullptr;
	}
	hull->onMovement([this](Skeleton*, int kind, const std::string& movement) { onAnimationEvent(kind, movement); });
	calcPlaneFlyRect();
	ContourUtils::calcContourRect(local);
	addWings(*hull);
	addShieldsTo(*hull);
	addAuraTo(*hull);
	addFlamesTo(*hull);
	startFlySound();
	return hull;
}

void DataPlane::addWings(Node& hull) {
	Node* layer = skills.isTriggerSalamander() ? findScreen(TypeLayerPlane) : nullptr;
	for (const auto& [wing, tag] : {std::pair(&wing1, TAG_WING1), std::pair(&wing2, TAG_WING2)}) {
		Node* node = wing->getNode();
		if (!node) continue;
		// Remembers whose coordinates the wing's position is in: those of the layer or those of
		// the hull. calcImpactZone() and getPosById() rely on it, so it must agree with the parent
		// chosen below.
		wing->setIsSalamander(layer);
		node->visible = !layer;  // until the plane flies in
		(layer ? layer : &hull)->add(node, 1000, tag);
	}
}

Node* DataPlane::getNodeForAtlas() {
	if (_node) return _node;
	_node = make<Node>();
	addWings(*_node);
	_node->add(armor.getNode(), 100);
	return _node;
}

void DataPlane::onAnimationEvent(int kind, const std::string& movement) {
	// In super state the table steps are held back, so that a turn which ends late can't replace
	// the Super movements.
	if (isSuper()) {
		if (kind != Skeleton::started && movement == "Super") playAnimation("Super_Stand");
		return;
	}
	superLeft();
	const auto follow = [&](const auto& table) {
		for (const Next& step : table)
			if (movement == step.ended) return playAnimation(step.next);
	};
	if (kind == Skeleton::complete) follow(AFTER_END);
	if (kind == Skeleton::loopComplete) follow(AFTER_ROUND);
}

void DataPlane::playAnimation(const std::string& movement) {
	const bool loop = movement.find(STR_STAND) != std::string::npos;
	// The wings join in for STR_STAND and the Super movements only. While the hull turns left or
	// right they go on with what they were playing.
	const bool withWings = movement == STR_STAND || movement.find("Super") != std::string::npos;
	const auto play = [&](Node* node) {
		if (auto* skeleton = dynamic_cast<Skeleton*>(node)) skeleton->play(movement, -1, loop);
	};
	play(_node);
	if (!withWings) return;
	play(wing1.getNode());
	play(wing2.getNode());
}

void DataPlane::calcImpactZone() {
	// The base goes first: the outline is made of the corners of world, and MgrPlane::doImpact()
	// tests enemies against that outline.
	IhasImpactZone::calcImpactZone();
	outline = Polygon(world.corners());
	const Vec2 here = position();
	calcShieldZones(here);
	for (DataPlaneWing* wing : {&wing1, &wing2}) wing->calcImpactZone(wing->getIsSalamander() ? Vec2{} : here);
}

bool DataPlane::getPosById(int id, Vec2& place) const {
	if (!_node) return false;
	place = _node->pos;
	for (const DataPlaneWing* wing : {&wing1, &wing2})
		if (wing->id == id) {
			// An attached wing's position is relative to the plane: with the plane at (300, 200)
			// and the wing at (50, 0) the result is (350, 200). A detached wing already has a
			// position on the stage, so nothing is added.
			place = wing->position() + (wing->getIsSalamander() ? Vec2{} : place);
			return true;
		}
	return isPlaneWeapon1stID(id) || isPlaneWeapon2ndID(id);
}

bool DataPlane::isImpactWing(const Polygon& polygon, DataBullet& shot) {
	if (!wing1.isImpact(polygon) && !wing2.isImpact(polygon)) return false;
	// A shot without an owner's row is stopped too, but there is nothing to work out its damage
	// from, so the skills don't hear of it.
	if (!shot.owner.row) return true;
	const auto damage = [&] { return g->_damageFormulas->getDamage(shot, *shot.owner.row, false, 0); };
	skills.processOffsetBullet(damage(), EquipWingman);
	skills.processHur(damage(), EquipWingman);
	return true;
}

// ---- each frame

void DataPlane::onUpdate(float dt) {
	_hitsUnseen -= dt;
	onExcuteBuffers(dt);
	g->_mgrEffect->setFollowPlanePos(position());
	// Tested after the buffers have run, since they may have changed hp in this very frame.
	if (hp > 0) placeFollowers();
}

void DataPlane::openFire(float dt, bool friendPlane) {
	updateSuper(dt);
	updateShields(dt);
	// Super state and shields run on above even when the guns are silent, so their time isn't
	// stretched by a buffer that stops the fire.
	if (hp > 0 && !getBufferByStateType(BuffStopFire)) fireGuns(dt, friendPlane ? CampFriend : CampPlayer);
}

void DataPlane::callWingSpeicalBulletGroup(int group) {
	callBulletGroup(getWingSpecialBulletGroup() >= 1 ? getWingSpecialBulletGroup() : group);
}

void DataPlane::doStopSprintBySkill() {
	if (DataPlane* plane = g->_mgrPlane->getDataPlane()) plane->setCurSprintType(0);
	g->_mgrBattle->doState(BattleSkillSprintEnd);
}

// ---- hit points

bool DataPlane::isOutOfReach() {
	const TypeBattleState state = g->_mgrBattle->getState();
	const bool hasWon = state == BattleClosingStory || state == BattleWon || state == BattleVictoryFlight;
	return hasWon || g->_mgrBattle->isSprinting();
}

void DataPlane::onHurt(int damage) {
	if (_protecting || hp < 1 || isOutOfReach()) return;
	// Must come before IhasHP::onHurt(), as it counts the hit points really lost. With hp 30,
	// damage 100 and a divisor of 10 the plane gets 3 energy, not 10.
	const auto energy = static_cast<int>(std::ceil(std::min(hp, damage) / g->_mgrPlane->getOnHurtConstValue()));
	if (energy > 0) g->_mgrPlane->setPowerEnergy(0, energy);
	IhasHP::onHurt(damage);
	doActionProtect();
	g->_mgrSound->playEffect(SOUND_HIT);
	g->_dataPlayer->setHp(this, hp, maxHp);
	g->_mgrBattle->doVibration();
	doBonusBullet(-1, 0, {});
	skills.processHur(damage, EquipFighter);
	skills.processHur(damage, EquipArmor);
}

bool DataPlane::isSparedFrom(int damage) {
	// Steps in only when the hit would take all that is left. With hp 40 and damage 100 it uses up
	// one king light, leaves hp at 40 and answers true; the max() below matters only for an hp
	// already under 1.
	if (hp > damage || getKingLightNum() < 1 || isOutOfReach()) return false;
	hp = std::max(hp, 1);  // it saves the last one only
	g->_dataPlayer->setHp(this, hp, maxHp);
	_mgrDataSkillTrigger.doTrigger(SkillConditionKingLight, 1);
	g->_mgrEffect->createEffect(ID_DEFFECT_KINGLIGHT_USED, position());
	doActionProtect();
	setKingLightNum(getKingLightNum() - 1);
	return true;
}

void DataPlane::tellHit(int damage, int attackerId) {
	_mgrDataSkillTrigger.resetTriggerCondition(SkillConditionKill);
	if (auto* hud = findScreen<LayerGuiFight>()) hud->setComboNum(0);
	DataEnemy* attacker = g->_mgrEnemy->findDataEnemy(attackerId);
	if (!attacker) return;
	attacker->triggers.doTrigger(SkillConditionDamageDone, damage);
	// hp is read as the hit has left it; the attacker's kill triggers are for a plane that has
	// none left.
	if (hp >= 1) return;
	attacker->triggers.doTrigger(SkillConditionKill, 1);
	attacker->triggers.doTrigger(SkillConditionKill2, 1);
}

void DataPlane::doActionProtect() {
	Node* node = getNode();
	// Without a node no action could run to end the protection, so it isn't begun either.
	if (!node) return;
	_protecting = true;
	// Stops the former blink together with its closing call. Otherwise that call would end the new
	// protection early: one begun 1 second ago would cut the new 1.5 seconds down to 0.5.
	node->stopTag(TAG_PROTECT);
	node->run(act::seq({BlinkOpacity::create(1.5f, 9), act::call([this] { _protecting = false; })}), TAG_PROTECT);
}

void DataPlane::setBulletOnHit() {
	// Hits that follow within the 2 seconds don't prolong them, so under steady fire a hit is
	// still shown from time to time.
	if (_hitsUnseen <= 0) _hitsUnseen = 2;
}

void DataPlane::heal(double more) {
	if (isDead() || (more < 0 && isOutOfReach())) return;
	const BufferItem* cure = getBufferByStateType(BuffCure);
	// The buffer's number is in thousandths: 500 makes a cure 1.5 times as strong, while 0 or less
	// cancels it. The factor applies to losses as well.
	const double factor = !cure ? 1 : cure->data.num > 0 ? 1 + cure->data.num / 1000.0 : 0;
	// Only the top is limited: from 900 of 1000, a gift of 200 at factor 1.5 ends at 1000. A loss
	// may take hp below 1, and MgrPlane::onUpdateBegin() then calls die().
	hp = static_cast<int>(std::min<double>(maxHp, hp + more * factor));
	g->_dataPlayer->setHp(this, hp, maxHp);
}

void DataPlane::addHp(int more, bool showEffect) {
	heal(more);
	if (more > 0 && showEffect) g->_mgrEffect->createEffect(ID_DEFFECT_RESCUE, position());
}

void DataPlane::addHpPersent(float part) { heal(static_cast<double>(part) * maxHp); }

bool DataPlane::isPvpDead() const { return isDown() || g->_mgrBattlePVP->noPlaneLeft; }

// ---- death and life

void DataPlane::onDead() {
	setCurSprintType(0);
	// Keeps the id and not the plane itself, because the explosion may call it when the plane has
	// already been released. findDataPlane() then gives null and nothing is touched.
	const auto hideWings = [id = id] {
		const DataPlane* plane = g->_mgrPlane->findDataPlane(id);
		if (!plane) return;
		for (Node* wing : plane->flyingWings()) wing->visible = false;
	};
	hideWings();
	clearBullet();
	g->_dataPlayer->setHp(this, 0, 1);
	_mgrDataSkillTrigger.resetAllTriggerCondition();
	stopFlySound();
	if (const InfoLook* look = getLookByWeapon1st()) {
		g->_mgrEffect->createEffect(look->id_effect_explosion, position(), hideWings);
		g->_mgrSound->playEffect(look->id_sound_explosion);
	}
	DestoryAllBuffer();
	g->_mgrPlane->setPlaneDeadBySuiteId(_group);

	// Last: a skill may bring it back to life.
	NOTIFICATION_FIGHT_PLANE_STATUE payload(_group);
	// The payload lives on the stack, so a listener may not keep the pointer.
	notice::post("NotificationOnFightPlaneDead", &payload);
}

void DataPlane::reLive(int newHp) {
	hp = newHp;
	liveAgain();
	// Set directly and not by doActionProtect(), so no timed action started here will end it after
	// 1.5 seconds.
	_protecting = true;  // until it has come back
	if (auto* owner = g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(_group)) owner->setisDead(false);
	g->_dataPlayer->setHp(this, hp, maxHp);
	doRelive();
}

int DataPlane::getBalanceCount() {
	const InfoConst* most = g->_mgrConst->findById(MAX_REVIVECOUNT);
	// MAX_REVIVECOUNT is the id of the row, not the count. If the row's value becomes 5 through
	// the VIP effect and 2 revivals are used, 3 remain; without the row there are none.
	return most ? g->_mgrVip->CalcEffect(most->v_integer, EffectRevivals) - g->_mgrPlane->reliveCount : 0;
}

void DataPlane::startFlySound() {
	const InfoLook* look = getLookByWeapon1st();
	// 0 stands for no sound. Starting a second one would overwrite the handle of the first, which
	// could then no longer be stopped.
	if (look && _flySound == 0) _flySound = g->_mgrSound->playEffect(look->id_sound_open_fire, true);
}

void DataPlane::stopFlySound() { g->_mgrSound->stopEffect(std::exchange(_flySound, 0)); }

// ---- the endless mode

void DataPlane::doEndlessWave(int waves, int mark) {
	record.waves += waves;
	// Marks are running totals, the list holds the differences. Marks of 400 and 1000 give 400 and
	// 600; at a score of 1300 waveIntervals() adds 300 for the wave under way, in a copy, so that
	// a report doesn't change the record.
	record.waveIntervals.push_back(mark - record.lastWaveMark);
	record.lastWaveMark = mark;
}

std::vector<int> DataPlane::waveIntervals() const {
	std::vector<int> all = record.waveIntervals;
	all.push_back(g->_dataPlayer->score - record.lastWaveMark);
	return all;
}

void DataPlane::postUnlimitRoomRank() const {
	if (!endless()) return;
	g->_mgrUnlimit->postUnlimitRoomRank(static_cast<int>(g->_mgrBattle->getDeltaTotalTime()), record.waves,
	                                    record.dropBoxes, record.bombsUsed, waveIntervals());
}

void DataPlane::postQuitUnlimitBattle() {
	if (!endless()) return;
	g->_mgrUnlimit->postQuitUnlimitBattle(static_cast<int>(g->_mgrBattle->getDeltaTotalTime()), record.waves,
	                                      record.dropBoxes, record.bombsUsed, waveIntervals());
	record.waves = record.dropBoxes = record.bombsUsed = 0;
	record.waveIntervals.clear();
}

// ---- strength

void DataPlane::initDPS(const PlaneEquipment& from) {
	_planeDps = strengthOf(_group, from.weapon1stItem, EffectAttack, EffectCrit);
	_weaponDps = strengthOf(_group, from.weapon2ndItem, EffectAttack, EffectCrit);
	_wingDps = strengthOf(_group, from.wingItem, EffectAttack, EffectCrit);
	_armorDps = strengthOf(_group, from.armorItem, EffectHp, EffectDefense);
	// The armor stays out, as its number comes from hit points and defense and not from attack.
	// Strengths of 1200, 900 and 600 show as 900.
	_totalDps = (_planeDps + _weaponDps + _wingDps) / 3;
}
