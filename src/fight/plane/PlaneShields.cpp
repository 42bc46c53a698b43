#include "fight/plane/PlaneShields.h"

#include "app/Global.h"
#include "app/utils/ContourUtils.h"
#include "app/utils/logAt.h"
#include "content/MgrSound.h"
#include "fight/MgrEffect.h"
#include "fight/plane/DataPlane.h"
#include "fight/plane/createSkeleton.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

constexpr char BEGIN[] = "Begin", END[] = "End";
constexpr float ELECTRO_END = 1.5f;   // seconds that the electromagnetic shield takes to fade
constexpr int GOES_WITH_ELECTRO = 1;  // the status effects that this shield removes

// A shield comes, holds, and ends when it is told to.
void holdAfterBegin(Skeleton* shield, int kind, const std::string& movement) {
	if (kind != Skeleton::started && movement == BEGIN) shield->play(STR_STAND, -1, 1);
}

}  // namespace

// ---- the armour, which shows the shield of a bonus

Node* DataPlaneArmor::getNode() {
	if (_node) return _node;
	_node = make<Node>();
	ContourUtils::calcContourRect(local, 75);
	for (Ptr<Skeleton>& shield : _shields) {
		shield = createEffectSkeleton(ID_DEFFECT_ARMOR);
		if (!shield) {
			logAt("IF_NOT", "getNode", 47);
			break;
		}
		shield->visible = false;
		shield->onMovement([](Skeleton* shield, int kind, const std::string& movement) {
			holdAfterBegin(shield, kind, movement);
			if (kind == Skeleton::started || movement != END) return;
			shield->visible = false;
			g->_mgrBullet->clearAllBulletHostile();
		});
		_node->add(shield);
	}
	return _node;
}

void DataPlaneArmor::doShield(bool on) {
	const auto& [first, second] = _shields;
	if (!first || !second) return;
	if (!on) {
		Skeleton* shown = first->visible ? first : second;
		if (shown->visible) shown->play(END);
	} else if (!first->visible || first->movement() == END) {
		Skeleton* next = first->visible ? second : first;
		next->visible = true;
		next->play(BEGIN);
	}
}

int DataPlaneArmor::getSheldEndFPS() const { return _shields[0] ? _shields[0]->frames(END) : 0; }

void DataPlaneArmor::hideAllArmature() {
	for (const Ptr<Skeleton>& shield : _shields)
		if (shield) shield->visible = false;
}

// ---- the shields of skills

Node* DataPlaneSpeicalShield::getNode() {
	if (_node) return _node;
	const bool large = _kind == SkillResultSpecialShield2;
	local = large ? Rect{-240, 80, 210, 100} : Rect{-140, 0, 100, 100};
	_mirrorOffset = large ? 270 : 180;
	_node = make<Node>();
	for (Ptr<Skeleton>& half : _halves) {
		half = createEffectSkeleton(large ? ID_DEFFECT_SPECIALSHIELD2 : ID_DEFFECT_SPECIALSHIELD);
		if (!half) {
			logAt("IF_NOT", "getNode", 51);
			break;
		}
		half->play(STR_STAND);
		half->pos.y = large ? -30 : 35;
		half->visible = false;
		_node->add(half);
	}
	if (_halves[1]) _halves[1]->scaleX = -1;
	return _node;
}

void DataPlaneSpeicalShield::show(bool on) {
	for (const Ptr<Skeleton>& half : _halves)
		if (half) half->visible = on;
}

bool DataPlaneSpeicalShield::doTrigger(int skillId) {
	const InfoSkill* skill = g->_mgrSkill->getInfoSkill(skillId);
	if (!skill) return false;
	_skill = skill;
	_hits = 0;
	show(true);
	return true;
}

void DataPlaneSpeicalShield::doShield(int hits) {
	_hits += hits;
	if (_skill && _hits >= _skill->num) show(false);
}

bool DataPlaneSpeicalShield::isImpact(const Polygon& polygon) const {
	return polygon.meets(outline) || polygon.meets(outline.movedBy({_mirrorOffset, 0}));
}

