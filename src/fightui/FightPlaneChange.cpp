#include "fightui/FightPlaneChange.h"

#include "app/Global.h"
#include "content/MgrAnimation.h"
#include "content/MgrIcon.h"
#include "content/MgrLook.h"
#include "content/MgrSound.h"
#include "fight/battle/MgrBattle.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/GuideArrow.h"
#include "fightui/LayerGuiFight.h"
#include "fightui/LayerPlane.h"
#include "player/DataPlayer.h"

namespace {

constexpr char sheet[] = "UI/planeChange.plist";
constexpr int soundTurns = 4001;

FighterPlaneObject& groupOf(int number) {
	return *g->_dataPlayer->getFighterPlaneForceManager().getFighterPlane(static_cast<EQUIP_USED_GROUP>(number));
}

const std::string& skeletonOf(const FighterPlaneObject& group) {
	const InfoLook* look = g->_mgrLook->findById(group.getComponentId(EquipFighter), LookPlane);
	return g->_mgrAnimation->findById(look ? look->id_animation : 0);
}

bool changesPlanes(const FighterPlaneObject& group) {
	constexpr int changePlane = 304;  // a skill
	const Item* fighter = group.getComponent(EquipFighter);
	return group.IsIntegral() && !group.getisDead() && fighter && fighter->getAttr(AttrSkill) == changePlane;
}

}  // namespace

FightPlaneChange::~FightPlaneChange() {
	pictures::dropSheet(sheet);
	_selectPlaneId = 0;
}

bool FightPlaneChange::init() {
	pictures::loadSheet(sheet, "UI/planeChange.pvr.ccz");
	_root = Layout::load(std::string(DIR_UI) + "UI_FightRing.json");
	if (!_root) return false;
	_root->anchor = {0.5f, 0.5f};
	add(_root, 100);
	for (int group = Group1; group <= Group4; ++group) addItem(group);

	_skillPlace = &_root->ui<Layout>("Panel_Mid>Panel_Icon");
	_skill = Button::create();
	_skill->name = "btnSkill";
	_skill->pos = _skillPlace->box().middle();
	_skill->onClick([] {
		if (auto* hud = findScreen<LayerGuiFight>()) hud->doSkill();
	});
	_skillPlace->add(_skill, 1, 1);

	notice::observe(this, "PlaneItemTouchs", [this](Object* item) { change(item, true); });
	notice::observe(this, "PlaneItemTouchsMoveing", [this](Object* item) { change(item, false); });
	return true;
}

void FightPlaneChange::addItem(int number) {
	const FighterPlaneObject& group = groupOf(number);
	const bool hasGod = group.god().id > 0;
	auto* item = make<PlaneItem>(_root->ui<Layout>("Panel_Side_" + std::to_string(number)), number);
	_items[number - 1] = item;
	item->setPlaneIcon(hasGod ? group.god().headIcon() : skeletonOf(group), hasGod);
	const auto full = static_cast<float>(group.fullHp());
	if (group.IsIntegral()) item->setBlood(full, full);
}

void FightPlaneChange::turnTo(int group) {
	g->_mgrSound->playEffect(soundTurns);
	_root->play("Show_" + std::to_string(group));
}

void FightPlaneChange::initFirstPlane() {
	_selectPlaneId = g->_mgrPlane->group;
	turnTo(_selectPlaneId);
}

// ---- the groups

PlaneItem* FightPlaneChange::getPlaneChangeItemBySuiteId(int group) const {
	return group >= Group1 && group <= Group4 ? _items[group - 1].get() : nullptr;
}

void FightPlaneChange::setPlaneBloodBySuiteId(int group, float hp, float maxHp) {
	if (PlaneItem* item = getPlaneChangeItemBySuiteId(group)) item->setBlood(hp, maxHp);
}

void FightPlaneChange::setPlaneBloodAllMaxHP() {
	for (const Ptr<PlaneItem>& item : _items) {
		FighterPlaneObject& group = groupOf(item->getID());
		if (!group.IsIntegral()) continue;
		const int full = group.fullHp();
		group.setisDead(false);
		item->setBlood(static_cast<float>(full), static_cast<float>(full));
		g->_mgrPlane->setPlaneChangeCacheBlood(item->getID(), full, full);
	}
}

int FightPlaneChange::getAllPlaneBloodPrecent() const {
	float left = 0, full = 1;  // so that nobody divides by 0
	for (const Ptr<PlaneItem>& item : _items) {
		if (!item->getisEnable()) continue;
		left += item->getcurrentHP();
		full += item->gettotalHP();
	}
	return static_cast<int>((1 - left / full) * 100);
}

void FightPlaneChange::setAlpha(int opacity) {
	for (const Ptr<PlaneItem>& item : _items) item->setAlpha(opacity);
}

PlaneItem* FightPlaneChange::findBetterPlane(bool mustWait) const {
	if (mustWait && changesPlanes(groupOf(g->_mgrPlane->group))) return nullptr;
	for (const Ptr<PlaneItem>& item : _items)
		if (changesPlanes(groupOf(item->getID()))) return item.get();
	return nullptr;
}

// ---- another plane

void FightPlaneChange::change(Object* chosen, bool fliesIn) {
	auto* item = dynamic_cast<PlaneItem*>(chosen);
	if (!item || !item->getisEnable() || item->getID() == _selectPlaneId) return;
	item->SetPlaneChangeArrow(false);
	if (!groupOf(item->getID()).IsIntegral())  // a part has gone since the fight began
		return g->_mgrPlane->setPlaneDeadBySuiteId(item->getID());
	const TypeBattleState state = g->_mgrBattle->getState();
	const bool fights = state == BattleFighting || state == BattleBoss;
	if (!fights && state != BattleCrash && state != BattleChangePlane) return;
	if (g->_mgrBattle->getSprintCount() > 0) return;

	_selectPlaneId = item->getID();
	turnTo(_selectPlaneId);
	auto* planes = findScreen<LayerPlane>();
	if (!planes) return;
	g->_mgrBattle->deductSprintBySkill();
	planes->addPlaneForPVP(_selectPlaneId, fliesIn);
	g->_mgrPlane->addFriendGodSkillToCurPlane();
	if (!fights) g->_mgrBattle->doState(BattleFighting);
}

// ---- the hand skill

void FightPlaneChange::loadButtonSkillRightTexture() {
	const InfoSkill* skill = DataPlane::_mgrDataSkillTrigger.getHandSkill();
	_skill->visible = skill;
	_skillPlace->background(skill ? "" : "UI/UI_Fight_Ring_014.png");
	if (skill) _skill->pictures(g->_mgrIcon->findById(skill->icon));
	if (auto* hud = findScreen<LayerGuiFight>()) hud->setSkillByEnergy(skill ? skill->cost_energy : 0);
}

void FightPlaneChange::setBtnSkillEnable(bool on) {
	_skill->enabled = on;
	_skill->tint = on ? RGBA{} : RGBA{80, 80, 80};
	pointAt(*_skillPlace, _skillPlace->box().middle(), on && _skill->visible);
}
