/*
 * Runs a fight as a chain of states. doState() lets a change through if `roads` allows it and then
 * runs the method that entryOf() gives for the new state, which often changes the state again at
 * once. Steps that take time hand a callback from await() to an effect, a story or a flight, and
 * update() moves on by itself when a time limit passes. Each frame, update() also watches a plane
 * that is down, a sprint begun by a skill and whether fire is open. start() begins a fight, and
 * quit() settles it.
 */
#include "fight/battle/DataBattle.h"

#include <array>

#include "app/Global.h"
#include "app/scenes/SceneFight.h"
#include "app/scenes/SceneGuiMain.h"
#include "app/utils/WaitingTodoObj.h"
#include "content/MgrSound.h"
#include "fight/MgrBonus.h"
#include "fight/MgrEffect.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/DataEnemy.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/DataPlane.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerBg.h"
#include "fightui/LayerBossWarning.h"
#include "fightui/LayerCrash.h"
#include "fightui/LayerGuiFight.h"
#include "fightui/LayerPlane.h"
#include "hub/LayerGuiMain.h"
#include "hub/guide/LayerGuiPlot.h"
#include "hub/stages/MgrTollgate.h"
#include "player/DataPlayer.h"
#include "player/MgrItem.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

constexpr int soundReady = 2010, soundWon = 2004;
constexpr int DEADDROPBONUSID1 = 110, DEADDROPBONUSID2 = 111;  // what a plane that is shot down leaves behind
constexpr float secondsDown = 2;                               // before anything else happens
// Limits in seconds for await(), so a report that never comes can't hold up the fight.
constexpr float longestEffect = 5, longestFlight = 10;
constexpr int sweepFrames = 10;

// Which states may follow on each.
constexpr std::array<unsigned, 24> roads = [] {
	// Each state is one bit: to() with 3 and 5 gives 8 + 32 = 40.
	const auto to = [](auto... states) { return (0u | ... | (1u << states)); };
	std::array<unsigned, 24> roads{};
	roads[BattleNone] = to(BattleStart);
	roads[BattleStart] = to(BattleWaitPlane);
	roads[BattleWaitPlane] = to(BattleOpeningStory, BattleSprint, BattleLost);
	roads[BattleSprint] = to(BattleOpeningStory, BattleLost);
	roads[BattleOpeningStory] = to(BattleReady, BattleLost);
	roads[BattleReady] = to(BattleOpenFire, BattleLost);
	roads[BattleOpenFire] = to(BattleFighting, BattleLost);
	roads[BattleFighting] =
	    to(BattleSprintEnd, BattleSkillSprint, BattleBossStory, BattleBoss, BattleClosingStory, BattleLost);
	roads[BattleSprintEnd] = to(BattleFighting);
	roads[BattleSkillSprint] = to(BattleSkillSprintEnd, BattleBossStory, BattleLost);
	roads[BattleSkillSprintEnd] = to(BattleFighting, BattleLost);
	roads[BattleBossStory] = to(BattleBossWarning, BattleLost);
	roads[BattleBossWarning] = to(BattleBoss, BattleLost);
	roads[BattleBoss] = to(BattleFighting, BattleSkillSprint, BattleClosingStory, BattleLost);
	// From here the fight can't be lost any more, only won or quit.
	roads[BattleClosingStory] = to(BattleWon);
	roads[BattleWon] = to(BattleVictoryFlight);
	roads[BattleLost] = to(BattlePlaneDown, BattleDeadSprint);
	roads[BattleDeadSprint] = to(BattlePlaneDown);
	roads[BattlePlaneDown] = to(BattleFighting, BattleSkillSprintEnd, BattleCrash, BattleChangePlane);
	roads[BattleCrash] = to(BattleFighting, BattleSkillSprintEnd);
	roads[BattleChangePlane] = to(BattleFighting);
	// BattleQuit itself gets no way on; start() leads out of it by setting _state directly.
	for (int from = BattleStart; from < BattleQuit; ++from) roads[from] |= to(BattleQuit);
	return roads;
}();

// Asked anew at each use, as the plane can change during a fight.
DataPlane* plane() { return g->_mgrPlane->getDataPlane(); }

}  // namespace

// StageScript is built before the members of this battle are, so its constructor may keep the
// reference but not use the battle yet.
DataBattle::DataBattle() : DataBattle(std::make_unique<StageScript>(*this)) {}
DataBattle::DataBattle(std::unique_ptr<StageScript> script) : _script(std::move(script)) {}
DataBattle::~DataBattle() = default;

