// The one gate to the running battle. Who wants something of it asks here, whatever kind of battle it is.
#pragma once

#include <utility>

#include "fight/battle/DataBattleEndless.h"
#include "fight/battle/DataBattlePVP.h"
#include "fight/battle/EndlessRoom.h"
#include "fight/battle/FightPurchases.h"

class MgrBattle {
public:
	int init();

	void setTypeBattle(int type) { _type = type; }  // a TypeTollgate, before the fight's scene starts
	int getTypeBattle() const { return _type; }

	// ---- its course
	void start() { current().start(); }
	void update(float dt) { current().update(dt); }  // once a frame
	bool doState(TypeBattleState state) { return current().doState(state); }
	TypeBattleState getState() const { return current().getState(); }
	TypeBattleState getCurrentBattleState() const { return getState(); }
	void endBattle() { current().endBattle(); }  // the player leaves
	bool getGiveUp() const { return current().getGiveUp(); }
	bool isWon() const { return current().isWon(); }
	void clearAll();                                       // no battle runs
	int getFight() const { return current().getFight(); }  // no number comes twice; 0: none runs

	FightPurchases purchases;

	// ---- who may do what in this moment
	bool isOpenFire() const { return current().isOpenFire(); }
	bool isHoldFire() const { return !isOpenFire(); }
	bool maySteer() const { return current().maySteer(); }
	void setOpenFire() { current().setOpenFire(); }  // a boss is in his place
	void setHoldFire() { current().setHoldFire(); }

	// Kind 1: the player's planes may fire, also those on show in the hub.
	void setSpecialState(int kind, int value);
	int getSpecialState(int kind) const { return kind == 1 && _mayFire; }

	// ---- what strengthens the player, as the server grants it in percent; read as factors
	void setBattleAdd(float attribute, float gold, float score);
	float getBattleAttribute() const { return current().getAttribute() / 100; }
	float getBattleScore() const { return current().getScore() / 100; }

	float getDeltaTotalTime() const { return current().getDeltaTotalTime(); }
	void resetDeltaTotalTime() { current().resetDeltaTotalTime(); }
	bool doTollgateDataEnemy(int id) { return current().doTollgateDataEnemy(id); }  // a skill calls in an enemy
	void deductSprintBySkill();
	void doVibration();  // the fight's layers shake
	bool getIsGodHelp() const { return current().getIsGodHelp(); }
	void changeToGod() { current().changeToGod(); }

	// ---- the endless mode
	void setBattleUseItem(int itemType) { _endless.setBattleUseItem(itemType); }
	void forgetUsedItems() { _endless.forgetUsedItems(); }
	void OpenSprintCount();
	int getSprintCount() const { return isEndless() ? _endless.getSprintCount() : 0; }  // that are left
	bool isSprinting() const { return current().isSprinting(); }                        // past all enemies
	EndlessRoom room;  // forgotten when the fight's scene closes

	int getCurBossBuildBossIndex() const { return _raid.getCurBossBuildBossIndex(); }  // of a raid's bosses, from 0

	int getBattleBossForce() const { return _bossForce; }  // the strength that the stage asks for
	void setBattleBossForce(int force) { _bossForce = force; }

private:
	bool isEndless() const { return _type == 200; }
	DataBattle& current() { return const_cast<DataBattle&>(std::as_const(*this).current()); }
	const DataBattle& current() const;

	DataBattle _stage;
	DataBattleEndless _endless;
	DataBattlePVP _raid;
	int _type = 100;
	int _bossForce = 0;
	bool _mayFire = false;
};
