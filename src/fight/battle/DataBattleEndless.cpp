#include "fight/battle/DataBattleEndless.h"

#include "app/Global.h"
#include "app/dialogs/LayerTip.h"
#include "content/MgrMap.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "events/shop/MgrShop.h"
#include "events/shop/MgrVip.h"
#include "fight/MgrBonus.h"
#include "fight/battle/MgrBattle.h"
#include "fight/enemy/DataEnemyBoss.h"
#include "fight/enemy/MgrEnemy.h"
#include "fight/plane/MgrPlane.h"
#include "fightui/LayerBg.h"
#include "fightui/LayerPlane.h"
#include "hub/endless/MgrUnlimit.h"
#include "hub/stages/MgrTollgate.h"
#include "login/LayerNetmsg.h"
#include "player/MgrItem.h"
#include "weapons/bullets/MgrBullet.h"

namespace {

constexpr int sprintKind = 1, deadSprintKind = 3;  // of a row of random_buff
constexpr int surprise = 120012;                   // an item type
constexpr int framesBetweenBlows = 10, framesOfBoss = 48;
constexpr float secondsHome = 2;

DataPlane* plane() { return g->_mgrPlane->getDataPlane(); }

void setSkySprint(bool on) {
	if (auto* sky = findScreen<LayerBg>()) sky->setSprint(on);
}

// The stages that the server has named, then random ones.
class EndlessScript : public StageScript {
public:
	explicit EndlessScript(DataBattleEndless& battle) : StageScript(battle), _endless(battle) {}

private:
	DataTollgate* stage() override {
		if (_endless.isSprinting() && _endless.getSprintCount() < 1) return nullptr;  // all wait for the plane
		DataTollgate* stage = g->_mgrTollgate->setEndlessDataTollgateCur();
		if (!stage) _endless.endBattle();
		return stage;
	}

	bool carryOut(int who, int what) override {
		switch (who) {
			case Music: log("!!!TypeTollgateWhoBgMusic"); return true;  // the run has its own
			case Background: log("!!!TypeTollgateWhoBg"); return true;
			case WaitForAll:
			case WaitForFighters:
				if (g->_mgrEnemy->isAllEnemyDead()) _endless.deductSprint();
				return true;
			case Boss:
				if (_endless.getSprintCount() < 1 || !_endless.isPlaneShown()) break;
				if (_endless.getState() == BattleFighting) _endless.doState(BattleBoss);  // no story, no warning
				return createBoss(what);
			default: break;
		}
		return StageScript::carryOut(who, what);
	}

	bool doSection() override {
		g->_mgrEnemy->disperseClouds();
		_endless.endBossMusic();
		if (_endless.getState() == BattleSkillSprint) _endless.deductSprintBySkill();
		return true;
	}

	void bossCame(DataEnemy* enemy) override {
		_endless.sweepSlowly();
		auto* boss = dynamic_cast<DataEnemyBoss*>(enemy);
		const DataTollgate* stage = g->_mgrTollgate->getCurTollgateData();
		if (boss && stage) boss->dropsBox = stage->dropBox;
	}

	DataBattleEndless& _endless;
};

}  // namespace

DataBattleEndless::DataBattleEndless() : DataBattle(std::make_unique<EndlessScript>(*this)) {}

// ---- the way to the first shot

bool DataBattleEndless::begin() {
	_sprints = 0;
	_homeFor = 0;
	_deadSprint = false;
	_sweepFrames = framesBetweenBlows;
	const InfoMap* map = g->_mgrMap->randInfoMapByEndless();
	if (!map || map->json.empty()) return false;
	_bossMusic = map->boss_sound;
	_music = map->monster_sound;
	_bossMusicPlays = false;
	g->_mgrSound->playBackgroundMusic(_music);
	if (auto* sky = findScreen<LayerBg>()) sky->setBgData(map->json, 1);
	return true;
}

void DataBattleEndless::waitPlane() {
	LoadingTollgateData();
	createFriendPlane();
}

void DataBattleEndless::createFriendPlane() {
	if (!g->_mgrPlane->getIsHasFriendPlane()) return;
	DataPlane* helper = g->_mgrPlane->createFriendPlane();
	Node* node = helper ? helper->getNode() : nullptr;
	if (!node) return;
	node->pos = {0, -9999};  // until there is a plane to follow
	if (auto* planes = findScreen<LayerPlane>()) planes->addNewFriendPlane();
	helper->doBonusBullet(3, 0, node->pos, true);
}

void DataBattleEndless::flyIn() {
	constexpr float longestFlight = 10;
	plane()->doActionAppearByendless(await(_sprints > 0 ? BattleSprint : BattleOpeningStory, longestFlight), true);
}