// ---- all shields of a plane

void PlaneShields::addShieldsTo(Node& plane) {
	plane.add(armor.getNode(), 100);
	for (DataPlaneSpeicalShield& shield : _special) plane.add(shield.getNode(), 1000);
}

void PlaneShields::calcShieldZones(Vec2 plane) {
	armor.calcImpactZone(plane);
	for (DataPlaneSpeicalShield& shield : _special) shield.calcImpactZone(plane);
}

void PlaneShields::updateShields(float dt) {
	if (_shieldTime > 0) {
		_shieldTime -= dt;
		const bool ends = _shieldTime < armor.getSheldEndFPS() * FPS;
		if (_shieldTime <= 0) {
			clearShield();
		} else if (ends != _shieldEnds) {
			_shieldEnds = ends;
			armor.doShield(!ends);
		}
	}
	if (_electroTime > 0) {
		_electroTime -= dt;
		const bool ends = _electroTime <= ELECTRO_END;
		if (_electroTime <= 0) {
			clearElectromagneticShield();
		} else if (_electro && ends != (_electro->movement() == END)) {
			_electro->play(ends ? END : BEGIN);
		}
	}
}

void PlaneShields::doBonusShield(float seconds, int sound, Vec2) {
	processBonusShield(seconds, sound);
	DataPlane::_mgrDataSkillTrigger.doTrigger(SkillConditionShield, 1);
	_plane.skills.processEatShield();
}

void PlaneShields::processBonusShield(float seconds, int sound, Vec2) {
	g->_mgrSound->playEffect(sound);
	if (seconds <= 0) return;
	_shieldTime = seconds;
	_shieldEnds = false;
	armor.doShield(true);
}

void PlaneShields::incShieldTime(float seconds) {
	if (_shieldTime > 0.0001f) _shieldTime += seconds;
}

void PlaneShields::clearShield() {
	_shieldTime = 0;
	armor.hideAllArmature();
}

void PlaneShields::doBonusElectromagnetic(float seconds, int sound, Vec2) {
	processBonusElectromagnetic(seconds, sound);
	DataPlane::_mgrDataSkillTrigger.doTrigger(SkillConditionElectromagnetic, 1);
	_plane.DestoryByRemoveType(GOES_WITH_ELECTRO);
}

void PlaneShields::processBonusElectromagnetic(float seconds, int sound, Vec2) {
	g->_mgrSound->playEffect(sound);
	_electroTime = seconds;
	Node* node = _electro ? nullptr : _plane.getNode();
	if (!node) return;
	_electro = createEffectSkeleton(ID_DEFFECT_ELECTRONIC);
	if (!_electro) return;
	_electro->play(BEGIN);
	_electro->onMovement(holdAfterBegin);
	node->add(_electro, 1000);
}

void PlaneShields::addElectromagneticTime(float seconds) {
	if (_electroTime > 0) _electroTime += seconds;
}

void PlaneShields::clearElectromagneticShield() {
	_electroTime = 0;
	if (!_electro) return;
	_electro->removeFromParent();
	_electro = nullptr;
	g->_mgrBullet->clearAllBulletHostile();
}

void PlaneShields::doTriggerSpecialShield(int skillId) {
	const InfoSkill* skill = g->_mgrSkill->getInfoSkill(skillId);
	if (!skill) return;
	if (skill->State_type == SkillResultSpecialShield) _special[0].doTrigger(skillId);
	if (skill->State_type == SkillResultSpecialShield2) _special[1].doTrigger(skillId);
}

bool PlaneShields::isSpecialShielding() const { return _special[0].isInShield() || _special[1].isInShield(); }

void PlaneShields::doSpecialShielding(int hits) {
	for (DataPlaneSpeicalShield& shield : _special)
		if (shield.isInShield()) return shield.doShield(hits);
}

bool PlaneShields::isImpactSpeicalShield(const Polygon& polygon) const {
	for (const DataPlaneSpeicalShield& shield : _special)
		if (shield.isInShield()) return shield.isImpact(polygon);
	return false;
}
