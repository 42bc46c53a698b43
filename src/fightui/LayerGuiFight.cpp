#include "fightui/LayerGuiFight.h"

#include <algorithm>
#include <utility>

#include "app/Global.h"
#include "app/scenes/SceneFight.h"
#include "content/MgrConst.h"
#include "content/MgrIcon.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/shop/MgrVip.h"
#include "fight/DamageFormulas.h"
#include "fight/MgrEffect.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/ComboCount.h"
#include "fightui/CoolingMask.h"
#include "fightui/FightPlaneChange.h"
#include "fightui/GodPrompt.h"
#include "fightui/GuideArrow.h"
#include "fightui/LayerPlane.h"
#include "fightui/LayerStop.h"
#include "fightui/RoomPanel.h"
#include "hub/guide/NewGuideManager.h"
#include "hub/stages/MgrTollgate.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

constexpr int LOW_HP = 30;  // percent
constexpr int SOUND_BOMB = 2011, EFFECT_BOMB = 3006;
constexpr int SECONDS_BETWEEN_BOMBS = 1207, SECONDS_OF_RAID = 1401;  // constants
constexpr int STRING_FORCE = 7006, ICON_RAID_BOMB = 50000;

// What stays hidden until somebody has a use for it.
constexpr const char* hiddenAtFirst[] = {
    "Panel_BossBlood",  "Panel_BossBlood>Panel_ChestS",
    "Panel_BossTime",   "Panel_BossTime>Label_TimeTimes",
    "Panel_Time",       "Panel_FriendBox",
    "Panel_Reward",     "Panel_Player",
    "Panel_PlayerHead", "Panel_Dps>Image_Dps_Icon2",
    "Button_Skill",     "Button_Bomb_0",
};

}  // namespace

void LayerGuiFight::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Fight.json");
	for (const char* path : hiddenAtFirst) _root->ui<Widget>(path).visible = false;
	_root->ui<Layout>("Panel_MBox").visible = g->_mgrBattle->getTypeBattle() == TollgateEndless;
	for (const char* path : {"Panel_Point>Label_PlayerFraction", "Panel_MBox>Label_MNum"})
		_root->ui<TextBox>(path).set("");
	_energy.take(_root->ui<Layout>("Panel_FighterBar"));
	_skills.take(*_root);
	add(_combo = make<ComboCount>());
	if ((_ring = FightPlaneChange::create())) {
		add(_ring, 100);
		_ring->initFirstPlane();
	}
	auto* room = make<RoomPanel>();
	add(room);
	room->take(*_root);
	setButtons();
	addStrengthMark();
	learnSkills();
	updateOn(true);
}

void LayerGuiFight::setButtons() {
	const int type = g->_mgrBattle->getTypeBattle();
	const DataTollgate* stage = g->_mgrTollgate->getCurTollgateData();
	const bool guided = type != TollgateEndless && NewGuideManager::getNewGuideState() == GuideShowing;

	auto& pause = _root->ui<Button>("Button_Pause");
	pause.touchEnabled = !(guided && stage && stage->section.id_tollgate == 1);
	pause.onClick([] {
		if (auto* screen = findScreen<LayerStop>()) screen->setShow(true);
	});

	_bomb = &_root->ui<Button>("Button_Bomb");
	_bomb->visible = !guided && type != TollgatePVP;
	_bomb->onClick([this] { doBomb(); });
}

void LayerGuiFight::learnSkills() {
	if (auto* planes = findScreen<LayerPlane>())
		planes->setPlaneSkill(static_cast<EQUIP_USED_GROUP>(g->_mgrPlane->group));
	g->_mgrPlane->addFriendGodSkillToCurPlane();
	DataPlane::_mgrDataSkillTrigger.createHandSkill();
}

// ---- the plane

void LayerGuiFight::setHp(int percent) { setHp(g->_mgrPlane->getDataPlane(), percent); }

void LayerGuiFight::setHp(const DataPlane* plane, int percent) {
	// Another plane than the one that flies is a friend's, or is being made.
	if (plane && plane == g->_mgrPlane->getDataPlane())
		updatePlaneChangeItem(plane->getSuiteId(), plane->hp, plane->maxHp);
	_root->ui<LoadingBar>("ProgressBar_01BloodBox").setPercent(static_cast<float>(percent));
	LayoutAnim* warning = _root->anim("FighterBar_Stand");
	if (!warning) return;
	warning->loop(percent <= LOW_HP);  // its last round ends with the bar's own colour
	if (warning->loops() && !warning->playing()) warning->play();
}

void LayerGuiFight::setEnergyAddValue(int, int, float value, float full) {
	_energy.setNext(full > 0 ? value / full * 100 : 0);
}