DataBattle::Entry DataBattle::entryOf(TypeBattleState state) {
	switch (state) {
		case BattleStart: return &DataBattle::prepare;
		case BattleWaitPlane: return &DataBattle::waitPlane;
		case BattleOpeningStory: return &DataBattle::openingStory;
		case BattleReady: return &DataBattle::ready;
		case BattleOpenFire: return &DataBattle::openFire;
		case BattleSprint: return &DataBattle::sprint;
		case BattleSprintEnd: return &DataBattle::sprintEnd;
		case BattleSkillSprint: return &DataBattle::skillSprint;
		case BattleSkillSprintEnd: return &DataBattle::skillSprintEnd;
		case BattleBossStory: return &DataBattle::bossStory;
		case BattleBossWarning: return &DataBattle::bossWarning;
		case BattleBoss: return &DataBattle::boss;
		case BattleClosingStory: return &DataBattle::closingStory;
		case BattleWon: return &DataBattle::victory;
		case BattleLost: return &DataBattle::lost;
		case BattleDeadSprint: return &DataBattle::deadSprint;
		case BattleVictoryFlight: return &DataBattle::victoryFlight;
		case BattlePlaneDown: return &DataBattle::planeDown;
		case BattleCrash: return &DataBattle::crash;
		case BattleChangePlane: return &DataBattle::changePlane;
		case BattleQuit: return &DataBattle::quit;
		default: return nullptr;
	}
}

bool DataBattle::doState(TypeBattleState next) {
	if (!(roads[_state] >> next & 1)) {
		log("TypeBattleState: %d can't follow on %d", next, _state);
		return false;
	}
	_state = next;
	// Both come before the entry, whose await() remembers the new step and sets a new limit;
	// callbacks of earlier steps no longer match.
	++_step;
	_waitLeft = 0;
	log("TypeBattleState: %d", next);
	if (const Entry enter = entryOf(next)) (this->*enter)();
	// True says that the change was made; the entry may already have gone further, as lost() does.
	return true;
}

// ---- what takes time

std::function<void()> DataBattle::await(TypeBattleState next, float atMost) {
	_waitLeft = atMost;
	_waitNext = next;
	// If the limit ends step 7, _step is 8 and a late report with 7 does nothing. The callback
	// holds `this`, so the battle must outlive it.
	return [this, next, step = _step] {
		if (_step == step) doState(next);
	};
}

void DataBattle::awaitEffect(int effect, Vec2 place, TypeBattleState next) {
	// await() has set a limit by now, which doState() clears when no effect comes.
	if (!g->_mgrEffect->createEffect(effect, place, await(next, longestEffect))) doState(next);
}

void DataBattle::awaitStory(int part, TypeBattleState next) {
	if (auto* story = findScreen<LayerGuiPlot>())
		story->doPlot(part, await(next));
	else
		doState(next);
}

// ---- the way to the first shot

void DataBattle::start() {
	++_fight;
	_state = BattleNone;
	doState(BattleStart);
}

void DataBattle::prepare() {
	g->_dataPlayer->reset();
	_script->reset();
	_won = _giveUp = _planeShown = _godHelp = _bossHolds = _fireShown = false;
	_downFor = _sweepStarted = _clock = 0;
	// _won has just been cleared, so ending here counts as giving up.
	if (!plane() || !begin()) return endBattle();

	plane()->setBomb(g->_mgrItem->countOf(ITEM_BOMB));
	doState(BattleWaitPlane);
}

void DataBattle::doShowPlane() {
	if (!plane() || _planeShown) return;
	_planeShown = true;
	flyIn();
}

void DataBattle::flyIn() { plane()->doActionAppear(await(BattleOpeningStory, longestFlight)); }

void DataBattle::openingStory() { awaitStory(1, BattleReady); }

void DataBattle::ready() {
	g->_mgrSound->playEffect(soundReady);
	awaitEffect(ID_DEFFECT_READY, {}, BattleOpenFire);
}

void DataBattle::openFire() {
	if (!g->_mgrTollgate->getAssistantPlaneEquip().empty())
		if (auto* hud = findScreen<LayerGuiFight>()) hud->onChangeGod(true);
	// The state comes first: `roads` allows a skill's sprint from BattleFighting, not from
	// BattleOpenFire.
	doState(BattleFighting);
	if (!findScreen<LayerPlane>()) return;
	LayerPlane::triggerStartBattlePlaneSkill();
	LayerPlane::triggerOtherPlaneStartFightSkill();
	DataPlane::_mgrDataSkillTrigger.doTrigger(SkillConditionPlaneInFight, 1);
}

// ---- the boss

void DataBattle::bossStory() {
	_bossHolds = true;
	awaitStory(2, BattleBossWarning);
}

void DataBattle::bossWarning() {
	if (auto* warning = findScreen<LayerBossWarning>())
		warning->doShow(await(BattleBoss, longestEffect));
	else
		doState(BattleBoss);
}

// ---- won

