// The part of Global that switches scenes and starts fights.
#include "app/Global.h"
#include "app/scenes/SceneBase.h"
#include "app/scenes/SceneFight.h"
#include "app/scenes/SceneGuiMain.h"
#include "content/MgrSound.h"
#include "fight/battle/MgrBattle.h"
#include "fightui/LayerGuiFight.h"
#include "hub/stages/MgrTollgate.h"
#include "player/DataPlayer.h"

namespace {

void startFight() {
	g->_dataPlayer->setSceneKind(InFight);
	Stage::get()->replace(SceneFight::create());
}

void chooseBattle(int type) {
	g->_mgrBattle->setTypeBattle(type);
	g->_mgrBattle->resetDeltaTotalTime();
}

}  // namespace

SceneRoot* Global::getScene(TypeScene scene) {
	switch (scene) {
		case SceneKindGuiMain: _dataPlayer->setSceneKind(InHub); return SceneGuiMain::create();
		case SceneKindFight: _dataPlayer->setSceneKind(InFight); return SceneFight::create();
		default:
			_dataPlayer->setSceneKind(BeforeHub);
			SceneGuiMain::switchAction = SwitchNone;  // whatever comes after the version check logs in
			return SceneCheckGame::create();
	}
}

int Global::doFight(DataTollgate* stage, TypeTollgate type) {
	chooseBattle(type);
	const int accepted = _mgrTollgate->setDataTollgateCur(stage);
	if (accepted == 1) startFight();
	return accepted;
}

void Global::doFight(std::vector<DataTollgate*>& stages) {
	chooseBattle(TollgateEndless);
	if (_mgrTollgate->setEndLessDataTollgateCur(stages) == 1) startFight();
}

void Global::doPVPFight(std::vector<DataTollgate*>& stages) {
	chooseBattle(TollgatePVP);
	if (_mgrTollgate->setPVPDataTollgateCur(stages) == 1) startFight();
}

void Global::switchSceneLogin() {
	Stage* stage = Stage::get();
	if (!stage) {
		log("%s", "=======switch Pop Scene Direct is null ===============================");
		return;
	}
	log("%s", "=======Account Resp ============  Pop Scene !");
	SceneGuiMain::switchAction = SwitchLogin;
	if (SceneRoot* hub = getScene(SceneKindGuiMain)) {
		SceneGuiMain::_isReConnectLS = true;
		stage->replace(hub);
	}
	log("%s", "=======Account Resp ============  New Replace Scene !");
}

void Global::stopGameForFight(bool stop, bool withPlane) {
	SceneFight* fight = SceneFight::running();
	if (!fight) return;
	fight->stillLayers(stop);
	auto* hud = findScreen<LayerGuiFight>();
	if (hud) stop ? hud->pauseMask(true) : hud->resumeMask();
	if (stop && withPlane) {
		_mgrSound->pauseBgMusic();
		_mgrSound->pauseAllEffect();
	} else {
		_mgrSound->resumeBgMusic();
		_mgrSound->resumeAllEffect();
	}
}