void DataBattleEndless::ready() {
	DataBattle::ready();
	if (g->_mgrBattle->room.getRoomReady()) notice::post("NotificationRoomStart");
}

void DataBattleEndless::boss() {
	_bossMusicPlays = true;
	g->_mgrSound->playBackgroundMusic(_bossMusic);
}

void DataBattleEndless::endBossMusic() {
	if (std::exchange(_bossMusicPlays, false)) g->_mgrSound->playBackgroundMusic(_music);
}

// ---- what was bought for the run

int DataBattleEndless::granted(int kind, em_Effect_Comm more) const {
	float sum = 0;
	for (const int type : _usedItems) {
		const Item* item = g->_mgrItem->queryItemByPropId(type);
		if (!item) continue;
		const bool drawn = type == surprise;  // the item itself says what it is, and how much
		const auto row = drawn ? item->getAttr(AttrLevel) : item->getItemType().v_int;
		const InfoRandomBuf* effect = g->_mgrShop->getInfoRandomBufByID(static_cast<int>(row));
		if (effect && effect->type == kind) sum += drawn ? static_cast<float>(item->getExpReturnInt()) : effect->v_real;
	}
	const int whole = static_cast<int>(sum);
	return whole < 1 ? 0 : whole + g->_mgrVip->getVipPower(more);
}

void DataBattleEndless::LoadingTollgateData() {
	_sprints = granted(sprintKind, EffectSprints);
	_deadSprint = getDeadSprintItemNum() > 0;
}

int DataBattleEndless::getDeadSprintItemNum() const { return granted(deadSprintKind, EffectDeadSprints); }

// ---- sprints

void DataBattleEndless::OpenSprintCount() {
	if (_sprints > 0 && plane()) plane()->showSuper();
}

void DataBattleEndless::sprint() {
	setSkySprint(true);
	doState(BattleOpeningStory);
}

void DataBattleEndless::sweepSlowly() { _sweepFrames = framesOfBoss; }

void DataBattleEndless::processSprint() {
	if (g->_mgrEnemy->isAllEnemyDead()) return;
	if (_sweepStarted < 0.0001f) _sweepStarted = _clock;
	if (_clock - _sweepStarted <= static_cast<float>(_sweepFrames * FPS)) return;
	g->_mgrEnemy->clearAllEnemy(true, EnemyNone);
	g->_mgrBullet->clearAllBulletHostile();
	g->_mgrBonus->processWinDone();
	_sweepStarted = 0;
	_sweepFrames = framesBetweenBlows;
}

void DataBattleEndless::deductSprint() {
	if (_sprints < 1 || --_sprints > 0 || !plane()) return;
	if (getState() == BattleDeadSprint) {
		setSkySprint(false);
		plane()->hideSuper();
		doState(BattlePlaneDown);
		return;
	}
	_homeFor = secondsHome;
	plane()->doActionStopSuperByendless({});
}

void DataBattleEndless::eachFrame(float dt) {
	if (_sprints > 0) processSprint();
	if (_homeFor > 0 && (_homeFor -= dt) <= 0) doState(BattleSprintEnd);
}

void DataBattleEndless::sprintEnd() {
	setSkySprint(false);
	if (plane()) plane()->hideSuper();
	doState(BattleFighting);
}

// ---- shot down

void DataBattleEndless::lost() {
	if (!_deadSprint || plane()->getIsInSkillRelive()) return DataBattle::lost();
	_deadSprint = false;
	_sprints = getDeadSprintItemNum();
	_usedItems.clear();
	g->_mgrBullet->resetBullet();
	doState(BattleDeadSprint);
}

void DataBattleEndless::deadSprint() {
	setSkySprint(true);
	if (plane()) plane()->doActionPlayDeadSprint();
}

void DataBattleEndless::crash() {
	if (auto* lostLine = findScreen<LayerNetmsg>()) {
		lostLine->doHide();
		lostLine->doMoveTo({});
	}
	const EndlessRoom& room = g->_mgrBattle->room;
	const bool another = g->_mgrPlane->findLivingGroup();
	DataBattle::crash();
	constexpr int nextPlane = 27191;
	if (another && room.getRoomReady() && room.getRoomRankInfo())
		LayerTip::OpenDialog(format(text(nextPlane), {room.getRoomRankInfo()->place}));
}

// ---- the end

void DataBattleEndless::settle() {
	if (plane()) return plane()->doActionDead({});
	g->_mgrUnlimit->postQuitUnlimitBattle(static_cast<int>(_clock), 0, 0, 0, {});
}