void DataBattle::closingStory() {
	// From now on endBattle() no longer counts as giving up.
	_won = true;
	g->_mgrBullet->clearAllBulletHostile();
	g->_mgrEnemy->disperseClouds();
	awaitStory(3, BattleWon);
}

void DataBattle::victory() {
	g->_mgrBullet->resetBullet();
	// Bonuses must be called in before BattleQuit, where MgrBonus::releaseBonus() pays out
	// nothing.
	g->_mgrBonus->processWinDone();
	g->_mgrSound->playEffect(soundWon);
	awaitEffect(ID_DEFFECT_WIN, {0, 210}, BattleVictoryFlight);
}

void DataBattle::victoryFlight() {
	if (DataPlane* winner = plane())
		winner->doActionWin(await(BattleQuit, longestFlight));
	else
		doState(BattleQuit);
}

// ---- shot down

void DataBattle::lost() { doState(BattlePlaneDown); }

void DataBattle::planeDown() {
	_downFor = 0;
	g->_mgrBullet->clearAllBulletFriendly();
	Node* node = plane() ? plane()->getNode() : nullptr;
	if (!node) return;
	g->_mgrEffect->createEffect(ID_DEFFECT_PLANEDEAD, node->pos);
	g->_mgrBonus->createBonuss(DEADDROPBONUSID1, node->pos);
	g->_mgrBonus->createBonuss(DEADDROPBONUSID2, node->pos);
	// The node's place was needed above; stopping its actions keeps a flight from moving it on
	// while it is hidden.
	node->stopActions();
	node->visible = false;
}

void DataBattle::waitForRevival(float dt) {
	if (_state != BattlePlaneDown || !plane()->isDown() || plane()->getIsInSkillRelive()) return;
	// The count stands still while getIsInSkillRelive() holds; with frames of 1/60 second, two
	// seconds take about 120 of them.
	_downFor += dt;
	if (_downFor >= secondsDown) checkReviveState();
}

void DataBattle::checkReviveState() {
	g->_mgrBullet->resetBullet();
	// Marked dead first, so that isPlaneAllDead() counts this group too.
	g->_mgrPlane->setPlaneDeadBySuiteId(g->_mgrPlane->group);
	const bool another = !g->_mgrPlane->isPlaneAllDead();
	const bool mayRevive =
	    !plane()->isMaxReviveCount() && g->_dataPlayer->getDiamondData() >= FightPurchases::revivalPrice();
	doState(another || mayRevive ? BattleCrash : BattleQuit);
}

void DataBattle::crash() {
	if (const int group = g->_mgrPlane->findLivingGroup()) {
		g->_mgrBullet->clearAllBulletHostile();
		g->_mgrEnemy->clearAllEnemy(true, EnemyBoss);
		g->_mgrPlane->changeNextPlaneBySuiteId(group);               // back to the fight
		// A change that worked has left BattleCrash by now; still being there means that it
		// failed.
		if (_state == BattleCrash || !plane()) doState(BattleQuit);  // it can't come
		return;
	}
	if (auto* offer = findScreen<LayerCrash>())
		offer->onShow();
	else
		doState(BattleQuit);
}

// ---- the end

void DataBattle::endBattle() {
	if (_state == BattleNone || _state == BattleQuit) return;
	// Set before the change, since quit() settles the fight within doState().
	_giveUp = !_won;
	doState(BattleQuit);
}

void DataBattle::quit() {
	// The state is BattleQuit already, so this closes fire that was still shown as open.
	followFire();
	// The message goes out before forgetHelpers() resets the assistant's data.
	settle();
	forgetHelpers();
	g->_mgrSound->pauseBgMusic();
	if (SceneRoot* scene = Stage::get()->running()) scene->pause();
	SceneGuiMain::setSwitchSceneAction(SwitchAfterFight);
}

void DataBattle::settle() {
	// Set up before the message is sent, so that no answer can come ahead of it.
	WaitingTodoObj::Init(
	    WAIT_SETTLEMENT,
	    [] {
		    if (auto* hub = findScreen<LayerGuiMain>()) hub->doRecvMsgRespStage();
	    },
	    WaitingTodoFirst | WaitingTodoSecond);
	g->_mgrTollgate->sendNetMsgQuitStage();
}

void DataBattle::forgetHelpers() {
	_sweepStarted = 0;
	g->_mgrTollgate->resetAssistantData();
	g->_mgrPlane->getFriendGodInfo() = {};
}

// ---- each frame

void DataBattle::update(float dt) {
	if (_state < BattleWaitPlane || _state == BattleQuit || !plane()) return;
	_clock += dt;
	if (auto* hud = findScreen<LayerGuiFight>()) hud->setFightDPS(_clock, 0);
	// A limit of 0 means none. doState() may end the fight here, hence the second test below.
	if (_waitLeft > 0 && (_waitLeft -= dt) <= 0) doState(_waitNext);
	waitForRevival(dt);
	if (_state < BattleWaitPlane || _state == BattleQuit) return;
	if (plane() && plane()->isInSprintBySkill())
		processSprintBySkill();
	else if (_state == BattleSkillSprint)
		doState(BattleSkillSprintEnd);  // its plane was shot down, or another one flies
	eachFrame(dt);
	_script->play(dt);
	followFire();
}