void LayerGuiFight::setSkillByEnergy(int energy) {
	_energy.markNeeded(energy / std::max(1, g->_mgrPlane->getdiamondPowerVal()));
}

void LayerGuiFight::setFightDPS(float, int) {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	float strength = 0;
	if (plane && plane->hp >= 1)
		strength = static_cast<float>(plane->getPlaneTotalDPS()) * plane->getPropsPrecent() * plane->getSkillPrecent();
	_root->ui<TextBox>("Panel_Dps>Label_Velue").set(std::to_string(static_cast<int>(strength)));
}

void LayerGuiFight::addStrengthMark() {
	_strengthMark = Skeleton::create("UI_Dps_Super");
	if (!_strengthMark) _strengthMark = make<Node>();
	_strengthMark->anchor = {0, 0};
	_strengthMark->pos = {-40, -40};
	_strengthMark->visible = false;
	_root->ui<Layout>("Panel_Dps").add(_strengthMark, 10000);
}

void LayerGuiFight::markStrength() {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	_strengthMark->visible = _raisedFor > 0 || (plane && plane->isSuper());
}

void LayerGuiFight::setFightSupperDPSByTimes(float seconds) {
	_raisedFor = std::max(_raisedFor, seconds);
	markStrength();
}

void LayerGuiFight::forgetStrength() {
	_raisedFor = 0;
	markStrength();
}

void LayerGuiFight::update(float dt) {
	LayerBase::update(dt);
	_skills.update();
	if (_ring) _ring->setBtnSkillEnable(_skills.ready());
	if (_raisedFor <= 0 || SceneFight::held() || (_raisedFor -= dt) > 0) return;
	if (DataPlane* plane = g->_mgrPlane->getDataPlane()) plane->setSkillPrecent(1);
	markStrength();
}

// ---- what the player has gained

void LayerGuiFight::setScore(int score) {
	_root->ui<TextBox>("Panel_Point>Label_PlayerFraction").set(std::to_string(score));
}

void LayerGuiFight::setBoxNumber(int boxes) { _root->ui<TextBox>("Panel_MBox>Label_MNum").set(std::to_string(boxes)); }

int LayerGuiFight::getComboNum() const { return _combo->count(); }
void LayerGuiFight::setComboNum(int added) { _combo->raise(added); }

// ---- the boss

void LayerGuiFight::setShowBarBoss(bool on) { _root->ui<Layout>("Panel_BossBlood").visible = on; }
void LayerGuiFight::setBossName(const std::string& boss) { _root->ui<TextBox>("Label_BossName").set(boss); }

void LayerGuiFight::setBossLv(int force) {
	auto& label = _root->ui<TextBox>("Label_BossLv");
	label.letters.points = 20;
	label.set(text(STRING_FORCE) + " " + std::to_string(force));
}

void LayerGuiFight::setBoss1Hp(int percent) {
	_root->ui<LoadingBar>("ProgressBar_01Blood").setPercent(static_cast<float>(percent));
}

void LayerGuiFight::setBoss2Hp(int percent) {
	_root->ui<LoadingBar>("ProgressBar_02Blood").setPercent(static_cast<float>(percent));
}

void LayerGuiFight::setBossDropBox(bool on) { _root->ui<Layout>("Panel_BossBlood>Panel_ChestS").visible = on; }
void LayerGuiFight::onShowChestS() { _root->play("ChestS_Show"); }

// ---- bombs

void LayerGuiFight::setBomb(int count) {
	_bomb->ui<TextBox>("Image_Hint_1>Label_Value").set(std::to_string(count));
	_bomb->look(count > 0 ? Button::normal : Button::dimmed);
}

bool LayerGuiFight::mayAct() {
	const MgrBattle& battle = *g->_mgrBattle;
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	return plane && plane->hp > 0 && battle.isOpenFire() && battle.getSprintCount() < 1 && !SceneFight::held();
}

bool LayerGuiFight::bombRests() const { return _masks[ButtonBomb] && _masks[ButtonBomb]->visible; }

void LayerGuiFight::doBomb() {
	if (bombRests() || !mayAct()) return;
	DataPlane& plane = *g->_mgrPlane->getDataPlane();
	if (plane.record.bombs < 1 && g->_mgrBattle->purchases.awaitsBombs()) return;
	if (plane.record.bombs < 1) return openScreen(TypeLayerBuyBombs);

	pointAt(*_bomb, {}, false);
	g->_mgrSound->playEffect(SOUND_BOMB);
	plane.doBonusBomb(-1);
	g->_mgrEffect->createEffect(EFFECT_BOMB, {});
	g->_mgrBullet->clearAllBulletHostile();
	g->_mgrEnemy->damageByBom(g->_damageFormulas->calcBomDamage());
	showMask(ButtonBomb);
	g->_mgrBattle->doVibration();
}

