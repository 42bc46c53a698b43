#include "fight/battle/MgrBattle.h"

#include "app/Global.h"
#include "app/scenes/SceneFight.h"
#include "fight/battle/RoomAnswers.h"
#include "fight/plane/DataPlane.h"
#include "fight/plane/MgrPlane.h"

int MgrBattle::init() {
	_type = 100;
	FightPurchases::hearServer();
	hearRoom();
	return 1;
}

const DataBattle& MgrBattle::current() const {
	switch (_type) {
		case TollgateEndless: return _endless;
		case TollgatePVP: return _raid;
		default: return _stage;
	}
}

void MgrBattle::clearAll() {
	_stage.clear();
	_endless.clear();
	_raid.clear();
}

void MgrBattle::setSpecialState(int kind, int value) {
	if (kind == 1) _mayFire = value > 0;
}

void MgrBattle::setBattleAdd(float attribute, float /*gold*/, float score) { current().setBattleAdd(attribute, score); }

void MgrBattle::OpenSprintCount() {
	if (isEndless()) _endless.OpenSprintCount();
}

void MgrBattle::deductSprintBySkill() {
	const DataPlane* plane = g->_mgrPlane->getDataPlane();
	if (plane && plane->isInSprintBySkill()) current().deductSprintBySkill();
}

void MgrBattle::doVibration() {
	if (auto* scene = dynamic_cast<SceneFight*>(Stage::get()->running())) scene->doVibration();
}