bool DataBattle::isOpenFire() const {
	if (_state != BattleFighting && _state != BattleBoss) return false;
	if (isSprinting() || (plane() && plane()->isInSprintBySkill())) return false;
	// After a boss's story fire stays shut while _bossHolds is set, unless the state is
	// BattleFighting and no boss is left.
	return !_bossHolds || (_state == BattleFighting && g->_mgrEnemy->isBossEmpty());
}

bool DataBattle::maySteer() const {
	if (isSprinting()) return false;
	switch (_state) {
		case BattleFighting:
		case BattleBossStory:
		case BattleBossWarning:
		case BattleBoss:
		case BattleClosingStory: return !plane() || !plane()->isInSprintBySkill();
		default: return false;
	}
}

void DataBattle::followFire() {
	const bool fire = isOpenFire();
	// Tells the others only on a change, so it can run every frame.
	if (fire == _fireShown) return;
	_fireShown = fire;
	g->_mgrBattle->setSpecialState(1, fire);
	if (auto* hud = findScreen<LayerGuiFight>()) fire ? hud->resumeMask() : hud->pauseMask(false);
}

// ---- a sprint that a skill began: the plane rams its way through the field

void DataBattle::skillSprint() {
	if (auto* background = findScreen<LayerBg>()) background->setSprint(true);
	if (plane()) plane()->showSuper();
}

void DataBattle::skillSprintEnd() {
	if (auto* background = findScreen<LayerBg>()) background->setSprint(false);
	if (plane()) plane()->hideSuper();
	// A sprint that began in BattleBoss goes on in BattleFighting too.
	doState(BattleFighting);
}

void DataBattle::deductSprintBySkill() {
	DataPlane::doStopSprintBySkill();
	if (plane() && plane()->hp <= 0) doState(BattleLost);
}

void DataBattle::processSprintBySkill() {
	// The first call only notes the time; a sweep follows once more than sweepFrames * FPS has
	// passed.
	if (_sweepStarted < 0.0001f) _sweepStarted = _clock;
	const float since = _clock - _sweepStarted;
	if (since <= sweepFrames * FPS) return;

	// With 100 left and enemies of 30, 50 and 40 hp, it falls to 70, 20 and -20; the third is hurt
	// by 20.
	int left = static_cast<int>(plane()->getCurSprintNum());  // damage that the sprint can still do
	for (DataEnemy* enemy : g->_mgrEnemy->getLiveEnemies()) {
		if (enemy->released || enemy->hp < 1 || !enemy->isImpact(RECT_GAME)) continue;
		// Used up: the sprint ends here at the next living enemy within RECT_GAME, but not before
		// 1.5 seconds from the start of this wait; until then _sweepStarted stays.
		if (left < 1) {
			g->_mgrBullet->clearAllBulletHostile();
			if (since < 1.5f) return;
			deductSprintBySkill();
			break;
		}
		const int before = enemy->hp;
		enemy->doHurt(left, 0);
		left -= before;
		plane()->setCurSprintNum(static_cast<float>(left));
	}
	g->_mgrBullet->clearAllBulletHostile();
	g->_mgrBonus->processWinDone();
	_sweepStarted = 0;
}

// ---- help

void DataBattle::changeToGod() {
	DataPlane* own = plane();
	if (!own || _godHelp) return;
	g->_mgrBullet->resetBullet();
	own->doBullet(BulletNormal);
	// Set before the helper exists, so a helper that can't come uses up the one call too.
	_godHelp = true;
	DataPlane* helper = g->_mgrPlane->createFriendPlane();
	Node* node = helper ? helper->getNode() : nullptr;
	if (!node) return;
	if (auto* layer = findScreen<LayerPlane>()) layer->addNewFriendPlane();
	node->pos = {0, -9999};
	helper->doBonusBullet(3, 0, node->pos, true);
	_helperArrives.take(node);
	// The callback keeps the helper's number, not its pointer, and looks the plane up again, as it
	// may be gone or replaced on arrival.
	helper->doActionAppearByendless(
	    [this, id = helper->id] {
		    _helperArrives.drop();
		    DataPlane* arrived = g->_mgrPlane->getFriendDataPlane();
		    if (arrived && arrived->id == id) arrived->getNode()->opacity = 127;
	    },
	    false);
}

void DataBattle::setBattleAdd(float attribute, float score) {
	_attribute = attribute;
	_score = score;
}
