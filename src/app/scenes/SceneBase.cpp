#include "app/scenes/SceneBase.h"

#include <set>

#include "app/Global.h"
#include "app/frame/MgrActiveView.h"
#include "app/utils/logAt.h"
#include "fight/enemy/MgrEnemy.h"
#include "login/LayerCheckGame.h"

void SceneBase::onEnter() {
	anchor = {0.5f, 0.5f};
	const Size window = Stage::get()->design();
	pos = {window.width / 2, window.height / 2};
	SceneRoot::onEnter();
	updateOn(true);
}

SceneHidden* SceneHidden::create() {
	SceneHidden* scene = make<SceneHidden>();
	if (scene) scene->visible = false;
	return scene;
}

SceneHidden::~SceneHidden() {
	if (g && g->_mgrEnemy) g->_mgrEnemy->_bloodBarTemplate = nullptr;
}

void SceneCheckGame::onEnter() {
	SceneBase::onEnter();
	if (LayerCheckGame* screen = LayerCheckGame::create()) add(screen, 0, 6789);
}

void SceneWithScreens::onEnter() {
	notice::observe(this, "start_show_ui", &SceneWithScreens::startUI);
	notice::observe(this, "finish_close_ui", &SceneWithScreens::finishUI);
	SceneBase::onEnter();
}

// First: a screen opened while all others leave would never enter, and the back key would look for it ever after.
void SceneWithScreens::onExit() {
	notice::forget(this);
	SceneBase::onExit();
}

void SceneWithScreens::startUI(Object* payload) {
	const auto* request = dynamic_cast<NOTIFICATION_UI*>(payload);
	if (!request) return;
	const TypeLayer id = request->id;
	if (findScreen(id)) return;

	const auto found = _screens.find(id);
	if (found == _screens.end()) {
		static std::set<TypeLayer> logged;
		if (logged.insert(id).second) log("This scene opens no screen %d", id);
	} else if (LayerBase* screen = found->second()) {
		add(screen, id);
	} else {
		logAt("IF_OK", "startUI", id);
	}
	opened(id);
}

void SceneWithScreens::finishUI(Object* payload) {
	const auto* request = dynamic_cast<NOTIFICATION_UI*>(payload);
	if (!request) return;
	LayerBase* screen = findScreen(request->id);
	if (!screen) return;
	g->_mgrActiveView->removeActiveLayer(request->id);
	screen->closeNextTime();
}
