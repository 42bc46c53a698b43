#include "app/GameApp.h"

#include "app/Global.h"
#include "app/frame/MgrLayer.h"
#include "app/scenes/SceneBase.h"
#include "app/scenes/SceneFight.h"
#include "app/widgets/DLPageView.h"
#include "content/MgrSound.h"
#include "engine/input/TouchRouter.h"
#include "events/tasks/LayerActiveReward.h"
#include "fightui/LayerStop.h"
#include "hub/guide/LayerGuiPlot.h"
#include "hub/guide/NewGuideManager.h"
#include "java/Channel.h"
#include "login/MgrLogin.h"
#include "net/MgrMsgProcess.h"
#include "player/DataPlayer.h"

namespace {

constexpr int longAway = 10;  // seconds, after which no answer is under way any more

void createView(Stage& stage) {
	const std::string name = format(
	    "%s Frame[%.0fx%.0f] Design[%.0fx%.0f]",
	    {STR_APP_NAME, SIZE_FRAME.width, SIZE_FRAME.height, SIZE_DESIGN_RESOURCE.width, SIZE_DESIGN_RESOURCE.height});
	stage.view(name, SIZE_FRAME);
}

// Swipes and arrows turn pages, a story is touched away line by line, and the day's rewards are taken one by one.
bool mayRepeat(const Widget& widget) {
	if (dynamic_cast<const DLPageView*>(&widget)) return true;
	const std::string_view name = widget.name;
	if (name.ends_with("Button_Left") || name.ends_with("Button_Right")) return true;
	const Node* screen = &widget;
	while (screen && !dynamic_cast<const LayerBase*>(screen)) screen = screen->parent();
	return dynamic_cast<const LayerGuiPlot*>(screen) ||
	       (dynamic_cast<const LayerActiveReward*>(screen) && name == "Button_Draw");
}

// A fight comes back paused, unless something else already holds it.
void pauseFight() {
	log("Back in a fight: it waits");
	if (NewGuideManager::getNewGuideState() == GuideShowing || g->_mgrLayer->fightIsHeld()) return;
	if (auto* pause = findScreen<LayerStop>()) pause->setShow(true);
}

// What is shown stood still meanwhile. What the server has said since then comes first.
void bringUpToDate() {
	g->_mgrNetMsg->loop();
	if (g->_mgrLogin->getLoginState() != LoginDone || g->_mgrLogin->awaitsAnswer()) return;
	constexpr std::uint16_t playersValues = 10020;
	g->_mgrNetMsg->ask(playersValues);
	g->_mgrMsgProcess->tellReturn();
}

}  // namespace

bool GameApp::launched() {
	log("Launching");
	if (g->init() != 1) return false;
	log("Launched");

	Stage& stage = *Stage::get();
	if (!stage.hasView()) createView(stage);
	stage.design(SIZE_DESIGN_RESOURCE);
	stage.interval(FPS);
	stage.touches().mayRepeat = mayRepeat;
	stage.push(SceneHidden::create());
	stage.push(g->getScene(SceneKindCheckGame));
	return true;
}

void GameApp::frameBegins() { java::deliverAnswers(); }

void GameApp::background() {
	_awaySince = wallSeconds();
	if (g->_dataPlayer->endRecording(false)) closeScreen(TypeLayerVoice);
	Stage::get()->freeze(true);
	Stage::get()->pause(true);
	g->_mgrSound->pauseBgMusic();
	g->_mgrSound->pauseAllEffect();
	settings::flush();  // phones may end the game here without a word
}

void GameApp::foreground() {
	Stage::get()->freeze(false);
	Stage::get()->pause(false);
	if (!SceneFight::held()) {  // else whoever holds the fight brings its sounds back
		g->_mgrSound->resumeBgMusic();
		g->_mgrSound->resumeAllEffect();
	}
	if (g->_dataPlayer->getSceneKind() == InFight) pauseFight();
	if (g->_dataPlayer->getSceneKind() != BeforeHub && wallSeconds() - _awaySince >= longAway) bringUpToDate();
}

// Keys reach the game as messages of the Java side, on every platform.
void GameApp::backKey() { java::deliver(393218, {}); }
void GameApp::windowClosed() { java::deliver(345921, {}); }

GameApp::~GameApp() {
	if (g->_mgrSound) g->_mgrSound->unloadAllEffects();
	g->exit();
	purgeCaches();
}
