#include "fightui/LayerStop.h"

#include "app/Global.h"
#include "app/utils/DLArmatureHelper.h"
#include "content/MgrSound.h"
#include "fight/battle/MgrBattle.h"

namespace {

constexpr char countdownSkeleton[] = "U02_Panel_Stop", hiding[] = "Stop_Hide";
constexpr int pauseSound = 3000, countdownSound = 3022;

}  // namespace

void LayerStop::onEnter() {
	LayerBase::onEnter();
	DLArmatureHelper::registerArmature(countdownSkeleton, 1);
	_root = addLayout("UI_Stop.json");
	_countdown = &_root->ui<Layout>("Panel_Countdown");
	_root->ui<Button>("Panel_Buttom1>Button_GiveUpLevel").onClick([this] { giveUp(); });
	_root->ui<Button>("Panel_Buttom2>Button_GiveUpLevel").onClick([this] { goOn(); });
	visible = false;
}

void LayerStop::setShow(bool show) {
	const bool comes = show && (!visible || _goesOn);
	endCountdown();
	visible = show;
	if (!show) return _hold.drop();
	_hold.take();
	if (!comes) return;
	_root->play("Stop_Show");
	g->_mgrSound->playEffect(pauseSound);
}

void LayerStop::goOn() {
	if (_goesOn) return;
	_goesOn = true;
	if (Skeleton* count = Skeleton::create(countdownSkeleton)) {
		_countdown->add(count, 100);
		count->playIndex(0);
	}
	_beeps = g->_mgrSound->playEffect(countdownSound);
	_root->play(hiding, [this] { setShow(false); });  // as long as the countdown
}

void LayerStop::endCountdown() {
	if (!std::exchange(_goesOn, false)) return;
	g->_mgrSound->stopEffect(std::exchange(_beeps, 0));
	if (LayoutAnim* anim = _root->anim(hiding)) anim->stop();
	_countdown->removeAll();
}

void LayerStop::giveUp() {
	if (_goesOn) return;
	g->_mgrBattle->endBattle();  // the fight stays held until its scene goes
	closeScreen(id());
}