void LayerGuiFight::onChangeGod(bool offerSwitch) {
	constexpr int aboveAll = 99999;
	removeName("GodPrompt");
	add(GodPrompt::create(offerSwitch), aboveAll);
}

// ---- the ring of planes

void LayerGuiFight::updatePlaneChangeItem(int group, int hp, int maxHp) {
	if (_ring) _ring->setPlaneBloodBySuiteId(group, static_cast<float>(hp), static_cast<float>(maxHp));
}

void LayerGuiFight::changeNextPlane(int group) {
	PlaneItem* item = _ring ? _ring->getPlaneChangeItemBySuiteId(group) : nullptr;
	if (item) item->choose();
}

void LayerGuiFight::reliveAllPlane() {
	if (_ring) _ring->setPlaneBloodAllMaxHP();
}

void LayerGuiFight::blancePlaneBlood() {
	if (_ring) g->_mgrPlane->setallPlaneBloodPrecent(100 - _ring->getAllPlaneBloodPrecent());
}

void LayerGuiFight::setChangePlaneStatue(bool on) {
	constexpr int whole = 255, faded = 100;
	if (_ring && std::exchange(_ringActive, on) != on) _ring->setAlpha(on ? whole : faded);
}

void LayerGuiFight::loadButtonSkillRightTexture() {
	if (_ring) _ring->loadButtonSkillRightTexture();
}

void LayerGuiFight::SetPlaneChangeArrow(bool on) {
	PlaneItem* better = _ring ? _ring->findBetterPlane(on) : nullptr;
	if (!better) return;
	if (on) onChangeGod(false);
	better->SetPlaneChangeArrow(on);
}

// ---- raids, and a new player's first bosses

void LayerGuiFight::setPVPLastTime(int percent, bool show) {
	auto& panel = _root->ui<Layout>("Panel_BossTime");
	if (show) panel.visible = true;
	panel.ui<LoadingBar>("ProgressBar_01Time").setPercent(static_cast<float>(percent));
}

void LayerGuiFight::setshowPVPFightPlane(bool on) { _bomb->ui<Layout>("Panel_Num").visible = on; }

void LayerGuiFight::showNewGuide() {
	constexpr int firstStage = 1, stageOfBombs = 2, stageOfPlanes = 6;
	const DataTollgate* stage = g->_mgrTollgate->getCurTollgateData();
	const int type = g->_mgrBattle->getTypeBattle();
	if (!stage || type == TollgateEndless) return;
	const bool campaign = type < TollgateEndless;  // the others count their stages from 1 again
	const int number = campaign ? stage->section.id_tollgate : 0;
	if (NewGuideManager::getNewGuideState() != GuideOver) {
		if (number != firstStage && type != TollgatePVP) _bomb->visible = true;  // hidden while the guide speaks
		if (number == stageOfBombs) pointAt(*_bomb, _bomb->box().middle(), true);
	}
	if (number == stageOfPlanes) after(1, [this] { SetPlaneChangeArrow(true); });
}

// ---- masks

void LayerGuiFight::showMask(TxtBtn_Count slot) {
	if (slot == ButtonBomb) {
		const int seconds = g->_mgrVip->CalcEffect(g->_mgrConst->integer(SECONDS_BETWEEN_BOMBS, 10), EffectBombRest);
		CoolingMask& mask = maskOn(slot, _bomb->ui<Layout>("Panel_Num"));
		_bomb->enabled = false;
		mask.begin(static_cast<float>(std::max(1, seconds)), [this, &mask] {
			mask.visible = false;
			_bomb->enabled = true;
		});
	} else if (slot == PvpTime) {
		auto& place = _root->ui<Layout>("Panel_Time");
		place.visible = true;
		_bomb->enabled = _bomb->visible = false;
		_bomb->pictures(g->_mgrIcon->findById(ICON_RAID_BOMB));
		maskOn(slot, place).begin(static_cast<float>(g->_mgrConst->integer(SECONDS_OF_RAID, 0)));
	}
}

CoolingMask& LayerGuiFight::maskOn(TxtBtn_Count slot, Layout& place) {
	CoolingMask*& mask = _masks[slot];
	if (!mask) {
		mask = make<CoolingMask>(_root->ui<Image>("Image_Cooling").path(), slot == PvpTime);
		mask->pos = Rect{0, 0, place.size().width, place.size().height}.middle();
		place.add(mask, 0);
	}
	return *mask;
}

void LayerGuiFight::pauseMask(bool) {
	for (CoolingMask* mask : _masks)
		if (mask) mask->still(true);
}

void LayerGuiFight::resumeMask() {
	if (SceneFight::held() || g->_mgrBattle->isHoldFire()) return;  // one of them still goes on
	for (CoolingMask* mask : _masks)
		if (mask) mask->still(false);
}
