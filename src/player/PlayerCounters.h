// What other rooms keep in the player's record: guild, raids and activities.
#pragma once

class PlayerCounters {
public:
	int getunionId() const { return _unionId; }  // below 1: in none
	void setunionId(int id) { _unionId = id; }
	int getunionPosition() const { return _unionPosition; }  // 0 leads it, 1 to 3 below; -1 in none
	void setunionPosition(int position) { _unionPosition = position; }
	int getunionLevel() const { return _unionLevel; }
	void setunionLevel(int level) { _unionLevel = level; }
	int getunionEnergy() const { return _unionEnergy; }
	void setunionEnergy(int energy) { _unionEnergy = energy; }
	int getunionKingdom() const { return _unionKingdom; }  // galaxies that it holds
	void setunionKingdom(int galaxies) { _unionKingdom = galaxies; }

	int getPVPEnergy() const { return _pvpEnergy; }
	void setPVPEnergy(int energy) { _pvpEnergy = energy; }
	int getpvpBattleAttackNum() const { return _pvpBattleAttackNum; }
	void setpvpBattleAttackNum(int attacks) { _pvpBattleAttackNum = attacks; }
	int getpvpBattleToken() const { return _pvpBattleToken; }
	void setpvpBattleToken(int tokens) { _pvpBattleToken = tokens; }
	int getpvpBossQueue() const { return _pvpBossQueue; }  // engineer queues
	void setpvpBossQueue(int queues) { _pvpBossQueue = queues; }
	int getpvpHealth() const { return _pvpHealth; }  // per mille
	void setpvpHealth(int health) { _pvpHealth = health; }

	int getActivityId() const { return _activityId; }  // below 1: none
	void setActivityId(int id) { _activityId = id; }
	int getActivityPoint() const { return _activityPoint; }
	void setActivityPoint(int points) { _activityPoint = points; }
	int getSweepCardNum() const { return _sweepCardNum; }
	void setSweepCardNum(int cards) { _sweepCardNum = cards; }

	int getLocalDiamondValue() const { return _localDiamondValue; }  // spent, but not confirmed yet
	void setLocalDiamondValue(int diamonds) { _localDiamondValue = diamonds; }

private:
	int _unionId = 0, _unionPosition = -1, _unionLevel = 0, _unionEnergy = 0, _unionKingdom = 0;
	int _pvpEnergy = 0, _pvpBattleAttackNum = 0, _pvpBattleToken = 0, _pvpBossQueue = 0, _pvpHealth = 0;
	int _activityId = 0, _activityPoint = 0, _sweepCardNum = 0;
	int _localDiamondValue = 0;
};
