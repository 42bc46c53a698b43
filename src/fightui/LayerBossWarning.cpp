#include "fightui/LayerBossWarning.h"

#include "app/Global.h"
#include "app/utils/DLArmatureHelper.h"
#include "content/MgrSound.h"
#include "content/MgrString.h"
#include "fight/enemy/DataEnemyBoss.h"
#include "fight/enemy/MgrEnemy.h"
#include "hub/stages/MgrTollgate.h"

namespace {

constexpr int SOUND_WARNING = 2006, STRING_FORCE = 7006;

Skeleton* addIn(Layout& panel, const char* skeleton) {
	Skeleton* made = Skeleton::create(skeleton);
	if (!made) return nullptr;
	made->pos = Rect{0, 0, panel.size().width, panel.size().height}.middle();
	panel.add(made);
	return made;
}

}  // namespace

void LayerBossWarning::onEnter() {
	LayerBase::onEnter();
	_root = addLayout("UI_Warning.json", 1000);
	_root->touchEnabled = false;
	for (const char* skeleton : {"U01_ChestS", "U01_Warning"}) DLArmatureHelper::registerArmature(skeleton, 1);
	_alarm = addIn(_root->ui<Layout>("Panel_Warning>Panel_Effect"), "U01_Warning");
}

void LayerBossWarning::doShow(const std::function<void()>& done) {
	g->_mgrSound->playEffect(SOUND_WARNING);
	tellWho();
	if (_alarm) _alarm->play(STR_STAND);
	visible = true;
	_root->play("Warning_Show", [this, done] {
		visible = false;
		if (done) done();
	});
}

void LayerBossWarning::tellWho() {
	const DataTollgate* stage = g->_mgrTollgate->getCurTollgateData();
	const InfoEnemy* boss =
	    stage && !stage->tollgateData.empty() ? g->_mgrEnemy->findInfoEnemy(stage->tollgateData.front().what) : nullptr;
	_root->ui<TextBox>("Label_BossName").set(boss ? text(boss->name) : "");
	_root->ui<TextBox>("Label_LVValue").set(text(STRING_FORCE) + " " + std::to_string(DataEnemyBoss::strength()));
	showChest(stage && stage->dropBox);
}

void LayerBossWarning::showChest(bool on) {
	auto& panel = _root->ui<Layout>("Panel_Warning>Panel_ChestS");
	panel.visible = on;
	if (on && !_chest) _chest = addIn(panel, "U01_ChestS");
	if (on && _chest) _chest->play(STR_STAND);
}
