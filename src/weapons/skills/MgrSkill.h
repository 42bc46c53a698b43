// The skills that run in a fight, and the rows behind them.
#pragma once

#include <map>
#include <memory>

#include "entities/InfoBuffType.h"
#include "entities/InfoSkill.h"
#include "weapons/skills/DataSkill.h"

class MgrSkill {
public:
	MgrSkill();
	~MgrSkill();
	bool init();

	// ---- the rows; null when missing
	const InfoSkill* getInfoSkill(int id) const;
	const InfoBuffType* getInfoBuffType(int id) const;
	const InfoBuffType* getInfoBuffTypeByStateType(int stateType) const;                       // the first of that kind
	void getInfoEnemyGroupByEnemyType(int type, std::map<int, const InfoEnemyGroup*>&) const;  // adds them, by id

	// ---- running skills. Who made one starts it, now or later; when it is done, it goes by itself.
	DataSkill* createSkill(const InfoSkill*, const SkillOwnerData&);  // null without a row or for an unknown kind
	DataSkill* getDataSkill(int id) const;                            // null when it has gone
	void releaseSkill(int id);
	void reset();  // after a fight

	// ---- the steps of a fight's frame
	void onUpdateBegin(float dt);
	void onUpdateEnd(float dt);

	// What a value comes to when a skill raises it: by an amount (type 1) or by per mille of the most (3).
	static float getSkillNum(int type, float value, float most, float amount, bool mayExceed);

private:
	template <class Do>
	void each(const Do&);

	std::map<int, InfoSkill> _rows;
	std::map<int, InfoBuffType> _buffTypes;
	std::map<int, InfoEnemyGroup> _enemyGroups;
	std::map<int, std::unique_ptr<DataSkill>> _running;  // by id, and so oldest first
};
