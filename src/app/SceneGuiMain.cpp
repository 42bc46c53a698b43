#include "app/SceneGuiMain.h"

#include "app/Global.h"
#include "app/MgrActiveView.h"
#include "content/MgrSound.h"

SwithSceneAction SceneGuiMain::switchAction = SwitchNone;
bool SceneGuiMain::_isReConnectLS = true;

LayerBase* SceneGuiMain::createScreen(TypeLayer, bool& known) {
	known = false;
	return nullptr;
}

void SceneGuiMain::opened(TypeLayer id, bool) {
	g->_mgrSound->playEffect(3002, false);
	g->_mgrActiveView->setActiveLayer(id);
}
